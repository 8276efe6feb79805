namespace Mirelo;

/// <summary>Pays for a Gub's next level with coins and shards.</summary>
public static class GubLevelUp
{
    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static bool IsPossible(GubRaceID race) => Progress.IsGubUnlocked(race) && !Progress.IsGubAtMaxLevel(race);

    public static bool HasShards(GubRaceID race) => ShardManager.GubHasShards(race, Progress.GetUpgradePrice(race).shards);

    /// <summary>For the button that pays it.</summary>
    public static string SayPrice(GubRaceID race) =>
        string.Format(Localization.GetTranslation("MRL_STR_GUB_INFO_SCREEN_UPGRADE"), Progress.GetUpgradePrice(race).gold);

    /// <summary>What the new level brings; null when something was missing. Missing coins open their popup.</summary>
    public static LevelUpgradeEntry? TryBuy(GubRaceID race)
    {
        var price = Progress.GetUpgradePrice(race);
        if (!IsPossible(race) || !ShardManager.GubHasShards(race, price.shards)
            || !MetagameInfo.Instance.CurrencyManager.TryToSpend(CurrencyType.Soft, price.gold, AnalyticsKeys.SpendReasons.UpgradeGub, AnalyticsKeys.SpendTypes.Free, race.ToString()))
            return null;
        ShardManager.ConsumeShards(race, price.shards);
        var entry = EntryOf(race, Progress.GetGubLevel(race) + 1);
        // Whoever hears of the new slot asks whether there are artefacts for it.
        if (entry?.upgradesIds.Exists(Upgrade.IsSlotUnlock) == true)
            ArtefactTutorialController.OnArtefactSlotUnlocked();
        Progress.UpgradeGubLevel(race, "", sendVisualEvent: true);
        return entry;
    }

    /// <summary>Shows what the new level brings, and tells of it.</summary>
    public static UpgradeGubPopup Celebrate(GubRaceID race, LevelUpgradeEntry entry, Template<UpgradeGubPopup> template, SceneObject canvas)
    {
        var popup = template.Instantiate(canvas);
        popup.Setup(entry, EntryOf(race, entry.level - 1), race);
        EventManager.Instance.Raise(new GubLevelIncreased { gubRace = race, newLevel = entry.level });
        AnalyticsController.Instance.OnGubUpgraded(race);
        return popup;
    }

    private static LevelUpgradeEntry? EntryOf(GubRaceID race, int level) =>
        MetagameInfo.Instance.GubsData.GetLevelUpgrades(race, false).Find(entry => entry.level == level);
}
