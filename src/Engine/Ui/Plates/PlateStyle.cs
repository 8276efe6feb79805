namespace Engine;

public enum PlateShape
{
    Rounded,

    /// <summary>Round at the top only.</summary>
    Tab,

    /// <summary>A band with folded tails on both sides.</summary>
    Ribbon,
}

/// <summary>
/// How a plate is drawn: the ground of buttons, panels, bars, badges and tabs. Lengths are in units of the canvas. From
/// back to front: shadow, outline, lip, rim, face, shine.
/// </summary>
public sealed record PlateStyle
{
    public PlateShape Shape { get; init; }

    /// <summary>Rounds the corners; large values give pills and circles.</summary>
    public float Radius { get; init; } = 28;

    public VerticalGradient Face { get; init; } = Color.White;

    /// <summary>A coloured frame around the face, within the outline.</summary>
    public VerticalGradient Rim { get; init; } = Color.Clear;
    public float RimWidth { get; init; }

    public Color Outline { get; init; } = Color.Clear;
    public float OutlineWidth { get; init; }

    /// <summary>The darker edge below the face, into which a pressed button sinks.</summary>
    public Color LipColor { get; init; } = Color.Clear;
    public float Lip { get; init; }

    /// <summary>How strong the light on the upper edge is, from 0 to 1.</summary>
    public float Shine { get; init; }

    public Color Shadow { get; init; } = Color.Clear;
    public float ShadowDrop { get; init; }
    public float ShadowBlur { get; init; }
}
