/*
 * Plays a migration as one coroutine: it locks input and menu, sends the camera from the first
 * opened cell to the one to select, and bounces the opened cells while the camera travels. The
 * selected cell comes last, with its own transition. BlockMenu and Finish then undo the two locks.
 */
using System.Collections;

namespace Mirelo;

// Shows what a migration to the hex map has opened, on the way to the cell where the player goes on.
public sealed partial class HexMapAutoSelectionController
{
    private IEnumerator ShowMigration(List<HexMapMigrationController.HexMigrationAnimationStep> steps, HexMapCellConfig? cellToSelect)
    {
        LockHexMapInput(true);
        BlockMenu(true);
        // Ten steps or fewer share one second, each further one adds a tenth: 4 steps take 0.25 s
        // each, 30 take 3 s in all, 0.1 s each. An empty list counts as one step, against division
        // by zero.
        var total = 1 + 0.1f * Math.Max(0, steps.Count - 10);
        var stepTime = total / Math.Max(1, steps.Count);
        var first = steps.Find(step => step.cellToUnlock != null)?.cellToUnlock;
        if (first != null && cellToSelect != null && first.position != cellToSelect.position)
        {
            Eye.PlaceAtCell(first.position);
            // Not waited for, so that the bounces play during the flight.
            processor.StartCoroutine(Eye.AnimateToCellAndWait(cellToSelect.position, useAnimationCurve: true, total));
        }
        var selected = cellToSelect == null ? null : ViewAt(cellToSelect.position);
        selected?.SetToAppropriateDeselectedState();
        foreach (var step in steps)
        {
            if (step.cellToUnlock is { } cell && cell != cellToSelect && ViewAt(cell.position) is { } view)
            {
                view.PlayMigrationBounce();
                yield return Wait.Seconds(stepTime);
            }
            if (step.bridgeToUnlock is { } bridge && views.BridgesById.ContainsKey(bridge.id))
                yield return Wait.Seconds(stepTime);
        }
        if (cellToSelect != null)
        {
            EventManager.Instance.Raise(new OnHexMapUpdatePlayButtonSelectedCellChanged());
            // Its view may have come only with the camera.
            yield return HexMapAnimationBehaviour.WaitFor(ViewAt(cellToSelect.position)?.PlaySelectedTransition());
        }
        // Finish gives back only the input, so the menu must be freed here.
        BlockMenu(false);
        Finish();
    }
}
