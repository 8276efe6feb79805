/*
 * Gives access to shared popup templates through static getters that read one settings asset. Each
 * getter gives null when the asset can't be loaded or its template isn't set, so callers have to
 * check before they instantiate.
 */
namespace Mirelo;

/// <summary>The popups that many screens show.</summary>
public class CommonPopups : SettingsAsset
{
    public Template<SimpleTextPopup>? m_simpleTextPopup;
    public Template<PurchaseSuccessPopup>? m_purchaseSuccessfulPopup;
    public Template<NoMoneyPopup>? m_popupNotEnoughCurrency;
    public Template<ExitAppPopup>? m_exitAppPopup;
    public Template<PiggyBankPopup>? m_piggyBankPopup;

    /// <summary>
    /// Asks Resources at every access, as no reference is kept here.
    /// </summary>
    private static CommonPopups? m_instance => Resources.Load<CommonPopups>("Settings/CommonPopups");

    public static Template<SimpleTextPopup>? GetSimpleTextPopup() => m_instance?.m_simpleTextPopup;

    public static Template<PurchaseSuccessPopup>? GetPurchaseSuccessPopup() => m_instance?.m_purchaseSuccessfulPopup;

    public static Template<NoMoneyPopup>? GetNotEnoughCurrency() => m_instance?.m_popupNotEnoughCurrency;

    public static Template<ExitAppPopup>? GetExitAppPopup() => m_instance?.m_exitAppPopup;

    public static Template<PiggyBankPopup>? GetPiggyBankPopup() => m_instance?.m_piggyBankPopup;
}
