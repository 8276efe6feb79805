namespace Mirelo.Bench;

/// <summary>What a sensible player does with shards, coins and dust.</summary>
internal static class RoadTraining
{
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;
    private static CurrencyManager Wallet => MetagameInfo.Instance.CurrencyManager;
    private static ArtefactManager Artefacts => ArtefactManager.Instance;

    /// <summary>The purse would pay for the next level of the best Gub that can still learn, so coins aren't what one waits for.</summary>
    public static bool HasCoinsToSpare => Progress.GetUnlockedGubs().Where(race => !Progress.IsGubAtMaxLevel(race)).OrderByDescending(Progress.GetGubLevel).Take(1)
        .All(race => Wallet.CanSpend(CurrencyType.Soft, Progress.GetUpgradePrice(race).gold));

    /// <summary>The same with dust and the best artefact.</summary>
    public static bool HasDustToSpare => OwnArtefacts.Where(id => !Artefacts.IsArtefactAtMaxLevel(id)).OrderByDescending(Artefacts.GetArtefactLevel).Take(1)
        .All(id => Wallet.CanSpend(CurrencyType.MagicCurrency, NextPrice(id).magicCurrency));

    private static IEnumerable<string> OwnArtefacts => Artefacts.GetAllArtefactIDs().Where(Artefacts.IsArtefactUnlocked);

    /// <summary>The strongest first; for its next level one saves as long as its shards are there.</summary>
    public static void TrainGubs()
    {
        while (Progress.GetUnlockedGubs().OrderByDescending(Progress.GetGubLevel).Where(HasShards).Take(1).Where(Progress.CanUpgradeGub).ToList() is [var race])
        {
            var price = Progress.GetUpgradePrice(race);
            Wallet.TryToSpend(CurrencyType.Soft, price.gold, "", "", "");
            ShardManager.ConsumeShards(race, price.shards);
            Progress.UpgradeGubLevel(race, "", sendVisualEvent: false);
        }
    }

    public static void TrainArtefacts()
    {
        foreach (var id in OwnArtefacts.Where(HasShards).ToList())
        {
            var price = NextPrice(id);
            if (Wallet.CanSpend(CurrencyType.MagicCurrency, price.magicCurrency) && Wallet.TryToSpend(CurrencyType.MagicCurrency, price.magicCurrency, "", "", ""))
                Artefacts.UpgradeArtefact(id, price.shards);
        }
    }

    /// <summary>Each Gub wears the best that it has room for.</summary>
    public static void Dress()
    {
        foreach (var race in Progress.GetUnlockedGubs())
            foreach (var id in OwnArtefacts.Where(id => Artefacts.CanInstallArtefactToGub(id, race)).OrderByDescending(Artefacts.GetArtefactLevel))
                if (Artefacts.GetFirstEmptySlot(race, Progress.GetGubLevel(race), Artefacts.IsArtefactActive(id)) is >= 0 and var slot)
                    Artefacts.AddArtefactToGub(race, id, slot, Artefacts.IsArtefactActive(id));
    }

    private static bool HasShards(GubRaceID race) => !Progress.IsGubAtMaxLevel(race) && ShardManager.GubHasShards(race, Progress.GetUpgradePrice(race).shards);

    private static bool HasShards(string artefact) => !Artefacts.IsArtefactAtMaxLevel(artefact) && ArtefactShardManager.GetShards(artefact) >= NextPrice(artefact).shards;

    private static ArtefactManager.UpgradeCost NextPrice(string artefact) => Artefacts.GetUpgradeCost(artefact, Artefacts.GetArtefactLevel(artefact) + 1);
}
