/*
 * Answers geometric questions about a shape made of loops and a radius. Place writes a source
 * outline, moved by a matrix, into this one's own arrays and sets Radius and Bounds along with it.
 * Overlaps rejects by Bounds first, so both outlines must have been placed before. With a radius,
 * a point is judged by its distance to the edges; without one, by counting the edges it crosses,
 * so a loop within a loop is a hole.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// The exact shape of a collider: closed loops of points, rounded by a radius. A circle is one point with a radius, a
/// capsule two. All measuring (bounds, closest points, rays, overlaps) is done on it, not on the solver's shapes, which
/// carry a skin and come in pieces.
/// </summary>
internal sealed class Outline(Vector2[][] loops, float radius = 0)
{
    private const float Exactly = 1e-6f;

    public Vector2[][] Loops { get; } = loops;

    public float Radius { get; private set; } = radius;

    public Rect Bounds { get; private set; }

    private bool IsRounded => Radius > 0;

    /// <summary>Around the origin.</summary>
    public static Outline Box(Vector2 size)
    {
        var (x, y) = (size.X / 2, size.Y / 2);
        return new Outline([[new(-x, -y), new(x, -y), new(x, y), new(-x, y)]]);
    }

    /// <summary>An outline with as many points, to be filled by <see cref="Place"/>.</summary>
    public Outline MakeRoom() => new([.. Loops.Select(loop => new Vector2[loop.Length])], Radius);

    /// <summary>Becomes the transformed image of another outline.</summary>
    public void Place(Outline source, Matrix3x2 matrix)
    {
        // The source needs loops of the same lengths, as MakeRoom gives them. Each point is read
        // before it is written, so an outline can also be placed onto itself.
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < Loops.Length; i++)
        {
            for (var k = 0; k < Loops[i].Length; k++)
            {
                var point = Vector2.Transform(source.Loops[i][k], matrix);
                Loops[i][k] = point;
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }
        }
        var scaleX = new Vector2(matrix.M11, matrix.M12).Length();
        var scaleY = new Vector2(matrix.M21, matrix.M22).Length();
        // A circle stays a circle under uneven scaling: scales of 2 and 3 turn a radius of 1 into
        // 3.
        Radius = source.Radius * MathF.Max(scaleX, scaleY);
        // Without loops, min and max would still hold their extreme starting values.
        Bounds = Loops.Length == 0 ? default : new Rect(min, max).Grow(Radius);
    }

    public bool Contains(Vector2 point) =>
        IsRounded ? Vector2.Distance(point, ClosestOnEdges(point)) <= Radius : IsInsideLoops(point);

    public bool Overlaps(Outline other)
    {
        if (!Bounds.Overlaps(other.Bounds))
            return false;
        // The small margin lets shapes that just touch count as overlapping despite rounding.
        var reach = Radius + other.Radius + Exactly;
        foreach (var (a, b) in Edges())
            foreach (var (c, d) in other.Edges())
                if (DistanceSquared(a, b, c, d) <= reach * reach)
                    return true;
        // No edges come near each other here, so the shapes are apart or one lies inside the
        // other; one point of each loop tells.
        return other.Loops.Any(loop => Contains(loop[0])) || Loops.Any(loop => other.Contains(loop[0]));
    }

    /// <summary>
    /// The direction must have length 1, since hits are measured in multiples of it. A ray that
    /// starts inside hits at 0, with a normal pointing back along the ray.
    /// </summary>
    public bool CastRay(Vector2 origin, Vector2 direction, out float distance, out Vector2 normal)
    {
        distance = float.PositiveInfinity;
        normal = -direction;
        if (Contains(origin))
        {
            distance = 0;
            return true;
        }
        foreach (var (a, b) in Edges())
        {
            if (IsRounded)
            {
                // The walk is closed, so each point starts one edge and gets one circle; a
                // capsule's two points give an edge there and one back.
                HitCircle(a, origin, direction, ref distance, ref normal);
                var side = Left((b - a).Normalized()) * Radius;
                HitSegment(a + side, b + side, origin, direction, ref distance, ref normal);
                HitSegment(a - side, b - side, origin, direction, ref distance, ref normal);
            }
            else
            {
                HitSegment(a, b, origin, direction, ref distance, ref normal);
            }
        }
        return distance < float.PositiveInfinity;
    }

    private EdgeWalk Edges() => new(Loops);

    private bool IsInsideLoops(Vector2 point)
    {
        var inside = false;
        // Counts the edges to the right of the point; an odd count is inside. Comparing with > on
        // both ends counts a shared corner once and skips level edges, which would divide by zero.
        foreach (var (a, b) in Edges())
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                inside = !inside;
        return inside;
    }

    private Vector2 ClosestOnEdges(Vector2 point)
    {
        var (closest, least) = (point, float.MaxValue);
        foreach (var (a, b) in Edges())
        {
            var candidate = ClosestOnSegment(point, a, b);
            var distance = Vector2.DistanceSquared(point, candidate);
            if (distance < least)
                (closest, least) = (candidate, distance);
        }
        return closest;
    }

    private void HitCircle(Vector2 center, Vector2 origin, Vector2 direction, ref float distance, ref Vector2 normal)
    {
        var toOrigin = origin - center;
        var along = Vector2.Dot(toOrigin, direction);
        // From (-5, 0) along (1, 0) to a circle of radius 1 at the origin: along is -5, root is 25
        // - 25 + 1 = 1, the hit is 5 - 1 = 4 and the normal (-1, 0).
        var root = along * along - toOrigin.LengthSquared() + Radius * Radius;
        if (root < 0)
            return;
        var hit = -along - MathF.Sqrt(root);
        if (hit < 0 || hit >= distance)
            return;
        distance = hit;
        normal = (toOrigin + direction * hit) / Radius;
    }

    private static void HitSegment(Vector2 a, Vector2 b, Vector2 origin, Vector2 direction, ref float distance, ref Vector2 normal)
    {
        var edge = b - a;
        var facing = Cross(direction, edge);
        if (facing == 0)
            return;
        // Solves origin + direction * hit = a + edge * place. From (0, 0) along (1, 0) to the edge
        // (3, -1) to (3, 1), facing is 2, hit 6 / 2 = 3 and place 1 / 2.
        var hit = Cross(a - origin, edge) / facing;
        var place = Cross(a - origin, direction) / facing;
        // The tolerance at the ends keeps a ray from slipping between two edges at their common
        // corner.
        if (hit < 0 || hit >= distance || place < -Exactly || place > 1 + Exactly)
            return;
        distance = hit;
        normal = Left(edge.Normalized());
        // Turned against the ray, so the direction in which a loop runs doesn't matter.
        if (Vector2.Dot(normal, direction) > 0)
            normal = -normal;
    }

    private static float DistanceSquared(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        // Only a true crossing has both ends of each segment on opposite sides of the other.
        // Otherwise the shortest way starts at one of the four ends.
        if (Cross(b - a, c - a) * Cross(b - a, d - a) < 0 && Cross(d - c, a - c) * Cross(d - c, b - c) < 0)
            return 0;
        return MathF.Min(
            MathF.Min(Vector2.DistanceSquared(a, ClosestOnSegment(a, c, d)), Vector2.DistanceSquared(b, ClosestOnSegment(b, c, d))),
            MathF.Min(Vector2.DistanceSquared(c, ClosestOnSegment(c, a, b)), Vector2.DistanceSquared(d, ClosestOnSegment(d, a, b))));
    }

    private static Vector2 ClosestOnSegment(Vector2 point, Vector2 a, Vector2 b)
    {
        var edge = b - a;
        var length = edge.LengthSquared();
        // An edge without length, as a circle's single point makes, would divide by zero.
        return length == 0 ? a : a + edge * Math.Clamp(Vector2.Dot(point - a, edge) / length, 0, 1);
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private static Vector2 Left(Vector2 direction) => new(-direction.Y, direction.X);

    /// <summary>Walks over all edges of all loops without garbage.</summary>
    private struct EdgeWalk(Vector2[][] loops)
    {
        private int m_loop;
        /// <summary>
        /// One before the first point, because MoveNext advances before Current is read.
        /// </summary>
        private int m_point = -1;

        public readonly (Vector2 From, Vector2 To) Current
        {
            get
            {
                var loop = loops[m_loop];
                return (loop[m_point], loop[(m_point + 1) % loop.Length]);
            }
        }

        /// <summary>
        /// Returns a copy, so each foreach starts from the beginning.
        /// </summary>
        public readonly EdgeWalk GetEnumerator() => this;

        public bool MoveNext()
        {
            m_point++;
            // Passes over empty loops as well, where point 0 is already past the end.
            while (m_loop < loops.Length && m_point >= loops[m_loop].Length)
                (m_loop, m_point) = (m_loop + 1, 0);
            return m_loop < loops.Length;
        }
    }
}
