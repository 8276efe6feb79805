/*
 * Shows the piggy bank's reward, price and countdown, and starts its purchase. Fill draws
 * everything from the controller's current data; it runs on creation, after a successful purchase
 * and on each reset message. Between those, only the countdown text changes, with the seconds
 * messages of the piggy bank's own timer.
 */
namespace Mirelo;

/// <summary>The piggy bank in the shop.</summary>
public class PiggyBankShopItem : Component
{
    /// <summary>Stands for the gems in the block's text.</summary>
    public LocalizationVariable m_rewardStrVar = null!;
    public Label m_timerText = null!;
    public SceneObject m_timerPlate = null!;
    public Button m_buyButton = null!;
    public Label m_priceText = null!;

    private static PiggyBankController Bank => PiggyBankController.instance;

    protected override void OnCreated()
    {
        m_buyButton.Clicked += OnBuyPressed;
        this.HearAlways<TimerSecondsChanged>(OnSecondsChanged);
        this.HearAlways<PiggyReset>(OnReset);
        Fill();
    }

    private void Fill()
    {
        var data = Bank.currentPiggyData;
        m_rewardStrVar.value = $"<sprite=1> {data.ProgressText}";
        m_timerPlate.SetActive(data.isFull);
        m_buyButton.Object.SetActive(data.isFull);
        m_priceText.Text = data.GetPrice();
        m_timerText.Text = Bank.timerText;
    }

    private void OnBuyPressed() => Bank.PurchasePiggy(isBought =>
    {
        // The answer may come when the item is already destroyed, so its labels are touched only
        // while it lives.
        if (isBought && this.IsAlive())
            Fill();
    }, AnalyticsKeys.PurchaseOrigins.ShopItem);

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.PiggyBank)
            m_timerText.Text = TimersManager.Format(message.secondsLeft, 2);
    }

    private void OnReset(PiggyReset message) => Fill();
}
