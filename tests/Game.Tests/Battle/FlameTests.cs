/*
 * Checks what a flame ball does to the Gub it falls on, and when the ball itself disappears.
 * ThrowAt drops a ball right above a target on behalf of a thrower from MakeThrower, whose own
 * throwing is stopped so that no other balls disturb the count. A hit shows as a
 * FlameProjectileDamageCommand on the target, which takes sizes away over time, so the tests check
 * both that component and sizeLevel.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class FlameTests : BattleTest
{
    /// <summary>
    /// Seconds that are enough for a burning Gub to lose all it can lose.
    /// </summary>
    private const float AllLosses = 5.2f;

    [Fact]
    public void AHitEnemyLosesThreeSizes()
    {
        Begin(Flame, Origin);
        // Three losses take the large one from 4 to 1, while the small one has only one size to
        // give and dies.
        var (large, small) = (Spawn(Enemy, 5, sizes: 4), Spawn(Enemy, 10, sizes: 1));
        var thrower = MakeThrower();
        ThrowAt(large, thrower);
        ThrowAt(small, thrower);
        Run(0.9f);
        // The first loss comes with a delay: after 0.9 seconds the size is still whole.
        Assert.Equal(4, large.sizeLevel);
        // A second ball does no more harm.
        ThrowAt(large, thrower);
        Run(AllLosses);
        Assert.Equal(1, large.sizeLevel);
        Assert.Null(large.Get<FlameProjectileDamageCommand>());
        Assert.False(small.IsAlive());
    }

    [Theory]
    [InlineData(Turtle, false)]
    [InlineData(Origin, true)]
    public void ShellsAndFriendsDontBurn(GubRaceID enemy, bool isFriend)
    {
        Begin(Flame, enemy);
        var target = Spawn(isFriend ? Human : Enemy, 5, sizes: 2);
        ThrowAt(target, MakeThrower());
        Run(0.3f);
        Assert.Null(target.Get<FlameProjectileDamageCommand>());
        // The ball is used up by the touch even though nothing burns.
        Assert.Null(Scenes.FindComponent<FlameGubProjectile>());
    }

    [Fact]
    public void WaterPutsTheFireOut()
    {
        Begin(Flame, Origin);
        Enemy.playerInfo.floatingGubs = true;
        Enemy.playerInfo.floatingTime = 100;
        var target = Spawn(Enemy, 5, sizes: 2);
        ThrowAt(target, MakeThrower());
        Run(0.3f);
        // Without this check the test would also pass if the ball had missed.
        Assert.NotNull(target.Get<FlameProjectileDamageCommand>());
        var water = WaterSuddenDeathController.Instance!;
        // The rise is the gap between the present surface and height 1: from a surface at -3 it
        // would be 4.
        water.ForceIncreaseWaterLevel(0.1f, 1 - water.GetWaterBodyBounds().Max.Y);
        Run(AllLosses);
        Assert.Null(target.Get<FlameProjectileDamageCommand>());
        Assert.Equal(2, target.sizeLevel);
    }

    /// <summary>It meets nothing on its way, and would fall for the rest of the match.</summary>
    [Fact]
    public void ABallThatLeavesTheWorldGoes()
    {
        Begin(Flame, Origin);
        var ball = MakeThrower().Get<FlameGub>()!.projectilePrefabs[0].Instantiate(null, new Vector2(-26, 1));
        Run(0.2f);
        // It must still be there at first, or a ball that vanished at birth would pass as well.
        Assert.True(ball.IsAlive());
        Run(4);
        Assert.False(ball.IsAlive());
    }

    /// <summary>One that throws only when it is told to.</summary>
    private static Gub MakeThrower()
    {
        // Stops the routines of all living Human Gubs, not just of the one returned. Each needs a
        // FlameGub, so the human has to play Flame.
        foreach (var flame in Human.GetAliveGubs())
            flame.Get<FlameGub>()!.StopAllRoutines();
        return Human.FirstGub!;
    }

    private static void ThrowAt(Gub target, Gub thrower)
    {
        // It starts 0.4 above the target's upper edge and falls onto it, whatever the target's
        // size.
        var ball = thrower.Get<FlameGub>()!.projectilePrefabs[0].Instantiate(null, new Vector2(target.XCoord, target.GetBounds().Max.Y + 0.4f));
        // Layer and owner come from the thrower before the next frame, so the ball belongs to a
        // side by the time it touches anything.
        ball.Object.Layer = thrower.Object.Layer;
        ball.SetOwner(thrower);
    }
}
