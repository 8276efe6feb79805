namespace Mirelo;

/// <summary>Leads to the missions. Its badge counts those to collect; before the first visit, all of them.</summary>
public class DailyMissionsButton : Component
{
    public AttentionMark m_dailyMissionAttentionMark = null!;

    protected override void OnEnabled()
    {
        this.Hear<DailyMissionPopupShown>(OnPopupShown);
        this.Hear<DailyMissionCollected>(OnCollected);
        this.Hear<DailyMissionCompleted>(OnCompleted);
        this.Hear<TimerSecondsChanged>(OnSecondsChanged);
    }

    protected override void OnStart() => Refresh();

    private void OnPopupShown(DailyMissionPopupShown message) => Refresh();

    private void OnCollected(DailyMissionCollected message) => Refresh();

    /// <summary>The record tells of it only after the message.</summary>
    private void OnCompleted(DailyMissionCompleted message) => this.DoAtNextFrame(Refresh);

    /// <summary>New missions may have come, in a pause too.</summary>
    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.DailyMissionsReset)
            Refresh();
    }

    private void Refresh()
    {
        var missions = DailyMissionsManager.instance;
        var count = missions.CompletedDailyMissionsCount();
        if (count == 0 && !missions.AreDailyMissionsIntroduced())
            count = missions.GetActiveMissions(sorted: false).Count;
        m_dailyMissionAttentionMark.SetActive(count > 0);
        m_dailyMissionAttentionMark.SetContent(count);
    }
}
