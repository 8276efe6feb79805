using System.Collections;

namespace Mirelo;

/// <summary>Behind the bridge lies a present. The next stage follows on the same screen.</summary>
public class Tutorial9MenuHexRewardProcessor : BaseTutorialMenuProcessor
{
    protected override IEnumerator StartTutorial()
    {
        BlockUI();
        DeactivateAllAttentionItems();
        yield return Wait.EndOfFrame;
        if (HexMapSettings.IsEnabled && Map is { } map)
            yield return RewardStep(map);
        EventManager.Instance.Raise(new CheckNextTutorialStepOnStageSelection());
        Complete();
    }

    private IEnumerator RewardStep(HexMap map)
    {
        LockMapCamera();
        SetDarkOverlayAlpha(0);
        yield return Wait.Seconds(GetStepDelay("ShowProgressTooltip"));
        yield return WaitForMap();
        HexMapCell? cell = null;
        map.MoveToNextReward(found => cell = found);
        if (cell == null)
            yield break;
        yield return PresentOnMap(cell.Object.Position, () => cell.OrNull()?.Object);
        DeactivateAttentionItem("ProgressTooltipHex");
        // Selected already, it gives its present with the first press.
        if (map.SelectedCell != cell)
            cell.OnPressed();
        PointAt(() => cell.OrNull()?.Object, "RewardClaim");
        LetPress(cell, "RewardClaim");
        yield return WaitForEvent<OnHexMapRewardCollectionStarted>();
        ClearHand();
        DeactivateAllAttentionItems();
        Run(DarkOverlayFadeOut());
        yield return WaitForEvent<OnHexMapRewardCollected>();
    }
}
