using System.Collections;

namespace Mirelo;

/// <summary>
/// The scene on top of others in which the player gets things: out of a chest, as a bundle from somebody, or for a place in
/// a contest. Each load shows one of these. All is given at the start (see
/// <see cref="GachaRewardProvider"/>), so that nothing is lost whatever happens later.
/// <para>
/// The showing is a chain of <see cref="Step"/>s. Animations and controls report here, and what the present step doesn't
/// wait for is ignored: an animation may end after the player has moved on, and buttons may be pressed twice.
/// </para>
/// </summary>
public partial class GachaOpeningScene : Component
{
    /// <summary>An animation that hasn't reported its end after so long never will.</summary>
    private const float LongestAnimation = 12;

    private enum Step
    {
        Idle,
        ChestAppearing,
        ChestCanBeOpened,
        ItemAppearing,
        ItemShown,
        ItemHiding,
        CardsAppearing,
        CanBeClaimed,
        LeaderboardResult,
        Closed,
    }

    private Step m_step;
    private float m_stepTime;
    private bool m_isGacha;
    private List<Reward> m_rewards = [];

    /// <summary>Large items still to come.</summary>
    private int m_count;

    /// <summary>Cards of the last row still to come.</summary>
    private int m_finalCount;

    private Action? m_onFinished;

    /// <summary>What the player has got, and is shown.</summary>
    public IReadOnlyList<Reward> Rewards => m_rewards;

    /// <summary>Shows what a chest holds.</summary>
    public void Init(GachaManager.GachaOpeningInfo gachaOpeningInfo)
    {
        m_isGacha = true;
        m_onFinished = gachaOpeningInfo.onFinished;
        if (GachaRewardProvider.ProvideChest(gachaOpeningInfo) is not { } rewards)
        {
            LeaveClosed(gachaOpeningInfo.gachaId);
            return;
        }
        m_rewards = rewards;
        m_count = m_rewards.Count;
        if (m_count == 0)
            Log.Info($"[gacha] no items in gacha {gachaOpeningInfo.gachaId}");
        Enter(Step.ChestAppearing);
        ShowChest(gachaOpeningInfo.gachaId);
        EventManager.Instance.Announce(new GachaSceneShown());
    }

    /// <summary>Shows a bundle from elsewhere: a single thing large, several as a row.</summary>
    public void Init(RewardManager.RewardOpeningInfo rewardOpeningInfo)
    {
        m_onFinished = rewardOpeningInfo.onFinished;
        m_rewards = GachaRewardProvider.ProvideRewards(rewardOpeningInfo.rewards, rewardOpeningInfo.reason);
        m_coinsNote.Text = TellWhyCoins(rewardOpeningInfo.rewards);
        m_count = m_rewards.Count;
        if (m_count == 1)
            ShowNextItem();
        else
            AddItemsToList();
    }

    // What the animations report.

    /// <summary>The chest has arrived; the player needn't watch the rest.</summary>
    public void CanSkipChest()
    {
        if (m_step == Step.ChestAppearing)
            Enter(Step.ChestCanBeOpened);
    }

    public void OnChestDisplayed()
    {
        if (m_step is Step.ChestAppearing or Step.ChestCanBeOpened)
            OpenChest();
    }

    public void OnItemShown()
    {
        if (m_step == Step.ItemAppearing)
            Enter(m_isGacha ? Step.ItemShown : Step.CanBeClaimed);
    }

    public void OnItemHidden()
    {
        if (m_step == Step.ItemHiding)
            ContinueShowing();
    }

    public void OnResultAdded()
    {
        if (m_step == Step.CardsAppearing)
            AnimateNextResult();
    }

    // What the player does.

    public void OnContinue()
    {
        if (m_step == Step.ChestCanBeOpened)
            OpenChest();
        else if (m_step == Step.ItemShown && m_currentRewardVisual!.PlayHidingAnimation())
            Enter(Step.ItemHiding);
        else if (m_step == Step.ItemShown)
            ContinueShowing();
    }

    public void OnClaimPressed()
    {
        if (m_step == Step.CanBeClaimed)
            Run(Close(PlayClaim()));
    }

    /// <summary>The back key: goes one step on, or leaves when all is shown.</summary>
    public void OnCloseTapped() => Run(Close(0));

    protected override void OnStart() => Try(ShowWhatWaits);

    private void ShowWhatWaits()
    {
        if (LeaderboardManager.Instance.GetResultInfo() is { } result)
            Init(result);
        else if (RewardManager.GetRewardOpeningInfo() is { } rewards)
            Init(rewards);
        else if (GachaManager.GetGachaOpeningInfo() is { } chest)
            Init(chest);
        else
            Scenes.Unload(Object.Scene);
    }

    protected override void OnFrame()
    {
        m_stepTime += Time.Delta;
        if (m_stepTime < LongestAnimation)
            return;
        m_stepTime = 0;
        if (m_step is Step.ChestAppearing or Step.ChestCanBeOpened or Step.ItemAppearing or Step.ItemHiding or Step.CardsAppearing)
            GoOnWithoutAnimation();
    }

    private void GoOnWithoutAnimation()
    {
        Log.Error($"[gacha] no animation has ended {m_step}");
        Try(() =>
        {
            OnChestDisplayed();
            OnItemShown();
            OnItemHidden();
            OnResultAdded();
        });
    }

    /// <summary>What the player has got is safe by now. A show that can't go on must not stay on the screen for ever.</summary>
    private void Try(Action show)
    {
        if (!Attempt.To("show what was won", show))
            Leave();
    }

    private void Enter(Step step)
    {
        m_step = step;
        m_stepTime = 0;
        ShowControls();
    }

    private void OpenChest()
    {
        BurstChest();
        ContinueShowing();
    }

    private void ContinueShowing()
    {
        if (m_count > 0)
            ShowNextItem();
        else
            AddItemsToList();
    }

    private void ShowNextItem()
    {
        var reward = m_rewards[^m_count];
        m_count--;
        Enter(Step.ItemAppearing);
        ShowItem(reward);
    }

    private void AddItemsToList()
    {
        m_finalCount = m_rewards.Count;
        Enter(Step.CardsAppearing);
        ShowCards();
        AnimateNextResult();
    }

    private void AnimateNextResult()
    {
        if (m_finalCount < 1)
        {
            Enter(Step.CanBeClaimed);
            return;
        }
        m_stepTime = 0;
        m_rewardVisuals[^m_finalCount].Appear();
        m_finalCount--;
    }

    private IEnumerator Close(float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        if (m_step == Step.CanBeClaimed)
            Leave();
        else
            OnContinue();
    }

    /// <summary>The chest can't be opened now.</summary>
    private void LeaveClosed(string gachaId)
    {
        if (GachaManager.PutOff(gachaId))
            SimpleTextPopup.Create("MRL_STR_CHEST_KEPT", "MRL_STR_CHEST_KEPT_TEXT", PopupCanvas.Front);
        Leave();
    }

    private void Leave()
    {
        Enter(Step.Closed);
        Scenes.Unload(Object.Scene);
        Attempt.To("go on after the chest", () => m_onFinished?.Invoke());
        EventManager.Instance.Announce(new GachaSceneClosed());
        foreach (var race in m_rewards.SelectMany(reward => reward.gubs))
            EventManager.Instance.Announce(new GubUnlockedVisual { gubRaceId = race });
    }
}
