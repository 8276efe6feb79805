/*
 * Runs the map screen from its opening to the start of a battle. OnCreated makes the pre-match
 * controller that later steps rely on, OnStart fills the map, places the camera and tells one
 * piece of news, and OnFrame keeps the camera position and the play button current. A press on
 * play goes through the checks in OnPlayPressed, which raises ShouldStartGameplay; StartGameplay
 * listens for it, takes the payment and hands the loading to LoadingController.
 */
namespace Mirelo;

/// <summary>
/// The main menu: the map, and the way from the selected cell into its battle. When it opens it first tells what has changed: a
/// new map or a new island.
/// </summary>
public partial class StageSelection : Component, IStageSelectionPopupsHandler
{
    public HexMap m_hexMap = null!;
    public Button m_playButton = null!;
    public Template<OutOfEnergyPopup> m_outOfEnergyPopup = null!;
    public Template<MaxMasteryPopup> m_maxMasteryPopup = null!;
    public Template<PopupPreMatch> m_preMatchPopup = null!;
    public Template<WorldUnlockedPopup> m_worldUnlockedPopup = null!;

    /// <summary>Popups hang below it.</summary>
    public SceneObject m_popupContainer = null!;

    private readonly HexMapMigrationController m_migration = new();
    private StageSelectionPreMatchPopupController m_preMatch = null!;

    /// <summary>
    /// The migration and pre-match popups are asked through their own static flags, besides the
    /// search for a popup below the container.
    /// </summary>
    public bool IsAnyPopupVisible => m_popupContainer.GetInChildren<SimplePopup>() != null
        || HexMapMigrationController.IsShowing || StageSelectionPreMatchPopupController.IsShowing;

    /// <summary>
    /// Presses are held back while the map is moving.
    /// </summary>
    public bool ShouldUiBeResponsive => !m_hexMap.IsAnimating;

    protected override void OnCreated()
    {
        m_playButton.Clicked += OnPlayPressed;
        m_preMatch = new StageSelectionPreMatchPopupController(m_preMatchPopup, m_popupContainer);
        // If the pre-match popup is due, the last selected cell is kept for it; otherwise the
        // selection returns to a playable one. This happens before OnStart may place the camera by
        // that selection.
        if (!m_preMatch.ShouldShowPreMatchInfoPopupOnMenuStart())
            HexMapProgress.ResetLastSelectedCellToPlayable();
    }

    protected override void OnEnabled()
    {
        // OnPlayPressed reaches StartGameplay only through this listener, not by a direct call.
        EventManager.Instance.AddListener<ShouldStartGameplay>(StartGameplay);
        EventManager.Instance.AddListener<ShouldOpenGubSelect>(ShowGubs);
        EventManager.Instance.AddListener<OnHexMapCellInfo>(ShowCellInfo);
        EventManager.Instance.AddListener<NeedToShowIslandUnlocked>(ShowIslandUnlocked);
        EventManager.Instance.AddListener<NeedGubPassOffer>(ShowGubPassOffer);
        EventManager.Instance.AddListener<ShouldShowGubPass>(ShowGubPass);
        EventManager.Instance.AddListener<ShouldShowLeaderboardPopup>(OnShouldShowLeaderboard);
        EventManager.Instance.AddListener<ShowLeaderboardInfoPopup>(OnShowLeaderboardInfo);
    }

    protected override void OnDisabled()
    {
        EventManager.Instance.RemoveListener<ShouldStartGameplay>(StartGameplay);
        EventManager.Instance.RemoveListener<ShouldOpenGubSelect>(ShowGubs);
        EventManager.Instance.RemoveListener<OnHexMapCellInfo>(ShowCellInfo);
        EventManager.Instance.RemoveListener<NeedToShowIslandUnlocked>(ShowIslandUnlocked);
        EventManager.Instance.RemoveListener<NeedGubPassOffer>(ShowGubPassOffer);
        EventManager.Instance.RemoveListener<ShouldShowGubPass>(ShowGubPass);
        EventManager.Instance.RemoveListener<ShouldShowLeaderboardPopup>(OnShouldShowLeaderboard);
        EventManager.Instance.RemoveListener<ShowLeaderboardInfoPopup>(OnShowLeaderboardInfo);
        m_migration.Clear();
        m_preMatch.Clear();
    }

    protected override void OnStart()
    {
        // The map is filled first, since the selection animation and the camera placement after it
        // depend on its cells.
        m_hexMap.FillFromConfig();
        m_hexMap.PlayAutoSelectionAnimation();
        var eye = CameraControllerHexMap.Instance!;
        eye.SetupPopupsHandler(this);
        // A remembered position wins. Without one, as after StartGameplay has dropped it, the
        // camera goes to the selected cell.
        if (!eye.TryRestoreCameraPosition())
            eye.PlaceAtSelectedCell();
        // Only one branch runs on each opening, so the order is the priority: with a new island
        // and daily tokens both due, only the island is shown. ShowContestNews, ShowDailyTokens
        // and ShowOffer act while they are being asked, so moving them within the conditions
        // changes what appears.
        if (m_migration.CheckMigrationVisual() != HexMapMigrationType.None)
            m_migration.ShowMigrationPopup();
        else if (HexMapProgress.NeedToShowIslandUnlockedPopup())
            ShowIslandUnlocked(HexMapProgress.GetRecentlyUnlockedIsland());
        else if (ShowContestNews())
            return;
        else if (GachaManager.HasUnopenedGachas() || RewardManager.HasRewardsToShow())
            RewardManager.ShowAllUnopenedGachas(null);
        else if (!ShowDailyTokens() && !ShowOffer())
            MaybeForceGubPassOffer();
    }

    protected override void OnFrame()
    {
        // Noted in every frame, so that the next opening finds the latest place; skipped while
        // there is no camera controller.
        CameraControllerHexMap.Instance?.SaveCameraPosition();
        m_playButton.Interactable = HexMapProgress.CanPlaySelectedCell();
    }

    private void OnPlayPressed()
    {
        // The button follows the selected cell only once a frame and knows nothing of the map
        // animation, so both are checked again at the press.
        if (!ShouldUiBeResponsive || !HexMapProgress.CanPlaySelectedCell())
            return;
        // Exactly the cost is enough: at a cost of 5, an energy of 5 passes and 4 opens the popup.
        // Nothing is spent yet. After that a true from ShouldShowPrematchInfo ends the press, so
        // the mastery check is only reached without it.
        if (EnergyManager.Instance.currentEnergy < Settings.energy.matchEnergyCost)
            m_outOfEnergyPopup.Instantiate(m_popupContainer);
        else if (HexMapSettings.IsPrematchFlowEnabled && m_preMatch.ShouldShowPrematchInfo(HexMapProgress.GetSelectedMapConfig()!))
            return;
        else if (MasteryManager.IsGubMaxMastery(MetagameInfo.Instance.PlayerGubSelected))
            m_maxMasteryPopup.Instantiate(m_popupContainer);
        else
            EventManager.Instance.Raise(new ShouldStartGameplay());
    }

    /// <summary>
    /// Expects that whoever raised the message has checked the energy and the cell; here the price
    /// is simply taken.
    /// </summary>
    private void StartGameplay(ShouldStartGameplay message)
    {
        EnergyManager.Instance.SpendEnergy(Settings.energy.matchEnergyCost);
        Leaderboard.PayForMatch();
        Preferences.SetInt(PreferenceKeys.ShowPrematchInfoPopupOnMenuStart, 0);
        // Without a stored position the next menu opens at the selected cell.
        CameraControllerHexMap.ForgetCameraPosition();
        // The camera notes its place in every frame until the scene ends.
        Enabled = false;
        // The routine has to be set before Load, which runs it.
        LoadingController.Instance.SetLoadRoutine(MatchLoading.LoadGameplayScene());
        LoadingController.Instance.Load();
    }

    /// <summary>The Gubs stand on the menu itself.</summary>
    private void ShowGubs(ShouldOpenGubSelect message) => m_preMatch.prematchInfoPopup?.CloseOrOkClicked();

    private void ShowCellInfo(OnHexMapCellInfo message)
    {
        // Needs a cell and the pre-match flow, and leaves an info popup that is already open
        // alone.
        if (message.cell != null && HexMapSettings.IsPrematchFlowEnabled && m_preMatch.prematchInfoPopup == null)
            m_preMatch.ShowPrematchInfoPopup(message.cell, "Hex");
    }

    private void ShowIslandUnlocked(NeedToShowIslandUnlocked message) => ShowIslandUnlocked(message.islandId);

    /// <summary>
    /// Used by OnStart and by the message alike. The popup wants a world, so the island's world is
    /// looked up first.
    /// </summary>
    private void ShowIslandUnlocked(string islandId)
    {
        m_worldUnlockedPopup.Instantiate(m_popupContainer).Init(HexMapProgress.GetIslandWorldId(islandId), WorldUnlockedPopup.UnlockType.Hex);
        // Marked before the save below, so that the save comes after the change and not ahead of
        // it.
        HexMapProgress.OnUnlockedIslandPopupShown(islandId);
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
    }
}
