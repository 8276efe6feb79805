namespace Mirelo;

/// <summary>The player wants to play without enough energy: some for a video, or a full bar for a price.</summary>
public class OutOfEnergyPopup : SimplePopup
{
    public Label m_refillPriceText = null!;

    private static CurrencyItem Price => Settings.GetCurrencyItem(Settings.energy.refillCurrencyType, Settings.energy.refillCurrencyAmount);

    public void OnCloseButtonPressed()
    {
        AnalyticsController.Instance.OnEnergyPopupPressed("close");
        CloseOrOkClicked();
    }

    public void OnAdsButtonPressed() => AfterButton(() => AdsManager.instance.ShowRewardedAds(AdsManager.Placement.Energy));

    public void OnRefillButtonPressed() => AfterButton(Refill);

    protected override void OnCreated()
    {
        var price = Price;
        m_refillPriceText.Text = $"<sprite={MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(price.type)}> {price.amount}";
        this.HearAlways<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        AnalyticsController.Instance.OnEnergyPopupShown();
    }

    private void OnRewardedVideoRewarded(RewardedVideoRewarded message)
    {
        if (message.placement != AdsManager.Placement.Energy)
            return;
        AnalyticsController.Instance.OnEnergyPopupPressed("ads");
        EnergyManager.Instance.AddEnergy(Settings.energy.adsEnergyReward, "ads_refill");
        Object.Destroy();
    }

    /// <summary>When the price can't be paid, the wallet offers what lacks and this popup stays.</summary>
    private void Refill()
    {
        // A second press comes while the popup goes.
        if (Object.IsDoomed || EnergyManager.Instance.IsFull())
            return;
        var price = Price;
        if (!MetagameInfo.Instance.CurrencyManager.TryToSpend(
            price.type, price.amount, AnalyticsKeys.SpendReasons.EnergyRefill, AnalyticsKeys.SpendTypes.Free, ""))
            return;
        AnalyticsController.Instance.OnEnergyPopupPressed("refill");
        EnergyManager.Instance.Refill("gems_refill");
        Object.Destroy();
    }
}
