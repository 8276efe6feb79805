/*
 * Checks that timers begun while the clock stood 800 days ahead are cut to their usual length once
 * it is right again, and then run on over further starts. Begin does the timers' part of a game
 * start, and each call follows a change of clock.
 */
namespace Mirelo.Tests;

public class ClockAheadTests : LiveOpsTest
{
    [Fact]
    public void WhatBeganOnAClockThatWasYearsAheadWaitsNoLongerThanUsual()
    {
        Now += TimeSpan.FromDays(800);
        Begin();
        ShopManager.Instance.OnFreeBoxCollected("");
        Restart();
        Now -= TimeSpan.FromDays(800);
        Begin();
        Assert.InRange(Left(TimerId.FreeChest), 1, GachaSettings.GetLongestFreeBoxTimer());
        Assert.InRange(Left(TimerId.GubPassSeason), 1, GubPassFullConfig.GetSeasonLength());

        // It goes on from there and doesn't begin anew with each start.
        Restart();
        Now += TimeSpan.FromSeconds(GubPassFullConfig.GetSeasonLength() - 60);
        Begin();
        Assert.True(GachaManager.IsFreeBoxReady());
        // A season begun anew would show its whole length here instead of the last minute.
        Assert.Equal(60, Left(TimerId.GubPassSeason));
    }

    private static int Left(TimerId timer) => TimersManager.Instance.SecondsLeft(timer);

    private static void Begin()
    {
        GubPassFullConfig.Initialize();
        GubPassSeasonManager.Instance.InitializeSeasonTimer();
        ShopManager.Instance.InitializeFreeChest(scheduleNotifications: false);
    }
}
