namespace Mirelo.Content;

/// <summary>Shows how long it takes until the water rises, and gets excited towards the end.</summary>
internal static class SuddenDeathClock
{
    private static readonly Clip s_calm = new Clip("Calm").Scale("Clock", (0, 1));

    private static readonly Clip s_excited = new Clip("Excited", WrapMode.Loop)
        .Scale("Clock", (0, 1), (0.12f, 1.18f), (0.5f, 1), (1, 1))
        .Tint("Clock", (0, Color.White), (0.12f, Candy.Berry.Light), (1, Color.White))
        .Event(0, nameof(SoundCue.PlaySound), "GameModes/Tick");

    private static readonly Clip s_gone = new Clip("Gone").Scale("Clock", Ease.InBack, (0, 1), (0.25f, 0));

    private static readonly Clip s_over = new Clip("Over")
        .Active("Clock", (0, false))
        .Scale("Caption", Ease.OutBack, (0, 0), (0.35f, 1), (2.6f, 1), (2.9f, 0));

    public static void Add(EngineObject parent)
    {
        var root = parent.AddRect("Sudden Death").At(Anchor.Top, 0, -20).Size(600, 90);
        var time = root.AddLabel("", TextStyles.Heading).Size(150, 60).At(Anchor.Top).Scaled(1).Named("Clock");
        time.AddImage("Pictures/Icons/Timer", 52).At(Anchor.Left, -48);
        // The match shows it, if it has an end.
        time.Object.SetActive(false);
        // Below the plate on which a mode may be counting down just then.
        var caption = root.AddLabel("MRL_STR_SUDDEN_DEATH", TextStyles.Title).At(Anchor.Top, 0, -235).Scaled(0).Named("Caption");
        var animator = root.Object.Add<StateAnimator>(animator => animator
            .State("Calm", s_calm).State("Excited", s_excited).State("Over", s_over).State("Gone", s_gone)
            .Way(null, "Over", "TimeOut").Way("Calm", "Excited", "FinalCountdown")
            .Way("Calm", "Gone", "MatchOver").Way("Excited", "Gone", "MatchOver"));
        root.Object.Add<SoundCue>();
        root.Object.Add<SuddenDeathTimer>(timer =>
            (timer.m_timerText, timer.m_suddenDeathText, timer.m_animator) = (time, caption, animator));
    }
}
