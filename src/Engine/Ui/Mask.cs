using SkiaSharp;

namespace Engine;

/// <summary>Shows its children only within its own rectangle; they can't be touched outside of it either.</summary>
public sealed class Mask : UiElement, IWrapsChildren
{
    /// <summary>Rounds the corners.</summary>
    public float Radius { get; set; }

    /// <summary>How far inside of the rectangle the visible area begins; negative shows more.</summary>
    public float Inset { get; set; }

    public Rect Area => UiRect.Rect.Grow(-Inset);

    void IWrapsChildren.BeginChildren(Painter painter)
    {
        // The clip has to lie in this object's space, the children's painter in the canvas's.
        var area = Area;
        var matrix = Object.LocalToWorld;
        UiPicture.LimitView(area.Transform(matrix));
        if (Radius <= 0 && Object.Rotation == 0)
        {
            painter.Clip(area.Transform(matrix));
            return;
        }
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRoundRect(Painter.ToSk(area), Radius));
        using var shape = builder.Detach();
        shape.Transform(Painter.ToSk(matrix));
        painter.Clip(shape);
    }
}
