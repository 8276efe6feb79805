/*
 * Init lays out one point of the track from its arguments and from the collected state in
 * GubPassManager. OnCollected is the way back: it asks the scroll for leave, checks the premium
 * lock, records the reward, logs it and tells others by an event. The repeated checkpoint shares
 * this code, but goes by a counter where the others go by their index.
 */
using static Mirelo.GubPassConfig;

namespace Mirelo;

/// <summary>One checkpoint of the track: its mark, the bar to the next one, and its free and its bought reward.</summary>
public class GubPassCheckPoint : Component
{
    public SceneObject m_filledPoint = null!;

    /// <summary>The repeated one has a mark at both ends of its bar.</summary>
    public SceneObject? m_leftFilledPoint;

    public Label? m_indexText;
    public Label? m_reachedIndexText;
    public AttentionMark? m_attentionMark;
    public GubPassProgressBar m_progressBar = null!;
    public GubPassReward? m_freeReward;
    public GubPassReward? m_premiumReward;
    public UiRect m_container = null!;
    public CanvasGroup m_cullingGroup = null!;
    public bool m_isRepeated;

    private GubPassScroll m_scroll = null!;
    private int m_ind;
    /// <summary>
    /// Kept only for the analytics of a collected reward.
    /// </summary>
    private int m_pointsRequired;

    /// <param name="progress">Of the bar after it; below 0 it is empty.</param>
    /// <param name="notification">How many rewards wait at the repeated one.</param>
    public void Init(
        int index, GubPassCheckpointConfig checkpoint, bool earned, float progress, bool isFinal, GubPassScroll scroll, int pointsRequired, int notification)
    {
        (m_scroll, m_ind, m_pointsRequired) = (scroll, index, pointsRequired);
        // One of the two labels is blank at a time; index 0 reads as 1.
        m_indexText?.Text = earned ? "" : $"{index + 1}";
        m_reachedIndexText?.Text = earned ? $"{index + 1}" : "";
        m_progressBar.Object.SetActive(!isFinal);
        m_progressBar.Init(progress);
        m_filledPoint.SetActive(earned);
        // Goes by the balance having reached the end of the track, whatever earned says.
        m_leftFilledPoint?.SetActive(GubPassManager.HaveStartedRepeatedPoint());
        m_attentionMark?.SetActive(notification > 0);
        m_attentionMark?.SetContent(notification);
        InitRewards(checkpoint, earned);
    }

    /// <summary>False when nothing was collected.</summary>
    public bool OnCollected(bool isFree, Reward reward)
    {
        // Both refusals stand before the recording, so on false this method has marked nothing as
        // taken.
        if (!m_scroll.CanCollectRewards())
            return false;
        if (!isFree && !GubPassManager.HaveGubPassPurchased())
        {
            m_scroll.OnLockedRewardPressed();
            return false;
        }
        m_scroll.OnActiveRewardPressed(reward, isFree);
        if (m_isRepeated)
        {
            // Counted before the scroll updates, so that the count it can read includes this
            // reward.
            GubPassManager.OnRepeatedRewardCollected();
            m_scroll.UpdateRepeated();
        }
        else
            GubPassManager.OnRewardCollected(m_ind, isFree);
        LogRewardCollected(reward, premium: !isFree);
        // Comes last, so that whoever hears it finds the reward already recorded.
        EventManager.Instance.Raise(new GubPassRewardsCollected());
        return true;
    }

    public float GetWidth() => m_container.Size.X;

    public void CullingShow() => m_cullingGroup.Alpha = 1;

    public void CullingHide() => m_cullingGroup.Alpha = 0;

    public SceneObject? GetRewardObject(bool isFree) => (isFree ? m_freeReward : m_premiumReward)?.GetCollectButton().Object;

    private void InitRewards(GubPassCheckpointConfig checkpoint, bool earned)
    {
        if (m_freeReward != null)
        {
            m_freeReward.Object.SetActive(!checkpoint.freeReward.IsEmpty());
            // With 3 taken, the repeated reward shows as collected while earned is false and as
            // open once it is true again; the counter alone would keep it collected.
            var isCollected = m_isRepeated ? !earned && GubPassManager.RepeatedRewardCollected() > 0 : GubPassManager.IsRewardCollected(m_ind, isFree: true);
            m_freeReward.Init(m_ind, checkpoint.freeReward, earned, isCollected, locked: false);
        }
        if (m_premiumReward != null)
        {
            m_premiumReward.Object.SetActive(!checkpoint.paidReward.IsEmpty());
            // The lock is that of this moment; a later purchase shows after another Init.
            m_premiumReward.Init(m_ind, checkpoint.paidReward, earned, GubPassManager.IsRewardCollected(m_ind, isFree: false), !GubPassManager.HaveGubPassPurchased());
        }
    }

    private void LogRewardCollected(Reward reward, bool premium)
    {
        var bundle = reward.GetAnalyticsBundle();
        if (!bundle.IsEmpty())
            AnalyticsController.Instance.GubPassTierCollected(m_ind, m_pointsRequired, bundle.rewardName, bundle.amount, premium);
    }
}
