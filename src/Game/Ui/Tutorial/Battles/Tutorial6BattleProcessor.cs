using System.Collections;

namespace Mirelo;

/// <summary>The third battle: a look at the enemy, and why one should grow before one multiplies.</summary>
public class Tutorial6BattleProcessor : BaseTutorialBattleProcessor
{
    public Template<TutorialPopup> m_impulsePopup = null!;

    public override void BootTutorial()
    {
        EnableAllSpells();
        StartScript(StartTutorial());
    }

    private IEnumerator StartTutorial()
    {
        yield return WaitForGameStart();
        yield return VisitEnemy("BeforePanToEnemy", "OnPanToEnemy", null, "OnPanToPlayer", null);
        yield return Wait.Seconds(GetStepDelay("BeforePopup"));
        yield return LaunchPopupAndWaitForClosing(m_impulsePopup);
        SetUIEnabled(true);
    }
}
