using System.Collections;

namespace Mirelo;

// Spells that put Gubs in order.
public partial class Gub
{
    private const float TimeToArrangeTower = 0.5f;
    private const float TimeToArrangeMirror = 0.5f;

    private Gub? m_neighbour;
    private Routine? m_hold;

    /// <summary>Where it is; on its way through a hill, where it was before.</summary>
    private Vector2 FreePosition => m_physics.IsOnItsWay ? m_collision.m_previousPosition : Object.Position;

    /// <summary>Takes its place in a tower, upright, and holds on to its neighbour for a while.</summary>
    public void ArrangeTower(Vector2 position, Gub? previousGub, float springDuration)
    {
        Arrange(position, m_physics.UprightRotation, TimeToArrangeTower);
        m_visual.PlayEffect(PoolLocator.EffectType.Tower);
        m_neighbour = previousGub;
        if (previousGub.IsAlive())
            m_hold = Run(HoldOnTo(previousGub, springDuration));
    }

    /// <summary>Flies to the other side, past all others and through hills.</summary>
    public void ArrangeMirror(Vector2 position)
    {
        Arrange(position, Object.Rotation, TimeToArrangeMirror);
        Object.Layer = BattleLayers.IgnoreOtherGubs;
    }

    /// <summary>For who is taken elsewhere: it leaves its tower or its way to a place, and nobody there holds it back.</summary>
    public void BreakAway()
    {
        Unfreeze();
        m_physics.EndArrangement();
        foreach (var gub in playerManager.GetAliveGubs())
            if (gub == this || gub.m_neighbour == this)
                gub.m_hold?.Stop();
    }

    private void Arrange(Vector2 position, float rotation, float seconds)
    {
        Unfreeze();
        m_physics.SetArrangeProcedure(new ArrangeProcedure
        {
            timer = seconds,
            duration = seconds,
            originalPos = Object.Position,
            arrangedPos = position,
            originalRotation = Object.Rotation,
            arrangedRotation = rotation,
        });
    }

    private IEnumerator HoldOnTo(Gub neighbour, float duration)
    {
        yield return Wait.Seconds(TimeToArrangeTower);
        if (!neighbour.IsAlive() || neighbour.isBeingDestroyed)
            yield break;
        var joint = Object.Add<SpringJoint>(joint => joint.ConnectedBody = neighbour.m_physics.Body);
        try
        {
            yield return Wait.Seconds(duration);
        }
        finally
        {
            joint.Enabled = false;
            joint.Destroy();
        }
    }
}
