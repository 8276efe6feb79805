using System.Numerics;

namespace Engine;

/// <summary>
/// Hears what the colliders of its object (and of colliders below it that belong to its <see cref="Body"/>) touch. Any
/// component may implement it, and takes the methods that it needs. They run after the physics step, first the ends, then
/// the begins, so they may move, resize, destroy and create whatever they want. Each begin is followed by one end, also
/// when one of the two is switched off or destroyed: then it comes at once.
/// </summary>
public interface ICollisionListener
{
    void OnCollisionBegin(Collision collision) { }

    void OnCollisionEnd(Collision collision) { }

    /// <summary>The same for a pair of which at least one is a trigger.</summary>
    void OnTriggerEnter(Collider own, Collider other) { }

    void OnTriggerExit(Collider own, Collider other) { }
}

/// <summary>
/// Two solid colliders that touch, as one of them sees it. The normal points from the other one to the own one; the points
/// (one or two) lie in the world; the relative speed is that of the approach. An end has no points and no speed.
/// </summary>
public readonly record struct Collision(Collider Own, Collider Other, IReadOnlyList<Vector2> Points, Vector2 Normal, float RelativeSpeed)
{
    public SceneObject OtherObject => Other.Object;

    internal Collision FromOtherSide() => new(Other, Own, Points, -Normal, RelativeSpeed);
}

/// <summary>Where a ray met a collider. A ray that starts inside one hits it at its start, with a normal against its direction.</summary>
public readonly record struct RayHit(Collider Collider, Vector2 Point, Vector2 Normal, float Distance);
