namespace Mirelo;

/// <summary>The battle's display: status bars, mana, spells, the pause button and the popups at the end.</summary>
public class GUIManager : Component
{
    /// <summary>All of it.</summary>
    public SceneObject m_root = null!;
    public PlayerStatusBarPanel playerStatusBarPanel = null!;
    public ManaBar m_manaBar = null!;
    public SpellsPanel m_spellsPanel = null!;

    private static GUIManager? s_instance;

    static GUIManager() => App.OnReset(() => s_instance = null);

    public static GUIManager? instance => s_instance.OrNull();

    public ManaBar ManaBar => m_manaBar;

    public PlayerStatusBar? GetPlayerStatusBar(int playerIndex) => playerStatusBarPanel.GetStatusBar(playerIndex);

    /// <summary>Fills the display once the players are there.</summary>
    public void Setup(bool tutorialActive)
    {
    }

    public void ShowUI(bool show) => m_root.SetActive(show);

    /// <summary>Slides in; <see cref="HideUI"/> slides out.</summary>
    public void ShowUI()
    {
    }

    public void HideUI()
    {
    }

    /// <summary>Plays the end of the match and leads on to the result.</summary>
    public void OnGameEnd(int humanPlayerRank, bool byAmount, bool byFruits)
    {
    }

    public void ToggleManaRateBonusFeedback(bool toggle)
    {
    }

    protected override void OnCreated()
    {
        if (s_instance.IsAlive())
            Object.Destroy();
        else
            s_instance = this;
    }
}
