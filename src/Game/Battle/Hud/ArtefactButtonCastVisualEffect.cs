/*
 * Restarts a clip at each press of the button and switches its own object on for it, starting out
 * switched off.
 */
namespace Mirelo;

/// <summary>A flash on the button; hidden while it doesn't play.</summary>
public class ArtefactButtonCastVisualEffect : Component
{
    public ClipPlayer m_animationComponent = null!;
    public Clip m_animationClip = null!;

    public void PlayOnPointerDown() => PlayAnimation(m_animationClip);

    public void PlayAnimation(Clip clip)
    {
        // Stops a flash that still runs. Activating must come after it, since stopping hides the
        // object.
        StopAnimation();
        Object.SetActive(true);
        m_animationComponent.Play(clip);
    }

    public void StopAnimation()
    {
        Object.SetActive(false);
        m_animationComponent.Stop();
    }

    protected override void OnCreated() => Object.SetActive(false);
}
