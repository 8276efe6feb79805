using System.Numerics;

namespace Engine;

/// <summary>
/// A surface drawn after a <see cref="PlateStyle"/> in any size. Its children are centred on its face, above the lip, and
/// sink with it. Keeps the pointer from what lies behind.
/// </summary>
public sealed class Plate : Graphic, IWrapsChildren
{
    private PlateStyle m_style = new();
    private PlatePictures? m_pictures;

    public Plate() => CatchesPointer = true;

    public PlateStyle Style
    {
        get => m_style;
        set
        {
            m_style = value;
            m_pictures = null;
        }
    }

    /// <summary>How far the face is pressed into its lip.</summary>
    public float Sink { get; set; }

    public override void Draw(Painter painter)
    {
        var rect = UiRect.Rect;
        if (rect.Width <= 0 || rect.Height <= 0)
            return;
        if (m_pictures == null || !m_pictures.Serves(rect.Size))
            m_pictures = PlatePictures.Get(m_style, rect.Size);
        m_pictures.Draw(painter, rect, Color, Sink);
    }

    void IWrapsChildren.BeginChildren(Painter painter)
    {
        var rise = m_style.Lip / 2 - Sink;
        if (rise != 0)
            UiPicture.Move(painter, Object, new Vector2(0, rise));
    }
}
