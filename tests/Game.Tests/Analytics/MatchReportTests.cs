/*
 * Plays a match in a chosen world and quits in the middle of it, then compares the events that the
 * trackers announced. The constructor subscribes Note before anything starts, and Note boils each
 * relevant event down to one line in m_reported.
 */
using QModules.Analytics;

namespace Mirelo.Tests;

public class MatchReportTests : BattleTest
{
    private readonly List<string> m_reported = [];

    public MatchReportTests() => AScriptableTracker.onEventTracked += Note;

    [Fact]
    public void AMatchTellsTheWorldOfItsCellAndThatThePlayerClosedTheGameInIt()
    {
        Settings.LoadBuiltIn();
        HexMapProgress.SelectCell(HexMapRegistry.GetAllHexMapCells().First(cell => cell.worldId == WorldID.LevelThree));
        // Only from the first frame on do tasks return to the main thread instead of working beside it.
        Frame();
        for (var start = AnalyticsController.InitializeAnalytics(); !start.IsCompleted;)
            Frame();
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        // Left over from before this match, its 20 trophies must not show up in the report, which
        // ends with 0.
        var rewardOfAnEarlierMatch = new Reward();
        rewardOfAnEarlierMatch.AddTrophies(20);
        MetagameInfo.Instance.SaveCachedReward(rewardOfAnEarlierMatch);
        App.RaiseQuitting();

        Assert.Equal(
            ["GAME_WORLD_SELECTED levelthree", "GAME_MATCH_STARTED levelthree", "GAME_MATCH_COMPLETED levelthree break break 0", "LAUNCH_SESSION_COMPLETED"],
            m_reported);
    }

    private void Note(TrackedEvent reported)
    {
        string[] told = ["world_id", "result", "result_reason", "trophies_gained"];
        // The name is tested first, since events outside this filter may have no data. Values
        // follow the order of told, and keys an event lacks are skipped.
        if (reported.Name.StartsWith("GAME_") || reported.Name == "LAUNCH_SESSION_COMPLETED")
            m_reported.Add(string.Join(' ', [reported.Name, .. told.Where(reported.Data!.ContainsKey).Select(key => reported.Data[key])]));
    }
}
