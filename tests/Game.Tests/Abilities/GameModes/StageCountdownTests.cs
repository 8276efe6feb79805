/*
 * Drives the acid rain countdown by hand inside a Classic match and watches its bar, its scale and
 * its flash. Announce starts both and hands back the bar, so a test has only to let time pass. The
 * bar fills over the announced seconds, stays full for the grace time, and then the countdown
 * completes and shrinks to nothing.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class StageCountdownTests : GameModeTest
{
    [Fact]
    public void TheRainsWarningCountsToZeroAndGoesAfterAMoment()
    {
        var countdown = Announce(2.5f, grace: 1, out var bar);
        Assert.Equal((0, "3s"), (bar.m_progressBarSlider.Value, bar.m_progressBarText.Text));
        // 1.6 of 2.5 seconds give 0.64, and the 0.9 left are rounded up to 1s.
        Run(1.6f);
        Assert.Equal((0.64f, "1s"), (MathF.Round(bar.m_progressBarSlider.Value, 2), bar.m_progressBarText.Text));
        var completed = 0;
        countdown.CountdownCompleted += () => completed++;
        // Now 3.4 seconds have passed: beyond the count of 2.5 but within the grace that ends at
        // 3.5, so the bar is full and nothing has completed.
        Run(1.8f);
        Assert.Equal((0, 1), (completed, bar.m_progressBarSlider.Value));
        Run(1);
        Assert.Equal((1, 0), (completed, countdown.Object.LocalScale.X));
        Assert.Null(countdown.GetInChildren<AcidRainGameModeStageCountdownExecutor>());
    }

    [Fact]
    public void OnlyWhileItAppearsAPauseHoldsIt()
    {
        Announce(10, grace: 1, out var bar);
        Run(0.1f);
        Assert.Equal(0.01f, Wait(), 0.001f);
        // The pause after 0.1 seconds left the bar at 0.01. The one after a full second does not
        // hold it: the paused second counts as well, giving 2 of 10.
        Run(0.9f);
        Assert.Equal(0.2f, Wait(), 0.001f);

        float Wait()
        {
            Game.PauseGame(true);
            Run(1);
            Game.PauseGame(false);
            return bar.m_progressBarSlider.Value;
        }
    }

    [Fact]
    public void AMatchThatEndsRightAfterAnAnnouncementLeavesNoVeil()
    {
        var countdown = Announce(10, grace: 1, out _);
        var flash = ScriptedPlayer.Find("Stage Flash").Get<Graphic>()!;
        Run(0.1f);
        Assert.NotEqual(0, flash.Color.A);
        // Clearing must let the flash fade out instead of leaving it half visible.
        countdown.Clear();
        Run(0.6f);
        Assert.Equal(0, flash.Color.A);
    }

    [Fact]
    public void OnASlowMachineItComesAndGoesWhollyToo()
    {
        var countdown = Announce(1, grace: 1, out _);
        RunSlowly(0.8f);
        Assert.Equal(1, countdown.Object.LocalScale.X);
        RunSlowly(2);
        Assert.Equal(0, countdown.Object.LocalScale.X);

        static void RunSlowly(float seconds)
        {
            // Steps of 0.1 seconds are coarse, yet the scale must land on exactly 1 and 0.
            for (var left = seconds; left > 0; left -= 0.1f)
                GameLoop.FrameUndrawn(0.1f);
        }
    }

    private GameModesStageCountdownController Announce(float seconds, float grace, out AcidRainGameModeStageCountdownProgressBar bar)
    {
        Begin(GameModeType.Classic, new ClassicGameModeStats(), null, Origin, Origin);
        var countdown = GUIManager.instance!.GetGameModesStageCountdown();
        countdown.Setup(Game);
        countdown.Announce(GameModeType.AcidRain, seconds, grace);
        bar = countdown.Object.GetInChildren<AcidRainGameModeStageCountdownProgressBar>()!;
        return countdown;
    }
}
