using System.Numerics;

namespace Engine;

/// <summary>
/// Recolours its object with all below it, for instance greys a control that can't be used. The effect may be limited to
/// a part of the canvas.
/// </summary>
public sealed class ColorFilter : UiElement, IWrapsDrawing
{
    /// <summary>What a disabled control looks like.</summary>
    public static readonly ColorEffect Disabled = new(Color.FromHex("#A9A3B8"), 0.62f, Color.White, 0);

    public ColorEffect Effect { get; set; } = Disabled;

    bool IWrapsDrawing.Begin(Painter painter)
    {
        painter.SetEffect(Effect);
        return true;
    }
}
