/*
 * Picks one of three looks for a bridge's sign: hidden once the bridge is unlocked, ready when the
 * progress says it should be, and locked otherwise. Initialize asks HexMapProgress with the
 * positions from config, and OnStart calls it only if that hasn't been done. The two animations
 * share PlayOnce, which clears the inherited m_transitionRoutine at its end.
 */
using System.Collections;

namespace Mirelo;

/// <summary>The sign at a bridge: the trophies it asks for, and why it doesn't open.</summary>
public class HexMapBridgeTrophies : HexMapAnimationBehaviour
{
    public MapTouch m_mapTouch = null!;
    public Label m_trophiesCountText = null!;
    public Label m_messageText = null!;
    public Clip m_clipLocked = null!;
    public Clip m_clipLockedToUnlocked = null!;
    public Clip m_clipCantBeUnlocked = null!;
    public Clip m_clipReadyToBeUnlocked = null!;

    /// <summary>Set by the bridge.</summary>
    public HexMapBridgeConfig? config;

    private bool m_isInitialized;

    public void Initialize()
    {
        if (config == null)
            return;
        // Readiness is asked only for a bridge that isn't unlocked yet, so an opened one hides its
        // sign whatever the second check would say.
        if (HexMapProgress.IsBridgeUnlocked(config.positionFrom, config.positionTo))
            SetToUnlockedState();
        else if (HexMapProgress.ShouldBridgeBeUnlocked(config.from!.position, config.to!.position))
            SetToUnlockReadyState();
        else
            SetToLockedState();
        m_trophiesCountText.Text = $"<sprite=2> {config.trophiesCost}";
        m_isInitialized = true;
    }

    public void SetToLockedState() => Show(m_clipLocked);

    public void SetToUnlockReadyState() => Show(m_clipReadyToBeUnlocked);

    public void SetToUnlockedState()
    {
        StopAnimation();
        Object.SetActive(false);
    }

    public void SetMessageText(string text) => m_messageText.Text = text;

    public Routine? ShowLockedToUnlockedAnimation() => StartTransitionRoutine(PlayOnce(m_clipLockedToUnlocked));

    public Routine? ShowCantBeUnlockedAnimation() => StartTransitionRoutine(PlayOnce(m_clipCantBeUnlocked));

    protected override void OnStart()
    {
        if (!m_isInitialized)
            Initialize();
    }

    private void Show(Clip clip)
    {
        // SetToUnlockedState may have switched the object off, so it is activated before the clip
        // starts.
        Object.SetActive(true);
        PlayStaticAnimation(clip);
    }

    private IEnumerator PlayOnce(Clip clip)
    {
        yield return PlayAnimationAndWait(clip);
        m_transitionRoutine = null;
    }
}
