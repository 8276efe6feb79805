/*
 * Checks how lists of offer entries, each an id and an amount, are turned into one Reward, and
 * when two such lists count as equal. Translate and Entry build the lists, and the tests compare
 * the result field by field. Two cases need more than the entries themselves: shards for an
 * offered Gub depend on which Gubs the offer gives, and random shards depend on the player's
 * progress in Hub.
 */
namespace Mirelo.Tests;

public class OnlineRewardTests : LiveOpsTest
{
    [Fact]
    public void EachIdBecomesWhatItNames()
    {
        // The amount works differently by kind: gacha_premium with 2 gives two chests and
        // gacha_standard with 0 none, while gub_cactus with 7 still gives one Gub. Both magic ids
        // add up in one currency, 5 + 5 = 10. Unknown and empty ids pass without an exception.
        var reward = Translate(("gub_cactus", 7), ("gacha_premium", 2), ("gacha_standard", 0), ("gacha_MyOwn", 1), ("magic_dust", 5), ("magic_currency", 5),
            ("artefact_shards_Levitate", 3), ("artefact_Levitate", 3), ("shards_gub_frog", 4), ("gub_rand_epic", 1), ("nonsense", 9), ("", 1));
        Assert.Equal([GubRaceID.Cactus], reward.gubs);
        Assert.Equal(["Premium", "Premium", "MyOwn"], reward.gachas);
        Assert.Equal(10, reward.GetCurrency(CurrencyType.MagicCurrency));
        Assert.Equal((3, 4), (reward.artefactShards["Levitate"], reward.shards[GubRaceID.Frog]));
        Assert.Equal(["Levitate"], reward.artefactIds);
        Assert.Equal([GubRarity.Epic], reward.randomGubsOfRarity);
    }

    [Fact]
    public void OfferedShardsBelongToWhatTheOfferGives()
    {
        List<OnlineReward> content = [Entry("shards_offered_gub", 10), Entry("gub_spec_epic", 1), Entry("gub_spec_rare", 1)];
        var decided = OnlineReward.ToGameReward(content, [GubRaceID.Bee, GubRaceID.Frog]);
        Assert.Equal([GubRaceID.Bee, GubRaceID.Frog], decided.gubs);
        Assert.Equal(10, decided.shards[GubRaceID.Bee]);
        Assert.Equal(10, OnlineReward.ToGameReward(content).shardsForGubGiven);
        Assert.True(content[0].ToGameReward().IsEmpty());
    }

    [Fact]
    public void ShardsThatNobodyCanUseAreNotGiven()
    {
        // With 100000 shards each, no unlocked Gub has a level left that needs more.
        foreach (var race in Hub.GubsData.GetGubsIDs().Where(Hub.PlayerProgress.IsGubUnlocked))
            Hub.PlayerProgress.GetGubProgress(race)!.shards = 100000;
        Assert.True(Translate(("shards_gub_random", 10), ("shards_random_artefact", 10)).IsEmpty());
    }

    /// <summary>
    /// The order of the arguments matters: a zero entry in the first list is ignored, but in the
    /// second it makes the answer false.
    /// </summary>
    [Theory]
    [InlineData("coins:50 coins:50", "coins:100", true)]
    [InlineData("coins:100 gems:0", "coins:100", true)]
    [InlineData("coins:100", "coins:100 gems:0", false)]
    [InlineData("coins:200", "coins:100", false)]
    public void TheSameIsWhatGivesTheSame(string one, string other, bool expected)
    {
        Assert.Equal(expected, OnlineReward.AreRewardsTheSame(Read(one), Read(other)));

        static List<OnlineReward> Read(string text) => [.. text.Split(' ').Select(entry => entry.Split(':')).Select(parts => Entry(parts[0], int.Parse(parts[1])))];
    }

    private static Reward Translate(params (string Id, int Amount)[] entries) =>
        OnlineReward.ToGameReward([.. entries.Select(entry => Entry(entry.Id, entry.Amount))]);

    private static OnlineReward Entry(string id, int amount) => new() { id = id, amount = amount };
}
