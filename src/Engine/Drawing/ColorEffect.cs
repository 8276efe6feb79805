namespace Engine;

/// <summary>
/// Recolours all that is drawn through it: <c>out = lerp(c, Coloring, ColoringStrength) * lerp(white, Impurity, ImpurityStrength)</c>.
/// Greys disabled controls, whitens what is hit.
/// </summary>
public readonly record struct ColorEffect(Color Coloring, float ColoringStrength, Color Impurity, float ImpurityStrength)
{
    public bool IsNone => ColoringStrength == 0 && ImpurityStrength == 0;

    public Color Apply(Color color)
    {
        var colored = Color.Lerp(color, Coloring, ColoringStrength);
        var shade = Color.Lerp(Color.White, Impurity, ImpurityStrength);
        return new Color(colored.R * shade.R, colored.G * shade.G, colored.B * shade.B, color.A);
    }
}
