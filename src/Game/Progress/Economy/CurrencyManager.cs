namespace Mirelo;

/// <summary>
/// The wallet. The balances here are the working values; each change is copied into the saved document at once and
/// told by <see cref="OnCurrencyChanged"/>. A currency that the database doesn't list can't be held.
/// </summary>
public partial class CurrencyManager
{
    private readonly Dictionary<CurrencyType, int> m_currencyBank = [];

    public CurrencyManager()
    {
        foreach (var info in CurrencyDB)
            m_currencyBank[info.CurrencyType] = Entry(info.CurrencyType).current;
    }

    private static CurrencyInfo[] CurrencyDB => GubAssetsDatabase.Instance.CurrencyDB.GameCurrencies;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public int GetStoredAmount(CurrencyType currency) => m_currencyBank.GetValueOrDefault(currency);

    public bool CanSpend(CurrencyType currency, int amount) => GetStoredAmount(currency) >= amount;

    /// <summary>For every gain. Battle points reach the season pass through the report made here.</summary>
    public void IncreaseBalance(CurrencyType currency, int amount, string reason, string type, string subreason)
    {
        ModifyAmount(currency, amount);
        AnalyticsController.Instance.OnCurrencyGained(currency, amount, reason, type, subreason);
    }

    /// <summary>Spends the whole amount or nothing; then the player is offered to buy what lacks.</summary>
    public bool TryToSpend(CurrencyType currency, int amount, string reason, string type, string subreason, bool disablePopup = false)
    {
        if (CanSpend(currency, amount))
        {
            ModifyAmount(currency, -amount);
            AnalyticsController.Instance.OnCurrencyPurchaseSucceded(currency, reason, amount, type, subreason);
            return true;
        }
        AnalyticsController.Instance.OnCurrencyPurchaseLacked(currency, reason);
        if (!disablePopup)
            OfferWhatLacks(currency, amount - GetStoredAmount(currency));
        return false;
    }

    /// <summary>For the developer menus: no totals, no report.</summary>
    public void SetBalance(CurrencyType currency, int amount)
    {
        Log.Warning("SETTING BALANCE DIRECTLY, THIS SHOULD ONLY BE HAPPENING FROM DEBUG MENU");
        Set(currency, amount);
    }

    /// <summary>Each contest begins without any.</summary>
    public void ResetLeaderboardPoints() => Set(CurrencyType.LeaderboardPoint, 0);

    /// <summary>The end of a season. Nobody is told.</summary>
    public void ResetBattlePoints()
    {
        m_currencyBank[CurrencyType.BattlePoint] = 0;
        PrepareSaveToPrefs();
    }

    public int GetTotalEarnt(CurrencyType currency) => Entry(currency).earnt;

    /// <summary>Counts down from 0 with every coin spent.</summary>
    public int GetTotalSpent(CurrencyType currency) => Entry(currency).spent;

    public Sprite? GetCurrencySprite(CurrencyType currency) => GetCurrencyInfo(currency)?.Sprite;

    public int GetRichTextIconIndex(CurrencyType currency) => GetCurrencyInfo(currency)?.RichTextIconIndex ?? 0;

    /// <summary>Asked also while the progress is being loaded, when there is no wallet yet.</summary>
    public static string GetCurrencyAnalyticsID(CurrencyType currency) => GetCurrencyInfo(currency)?.AnalyticsID ?? "";

    private static CurrencyInfo? GetCurrencyInfo(CurrencyType currency) =>
        CurrencyDB.FirstOrDefault(info => info.CurrencyType == currency);

    private static CurrencyDataEntry Entry(CurrencyType currency) => Progress.GetCurrencyDataEntry(currency);

    private void Set(CurrencyType currency, int amount)
    {
        var old = GetStoredAmount(currency);
        m_currencyBank[currency] = amount;
        EventManager.Instance.Announce(new OnCurrencyChanged { currencyType = currency, oldValue = old, newValue = amount });
        PrepareSaveToPrefs();
    }

    private void ModifyAmount(CurrencyType currency, int byAmount)
    {
        if (!m_currencyBank.TryGetValue(currency, out var old))
            return;
        m_currencyBank[currency] = old + byAmount;
        var entry = Entry(currency);
        if (byAmount > 0)
            entry.earnt += byAmount;
        else
            entry.spent += byAmount;
        // Into the document first: whatever a listener does or breaks, the money is safe.
        PrepareSaveToPrefs();
        EventManager.Instance.Announce(new OnCurrencyChanged { currencyType = currency, oldValue = old, newValue = old + byAmount });
        CheckCurrencyEvents(currency, byAmount);
    }

    private void PrepareSaveToPrefs()
    {
        foreach (var (currency, balance) in m_currencyBank)
            Entry(currency).current = balance;
        Progress.SaveToPrefs(false);
    }

    private static void CheckCurrencyEvents(CurrencyType currency, int byAmount)
    {
        if (currency == CurrencyType.Soft && byAmount < 0)
            EventManager.Instance.Announce(new CoinsSpent { amount = -byAmount });
    }
}
