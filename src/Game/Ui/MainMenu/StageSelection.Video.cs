namespace Mirelo;

// The video that pays.
public partial class StageSelection
{
    public SceneObject m_adsButton = null!;

    /// <summary>What a video has brought.</summary>
    public Template<AdsResultPopup> m_adsPopup = null!;

    public void OnAdsButtonPressed()
    {
        // On the way out nobody would be here any more to pay for it.
        if (!m_newSceneLoading)
            AdsManager.instance.ShowRewardedAds(AdsManager.Placement.MainScreen);
    }

    private void SetupAdsButton()
    {
        m_adsButton.SetActive(Settings.ads.mainScreenActive);
        if (Settings.ads.mainScreenActive)
            AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.MainScreen);
    }

    private void OnRewardedVideoRewarded(RewardedVideoRewarded message)
    {
        if (message.placement != AdsManager.Placement.MainScreen)
            return;
        var reward = Settings.ads.mainScreenReward;
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
            reward.type, reward.amount, AnalyticsKeys.PurchaseReasons.RewardedAds, AnalyticsKeys.PurchaseTypes.Free, "");
        m_adsPopup.Instantiate(PopupCanvas.Front);
    }
}
