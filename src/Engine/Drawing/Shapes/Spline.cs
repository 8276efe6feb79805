using System.Numerics;

namespace Engine;

/// <summary>A point of a spline with the ways, seen from it, to the handles of the curves before and after it.</summary>
public readonly record struct SplinePoint(Vector2 Position, Vector2 Left = default, Vector2 Right = default);

/// <summary>A line of cubic curves through points, open or closed.</summary>
public sealed class Spline(IReadOnlyList<SplinePoint> points, bool isClosed = true)
{
    private const int StepsOfCurve = 12;

    private ShapeMesh? m_area;

    public IReadOnlyList<SplinePoint> Points { get; } = points;

    public bool IsClosed { get; } = isClosed;

    /// <summary>Everything within a closed one. All that show it share it.</summary>
    internal ShapeMesh Area => m_area ??= new ShapeMesh(Flatten());

    /// <summary>Does beforehand what takes long when it is first seen filled; it may happen beside the main thread.</summary>
    public void Prepare() => _ = Area;

    /// <summary>A round line through points; roundness 0 gives straight pieces.</summary>
    public static Spline Smooth(IReadOnlyList<Vector2> through, bool isClosed = true, float roundness = 1)
    {
        var points = new SplinePoint[through.Count];
        for (var i = 0; i < points.Length; i++)
        {
            var before = through[isClosed ? (i + points.Length - 1) % points.Length : Math.Max(i - 1, 0)];
            var after = through[isClosed ? (i + 1) % points.Length : Math.Min(i + 1, points.Length - 1)];
            var along = after - before;
            if (along.LengthSquared() > 0)
                along = Vector2.Normalize(along) * roundness / 3;
            points[i] = new SplinePoint(through[i], -along * Vector2.Distance(before, through[i]), along * Vector2.Distance(through[i], after));
        }
        return new Spline(points, isClosed);
    }

    /// <summary>The line as straight pieces, for colliders and measuring. A closed one doesn't repeat its first point.</summary>
    public List<Vector2> Flatten(int stepsOfCurve = StepsOfCurve)
    {
        var line = new List<Vector2>();
        for (var i = 0; i < PieceCount; i++)
        {
            var (from, to) = Piece(i);
            line.Add(from.Position);
            if (from.Right == Vector2.Zero && to.Left == Vector2.Zero)
                continue;
            for (var step = 1; step < stepsOfCurve; step++)
                line.Add(At(from, to, step / (float)stepsOfCurve));
        }
        if (!IsClosed && Points.Count > 0)
            line.Add(Points[^1].Position);
        return line;
    }

    private int PieceCount => IsClosed ? Points.Count : Points.Count - 1;

    private (SplinePoint From, SplinePoint To) Piece(int index) => (Points[index], Points[(index + 1) % Points.Count]);

    private static Vector2 At(SplinePoint from, SplinePoint to, float t)
    {
        var u = 1 - t;
        return u * u * u * from.Position + 3 * u * u * t * (from.Position + from.Right)
            + 3 * u * t * t * (to.Position + to.Left) + t * t * t * to.Position;
    }
}
