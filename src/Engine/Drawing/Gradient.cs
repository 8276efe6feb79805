namespace Engine;

/// <summary>A colour that changes along 0 to 1, with separate keys for colour and for alpha, both sorted by their place.</summary>
public sealed class Gradient((float At, Color Color)[] colors, (float At, float Alpha)[]? alphas = null)
{
    public IReadOnlyList<(float At, Color Color)> Colors => colors;

    public IReadOnlyList<(float At, float Alpha)>? Alphas => alphas;

    /// <summary>One colour that fades away towards the end.</summary>
    public static Gradient FadingOut(Color color, float from = 0.5f) => new([(0, color)], [(0, 1), (from, 1), (1, 0)]);

    public Color Evaluate(float at)
    {
        var color = ColorAt(at);
        return alphas == null ? color : color.WithAlpha(AlphaAt(alphas, at));
    }

    private Color ColorAt(float at)
    {
        for (var i = 0; i < colors.Length; i++)
        {
            if (at > colors[i].At)
                continue;
            if (i == 0)
                return colors[0].Color;
            var (before, after) = (colors[i - 1], colors[i]);
            return Color.Lerp(before.Color, after.Color, (at - before.At) / (after.At - before.At));
        }
        return colors[^1].Color;
    }

    private static float AlphaAt((float At, float Alpha)[] keys, float at)
    {
        for (var i = 0; i < keys.Length; i++)
        {
            if (at > keys[i].At)
                continue;
            if (i == 0)
                return keys[0].Alpha;
            var (before, after) = (keys[i - 1], keys[i]);
            return before.Alpha + (after.Alpha - before.Alpha) * (at - before.At) / (after.At - before.At);
        }
        return keys[^1].Alpha;
    }
}
