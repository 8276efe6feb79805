/*
 * Plays the change to ice and back: a wait for the button's turn, then particles, then the sprite.
 * SetFrozen starts it and replaces a change still under way. It only shows the ice; what stops a
 * cast is State.Frozen in SpellButton.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Ice over a button while its player can't cast. The buttons freeze and thaw one after another.</summary>
public class SpellButtonFrozenEffect : Component
{
    public Graphic m_frozenSprite = null!;
    public SceneObject m_appearParticles = null!;
    public SceneObject m_disappearParticles = null!;
    public float m_frozenSpriteAppearDelay;
    public float m_frozenSpriteDisappearDelay;
    public float m_delayPerButtonNumber;

    private bool m_frozen;
    private Routine? m_animationCoroutine;

    /// <summary>The button's place in the row.</summary>
    public int buttonIndex { get; set; }

    public void SetFrozen(bool frozen)
    {
        // Asking again for the same state doesn't restart the animation.
        if (m_frozen == frozen)
            return;
        m_animationCoroutine?.Stop();
        m_animationCoroutine = Run(Change(frozen));
        m_frozen = frozen;
    }

    private IEnumerator Change(bool frozen)
    {
        var particles = frozen ? m_appearParticles : m_disappearParticles;
        particles.SetActive(false);
        // With 0.1 per button the one at index 3 starts after 0.3 seconds, the one at index 0
        // without this delay.
        yield return Wait.Seconds(m_delayPerButtonNumber * buttonIndex);
        particles.SetActive(true);
        yield return Wait.Seconds(frozen ? m_frozenSpriteAppearDelay : m_frozenSpriteDisappearDelay);
        m_frozenSprite.Object.SetActive(frozen);
        m_animationCoroutine = null;
    }
}
