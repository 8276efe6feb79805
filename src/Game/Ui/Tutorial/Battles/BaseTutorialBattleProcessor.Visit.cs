using System.Collections;

namespace Mirelo;

// The camera visits an enemy and comes back, while the display waits outside.
public partial class BaseTutorialBattleProcessor
{
    protected IEnumerator VisitEnemy(string before, string there, Func<Gub, IEnumerator>? watchEnemy, string back, Func<Gub, IEnumerator>? watchOwn)
    {
        if (Game.HumanPlayer?.FirstGub is not { } own || Game.GetPlayerManager(1)?.FirstGub is not { } enemy)
            yield break;
        own.GetVisual.StopAnimating();
        enemy.GetVisual.StopAnimating();
        var display = GUIManager.instance!;
        // It comes in the match's second frame. Nobody has seen it yet, so nobody needs to see it leave.
        display.m_slidingParts.Alpha = 0;
        yield return Wait.Until(() => display.IsShown);
        display.HideUI();
        CameraLock(true);
        yield return Wait.Seconds(GetStepDelay(before));
        yield return Look(enemy, there, watchEnemy);
        yield return Look(own, back, watchOwn);
        display.m_slidingParts.Alpha = 1;
        display.ShowUI();
        CameraLock(false);
        own.OrNull()?.GetVisual.StartAnimating();
        enemy.OrNull()?.GetVisual.StartAnimating();
    }

    private IEnumerator Look(Gub gub, string delay, Func<Gub, IEnumerator>? watch)
    {
        if (gub.IsAlive())
            CameraControllerGame.Instance!.AnimateToX(gub.XCoord, useCurve: true);
        yield return Wait.Seconds(GetStepDelay(delay));
        if (watch != null)
            yield return watch(gub);
    }
}
