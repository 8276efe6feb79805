namespace Mirelo;

/// <summary>The player wants to play without enough energy: some for a video, or a full bar for a price.</summary>
public class OutOfEnergyPopup : SimplePopup
{
    public Label m_refillPriceText = null!;

    private bool m_isWatching;

    /// <summary>Two fingers can press both buttons at once, but only one way is gone: nobody pays for what a video brings.</summary>
    private bool IsAnswered => Object.IsDoomed || m_isWatching || EnergyManager.Instance.IsFull();

    private static CurrencyItem Price => Settings.GetCurrencyItem(Settings.energy.refillCurrencyType, Settings.energy.refillCurrencyAmount);

    /// <summary>Not while a video is coming, which would pay nobody.</summary>
    public override void CloseOrOkClicked()
    {
        if (!m_isWatching)
            base.CloseOrOkClicked();
    }

    public void OnCloseButtonPressed()
    {
        AnalyticsController.Instance.OnEnergyPopupPressed("close");
        CloseOrOkClicked();
    }

    public void OnAdsButtonPressed()
    {
        if (IsAnswered)
            return;
        m_isWatching = true;
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.Energy);
    }

    /// <summary>When the price can't be paid, the wallet offers what lacks and this popup stays.</summary>
    public void OnRefillButtonPressed()
    {
        if (IsAnswered)
            return;
        var price = Price;
        if (!MetagameInfo.Instance.CurrencyManager.TryToSpend(
            price.type, price.amount, AnalyticsKeys.SpendReasons.EnergyRefill, AnalyticsKeys.SpendTypes.Free, ""))
            return;
        AnalyticsController.Instance.OnEnergyPopupPressed("refill");
        EnergyManager.Instance.Refill("gems_refill");
        Object.Destroy();
    }

    protected override void OnCreated()
    {
        var price = Price;
        m_refillPriceText.Text = $"<sprite={MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(price.type)}> {price.amount}";
        this.HearAlways<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        this.HearAlways<RewardedVideoFinished>(_ => m_isWatching = false);
        this.HearAlways<RewardedVideoFailed>(_ => m_isWatching = false);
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
}
