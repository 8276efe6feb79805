using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>All that the picture of a plate depends on. Its width isn't among it: a plate stretches sideways.</summary>
internal readonly record struct PlateShapeKey(PlateStyle Style, int Height, int Radius, int Sink)
{
    public static PlateShapeKey Of(PlateStyle style, Vector2 size, float sink)
    {
        var radius = MathF.Min(style.Radius, MathF.Min(size.X, size.Y) / 2);
        return new PlateShapeKey(style, (int)MathF.Round(size.Y), (int)radius, (int)MathF.Round(sink));
    }

    /// <summary>The quick question of each frame: styles are compared by reference.</summary>
    public bool IsSameAs(in PlateShapeKey other) =>
        ReferenceEquals(Style, other.Style) && Height == other.Height && Radius == other.Radius && Sink == other.Sink;
}

/// <summary>A plate drawn once and stretched between its ends, so that plates of one style and height share it.</summary>
internal sealed class PlatePicture
{
    private const int MostKept = 1000;

    private static readonly Dictionary<PlateShapeKey, PlatePicture> s_kept = [];

    private readonly Sprite m_sprite;
    private readonly float m_margin;

    private PlatePicture(PlateShapeKey key)
    {
        Key = key;
        var style = key.Style;
        m_margin = style.Shadow.A > 0 ? MathF.Ceiling(style.ShadowBlur * 1.5f + style.ShadowDrop) : 0;
        var tail = style.Shape == PlateShape.Ribbon ? RibbonPainter.TailLength(key.Height) * 2 : 0;
        // Sharp corners need room for the edges too: else these would be stretched over the middle.
        var end = m_margin + tail + MathF.Max(key.Radius, style.OutlineWidth + style.RimWidth + 4) + 1;
        var size = new Vector2(end * 2 + 2, key.Height + m_margin * 2);
        var area = new SKRect(m_margin, m_margin + key.Sink, size.X - m_margin, size.Y - m_margin);
        m_sprite = new Sprite("Plate", size, canvas => Draw(canvas, area, key)) { Border = new Border(end, 0, end, 0) };
    }

    public PlateShapeKey Key { get; }

    public static PlatePicture Get(PlateShapeKey key)
    {
        if (s_kept.TryGetValue(key, out var kept))
            return kept;
        if (s_kept.Count >= MostKept)
            s_kept.Clear();
        return s_kept[key] = new PlatePicture(key);
    }

    public void Draw(Painter painter, Rect area, Color tint) => painter.DrawSliced(m_sprite, area.Grow(m_margin), tint);

    private static void Draw(SKCanvas canvas, SKRect area, PlateShapeKey key)
    {
        if (key.Style.Shape == PlateShape.Ribbon)
            RibbonPainter.Draw(canvas, area, key.Radius, key.Style);
        else
            PlatePainter.Draw(canvas, area, key.Radius, key.Style, key.Sink);
    }
}
