/*
 * Turns messages about progress into changes of the views. Each handler finds the view through the
 * tables of the map, and a cell or bridge without a view at the moment is passed over. Handlers
 * that delete or update also rebuild these tables, because views may have gone or come.
 */
namespace Mirelo;

// What the map hears of the player's progress.
public partial class HexMap
{
    protected override void OnEnabled()
    {
        this.Hear<OnHexMapCellDeleted>(OnCellDeleted);
        this.Hear<OnHexMapBridgeDeleted>(OnBridgeDeleted);
        this.Hear<OnHexMapSelectedCellChanged>(OnSelectedCellChanged);
        this.Hear<OnHexMapUpdated>(OnUpdated);
        this.Hear<NeedToShowHexMigration>(OnNeedToShowMigration);
    }

    private void OnUpdated(OnHexMapUpdated message)
    {
        // The lookups below read the tables that this rebuilds, so it has to come first.
        RecalculateCachedData();
        UpdateCameraLimits();
        if (message.forceUpdateAll)
        {
            foreach (var cell in CellsByPosition.Values)
                cell.Initialize(disableButton: false);
            foreach (var bridge in BridgesByConfig.Values)
                bridge.Initialize(disableButton: false);
        }
        if (message.forceUpdateSelected)
        {
            ViewOf(message.cell)?.Initialize(disableButton: false);
            if (message.bridge != null)
                BridgesByConfig.GetValueOrDefault(message.bridge)?.Initialize(disableButton: false);
        }
        SortHexCells();
        // Comes last, so that the replay starts from views that are already initialized and
        // sorted.
        PlayAutoSelectionAnimation();
    }

    private void OnSelectedCellChanged(OnHexMapSelectedCellChanged message)
    {
        // Becomes null when the new cell has no view yet.
        SelectedCell = ViewOf(message.to);
        SortHexCells();
        ViewOf(message.from)?.PlayDeselectedTransition();
        ViewOf(message.to)?.PlaySelectedTransition();
        // The way of the camera needs only the position in the configuration, so it also goes to a
        // cell that has no view.
        if (message.to != null)
            Eye?.AnimateToCell(message.to.position, useAnimationCurve: true);
    }

    private void OnCellDeleted(OnHexMapCellDeleted message)
    {
        Remove(ViewOf(message.cell));
        RecalculateCachedData();
    }

    private void OnBridgeDeleted(OnHexMapBridgeDeleted message)
    {
        // A dictionary throws on a null key, hence the test before the lookup.
        Remove(message.bridge == null ? null : BridgesByConfig.GetValueOrDefault(message.bridge));
        RecalculateCachedData();
    }

    private void OnNeedToShowMigration(NeedToShowHexMigration message) =>
        m_hexMapAutoSelectionController.PlayMigration(message.steps, message.newCellToSelect);

    private HexMapCell? ViewOf(HexMapCellConfig? cell) => cell == null ? null : CellsByConfig.GetValueOrDefault(cell);

    /// <summary>Not back to its pool.</summary>
    private static void Remove(Component? view)
    {
        // Null is allowed and does nothing, as for a deleted cell that had no view.
        view?.Object.SetActive(false);
        view?.Object.Destroy();
    }
}
