/*
 * Shows the leaderboard events and lets the running one be edited. Construct lays out the sections
 * and switches between the active block and a notice, depending on whether a leaderboard is
 * active. Update watches the list held by the online controller and, when it is replaced, refills
 * the two lists on the page: known events, and debug events that aren't known yet. Points and
 * tokens go through the currency manager, while the bots' scores are written straight into their
 * saved group.
 */
namespace Mirelo;

/// <summary>The contests: a made-up result, the known events, and the running one with the player's and the others' points.</summary>
public partial class LeaderboardDebugMenu : ADebugMenu
{
    private const string DebugType = "debug_menu";

    private List<LeaderboardEvent> m_leaderboardEventsActive = [];
    private List<LeaderboardEvent> m_leaderboardEventsDebug = [];
    /// <summary>
    /// Both are assigned in LeaderboardViewEventsOptions and used without a null check in
    /// RecreateLeaderboardEventsLists, so that section has to be built before Update meets a
    /// changed list.
    /// </summary>
    private IShowForEach<LeaderboardEvent> m_eventInfoActive = null!;
    private IShowForEach<LeaderboardEvent> m_eventInfoDebug = null!;

    private static LeaderboardManager Leaderboard => LeaderboardManager.Instance;

    private static OnlineController Online => OnlineController.Instance;

    private static CurrencyManager Wallet => MetagameInfo.Instance.CurrencyManager;

    private static LeaderboardBotsGroup? Bots => MetagameInfo.Instance.PlayerProgress.GetLeaderboardBots();

    public override string Name() => "Leaderboards";

    public override void Construct(IContainer container)
    {
        container.Section("Reward screen", LeaderboardRewardScreen);
        container.Section("Imitate LB events", LeaderboardImitateEventsOptions);
        container.Section("View LB events", LeaderboardViewEventsOptions);
        container.Separator();
        container.ShowIf(() => Leaderboard.IsLeaderboardActive(), ActiveLeaderboardEventOptions);
        container.ShowIf(() => !Leaderboard.IsLeaderboardActive(), block => block.Label("No leaderboard event active."));
    }

    public override void Update()
    {
        // Lists are compared by reference, so the page is rebuilt when the controller hands out
        // another list object, not at each call. The var pattern always matches and only names the
        // result.
        if (Online.GetAllLeaderboardEvents() is var events && events != m_leaderboardEventsActive)
            RecreateLeaderboardEventsLists(events);
    }

    private void RecreateLeaderboardEventsLists(List<LeaderboardEvent> events)
    {
        m_eventInfoActive.ProvideNewOptions(m_leaderboardEventsActive = events);
        m_leaderboardEventsDebug = Online.GetDebugLeaderboardEvents();
        // Leaves only the debug events that aren't known yet: with A and B requested and A known,
        // B remains and the restart hint is shown for it.
        m_leaderboardEventsDebug.RemoveAll(events.Contains);
        m_eventInfoDebug.ProvideNewOptions(m_leaderboardEventsDebug);
    }

    private void LeaderboardViewEventsOptions(IContainer container)
    {
        container.ShowIf(() => m_leaderboardEventsDebug.Count > 0, block => block.Label("Please restart the game for this events to become valid:"));
        m_eventInfoDebug = container.ShowForEach(m_leaderboardEventsDebug, LeaderboardViewEvent, withBackground: true).ShowEverything(true);
        container.ShowIf(() => m_leaderboardEventsDebug.Count > 0, block => block.Separator());
        container.ShowIf(() => m_leaderboardEventsActive.Count > 0, block => block.Label("Known leaderboard events:"));
        container.ShowIf(() => m_leaderboardEventsActive.Count == 0, block => block.Label("No leaderboard events."));
        m_eventInfoActive = container.ShowForEach(m_leaderboardEventsActive, LeaderboardViewEvent, withBackground: true).ShowEverything(true);
    }

    private static void LeaderboardViewEvent(IContainer container, LeaderboardEvent contest)
    {
        container.LabelValue("ID", () => contest.id);
        container.LabelValue("Start", () => Beautify(contest.GetStartTime()));
        container.LabelValue("End", () => Beautify(contest.GetEndTime()));
        container.LabelValue("Duration", () => Beautify(contest.GetEndTime() - contest.GetStartTime()));
        container.ShowIf(() => contest == Leaderboard.CurrentLeaderboardEvent, block => block.LabelValue("Active", true));
    }

    private static void ActiveLeaderboardEventOptions(IContainer container)
    {
        container.Label("Active leaderboard info:");
        container.LabelValue("ID", () => Leaderboard.CurrentLeaderboardEvent?.id ?? "");
        container.LabelValue("Start", () => Beautify(CurrentStart()));
        container.LabelValue("End", () => Beautify(Leaderboard.CurrentLeaderboardEvent?.GetEndTime() ?? default));
        // A missing group, a missing list and an empty list all hide this block, which is why the
        // lines inside can use Bots without a check.
        container.ShowIf(() => Bots?.bots is { Count: > 0 }, block =>
        {
            block.LabelValue("Bots start", () => Beautify(Bots!.lastUpdateDate));
            // For a start at 10:00 and bots last updated at 12:30 this reads "0d 2h 30m".
            block.LabelValue("Bots offset", () => Beautify(Bots!.lastUpdateDate - CurrentStart()));
        });
        AddBalance("Tokens:", CurrencyType.LeaderboardToken, 20);
        AddBalance("Leaderboard points:", CurrencyType.LeaderboardPoint, 20000);
        container.Button("-10 points").OnClick(() => AddPoints(-10));
        container.Button("+10 points").OnClick(() => AddPoints(10));
        container.Separator();
        container.Button("Set Fixed LB Bots Score").OnClick(SetFixedLeaderboardBotsScore);

        void AddBalance(string title, CurrencyType currency, int most)
        {
            container.Separator();
            container.Label(title);
            // Sets the balance to the slider's value outright, whereas AddPoints changes it by a
            // difference and gives a reason for analytics.
            container.IntSlider(() => Wallet.GetStoredAmount(currency)).MinMax(0, most).OnValueChanged(amount => Wallet.SetBalance(currency, amount));
        }
    }

    /// <summary>
    /// Falls back to the default date when there is no current event, so the labels have something
    /// to format.
    /// </summary>
    private static DateTime CurrentStart() => Leaderboard.CurrentLeaderboardEvent?.GetStartTime() ?? default;

    private static void AddPoints(int amount) =>
        Wallet.IncreaseBalance(CurrencyType.LeaderboardPoint, amount, AnalyticsKeys.PurchaseReasons.Debug, DebugType, "");

    /// <summary>Two others with two wins, five with one, the rest without; and nobody of them plays for a month.</summary>
    private static void SetFixedLeaderboardBotsScore()
    {
        // Beyond the active check, the pattern makes sure that both the group and its list exist,
        // and names the group for the code below.
        if (!Leaderboard.IsLeaderboardActive() || Bots is not { bots: not null } group)
        {
            Log.Info("Leaderboard is not active, so bots are not affected.");
            return;
        }
        // Brings them up to now first.
        _ = Leaderboard.GetCurrentLeaderboardState();
        // Both dates move by the same 30 days, so the distance between them is kept. This has to
        // follow the catch-up above, which would otherwise work from dates in the future.
        group.lastUpdateDate = group.lastUpdateDate.AddDays(30);
        group.nextDayDate = group.nextDayDate.AddDays(30);
        for (var i = 0; i < group.bots.Count; i++)
        {
            // Indexes 0 and 1 get two wins, 2 to 6 get one and the rest none; a shorter group just
            // ends the loop earlier.
            var (bot, wins) = (group.bots[i], i < 2 ? 2 : i < 7 ? 1 : 0);
            // Adds up the points for each win with the streak held before it: two wins give 1 plus
            // the points for streaks 0 and 1, and no wins give 1.
            bot.points = 1 + Enumerable.Range(0, wins).Sum(streak => Leaderboard.GetPointsForWinstreak(won: true, streak));
            (bot.winStreak, bot.won, bot.lost) = (wins, wins, 1);
            // Sessions and matches already planned are dropped too, so that none of them can alter
            // the fixed score.
            bot.futureSessions.Clear();
            bot.futureMatches.Clear();
        }
    }

    private static string Beautify(DateTime time) => time.ToString("dd/MM/y HH:mm");

    /// <summary>
    /// Uses the parts of the span, not totals: 26 and a half hours give "1d 2h 30m". Seconds are
    /// dropped, so an event of 15 seconds shows as "0d 0h 0m".
    /// </summary>
    private static string Beautify(TimeSpan time) => $"{time.Days}d {time.Hours}h {time.Minutes}m";
}
