/*
 * Offers the old streak at a price from LeaderboardManager and hands the outcome to the
 * EndGameController. Init has to run before a button is pressed, because it sets both price and
 * controller. Either way out closes the popup before the controller goes on, and a contest that
 * ends meanwhile counts as a refusal.
 */
namespace Mirelo;

/// <summary>The last chance to buy a lost win streak back, on the way out of the result screen.</summary>
public class RestoreWinstreakPopup : SimplePopup
{
    public Label m_priceText = null!;
    public Label m_gemsText = null!;

    /// <summary>
    /// Kept from Init, so that the amount on the button is also the amount spent.
    /// </summary>
    private CurrencyItem m_price = new();
    private EndGameController m_controller = null!;

    public void Init(int oldWinstreak, EndGameController controller)
    {
        m_controller = controller;
        m_price = LeaderboardManager.Instance.GetSaveWinstreakPrice(oldWinstreak);
        m_priceText.Text = string.Format(
            Localization.GetTranslation("MRL_STR_RESTORE_WINSTREAK_POPUP_BUTTON"), Helper.GUI.CurrencyTypeToSpriteIndex(m_price.type), m_price.amount);
        ShowBalance();
    }

    public void OnRestorePressed()
    {
        // Payment comes first: if it fails, the popup stays open, the controller hears nothing and
        // the player can still choose.
        if (!MetagameInfo.Instance.CurrencyManager.TryToSpend(m_price.type, m_price.amount, "restore_winstreak", AnalyticsKeys.SpendTypes.Free, ""))
            return;
        CloseOrOkClicked();
        m_controller.RestoreWinStreak();
    }

    public void OnNoPressed()
    {
        CloseOrOkClicked();
        m_controller.ContinueToExit();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.Hear<OnCurrencyChanged>(OnCurrencyChanged);
        this.Hear<LeaderboardEnded>(OnLeaderboardEnded);
    }

    /// <summary>There is nothing left to pay for.</summary>
    private void OnLeaderboardEnded(LeaderboardEnded message) => OnNoPressed();

    private void OnCurrencyChanged(OnCurrencyChanged message)
    {
        // The label shows the hard currency alone, so changes to other balances need no redraw.
        if (message.currencyType == CurrencyType.Hard)
            ShowBalance();
    }

    private void ShowBalance() => m_gemsText.Text = $"<sprite=1> {MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard)}";
}
