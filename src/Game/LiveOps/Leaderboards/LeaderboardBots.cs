/*
 * Simulates the rivals of a contest on demand. Reset creates the bots and sets the day from which
 * they play; UpdateBots then plans sessions for each day begun since, and CatchUp turns due
 * sessions into matches and plays the due ones. All state lives in the group held by the player's
 * progress, which Reset and UpdateBots save. Each step needs a known time, so without one the
 * standings stay as they were.
 */
namespace Mirelo;

/// <summary>
/// The other players of a contest. They play at their own hours in real time: some sessions a day, some matches each. Nothing runs
/// for it; whoever asks for the standings first lets them catch up on all that was due since.
/// </summary>
public static partial class LeaderboardBots
{
    private const int MinutesOfMatch = 3;
    private const int LastHours = 5;

    private static readonly TimeSpan s_restBetweenSessions = TimeSpan.FromMinutes(30);

    private static readonly TimeSpan s_longestCatchUp = TimeSpan.FromDays(366);

    private static LeaderboardBotsGroup Group => MetagameInfo.Instance.PlayerProgress.GetLeaderboardBots()!;

    private static WorldID World => HexMapSettings.IsEnabled ? HexMapProgress.GetMaxUnlockedWorldId() : MetagameInfo.Instance.GetSelectedWorldId();

    /// <summary>New ones for a contest; none without.</summary>
    public static void Reset(LeaderboardEvent? contest)
    {
        // Planning starts at the calculated date, which may lie in the past. The next UpdateBots
        // then plays everything since, which gives the bots their lead.
        var group = Group;
        group.bots = [];
        group.lastUpdateDate = group.nextDayDate = CalculateBotsProperStartDate(contest);
        if (contest != null)
        {
            // One name more than needed, so that enough remain if the player's own is among them
            // and gets removed. The modulo below repeats names should the list still be too short.
            var names = PlayerNames.GetRandomNames(contest.GetBotsNumber() + 1);
            names.Remove(MetagameInfo.Instance.PlayerProgress.GetPlayerNickname());
            for (var i = 0; i < contest.GetBotsNumber(); i++)
                group.bots.Add(GenerateNewBot(contest, names[i % names.Count], i));
        }
        Log.Info($"Leaderboard bots were reset (currently {group.bots.Count} bots total).");
        Save();
    }

    public static List<LeaderboardManager.LeaderboardEntryData> GetEntries(LeaderboardEvent contest)
    {
        // If the time is unknown this changes nothing, and the entries show the last known points.
        UpdateBots(contest);
        return [.. (Group.bots ?? []).Select(bot => new LeaderboardManager.LeaderboardEntryData { playerName = bot.name, points = bot.points })];
    }

    public static void UpdateBots(LeaderboardEvent contest)
    {
        if (!TryGetNow(out var now, nameof(UpdateBots)))
            return;
        var group = Group;
        if (group.bots == null || group.bots.Count == 0 && contest.GetBotsNumber() > 0)
            Reset(contest);
        // Either the saved date was lost, or the contest has no real start. Nobody plays through the days since the year 1.
        if (now - group.nextDayDate > s_longestCatchUp)
            group.nextDayDate = now;
        // Days are steps of 24 hours from the start, not calendar days. With nextDayDate on Monday
        // 10:00 and now on Wednesday 12:00, three days are planned and the next is due on Thursday
        // 10:00. Moving the date forward keeps a day from being planned twice.
        for (; now >= group.nextDayDate; group.nextDayDate = group.nextDayDate.AddDays(1))
            foreach (var bot in group.bots!)
                PlanDay(bot, group.nextDayDate, contest);
        // Planning has to come first, since CatchUp plays only what is already in the lists. The
        // world is read once and decides the win chance of all matches caught up now, also of
        // older ones.
        var world = World;
        foreach (var bot in group.bots!)
            CatchUp(bot, now, world);
        Save();
    }

    /// <summary>The player's fresh tokens wake some of them.</summary>
    public static void OnPlayerTokensRefilled()
    {
        if (!TryGetNow(out var now, nameof(MaybeAddExtraFutureSession)))
            return;
        // No contest is passed, so its start and end aren't checked. A session added here is due
        // at once and gets played at the next update.
        foreach (var bot in Group.bots ?? [])
            MaybeAddExtraFutureSession(bot, now, null);
    }

    /// <summary>Whoever joins late finds them a little ahead, but not hopelessly.</summary>
    private static DateTime CalculateBotsProperStartDate(LeaderboardEvent? contest)
    {
        if (!TryGetNow(out var now, nameof(CalculateBotsProperStartDate)) || contest == null)
            return now;
        // The bots start the handicap before now, but no later than the delay limit after the
        // contest's start and never before that start. With a start at 10:00, a limit of 6 hours
        // and a handicap of 2, joining at 11:00 gives 10:00, at 15:00 gives 13:00 and at 20:00
        // gives 16:00.
        var latest = contest.GetStartTime().AddSeconds(Settings.leaderboard.botsStartDelayLimit.secondsValue);
        var ahead = now.AddSeconds(-Settings.leaderboard.botsStartHandicap.secondsValue);
        var start = ahead < latest ? ahead : latest;
        return start > contest.GetStartTime() ? start : contest.GetStartTime();
    }

    private static LeaderboardBotState GenerateNewBot(LeaderboardEvent contest, string name, int number)
    {
        var bot = new LeaderboardBotState
        {
            name = name,
            winRate = LeaderboardBotsConfigProxy.GetWinRate(number),
            engagement = LeaderboardBotsConfigProxy.GetEngagement(number),
        };
        // Near the end the eager ones play once more.
        for (var hour = 1; hour <= LastHours; hour++)
            MaybeAddExtraFutureSession(bot, contest.GetEndTime().AddHours(-hour), contest);
        return bot;
    }

    private static void PlanDay(LeaderboardBotState bot, DateTime day, LeaderboardEvent contest)
    {
        var sessions = LeaderboardBotsConfigProxy.GetRandomSessionsCount(bot.engagement);
        // Shuffling gives different hours, and at most 30 minutes are added to each, so sessions
        // of one day don't come too close to one another. Some can still be dropped for lying
        // outside the contest or near an extra session.
        foreach (var hour in Enumerable.Range(0, 24).Shuffle().Take(sessions))
            AddFutureSession(bot, day.AddHours(hour).AddMinutes(Rng.Range(0, 30)), contest);
    }

    private static void MaybeAddExtraFutureSession(LeaderboardBotState bot, DateTime time, LeaderboardEvent? contest)
    {
        // The draw for a day's sessions serves as the chance here: only a drawn 5 adds the
        // session, so the weight of 5 in the configuration sets how often that happens.
        if (LeaderboardBotsConfigProxy.GetRandomSessionsCount(bot.engagement) == 5)
            AddFutureSession(bot, time, contest);
    }

    private static void AddFutureSession(LeaderboardBotState bot, DateTime time, LeaderboardEvent? contest)
    {
        if (contest != null && (time < contest.GetStartTime() || time > contest.GetEndTime()))
            return;
        // Only sessions still waiting are compared. Exactly 30 minutes apart is allowed, anything
        // closer is dropped.
        if (!bot.futureSessions.Exists(session => (session.date - time).Duration() < s_restBetweenSessions))
            bot.futureSessions.Add(new LeaderboardBotFutureSession { date = time });
    }

    private static void CatchUp(LeaderboardBotState bot, DateTime now, WorldID world)
    {
        bot.futureSessions.Sort((a, b) => a.date.CompareTo(b.date));
        bot.futureMatches.Sort((a, b) => a.date.CompareTo(b.date));
        foreach (var session in bot.futureSessions.Where(session => session.date <= now))
        {
            var matches = LeaderboardBotsConfigProxy.GetRandomMatchesCount(bot.engagement);
            // Matches follow each other by 3 minutes, so a session may be only partly due. Of four
            // matches from 12:00 on, an update at 12:05 plays two and leaves those of 12:06 and
            // 12:09 for later.
            for (var i = 0; i < matches; i++)
                bot.futureMatches.Add(new LeaderboardBotFutureMatch { date = session.date.AddMinutes(MinutesOfMatch * i) });
        }
        // Expanded sessions must go, or the next update would draw their matches again.
        bot.futureSessions.RemoveAll(session => session.date <= now);
        foreach (var _ in bot.futureMatches.Where(match => match.date <= now))
            Play(bot, world);
        // Uses the same now as the loop above, so exactly the matches just played are removed.
        bot.futureMatches.RemoveAll(match => match.date <= now);
    }

    private static void Play(LeaderboardBotState bot, WorldID world)
    {
        var hasWon = LeaderboardBotsConfigProxy.HasRandomlyWonMatch(world, bot.winRate);
        if (hasWon)
            bot.won++;
        else
            bot.lost++;
        // Updated before the points are asked for, so a first win counts as a streak of 1 and a
        // loss as 0.
        bot.winStreak = hasWon ? bot.winStreak + 1 : 0;
        bot.points += LeaderboardManager.Instance.GetPointsForWinstreak(hasWon, bot.winStreak);
    }

    /// <summary>
    /// When this returns false, now must not be used for planning.
    /// </summary>
    private static bool TryGetNow(out DateTime now, string toDo)
    {
        var isKnown = LeaderboardManager.Instance.TryGetNowTime(Settings.leaderboard.localLeaderboards, out now);
        if (!isKnown)
            Log.Error($"[Leaderboard] trying to {toDo} while protected time isn't available and it's required");
        return isKnown;
    }

    private static void Save() => MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
}
