/*
 * Tests the popup that offers packs when the wallet can't pay. One test makes a payment fail for
 * several currencies and amounts and reads the prices, the reward and the badge of the offers; the
 * other taps twice in quick succession to make sure that the second tap buys nothing.
 */
namespace Mirelo.Tests;

public class LackTests : StoreTest
{
    [Theory]
    [InlineData(CurrencyType.Soft, 100, "$1.99", "$9.99", "<sprite=0> 24000", RewardFlavor.MostPopular)]
    [InlineData(CurrencyType.Soft, 6000, "$9.99", "$19.99", "<sprite=0> 56000", RewardFlavor.BestValue)]
    [InlineData(CurrencyType.Hard, 99999, "$49.99", "$99.99", "<sprite=1> 11200", RewardFlavor.BestValue)] // nothing covers it
    [InlineData(CurrencyType.LeaderboardToken, 5, "", "", "", RewardFlavor.None)] // never sold
    public void WhatLacksIsOfferedInPacks(CurrencyType currency, int lack, string enough, string best, string anchor, RewardFlavor badgeOfBest)
    {
        new SceneObject("PopupCanvas").Add<Canvas>().Object.Add<PopupCanvas>();
        OpenStore();
        // The wallet is empty, so the payment fails, and the failure itself brings up the popup
        // that is read next.
        Assert.False(Wallet.TryToSpend(currency, lack, "", "", ""));
        var popup = Scenes.FindComponent<NoMoneyPopup>()!;
        Assert.Equal((enough, best, anchor), (popup.m_left.Price!.Text, popup.m_mid.Price!.Text, popup.m_right.Reward!.Text));
        // If no badge is active, FirstOrDefault gives a default pair and its key is compared.
        Assert.Equal(badgeOfBest, popup.m_mid.Badges.FirstOrDefault(badge => badge.Value.ActiveSelf).Key);
        popup.OnBuyLeft();
        Run(1);
        // The left button pays out only where a pack was offered. For a currency without packs the
        // press must change nothing.
        Assert.Equal(enough != "", Wallet.GetStoredAmount(currency) > 0);
    }

    [Fact]
    public void ADoubleClickOnWhatCostsTooManyGemsPaysNoMoney()
    {
        new SceneObject("PopupCanvas").Add<Canvas>().Object.Add<PopupCanvas>();
        OpenStore();
        EnergyManager.Instance.SpendEnergy(EnergyManager.Instance.maxEnergy);
        var popup = Resources.Require<Template<OutOfEnergyPopup>>("Popups/OutOfEnergy").Instantiate(PopupCanvas.Front!);
        var player = new ScriptedPlayer();
        player.Run(1);
        // Its right half lies where the popup that comes has a button too.
        var refill = ScriptedPlayer.PointOn(popup.m_refillPriceText.Object) + new Vector2(60, 0);
        player.TapAt(refill);
        player.Run(0.2f);
        // By now the popup with the packs has come up under the finger. The gems have to stay at
        // 0, which shows that this tap bought no pack.
        player.TapAt(refill);
        player.Run(2);
        Assert.Equal(0, Gems);
        Assert.NotNull(Scenes.FindComponent<NoMoneyPopup>());
    }
}
