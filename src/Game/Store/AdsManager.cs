namespace Mirelo;

/// <summary>Shows rewarded videos. There is no video to show yet, which the player is told and callers hear like any failure.</summary>
public partial class AdsManager
{
    private static AdsManager? s_instance;

    public static AdsManager instance => s_instance ??= new AdsManager();

    public void ShowRewardedAds(Placement placement, string additionalId = "")
    {
        SimpleTextPopup.Create(Localization.GetTranslation("MRL_STR_ERROR"), Localization.GetTranslation("MRL_STR_VIDEO_UNAVAILABLE"), PopupCanvas.Front);
        EventManager.Instance.Raise(new RewardedVideoFailed { placement = placement, errorCode = -1, additionalId = additionalId });
    }
}
