namespace Mirelo;

public static partial class GachaManager
{
    /// <summary>
    /// Draws what is in a chest and counts it as opened. The rewards are the caller's to give, in the same frame, and so is the word
    /// to the others afterwards (<see cref="TellOpened"/>). None for a chest that doesn't exist.
    /// </summary>
    public static GachaOpeningResults? OpenGacha(string gachaId, string type)
    {
        Log.Info($"[gacha] opening id {gachaId}");
        if (GetGachaSettings(gachaId) is not { } chest)
        {
            Log.Error($"[gacha] can't find settings for gacha {gachaId}");
            return null;
        }
        if (GetGachaItemSetting() is not { } rules)
        {
            Log.Error("[gacha] can't find gacha items settings");
            return null;
        }

        var results = new GachaOpeningResults();
        var container = new GachaTempContainer();
        var drawn = new List<Reward>();
        foreach (var pool in chest.poolSettingsList)
            foreach (var item in DrawFrom(pool, rules, container))
            {
                var resolved = GachaItemResolver.GetRewardFromPool(item, chest.multiplier, rules, container);
                if (resolved == null)
                    continue;
                container.OnItemAdded(item, resolved.mainReward);
                results.Add(resolved);
                drawn.Add(resolved.mainReward);
            }
        results.rewards = Reward.GroupAndSort(drawn, resolve: false);
        Count(gachaId);
        return results;
    }

    public static void PrintWeights(IReadOnlyDictionary<string, int> weights) =>
        Log.Info($"[gacha] weights {string.Join(", ", weights.Select(entry => $"{entry.Key} {entry.Value}"))}");

    public static void TellOpened(string gachaId, string type)
    {
        AnalyticsController.Instance.GachaChestOpened(GetAnalyticsId(gachaId), type);
        CheckGachaOpenedEvents(gachaId, type);
    }

    public static void CheckGachaOpenedEvents(string gachaId, string type) => EventManager.Instance.Announce(new ChestOpened());

    /// <summary>Each item is resolved before the next is drawn, because what a chest holds already changes its later draws.</summary>
    private static IEnumerable<PoolItemSetting> DrawFrom(GachaSettings.PoolListItem pool, GachaItemSetting rules, GachaTempContainer container)
    {
        var count = Rng.Range(pool.numberOfItemsMin, Math.Max(pool.numberOfItemsMin, pool.numberOfItemsMax) + 1);
        if (count < 1)
            yield break;
        PoolManager.UpdatedStoredPool(pool.poolSettings);
        for (var i = 0; i < count && PoolManager.GetItemFromPool(pool.poolSettings, rules, container, i) is { } item; i++)
            yield return item;
        PoolManager.FinishOpeningPool(pool.poolSettings);
    }

    private static void Count(string gachaId)
    {
        var counters = Progress.GetGachaProgressData();
        counters.totalChestsOpened++;
        if (gachaId == FreeChest)
            counters.totalFreeChestOpened++;
        Progress.SaveToPrefs(false);
    }

    /// <summary>What a chest gave. The coins for things that couldn't be given are among the rewards already.</summary>
    public class GachaOpeningResults
    {
        public List<Reward> rewards = [];
        public int convertedGubs;
        public int convertedEnergy;
        public int convertedShards;
        public int convertedArtefacts;
        public int convertedArtefactShards;

        public int GetAllConvertedSoft() => convertedGubs + convertedEnergy + convertedShards + convertedArtefacts + convertedArtefactShards;

        internal void Add(GachaItemResolver.ResolveRewards item)
        {
            convertedGubs += item.convertedGubs;
            convertedEnergy += item.convertedEnergy;
            convertedShards += item.convertedShards;
            convertedArtefacts += item.convertedArtefacts;
            convertedArtefactShards += item.convertedArtefactShards;
        }
    }
}
