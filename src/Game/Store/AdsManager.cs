using QModules.Ads;
using QModules.Outside;

namespace Mirelo;

/// <summary>
/// Shows rewarded videos. What becomes of one is told by the RewardedVideo messages, which carry its placement; whoever asked
/// for it listens there and grants the reward. They are announced: a listener that fails must not leave another waiting for ever.
/// </summary>
public partial class AdsManager
{
    private static readonly AppWide<AdsManager> s_instance = new(() => new AdsManager());

    private Placement m_placement;

    public AdsManager()
    {
        AdsModule.Initialize();
        var videos = AdsModule.RewardedVideo;
        // It may be long in coming, and who went elsewhere meanwhile would watch it for nothing.
        videos.OnAdStartShow += () => WaitingOverlay.Instance.Show();
        videos.OnAdEndSuccess += () => WaitingOverlay.Instance.Hide();
        videos.OnAdEndFail += _ => WaitingOverlay.Instance.Hide();
        videos.OnAdEndFail += OnAdEndFail;
        videos.OnAdRewarded += placement => EventManager.Instance.Announce(new RewardedVideoRewarded
        {
            placement = m_placement, placementName = placement.placementName, rewardName = placement.rewardName, rewardAmount = placement.rewardAmount,
        });
        videos.OnAdStartShow += () => EventManager.Instance.Announce(new RewardedVideoStarted { placement = m_placement });
        videos.OnAdEndSuccess += () => EventManager.Instance.Announce(new RewardedVideoFinished { placement = m_placement });
        videos.OnAvailabilityChanged += isAvailable => EventManager.Instance.Raise(new RewardedVideoAvailabilityChanged { available = isAvailable });
    }

    public static AdsManager instance => s_instance.Value;

    public bool IsRewardedVideoAvailable() => Desktop.IsOnline && AdsModule.IsRewardedVideoAvailable();

    /// <param name="additionalId">Tells apart several offers of one placement in the reports.</param>
    public void ShowRewardedAds(Placement placement, string additionalId = "")
    {
        // Whoever asks for it would be gone when it is to be paid.
        if (Scenes.AreBeingReplaced)
        {
            EventManager.Instance.Announce(new RewardedVideoFailed { placement = placement, errorCode = -1, additionalId = additionalId });
            return;
        }
        if (IsRewardedVideoAvailable())
        {
            var running = m_placement;
            m_placement = placement;
            // While another one plays, its reward stays with whoever asked for it.
            if (!AdsModule.ShowRewardedVideo(additionalId == "" ? $"{placement}" : $"{placement}_{additionalId}"))
                m_placement = running;
            return;
        }
        TellProblem(Desktop.IsOnline ? "MRL_STR_VIDEO_UNAVAILABLE" : "MRL_STR_CHECK_INTERNET");
        EventManager.Instance.Announce(new RewardedVideoFailed { placement = placement, errorCode = -1, additionalId = additionalId });
    }

    private void OnAdEndFail(AdError error)
    {
        TellProblem(error.description);
        EventManager.Instance.Announce(new RewardedVideoFailed { placement = m_placement, errorCode = error.code, errorDescription = error.description });
    }

    private static void TellProblem(string text) => SimpleTextPopup.Create("MRL_STR_ERROR", text, PopupCanvas.Front);
}
