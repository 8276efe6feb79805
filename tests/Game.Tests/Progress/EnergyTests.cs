/*
 * Checks how energy refills, first as a plain calculation on a saved record and then in the
 * running manager. Begin sets the clock, touches the hub and the manager so that both exist, and
 * runs the frame in which they start. The clock stands still: Run and SkipSeconds move the game's
 * timers instead, and after Restart the clock has to be set again.
 */
namespace Mirelo.Tests;

/// <summary>A bar of 5 with a unit every 600 seconds.</summary>
public class EnergyTests : ProgressTest
{
    private readonly HandClock m_clock = new();

    private static EnergyManager Energy => EnergyManager.Instance;

    /// <summary>
    /// due is the time left until the saved moment, negative once it has passed. At -1300 one unit
    /// came at that moment and two more in the 1300 seconds since, so 2 becomes 5 and nothing is
    /// awaited. A wait longer than 600 is cut to 600, and the half second left at -599.5 is raised
    /// to 1.
    /// </summary>
    [Theory]
    [InlineData(2, -100, 3, 500f)]
    [InlineData(2, -1300, 5, null)]
    [InlineData(2, 250, 2, 250f)]
    [InlineData(2, 99999999, 2, 600f)] // the clock was ahead
    [InlineData(9, -100, 5, null)] // the bar was larger once
    [InlineData(4, 0, 5, null)]
    [InlineData(0, -599.5, 1, 1f)]
    public void EnergyGrowsWhileTheGameIsClosed(int saved, double due, int expected, float? secondsToNext)
    {
        var now = DateTimeOffset.FromUnixTimeSeconds(1_700_000_000);
        var record = new EnergyData { currentEnergy = saved, replenishTimestamp = now.ToUnixTimeSeconds() };
        Assert.Equal(new EnergyRefill(expected, secondsToNext), EnergyRefill.Calculate(record, now.AddSeconds(-due), 5, 600));
        // A full bar saves -1 as its timestamp, so this has to read as full even with a stored
        // energy of 0.
        Assert.Equal(5, EnergyRefill.Calculate(new EnergyData { replenishTimestamp = -1 }, now, 5, 600).Energy);
    }

    [Fact]
    public void ANewPlayerStartsWithAFullBarAndAMatchCostsOne()
    {
        Begin();
        Assert.True(Energy.IsFull());
        Assert.True(Document.energyData.inited);

        Energy.SpendEnergy(1);
        Assert.Equal((4, 600), (Energy.currentEnergy, Energy.ReplenishSeconds()));
        Run(100);
        Energy.SpendEnergy(1);
        // The second unit spent does not restart the wait: 100 of the 600 seconds are already
        // over.
        Assert.Equal(500, Energy.ReplenishSeconds());
        Assert.Equal(m_clock.Seconds + 500, Document.energyData.replenishTimestamp);

        Energy.SpendEnergy(99);
        Assert.Contains("unavailable", Assert.Single(Errors));
        // The 99 are refused as a whole and not counted as spent. The five units of the first full
        // bar count as gained.
        Assert.Equal((2, 5), (Energy.energySpentOverall, Energy.energyGainedOverall));
    }

    [Fact]
    public void UnitsComeOneByOneUntilTheBarIsFull()
    {
        Begin();
        Energy.SpendEnergy(2);
        TimersManager.Instance.SkipSeconds(TimerId.Energy, 599.5f);
        Run(1.2f);
        Assert.Equal((4, 599), (Energy.currentEnergy, Energy.ReplenishSeconds()));
        TimersManager.Instance.SkipSeconds(TimerId.Energy, 599.5f);
        Run(1);
        // The second unit fills the bar, which ends the countdown and saves -1 for it.
        Assert.Equal((5, 0, -1), (Energy.currentEnergy, Energy.ReplenishSeconds(), Document.energyData.replenishTimestamp));
    }

    [Theory]
    [InlineData(true, false, true, 5)]
    [InlineData(true, false, false, 4)]
    [InlineData(false, false, true, 4)]
    [InlineData(false, true, false, 5)]
    public void WonAndTutorialMatchesAreFree(bool won, bool isTutorial, bool victoryReturns, int expected)
    {
        Config.Energy.victoryReturn = victoryReturns;
        Begin();
        Energy.SpendEnergy(1);
        EventManager.Instance.Raise(new MatchPlayed { victory = won, isTutorial = isTutorial });
        Assert.Equal(expected, Energy.currentEnergy);
        // The returned unit fills the bar again, so the countdown begun by spending it has to stop
        // as well.
        Assert.Equal(expected == 5, Energy.ReplenishSeconds() == 0);
    }

    [Fact]
    public void AGameThatEndsInTheLastHalfSecondBeforeAUnitDoesNotFillTheBar()
    {
        Begin();
        Energy.SpendEnergy(4);
        TimersManager.Instance.SkipSeconds(TimerId.Energy, 599.7f);
        // 0.3 seconds are left here. The clock does not move over the restart, so the one unit
        // left must come back as 1.
        Energy.SaveState();
        Restart();
        Begin();
        Assert.Equal(1, Energy.currentEnergy);
    }

    [Fact]
    public void EnergyGivenBeforeTheFirstFrameAddsToTheSavedOne()
    {
        Begin();
        Energy.SpendEnergy(3);
        Restart();
        Time.Device = m_clock;
        // Begin would run a frame first, so the clock is set by hand. The gift has to load the
        // saved 2 before adding 1, or it would be lost or replace them.
        Energy.AddEnergy(1, "gift");
        Frame();
        Assert.Equal(3, Energy.currentEnergy);
    }

    private void Begin()
    {
        Time.Device = m_clock;
        _ = (Hub, Energy);
        Frame();
    }

    private class HandClock : TimeProvider
    {
        public readonly long Seconds = 1_700_000_000;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(Seconds);
    }
}
