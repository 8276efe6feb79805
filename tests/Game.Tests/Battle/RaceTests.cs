/*
 * Tests what sets single Gub races apart, such as spikes that hold fast, balloons that swell,
 * ghosts that fade and bees that follow a queen. A test begins a match with the race in question,
 * spawns Gubs at chosen places and lets simulated seconds pass with Run before it looks at
 * position, body, layer or health. The durations are part of what is tested: many checks sit just
 * before or just after the moment at which a state should change.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class RaceTests : BattleTest
{
    [Fact]
    public void ASpikeStaysWhereItLandsUntilASpellFreesIt()
    {
        Begin(Spike, Origin);
        var spike = Spawn(Human, 5, y: 3);
        // The spike is dropped from a height of 3 and needs this time to land; the place is read
        // afterwards and compared exactly, without tolerance.
        Run(1.2f);
        var place = spike.Object.Position;
        Push(spike);
        Assert.Equal(place, spike.Object.Position);

        // Pausing and resuming must not set the spike loose, so the same push is tried again
        // afterwards.
        Game.PauseGame(true);
        Run(0.2f);
        Game.PauseGame(false);
        Push(spike);
        Assert.Equal(place, spike.Object.Position);

        // The spike has to be among the active spell Gubs when the player casts, as this is how
        // the test makes it one of those the spell concerns.
        Human.ActiveSpellGubs.Add(spike);
        Human.manaPoints = 10;
        Assert.True(Human.CastSpell(SpellID.Offspring, place, 1));
        Push(spike);
        Assert.True(spike.Object.Position.Y > place.Y + 0.3f);

        static void Push(Gub gub)
        {
            gub.GetPhysics.QueueAddForce(new Vector2(0, 4), relative: false);
            Run(0.2f);
        }
    }

    /// <summary>Loose ones that are pressed between others would tremble for the rest of the match.</summary>
    [Fact]
    public void ASpikeThatNeverLeftTheGroundHoldsFastAgainSomeTimeAfterTheSpell()
    {
        Begin(Spike, Origin);
        var spike = Spawn(Human, 5);
        Run(1);
        spike.OnSpellCasted();
        // Two seconds after the spell the body is still free to move, and after three it is fixed
        // again, so the change falls between these two checks.
        Run(2);
        Assert.Equal(BodyKind.Dynamic, spike.GetPhysics.Body.Kind);
        Run(1);
        Assert.Equal(BodyKind.Kinematic, spike.GetPhysics.Body.Kind);
    }

    [Fact]
    public void ABalloonNeedsMoreHealthForEachSize()
    {
        Begin(Balloon, Origin);
        var balloon = (BalloonGub)Spawn(Human, 5);
        balloon.m_settings = new BalloonGubSettings { sizeHpMultiplier = 2 };
        Run(0.1f);
        // With a multiplier of 2 the steps cost 40, 80 and 160 points. Each is approached in two
        // parts, such as 39 and then 1, to show that the size changes at the last point and not
        // before.
        foreach (var (health, size) in new[] { (39, 0), (1, 1), (79, 1), (1, 2), (159, 2), (1, 3) })
        {
            balloon.IncreaseHealthPoints(health);
            Run(0.1f);
            Assert.Equal(size, balloon.sizeLevel);
        }
    }

    [Fact]
    public void AHoveringGubSinksSlowlyAndRightsItself()
    {
        Begin(Hover, Origin);
        var hovering = Spawn(Human, 5, y: 8);
        hovering.Object.Rotation = 70;
        Run(3);
        Assert.InRange(hovering.Object.Position.Y, 4, 6);
        Assert.Equal(0, hovering.Object.Rotation, 3f);

        // From there it would take most of a match.
        var thrown = Spawn(Human, 5, y: 60);
        Run(4);
        Assert.InRange(thrown.Object.Position.Y, 4, Game.CameraControllerGame!.verticalBounds.Y);
    }

    [Theory]
    [InlineData(Origin)]
    [InlineData(Hover)]
    [InlineData(Ghost)]
    [InlineData(Smog)]
    public void AJumpCarriesNobodyAcrossTheArena(GubRaceID race)
    {
        Begin(race, Origin);
        var gub = Spawn(Human, -15);
        // Without friction nothing brakes a Gub that slides on after landing, which makes this the
        // hardest case for the limit of 16.
        gub.GetPhysics.SetFriction(0);

        SpellFactory.CreateSpell(SpellID.Jump).Cast([gub, Spawn(Human, -14)], default, 1, isHuman: true);
        Run(8);

        Assert.InRange(MathF.Abs(gub.XCoord + 15), 0, 16);
        Assert.False(gub.GetPhysics.isJumping);
    }

    [Fact]
    public void ATowerOfSpikesStands()
    {
        Begin(Spike, Origin);
        var spikes = Enumerable.Range(0, 4).Select(i => Spawn(Human, 3 + i)).ToList();
        Run(0.7f);

        SpellFactory.CreateSpell(SpellID.Tower).Cast([.. spikes], default, 1, isHuman: true);
        // The spell is cast directly and not through the player's CastSpell, so the test tells the
        // spikes about it itself. They would otherwise stay fixed where they landed.
        spikes.ForEach(spike => spike.OnSpellCasted());
        Run(0.5f);

        var heights = spikes.Select(spike => spike.Object.Position.Y).Order().ToList();
        for (var i = 0; i < heights.Count; i++)
            Assert.Equal(0.3f + i * 0.6f, heights[i], 0.1f);
    }

    [Fact]
    public void ACarnivorousGubLivesOnItsMeals()
    {
        Begin(Carnivorous, Poisonous);
        var eater = (CarnivorousGub)Spawn(Human, 5);
        eater.m_settings = new CarnivorousGubSettings { baseValue = 10, gubSizeFactor = 2 };
        Human.playerInfo.hasCarnivorousBonus = true;
        Human.playerInfo.carnivorousSettings = new CarnivorousGubSettings { baseValue = 5 };
        eater.ConsumeOtherGub(Spawn(Enemy, -10, sizes: 2));
        // A victim spawned with sizes: 2 counts as 3, so the meal gives 10 + 2 * 3 = 16, and the
        // player's bonus adds its base value of 5 for 21. The victim is poisonous, which infects
        // the eater.
        Assert.Equal((10 + 2 * 3 + 5, true), (eater.currentHP, eater.isInfected));
    }

    [Fact]
    public void GhostsFadeAndABumpBringsThemBack()
    {
        Begin(Ghost, Origin);
        var ghost = Spawn(Human, 5, y: 0.31f);
        Run(11);
        // After 11 seconds the ghost is still on its player's ordinary layer; the change comes
        // within the next one and a half.
        Assert.Equal(BattleLayers.GubPlayer(0), ghost.Object.Layer);
        Run(1.5f);
        var body = ghost.Get<GhostGubPhysics>()!.m_spritesAffectedByVoid[0];
        Assert.Equal((BattleLayers.GhostGub, 0.5f), (ghost.Object.Layer, body.Tint.A));
        ghost.SetVelocity(new Vector2(0, 3));
        Run(1.5f);
        // The way back doesn't lead to the first layer: a ghost that has returned is fully visible
        // but on GhostGubOpaque.
        Assert.Equal((BattleLayers.GhostGubOpaque(0), 1), (ghost.Object.Layer, body.Tint.A));
    }

    [Fact]
    public void AGhostInTheVoidDoesNotSinkIntoSolidOnes()
    {
        Begin(Ghost, Origin);
        var (solid, fading) = (Spawn(Human, 5, sizes: 3), Spawn(Human, 5, y: 2));
        // Sending the lower ghost to the void and back puts it in the state of one that has
        // returned, and the upper one has to keep resting on it even while faded.
        solid.Get<GhostGubPhysics>()!.GoToVoid();
        solid.Get<GhostGubPhysics>()!.ReturnFromVoid();
        Run(1);
        var height = fading.Object.Position.Y;
        fading.Get<GhostGubPhysics>()!.GoToVoid();
        Run(1);
        Assert.Equal(BattleLayers.GhostGub, fading.Object.Layer);
        Assert.Equal(height, fading.Object.Position.Y, 0.05f);
    }

    [Theory]
    [InlineData(3, new[] { 4, 2 }, 1)]
    [InlineData(2, new[] { 5, 5 }, 0)]
    [InlineData(1, new[] { 0, 0 }, 0)]
    public void TheBeeNearestInSizeBecomesQueen(int queenLevel, int[] levels, int successor)
    {
        Begin(Bee, Origin);
        var bees = levels.Select((level, i) => Spawn(Human, 4 + 3 * i, level)).ToList();
        Assert.Equal(bees[successor], BeeQueenGub.ChooseSuccessor(bees, queenLevel));
    }

    [Fact]
    public void EachHiveHasOneQueenWhoBearsYoung()
    {
        Begin(Bee, Origin);
        Spawn(Human, 5);
        Run(0.1f);
        var queen = Assert.Single(Human.GetAliveGubs(), gub => gub.IsBeeQueen);
        queen.Kill();
        Run(0.1f);
        Assert.Single(Human.GetAliveGubs(), gub => gub.IsBeeQueen);
        // Counted after the old queen's death, so the difference of one is a birth under her
        // successor.
        var before = Human.gubsCount;
        Run(12.2f);
        Assert.Equal(before + 1, Human.gubsCount);
        Assert.Equal(Vector2.One, Human.GetAliveGubs().Single(gub => gub.IsBeeQueen).Get<BeeQueenGub>()!.crown!.LocalScale);
    }
}
