/*
 * Builds solver shapes from an outline and its convex pieces, both in the same unplaced
 * coordinates. Make measures the placed outline first, then gives circles and capsules to Rounded
 * and the rest, piece by piece, to Polygon. The sequences are lazy: shapes come into being as they
 * are enumerated.
 */
using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using SolverVector = nkast.Aether.Physics2D.Common.Vector2;
using Vector2 = System.Numerics.Vector2;

namespace Engine;

/// <summary>Turns outlines into the solver's shapes, and our units into its own.</summary>
internal static class SolverShapes
{
    /// <summary>Smaller shapes break the solver. A thing that is scaled down to nothing touches nothing.</summary>
    private const float SmallestSize = 0.005f;

    public static IEnumerable<Shape> Make(Outline outline, List<Vector2[]> pieces, Matrix3x2 place, float density)
    {
        // Placed in a copy, so the caller's outline keeps its points.
        var placed = outline.MakeRoom();
        placed.Place(outline, place);
        if (MathF.Min(placed.Bounds.Width, placed.Bounds.Height) < SmallestSize)
            return [];
        // Rounded gets points that are already placed, while Polygon still has to move its pieces
        // itself. Pieces that come back null are dropped by OfType.
        return placed.Radius > 0
            ? Rounded(placed.Loops[0], placed.Radius, density)
            : pieces.Select(piece => Polygon(piece, place, density)).OfType<Shape>();
    }

    public static SolverVector ToSolver(this Vector2 vector) => new(vector.X, vector.Y);

    public static Vector2 FromSolver(this SolverVector vector) => new(vector.X, vector.Y);

    private static IEnumerable<Shape> Rounded(Vector2[] points, float radius, float density)
    {
        foreach (var point in points)
            yield return new CircleShape(radius, density) { Position = point.ToSolver() };
        if (points.Length != 2 || points[0] == points[1])
            yield break;
        // For points (0, 0) and (2, 0) with radius 1, the box between the circles has its corners
        // at (0, -1), (2, -1), (2, 1) and (0, 1).
        var side = (points[1] - points[0]).Normalized().Turned(90) * radius;
        yield return new PolygonShape(ToVertices([points[0] - side, points[1] - side, points[1] + side, points[0] + side]), density);
    }

    private static PolygonShape? Polygon(Vector2[] piece, Matrix3x2 place, float density)
    {
        var corners = ToVertices(piece.Select(corner => Vector2.Transform(corner, place)));
        // A mirroring matrix makes the area negative, hence the absolute value.
        return MathF.Abs(corners.GetSignedArea()) < SmallestSize * SmallestSize ? null : new PolygonShape(corners, density);
    }

    private static Vertices ToVertices(IEnumerable<Vector2> points) => new(points.Select(ToSolver));
}
