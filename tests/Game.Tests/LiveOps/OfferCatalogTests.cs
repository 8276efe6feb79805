/*
 * Holds the offers and contests of the game's own server against the client's resources, shop and
 * reward parsing, so that an entry the client can't show, sell or pay out fails here. Two helpers
 * give the prices: AskInShop finds the cheapest packs for an amount of currency, and
 * WorthInDollars rates a single reward. The remaining tests let a player live with the catalogue,
 * one through thirty days on the moved clock, the other until all Gubs are trained. The base
 * constructor has started the game before a test body runs, so settings and progress are there.
 */
using Mirelo.Content;
using QModules.Outside;

namespace Mirelo.Tests;

/// <summary>Everything that the game's own server announces must be of use to the game.</summary>
public class OfferCatalogTests : LiveOpsTest
{
    private static readonly GemProduct[] s_chests = [.. GemProduct.All.Where(product => product.Item.rewardType == RewardType.Gacha)];

    /// <summary>
    /// xUnit reads this without an instance, so before the constructor has started a game. Only the
    /// ids are handed over, and the test looks up the offer itself.
    /// </summary>
    public static TheoryData<string> Offers => new(OfferCatalog.All.Select(offer => offer.id));

    [Theory]
    [MemberData(nameof(Offers))]
    public void AnOfferNamesOnlyWhatIsThere(string id)
    {
        var offer = OfferCatalog.All.Single(offer => offer.id == id);
        var visuals = Resources.Require<OfferVisualSettings>("Settings/OfferVisualSettings");
        Assert.Contains(visuals.m_layoutSettings, layout => layout.layoutId == offer.layout);
        foreach (var isSmall in (bool[])[true, false])
            Assert.False(visuals.GetBackground(offer.background, isSmall, "")!.isDefault);
        foreach (var language in Localization.languages)
            foreach (var text in (OnlineLocalizedString[])[offer.title, offer.body])
                Assert.NotEqual("", text.GetLocalizedByLanguage(language.name));
        Assert.DoesNotContain(offer.conditions, condition => condition.GetConditionType() == OnlineOfferCondition.ConditionType.unknown);
        Assert.DoesNotContain(offer.first_time_triggers, trigger => trigger.GetTriggerType() == OnlineOfferTrigger.TriggerType.unknown);

        var product = Product.All.Single(product => product.Id == offer.product_id);
        Assert.True(product.IsOffer && product.Items.Length == 0, "Its own content would come on top");
        Assert.Contains(Resources.Require<StoreCatalogue>("Outside/StoreCatalogue").products, sold => sold.id == product.StoreId);
        // A chest counts as often as it is given, other rewards once whatever their amount: two
        // chests, 500 coins and 50 gems make 4.
        Assert.InRange(offer.content.Sum(thing => thing.id.StartsWith("gacha_", StringComparison.Ordinal) ? thing.amount : 1), 1, 5);
        Assert.All(offer.content, GivesSomething);
        Assert.False(OnlineReward.ToGameReward(offer.content).IsEmpty(), "An offer must hold something before it is decided which Gub it means");
        // One reward without a shop price, such as a Gub, is worth 0 here and takes the whole
        // offer out of the price check.
        if (offer.content.TrueForAll(thing => WorthInDollars(thing) > 0))
        {
            var coins = offer.content.FindAll(thing => thing.id == "coins");
            // What isn't coins is turned into gems at 100 to the dollar: a chest priced 250 is
            // worth 2.5 dollars, so 250 gems. Rounding removes the float error before the cast to
            // int cuts off the fraction.
            var gems = MathF.Round(100 * offer.content.Except(coins).Sum(WorthInDollars));
            var price = AskInShop(CurrencyType.Hard, (int)gems) + AskInShop(CurrencyType.Soft, coins.Sum(thing => thing.amount));
            // The label is a multiple of the price: with a label of 3 on a product for 5 dollars,
            // the shop must ask at least 15.
            Assert.True(price >= offer.value_label * product.Dollars, $"The shop asks {price} dollars for it");
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void EveryPrizeOfAContestIsSomething()
    {
        // The list keeps hold of the same cups, since ParseTimes has to run on them before their
        // start and end are read.
        var cups = Cups.Around(Now).ToList();
        Assert.All(cups.SelectMany(cup => cup.rewards).Select(tier => tier.reward), GivesSomething);
        Assert.Equal([.. cups.Select(cup => cup.rewards[0].position)], cups.Select(_ => 1));
        Assert.All(cups, cup => Assert.True(cup.ParseTimes() && cup.GetEndTime() > cup.GetStartTime()));
        Assert.Contains(cups, cup => cup.GetStartTime() > Now);
        // The next start of somebody who was away gives the result of the one he played in.
        for (var day = Now; day < Now.AddDays(7); day += TimeSpan.FromDays(1))
            Assert.Contains(Cups.Around(day), cup => cup.ParseTimes() && cup.GetEndTime() < day.AddDays(-30));
        // Brought into the form of the cups' prizes, so that both pass the same checks. The sort
        // below keeps equals in their order: worths of 5, 2, 2, 0 pass, while 5, 0, 2 fail.
        List<OnlineReward> own = [.. Settings.data.localLeaderboardsRewards.Select(row => new OnlineReward { id = row.rewardId, amount = row.rewardCount })];
        Assert.All(own, GivesSomething);
        // Nobody shall wish to have come in later.
        Assert.All([own, .. cups.Select(cup => cup.rewards.ConvertAll(tier => tier.reward!))], prizes => Assert.Equal(prizes.OrderByDescending(WorthInDollars), prizes));
    }

    /// <summary>Ten matches a day, every other one won.</summary>
    [Fact]
    public void AFirstMonthBringsSomethingNewAllTheTime()
    {
        OnlineController.Instance.m_currentConfig!.m_offers = [.. OfferCatalog.All];
        OffersManager.Instance.Init();
        // Nothing drives the coroutine here, so one MoveNext runs it by hand up to its first
        // yield, by which the offers must be taken over.
        OffersManager.Instance.UpdateConfigRoutine().MoveNext();
        var document = Hub.PlayerProgress.PlayerProgressData;
        var known = new HashSet<string>();
        var daysWithout = 0;
        for (var day = 1; day <= 30; day++)
        {
            for (var match = 0; match < 10; match++)
            {
                document.totalMatches++;
                document.totalWonMatches += match % 2;
                // Ten steps of 2.4 hours make exactly one day. Clock and counters move before the
                // event, because the manager judges the offers when it hears of the match.
                Now += TimeSpan.FromHours(2.4);
                EventManager.Instance.Raise(new MatchPlayed());
            }
            // Looked at once a day, after the tenth match: an offer that comes and goes between
            // two looks counts neither as known nor as shown.
            var shown = OfferCatalog.All.Where(offer => OffersManager.Instance.IsAValidOffer(offer.id)).Select(offer => offer.id).ToList();
            known.UnionWith(shown);
            daysWithout += shown.Count == 0 ? 1 : 0;
        }
        Assert.InRange(known.Count, 5, 12);
        Assert.InRange(daysWithout, 0, 5);
    }

    /// <summary>Whose Gubs are all trained has no use for coins, and has seen the last island.</summary>
    [Fact]
    public void WhoHasEverythingIsSoldNothingForTheWayThere()
    {
        // Asked directly, past the manager, so that cooldowns, triggers and places taken by other
        // offers have no say.
        var judge = new SmartOfferConditionsLogic();
        Hub.PlayerProgress.PlayerProgressData.analyticsData.maxPurchase = 100;
        Assert.Equal(["far_traveller", "coin_rain"], OfferedForTheWay());
        foreach (var race in Hub.GubsData.GetGubsIDs())
            while (!Hub.PlayerProgress.IsGubAtMaxLevel(race))
                Hub.PlayerProgress.UpgradeGubLevel(race, "", sendVisualEvent: false);
        Assert.Empty(OfferedForTheWay());

        List<string> OfferedForTheWay() => [.. OfferCatalog.All.Where(offer => offer.id is "far_traveller" or "coin_rain" && offer.conditions.TrueForAll(judge.IsConditionAccomplished)).Select(offer => offer.id)];
    }

    private static void GivesSomething(OnlineReward thing)
    {
        if (thing.id.StartsWith("gacha_", StringComparison.Ordinal))
            Assert.All(thing.ToGameReward().gachas, chest => Assert.Contains(Settings.data.gachas, row => row.gachaName == chest));
        // Names one Gub and one artefact as already decided, so that rewards which leave the
        // choice open can be converted too.
        var decided = thing.ToGameReward([GubRaceID.Bee], ["Levitate"]);
        Assert.False(decided.IsEmpty() && !thing.id.StartsWith("shards_offered_", StringComparison.Ordinal), thing.ToString());
    }

    /// <summary>The dollars for the cheapest packs that hold as much.</summary>
    private static decimal AskInShop(CurrencyType currency, int amount)
    {
        // Only products with a single item, of the wanted currency, count as packs; bundles are
        // left out.
        var packs = Product.All.Where(product => product.Items is [{ rewardType: RewardType.Currency } pack] && pack.currencyType == currency).ToList();
        // The entry at n is the least money for at least n. With packs of 100 for 1 dollar and 500
        // for 4, 450 costs 4: the big pack alone beats 1 plus the 4 for the remaining 350. A pack
        // may hold more than is needed, hence the floor at 0.
        var least = new decimal[amount + 1];
        for (var i = 1; i <= amount; i++)
            least[i] = packs.Min(pack => pack.Dollars + least[Math.Max(0, i - pack.Items[0].currencyAmount)]);
        return least[amount];
    }

    /// <summary>By the prices of the shop; 0 for what it doesn't sell.</summary>
    private static float WorthInDollars(OnlineReward thing) => thing.amount / 100f * thing.id switch
    {
        "gems" => 1,
        "coins" => 1 / 30f,
        "gacha_championship" => 500,
        _ => s_chests.FirstOrDefault(chest => "gacha_" + chest.Item.gachaId.ToLowerInvariant() == thing.id)?.Price ?? 0,
    };
}
