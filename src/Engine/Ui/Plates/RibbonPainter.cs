/*
 * Draws a ribbon in layers: one shadow for the whole outline, the two tails, the folds, and last
 * the band, which PlatePainter draws as a plain plate over their inner ends. Tail and Fold only
 * build paths, mirrored by a sign that points towards the middle. Tail length and drop follow from
 * the height, and PlatePicture uses the same TailLength to keep the tails out of the part it
 * stretches, so changes to these proportions affect it too.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Draws a ribbon: a band like any plate, and behind it the folded tails.</summary>
internal static class RibbonPainter
{
    /// <summary>How far the tails stand out on each side of the band.</summary>
    public static float TailLength(float height) => MathF.Round(height * 0.36f);

    /// <summary>How far the tails hang below the band.</summary>
    private static float TailDrop(float height) => MathF.Round(height * 0.14f);

    public static void Draw(SKCanvas canvas, SKRect area, float radius, PlateStyle style)
    {
        var length = TailLength(area.Height);
        var drop = TailDrop(area.Height);
        // The area includes the tails, so the band is smaller: a height of 100 gives length 36 and
        // drop 14, hence a band 86 high that begins 36 in from each side.
        var band = new SKRect(area.Left + length, area.Top, area.Right - length, area.Bottom - drop);
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        using var left = Tail(area.Left, band.Left, band, drop);
        using var right = Tail(area.Right, band.Right, band, drop);
        using var leftFold = Fold(band.Left, 1, band, drop);
        using var rightFold = Fold(band.Right, -1, band, drop);
        // All three shapes go into one shadow pass before anything else is painted, so no part
        // casts its shadow on another.
        PlatePainter.DrawShadow(canvas, style, paint, () =>
        {
            canvas.DrawPath(left, paint);
            canvas.DrawPath(right, paint);
            canvas.DrawRoundRect(band, radius, radius, paint);
        });
        var shade = Color.Lerp(style.Face.Bottom, style.LipColor, 0.45f);
        DrawOutlined(canvas, left, shade, style, paint);
        DrawOutlined(canvas, right, shade, style, paint);
        DrawOutlined(canvas, leftFold, style.Outline, style, paint);
        DrawOutlined(canvas, rightFold, style.Outline, style, paint);
        // The copy of the style has no shadow, as that has been drawn and would now fall on the
        // tails.
        PlatePainter.Draw(canvas, band, radius, style with { Shape = PlateShape.Rounded, Shadow = Color.Clear }, sink: 0);
    }

    /// <summary>From the outer end with its notch to some way under the band.</summary>
    private static SKPath Tail(float outer, float bandEdge, SKRect band, float drop)
    {
        // 1 for the left tail and -1 for the right, so one set of points serves both.
        var inward = MathF.Sign(bandEdge - outer);
        var length = MathF.Abs(bandEdge - outer);
        // The 3 units here and in top and bottom leave room for the outer half of the outline's
        // stroke.
        var edge = 3 * inward;
        var top = band.Top + drop + 3;
        var bottom = band.Bottom + drop - 3;
        using var builder = new SKPathBuilder();
        builder.MoveTo(outer + edge, top);
        // Ends 0.7 lengths under the band, which hides this edge. With the outer end at 0 and the
        // band from 36, the tail runs from 3 to 61.2 and its notch reaches 18.12.
        builder.LineTo(bandEdge + inward * length * 0.7f, top);
        builder.LineTo(bandEdge + inward * length * 0.7f, bottom);
        builder.LineTo(outer + edge, bottom);
        builder.LineTo(outer + edge + inward * length * 0.42f, (top + bottom) / 2);
        builder.Close();
        return builder.Detach();
    }

    /// <summary>
    /// Fills, then strokes on top. Skia takes a stroke width of 0 for a hairline, so then only a
    /// clear outline colour hides it.
    /// </summary>
    private static void DrawOutlined(SKCanvas canvas, SKPath shape, Color color, PlateStyle style, SKPaint paint)
    {
        paint.Color = color;
        canvas.DrawPath(shape, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = style.OutlineWidth;
        paint.Color = style.Outline;
        canvas.DrawPath(shape, paint);
        // The next shape uses the same paint and begins with a fill.
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>The dark triangle where the ribbon goes behind itself.</summary>
    private static SKPath Fold(float bandEdge, int inward, SKRect band, float drop)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(bandEdge + inward * 2, band.Bottom - 6);
        // 1.8 drops and the 0.7 lengths of Tail both come to 0.252 of the height, apart from
        // rounding, so the fold ends at the tail's inner corner: 61.2 across and 97 down at height
        // 100. Change them together. The upper 6 units lie under the band.
        builder.LineTo(bandEdge + inward * drop * 1.8f, band.Bottom - 6);
        builder.LineTo(bandEdge + inward * drop * 1.8f, band.Bottom + drop - 3);
        builder.Close();
        return builder.Detach();
    }
}
