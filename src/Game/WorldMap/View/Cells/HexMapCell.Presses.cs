/*
 * Turns presses on a cell into a selection, a collected prize, a completed battle or the info
 * popup. OnPressed selects first, then branches by content type to PressPrize or PressBattle. Both
 * take the prize from HexMapProgress before CollectReward shows it, and report it as collected
 * only in the callback that follows.
 */
namespace Mirelo;

// The first press selects the cell, the next one does what there is to do in it.
public partial class HexMapCell
{
    public void OnPressed()
    {
        // A press that was part of dragging the map mustn't select or collect anything.
        if (m_mapTouch.WasDragged)
            return;
        if (!m_isSelected)
            Select();
        else if (IsBattle)
            PressBattle(Record);
        else
            PressPrize(Record);
    }

    public void OnInfoButtonPressed()
    {
        if (!m_mapTouch.WasDragged)
            OpenInfoPopup();
    }

    public void Select()
    {
        // Read before SelectCell replaces the selection, so that the event can name the cell being
        // left.
        var from = HexMapProgress.GetSelectedMapConfig();
        HexMapProgress.SelectCell(config!);
        Record.justUnlocked = false;
        EventManager.Instance.Raise(new OnHexMapSelectedCellChanged { from = from, to = config });
    }

    private void PressPrize(HexMapCellProgressData record)
    {
        if (record.wasRewardReceived || !record.isAvailable)
            return;
        // Until the prize has been shown, the view may serve another cell.
        var cell = config!;
        var prize = HexMapProgress.TakePrize(cell);
        EventManager.Instance.Announce(new OnHexMapRewardCollectionStarted());
        CollectReward(prize, () =>
        {
            TellCollected(cell, prize);
            var bundle = cell.reward!.GetAnalyticsBundle();
            AnalyticsController.Instance.OnIslandRewardCollected(cell.islandId, GetHexId(cell), bundle.rewardName, bundle.amount);
        });
    }

    private void PressBattle(HexMapCellProgressData record)
    {
        if (!record.isAvailable || record.wasRewardReceived)
            return;
        if (IsPrizeWaiting)
        {
            var cell = config!;
            var prize = HexMapProgress.TakePrize(cell);
            // The plate is hidden before the show starts, while the view still belongs to this
            // cell; the callback works with the saved cell and prize alone.
            m_smallRewardContainer.SetActive(false);
            CollectReward(prize, () => TellCollected(cell, prize));
        }
        else if (!record.isCompleted && HexMapProgress.ShouldCellBeCompleted(config!.position))
        {
            // Set before the map update and the event, so that both find the cell completed in the
            // record. A prize, if there is one, waits for another press.
            record.isCompleted = true;
            HexMapProgress.UpdateMapProgressAtCell(config.position, animated: true);
            EventManager.Instance.Raise(new OnHexMapUpdated { cell = config });
        }
        else
        {
            OpenInfoPopup();
        }
    }

    /// <summary>Whatever the prize holds is shown and given, all chests too.</summary>
    private void CollectReward(Reward? reward, Action onFinished)
    {
        // With nothing to show the callback runs at once, so the collected events are raised for a
        // null or empty prize too.
        if (reward == null || reward.IsEmpty())
        {
            onFinished();
            return;
        }
        // Resolve is run on a clone, not on the prize that the callbacks hand to TellCollected.
        var given = reward.Clone();
        given.Resolve(null);
        RewardManager.ShowAllRewards([given], onFinished, $"hex_prize_cell_{config!.position.x}_{config.position.y}");
    }

    private static void TellCollected(HexMapCellConfig cell, Reward? prize)
    {
        EventManager.Instance.Raise(new OnHexMapRewardCollected { reward = prize ?? new Reward() });
        EventManager.Instance.Raise(new OnHexMapUpdated { cell = cell });
    }

    /// <summary>The cell's name in the analytics.</summary>
    internal static string GetHexId(HexMapCellConfig cell) => $"{cell.islandId}_{cell.position.x}_{cell.position.y}";

    private void OpenInfoPopup() => EventManager.Instance.Raise(new OnHexMapCellInfo { cell = config });
}
