/*
 * Paints a plate from back to front straight onto a Skia canvas: DrawBack lays down shadow,
 * outline and lip, then DrawFace adds rim, face and shine on a smaller area. Each layer is a full
 * shape that covers the middle of the one before, so only its border stays visible and the order
 * of the calls matters. Radii shrink along with the insets, which keeps the corners concentric.
 * RibbonPainter uses Draw for its band and DrawShadow for its whole outline.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Draws the layers of a plate; y down.</summary>
internal static class PlatePainter
{
    /// <summary>A whole plate; a sunken one has less of its lip to show.</summary>
    public static void Draw(SKCanvas canvas, SKRect area, float radius, PlateStyle style, float sink)
    {
        DrawBack(canvas, area, radius, style);
        var edge = style.OutlineWidth;
        area.Inflate(-edge, -edge);
        // What stays free at the bottom is the visible lip. PlatePicture lowers the top of the
        // area by the sink, so the face moves without changing its height: at height 100, outline
        // 3, lip 10 and sink 4 it is 96 - 6 - 6 = 84, just as 100 - 6 - 10 without a sink.
        area.Bottom -= MathF.Max(0, style.Lip - sink);
        DrawFace(canvas, area, MathF.Max(0, radius - edge), style);
    }

    private static void DrawBack(SKCanvas canvas, SKRect area, float radius, PlateStyle style)
    {
        using var paint = new SKPaint { IsAntialias = true };
        using var outer = Shape(style, area, radius);
        DrawShadow(canvas, style, paint, () => canvas.DrawRoundRect(outer, paint));
        if (style.Outline.A > 0)
        {
            paint.Color = style.Outline;
            canvas.DrawRoundRect(outer, paint);
        }
        if (style.Lip <= 0)
            return;
        // The lip fills all within the outline; the face, drawn later, leaves only its lower strip
        // in sight.
        area.Inflate(-style.OutlineWidth, -style.OutlineWidth);
        using var lip = Shape(style, area, radius - style.OutlineWidth);
        paint.Color = style.LipColor;
        canvas.DrawRoundRect(lip, paint);
    }

    private static void DrawFace(SKCanvas canvas, SKRect area, float radius, PlateStyle style)
    {
        var rim = style.RimWidth;
        if (rim > 0)
            Fill(canvas, area, radius, style.Rim, style);
        // The gradient of the face runs over this smaller area, not over that of the rim, so both
        // show their full range of colours.
        Fill(canvas, SKRect.Inflate(area, -rim, -rim), MathF.Max(0, radius - rim), style.Face, style);
        if (style.Shine > 0)
            DrawShine(canvas, area, radius, style.Shine);
    }

    private static void Fill(SKCanvas canvas, SKRect area, float radius, VerticalGradient colors, PlateStyle style)
    {
        using var paint = new SKPaint { IsAntialias = true };
        using var shape = Shape(style, area, radius);
        using var gradient = colors.ToShader(area.Top, area.Bottom);
        paint.Shader = gradient;
        canvas.DrawRoundRect(shape, paint);
    }

    /// <summary>
    /// Draws a shape as a shadow. The callback has to draw with the same paint, since colour and
    /// blur are set on that; the paint keeps the shadow's colour afterwards, so callers set their
    /// own next.
    /// </summary>
    public static void DrawShadow(SKCanvas canvas, PlateStyle style, SKPaint paint, Action drawShape)
    {
        if (style.Shadow.A <= 0)
            return;
        using var blur = style.ShadowBlur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, style.ShadowBlur / 2) : null;
        paint.MaskFilter = blur;
        paint.Color = style.Shadow;
        canvas.Save();
        canvas.Translate(0, style.ShadowDrop);
        drawShape();
        canvas.Restore();
        // The caller goes on using the paint, while the blur is disposed of at the end of this
        // method.
        paint.MaskFilter = null;
    }

    /// <summary>A bright rim that fades from the top down, and a gleam in the upper left corner.</summary>
    private static void DrawShine(SKCanvas canvas, SKRect area, float radius, float strength)
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        const float Rim = 4;
        // A stroke lies half on each side of its path; moved in by half its width, it stays within
        // the area.
        var rim = area;
        rim.Inflate(-Rim / 2, -Rim / 2);
        // The fade ends at 1.2 times the radius, so 33.6 below the top for 28, and at 16.8 at
        // least. Below that the clamp keeps it transparent. The casts to byte rely on a strength
        // from 0 to 1.
        using var fade = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Top + MathF.Max(radius, 14) * 1.2f),
            [SKColors.White.WithAlpha((byte)(150 * strength)), SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp);
        paint.Shader = fade;
        paint.StrokeWidth = Rim;
        canvas.DrawRoundRect(rim, MathF.Max(0, radius - Rim / 2), MathF.Max(0, radius - Rim / 2), paint);
        // A shader would take the place of the gleam's colour.
        paint.Shader = null;

        if (radius < 10)
            return;
        var width = MathF.Min(7, radius * 0.3f);
        var inset = width * 1.5f;
        // The circle shares its centre with the corner's rounding. Radius 20 gives width 6 and
        // inset 9, so a circle of radius 11.
        var arc = new SKRect(area.Left + inset, area.Top + inset, area.Left + 2 * radius - inset, area.Top + 2 * radius - inset);
        paint.Color = SKColors.White.WithAlpha((byte)(225 * strength));
        paint.StrokeWidth = width;
        // Skia counts degrees clockwise from the right, so 192 to 254 lies between left (180) and
        // top (270).
        canvas.DrawArc(arc, 192, 62, false, paint);
    }

    private static SKRoundRect Shape(PlateStyle style, SKRect area, float radius)
    {
        var shape = new SKRoundRect();
        // Insets can exceed the radius, as with the lip of a sharp plate, so it stops at 0.
        var round = new SKPoint(MathF.Max(0, radius), MathF.Max(0, radius));
        var below = style.Shape == PlateShape.Tab ? SKPoint.Empty : round;
        // Skia expects upper left, upper right, lower right, lower left.
        shape.SetRectRadii(area, [round, round, below, below]);
        return shape;
    }
}
