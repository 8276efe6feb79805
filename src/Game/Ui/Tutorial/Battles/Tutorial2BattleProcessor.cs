/*
 * Plays a fixed sequence in which each step waits for the one before: the camera's visit to the
 * enemy, a popup, the cast of Grow, another popup and a tooltip on that spell's button. Spells
 * stay forbidden until the finger step, which allows Grow alone and afterwards all of them. The
 * battle's end, not the script's, completes the stage.
 */
using System.Collections;

namespace Mirelo;

/// <summary>The second battle: an enemy multiplies, one's own Gub gets angry, and learns to grow and to eat.</summary>
public class Tutorial2BattleProcessor : BaseTutorialBattleProcessor
{
    private const int EnemyChildren = 7;

    public Template<TutorialPopup> m_eatPopup = null!;
    public Template<TutorialPopup> m_winPopup = null!;

    public override void BootTutorial()
    {
        // Hidden until the script shows it as its last step.
        DeactivateAttentionItem("GrowSpell");
        PointAt(() => GUIManager.instance?.GetSpellButton(SpellID.Grow), "GrowSpell");
        StartScript(StartTutorial());
    }

    private IEnumerator StartTutorial()
    {
        DisableAllSpells();
        yield return WaitForGameStart();
        yield return VisitEnemy("OnPlayerFocus", "OnOpponentPan", WatchEnemy, "OnPlayerPan", GetAngry);
        yield return LaunchPopupAndWaitForClosing(m_eatPopup);
        yield return LaunchFingerAnimationAndWaitForSpellCasted(SpellID.Grow);
        yield return Wait.Seconds(GetStepDelay("AfterGrowSpell"));
        yield return LaunchPopupAndWaitForClosing(m_winPopup);
        ActivateAndAnimateItem("GrowSpell");
        yield return Wait.Seconds(GetStepDelay("OnGrowTooltip"));
        DeactivateAttentionItem("GrowSpell");
    }

    private IEnumerator WatchEnemy(Gub enemy)
    {
        for (var i = 0; i < EnemyChildren; i++)
        {
            // The enemy may be gone by now; then no child comes, but the ticks still pass, so the
            // visit lasts equally long.
            enemy.OrNull()?.CreateOffspring(triggeredBySpell: false);
            yield return Wait.Seconds(GetStepDelay("EnemyGrowTick"));
        }
        yield return Wait.Seconds(GetStepDelay("AfterEnemyGrow"));
    }

    private IEnumerator GetAngry(Gub own)
    {
        own.OrNull()?.GetVisual.PlayAnimation("unit_angry");
        yield return Wait.Seconds(GetStepDelay("OnPlayerAngry"));
    }
}
