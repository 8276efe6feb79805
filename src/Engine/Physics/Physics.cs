using System.Numerics;

namespace Engine;

/// <summary>
/// The physics of the scene: gravity, which layers touch each other, and questions about what is where. Questions see every
/// object where it stands now, take a mask of layers, include triggers, and count a polygon's inside as solid.
/// </summary>
public static class Physics
{
    public const int AllLayers = -1;

    public static readonly Vector2 NormalGravity = new(0, -9.81f);

    /// <summary>Far beyond any scene, near enough for exact numbers.</summary>
    private const float LongestRay = 100_000;

    private static readonly int[] s_matrix = [.. Enumerable.Repeat(AllLayers, 32)];
    private static readonly HashSet<(int, int)> s_ignored = [];

    static Physics() => App.OnReset(Reset);

    public static Vector2 Gravity
    {
        get => PhysicsWorld.Solver.Gravity.FromSolver();
        set => PhysicsWorld.Solver.Gravity = value.ToSolver();
    }

    /// <summary>All layers touch each other unless told otherwise. The choice outlives scenes, like the layers' names.</summary>
    public static void SetLayersTouch(int layer, int other, bool touch)
    {
        SetBit(ref s_matrix[layer], other, touch);
        SetBit(ref s_matrix[other], layer, touch);
        RefilterAll();
    }

    public static bool DoLayersTouch(int layer, int other) => IsIn(s_matrix[layer], other);

    /// <summary>Lets two colliders pass through each other as long as both are switched on.</summary>
    public static void IgnorePair(Collider a, Collider b)
    {
        s_ignored.Add(Collider.PairOf(a, b));
        a.Refilter();
        b.Refilter();
    }

    /// <summary>Lets two colliders touch again that were told to ignore each other.</summary>
    public static void HeedPair(Collider a, Collider b)
    {
        if (!s_ignored.Remove(Collider.PairOf(a, b)))
            return;
        a.Refilter();
        b.Refilter();
    }

    /// <summary>The first hit of a ray, or null.</summary>
    public static RayHit? CastRay(Vector2 origin, Vector2 direction, float distance = float.PositiveInfinity, int layers = AllLayers)
    {
        direction = direction.Normalized();
        distance = MathF.Min(distance, LongestRay);
        var end = origin + direction * distance;
        RayHit? first = null;
        foreach (var collider in Near(new Rect(Vector2.Min(origin, end), Vector2.Max(origin, end)), layers))
        {
            if (!collider.World.CastRay(origin, direction, out var way, out var normal) || way > distance)
                continue;
            if (first == null || way < first.Value.Distance)
                first = new RayHit(collider, origin + direction * way, normal, way);
        }
        return first;
    }

    /// <summary>A collider that covers the point, or null; the oldest of several.</summary>
    public static Collider? OverlapPoint(Vector2 point, int layers = AllLayers)
    {
        foreach (var collider in Near(new Rect(point, point), layers))
            if (collider.World.Contains(point))
                return collider;
        return null;
    }

    public static Collider? OverlapCircle(Vector2 center, float radius, int layers = AllLayers) =>
        First(Circle(center, radius), layers);

    public static List<Collider> OverlapCircleAll(Vector2 center, float radius, int layers = AllLayers) =>
        All(Circle(center, radius), layers);

    /// <summary>Everything that overlaps a collider, itself not counted, whether the layers touch or not.</summary>
    public static List<Collider> Overlaps(Collider collider, int layers = AllLayers)
    {
        var found = All(collider.World, layers);
        found.Remove(collider);
        return found;
    }

    internal static bool MayTouch(Collider a, Collider b)
    {
        var (layerA, layerB) = (a.Object.Layer, b.Object.Layer);
        if (s_ignored.Count > 0 && s_ignored.Contains(Collider.PairOf(a, b)))
            return false;
        return DoLayersTouch(layerA, layerB) || IsIn(a.IncludeLayers, layerB) || IsIn(b.IncludeLayers, layerA);
    }

    /// <summary>A collider that ends takes its pairs along.</summary>
    internal static void ForgetPairsOf(Collider collider)
    {
        if (s_ignored.Count > 0)
            s_ignored.RemoveWhere(pair => pair.Item1 == collider.Number || pair.Item2 == collider.Number);
    }

    private static List<Collider> Near(Rect box, int layers)
    {
        PhysicsWorld.FollowObjects();
        return PhysicsWorld.FindNear(box, layers);
    }

    private static Collider? First(Outline area, int layers)
    {
        foreach (var collider in Near(area.Bounds, layers))
            if (collider.World.Overlaps(area))
                return collider;
        return null;
    }

    private static List<Collider> All(Outline area, int layers) =>
        [.. Near(area.Bounds, layers).Where(collider => collider.World.Overlaps(area))];

    private static Outline Circle(Vector2 center, float radius)
    {
        var circle = new Outline([[center]], radius);
        circle.Place(circle, Matrix3x2.Identity);
        return circle;
    }

    internal static bool IsIn(int mask, int layer) => (mask >> layer & 1) != 0;

    private static void SetBit(ref int mask, int bit, bool on) => mask = on ? mask | 1 << bit : mask & ~(1 << bit);

    private static void RefilterAll()
    {
        foreach (var collider in PhysicsWorld.Colliders)
            collider.Refilter();
    }

    private static void Reset()
    {
        s_ignored.Clear();
        PhysicsWorld.Reset();
    }
}
