using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Shows what a camera sees as an element among others: it has its place in the order, fades with its group and is cut off by
/// masks. The camera sees as much of the world from bottom to top as ever, in the element's proportions.
/// </summary>
public sealed class CameraImage : Graphic
{
    private Camera? m_camera;

    public Camera? Camera
    {
        get => m_camera;
        set
        {
            m_camera.OrNull()?.Image = null;
            m_camera = value;
            value?.Image = this;
        }
    }

    /// <summary>Rounds the corners.</summary>
    public float Radius { get; set; }

    /// <summary>Where it stands on the screen.</summary>
    internal Rect PixelArea
    {
        get
        {
            var area = UiRect.Rect.Transform(Object.LocalToWorld);
            return Canvas is { EventCamera: not null } canvas ? new Rect(canvas.WorldToScreen(area.Min), canvas.WorldToScreen(area.Max)) : area;
        }
    }

    internal override float Reach => 0;

    public override void Draw(Painter painter)
    {
        if (!m_camera.IsAlive() || !m_camera.IsActiveAndEnabled)
            return;
        var rect = UiRect.Rect;
        painter.Save();
        painter.MultiplyAlpha(Color.A);
        painter.FadeAsOne();
        painter.Save();
        Clip(painter, rect);
        if (m_camera.Background is { } background)
            painter.Fill(rect, background);
        painter.Transform(Matrix3x2.CreateTranslation(-m_camera.Position)
            * Matrix3x2.CreateScale(rect.Height / (2 * m_camera.HalfHeight))
            * Matrix3x2.CreateTranslation(rect.Center));
        WorldPicture.DrawView(painter, m_camera);
        painter.Restore();
        painter.Restore();
    }

    protected override void OnDestroyed() => Camera = null;

    private void Clip(Painter painter, Rect rect)
    {
        if (Radius <= 0)
        {
            painter.Clip(rect);
            return;
        }
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRoundRect(Painter.ToSk(rect), Radius));
        using var shape = builder.Detach();
        painter.Clip(shape);
    }
}
