/*
 * Fills the pass tables of the config: the reward rows, the one settings row and the replacements
 * for rewards that can't be given. Season and TrialSeason only choose the steps, and Track turns
 * either list into rows. The rows hold reward ids, not rewards; the RewardBook registers each
 * reward at the moment its id is asked for. The settings row takes its sequence from the regular
 * seasons alone, so the trial rows stand in the table without being part of the rotation.
 */
using QModules.GameConfiguration.ConfigLoader;
using QModules.GameConfiguration.SpecialTypes;

namespace Mirelo.Content;

/// <summary>The seasons of the pass: each step gives something to everybody and more to its owners.</summary>
internal static class PassSource
{
    /// <summary>
    /// The ids written here point to rows of the given book, so its Rows have to be read after this
    /// call and from the same book, or the ids lead nowhere.
    /// </summary>
    public static void Fill(ConfigData config, RewardBook rewards)
    {
        // Held in an array because it is read twice, for the rows and for the sequence. Track is
        // an iterator and would otherwise build its rows anew for each reading.
        GubPassRewards[] seasons =
        [
            .. Season("season_1", rewards, GubRaceID.Origin, GubRaceID.Splitter, GubRaceID.Carnivorous, GubRarity.Epic),
            .. Season("season_2", rewards, GubRaceID.Turtle, GubRaceID.Blob, GubRaceID.Frog, GubRarity.Epic),
            .. Season("season_3", rewards, GubRaceID.Splitter, GubRaceID.Balloon, GubRaceID.Cactus, GubRarity.Legendary),
        ];
        config.gubPassRewards = [.. seasons, .. TrialSeason(rewards)];
        config.gubPass =
        [
            new GubPass
            {
                // Every row of a season carries its name, so Distinct leaves one entry for each:
                // season_1, season_2, season_3. A season added to the array above joins the
                // sequence by itself.
                id = "main",
                sequence = [.. seasons.Select(row => row.season).Distinct()],
                lengthSeconds = new Duration("4 weeks"),
                inAppId = "gubpass",
                seasonMatchesBeforeGubpassAppearance = 3,
                showGubPassEverySeason = true,
                gubpassForcedPopupShownLimit = 2,
                gubpassPopupShowMatchFrame = 5,
            },
        ];

        // What can't be given any more becomes coins. The amount follows that of the reward.
        config.gubPassFallback =
        [
            Fallback(rewards.Shards(GubRaceID.Origin, 10), rewards.Coins(100)),
            Fallback(rewards.Gub(GubRaceID.Origin), rewards.Coins(1000)),
            Fallback(rewards.Dust(10), rewards.Coins(50)),
            .. Enum.GetValues<GubRarity>().Select(rarity => Fallback(rewards.RandomGub(rarity), rewards.Coins(1000 * ((int)rarity + 1)))),
        ];
    }

    /// <summary>
    /// The three races have fixed parts. Shards of shardsOf come first on the free side, 12 and
    /// then 25. The step at index 3 gives freeGub to everybody and paidGub to owners, and shards of
    /// these two come only after it. The rarity lastGub is that of the random Gub which closes the
    /// paid side. The points belong to the single step and are no running total: they fall from 40
    /// back to 30.
    /// </summary>
    private static IEnumerable<GubPassRewards> Season(
        string season, RewardBook rewards, GubRaceID shardsOf, GubRaceID freeGub, GubRaceID paidGub, GubRarity lastGub)
    {
        // The tutorial leads through the first three rewards: two for training and then a second creature. From there on
        // three matches bring something on most days; the long last steps are for those who play a lot.
        (int Points, string Free, string Paid)[] steps =
        [
            (0, "", ""),
            (20, rewards.Shards(shardsOf, 12), rewards.Gems(20)),
            (30, rewards.Shards(shardsOf, 25), rewards.Coins(300)),
            (40, rewards.Gub(freeGub), rewards.Gub(paidGub)),
            (30, rewards.Coins(100), rewards.Chest("Standard")),
            (30, rewards.Shards(shardsOf, 10), rewards.Shards(paidGub, 15)),
            (30, rewards.Shards(freeGub, 8), rewards.Coins(250)),
            (30, rewards.Chest("Standard"), rewards.Gems(20)),
            (30, rewards.Coins(120), rewards.Shards(freeGub, 15)),
            (30, rewards.Gems(10), rewards.Shards(shardsOf, 20)),
            (30, rewards.Shards(shardsOf, 15), rewards.Chest("Rare")),
            (30, rewards.Coins(150), rewards.Dust(80)),
            (30, rewards.Shards(freeGub, 12), rewards.Coins(400)),
            (35, rewards.Dust(40), rewards.Shards(paidGub, 20)),
            (35, rewards.Chest("Standard"), rewards.Gems(30)),
            (35, rewards.Shards(freeGub, 10), rewards.Chest("ArtefactsSmall")),
            (35, rewards.Coins(200), rewards.Shards(shardsOf, 30)),
            (35, rewards.Gems(15), rewards.Coins(500)),
            (35, rewards.Dust(60), rewards.Dust(120)),
            (35, rewards.Chest("Rare"), rewards.Gems(40)),
            (35, rewards.Coins(250), rewards.Shards(freeGub, 25)),
            (35, rewards.Shards(shardsOf, 20), rewards.Chest("Standard")),
            (35, rewards.Chest("ArtefactsSmall"), rewards.Coins(600)),
            (35, rewards.Gems(20), rewards.Shards(paidGub, 30)),
            (35, rewards.Chest("Standard"), rewards.Chest("Premium")),
            (35, rewards.Shards(shardsOf, 15), rewards.Shards(shardsOf, 30)),
            (35, rewards.Coins(250), rewards.Gems(30)),
            (35, rewards.Shards(freeGub, 12), rewards.Coins(500)),
            (40, rewards.Gems(15), rewards.Shards(paidGub, 25)),
            (40, rewards.Chest("Standard"), rewards.Dust(120)),
            (40, rewards.Coins(300), rewards.Chest("Rare")),
            (40, rewards.Shards(shardsOf, 20), rewards.Dust(100)),
            (40, rewards.Chest("ArtefactsSmall"), rewards.Shards(freeGub, 30)),
            (60, rewards.Coins(400), rewards.Dust(200)),
            (100, rewards.Shards(freeGub, 20), rewards.Gems(60)),
            (200, rewards.Chest("ArtefactsSmall"), rewards.Coins(1000)),
            (240, rewards.Chest("Rare"), rewards.Chest("ArtefactsPremium")),
            (280, rewards.Gems(30), rewards.Gems(80)),
            (320, rewards.Chest("Premium"), rewards.RandomGub(lastGub)),
        ];
        // By now all rewards of the steps are in the book, since this method is no iterator
        // itself; only the rows wait until somebody enumerates them.
        return Track(season, steps, rewards.Chest("Standard"), repeatedPoints: 150);
    }

    /// <summary>For developers, whose menu leads into it: every kind of reward within a few points. No player ever gets there.</summary>
    private static IEnumerable<GubPassRewards> TrialSeason(RewardBook rewards) => Track("GubPass1_Debug",
    [
        (0, "", ""),
        (5, rewards.Coins(100), rewards.Gems(20)),
        (5, rewards.Shards(GubRaceID.Origin, 10), rewards.Chest("Standard")),
        (5, rewards.Gub(GubRaceID.Splitter), rewards.Dust(40)),
        (5, rewards.Chest("ArtefactsSmall"), rewards.RandomGub(GubRarity.Epic)),
    ], rewards.Chest("Standard"), repeatedPoints: 10);

    /// <summary>
    /// Shared by the real seasons and the trial one. It yields a row for each step, in order, and
    /// then one more that can be repeated.
    /// </summary>
    private static IEnumerable<GubPassRewards> Track(string season, (int Points, string Free, string Paid)[] steps, string repeated, int repeatedPoints)
    {
        for (var i = 0; i < steps.Length; i++)
        {
            // For i = 3 in season_1 this gives the id season_1_3 with 40 points, gub_Splitter for
            // everybody and gub_Carnivorous for owners. The number is the place in the list, so a
            // step put in the middle changes the ids of all that follow.
            yield return new GubPassRewards
            {
                id = $"{season}_{i}", season = season, points = steps[i].Points, freeRewardId = steps[i].Free, paidRewardId = steps[i].Paid,
            };
        }
        // Comes last and gives only a free reward; the paid one is left at its default. Regular
        // seasons ask 150 points for it, the trial season 10.
        yield return new GubPassRewards { id = season + "_repeated", season = season, repeated = true, points = repeatedPoints, freeRewardId = repeated };
    }

    /// <summary>
    /// The replaced reward is also the id of the row, so a second replacement for the same reward
    /// would repeat an id. Ten shards of Origin, for instance, give the row shards_Origin_10, which
    /// leads to coins_100.
    /// </summary>
    private static GubPassFallback Fallback(string from, string to) => new() { id = from, rewardFrom = from, rewardTo = to };
}
