/*
 * Checks how Gubs multiply, move, pause, get out of the ground and die. Most tests begin a battle,
 * spawn Gubs for the human, call one of their methods and run the game for a set time before they
 * compare counts, places or layers. A Gub resting on the ground has its centre at about 0.3, which
 * is why that number returns in many checks. Two tests at the end need no battle and build just
 * the component they examine.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class GubTests : BattleTest
{
    [Fact]
    public void FullHealthMakesYoungOnesOfTheSameSize()
    {
        Begin(Origin, Origin);
        var parent = Spawn(Human, 5, sizes: 2);
        var before = Human.gubsCount;
        // Full health for size 2 is the base maximum plus two upgrades. Twice that amount pays for
        // two young ones, which is the count expected below.
        parent.IncreaseHealthPoints(2 * (Settings.general.maximumHealthPoints + 2 * Settings.general.upgradeHealthPoints));
        Run(0.1f);
        Assert.Equal(before + 2, Human.gubsCount);
        // The newest Gub stands last in the list.
        Assert.Equal(2, Human.GetAliveGubs()[^1].sizeLevel);
    }

    [Fact]
    public void SubdivideLeavesOnlySmallOnes()
    {
        Begin(GubRaceID.Blob, Origin);
        var giant = Spawn(Human, 5, sizes: 3);
        var before = Human.gubsCount;
        // The count taken before includes the giant, so the three sizes it gives up must add six
        // Gubs net.
        giant.Subdivide(0);
        Run(0.2f);
        // Blobs make two of each size.
        Assert.Equal(before + 3 * 2, Human.gubsCount);
        Assert.All(Human.GetAliveGubs(), gub => Assert.Equal(0, gub.sizeLevel));
    }

    [Fact]
    public void YoungOnesFlyAsFarToTheLeftAsToTheRight()
    {
        Begin(Origin, Origin);
        var reaches = new List<float>();
        // The two parents throw with opposite speeds, and the distances are compared without their
        // sign.
        foreach (var (x, speed) in new[] { (5f, -3f), (10f, 3f) })
        {
            var parent = Spawn(Human, x);
            Run(0.3f);
            parent.CreateOffspring(new Vector2(speed, 4), newBaseGub: false);
            var child = Human.GetAliveGubs()[^1];
            Run(0.7f);
            reaches.Add(MathF.Abs(child.XCoord - x));
            // The parent must not be pushed away by its own child, or the reach would be measured
            // from a wrong place.
            Assert.Equal(x, parent.XCoord, 0.05f);
        }
        Assert.All(reaches, reach => Assert.InRange(reach, 1.8f, 2.4f));
    }

    [Fact]
    public void YoungOnesHopAndJumpersLeap()
    {
        Begin(Origin, Origin);
        var (child, jumper) = (Spawn(Human, 5), Spawn(Human, 10));
        Run(0.2f);
        child.GetPhysics.QueueAddForce(new Vector2(0, 4), relative: true);
        jumper.GetPhysics.Jump(delay: 0, 550, angle: 0, 100, -17);

        var (hop, leap) = (0f, 0f);
        for (var i = 0; i < 100; i++)
        {
            Frame();
            // Taking off the 0.3 of a resting Gub leaves the height above the ground, and the
            // maximum keeps the top of the flight.
            hop = MathF.Max(hop, child.Object.Position.Y - 0.3f);
            leap = MathF.Max(leap, jumper.Object.Position.Y - 0.3f);
        }
        Assert.Equal(0.8f, hop, 0.15f);
        Assert.Equal(6, leap, 0.4f);
    }

    [Fact]
    public void PauseKeepsTheMovementEvenWhenAskedTwice()
    {
        Begin(Origin, Origin);
        var gub = Spawn(Human, 5, y: 10);
        gub.SetVelocity(new Vector2(2, 3));
        Game.PauseGame(true);
        // A second pause must not store the velocity again: the body is already halted, and the
        // movement kept by the first call would be lost.
        Game.PauseGame(true);
        var place = gub.Object.Position;
        Run(0.5f);
        Assert.Equal(place, gub.Object.Position);
        Game.PauseGame(false);
        Assert.Equal(new Vector2(2, 3), gub.GetPhysics.Body.Velocity);
    }

    [Fact]
    public void ATowerStaysUpInAPauseAndLetsGreyedOnesFall()
    {
        Begin(Origin, Origin);
        var (held, greyed) = (Spawn(Human, 5), Spawn(Human, 8));
        // Both are held at height 6, but only one still belongs to a player when the pause begins.
        held.ArrangeTower(new Vector2(5, 6), null, 1);
        greyed.ArrangeTower(new Vector2(8, 6), null, 1);
        Run(0.3f);
        // This has to come before the pause, since the point is that a greyed Gub falls while the
        // others stand still.
        greyed.Unteam();
        Game.PauseGame(true);
        Run(1);
        Assert.Equal(6, held.Object.Position.Y, 0.1f);
        Assert.Equal(0.3f, greyed.Object.Position.Y, 0.1f);
        Game.PauseGame(false);
        // Once the pause is over the rest of the holding time runs out, and the tower comes down
        // too.
        Run(2);
        Assert.Equal(0.3f, held.Object.Position.Y, 0.1f);
    }

    [Fact]
    public void ANewPlaceInTheMiddleOfAMoveHoldsNobodyForever()
    {
        Begin(Origin, Origin);
        var (first, second) = (Spawn(Human, 5), Spawn(Human, 8));
        first.ArrangeTower(new Vector2(5, 6), null, 1);
        second.ArrangeMirror(new Vector2(12, 0.31f));
        Run(0.2f);
        // Each Gub gets the other kind of move while its first is still under way, so both orders
        // are covered.
        first.ArrangeMirror(new Vector2(10, 6));
        second.ArrangeTower(new Vector2(8, 6), null, 1);
        Assert.Equal(BattleLayers.IgnoreOtherGubs, first.Object.Layer);
        Run(2.5f);
        // On the ground and back in the player's layer: a move that was cut short must leave
        // behind neither its hold nor its layer. Rounding to one decimal lets the height be
        // compared exactly inside the tuple.
        foreach (var gub in new[] { first, second })
            Assert.Equal((0.3f, BattleLayers.GubPlayer(0)), (MathF.Round(gub.Object.Position.Y, 1), gub.Object.Layer));
    }

    [Theory]
    [InlineData(Origin, 0)]
    [InlineData(Origin, 180)]
    [InlineData(Spike, 0)] // even when it has taken hold there
    public void TheGroundPushesAGubBackToWhereItCameFrom(GubRaceID race, float rotation)
    {
        Begin(race, Origin);
        var ground = Game.CurrentArena!.AllGroundsColliders[0];
        // Each looks at the ground at its own moments.
        var gubs = Enumerable.Range(1, 12).Select(x => Spawn(Human, x)).ToList();
        // Time to land, and for a Spike to take hold.
        Run(0.6f);
        // With the pair ignored, physics doesn't push the Gub out, so only the Gub's own code can
        // bring it back.
        gubs.ForEach(gub => Physics.IgnorePair(gub.GetPhysics.Collider, ground));
        Frame();
        foreach (var gub in gubs)
        {
            gub.Object.Position = new Vector2(gub.XCoord, -1);
            gub.Object.Rotation = rotation;
            gub.SetVelocity(Vector2.Zero);
            // An ignored pair makes no contact of its own, so the beginning of one is reported by
            // hand.
            gub.m_collision.OnCollisionBegin(new Collision(gub.GetPhysics.Collider, ground, [], Vector2.UnitY, 0));
        }
        Run(0.12f);
        // All twelve must be back, as they check the ground at different moments and a single one
        // could succeed by luck of timing.
        Assert.All(gubs, gub => Assert.Equal(0.3f, gub.Object.Position.Y, 0.15f));
    }

    [Fact]
    public void WhoIsOutOfTheGroundTouchesOthersAgainThoughItLeftOneOfTwoGrounds()
    {
        Begin(Origin, Origin);
        var gub = Spawn(Human, 5);
        var wall = new SceneObject("Wall") { Layer = BattleLayers.Terrain, Position = gub.Object.Position };
        var (own, stones) = (gub.GetPhysics.Collider, wall.Add<BoxCollider>());
        // The wall stands exactly where the Gub is; ignoring the pair keeps it from being thrown
        // out.
        Physics.IgnorePair(own, stones);
        Run(0.3f);
        Assert.Equal(BattleLayers.IgnoreOtherGubs, gub.Object.Layer);
        // The end of the contact is reported while the wall is still there, and only then is it
        // removed. The Gub must notice by itself that it is free, because no further event
        // follows.
        gub.m_collision.OnCollisionEnd(new Collision(own, stones, [], Vector2.UnitY, 0));
        wall.Destroy();
        Run(0.2f);
        Assert.Equal(BattleLayers.GubPlayer(0), gub.Object.Layer);
    }

    [Fact]
    public void AJumpingGubNeverStops()
    {
        var thing = new SceneObject("Jumper");
        var player = thing.Add<ClipPlayer>(player => player.Add(Hop("low"), Hop("high")));
        // The player is assigned during the Add, before OnAnimEnded is called, which starts the
        // first jump.
        thing.Add<JumpingGub>(jumper => jumper.m_animation = player).OnAnimEnded();
        Run(1);
        // One second is five clips of 0.2, so it can still be playing only if each end has started
        // another.
        Assert.True(player.IsPlaying);

        static Clip Hop(string name) => new Clip(name).Lasts(0.2f).Event(0.2f, nameof(JumpingGub.OnAnimEnded));
    }

    [Fact]
    public void AFamilyThatFellApartGrowsAsIfItHadLostFiftyAtMost()
    {
        Settings.LoadBuiltIn();
        var rate = new SceneObject("Rate").Add<GubReproductionRateController>(rate => rate.m_animationCurve = AnimationCurve.Linear(0, 10, 10));
        rate.Initalize();
        var victory = (float)Settings.general.gubsVictoryAmount;
        // The controller remembers the last count, so the order matters. After 120, a fall to 30
        // counts as 120 - 50 = 70; the 80 that follows is no fall beyond fifty and counts as it
        // is.
        Assert.Equal([120 / victory, 70 / victory, 80 / victory],
            new[] { 120, 30, 80 }.Select(gubs => rate.GetReproductionRateModifier(gubs)), (a, b) => MathF.Abs(a - b) < 0.001f);
    }

    [Fact]
    public void UnteamedGubsCountForNobodyAndCantBeKilled()
    {
        Begin(Origin, Origin);
        var gub = Spawn(Human, 5);
        var before = Human.gubsCount;
        gub.Unteam();
        // Kill does nothing to an unteamed Gub, so the count drops by one for Unteam and not
        // again. Only KillByBounds removes it.
        gub.Kill();
        Run(0.1f);
        Assert.Equal(before - 1, Human.gubsCount);
        Assert.True(gub.IsAlive());
        gub.KillByBounds();
        Run(0.1f);
        Assert.False(gub.IsAlive());
        Assert.Empty(Human.GetUnteamedGubs());
    }
}
