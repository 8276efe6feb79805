/*
 * Answers how often, how long and how well a bot plays. GetWinRate and GetEngagement pick a bot's
 * grades from the profile rows by its number; the random methods then use those grades to draw
 * sessions, matches and wins. Weighted bags and win percentages are built from the settings at
 * first use and kept in Caches. Bad configuration is logged, and a fallback or a skipped row takes
 * its place.
 */
namespace Mirelo;

/// <summary>The habits of the simulated players, from the configuration. They are read once and stay for the whole run.</summary>
public static class LeaderboardBotsConfigProxy
{
    /// <summary>
    /// The number behind the prefix is the value to draw, so a row Session_3 holds the weights for
    /// three sessions.
    /// </summary>
    private const string Sessions = "Session_";
    private const string Matches = "Matches_";

    private static readonly AppWide<Caches> s_caches = new(() => new Caches());

    /// <summary>The profiles are dealt out in turn.</summary>
    public static LeaderboardBotWinRate GetWinRate(int botNumber) => Read<LeaderboardBotWinRate>(botNumber, "win-rate", row => row.winRate);

    /// <summary>
    /// Uses the same row as GetWinRate for the same number, so a profile's two columns stay
    /// together.
    /// </summary>
    public static LeaderboardBotEngagement GetEngagement(int botNumber) => Read<LeaderboardBotEngagement>(botNumber, "engagement", row => row.engage);

    /// <summary>Of a day.</summary>
    public static int GetRandomSessionsCount(LeaderboardBotEngagement engagement) => GetBag(s_caches.Value.SessionsBags, engagement, Sessions).GetRandom();

    /// <summary>Of a session.</summary>
    public static int GetRandomMatchesCount(LeaderboardBotEngagement engagement) => GetBag(s_caches.Value.MatchesBags, engagement, Matches).GetRandom();

    public static bool HasRandomlyWonMatch(WorldID world, LeaderboardBotWinRate winRate)
    {
        var rates = s_caches.Value.WinRates;
        // An empty table is stored too, so missing data is logged once for each win rate and not
        // at every match.
        if (!rates.TryGetValue(winRate, out var percentages))
            rates[winRate] = percentages = CreateWinRates(winRate);
        // Both ends are left out, so that 0 never wins and 100 always.
        return percentages.TryGetValue(world, out var percentage) && Rng.Range(0.00001f, 99.99999f) <= percentage;
    }

    private static T Read<T>(int botNumber, string what, Func<QModules.GameConfiguration.ConfigLoader.LeaderboardBotProfiles, string> column) where T : struct, Enum
    {
        var rows = Settings.data.leaderboardBotProfiles;
        if (rows.Length == 0)
        {
            Log.Error("No leaderboard bot profile data.");
            // Casting through object works only while the enums are based on int; another base
            // type would throw here. 1 is Medium in both.
            return (T)(object)1;
        }
        // The rows repeat: with three of them, bot 7 takes row 1, the second.
        var text = column(rows[botNumber % rows.Length]);
        // The position in this list becomes the enum's value, so both must keep the same order.
        // The comparison is case-sensitive, and unknown text falls back to Medium.
        var level = Array.IndexOf(["low", "mid", "high"], text);
        if (level < 0)
            Log.Error($"Unknown {what} value: '{text}'.");
        return (T)(object)(level < 0 ? 1 : level);
    }

    /// <summary>
    /// The prefix isn't part of the key, so sessions and matches need a dictionary each.
    /// </summary>
    private static WeightedRandomBag<int> GetBag(Dictionary<LeaderboardBotEngagement, WeightedRandomBag<int>> bags, LeaderboardBotEngagement engagement, string prefix)
    {
        if (!bags.TryGetValue(engagement, out var bag))
            bags[engagement] = bag = GetEngagementBag(engagement, prefix);
        return bag;
    }

    private static WeightedRandomBag<int> GetEngagementBag(LeaderboardBotEngagement engagement, string prefix)
    {
        var bag = new WeightedRandomBag<int>();
        var rows = Settings.data.leaderboardBotEngage;
        if (rows.Length == 0)
            Log.Error("No leaderboard bot engagement data.");
        foreach (var row in rows.Where(row => row.id.StartsWith(prefix, StringComparison.Ordinal)))
        {
            // Only whole numbers above zero are accepted; any other row is logged and skipped. For
            // Medium engagement, Session_3 with a mid value of 20 adds 3 with weight 20.
            if (int.TryParse(row.id[prefix.Length..], out var count) && count > 0)
                bag.Add(count, Choose((int)engagement, row.low, row.mid, row.high));
            else
                Log.Error($"Invalid sessions ID: '{row.id}'.");
        }
        return bag;
    }

    private static Dictionary<WorldID, int> CreateWinRates(LeaderboardBotWinRate winRate)
    {
        var rates = new Dictionary<WorldID, int>();
        if (Settings.data.leaderboardBotWinRate.Length == 0)
        {
            Log.Error("No leaderboard bot win rate data.");
            return rates;
        }
        // Covers all worlds at once, so later matches need only a lookup. A world without a row is
        // logged and left out.
        foreach (var world in MetagameInfo.Instance.WorldsData.GetWorldsIds())
        {
            if (Settings.data.GetLeaderboardBotWinRate(world.ToString()) is { } row)
                rates[world] = Choose((int)winRate, row.low, row.mid, row.high);
            else
                Log.Error($"No leaderboard bot win-rate data for world '{world}'.");
        }
        return rates;
    }

    /// <summary>
    /// Levels other than 0 and 2 take the middle column, in line with the fallback in Read.
    /// </summary>
    private static int Choose(int level, int low, int mid, int high) => level switch { 0 => low, 2 => high, _ => mid };

    private sealed class Caches
    {
        public readonly Dictionary<LeaderboardBotEngagement, WeightedRandomBag<int>> SessionsBags = [];
        public readonly Dictionary<LeaderboardBotEngagement, WeightedRandomBag<int>> MatchesBags = [];
        public readonly Dictionary<LeaderboardBotWinRate, Dictionary<WorldID, int>> WinRates = [];
    }
}
