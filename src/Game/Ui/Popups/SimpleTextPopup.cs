namespace Mirelo;

/// <summary>Tells the player one thing. Its texts are identifiers or plain words.</summary>
public class SimpleTextPopup : SimplePopup
{
    public Label m_title = null!;
    public Label m_description = null!;

    /// <summary>Null when the popups are not loaded.</summary>
    public static SimpleTextPopup? Create(string title, string description, SceneObject? parent)
    {
        var popup = CommonPopups.GetSimpleTextPopup()?.Instantiate(parent);
        popup?.Setup(title, description);
        return popup;
    }

    public void Setup(string title, string description)
    {
        m_title.Say(title);
        m_description.Say(description);
    }
}
