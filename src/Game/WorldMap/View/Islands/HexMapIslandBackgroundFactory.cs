using Clipper2Lib;

namespace Mirelo;

/// <summary>
/// Works out the outlines of islands: a hexagon around each cell, all joined, softened, and drawn as a round line that is a
/// little uneven. The island's seed decides how, so it looks the same on each visit. What was worked out is kept.
/// </summary>
public sealed class HexMapIslandBackgroundFactory(HexMapSettings settings)
{
    private const int PolygonUnits = 100;

    private readonly Dictionary<string, List<Spline>> m_islandBackupSplineDictionary = [];

    private float Radius => 0.85f * settings.cellSize.Y;

    public void CreateIsland(HexMapIslandConfig island, SplineShape top, SplineShape? bottom)
    {
        if (!m_islandBackupSplineDictionary.TryGetValue(island.id, out var outlines))
        {
            outlines = [CreateIslandSpline(island, top.Object, wobble: false)];
            if (bottom != null)
                outlines.Add(CreateIslandSpline(island, bottom.Object, wobble: true));
            m_islandBackupSplineDictionary[island.id] = outlines;
        }
        Show(outlines[0], top);
        if (bottom != null && outlines.Count > 1)
            Show(outlines[1], bottom);
    }

    public void Clear() => m_islandBackupSplineDictionary.Clear();

    private static void Show(Spline outline, SplineShape shape)
    {
        shape.Spline = outline;
        shape.Object.LocalPosition = Vector2.Zero;
    }

    /// <summary>In the space of the shape's parent. The order of the random draws belongs to how the islands look.</summary>
    private Spline CreateIslandSpline(HexMapIslandConfig island, SceneObject shape, bool wobble)
    {
        var random = new SteadyRandom(island.randomSeed);
        var points = JoinCells(island);
        if (wobble)
            MakeUneven(points, random);
        MakePolygonMoreConvex(points, random);
        var spline = new SplinePoint[points.Count];
        for (var i = 0; i < points.Count; i++)
        {
            var along = (Before(points, i) - After(points, i)).Normalized();
            var offset = random.NextCircleVector2(1) * 0.05f * Radius;
            var left = along * Radius * random.NextRange(0.12f, 0.4f) + offset;
            var right = -(along * Radius * random.NextRange(0.12f, 0.4f) + offset);
            spline[i] = new SplinePoint(ToParent(points[i]), ToParent(left) - ToParent(Vector2.Zero), ToParent(right) - ToParent(Vector2.Zero));
        }
        return new Spline(spline);

        Vector2 ToParent(Vector2 world) => shape.Parent?.ToLocal(world) ?? world;
    }

    /// <summary>Counter-clockwise; cells that lie apart from the first ones are left out.</summary>
    private List<Vector2> JoinCells(HexMapIslandConfig island)
    {
        Paths64 joined = [];
        foreach (var cell in island.cells)
        {
            var hexagon = Hexagon(settings.GetCellWorldPosition(cell.position));
            joined = joined.Count == 0 ? [hexagon] : Clipper.Union(joined, [hexagon], FillRule.NonZero);
        }
        return joined.Count == 0 ? [] : [.. joined[0].Select(point => new Vector2(point.X, point.Y) / PolygonUnits)];
    }

    private Path64 Hexagon(Vector2 center)
    {
        var hexagon = new Path64();
        for (var k = 0; k < 6; k++)
        {
            var corner = (center + new Vector2(0, Radius).Rotate(60 * k)) * PolygonUnits;
            hexagon.Add(new Point64((long)corner.X, (long)corner.Y));
        }
        return hexagon;
    }

    /// <summary>Pushes runs of points outwards and inwards in turn.</summary>
    private void MakeUneven(List<Vector2> points, Random random)
    {
        var left = random.Next(0, 3);
        var outwards = false;
        for (var i = 0; i < points.Count; i++)
        {
            if (left <= 0)
            {
                left = outwards ? random.Next(4, 9) : random.Next(3, 5);
                outwards = !outwards && points.Count - i > 2;
                continue;
            }
            var push = (Before(points, i) - After(points, i)).Normalized().Rotate(90) * Radius * random.NextRange(0.15f, 0.2f);
            points[i] += outwards ? push : -push;
            left--;
        }
    }

    /// <summary>Fills the outline's dents for the most part.</summary>
    private static void MakePolygonMoreConvex(List<Vector2> points, Random random)
    {
        for (var i = 0; i < points.Count; i++)
        {
            var (point, before, after) = (points[i], Before(points, i), After(points, i));
            var turn = (point.Y - before.Y) * (after.X - before.X) - (point.X - before.X) * (after.Y - before.Y);
            if (turn > 0)
                points[i] = Vector2.Lerp(point, (before + after) / 2, random.NextRange(0.7f, 0.95f));
        }
    }

    private static Vector2 Before(List<Vector2> points, int index) => points[(index + points.Count - 1) % points.Count];

    private static Vector2 After(List<Vector2> points, int index) => points[(index + 1) % points.Count];
}
