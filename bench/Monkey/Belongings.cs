namespace Mirelo.Bench;

/// <summary>What a player would miss.</summary>
internal sealed record Belongings(string Money, int Levels, int Shards, int Artefacts, int Chests, int Cells, int Wins, bool HasPremium)
{
    /// <summary>What the game plays with; the wallet keeps balances of its own. Null before the game has read them.</summary>
    public static Belongings? Now => MetagameInfo.HasInstance && MetagameInfo.Instance is { CurrencyManager: { } wallet } hub
        ? Of(hub.PlayerProgress.PlayerProgressData, wallet.GetStoredAmount)
        : null;

    /// <summary>Null for somebody who has never played.</summary>
    public static Belongings? Stored =>
        Preferences.GetString(PreferenceKeys.PlayerProgressData, "") is { Length: > 0 } text && MireloJson.DeserializeObject<PlayerProgressData>(text) is { } data
            ? Of(data, currency => PlayerProgressManager.GetCurrencyDataEntry(currency, data).current)
            : null;

    private static Belongings Of(PlayerProgressData data, Func<CurrencyType, int> balance) => new(
        string.Join(' ', Enum.GetValues<CurrencyType>().Select(currency => $"{currency}:{balance(currency)}")),
        // A locked Gub has the level -1, and loading may add its entry.
        data.gubProgressEntries.Sum(gub => gub.gubLevel + 1),
        data.gubProgressEntries.Sum(gub => gub.shards),
        data.artefacts.artefactsData.Count(artefact => artefact.isUnlocked),
        data.gachaProgress.totalChestsOpened + (data.gachaStoredValues.unopenedGachas?.Length ?? 0),
        data.hexMap.cells.Count(cell => cell.isCompleted),
        data.totalWonMatches,
        data.gubPassStoredValues.hasPremium);
}
