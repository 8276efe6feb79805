/*
 * Reckons what purchases, won matches and chests should have put into the wallet, and counts how
 * often the game's own totals drift from that. Confirm notes confirmations by game item; Check
 * reads the store's records and the running game's singletons and hands pairs of numbers to
 * Compare, which remembers the last difference under each label. That memory lives in the
 * instance, so one account has to be kept across repeated checks of the same player.
 */
using QModules.Outside;

namespace Mirelo.Bench;

/// <summary>Holds the store's books against the player's possessions.</summary>
internal sealed class MoneyAccount
{
    private readonly Dictionary<string, int> m_confirmed = [];
    private readonly Dictionary<string, int> m_differences = [];
    private int m_charged;

    public int Lost { get; private set; }

    public int Twice { get; private set; }

    public int Confirmed => m_confirmed.Values.Sum();

    /// <summary>Null for products that hold anything but one amount of money.</summary>
    public static RewardItem? ContentOf(string gameItemId) =>
        ShopManager.Instance.GetRewardPack(gameItemId)?.itemsInPack is [{ rewardType: RewardType.Currency } item] ? item : null;

    public void Confirm(string gameItemId) => m_confirmed[gameItemId] = m_confirmed.GetValueOrDefault(gameItemId) + 1;

    public void Check()
    {
        var charges = StoreRecords.Load().transactions;
        m_charged = charges.Count;
        var bought = new Dictionary<CurrencyType, int>();
        foreach (var product in ShopManager.Instance.VerifiedProductList!)
        {
            var times = charges.Count(charge => charge.productId == product.storeItemId);
            // The greater count is owed, so a charge still waiting for its confirmation makes no
            // difference: 2 charges and 1 confirmation compare 2 with 2, but 1 charge and 2
            // confirmations compare 2 with 1.
            Compare($"charges of {product.gameItemId}", Math.Max(times, m_confirmed.GetValueOrDefault(product.gameItemId)), times);
            if (ContentOf(product.gameItemId) is { } content)
                bought[content.currencyType] = bought.GetValueOrDefault(content.currencyType) + times * content.currencyAmount;
        }

        var wallet = MetagameInfo.Instance.CurrencyManager;
        var progress = MetagameInfo.Instance.PlayerProgress;
        var opened = progress.GetGachaProgressData().totalChestsOpened;
        var chests = (GachaManager.GetUnopenedGachas()?.Count ?? 0) + opened;
        // Spending is a negative total, hence the minus. What chests at 100 gems don't explain is
        // taken as coins bought at 60: 350 spent with 2 chests leaves 150, so 2 purchases, and the
        // remainder shows under "gems spent" as 320 against 350.
        var coinsForGems = (-wallet.GetTotalSpent(CurrencyType.Hard) - 100 * chests) / 60;
        Compare("gems", bought.GetValueOrDefault(CurrencyType.Hard), wallet.GetTotalEarnt(CurrencyType.Hard));
        Compare("magic dust", bought.GetValueOrDefault(CurrencyType.MagicCurrency), wallet.GetTotalEarnt(CurrencyType.MagicCurrency));
        Compare("battle points out of chests", BuyingGame.PointsOfChest * opened, wallet.GetTotalEarnt(CurrencyType.BattlePoint));
        Compare("coins", bought.GetValueOrDefault(CurrencyType.Soft) + 1000 * coinsForGems + BuyingGame.CoinsOfMatch * progress.GetTotalWonMatches(),
            wallet.GetTotalEarnt(CurrencyType.Soft));
        Compare("gems spent", 60 * coinsForGems + 100 * chests, -wallet.GetTotalSpent(CurrencyType.Hard));
        Compare("open transactions", charges.Count, charges.Count(charge => charge.isConfirmed));
    }

    public override string ToString() => $"{m_charged} purchases charged, {Confirmed} confirmed on the screen, lost {Lost}, twice {Twice}";

    /// <summary>
    /// Judges the change since the last check, starting from 0: a difference of 500 raises Lost
    /// once, the same 500 next time is silent, and a fall back to 0 raises Twice.
    /// </summary>
    private void Compare(string what, int owed, int owned)
    {
        // A difference stays, and counts when it appears.
        var before = m_differences.GetValueOrDefault(what);
        m_differences[what] = owed - owned;
        if (owed - owned == before)
            return;
        Console.WriteLine($"{what}: {owed} owed, {owned} there");
        if (owed - owned > before)
            Lost++;
        else
            Twice++;
    }
}
