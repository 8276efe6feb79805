/*
 * Runs the pass screen around the track. OnStart wires the buttons, builds the track, starts the
 * tutorial if its stage is the current one and hands out what ended seasons have left. From then
 * on, messages about the timer, the season, the premium pass and unlocked Gubs refresh the parts
 * they touch. The track sends presses on locked rewards back here, where they lead to the offer
 * popup, and the fit to the window is worked out anew in each frame.
 */
namespace Mirelo;

/// <summary>
/// The season's track, where the player collects what was reached. Rewards go to the chest scene, which gives and shows them;
/// one collection is shown at a time.
/// </summary>
public partial class GubPassScene : Component
{
    public GubPassScroll m_scroll = null!;
    public Label m_timerElement = null!;
    public SceneObject m_timerHeaderTitle = null!;
    public Label m_screenTitle = null!;
    public Button m_buyPassButton = null!;
    public Button m_backButton = null!;
    public SceneObject m_premiumTextLock = null!;
    public SceneObject m_popupCanvas = null!;
    public Template<GubPassOffer> m_offerPopup = null!;

    // Without the button to buy the track has more room; on low screens it shrinks.
    public UiRect m_screenContainer = null!;
    public UiRect m_moveContainer = null!;
    public UiRect m_scalableContainer = null!;
    public float m_verticalOffset = 75;

    /// <summary>Only for developers.</summary>
    public Label? m_seasonId;

    /// <summary>
    /// Set by the first Close and not reset, so a second press neither raises GubPassSceneClosed
    /// again nor loads the scene twice.
    /// </summary>
    private bool m_goingToStageSelection;

    /// <summary>Only with the store and the net at hand.</summary>
    public void ShowOfferPopup(string from)
    {
        if (ShopManager.TryTellWhyClosed() || !GubPassOffer.CanOpen)
            return;
        m_offerPopup.Instantiate(m_popupCanvas).Init(from);
        AnalyticsController.Instance.GubPassPopupShown(from);
    }

    public void OnLockedRewardPressed() => ShowOfferPopup("trophy_road_reward");

    public void OnBuyPressed() => ShowOfferPopup("trophy_road_button");

    public void OnBackPressed() => Close();

    public void Close()
    {
        if (m_goingToStageSelection)
            return;
        m_goingToStageSelection = true;
        EventManager.Instance.Raise(new GubPassSceneClosed());
        Scenes.Load("StageSelectScene");
    }

    public void UpdateVisual()
    {
        m_scroll.UpdateVisual();
        UpdatePremiumState();
    }

    /// <summary>For developers, like the next one.</summary>
    public void OnAddPressed() => ChangeBattlePoints(100);

    /// <summary>
    /// Takes away no more than there is: with 60 points stored it removes 60, which leaves 0 and
    /// not -40.
    /// </summary>
    public void OnRemovePressed() => ChangeBattlePoints(-Math.Min(100, MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint)));

    protected override void OnEnabled()
    {
        this.Hear<TimerSecondsChanged>(OnSecondsChanged);
        this.Hear<GubPassSeasonEnded>(OnNewSeason);
        this.Hear<GubPassPremiumChanged>(OnPassPurchased);
        this.Hear<GubUnlocked>(OnGubUnlocked);
    }

    protected override void OnStart()
    {
        m_backButton.Clicked += OnBackPressed;
        m_buyPassButton.Clicked += OnBuyPressed;
        // The points must exist before the tutorial starts, as GetCheckpointVisualObject finds
        // nothing in an empty track.
        m_scroll.Init();
        StartTutorial();
        m_screenTitle.Word(() => $"<sprite=10> {Localization.GetTranslation("MRL_STR_BP_NAME")}");
        UpdateTimerVal();
        UpdatePremiumState();
        GubPassSeasonManager.CheckRunningSeason();
        // Has to come before the collecting, which clears the leftovers that this report asks
        // about.
        AnalyticsController.Instance.GubPassScreenShown(GubPassManager.HasRewardsUnclaimed() || GubPassManager.HasUncollectedRewardsFromLastSeason());
        CollectAllUnclaimedRewards();
        UpdateSeasonId();
    }

    /// <summary>The window may change its shape at any time.</summary>
    protected override void OnFrame() => CheckVerticalFit();

    private void StartTutorial()
    {
        if (MetagameInfo.Instance.CurrentTutorialEntry is not { } stage || !stage.IsGubPassTutorial())
            return;
        var processor = stage.tutorialProcessor?.Instantiate();
        // The leader needs the track before Init runs, so that its first step can already point at
        // a checkpoint.
        if (processor is BaseTutorialGubPassProcessor leader)
            leader.m_scroll = m_scroll;
        processor?.Init();
    }

    private void ChangeBattlePoints(int amount)
    {
        // Outside development builds the points stay as they are, even if a button still calls
        // this.
        if (!App.IsDevelopmentBuild)
            return;
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.BattlePoint, amount, "debug", AnalyticsKeys.PurchaseTypes.Free, "");
        UpdateVisual();
    }

    /// <summary>
    /// Without the label nothing is assigned, and the id is not even asked for.
    /// </summary>
    private void UpdateSeasonId() => m_seasonId?.Text = GubPassSeasonManager.CurrentConfigId();

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.GubPassSeason)
            UpdateTimerVal();
    }

    /// <summary>
    /// Another season may have other checkpoints, so the track is built anew and not just filled
    /// again. If a collection is being shown, CollectAllUnclaimedRewards returns at once, and
    /// AfterShowAction calls it again later.
    /// </summary>
    private void OnNewSeason(GubPassSeasonEnded message)
    {
        m_scroll.Init();
        UpdatePremiumState();
        CollectAllUnclaimedRewards();
        UpdateSeasonId();
    }

    private void OnPassPurchased(GubPassPremiumChanged message)
    {
        if (message.hasPremium)
            UpdateVisual();
    }

    /// <summary>Its shards further along the track are of use from now on.</summary>
    private void OnGubUnlocked(GubUnlocked message) => m_scroll.Reconsider();

    private void UpdateTimerVal()
    {
        // Below one second, or before the tutorial stages are finished, both the time and its
        // header are hidden.
        var seconds = GubPassSeasonManager.SeasonEndsInSeconds();
        var isShown = MetagameInfo.Instance.TutorialStagesFinished && seconds >= 1;
        m_timerElement.Object.SetActive(isShown);
        m_timerHeaderTitle.SetActive(isShown);
        m_timerElement.Text = TimerElement.WithIcon(TimersManager.Format(seconds, 2));
    }

    private void UpdatePremiumState()
    {
        var canBuy = !GubPassManager.HaveGubPassPurchased();
        m_buyPassButton.Object.SetActive(canBuy);
        m_premiumTextLock.SetActive(canBuy);
    }

    /// <summary>
    /// With the pass bought, the top edge of m_moveContainer comes down by m_verticalOffset and no
    /// scaling is worked out. Without it, the track must leave room for the button.
    /// </summary>
    private void CheckVerticalFit()
    {
        var hasPremium = GubPassManager.HaveGubPassPurchased();
        m_moveContainer.OffsetMax = new Vector2(0, hasPremium ? -m_verticalOffset : 0);
        if (hasPremium)
            return;
        var button = m_buyPassButton.Object;
        var (place, height) = (m_screenContainer.Object.ToLocal(button.Position).Y, m_screenContainer.Size.Y);
        // How far the button's lower edge lies above the container's bottom, with positions
        // counted from the middle; below 0 it sticks out. With a height of 1000, a button 100 high
        // at -480 gives -480 + 500 - 50 = -30, so the scale becomes 1 - 0.03 = 0.97. The check for
        // height also keeps the division from meeting zero.
        var missing = place + height / 2 - button.UiRect!.Size.Y / 2;
        if (missing < 0 && height > 0)
            m_scalableContainer.Object.LocalScale = new Vector2(1 + missing / height);
    }
}
