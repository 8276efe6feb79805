using Clipper2Lib;

namespace Mirelo;

/// <summary>An island's coast without narrow bays, from which lines can be drawn at any distance.</summary>
internal sealed class Coast
{
    private const int Decimals = 3;
    private const double WidestBay = 0.45;

    private readonly PathsD m_area;

    private Coast(PathsD area) => m_area = area;

    /// <summary>Around both areas together.</summary>
    public static Coast Around(Spline a, Spline b)
    {
        var joined = Clipper.Union([ToPath(a)], [ToPath(b)], FillRule.NonZero, Decimals);
        return new Coast(Grow(Grow(joined, WidestBay), -WidestBay));
    }

    public Spline Outline(float outwards) =>
        new([.. Grow(m_area, outwards).MaxBy(Clipper.Area)!.Select(point => new SplinePoint(new Vector2((float)point.x, (float)point.y)))]);

    /// <summary>With no more points than one can see.</summary>
    private static PathsD Grow(PathsD area, double by) =>
        Clipper.SimplifyPaths(Clipper.InflatePaths(area, by, JoinType.Round, EndType.Polygon, precision: Decimals, arcTolerance: 0.01), 0.004);

    private static PathD ToPath(Spline spline) => [.. spline.Flatten(stepsOfCurve: 6).Select(point => new PointD(point.X, point.Y))];
}
