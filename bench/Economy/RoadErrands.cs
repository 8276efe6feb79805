/*
 * Plays the player's chores between matches, straight against the game's managers. Run goes
 * through a fixed list of errands; for each it sets the diary's Errand, does the work and then
 * opens the chests that are waiting, so that currency changes the diary hears meanwhile are booked
 * under that name. Give hands a reward over at once, while Open only stores a chest, which
 * OpenWaitingChests provides after the errand. Nothing is kept here between calls: progress and
 * purse live in MetagameInfo and the managers.
 */
namespace Mirelo.Bench;

/// <summary>What somebody does between two matches who looks everywhere, takes whatever is there and never pays.</summary>
internal static class RoadErrands
{
    private const int GemsOfChest = 300;

    /// <summary>
    /// Looked up at each use instead of kept in a static field, so that a later walk in the same
    /// process works on the instance that is current then.
    /// </summary>
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;
    private static CurrencyManager Wallet => MetagameInfo.Instance.CurrencyManager;

    public static void Run(RoadDiary diary, bool isEndOfSeason)
    {
        (string Name, Action Do)[] errands =
        [
            ("missions", () => MissionErrand.Collect(isGubPass: false)),
            ("pass", CollectPass),
            ("contests", () => ContestErrand.Run(ClaimResult)),
            ("map", TakePrizes),
            ("gems", SpendGems),
            ("points", () => SpendBattlePoints(isEndOfSeason)),
            ("artefacts", LearnArtefacts),
            ("training", RoadTraining.TrainGubs),
            ("training", RoadTraining.TrainArtefacts),
            ("training", RoadTraining.Dress),
        ];
        // The order matters: what missions, pass, contests and map bring in can be spent by the
        // errands further down, and training comes last to use all of it.
        foreach (var (name, action) in errands)
        {
            diary.Errand = name;
            action();
            OpenWaitingChests();
        }
    }

    private static void Give(Reward reward) => GachaRewardProvider.ProvideRewards([reward.Clone()], "road");

    private static void OpenWaitingChests()
    {
        // Works on a copy, so the store may change while chests are provided; a chest stored
        // meanwhile waits for the next call. No list at all counts as an empty one.
        foreach (var chest in GachaManager.GetUnopenedGachas()?.ToList() ?? [])
            GachaRewardProvider.ProvideChest(new GachaManager.GachaOpeningInfo(chest.type, null, chest.reason));
    }

    private static void Open(string chest) => GachaManager.SaveUnopenedGacha(chest, "road");

    private static void CollectPass()
    {
        GubPassManager.KeepReachedRewards();
        // The copy has to be made before the store is cleared, and the rewards are handed over
        // only after that.
        var rewards = GubPassManager.LastSeasonUncollectedRewards()?.ToList() ?? [];
        GubPassManager.ClearUncollectedRewards();
        rewards.ForEach(reward => Give(GubPassReward.FilterUnavailable(reward, unlocked: true, collected: false)));
    }

    private static void ClaimResult(LeaderboardManager.LeaderboardResultInfo result)
    {
        // Leftover tokens turn into coins even when the result carries no reward.
        Wallet.IncreaseBalance(CurrencyType.Soft, TokenManager.ConvertTokensToCoins(result.remainingTokens), "", "", "");
        if (result.reward != null)
            Give(result.reward);
    }

    /// <summary>Each may open the way to others.</summary>
    private static void TakePrizes()
    {
        // Repeats until a round finds neither prize nor bridge, since an unlocked bridge can make
        // more cells available. Two prizes and one bridge make 3, so another round follows.
        var found = true;
        while (found)
        {
            // ToList takes the whole round's prizes before the first is given; OfType drops the
            // cells that yielded null.
            var prizes = HexMapRegistry.GetAllHexMapCells().Where(cell => HexMapRegistry.HexRewardExists(cell) && HexMapProgress.IsCellAvailable(cell.position))
                .Select(HexMapProgress.TakePrize).OfType<Reward>().ToList();
            prizes.ForEach(Give);
            var bridges = HexMapRegistry.GetAllHexMapBridges().Where(bridge => !HexMapProgress.IsBridgeUnlocked(bridge.positionFrom, bridge.positionTo)
                && HexMapProgress.ShouldBridgeBeUnlocked(bridge.positionFrom, bridge.positionTo)).ToList();
            bridges.ForEach(HexMapProgress.UnlockBridge);
            found = prizes.Count + bridges.Count > 0;
        }
    }

    private static void SpendGems()
    {
        // With 750 gems this buys two chests and leaves 150.
        while (Wallet.CanSpend(CurrencyType.Hard, GemsOfChest) && Wallet.TryToSpend(CurrencyType.Hard, GemsOfChest, "", "", ""))
            Open("Rare");
    }

    /// <summary>They are the way along the pass too, so after the first cheap chests one keeps them until its end or the season's.</summary>
    private static void SpendBattlePoints(bool isEndOfSeason)
    {
        // The next chest is looked up anew in each round, because the progress written below moves
        // it on.
        while (NextChest() is var chest && (chest.IsTutorial || isEndOfSeason || GubPassManager.HaveStartedRepeatedPoint())
            && Wallet.CanSpend(CurrencyType.BattlePoint, chest.battlePointPrice))
        {
            Wallet.TryToSpend(CurrencyType.BattlePoint, chest.battlePointPrice, "", "", "");
            Open(chest.chestId);
            // The tutorial index runs on until it reaches the tutorial's amount, and NextChest
            // then changes to the other row. That row wraps around: with 5 chests, index 4 leads
            // to 5 % 5 = 0.
            if (chest.IsTutorial)
                Progress.UpdateTutorialChestProgression(chest.Index + 1);
            else
                Progress.UpdateEngagementChestProgression((chest.Index + 1) % EngagementChestsSettings.GetEngagementChestAmount());
        }
    }

    private static EngagementChestData NextChest() => Progress.GetCurrentTutorialChestIdx() is var index && index < EngagementChestsSettings.GetTutorialChestAmount()
        ? EngagementChestsSettings.GetTutorialChestByIdx(index)
        : EngagementChestsSettings.GetEngagementChestByIdx(Progress.GetCurrentEngagementChestIdx());

    private static void LearnArtefacts()
    {
        if (!ArtefactTutorialController.IsFeatureUnlocked() || !ArtefactTutorialController.NeedShowInitialPopup())
            return;
        Progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        GachaRewardProvider.ProvideRewards(ArtefactTutorialController.GetInitialRewards(), "road");
    }
}
