namespace Mirelo.Content;

internal static class ContestButton
{
    /// <summary>The way to the contest, with the time that is left to its end or its beginning. Hidden while there is none.</summary>
    public static MainMenuLeaderboardButtonController AddContestButton(this EngineObject parent, Action pressed)
    {
        var place = parent.AddRect("Contest").Size(150, 150);
        var look = place.AddRect("Look").Fill();
        var button = look.AddImage("Pictures/Icons/Trophy", 124).Object.Add<Button>();
        button.Clicked += pressed;
        AddTime(look, TimerId.NextLeaderboard);
        AddTime(look, TimerId.Leaderboard);
        return place.Object.Add<MainMenuLeaderboardButtonController>(controller => controller.m_leaderboardButton = look.Object);
    }

    private static void AddTime(UiRect look, TimerId id)
    {
        var plate = look.AddPlate(PlateStyles.Glass).Size(150, 44).At(Anchor.Bottom, 0, -14).Named(id.ToString());
        plate.CatchesPointer = false;
        var time = plate.AddLabel("", TextStyles.Caption).With(label => label.MaxWidth = 136);
        plate.Object.Add<TimerElement>(timer => (timer.m_timerText, timer.m_timerId) = (time, id));
        look.Object.Add<WhileTimerRuns>(shown => (shown.Timer, shown.Thing) = (id, plate.Object));
    }
}

/// <summary>Shows a thing as long as a countdown runs.</summary>
internal sealed class WhileTimerRuns : Component
{
    public TimerId Timer { get; set; }

    public SceneObject Thing { get; set; } = null!;

    protected override void OnStart() => Refresh();

    protected override void OnFrame() => Refresh();

    private void Refresh() => Thing.SetActive(TimersManager.Instance.SecondsLeft(Timer) > 0);
}
