namespace Mirelo.Content;

/// <summary>Knows where the ground is while an arena is put together.</summary>
internal sealed class Surfaces
{
    private readonly List<IReadOnlyList<Vector2>> m_outlines = [];

    public Rect Bounds => new(
        m_outlines.SelectMany(outline => outline).Aggregate(Vector2.Min),
        m_outlines.SelectMany(outline => outline).Aggregate(Vector2.Max));

    public void Add(IReadOnlyList<Vector2> outline) => m_outlines.Add(outline);

    /// <summary>The highest place to stand at an x, below a height.</summary>
    public Vector2 At(float x, float below = float.MaxValue)
    {
        var places = AllAt(x).Where(place => place.Point.Y <= below).ToList();
        return places.Count > 0 ? places.MaxBy(place => place.Point.Y).Point : throw new ArgumentException($"There is no ground at x {x} below {below}");
    }

    /// <summary>All places to stand at an x, with the ground's slope in degrees.</summary>
    public IEnumerable<(Vector2 Point, float Slope)> AllAt(float x)
    {
        foreach (var outline in m_outlines)
        {
            var crossings = new List<(Vector2 Point, float Slope)>();
            for (var i = 0; i < outline.Count; i++)
            {
                var (a, b) = (outline[i], outline[(i + 1) % outline.Count]);
                if (a.X <= x == b.X <= x)
                    continue;
                var way = (b - a) * MathF.Sign(b.X - a.X);
                crossings.Add((Vector2.Lerp(a, b, (x - a.X) / (b.X - a.X)), MathF.Atan2(way.Y, way.X).ToDegrees()));
            }
            // From above one enters the ground at every second line.
            crossings.Sort((one, other) => other.Point.Y.CompareTo(one.Point.Y));
            for (var i = 0; i < crossings.Count; i += 2)
                yield return crossings[i];
        }
    }
}
