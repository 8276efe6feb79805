namespace Mirelo.Tests;

public class LackTests : StoreTest
{
    [Theory]
    [InlineData(CurrencyType.Soft, 6000, "$9.99", "$19.99", "<sprite=0> 56000")]
    [InlineData(CurrencyType.Hard, 99999, "$49.99", "$99.99", "<sprite=1> 11200")] // nothing covers it
    [InlineData(CurrencyType.LeaderboardToken, 5, "", "", "")] // never sold
    public void WhatLacksIsOfferedInPacks(CurrencyType currency, int lack, string enough, string best, string anchor)
    {
        new SceneObject("PopupCanvas").Add<Canvas>().Object.Add<PopupCanvas>();
        OpenStore();
        Assert.False(Wallet.TryToSpend(currency, lack, "", "", ""));
        var popup = Scenes.FindComponent<NoMoneyPopup>()!;
        Assert.Equal((enough, best, anchor), (popup.m_left.Price!.Text, popup.m_mid.Price!.Text, popup.m_right.Reward!.Text));
        popup.OnBuyLeft();
        Run(1);
        Assert.Equal(enough != "", Wallet.GetStoredAmount(currency) > 0);
    }
}
