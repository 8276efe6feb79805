using System.Numerics;
using SkiaSharp;

namespace Engine;

public sealed partial class Painter
{
    private const float StripHeight = 6;

    private readonly SKPaint m_strip = new();
    private readonly SKPaint m_fill = new() { IsAntialias = true };

    public void Fill(Rect area, Color color)
    {
        if (DrawsPieces && m_state.Matrix is { M12: 0, M21: 0 })
            FillPixels(area.Transform(ToDevice), ToDrawn(color));
        else
            Canvas.DrawRect(ToSk(area), Filling(color));
    }

    /// <summary>
    /// With colours that change from top to bottom, for large upright areas such as skies. Strips of one opaque colour each cost a
    /// fraction of a gradient that is worked out for every pixel, and look the same.
    /// </summary>
    public void Fill(Rect area, Gradient fromTop)
    {
        var toDevice = ToDevice;
        var (low, high) = (Vector2.Transform(area.Min, toDevice), Vector2.Transform(area.Max, toDevice));
        var visible = m_state.Bounds;
        var end = Math.Min(low.Y, visible.Bottom);
        for (var y = Math.Max(MathF.Round(high.Y), visible.Top); y < end; y += StripHeight)
        {
            var color = ToDrawn(fromTop.Evaluate((y + StripHeight / 2 - high.Y) / (low.Y - high.Y)));
            FillPixels(new Rect(new Vector2(low.X, y), new Vector2(high.X, Math.Min(y + StripHeight, end))), color);
        }
    }

    /// <summary>With round corners.</summary>
    public void Fill(Rect area, float radius, Color color) =>
        Canvas.DrawRoundRect(ToSk(area), radius, radius, Filling(color));

    /// <summary>Without soft edges; in the canvas' own pixels, y down.</summary>
    private void FillPixels(Rect area, SKColor color)
    {
        if (DrawsPieces)
        {
            m_frame.Fill(PixelBounds.Of(area).Within(m_state.Bounds), PixelQuads.ToVector(color));
            return;
        }
        var canvas = Canvas;
        canvas.ResetMatrix();
        m_strip.Color = color;
        canvas.DrawRect(ToSk(area), m_strip);
    }

    private SKPaint Filling(Color color)
    {
        m_fill.Color = ToDrawn(color);
        return m_fill;
    }

    /// <summary>A colour after the effect and alpha in force.</summary>
    private SKColor ToDrawn(Color color)
    {
        var seen = m_state.Effect.Apply(color);
        return seen.WithAlpha(color.A * m_state.Alpha);
    }
}
