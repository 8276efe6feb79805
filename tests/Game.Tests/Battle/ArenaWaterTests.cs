/*
 * Checks the rising water of a match: who drowns, who swims, what splashes and how the surface
 * moves. Most tests begin a match and then call ForceIncreaseWaterLevel with a duration in seconds
 * and a height to add, while the last one lets the clock run out. Water and Level read the
 * controller of the running match, so they can be used only after Begin.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class ArenaWaterTests : BattleTest
{
    private static WaterSuddenDeathController Water => WaterSuddenDeathController.Instance!;

    /// <summary>
    /// The top of the water's bounds is the surface, in the same units as the positions of gubs.
    /// </summary>
    private static float Level => Water.GetWaterBodyBounds().Max.Y;

    [Fact]
    public void WhoIsCoveredDrownsUnlessItSwims()
    {
        Begin(Origin, Origin, Origin);
        Enemy.playerInfo.floatingGubs = true;
        Enemy.playerInfo.floatingTime = 100;
        var (sinking, swimming, half) = (Spawn(Human, 5), Spawn(Enemy, 10), Spawn(Human, -5, sizes: 4));

        // The rise is worked out from the current level, so the surface ends at 0.8 wherever it
        // began. That covers a gub of birth size but not one four steps larger.
        Water.ForceIncreaseWaterLevel(5, 0.8f - Level);
        Run(5.1f);

        // A drowned gub may still exist while it is being removed, so either state counts as dead.
        Assert.False(sinking.IsAlive() && !sinking.isBeingDestroyed);
        Assert.True(swimming.IsAlive() && !swimming.isBeingDestroyed);
        Assert.True(half.IsAlive() && !half.isBeingDestroyed);
    }

    /// <summary>Nobody is worse off for being able to swim, and who sticks to the ground comes up too.</summary>
    [Theory]
    [InlineData(Origin)]
    [InlineData(Spike)]
    public void AfterASwimOnlyWhoIsCoveredDrowns(GubRaceID race)
    {
        Begin(race, Origin);
        (Human.playerInfo.floatingGubs, Human.playerInfo.floatingTime) = (true, 3);
        (Enemy.playerInfo.floatingGubs, Enemy.playerInfo.floatingTime) = (true, 100);
        var (small, large) = (Spawn(Human, 5), Spawn(Human, 10, sizes: 4));
        Run(1);
        // Brings the surface to 0, the height of the flat ground, so the rise of 0.8 starts at the
        // gubs' feet.
        Water.Object.Position += new Vector2(0, -Level);

        Water.ForceIncreaseWaterLevel(1.6f, 0.8f);
        Run(2);
        Assert.True(small.Object.Position.Y > Level, $"it is {Level - small.Object.Position.Y} below the surface");
        // By now 7 s have passed since the rise began, well beyond the 3 s of floating, so the
        // small gub has lost its protection.
        Run(5);

        Assert.False(small.IsAlive() && !small.isBeingDestroyed);
        Assert.True(large.IsAlive() && !large.isBeingDestroyed);
    }

    [Fact]
    public void WhoeverFallsIntoTheWaterSplashes()
    {
        Begin(Origin, Origin);
        Water.ForceIncreaseWaterLevel(1, 0.5f - Level);
        Run(1.1f);
        // Gubs already stand on the ground while the water rises, and that alone must make no
        // splash.
        Assert.Null(Scenes.FindObject("Splash"));
        Spawn(Human, 5, y: 4);
        Run(1.5f);
        Assert.NotNull(Scenes.FindObject("Splash"));
    }

    /// <summary>The end popup blames the water for it.</summary>
    [Fact]
    public void OnlyTheLastDeathCountsAsDrowned()
    {
        Begin(Origin, Origin);
        var (first, second) = (Spawn(Human, 5), Spawn(Human, -5));
        first.KillByDrowning();
        Assert.True(Human.HasDrowned);
        second.KillByBounds();
        Assert.False(Human.HasDrowned);
    }

    [Fact]
    public void RisesAddUpAndAPauseHoldsThemBack()
    {
        Begin(Origin, Origin);
        var start = Level;
        // A rise without duration must add nothing, however high it is: the level checked below
        // contains only the two halves that follow.
        Water.ForceIncreaseWaterLevel(0, 100);
        Water.ForceIncreaseWaterLevel(1, 0.5f);
        Water.ForceIncreaseWaterLevel(2, 0.5f);
        Run(2.1f);
        Assert.Equal(start + 1, Level, 0.05f);

        Water.PauseWaterRising(1);
        Water.PauseWaterRising(0.2f);
        // This rise makes 1 unit a second. At 0.5 s the flag is already down, as the shorter pause
        // is over, yet the level has not moved, because the longer one holds it for its full
        // second. At 1.5 s the water has therefore risen for 0.5 s, to 1.5 above the start.
        Water.ForceIncreaseWaterLevel(10, 10);
        Run(0.5f);
        Assert.False(Water.WaterLevelIsPaused);
        Assert.Equal(start + 1, Level, 0.05f);
        Run(1);
        Assert.Equal(start + 1.5f, Level, 0.06f);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void TheClockBringsSuddenDeathButNotInTheTutorial(bool isTutorial, int times)
    {
        ListenTo<SuddenDeathStarted>();
        Begin(isTutorial, Origin, Origin);
        var start = Level;
        var clock = SuddenDeathTimer.Instance!;
        Assert.InRange(clock.secondsLeft, clock.secondsTotal - 1, clock.secondsTotal);
        Run(clock.secondsTotal + 2);

        Assert.Equal(times, Raised.OfType<SuddenDeathStarted>().Count());
        Assert.Equal(0, clock.secondsLeft);
        // The clock runs out about 2 s before the end of the wait, so the water has risen for that
        // long. In the tutorial times is 0, which makes the expected rise vanish although the
        // clock reaches zero there too.
        Assert.Equal(start + times * 2 * Settings.general.suddenDeathRisingVelocity, Level, 0.2f);
    }
}
