/*
 * Fills the tables of ConfigData that describe the leaderboard contest: its rules, its local
 * variant with prizes by place, and the simulated players with their profiles, win rates and
 * engagement. Fill is the only way in and assigns whole tables, so whatever they held before is
 * replaced. The bot tables share the three levels low, mid and high: a profile names one level for
 * engagement and one for win rate, and the other two tables have a column for each level.
 */
using QModules.GameConfiguration.ConfigLoader;
using QModules.GameConfiguration.SpecialTypes;
using WinRateRow = QModules.GameConfiguration.ConfigLoader.LeaderboardBotWinRate;

namespace Mirelo.Content;

/// <summary>The contests, which the game holds by itself against simulated players.</summary>
internal static class LiveOpsSource
{
    /// <summary>
    /// These strings go into the profile ids and match the column names low, mid and high, so
    /// renaming one here alone would part them.
    /// </summary>
    private static readonly string[] s_levels = ["low", "mid", "high"];

    public static void Fill(ConfigData config)
    {
        config.leaderboard =
        [
            new Leaderboard
            {
                id = "main",
                startingTokens = 20,
                matchTokenCost = 1,
                dailyTokens = 20,
                coinConversion = 5,
                baseWinPoints = 10,
                baseLosePoints = 2,
                winstreakMultipliers =
                [
                    new WinstreakData { winCount = 0, multiplierValue = 1 },
                    new WinstreakData { winCount = 3, multiplierValue = 1.5f, recoveryCost = 10 },
                    new WinstreakData { winCount = 5, multiplierValue = 2, recoveryCost = 20 },
                ],
                winstreakSaveCurrencyType = nameof(CurrencyType.Hard),
                winstreakSaveCurrencyAmount = 10,
                unlocksAfterTrophies = 250,
                botsStartHandicap = new Duration("1 h"),
                botsStartDelayLimit = new Duration("2 h"),
                localLeaderboards = true,
            },
        ];
        // Times are plain numbers of seconds here, unlike the Duration values above: 2 * 86400 is
        // 172800, two days.
        config.localLeaderboards =
        [
            new LocalLeaderboards
            {
                id = "main",
                backgroundId = "default",
                playersCount = 20,
                eventDuration = 2 * 86400,
                // Short, so that who plays once a week can begin in the visit that announces it.
                teaserTime = 600,
                matchesCooldown = 5,
                timeCooldown = 6 * 3600,
                leaderboardOfferConditionPrefix = "leaderboard_",
            },
        ];
        // The reward ids are plain strings that nothing here checks.
        config.localLeaderboardsRewards =
        [
            Prize(1, "gacha_championship", 1), Prize(3, "gacha_rare", 1), Prize(5, "gacha_standard", 1), Prize(10, "gems", 30), Prize(15, "coins", 200),
        ];

        // Pairs each engagement level with each win rate, nine rows from low_low to high_high,
        // with engagement first in the id.
        config.leaderboardBotProfiles =
        [
            .. s_levels.SelectMany(engage => s_levels.Select(winRate =>
                new LeaderboardBotProfiles { id = $"{engage}_{winRate}", engage = engage, winRate = winRate })),
        ];
        // Integer division raises mid and high by one for every second world, while low stays at
        // 28: a world with value 5 gets 28, 40 and 50.
        config.leaderboardBotWinRate =
        [
            .. Enum.GetValues<WorldID>().Where(world => world != WorldID.Undefined).Select(world =>
                new WinRateRow { id = world.ToString(), low = 28, mid = 38 + (int)world / 2, high = 48 + (int)world / 2 }),
        ];
        // The numbers are for low, mid and high in that order. The peak moves down the rows with
        // the level: for sessions it is at 1, 2 and 3, for matches at 2, 3 and 4.
        config.leaderboardBotEngage =
        [
            Engage("Session_1", 50, 20, 5), Engage("Session_2", 30, 40, 20), Engage("Session_3", 10, 25, 40), Engage("Session_4", 0, 10, 25), Engage("Session_5", 0, 0, 10),
            Engage("Matches_1", 30, 10, 5), Engage("Matches_2", 40, 25, 10), Engage("Matches_3", 20, 30, 20), Engage("Matches_4", 10, 20, 30), Engage("Matches_5", 0, 10, 25),
            Engage("Matches_6", 0, 5, 15),
        ];

        // An event without a row runs everywhere; the table itself may not be empty.
        config.eventCountries = [new EventCountries { id = "none", countryList = [] }];
    }

    /// <summary>
    /// The id comes from the position, so two prizes for one position would share an id.
    /// </summary>
    private static LocalLeaderboardsRewards Prize(int position, string reward, int count) =>
        new() { id = $"place_{position}", position = position, rewardId = reward, rewardCount = count };

    private static LeaderboardBotEngage Engage(string id, int low, int mid, int high) => new() { id = id, low = low, mid = mid, high = high };
}
