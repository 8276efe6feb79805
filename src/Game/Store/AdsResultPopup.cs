namespace Mirelo;

/// <summary>After a video of the main menu: what it brought, and more videos for as much again.</summary>
public class AdsResultPopup : VideoPopup
{
    public SceneObject m_adsButton = null!;
    public Label m_moreText = null!;

    /// <summary>There while more videos may be watched.</summary>
    public SceneObject m_getMoreText = null!;

    public Label m_receivedText = null!;

    /// <summary>Its name stands in the text about more.</summary>
    public LocalizationVariable m_moreStrVar = null!;

    public LocalizationVariable m_receivedCurrencyStrVar = null!;
    public LocalizationVariable m_moreCurrencyStrVar = null!;

    /// <summary>Videos of this row, with the one that opened the popup.</summary>
    private int m_counter;

    protected override AdsManager.Placement Placement => AdsManager.Placement.AdsResultPopup;

    private static Currency Reward => Settings.ads.mainScreenReward;

    private static int Icon => MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(Reward.type);

    public void OnMoreAdsButtonPressed() => Watch();

    protected override void OnStart()
    {
        m_counter++;
        base.OnStart();
        Refresh();
        m_moreText.Word(() => Localization.GetTranslation("MRL_STR_MORE_CURRENCY").Replace(m_moreStrVar.name, $"<sprite={Icon}>"));
        AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.AdsResultPopup);
    }

    protected override void Pay()
    {
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
            Reward.type, Reward.amount, AnalyticsKeys.PurchaseReasons.RewardedAds, AnalyticsKeys.PurchaseTypes.Free, "");
        m_counter++;
        if (m_counter < Settings.ads.mainScreenSequenceLength)
            AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.AdsResultPopup);
        else
        {
            m_adsButton.SetActive(false);
            var ok = m_okButton!.Object.UiRect!;
            ok.AnchoredPosition = ok.AnchoredPosition with { X = 0 };
        }
        Refresh();
    }

    private void Refresh()
    {
        m_receivedText.Text = m_moreCurrencyStrVar.value = m_receivedCurrencyStrVar.value = $"{Reward.amount} <sprite={Icon}>";
        m_getMoreText.SetActive(m_counter < Settings.ads.mainScreenSequenceLength);
    }
}
