/*
 * Carries the inherited fill and line settings down the tree: With returns a copy in which an
 * element's own attributes replace the parent's, starting from Initial. Opacity, transforms and
 * clips aren't among them, as SvgPicture applies those per element.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>What an SVG element hands down to those within it.</summary>
internal readonly record struct SvgStyle(
    string Fill, float FillOpacity, bool FillsEvenOdd, string Stroke, float StrokeOpacity, float StrokeWidth, string Cap, string Join, string Dashes)
{
    public static readonly SvgStyle Initial = new("#000", 1, false, "none", 1, 1, "butt", "miter", "none");

    public SvgStyle With(XElement element)
    {
        if (!element.HasAttributes)
            return this;
        // The inherited fill rule is turned back into text, so that one lookup serves both cases.
        return new SvgStyle(
            Text("fill", Fill), SvgPicture.Number(element, "fill-opacity", FillOpacity), Text("fill-rule", FillsEvenOdd ? "evenodd" : "") == "evenodd",
            Text("stroke", Stroke), SvgPicture.Number(element, "stroke-opacity", StrokeOpacity), SvgPicture.Number(element, "stroke-width", StrokeWidth),
            Text("stroke-linecap", Cap), Text("stroke-linejoin", Join), Text("stroke-dasharray", Dashes));

        string Text(string name, string inherited) => element.Attribute(name)?.Value ?? inherited;
    }
}
