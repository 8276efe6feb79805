/*
 * Brings the game to chosen moments of the chest screens, so that a headless screen can picture
 * them. Each shot passes through OpenMenu, which loads the menu with greeting and tutorial out of
 * the way, and then opens a chest, shows made-up rewards or puts up a popup. The seconds given to
 * the last Run decide which moment of an animation is seen, so a change to a clip's length can
 * shift a shot.
 */
namespace Mirelo.Content;

/// <summary>The moments of a chest, for a player who has come some way.</summary>
internal static class ChestShots
{
    /// <summary>
    /// Differs from ChestWaits only in time: 0.42 seconds after the opening instead of 1.2.
    /// </summary>
    [Shot("ChestLands")]
    public static void Lands(HeadlessScreen screen) => Open(screen, "Premium", 0.42f);

    [Shot("ChestWaits")]
    public static void Waits(HeadlessScreen screen) => Open(screen, "Premium", 1.2f);

    [Shot("ChestBursts")]
    public static void Bursts(HeadlessScreen screen)
    {
        // The chest gets 1.2 seconds to come to rest before the tap; the 0.2 after it stop the
        // picture in the middle of the burst.
        Open(screen, "Premium", 1.2f);
        Tap(screen, 0.2f);
    }

    [Shot("ChestItems")]
    public static void Items(HeadlessScreen screen) => TapThrough(screen, 1);

    /// <summary>
    /// What is seen after three taps depends on what the Premium chest gives and in which order.
    /// </summary>
    [Shot("ChestShards")]
    public static void Shards(HeadlessScreen screen) => TapThrough(screen, 3);

    [Shot("ChestRow")]
    public static void Row(HeadlessScreen screen)
    {
        // Enough taps to get past the single things. The opening scene must still be there at the
        // last of them, because Tap does not check what it finds.
        TapThrough(screen, 12);
        screen.Run(1.5f);
    }

    [Shot("ChestGub")]
    public static void Gub(HeadlessScreen screen) => Show(screen, 2, new Reward { gubs = { GubRaceID.Flame }, isSurprise = true });

    /// <summary>
    /// The same reward as in ChestGub, stopped at 0.5 seconds instead of 2, while the surprise is
    /// still hidden.
    /// </summary>
    [Shot("ChestGubUnknown")]
    public static void UnknownGub(HeadlessScreen screen) => Show(screen, 0.5f, new Reward { gubs = { GubRaceID.Flame }, isSurprise = true });

    [Shot("ChestArtefact")]
    public static void Artefact(HeadlessScreen screen) => Show(screen, 1, new Reward { artefactIds = { ArtefactEffectIds.MERGE } });

    /// <summary>
    /// Nine rewards, to crowd the row: shards of five races, a gub, energy, an artefact and
    /// artefact shards. The races are the first five by enum value, so a new low value changes the
    /// picture.
    /// </summary>
    [Shot("ChestManyThings")]
    public static void ManyThings(HeadlessScreen screen) => Show(
        screen,
        3,
        [.. Enum.GetValues<GubRaceID>().Take(5).Select(race => new Reward { shards = { [race] = 12 } }), new Reward { gubs = { GubRaceID.Ghost } }, new Reward { energy = 3 },
            new Reward { artefactIds = { ArtefactEffectIds.MERGE } }, new Reward { artefactShards = { [ArtefactEffectIds.MERGE] = 4 } }]);

    [Shot("ChestEnergyWhileFull")]
    public static void EnergyWhileFull(HeadlessScreen screen) => Show(screen, 3, new Reward { energy = 4 });

    [Shot("ChestEnergyAlmostFull")]
    public static void EnergyAlmostFull(HeadlessScreen screen)
    {
        // The menu comes first, then the spending; Show loads the menu once more. From a full
        // store, spending 1 leaves room for just 1 of the 4 that the reward brings.
        OpenMenu(screen);
        EnergyManager.Instance.SpendEnergy(1);
        Show(screen, 3, new Reward { energy = 4 });
    }

    /// <summary>
    /// No chest has this id, so the shot shows how the scene stands when it is asked for an unknown
    /// one.
    /// </summary>
    [Shot("ChestStuck")]
    public static void Stuck(HeadlessScreen screen) => Open(screen, "Nobody knows this one", 1);

    [Shot("ChestInfo")]
    public static void Info(HeadlessScreen screen) => ShowInfo(screen, "Premium");

    [Shot("ChestInfoOfFew")]
    public static void InfoOfFew(HeadlessScreen screen) => ShowInfo(screen, "ArtefactsSmall");

    [Shot("ChestsForFree")]
    public static void ForFree(HeadlessScreen screen)
    {
        OpenMenu(screen);
        // Set before the popup is made, so that its cards are built with this chest as the current
        // one.
        MetagameInfo.Instance.PlayerProgress.UpdateActiveChestIdInChestCard(1);
        Resources.Require<Template<ChestsCardPopup>>("Popups/FreeChests").Instantiate(PopupCanvas.Front!);
        screen.Run(1);
    }

    [Shot("ChestsForFreePause")]
    public static void ForFreePause(HeadlessScreen screen)
    {
        // The timer has to run before ForFree builds the popup, which then shows the wait and not
        // the button.
        TimersManager.Instance.SetupTimer(TimerId.FreeChest, 700);
        ForFree(screen);
    }

    [Shot("ChestForBattlePoints")]
    public static void ForBattlePoints(HeadlessScreen screen)
    {
        // Set before the menu loads, so that the menu already finds the points when it is built.
        MetagameInfo.Instance.CurrencyManager.SetBalance(CurrencyType.BattlePoint, 25);
        OpenMenu(screen);
        screen.Run(1);
    }

    [Shot("ContestResult")]
    public static void Result(HeadlessScreen screen)
    {
        OpenMenu(screen);
        // The result must be waiting in the list before ShowResultScene is called. With 5 tokens
        // remaining, it is a result that has tokens to show.
        MetagameInfo.Instance.PlayerProgress.GetLeaderboard()!.pendingRewards.Add(new LeaderboardManager.LeaderboardResultInfo
        {
            leaderboardId = "contest", resultPlace = 2, resultPoints = 120, reward = new Reward { gachas = { "Rare", "Rare" } }, remainingTokens = 5,
        });
        LeaderboardManager.Instance.ShowResultScene();
        screen.Run(1);
    }

    private static void ShowInfo(HeadlessScreen screen, string chest)
    {
        OpenMenu(screen);
        var button = PopupCanvas.Front!.AddChestInfo(GachaInfoButton.InfoButtonContext.Shop);
        button.SetGachaId(chest);
        // Goes through the button's own handler, so the popup opens as it does for a player.
        button.OnButtonPress();
        screen.Run(1);
    }

    private static void Open(HeadlessScreen screen, string chest, float seconds)
    {
        OpenMenu(screen);
        GachaManager.OpenGachaScene(chest, null, "shot");
        screen.Run(seconds);
    }

    private static void Show(HeadlessScreen screen, float seconds, params List<Reward> rewards)
    {
        OpenMenu(screen);
        RewardManager.Show(rewards, null, "shot");
        screen.Run(seconds);
    }

    /// <summary>
    /// Lasts 0.5 seconds in the menu, 1 for the chest and 1.8 for each tap: three taps make 6.9
    /// seconds.
    /// </summary>
    private static void TapThrough(HeadlessScreen screen, int taps)
    {
        Open(screen, "Premium", 1);
        for (var i = 0; i < taps; i++)
            Tap(screen, 1.8f);
    }

    /// <summary>
    /// Calls the handler directly and goes past the Continue button, so a shot tells nothing about
    /// whether that button can be hit.
    /// </summary>
    private static void Tap(HeadlessScreen screen, float seconds)
    {
        Scenes.FindComponent<GachaOpeningScene>()!.OnContinue();
        screen.Run(seconds);
    }

    private static void OpenMenu(HeadlessScreen screen)
    {
        // Both marks are set before the scene loads; otherwise the greeting or the artefact
        // tutorial could stand in the picture.
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        Scenes.Load("StageSelectScene");
        screen.Run(0.5f);
    }
}
