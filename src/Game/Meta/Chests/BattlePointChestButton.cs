using System.Collections;

namespace Mirelo;

/// <summary>Fills up with battle points until they buy the next chest, which a press then opens.</summary>
public class BattlePointChestButton : Component
{
    public enum BattlePointChestButtonStatus
    {
        Collecting,
        ReadyToClaim,
    }

    // The colours of a button that can be used again come back some frames later.
    private const float UntilButtonIsBright = 0.1f;
    private const float TimeToRead = 2;

    public Slider m_progress = null!;
    public Label m_valueText = null!;
    public Label m_stateText = null!;
    public Image m_chestIcon = null!;
    public Button m_button = null!;
    public SceneObject m_fullBarFeedback = null!;

    /// <summary>Its boolean "Claim" tells that the chest can be had.</summary>
    public StateAnimator m_chestAnimator = null!;

    public AttentionMark m_attentionMark = null!;

    /// <summary>Its boolean "Show" shows what battle points are for.</summary>
    public StateAnimator m_tooltipAnimator = null!;

    /// <summary>The tooltip stays for as long as this lasts.</summary>
    public Clip m_tooltipAnimation = null!;

    private StageSelection m_stageSelection = null!;
    private EngagementChestData m_chest = null!;
    private BattlePointChestButtonStatus m_status;
    private bool m_isTooltipVisible;

    private bool CanBeExplained => m_status == BattlePointChestButtonStatus.ReadyToClaim
        && MetagameInfo.Instance.TutorialStagesFinished && !m_stageSelection.IsSomethingOpen;

    public void Initialize(StageSelection stageSelection)
    {
        m_stageSelection = stageSelection;
        m_button.Clicked += OnClick;
        this.HearAlways<OnCurrencyChanged>(OnCurrencyChanged);
        this.HearAlways<GubPassSeasonEnded>(OnSeasonEnded);
        this.HearAlways<GachaSceneClosed>(OnChestSceneClosed);
        ShowCurrentChest();
    }

    public void UpdateChestData(bool updateProgress)
    {
        m_chest = m_stageSelection.GetCurrentEngagementChestData(updateProgress);
        if (GachaManager.GetGachaItemVisualData(m_chest.chestId) is { } looks)
            m_chestIcon.Sprite = looks.gachaIcon;
        SetStatus(BattlePointChestButtonStatus.Collecting);
    }

    public void UpdateValues(CurrencyType currencyType, int oldValue, int newValue)
    {
        if (IsDestroyed)
        {
            QDebug.LogError("CurrencyChanged event still called after destroyed object!");
            return;
        }
        if (currencyType != CurrencyType.BattlePoint)
            return;
        // A chest was bought.
        if (newValue < oldValue)
            UpdateChestData(updateProgress: true);
        m_progress.Value = (float)newValue / m_chest.battlePointPrice;
        m_valueText.Text = $"{newValue}/{m_chest.battlePointPrice}";
        if (newValue >= m_chest.battlePointPrice)
            SetStatus(BattlePointChestButtonStatus.ReadyToClaim);
    }

    public void UpdateFeedback()
    {
        var isReady = m_status == BattlePointChestButtonStatus.ReadyToClaim;
        m_attentionMark.SetActive(isReady);
        m_fullBarFeedback.SetActive(isReady);
        m_chestAnimator.SetBool("Claim", isReady);
        if (isReady)
            AnalyticsController.Instance.OnMissionChestAvailable(m_chest);
    }

    public void OnClick()
    {
        if (m_status == BattlePointChestButtonStatus.ReadyToClaim)
            BuyChest();
        else if (!m_isTooltipVisible)
            Run(ShowTooltip());
    }

    protected override void OnStart()
    {
        // The mark hides when it wakes, which comes after Initialize where both are built together.
        m_attentionMark.SetActive(m_status == BattlePointChestButtonStatus.ReadyToClaim);
        // Nobody shall pay for the first chests without having heard what that means for the pass.
        if (m_chest.IsTutorial && Preferences.GetInt(PreferenceKeys.BattlePointChestPriceExplained) == 0)
            Run(ExplainPrice());
    }

    private void ShowCurrentChest()
    {
        UpdateChestData(updateProgress: false);
        UpdateValues(CurrencyType.BattlePoint, 0, MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint));
    }

    /// <summary>It takes the battle points silently.</summary>
    private void OnSeasonEnded(GubPassSeasonEnded message) => ShowCurrentChest();

    /// <summary>Whatever it has shown: something else may have come in the chest's place.</summary>
    private void OnChestSceneClosed(GachaSceneClosed message)
    {
        m_button.Interactable = true;
        this.DoWithDelay(() => m_button.GreysWhenOff = m_button.Interactable, UntilButtonIsBright);
    }

    private void OnCurrencyChanged(OnCurrencyChanged message) => UpdateValues(message.currencyType, message.oldValue, message.newValue);

    private void SetStatus(BattlePointChestButtonStatus status)
    {
        m_status = status;
        m_stateText.Say(status == BattlePointChestButtonStatus.ReadyToClaim ? "MRL_STR_BP_CHEST_CLAIM" : "MRL_STR_BP_CHEST_COLLECTING");
        UpdateFeedback();
    }

    private void BuyChest()
    {
        GubPassManager.KeepReachedRewards();
        // Paying already moves on to the next chest.
        var bought = m_chest;
        if (!MetagameInfo.Instance.CurrencyManager.TryToSpend(
            CurrencyType.BattlePoint, bought.battlePointPrice, AnalyticsKeys.SpendReasons.EngagementChests, AnalyticsKeys.SpendTypes.Paid, ""))
            return;
        // Else it would still be grey for a moment when the chest's scene uncovers it.
        m_button.Interactable = m_button.GreysWhenOff = false;
        GachaManager.OpenGachaScene(bought.chestId, null, "missions_chest");
    }

    private IEnumerator ExplainPrice()
    {
        // An offer follows the last present only a frame later.
        for (var quietFrames = 0; quietFrames < 3; quietFrames = CanBeExplained ? quietFrames + 1 : 0)
            yield return null;
        if (!m_isTooltipVisible)
            Run(ShowTooltip());
        yield return Wait.Seconds(TimeToRead);
        // Who has opened the chest at once hears it before the next one.
        if (!m_stageSelection.IsSomethingOpen)
            Preferences.SetInt(PreferenceKeys.BattlePointChestPriceExplained, 1);
    }

    private IEnumerator ShowTooltip()
    {
        m_isTooltipVisible = true;
        m_tooltipAnimator.SetBool("Show", true);
        yield return Wait.Seconds(m_tooltipAnimation.Length);
        m_tooltipAnimator.SetBool("Show", false);
        m_isTooltipVisible = false;
        yield return null;
    }
}
