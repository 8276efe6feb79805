namespace Mirelo;

/// <summary>
/// Knows the contests to come and the one that runs. A local one is made on the device after each other, with a pause between; it
/// isn't saved, but built again from its id and start. Contests of the server come with its catalog. One runs at a time.
/// </summary>
public partial class LeaderboardEventManager
{
    private readonly LeaderboardManager m_manager;
    private LeaderboardEvent? m_currentLeaderboardData;

    /// <summary>The catalog's own list, when there is a catalog. The earliest is the first.</summary>
    private List<LeaderboardEvent> m_leaderboardEvents = [];

    public LeaderboardEventManager(LeaderboardManager manager) => m_manager = manager;

    public enum LeaderboardType
    {
        /// <summary>Never decided, as in a new player's document.</summary>
        Undefined,
        None,

        /// <summary>Runs or is announced.</summary>
        Local,
        Remote,
    }

    public bool IsActive { get; private set; }

    public bool IsInited { get; private set; }

    public LeaderboardType LastRunningLeaderboardType
    {
        get => Record.lastRunningLeaderboardType;
        set
        {
            Record.lastRunningLeaderboardType = value;
            Save();
        }
    }

    private static LeaderboardProgressData Record => MetagameInfo.Instance.PlayerProgress.GetLeaderboard()!;

    private static bool AreLocal => Settings.leaderboard.localLeaderboards;

    public LeaderboardEvent? GetCurrentLeaderboard() => m_currentLeaderboardData;

    public string? GetCurrentLeaderboardID() => m_currentLeaderboardData?.id;

    public string? GetLastLeaderboardPlayed() => Record.lastPlayedLeaderboardId;

    public string? GetLastStartedLeaderboard() => Record.lastStartedLeaderboardId;

    /// <summary>For developers.</summary>
    public void ToggleLeaderboard() => IsActive = !IsActive;

    /// <summary>Local contests go by any clock, those of the server only by one that can be trusted.</summary>
    public bool TryGetNowTime(bool isLocal, out DateTime now)
    {
        var isKnown = isLocal || ProtectedTime.Instance.IsProtected;
        now = isKnown ? ProtectedTime.Instance.Now : DateTime.MaxValue;
        return isKnown;
    }

    /// <summary>Whole days that have begun; -1 without a contest.</summary>
    public int DaysLeft() => m_currentLeaderboardData is { } contest && TryGetNowTime(contest.isLocal, out var now)
        ? (int)Math.Ceiling((contest.GetEndTime() - now).TotalDays)
        : -1;

    /// <summary>Before each main menu.</summary>
    public void Init()
    {
        if (!AreLocal && !ProtectedTime.Instance.IsProtected)
        {
            Log.Error("[Leaderboard] Time isn't protected, returning....");
            return;
        }
        var catalog = OnlineController.Instance.m_currentConfig;
        if (catalog == null)
            Log.Warning("[Leaderboard] no config from chilli, only Local Leaderboards will be available");
        m_leaderboardEvents = catalog?.GetLeaderboardEvents() ?? [];
        IsInited = true;
        // A configuration that asked for more while the last contest ended may have been mended.
        Record.leaderboardCooldownPendingMatches = Math.Min(Record.leaderboardCooldownPendingMatches, Settings.data.LocalLeaderboards.matchesCooldown);
        if (LastRunningLeaderboardType == LeaderboardType.Undefined && ProtectedTime.Instance.IsProtected)
            LastRunningLeaderboardType = m_leaderboardEvents.Exists(contest => !contest.isLocal && IsRunning(contest)) ? LeaderboardType.Remote : LeaderboardType.None;
        if (catalog != null)
            ForgetWithdrawnContest();
        UpdateLeaderboardEvents();
    }

    /// <summary>The next main menu begins the running contest, or goes on with it, as the document in use asks for.</summary>
    public void Forget()
    {
        (m_currentLeaderboardData, IsActive) = (null, false);
        m_leaderboardEvents.RemoveAll(contest => contest.isLocal);
    }

    public void OnTimerEnded(TimerId timerId)
    {
        if (timerId == TimerId.NextLeaderboard)
            UpdateEvents();
        if (timerId != TimerId.Leaderboard || m_currentLeaderboardData is not { } contest)
            return;
        // The countdown and the clock may differ by a moment.
        if (contest.GetEndTime() <= ProtectedTime.Instance.Now)
            EndLeaderboard();
        else
            StartLeaderboardTimer(contest.GetEndTime());
    }

    public void OnLeaderboardMatchEnded()
    {
        // The contest may have ended while the match ran; its result is safe by then.
        if (m_currentLeaderboardData == null || Record.lastPlayedLeaderboardId == m_currentLeaderboardData.id)
            return;
        Record.lastPlayedLeaderboardId = m_currentLeaderboardData.id;
        Save();
    }

    /// <summary>The player was welcomed to the contest.</summary>
    public void OnLeaderboardSeen()
    {
        if (m_currentLeaderboardData == null)
            Log.Error("[Leaderboard] OnLeaderboardSeen, m_currentLeaderboardData is null!");
        else
            m_currentLeaderboardData.seenStarted = true;
        Save();
    }

    public void StartNextLeaderboardTimer(DateTime start) => StartTimer(TimerId.NextLeaderboard, start);

    public void StartLeaderboardTimer(DateTime end) => StartTimer(TimerId.Leaderboard, end);

    /// <summary>The earliest of those to come.</summary>
    public LeaderboardEvent? GetNextLeaderboard() => m_leaderboardEvents
        .Where(contest => contest.isLocal == AreLocal && TryGetNowTime(contest.isLocal, out var now) && contest.GetStartTime() > now)
        .MinBy(contest => contest.GetStartTime());

    private static void StartTimer(TimerId id, DateTime end) =>
        TimersManager.Instance.SetupTimer(id, (float)(end - ProtectedTime.Instance.Now).TotalSeconds);

    private static void Save() => MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);

    private bool HasEnded(LeaderboardEvent contest) => TryGetNowTime(contest.isLocal, out var now) && now >= contest.GetEndTime();

    private bool IsRunning(LeaderboardEvent contest) =>
        TryGetNowTime(contest.isLocal, out var now) && contest.GetStartTime() <= now && now < contest.GetEndTime();
}
