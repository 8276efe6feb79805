/*
 * Reports gains, spends and shortages of currency, and what the energy popup offers the player.
 * Currencies are named through Name, which asks CurrencyManager for the analytics ID.
 * OnCurrencyGained does more than report, since it also passes battle points on to GubPassManager.
 * Both popup events build their parameters with DescribeEnergy, so that they describe the offer in
 * the same terms.
 */
using System.Globalization;

namespace Mirelo;

// Events of currencies and energy.
public partial class AnalyticsController
{
    /// <summary>The season pass counts its battle points by this report.</summary>
    public void OnCurrencyGained(CurrencyType currencyType, int value, string reason, string purchaseType, string subreason)
    {
        var parameters = Make(
            ("currency_type", Name(currencyType)), ("value", value.ToString(CultureInfo.InvariantCulture)), ("reason", reason), ("type", purchaseType));
        // An empty subreason is left out here, whereas the event for a spend sends it even when
        // empty.
        if (subreason != "")
            parameters["subreason"] = subreason;
        LogEvent("CURRENCY_CURRENCY_GAINED", parameters);
        // This runs even when the tracker holds the event back for the country, because LogEvent
        // then simply returns. The points do not depend on the report being sent.
        if (currencyType == CurrencyType.BattlePoint)
            GubPassManager.OnBPsEarned(value);
    }

    public void OnCurrencyPurchaseSucceded(CurrencyType currencyType, string reason, int value, string type, string subreason) =>
        LogEvent("CURRENCY_CURRENCY_SPENT", ("currency_type", Name(currencyType)), ("reason", reason), ("value", value), ("type", type), ("subreason", subreason));

    public void OnCurrencyPurchaseLacked(CurrencyType currencyType, string reason) =>
        LogEvent("CURRENCY_CURRENCY_LACK", ("currency_type", Name(currencyType)), ("reason", reason));

    public void OnEnergyGained(int value, string reason) => LogEvent("ENERGY_ENERGY_GAINED", ("value", value), ("reason", reason));

    public void OnEnergyPopupShown() => LogEvent("ENERGY_POPUP_SHOWN", DescribeEnergy());

    public void OnEnergyPopupPressed(string result)
    {
        var parameters = DescribeEnergy();
        parameters["result"] = result;
        LogEvent("ENERGY_POPUP_PRESSED", parameters);
    }

    /// <summary>
    /// Returns a new dictionary at each call, which is why OnEnergyPopupPressed may add its result
    /// to it.
    /// </summary>
    private static Dictionary<string, object?> DescribeEnergy()
    {
        // The advertisement gives no more than fits: with a maximum of 30, a current 22 and a
        // reward of 10, both ads_energy and refill_energy are 8. At full energy both are 0.
        var missing = EnergyManager.Instance.maxEnergy - EnergyManager.Instance.currentEnergy;
        return Make(
            ("ads_energy", Math.Min(Settings.energy.adsEnergyReward, missing)),
            ("refill_energy", missing),
            ("refill_price", Settings.energy.refillCurrencyAmount),
            ("refill_currency", Settings.energy.refillCurrencyType));
    }

    private static string Name(CurrencyType currency) => CurrencyManager.GetCurrencyAnalyticsID(currency);
}
