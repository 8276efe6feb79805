/*
 * Shows or hides the guard of a bridge by the player's progress and plays its two reactions,
 * leaving and refusing. Initialize picks the resting state from config, called from outside or by
 * OnStart if that hasn't happened yet. The two Show methods start coroutines that clear the
 * inherited m_transitionRoutine once their clip is over.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Guards a closed bridge. Its template is named after <see cref="monsterId"/>.</summary>
public class HexMapBridgeMonster : HexMapAnimationBehaviour
{
    public string monsterId = "";
    public Button button = null!;
    public MapTouch m_mapTouch = null!;
    public Clip m_clipIdle = null!;
    public Clip m_clipLockedToUnlocked = null!;
    public Clip m_clipCantBeUnlocked = null!;

    /// <summary>Set by the bridge.</summary>
    public HexMapBridgeConfig? config;

    private bool m_isInitialized;

    public bool WasDragged => m_mapTouch.WasDragged;

    public void Initialize()
    {
        // Without a config the flag stays false, so a later call can still do the work.
        if (config == null)
            return;
        if (HexMapProgress.IsBridgeUnlocked(config.positionFrom, config.positionTo))
            SetToUnlockedState();
        else
            SetToLockedState();
        m_isInitialized = true;
    }

    public void SetToLockedState()
    {
        Object.SetActive(true);
        PlayStaticAnimation(m_clipIdle);
    }

    public void SetToUnlockedState()
    {
        StopAnimation();
        Object.SetActive(false);
    }

    public Routine? ShowLockedToUnlockedAnimation() => StartTransitionRoutine(Leave());

    public Routine? ShowCantBeUnlockedAnimation() => StartTransitionRoutine(Refuse());

    protected override void OnStart()
    {
        if (!m_isInitialized)
            Initialize();
    }

    private IEnumerator Leave()
    {
        yield return PlayAnimationAndWait(m_clipLockedToUnlocked);
        m_transitionRoutine = null;
    }

    private IEnumerator Refuse()
    {
        yield return PlayAnimationAndWait(m_clipCantBeUnlocked);
        // Unlike in Leave, the guard stays after the clip, so it goes back to its idle one.
        PlayAnimation(m_clipIdle);
        m_transitionRoutine = null;
    }
}
