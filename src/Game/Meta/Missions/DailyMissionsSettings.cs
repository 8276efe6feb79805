/*
 * Names the kinds of daily mission and the sizes of their goals. A kind's number goes into the
 * saved key that MissionKey builds, so inserting or reordering entries would turn saved missions
 * into others.
 */
namespace Mirelo;

public static class DailyMissionsSettings
{
    public enum DailyMissionId
    {
        Undefined,
        EatGubs,
        PlayMatches,
        WinMatches,
        BuyGubsUpgrades,
        UnlockGub,
        EatTreesBushes,
        WinMatchesMaxGubs,
        WinMatchesAteAllEnemies,
        EatDistinctEnemies,
        WatchAds,
        PlayMatchesWithGub,
        WinMatchesWithGub,
        EatTreesBushesWithGub,
        SpawnGubs,
        SpawnGubsWithGub,
        OpenChests,
        SpendCoins,
    }

    public enum GoalType
    {
        Undefined,
        Small,
        Medium,
        Large,
        Tutorial,
    }
}
