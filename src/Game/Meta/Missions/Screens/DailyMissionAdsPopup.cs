namespace Mirelo;

/// <summary>Offers more of a mission's reward for a video. Closed without a choice it leaves the mission to be collected later.</summary>
public class DailyMissionAdsPopup : SimplePopup
{
    public Label m_timerText = null!;
    public Label m_rewardText = null!;
    public Label m_adsRewardText = null!;
    public Image m_usualRewardImage = null!;
    public Image m_adsRewardImage = null!;
    public List<RewardImage> m_rewardImages = [];
    public Button m_claimButton = null!;
    public Button m_videoButton = null!;

    // Their names stand in the texts for the factor.
    public LocalizationVariable m_receiveXStrVar = null!;
    public LocalizationVariable m_claimXStrVar = null!;

    private MissionKey m_missionId;
    private bool m_isGubPassMission;
    private (CurrencyType Currency, int Amount) m_reward;
    private float m_factor;
    private bool m_isWatching;

    /// <summary>New missions came during the video. The reward of this one stays here.</summary>
    private bool m_hasOutlivedMission;

    private static DailyMissionsManager Missions => DailyMissionsManager.instance;

    public void Setup(MissionKey key, bool isGubPass)
    {
        (m_missionId, m_isGubPassMission) = (key, isGubPass);
        m_reward = Missions.GetDailyMissionReward(key, isGubPass);
        m_factor = GetMultipler();
        var (currency, amount) = m_reward;
        var icon = MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(currency);
        var images = m_rewardImages.Find(images => images.currencyType == currency);
        (m_usualRewardImage.Sprite, m_adsRewardImage.Sprite) = (images?.usualImage, images?.adsImage);
        m_rewardText.Text = $"<sprite={icon}> {amount}";
        m_adsRewardText.Text = $"<sprite={icon}> {Decimals.Write(m_factor * amount)}";
        m_receiveXStrVar.value = m_claimXStrVar.value = Decimals.Write(m_factor);
    }

    /// <summary>Not while a video is coming, which would pay nobody.</summary>
    public override void CloseOrOkClicked()
    {
        if (!m_isWatching)
            base.CloseOrOkClicked();
    }

    protected override void OnStart()
    {
        RefreshTimer();
        base.OnStart();
        m_claimButton.Clicked += OnClaimPressed;
        m_videoButton.Clicked += OnVideoPressed;
        this.HearAlways<TimerSecondsChanged>(OnSecondsChanged);
        this.HearAlways<TimerFired>(OnTimerFired);
        this.HearAlways<RewardedVideoRewarded>(OnVideoRewarded);
        this.HearAlways<RewardedVideoFinished>(_ => m_isWatching = false);
        this.HearAlways<RewardedVideoFailed>(_ => m_isWatching = false);
        AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.MultiplyMission);
    }

    private void OnClaimPressed()
    {
        if (!m_isWatching)
            PayAndClose(1);
    }

    private void OnVideoPressed()
    {
        if (m_isWatching)
            return;
        m_isWatching = true;
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.MultiplyMission);
    }

    private float GetMultipler()
    {
        var size = Missions.GetDailyMissionGoalType(m_missionId, m_isGubPassMission);
        return Settings.ads.multiplyMissionRewardMultipliers.Find(row => row.goalType == size)?.multiplier ?? 1;
    }

    private void PayAndClose(float factor)
    {
        var amount = (int)MathF.Round(factor * m_reward.Amount);
        if (m_hasOutlivedMission)
            MissionRewards.PayWithoutMission(m_reward.Currency, amount);
        else
            MissionRewards.Pay(m_missionId, m_isGubPassMission, m_reward.Currency, amount);
        m_hasOutlivedMission = false;
        CloseOrOkClicked();
    }

    private void RefreshTimer() => m_timerText.Text = $"<sprite=3> {TimersManager.Format(Missions.GetResetSeconds(), 2)}";

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.DailyMissionsReset)
            RefreshTimer();
    }

    /// <summary>The mission is gone. The clock is read again as a video closes, just before it is paid.</summary>
    private void OnTimerFired(TimerFired message)
    {
        if (message.timerId != TimerId.DailyMissionsReset)
            return;
        m_hasOutlivedMission = m_isWatching;
        CloseOrOkClicked();
    }

    private void OnVideoRewarded(RewardedVideoRewarded message)
    {
        if (message.placement != AdsManager.Placement.MultiplyMission)
            return;
        m_isWatching = false;
        PayAndClose(m_factor);
    }

    public record RewardImage(CurrencyType currencyType, Sprite usualImage, Sprite adsImage);
}
