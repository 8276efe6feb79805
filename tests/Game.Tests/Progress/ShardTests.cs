/*
 * Follows gub shards through ShardManager: how many a gub keeps, what the surplus turns into and
 * which gubs may be given any. Origin is the owned gub under test, and Frog is one the player
 * lacks.
 */
using static Mirelo.Reward.RewardAvailabilityStatus;

namespace Mirelo.Tests;

public class ShardTests : ProgressTest
{
    private const GubRaceID Race = GubRaceID.Origin;

    // The remaining levels cost 30 shards.
    [Theory]
    [InlineData(5, 20, 25, 20, 0)]
    [InlineData(20, 25, 30, 10, 150)]
    [InlineData(40, 5, 30, -10, 150)]
    public void ShardsBeyondTheLastLevelBecomeCoins(int held, int received, int expected, int told, int coins)
    {
        // 20 + 25 = 45 is 15 above the 30 still needed, and those become 150 coins, 10 for each.
        // Starting from 40, the gub ends at 30, so listeners are told -10.
        Progress.AddShards(Race, held);
        ListenTo<ShardsAmountChanged>();
        ShardManager.AddGubShards(Race, received, "test");

        Assert.Equal((expected, coins), (ShardManager.GetGubShards(Race), Wallet.GetStoredAmount(CurrencyType.Soft)));
        Assert.Equal(told, ((ShardsAmountChanged)Assert.Single(Raised)).count);
    }

    [Fact]
    public void OnlyGubsThatStillGrowTakeShards()
    {
        Assert.Equal((CAN_GIVE, SHARDS_FOR_MISSING_GUB), (ShardManager.CanGiveShardsToPlayer(Race), ShardManager.CanGiveShardsToPlayer(GubRaceID.Frog)));
        ShardManager.AddGubShards(GubRaceID.Frog, 12, ""); // may be collected all the same
        Assert.Equal(12, ShardManager.GetTotalShardsEarnt(GubRaceID.Frog));

        Progress.GetGubProgress(Race)!.gubLevel = 5; // there were more levels once
        Assert.Equal(SHARDS_FOR_MAX_LVL_GUB, ShardManager.CanGiveShardsToPlayer(Race));
        Progress.GetGubProgress(Race)!.gubLevel = 2;
        Assert.Equal(SHARDS_FOR_MAX_LVL_GUB, ShardManager.CanGiveShardsToPlayer(Race));
        // At the last level nothing more fits, and the 30 spent on levels still count as earned.
        Assert.Equal((0, 30), (ShardManager.GetMaxShardGubCarReceive(Race), ShardManager.GetTotalShardsEarnt(Race)));
    }
}
