using QModules.GameConfiguration.ConfigLoader;
using static Mirelo.DailyMissionsSettings;

namespace Mirelo.Content;

/// <summary>The daily missions and the three with which the tutorial begins.</summary>
internal static class MissionSource
{
    public static void Fill(ConfigData config)
    {
        const string anyOwned = "owned";
        // The small ones are done in two or three matches, the medium ones in five, the large ones in eight.
        config.missionsData =
        [
            Mission(DailyMissionId.PlayMatches, "PLAY_MATCHES", 120, 2, 4, 8),
            Mission(DailyMissionId.WinMatches, "WIN_MATCHES", 100, 2, 3, 6),
            Mission(DailyMissionId.EatGubs, "EAT_GUBS", 90, 5, 15, 35),
            Mission(DailyMissionId.SpawnGubs, "SPAWN", 90, 90, 200, 400),
            Mission(DailyMissionId.EatTreesBushes, "EAT_PLANTS", 80, 3, 7, 15),
            Mission(DailyMissionId.WinMatchesMaxGubs, "WIN_MATCHES_MAX_GUBS", 40, 2, 3, 5),
            // Never drawn: fifty Gubs are there long before the last enemy is eaten, also against the weakest.
            Mission(DailyMissionId.WinMatchesAteAllEnemies, "WIN_MATCHES_EATING_ENEMIES", 0, 2, 3, 4),
            Mission(DailyMissionId.EatDistinctEnemies, "EAT_DIFFERENT_RIVALS", 60, 2, 4, 6),
            Mission(DailyMissionId.OpenChests, "OPEN_CHESTS", 60, 2, 3, 4),
            Mission(DailyMissionId.SpendCoins, "SPEND_COINS", 40, 100, 300, 800),
            Mission(DailyMissionId.WatchAds, "WATCH_ADS", 10, 2, 3, 4),
            Mission(DailyMissionId.PlayMatchesWithGub, "PLAY_MATCHES_GUB", 60, 2, 4, 7, anyOwned),
            Mission(DailyMissionId.WinMatchesWithGub, "WIN_MATCHES_GUB", 60, 2, 3, 5, anyOwned),
            Mission(DailyMissionId.SpawnGubsWithGub, "SPAWN_GUB", 50, 80, 180, 350, anyOwned),
            Mission(DailyMissionId.EatTreesBushesWithGub, "EAT_PLANTS_GUB", 50, 3, 7, 12, anyOwned),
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

        // Each is done by the time the tutorial points at it, whether its battles were won or lost: after two battles, after the first
        // training, after two more battles. Each brings the points for just the pass reward that the tutorial leads to next.
        config.tutorialMissionsData =
        [
            Tutorial(DailyMissionId.PlayMatches, 2, 20),
            Tutorial(DailyMissionId.SpendCoins, 100, 40),
            Tutorial(DailyMissionId.SpawnGubs, 10, 50),
        ];
        config.dailyMissionsSettingsData =
        [
            new DailyMissionsSettingsData
            {
                id = "main",
                cycleDuration = 86400,
                prematurityNotificationOffset = 3600,
                missionsByWorlds = MissionsByWorlds(),
                goalWeightSmall = 60,
                goalWeightMedium = 30,
                goalWeightLarge = 10,
                battlePointRewardsSmall = 25,
                battlePointRewardsMedium = 35,
                battlePointRewardsLarge = 60,
                gubPassMissionAmount = 2,
                refreshable = true,
                refreshCurrencyType = nameof(CurrencyType.Hard),
                refreshPrice = 5,
            },
        ];
    }

    /// <summary>Every number of worlds stands there; for one that doesn't, as many missions as worlds would come.</summary>
    private static string MissionsByWorlds() =>
        $"{{{string.Join(",", Enumerable.Range(1, Worlds.All.Count).Select(worlds => $"\"{worlds}\":{Math.Min(5, 4 + worlds / 4)}"))}}}";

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
