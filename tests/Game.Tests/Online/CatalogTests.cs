/*
 * Checks how offers and contests get from the server's catalog into the game. Publish registers
 * the documents that the server hands out, Fetch logs in and brings them over, and UpdateConfig
 * puts them in use. The constructor publishes a default set, which some tests replace, and Dispose
 * registers the real catalog again. Other tests ask the server about a single offer, or check what
 * is remembered of offers and purchases.
 */
using Mirelo.Content;
using Mirelo.Server;
using QModules.ChilliConnect;

namespace Mirelo.Tests;

public class CatalogTests : OnlineTest
{
    /// <summary>
    /// Read before the first constructor publishes anything, because that constructor uses s_offer
    /// and so runs the static initializers first. Otherwise Dispose would restore a test's catalog.
    /// </summary>
    private static readonly ServerCatalog s_real = Resources.Require<ServerCatalog>(ServerCatalog.Path);

    /// <summary>
    /// The body has no German text, so it must fall back to English. The postfix makes the listed
    /// id spring_2, while spring stays the base id.
    /// </summary>
    private static readonly OnlineOffer s_offer = new()
    {
        title = new OnlineLocalizedString { EN = "Spring", DE = "Frühling" },
        body = new OnlineLocalizedString { EN = "Pack" },
        product_id = "p",
        postfix = "_2",
        text_color_title = "ff00aa",
        content = [new OnlineReward { id = "coins", amount = 100 }],
    };

    /// <summary>
    /// The contest without proper times and the document of an unknown type must be dropped without
    /// harm to the rest.
    /// </summary>
    public CatalogTests() => Publish(
        Catalog.Offer("spring", s_offer),
        new CatalogDocument("OFFERNOTLOCALIZED", "plain", """{"title":"Hello","body":"You","content":[]}"""),
        new CatalogDocument("LEADERBOARDEVENT", "cup", """{"start_time":"2026-01-01T00:00:00Z","end_time":"2026-01-08T00:00:00Z","num_players":20}"""),
        new CatalogDocument("LEADERBOARDEVENT", "endless", """{"start_time":"once","end_time":""}"""),
        new CatalogDocument("DEBUGTEXT", "note", """{"text":"hi"}"""),
        new CatalogDocument("WEATHER", "sun", "{}"));

    public override void Dispose()
    {
        Resources.Register(ServerCatalog.Path, () => s_real);
        base.Dispose();
    }

    [Fact]
    public void TheCatalogComesInUseAtTheNextLoading()
    {
        Finish(Fetch());
        var controller = OnlineController.Instance;
        // Fetched documents stay out of use until UpdateConfig, so a running game doesn't change
        // under the player.
        Assert.Null(controller.GetOnlineConfig());
        controller.UpdateConfig();

        var catalog = controller.GetOnlineConfig()!;
        Assert.True(controller.HasUpdatedConfig);
        Assert.Equal(["spring_2", "plain"], catalog.GetOffers().Select(offer => offer.id));
        Assert.Equal(("FF00AA", "spring"), (catalog.GetOffers()[0].text_color_title, catalog.GetOffers()[0].GetBaseOfferID()));
        Assert.Equal("Hello", catalog.GetOffers()[1].title.GetLocalized());
        Localization.SetLanguage("German");
        Assert.Equal(("Frühling", "Pack"), (catalog.GetOffers()[0].title.GetLocalized(), catalog.GetOffers()[0].body.GetLocalized()));
        Assert.Equal(["cup"], catalog.GetLeaderboardEvents().Select(contest => contest.id));
        Assert.Equal(["note : hi"], catalog.GetDebugTexts());
    }

    [Fact]
    public void TheSameCatalogIsFetchedOnce()
    {
        Finish(Fetch());
        var calls = Preferences.GetInt("CHILLI_MODULE_TOTAL_API_CALLS");
        Finish(Fetch());

        // The second fetch may cost two calls and no more, and it must not discard the first one's
        // catalog, which still waits for UpdateConfig.
        Assert.Equal(2, Preferences.GetInt("CHILLI_MODULE_TOTAL_API_CALLS") - calls);
        OnlineController.Instance.UpdateConfig();
        Assert.Equal(2, OnlineController.Instance.GetOnlineConfig()!.GetOffers().Count);
    }

    /// <summary>
    /// Without a body the server answers by itself: it knows spring but not winter. The other
    /// bodies replace its answer and break one level after another, down to a doubled member and
    /// half a surrogate pair.
    /// </summary>
    [Theory]
    [InlineData("spring", null, "spring 100")]
    [InlineData("winter", null, "ScriptError")]
    [InlineData("spring", """{"Output":7}""", "OUTPUT_MISSING")]
    [InlineData("spring", """{"Output":{}}""", "WRONG_RESPONSE")]
    [InlineData("spring", """{"Output":{"OfferData":{"Key":3}}}""", "NO_ID")]
    [InlineData("spring", """{"Output":{"OfferData":{"Key":"a"}}}""", "NO_DATA")]
    [InlineData("spring", """{"Output":{"OfferData":{"Key":"a","Data":{"title":"x","body":{}}}}}""", "OFFER_NOT_CONSTRUCTED")]
    [InlineData("spring", """{"Output":{},"Output":{}}""", "UnexpectedError")]
    [InlineData("spring", """{"Output":{"OfferData":{"Key":"\ud800","Data":{}}}}""", "UnexpectedError")]
    public void AnOfferIsCheckedBeforeItIsSold(string id, string? body, string outcome)
    {
        Server.Trouble = new ServerTrouble { At = "CHECK_OFFER", Body = body };
        var heard = new List<string>();
        // Both callbacks write into one list, so the test also proves that exactly one of them is
        // called, and once.
        OnlineController.Instance.VerifyOffer(id, offer => heard.Add($"{offer.id} {offer.content[0].amount}"), heard.Add);
        Run(0.1f);

        Assert.Equal([outcome], heard);
    }

    [Theory]
    [InlineData("content", "[null]")]
    [InlineData("content", """[{"id":"gacha_rare","amount":2000000000}]""")]
    [InlineData("conditions", "[null]")]
    [InlineData("conditions", """[{"id":null}]""")]
    public void AnOddOfferKeepsNothingFromTheOthers(string member, string value)
    {
        // The odd offer stands first, so an error that ended the reading would lose spring too. In
        // the cases for content the document holds that member twice.
        Publish(
            new CatalogDocument("OFFERNOTLOCALIZED", "odd", $$"""{"title":"A","body":"B","content":[{"id":"coins","amount":1}],"{{member}}":{{value}}}"""),
            Catalog.Offer("spring", s_offer));
        Finish(Fetch());
        OnlineController.Instance.UpdateConfig();
        OffersManager.Instance.Init();
        // A single MoveNext runs the routine up to its first yield, and the offers must be stored
        // by then.
        OffersManager.Instance.UpdateConfigRoutine().MoveNext();

        Assert.NotNull(OffersManager.Instance.GetOfferStoredData("spring_2"));
    }

    [Fact]
    public void ATextThatWouldFillTheMemoryIsLeftOut()
    {
        Publish(new CatalogDocument("OFFERNOTLOCALIZED", "endless", $$"""{"title":"A","body":"{{new string('a', 1_000_000)}}"}"""), Catalog.Offer("spring", s_offer));
        Finish(Fetch());
        OnlineController.Instance.UpdateConfig();
        Assert.Equal("spring_2", Assert.Single(OnlineController.Instance.GetOnlineConfig()!.GetOffers()).id);
    }

    /// <summary>East of the server the last day of the calendar lies beyond it.</summary>
    [Fact]
    public void AContestMayLastFromTheFirstDayToTheLast()
    {
        // A positive shift pushes the end past the largest DateTime, so converting it with plain
        // addition would throw.
        Preferences.SetString(ServerProtectedTime.ServerTimeZoneDiffKey, "3600000");
        Publish(new CatalogDocument("LEADERBOARDEVENT", "endless", """{"start_time":"0001-01-01T00:00:00Z","end_time":"9999-12-31T23:59:59Z","num_players":2000000000}"""));
        Finish(Fetch());
        OnlineController.Instance.UpdateConfig();
        var contest = Assert.Single(OnlineController.Instance.GetOnlineConfig()!.GetLeaderboardEvents());

        // Two billion players must not become as many entries; the list stops at 99.
        Assert.Equal(99, LeaderboardBots.GetEntries(contest).Count);
        MetagameInfo.Instance.ForceSkipTutorial();
        Progress.PlayerProgressData.MaxReachedMasteryPoints = 10000;
        NotificationsManager.Setup();
        LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
        Assert.Equal("endless", LeaderboardManager.Instance.GetCurrentLeaderboardID());
        // West of Greenwich a stored reminder on the calendar's last day could not be read again.
        var reminders = NotificationsManager.Instance.Get<DeviceNotifications>()!.Scheduled;
        // Max has nothing to return for an empty list, so the test also fails if no reminder was
        // scheduled.
        Assert.True(reminders.Max(one => one.deliveryTime) < DateTime.MaxValue.AddDays(-1));
    }

    [Fact]
    public void RecentOffersAndTheHighestPriceAreKept()
    {
        var controller = OnlineController.Instance;
        // Thirteen different offers are shown, a of them twice, and the last eleven are kept: a
        // and b drop out.
        foreach (var id in "abacdefghijklm")
            controller.OnOfferShown(new OnlineOffer { id = id.ToString() });
        Assert.True(Progress.GetOnlineData().RecordPurchase(4.99f));
        Assert.False(Progress.GetOnlineData().RecordPurchase(1.99f));

        Assert.Equal("cdefghijklm", string.Concat(Progress.GetOnlineData().GetOffersShown()));
        // 4.99f is slightly less than 4.99, so a hundred times the price is cut to 498, not 499.
        Assert.Equal(498, controller.GenerateSaveSummary().biggest_purchase);
        Assert.Matches("^[a-z0-9]{10}$", controller.GetRandomPlayerString());
        Assert.Equal(controller.GetRandomPlayerString(), controller.GetRandomPlayerString());
    }

    /// <summary>
    /// Replaces the whole catalog instead of adding to it, and shows in the game only after another
    /// Fetch and UpdateConfig.
    /// </summary>
    private static void Publish(params CatalogDocument[] documents) =>
        Resources.Register(ServerCatalog.Path, () => new ServerCatalog { Documents = _ => documents });

    private static async Task Fetch()
    {
        // A contest counts only when its times can be trusted.
        ProtectedTime.Instance.Synchronise();
        await OnlineController.Instance.OnLoggedInExternally(ChilliConnectModule.chilliConnectSdk, new());
    }
}
