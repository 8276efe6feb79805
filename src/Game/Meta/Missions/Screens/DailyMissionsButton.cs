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
    }

    protected override void OnStart() => Refresh();

    private void OnPopupShown(DailyMissionPopupShown message) => Refresh();

    private void OnCollected(DailyMissionCollected message) => Refresh();

    private void OnCompleted(DailyMissionCompleted message) => Refresh();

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
