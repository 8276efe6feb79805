using static Mirelo.DailyMissionsManager;

namespace Mirelo;

// Collecting, and another mission for a collected one.
public partial class DailyMissionPlate
{
    private Routine? m_press;

    /// <summary>The mission that a video is to change. The plate may show another by the time it ends.</summary>
    private MissionKey? m_waitsForVideo;

    protected override void OnCreated()
    {
        m_collectButton.Clicked += OnCollectPressed;
        m_adsRefreshButton.Clicked += OnVideoRefreshPressed;
        m_currencyRefreshButton.Clicked += OnCurrencyRefreshPressed;
        this.HearAlways<RewardedVideoRewarded>(OnVideoRewarded);
        this.HearAlways<RewardedVideoFailed>(OnVideoFailed);
    }

    private void OfferRefresh()
    {
        var byVideo = Settings.ads.refreshMissionActive;
        var isOffered = Missions.GetDailyMissionGoalType(m_missionId, m_isGubPassMission) != DailyMissionsSettings.GoalType.Tutorial
            && (byVideo || Data.IsRefreshable()) && Missions.CanRefresh(m_isGubPassMission);
        m_adsPlate.SetActive(isOffered);
        if (!isOffered)
            return;
        m_adsRefreshButton.Object.SetActive(byVideo);
        m_currencyRefreshButton.Object.SetActive(!byVideo);
        if (byVideo)
            AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.RefreshMission);
        var (currency, price) = Data.GetRefreshPrice();
        m_currencyRefreshButtonText.Text = $"<sprite={MetagameInfo.Instance.CurrencyManager.GetRichTextIconIndex(currency)}> {price}";
    }

    private void OnCollectPressed()
    {
        if (m_isGubPassMission && !m_isGubPassAvailable)
            EventManager.Instance.Raise(new NeedGubPassOffer());
        else
            AfterPress(Collect);
    }

    private void OnCurrencyRefreshPressed()
    {
        if (Data.IsRefreshable())
            AfterPress(RefreshForCurrency);
        else
            QDebug.LogError("An attempt to refresh a daily mission with a currency while this option is unavailable");
    }

    private void OnVideoRefreshPressed()
    {
        // A plate whose video was skipped still waits, and must not take this one's reward too.
        Scenes.FindComponents<DailyMissionPlate>().ForEach(plate => plate.m_waitsForVideo = null);
        m_waitsForVideo = m_missionId;
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.RefreshMission);
    }

    private void OnVideoRewarded(RewardedVideoRewarded message)
    {
        if (message.placement != AdsManager.Placement.RefreshMission || m_waitsForVideo is not { } key)
            return;
        m_waitsForVideo = null;
        if (Missions.GetDailyMissionState(key, m_isGubPassMission) == DailyMissionState.Collected)
            EventManager.Instance.Announce(new DailyMissionRefreshed { missionKey = key, isGubPass = m_isGubPassMission });
    }

    private void OnVideoFailed(RewardedVideoFailed message)
    {
        if (message.placement == AdsManager.Placement.RefreshMission)
            m_waitsForVideo = null;
    }

    /// <summary>The mission that was pressed may have gone by the time the button has moved.</summary>
    private void AfterPress(Action<MissionKey> action)
    {
        var pressed = m_missionId;
        this.DoAfterPress(ref m_press, m_buttonAnimationClip, () =>
        {
            if (m_missionId == pressed)
                action(pressed);
        });
    }

    private void Collect(MissionKey key)
    {
        // Of several missions that were pressed quickly the first may ask about a video, which is for it alone; the others wait.
        if (Missions.GetDailyMissionState(key, m_isGubPassMission) != DailyMissionState.Completed || Scenes.FindComponent<DailyMissionAdsPopup>() != null)
            return;
        var (roll, threshold) = (Rng.Range(0, 99.9f), Settings.ads.multiplyMissionRewardPercentage);
        Log.Info($"The dice roll for a multiply mission ADS: {roll}. The threshold is {threshold}");
        // The tutorial points at the claim and lets nothing else be pressed.
        if (Settings.ads.multiplyMissionRewardActive && roll < threshold && MetagameInfo.Instance.TutorialStagesFinished)
        {
            m_adsCollectPopup.Instantiate(PopupCanvas.Front).Setup(key, m_isGubPassMission);
            return;
        }
        var (currency, amount) = Missions.GetDailyMissionReward(key, m_isGubPassMission);
        var place = m_rewardText.Object.Position;
        MissionRewards.Pay(key, m_isGubPassMission, currency, amount);
        FadeOutUI.ShowCurrency(amount, currency, place);
    }

    /// <summary>Pays only for a mission that can be replaced.</summary>
    private void RefreshForCurrency(MissionKey key)
    {
        var (currency, price) = Data.GetRefreshPrice();
        if (Missions.GetDailyMissionState(key, m_isGubPassMission) == DailyMissionState.Collected && Missions.CanRefresh(m_isGubPassMission)
            && MetagameInfo.Instance.CurrencyManager.TryToSpend(currency, price, AnalyticsKeys.SpendReasons.DailyMissionRefresh, AnalyticsKeys.SpendTypes.Free, ""))
            EventManager.Instance.Announce(new DailyMissionRefreshed { missionKey = key, isGubPass = m_isGubPassMission });
    }
}
