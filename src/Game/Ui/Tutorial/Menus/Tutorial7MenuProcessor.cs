using System.Collections;

namespace Mirelo;

/// <summary>The second mission, and to the season pass again.</summary>
public class Tutorial7MenuProcessor : BaseTutorialMenuProcessor
{
    protected override IEnumerator StartTutorial()
    {
        yield return WaitForMap();
        yield return MissionStep(1);
        yield return GubPassStep();
    }
}
