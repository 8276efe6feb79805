/*
 * Exercises a reward bundle from its contents to the player's progress: merging, splitting,
 * scaling, comparing, checking, resolving and applying. Bundles are built in place, and the tests
 * that need a player work on the progress, wallet and document that the base class offers. A
 * bundle may hold open choices, such as a random gub of some rarity or shards for whichever gub is
 * given. Resolve turns these into concrete gubs and shards, which is why several tests look at a
 * bundle before or after that step.
 */
using static Mirelo.Reward.RewardAvailabilityStatus;

namespace Mirelo.Tests;

public class RewardTests : ProgressTest
{
    [Fact]
    public void BundlesAreMergedSplitAndPutInOrder()
    {
        // Amounts of one kind add up, so Soft becomes 100 + 50 = 150. The Frog that is in two
        // bundles comes out as one gub, while the gacha "A" stays twice, because two boxes can be
        // opened but a gub is owned once.
        List<Reward> group =
        [
            new() { currencies = { [CurrencyType.Soft] = 100 }, gubs = { GubRaceID.Frog }, gachas = { "A" } },
            new() { currencies = { [CurrencyType.Soft] = 50, [CurrencyType.LeaderboardToken] = 3 }, energy = 2, gubs = { GubRaceID.Frog } },
            new() { shards = { [GubRaceID.Bee] = 7 }, trophies = 30, gachas = { "A" }, shardsForGubGiven = 4 },
        ];
        var pieces = Reward.GroupAndSort(group, resolve: false);
        Assert.Equal(
            ["3 LeaderboardToken", "150 Soft", "2 energy", "30 trophies", "7 Bee shards", "Frog gub", "4 shards for gub given", "A gacha", "A gacha"],
            pieces.Select(piece => piece.GetString()));
        // One of the nine pieces is not for display, so the list to give and the list to show
        // differ in length.
        Assert.Equal(8, pieces.Count(piece => piece.CanDisplay()));
        // The first two bundles still hold their own Frog here, so the grouping above must not
        // have moved gubs out of the bundles it was handed.
        Assert.Equal(2, Reward.ClearGachas(group).Count(reward => reward.gubs.Count > 0));
    }

    /// <summary>
    /// Halves go to the even neighbour: 5 * 0.5 = 2.5 gives 2, 7 * 0.5 = 3.5 gives 4, and 3 * 1.5 =
    /// 4.5 gives 4. Rounding away from zero would give 3 and 5 in the first and fourth rows.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 5, 2)]
    [InlineData(0.5f, 7, 4)]
    [InlineData(0.5f, -3, -2)]
    [InlineData(1.5f, 3, 4)]
    [InlineData(1.5f, 5, 8)]
    public void AmountsAreScaledToTheEvenNumber(float by, int amount, int expected)
    {
        var reward = new Reward { shards = { [GubRaceID.Bee] = amount }, currencies = { [CurrencyType.Soft] = amount }, trophies = amount };
        reward.Multiply(by);
        Assert.Equal((expected, expected, expected), (reward.shards[GubRaceID.Bee], reward.GetCurrency(CurrencyType.Soft), reward.trophies));
    }

    [Fact]
    public void NothingIsNothingEvenWithKeys()
    {
        // Keys with a zero amount are still entries in the dictionaries, so emptiness has to be
        // judged by amounts and not by counting keys. Splitting such a bundle still yields one
        // piece rather than an empty list.
        var nothing = new Reward { currencies = { [CurrencyType.Soft] = 0 }, shards = { [GubRaceID.Frog] = 0 } };
        Assert.True(nothing.IsEmpty());
        Assert.Single(nothing.SplitSorted());
        Assert.Equal(("none", true), (new Reward().GetString(), new Reward().GetAnalyticsBundle().IsEmpty()));
    }

    /// <summary>
    /// The ratio is the other amount divided by the own one, as in 300 / 100 = 3 or 3 / 2 = 1.5.
    /// Gubs and shards match across races, but currencies and gachas must be the same one. With an
    /// empty bundle on either side there is no match, and the ratio is 0.
    /// </summary>
    public static TheoryData<Reward, Reward, bool, float> Pairs => new()
    {
        { Coins(100), Coins(300), true, 3 },
        { Coins(100), new() { currencies = { [CurrencyType.Hard] = 5 } }, false, 0 },
        { Coins(100), new(), false, 0 },
        { new() { gubs = { GubRaceID.Frog } }, new() { gubs = { GubRaceID.Bee } }, true, 1 },
        { new() { gachas = { "A" } }, new() { gachas = { "B" } }, false, 0 },
        { new() { energy = 2 }, new() { energy = 3 }, true, 1.5f },
        { new(), new() { trophies = -3 }, false, 0 },
        { new() { shards = { [GubRaceID.Bee] = 2 } }, new() { shards = { [GubRaceID.Frog] = 4 } }, true, 2 },
        { new() { shardsForArtefactGiven = 2 }, new() { shardsForArtefactGiven = 4 }, true, 2 },
    };

    [Theory]
    [MemberData(nameof(Pairs))]
    public void BundlesAreComparedByTheirKind(Reward reward, Reward other, bool same, float ratio)
    {
        var result = reward.IsSameType(other);
        Assert.Equal((same, ratio), (result.sameType, result.ratio));
    }

    /// <summary>
    /// Some rows fix which check wins. Origin together with tokens reports the owned gub and not
    /// the inactive leaderboard. Shards pass if their gub or artefact is in the same bundle. Zero
    /// shards for a missing gub are still refused, whereas zero leaderboard tokens are accepted.
    /// </summary>
    public static TheoryData<Reward, Reward.RewardAvailabilityStatus> Gifts => new()
    {
        { new() { gubs = { GubRaceID.Frog }, shards = { [GubRaceID.Frog] = 30 } }, CAN_GIVE },
        { new() { shards = { [GubRaceID.Frog] = 0 } }, SHARDS_FOR_MISSING_GUB },
        { new() { gubs = { GubRaceID.Origin }, currencies = { [CurrencyType.LeaderboardToken] = 5 } }, GUB_OWNED },
        { new() { randomGubsOfRarity = { GubRarity.Legendary } }, GUB_OWNED },
        { new() { randomGubsOfRarity = { GubRarity.Rare } }, CAN_GIVE },
        { new() { currencies = { [CurrencyType.LeaderboardToken] = 5 } }, TOKENS_FOR_INACTIVE_LEADERBOARD },
        { new() { currencies = { [CurrencyType.LeaderboardToken] = 0 } }, CAN_GIVE },
        { new() { artefactIds = { "A" }, artefactShards = { ["A"] = 5 } }, CAN_GIVE },
        { new() { artefactIds = { "P" } }, ARTEFACT_OWNED },
        { new() { artefactShards = { ["A"] = 5 } }, SHARDS_FOR_MISSING_ARTEFACT },
    };

    [Theory]
    [MemberData(nameof(Gifts))]
    public void WhatCannotBeGivenIsFoundBefore(Reward gift, Reward.RewardAvailabilityStatus expected)
    {
        // Artefact gifts are asked about twice, first while the feature is still locked. This has
        // to come before the tutorial step is set below, which opens it.
        if (gift.artefactIds.Count + gift.artefactShards.Count > 0)
            Assert.Equal(ARTEFACT_FEATURE_LOCKED, gift.CanGiveFullReward());
        Document.artefacts.completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.CanShortcut;
        ArtefactManager.Instance.UnlockArtefact("P", "");
        Assert.Equal(expected, gift.CanGiveFullReward());
    }

    [Fact]
    public void OpenChoicesAreMadeAmongWhatThePlayerLacks()
    {
        // Two Common gubs are asked for but one Frog results, and the Legendary wish adds nothing:
        // what cannot be filled is dropped without a duplicate. The 10 open shards then go to the
        // Frog that was just chosen.
        var reward = new Reward { randomGubsOfRarity = { GubRarity.Common, GubRarity.Common, GubRarity.Legendary }, shardsForGubGiven = 10 };
        reward.Resolve(null);
        Assert.Equal([GubRaceID.Frog], reward.gubs);
        Assert.Equal([new(GubRaceID.Frog, 10)], reward.shards);
        Assert.Equal((0, 0), (reward.shardsForGubGiven, reward.randomGubsOfRarity.Count));

        var shards = new Reward { shardsForGubGiven = 10, shardsForArtefactGiven = 3 };
        // This bundle has no gub of its own, so the shards go to the Bee found in the second of
        // the accompanying bundles. No artefact is found anywhere, which logs exactly one error
        // instead of throwing.
        shards.Resolve([new Reward(), new Reward { gubs = { GubRaceID.Bee } }]);
        Assert.Equal(10, shards.shards[GubRaceID.Bee]);
        Assert.Contains("can't give shards to given artefact", Assert.Single(Errors));
        Assert.True(shards.CanDisplay());
    }

    [Fact]
    public void SurprisesFromSeveralBundlesAreAsManyGubs()
    {
        // A second Common gub is needed, or two surprises could not give two different ones. The
        // changed rarity counts only once UseTheConfig has run.
        Config.gubs[1].rarity = "Common";
        UseTheConfig();
        var given = Reward.GroupAndSort([Surprise(), Surprise(), new() { shardsForGubGiven = 10 }], resolve: true);
        Assert.Equal([GubRaceID.Virus, GubRaceID.Frog], given.SelectMany(reward => reward.gubs));
        // The 10 shards are handed out once in total, not once for each gub given.
        Assert.Equal(10, given.Sum(reward => reward.shards.Values.Sum()));

        static Reward Surprise() => new() { randomGubsOfRarity = { GubRarity.Common } };
    }

    [Fact]
    public void AllOfABundleReachesThePlayer()
    {
        Document.artefacts.completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.CanShortcut;
        Frame();
        new Reward
        {
            currencies = { [CurrencyType.Soft] = 100 }, shards = { [GubRaceID.Frog] = 7 }, gubs = { GubRaceID.Frog }, trophies = 4,
            artefactIds = { "A" }, artefactShards = { ["A"] = 6 }, randomGubsOfRarity = { GubRarity.Rare },
        }.Apply("r", "t", "", sendVisualEvent: false);
        Restart();

        // A gub that was just given starts at level 0. The trophies are found as mastery points of
        // Origin, not of the Frog in the bundle.
        Assert.Equal((100, 7, 0, 4), (Wallet.GetStoredAmount(CurrencyType.Soft), Progress.GetGubShardCount(GubRaceID.Frog),
            Progress.GetGubLevel(GubRaceID.Frog), Progress.GetGubMasteryPoints(GubRaceID.Origin)));
        // The bundle went in without a call to Resolve here, and Virus is still locked in spite of
        // the wish for a Rare gub.
        Assert.Equal((true, 6, false), (ArtefactManager.Instance.IsArtefactUnlocked("A"), ArtefactShardManager.GetShards("A"),
            Progress.IsGubUnlocked(GubRaceID.Virus)));
    }

    private static Reward Coins(int amount) => new() { currencies = { [CurrencyType.Soft] = amount } };
}
