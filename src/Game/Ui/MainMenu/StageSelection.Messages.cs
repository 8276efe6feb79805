/*
 * Turns messages from elsewhere into calls on the menu's own methods. OnEnabled subscribes one
 * handler for each message, and most handlers only pass on to a method that opens a popup or
 * leaves the menu. The tutorial's message instead sets m_initializing.
 */
namespace Mirelo;

// What other screens and popups ask of the menu.
public partial class StageSelection
{
    protected override void OnEnabled()
    {
        this.Hear<ShouldOpenGubSelect>(OnShouldOpenGubSelect);
        this.Hear<ShouldStartGameplay>(OnShouldStartGameplay);
        this.Hear<NeedGubPassOffer>(OnNeedGubPassOffer);
        this.Hear<ShowLeaderboardInfoPopup>(OnShowLeaderboardInfo);
        this.Hear<ShouldShowLeaderboardPopup>(OnShouldShowLeaderboard);
        this.Hear<GubUnlockedVisual>(OnGubUnlocked);
        this.Hear<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        this.Hear<ShouldShowGubPass>(OnShouldShowGubPass);
        this.Hear<CheckNextTutorialStepOnStageSelection>(OnCheckNextTutorialStep);
        this.Hear<OnHexMapCellInfo>(OnHexMapCellInfoPressed);
        this.Hear<ShouldChangeMenuTouchBlock>(OnShouldChangeTouchBlock);
        this.Hear<NeedToShowIslandUnlocked>(OnNeedToShowIslandUnlocked);
        this.Hear<NeedToShowMultiBattlesPopup>(OnNeedToShowMultiBattlesPopup);
    }

    /// <summary>
    /// Clears what the migration and pre-match helpers hold; m_preMatch may be null here.
    /// </summary>
    protected override void OnDisabled()
    {
        m_migration.Clear();
        m_preMatch?.Clear();
    }

    /// <summary>
    /// Goes at once, whereas a click on the menu's own button first waits for the map through
    /// WhenTheMapIsReady.
    /// </summary>
    private void OnShouldOpenGubSelect(ShouldOpenGubSelect message) => GoToGubSelect();

    /// <summary>
    /// With no delay, StartGame skips its test for open popups, so the match can start while one is
    /// still open. Only TryLeave can then stop it.
    /// </summary>
    private void OnShouldStartGameplay(ShouldStartGameplay message) => Run(StartGame(0));

    private void OnNeedGubPassOffer(NeedGubPassOffer message)
    {
        // A closed shop has already been explained to the player by this call, so the popup is
        // left out.
        if (!ShopManager.TryTellWhyClosed())
            ShowGubPassPopup("missions");
    }

    private void OnShowLeaderboardInfo(ShowLeaderboardInfoPopup message) => ShowLeaderboardInfoPopup(InfoLeaderboardType.Info);

    private void OnShouldShowLeaderboard(ShouldShowLeaderboardPopup message) => ShowLeaderboardPopup();

    private void OnGubUnlocked(GubUnlockedVisual message) => LoadPopup<UnlockGubPopup>(m_gubUnlockPopupName)?.Init(message.gubRaceId);

    private void OnShouldShowGubPass(ShouldShowGubPass message) => ShowGubPass();

    /// <summary>A stage of the tutorial has ended here; the next one may begin here too.</summary>
    private void OnCheckNextTutorialStep(CheckNextTutorialStepOnStageSelection message) => m_initializing = true;

    private void OnHexMapCellInfoPressed(OnHexMapCellInfo message)
    {
        // Needs a cell and the pre-match flow, and keeps a second info popup from opening over the
        // one already there.
        if (message.cell != null && HexMapSettings.IsPrematchFlowEnabled && m_preMatch.prematchInfoPopup == null)
            m_preMatch.ShowPrematchInfoPopup(message.cell, "Hex");
    }

    private void OnShouldChangeTouchBlock(ShouldChangeMenuTouchBlock message) => EnableTouchBlock(message.enable);

    /// <summary>
    /// The popup's return value is dropped, so nothing follows when it closes, unlike in
    /// NewIslandCheckStep.
    /// </summary>
    private void OnNeedToShowIslandUnlocked(NeedToShowIslandUnlocked message) => ShowIslandUnlocked(message.islandId);

    private void OnNeedToShowMultiBattlesPopup(NeedToShowMultiBattlesPopup message) => ShowMultipleBattlesPopup();
}
