/*
 * Prepares what tests of missions share: a device clock that only the test moves, seven ordinary
 * missions, three for the tutorial and one row of settings. The constructor puts Clock into
 * Time.Device and fills Config; a test that restarts the game has to put the clock back itself.
 * Derived classes act through Missions or Collect and read the saved result from Stored.
 */
using QModules.GameConfiguration.ConfigLoader;
using static Mirelo.DailyMissionsSettings;

namespace Mirelo.Tests;

/// <summary>Three missions of the tutorial, and plenty of others.</summary>
public abstract class MissionTest : ProgressTest
{
    /// <summary>
    /// Two and a half hours before noon, where the daily cycle turns, so the first countdown is
    /// 9000 seconds.
    /// </summary>
    internal readonly HandClock Clock = new(new DateTime(2030, 5, 4, 9, 30, 0));

    protected MissionTest()
    {
        Time.Device = Clock;
        Config.ads = [new Ads()];
        Config.missionsData =
        [
            .. new[] { DailyMissionId.SpendCoins, DailyMissionId.EatGubs, DailyMissionId.PlayMatches, DailyMissionId.WinMatches, DailyMissionId.OpenChests, DailyMissionId.EatTreesBushes }
                .Select(id => Row(id)),
            Row(DailyMissionId.PlayMatchesWithGub, "some"),
        ];
        Config.missionGubDistributions =
        [
            new MissionGubDistributions { id = "some", onlyOwnedGubs = true, weightedList = [new() { gubRaceId = GubRaceID.Origin, weight = 1 }, new() { gubRaceId = GubRaceID.Frog, weight = 1 }] },
        ];
        Config.tutorialMissionsData =
        [
            .. new[] { DailyMissionId.PlayMatches, DailyMissionId.SpendCoins, DailyMissionId.EatGubs }
                .Select(id => new TutorialMissionsData { id = id.ToString(), goalValue = id == DailyMissionId.SpendCoins ? 500 : 1, rewardValue = 50 }),
        ];
        Config.dailyMissionsSettingsData =
        [
            new DailyMissionsSettingsData
            {
                // World 1 gives two ordinary missions, and the pass adds two of its own. Only the
                // small goal gets a weight here.
                cycleDuration = 86400, missionsByWorlds = """{"1":2,"3":4}""", goalWeightSmall = 1, battlePointRewardsSmall = 15, battlePointRewardsMedium = 25,
                battlePointRewardsLarge = 60, gubPassMissionAmount = 2, refreshable = true, refreshCurrencyType = "Hard", refreshPrice = 10,
            },
        ];
    }

    protected static DailyMissionsManager Missions => DailyMissionsManager.instance;

    protected static DailyMissionsManager.Progress Stored => DailyMissionsManager.progress!;

    protected static MissionKey Key(DailyMissionId id, GubRaceID race = GubRaceID.Undefined) => new(id, race);

    /// <summary>
    /// Raises the event of a collected mission instead of calling the manager, so its subscription
    /// is tested too.
    /// </summary>
    protected static void Collect(MissionKey key, bool isGubPass = false) =>
        EventManager.Instance.Raise(new DailyMissionCollected { missionKey = key, isGubPass = isGubPass });

    /// <summary>
    /// The goals are 1, 2 and 3, so a progress of 3 completes a mission of any size.
    /// </summary>
    private static MissionsData Row(DailyMissionId id, string distribution = "") =>
        new() { id = id.ToString(), descriptionStrId = id.ToString(), baseWeight = 40, goalSmall = 1, goalMedium = 2, goalLarge = 3, gubDistribution = distribution };
}
