/*
 * Plays a fruit's landing once and its end in a burst. Being eaten and being destroyed look the
 * same and differ only in the event raised after the burst. Clear has to run before the fruit is
 * used again, as it takes the landing effect back and makes the sprite visible.
 */
using System.Collections;

namespace Mirelo;

/// <summary>A fruit's picture, its thud on the ground and its end in a burst of juice.</summary>
public class MacedoniaFruitVisual : Component
{
    private const float SecondsOfBurst = 1;

    public SpriteRenderer m_spriteRenderer = null!;
    public ClipPlayer m_animation = null!;
    public Clip m_landingClip = null!;

    /// <summary>Stays where the fruit first lands, and comes back when it is cleared.</summary>
    public SceneObject m_vfxLandingObject = null!;
    public ParticleSystem m_vfxLandingParticles = null!;
    public SceneObject m_vfxEatParticlesObject = null!;
    public ParticleSystem m_vfxEatParticles = null!;

    /// <summary>
    /// Set at the first landing and reset in Clear, so later bumps on the ground play nothing.
    /// </summary>
    private bool m_firstCollision;
    private Routine? m_vanishRoutine;

    public event Action? EatAnimationFinished;
    public event Action? DestroyAnimationFinished;

    public void TerrainCollision(Collision collision)
    {
        if (m_firstCollision)
            return;
        m_firstCollision = true;
        // Beside the fruit instead of under it, the effect does not roll along with it.
        m_vfxLandingObject.SetParent(Object.Parent);
        if (collision.Points.Count > 0)
            m_vfxLandingObject.Position = collision.Points[0];
        m_vfxLandingObject.SetActive(true);
        m_vfxLandingParticles.Play();
        m_animation.Play(m_landingClip);
    }

    public void GubEatsFruit() => Vanish(EatAnimationFinished);

    public void DestroyFruit() => Vanish(DestroyAnimationFinished);

    public void Clear()
    {
        // The parent comes first, so that the zero position below is relative to the fruit.
        m_vfxLandingObject.SetParent(Object);
        m_vfxLandingObject.LocalPosition = Vector2.Zero;
        m_vfxLandingParticles.Stop();
        m_vfxLandingObject.SetActive(false);
        m_animation.Stop();
        // Ends a burst under way, so that its event is not raised for a fruit already cleared.
        m_vanishRoutine?.Stop();
        m_vfxEatParticles.Stop();
        m_vfxEatParticlesObject.SetActive(false);
        m_firstCollision = false;
        m_spriteRenderer.Enabled = true;
    }

    /// <summary>
    /// Takes the handlers as they are at the call; one added during the burst is not told.
    /// </summary>
    private void Vanish(Action? finished)
    {
        m_vanishRoutine?.Stop();
        m_vanishRoutine = Run(VanishRoutine(finished));
    }

    private IEnumerator VanishRoutine(Action? finished)
    {
        m_vfxEatParticlesObject.SetActive(true);
        m_vfxEatParticles.Play();
        // The burst starts before the sprite goes, so the fruit does not vanish ahead of its
        // juice.
        yield return Wait.EndOfFrame;
        m_spriteRenderer.Enabled = false;
        yield return Wait.Seconds(SecondsOfBurst);
        finished?.Invoke();
    }
}
