/*
 * Owns the player's piggy bank: loads and saves it, sells it, and shows its popup and reminder.
 * The constructor reads the text in the player's record or starts at the first tier, so the
 * player's progress must be there before the first use. From then on timer messages drive it, one
 * ending the bank and the other renewing the text of the time left. Each reset puts a new data
 * object in place and raises PiggyReset, so others should fetch currentPiggyData anew and not hold
 * on to it.
 */
using System.Text.Json;

namespace Mirelo;

/// <summary>
/// Gems gather in a piggy bank, which can be bought once it is full; then a larger one begins. It is switched off: nothing fills it
/// and the shop leaves it out.
/// </summary>
public partial class PiggyBankController
{
    private static readonly AppWide<PiggyBankController> s_instance = new(() => new PiggyBankController());

    private PiggyBankController()
    {
        // A missing text and an unreadable one end alike, in a new bank that is saved over the old
        // text.
        if (!TryLoad(Record.serialized))
            ResetPiggy(advanceTier: false);
        EventManager.Instance.AddListener<TimerFired>(OnTimerFired);
        EventManager.Instance.AddListener<TimerSecondsChanged>(OnTimerSecondsChanged);
    }

    public static PiggyBankController instance => s_instance.Value;

    public static bool IsActive => false;

    public CurrentPiggyData currentPiggyData { get; private set; } = new();

    public bool justFilled { get; private set; }

    /// <summary>How long a full one waits to be bought.</summary>
    public string timerText { get; private set; } = "";

    private static PiggyBankData Record => MetagameInfo.Instance.PlayerProgress.GetPiggyBankData();

    public bool IsPiggyFull() => currentPiggyData.isFull;

    /// <summary>
    /// Advancing leads from tier 0 to 1 and so on, where the setter stops at the last; otherwise it
    /// is back to tier 0. The end date is carried over, while progress and missed gems start from
    /// zero. Listeners of PiggyReset run before the new state is saved.
    /// </summary>
    public void ResetPiggy(bool advanceTier)
    {
        currentPiggyData = new CurrentPiggyData { tier = advanceTier ? currentPiggyData.tier + 1 : 0, expireDate = currentPiggyData.expireDate };
        EventManager.Instance.Raise(new PiggyReset());
        SavePiggyData();
    }

    public void SavePiggyData()
    {
        Record.serialized = MireloJson.SerializeObject(currentPiggyData);
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
    }

    /// <summary>The payout in the store opens the next one.</summary>
    public void PurchasePiggy(Action<bool>? onFinished, string from)
    {
        CancelNotifications();
        // Without a tier or its product in the store there is nothing to buy, and the caller is
        // told so at once.
        if (currentPiggyData.settings is not { } tier || OfferPurchase.FindProduct(tier.associatedIAP) is not { } product)
        {
            onFinished?.Invoke(false);
            return;
        }
        // Remembered before the purchase, because the payout may have opened the next tier by the
        // time the callback reports this one.
        var tierNumber = currentPiggyData.tier;
        ShopManager.Instance.Purchase(product, isBought =>
        {
            if (isBought)
                AnalyticsController.Instance.OnPiggyPurchased(from, tierNumber);
            onFinished?.Invoke(isBought);
        }, from, "", isAdsPurchase: false);
    }

    public void SpawnPiggyPopup(string from)
    {
        AnalyticsController.Instance.OnPiggyShown(from);
        // The game's canvas is preferred and the front popup canvas is the substitute; with
        // neither, no popup appears.
        if ((Scenes.FindByTag("GameCanvas") ?? PopupCanvas.Front) is { } canvas)
            CommonPopups.GetPiggyBankPopup()?.Instantiate(canvas);
    }

    public void ScheduleLocalNotifications()
    {
        if (!IsPiggyFull())
            return;
        Log.Info("Scheduling notification");
        // The earlier reminder goes first, so calling this repeatedly leaves no more than one.
        CancelNotifications();
        // The reminder comes a set time before the end: with 3600.7 seconds left and 600 of
        // warning it is due in 3000. If that moment has passed, none is scheduled.
        var seconds = Math.Floor((currentPiggyData.expireDate - Time.DeviceLocal).TotalSeconds - (PiggyBankDatabase.Instance?.secondsUntilExpireNotification ?? 0));
        if (seconds > 0)
            NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.PiggyBankExpire, (float)seconds);
    }

    public void CancelNotifications() => NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.PiggyBankExpire);

    /// <summary>Nothing fills it.</summary>
    public void OnMatchEnded(bool debugFill)
    {
    }

    private bool TryLoad(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return false;
        // Only a JsonException counts as unreadable, and currentPiggyData then keeps the value it
        // had.
        try
        {
            currentPiggyData = MireloJson.DeserializeObject<CurrentPiggyData>(text);
            return true;
        }
        catch (JsonException error)
        {
            Log.Error($"The saved piggy bank can't be read and starts anew: {error.Message} {text}");
            return false;
        }
    }

    private void OnTimerFired(TimerFired message)
    {
        if (message.timerId != TimerId.PiggyBank)
            return;
        // A bank that was not bought in time is lost with its gems, and the tiers begin again at
        // the first.
        ResetPiggy(advanceTier: false);
        TimersManager.Instance.StopTimer(TimerId.PiggyBank);
    }

    private void OnTimerSecondsChanged(TimerSecondsChanged message)
    {
        // Kept so that a popup opened between two messages can show the time at once.
        if (message.timerId == TimerId.PiggyBank)
            timerText = TimersManager.Format(message.secondsLeft, 2);
    }
}
