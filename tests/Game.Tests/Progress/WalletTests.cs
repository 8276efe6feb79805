/*
 * Checks the currency balances that CurrencyManager keeps in the saved document: the current
 * amount next to running totals of what was earned and spent. Gains and spends change both and
 * raise messages, while setting or resetting a balance leaves the totals alone.
 */
namespace Mirelo.Tests;

public class WalletTests : ProgressTest
{
    [Fact]
    public void GainsAndSpendsAreToldAndCounted()
    {
        // Wallet is touched before listening starts, so that anything its first use raises stays
        // out of the list.
        _ = Wallet;
        ListenTo<OnCurrencyChanged>();
        ListenTo<CoinsSpent>();

        Wallet.IncreaseBalance(CurrencyType.Soft, 50, "", "", "");
        Wallet.IncreaseBalance(CurrencyType.Soft, 0, "", "", "");
        Assert.True(Spend(CurrencyType.Soft, 30));
        Assert.True(Spend(CurrencyType.Soft, 20));
        Assert.False(Spend(CurrencyType.Soft, 1));
        Wallet.IncreaseBalance(CurrencyType.Hard, 5, "", "", "");
        Assert.True(Spend(CurrencyType.Hard, 5));

        // A gain of 0 is still told as 50>50, and a refused spend tells nothing. CoinsSpent
        // follows the change of balance, and only for Soft, not for Hard.
        Assert.Equal(["0>50", "50>50", "50>20", "spent 30", "20>0", "spent 20", "0>5", "5>0"], Raised.Select(message => message switch
        {
            OnCurrencyChanged changed => $"{changed.oldValue}>{changed.newValue}",
            CoinsSpent spent => $"spent {spent.amount}",
            _ => "",
        }));
        // Spending is summed as a negative number: -30 - 20 = -50.
        Assert.Equal((50, -50), (Wallet.GetTotalEarnt(CurrencyType.Soft), Wallet.GetTotalSpent(CurrencyType.Soft)));
        Assert.Equal(0, Document.currencyData.currencyEntries["Soft"].current);
    }

    [Fact]
    public void SettingABalanceLeavesTheTotals()
    {
        Wallet.SetBalance(CurrencyType.BattlePoint, 70);
        Assert.Equal((70, 0), (Document.currencyData.currencyEntries["BattlePoint"].current, Wallet.GetTotalEarnt(CurrencyType.BattlePoint)));
        ListenTo<OnCurrencyChanged>();
        // The reset brings 70 down to 0 without a message, so a listener would not notice it.
        Wallet.ResetBattlePoints();
        Assert.Equal(0, Wallet.GetStoredAmount(CurrencyType.BattlePoint));
        Assert.Empty(Raised);
    }

    [Fact]
    public void ACurrencyWithoutAnEntryInTheDatabaseCannotBeHeld()
    {
        // The only entry leaves its type at the default, Soft, so Hard has none: its gain is
        // dropped and its analytics name is empty.
        Replace("GubAssetDatabase", new GubAssetsDatabase { CurrencyDB = new() { GameCurrencies = [new() { AnalyticsID = "coins" }] } });
        Wallet.IncreaseBalance(CurrencyType.Hard, 5, "", "", "");
        Assert.Equal((0, "", "coins"), (Wallet.GetStoredAmount(CurrencyType.Hard), CurrencyManager.GetCurrencyAnalyticsID(CurrencyType.Hard),
            CurrencyManager.GetCurrencyAnalyticsID(CurrencyType.Soft)));
    }

    /// <summary>
    /// The popup is disabled so that a refused spend simply returns false.
    /// </summary>
    private static bool Spend(CurrencyType currency, int amount) => Wallet.TryToSpend(currency, amount, "", "", "", disablePopup: true);
}
