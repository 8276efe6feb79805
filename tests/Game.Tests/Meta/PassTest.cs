/*
 * Sets up a small pass for the tests that derive from it: rewards, two seasons, their rules and a
 * clock that the tests set. The constructor fills Config, which a test may still change before it
 * calls Begin to load the pass and start the season timer. Points and Pass then reach the balance
 * and the stored state.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

/// <summary>Seasons A and B of seven days with checkpoints at 0, 100, 250 and 500 points, then a gem for each 300 more.</summary>
public abstract class PassTest : ProgressTest
{
    /// <summary>
    /// Seven days in seconds: 7 * 24 * 3600.
    /// </summary>
    protected const long Week = 604800;

    internal readonly HandClock Clock = new(new DateTime(2030, 5, 4, 9, 0, 0));

    protected PassTest()
    {
        Time.Device = Clock;
        Config.rewards =
        [
            Money("coins", CurrencyType.Soft, 100), Money("gem", CurrencyType.Hard, 1), Money("gems", CurrencyType.Hard, 10),
            new Rewards { id = "origin", gubs = ["Origin"] }, new Rewards { id = "virus shards", gubShards = [new() { gubRace = GubRaceID.Virus, amount = 25 }] },
            new Rewards { id = "ten shards", gubShards = [new() { gubRace = GubRaceID.Origin, amount = 10 }] },
            new Rewards { id = "chests", gachas = ["Box", "Box"] },
        ];
        // Points are steps from the checkpoint before: 0, 100, 150 and 250 add up to 0, 100, 250
        // and 500.
        Config.gubPassRewards =
        [
            .. new[] { "A", "B" }.SelectMany(season => new[]
            {
                Row(season, 0), Row(season, 100, "coins", "gems"), Row(season, 150, "virus shards", "origin"), Row(season, 250),
                new GubPassRewards { season = season, repeated = true, points = 300, freeRewardId = "gem" },
            }),
        ];
        Config.gubPass =
        [
            new GubPass
            {
                sequence = ["A", "B"], lengthSeconds = new(Week), inAppId = "gubpass", seasonMatchesBeforeGubpassAppearance = 3, showGubPassEverySeason = true,
                gubpassForcedPopupShownLimit = 2, gubpassPopupShowMatchFrame = 5,
            },
        ];
        // The first entry works as a rate whatever the race: ten shards for 100 coins make 250 of
        // 25 Virus shards.
        Config.gubPassFallback = [new GubPassFallback { rewardFrom = "ten shards", rewardTo = "coins" }, new GubPassFallback { rewardFrom = "origin", rewardTo = "coins" }];
    }

    /// <summary>
    /// Replaces the balance instead of adding to it, so a lower value stands for spending.
    /// </summary>
    protected static int Points { set => Wallet.SetBalance(CurrencyType.BattlePoint, value); }

    protected static GubPassStoredValues Pass => Document.gubPassStoredValues;

    protected void Begin()
    {
        GubPassFullConfig.Initialize();
        GubPassSeasonManager.Instance.InitializeSeasonTimer();
        Frame();
    }

    protected static GubPassRewards Row(string season, int points, string free = "", string paid = "") =>
        new() { season = season, points = points, freeRewardId = free, paidRewardId = paid };

    private static Rewards Money(string id, CurrencyType type, int amount) => new() { id = id, currency = [new Currency { type = type, amount = amount }] };
}
