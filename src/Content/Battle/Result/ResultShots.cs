/*
 * Each shot hands Show a finishing place, a number of enemies, a reward and a running time. Show
 * builds a prepared match in the shared MetagameInfo and MatchInfo singletons, books its outcome,
 * loads the result scene and runs it for that long. State has to be complete before the scene
 * loads, so special cases pass a callback that runs just before loading. Moods stands apart and
 * fills a canvas with creatures directly.
 */
namespace Mirelo.Content;

/// <summary>The screen after a match in its different moods.</summary>
internal static class ResultShots
{
    [Shot("ResultWon")]
    public static void Won(HeadlessScreen screen) => Show(screen, rank: 0, enemies: 2, new Reward { trophies = 21, currencies = { [CurrencyType.Soft] = 60 } }, 4);

    /// <summary>
    /// Same outcome as Won, but stopped at 2.6 seconds instead of 4, to catch the screen while it
    /// is still moving.
    /// </summary>
    [Shot("ResultFlight")]
    public static void Flight(HeadlessScreen screen) => Show(screen, rank: 0, enemies: 2, new Reward { trophies = 21, currencies = { [CurrencyType.Soft] = 60 } }, 2.6f);

    [Shot("ResultLost")]
    public static void Lost(HeadlessScreen screen) => Show(screen, rank: 2, enemies: 3, new Reward { trophies = -3, currencies = { [CurrencyType.Soft] = 20 } }, 4);

    [Shot("ResultLostWithCups")]
    public static void LostWithCups(HeadlessScreen screen) => Show(screen, rank: 1, enemies: 2, new Reward { trophies = 3, currencies = { [CurrencyType.Soft] = 20 } }, 1.2f);

    [Shot("ResultOfContest")]
    public static void Contest(HeadlessScreen screen) => Show(screen, rank: 1, enemies: 2, new Reward { currencies = { [CurrencyType.LeaderboardPoint] = 3 } }, 4, () =>
    {
        // Rank 1 is not a win, so the contest is told the same here as OnMatchCompleted was told
        // in Show.
        MetagameInfo.Instance.SetIsLeaderboardMatch(true);
        MetagameInfo.Instance.PlayerProgress.UpdateLeaderboardWinsteak(4, true);
        LeaderboardManager.Instance.OnLeaderboardMatchEnded(won: false);
    });

    [Shot("ResultNewRank")]
    public static void NewRank(HeadlessScreen screen) => Show(screen, rank: 0, enemies: 1, new Reward { trophies = 21 }, 4, () => MetagameInfo.Instance.SetNeedShowGubLeveledUp(true));

    [Shot("GubMoods")]
    public static void Moods(HeadlessScreen screen)
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.AddColor(Candy.Sky.Light).Fill();
        var grid = canvas.AddGrid(9, new Vector2(170, 170), new Vector2(30, 70));
        // The mood is the outer loop, so the sad creatures of all races come before the cheerful
        // ones.
        foreach (var isSad in (bool[])[true, false])
            foreach (var race in MetagameInfo.Instance.GubsData.GetGubsIDs())
            {
                var gub = GubFactory.CreateUIGub(race, grid.AddRect(race.ToString()).Object)!;
                gub.IsSad = isSad;
                if (!isSad)
                    gub.PlayCelebration();
            }
    }

    /// <summary>Far enough to have slots of every look: taken, free and locked.</summary>
    private static void Train(GubRaceID race)
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        // Ends only because each upgrade raises the level; an upgrade that is refused would loop
        // forever.
        while (progress.GetGubLevel(race) < 3)
            progress.UpgradeGubLevel(race, "", sendVisualEvent: false);
        new Reward { artefactIds = [ArtefactEffectIds.RAW_POWER] }.Apply("", "", "", sendVisualEvent: false);
        ArtefactManager.Instance.AddArtefactToGub(race, ArtefactEffectIds.RAW_POWER, 0, isActive: false);
    }

    private static void Show(HeadlessScreen screen, int rank, int enemies, Reward reward, float seconds, Action? prepare = null)
    {
        Rng.Seed(4);
        var hub = MetagameInfo.Instance;
        hub.PlayerProgress.SetPlayerNickname("PEBBLE");
        hub.MatchSettingsOverride = new MatchSettings { numEnemies = enemies };
        Train(hub.PlayerGubSelected);
        MatchPreparer.Prepare();
        // Rank is the zero-based place in this list. The player starts at index 0 and is moved:
        // rank 2 puts two opponents ahead. It must not exceed the number of opponents, or Insert
        // throws.
        var roster = MatchInfo.instance.playersInfos!;
        var human = roster[0];
        roster.RemoveAt(0);
        roster.Insert(rank, human);
        hub.PlayerProgress.OnMatchCompleted(reward, rank == 0, isTutorial: false);
        // Cleared after the match is booked and before prepare runs, so that only NewRank, which
        // sets it again, shows the level-up.
        hub.SetNeedShowGubLeveledUp(false);
        hub.SaveCachedReward(reward);
        prepare?.Invoke();
        Scenes.Load("ResultScene");
        screen.Run(seconds);
    }
}
