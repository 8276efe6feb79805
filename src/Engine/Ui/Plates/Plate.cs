using System.Numerics;

namespace Engine;

/// <summary>
/// A surface drawn after a <see cref="PlateStyle"/> in any size. Its children sink with its face. Keeps the pointer from
/// what lies behind.
/// </summary>
public sealed class Plate : Graphic, IWrapsChildren
{
    private PlatePicture? m_picture;

    public Plate() => CatchesPointer = true;

    public PlateStyle Style { get; set; } = new();

    /// <summary>How far the face is pressed into its lip.</summary>
    public float Sink { get; set; }

    public override void Draw(Painter painter)
    {
        var rect = UiRect.Rect;
        if (rect.Width <= 0 || rect.Height <= 0)
            return;
        var key = PlateShapeKey.Of(Style, rect.Size, Sink);
        if (m_picture == null || !m_picture.Key.IsSameAs(key))
            m_picture = PlatePicture.Get(key);
        m_picture.Draw(painter, rect, Color);
    }

    void IWrapsChildren.BeginChildren(Painter painter)
    {
        if (Sink != 0)
            UiPicture.Move(painter, Object, new Vector2(0, -Sink));
    }
}
