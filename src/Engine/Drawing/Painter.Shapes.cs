using System.Numerics;
using SkiaSharp;

namespace Engine;

public sealed partial class Painter
{
    private readonly SKPaint m_fill = new() { IsAntialias = true };
    private readonly SKPaint m_line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };

    public void Fill(Rect area, Color color) => Canvas.DrawRect(ToSk(area), WithColor(m_fill, color));

    /// <summary>With round corners.</summary>
    public void Fill(Rect area, float radius, Color color) =>
        Canvas.DrawRoundRect(ToSk(area), radius, radius, WithColor(m_fill, color));

    public void Fill(SKPath path, Color color) => Canvas.DrawPath(path, WithColor(m_fill, color));

    public void FillCircle(Vector2 center, float radius, Color color) =>
        Canvas.DrawCircle(center.X, center.Y, radius, WithColor(m_fill, color));

    public void Line(Vector2 from, Vector2 to, float width, Color color) =>
        Canvas.DrawLine(from.X, from.Y, to.X, to.Y, WithColor(Pen(width), color));

    public void Line(SKPath path, float width, Color color) => Canvas.DrawPath(path, WithColor(Pen(width), color));

    private SKPaint Pen(float width)
    {
        m_line.StrokeWidth = width;
        return m_line;
    }

    private SKPaint WithColor(SKPaint paint, Color color)
    {
        paint.Color = ToDrawn(color);
        return paint;
    }

    /// <summary>A colour after the effect and alpha in force.</summary>
    private SKColor ToDrawn(Color color)
    {
        var seen = m_state.Effect.Apply(color);
        return seen.WithAlpha(color.A * m_state.Alpha);
    }
}
