using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The two pictures of which a plate is put together. The back (shadow, outline, lip) stretches both ways, the face (its
/// gradient and shine) sideways only. So plates of one style and height share them, whatever their widths.
/// </summary>
internal sealed class PlatePictures
{
    private const int MostKept = 400;

    private static readonly Dictionary<(PlateStyle, int Radius, int Height), PlatePictures> s_kept = [];

    private readonly PlateStyle m_style;
    private readonly int m_radius;
    private readonly int m_height;
    private readonly float m_margin;
    private readonly Sprite m_back;
    private readonly Sprite m_face;

    private PlatePictures(PlateStyle style, int radius, int height)
    {
        m_style = style;
        m_radius = radius;
        m_height = height;
        m_margin = style.Shadow.A > 0 ? MathF.Ceiling(style.ShadowBlur * 2 + style.ShadowDrop) : 0;
        m_back = MakeBack();
        m_face = MakeFace();
    }

    public static PlatePictures Get(PlateStyle style, Vector2 size)
    {
        var key = (style, RadiusFor(style, size), (int)MathF.Round(size.Y));
        if (s_kept.TryGetValue(key, out var kept))
            return kept;
        if (s_kept.Count >= MostKept)
            s_kept.Clear();
        return s_kept[key] = new PlatePictures(style, key.Item2, key.Item3);
    }

    public bool Serves(Vector2 size) => (int)MathF.Round(size.Y) == m_height && RadiusFor(m_style, size) == m_radius;

    public void Draw(Painter painter, Rect area, Color tint, float sink)
    {
        var edge = m_style.OutlineWidth;
        painter.DrawSliced(m_back, (area with { Max = area.Max - new Vector2(0, sink) }).Grow(m_margin), tint);
        var face = new Rect(area.Min + new Vector2(edge, edge + m_style.Lip - sink), area.Max - new Vector2(edge, edge + sink));
        painter.DrawSliced(m_face, face, tint);
    }

    private static int RadiusFor(PlateStyle style, Vector2 size) => (int)MathF.Min(style.Radius, MathF.Min(size.X, size.Y) / 2);

    private Sprite MakeBack()
    {
        var corner = m_margin + m_radius + 1;
        var size = corner * 2 + 2;
        return new Sprite("Plate back", new Vector2(size), canvas => DrawBack(canvas, size)) { Border = new Border(corner, corner, corner, corner) };
    }

    private Sprite MakeFace()
    {
        var edge = m_style.OutlineWidth;
        var height = MathF.Max(1, m_height - edge * 2 - m_style.Lip);
        var corner = MathF.Max(1, m_radius - edge) + 1;
        var size = new Vector2(corner * 2 + 2, height);
        return new Sprite("Plate face", size, canvas => DrawFace(canvas, size)) { Border = new Border(corner, 0, corner, 0) };
    }

    private void DrawBack(SKCanvas canvas, float size)
    {
        var area = new SKRect(m_margin, m_margin, size - m_margin, size - m_margin);
        using var paint = new SKPaint { IsAntialias = true };
        if (m_style.Shadow.A > 0)
        {
            using var blur = m_style.ShadowBlur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, m_style.ShadowBlur / 2) : null;
            paint.MaskFilter = blur;
            paint.Color = m_style.Shadow;
            var shadow = area;
            shadow.Offset(0, m_style.ShadowDrop);
            Fill(canvas, shadow, m_radius, paint);
            paint.MaskFilter = null;
        }
        if (m_style.Outline.A > 0)
        {
            paint.Color = m_style.Outline;
            Fill(canvas, area, m_radius, paint);
        }
        if (m_style.Lip > 0)
        {
            paint.Color = m_style.LipColor;
            area.Inflate(-m_style.OutlineWidth, -m_style.OutlineWidth);
            Fill(canvas, area, m_radius - m_style.OutlineWidth, paint);
        }
    }

    private void DrawFace(SKCanvas canvas, Vector2 size)
    {
        var area = new SKRect(0, 0, size.X, size.Y);
        var radius = MathF.Max(0, m_radius - m_style.OutlineWidth);
        using var paint = new SKPaint { IsAntialias = true };
        using var gradient = m_style.Face.ToShader(0, size.Y);
        paint.Shader = gradient;
        Fill(canvas, area, radius, paint);
    }

    private void Fill(SKCanvas canvas, SKRect area, float radius, SKPaint paint)
    {
        using var shape = new SKRoundRect();
        var round = new SKPoint(radius, radius);
        var below = m_style.Shape == PlateShape.Tab ? SKPoint.Empty : round;
        shape.SetRectRadii(area, [round, round, below, below]);
        canvas.DrawRoundRect(shape, paint);
    }
}
