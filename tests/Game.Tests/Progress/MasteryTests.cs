/*
 * Checks how mastery points grow, where they stop and what is reported about them. The gub's level
 * sets a limit on its points, so the tests raise levels and points in turn. The thresholds of the
 * test config are 10, 30 and 60.
 */
namespace Mirelo.Tests;

public class MasteryTests : ProgressTest
{
    private const GubRaceID Race = GubRaceID.Origin;

    [Fact]
    public void MasteryClimbsAsFarAsTheLevelAllows()
    {
        Progress.UpgradeGubLevel(Race, "", false); // allows mastery 2, 30 points
        MasteryManager.AddGubMasteryPoints(Race, 25);
        Assert.True(Hub.NeedShowGubLeveledUp());
        ListenTo<MastryPointsChanged>();

        MasteryManager.AddGubMasteryPoints(Race, 10);
        // From 25 points 5 of the 10 fit below the limit of 30, which is enough to reach mastery
        // 2.
        Assert.Equal((30, 2, true), (MasteryManager.GetGubMasteryPoints(Race), MasteryManager.GetGubMasteryLevel(Race), Hub.NeedShowGubLeveledUp()));
        Assert.True(MasteryManager.IsGubMaxMastery(Race));
        Assert.True(MasteryManager.IsWorthChangingGub(Race));
        MasteryManager.AddGubMasteryPoints(Race, 10);
        Assert.False(Hub.NeedShowGubLeveledUp());
        // The message carries the change really made, and is raised even when that is 0.
        Assert.Equal([5, 0], Raised.Cast<MastryPointsChanged>().Select(message => message.change));

        Progress.UpgradeGubLevel(Race, "", false);
        Assert.False(MasteryManager.IsGubMaxMastery(Race));
        MasteryManager.AddGubMasteryPoints(Race, 99);
        // IsGubMaxMastery asks about the limit of the present gub level, this one about the
        // highest threshold there is.
        Assert.True(MasteryManager.IsGubMaxPossibleMastery(Race));
        Assert.False(MasteryManager.IsWorthChangingGub(Race));
        Assert.Equal((3, 60), (MasteryManager.MaxPlayerRank(), Document.MaxReachedMasteryPoints));
    }

    /// <summary>
    /// At gub level 0 the limit is 10, so 40 points are brought down by 30 although 10 were won. A
    /// loss stops at zero. For the missing level 9 the limit must lie above 53, which among the
    /// thresholds leaves 60.
    /// </summary>
    [Theory]
    [InlineData(0, 40, 10, -30)] // above a limit that was lowered
    [InlineData(0, 5, 3, 3)]
    [InlineData(0, 5, 0, 0)]
    [InlineData(0, 20, -50, -20)]
    [InlineData(9, 50, 3, 3)] // there is no such level any more
    public void ChangesStayBetweenNothingAndTheLimit(int level, int points, int change, int expected)
    {
        var gub = Progress.GetGubProgress(Race)!;
        (gub.gubLevel, gub.masteryPoints) = (level, points);
        Assert.Equal(expected, MasteryManager.GetAdjustedPoints(Race, change));
    }

    [Fact]
    public void TheLevelBeforeIsNoneAtTheStart()
    {
        Assert.Null(MasteryManager.GetMasteryInfoForPreviousLevel(Race, 0));
        Progress.GetGubProgress(Race)!.masteryPoints = 30;
        Assert.Equal(1, MasteryManager.GetMasteryInfoForPreviousLevel(Race, 0)!.currentLevel);
        // Gub level 1 newly allows mastery 2; a level that does not exist allows nothing, told by
        // -1.
        Assert.Equal((2, -1), (MasteryManager.NewMasteryLevelUnlock(Race, 1), MasteryManager.NewMasteryLevelUnlock(Race, 9)));
    }

    [Fact]
    public void AnalyticsHearsOfOwnedGubs()
    {
        Progress.AddShards(Race, 7);
        // Analytics counts levels from 1, so the stored 0 is sent as "1". A stored level of -1
        // means that the gub is not owned.
        Assert.Equal("""[{"id":"gub_Origin","level":"1","shards":"7"}]""", MasteryManager.GetGubsInfo());
        Document.gubProgressEntries[0].gubLevel = -1;
        Assert.Equal("[]", MasteryManager.GetGubsInfo());
    }
}
