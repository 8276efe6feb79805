using QModules.GameConfiguration.ConfigLoader;
using QModules.GameConfiguration.SpecialTypes;

namespace Mirelo.Content;

/// <summary>The seasons of the pass: each step gives something to everybody and more to its owners.</summary>
internal static class PassSource
{
    public static void Fill(ConfigData config, RewardBook rewards)
    {
        config.gubPassRewards =
        [
            .. Season("season_1", rewards, GubRaceID.Origin, GubRaceID.Splitter, GubRaceID.Carnivorous, GubRarity.Epic),
            .. Season("season_2", rewards, GubRaceID.Turtle, GubRaceID.Blob, GubRaceID.Frog, GubRarity.Epic),
            .. Season("season_3", rewards, GubRaceID.Splitter, GubRaceID.Balloon, GubRaceID.Cactus, GubRarity.Legendary),
        ];
        config.gubPass =
        [
            new GubPass
            {
                id = "main",
                sequence = [.. config.gubPassRewards.Select(row => row.season).Distinct()],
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
        ];
    }

    private static IEnumerable<GubPassRewards> Season(
        string season, RewardBook rewards, GubRaceID shardsOf, GubRaceID freeGub, GubRaceID paidGub, GubRarity lastGub)
    {
        // The tutorial leads through the first three rewards: two for training and then a second creature.
        (int Points, string Free, string Paid)[] steps =
        [
            (0, "", ""),
            (20, rewards.Shards(shardsOf, 12), rewards.Gems(20)),
            (30, rewards.Shards(shardsOf, 25), rewards.Coins(300)),
            (40, rewards.Gub(freeGub), rewards.Gub(paidGub)),
            (60, rewards.Coins(200), rewards.Chest("Standard")),
            (80, rewards.Chest("Standard"), rewards.Shards(paidGub, 20)),
            (100, rewards.Energy(5), rewards.Coins(500)),
            (100, rewards.Shards(freeGub, 15), rewards.Gems(40)),
            (120, rewards.Coins(300), rewards.Chest("Rare")),
            (120, rewards.Gems(20), rewards.Shards(freeGub, 30)),
            (140, rewards.Chest("Rare"), rewards.Coins(800)),
            (140, rewards.Dust(60), rewards.Dust(150)),
            (160, rewards.Shards(shardsOf, 30), rewards.Chest("ArtefactsSmall")),
            (160, rewards.Coins(500), rewards.Gems(60)),
            (180, rewards.Chest("Standard"), rewards.Shards(paidGub, 40)),
            (180, rewards.Gems(30), rewards.Coins(1200)),
            (200, rewards.Dust(100), rewards.Chest("Premium")),
            (200, rewards.Shards(freeGub, 30), rewards.Dust(250)),
            (220, rewards.Coins(800), rewards.Gems(100)),
            (220, rewards.Chest("Rare"), rewards.Chest("ArtefactsPremium")),
            (250, rewards.Chest("Premium"), rewards.RandomGub(lastGub)),
        ];
        for (var i = 0; i < steps.Length; i++)
        {
            yield return new GubPassRewards
            {
                id = $"{season}_{i}", season = season, points = steps[i].Points, freeRewardId = steps[i].Free, paidRewardId = steps[i].Paid,
            };
        }
        yield return new GubPassRewards { id = season + "_repeated", season = season, repeated = true, points = 200, freeRewardId = rewards.Chest("Standard") };
    }

    private static GubPassFallback Fallback(string from, string to) => new() { id = from, rewardFrom = from, rewardTo = to };
}
