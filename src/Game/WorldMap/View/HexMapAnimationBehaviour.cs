using System.Collections;

namespace Mirelo;

/// <summary>
/// Base of all animated things of the map. They show one clip at a time: as a standing pose, or as a transition, which is a
/// routine that others may wait for. Whatever is asked of a view last ends what ran before.
/// </summary>
public abstract class HexMapAnimationBehaviour : Component
{
    public ClipPlayer? m_animation;

    protected Routine? m_transitionRoutine;

    private bool m_canShortcutAnimation;

    /// <summary>Whether a transition runs.</summary>
    public bool IsAnimating => m_transitionRoutine != null;

    /// <summary>Clips call it at the moment from which nobody needs to wait for their rest.</summary>
    public void CanShortcutAnimation() => m_canShortcutAnimation = true;

    public void PlayAnimation(Clip clip)
    {
        if (!m_animation.IsAlive())
        {
            Log.Error("Animation component is not set!");
            return;
        }
        m_animation.Stop();
        m_animation.PlaysAutomatically = true;
        m_animation.DefaultClip = clip;
        m_animation.Play(clip);
    }

    /// <summary>The looks stay as they are.</summary>
    public void StopAnimation()
    {
        m_transitionRoutine?.Stop();
        m_transitionRoutine = null;
        if (!m_animation.IsAlive())
            return;
        m_animation.Stop();
        m_animation.PlaysAutomatically = false;
        m_animation.DefaultClip = null;
    }

    public void PlayStaticAnimation(Clip clip)
    {
        StopAnimation();
        PlayAnimation(clip);
    }

    public IEnumerator PlayAnimationAndWait(Clip clip)
    {
        m_canShortcutAnimation = false;
        PlayAnimation(clip);
        yield return Wait.EndOfFrame;
        for (var left = clip.Length; left > 0 && !m_canShortcutAnimation; left -= Time.Delta)
            yield return null;
    }

    /// <summary>Goes on at once when there is nothing to wait for.</summary>
    public static IEnumerator WaitFor(Routine? routine)
    {
        if (routine != null)
            yield return routine;
    }

    /// <summary>Null when it ended at once.</summary>
    protected Routine? StartTransitionRoutine(IEnumerator routine)
    {
        StopAnimation();
        return m_transitionRoutine = Run(routine);
    }
}
