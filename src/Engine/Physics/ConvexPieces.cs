using System.Numerics;
using Clipper2Lib;

namespace Engine;

/// <summary>
/// Cuts outlines into the convex pieces that the solver can take. Outlines may be concave, overlap and hold others as holes.
/// </summary>
internal static class ConvexPieces
{
    private const int MostCorners = 8;
    private const int Decimals = 4;

    public static List<Vector2[]> Of(Vector2[][] loops)
    {
        if (loops.Length == 1 && loops[0].Length <= MostCorners && IsConvex(loops[0]))
            return [loops[0]];
        var clean = Clipper.Union(new PathsD(loops.Select(ToPath)), [], FillRule.EvenOdd, Decimals);
        if (Clipper.Triangulate(clean, Decimals, out var triangles) != TriangulateResult.success)
            return [];
        return Merge([.. triangles.Select(ToCounterClockwise)]);
    }

    /// <summary>Joins neighbours as long as the result stays convex: fewer pieces, fewer inner edges to stumble over.</summary>
    private static List<Vector2[]> Merge(List<Vector2[]> pieces)
    {
        for (var i = 0; i < pieces.Count; i++)
        {
            for (var k = i + 1; k < pieces.Count; k++)
            {
                if (TryJoin(pieces[i], pieces[k]) is not { } joined)
                    continue;
                pieces[i] = joined;
                pieces.RemoveAt(k);
                k = i;
            }
        }
        return pieces;
    }

    private static Vector2[]? TryJoin(Vector2[] a, Vector2[] b)
    {
        for (var i = 0; i < a.Length; i++)
        {
            var k = Array.IndexOf(b, a[(i + 1) % a.Length]);
            if (k < 0 || b[(k + 1) % b.Length] != a[i])
                continue;
            // Once around a from the end of the shared edge, then around b without the edge's two corners.
            var joined = new List<Vector2>(a.Length + b.Length);
            for (var step = 1; step <= a.Length; step++)
                joined.Add(a[(i + step) % a.Length]);
            for (var step = 2; step < b.Length; step++)
                joined.Add(b[(k + step) % b.Length]);
            joined = WithoutStraightCorners(joined);
            return joined.Count <= MostCorners && IsConvex(joined) ? [.. joined] : null;
        }
        return null;
    }

    private static List<Vector2> WithoutStraightCorners(List<Vector2> loop) =>
        [.. loop.Where((_, i) => MathF.Abs(Turn(loop, i)) > 1e-6f)];

    private static bool IsConvex(IReadOnlyList<Vector2> loop)
    {
        var (left, right) = (false, false);
        for (var i = 0; i < loop.Count; i++)
        {
            var turn = Turn(loop, i);
            left |= turn > 0;
            right |= turn < 0;
        }
        return loop.Count >= 3 && left != right;
    }

    /// <summary>Positive where the loop turns left at this corner.</summary>
    private static float Turn(IReadOnlyList<Vector2> loop, int corner)
    {
        var a = loop[corner] - loop[(corner + loop.Count - 1) % loop.Count];
        var b = loop[(corner + 1) % loop.Count] - loop[corner];
        return a.X * b.Y - a.Y * b.X;
    }

    private static PathD ToPath(Vector2[] loop) => new(loop.Select(point => new PointD(point.X, point.Y)));

    private static Vector2[] ToCounterClockwise(PathD path)
    {
        var points = path.Select(point => new Vector2((float)point.x, (float)point.y));
        return Clipper.Area(path) < 0 ? [.. points.Reverse()] : [.. points];
    }
}
