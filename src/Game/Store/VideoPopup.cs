/*
 * Keeps a popup open while its rewarded video runs and pays when the reward is reported. A
 * subclass names the placement, calls Watch and gives the goods in Pay; the end or failure of a
 * video only unlocks closing.
 */
namespace Mirelo;

/// <summary>A popup that pays for a rewarded video. It stays until the video has ended: closed earlier, nobody would be paid.</summary>
public abstract class VideoPopup : SimplePopup
{
    protected bool IsWatching { get; private set; }

    protected abstract AdsManager.Placement Placement { get; }

    public override void CloseOrOkClicked()
    {
        if (!IsWatching)
            base.CloseOrOkClicked();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        this.HearAlways<RewardedVideoRewarded>(OnVideoRewarded);
        this.HearAlways<RewardedVideoFinished>(_ => IsWatching = false);
        this.HearAlways<RewardedVideoFailed>(_ => IsWatching = false);
    }

    protected void Watch(string additionalId = "")
    {
        // Set before the video is asked for, so a failure reported within that call isn't
        // overwritten.
        IsWatching = true;
        AdsManager.instance.ShowRewardedAds(Placement, additionalId);
    }

    protected virtual bool PaysFor(AdsManager.Placement placement) => placement == Placement;

    protected abstract void Pay();

    private void OnVideoRewarded(RewardedVideoRewarded message)
    {
        if (!PaysFor(message.placement))
            return;
        // Cleared before paying, so that Pay can close the popup.
        IsWatching = false;
        Pay();
    }
}
