namespace Engine;

/// <summary>
/// How graphics are recoloured. Several may share one, so that a change reaches them all. Without it they are drawn as they
/// are, but for a control that greys itself.
/// </summary>
public sealed class UiMaterial
{
    public ColorEffect Effect { get; set; }

    /// <summary>Limits the effect to a part of the canvas, in fractions of its size; null is everywhere.</summary>
    public Rect? Bounds { get; set; }
}
