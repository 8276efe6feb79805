using QModules.ShopCore;

namespace Mirelo;

/// <summary>Sells the premium side of the running season.</summary>
public class GubPassOffer : SimplePopup
{
    public Label m_priceText = null!;
    public Label m_seasonWarningText = null!;
    public Label m_seasonTimerText = null!;
    public Button m_purchaseButton = null!;

    /// <summary>Where the player came from, for the reports.</summary>
    public string m_from = "";

    private string m_inappId = "";

    /// <summary>With the store at hand, and once at a time: two quick presses on locked rewards want the same.</summary>
    public static bool CanOpen => ShopModule.verifiedItems is { Count: > 0 } && Scenes.FindComponent<GubPassOffer>() == null;

    public void Init(string from) => m_from = from;

    public void OnPurchasePressed()
    {
        if (FindItem(m_inappId) is { } item)
        {
            ShopManager.Instance.Purchase(item, OnPurchaseFinished, m_from, "", isAdsPurchase: false);
            return;
        }
        QDebug.LogError($"Offer not found in validation list!! {m_inappId}");
        Close();
    }

    /// <summary>By the cross, the ground or the back key: that is an answer too.</summary>
    public override void CloseOrOkClicked()
    {
        if (!IsClosing)
            AnalyticsController.Instance.GubPassPopupPressed("close", m_from);
        Close();
    }

    public void Close() => base.CloseOrOkClicked();

    internal static ShopItemData? FindItem(string inappId) => ShopModule.verifiedItems?.FirstOrDefault(item => item.gameItemId == inappId);

    internal static string FindPrice(string inappId)
    {
        if (FindItem(inappId) is { } item)
            return item.priceString;
        Log.Error($"[GubPass] can't find shop item {inappId}");
        return "49.99";
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.Hear<GubPassPremiumChanged>(OnPremiumChanged);
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_inappId = GubPassManager.GetInappId();
        GubPassOfferManager.OnShownGubPassOffer();
        m_purchaseButton.Clicked += OnPurchasePressed;
        m_seasonWarningText.Say("MRL_STR_BP_SEASON_WARNING");
        // That of the tutorial has no end yet.
        var hasEnd = GubPassSeasonManager.SeasonEndsTimestamp() > 0;
        m_seasonWarningText.Object.SetActive(hasEnd);
        m_seasonTimerText.Object.SetActive(hasEnd);
        if (ShopModule.verifiedItems == null)
            Close();
        else
            m_priceText.Text = FindPrice(m_inappId);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var seconds = GubPassSeasonManager.SeasonEndsInSeconds();
        m_seasonTimerText.Text = seconds >= 1 ? TimerElement.WithIcon(TimersManager.Format(seconds, 2)) : "...";
    }

    /// <summary>However the player came by the pass, nobody is to pay for it again.</summary>
    private void OnPremiumChanged(GubPassPremiumChanged message)
    {
        if (message.hasPremium)
            Close();
    }

    /// <summary>The store has given the pass already, even if this popup is gone by now.</summary>
    private void OnPurchaseFinished(bool isBought)
    {
        if (!isBought)
            return;
        AnalyticsController.Instance.GubPassPopupPressed("purchase", m_from);
        if (!GubPassManager.HaveGubPassPurchased())
            GubPassManager.SetPremiumPass(true);
        if (this.IsAlive())
            Close();
    }
}
