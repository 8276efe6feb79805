using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Dynamics;
using Settings = nkast.Aether.Physics2D.Settings;

namespace Engine;

/// <summary>
/// Carries places between the scene and the solver. Objects moved by hand are noted and followed before the next step or
/// query; after a step the bodies' objects get their new places.
/// </summary>
internal static class PhysicsWorld
{
    private static readonly List<Fixture> s_found = [];
    private static readonly List<Collider> s_near = [];

    public static World Solver { get; private set; } = Make();

    public static List<Body> Bodies { get; } = [];
    public static List<Collider> Colliders { get; } = [];
    public static List<Body> MovedBodies { get; } = [];
    public static List<Collider> MovedColliders { get; } = [];

    /// <summary>Set while a step's result is written to the objects, which is no move by hand.</summary>
    public static bool IsWriting { get; private set; }

    public static void Step()
    {
        if (Colliders.Count == 0 && Bodies.Count == 0)
            return;
        FollowObjects();
        foreach (var collider in Colliders)
            collider.FollowLayer();
        foreach (var body in Bodies)
            body.BeforeStep();
        // The solver looks for new neighbours after a step only; whatever was moved since has to meet them in this one.
        Solver.ContactManager.BroadPhase.UpdatePairs(Solver.ContactManager.OnBroadphaseCollision);
        Solver.Step(Time.FixedDelta);
        WritePlaces();
        ContactTable.Update();
    }

    /// <summary>
    /// Frames and steps don't fall together, which would make steady motion stutter. So while a frame is drawn, bodies stand
    /// on their way between the last two steps.
    /// </summary>
    public static void ShowBetweenSteps()
    {
        IsWriting = true;
        foreach (var body in Bodies)
            body.ShowBetweenSteps(Time.ShareOfStep);
        IsWriting = false;
    }

    public static void ShowExactly()
    {
        IsWriting = true;
        foreach (var body in Bodies)
            body.ShowExactly();
        IsWriting = false;
        ListenToObjects();
    }

    public static void FollowObjects()
    {
        for (var i = 0; i < MovedBodies.Count; i++)
            MovedBodies[i].FollowObject();
        MovedBodies.Clear();
        for (var i = 0; i < MovedColliders.Count; i++)
            MovedColliders[i].FollowObject();
        MovedColliders.Clear();
    }

    /// <summary>
    /// The colliders on these layers whose surroundings overlap a box, each once, the oldest first. The list is good until the
    /// next question.
    /// </summary>
    public static List<Collider> FindNear(Rect box, int layers)
    {
        s_near.Clear();
        s_found.Clear();
        var bounds = new AABB(box.Min.ToSolver(), box.Max.ToSolver());
        Solver.QueryAABB(Note, ref bounds);
        foreach (var fixture in s_found)
            if (fixture.Tag is Collider collider && Physics.IsIn(layers, collider.Object.Layer) && !s_near.Contains(collider))
                s_near.Add(collider);
        s_near.Sort(static (a, b) => a.Number.CompareTo(b.Number));
        return s_near;
    }

    /// <summary>
    /// Between two scenes. The solver's tables hold on to what was taken out of them until something else needs the place, and
    /// that would keep whole battles in memory.
    /// </summary>
    public static void ForgetLastScene()
    {
        if (Bodies.Count > 0 || Colliders.Count > 0)
            return;
        var gravity = Solver.Gravity;
        Reset();
        Solver.Gravity = gravity;
    }

    public static void Reset()
    {
        Solver = Make();
        Bodies.Clear();
        Colliders.Clear();
        MovedBodies.Clear();
        MovedColliders.Clear();
        s_found.Clear();
        s_near.Clear();
        ContactTable.Clear();
    }

    private static World Make()
    {
        // With the usual 3, bodies in a tight crowd stay half inside each other.
        Settings.PositionIterations = 10;
        var solver = new World(Physics.NormalGravity.ToSolver());
        solver.ContactManager.ContactFilter = static (a, b) => Physics.MayTouch((Collider)a.Tag, (Collider)b.Tag);
        return solver;
    }

    private static bool Note(Fixture fixture)
    {
        s_found.Add(fixture);
        return true;
    }

    private static void WritePlaces()
    {
        IsWriting = true;
        foreach (var body in Bodies)
            body.AfterStep();
        IsWriting = false;
        ListenToObjects();
    }

    /// <summary>An object tells of its next move only after its place was read.</summary>
    private static void ListenToObjects()
    {
        foreach (var collider in Colliders)
            _ = collider.Object.LocalToWorld;
        foreach (var body in Bodies)
            _ = body.Object.LocalToWorld;
    }
}
