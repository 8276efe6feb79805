using System.Collections;

namespace Mirelo;

/// <summary>The first visit of the main menu: the map, the first mission, the way to the season pass.</summary>
public class Tutorial3MenuProcessor : BaseTutorialMenuProcessor
{
    public Template<TutorialPopup> m_welcomeMenuPopup = null!;

    /// <summary>Holds the map's news back until the player has been welcomed.</summary>
    public HexMapManualAutoSelectionComponent m_hexMapManualAutoSelectionComponent = null!;

    protected override IEnumerator StartTutorial()
    {
        yield return LaunchPopupAndWaitForClosing(m_welcomeMenuPopup);
        yield return Wait.EndOfFrame;
        if (HexMapSettings.IsEnabled && Map is { } map)
            yield return HexMapStageProgresion(map);
        else
            yield return Present("ProgressMask", "ProgressTooltip");
        yield return MissionStep(0);
        yield return GubPassStep();
    }

    /// <summary>The map shows what the battles have opened, and then where the next one takes place.</summary>
    private IEnumerator HexMapStageProgresion(HexMap map)
    {
        m_hexMapManualAutoSelectionComponent.PlayHexMapAutoSelection();
        // It may have nothing to show, for instance after a restart.
        yield return WaitForMap();
        if (map.SelectedCell is not { } cell)
            yield break;
        yield return LookAt(cell.Object.Position);
        PointAt(() => map.SelectedCell.OrNull()?.Object, "ProgressMaskHex", "ProgressTooltipHex");
        yield return Present("ProgressMaskHex", "ProgressTooltipHex");
    }
}
