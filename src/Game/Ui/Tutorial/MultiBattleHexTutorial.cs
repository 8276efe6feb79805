namespace Mirelo;

/// <summary>Tells once, after the tutorial, that some cells of the map ask for more than one won battle.</summary>
public static class MultiBattleHexTutorial
{
    private static HexMapProgressData Record => MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData();

    /// <summary>True when it was due and is shown now.</summary>
    public static bool TryShowTutorial()
    {
        if (!MetagameInfo.Instance.TutorialStagesFinished || Record.multipleBattlesPopupShown || CheckAdjacentCellAvailableMultipleBattles() == null)
            return false;
        EventManager.Instance.Raise(new NeedToShowMultiBattlesPopup());
        CompleteOnShown();
        return true;
    }

    /// <summary>The selected cell when it is one, or the easiest of those that follow after it is won; null when there is none.</summary>
    public static HexMapCellConfig? CheckAdjacentCellAvailableMultipleBattles()
    {
        if (HexMapProgress.GetSelectedMapConfig() is not { } selected)
            return null;
        if (selected.battlesToComplete > 1)
            return selected;
        if (!HexMapProgress.GetCellData(selected.position).isCompleted)
            return null;
        return selected.adjacentCells.Where(cell => cell.battlesToComplete > 1).MinBy(cell => cell.mmrDelta);
    }

    public static void CompleteOnShown()
    {
        Record.multipleBattlesPopupShown = true;
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
    }
}
