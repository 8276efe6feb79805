using static Mirelo.Reward.RewardAvailabilityStatus;

namespace Mirelo;

/// <summary>One reward of the track, and the button that collects it.</summary>
public class GubPassReward : Component
{
    public SceneObject m_collectedImage = null!;
    public SceneObject m_lockedIcon = null!;
    public Button m_collectButton = null!;
    public Label m_collectText = null!;
    public GubPassCheckPoint m_checkPoint = null!;
    public bool m_isFree;
    public bool m_isRepeated;
    public RewardCommonVisual m_rewardVisual = null!;
    public CanvasGroup m_canvasGroup = null!;
    public Plate m_backImage = null!;
    public float m_lockedAlpha = 0.5f;
    public float m_collectedBackAlpha = 0.7f;
    public Clip? m_collectAnimation;

    private Reward? m_reward;
    private bool m_isSettled;
    private Routine? m_press;

    /// <summary>The reward as this player gets it. While a checkpoint lies ahead, shards of a missing Gub may still come to use.</summary>
    public static Reward FilterUnavailable(Reward reward, bool unlocked, bool collected)
    {
        var status = collected ? CAN_GIVE : reward.CanGiveFullReward();
        if (status is CAN_GIVE or TOKENS_FOR_INACTIVE_LEADERBOARD || (status == SHARDS_FOR_MISSING_GUB && !unlocked)
            || GubPassFullConfig.GetFallbackSettings() is not { } fallbacks)
            return reward;
        var substitute = fallbacks.GetSubstituteReward(reward);
        Log.Info($"[GubPass] can't give {reward.GetString()}, fallback to {substitute.GetString()}");
        return substitute;
    }

    /// <param name="locked">The player lacks the premium pass.</param>
    public void Init(int index, Reward reward, bool earned, bool collected, bool locked)
    {
        // A Gub that is there already would pop up anew.
        if (!m_isSettled && FilterUnavailable(reward, earned, collected) is var fitting && fitting != m_reward)
            m_rewardVisual.Init(m_reward = fitting);
        m_isSettled = true;
        UpdateVisual(earned, collected, locked);
    }

    /// <summary>For what the player can use by now. Else a reward stays what it was at first; one that was collected always does.</summary>
    public void Reconsider() => m_isSettled = m_collectedImage.ActiveSelf;

    public Button GetCollectButton() => m_collectButton;

    protected override void OnCreated() => m_collectButton.Clicked += OnCollectPressed;

    private void UpdateVisual(bool earned, bool collected, bool locked)
    {
        m_lockedIcon.SetActive(locked);
        m_canvasGroup.Alpha = (locked && !earned) || collected ? m_lockedAlpha : 1;
        m_collectedImage.SetActive(collected);
        m_collectButton.Object.SetActive(earned && !collected);
        m_collectText.Say(locked ? "MRL_STR_BP_POPUP_BUTTON" : "MRL_STR_CLAIM");
        m_rewardVisual.EnableFx(earned && !collected);
        m_backImage.Color = Color.White.WithAlpha(earned ? m_collectedBackAlpha : 1);
    }

    private void OnCollectPressed() => this.DoAfterPress(ref m_press, m_collectAnimation, Collect);

    private void Collect()
    {
        if (m_checkPoint.OnCollected(m_isFree, m_reward!) && !m_isRepeated)
            UpdateVisual(earned: true, collected: true, locked: false);
    }
}
