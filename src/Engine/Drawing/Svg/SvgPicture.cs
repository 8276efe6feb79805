/*
 * Parses SVG text and records it as an SKPicture by walking the element tree once, depth first.
 * Read sets up the canvas, and the constructor indexes the ids and rejects unsupported attributes
 * before anything is drawn. Draw then handles each element: transform, clip, opacity, and either
 * its children or its own shape, with the style handed down by SvgStyle and the paints made by
 * SvgPaints. All of them draw on the one canvas, so each element must leave its state as it found
 * it.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Reads the drawings of this game: paths, circles, ellipses, rectangles, groups, gradients, clip paths and opacity. A general
/// SVG library took a second and a half to show the first picture. Whatever else a file holds is named in an exception.
/// </summary>
internal sealed class SvgPicture
{
    /// <summary>They change what a drawing program shows, but nothing here.</summary>
    private static readonly HashSet<string> s_unknown = ["class", "style", "filter", "mask", "display", "visibility", "gradientTransform", "href"];

    private readonly Dictionary<string, XElement> m_byId = [];
    private readonly SvgPaints m_paints;
    private readonly SKCanvas m_canvas;

    private SvgPicture(XElement root, SKCanvas canvas)
    {
        // The whole tree is indexed first, so an element may refer to an id that is defined
        // further down. If an id occurs twice, the last one counts. Unsupported names are compared
        // without their namespace, which catches xlink:href too.
        foreach (var attribute in root.DescendantsAndSelf().Attributes())
            if (attribute.Name == "id")
                m_byId[attribute.Value] = attribute.Parent!;
            else if (s_unknown.Contains(attribute.Name.LocalName))
                throw new NotSupportedException($"The SVG attribute '{attribute.Name.LocalName}' is none of those that pictures here may use");
        m_paints = new SvgPaints(m_byId);
        m_canvas = canvas;
    }

    /// <summary>Its origin is the top left corner of the file's view box.</summary>
    public static SKPicture Read(string text)
    {
        var root = XElement.Parse(text);
        // A missing viewBox yields no numbers and so ends in the exception below.
        var box = Numbers(root.Attribute("viewBox")?.Value ?? "");
        if (box.Length != 4)
            throw new NotSupportedException("Its size is missing, the viewBox of its root");
        using var recorder = new SKPictureRecorder();
        var area = new SKRect(0, 0, box[2], box[3]);
        var canvas = recorder.BeginRecording(area);
        // Clips before moving the origin, because the area is given in the picture's coordinates.
        // With a view box of "10 20 100 50", the point 10,20 then lands on the picture's corner.
        canvas.ClipRect(area, antialias: true);
        canvas.Translate(-box[0], -box[1]);
        new SvgPicture(root, canvas).DrawChildren(root, SvgStyle.Initial.With(root));
        return recorder.EndRecording();
    }

    internal static float Number(XElement element, string name, float otherwise) =>
        element.Attribute(name) is { } attribute ? Parse(attribute.Value) : otherwise;

    /// <summary>
    /// Numbers may be parted by spaces, commas, line feeds or tabs, in any mixture; repeated
    /// separators add no entries.
    /// </summary>
    internal static float[] Numbers(string text) =>
        [.. text.Split([' ', ',', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries).Select(Parse)];

    /// <summary>
    /// "50%" gives 0.5. The invariant culture keeps the point a decimal point on every system.
    /// </summary>
    private static float Parse(string number) => number.EndsWith('%')
        ? float.Parse(number.AsSpan(0, number.Length - 1), CultureInfo.InvariantCulture) / 100
        : float.Parse(number, CultureInfo.InvariantCulture);

    /// <summary>
    /// Goes in document order, so later elements cover earlier ones.
    /// </summary>
    private void DrawChildren(XElement parent, in SvgStyle style)
    {
        foreach (var child in parent.Elements())
            Draw(child, style.With(child));
    }

    private void Draw(XElement element, in SvgStyle style)
    {
        // These draw nothing where they stand. Gradients and clip paths take effect only when
        // something refers to their id.
        if (element.Name.LocalName is "defs" or "clipPath" or "linearGradient" or "radialGradient" or "title" or "desc" or "metadata")
            return;
        // BeginOpacity may put a layer on top of this save; going back to the count taken here
        // undoes both and blends the layer in.
        var before = m_canvas.SaveCount;
        m_canvas.Save();
        // The transform must come before the clip, whose shapes are measured in the element's own,
        // transformed space.
        if (element.Attribute("transform") is { } transform)
            m_canvas.Concat(ReadTransform(transform.Value));
        if (element.Attribute("clip-path") is { } clip)
            Clip(clip.Value);
        var opacity = Number(element, "opacity", 1);
        if (element.Name.LocalName == "g")
        {
            BeginOpacity(opacity, null);
            DrawChildren(element, style);
        }
        else
        {
            using var shape = ReadShape(element);
            DrawShape(shape, style, opacity);
        }
        m_canvas.RestoreToCount(before);
    }

    private void DrawShape(SKPath shape, in SvgStyle style, float opacity)
    {
        shape.FillType = style.FillsEvenOdd ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
        // Filling and line fade as one; a single one needs no layer of its own for that.
        if (style.Fill != "none" && style.Stroke != "none")
        {
            // The points of a line reach up to twice its width.
            BeginOpacity(opacity, SKRect.Inflate(shape.Bounds, style.StrokeWidth * 2 + 1, style.StrokeWidth * 2 + 1));
            // The layer does the fading now. Passing the opacity on as well would apply it twice,
            // making 0.5 a quarter.
            opacity = 1;
        }
        // The filling goes first, so that the inner half of the line stays visible on top of it.
        if (m_paints.Filling(style, shape, opacity) is { } filling)
            using (filling)
                m_canvas.DrawPath(shape, filling);
        if (m_paints.Line(style, shape, opacity) is { } line)
            using (line)
                m_canvas.DrawPath(shape, line);
    }

    /// <param name="area">Holds all that will be drawn; else a layer is as large as the whole picture.</param>
    private void BeginOpacity(float opacity, SKRect? area)
    {
        // A full opacity opens no layer. One that is opened stays open until Draw restores the
        // canvas.
        if (opacity >= 1)
            return;
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(opacity * 255)) };
        if (area is { } part)
            m_canvas.SaveLayer(part, paint);
        else
            m_canvas.SaveLayer(paint);
    }

    private void Clip(string reference)
    {
        // "url(#hole)" looks up "hole"; an unknown id throws.
        var clip = m_byId[reference[5..^1]];
        using var shapes = new SKPathBuilder();
        foreach (var child in clip.Elements())
        {
            using var shape = ReadShape(child);
            if (child.Attribute("transform") is { } transform)
                shape.Transform(ReadTransform(transform.Value));
            // The shapes are gathered in one path, since clipping to them one after the other
            // would leave only what they have in common.
            shapes.AddPath(shape);
        }
        using var area = shapes.Detach();
        // A clip path may itself be clipped. Clips on the canvas intersect, so the outer one
        // narrows the area further.
        if (clip.Attribute("clip-path") is { } outer)
            Clip(outer.Value);
        m_canvas.ClipPath(area, antialias: true);
    }

    /// <summary>
    /// The caller owns the path. Absent measures count as zero, and an element of an unknown kind
    /// throws.
    /// </summary>
    private static SKPath ReadShape(XElement element)
    {
        if (element.Name.LocalName == "path")
            return SKPath.ParseSvgPathData(element.Attribute("d")?.Value ?? "") ?? throw new FormatException($"'{element.Attribute("d")?.Value}' is no path");
        using var shape = new SKPathBuilder();
        switch (element.Name.LocalName)
        {
            case "circle":
                shape.AddCircle(Number(element, "cx", 0), Number(element, "cy", 0), Number(element, "r", 0));
                break;
            case "ellipse":
                var (x, y, rx, ry) = (Number(element, "cx", 0), Number(element, "cy", 0), Number(element, "rx", 0), Number(element, "ry", 0));
                shape.AddOval(new SKRect(x - rx, y - ry, x + rx, y + ry));
                break;
            case "rect":
                var area = SKRect.Create(Number(element, "x", 0), Number(element, "y", 0), Number(element, "width", 0), Number(element, "height", 0));
                // A corner radius given alone serves both directions: with only ry at 3, both
                // become 3.
                var radius = Number(element, "rx", Number(element, "ry", 0));
                shape.AddRoundRect(area, radius, Number(element, "ry", radius));
                break;
            default:
                throw new NotSupportedException($"The SVG element '{element.Name.LocalName}' is none of those that pictures here may use");
        }
        return shape.Detach();
    }

    private static SKMatrix ReadTransform(string text)
    {
        var result = SKMatrix.Identity;
        // Each piece lacks its closing bracket, such as "scale(2". A comma between two transforms
        // stays at the front of the next piece and is trimmed from its name below.
        foreach (var part in text.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var open = part.IndexOf('(');
            var n = Numbers(part[(open + 1)..]);
            // Shorter forms are filled in: translate with one number leaves y alone, scale with
            // one uses it for both axes, and rotate with three turns about a point. SVG lists a
            // matrix by columns, SKMatrix takes it by rows, hence the changed order.
            var step = part[..open].Trim(' ', ',') switch
            {
                "translate" => SKMatrix.CreateTranslation(n[0], n.Length > 1 ? n[1] : 0),
                "scale" => SKMatrix.CreateScale(n[0], n.Length > 1 ? n[1] : n[0]),
                "rotate" => n.Length > 1 ? SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]) : SKMatrix.CreateRotationDegrees(n[0]),
                "matrix" => new SKMatrix(n[0], n[2], n[4], n[1], n[3], n[5], 0, 0, 1),
                var other => throw new NotSupportedException($"The SVG transform '{other}' is none of those that pictures here may use"),
            };
            // The last transform in the text reaches a point first: "translate(10) scale(2)" takes
            // x = 3 to 6 and then to 16.
            result = result.PreConcat(step);
        }
        return result;
    }
}
