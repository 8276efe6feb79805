/*
 * Checks the shipped arenas against what the battle needs from them: room for camera and players,
 * ground under trees and trampolines, and plants that wake in time. The theories get their paths
 * from AllArenas, build each arena and probe it with rays and circles against the Terrain layer.
 * BattleLayers.SetUp comes first in these tests, before anything is built or a layer is asked for.
 */
namespace Mirelo.Tests;

public class ArenaContentTests : GameTest
{
    private const int MostPlayers = 3;

    public static TheoryData<string> Arenas => [.. AllArenas()];

    /// <summary>Each once, for the looks of its land change nothing.</summary>
    public static TheoryData<string> Shapes => [.. AllArenas().DistinctBy(Path.GetFileName)];

    [Theory]
    [MemberData(nameof(Arenas))]
    public void AnArenaHasRoomForPlayersAndCamera(string path)
    {
        BattleLayers.SetUp();
        Settings.LoadBuiltIn();
        var arena = Resources.Require<ArenaTemplate>(path).CreateArena();
        var (bounds, general) = (arena.ComputeArenaBounds(), Settings.general);
        // The field is the arena's bounds moved by the general limits plus the arena's own
        // corrections.
        var field = new Rect(
            bounds.Min + new Vector2(general.mapLimitLeftThreshold + arena.m_auxLeftCamLimitThreshold, general.mapLimitBottomThreshold + arena.m_auxBottomCamLimitThreshold),
            bounds.Max + new Vector2(general.mapLimitRightThreshold + arena.m_auxRightCamLimitThreshold, general.mapLimitTopThreshold + arena.m_auxTopCamLimitThreshold));

        // A camera sees its half height upwards and downwards, so the field must hold twice the
        // largest zoom.
        Assert.True(field.Width > 2 * general.maxCameraZoom + 0.2f && field.Height >= 2 * general.maxCameraZoom, $"The camera has no room in {field}");
        // Meteors and other rain begin a little above all that is solid, and must not meet the edge of the world there.
        Assert.InRange(bounds.Max.Y, 0, 21);
        Assert.True(field.Width + 7 > bounds.Width, "The world, with half of each side edge, ends before the ground");
        Assert.True(arena.Spots.Count >= MostPlayers);
        foreach (var spot in arena.Spots)
        {
            Assert.True(field.Contains(spot.Position));
            Assert.Null(Physics.OverlapCircle(spot.Position, 0.4f, Layers.Mask("Terrain")));
            // Each spot needs ground at most 1.5 below it; with no ground at all, reading the
            // missing hit fails the test as well.
            Assert.InRange(Physics.CastRay(spot.Position, -Vector2.UnitY, layers: Layers.Mask("Terrain"))!.Value.Distance, 0, 1.5f);
            Assert.True(Physics.CastRay(spot.Position, Vector2.UnitY, 1.4f, Layers.Mask("Terrain")) == null, "Whoever grows at home, or climbs on his brothers, is pressed against a roof");
        }
        Assert.Contains(arena.Object.Children, child => child.Tag == "Leaf");
        Assert.NotNull(arena.Object.Find("Background"));
        Assert.All(arena.AllGroundsColliders, ground => Assert.True(IsClockwise(ground.Points), "Slime would hang upwards"));
    }

    [Fact]
    public void EveryWorldHasArenasThatExist()
    {
        foreach (var world in Resources.Require<WorldsDatabase>("Settings/Worlds/WorldsDatabase").allWorlds)
        {
            Assert.NotEqual(0, world.GetArenasNumber());
            for (var i = 0; i < world.GetArenasNumber(); i++)
                Assert.NotNull(Resources.Load<ArenaTemplate>(world.GetAnrenaName(i)));
        }
    }

    [Theory]
    [MemberData(nameof(Shapes))]
    public void NothingStandsOnASlopeWithOneSideInTheAir(string path)
    {
        BattleLayers.SetUp();
        var things = Resources.Require<ArenaTemplate>(path).CreateArena().Object.GetAllInChildren<InteractiveElement>().Where(thing => thing is Tree or Trampoline);
        foreach (var thing in things.Select(thing => thing.Object))
            foreach (var side in new[] { -0.4f, 0.4f })
            {
                // The rays start 1.2 above the foot and 0.4 to either side, widened by the thing's
                // scale. For a foot at height 2, ground at 1.9 passes and ground at 1.8 fails.
                var above = thing.Position + new Vector2(side * thing.LocalScale.X, 1.2f);
                var ground = Physics.CastRay(above, -Vector2.UnitY, layers: Layers.Mask("Terrain"))!.Value.Point;
                Assert.True(ground.Y > thing.Position.Y - 0.12f, $"{thing.Name} at {thing.Position} hangs over the ground at {ground}");
            }
    }

    /// <summary>Plants sleep while nobody looks. Whatever the camera does, none may be missing in the picture.</summary>
    [Fact]
    public void EveryPlantInThePictureIsShown()
    {
        BattleLayers.SetUp();
        var arena = Resources.Require<ArenaTemplate>("Arenas/Meadow/Valley").CreateArena();
        // Sleeping plants are inactive, and without them the list would miss the very ones that
        // could fail to wake.
        var plants = arena.Object.Children.Where(child => child.Name == "Undergrowth")
            .SelectMany(patch => patch.GetAllInChildren<SpriteRenderer>(includeInactive: true)).ToList();
        var camera = new SceneObject("Camera").Add<Camera>(camera => camera.HalfHeight = 4);
        Run(0.4f);
        foreach (var (x, y, halfHeight) in Flight())
        {
            (camera.Position, camera.HalfHeight) = (new Vector2(x, y), halfHeight);
            // A single frame is all the plants get to wake after the camera has moved.
            Frame();
            Assert.All(plants.Where(plant => plant.Bounds.Overlaps(camera.View)), plant => Assert.True(plant.Object.Active, $"{plant.Bounds} in {camera.View}"));
        }
        // If no plant slept, the checks above would pass without proving anything.
        Assert.Contains(plants, plant => !plant.Object.Active);

        static IEnumerable<(float, float, float)> Flight()
        {
            // Sweeps upwards in small steps, then drops back to the bottom for the next column, so
            // both slow moves and jumps are tried. The last two views also jump sideways while
            // zooming out.
            for (var x = -15f; x <= 15; x += 0.7f)
                for (var y = -2f; y <= 9; y += 0.7f)
                    yield return (x, y, 4);
            yield return (0, 8, 4);
            yield return (9, 8, 7);
        }
    }

    /// <summary>
    /// Sums the cross products of neighbouring corners, which gives twice the signed area; with y
    /// upwards a negative sum means clockwise. The corners (0,0), (0,1), (1,0) give 0 - 1 + 0 = -1,
    /// hence true. The modulo closes the outline.
    /// </summary>
    private static bool IsClockwise(IReadOnlyList<Vector2> outline)
    {
        var area = 0f;
        for (var i = 0; i < outline.Count; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Count]);
            area += from.X * to.Y - to.X * from.Y;
        }
        return area < 0;
    }

    internal static IEnumerable<string> AllArenas()
    {
        // xUnit reads the theory data before it creates a test object, so the content has to be
        // set here.
        App.UseContent(Content.ContentAssembly.Assembly);
        // GameModes holds paths that don't load as an arena, and these are left out.
        return Resources.PathsIn("Arenas").Concat(Resources.PathsIn("GameModes").Where(path => Resources.Load<ArenaTemplate>(path) != null));
    }
}
