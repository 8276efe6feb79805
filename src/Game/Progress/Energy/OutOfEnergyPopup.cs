namespace Mirelo;

/// <summary>The player wants to play without enough energy: some for a video, or a full bar for a price.</summary>
public class OutOfEnergyPopup : VideoPopup
{
    public Label m_refillPriceText = null!;

    /// <summary>Two fingers can press both buttons at once, but only one way is gone: nobody pays for what a video brings.</summary>
    private bool IsAnswered => Object.IsDoomed || IsWatching || EnergyManager.Instance.IsFull();

    protected override AdsManager.Placement Placement => AdsManager.Placement.Energy;

    private static CurrencyItem Price => Settings.GetCurrencyItem(Settings.energy.refillCurrencyType, Settings.energy.refillCurrencyAmount);

    public void OnAdsButtonPressed()
    {
        if (!IsAnswered)
            Watch();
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
        base.OnCreated();
        var price = Price;
        m_refillPriceText.Text = $"<sprite={MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(price.type)}> {price.amount}";
        AnalyticsController.Instance.OnEnergyPopupShown();
        // By the cross, the ground or the back key; who gets energy doesn't close it.
        AddCloseOrOkClickedAction(() => AnalyticsController.Instance.OnEnergyPopupPressed("close"));
        this.HearAlways<EnergyChanged>(OnEnergyChanged);
    }

    protected override void Pay()
    {
        AnalyticsController.Instance.OnEnergyPopupPressed("ads");
        EnergyManager.Instance.AddEnergy(Settings.energy.adsEnergyReward, "ads_refill");
        Object.Destroy();
    }

    /// <summary>Who has waited long enough can play, and needs nothing of this any more.</summary>
    private void OnEnergyChanged(EnergyChanged message)
    {
        if (!IsWatching && message.newValue >= Settings.energy.matchEnergyCost)
            Object.Destroy();
    }
}
