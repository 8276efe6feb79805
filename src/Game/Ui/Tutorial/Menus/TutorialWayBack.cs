using System.Collections;

namespace Mirelo;

/// <summary>
/// Is no stage itself: a match that couldn't begin, or a developer, has brought the player to the menu while the next stage waits
/// on another screen. It leads there.
/// </summary>
public class TutorialWayBack : BaseTutorialMenuProcessor
{
    protected override IEnumerator StartTutorial()
    {
        yield return WaitForMap();
        LeadTo(settings?.processorType switch
        {
            ProcessorType.Gameplay => "GoToPlay",
            ProcessorType.GubPassScreen => "GubPassSelect",
            ProcessorType.ShopScreen => "ShopSelect",
            _ => "GubSelect",
        });
    }
}
