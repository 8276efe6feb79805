namespace Mirelo;

/// <summary>
/// The main menu: the map with the player's things around it, where every match and every other screen begins and ends. What is
/// new is told one thing at a time when the menu opens (StartUp), its popups are loaded by name (Popups), Playing leads into the
/// battle and Ways into the other screens.
/// </summary>
public partial class StageSelection : Component, IStageSelectionPopupsHandler
{
    private static readonly AppWide<StageSelection> s_instance = new();

    /// <summary>Null with the linear map.</summary>
    public HexMap? m_hexMap;

    /// <summary>The worlds of the linear map; null with the hex map.</summary>
    public Carousel? m_carousel;

    public Template? m_comingSoonTemplate;
    public MenuPlayButton m_playButton = null!;
    public GreetingsController m_greetingsController = null!;

    /// <summary>Where the popups of the menu open.</summary>
    public PopupCanvas m_popupsContainer = null!;

    public DifficultyBar m_difficultyBar = null!;

    /// <summary>For developers: what the search for opponents knows of the player.</summary>
    public Label m_mmrDebug = null!;

    /// <summary>Lies over all buttons and swallows what touches them.</summary>
    public UiRect m_touchBlock = null!;

    /// <summary>Sets the buttons off from the cells of the hex map behind them.</summary>
    public UiRect m_buttonsBackground = null!;

    private readonly HexMapMigrationController m_migration = new();
    private StageSelectionPreMatchPopupController m_preMatch = null!;
    private bool m_newSceneLoading;
    private bool m_initializing;
    private int m_touchBlockRequestCount;

    public static StageSelection? instance => s_instance.Current;

    public bool IsAnyPopupVisible => m_popupsContainer.GetInChildren<SimplePopup>() != null
        || HexMapMigrationController.IsShowing || StageSelectionPreMatchPopupController.IsShowing;

    /// <summary>A popup, a chest, a wait, or a panel of another program.</summary>
    public bool IsSomethingOpen => IsAnyPopupVisible || App.IsPaused || Scenes.IsLoaded("GachaScene") || WaitingOverlay.Instance.IsShown();

    /// <summary>The camera may still be on its way.</summary>
    private bool IsMapReady => m_hexMap is { IsReplaying: false } || m_carousel is { IsInIdle: true };

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private bool m_hexMapEnabled => m_hexMap != null;

    /// <summary>Off while the map moves by itself.</summary>
    public bool ShouldUiBeResponsive() => m_hexMap is { IsAnimating: false } || m_carousel is { IsInIdle: true };

    /// <summary>Counted: touches pass again when everybody who blocked them has let go.</summary>
    public void EnableTouchBlock(bool enable)
    {
        m_touchBlockRequestCount = Math.Max(0, m_touchBlockRequestCount + (enable ? 1 : -1));
        m_touchBlock.Object.SetActive(m_touchBlockRequestCount > 0);
    }

    protected override void OnCreated()
    {
        if (instance != null)
        {
            Object.Destroy();
            return;
        }
        s_instance.Current = this;
        m_preMatch = new StageSelectionPreMatchPopupController(Resources.Require<Template<PopupPreMatch>>("Popups/PreMatch"), m_popupsContainer.Object);
        if (m_hexMapEnabled && !m_preMatch.ShowPreMatchInfoPopupOnMenuStart)
            HexMapProgress.ResetLastSelectedCellToPlayable();
        m_buttonsBackground.Object.SetActive(m_hexMapEnabled);
    }

    protected override void OnStart()
    {
        // Not before: it shows who plays, and a Gub's page says that only after the creation.
        if (m_hexMapEnabled)
            m_preMatch.ShouldShowPreMatchInfoPopupOnMenuStart();
        ArtefactTutorialController.CheckShortcutConditions();
        ArtefactManager.Instance.CheckFeatureUnlockForBots();
        AnalyticsController.Instance.OnStageScreenShown();
        SetupAdsButton();
        SoundManager.Instance.SetListenerPosition(Object.Position);
        ShowMap();
        m_difficultyBar.m_visualContainer?.SetActive(m_hexMapEnabled && HexMapSettings.IsPrematchFlowEnabled);
        ShowMatchmakingFigures();
        m_initializing = true;
    }

    protected override void OnFrame()
    {
        if (m_hexMapEnabled)
            CameraControllerHexMap.Instance?.SaveCameraPosition();
        if (!m_initializing)
            return;
        m_initializing = false;
        TellWhatIsNew();
    }

    private void ShowMap()
    {
        if (m_carousel != null)
        {
            m_carousel.Subscribe(m_playButton.OnCarouselIndexChanged);
            m_carousel.Setup(MetagameInfo.Instance.WorldsData.GetWorldsCount(), m_comingSoonTemplate, MainMenuCarouselHelper.GetWorldIndexToShowInCarousel());
            return;
        }
        HexMapProgress.CatchUpWithTheLayout();
        m_hexMap!.FillFromConfig();
        m_hexMap.PlayAutoSelectionAnimation();
        var eye = CameraControllerHexMap.Instance!;
        eye.SetupPopupsHandler(this);
        if (!eye.TryRestoreCameraPosition())
            eye.PlaceAtSelectedCell();
    }

    private void ShowMatchmakingFigures()
    {
        m_mmrDebug.Object.SetActive(App.IsDevelopmentBuild && Preferences.GetInt("EnableMMRVisuals") != 0);
        var figures = MatchPreparer.GetPlayerEloInfo();
        m_mmrDebug.Text = $"MMR: skill {figures.skill}\nupgrades {figures.upgrades}\nvictories {figures.victories}";
    }
}
