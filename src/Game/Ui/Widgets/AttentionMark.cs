namespace Mirelo;

/// <summary>The badge that says: something new here. Hidden until it is called.</summary>
public class AttentionMark : Component
{
    public SceneObject m_container = null!;
    public Label? m_markText;

    public void Activate() => SetActive(true);

    public void Deactivate() => SetActive(false);

    public void SetActive(bool active) => m_container.SetActive(active);

    public void SetContent(string text) => m_markText?.Text = text;

    public void SetContent(int number) => SetContent(number.ToString());

    protected override void OnCreated() => Deactivate();
}
