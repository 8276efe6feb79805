/*
 * Acts on trigger contact: a Gub is killed through its own out-of-bounds path, while meteors and
 * flame projectiles are simply destroyed and other objects pass unharmed.
 */
namespace Mirelo;

/// <summary>One side of the world's end: whoever touches it is gone.</summary>
public class SceneBoundaryEdge : Component, ICollisionListener
{
    public BoxCollider m_boxCollider = null!;

    public float GetWidth() => m_boxCollider.Size.X;

    public float GetHeight() => m_boxCollider.Size.Y;

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Get<Gub>() is { } gub)
            gub.KillByBounds();
        else if (other.Object.Get<Meteor>() != null || other.Object.Get<FlameGubProjectile>() != null)
            other.Object.Destroy();
    }
}
