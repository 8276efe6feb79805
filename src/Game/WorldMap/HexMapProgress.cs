namespace Mirelo;

/// <summary>The player's way over the hex map. So far only the record that is saved for it.</summary>
public static partial class HexMapProgress
{
    public static HexMapProgressData InitProgressData()
    {
        var start = GetInitialPosition();
        return new HexMapProgressData { lastSelectedCell = start, lastSelectedPlayableCell = start };
    }

    /// <summary>Makes sure that the selected cells exist.</summary>
    public static void MaybeFixProgressData(HexMapProgressData data)
    {
    }

    /// <summary>Makes sure that the first island is open.</summary>
    public static void ValidateHexMapProgress()
    {
    }

    /// <summary>Takes over the flags that old versions kept under keys of their own.</summary>
    public static void Migrate(PlayerProgressData document)
    {
        document.hexMap.lastPlayedHexMap = IsSet(PreferenceKeys.LastPlayedHexMap);
        document.hexMap.needToMigrateToHexMap = IsSet(PreferenceKeys.NeedToMigrateToHexMap);
        document.hexMap.needToMigrateToLinearMap = IsSet(PreferenceKeys.NeedToMigrateToOldMap);
        document.hexMap.DifficultyTutorialPopupShown = IsSet(PreferenceKeys.TutorialPrematchInfoPopupCompleted);
    }

    private static bool IsSet(string key) => Preferences.GetInt(key) == 1;

    private static GridPosition GetInitialPosition()
    {
        var cells = Settings.data.hexMapCells;
        var start = cells.FirstOrDefault(cell => cell.availableFromStart);
        if (start == null)
            Log.Error("Couldn't find any starting cell");
        start ??= cells.FirstOrDefault();
        return start == null ? new GridPosition(0, 0) : new GridPosition(start.x, start.y);
    }
}
