namespace Mirelo.Bench;

/// <summary>What a player would miss.</summary>
internal sealed record Belongings(string Money, int Levels, int Shards, int Artefacts, int Chests, int Cells, int Wins, bool HasPremium)
{
    /// <summary>Null before the game has read them.</summary>
    public static Belongings? Now => MetagameInfo.HasInstance && MetagameInfo.Instance.CurrencyManager != null ? Of(MetagameInfo.Instance.PlayerProgress.PlayerProgressData) : null;

    public static Belongings Stored => Of(MireloJson.DeserializeObject<PlayerProgressData>(Preferences.GetString(PreferenceKeys.PlayerProgressData))!);

    private static Belongings Of(PlayerProgressData data) => new(
        string.Join(' ', data.currencyData.currencyEntries.OrderBy(entry => entry.Key).Select(entry => $"{entry.Key}:{entry.Value.current}")),
        data.gubProgressEntries.Sum(gub => gub.gubLevel),
        data.gubProgressEntries.Sum(gub => gub.shards),
        data.artefacts.artefactsData.Count(artefact => artefact.isUnlocked),
        data.gachaProgress.totalChestsOpened + (data.gachaStoredValues.unopenedGachas?.Length ?? 0),
        data.hexMap.cells.Count(cell => cell.isCompleted),
        data.totalWonMatches,
        data.gubPassStoredValues.hasPremium);
}
