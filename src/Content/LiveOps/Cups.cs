using System.Globalization;

namespace Mirelo.Content;

/// <summary>
/// A cup for everybody at each weekend. The game asks for them when its configuration says that contests come from the server, and
/// holds its own otherwise.
/// </summary>
internal static class Cups
{
    private const int WeeksAhead = 4;
    private const int WeeksBack = 8;

    /// <summary>Past ones too, so that whoever was away still gets the result.</summary>
    public static IEnumerable<LeaderboardEvent> Around(DateTime now)
    {
        var friday = now.Date.AddDays((int)DayOfWeek.Friday - (int)now.DayOfWeek).AddHours(12);
        for (var week = -WeeksBack; week <= WeeksAhead; week++)
            yield return Make(friday.AddDays(7 * week));
    }

    private static LeaderboardEvent Make(DateTime start) => new()
    {
        id = "cup_" + start.ToString("yyyyMMdd", CultureInfo.InvariantCulture),
        name = new OnlineLocalizedString
        {
            EN = "Weekend Cup", ES = "Copa del finde", IT = "Coppa del weekend", FR = "Coupe du week-end", DE = "Wochenend-Pokal", RU = "Кубок выходных", PT = "Copa do fim de semana",
        },
        background = "default",
        num_players = 30,
        start_time = Write(start),
        end_time = Write(start.AddDays(2.5)),
        rewards = [Prize(1, "gacha_championship", 2), Prize(3, "gacha_championship", 1), Prize(10, "gacha_rare", 1), Prize(20, "gacha_standard", 1), Prize(30, "coins", 200)],
    };

    private static LeaderboardRewardTier Prize(int position, string id, int amount) => new() { position = position, reward = new OnlineReward { id = id, amount = amount } };

    private static string Write(DateTime time) => time.ToString("yyyy-MM-ddTHH:mm:ssZ", CultureInfo.InvariantCulture);
}
