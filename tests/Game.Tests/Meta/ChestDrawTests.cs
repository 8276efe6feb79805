/*
 * Checks what a chest gives and what its list of contents says, using small pools made of config
 * rows. AddPool and Item write the rows, GachaSettings.Initialize turns them into settings, and
 * Open returns the results. PoolManager keeps counters for each pool id, on which laid-out
 * openings and growing luck depend. Things that the player can't use are turned into coins at the
 * rate of their kind, and several tests follow that arithmetic.
 */
namespace Mirelo.Tests;

public class ChestDrawTests : ChestTest
{
    [Fact]
    public void TheFirstOpeningsAreLaidOutAndThenItemsAreDrawn()
    {
        // Items with the same pull come together, and the pulls are taken in order without waiting
        // for gaps: pull 1 gives 1 + 2 = 3 coins, then pull 5 is already the second opening. The
        // third one draws. Its lower bound of 3 wins over the upper bound of 1, so 3 x 100 = 300.
        AddPool("p", 3, 1, Item("Currency_Hard", 7, pull: 5), Item("Currency_Soft", 1, pull: 1), Item("Currency_Soft", 2, pull: 1), Item("Currency_Soft", 100));
        Assert.Equal([3], Open().rewards.Select(reward => reward.GetCurrency(CurrencyType.Soft)));
        Assert.Equal(7, Assert.Single(Open().rewards).GetCurrency(CurrencyType.Hard));
        Assert.Equal(300, Assert.Single(Open().rewards).GetCurrency(CurrencyType.Soft));
        var pool = PoolManager.GetStoredPoolSettings("p")!;
        // Six items came out in three openings (2 + 1 + 3), but the draw counters stand at 3, not
        // at 6.
        Assert.Equal((3, 3, 3), (pool.numberOfOpens, pool.numberOfDraws, pool.numberOfDrawsSinceLastLuckyItem));
        Assert.Equal(3, Document.gachaProgress.totalChestsOpened);
    }

    [Fact]
    public void LuckGrowsUntilSomethingLuckyComes()
    {
        // The flags are set on the rows before Initialize reads them.
        AddPool("p", 1, 1, Item("Currency_Soft", id: "A"), Item("Currency_Soft", id: "B"), Item("Currency_Soft", id: "C"));
        (Config.gachaPoolItems[0].isLucky, Config.gachaPoolItems[1].isLucky) = (1, 0.5f);
        GachaSettings.Initialize();
        var pool = GachaSettings.GetGachaSettings("Box")!.poolSettingsList[0].poolSettings;
        var stored = PoolManager.GetStoredPoolSettings("p")!;
        stored.numberOfDrawsSinceLastLuckyItem = 4;
        var weights = PoolManager.GetUpdatedPoolWeights(pool, GachaSettings.GetGachaItemSettings()!, new())!.weightDictionary;
        // After 4 draws without luck, full luck adds 20 to the weight of 10, half luck adds 10,
        // and C without luck keeps its 10.
        Assert.Equal([("A", 30), ("B", 20), ("C", 10)], weights.Select(entry => (entry.Key, entry.Value)));
        // An item without luck raises the counter from 4 to 5, and a lucky one sets it back to 0.
        PoolManager.OnItemDrawnFromPool(pool, "p", "C");
        Assert.Equal(5, stored.numberOfDrawsSinceLastLuckyItem);
        PoolManager.OnItemDrawnFromPool(pool, "p", "A");
        Assert.Equal(0, stored.numberOfDrawsSinceLastLuckyItem);
    }

    [Fact]
    public void WhatComesOnlyOnceIsNotDrawnAgainFromAnyPool()
    {
        Rules("Gub").repeatable = false;
        AddPool("first", 1, 1, Item("Gub", pull: 1));
        // The weight of 1000 would make a second Gub nearly certain if it could still be drawn. As
        // it can't, both draws give 5 coins, 10 together.
        AddPool("second", 2, 2, Item("Gub", weight: 1000), Item("Currency_Soft", 5));
        var results = Open();
        Assert.Equal(1, results.rewards.Sum(reward => reward.gubs.Count));
        Assert.Equal(10, results.rewards.Sum(reward => reward.GetCurrency(CurrencyType.Soft)));
    }

    // What the player can't use becomes coins; a rate of 2.5 is rounded the way of its kind.
    [Theory]
    [InlineData("Energy", 5, 10f, "3 energy, 20 coins")]
    [InlineData("SpecificGub", 1, 2.5f, "2 coins")]
    [InlineData("Gub", 1, 2.5f, "3 coins")]
    [InlineData("SpecificShard", 40, 10f, "30 shards, 100 coins")]
    [InlineData("ArtefactShard", 4, 10f, "40 coins")]
    public void WhatCannotBeUsedBecomesCoins(string kind, int amount, float rate, string expected)
    {
        Rules(kind).conversionRate = rate;
        // Three energy are missing, so of 5 found 3 fit and 2 x 10 = 20 coins are paid. In the
        // same way 30 of 40 shards are usable and the other 10 bring 100 coins.
        EnergyManager.Instance.SpendEnergy(3);
        // The Gub to be drawn is made a duplicate here, so that it has to be converted.
        if (kind == "Gub")
            Progress.UnlockGub(GubRaceID.Frog, "", false);
        AddPool("p", 1, 1, Item(kind, amount, race: "Origin"));
        var results = Open();
        var all = new Reward();
        results.rewards.ForEach(all.MergeWith);
        var parts = new List<string>();
        if (all.energy > 0)
            parts.Add($"{all.energy} energy");
        if (all.shards.Count > 0)
            parts.Add($"{all.shards[GubRaceID.Origin]} shards");
        parts.Add($"{all.GetCurrency(CurrencyType.Soft)} coins");
        Assert.Equal(expected, string.Join(", ", parts));
        // No pool here holds coins of its own, so the coins received must equal the converted
        // total.
        Assert.Equal(all.GetCurrency(CurrencyType.Soft), results.GetAllConvertedSoft());
    }

    [Fact]
    public void TwoFindsForOneArtefactShareWhatItCanStillUse()
    {
        ArtefactManager.Instance.UnlockArtefact("A", "");
        AddPool("p", 2, 2, Item("ArtefactShard", 10));
        var results = Open();
        // Two finds of 10 make 20 shards, of which A can use 15. The second find has to count the
        // first: 5 x 10 = 50 coins for the rest.
        Assert.Equal((15, 50), (results.rewards.Sum(reward => reward.artefactShards.GetValueOrDefault("A")), results.convertedArtefactShards));
    }

    [Fact]
    public void ShardsGoToAnArtefactThatTheChestHasNotFilledYet()
    {
        new Reward { artefactIds = ["A", "P"] }.Apply("", "", "", sendVisualEvent: false);
        AddPool("p", 2, 2, Item("ArtefactShard", 15));
        // A can use 15 shards and P 10. Whichever comes first, the second draw must go to the
        // other one to reach 25. Ten chests are opened because a single one could get there by
        // luck.
        for (var chest = 0; chest < 10; chest++)
            Assert.Equal(15 + 10, Open().rewards.Sum(reward => reward.artefactShards.Values.Sum()));
    }

    [Fact]
    public void RowsThatDisagreeAreReportedAndTheFirstCounts()
    {
        // Three rows describe the same chest. A multiplier of 0 counts as not given, so the second
        // row's 2 is the first value, and 2.001 is reported as a contradiction. The repeated item
        // id gets a suffix so that both items stay in the pool.
        AddPool("p", 0, 0, Item("AnyGub"), Item("AnyGub"));
        AddPool("p", 0, 0);
        AddPool("p", 0, 0);
        (Config.gachas[0].multiplier, Config.gachas[1].multiplier, Config.gachas[2].multiplier) = (0, 2, 2.001f);
        Config.gachas.ToList().ForEach(row => row.title = "");
        GachaSettings.Initialize();
        var chest = GachaSettings.GetGachaSettings("Box")!;
        Assert.Equal((2f, "MRL_STR_CHEST_NAME_STANDARD"), (chest.multiplier, chest.titleStringId));
        Assert.Equal(["AnyGub", "AnyGub_1"], chest.poolSettingsList[0].poolSettings.GetPoolItems().Select(item => item.itemId));
        Assert.Contains(Errors, line => line.Contains("Multiplier of gacha 'Box' has several different values: 2 & 2.001!"));
        Assert.Contains(Errors, line => line.Contains("Title string ID of gacha 'Box' was not specified!"));
    }

    [Fact]
    public void TheListOfContentsTellsAmountsAndChances()
    {
        Config.gachaPoolItems = [];
        Rules("Currency_Soft").scalable = true;
        // The two numbers are the fewest and the most draws. Together with pool q, which gives
        // exactly one, the chest holds 1 + 1 = 2 to 3 + 1 = 4 items.
        AddPool("p", 1, 3, Item("Gub", weight: 1), Item("Currency_Soft", weight: 2));
        (Config.gachaPoolItems[1].min, Config.gachaPoolItems[1].max) = (10, 20);
        AddPool("q", 1, 1, Item("Energy", 7));
        foreach (var row in Config.gachas)
            row.multiplier = 1.5f;
        GachaSettings.Initialize();
        var info = GachaManager.GetGachaInfo("Box")!;
        Assert.Equal((2, 4), (info.minItemsCount, info.maxItemsCount));
        // The indices below rely on this order: energy, then coins, then the Gub.
        info.itemsData.Sort(GachaInfoPopup.CompareRewardInfo);
        var lines = info.itemsData.ConvertAll(item => GachaInfoPopup.GetItemString(item, info.countMultiplier, GachaSettings.GetGachaItemSettings()));
        // The chest's multiplier doesn't count for energy.
        Assert.Contains(" 7 ", lines[0]);
        // One draw gives 10 to 20 coins, times 1.5 makes 15 to 30. The upper end is for all three
        // draws, 3 x 30 = 90. The weight of 2 out of 3 is the 66.67 percent.
        Assert.Contains("15-90", lines[1]);
        Assert.Contains("66.67", lines[1]);
        Assert.Contains("33.33", lines[2]);
    }
}
