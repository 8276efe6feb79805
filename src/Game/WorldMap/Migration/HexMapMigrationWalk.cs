/*
 * Replays a count of victories over the hex map's layout and writes the outcome straight into the
 * saved cell, bridge and island records. From runs a breadth-first walk: Reach queues a cell, Take
 * opens and wins it, and Expand queues its neighbours and affordable bridges. Bridges wait in a
 * second queue that is served when the cell queue is empty. The lists are never reset, so an
 * instance serves one call of From. The result holds the animation steps in the order of the walk,
 * and the cell to select.
 */
namespace Mirelo;

/// <summary>
/// Spends a number of victories on the hex map, cell by cell from the start. A bridge is crossed only when everything that
/// can be reached without it has been taken. Cells keep what the player had won there before.
/// </summary>
internal class HexMapMigrationWalk(int victories, int trophies)
{
    private readonly List<HexMapCellConfig> m_cells = [];
    private readonly HashSet<HexMapCellConfig> m_known = [];
    private readonly List<HexMapBridgeConnectionConfig> m_bridges = [];
    private readonly HashSet<HexMapBridgeConfig> m_knownBridges = [];
    private readonly HexMapMigrationController.HexMigrationData m_result = new();
    private int m_victories = victories;

    public HexMapMigrationController.HexMigrationData From(HexMapCellConfig start)
    {
        Reach(start);
        var (nextCell, nextBridge) = (0, 0);
        // Runs on after the victories are spent, so that cells and bridges already queued are
        // still opened. Crossing may queue a new cell, which then goes before the next bridge.
        while (nextCell < m_cells.Count || nextBridge < m_bridges.Count)
        {
            if (nextCell < m_cells.Count)
                Take(m_cells[nextCell++]);
            else
                Cross(m_bridges[nextBridge++]);
        }
        // Reach(start) has filled the list, so the last element exists even if no battle was
        // reached.
        m_result.cellToSelect = m_cells.FindLast(cell => cell.contentType == HexMapCellContentType.Battle) ?? m_cells[^1];
        return m_result;
    }

    private void Take(HexMapCellConfig cell)
    {
        Open(cell);
        // With nothing left to spend the cell stays open but unwon, and the walk goes no further
        // from it.
        if (m_victories <= 0)
            return;
        // Cells without a battle cost no victories and let the walk pass.
        if (cell.contentType != HexMapCellContentType.Battle || Win(cell))
            Expand(cell);
    }

    private static void Open(HexMapCellConfig cell)
    {
        // GetCellData makes the record if it is missing, so cells never visited before can be
        // written too.
        var data = HexMapProgress.GetCellData(cell.position);
        data.isAvailable = true;
        if (!HexMapSettings.ShouldBakeIslandMMR)
            MatchComplexityHelper.BakeCellMMR(cell);
        data.rewardMultiplier = Settings.general.hexMapMigrationPrizeMultiplier;
        HexMapProgress.CheckIslandUnlock(cell.island!, initial: false, noPopup: true);
    }

    /// <summary>False when the victories run out in this cell; then none are left for others.</summary>
    private bool Win(HexMapCellConfig cell)
    {
        var data = HexMapProgress.GetCellData(cell.position);
        // With 5 victories and two cells of 3 battles, the first is completed and leaves 2; the
        // second records 2 wins, stays incomplete and brings the count to -1, which Take treats
        // like zero.
        data.battlesWon = Math.Max(data.battlesWon, Math.Min(cell.battlesToComplete, m_victories));
        var suffices = m_victories >= cell.battlesToComplete;
        data.isCompleted |= suffices;
        m_victories -= cell.battlesToComplete;
        return suffices;
    }

    private void Expand(HexMapCellConfig cell)
    {
        cell.adjacentCells.ForEach(Reach);
        foreach (var connection in cell.connections)
        {
            // Trophies are compared, not spent: 50 of them open two bridges that cost 50 each. The
            // set keeps a bridge from being queued again from its other end.
            if (connection.bridge.trophiesCost <= trophies && m_knownBridges.Add(connection.bridge))
                m_bridges.Add(connection);
        }
    }

    private void Cross(HexMapBridgeConnectionConfig connection)
    {
        HexMapProgress.GetBridgeData(connection.bridge.from!.position, connection.bridge.to!.position).isUnlocked = true;
        m_result.animationSteps.Add(new() { bridgeToUnlock = connection.bridge });
        Reach(connection.otherCell);
    }

    private void Reach(HexMapCellConfig cell)
    {
        // A cell can be reached from several neighbours or over a bridge; the first time counts,
        // which also ends loops in the map.
        if (!m_known.Add(cell))
            return;
        m_cells.Add(cell);
        m_result.animationSteps.Add(new() { cellToUnlock = cell });
    }
}
