/*
 * Shows a snapshot of the way to the next reward and moves a bar along it. UpdateCheckpointData
 * takes the snapshot at the start and again when a season ends, the premium state changes, battle
 * points fall or a repeated reward is reached. Other gains only move the bar and the count of
 * prizes. ShowReward picks its picture from the same snapshot, and looks again when a chest has
 * closed.
 */
namespace Mirelo;

/// <summary>Leads to the pass, and tells how far the next reward is and how many wait.</summary>
public class GubPassButton : Component
{
    public int m_gubPassCrownIconIndex = 10;
    public SceneObject m_defaultLayout = null!;

    /// <summary>There while rewards of ended seasons wait.</summary>
    public SceneObject m_claimLayout = null!;

    public Slider m_progress = null!;
    public Label m_valueText = null!;
    public RewardCommonVisual m_rewardVisual = null!;
    public Button m_button = null!;
    public Label m_seasonText = null!;
    public SceneObject m_fullBarFeedback = null!;

    /// <summary>Its boolean "Claim" tells that the bar is full.</summary>
    public StateAnimator m_chestAnimator = null!;

    public AttentionMark m_attentionMark = null!;
    public MainMenuButtonStyle m_defaultColors = null!;
    public MainMenuButtonStyle m_claimColors = null!;
    public MainMenuButtonStylizer m_stylizer = null!;

    /// <summary>
    /// Ordinary gains don't refresh it, which is why the next checkpoint stays the target after its
    /// bar has filled.
    /// </summary>
    private GubPassButtonData m_data = new();
    private Reward? m_reward;

    public void OnClick()
    {
        // Off before the event goes out, so that a second press can't raise it again.
        m_button.Interactable = false;
        EventManager.Instance.Raise(new ShouldShowGubPass());
    }

    public void UpdateCheckpointData()
    {
        m_data = GubPassManager.GetNextCheckpointToUnlockData();
        // The cost is 0 when no checkpoint is ahead and none repeats, as without a season; the bar
        // still gets a range.
        m_progress.Max = Math.Max(1, m_data.nextCheckpointAccumCost);
        UpdateTimerText();
        ShowReward();
        UpdateValue(MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint));
        ShowPrizes(m_data.prizesToCollect);
    }

    public void UpdateTimerText() => m_seasonText.Word(() =>
    {
        if (!MetagameInfo.Instance.TutorialStagesFinished)
            return $"<sprite={m_gubPassCrownIconIndex}> {Localization.GetTranslation("MRL_STR_BP_NAME")} <sprite={m_gubPassCrownIconIndex}>";
        // It is -1 without a record and falls below 0 once the time is up; under one second, dots
        // stand in for the time.
        var seconds = GubPassSeasonManager.SeasonEndsInSeconds();
        return Localization.GetTranslation("MRL_STR_BP_SEASON_WARNING") + (seconds >= 1 ? $" {TimerElement.WithIcon(TimersManager.Format(seconds, 2))}" : " ...");
    });

    protected override void OnEnabled()
    {
        this.Hear<TimerSecondsChanged>(OnSecondsChanged);
        this.Hear<GubPassSeasonEnded>(OnSeasonEnded);
        this.Hear<GubPassPremiumChanged>(OnPremiumChanged);
        this.Hear<OnCurrencyChanged>(OnCurrencyChanged);
        this.Hear<GachaSceneClosed>(OnChestClosed);
    }

    protected override void OnStart()
    {
        m_button.Clicked += OnClick;
        UpdateCheckpointData();
    }

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.GubPassSeason)
            UpdateTimerText();
    }

    private void OnSeasonEnded(GubPassSeasonEnded message) => UpdateCheckpointData();

    private void OnPremiumChanged(GubPassPremiumChanged message) => UpdateCheckpointData();

    /// <summary>It may have held the very Gub that the pass promises.</summary>
    private void OnChestClosed(GachaSceneClosed message) => ShowReward();

    private void OnCurrencyChanged(OnCurrencyChanged message)
    {
        if (message.currencyType != CurrencyType.BattlePoint)
            return;
        var prizes = GubPassManager.GetNextCheckpointToUnlockData().prizesToCollect;
        // A chest was bought, and the last checkpoint lies ahead again; or the reward that comes again and again was reached.
        if (message.newValue < message.oldValue || (m_data.isRepeatableCheckpoint && prizes > m_data.prizesToCollect))
        {
            UpdateCheckpointData();
            return;
        }
        UpdateValue(message.newValue);
        ShowPrizes(prizes);
    }

    /// <summary>A bar that fills up while the menu is open stays full.</summary>
    private void UpdateValue(int balance)
    {
        // With the last reached checkpoint at 300 points and a cost of 200, a balance of 350 gives
        // 50/200, and 550 gives 250, cut to 200/200 below.
        var (have, cost) = (balance - m_data.accumulatedPoints, m_data.nextCheckpointAccumCost);
        // When the repeated reward is next, the bar starts over with each step: at a cost of 100,
        // 250 points beyond give 50/100. A cost of 0 would make the remainder throw.
        if (m_data.isRepeatableCheckpoint && cost != 0)
            have %= cost;
        have = Math.Min(have, cost);
        m_progress.Value = have;
        m_valueText.Text = $"{have}/{cost}";
        m_fullBarFeedback.SetActive(have >= cost);
        m_chestAnimator.SetBool("Claim", have >= cost);
    }

    private void ShowReward()
    {
        if (m_data.nextCheckpoint is not { } next)
            return;
        // With the premium pass the bought reward goes before the free one; the repeated
        // checkpoint gives only its free one.
        var isPaid = GubPassManager.HaveGubPassPurchased() && !m_data.isRepeatableCheckpoint && !next.paidReward.IsEmpty();
        // A Gub that is there already would pop up anew.
        if (GubPassReward.FilterUnavailable(isPaid ? next.paidReward : next.freeReward, unlocked: true, collected: false) is var fitting && fitting != m_reward)
            m_rewardVisual.Init(m_reward = fitting);
    }

    /// <summary>What ended seasons have left is counted alone.</summary>
    private void ShowPrizes(int ofThisSeason)
    {
        var left = GubPassManager.LastSeasonUncollectedRewards()?.Count ?? 0;
        // With 2 left from ended seasons and 5 in this one the mark says 2; with none left it says
        // 5.
        ToggleClaimVisuals(left > 0, left > 0 ? left : ofThisSeason);
    }

    private void ToggleClaimVisuals(bool isClaim, int prizes)
    {
        m_defaultLayout.SetActive(!isClaim);
        m_claimLayout.SetActive(isClaim);
        m_attentionMark.SetActive(prizes > 0);
        m_attentionMark.SetContent(prizes);
        // Goes by the count and not by the layout: rewards of the running season alone bring the
        // claim colors to the default layout.
        m_stylizer.style = prizes > 0 ? m_claimColors : m_defaultColors;
    }
}
