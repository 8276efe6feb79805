/*
 * Checks the anniversary decorations: a garland that the configuration switches on for each place
 * separately, and bunches of balloons that lose some at random. Shows and Scatter each build a
 * small scene, let one frame pass for the component to act, and report what is left to see.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

public class AnniversaryTests : GameTest
{
    [Theory]
    [InlineData(AnniversaryUIController.Type.HexMap, true, false)]
    [InlineData(AnniversaryUIController.Type.Leaderboard, false, true)]
    public void EachPlaceCelebratesByItself(AnniversaryUIController.Type place, bool onMap, bool onLeaderboard)
    {
        UseConfig(config => config.decoration = [new Decoration { anniversaryHexMapActive = onMap, anniversaryLeaderboardActive = onLeaderboard }]);
        Assert.True(Shows(place));
        // Subtracting from 1 swaps the values 0 and 1, which gives the other of the two places.
        Assert.False(Shows(1 - place));
    }

    [Fact]
    public void ABunchLosesAtMostTwoBalloonsAndNeverMoreThanItHas()
    {
        var left = new HashSet<int>();
        // The loss is left to chance, so it takes many tries for each of the outcomes 1, 2 and 3
        // to turn up.
        for (var i = 0; i < 100; i++)
        {
            left.Add(Scatter(3));
            Assert.InRange(Scatter(1), 0, 1);
        }
        Assert.Equal([1, 2, 3], left.Order());
    }

    private static bool Shows(AnniversaryUIController.Type place)
    {
        var thing = new SceneObject("Garland");
        // The garland starts switched off, so only the controller can be what makes it show.
        thing.SetActive(false);
        new SceneObject("Place").Add<AnniversaryUIController>(made => (made.objectsToActivate, made.type) = ([thing], place));
        Frame();
        return thing.ActiveSelf;
    }

    private static int Scatter(int count)
    {
        var bunch = new SceneObject("Bunch");
        bunch.Add<BalloonManager>(made => made.balloons = [.. Enumerable.Range(0, count).Select(_ => new SceneObject("Balloon", bunch))]);
        Frame();
        return bunch.Children.Count;
    }
}
