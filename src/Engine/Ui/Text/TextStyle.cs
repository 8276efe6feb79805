namespace Engine;

/// <summary>How a text looks. Widths and distances are fractions of the font size, so a style serves every size.</summary>
public sealed record TextStyle
{
    /// <summary>A font file among the resources, in the folder Fonts.</summary>
    public string Font { get; init; } = "Nunito-Black";

    /// <summary>The font for bold passages.</summary>
    public string BoldFont { get; init; } = "Nunito-Black";

    public float Size { get; init; } = 36;

    public VerticalGradient Face { get; init; } = Color.White;

    public Color Outline { get; init; } = Color.Clear;

    /// <summary>How far the outline reaches beyond the letters.</summary>
    public float OutlineWidth { get; init; }

    public Color Shadow { get; init; } = Color.Clear;

    /// <summary>How far the shadow falls.</summary>
    public float ShadowDrop { get; init; }

    /// <summary>From one line to the next.</summary>
    public float LineHeight { get; init; } = 1.15f;

    /// <summary>Extra room between letters.</summary>
    public float Tracking { get; init; }

    /// <summary>Whether the font has all signs of the text; others would show as boxes.</summary>
    public bool CanWrite(string text) => Fonts.Get(Font).Has(text);
}
