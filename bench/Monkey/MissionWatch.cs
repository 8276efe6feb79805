using static Mirelo.DailyMissionsManager;

namespace Mirelo.Bench;

/// <summary>Counts, frame by frame, the payments for missions against the missions that were collected.</summary>
internal sealed class MissionWatch
{
    private static readonly string[] s_payers = [nameof(MissionRewards), nameof(DailyMissionPlate), nameof(DailyMissionAdsPopup)];

    private readonly Findings m_findings;
    private readonly List<DailyMissionCollected> m_collected = [];
    private int m_payments;

    /// <summary>New missions came while the popup offered a video for an old one, which is paid without being collected.</summary>
    private bool m_isOneOwed;

    /// <summary>Before the game starts, so that it hears of a mission while that is still as it was.</summary>
    public MissionWatch(Findings findings)
    {
        m_findings = findings;
        EventManager.Instance.AddListener<DailyMissionCollected>(OnCollected);
        EventManager.Instance.AddListener<TimerFired>(OnTimerFired);
    }

    public void CountGain(string origin)
    {
        if (s_payers.Any(origin.Contains))
            m_payments++;
    }

    public void Check()
    {
        var collected = m_collected.Count(mission => !CanBeCollected(mission));
        if (m_isOneOwed && m_payments == collected + 1)
            m_isOneOwed = false;
        else if (m_payments != collected)
            m_findings.Note("missions paid and collected differ", $"{m_payments} paid, {collected} collected");
        m_collected.Clear();
        m_payments = 0;
    }

    private static bool CanBeCollected(DailyMissionCollected mission) =>
        instance.GetDailyMissionState(mission.missionKey, mission.isGubPass) == DailyMissionState.Completed;

    private void OnCollected(DailyMissionCollected mission)
    {
        if (CanBeCollected(mission))
            m_collected.Add(mission);
    }

    private void OnTimerFired(TimerFired timer)
    {
        if (timer.timerId == TimerId.DailyMissionsReset)
            m_isOneOwed = Scenes.FindComponent<DailyMissionAdsPopup>() != null;
    }
}
