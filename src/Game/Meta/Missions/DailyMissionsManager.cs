using System.Text.Json;

namespace Mirelo;

/// <summary>
/// The player's missions. A new player has those of the tutorial until all are collected; then a new set comes with each cycle,
/// whose ends lie on a grid through noon of the device's local time. Everything is in the saved record: each operation reads it,
/// changes its own copy and writes that back. The screens pay the rewards, and say so with <see cref="DailyMissionCollected"/>.
/// </summary>
public partial class DailyMissionsManager
{
    private static readonly AppWide<DailyMissionsManager> s_instance = new(() => new DailyMissionsManager());

    private DailyMissionListener? m_listener;

    /// <summary>Asks without making it, which would draw the first missions.</summary>
    public static bool HasInstance => s_instance.Exists;

    public static DailyMissionsManager instance
    {
        get
        {
            var manager = s_instance.Value;
            // Whoever asks for it while it draws its first missions gets it as it is.
            if (manager.m_listener == null)
                manager.Initialize();
            return manager;
        }
    }

    private static DailyMissionsDataProxy Data => MetagameInfo.Instance.MissionsData;

    private static DailyMissionsData? Record => MetagameInfo.Instance.PlayerProgress?.PlayerProgressData?.dailyMissionsData;

    /// <summary>A copy of what is stored; null when there is nothing, or nothing readable.</summary>
    public static Progress? progress
    {
        get
        {
            if (Record?.progressSerialized is not { Length: > 0 } text)
                return null;
            try
            {
                return MireloJson.DeserializeObject<Progress>(text);
            }
            catch (JsonException error)
            {
                QDebug.LogError($"The saved missions can't be read: {error.Message} {text}");
                return null;
            }
        }
    }

    /// <summary>Into the document, which is written at the end of the frame.</summary>
    public static void SaveMissionData(Progress progress)
    {
        if (Record is not { } record)
            return;
        record.progressSerialized = MireloJson.SerializeObject(progress);
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
    }

    /// <summary>
    /// Goes on with the stored missions, or draws the first or the next ones. Again when another document has been taken into use,
    /// after each pause, in which the timer stood still, and when it ends: that and the clock may differ by a moment.
    /// </summary>
    public void ContinueCycle()
    {
        // What the configuration no longer has could never be completed.
        foreach (var isGubPass in new[] { false, true })
            foreach (var (key, mission) in progress?.GetMissions(isGubPass) ?? [])
                if (mission.state == DailyMissionState.InProgress && GetGoal(key, mission) == 0)
                    OnMissionRefreshed(key, isGubPass);
        if (progress is not { } stored)
        {
            GenerateMissions(isTutorial: true);
            return;
        }
        if (stored.tutorialMissionsCounter > 0)
            return;
        if (stored.resetTime <= Time.DeviceLocal)
        {
            // Who always plays at the same hour would never see a reset happen.
            SaveMissionData(GenerateTimedDailyMissions(ended: stored));
            return;
        }
        // Later than one cycle from now means that the device's clock ran ahead when it was written.
        if (GetClosestResetDateTime() is var next && stored.resetTime > next)
        {
            stored.resetTime = next;
            SaveMissionData(stored);
        }
        StartTimer(stored);
    }

    /// <summary>Takes the place of the whole stored set.</summary>
    public void GenerateMissions(bool isTutorial) =>
        SaveMissionData(isTutorial ? GenerateTutorialMissions() : GenerateTimedDailyMissions());

    /// <summary>The next point of the grid that runs through noon, always later than now.</summary>
    public static DateTime GetClosestResetDateTime()
    {
        const int secondsOfADay = 86400;
        var cycle = Data.GetCycleDuration();
        if (cycle <= 0)
        {
            QDebug.LogError($"Missions can't change every {cycle} seconds; they will every day");
            cycle = secondsOfADay;
        }
        var now = Time.DeviceLocal;
        var time = now.Date.AddDays(1).AddHours(12);
        while (time > now)
            time = time.AddSeconds(-cycle);
        return time.AddSeconds(cycle);
    }

    /// <summary>Reminds the player before the missions change.</summary>
    public static void ScheduleLocalNotifications(Progress? missions = null)
    {
        if ((missions ?? progress) is not { } current)
            return;
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.DailyMissionsReset);
        var seconds = SecondsTo(current.resetTime) - Data.GetPrematurityNotificationOffset();
        if (seconds > 0)
            NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.DailyMissionsReset, seconds);
    }

    public static int GetUnlockedWorldsForMissions() =>
        HexMapSettings.IsEnabled ? HexMapHelper.GetWorldsUnlocked() : MetagameInfo.Instance.PlayerProgress.NumUnlockedWorlds;

    private static long SecondsTo(DateTime time) => (long)TimeTo(time).TotalSeconds;

    /// <summary>What really passes until then: the clock may be put forward or back in the night between.</summary>
    private static TimeSpan TimeTo(DateTime time)
    {
        var zone = Time.Device.LocalTimeZone;
        return time - Time.DeviceLocal + zone.GetUtcOffset(Time.DeviceUtc) - zone.GetUtcOffset(DateTime.SpecifyKind(time, DateTimeKind.Unspecified));
    }

    private static void StartTimer(Progress missions) =>
        TimersManager.Instance.SetupTimer(TimerId.DailyMissionsReset, (float)TimeTo(missions.resetTime).TotalSeconds);

    /// <summary>The listener hears of a match before the missions count it as seen.</summary>
    private void Initialize()
    {
        m_listener = new DailyMissionListener();
        ContinueCycle();
        var events = EventManager.Instance;
        events.AddListener<TimerFired>(OnTimerFired);
        events.AddListener<DailyMissionCollected>(message => OnMissionCollected(message.missionKey, message.isGubPass));
        events.AddListener<DailyMissionRefreshed>(message => OnMissionRefreshed(message.missionKey, message.isGubPass));
        events.AddListener<WorldUnlocked>(_ => OnWorldUnlocked());
        events.AddListener<OnHexMapIslandUnlocked>(_ => OnWorldUnlocked());
        events.AddListener<MatchPlayed>(OnMatchPlayed);
    }

    private void OnTimerFired(TimerFired message)
    {
        if (message.timerId == TimerId.DailyMissionsReset)
            ContinueCycle();
    }
}
