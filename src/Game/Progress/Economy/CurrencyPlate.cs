/*
 * Keeps its own copy of the shown balances and writes them into a single label. OnStart makes the
 * label and ShowBalances reads the wallet; from then on each OnCurrencyChanged message updates one
 * entry and Redraw writes the whole text anew. When the plate is enabled again, it reads the
 * wallet afresh.
 */
using System.Text;

namespace Mirelo;

/// <summary>The balances of some currencies in one line. It leads to the shop.</summary>
public class CurrencyPlate : Component
{
    private const char NoBreakSpace = '\u00A0';

    public CurrencyType[] m_shownCurrencies = [];

    /// <summary>Makes the text within this rectangle.</summary>
    public UiRect m_currencyTexts = null!;
    public Template<Label> m_currencyTextTemplate = null!;

    private List<CurrencyDisplayInfo> m_currenciesData = [];
    private Label? m_currencyTextField;

    public void OnShopButtonPressed() => ShopManager.Instance.OpenShop("CURRENCY_PLATE", ChooseTab());

    protected override void OnEnabled()
    {
        this.Hear<OnCurrencyChanged>(OnCurrencyChanged);
        // On the first enabling OnStart hasn't made the label yet, and Redraw can't do without it;
        // OnStart then shows the balances itself.
        if (m_currencyTextField != null)
            ShowBalances(); // it heard nothing while it was hidden
    }

    protected override void OnStart()
    {
        m_currencyTextField = m_currencyTextTemplate.Instantiate(m_currencyTexts.Object);
        ShowBalances();
    }

    private void ShowBalances()
    {
        var wallet = MetagameInfo.Instance.CurrencyManager;
        m_currenciesData = [.. m_shownCurrencies.Select(currency => new CurrencyDisplayInfo
        {
            currencyType = currency,
            iconIndex = wallet.GetRichTextIconIndex(currency),
            amount = wallet.GetStoredAmount(currency),
        })];
        Redraw();
    }

    private void OnCurrencyChanged(OnCurrencyChanged message)
    {
        // Changes of currencies that this plate doesn't show are ignored.
        if (m_currenciesData.Find(info => info.currencyType == message.currencyType) is not { } shown)
            return;
        shown.amount = message.newValue;
        Redraw();
    }

    private void Redraw()
    {
        var text = new StringBuilder(50);
        foreach (var info in m_currenciesData)
            text.Append($"<sprite={info.iconIndex}> {info.amount}{NoBreakSpace}");
        text.Append(NoBreakSpace, 2);
        m_currencyTextField!.Text = text.ToString();
        Layout.Rebuild(Object);
    }

    /// <summary>
    /// Active offers come first. Then the premium pass decides: its owners see Gacha, others the
    /// pass, also when no pass values are stored, because null isn't equal to true.
    /// </summary>
    private static Shop.Tab ChooseTab()
    {
        if (OffersManager.Instance.HasActiveOffers())
            return Shop.Tab.Offers;
        return MetagameInfo.Instance.PlayerProgress.GetGubPassStoredValues()?.hasPremium == true ? Shop.Tab.Gacha : Shop.Tab.GubPass;
    }

    /// <summary>
    /// Must stay a class: OnCurrencyChanged changes the found entry in place, and with a struct it
    /// would change a copy that Redraw doesn't see.
    /// </summary>
    private class CurrencyDisplayInfo
    {
        public CurrencyType currencyType;
        public int iconIndex;
        public int amount;
    }
}
