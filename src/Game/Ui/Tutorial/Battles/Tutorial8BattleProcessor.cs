/*
 * Points out the first Gub of two enemies with a tooltip each, then clears both away after a
 * delay, while all spells are allowed from the start.
 */
using System.Collections;

namespace Mirelo;

/// <summary>The fourth battle is the first against two enemies at once.</summary>
public class Tutorial8BattleProcessor : BaseTutorialBattleProcessor
{
    public override void BootTutorial()
    {
        DeactivateAllAttentionItems();
        EnableAllSpells();
        StartScript(StartTutorial());
    }

    private IEnumerator StartTutorial()
    {
        yield return WaitForGameStart();
        PointAt(() => FirstGubOfEnemy(0), "GubEnemyTooltip1");
        PointAt(() => FirstGubOfEnemy(1), "GubEnemyTooltip2");
        // The late frame's FollowTargets gets its turn with the new targets before the tooltips
        // appear.
        yield return Wait.EndOfFrame;
        ActivateAndAnimateItem("GubEnemyTooltip1");
        ActivateAndAnimateItem("GubEnemyTooltip2");
        yield return Wait.Seconds(GetStepDelay("OnEnemyTooltip"));
        yield return DarkOverlayFadeOut();
        DeactivateAllAttentionItems();
    }

    /// <summary>
    /// With a single enemy, index 1 gives null instead of an exception.
    /// </summary>
    private static SceneObject? FirstGubOfEnemy(int index) => Game.GetEnemyList().ElementAtOrDefault(index)?.FirstGub?.Object;
}
