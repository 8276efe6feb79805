using QModules.SafeArea;

namespace Mirelo;

/// <summary>The battle's display: status bars, mana, spells, the pause button and the popups at the end.</summary>
public partial class GUIManager : Component
{
    /// <summary>All of it but the popups.</summary>
    public SceneObject m_root = null!;

    /// <summary>What slides out and in. While it is transparent, nobody sees that.</summary>
    public CanvasGroup m_slidingParts = null!;
    public PlayerStatusBarPanel playerStatusBarPanel = null!;
    public ManaBar m_manaBar = null!;
    public SpellsPanel m_spellsPanel = null!;
    public GameModesStageCountdownController m_gameModesStageCountdownController = null!;
    public InOutHUDTransition m_bottomContainerInOutTransition = null!;
    public Template? m_pauseGamePopup;
    public SceneObject m_pauseGameButton = null!;
    public SceneObject? m_FPS;
    public Template<EndGamePopup> m_winPopup = null!;
    public Template<EndGamePopup> m_losePopup = null!;

    private static readonly AppWide<GUIManager> s_instance = new();

    public static GUIManager? instance => s_instance.Current;

    public ManaBar ManaBar => m_manaBar;

    public bool fpsActive
    {
        get => m_FPS is { ActiveSelf: true };
        set => m_FPS?.SetActive(value);
    }

    private static GameManager Game => GameManager.Instance!;

    public PlayerStatusBar? GetPlayerStatusBar(int playerIndex) => playerStatusBarPanel.GetStatusBar(playerIndex);

    public SceneObject? GetHumanPlayerStatusBar() => GetPlayerStatusBar(Game.HumanPlayer!.index)?.Object;

    public GameModesStageCountdownController GetGameModesStageCountdown() => m_gameModesStageCountdownController;

    public SceneObject GetSpellButton(SpellID spellId) => m_spellsPanel.GetSpellButton(spellId);

    /// <summary>Fills the display once the players are there.</summary>
    public void Setup(bool tutorialActive)
    {
        foreach (var player in Game.GetPlayerManagerList())
            player.OnGubCountChanged += playerStatusBarPanel.Refresh;
        playerStatusBarPanel.Setup();
        m_spellsPanel.Setup();
        m_manaBar.Setup(Game.HumanPlayer!.playerConfiguration.GetMaxManaPoints());
        if (tutorialActive)
            m_pauseGameButton.SetActive(false);
    }

    public bool IsShown => m_root.Active;

    public void ShowUI(bool show) => m_root.SetActive(show);

    /// <summary>Slides in; <see cref="HideUI"/> slides out.</summary>
    public void ShowUI()
    {
        playerStatusBarPanel.PlayShowAnimations();
        m_bottomContainerInOutTransition.PlayIn(0);
    }

    public void HideUI()
    {
        playerStatusBarPanel.PlayHideAnimations();
        m_bottomContainerInOutTransition.PlayOut(0);
    }

    /// <summary>The battle goes on behind it. Once it is decided there is nothing left to give up.</summary>
    public void PauseGamePopup()
    {
        if (GameManager.Instance is { GameHasEnded: true })
            return;
        // The back key or another finger may ask while one still aims.
        Input.CancelPointers();
        m_pauseGamePopup?.Instantiate(Object);
    }

    /// <summary>A finger on the battlefield moves the camera, unless one aims.</summary>
    public void OnBGTouch()
    {
        if (!m_spellsPanel.IsAiming)
            GameManager.Instance?.CameraControllerGame?.SetUserInputIsActive(true);
    }

    public void OnBGTouchUp() => GameManager.Instance?.CameraControllerGame?.SetUserInputIsActive(false);

    public void ToggleManaRateBonusFeedback(bool toggle) => m_manaBar.ToggleManaRateBonusFeedback(toggle);

    protected override void OnCreated()
    {
        if (s_instance.Current != null)
        {
            Object.Destroy();
            return;
        }
        s_instance.Current = this;
        fpsActive = App.IsDevelopmentBuild;
    }

    protected override void OnStart()
    {
        SetBottomPositions();
        if (Scenes.FindComponent<BaseTutorialProcessor>() != null)
            m_pauseGameButton.SetActive(false);
    }

    private void SetBottomPositions()
    {
        var container = m_bottomContainerInOutTransition.UiRect;
        var covered = Utils.GetSafeAreaOffsets() / (container.Object.GetInParents<Canvas>()?.ScaleFactor ?? 1);
        var inside = container.AnchoredPosition;
        m_bottomContainerInOutTransition.SetPositions(inside, inside with { Y = -container.Size.Y - covered.bottom });
    }
}
