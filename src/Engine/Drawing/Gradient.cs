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
        var color = ValueAt(colors, at, Color.Lerp);
        return alphas == null ? color : color.WithAlpha(ValueAt(alphas, at, float.Lerp));
    }

    private static T ValueAt<T>((float At, T Value)[] keys, float at, Func<T, T, float, T> lerp)
    {
        for (var i = 0; i < keys.Length; i++)
        {
            if (at > keys[i].At)
                continue;
            if (i == 0)
                return keys[0].Value;
            var (before, after) = (keys[i - 1], keys[i]);
            return lerp(before.Value, after.Value, (at - before.At) / (after.At - before.At));
        }
        return keys[^1].Value;
    }
}
