/*
 * Tests that each payment is granted once, whatever happens between the store and the game:
 * refusals, crashes, late approvals, repeated deliveries and damaged save data. StoreRecords holds
 * the store's side, where Charge adds a payment the game hasn't seen, while gems and unopened
 * chests show what was granted. Restart begins a new run on a given folder, and copying the folder
 * of a running game gives the disk of one that was killed. Most of those tests restart twice, as a
 * second start would reveal a payment granted again.
 */
using QModules.Outside;
using QModules.ShopCore;

namespace Mirelo.Tests;

public class PurchaseTests : StoreTest
{
    /// <summary>
    /// Begun purchases are noted here until they are settled, so an empty list means that the next
    /// start has nothing to follow up.
    /// </summary>
    private const string PendingKey = PendingPurchasesHandler.PENDING_PURCHASES_PREFS_KEY;

    [Fact]
    public void APurchaseIsGrantedReportedAndForgotten()
    {
        OpenStore();
        Buy("gems_2");

        Assert.Equal((500, true, """{"list":[]}"""), (Gems, Assert.Single(Results), Preferences.GetString(PendingKey)));
        Assert.Equal(["SHOP_PURCHASE_STARTED", "CURRENCY_CURRENCY_GAINED", "SHOP_PURCHASE_ADDED", "UNIQUE_FIRST_IAP", "UNIQUE_FIRST_PURCHASE", "IAP_PURCHASE_ADDED", "gems_2 3.493"], Tracked);
        var transaction = Assert.Single(StoreRecords.Load().transactions);
        Assert.True(transaction.isConfirmed);

        Tracked.Clear();
        Buy("gems_2");
        // The first purchase tracked seven events. Its two UNIQUE_FIRST events don't come again,
        // which leaves five.
        Assert.Equal((1000, 5), (Gems, Tracked.Count));
        // Neither the receipt nor the number of the transaction may get into the log.
        Assert.DoesNotContain(Logged, line => line.Text.Contains("test receipt") || line.Text.Contains(transaction.id));
    }

    [Theory]
    [InlineData(PurchaseFailureReason.UserCancelled, "IAP_ERROR_USER_CANCELLED")]
    [InlineData(PurchaseFailureReason.PurchasingUnavailable, "IAP_ERROR_PURCHASING_UNAVAILABLE")]
    [InlineData(PurchaseFailureReason.PaymentDeclined, "IAP_ERROR_PAYMENT_DECLINED")]
    public void WhatTheStoreRefusesLeavesNothingBehind(PurchaseFailureReason reason, string result)
    {
        OpenStore();
        Store.Answerer = _ => new StoreAnswer(reason);
        Buy("gems_2");

        // Besides the missing gems, the pending list has to be empty again, or a later start would
        // still wait for a purchase that the store has refused.
        Assert.Equal((0, false, """{"list":[]}"""), (Gems, Assert.Single(Results), Preferences.GetString(PendingKey)));
        Assert.Contains(Logged, line => line.Text.Contains($"Purchase result: {result}\nStore Error: {reason}"));
        Assert.Empty(StoreRecords.Load().transactions);
        Assert.False(WaitingOverlay.Instance.IsShown());
    }

    /// <summary>The game ends after any number of frames; what is on the disk by then is all that the next start has.</summary>
    [Fact]
    public void WhatWasChargedIsGrantedOnceWhereverTheGameEnds()
    {
        var root = Directory.CreateTempSubdirectory("store-").FullName;
        // Each round cuts the purchase off one frame later, from right after the request to seven
        // frames on.
        for (var frames = 0; frames < 8; frames++)
        {
            var (played, left) = (Path.Combine(root, $"{frames}"), Path.Combine(root, $"{frames} left"));
            Restart(played);
            ShopManager.Instance.Purchase(ShopManager.Instance.GetShopItemDataFromGameItemID("gems_2")!, null, "", "", false);
            for (var i = 0; i < frames; i++)
                Frame();
            // The copy holds the disk as it is at this frame. Whatever the running game or its
            // reset still writes goes to the other folder.
            CopyFolder(played, left);

            Restart(left);
            // The first start may pay out what was left open; the second must add nothing to it.
            Restart(left);
            // How far the purchase came depends on the frame, so the records tell what to expect:
            // no transaction means 0 gems, one means 500.
            Assert.Equal(500 * StoreRecords.Load().transactions.Count, Gems);
            Assert.All(StoreRecords.Load().transactions, transaction => Assert.True(transaction.isConfirmed));
        }
        // The game is reset before its folder is deleted, so that it no longer works on files that
        // are gone.
        App.Reset();
        Directory.Delete(root, recursive: true);
    }

    [Fact]
    public void ADeliveryThatNobodyAskedForPaysNothingAndStaysOpen()
    {
        OutsideWorld.Options = [OutsideOption.StoreForeign];
        OpenStore();
        Buy("gems_2");

        Assert.Equal(500, Gems);
        // Two transactions came but only the one that was asked for paid its 500 gems. The foreign
        // one stays unconfirmed, so the store still holds it open.
        Assert.Equal([false, true], StoreRecords.Load().transactions.Select(transaction => transaction.isConfirmed));
    }

    [Fact]
    public void UnreadablePendingPurchasesArePutAsideAndTheStoreOpens()
    {
        Preferences.SetString(PendingKey, "{\"list\":[");
        OpenStore();

        Assert.True(ShopManager.Instance.isInitialized);
        // The broken text is moved to a key of its own rather than dropped, so it can still be
        // looked into.
        Assert.Equal("{\"list\":[", Preferences.GetString(PendingKey + "_unreadable"));
    }

    [Fact]
    public void ASecondPurchaseMeanwhileIsRefusedAndKeepsItsOwnAnswer()
    {
        OpenStore();
        var shop = ShopManager.Instance;
        var answers = new List<string>();
        shop.Purchase(shop.VerifiedProductList![0], isBought => answers.Add($"first {isBought}"), "", "", false);
        // No frame has run since the first purchase began, so that one is still open. The refusal
        // comes at once, before the first has its answer, which is why it leads the list.
        shop.Purchase(shop.VerifiedProductList[1], isBought => answers.Add($"second {isBought}"), "", "", false);
        Run(0.2f);

        Assert.Equal(["second False", "first True"], answers);
        Assert.Equal(80, Gems);
    }

    /// <summary>The second store tells of it at the start, and again when it is asked.</summary>
    [Theory]
    [InlineData(PlatformKind.Android)]
    [InlineData(PlatformKind.MacDesktop)]
    public void WhatWasBoughtForGoodComesOnceToASecondDevice(PlatformKind platform)
    {
        // Only what is bought for good can be restored, so the pack is turned into such a product
        // before the store opens.
        Resources.Require<ScriptableShopInventory>("Shopcore/Inventory").m_items.Single(item => item.gameItemId == "gems_2").productType = ProductType.NonConsumable;
        var records = StoreRecords.Load();
        // The purchase is charged and already confirmed elsewhere: the store knows of it, but this
        // game hasn't granted it yet.
        records.Confirm(records.Charge(StoreIdOf("gems_2"), ProductType.NonConsumable).id, "the first device");
        (OutsideWorld.Store, OutsideWorld.Platform) = (new TestStore(), platform);
        OpenStore();
        Assert.Equal(0, Gems);
        for (var i = 0; i < 2; i++)
        {
            ShopManager.Instance.RestorePurchasesAsync().Unattended();
            Run(0.2f);
            // The first round brings the 500 gems. The second asks the store again, and the sum
            // must not grow.
            Assert.Equal(500, Gems);
        }
    }

    [Theory]
    [InlineData(OutsideOption.StoreDown)]
    [InlineData(OutsideOption.StoreEmpty)]
    public void WithoutAStoreTheGameGoesOn(string option)
    {
        OutsideWorld.Options = [option];
        OpenStore();
        Assert.False(ShopManager.Instance.isInitialized);
        // Asking for packs without a store gives an empty list instead of an exception, so the
        // shop can still be drawn.
        Assert.Empty(ShopManager.Instance.GetSortedCurrencyPacks(CurrencyType.Hard));
    }

    /// <summary>The first is charged but can't be granted, so it stays open at the store until the next start.</summary>
    [Fact]
    public void EachOfTwoPurchasesOfOneProductBringsWhatItPromised()
    {
        var folder = Directory.CreateTempSubdirectory("promises-").FullName;
        Restart(folder);
        var pack = ShopManager.Instance.GetRewardPack("offer_1_99")!;
        // No gub has this ID, so granting the pack fails after the charge, and the transaction
        // stays open at the store.
        pack.itemsInPack = [new RewardItem { rewardType = RewardType.Gub, gubRaceID = (GubRaceID)(-5) }];
        BuyPromised("first");
        // From here on the pack itself is empty, so a chest can come only from a promise.
        pack.itemsInPack = [];
        Store.Answerer = _ => new StoreAnswer(PurchaseFailureReason.ExistingPurchasePending);
        BuyPromised("never paid");
        Store.Answerer = _ => new StoreAnswer();
        BuyPromised("second");
        // The first purchase reports false although it was charged, because it couldn't be
        // granted. The second was not charged, and the third went through.
        Assert.Equal([false, false, true], Results);
        Assert.Equal(["second"], Given);

        Restart(folder);
        Restart(folder);
        // One payment is open but two promises are left. It has to take the promise it was made
        // for, not that of the purchase which wasn't paid, and the second start must not give it
        // again.
        Assert.Equal(["second", "first"], Given);
        App.Reset();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void WhatNeverReachedTheStoreTakesNoPlaceOfWhatWasPaidRightAfterIt()
    {
        var folder = Directory.CreateTempSubdirectory("promises-").FullName;
        Restart(folder);
        var known = ShopManager.Instance.GetShopItemDataFromGameItemID("offer_1_99")!;
        // It shares its game ID with the real offer, but the store has no product "gone". Its
        // promise is therefore filed beside those of the offer without any payment that could
        // follow.
        var unknown = new ShopItemData(new StoreSpecificShopItem(known.gameItemId, "gone", ProductType.Consumable, "1"), "", 1, "USD", "");
        ShopManager.Instance.Purchase(unknown, Results.Add, "", "", false, Chest("never asked"));
        Run(0.2f);
        // The store charges, but the game hears nothing more in this run. The grant is left to the
        // next start, which has to pick the promise from the disk.
        Store.Answerer = _ => new StoreAnswer(QuitsAfterCharge: true);
        BuyPromised("paid");
        Restart(folder);
        // Had the promise of the unknown product been kept, it could have taken this payment and
        // the wrong chest would come.
        Assert.Equal(["paid"], Given);
        App.Reset();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Its player asks for each more than once, the game is killed right after that, and then he buys something in between.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 500, "second")] // the first was refused
    [InlineData(2, 1000, "second", "first")]
    public void WhatSomebodyAgreesToDaysLaterIsGrantedOnce(int agreed, int gems, params string[] given)
    {
        var root = Directory.CreateTempSubdirectory("deferred-").FullName;
        var (played, folder) = (Path.Combine(root, "played"), Path.Combine(root, "left"));
        Restart(played);
        // With this answer nothing is charged yet: the purchase waits for somebody's consent, and
        // its promise has to wait with it.
        Store.Answerer = _ => new StoreAnswer(PurchaseFailureReason.ExistingPurchasePending);
        foreach (var offer in new[] { "first", "second" })
        {
            Buy("gems_2");
            BuyPromised(offer);
        }
        // Four requests are open on this disk, two for each product, when the game is killed.
        CopyFolder(played, folder);
        Restart(folder);
        Store.Answerer = _ => new StoreAnswer(QuitsAfterCharge: true);
        BuyPromised("broke off");
        Restart(folder);
        // A purchase that was charged right away gets its own promise, though two older ones for
        // the same product are still waiting.
        Assert.Equal((0, "broke off"), (Gems, Assert.Single(Given)));

        // Each round charges both products once, so an agreement to one pair brings 500 gems and
        // one chest.
        for (var i = 0; i < agreed; i++)
        {
            StoreRecords.Load().Charge(StoreIdOf("gems_2"), ProductType.Consumable);
            StoreRecords.Load().Charge(StoreIdOf("offer_1_99"), ProductType.Consumable);
        }
        for (var i = 0; i < 2; i++)
        {
            Restart(folder);
            Assert.Equal(gems, Gems);
            // The newest waiting promise is served first: one payment brings "second", and two
            // bring "second" and then "first".
            Assert.Equal(["broke off", .. given], Given);
        }
        App.Reset();
        Directory.Delete(root, recursive: true);
    }

    /// <summary>The phone ends the game while its player pays in the bank's app. He is done only after the next start, in which he buys the same again.</summary>
    [Fact]
    public void WhatIsPaidInAWindowThatOutlivesTheGameIsGrantedOnce()
    {
        var root = Directory.CreateTempSubdirectory("window-").FullName;
        var (played, folder) = (Path.Combine(root, "played"), Path.Combine(root, "left"));
        foreach (var product in new[] { "gems_2", "offer_1_99" })
        {
            Restart(played);
            Store.Answerer = null; // its window stays open
            ShopManager.Instance.Purchase(ShopManager.Instance.GetShopItemDataFromGameItemID(product)!, null, "", "", false, product == "gems_2" ? null : Chest("late"));
            Run(0.2f);
            // The next round goes on from the copy, so the open request of the first product is
            // carried along. The names move from "played" to "left" and then to "left again",
            // which ends up with both requests.
            CopyFolder(played, folder);
            (played, folder) = (folder, folder + " again");
        }
        Restart(played);
        Buy("gems_2");
        BuyPromised("at once");
        Assert.Equal(500, Gems);
        // The old window is still open, yet the new purchase of the same offer gets its own chest
        // and not the late one.
        Assert.Equal(["at once"], Given);

        // Now the two old windows are paid, after the same products were bought and granted anew.
        // These are further payments and must not be taken for the ones already settled.
        StoreRecords.Load().Charge(StoreIdOf("gems_2"), ProductType.Consumable);
        StoreRecords.Load().Charge(StoreIdOf("offer_1_99"), ProductType.Consumable);
        for (var i = 0; i < 2; i++)
        {
            Restart(played);
            Assert.Equal(1000, Gems);
            Assert.Equal(["at once", "late"], Given);
        }
        App.Reset();
        Directory.Delete(root, recursive: true);
    }

    /// <summary>The connection broke while the player paid, or he has paid and installed the game anew. Then he buys something else for the same price.</summary>
    [Theory]
    [InlineData(PurchaseFailureReason.Unknown)]
    [InlineData(PurchaseFailureReason.DuplicateTransaction)]
    public void WhatWasChargedInSpiteOfAnErrorComesAtTheNextStart(PurchaseFailureReason reason)
    {
        var folder = Directory.CreateTempSubdirectory("error-").FullName;
        Restart(folder);
        // The store reports an error although money may have been taken, so unlike a cancelled
        // purchase this one has to leave its trace behind.
        Store.Answerer = _ => new StoreAnswer(reason);
        Buy("gems_2");
        BuyPromised("failed");
        Store.Answerer = _ => new StoreAnswer();
        BuyPromised("at once");
        Assert.Equal([false, false, true], Results);
        // The charges turn up after the game was told of the failure. Only the next start learns
        // of them.
        StoreRecords.Load().Charge(StoreIdOf("gems_2"), ProductType.Consumable);
        StoreRecords.Load().Charge(StoreIdOf("offer_1_99"), ProductType.Consumable);
        for (var i = 0; i < 2; i++)
        {
            Restart(folder);
            Assert.Equal(500, Gems);
            // The promise of the failed purchase outlived both the error and a later purchase of
            // the same offer, which took its own.
            Assert.Equal(["at once", "failed"], Given);
        }
        App.Reset();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Somebody has yet to agree to it while its player looks at another one, and the game is killed over the store's window.</summary>
    [Fact]
    public void AnOfferThatIsAgreedToComesBeforeOneThatWasNeverAnswered()
    {
        var root = Directory.CreateTempSubdirectory("asked-").FullName;
        var (played, folder) = (Path.Combine(root, "played"), Path.Combine(root, "left"));
        Restart(played);
        Store.Answerer = _ => new StoreAnswer(PurchaseFailureReason.ExistingPurchasePending);
        BuyPromised("asked for");
        // Without an answer the window stays open, so the game can't tell whether this second
        // offer will ever be paid.
        Store.Answerer = null;
        BuyPromised("looked at");
        CopyFolder(played, folder);
        Restart(folder);
        StoreRecords.Load().Charge(StoreIdOf("offer_1_99"), ProductType.Consumable);
        Restart(folder);
        // One payment meets two open promises. The one the store has confirmed as waiting goes
        // first, even though the other is newer.
        Assert.Equal(["asked for"], Given);
        App.Reset();
        Directory.Delete(root, recursive: true);
    }

    /// <summary>As it happens when a first window was thought to be lost.</summary>
    [Fact]
    public void ASecondPassForOneSeasonIsThatOfTheNext()
    {
        var folder = Directory.CreateTempSubdirectory("pass-").FullName;
        Restart(folder);
        Buy("gubpass");
        Buy("gubpass");
        Restart(folder);
        // The season already has its pass, so the second one stays open at the store even over a
        // restart, neither used up nor lost.
        Assert.Equal([true, false], StoreRecords.Load().transactions.Select(transaction => transaction.isConfirmed));
        GubPassManager.SetPremiumPass(false); // the season ends
        Frame();

        // With the pass of the old season gone, the open payment can be granted, and both
        // transactions end up confirmed.
        Restart(folder);
        Assert.True(GubPassManager.HaveGubPassPurchased());
        Assert.All(StoreRecords.Load().transactions, transaction => Assert.True(transaction.isConfirmed));
        App.Reset();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Somebody agrees to it only when the season has ended, and the game was closed all the while. The first step of the old one holds gems
    /// for who has the pass, and its player had reached them when he asked for it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APassThatIsPaidAfterTheSeasonIsThatOfTheNext(bool hasOneAlready)
    {
        var folder = Directory.CreateTempSubdirectory("pass-").FullName;
        Restart(folder);
        GubPassSeasonManager.Instance.InitializeSeasonTimer();
        if (hasOneAlready)
            Buy("gubpass");
        Store.Answerer = _ => new StoreAnswer(PurchaseFailureReason.ExistingPurchasePending);
        Buy("gubpass");
        Wallet.SetBalance(CurrencyType.BattlePoint, 20);
        // An end this far back makes the season over by the next start.
        GubPassManager.GetStoredValues()!.currentSeasonEndsTimestamp = 1;
        // The timestamp was changed in the object itself, so it is saved expressly before the
        // restart reads the folder.
        MetagameInfo.Instance.PlayerProgress.SaveGubPassStoredValues();
        Frame();
        // The payment comes after the last frame of the old run, so the next start meets the ended
        // season and the paid pass together.
        StoreRecords.Load().Charge(StoreIdOf("gubpass"), ProductType.Consumable);

        Restart(folder);
        GubPassSeasonManager.Instance.InitializeSeasonTimer(); // a start looks at the season after the shop
        Assert.True(GubPassManager.HaveGubPassPurchased());
        // The new season has the pass, and the rewards left from the old one still hold gems,
        // whether or not a pass had been bought there before.
        Assert.Contains(GubPassManager.LastSeasonUncollectedRewards()!, reward => reward.currencyPairs.Exists(pair => pair.type == CurrencyType.Hard));
        App.Reset();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void PurchasesWithoutANumberAreGrantedEach()
    {
        // Both deliveries then carry an empty transaction ID. They must not be taken for one
        // delivery that came twice, so 500 is granted each time.
        OutsideWorld.Store = new OddStore { HasNumbers = false };
        OpenStore();
        Buy("gems_2");
        Buy("gems_2");
        Assert.Equal(1000, Gems);
    }

    /// <summary>The second time comes while the player is about to buy another one, and then doesn't.</summary>
    [Fact]
    public void WhatTheStoreDeliversTwiceIsGrantedOnce()
    {
        var store = new OddStore();
        OutsideWorld.Store = store;
        OpenStore();
        Buy("gems_2");
        store.Inner.Answerer = _ =>
        {
            // The delivery that was already granted comes again while a purchase of the same
            // product is open. It must neither pay a second time nor pass for the answer, which is
            // the cancellation below.
            store.Repeat();
            return new StoreAnswer(PurchaseFailureReason.UserCancelled);
        };
        Buy("gems_2");
        Assert.Equal([true, false], Results);
        Assert.Equal(500, Gems);
    }

    [Fact]
    public void AStoreThatDoesntAnswerLetsThePlayerGoOnAndPaysOutAtTheNextStart()
    {
        var folder = Directory.CreateTempSubdirectory("silent-").FullName;
        OddStore store = null!;
        // The store is made inside Restart, and the assignment gives the test a hold on it to
        // steer it later.
        Restart(folder, () => store = new OddStore { IsSilent = true });
        WaitingOverlay.Instance.Init(new Template("Overlay", _ => { }));
        Buy("gems_2");
        using (App.Pause()) // its window covers the game
            Run(400);
        // The 400 seconds under the pause don't count, and 200 without it are still too few to
        // give up. With 101 more, 301 in all, the overlay has to go.
        Run(200);
        Assert.True(WaitingOverlay.Instance.IsShown());
        Run(101);
        Assert.False(WaitingOverlay.Instance.IsShown());

        // This calls the game's listener directly, past IsSilent. The payment is known but isn't
        // granted in this run.
        store.Repeat(); // nobody waits for it now
        store.IsSilent = false;
        Buy("gems_1");
        Assert.Equal([false, true], Results);
        // Only gems_1 has paid its 80. After the restart the held payment adds its 500, which
        // makes 580.
        Assert.Equal(80, Gems);
        Restart(folder);
        Assert.Equal(580, Gems);
        App.Reset();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// A price the font can show stays as the store told it, with its special space or direction
    /// mark. The wide yen sign and the shekel sign are replaced by the currency code, and the
    /// number is then built from the amount: 14800 becomes "JPY 14800" without a separator, and
    /// 69.9 becomes "ILS 69.90".
    /// </summary>
    [Theory]
    [InlineData("4,99\u202f€", "4,99\u202f€", 4.99, "EUR")]
    [InlineData("\u200f¥14,800", "\u200f¥14,800", 14800, "JPY")]
    [InlineData("￥14,800", "JPY 14800", 14800, "JPY")]
    [InlineData("₪69.90", "ILS 69.90", 69.9, "ILS")]
    public void APriceHasNoSignsThatTheFontLacks(string told, string shown, double price, string currency) =>
        Assert.Equal(shown, new ShopItemData(new StoreSpecificShopItem("", "", ProductType.Consumable, "1"), "", (decimal)price, currency, told).priceString);

    [Fact]
    public void APurchaseThatIsRefusedMeanwhileTakesNothingFromTheFirst()
    {
        OpenStore();
        var product = ShopManager.Instance.GetShopItemDataFromGameItemID("offer_1_99")!;
        // The second request comes while the first is open and is refused. Clearing up after it
        // may remove its own promise only, or the first buyer's chest would be missing.
        foreach (var offer in new[] { "first", "second" })
            ShopManager.Instance.Purchase(product, Results.Add, "", "", false, Chest(offer));
        Run(0.2f);
        Buy("offer_1_99"); // without any promise

        Assert.Equal([false, true, true], Results);
        // The third purchase went through but carried no promise, so it adds no chest and must not
        // reuse that of the first.
        Assert.Equal(["first"], Given);
    }

    /// <summary>As it was written when a product had one promise.</summary>
    [Fact]
    public void AnOlderPromiseIsKept()
    {
        var folder = Directory.CreateTempSubdirectory("promises-").FullName;
        Restart(folder);
        // Here the promise lies directly under the product's ID. It has to be readable in this
        // form, because a payment may still depend on it.
        Preferences.SetString("shop_promised_content", """{"offer_1_99":{"rewards":[{"gachas":["Rare"]}],"reason":"old"}}""");
        StoreRecords.Load().Charge(StoreIdOf("offer_1_99"), ProductType.Consumable);
        // Together with the charge this is the state of a game that ended between paying and
        // granting.
        Preferences.SetString(PendingKey, $$"""{"list":[{"m_gameItemId":"offer_1_99","m_storeItemId":"{{StoreIdOf("offer_1_99")}}"}]}""");
        Preferences.Flush();
        Restart(folder);
        Assert.Equal(["old"], Given);
        App.Reset();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("[{")]
    [InlineData("")]
    [InlineData("""{"gems_2":null}""")]
    public void UnreadablePromisesNeitherPayTwiceNorKeepAnOfferFromBeingSold(string promises)
    {
        var folder = Directory.CreateTempSubdirectory("promises-").FullName;
        Restart(folder);
        // The three cases are a text that breaks off, an empty one, and valid JSON with nothing
        // for the product. None may stop the start from settling the open payment.
        Preferences.SetString("shop_promised_content", promises);
        StoreRecords.Load().Charge(StoreIdOf("gems_2"), ProductType.Consumable);
        Preferences.SetString(PendingKey, $$"""{"list":[{"m_gameItemId":"gems_2","m_storeItemId":"{{StoreIdOf("gems_2")}}"}]}""");
        Restart(folder);
        Restart(folder);
        Assert.Equal(500, Gems);
        // A new promise has to find its place although the stored ones couldn't be read.
        BuyPromised("offer");
        Assert.Equal(["offer"], Given);
        App.Reset();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void GemsComeBackWhenTheirThingCantBeGiven()
    {
        Wallet.IncreaseBalance(CurrencyType.Hard, 100, "", "", "");
        // The gems are taken for a pack whose content can't be given. The balance has to be back
        // at 100 afterwards, and the caller hears false.
        ShopManager.Instance.GetRewardPack("gacha_Standard")!.itemsInPack = [new RewardItem { rewardType = RewardType.Gub, gubRaceID = (GubRaceID)(-5) }];
        ShopManager.Instance.Purchase("gacha_Standard", Results.Add, "", "", null, false);

        Assert.Equal((100, false), (Gems, Assert.Single(Results)));
    }

    [Fact]
    public void TheInventoryIsInOrder()
    {
        var inventory = Resources.Require<ScriptableShopInventory>("Shopcore/Inventory");
        Assert.True(inventory.IsValid(out var errors), string.Join("\n", errors));
        Assert.All(inventory.m_items, item => Assert.NotNull(ShopManager.Instance.GetRewardPack(item.gameItemId)));
        Assert.All(inventory.m_items, item =>
        {
            var purchase = new Dictionary<string, object?> { ["pack"] = item.storeIds[0].id };
            new AnalyticsTracker().PopulateExtraEventData("SHOP_PURCHASE_ADDED", purchase);
            // The tracker gets only the store's ID and has to find the type, which is the game ID
            // up to its first underscore: "gems" for gems_2, "offer" for offer_1_99, and gubpass
            // as it is.
            Assert.Equal(item.gameItemId.Split('_')[0], purchase["pack_type"]);
        });
        // The ID comes from the settings and not from the inventory, so a renamed item would
        // otherwise leave the pass without a product.
        Assert.Contains(inventory.m_items, item => item.gameItemId == Settings.data.gubPass[0].inAppId);
    }

    [Fact]
    public void MistakesOfAnInventoryAreNamed()
    {
        // This ID ends up on three items, one of them NonConsumable, and is reported once. The
        // last of them has an equal ID made anew, so IDs have to be compared by value.
        var twice = new StoreId("a", StoreKind.GooglePlay);
        ShopInventoryItemData[] items =
        [
            new() { gameItemId = " " },
            new() { gameItemId = "gems_1", pricePoint = "1", storeIds = [twice, new("b", StoreKind.GooglePlay)] },
            new() { gameItemId = "x", pricePoint = "1", storeIds = [twice] },
            new() { gameItemId = "x", pricePoint = "1", storeIds = [new("a", StoreKind.GooglePlay)], productType = ProductType.NonConsumable },
            new() { gameItemId = "y", pricePoint = "1", storeIds = [new("", StoreKind.NotSpecified)] },
        ];
        Assert.False(new ShopInventory(items).IsValid(out var errors));
        // The comparison covers the order too: first the mistakes within each item, by index where
        // the item has no usable ID, then those between items.
        Assert.Equal(
        [
            "Item at index 0: Invalid Game Item Id", "Item at index 0: Invalid price point", "Item at index 0: No Store Ids specified",
            "Item gems_1: The store 'GooglePlay' is used in more than one StoreId",
            "Item y: StoreId at index 0: Invalid id", "Item y: StoreId at index 0: Invalid store",
            "There's more than one item with Game Item Id x",
            "The StoreId a on GooglePlay appears on more than one NonConsumable item",
        ], errors);
    }

    /// <summary>Who promised the chests that wait for the player.</summary>
    private static IEnumerable<string> Given => GachaManager.GetUnopenedGachas()!.Select(chest => chest.reason);

    /// <summary>
    /// The offer's name travels as the reason of the promise and comes back through Given, so a
    /// test can tell which promise was kept.
    /// </summary>
    private static PromisedContent Chest(string offer) => new([new Reward { gachas = { "Rare" } }], offer);

    /// <summary>
    /// The store's records go by the store's ID, not by the game's. An item that is missing or
    /// there twice makes Single throw.
    /// </summary>
    private static string StoreIdOf(string gameItemId) =>
        Resources.Require<ScriptableShopInventory>("Shopcore/Inventory").m_items.Single(item => item.gameItemId == gameItemId).storeIds[0].id;

    /// <summary>
    /// Results gets an entry only if the store answers. With an open window, or a store that quits
    /// after the charge, the run simply ends without one.
    /// </summary>
    private void BuyPromised(string offer)
    {
        ShopManager.Instance.Purchase(ShopManager.Instance.GetShopItemDataFromGameItemID("offer_1_99")!, Results.Add, "", "", false, Chest(offer));
        Run(0.2f);
    }

    /// <summary>
    /// The folder plays the part of the disk: preferences and files are opened there before the
    /// game starts and reads them. The store has to be in place before OpenStore connects to it.
    /// Tests that want other answers set Store.Answerer after this call.
    /// </summary>
    private void Restart(string folder, Func<IAppStore>? makeStore = null)
    {
        App.Reset();
        Preferences.Open(Path.Combine(folder, "Preferences.json"));
        AppFiles.Open(folder);
        StartGame();
        OutsideWorld.Store = makeStore?.Invoke() ?? Store;
        OpenStore();
    }

    /// <summary>Hears what the test store delivers, and can keep it back or deliver the last of it again.</summary>
    private sealed class OddStore : IAppStore, IAppStoreListener
    {
        /// <summary>
        /// If false, deliveries reach the game with an empty transaction ID.
        /// </summary>
        public bool HasNumbers = true;
        /// <summary>
        /// While true, a delivery is held back: the game isn't told, and the inner store is
        /// answered with Pending.
        /// </summary>
        public bool IsSilent;
        public readonly TestStore Inner = new() { Answerer = _ => new StoreAnswer() };
        private IAppStoreListener m_listener = null!;
        /// <summary>
        /// The last delivery in the form meant for the game, so with its ID already emptied if
        /// HasNumbers is false.
        /// </summary>
        private StoreProduct m_last = null!;

        public void Initialize(IAppStoreListener listener, IReadOnlyList<ProductDefinition> products)
        {
            m_listener = listener;
            // The inner store gets this object as its listener, so its messages pass through here
            // before they reach the game.
            Inner.Initialize(this, products);
        }

        /// <summary>
        /// Needs an earlier delivery. It doesn't look at IsSilent and drops the game's answer, so
        /// the inner store isn't told that anything was granted.
        /// </summary>
        public void Repeat() => m_listener.ProcessPurchase(m_last);
        public void OnInitialized(IAppStoreController controller) => m_listener.OnInitialized(controller);
        public void OnInitializeFailed(InitializationFailureReason reason) => m_listener.OnInitializeFailed(reason);
        public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason) => m_listener.OnPurchaseFailed(product, reason);

        public PurchaseProcessingResult ProcessPurchase(StoreProduct product)
        {
            // Remembered before the silence is looked at, so that Repeat can bring a delivery the
            // game hasn't heard of yet.
            m_last = HasNumbers ? product : product with { transactionID = "" };
            return IsSilent ? PurchaseProcessingResult.Pending : m_listener.ProcessPurchase(m_last);
        }
    }
}
