using System.Collections;

namespace Mirelo;

/// <summary>The trophies open a bridge to the next island. Then the third mission, and to the season pass.</summary>
public class Tutorial9MenuProcessor : BaseTutorialMenuProcessor
{
    /// <summary>Where worlds lie in a row, this one has to be open before the stage goes on.</summary>
    public int m_worldUnlockRequiredIndex = 1;

    protected override IEnumerator StartTutorial()
    {
        BlockUI();
        DeactivateAllAttentionItems();
        LockMapCamera();
        if (!HexMapSettings.IsEnabled)
            yield return WaitForWorld();
        SetDarkOverlayAlpha(0);
        yield return Wait.Seconds(GetStepDelay("ShowProgressTooltip"));
        if (HexMapSettings.IsEnabled && Map is { } map)
            yield return TrophiesStep(map);
        else
            yield return PresentProgress();
        yield return MissionStep(2);
        yield return GubPassStep();
    }

    private IEnumerator WaitForWorld()
    {
        Scenes.FindComponent<Carousel>()?.Enabled = false;
        SetDarkOverlayAlpha(1);
        while (!MetagameInfo.Instance.PlayerProgress.IsWorldIntroduced(m_worldUnlockRequiredIndex))
            yield return null;
    }

    private IEnumerator TrophiesStep(HexMap map)
    {
        yield return WaitForMap();
        HexMapBridge? bridge = null;
        map.MoveToNextBridge(found => bridge = found);
        if (bridge != null)
            yield return OpenBridge(map, bridge);
    }

    private IEnumerator OpenBridge(HexMap map, HexMapBridge bridge)
    {
        yield return PresentOnMap(bridge.GetCenterPosition(), () => bridge.OrNull()?.GetButton()?.Object);
        PointAt(() => bridge.OrNull()?.GetButton()?.Object, "UnlockBridge");
        LetPress(bridge, "UnlockBridge");
        yield return WaitForEvent<OnHexMapBridgeUnlocked>();
        DeactivateAllAttentionItems();
        ClearHand();
        yield return DarkOverlayFadeOut();
        // The island behind it is announced at the end of the map's show.
        while (map.IsAnimating || HexMapProgress.NeedToShowIslandUnlockedPopup() || Scenes.FindComponent<WorldUnlockedPopup>() != null)
            yield return null;
    }
}
