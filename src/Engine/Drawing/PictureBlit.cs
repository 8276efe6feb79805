/*
 * Maps an upright part of a page's image onto a parallelogram with one affine matrix and one tint.
 * Draw takes for granted what CanDraw tests and doesn't check it again. All calls share one paint
 * and one store of filters without a lock, so they must not overlap.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws single quads as images, for canvases in the processor's memory.</summary>
internal static class PictureBlit
{
    private static readonly SKPaint s_paint = new();
    private static readonly Dictionary<SKColor, SKColorFilter> s_tints = [];

    /// <summary>Whether a quad is a parallelogram of one colour that shows an upright part of the page.</summary>
    public static bool CanDraw(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> texture, ReadOnlySpan<SKColor> colors) =>
        colors[0] == colors[1] && colors[1] == colors[2] && colors[2] == colors[3]
        && Vector2.DistanceSquared(corners[0] + corners[2], corners[1] + corners[3]) < 0.01f
        && texture[0].Y == texture[1].Y && texture[1].X == texture[2].X && texture[2].Y == texture[3].Y && texture[3].X == texture[0].X
        && texture[2].X > texture[0].X && texture[2].Y > texture[0].Y;

    public static void Draw(SKCanvas canvas, PicturePage page, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> texture, SKColor color)
    {
        var source = new SKRect(texture[0].X, texture[0].Y, texture[2].X, texture[2].Y);
        // Canvas units for each page pixel: a source 32 wide on an edge 64 long gives a step of
        // length 2.
        var right = (corners[1] - corners[0]) / source.Width;
        var down = (corners[3] - corners[0]) / source.Height;
        s_paint.ColorFilter = Tint(color);
        // Tint leaves the alpha out, so it comes in here, once.
        s_paint.Color = SKColors.White.WithAlpha(color.Alpha);
        var place = corners[0];
        // Unscaled, unturned and within 0.01 of whole pixels, as at 10.004, the place is rounded
        // to 10 and pixels are copied without smoothing.
        var isCopy = Vector2.DistanceSquared(right, Vector2.UnitX) + Vector2.DistanceSquared(down, Vector2.UnitY) < 1e-6f && IsWhole(place) && IsWhole(texture[0]);
        if (isCopy)
            (right, down, place) = (Vector2.UnitX, Vector2.UnitY, new Vector2(MathF.Round(place.X), MathF.Round(place.Y)));
        // Replaces the canvas's matrix, so corners must already be in canvas pixels.
        canvas.SetMatrix(new SKMatrix(right.X, down.X, place.X, right.Y, down.Y, place.Y, 0, 0, 1));
        canvas.DrawImage(page.Image, source, new SKRect(0, 0, source.Width, source.Height), isCopy ? SKSamplingOptions.Default : Painter.Smooth, s_paint);
    }

    private static bool IsWhole(Vector2 point) =>
        Vector2.DistanceSquared(point, new Vector2(MathF.Round(point.X), MathF.Round(point.Y))) < 1e-4f;

    private static SKColorFilter? Tint(SKColor color)
    {
        // Keyed without alpha, so a fading quad keeps using one filter.
        var opaque = color.WithAlpha(255);
        if (opaque == SKColors.White)
            return null;
        if (s_tints.Count > 512)
            s_tints.Clear();
        if (!s_tints.TryGetValue(opaque, out var filter))
            s_tints[opaque] = filter = SKColorFilter.CreateBlendMode(opaque, SKBlendMode.Modulate);
        return filter;
    }
}
