/*
 * Leads the player to the next reward on the hex map and holds the stage until it is both recorded
 * and collected. Without a map or a reward the stage still completes.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Behind the bridge lies a present. The next stage follows on the same screen.</summary>
public class Tutorial9MenuHexRewardProcessor : BaseTutorialMenuProcessor
{
    private bool m_isCollected;

    protected override IEnumerator StartTutorial()
    {
        yield return Wait.EndOfFrame;
        if (HexMapSettings.IsEnabled && Map is { } map)
            yield return RewardStep(map);
        EventManager.Instance.Raise(new CheckNextTutorialStepOnStageSelection());
        Complete();
    }

    private IEnumerator RewardStep(HexMap map)
    {
        yield return Wait.Seconds(GetStepDelay("ShowProgressTooltip"));
        yield return WaitForMap();
        HexMapCell? cell = null;
        map.MoveToNextReward(found => cell = found);
        if (cell == null)
            yield break;
        // Listening starts before the cell is selected or pointed at, so a collection that comes
        // early isn't missed.
        this.HearAlways<OnHexMapRewardCollected>(_ => m_isCollected = true);
        // Kept apart from the cell, so the wait below can read the progress even when the cell is
        // gone.
        var place = cell.config!.position;
        yield return LookAt(cell.Object.Position);
        // Selected already, it gives its present with the first press.
        if (!cell.IsSelected)
            cell.Select();
        PointAt(() => cell.OrNull()?.Object, "ProgressTooltipHex", "RewardClaim");
        LeadTo("RewardClaim", "ProgressTooltipHex");
        while (!HexMapProgress.GetCellData(place).wasRewardReceived)
            yield return null;
        StopLeading();
        // The record ends the leading; the stage goes on only after the event too.
        while (!m_isCollected)
            yield return null;
    }
}
