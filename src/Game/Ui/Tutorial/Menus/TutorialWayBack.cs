using System.Collections;

namespace Mirelo;

/// <summary>
/// Is no stage itself: a match that couldn't begin, or a developer, has brought the player to the menu while the next stage waits
/// on another screen. A hand points at the way there, and all else stays free.
/// </summary>
public class TutorialWayBack : BaseTutorialProcessor
{
    public override void BootTutorial() => StartScript(PointThere());

    /// <summary>The stage itself begins on its own screen.</summary>
    protected override void ReportStart() { }

    private IEnumerator PointThere()
    {
        ActivateHandTarget(settings?.processorType switch
        {
            ProcessorType.Gameplay => "GoToPlay",
            ProcessorType.GubPassScreen => "GubPassSelect",
            ProcessorType.ShopScreen => "ShopSelect",
            _ => "GubSelect",
        });
        yield break;
    }
}
