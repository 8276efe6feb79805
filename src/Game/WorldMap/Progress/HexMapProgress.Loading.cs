namespace Mirelo;

// The record's beginning, and its repair when the map has changed since it was saved.
public static partial class HexMapProgress
{
    public static HexMapCellConfig? GetInitialCell() => HexMapRegistry.GetAllHexMapCells().Find(cell => cell.availableFromStart);

    public static HexMapProgressData InitProgressData()
    {
        var start = GetInitialPosition();
        return new HexMapProgressData { islands = [], lastSelectedCell = start, lastSelectedPlayableCell = start };
    }

    /// <summary>Every load begins at the last cell in which a battle could be fought, or at another that exists.</summary>
    public static void MaybeFixProgressData(HexMapProgressData data) =>
        data.lastSelectedCell = data.lastSelectedPlayableCell = FindOrFixSelectedCellPosition(data, data.lastSelectedPlayableCell);

    /// <summary>Opens what is open from the start, and its island. It may run again on each load.</summary>
    public static void ValidateHexMapProgress()
    {
        foreach (var cell in HexMapRegistry.GetAllHexMapCells().Where(cell => cell.availableFromStart))
        {
            var data = GetCellData(cell.position);
            if (!HexMapSettings.ShouldBakeIslandMMR && (!data.isAvailable || data.bakedMMR == 0))
                UnlockCell(data, cell);
            CheckIslandUnlock(cell.island!, initial: true, noPopup: true);
        }
        if (HexMapSettings.ShouldBakeIslandMMR)
            BakeUnratedCells();
    }

    /// <summary>Takes over the flags that old versions kept under keys of their own.</summary>
    public static void Migrate(PlayerProgressData document)
    {
        document.hexMap.lastPlayedHexMap = IsSet(PreferenceKeys.LastPlayedHexMap);
        document.hexMap.needToMigrateToHexMap = IsSet(PreferenceKeys.NeedToMigrateToHexMap);
        document.hexMap.needToMigrateToLinearMap = IsSet(PreferenceKeys.NeedToMigrateToOldMap);
        document.hexMap.DifficultyTutorialPopupShown = IsSet(PreferenceKeys.TutorialPrematchInfoPopupCompleted);
    }

    /// <summary>An island that opened while cells were rated one by one has no rating for those that were still closed.</summary>
    private static void BakeUnratedCells()
    {
        foreach (var cell in HexMapRegistry.GetAllHexMapIslands().Where(IslandIsUnlocked).SelectMany(island => island.cells))
            if (GetCellData(cell.position).bakedMMR == 0)
                MatchComplexityHelper.BakeCellMMR(cell);
    }

    private static GridPosition FindOrFixSelectedCellPosition(HexMapProgressData data, GridPosition stored)
    {
        if (HexMapRegistry.FindHexMapCell(stored) != null)
            return stored;
        Log.Warning($"Couldn't find last selected cell at {stored}, will take some other cell");
        var open = data.cells.Find(cell => cell is { isAvailable: true, isCompleted: false } && HexMapRegistry.FindHexMapCell(cell.position) != null);
        if (open != null)
            return open.position;
        Log.Warning("Not a single unlocked cell found, will take some starting cell");
        return GetInitialPosition();
    }

    private static GridPosition GetInitialPosition()
    {
        if (GetInitialCell() is { } start)
            return start.position;
        Log.Error("Couldn't find any starting cell");
        return HexMapRegistry.GetAllHexMapCells().FirstOrDefault()?.position ?? new GridPosition(0, 0);
    }

    private static bool IsSet(string key) => Preferences.GetInt(key) == 1;
}
