/*
 * Switches the bridge's button, dots, trophy sign and guard between three resting states, and
 * plays the transitions for opening and refusing. The SetTo methods stop a running animation and
 * then set the parts at once. The Show methods start a routine that begins from the locked state
 * and clears m_transitionRoutine as its last step.
 */
using System.Collections;
using static QModules.Localization.Localization;

namespace Mirelo;

// How a bridge looks, opens, and refuses to open.
public partial class HexMapBridge
{
    /// <summary>The guard refuses for so long before the sign's message goes.</summary>
    private const float MessageTime = 0.75f;

    public void SetToLockedState()
    {
        StopAnimation();
        m_button?.Object.SetActive(true);
        m_dots.ForEach(dot => dot.SetToLockedState());
        m_trophies.SetToLockedState();
        m_monster?.SetToLockedState();
    }

    /// <summary>
    /// Differs from the locked state in the sign alone: dots and guard stay as they are until the
    /// player presses.
    /// </summary>
    public void SetToReadyToUnlockState()
    {
        StopAnimation();
        m_button?.Object.SetActive(true);
        m_dots.ForEach(dot => dot.SetToLockedState());
        m_trophies.SetToUnlockReadyState();
        m_monster?.SetToLockedState();
    }

    public void SetToUnlockedState()
    {
        StopAnimation();
        m_button?.Object.SetActive(false);
        m_dots.ForEach(dot => dot.SetToUnlockedState());
        m_trophies.SetToUnlockedState();
        m_monster?.SetToUnlockedState();
    }

    public Routine? ShowLockedToUnlockedAnimation()
    {
        // Both ends are read when the call is made, not when the dots begin to light after the
        // sign and the guard.
        var lightFrom = IsEndReached(config!.positionFrom);
        var lightTo = IsEndReached(config.positionTo);
        return StartTransitionRoutine(Unlock(lightFrom, lightTo));
    }

    public Routine? ShowCantBeUnlockedAnimation() => StartTransitionRoutine(Refuse("MRL_STR_REACH_THE_BRIDGE"));

    public Routine? ShowNotEnoughTrophiesAnimation() => StartTransitionRoutine(Refuse("MRL_STR_NOT_ENOUGH_TROPHIES"));

    /// <summary>
    /// Looser than the rule for opening: a completed cell counts even while its prize is waiting.
    /// </summary>
    private static bool IsEndReached(GridPosition position) =>
        HexMapProgress.GetCellData(position) is { isCompleted: true } or { wasRewardReceived: true };

    private IEnumerator Refuse(string message)
    {
        SetToLockedState();
        // The message stands above the guard, where the view may end.
        CameraControllerHexMap.Instance?.AnimateTo(GetCenterPosition(), useCurve: true);
        m_trophies.SetMessageText(GetTranslation(message));
        // The sign starts first and plays on while the guard follows 0.75 seconds later; the
        // routine ends when both are done.
        var sign = m_trophies.ShowCantBeUnlockedAnimation();
        yield return Wait.Seconds(MessageTime);
        yield return WaitFor(m_monster?.ShowCantBeUnlockedAnimation());
        yield return WaitFor(sign);
        m_transitionRoutine = null;
    }

    /// <summary>The dots light up one after another from each end that the player has reached.</summary>
    private IEnumerator Unlock(bool lightFrom, bool lightTo)
    {
        SetToLockedState();
        yield return WaitFor(m_trophies.ShowLockedToUnlockedAnimation());
        yield return WaitFor(m_monster?.ShowLockedToUnlockedAnimation());
        if (!lightFrom && !lightTo)
        {
            Log.Error("Both directions are ignored! Error!");
            // With neither end lit, first and last would never move and the loop below would not
            // end.
            lightTo = true;
        }
        var (first, last) = (0, m_dots.Count - 1);
        // With four dots and both ends reached, 0 and 3 light up together, then 1 and 2. From one
        // end alone it takes four rounds.
        while (first <= last)
        {
            if (lightFrom)
                m_dots[first++].PlayLockedToUnlockedAnimation();
            if (lightTo)
                m_dots[last--].PlayLockedToUnlockedAnimation();
            yield return Wait.Seconds(m_dotAnimationDelay);
        }
        m_button?.Object.SetActive(false);
        m_transitionRoutine = null;
    }
}
