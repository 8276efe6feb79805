/*
 * Turns a style's fill or line description into an SKPaint for one shape, or null where there is
 * nothing to paint. Filling and Line both go through Make, which takes a plain colour or follows a
 * url reference through the byId dictionary to a gradient element. Gradients need the shape
 * because their coordinates may be fractions of its box. The caller owns the paint it gets and
 * disposes of it after drawing.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Engine;

/// <summary>Makes the paints of an SVG's shapes, with a colour or with a gradient from its definitions.</summary>
internal sealed class SvgPaints(Dictionary<string, XElement> byId)
{
    public SKPaint? Filling(in SvgStyle style, SKPath shape, float opacity) =>
        style.Fill == "none" ? null : Make(style.Fill, shape, opacity * style.FillOpacity);

    public SKPaint? Line(in SvgStyle style, SKPath shape, float opacity)
    {
        if (style.Stroke == "none" || style.StrokeWidth <= 0)
            return null;
        var paint = Make(style.Stroke, shape, opacity * style.StrokeOpacity);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = style.StrokeWidth;
        // The corner limit that SVG uses when none is given; a miter join sharper than this is
        // drawn as a bevel.
        paint.StrokeMiter = 4;
        paint.StrokeCap = style.Cap switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt };
        paint.StrokeJoin = style.Join switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter };
        if (style.Dashes != "none")
        {
            // A dash effect needs pairs of on and off lengths, so an odd list is used twice: 5 3 2
            // becomes 5 3 2 5 3 2.
            var lengths = SvgPicture.Numbers(style.Dashes);
            using var dashes = SKPathEffect.CreateDash(lengths.Length % 2 == 0 ? lengths : [.. lengths, .. lengths], 0);
            paint.PathEffect = dashes;
        }
        return paint;
    }

    private SKPaint Make(string description, SKPath shape, float opacity)
    {
        var paint = new SKPaint { IsAntialias = true };
        if (!description.StartsWith("url(", StringComparison.Ordinal))
        {
            paint.Color = Fade(ToColor(description), opacity);
            return paint;
        }
        // Cuts off "url(#" and the closing bracket, so "url(#sky)" looks up "sky"; an unknown id
        // throws.
        using var gradient = Gradient(byId[description[5..^1]], shape.TightBounds);
        paint.Shader = gradient;
        // The shader supplies the colours, and only the paint's alpha still counts, which fades
        // the whole gradient.
        paint.Color = Fade(SKColors.White, opacity);
        return paint;
    }

    /// <summary>
    /// In a box with left edge 10 and width 40, an x of 0.5 lands at 30. Any element other than
    /// linearGradient is read as a radial one.
    /// </summary>
    private static SKShader Gradient(XElement gradient, SKRect bounds)
    {
        var stops = gradient.Elements().ToList();
        var colors = stops.ConvertAll(stop => Fade(ToColor(stop.Attribute("stop-color")?.Value ?? "#000"), SvgPicture.Number(stop, "stop-opacity", 1)));
        var places = stops.ConvertAll(stop => SvgPicture.Number(stop, "offset", 0));
        // Unless it says otherwise, a gradient is measured in fractions of the shape's box.
        var toShape = gradient.Attribute("gradientUnits")?.Value == "userSpaceOnUse"
            ? SKMatrix.Identity
            : new SKMatrix(bounds.Width, 0, bounds.Left, 0, bounds.Height, bounds.Top, 0, 0, 1);
        if (gradient.Name.LocalName == "linearGradient")
            return SKShader.CreateLinearGradient(Point("x1", 0, "y1", 0), Point("x2", 1, "y2", 0), [.. colors], [.. places], SKShaderTileMode.Clamp, toShape);
        return SKShader.CreateRadialGradient(Point("cx", 0.5f, "cy", 0.5f), SvgPicture.Number(gradient, "r", 0.5f), [.. colors], [.. places], SKShaderTileMode.Clamp, toShape);

        SKPoint Point(string x, float otherwiseX, string y, float otherwiseY) =>
            new(SvgPicture.Number(gradient, x, otherwiseX), SvgPicture.Number(gradient, y, otherwiseY));
    }

    private static SKColor ToColor(string text) => text switch
    {
        "white" => SKColors.White,
        "black" => SKColors.Black,
        _ => Color.FromHex(text),
    };

    /// <summary>
    /// Multiplies the alpha that the colour already has: 128 at opacity 0.5 becomes 64.
    /// </summary>
    private static SKColor Fade(SKColor color, float opacity) => color.WithAlpha((byte)MathF.Round(color.Alpha * opacity));
}
