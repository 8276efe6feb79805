using QModules.GameConfiguration.ConfigLoader;
using static Mirelo.DailyMissionsSettings;

namespace Mirelo.Content;

/// <summary>The daily missions and the three with which the tutorial begins.</summary>
internal static class MissionSource
{
    public static void Fill(ConfigData config)
    {
        const string anyOwned = "owned";
        config.missionsData =
        [
            Mission(DailyMissionId.PlayMatches, "PLAY_MATCHES", 100, 3, 6, 10),
            Mission(DailyMissionId.WinMatches, "WIN_MATCHES", 100, 2, 4, 7),
            Mission(DailyMissionId.EatGubs, "EAT_GUBS", 100, 25, 60, 120),
            Mission(DailyMissionId.SpawnGubs, "SPAWN", 80, 80, 200, 400),
            Mission(DailyMissionId.EatTreesBushes, "EAT_PLANTS", 80, 5, 12, 25),
            Mission(DailyMissionId.WinMatchesMaxGubs, "WIN_MATCHES_MAX_GUBS", 60, 1, 3, 5),
            Mission(DailyMissionId.WinMatchesAteAllEnemies, "WIN_MATCHES_EATING_ENEMIES", 60, 1, 2, 4),
            Mission(DailyMissionId.EatDistinctEnemies, "EAT_DIFFERENT_RIVALS", 60, 4, 10, 18),
            Mission(DailyMissionId.OpenChests, "OPEN_CHESTS", 60, 1, 3, 5),
            Mission(DailyMissionId.SpendCoins, "SPEND_COINS", 40, 200, 600, 1500),
            Mission(DailyMissionId.WatchAds, "WATCH_ADS", 10, 1, 2, 3),
            Mission(DailyMissionId.PlayMatchesWithGub, "PLAY_MATCHES_GUB", 60, 2, 4, 7, anyOwned),
            Mission(DailyMissionId.WinMatchesWithGub, "WIN_MATCHES_GUB", 60, 1, 3, 5, anyOwned),
            Mission(DailyMissionId.SpawnGubsWithGub, "SPAWN_GUB", 50, 60, 150, 300, anyOwned),
            Mission(DailyMissionId.EatTreesBushesWithGub, "EAT_PLANTS_GUB", 50, 3, 8, 15, anyOwned),
        ];
        config.missionGubDistributions =
        [
            new MissionGubDistributions
            {
                id = anyOwned,
                onlyOwnedGubs = true,
                weightedList = [.. config.gubs.Select(row => new WeightedGubRace { gubRaceId = Enum.Parse<GubRaceID>(row.id), weight = 1 })],
            },
        ];

        // Each is done by the time the tutorial points at it, whether its battles were won or lost.
        config.tutorialMissionsData =
        [
            Tutorial(DailyMissionId.PlayMatches, 2, 50),
            Tutorial(DailyMissionId.SpawnGubs, 15, 50),
            Tutorial(DailyMissionId.EatGubs, 3, 60),
        ];
        config.dailyMissionsSettingsData =
        [
            new DailyMissionsSettingsData
            {
                id = "main",
                cycleDuration = 86400,
                prematurityNotificationOffset = 3600,
                missionsByWorlds = """{"1":2,"2":3,"4":4}""",
                goalWeightSmall = 50,
                goalWeightMedium = 35,
                goalWeightLarge = 15,
                battlePointRewardsSmall = 15,
                battlePointRewardsMedium = 30,
                battlePointRewardsLarge = 60,
                gubPassMissionAmount = 2,
                refreshable = true,
                refreshCurrencyType = nameof(CurrencyType.Hard),
                refreshPrice = 5,
            },
        ];
    }

    private static MissionsData Mission(DailyMissionId id, string text, int weight, int small, int medium, int large, string gubs = "") => new()
    {
        id = id.ToString(),
        descriptionStrId = "MRL_STR_MISSION_DESCRIPTION_" + text,
        baseWeight = weight,
        triggerWeight = weight,
        goalSmall = small,
        goalMedium = medium,
        goalLarge = large,
        gubDistribution = gubs,
    };

    private static TutorialMissionsData Tutorial(DailyMissionId id, int goal, int reward) =>
        new() { id = id.ToString(), gubRaceId = nameof(GubRaceID.Undefined), goalValue = goal, rewardValue = reward };
}
