/*
 * Turns the record's lists into a sequence on the map. Replay first lets ShowAsBefore put the
 * views back to their earlier states, waits until the map can be seen, then runs wins, collected
 * prizes, bridges and opened cells through ForEach, which empties the lists. After that the
 * selection moves on, and Finish saves the progress and unlocks the input. Waits on presentations
 * go through UntilSeen, so that Hurry can cut them short at any point. A position or bridge
 * without a view is passed over.
 */
using System.Collections;

namespace Mirelo;

// The lists may grow while this waits, so every step takes what comes first at that moment.
public sealed partial class HexMapAutoSelectionController
{
    private IEnumerator Replay()
    {
        LockHexMapInput(true);
        var record = Record;
        // Done before the first wait, so that the new states don't show before their animations.
        var (deselects, newCell, newBattle) = ShowAsBefore(record);
        if (HasNews(record))
            yield return UntilThePlayerSeesTheMap();
        // A selected cell that was just won is left out, as ShowWon deselects it after its win
        // animation.
        if (deselects && !record.cellsJustWon.Contains(record.lastSelectedCell))
            ViewAt(record.lastSelectedCell)?.PlayDeselectedTransition();

        yield return ForEach(record.cellsJustWon, position => ShowWon(position, deselects));
        yield return ForEach(record.cellsJustCollectedRewards, position => ShowCollected(position, deselects));
        yield return ForEach(record.bridgesJustUnlocked, ShowBridge);
        yield return ForEach(record.cellsJustUnlocked, position => ShowUnlocked(position, newCell));
        // With deselects but no new cell, Select gets null and plays the selection of the current
        // cell again. m_isHurried is read only now, so a hurry during the lists still counts.
        if (deselects || newCell != null)
            yield return Select(m_isHurried ? newBattle ?? newCell : newCell);
        else if (HexMapProgress.IsLeftOnACollectedPrize)
            yield return BackToTheBattle();
        if (m_isHurried)
            ShowAsItIs();
        Finish();
    }

    /// <summary>What plays goes on, but a hurried replay doesn't wait for it.</summary>
    private Wait UntilSeen(Routine? presentation) => Wait.Until(() => m_isHurried || presentation is not { IsRunning: true });

    /// <summary>A hurried replay cuts its presentations off.</summary>
    private void ShowAsItIs()
    {
        foreach (var cell in views.CellsByPosition.Values)
            cell.Initialize(disableButton: false);
        foreach (var bridge in views.BridgesById.Values)
            bridge.Initialize(disableButton: false);
    }

    private static bool HasNews(HexMapProgressData record) =>
        record.cellsJustWon.Count + record.cellsJustCollectedRewards.Count + record.bridgesJustUnlocked.Count + record.cellsJustUnlocked.Count > 0;

    /// <summary>The loading picture still hangs over a new menu, and popups may open on it. The tutorial's own ones belong to what is shown.</summary>
    private static IEnumerator UntilThePlayerSeesTheMap()
    {
        // Waits at least one frame, even when nothing covers the map.
        do
        {
            yield return null;
        }
        while (LoadingController.Instance.IsCurtainDown
            || (MetagameInfo.Instance.TutorialStagesFinished && Eye.m_stageSelectionPopupsHandler is { IsAnyPopupVisible: true }));
    }

    /// <returns>Whether the selection goes elsewhere, the cell that opened last, and for who can't wait the last one with a battle.</returns>
    private (bool Deselects, GridPosition? NewCell, GridPosition? NewBattle) ShowAsBefore(HexMapProgressData record)
    {
        // The three loops depend on their order: a cell that was opened and also won is first set
        // to locked, then overwritten by its state before the win.
        var deselects = false;
        GridPosition? newCell = null;
        GridPosition? newBattle = null;
        foreach (var position in record.cellsJustUnlocked)
        {
            if (ViewAt(position) is not { } cell)
                continue;
            // Later entries overwrite earlier ones. If A and B have opened and only A can be
            // played, newCell is B and newBattle is A.
            cell.SetToLockedState();
            (deselects, newCell) = (true, position);
            if (HexMapProgress.CanPlayCell(position))
                newBattle = position;
        }
        foreach (var position in record.cellsJustWon)
        {
            if (ViewAt(position) is not { } cell)
                continue;
            if (position == record.lastSelectedCell)
            {
                ShowSelectedBeforeWin(cell);
            }
            else
            {
                cell.SetToBattleUnlockedState();
                deselects = true;
            }
            // The progress already counts the new win: with 3 battles won the cell shows 2 until
            // ShowWon plays the third.
            cell.SetBattleProgress(HexMapProgress.GetCellData(position).battlesWon - 1);
            EnableAdjacentBridges(cell.config!);
            // The win is shown instead of the opening, so ShowUnlocked must not play for this cell
            // as well.
            record.cellsJustUnlocked.Remove(position);
        }
        foreach (var position in record.cellsJustCollectedRewards)
        {
            if (ViewAt(position) is not { } cell)
                continue;
            if (cell.config!.contentType == HexMapCellContentType.Reward)
            {
                cell.SetToRewardUnlockedState();
                // A prize collected on the selected cell itself leaves the selection where it is.
                deselects |= position != record.lastSelectedCell;
            }
            else if (position == record.lastSelectedCell)
            {
                cell.SetToBattleSelectedState();
            }
            EnableAdjacentBridges(cell.config);
            record.cellsJustUnlocked.Remove(position);
        }
        foreach (var id in record.bridgesJustUnlocked)
            views.BridgesById.GetValueOrDefault(id)?.SetToLockedState();
        return (deselects, newCell, newBattle);
    }

    private static void ShowSelectedBeforeWin(HexMapCell cell)
    {
        // With 3 battles to complete, a fourth win finds the cell completed before, while the
        // third is the one that completes it and still shows the plain battle.
        if (WasCompletedBefore(cell))
            cell.SetToAppropriateSelectedState();
        else
            cell.SetToBattleSelectedState();
    }

    /// <summary>Then a win changes nothing on it: it keeps its tick, or the prize that waits.</summary>
    private static bool WasCompletedBefore(HexMapCell cell) => HexMapProgress.GetCellData(cell.config!.position).battlesWon > cell.config.battlesToComplete;

    private IEnumerator ShowWon(GridPosition position, bool deselects)
    {
        if (ViewAt(position) is not { } cell)
            yield break;
        yield return MoveTo(cell.config!);
        yield return UntilSeen(cell.PlayOneBattleWonAnimation());
        // The prize is announced only with the win that completes the cell; later wins skip this.
        if (!WasCompletedBefore(cell) && cell.IsPrizeWaiting)
            yield return UntilSeen(cell.PlaySelectedBattleRewardReadyAnimation());
        // Not waited for: the next change may start while the cell still fades back.
        if (deselects)
            cell.PlayDeselectedTransition();
    }

    private IEnumerator ShowCollected(GridPosition position, bool deselects)
    {
        if (ViewAt(position) is not { } cell)
            yield break;
        yield return UntilSeen(cell.PlayRewardCollectedTransition());
        // Only battle cells go back to a deselected look here; a prize cell keeps what its
        // collecting transition leaves.
        if (deselects && cell.config!.contentType == HexMapCellContentType.Battle)
            cell.PlayDeselectedTransition();
    }

    private IEnumerator ShowBridge(string id)
    {
        if (views.BridgesById.GetValueOrDefault(id) is not { } bridge)
            yield break;
        // The event must come between the camera's arrival and the unlocking. When hurried, the
        // wait ends early and the event is raised all the same.
        yield return UntilSeen(processor.StartCoroutine(Eye.AnimateToAndWait(bridge.GetCenterPosition(), useAnimationCurve: true, -1)));
        EventManager.Instance.Raise(new OnHexMapBridgeCentered { bridgeId = id });
        yield return UntilSeen(bridge.ShowLockedToUnlockedAnimation());
    }

    private IEnumerator ShowUnlocked(GridPosition position, GridPosition? newCell)
    {
        // One that the player has pressed meanwhile is no news.
        if (!HexMapProgress.GetCellData(position).justUnlocked || ViewAt(position) is not { } view)
            yield break;
        var cell = view.config!;
        yield return MoveTo(cell);
        yield return UntilSeen(view.PlayLockedToUnlockedTransition());
        // The new cell is left out because Select tells the island of the cell it selects, after
        // the selection has played.
        if (position != newCell)
            TellIsland(cell);
        // Only prize cells are reported to analytics; the code below relies on their reward being
        // set.
        if (cell.contentType != HexMapCellContentType.Reward)
            yield break;
        var bundle = cell.reward!.GetAnalyticsBundle();
        AnalyticsController.Instance.OnIslandRewardUnlocked(cell.islandId, HexMapCell.GetHexId(cell), bundle.rewardName, bundle.amount);
    }

    private IEnumerator Select(GridPosition? newCell)
    {
        // Null, or the cell that is selected already, changes no progress and raises no event, but
        // the transition below still plays.
        if (newCell is { } position && position != Record.lastSelectedCell)
        {
            HexMapProgress.SelectCell(position);
            EventManager.Instance.Raise(new OnHexMapUpdatePlayButtonSelectedCellChanged());
        }
        // Read again on purpose: SelectCell may just have changed which cell this is.
        if (ViewAt(Record.lastSelectedCell) is not { } view)
            yield break;
        views.SelectedCell = view;
        yield return MoveTo(view.config!);
        yield return UntilSeen(view.PlaySelectedTransition());
        TellIsland(view.config!);
    }

    /// <summary>
    /// A collected prize has nothing more to offer and keeps the play button off. The camera stays, as the way on may be here.
    /// </summary>
    private IEnumerator BackToTheBattle()
    {
        // Must come before the reset, which changes the last selected cell; afterwards the same
        // expression finds the battle to return to.
        ViewAt(Record.lastSelectedCell)?.PlayDeselectedTransition();
        HexMapProgress.ResetLastSelectedCellToPlayable();
        EventManager.Instance.Raise(new OnHexMapUpdatePlayButtonSelectedCellChanged());
        if (ViewAt(Record.lastSelectedCell) is not { } view)
            yield break;
        views.SelectedCell = view;
        yield return UntilSeen(view.PlaySelectedTransition());
    }

    private static IEnumerator ForEach<T>(List<T> changes, Func<T, IEnumerator> show)
    {
        // A change is taken off only after it was shown, so one that is interrupted stays listed
        // for the next replay. Entries added during the wait are picked up by the same loop.
        while (changes.Count > 0)
        {
            var change = changes[0];
            yield return show(change);
            // Removed by value, not by index, as the list may have changed during the wait. This
            // happens even if show found no view, else the loop would not end.
            changes.Remove(change);
        }
    }

    private IEnumerator MoveTo(HexMapCellConfig cell)
    {
        // A hurried replay stops waiting but doesn't stop the camera, so the event may come before
        // the cell is really centred.
        yield return UntilSeen(processor.StartCoroutine(Eye.AnimateToCellAndWait(cell.position, useAnimationCurve: true, -1)));
        EventManager.Instance.Raise(new OnHexMapCellCentered { cell = cell });
    }

    private static void TellIsland(HexMapCellConfig cell)
    {
        if (HexMapProgress.NeedToShowPopupForIsland(cell.islandId))
            EventManager.Instance.Raise(new NeedToShowIslandUnlocked { islandId = cell.islandId });
    }

    /// <summary>
    /// Null when the cell has no view at present, which callers must expect.
    /// </summary>
    private HexMapCell? ViewAt(GridPosition position) => views.CellsByPosition.GetValueOrDefault(position);
}
