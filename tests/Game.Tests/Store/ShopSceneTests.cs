/*
 * Tests the shop from the player's side: a test enters it, taps or calls the button handlers, lets
 * game time run and then checks the gems spent, the selected tab or the scenes that are loaded.
 * Time moves only through the run and frame calls, so presses without one between them fall on the
 * same moment. Settings and store options are changed before the shop is entered, because its
 * cards are checked only after that.
 */
using Mirelo.Content;
using QModules.Outside;

namespace Mirelo.Tests;

public class ShopSceneTests : StoreTest
{
    [Fact]
    public void TwoQuickTapsBuyOnceAndTheLackLeadsToTheGems()
    {
        Wallet.IncreaseBalance(CurrencyType.Hard, 240, "", "", "");
        EnterShop(Shop.Tab.Gacha);
        Card("Standard").OnBuyButtonClick();
        Card("Standard").OnBuyButtonClick();
        Run(1);
        // Spending is a negative total. Two presses at the same moment cost 100 once, which leaves
        // 140 of the 240 gems, too few for the Premium chest below.
        Assert.Equal(-100, Wallet.GetTotalSpent(CurrencyType.Hard));

        Card("Premium").OnBuyButtonClick();
        Run(0.3f);
        // The check comes 0.3 seconds after the press, while the fade is still on screen; a second
        // later only the tab it led to can be seen.
        Assert.NotNull(Scenes.FindComponent<FadeOutUI>());
        Run(1);
        Assert.Equal("Supplies", Scenes.FindComponents<ButtonTab>().Single(tab => tab.isSelected).m_text.Text);
        Assert.Equal(-100, Wallet.GetTotalSpent(CurrencyType.Hard));
    }

    /// <summary>
    /// The two cases bracket the time in which a second press is ignored: after 0.4 seconds only 60
    /// gems are gone, after 0.55 both presses count and 120 are gone. The 240 gems cover both, so a
    /// lack of gems can't explain the lower sum.
    /// </summary>
    [Theory]
    [InlineData(0.4f, 60)]
    [InlineData(0.55f, 120)]
    public void ADoubleClickBuysCoinsOnce(float secondsBetween, int expectedGems)
    {
        Wallet.IncreaseBalance(CurrencyType.Hard, 240, "", "", "");
        EnterShop(Shop.Tab.SoftCurrency);
        // The space before 60 keeps a price such as 160 from matching.
        var coins = Scenes.FindComponents<ShopItem>().Single(card => card.m_priceText!.Text.EndsWith(" 60", StringComparison.Ordinal));
        coins.OnBuyButtonClick();
        Run(secondsBetween);
        coins.OnBuyButtonClick();
        Run(1);
        Assert.Equal(-expectedGems, Wallet.GetTotalSpent(CurrencyType.Hard));
    }

    /// <summary>Neither another pack nor the way through gems.</summary>
    [Theory]
    [InlineData(CurrencyType.Hard)]
    [InlineData(CurrencyType.Soft)]
    [InlineData(CurrencyType.MagicCurrency)]
    public void NothingBringsMoreForADollarThanTheBestValue(CurrencyType currency)
    {
        var best = Assert.Single(PacksOf(currency), pack => pack.Flavor == RewardFlavor.BestValue);
        var gems = PacksOf(CurrencyType.Hard).Max(PerDollar);
        // Converts a gem price into dollars at the best gem rate. With 100 gems per dollar, a pack
        // of 500 coins for 50 gems gives 100 * 500 / 50 = 1000 coins per dollar.
        var throughGems = GemProduct.All.Where(pack => pack.Item.rewardType == RewardType.Currency && pack.Item.currencyType == currency)
            .Select(pack => gems * pack.Item.currencyAmount / pack.Price);
        // The best pack is itself among the compared ones, so equality means that nothing beats
        // it; a tie passes.
        Assert.Equal(PerDollar(best), PacksOf(currency).Select(PerDollar).Concat(throughGems).Max());

        static decimal PerDollar(Product pack) => pack.Items[0].currencyAmount / pack.Dollars;

        // The pattern takes only products with exactly one item, so bundles stay out and PerDollar
        // can rely on the first item.
        static IEnumerable<Product> PacksOf(CurrencyType currency) =>
            Product.All.Where(product => product.Items is [{ rewardType: RewardType.Currency } pack] && pack.currencyType == currency);
    }

    [Fact]
    public void WhoGoesOnPressingAChestThatCostsTooMuchPaysNoMoneyForTheGemsThatGlideThere()
    {
        var player = EnterShop(Shop.Tab.Gacha);
        player.Run(0.5f);
        // The place is measured once, before anything moves. The later presses hit the same point
        // on the screen, whatever has glided under it by then.
        var place = PlaceOnCard("Standard", "Buy");
        for (var presses = 0; presses < 3; presses++)
        {
            player.TapAt(place);
            player.Run(0.4f);
        }
        player.Run(1);
        Assert.Equal(0, Gems);
    }

    [Fact]
    public void WithoutTheStoreALackKeepsNobodyFromTheOtherCards()
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        ShopManager.Instance.OpenShop("TEST", Shop.Tab.Gacha);
        var player = new ScriptedPlayer();
        player.Run(1);
        player.TapAt(PlaceOnCard("Standard", "Buy"));
        player.Run(0.5f);
        // The press on another card comes half a second after the lack, and its popup opens only
        // if nothing is left blocking the input.
        player.TapAt(PlaceOnCard("Standard", "Chest info"));
        player.Run(1);
        Assert.NotNull(Scenes.FindComponent<GachaInfoPopup>());
    }

    [Theory]
    [InlineData("StageSelectScene")]
    [InlineData("GubSelectionScene")]
    [InlineData("GubInfoScene")]
    public void TheBackButtonLeadsBackAlsoAfterTheShopWasOpenedFromItself(string from)
    {
        new ScriptedPlayer().Load(from);
        var player = EnterShop();
        ShopManager.Instance.OpenShop("TEST", Shop.Tab.HardCurrency);
        player.Run(0.2f);
        player.Tap("Back");
        player.Run(0.2f);
        // The whole list is compared, so a shop scene left loaded fails the test as much as a
        // wrong target does.
        Assert.Equal([from], Scenes.Loaded.Select(scene => scene.Name));
    }

    [Fact]
    public void ADoubleClickInOneSlowFrameLeadsBackOnce()
    {
        new ScriptedPlayer().Load("GubInfoScene");
        var player = EnterShop();
        var back = ScriptedPlayer.PointOn(ScriptedPlayer.Find("Back"));
        // Both clicks are fed before any frame runs, so the second arrives before the scene can
        // have changed.
        for (var click = 0; click < 2; click++)
        {
            Input.FeedPointerDown(back);
            Input.FeedPointerUp(back);
        }
        player.Run(0.2f);
        Assert.Equal(["GubInfoScene"], Scenes.Loaded.Select(scene => scene.Name));
    }

    [Fact]
    public void TheFirstPictureShowsTheTabThatWasAskedFor()
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        OpenStore();
        ShopManager.Instance.OpenShop("TEST", Shop.Tab.HardCurrency);
        // It is drawn before the frame ends.
        GameLoop.Frame(1 / 60f);
        var view = Scenes.FindComponent<TabController>()!.m_scrollRect;
        // Taken between the frame and its end, then compared with the state after half a second,
        // so a late jump to the tab shows up as a difference.
        var (place, tab) = (view.NormalizedPosition.X, SelectedTab());
        GameLoop.EndFrame();
        Run(0.5f);
        // At 0 the row would stand at its start, and the comparison below could pass without any
        // scrolling.
        Assert.True(place > 0);
        Assert.Equal((view.NormalizedPosition.X, SelectedTab()), (place, tab));

        static string SelectedTab() => Scenes.FindComponents<ButtonTab>().Single(tab => tab.isSelected).m_text.Text;
    }

    [Fact]
    public void TheRowGlidesToAChosenTab()
    {
        var player = EnterShop(Shop.Tab.Gacha);
        player.Run(0.5f);
        var row = Scenes.FindComponent<TabController>()!;
        var places = new List<float> { row.m_scrollRect.NormalizedPosition.X };
        row.ChooseTab(Shop.Tab.HardCurrency, animate: true);
        foreach (var seconds in (float[])[0.15f, 1])
        {
            player.Run(seconds);
            places.Add(row.m_scrollRect.NormalizedPosition.X);
        }
        // The samples are taken at 0, 0.15 and 1.15 seconds. A jump would make the last two equal,
        // so strict growth proves a glide.
        Assert.True(places[0] < places[1] && places[1] < places[2], string.Join(" ", places));
    }

    [Theory]
    [InlineData(1920)]
    [InlineData(1440)]
    public void ThePressedTabLightsUpAlsoWhenHardlyAnythingIsHidden(int width)
    {
        // Without the store there are few cards.
        MetagameInfo.Instance.ForceSkipTutorial();
        ArtefactTutorialController.OnHexMapIslandUnlocked(new OnHexMapIslandUnlocked { islandId = Settings.artefactSettings.featureUnlockIsland });
        ShopManager.Instance.OpenShop("TEST", Shop.Tab.Undefined);
        var player = new ScriptedPlayer(width);
        player.Run(0.2f);
        var tabs = Scenes.FindComponents<ButtonTab>();
        Assert.Equal(3, tabs.Count());
        foreach (var tab in tabs)
        {
            tab.GetButton().Click();
            player.Run(0.5f);
            // Single also fails when two tabs are lit or none is.
            Assert.Equal(tab, tabs.Single(other => other.isSelected));
        }
    }

    [Fact]
    public void ThePassIsOfferedOnceAndNeverToItsOwner()
    {
        var player = EnterShop();
        player.Load("GubPass");
        player.Run(0.2f);
        Scenes.FindComponent<GubPassScene>()!.OnLockedRewardPressed();
        Scenes.FindComponent<GubPassScene>()!.OnLockedRewardPressed();
        player.Run(0.5f);
        Assert.Single(Scenes.FindComponents<GubPassOffer>());
        // The offer is still open when the pass becomes owned, so it has to close by itself.
        GubPassManager.SetPremiumPass(true);
        player.Run(1);
        Assert.Empty(Scenes.FindComponents<GubPassOffer>());
    }

    [Theory]
    [InlineData("ShopScene")]
    [InlineData("GubPass")]
    [InlineData("GubSelectionScene")]
    public void TheWayBackSoundsTheSameEverywhere(string scene)
    {
        var player = EnterShop();
        player.Load(scene);
        player.Run(0.2f);
        Assert.Equal("Back", Assert.Single(Scenes.FindComponents<Button>(), button => button.Name == "Back").Sound);
    }

    [Fact]
    public void ARowOfFreeChestsTakesThePlaceOfTheSingleOne()
    {
        var player = EnterShop(Shop.Tab.Gacha);
        player.Run(0.5f);
        player.Tap("Open free chests");
        player.Run(0.5f);
        Assert.NotNull(Scenes.FindComponent<ChestsCardPopup>());

        // With the timer running no free chest is due, so the row must go without the single free
        // card coming back enabled.
        TimersManager.Instance.SetupTimer(TimerId.FreeChest, 100);
        player.Run(1.5f);
        Assert.False(ScriptedPlayer.Sees("Open free chests"));
        Assert.DoesNotContain(Scenes.FindComponents<ShopItem>(), card => card.m_freeItem != null && card.Enabled);
    }

    [Theory]
    [InlineData("", "Done. If a purchase is still missing, restart the game to get it.")]
    [InlineData(OutsideOption.StoreDown, "The store can't be reached. Please check its settings.")]
    public void WhoRestoresPurchasesIsToldHowItWent(string option, string text)
    {
        OutsideWorld.Options = [option];
        var player = EnterShop();
        player.Tap("Restore");
        player.Run(0.5f);
        Assert.Equal(text, Scenes.FindComponent<SimpleTextPopup>()!.m_description.Text);
    }

    /// <summary>
    /// The three names belong to one pack, and each alone must remove it. The 49.99 pack has to
    /// stay, which shows that the list wasn't simply empty.
    /// </summary>
    [Theory]
    [InlineData("Hard gems_6")]
    [InlineData("gems_6")]
    [InlineData("gubs.gems6")]
    public void WhatIsExcludedByAnyOfItsNamesIsNotSold(string name)
    {
        Settings.inApps.exclusions = [name, ""];
        EnterShop(Shop.Tab.HardCurrency);
        var prices = Scenes.FindComponents<ShopItem>(includeInactive: true).Select(card => card.m_priceText?.Text ?? "").ToList();
        Assert.Contains(prices, price => price.Contains("49.99"));
        Assert.DoesNotContain(prices, price => price.Contains("99.99"));
    }

    [Fact]
    public void AChestThatTheConfigurationNoLongerHasIsNotSold()
    {
        Settings.data.gachas = [.. Settings.data.gachas.Where(row => row.gachaName != "Rare")];
        // Run again after the rows were replaced and before the shop opens, so that the shop is
        // built from the shortened list.
        GachaSettings.Initialize();
        EnterShop(Shop.Tab.Gacha);
        var chests = Scenes.FindComponents<GachaInfoButton>(includeInactive: true).Select(button => button.m_gachaId).ToList();
        Assert.Contains("Premium", chests);
        Assert.DoesNotContain("Rare", chests);
    }

    /// <summary>
    /// Read in pairs as columns, 0 3, 1 4 and 2 give 0 1 2 in the upper row and 3 4 in the lower
    /// one; the odd card ends the upper row.
    /// </summary>
    [Fact]
    public void CardsStandInTwoRowsInTheirOrder() =>
        Assert.Equal([0, 3, 1, 4, 2], CurrencyBlock.OrderForTwoRows([0, 1, 2, 3, 4]));

    private static Vector2 PlaceOnCard(string chest, string button) =>
        ScriptedPlayer.PointOn(Card(chest).Object.GetAllInChildren<Button>().First(one => one.Name == button).Object);

    /// <summary>
    /// Finds a card by the chest id on its info button, even an inactive one. Cards without such a
    /// button yield null and don't match; no match or two make Single throw.
    /// </summary>
    private static ShopItem Card(string chest) =>
        Scenes.FindComponents<ShopItem>().Single(card => card.Object.GetInChildren<GachaInfoButton>(includeInactive: true)?.m_gachaId == chest);
}
