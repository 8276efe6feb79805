/*
 * Ties the menu to the messages that other screens raise through EventManager. OnEnabled adds one
 * listener for each message type and OnDisabled removes the same ones, so the two lists have to
 * change together. Many handlers only unpack their message and pass it to another method of the
 * class; some check the connection or an open popup first, and one merely sets a flag.
 */
namespace Mirelo;

// What other screens and popups ask of the menu.
public partial class StageSelection
{
    /// <summary>
    /// A message type added here needs its partner in OnDisabled, or EventManager would go on
    /// holding the menu and calling it after it is disabled.
    /// </summary>
    protected override void OnEnabled()
    {
        var messages = EventManager.Instance;
        messages.AddListener<ShouldOpenGubSelect>(OnShouldOpenGubSelect);
        messages.AddListener<ShouldStartGameplay>(OnShouldStartGameplay);
        messages.AddListener<NeedGubPassOffer>(OnNeedGubPassOffer);
        messages.AddListener<ShowLeaderboardInfoPopup>(OnShowLeaderboardInfo);
        messages.AddListener<ShouldShowLeaderboardPopup>(OnShouldShowLeaderboard);
        messages.AddListener<GubUnlockedVisual>(OnGubUnlocked);
        messages.AddListener<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        messages.AddListener<ShouldShowGubPass>(OnShouldShowGubPass);
        messages.AddListener<CheckNextTutorialStepOnStageSelection>(OnCheckNextTutorialStep);
        messages.AddListener<OnHexMapCellInfo>(OnHexMapCellInfoPressed);
        messages.AddListener<ShouldChangeMenuTouchBlock>(OnShouldChangeTouchBlock);
        messages.AddListener<NeedToShowIslandUnlocked>(OnNeedToShowIslandUnlocked);
        messages.AddListener<NeedToShowMultiBattlesPopup>(OnNeedToShowMultiBattlesPopup);
    }

    /// <summary>
    /// Two delegates made from the same method and object are equal in C#, so the method can simply
    /// be named again here and no delegate has to be kept.
    /// </summary>
    protected override void OnDisabled()
    {
        var messages = EventManager.Instance;
        messages.RemoveListener<ShouldOpenGubSelect>(OnShouldOpenGubSelect);
        messages.RemoveListener<ShouldStartGameplay>(OnShouldStartGameplay);
        messages.RemoveListener<NeedGubPassOffer>(OnNeedGubPassOffer);
        messages.RemoveListener<ShowLeaderboardInfoPopup>(OnShowLeaderboardInfo);
        messages.RemoveListener<ShouldShowLeaderboardPopup>(OnShouldShowLeaderboard);
        messages.RemoveListener<GubUnlockedVisual>(OnGubUnlocked);
        messages.RemoveListener<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        messages.RemoveListener<ShouldShowGubPass>(OnShouldShowGubPass);
        messages.RemoveListener<CheckNextTutorialStepOnStageSelection>(OnCheckNextTutorialStep);
        messages.RemoveListener<OnHexMapCellInfo>(OnHexMapCellInfoPressed);
        messages.RemoveListener<ShouldChangeMenuTouchBlock>(OnShouldChangeTouchBlock);
        messages.RemoveListener<NeedToShowIslandUnlocked>(OnNeedToShowIslandUnlocked);
        messages.RemoveListener<NeedToShowMultiBattlesPopup>(OnNeedToShowMultiBattlesPopup);
        m_migration.Clear();
        // m_preMatch gets its value in OnCreated, unlike m_migration, which exists from
        // construction; hence the null check.
        m_preMatch?.Clear();
    }

    private void OnShouldOpenGubSelect(ShouldOpenGubSelect message) => GoToGubSelect();

    private void OnShouldStartGameplay(ShouldStartGameplay message) => Run(StartGame(0));

    private void OnNeedGubPassOffer(NeedGubPassOffer message)
    {
        // True means that the player has been told about the connection, so the pass popup is left
        // out. The word "missions" reaches the analytics through ShowGubPassPopup as the place the
        // offer came from.
        if (!TryShowNoConnectionPopUp())
            ShowGubPassPopup("missions");
    }

    private void OnShowLeaderboardInfo(ShowLeaderboardInfoPopup message) => ShowLeaderboardInfoPopup(InfoLeaderboardType.Info);

    private void OnShouldShowLeaderboard(ShouldShowLeaderboardPopup message) => ShowLeaderboardPopup();

    /// <summary>
    /// The name is relative, as LoadPopup puts the popup folder before it.
    /// </summary>
    private void OnGubUnlocked(GubUnlockedVisual message) => LoadPopup<UnlockGubPopup>(m_gubUnlockPopupName)?.Init(message.gubRaceId);

    private void OnShouldShowGubPass(ShouldShowGubPass message) => ShowGubPass();

    /// <summary>A stage of the tutorial has ended here; the next one may begin here too.</summary>
    private void OnCheckNextTutorialStep(CheckNextTutorialStepOnStageSelection message) => m_initializing = true;

    private void OnHexMapCellInfoPressed(OnHexMapCellInfo message)
    {
        // A message without a cell, or one that comes while the info popup is open, is dropped, so
        // repeated presses on the map don't stack popups.
        if (message.cell != null && HexMapSettings.IsPrematchFlowEnabled && m_preMatch.prematchInfoPopup == null)
            m_preMatch.ShowPrematchInfoPopup(message.cell, "Hex");
    }

    /// <summary>
    /// One message serves both ways: its flag says whether the block goes on or off.
    /// </summary>
    private void OnShouldChangeTouchBlock(ShouldChangeMenuTouchBlock message) => EnableTouchBlock(message.enable);

    /// <summary>
    /// Takes the same path as the news in OnStart, so the island is also marked as shown and the
    /// progress saved.
    /// </summary>
    private void OnNeedToShowIslandUnlocked(NeedToShowIslandUnlocked message) => ShowIslandUnlocked(message.islandId);

    private void OnNeedToShowMultiBattlesPopup(NeedToShowMultiBattlesPopup message) => ShowMultipleBattlesPopup();
}
