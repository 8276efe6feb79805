using SkiaSharp;

namespace Engine;

/// <summary>
/// Recolours all that is drawn through it: <c>out = lerp(c, Coloring, ColoringStrength) * lerp(white, Impurity, ImpurityStrength)</c>.
/// Greys disabled controls, whitens what is hit.
/// </summary>
public readonly record struct ColorEffect(Color Coloring, float ColoringStrength, Color Impurity, float ImpurityStrength)
{
    public bool IsNone => ColoringStrength == 0 && ImpurityStrength == 0;

    /// <summary>The same for a single colour; its alpha stays.</summary>
    public Color Apply(Color color)
    {
        if (IsNone)
            return color;
        var colored = Color.Lerp(color, Coloring, ColoringStrength);
        var shade = Color.Lerp(Color.White, Impurity, ImpurityStrength);
        return new Color(colored.R * shade.R, colored.G * shade.G, colored.B * shade.B, color.A);
    }

    /// <summary>The same effect with a part of its strength, from 0 to 1.</summary>
    public ColorEffect Faded(float amount) =>
        this with { ColoringStrength = ColoringStrength * amount, ImpurityStrength = ImpurityStrength * amount };
}

/// <summary>The effects in use as filters for pictures. An effect that fades makes a new one each frame, so few are kept.</summary>
internal static class ColorEffectFilters
{
    private const int Most = 64;
    private static readonly Dictionary<ColorEffect, SKColorFilter> s_filters = [];

    public static SKColorFilter? Of(in ColorEffect effect)
    {
        if (effect.IsNone)
            return null;
        if (s_filters.TryGetValue(effect, out var filter))
            return filter;
        if (s_filters.Count == Most)
            s_filters.Clear();
        return s_filters[effect] = Make(effect);
    }

    private static SKColorFilter Make(in ColorEffect effect)
    {
        var shade = Color.Lerp(Color.White, effect.Impurity, effect.ImpurityStrength);
        var keep = 1 - Math.Clamp(effect.ColoringStrength, 0, 1);
        var added = effect.Coloring;
        return SKColorFilter.CreateColorMatrix(
        [
            keep * shade.R, 0, 0, 0, (1 - keep) * added.R * shade.R,
            0, keep * shade.G, 0, 0, (1 - keep) * added.G * shade.G,
            0, 0, keep * shade.B, 0, (1 - keep) * added.B * shade.B,
            0, 0, 0, 1, 0,
        ]);
    }
}
