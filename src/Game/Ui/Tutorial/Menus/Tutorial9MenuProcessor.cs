using System.Collections;

namespace Mirelo;

/// <summary>The trophies open a bridge to the next island. Then the third mission, and to the season pass.</summary>
public class Tutorial9MenuProcessor : BaseTutorialMenuProcessor
{
    /// <summary>Where worlds lie in a row, this one is introduced before the stage goes on, if it is open.</summary>
    public int m_worldUnlockRequiredIndex = 1;

    protected override IEnumerator StartTutorial()
    {
        if (!HexMapSettings.IsEnabled)
            yield return WaitForWorld();
        yield return Wait.Seconds(GetStepDelay("ShowProgressTooltip"));
        if (HexMapSettings.IsEnabled && Map is { } map)
            yield return TrophiesStep(map);
        else
            yield return Present("ProgressMask", "ProgressTooltip");
        yield return MissionStep(2);
        yield return GubPassStep();
    }

    private IEnumerator WaitForWorld()
    {
        Scenes.FindComponent<Carousel>()?.EnableUserInput(false);
        Darken();
        var progress = MetagameInfo.Instance.PlayerProgress;
        // Nobody could open it while the stage holds the screen.
        while (progress.IsWorldUnlocked(m_worldUnlockRequiredIndex) && !progress.IsWorldIntroduced(m_worldUnlockRequiredIndex))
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
        yield return LookAt(bridge.GetCenterPosition());
        PointAt(() => bridge.OrNull()?.GuardOrArea, "ProgressTooltipHex", "UnlockBridge");
        LeadTo("UnlockBridge", "ProgressTooltipHex");
        // Its guard and its sign belong to it.
        ToggleUiObject(bridge.Object, true);
        while (bridge.IsAlive() && bridge.IsAvailableForUnlocking)
            yield return null;
        StopLeading();
        // The island behind it is announced at the end of the map's show.
        while (map.IsAnimating || HexMapProgress.NeedToShowIslandUnlockedPopup() || Scenes.FindComponent<WorldUnlockedPopup>() != null)
            yield return null;
    }
}
