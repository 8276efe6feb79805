namespace Engine;

/// <summary>
/// Something drawn within a <see cref="UiRect"/>. Elements are drawn in hierarchy order, so children and later siblings
/// lie in front.
/// </summary>
public abstract class Graphic : UiElement
{
    /// <summary>Multiplies all colours of the drawing; its alpha fades it.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>
    /// Keeps the pointer from what lies behind. Whatever handles the pointer itself, like a button, catches it anyway.
    /// </summary>
    public bool CatchesPointer { get; set; }

    /// <summary>Recolours it, see <see cref="UiMaterial"/>.</summary>
    public UiMaterial? Material { get; set; }

    /// <summary>How far it may draw beyond its rectangle; what lies wholly outside of the view isn't drawn.</summary>
    internal virtual float Reach => 60;

    /// <summary>Draws it; the painter stands in the object's own space.</summary>
    public abstract void Draw(Painter painter);

    /// <summary>Whether any of it lies within an area of its canvas's world.</summary>
    internal bool ShowsIn(Rect area) => UiRect.Rect.Grow(Reach).Transform(Object.LocalToWorld).Overlaps(area);
}
