/*
 * Checks which event names and parameters come out of calls to AnalyticsController. The theory
 * picks a row by its key, Report turns the key into one controller call, and after a few frames
 * the last event heard is compared as text. The facts look at what surrounds such events: the
 * player's properties, counts in the player's progress, and the rules that hold an event back.
 * Heard, Parameters and Properties come from the base class and show what reached the service.
 */
namespace Mirelo.Tests;

public class CatalogueTests : AnalyticsTest
{
    private static AnalyticsController Analytics => AnalyticsController.Instance;

    /// <summary>
    /// The key must be one that Report knows. The text is compared whole, so the order of the
    /// parameters counts as well as their values, and a null would look the same as an empty
    /// string.
    /// </summary>
    public static TheoryData<string, string> Events => new()
    {
        { "mission", "MISSIONS_MISSION_COMPLETED mission_type=EatGubs mission_type_description=Balloon:30 reward_type=coins scale=Medium gubpass=True games_played=4 offline_queue=False" },
        { "gain", "CURRENCY_CURRENCY_GAINED currency_type=coins value=-5 reason=a type=b offline_queue=False" },
        { "spend", "CURRENCY_CURRENCY_SPENT currency_type=coins reason=a value=5 type=b subreason= offline_queue=False" },
        { "tier", "GUBPASS_TIER_UNLOCKED tier_number=2 bp_required=100 reward_type=soft reward_amount=7 gubpass=premium offline_queue=False" },
        { "offer", "OFFER_POPUP_PRESSED offer_type=gems offer_content= offer_id=one offer_id_postfix=one_2 offer_price=-.-- offer_pack_id=pack offer_times_seen=0 offer_activation_counter=0 offer_max_activations=1 offer_times_purchased=0 offer_max_purchases=1 offer_activation_order=0 result=close offline_queue=False" },
        { "lack", "INSTANT_BUY_POPUP_SHOWN currency_needed=30 left_currency=0 left_price=0 middle_currency=0 middle_price=0 right_currency=0 right_price=0 currency_type=coins offline_queue=False" },
    };

    [Theory, MemberData(nameof(Events))]
    public void AnEventCarriesItsParameters(string what, string expected)
    {
        // The start comes first because events of a player whose origin is unknown are held back,
        // and its own launch events are not left in Heard.
        StartKnownPlayer();
        Report(what);
        Run(0.1f);

        var name = Heard[^1];
        Assert.Equal(expected, $"{name} {string.Join(' ', Parameters[name].Select(parameter => $"{parameter.Key}={parameter.Value}"))}");
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatIsKnownOfThePlayerGoesWithEveryEvent()
    {
        StartKnownPlayer();
        // 50 gained and 20 spent must give a balance of 30 and totals of 50 and 20: spending
        // lowers the balance but not what was gained in all.
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.MagicCurrency, 50, "", "", "");
        MetagameInfo.Instance.CurrencyManager.TryToSpend(CurrencyType.MagicCurrency, 20, "", "", "");
        Run(0.1f);

        Assert.DoesNotContain(Logged, line => line.Text.Contains("can't be told"));
        Assert.Equal((30, 50, 20, false), (Properties["current_magic_dust"], Properties["total_magic_dust_got"], Properties["total_magic_dust_spent"], Properties["leaderboard_active"]));
        Assert.Contains("""{"gub_id":""", (string)Properties["gub_levels"]!);
        Assert.False(Properties.ContainsKey("contest_id"));
        // Those of all modules are there too.
        string[] ofModules = ["money_spent", "ads_started", "isLAT", "config", "chilli_total_api_calls", "cohort_day", "adjust_network_init"];
        Assert.All(ofModules, key => Assert.True(Properties.ContainsKey(key), key));
    }

    [Fact]
    public void AnUnlockedGubIsCountedAndReported()
    {
        StartKnownPlayer();
        // The event goes over the game's own event manager instead of to the controller, so this
        // also covers the listeners that count the gub and report it.
        EventManager.Instance.Raise(new GubUnlocked { gubRaceId = GubRaceID.Balloon, reason = "test" });
        Run(0.1f);

        Assert.Equal(1, MetagameInfo.Instance.PlayerProgress.GetAnalyticsData().gubsUnlocked);
        Assert.Equal(["gub_id", "rarity", "reason", "class", "offline_queue"], Parameters["GUBS_GUB_UNLOCKED"].Keys);
    }

    [Fact]
    public void AnEventThatACountryForbidsIsDropped()
    {
        StartKnownPlayer();
        // An empty list of countries forbids the event everywhere, while an event without an
        // entry, such as GUBS_SCREEN_SHOWN, passes.
        Settings.data.eventCountries = [new() { id = "STAGE_SCREEN_SHOWN", countryList = [] }];
        Settings.OnConfigDataLoaded(Settings.data);
        Analytics.OnStageScreenShown();
        Analytics.OnGubsScreenShown();
        Run(0.1f);

        Assert.Equal(["GUBS_SCREEN_SHOWN"], Heard);
    }

    [Fact]
    public void WorldsAreMilestonesOnlyForSome()
    {
        StartKnownPlayer();
        // World 2 yields no event; world 3 yields one that carries the number in its name.
        Analytics.SendWorldUnlockedEvent(2);
        Analytics.SendWorldUnlockedEvent(3);
        Run(0.1f);

        Assert.Equal(["GAME_WORLD_3_UNLOCKED"], Heard);
    }

    /// <summary>
    /// An unknown key reports nothing, which leaves the theory without an event to compare.
    /// </summary>
    private static void Report(string what)
    {
        switch (what)
        {
            case "mission":
                // The description Balloon:30 joins the gub of the key with the last argument, and
                // games_played is matchesSeen.
                var mission = new DailyMissionsManager.MissionProgress { goalType = DailyMissionsSettings.GoalType.Medium, rewardCurrency = CurrencyType.Soft, matchesSeen = 4 };
                Analytics.OnMissionCompleted(new(new MissionKey(DailyMissionsSettings.DailyMissionId.EatGubs, GubRaceID.Balloon), mission), isGubPass: true, 30);
                break;
            case "gain":
                // The negative amount is passed on as it is, neither dropped nor made positive.
                Analytics.OnCurrencyGained(CurrencyType.Soft, -5, "a", "b", "");
                break;
            case "spend":
                Analytics.OnCurrencyPurchaseSucceded(CurrencyType.Soft, "a", 5, "b", "");
                break;
            case "tier":
                Analytics.GubPassTierUnlocked(2, 100, "soft", 7, isPremium: true);
                break;
            case "offer":
                // The postfix is cut from the id for offer_id, so one_2 becomes one, while
                // offer_id_postfix keeps the whole. Without a purchase the result is close.
                Analytics.OnOfferPopupPressed(new OnlineOffer { id = "one_2", postfix = "_2", offer_type = "gems", product_id = "pack", max_offer_shown = 1, max_offer_purchase = 1 }, purchased: false);
                break;
            case "lack":
                Analytics.OnInstantBuyPopupShown(new ShopManager.PriceAnchoringItem(), 30, CurrencyType.Soft);
                break;
        }
    }
}
