/*
 * Adds figures about the bots to an analytics event, one set for each pair of engagement and win
 * rate. AddBotsData first lets the bots catch up, then Rank sorts them and places them around the
 * player, and the results go under keys that end in the pair, such as _low_high.
 */
namespace Mirelo;

// What analytics wants to know of them, by how often they play and how well.
public static partial class LeaderboardBots
{
    /// <summary>
    /// Indexed by the values of both enums, so it must keep their order.
    /// </summary>
    private static readonly string[] s_levels = ["low", "med", "high"];

    /// <summary>With full information also their average points, matches and places.</summary>
    public static void AddBotsData(Dictionary<string, object?> parameters, LeaderboardEvent contest, bool fullInformation)
    {
        UpdateBots(contest);
        var standings = Rank();
        foreach (var engagement in Enum.GetValues<LeaderboardBotEngagement>())
            foreach (var winRate in Enum.GetValues<LeaderboardBotWinRate>())
            {
                var kind = $"_{s_levels[(int)engagement]}_{s_levels[(int)winRate]}";
                var bots = standings.Where(entry => entry.Bot.engagement == engagement && entry.Bot.winRate == winRate).ToList();
                parameters["number_bots" + kind] = bots.Count;
                if (!fullInformation)
                    continue;
                parameters["avg_trophies_bots" + kind] = Average(entry => entry.Bot.points);
                parameters["avg_games_bots" + kind] = Average(entry => entry.Bot.won + entry.Bot.lost);
                parameters["avg_position_bots" + kind] = Average(entry => entry.Position);

                // A pair without bots reports 0, since Average would throw on an empty list.
                float Average(Func<(LeaderboardBotState Bot, int Position), int> value) => bots.Count == 0 ? 0 : (float)bots.Average(value);
            }
    }

    /// <summary>With their places among all, the player included, from 1.</summary>
    private static List<(LeaderboardBotState Bot, int Position)> Rank()
    {
        var hub = MetagameInfo.Instance;
        var player = Entry(hub.PlayerProgress.GetPlayerNickname(), hub.CurrencyManager.GetStoredAmount(CurrencyType.LeaderboardPoint));
        var bots = (Group.bots ?? []).Select(bot => (Bot: bot, Entry: Entry(bot.name, bot.points))).ToList();
        bots.Sort((a, b) => LeaderboardManager.Compare(a.Entry, b.Entry));
        // The player isn't in the list, so bots behind the player move down by one. With the
        // player between the second and third of four bots, they get places 1, 2, 4 and 5. A tie
        // in Compare puts the bot ahead.
        return [.. bots.Select((bot, i) => (bot.Bot, i + (LeaderboardManager.Compare(bot.Entry, player) <= 0 ? 1 : 2)))];

        static LeaderboardManager.LeaderboardEntryData Entry(string name, int points) => new() { playerName = name, points = points };
    }
}
