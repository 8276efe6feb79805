/*
 * Shows the present piggy bank and lets the player buy it once it is full. Fill copies everything
 * from the controller at the start and again after each PiggyReset. Between those, only the time
 * left is renewed, by the timer's messages.
 */
namespace Mirelo;

/// <summary>How full the piggy bank is. A full one can be bought for a while.</summary>
public class PiggyBankPopup : SimplePopup
{
    public Button m_buyButton = null!;
    public Label m_buyText = null!;
    public Label m_completeText = null!;
    public SceneObject m_progressObject = null!;
    public Slider m_progressSlider = null!;
    public Label m_progressText = null!;
    public SceneObject m_timerPlate = null!;
    public Label m_timerText = null!;

    private static PiggyBankController Bank => PiggyBankController.instance;

    protected override void OnStart()
    {
        base.OnStart();
        // No callback is passed, so the popup learns of a new bank only through PiggyReset.
        m_buyButton.Clicked += () => Bank.PurchasePiggy(null, AnalyticsKeys.PurchaseOrigins.PbPopup);
        Fill();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.Hear<TimerSecondsChanged>(OnSecondsChanged);
        this.Hear<PiggyReset>(OnReset);
    }

    private void Fill()
    {
        // Fetched on each call, because a reset replaces the object and an old reference would
        // show the former bank.
        var data = Bank.currentPiggyData;
        // The button, the full text and the timer appear only for a full bank, and the progress
        // bar only for one that is not.
        foreach (var shownWhenFull in (SceneObject[])[m_buyButton.Object, m_completeText.Object, m_timerPlate])
            shownWhenFull.SetActive(data.isFull);
        m_progressObject.SetActive(!data.isFull);
        m_buyText.Text = data.GetPrice();
        m_progressSlider.Value = data.progressPercentage;
        m_progressText.Text = data.ProgressText;
        m_completeText.Text = $"<sprite=1> {data.ProgressText}";
        // The controller's last text fills the label until the next message of the timer arrives.
        m_timerText.Text = Bank.timerText;
    }

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.PiggyBank)
            m_timerText.Text = TimersManager.Format(message.secondsLeft, 2);
    }

    private void OnReset(PiggyReset message) => Fill();
}
