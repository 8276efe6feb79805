/*
 * Checks small, mostly unrelated helpers: plane geometry, rotation, delayed calls, the order of
 * children, text and time formats, and the parsing of backend values. Many of them are pure
 * functions and are compared with worked values. Delayed calls and child order need scene objects,
 * and the former also need frames to pass. The backend parsers report failure through a bool or a
 * default, not through an exception.
 */
using QModules.ChilliConnect;

namespace Mirelo.Tests;

public class HelperTests : GameTest
{
    /// <summary>
    /// Where the segments do not meet, the out value is (0, 0). In the last case the endless lines
    /// would cross at (3, 3), but the first segment already ends at (1, 1).
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2, 0, 1, 0, 3, 0, true, 1.5f, 0)] // overlap on one line: its middle
    [InlineData(0, 0, 2, 0, 3, 0, 1, 0, true, 1.5f, 0)]
    [InlineData(0, 0, 1, 0, 2, 0, 3, 0, false, 0, 0)]
    [InlineData(0, 0, 1, 0, 0, 1, 1, 1, false, 0, 0)]
    [InlineData(0, 0, 2, 2, 0, 2, 2, 0, true, 1, 1)]
    [InlineData(0, 0, 1, 1, 1, 1, 2, 0, true, 1, 1)] // touching ends
    [InlineData(0, 0, 1, 1, 3, 0, 3, 9, false, 0, 0)]
    public void SegmentsIntersect(
        float ax, float ay, float bx, float by, float cx, float cy, float dx, float dy, bool meet, float x, float y)
    {
        Assert.Equal(meet, GeometryHelper.IntersectLineSegments(new(ax, ay), new(bx, by), new(cx, cy), new(dx, dy), out var at));
        Assert.Equal(new Vector2(x, y), at);
    }

    [Fact]
    public void OutlinesLoseTheirDents()
    {
        Vector2[] square = [new(0, 0), new(2, 0), new(2, 2), new(0, 2)];
        // The point (1, 1) is put between (2, 2) and (0, 2), where it dents the outline. The hull
        // drops it and keeps the corners in their order, beginning with the same one.
        Assert.Equal(square, GeometryHelper.GetConvexHull([.. square[..3], new(1, 1), square[3]]));
        Assert.Equal(4, Helper.Math.CalculateArea(square));
        // Reversing the corners reverses the direction of the outline, which must not turn the
        // area negative.
        Assert.Equal(4, Helper.Math.CalculateArea([.. square.AsEnumerable().Reverse()]));
    }

    /// <summary>
    /// Rotation is in degrees and grows counterclockwise, so turning the up side to the right gives
    /// -90.
    /// </summary>
    [Theory]
    [InlineData(1, 0, -90)]
    [InlineData(-1, 0, 90)]
    [InlineData(0, 1, 0)]
    public void ThingsTurnTheirUpToTheTarget(float x, float y, float rotation)
    {
        var thing = new SceneObject("Hand");
        thing.LookAt2D(new Vector2(x, y), Vector2.UnitY);
        Assert.Equal(rotation, thing.Rotation, 3);
    }

    [Fact]
    public void VectorsTurnCounterClockwise()
    {
        var turned = Vector2.UnitX.Rotate(90);
        Assert.True((turned - Vector2.UnitY).Length() < 1e-6f);
    }

    [Fact]
    public void DelayedCallsNeedALivingHost()
    {
        var calls = new List<string>();
        var host = new SceneObject("Host").Add<ChanceToAppear>();
        host.DoWithDelay(() => calls.Add("late"), 0.5f);
        host.DoAtNextFrame(() => calls.Add("next"));
        Assert.Empty(calls);
        Frame();
        Assert.Equal(["next"], calls);
        Run(0.5f);
        Assert.Equal(["next", "late"], calls);

        // Switching the host off drops the call that is waiting, and an inactive host takes on no
        // new one. A delay of 0 needs no waiting and is carried out even so.
        host.DoWithDelay(() => calls.Add("dropped"), 0.1f);
        host.Object.SetActive(false);
        host.DoWithDelay(() => calls.Add("never"), 0.1f);
        host.DoWithDelay(() => calls.Add("at once"), 0);
        Run(0.5f);
        Assert.Equal(["next", "late", "at once"], calls);
    }

    [Fact]
    public void ChildrenArePutInOrder()
    {
        var parent = new SceneObject("Parent");
        foreach (var name in "cab")
            new SceneObject(name.ToString(), parent).Add<ChanceToAppear>();
        // The inactive child has to be sorted along with the others.
        parent.Children[0].SetActive(false);
        parent.ReorderChildren<ChanceToAppear>((a, b) => string.CompareOrdinal(a.Name, b.Name));
        Assert.Equal("abc", string.Concat(parent.Children.Select(child => child.Name)));
    }

    /// <summary>
    /// Hours wrap at 60 just as minutes do: 60 hours show 00, where a clock of 24 hours would show
    /// 12.
    /// </summary>
    [Theory]
    [InlineData(3725, true, "01:02:05")]
    [InlineData(65, false, "01:05")]
    [InlineData(60 * 3600, true, "00:00:00")]
    public void ClockTexts(int seconds, bool showHours, string text) => Assert.Equal(text, seconds.ToTimeString(showHours));

    [Fact]
    public void LogTexts()
    {
        int[] numbers = [1, 2, 3];
        Assert.Equal("[1, 2, 3]", numbers.Print());
        Assert.Equal("1,2,3", numbers.AllElementsInLineString());
        Assert.Equal("n: 1, 2, 3", numbers.ToAllElementsString("n", false));
        Assert.Equal("0 - 1\n1 - 2\n3", numbers.ToAllElementsString(true));
        Assert.Equal("length is 0", Array.Empty<int>().ToAllElementsString(true));
        QDebug.LogError(5);
        Assert.Equal(["<color=#FFC700>[QDebug] </color>5"], Errors);
    }

    [Fact]
    public void TimesConvertWithoutZoneShift()
    {
        var time = new DateTime(2024, 7, 1, 12, 0, 0, 250, DateTimeKind.Utc);
        Assert.Equal(0, TimeUtilities.EpochTime.ToMs());
        // 999 ticks are 0.0999 milliseconds and are lost in whole milliseconds, so the original
        // time comes back. DateTime equality compares ticks alone, which means that Kind is not
        // checked here.
        Assert.Equal(time, time.AddTicks(999).ToMs().ToDateTime());
    }

    /// <summary>
    /// Upper and lower case matter, as the second case shows. Refused text, null included, leaves
    /// Origin in the out value, so callers have to look at the bool to tell it from a real Origin.
    /// </summary>
    [Theory]
    [InlineData("gub_frog", true, GubRaceID.Frog)]
    [InlineData("gub_Frog", false, GubRaceID.Origin)]
    [InlineData("gub_undefined", false, GubRaceID.Origin)]
    [InlineData(null, false, GubRaceID.Origin)]
    public void BackendNamesOfRaces(string? text, bool isKnown, GubRaceID race)
    {
        Assert.Equal(isKnown, Helper.ChilliConnect.ParseGubRace(text, out var found));
        Assert.Equal(race, found);
    }

    [Fact]
    public void BackendValuesAreReadByType()
    {
        // Values are not converted between types: the text under color is no int and yields the
        // default 7, and the number under count is no string. The color is reshaped, though,
        // losing its # and gaining capitals.
        var data = MultiTypeDictionary.Parse("""{"color":"#ff00aa","count":3}""");
        Assert.True(Helper.ChilliConnect.ParseColor(data, "color", out var color));
        Assert.Equal("FF00AA", color);
        Assert.Equal(3, Helper.ChilliConnect.ParseIntOrDefault(data, "count", 7));
        Assert.Equal(7, Helper.ChilliConnect.ParseIntOrDefault(data, "color", 7));
        Assert.False(Helper.ChilliConnect.ParseString(data, "count", out _));
    }
}
