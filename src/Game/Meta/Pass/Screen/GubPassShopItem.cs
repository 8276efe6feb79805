/*
 * Offers the pass in the shop with its price and the time the season has left. The product id is
 * read once on creation and serves both the price and the purchase, while the season's timer
 * message keeps the time up to date.
 */
namespace Mirelo;

/// <summary>The premium pass among the things of the shop.</summary>
public class GubPassShopItem : Component
{
    public Label m_timerText = null!;
    public Label m_priceText = null!;
    public Button m_buyButton = null!;

    private string m_inappId = "";

    public void OnBuyPressed()
    {
        // In the last second of a season, or after it, a press does nothing, so no pass is bought
        // for a season that is over.
        if (GubPassSeasonManager.SeasonEndsInSeconds() < 1)
            return;
        if (GubPassOffer.FindItem(m_inappId) is { } item)
            ShopManager.Instance.Purchase(item, null, AnalyticsKeys.PurchaseOrigins.ShopItem, "", isAdsPurchase: false);
        else
            QDebug.LogError($"Offer not found in validation list!! {m_inappId}");
    }

    protected override void OnCreated()
    {
        m_inappId = GubPassManager.GetInappId();
        m_buyButton.Clicked += OnBuyPressed;
        UpdateTimerText();
        m_priceText.Text = GubPassOffer.FindPrice(m_inappId);
    }

    protected override void OnEnabled() => this.Hear<TimerSecondsChanged>(OnSecondsChanged);

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.GubPassSeason)
            UpdateTimerText();
    }

    private void UpdateTimerText()
    {
        var seconds = GubPassSeasonManager.SeasonEndsInSeconds();
        m_timerText.Text = seconds >= 1 ? TimerElement.WithIcon(TimersManager.Format(seconds, 2)) : "";
    }
}
