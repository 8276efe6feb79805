namespace Mirelo;

public partial class CurrencyManager
{
    private const string CurrencyPrefsPrefix = "currency_";

    /// <summary>Takes over the balances that old versions kept each under a key of its own.</summary>
    public static void MigrateCurrencyData(PlayerProgressData document)
    {
        foreach (var info in CurrencyDB)
        {
            var key = CurrencyPrefsPrefix + info.CurrencyType;
            var entry = PlayerProgressManager.GetCurrencyDataEntry(info.CurrencyType, document);
            entry.current = Preferences.GetInt(key, info.StartingAmount);
            entry.spent = Preferences.GetInt(key + "_spent");
            entry.earnt = Preferences.GetInt(key + "_earnt");
        }
    }
}
