using Clipper2Lib;

namespace Mirelo;

/// <summary>An island's coast without narrow bays, from which lines can be drawn at any distance.</summary>
internal sealed class Coast
{
    private const int Decimals = 3;
    private const double WidestBay = 0.45;

    private static readonly AppWide<Dictionary<HexMapIslandConfig, Task<List<Spline>>>> s_known = new(() => []);

    private readonly PathsD m_area;

    private Coast(PathsD area) => m_area = area;

    /// <summary>
    /// The edge of the land, then lines around the land and its rim at these distances. They take longer than a frame, so they
    /// are made beside the main thread, once for each island.
    /// </summary>
    public static Task<List<Spline>> FindLines(HexMapIslandConfig island, Spline land, Spline rim, List<float> distances)
    {
        if (!s_known.Value.TryGetValue(island, out var lines))
            s_known.Value[island] = lines = SideWork.Run(() => DrawLines(land, rim, distances));
        return lines;
    }

    private static List<Spline> DrawLines(Spline land, Spline rim, List<float> distances)
    {
        var coast = Around(land, rim);
        List<Spline> lines = [Around(land, land).Outline(0), .. distances.Select(coast.Outline)];
        lines.ForEach(line => line.Prepare());
        return lines;
    }

    /// <summary>Around both areas together.</summary>
    private static Coast Around(Spline a, Spline b)
    {
        var joined = Clipper.Union([ToPath(a)], [ToPath(b)], FillRule.NonZero, Decimals);
        return new Coast(Grow(Grow(joined, WidestBay), -WidestBay));
    }

    private Spline Outline(float outwards) =>
        new([.. Grow(m_area, outwards).MaxBy(Clipper.Area)!.Select(point => new SplinePoint(new Vector2((float)point.x, (float)point.y)))]);

    /// <summary>With no more points than one can see.</summary>
    private static PathsD Grow(PathsD area, double by) =>
        Clipper.SimplifyPaths(Clipper.InflatePaths(area, by, JoinType.Round, EndType.Polygon, precision: Decimals, arcTolerance: 0.01), 0.004);

    private static PathD ToPath(Spline spline) => [.. spline.Flatten(stepsOfCurve: 6).Select(point => new PointD(point.X, point.Y))];
}
