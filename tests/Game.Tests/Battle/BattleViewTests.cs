using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

/// <summary>What somebody sees of a battle who neither drags nor zooms.</summary>
public class BattleViewTests : BattleTest
{
    /// <summary>From a start spot to the edge of its hilltop, at least.</summary>
    private const float HomeReach = 2.4f;
    private const string TutorialFolder = "Arenas/Tutorial/";

    private static readonly int s_terrain = 1 << BattleLayers.Terrain;

    /// <summary>Each shape once, for the looks of its land change nothing; at 16:9 and 4:3.</summary>
    public static IEnumerable<object[]> Cases =>
        ArenaContentTests.AllArenas().DistinctBy(Path.GetFileName).SelectMany(arena => new object[][] { [arena, 1920], [arena, 1440] });

    private static Camera Eye => Camera.Main!;

    [Theory]
    [MemberData(nameof(Cases))]
    public void FromEachHomeOneSeesFoodANeighbourAndAllGroundAboveTheSpells(string arena, int width)
    {
        var isTutorial = arena.StartsWith(TutorialFolder);
        for (var home = 0; home < (isTutorial ? 1 : 3); home++)
        {
            BeginAt(arena, home, width);
            var spots = Game.CurrentArena!.Spots.ConvertAll(spot => spot.Position);
            var (own, view) = (spots[0], Eye.View);
            Assert.True(view.Contains(own + new Vector2(-HomeReach, 0)) && view.Contains(own + new Vector2(HomeReach, 3)), $"The home at {own} in {view}");

            // A new player has to see the enemy itself.
            var neighbour = isTutorial ? spots[1] : spots.Skip(1).MinBy(spot => MathF.Abs(spot.X - own.X));
            var edge = neighbour + new Vector2(MathF.Sign(own.X - neighbour.X) * (isTutorial ? -0.5f : HomeReach), 0);
            Assert.True(view.Contains(edge), $"The neighbour at {neighbour} in {view}");

            var food = Game.CurrentArena.Object.GetAllInChildren<ShrinkableElement>().Select(thing => thing.Object.Position);
            Assert.Contains(food, place => MathF.Abs(place.X - own.X) > HomeReach && view.Contains(place));

            var cards = GUIManager.instance!.m_spellsPanel.m_spellCardsContainer;
            var covered = Eye.ScreenToWorld(cards.Rect.Transform(cards.Object.LocalToWorld).Max).Y;
            Assert.All(Floors(), floor => Assert.True(floor.Y > covered, $"The ground at {floor} lies below {covered}"));
        }
    }

    [Theory]
    [InlineData(1920)]
    [InlineData(1440)]
    public void TheWheelGoesNearerAndFartherAndTheLastCornerStaysWithinReach(int width)
    {
        BeginAt("Arenas/Meadow/Valley", 0, width);
        var (camera, first) = (Game.CameraControllerGame!, Eye.HalfHeight);
        camera.ZoomOrthoCamera(Eye.Position, -10000);
        Assert.True(Eye.HalfHeight > first + 1);
        camera.ZoomOrthoCamera(Eye.Position, 10000);
        Assert.True(Eye.HalfHeight < first - 1);
        camera.PlaceAt(new Vector2(-100, 4));
        Assert.True(Eye.View.Min.X < -18);
    }

    /// <summary>Half of a display, one that stands on its side, and two in a row.</summary>
    [Theory]
    [InlineData(960)]
    [InlineData(500)]
    [InlineData(3840)]
    public void InAWindowOfAnyShapeOneBeginsAtHomeAndSeesMostlyTheField(int width)
    {
        for (var home = 0; home < 3; home++)
        {
            BeginAt("Arenas/Meadow/Valley", home, width);
            var own = Game.CurrentArena!.Spots[0].Position;
            Assert.True(Eye.View.Contains(own + new Vector2(-1.5f, 0)) && Eye.View.Contains(own + new Vector2(1.5f, 0)), $"The home at {own} in {Eye.View}");

            var camera = Game.CameraControllerGame!;
            camera.ZoomOrthoCamera(Eye.Position, -10000);
            camera.PlaceAt(new Vector2(-100, 4));
            var beyond = camera.horizontalBounds.X - Eye.View.Min.X;
            Assert.True(beyond < Eye.View.Width / 3, $"{beyond} of {Eye.View.Width} show only earth");
        }
    }

    /// <summary>On floating islands no earth hides where it ends.</summary>
    [Fact]
    public void OnThreeDisplaysInARowTheWaterReachesBothEdges()
    {
        BeginAt("Arenas/Moon/Islands", 0, 5760);
        Game.CameraControllerGame!.ZoomOrthoCamera(Eye.Position, -10000);
        var water = WaterSuddenDeathController.Instance!.GetWaterBodyBounds();
        Assert.True(water.Min.X < Eye.View.Min.X && water.Max.X > Eye.View.Max.X, $"{water} in {Eye.View}");
    }

    /// <summary>The camera's limits are those of the world too, and lie within the field.</summary>
    [Theory]
    [InlineData("Arenas/Meadow/Valley")]
    [InlineData(TutorialFolder + "Clearing")]
    [InlineData(TutorialFolder + "Neighbours")]
    [InlineData(TutorialFolder + "Hollow")]
    [InlineData(TutorialFolder + "Hill")]
    public void WhoIsThrownAgainstACliffLives(string arena)
    {
        BeginAt(arena, 0, 1920);
        var cliff = Physics.CastRay(new Vector2(0, 11), -Vector2.UnitX, layers: s_terrain)!.Value.Point;
        var gub = Spawn(Human, cliff.X + 0.35f, y: cliff.Y);
        Run(0.3f);
        Assert.True(gub.IsAlive());
    }

    /// <summary>
    /// Jumps go so far while everything floats, and children whose parents have had twenty Impulses. Not even the top of a cliff may keep somebody, as no
    /// spell reaches that high.
    /// </summary>
    [Theory]
    [InlineData("Arenas/Meadow/Valley", 0, 25)]
    [InlineData("Arenas/Meadow/Valley", -4, 25)]
    [InlineData("Arenas/Meadow/Valley", 9, 25)]
    [InlineData("Arenas/Meadow/Valley", 0, 54)]
    [InlineData(TutorialFolder + "Hill", -4, 25)]
    public void WhoIsThrownIntoTheSkyComesDownOnTheField(string arena, float sideways, float up)
    {
        BeginAt(arena, 0, 1920);
        var gub = Spawn(Human, 0, y: 12);
        gub.Get<GubPhysics>()!.SetVelocity(new Vector2(sideways, up));
        // It lands then, and no enemy has met it yet.
        Run(5.3f);
        Assert.True(gub.IsAlive());
        Assert.True(gub.Object.Position.Y < 12, $"It is at {gub.Object.Position}");
    }

    /// <summary>No aim would reach it there, neither its player's nor an enemy's.</summary>
    [Fact]
    public void ASpikeSticksToNoCliffAboveTheView()
    {
        BeginAt("GameModes/AcidRain/Arenas/Cavern", 0, 1920, Spike);
        var spike = Spawn(Human, -17.5f, y: 21);
        spike.UpgradeSize(playVFX: false);
        spike.UpgradeSize(playVFX: false);
        spike.Get<GubPhysics>()!.SetVelocity(new Vector2(-3, 0));
        Run(5);
        Assert.True(spike.Object.Position.Y < Game.CameraControllerGame!.verticalBounds.Y + 1, $"It is at {spike.Object.Position}");
    }

    /// <summary>The lowest ground at each place between the cliffs.</summary>
    private static IEnumerable<Vector2> Floors()
    {
        for (var x = -12f; x <= 12; x += 0.5f)
            for (var y = Game.CameraControllerGame!.verticalBounds.X; y < 6; y += 0.05f)
                if (Physics.OverlapPoint(new Vector2(x, y), s_terrain) != null && Physics.OverlapPoint(new Vector2(x, y + 0.05f), s_terrain) == null)
                {
                    yield return new Vector2(x, y);
                    break;
                }
    }

    /// <summary>The human's home becomes the first spot.</summary>
    private void BeginAt(string arena, int home, int width, GubRaceID race = Origin)
    {
        App.Reset();
        Screen.Resize(width, 1080);
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.MatchSettingsOverride = new MatchSettings { forcedPlayerStartingSpotIndex = 0, neededGubsToWin = 50 };
        Field = Resources.Require<ArenaTemplate>(arena);
        PrepareField = made => made.Spots[home].SiblingIndex = 0;
        Begin(race, Origin);
        Run(1);
    }
}
