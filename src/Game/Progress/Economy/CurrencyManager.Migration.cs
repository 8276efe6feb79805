/*
 * Fills the currency entries of the given document from the old preferences, going through the
 * currencies that the database lists. A missing balance falls back to StartingAmount; the old keys
 * are only read, not removed.
 */
namespace Mirelo;

public partial class CurrencyManager
{
    /// <summary>Takes over the balances that old versions kept each under a key of its own.</summary>
    public static void MigrateCurrencyData(PlayerProgressData document)
    {
        foreach (var info in CurrencyDB)
        {
            var currency = info.CurrencyType;
            var entry = PlayerProgressManager.GetCurrencyDataEntry(currency, document);
            entry.current = Preferences.GetInt(BuildCurrencyPrefsID(currency), info.StartingAmount);
            entry.spent = Preferences.GetInt(GetCurrencyTotalSpentKey(currency));
            entry.earnt = Preferences.GetInt(GetCurrencyTotalEarntKey(currency));
        }
    }

    /// <summary>
    /// The enum member's name is part of the key, as in currency_Soft and currency_Soft_spent, so
    /// renaming a member would lose its old balance.
    /// </summary>
    private static string BuildCurrencyPrefsID(CurrencyType currency) => $"currency_{currency}";

    private static string GetCurrencyTotalSpentKey(CurrencyType currency) => BuildCurrencyPrefsID(currency) + "_spent";

    private static string GetCurrencyTotalEarntKey(CurrencyType currency) => BuildCurrencyPrefsID(currency) + "_earnt";
}
