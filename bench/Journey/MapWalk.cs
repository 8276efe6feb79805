/*
 * Takes one step on the map per call of GoToBattle: a prize if one is waiting, else a bridge that
 * is due, else a battle to select. The caller waits for IsReady and calls again until it hears
 * true, because a step lets the game run on and what was read before may no longer hold. What
 * could not be taken or opened is remembered in m_tried, so that it is reported once and doesn't
 * block the way to the next battle.
 */
namespace Mirelo.Bench;

/// <summary>Finds the way on the map with the finger: takes prizes, opens bridges, and selects the next battle.</summary>
internal sealed class MapWalk(ScriptedPlayer hands, Findings findings)
{
    private const int MostDrags = 60;

    /// <summary>
    /// Cells and bridges together; the searches for prizes and bridges pass over what is in here.
    /// </summary>
    private readonly HashSet<object> m_tried = [];

    public bool IsReady => Map is { IsAnimating: false };

    private static HexMap? Map => Scenes.FindComponent<HexMap>();

    /// <summary>
    /// Needs a map in the scene, so ask IsReady first.
    /// </summary>
    private static HexMapSettings Layout => Map!.HexMapSettings;

    /// <summary>True when a battle is selected; else the map will have changed a little later.</summary>
    public bool GoToBattle()
    {
        // PressCell and PressBridge always return false, so a round spent on them is followed by a
        // fresh look at the map.
        if (FindPrize() is { } prize)
            return PressCell(prize, twice: true);
        if (FindBridge() is { } bridge)
            return PressBridge(bridge);
        var selected = HexMapProgress.GetSelectedMapConfig();
        var battles = HexMapRegistry.GetAllHexMapCells().Where(cell => HexMapProgress.CanPlayCell(cell.position)).ToList();
        var open = battles.Where(cell => !HexMapProgress.IsCellCompleted(cell.position)).ToList();
        // While battles are left to win, the selected one must be among them; a completed cell
        // counts only when nothing is open. With two open cells and a completed one selected, one
        // of the two is pressed instead.
        if (selected != null && (open.Contains(selected) || open.Count == 0 && battles.Contains(selected)))
            return true;
        PressCell((open.Count > 0 ? open : battles).TakeRandom()!, twice: false);
        return false;
    }

    /// <summary>
    /// A cell that is nothing but a reward only has to be available; one with other content must be
    /// completed before its prize counts.
    /// </summary>
    private HexMapCellConfig? FindPrize() => HexMapRegistry.GetAllHexMapCells().Find(cell => HexMapRegistry.HexRewardExists(cell)
        && HexMapProgress.GetCellData(cell.position) is { isAvailable: true, wasRewardReceived: false } record
        && (cell.contentType == HexMapCellContentType.Reward || record.isCompleted) && !m_tried.Contains(cell));

    /// <summary>
    /// A bridge that is still locked though its conditions are met, and that has at least one end
    /// completed and emptied, so that it can be reached.
    /// </summary>
    private HexMapBridgeConfig? FindBridge() => HexMapRegistry.GetAllHexMapBridges().Find(bridge =>
        !HexMapProgress.IsBridgeUnlocked(bridge.positionFrom, bridge.positionTo) && HexMapProgress.ShouldBridgeBeUnlocked(bridge.positionFrom, bridge.positionTo)
        && (HexMapProgress.IsCellCompletedAndRewardCollected(bridge.positionFrom) || HexMapProgress.IsCellCompletedAndRewardCollected(bridge.positionTo))
        && !m_tried.Contains(bridge));

    private bool PressCell(HexMapCellConfig cell, bool twice)
    {
        // When this fails the cell is not put into m_tried, so a popup in the way only delays it.
        if (!BringIntoView(Layout.GetCellWorldPosition(cell.position), $"the cell {cell.position.x}, {cell.position.y}", () => Map!.CellsByPosition.GetValueOrDefault(cell.position)?.m_mainButton.Object))
            return false;
        var view = Map!.CellsByPosition[cell.position];
        Press(view.m_mainButton.Object);
        hands.Run(1.2f);
        if (!twice)
            return false;
        // The first press may have rebuilt the map or opened something over the cell, so the
        // button is checked again.
        if (view.IsAlive() && ScriptedPlayer.CanReach(view.m_mainButton.Object))
            Press(view.m_mainButton.Object);
        hands.Run(1);
        // Add is reached only if the prize is still there, and is true only the first time.
        if (!HexMapProgress.IsCellRewardCollected(cell.position) && m_tried.Add(cell))
            findings.Add("stuck", $"the prize of the cell {cell.position.x}, {cell.position.y} can't be taken");
        return false;
    }

    private bool PressBridge(HexMapBridgeConfig bridge)
    {
        // The bridge is sought halfway between its two cells.
        var middle = (Layout.GetCellWorldPosition(bridge.positionFrom) + Layout.GetCellWorldPosition(bridge.positionTo)) / 2;
        if (!BringIntoView(middle, $"the bridge from {bridge.positionFrom.x}, {bridge.positionFrom.y}", () => Map!.BridgesByConfig.GetValueOrDefault(bridge)?.GuardOrArea))
            return false;
        Press(Map!.BridgesByConfig[bridge].GuardOrArea!);
        hands.Run(2);
        if (!HexMapProgress.IsBridgeUnlocked(bridge.positionFrom, bridge.positionTo) && m_tried.Add(bridge))
            findings.Add("stuck", $"the bridge from {bridge.positionFrom.x}, {bridge.positionFrom.y} can't be opened");
        return false;
    }

    private void Press(SceneObject thing)
    {
        if (ScriptedPlayer.CanReach(thing))
            hands.Tap(thing);
    }

    /// <summary>Pulls the map until the thing at a place can be pressed.</summary>
    private bool BringIntoView(Vector2 place, string name, Func<SceneObject?> find)
    {
        for (var i = 0; i < MostDrags; i++)
        {
            // Without a map, or with a popup over it, dragging is pointless; that is no finding,
            // the caller just comes back later.
            if (Map == null || StageSelection.instance is not { IsAnyPopupVisible: false })
                return false;
            if (find() is { } thing && ScriptedPlayer.CanReach(thing))
                return true;
            // From where the place is now to the middle of the screen; the map follows the finger,
            // so this is also the way to drag.
            var missing = Screen.Size / 2 - Camera.Main!.WorldToScreen(place);
            // At most 40% of the screen's height per drag: on 1280x720, a place 1000 pixels off is
            // pulled by 288, one 100 pixels off by the full 100. For a place exactly in the middle
            // the division gives infinity, and Min makes it 1.
            var way = missing * MathF.Min(1, Screen.Size.Y * 0.4f / missing.Length());
            // Not always from the same place: a button may lie there.
            var from = Screen.Size / 2 - way / 2 + new Vector2(Rng.Range(-0.15f, 0.15f) * Screen.Size.X, 0);
            hands.Drag(from, from + way, 0.2f);
            hands.Run(0.4f);
        }
        findings.Add("stuck", $"{name} can't be brought into view");
        return false;
    }
}
