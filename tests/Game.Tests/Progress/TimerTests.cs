/*
 * Covers the countdowns: TimersManager, which counts frame time and raises a message as seconds
 * pass and one at the end, and the two scene elements that write a countdown to a label. The
 * constructor listens to both messages, and Heard turns what was raised into short texts. Time
 * moves only through Frame and Run, so each test decides how long its frames are.
 */
namespace Mirelo.Tests;

public class TimerTests : ProgressTest
{
    private static TimersManager Timers => TimersManager.Instance;

    /// <summary>
    /// Whatever is not a change of seconds counts as "fired", which holds because the constructor
    /// listens to just these two messages.
    /// </summary>
    private List<string> Heard => [.. Raised.Select(message => message is TimerSecondsChanged changed ? $"{changed.secondsLeft:0.#}" : "fired")];

    public TimerTests()
    {
        ListenTo<TimerSecondsChanged>();
        ListenTo<TimerFired>();
    }

    [Fact]
    public void ATimerTellsEachSecondAndItsEndOnce()
    {
        // The first message comes between 0.6 and 0.4 seconds left, not when 1.0 is passed.
        Timers.SetupTimer(TimerId.Energy, 1.2f);
        Run(0.6f);
        Assert.Empty(Heard);
        Run(0.2f);
        Assert.Single(Heard);
        Run(2);
        Assert.Equal("fired", Heard[^1]);
        Assert.Single(Heard, "fired");
        Assert.True(Timers.SecondsLeft(TimerId.Energy) <= 0);

        // Setting a timer that has run out is a fresh start and tells nothing, unlike setting one
        // that still runs.
        Raised.Clear();
        Timers.SetupTimer(TimerId.Energy, 50);
        Assert.Empty(Heard);
        Assert.Equal(50, Timers.SecondsLeft(TimerId.Energy));
    }

    [Fact]
    public void ACountdownLeavesNoSecondOut()
    {
        var shown = new List<int>();
        // The manager is asked from inside the message, so it must already hold the new value when
        // it raises it. 360 frames of 1/60 make 6 seconds, hence six values from 599 to 594.
        EventManager.Instance.AddListener<TimerSecondsChanged>(_ => shown.Add(Timers.SecondsLeft(TimerId.Energy)));
        Timers.SetupTimer(TimerId.Energy, 600);
        for (var i = 0; i < 360; i++)
            Frame(1 / 60f);
        Assert.Equal([599, 598, 597, 596, 595, 594], shown);
    }

    /// <summary>A scene that loads makes one frame of seconds.</summary>
    [Fact]
    public void ALongFrameCountsInFullButNotForATimerThatWasSetInIt()
    {
        Timers.SetupTimer(TimerId.Energy, 100);
        Run(0.04f);
        // FreeChest starts after the last frame, so the 30 seconds of the next one began before it
        // and must not be charged to it. From the second long frame on both timers lose 30.
        Timers.SetupTimer(TimerId.FreeChest, 100);
        Frame(30);
        Assert.Equal((70, 100), (Timers.SecondsLeft(TimerId.Energy), Timers.SecondsLeft(TimerId.FreeChest)));
        Frame(30);
        Assert.Equal((40, 70), (Timers.SecondsLeft(TimerId.Energy), Timers.SecondsLeft(TimerId.FreeChest)));
    }

    [Fact]
    public void SettingARunningTimerTellsAtOnce()
    {
        Timers.SetupTimer(TimerId.Energy, 100);
        Timers.SetupTimer(TimerId.Energy, 30);
        Assert.Equal(["30"], Heard);
        // A negative time is told as it is and the timer fires at once, without waiting for a
        // frame.
        Timers.SetupTimer(TimerId.Energy, -5);
        Assert.Equal(["30", "-5", "fired"], Heard);
        Timers.StopTimer(TimerId.Energy);
        Assert.Equal(0, Timers.SecondsLeft(TimerId.Energy));
    }

    [Fact]
    public void ListenersMayStartAndStopTimers()
    {
        Timers.SetupTimer(TimerId.Energy, 0.01f);
        Timers.SetupTimer(TimerId.FreeChest, 0.01f);
        // Both timers run out in the same frame, and the first to fire stops the other. The
        // manager must therefore cope with changes while it goes through its timers: the stopped
        // one may not fire, and the new 9 seconds are not shortened by this frame.
        EventManager.Instance.AddListener<TimerFired>(Restart);
        Frame();
        Assert.Equal(1, Heard.Count(text => text == "fired"));
        Assert.Equal(9, Timers.SecondsLeft(TimerId.Energy));

        static void Restart(TimerFired message)
        {
            Timers.StopTimer(TimerId.Energy);
            Timers.SetupTimer(TimerId.Energy, 9);
            Timers.StopTimer(TimerId.FreeChest);
        }
    }

    /// <summary>
    /// Leading zero units are left out but later ones are kept, so 3600 with four parts is "1h 0m
    /// 0s". Fractions are cut, not rounded: 59.9 gives "59s" and 0.5 gives nothing.
    /// </summary>
    [Theory]
    [InlineData(86400 + 3600 + 60 + 1, 2, "1d 1h")]
    [InlineData(3600, 4, "1h 0m 0s")]
    [InlineData(59.9f, 2, "59s")]
    [InlineData(0.5f, 2, "")]
    [InlineData(-5f, 2, "")]
    public void TimesAreWrittenFromTheLargestUnitDown(float seconds, int parts, string expected) =>
        Assert.Equal(expected, TimersManager.Format(seconds, parts));

    [Fact]
    public void ACountdownShowsNoLessThanASecondAndAPrivateOneDisappears()
    {
        var label = new SceneObject("Label").Add<Label>();
        label.Object.Add<TimerElement>(timer => (timer.m_timerText, timer.m_timerId, timer.m_addTimerIcon) = (label, TimerId.FreeChest, true));
        // FreeChest was not set yet and has no time left, but the element shows one second and not
        // the empty text that Format gives for less.
        Assert.Equal("<sprite=3> 1s", label.Text);
        Timers.SetupTimer(TimerId.FreeChest, 61);
        Run(1);
        Assert.Equal("<sprite=3> 1m 0s", label.Text);

        var own = new SceneObject("Own").Add<LocalTimerElement>(timer => timer.m_timerText = label);
        own.Init(2);
        Assert.Equal("2s", label.Text);
        // Both elements write to the same label. The first is switched off, or it could fill the
        // text again that the second one clears at its end.
        label.Object.Get<TimerElement>()!.Enabled = false;
        Run(2.1f);
        Assert.Equal(("", false), (label.Text, own.Object.Active));
    }

    [Fact]
    public void ACountdownOfDaysKeepsPaceWithTheClock()
    {
        var label = new SceneObject("Label").Add<Label>();
        // After 600 seconds the rest is 10 seconds below two days. A float near 173,000 moves in
        // steps of 1/64, so subtracting 1/60 from it each frame would take off only 562.5 seconds
        // and leave "2d 0h".
        new SceneObject("Own").Add<LocalTimerElement>(timer => timer.m_timerText = label).Init(2 * 86400 + 590);
        for (var i = 0; i < 600 * 60; i++)
            Frame(1 / 60f);
        Assert.Equal("1d 23h", label.Text);
    }
}
