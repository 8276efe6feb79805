namespace Mirelo.Content;

internal static class ContestButton
{
    /// <summary>The way to the contest, with the time that is left to its end or its beginning. Hidden while there is none.</summary>
    public static MainMenuLeaderboardButtonController AddContestButton(this EngineObject parent, Action pressed)
    {
        var place = parent.AddRect("Contest").Size(150, 150);
        var look = place.AddMenuButton(Candy.Gold, "Pictures/Icons/LeaderboardPoints", clicked: pressed).Named("Look");
        look.Object.Add<ContestTime>(time => (time.ToEnd, time.ToBeginning) = (AddTime(look, TimerId.Leaderboard), AddTime(look, TimerId.NextLeaderboard)));
        return place.Object.Add<MainMenuLeaderboardButtonController>(controller => controller.m_leaderboardButton = look.Object);
    }

    private static SceneObject AddTime(Button look, TimerId id)
    {
        var time = look.AddMenuCaption("").Named(id.ToString());
        time.Object.Add<TimerElement>(timer => (timer.m_timerText, timer.m_timerId) = (time, id));
        return time.Object;
    }
}

/// <summary>The next contest is of interest when none runs.</summary>
internal sealed class ContestTime : Component
{
    public SceneObject ToEnd { get; set; } = null!;

    public SceneObject ToBeginning { get; set; } = null!;

    protected override void OnStart() => Refresh();

    protected override void OnFrame() => Refresh();

    private void Refresh()
    {
        var isRunning = TimersManager.Instance.SecondsLeft(TimerId.Leaderboard) > 0;
        ToEnd.SetActive(isRunning);
        ToBeginning.SetActive(!isRunning && TimersManager.Instance.SecondsLeft(TimerId.NextLeaderboard) > 0);
    }
}
