/*
 * Plays artefacts that need a target in a running match and checks what becomes of the Gubs and
 * the ground. Each test begins a match, spawns Gubs at known x positions, makes an effect with
 * Make and casts it, then lets time pass and looks at positions, sizes or bodies. Merge goes on
 * working after its cast, so its tests use the Run that also updates the effect; the others use
 * the plain one. Ground level is y = 0 except in the test that loads other arenas.
 */
namespace Mirelo.Tests;

/// <summary>Artefacts that are aimed: Gub rain, merge, the wall and the bubble.</summary>
public class AimedArtefactTests : ArtefactBattleTest
{
    [Fact]
    public void GubRainLetsTheChosenOnesFallFromTheSky()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var (own, foreign) = (Spawn(Human, 1), Spawn(Enemy, 2));
        var rain = Make(ArtefactEffectIds.GUB_RAIN, param1: 1.5f);
        var pointer = rain.GetFingerPointer()!;

        // A cast on nobody is refused. The effect hands out another pointer object afterwards, and
        // the first one must be gone by the end.
        Assert.False(rain.Cast([], Vector2.Zero));
        Assert.NotSame(pointer, rain.GetFingerPointer());
        Assert.True(rain.Cast([own, foreign], Vector2.Zero));

        Assert.True(own.Object.Position.Y > Game.GetCurrentBounds.Max.Y + 1);
        // The enemy's Gub was in the list as well, but stays on the ground.
        Assert.InRange(foreign.Object.Position.Y, 0, 1);
        Run(4.1f);
        Assert.True(own.Object.Position.Y < 1);
        Assert.False(pointer.IsAlive());
    }

    [Fact]
    public void WhoSticksToTheGroundRainsToo()
    {
        Begin(GubRaceID.Spike, GubRaceID.Origin);
        var gub = Spawn(Human, 5, y: 4);
        Run(1);
        // Once it sticks, a Spike's body is kinematic and no longer falls or moves by itself. The
        // rain has to free it, or it would stay where it is.
        Assert.Equal(BodyKind.Kinematic, gub.GetPhysics.Body.Kind);

        Make(ArtefactEffectIds.GUB_RAIN, param1: 1.5f).Cast([gub], Vector2.Zero);
        Run(0.2f);

        Assert.True(gub.Object.Position.Y > 2, $"it is at {gub.Object.Position}");
    }

    [Theory]
    [InlineData(0.2f)] // still on the way into it
    [InlineData(1)]
    public void WhoRainsLeavesItsTower(float seconds)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gubs = Enumerable.Range(0, 4).Select(i => Spawn(Human, 1 + i)).ToList();
        SpellFactory.CreateSpell(SpellID.Tower).Cast([.. gubs], Vector2.Zero, scale: 1, isHuman: true);
        Run(seconds);

        Make(ArtefactEffectIds.GUB_RAIN, param1: 1.5f).Cast(gubs[1..3], Vector2.Zero);
        Assert.All(gubs[1..3], gub => Assert.True(gub.Object.Position.Y > 3));
        // For 40 frames nobody may be torn sideways, neither those who left the tower nor those
        // still in it.
        for (var i = 0; i < 40; i++)
        {
            Frame();
            Assert.All(gubs, gub => Assert.InRange(gub.GetPhysics.Body.Velocity.X, -4, 4));
        }

        // A plain fall. If the tower still had hold of them, they would be slower or held in
        // place.
        Assert.All(gubs[1..3], gub => Assert.InRange(gub.GetPhysics.Body.Velocity.Y, -9, -7));
    }

    /// <summary>
    /// Sizes at the start, extra sizes (param2), size of the eater at the end and number of Gubs
    /// left. A lone Gub of size 1 with 2 extra becomes 3, so the extra needs no meal. In the last
    /// row 4 grows by 1 for the meal and 2 extra, which is 7.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 0, 2 }, 0, 3, 1)]
    [InlineData(new[] { 1 }, 2, 3, 1)]
    [InlineData(new[] { 0, 3, 4, 4 }, 0, 5, 2)] // full after the second meal; the rest goes free
    [InlineData(new[] { 4, 4 }, 2, 7, 1)]
    public void TheLargestEatsTheOthersAndGrows(int[] sizes, int extraSizes, int expectedSize, int expectedLeft)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gubs = sizes.Select((size, i) => Spawn(Human, 1 + i * 2, size)).ToList();
        var merge = Make(ArtefactEffectIds.MERGE, param1: 9, param2: extraSizes);

        Assert.True(merge.Cast(gubs, new Vector2(20, 0)));
        Run(merge, 1.5f);

        // An eaten Gub can still be alive while it is being destroyed, so both are asked.
        var left = gubs.Where(gub => gub.IsAlive() && !gub.isBeingDestroyed).ToList();
        Assert.Equal(expectedLeft, left.Count);
        Assert.Equal(expectedSize, left.Max(gub => gub.sizeLevel));
    }

    [Fact]
    public void WhoSticksToTheGroundGrowsOutOfIt()
    {
        Begin(GubRaceID.Spike, GubRaceID.Origin);
        var gubs = Enumerable.Range(0, 7).Select(i => Spawn(Human, 1 + i)).ToList();
        Run(3);
        Assert.All(gubs, gub => Assert.Equal(BodyKind.Kinematic, gub.GetPhysics.Body.Kind));

        var merge = Make(ArtefactEffectIds.MERGE, param1: 9, param2: 2);
        // Aimed at the middle one of seven equals, which is the one that grows.
        merge.Cast(gubs, gubs[3].Object.Position);
        Run(merge, 6);

        Assert.True(gubs[3].sizeLevel >= 5, $"it has size {gubs[3].sizeLevel}");
        // The feet stay at ground level. Growing around the body's middle would push a stuck Gub
        // into the ground, as nothing moves a kinematic body out.
        Assert.InRange(gubs[3].GetBounds().Min.Y, -0.1f, 0.1f);
        Assert.Equal(BodyKind.Kinematic, gubs[3].GetPhysics.Body.Kind);
    }

    [Fact]
    public void WhoSticksToACeilingHangsOnWhileItGrows()
    {
        Begin(GubRaceID.Spike, GubRaceID.Origin);
        var roof = new SceneObject("Roof") { Layer = BattleLayers.Terrain };
        // A slab whose underside is at y = 3. The Gub is thrown up against it and sticks there.
        roof.Add<PolygonCollider>(collider => collider.Points = [new(2, 3), new(8, 3), new(8, 5), new(2, 5)]);
        var gub = Spawn(Human, 5);
        Run(0.7f);
        gub.SetVelocity(new Vector2(0, 9));
        Run(0.7f);

        for (var size = 0; size < 5; size++)
            gub.UpgradeSize(playVFX: false);
        Run(1);

        // Five sizes later its top is still at the underside, so it grew downwards.
        Assert.Equal(3, gub.GetBounds().Max.Y, 0.1f);
    }

    [Fact]
    public void WhoIsGoneBeforeItsTurnFeedsNobody()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gubs = Enumerable.Range(0, 4).Select(i => Spawn(Human, 1 + i * 2)).ToList();
        var merge = Make(ArtefactEffectIds.MERGE, param1: 9);

        merge.Cast(gubs, new Vector2(7, 0));
        // Two frames, enough for the merge to start but not to finish. Then one Gub changes sides
        // and one dies, and neither may count as a meal for the fourth, which stands at the
        // target.
        Run(merge, 0.04f);
        gubs[1].Unteam();
        gubs[2].Kill();
        Run(merge, 1);

        Assert.Equal(0, gubs[3].sizeLevel);
        Assert.True(gubs[1].IsAlive());
    }

    [Theory]
    [InlineData(4, 0f)] // down to the ground
    [InlineData(6, null)] // too far above it
    [InlineData(-0.5f, 0f)] // up and out of it
    [InlineData(-3.5f, -1.5f)] // still deep in it, but not more than the wall is high
    public void AWallStandsOnTheGroundNearThePointer(float y, float? expected)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);

        // The wall is 2 high. From -3.5 the place may rise by that much and no more, which gives
        // -1.5. Where no ground is near enough the answer is null.
        var place = Make(ArtefactEffectIds.BLORVA, param1: 2).ValidateTargetPosition(new Vector2(3, y));

        Assert.Equal(expected, place?.Y);
    }

    [Theory]
    [InlineData(3)] // above it
    [InlineData(1)] // in it
    public void AWallNeverStandsOnAnother(float y)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        // This wall belongs to the other side, so the rule holds across owners.
        Make(ArtefactEffectIds.BLORVA, param1: 2, param2: 2, owner: 1).Cast([], new Vector2(3, 1));
        Frame();

        // The answer is the foot of the standing wall: x is drawn from 3.2 to 3, and y is the
        // ground, not the top at 2.
        Assert.Equal(new Vector2(3, 0), Make(ArtefactEffectIds.BLORVA, param1: 2).ValidateTargetPosition(new Vector2(3.2f, y)));
    }

    [Theory]
    [InlineData("Arenas/Meadow/Valley", -5.7f)] // on a slope
    [InlineData("Arenas/Bay/Tower", -6.1f)] // on a thin island
    public void TheFootOfAWallEndsInTheGround(string arena, float x)
    {
        Field = Resources.Require<ArenaTemplate>(arena);
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var artefact = Make(ArtefactEffectIds.BLORVA, param1: 2, param2: 5);
        var place = artefact.ValidateTargetPosition(new Vector2(x, 6))!.Value;
        var pointer = artefact.GetFingerPointer()!;
        pointer.Object.Position = place;
        pointer.Show();
        Frame();

        var foot = FootOf(pointer.Object);
        // Left end, middle and right end of the lowest picture must each touch terrain. On a slope
        // one end could otherwise hang in the air.
        Assert.All([foot.Min.X, foot.Center.X, foot.Max.X], side =>
            Assert.NotNull(Physics.OverlapCircle(foot.Min with { X = side }, 0.1f, 1 << BattleLayers.Terrain)));

        // Its own stone is ground, too, and must not end it sooner than its preview.
        artefact.Cast([], place);
        Run(1);
        Assert.Equal(foot.Min.Y, FootOf(Game.GetObjectsContainer.GetAllInChildren<WalloxWall>().Single().Object).Min.Y, 0.01f);

        // The picture with the lowest bottom edge is the foot, in the preview as in the finished
        // wall.
        static Rect FootOf(SceneObject wall) => wall.GetAllInChildren<SpriteRenderer>().Select(picture => picture.Bounds).MinBy(bounds => bounds.Min.Y);
    }

    [Fact]
    public void AWallHoldsGubsBackUntilItsTimeIsUp()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var wall = Make(ArtefactEffectIds.BLORVA, param1: 2, param2: 2);

        // A preview is shown at -3 in the path of the free Gub, while the real wall is cast at 3
        // in the path of the other.
        wall.GetFingerPointer()!.Object.Position = new Vector2(-3, 0);
        wall.GetFingerPointer()!.Show();
        Assert.True(wall.Cast([], new Vector2(3, 1)));
        var (stopped, free) = (Spawn(Human, 2), Spawn(Human, -4));
        for (var i = 0; i < 25; i++)
        {
            // Set anew in each frame, so that nothing but an obstacle can hold them. In 25 frames,
            // half a second, 4 per second carries a free Gub 2 units, from -4 to about -2.
            stopped.SetVelocity(new Vector2(4, 0));
            free.SetVelocity(new Vector2(4, 0));
            Frame();
        }

        Assert.InRange(stopped.XCoord, 2, 2.6f);
        Assert.True(free.XCoord > -2.5f, "the preview is solid");
        Assert.NotNull(Physics.OverlapCircle(new Vector2(3, 1), 0.1f, 1 << BattleLayers.Terrain));
        // About 2.9 seconds after the cast the wall's 2 seconds are over. It no longer blocks, but
        // its object remains while it sinks, and is removed by 4.5 seconds.
        Run(2.4f);
        Assert.Null(Physics.OverlapCircle(new Vector2(3, 1), 0.1f, 1 << BattleLayers.Terrain));
        Assert.True(Game.GetObjectsContainer.GetAllInChildren<WalloxWallAnimationDelegate>().Single().m_dustSpawnPoint.Active, "it sinks without dust");
        Run(1.6f);
        Assert.Empty(Game.GetObjectsContainer.GetAllInChildren<WalloxWall>());
    }

    [Fact]
    public void AWallPushesAlsoThoseAsideWhoStandStill()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gub = Spawn(Human, 5);
        Run(0.5f);
        // Attract at its own place holds the Gub against the push. The wall's middle is 0.1 to its
        // right, so it has to yield to the left.
        SpellFactory.CreateSpell(SpellID.Attract).Cast([gub], new Vector2(5, 0), scale: 1, isHuman: true);

        Make(ArtefactEffectIds.BLORVA, param1: 2, param2: 9).Cast([], new Vector2(5.1f, 0));
        Run(3);

        Assert.True(gub.IsAlive());
        Assert.InRange(gub.XCoord, 4, 4.5f);
    }

    [Fact]
    public void WhoSticksToAWallFallsWithIt()
    {
        Begin(GubRaceID.Spike, GubRaceID.Origin);
        Make(ArtefactEffectIds.BLORVA, param1: 2, param2: 2).Cast([], new Vector2(5, 0));
        // It lands on the top at y = 2 and sticks. A kinematic body would hang in the air when the
        // wall goes, unless it is released.
        var gub = Spawn(Human, 5, y: 6);
        Run(1.5f);
        Assert.InRange(gub.Object.Position.Y, 2, 3);

        Run(3);

        Assert.InRange(gub.Object.Position.Y, 0, 1);
    }

    /// <summary>Computer players aim at their own Gubs.</summary>
    [Theory]
    [InlineData(GubRaceID.Origin, 0, 0f)]
    [InlineData(GubRaceID.Origin, 3, 0.2f)]
    [InlineData(GubRaceID.Spike, 0, 0.1f)]
    [InlineData(GubRaceID.Blob, 8, 0f)]
    [InlineData(GubRaceID.Glutton, 16, 0.3f)]
    public void AWallPushesAsideWhoStandsWhereItRises(GubRaceID race, int sizes, float beside)
    {
        Begin(race, GubRaceID.Origin);
        var gub = Spawn(Human, 5, sizes);
        Run(1);

        // Measured from where the Gub is now, as it may have moved in the first second.
        Make(ArtefactEffectIds.BLORVA, param1: 3, param2: 5).Cast([], new Vector2(gub.XCoord + beside, 0.5f));
        Run(3);

        Assert.False(gub.isBeingDestroyed);
        Assert.True(gub.IsAlive());
        // Neither pressed into the ground nor flung away.
        Assert.InRange(gub.Object.Position.Y, 0.2f, 5);
    }

    [Fact]
    public void RepelPlacesABubbleOfItsSize()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var around = Spawn(Enemy, 5);

        Make(ArtefactEffectIds.REPEL, param1: 1.5f, param2: 20).Cast([], new Vector2(3, 0.3f));
        Run(0.5f);

        var bubble = Assert.Single(Game.GetObjectsContainer.GetAllInChildren<RepelSpellCircle>());
        // param1 is the radius, so the width is 2 * 1.5 = 3.
        Assert.Equal(3, bubble.m_referenceSpriteRenderer.Bounds.Width, 0.01f);
        Assert.True(around.XCoord > 5.5f);
    }
}
