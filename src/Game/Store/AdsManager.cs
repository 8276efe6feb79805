namespace Mirelo;

/// <summary>Shows rewarded videos. There is no video to show yet, which the player is told and callers hear like any failure.</summary>
public partial class AdsManager
{
    private static readonly AppWide<AdsManager> s_instance = new(() => new AdsManager());

    public static AdsManager instance => s_instance.Value;

    public bool IsRewardedVideoAvailable() => false;

    public void ShowRewardedAds(Placement placement, string additionalId = "")
    {
        SimpleTextPopup.Create("MRL_STR_ERROR", "MRL_STR_VIDEO_UNAVAILABLE", PopupCanvas.Front);
        EventManager.Instance.Raise(new RewardedVideoFailed { placement = placement, errorCode = -1, additionalId = additionalId });
    }
}
