/*
 * Lists the currencies with their starting amounts, ids and icons; GubAssetDatabase takes the list
 * into its own database. A new player starts with 100 coins and 20 gems and nothing of the others.
 */
namespace Mirelo.Content;

internal static class Currencies
{
    public static CurrencyDatabase MakeDatabase() => new()
    {
        GameCurrencies =
        [
            Make(CurrencyType.Soft, startingAmount: 100, "coins", textIcon: 0, "Coins"),
            Make(CurrencyType.Hard, startingAmount: 20, "gems", textIcon: 1, "Gems"),
            Make(CurrencyType.BattlePoint, startingAmount: 0, "battle_points", textIcon: 9, "BattlePoints"),
            Make(CurrencyType.LeaderboardToken, startingAmount: 0, "leaderboard_tokens", textIcon: 12, "Tokens"),
            Make(CurrencyType.LeaderboardPoint, startingAmount: 0, "leaderboard_points", textIcon: 11, "LeaderboardPoints"),
            Make(CurrencyType.MagicCurrency, startingAmount: 0, "magic_currency", textIcon: 14, "MagicCurrency"),
        ],
    };

    /// <summary>
    /// The text icon is an index of its own and not the place in the list: MagicCurrency comes
    /// sixth but has 14. The picture's name may differ from the type's, as with "Tokens" for
    /// LeaderboardToken.
    /// </summary>
    private static CurrencyInfo Make(CurrencyType type, int startingAmount, string analyticsId, int textIcon, string picture) => new()
    {
        CurrencyType = type,
        StartingAmount = startingAmount,
        AnalyticsID = analyticsId,
        RichTextIconIndex = textIcon,
        Sprite = Resources.Load<Sprite>("Pictures/Icons/" + picture),
    };
}
