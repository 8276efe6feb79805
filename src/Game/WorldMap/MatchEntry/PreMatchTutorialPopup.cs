namespace Mirelo;

/// <summary>Explains, once in a player's life, what the popup before a battle tells.</summary>
public class PreMatchTutorialPopup : SceneSimplePopup
{
    public const string SCENE_NAME = "PreMatchTutorialPopup";

    public Button m_completeButton = null!;

    protected override void ManageButtonListeners(bool add)
    {
        if (add)
            m_completeButton.Clicked += Hide;
        else
            m_completeButton.RemoveAllListeners();
    }
}
