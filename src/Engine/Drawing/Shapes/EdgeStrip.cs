using System.Numerics;

namespace Engine;

/// <summary>Lays the pictures of a shape's edges along its outline. The quads are computed once for each edge.</summary>
internal sealed class EdgeStrip
{
    // Less of a picture's length than this can't hold the picture: it would show as a torn shred.
    private const float LeastShare = 0.3f;

    private readonly Dictionary<ShapeEdge, List<Quad>> m_quads = [];

    public void Clear() => m_quads.Clear();

    public void Draw(Painter painter, List<Vector2> outline, bool isClosed, ShapeEdge edge, Color color)
    {
        if (!m_quads.TryGetValue(edge, out var quads))
            m_quads[edge] = quads = Build(outline, isClosed, edge);
        if (edge.IsPlain)
        {
            DrawLine(painter, quads, edge.Height, color);
            return;
        }
        Span<Vector2> corners = stackalloc Vector2[4];
        Span<Vector2> picture = stackalloc Vector2[4];
        foreach (var quad in quads)
        {
            (corners[0], corners[1], corners[2], corners[3]) = (quad.Start.Outer, quad.End.Outer, quad.End.Inner, quad.Start.Inner);
            (picture[0], picture[1], picture[2], picture[3]) = (new(quad.From, 1), new(quad.To, 1), new(quad.To, 0), new(quad.From, 0));
            painter.Quad(edge.Sprite, corners, picture, [color, color, color, color]);
        }
    }

    /// <summary>Its sides fade over one pixel: quads alone would show as stairs.</summary>
    private static void DrawLine(Painter painter, List<Quad> quads, float width, Color color)
    {
        var fade = Math.Min(0.5f, 0.5f / (width * MathF.Sqrt(Math.Abs(painter.Matrix.GetDeterminant()))));
        ReadOnlySpan<float> across = [-fade, fade, 1 - fade, 1 + fade];
        ReadOnlySpan<Color> colors = [color with { A = 0 }, color, color, color with { A = 0 }];
        ReadOnlySpan<Vector2> plain = [new(0.5f), new(0.5f), new(0.5f), new(0.5f)];
        Span<Vector2> corners = stackalloc Vector2[4];
        Span<Color> tints = stackalloc Color[4];
        foreach (var quad in quads)
            for (var i = 0; i < 3; i++)
            {
                (corners[0], corners[1], corners[2], corners[3]) = (quad.Start.At(across[i]), quad.End.At(across[i]), quad.End.At(across[i + 1]), quad.Start.At(across[i + 1]));
                (tints[0], tints[1], tints[2], tints[3]) = (colors[i], colors[i], colors[i + 1], colors[i + 1]);
                painter.Quad(null, corners, plain, tints);
            }
    }

    private static List<Quad> Build(List<Vector2> outline, bool isClosed, ShapeEdge edge)
    {
        var quads = new List<Quad>();
        foreach (var run in Runs(outline, isClosed, edge))
            LayAlong(quads, run, edge);
        return quads;
    }

    /// <summary>The pieces of the outline, clockwise, that face far enough up.</summary>
    private static List<List<Vector2>> Runs(List<Vector2> outline, bool isClosed, ShapeEdge edge)
    {
        var line = outline.ToList();
        if (isClosed)
        {
            if (SignedArea(line) > 0)
                line.Reverse();
            line.Add(line[0]);
        }
        var runs = new List<List<Vector2>>();
        List<Vector2>? run = null;
        for (var i = 0; i + 1 < line.Count; i++)
        {
            var along = line[i + 1] - line[i];
            if (along.LengthSquared() < 1e-8f)
                continue;
            if (Math.Abs(MathF.Atan2(along.Y, along.X)).ToDegrees() > edge.Slope)
            {
                run = null;
                continue;
            }
            if (run == null)
                runs.Add(run = [line[i]]);
            run.Add(line[i + 1]);
        }
        // A run that goes over the outline's first point is one run.
        if (isClosed && runs.Count > 1 && runs[0][0] == runs[^1][^1])
        {
            runs[^1].AddRange(runs[0].Skip(1));
            runs.RemoveAt(0);
        }
        return runs;
    }

    private static void LayAlong(List<Quad> quads, List<Vector2> run, ShapeEdge edge)
    {
        // Whole pictures only: stretched a little so that the last one ends with the run.
        var length = 0f;
        for (var i = 0; i + 1 < run.Count; i++)
            length += Vector2.Distance(run[i], run[i + 1]);
        var natural = edge.Height * edge.Sprite.Size.X / edge.Sprite.Size.Y;
        if (length < natural * LeastShare && !edge.IsPlain && run[0] != run[^1])
            return;
        var pictureLength = length / Math.Max(1, MathF.Round(length / natural));
        var at = 0f;
        for (var i = 0; i + 1 < run.Count; i++)
        {
            var (start, end) = (RungAt(run, i, edge), RungAt(run, i + 1, edge));
            var step = Vector2.Distance(run[i], run[i + 1]);
            var done = 0f;
            while (done < step - 1e-4f)
            {
                var from = at / pictureLength % 1;
                if (from > 0.9999f)
                    from = 0;
                // A quad can't go over the picture's end.
                var take = edge.IsPlain ? step : Math.Min(step - done, (1 - from) * pictureLength);
                var (left, right) = edge.IsPlain ? (0.5f, 0.5f) : (from, from + take / pictureLength);
                quads.Add(new Quad(Rung.Lerp(start, end, done / step), Rung.Lerp(start, end, (done + take) / step), left, right));
                done += take;
                at += take;
            }
        }
    }

    private static Rung RungAt(List<Vector2> run, int index, ShapeEdge edge)
    {
        var isLoop = run[0] == run[^1];
        var before = index > 0 ? run[index - 1] : isLoop ? run[^2] : run[0];
        var after = index + 1 < run.Count ? run[index + 1] : isLoop ? run[1] : run[^1];
        var along = Vector2.Normalize(after - before);
        var outwards = new Vector2(-along.Y, along.X) * edge.Height;
        return new Rung(run[index] + outwards * edge.Outside, run[index] - outwards * (1 - edge.Outside));
    }

    private static float SignedArea(List<Vector2> line)
    {
        var sum = 0f;
        for (var i = 0; i < line.Count; i++)
        {
            var (a, b) = (line[i], line[(i + 1) % line.Count]);
            sum += a.X * b.Y - b.X * a.Y;
        }
        return sum / 2;
    }

    /// <summary>The strip's two sides at one place, as a ladder has them.</summary>
    private readonly record struct Rung(Vector2 Outer, Vector2 Inner)
    {
        /// <summary>From 0 on the outer side to 1 on the inner one, or beyond.</summary>
        public Vector2 At(float across) => Vector2.Lerp(Outer, Inner, across);

        public static Rung Lerp(Rung a, Rung b, float t) => new(Vector2.Lerp(a.Outer, b.Outer, t), Vector2.Lerp(a.Inner, b.Inner, t));
    }

    /// <summary>Shows the picture from one share of its width to another.</summary>
    private readonly record struct Quad(Rung Start, Rung End, float From, float To);
}
