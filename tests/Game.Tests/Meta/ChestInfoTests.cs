namespace Mirelo.Tests;

public class ChestInfoTests : StoreTest
{
    private readonly ScriptedPlayer m_player = new();

    [Theory]
    [InlineData("StageSelectScene", "default")]
    [InlineData("StageSelectScene", "single")]
    [InlineData("ShopScene", "default")]
    [InlineData("ShopScene", "single")]
    public void TheChestOfAnOfferCanBeLookedInto(string scene, string layout)
    {
        EnterOffers();
        var offer = OffersManager.Instance.GetCurrentFirstActiveOffer(forPopup: true)!;
        (offer.layout, offer.content) = (layout, [new OnlineReward { id = "gacha_rare", amount = 1 }]);
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        m_player.Load(scene);
        m_player.Run(2);
        var button = Scenes.FindComponent<OfferCommonVisual>()!.GetInChildren<GachaInfoButton>();
        Assert.Equal(("Rare", "Offer"), (button?.m_gachaId, button?.GetFromParameterAnalyticsString()));
        LookInto(button!);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(100000, true)]
    public void EveryChestOfThePassCanBeLookedInto(int points, bool hasPremium)
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        GubPassFullConfig.Initialize();
        GubPassSeasonManager.Instance.InitializeSeasonTimer();
        Wallet.SetBalance(CurrencyType.BattlePoint, points);
        GubPassManager.SetPremiumPass(hasPremium);
        m_player.Load("GubPass");
        var view = Scenes.FindComponent<GubPassScroll>()!.m_scrollRect;
        var chests = Scenes.FindComponents<RewardCommonVisual>().FindAll(card => card.m_gachaReward!.Active);
        Assert.NotEmpty(chests);
        foreach (var card in chests)
        {
            view.ScrollToCenter(card.Object.UiRect!, axis: 0);
            m_player.Run(0.1f);
            Assert.Equal("Gubpass", card.m_gachaInfoButton?.GetFromParameterAnalyticsString());
            LookInto(card.m_gachaInfoButton!);
        }
    }

    /// <summary>The list lies above what it was opened from, and going back closes nothing but the list.</summary>
    private void LookInto(GachaInfoButton button)
    {
        m_player.Tap(button.Object);
        m_player.Run(0.6f);
        var list = Scenes.FindComponent<GachaInfoPopup>()!;
        Assert.True(ScriptedPlayer.CanReach(list.m_area!.Object));
        Assert.False(ScriptedPlayer.CanReach(button.Object));
        m_player.PressKey(Key.Escape);
        m_player.Run(0.6f);
        Assert.False(list.IsAlive());
        Assert.True(ScriptedPlayer.CanReach(button.Object));
        Assert.Empty(Errors);
    }
}
