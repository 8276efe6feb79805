/*
 * Runs through a fixed row of steps when the menu has something to tell. Each step checks its own
 * condition, shows its popup or starts its tutorial, and answers whether it took the turn. If none
 * did, the offers get their chance. Some popups carry on when closed, through an action passed in
 * as next or through AfterWorldUnlockActions, so the row itself need not run again.
 */
namespace Mirelo;

// What the menu tells when it opens.
public partial class StageSelection
{
    /// <summary>
    /// Belongs to this menu object and isn't saved; it keeps the carousel from announcing the same
    /// world twice.
    /// </summary>
    private readonly List<WorldID> m_listWorldIDUnlockedShown = [];

    /// <summary>The first step that has something to show ends the row, so that the player gets one thing at a time.</summary>
    private void TellWhatIsNew()
    {
        // The order is the priority. Array.Exists stops at the first true, so later steps are not
        // even called, and their side effects don't happen. A new step must return true only if it
        // took the turn.
        Func<bool>[] steps =
        [
            ShowMigration,
            StartTutorialStage,
            // Whoever comes back from changing the Gub is on the way into a battle, and finds its popup open again.
            () => IsAnyPopupVisible,
            () => m_hexMapEnabled && MultiBattleHexTutorial.TryShowTutorial(),
            () => NewIslandCheckStep(null),
            () => NewWorldCarouselCheckStep(null),
            ShowGreeting,
            ShowLeaderboardResult,
            ShowArtefactIntroduction,
            ShowArtefactTutorial,
            ShowLeaderboardWelcome,
            ShowUnopenedChests,
            ShowDailyTokens,
            m_preMatch.ShouldShowPreMatchInfoPopupOnMenuStart,
        ];
        if (!Array.Exists(steps, step => step()))
            ShowOffers();
    }

    private bool ShowMigration()
    {
        if (m_migration.CheckMigrationVisual() == HexMapMigrationType.None)
            return false;
        m_migration.ShowMigrationPopup();
        return true;
    }

    private bool StartTutorialStage()
    {
        if (MetagameInfo.Instance.CurrentTutorialEntry is not { } stage)
            return false;
        // A stage that doesn't play on this menu gets the wayBack tutorial instead of its own.
        var leader = stage.IsStageSelectionTutorial() ? stage.tutorialProcessor : GubAssetsDatabase.Instance.tutorialDatabase.wayBack;
        var start = () => leader?.Instantiate(Object).Init();
        // If a new island or world is to be announced, the tutorial is handed over as next and
        // waits for that popup to close; otherwise it starts now.
        if (!NewIslandCheckStep(start) && !NewWorldCarouselCheckStep(start))
            start();
        return true;
    }

    /// <param name="next">When the popup has closed.</param>
    private bool NewIslandCheckStep(Action? next)
    {
        if (!m_hexMapEnabled || !HexMapProgress.NeedToShowIslandUnlockedPopup())
            return false;
        ShowIslandUnlocked(HexMapProgress.GetRecentlyUnlockedIsland())?.AddCloseOrOkClickedAction(next ?? AfterWorldUnlockActions);
        return true;
    }

    private WorldUnlockedPopup? ShowIslandUnlocked(string islandId)
    {
        var popup = LoadPopup<WorldUnlockedPopup>(m_worldUnlockPopupName);
        popup?.Init(HexMapProgress.GetIslandWorldId(islandId), WorldUnlockedPopup.UnlockType.Hex);
        // Marked as shown and saved on opening, not on closing.
        HexMapProgress.OnUnlockedIslandPopupShown(islandId);
        Progress.SaveToPrefs(false);
        return popup;
    }

    private bool NewWorldCarouselCheckStep(Action? next)
    {
        if (m_carousel == null || !MainMenuCarouselHelper.NeedToShowWorldUnlockPopup())
            return false;
        var hub = MetagameInfo.Instance;
        // The new world is taken to be the one after the selected: with index 2 selected, 3 is
        // announced. If the highest unlocked was already 5, the Math.Max below keeps it at 5.
        var index = hub.GetSelectedWorldInd() + 1;
        var world = hub.WorldsData.GetWorldIdByIndex(index);
        if (m_listWorldIDUnlockedShown.Contains(world))
            return false;
        m_listWorldIDUnlockedShown.Add(world);
        // Who comes back from the hex map has got further already.
        hub.SetHighestUnlockedWorldInd(Math.Max(index, hub.GetHighestUnlockedWorldInd()));
        var popup = LoadPopup<WorldUnlockedPopup>(m_worldUnlockPopupName);
        popup?.Init(world, WorldUnlockedPopup.UnlockType.Linear);
        // Closing both slides the carousel to the new world and leads on to the next step.
        popup?.AddCloseOrOkClickedAction(() => m_carousel.SelectItem(index, animated: true));
        popup?.AddCloseOrOkClickedAction(next ?? AfterWorldUnlockActions);
        return true;
    }

    /// <summary>
    /// Tries just these two steps rather than the whole row; the welcome comes only if the
    /// introduction had nothing to show.
    /// </summary>
    private void AfterWorldUnlockActions() => _ = ShowArtefactIntroduction() || ShowLeaderboardWelcome();

    private bool ShowGreeting()
    {
        // IsDue was settled when the controller was created, so progress made during this visit
        // doesn't bring up the greeting.
        if (!m_greetingsController.IsDue)
            return false;
        m_greetingsController.ShowPopup();
        return true;
    }

    private bool ShowArtefactIntroduction()
    {
        if (!ArtefactTutorialController.NeedShowInitialMainMenu())
            return false;
        ShowArtefactIntroductionPopup();
        return true;
    }

    private bool ShowArtefactTutorial()
    {
        if (!ArtefactTutorialController.NeedShowMainMenuTutorial())
            return false;
        ShowArtefactTutotialPopup();
        return true;
    }

    private bool ShowUnopenedChests()
    {
        // Either unopened chests or waiting rewards are enough. Returning true keeps the row from
        // calling ShowOffers now; the callback does so a frame later, and ShowOffers gives way to
        // any popup open by then.
        if (!GachaManager.HasUnopenedGachas() && !RewardManager.HasRewardsToShow())
            return false;
        // A new Gub announces itself right after the last chest, and comes before any offer.
        RewardManager.ShowAllUnopenedGachas(() => this.DoAtNextFrame(ShowOffers));
        return true;
    }
}
