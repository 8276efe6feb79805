/*
 * Remembers one touching pair from its begin to its end and tells the listeners on both sides.
 * ContactTable creates it during an update, stamps it whenever the pair is seen again, and calls
 * Raise once the solver's step is over. Raise tells A's side first, then B's with the collision
 * mirrored. What the end needs is captured at construction, because the colliders may have changed
 * by then.
 */
using System.Numerics;
using nkast.Aether.Physics2D.Dynamics.Contacts;

namespace Engine;

/// <summary>Two colliders that touch, the older one first, and how each of them is told.</summary>
internal sealed class ContactPair
{
    private readonly Collision m_collision;
    private readonly bool m_isTrigger;
    /// <summary>
    /// Kept from the start: a collider being switched off loses its Body before its pairs end, and
    /// the carrier must still hear the end.
    /// </summary>
    private readonly SceneObject? m_carrierOfA;
    private readonly SceneObject? m_carrierOfB;

    public ContactPair(Collider a, Collider b, Contact? contact)
    {
        (A, B) = a.Number < b.Number ? (a, b) : (b, a);
        // Fixed here because the IsTrigger setter changes its value before ending the pairs; the
        // end must go to the same kind of method as the begin.
        m_isTrigger = a.IsTrigger || b.IsTrigger;
        (m_carrierOfA, m_carrierOfB) = (A.Body?.Object, B.Body?.Object);
        m_collision = contact == null || m_isTrigger ? new Collision(A, B, [], Vector2.Zero, 0) : Describe(contact);
    }

    public Collider A { get; }

    public Collider B { get; }

    /// <summary>
    /// The table's step count when last seen; a pair without the current count is ended.
    /// </summary>
    public long LastSeen { get; set; }

    /// <summary>Everybody has heard of its begin, so its end may be told.</summary>
    public bool IsReported { get; set; }

    public bool IsOver { get; set; }

    /// <summary>While a scene is torn down, nobody has to hear what ends with it.</summary>
    public bool IsInLoadedScene => A.Object.Scene.IsLoaded && B.Object.Scene.IsLoaded;

    public static int ByAge(ContactPair x, ContactPair y) =>
        x.A.Number != y.A.Number ? x.A.Number.CompareTo(y.A.Number) : x.B.Number.CompareTo(y.B.Number);

    public void Raise(bool begins)
    {
        var collision = begins ? m_collision : m_collision with { Points = [], RelativeSpeed = 0 };
        Tell(collision, m_carrierOfA, begins);
        Tell(collision.FromOtherSide(), m_carrierOfB, begins);
    }

    private Collision Describe(Contact contact)
    {
        contact.GetWorldManifold(out var normal, out var points);
        Vector2[] touched = contact.Manifold.PointCount == 2
            ? [points[0].FromSolver(), points[1].FromSolver()]
            : [points[0].FromSolver()];
        // The solver's normal points from its first shape to its second.
        var toA = contact.FixtureA.Tag == A ? -normal.FromSolver() : normal.FromSolver();
        // Uses velocities from before the step, as the solver has already altered the present
        // ones: (3, 0) against (-1, 0) gives 4.
        return new Collision(A, B, touched, toA, Vector2.Distance(SpeedOf(A), SpeedOf(B)));
    }

    private void Tell(Collision collision, SceneObject? carrier, bool begins)
    {
        var target = collision.Own.Object;
        TellAll(target, collision, begins);
        // A collider on the body's own object would otherwise be told twice.
        if (carrier != null && carrier != target)
            TellAll(carrier, collision, begins);
    }

    private void TellAll(SceneObject target, Collision collision, bool begins)
    {
        // Goes by index because a handler may add components meanwhile.
        for (var i = 0; i < target.Components.Count; i++)
        {
            if (target.Components[i] is not ICollisionListener listener || target.Components[i].IsDestroyed)
                continue;
            try
            {
                TellOne(listener, collision, begins);
            }
            catch (Exception error)
            {
                Log.Error($"{listener.GetType().Name} on '{target.FullName}' failed at a contact: {error}");
            }
        }
    }

    private void TellOne(ICollisionListener listener, Collision collision, bool begins)
    {
        if (m_isTrigger && begins)
            listener.OnTriggerEnter(collision.Own, collision.Other);
        else if (m_isTrigger)
            listener.OnTriggerExit(collision.Own, collision.Other);
        else if (begins)
            listener.OnCollisionBegin(collision);
        else
            listener.OnCollisionEnd(collision);
    }

    private static Vector2 SpeedOf(Collider collider) => collider.Body?.VelocityBeforeStep ?? Vector2.Zero;
}
