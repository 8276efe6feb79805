/*
 * Shows a completed mission's reward beside the same reward times a factor, and pays one of them.
 * Setup must run first, as it fills the key, reward and factor that the buttons use later. The
 * claim button pays once the reward, and Pay gives the multiplied one for the video. Both go
 * through MissionRewards, and the popup closes itself when the missions' timer fires.
 */
namespace Mirelo;

/// <summary>Offers more of a mission's reward for a video. Closed without a choice it leaves the mission to be collected later.</summary>
public class DailyMissionAdsPopup : VideoPopup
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

    protected override AdsManager.Placement Placement => AdsManager.Placement.MultiplyMission;

    private static DailyMissionsManager Missions => DailyMissionsManager.instance;

    public void Setup(MissionKey key, bool isGubPass)
    {
        (m_missionId, m_isGubPassMission) = (key, isGubPass);
        // The reward is kept from here on, so what is paid matches what the labels were made from.
        m_reward = Missions.GetDailyMissionReward(key, isGubPass);
        // Reads the mission's key and pass flag from the fields, so those must be set before it.
        m_factor = GetMultipler();
        var (currency, amount) = m_reward;
        var icon = MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(currency);
        // A currency without a row leaves both images without a sprite.
        var images = m_rewardImages.Find(images => images.currencyType == currency);
        (m_usualRewardImage.Sprite, m_adsRewardImage.Sprite) = (images?.usualImage, images?.adsImage);
        m_rewardText.Text = $"<sprite={icon}> {amount}";
        m_adsRewardText.Text = $"<sprite={icon}> {Decimals.Write(m_factor * amount)}";
        m_receiveXStrVar.value = m_claimXStrVar.value = Decimals.Write(m_factor);
    }

    protected override void OnStart()
    {
        RefreshTimer();
        base.OnStart();
        m_claimButton.Clicked += OnClaimPressed;
        m_videoButton.Clicked += OnVideoPressed;
        this.HearAlways<TimerSecondsChanged>(OnSecondsChanged);
        this.HearAlways<TimerFired>(OnTimerFired);
        AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.MultiplyMission);
    }

    protected override void Pay() => PayAndClose(m_factor);

    private void OnClaimPressed()
    {
        // While a video runs, a claim would pay the single reward and close the popup under it.
        if (!IsWatching)
            PayAndClose(1);
    }

    private void OnVideoPressed()
    {
        if (!IsWatching)
            Watch();
    }

    private float GetMultipler()
    {
        var size = Missions.GetDailyMissionGoalType(m_missionId, m_isGubPassMission);
        // A goal size without a row gets the factor 1, so the video then pays the same as a plain
        // claim.
        return Settings.ads.multiplyMissionRewardMultipliers.Find(row => row.goalType == size)?.multiplier ?? 1;
    }

    private void PayAndClose(float factor)
    {
        // MathF.Round takes halves to the even number: 1.5 * 15 = 22.5 pays 22. MissionRewards.Pay
        // pays nothing unless the mission is still Completed, but the popup closes either way.
        MissionRewards.Pay(m_missionId, m_isGubPassMission, m_reward.Currency, (int)MathF.Round(factor * m_reward.Amount));
        CloseOrOkClicked();
    }

    private void RefreshTimer() => m_timerText.Text = TimerElement.WithIcon(TimersManager.Format(Missions.GetResetSeconds(), 2));

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.DailyMissionsReset)
            RefreshTimer();
    }

    private void OnTimerFired(TimerFired message)
    {
        if (message.timerId == TimerId.DailyMissionsReset)
            CloseOrOkClicked();
    }

    public record RewardImage(CurrencyType currencyType, Sprite usualImage, Sprite adsImage);
}
