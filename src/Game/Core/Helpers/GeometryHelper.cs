namespace Mirelo;

/// <summary>Plane geometry on points and segments.</summary>
public static class GeometryHelper
{
    /// <summary>Where two segments meet; touching ends count, and of an overlap it is the middle. (0, 0) when they don't.</summary>
    public static bool IntersectLineSegments(
        Vector2 p1start, Vector2 p1end, Vector2 p2start, Vector2 p2end, out Vector2 intersection)
    {
        intersection = Vector2.Zero;
        var r = p1end - p1start;
        var s = p2end - p2start;
        var q = p2start - p1start;
        var denominator = CrossProduct(r, s);
        var numerator = CrossProduct(q, r);
        if (denominator.IsApproximately(0))
            return numerator.IsApproximately(0) && IntersectOnOneLine(p1start, r, s, q, out intersection);

        var u = numerator / denominator;
        var t = CrossProduct(q, s) / denominator;
        if (u is not (>= 0 and <= 1) || t is not (>= 0 and <= 1))
            return false;
        intersection = p1start + t * r;
        return true;
    }

    /// <summary>Drops the vertices at which a counter-clockwise outline turns clockwise. Meant for outlines, not for point clouds.</summary>
    public static List<Vector2> GetConvexHull(IEnumerable<Vector2> polygonPoints)
    {
        var points = polygonPoints.ToList();
        for (var i = 0; i < points.Count; i++)
        {
            var before = points[(i + points.Count - 1) % points.Count];
            var after = points[(i + 1) % points.Count];
            if (CrossProduct(after - before, points[i] - before) <= 0)
                continue;
            points.RemoveAt(i);
            i = -1; // a vertex that was fine may be a dent now
        }
        return points;
    }

    private static bool IntersectOnOneLine(Vector2 start, Vector2 r, Vector2 s, Vector2 q, out Vector2 intersection)
    {
        var rr = Vector2.Dot(r, r);
        var t0 = Vector2.Dot(q, r) / rr;
        var t1 = t0 + Vector2.Dot(s, r) / rr;
        var (low, high) = Vector2.Dot(s, r) < 0 ? (t1, t0) : (t0, t1);
        var overlap = low <= 1 && high >= 0;
        intersection = overlap ? start + r * (MathF.Max(0, low) + MathF.Min(1, high)) / 2 : Vector2.Zero;
        return overlap;
    }

    private static float CrossProduct(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
