namespace Mirelo;

/// <summary>Leads to the missions. Its badge counts those to collect; before the first visit, all of them.</summary>
public class DailyMissionsButton : Component
{
    public AttentionMark m_dailyMissionAttentionMark = null!;

    protected override void OnEnabled()
    {
        EventManager.Instance.AddListener<DailyMissionPopupShown>(OnPopupShown);
        EventManager.Instance.AddListener<DailyMissionCollected>(OnCollected);
        EventManager.Instance.AddListener<DailyMissionCompleted>(OnCompleted);
    }

    protected override void OnDisabled()
    {
        EventManager.Instance.RemoveListener<DailyMissionPopupShown>(OnPopupShown);
        EventManager.Instance.RemoveListener<DailyMissionCollected>(OnCollected);
        EventManager.Instance.RemoveListener<DailyMissionCompleted>(OnCompleted);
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
