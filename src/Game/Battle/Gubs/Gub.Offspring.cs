using System.Collections;

namespace Mirelo;

// Young ones fly out of their parent and take after it.
public partial class Gub
{
    private const float maxOffspringDelay = 0.2f;
    private const float ThrowSpeed = 4;
    private const float ImpulseStep = 0.4f;
    private const float ShortestBirth = 0.1f;
    private const float LongestBirth = 1;

    private float m_impulseForce = 1;
    private Vector2 m_createOffspringImpulse;

    /// <summary>From now on young ones fly further.</summary>
    public void UpgradeImpulse()
    {
        m_impulseForce += ImpulseStep;
        m_visual.PlayEffect(PoolLocator.EffectType.Upgrade);
    }

    public void SetImpulseForce(float force) => m_impulseForce = force;

    /// <param name="triggeredBySpell">Young ones called by a spell come one shortly after another, not all at once.</param>
    public void CreateOffspring(bool triggeredBySpell)
    {
        if (!Object.Active)
            return;
        var reach = ThrowSpeed * m_impulseForce;
        m_createOffspringImpulse = new Vector2(Rng.Range(-reach, reach), reach * playerInfo.jumpImpulseModifier);
        if (triggeredBySpell)
            Run(CreateOffspringSoon(m_createOffspringImpulse));
        else
            CreateOffspring(m_createOffspringImpulse, newBaseGub: false);
    }

    /// <param name="newBaseGub">The young one is of the size at birth and stands beside this Gub.</param>
    public void CreateOffspring(Vector2 exitAcceleration, bool newBaseGub)
    {
        if (!playerManager.IsAlive())
            return;
        var place = Object.Position;
        if (newBaseGub)
            place.X += GetBounds().Width / 2 * (Rng.Range(-1f, 1f) < 0 ? -1 : 1);
        if (playerManager.SpawnNewGub(place) is not { } child)
            return;
        // The very first young one of a new player has to land where the tutorial points.
        if (isHuman && playerManager.gubsCount == 2 && MetagameInfo.Instance is { CurrentTutorialStage: 0, TutorialStagesFinished: false })
            exitAcceleration.X = -ThrowSpeed;
        child.m_collision.m_previousPosition = m_collision.m_previousPosition;
        child.Run(child.LeaveParent(this));
        child.m_physics.QueueAddForce(exitAcceleration, relative: true);
        if (newBaseGub)
            child.m_visual.TakeAfter(m_visual.visualInfo, m_visual.colorPreset);
        else
            child.TakeAfter(GetState(), m_visual.visualInfo, m_visual.colorPreset, mimic: false);
        child.currentHP = 0;
        child.SetAccumulatedSpells(m_accumulatedSpells);
    }

    public State GetState() => new(m_sizeFactor, m_impulseForce, FreePosition, Object.Rotation, m_physics.GetState());

    /// <param name="mimic">Also stands where the other one stood and moves as it moved.</param>
    public void TakeAfter(State state, GubVisualInfo? visualInfo, GubColorPreset? colorPreset, bool mimic)
    {
        m_impulseForce = state.impulseFactor;
        sizeFactor = state.sizeFactor;
        m_visual.TakeAfter(visualInfo, colorPreset);
        if (mimic)
        {
            Object.Position = state.position;
            Object.Rotation = state.rotation;
        }
        m_physics.TakeAfter(state.physicsState, mimic);
    }

    /// <summary>It is born inside its parent and would lose its speed to it, so the two don't touch until they are apart.</summary>
    private IEnumerator LeaveParent(Gub parent)
    {
        var (own, parents) = (m_physics.Collider, parent.m_physics.Collider);
        Physics.IgnorePair(own, parents);
        yield return Wait.Seconds(ShortestBirth);
        for (var seconds = ShortestBirth; seconds < LongestBirth && parents.IsAlive() && own.Bounds.Overlaps(parents.Bounds); seconds += Time.Delta)
            yield return null;
        if (parents.IsAlive())
            Physics.HeedPair(own, parents);
    }

    private IEnumerator CreateOffspringSoon(Vector2 exitAcceleration)
    {
        yield return Wait.Seconds(Rng.Value * maxOffspringDelay);
        CreateOffspring(exitAcceleration, newBaseGub: false);
    }
}
