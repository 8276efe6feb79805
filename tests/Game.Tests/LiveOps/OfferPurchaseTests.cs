/*
 * Buys offers through the popup, through a card in the shop or straight through OfferPurchase,
 * while the store, the server or the clock gets in the way. Store.Answerer decides what the store
 * replies; with null its question stays open until the player taps Cancel. EnterOffers has to come
 * first, because it brings the offers that Offer, EndOffer and the manager look up; OpenPopup does
 * that itself. Time passes for the interface only in Run and Frame, so what a tap has set off is
 * checked after one of them.
 */
using Mirelo.Server;
using QModules.Analytics;
using QModules.ChilliConnect;
using QModules.Outside;

namespace Mirelo.Tests;

public class OfferPurchaseTests : StoreTest
{
    /// <summary>
    /// Filled by Buy alone, in the order in which purchases end. xUnit makes a new instance for
    /// each test, so it starts empty.
    /// </summary>
    private readonly List<OfferPurchase.Outcome> m_outcomes = [];

    private static int Coins => Wallet.GetStoredAmount(CurrencyType.Soft);

    [Fact]
    public void WhatWasShownIsGivenOnceAndTheOfferGoes()
    {
        var popup = OpenPopup(out var player);
        player.Tap("Buy");
        // No frame runs between the two taps, so the second meets a purchase that has just begun.
        // The amounts below are those of a single delivery.
        player.Tap("Buy");
        player.Run(1);
        Assert.False(popup.IsAlive());
        Assert.Equal((3000, 200), (Coins, Gems));
        Assert.Equal(1, OffersManager.Instance.GetOfferStoredData("welcome")!.timesBought);
        Assert.False(OffersManager.Instance.IsAValidOffer("welcome"));
    }

    [Fact]
    public void WhoPressesBuyIsReportedAlsoWhenHeThenDoesNotPay()
    {
        Store.Answerer = _ => new StoreAnswer(PurchaseFailureReason.UserCancelled);
        OpenPopup(out var player);
        var reported = new List<string>();
        // Subscribed after the popup is open, so that its appearance isn't in the list. Trim drops
        // the blank left behind by events without a result.
        AScriptableTracker.onEventTracked += tracked => reported.Add($"{tracked.Name} {tracked.Data?.GetValueOrDefault("result")}".Trim());
        player.Tap("Buy");
        player.Run(1);
        Assert.Equal(["OFFER_POPUP_PRESSED purchase", "SHOP_PURCHASE_STARTED", "SHOP_PURCHASE_FAILED"], reported);
    }

    [Fact]
    public void TheBackKeyClosesAnOfferThatRefusedItWhileItWasBeingBought()
    {
        Store.Answerer = null;
        var popup = OpenPopup(out var player);
        var buy = ScriptedPlayer.PointOn(ScriptedPlayer.Find("Buy"));
        // The key arrives while the button is held, and the purchase starts only with the release.
        // Neither this key nor the one that closes the store's message may take the popup along.
        player.Press(buy);
        Input.FeedKey(Key.Escape); // before the store is there
        player.Release(buy);
        player.Run(1);
        player.Tap("Cancel");
        player.Run(1);
        player.PressKey(Key.Escape); // for the message
        player.Run(1);
        Assert.True(popup.IsAlive());
        // With the purchase over and the message gone, the same key must work again; a refusal
        // that stayed would leave the popup stuck.
        player.PressKey(Key.Escape);
        player.Run(1);
        Assert.False(popup.IsAlive());
    }

    [Fact]
    public void AnOfferWhoseTimeIsUpSellsNothingAndClosesWhenItIsPressed()
    {
        var popup = OpenPopup(out var player);
        EndOffer();
        player.Tap("Buy");
        player.Run(1);
        Assert.False(popup.IsAlive());
        Assert.Equal((0, 0), (Coins, Gems));
    }

    [Fact]
    public void ACardWhoseTimeRunsOutWhileTheStoreAsksStaysUntilThatHasItsEnd()
    {
        Store.Answerer = null;
        EnterOffers();
        var player = new ScriptedPlayer();
        Resources.Require<Template>("Shop/OffersBlock").Instantiate(new SceneObject("Shop").Add<Canvas>().Object);
        player.Run(0.1f);
        var card = Scenes.FindComponent<OfferShopItem>()!;
        card.OnOfferBuyButton();
        // The store's question has to be open before the offer ends, otherwise the card would
        // simply go.
        player.Run(1);
        EndOffer();
        player.Run(1);
        // The offer is over, but the purchase has not yet reported its outcome to the card, so the
        // card may go only after Cancel.
        Assert.True(card.IsAlive());
        player.Tap("Cancel");
        player.Run(1);
        Assert.False(card.IsAlive());
    }

    [Fact]
    public void DevelopersSeeEverythingThatAnOfferMayHold()
    {
        var visual = OpenPopup(out var player).m_offerVisual;
        var seen = new HashSet<string>();
        // 41 steps and 40 different texts: exactly one step shows something already seen, so the
        // rewards start over after the fortieth.
        for (var i = 0; i < 41; i++)
        {
            visual.ReplaceFirstReward();
            seen.Add(visual.GetParsedReward()[0].GetString());
            visual.ShowNextLayout();
            visual.ShowNextBackground();
            player.Run(0.02f);
        }
        Assert.Equal(40, seen.Count);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("F80", "FF8800")]
    [InlineData("F80C", "FF8800CC")]
    [InlineData("FF8800", "FF8800")]
    [InlineData("F8", null)]
    public void AnOfferColoursItsTexts(string written, string? meant)
    {
        var visual = OpenPopup(out _).m_offerVisual;
        // Read before the new colour is applied, because a text that is no colour must leave the
        // face as it was. Three or four digits are doubled one by one: F80 becomes FF, 88, 00.
        var expected = meant == null ? visual.m_header.Face : Color.FromHex(meant);
        Offer.text_color_title = written;
        visual.Init(Offer);
        Assert.Equal(expected, visual.m_header.Face);
    }

    [Fact]
    public void ACancelledPurchaseLeavesTheOfferForAnotherTry()
    {
        Store.Answerer = _ => new StoreAnswer(PurchaseFailureReason.UserCancelled);
        EnterOffers();
        Buy();
        Assert.Equal([OfferPurchase.Outcome.NotSold], m_outcomes);
        Store.Answerer = _ => new StoreAnswer();
        Buy();
        Assert.Equal(OfferPurchase.Outcome.Bought, m_outcomes[^1]);
        Assert.Equal((3000, 200), (Coins, Gems));
    }

    [Fact]
    public void AnOfferThatTheServerKnowsDifferentlyIsNotSold()
    {
        EnterOffers();
        // Changed only in the client's config after entering, so the server still holds the other
        // content and the check before the sale finds the difference.
        Offer.content = [new OnlineReward { id = "coins", amount = 9 }];
        Buy();
        Assert.Equal([OfferPurchase.Outcome.Refused], m_outcomes);
        Assert.Equal((0, 0), (Coins, Gems));
        // The refusal ends the purchase early, and the overlay must be taken down on that path
        // too, or it would block the game.
        Assert.False(WaitingOverlay.Instance.IsShown());
    }

    /// <summary>While the machine sleeps nobody notices. In the matches after a purchase the offers else stay as they were.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACardWhoseOfferRanOutGoesWhenItIsPressedAndTheEmptyBlockWithIt(bool isAfterPurchase)
    {
        EnterOffers();
        UseOffers("over", "bought");
        ListenTo<ShopBlockRemoved>();
        Resources.Require<Template>("Shop/OffersBlock").Instantiate(new SceneObject("Shop").Add<Canvas>().Object);
        Frame();
        if (isAfterPurchase)
            OffersManager.Instance.OnPurchaseCompleted("bought", "test");
        else
            OffersManager.Instance.GetOfferStoredData("bought")!.ExpirationTime = 1;
        // Written straight into the record without an evaluation, so nobody has heard of the end:
        // the cards still stand and no event was raised until one is pressed.
        OffersManager.Instance.GetOfferStoredData("over")!.ExpirationTime = 1;
        Assert.Empty(Raised);
        Scenes.FindComponent<OfferShopItem>()!.OnOfferBuyButton();
        Run(0.2f);

        Assert.Null(Scenes.FindComponent<OfferShopItem>());
        // The block goes with its last card and says so once, also when one press clears two
        // cards.
        Assert.Single(Raised);
    }

    [Theory]
    [InlineData("welcome")]
    [InlineData("withdrawn")]
    public void ACardThatTheServerHasChangedOrTakenBackGoesWhenItIsPressed(string id)
    {
        EnterOffers();
        // Both ids get 5 coins as content: "welcome" is known to the server with other content,
        // "withdrawn" not at all. Either way the card goes without a message.
        UseOffers(id);
        Resources.Require<Template>("Shop/OffersBlock").Instantiate(new SceneObject("Shop").Add<Canvas>().Object);
        Frame();
        Scenes.FindComponent<OfferShopItem>()!.OnOfferBuyButton();
        Run(0.2f);
        Assert.Null(Scenes.FindComponent<OfferShopItem>());
        Assert.Empty(Scenes.FindComponents<SimpleTextPopup>());
    }

    [Fact]
    public void AnOfferThatItsPopupFindsChangedIsNotInTheShopEither()
    {
        var popup = OpenPopup(out var player);
        Offer.content = [new OnlineReward { id = "coins", amount = 9 }];
        player.Tap("Buy");
        player.Run(1);
        Assert.Equal((false, false), (popup.IsAlive(), OffersManager.Instance.IsAValidOffer("welcome")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoCantBuyBecauseTheServerIsSilentIsToldSoOnce(bool isOnline)
    {
        var popup = OpenPopup(out var player);
        Desktop.IsOnline = isOnline;
        // The check of the offer fails whether or not the device believes it is online, and both
        // ways must lead to one message, not one from each layer.
        Server.Trouble = new ServerTrouble { At = "CHECK_OFFER", IsOffline = true };
        player.Tap("Buy");
        player.Run(1);
        Assert.False(popup.IsAlive());
        Assert.Single(Scenes.FindComponents<SimpleTextPopup>());
    }

    [Fact]
    public void ACatalogThatGetsLostOnItsWayMakesNobodyForgetWhatWasBought()
    {
        EnterOffers();
        OffersManager.Instance.OnPurchaseCompleted("welcome", "test");
        // The server has a new one since.
        Preferences.DeleteKey(CatalogController.CHECKSUM_KEY);
        Server.Trouble = new ServerTrouble { At = "/packages/catalog", IsOffline = true };
        // This time the catalogue doesn't arrive. That must not be taken for a catalogue without
        // the offer, which would delete the record and with it the count of purchases.
        EnterOffers();
        Assert.Equal(1, OffersManager.Instance.GetOfferStoredData("welcome")?.timesBought);
    }

    [Fact]
    public void AnOfferThatEndsAfterAPurchaseLeavesThePopupToOthers()
    {
        EnterOffers();
        // The priorities are 9, 8 and 7, so the popup has to pass over the bought and the expired
        // offer to reach the last.
        UseOffers("bought", "over", "good");
        var manager = OffersManager.Instance;
        manager.OnPurchaseCompleted("bought", "test");
        manager.GetOfferStoredData("over")!.ExpirationTime = 1;
        Assert.Equal("good", manager.GetCurrentFirstActiveOffer(forPopup: true)?.id);
    }

    /// <summary>
    /// Found anew in the current config at each use, and what a test writes to it is seen by the
    /// next reader. Single throws once UseOffers has put in a list without "welcome".
    /// </summary>
    private static OnlineOffer Offer => OnlineController.Instance.m_currentConfig!.GetOffers().Single(offer => offer.id == "welcome");

    private static void EndOffer()
    {
        OffersManager.Instance.GetOfferStoredData(Offer.id)!.ExpirationTime = 1;
        // Makes the manager notice the end at once, unlike the tests that only set the time.
        OffersManager.Instance.EvaluateOffersStatus();
    }

    /// <summary>The best first.</summary>
    private static void UseOffers(params string[] ids)
    {
        // Replaces the whole list, and priorities fall from 9 by one for each id, so more than
        // nine or so would run into 0 and below.
        OnlineController.Instance.m_currentConfig!.m_offers =
            [.. ids.Select((id, i) => new OnlineOffer { id = id, priority = 9 - i, content = [new OnlineReward { id = "coins", amount = 5 }] })];
        OffersManager.Instance.UpdateConfigRoutine().MoveNext();
    }

    private void Buy()
    {
        // Goes past popup and card. The reward is converted from the offer as it is now, so
        // changes must be made before the call.
        OfferPurchase.Buy(Offer, OnlineReward.ToGameReward(Offer.content).SplitSorted(), "test", m_outcomes.Add);
        Run(1);
    }

    private static OfferPopup OpenPopup(out ScriptedPlayer player)
    {
        EnterOffers();
        player = new ScriptedPlayer();
        var canvas = new SceneObject("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        var popup = Resources.Require<Template<OfferPopup>>("Popups/StageSelection/OfferSystemPopup").Instantiate(canvas.Object);
        // The popup gets the offer that the manager would choose, so the record must be active by
        // now. The second that follows lets it settle before the first tap.
        popup.Init(OffersManager.Instance.GetCurrentFirstActiveOffer(forPopup: true)!);
        player.Run(1);
        return popup;
    }
}
