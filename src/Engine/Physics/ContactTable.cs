using nkast.Aether.Physics2D.Dynamics.Contacts;

namespace Engine;

/// <summary>
/// The pairs of colliders that touch. After each step they are compared with what the solver sees, and the difference is
/// raised: first the ends, then the begins, both in a fixed order. The solver's own events are of no use for the game: they
/// come per piece of a shape, inside the step, and end and begin anew whenever a body changes its kind or size.
/// </summary>
internal static class ContactTable
{
    /// <summary>Bodies at rest keep this little gap.</summary>
    private const float RestingGap = 0.03f;

    private static readonly Dictionary<(int, int), ContactPair> s_pairs = [];
    private static readonly List<ContactPair> s_begun = [];
    private static readonly List<ContactPair> s_ended = [];
    private static long s_step;

    public static void Update()
    {
        s_step++;
        s_begun.Clear();
        SeeContacts();
        SeeBesideSolver();
        RaiseEnds();
        RaiseBegins();
    }

    /// <summary>Ends at once what a collider touches, because it is switched off.</summary>
    public static void EndAllOf(Collider collider)
    {
        var ended = s_pairs.Values.Where(pair => pair.A == collider || pair.B == collider).ToList();
        ended.Sort(ContactPair.ByAge);
        foreach (var pair in ended)
            End(pair);
    }

    public static void Clear()
    {
        s_pairs.Clear();
        s_begun.Clear();
        s_ended.Clear();
    }

    private static void SeeContacts()
    {
        var list = PhysicsWorld.Solver.ContactList;
        for (Contact contact = list.Next; contact != list; contact = contact.Next)
        {
            if (!contact.IsTouching)
                continue;
            var (a, b) = ((Collider)contact.FixtureA.Tag, (Collider)contact.FixtureB.Tag);
            if (!See(a, b))
                Begin(a, b, contact);
        }
    }

    /// <summary>
    /// The solver looks at no pair without a dynamic body. Yet a body that turned kinematic still lies on what it lay on
    /// (the game is paused, say), and still meets triggers.
    /// </summary>
    private static void SeeBesideSolver()
    {
        foreach (var collider in PhysicsWorld.Colliders)
            if (collider.Body is { Kind: BodyKind.Kinematic })
                SeeAround(collider);
    }

    private static void SeeAround(Collider collider)
    {
        foreach (var other in PhysicsWorld.FindNear(collider.Bounds.Grow(RestingGap), Physics.AllLayers))
        {
            if (other.IsDynamic || other == collider || other.Body == collider.Body || !Physics.MayTouch(collider, other))
                continue;
            if (!collider.IsTrigger && !other.IsTrigger)
                See(collider, other);
            else if (collider.World.Overlaps(other.World) && !See(collider, other))
                Begin(collider, other, null);
        }
    }

    private static bool See(Collider a, Collider b)
    {
        if (!s_pairs.TryGetValue(Collider.PairOf(a, b), out var pair))
            return false;
        pair.LastSeen = s_step;
        return true;
    }

    private static void Begin(Collider a, Collider b, Contact? contact)
    {
        var pair = new ContactPair(a, b, contact) { LastSeen = s_step };
        s_pairs.Add(Collider.PairOf(a, b), pair);
        s_begun.Add(pair);
    }

    private static void RaiseEnds()
    {
        s_ended.Clear();
        foreach (var pair in s_pairs.Values)
            if (pair.LastSeen != s_step)
                s_ended.Add(pair);
        s_ended.Sort(ContactPair.ByAge);
        foreach (var pair in s_ended)
            End(pair);
    }

    private static void RaiseBegins()
    {
        s_begun.Sort(ContactPair.ByAge);
        foreach (var pair in s_begun)
        {
            // A handler before this one may have switched one of the two off.
            if (pair.IsOver)
                continue;
            pair.Raise(begins: true);
            pair.IsReported = true;
            // One of those who just heard of it may have ended it.
            if (pair.IsOver)
                pair.Raise(begins: false);
        }
    }

    private static void End(ContactPair pair)
    {
        if (!s_pairs.Remove(Collider.PairOf(pair.A, pair.B)))
            return;
        pair.IsOver = true;
        if (pair.IsReported && pair.IsInLoadedScene)
            pair.Raise(begins: false);
    }
}
