/*
 * Caches a pair of stretchable sprites for each style, radius and height, and draws plates of any
 * width from them. Get finds or makes a pair, Serves tells a holder whether its pair still suits a
 * size, and Draw puts the back down first and the face over it. The sizes chosen when the sprites
 * are made have to match the rectangles in Draw, or the parts that should keep their shape get
 * stretched. Sink isn't part of the key, because Draw handles it by moving edges.
 */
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
        // Room around the plate for its shadow: blur 12 and drop 6 give 24. Draw grows the back by
        // the same amount, so the plate itself still matches its rectangle.
        m_margin = style.Shadow.A > 0 ? MathF.Ceiling(style.ShadowBlur * 1.5f + style.ShadowDrop) : 0;
        // The methods that make the sprites read the fields above, so those are set first.
        m_back = style.Shape == PlateShape.Ribbon ? MakeRibbonTails() : MakeBack();
        m_face = MakeFace();
    }

    public static PlatePictures Get(PlateStyle style, Vector2 size)
    {
        // Styles are records and compare by value here, so equal ones share a pair. Heights are
        // rounded: 49.6 and 50.3 both count as 50.
        var key = (style, RadiusFor(style, size), (int)MathF.Round(size.Y));
        if (s_kept.TryGetValue(key, out var kept))
            return kept;
        // Drops everything at once instead of tracking use; a pair that someone still holds isn't
        // touched, only no longer shared.
        if (s_kept.Count >= MostKept)
            s_kept.Clear();
        return s_kept[key] = new PlatePictures(style, key.Item2, key.Item3);
    }

    /// <summary>
    /// Looks at the size alone. After a change of style the holder has to ask Get again.
    /// </summary>
    public bool Serves(Vector2 size) => (int)MathF.Round(size.Y) == m_height && RadiusFor(m_style, size) == m_radius;

    public void Draw(Painter painter, Rect area, Color tint, float sink)
    {
        // y goes up here, so a sunken plate loses height at its top while its bottom stays.
        painter.DrawSliced(m_back, (area with { Max = area.Max - new Vector2(0, sink) }).Grow(m_margin), tint);
        var edge = m_style.OutlineWidth;
        var side = edge + (m_style.Shape == PlateShape.Ribbon ? RibbonPainter.TailLength(m_height) : 0);
        var below = edge + m_style.Lip - sink + (m_style.Shape == PlateShape.Ribbon ? RibbonPainter.TailDrop(m_height) : 0);
        // The sink is taken off below and added above, which moves the face down at a constant
        // height. For height 100, outline 3, lip 10 and sink 4 it lies 9 above the bottom and 7
        // below the top, 84 high, as MakeFace draws it.
        painter.DrawSliced(m_face, new Rect(area.Min + new Vector2(side, below), area.Max - new Vector2(side, edge + sink)), tint);
    }

    /// <summary>
    /// At most half the shorter side: radius 28 on 200 by 50 becomes 25.
    /// </summary>
    private static int RadiusFor(PlateStyle style, Vector2 size) => (int)MathF.Min(style.Radius, MathF.Min(size.X, size.Y) / 2);

    private Sprite MakeBack()
    {
        // Covers margin and rounding plus one unit. With margin 24 and radius 28 that is 53, so
        // the sprite measures 108, of which the middle 2 stretch.
        var corner = m_margin + m_radius + 1;
        var size = corner * 2 + 2;
        var area = new SKRect(m_margin, m_margin, size - m_margin, size - m_margin);
        return new Sprite("Plate back", new Vector2(size), canvas => PlatePainter.DrawBack(canvas, area, m_radius, m_style))
        {
            Border = new Border(corner, corner, corner, corner),
        };
    }

    private Sprite MakeFace()
    {
        var edge = m_style.OutlineWidth;
        var height = m_height - edge * 2 - m_style.Lip - (m_style.Shape == PlateShape.Ribbon ? RibbonPainter.TailDrop(m_height) : 0);
        var radius = MathF.Max(0, m_radius - edge);
        var corner = MathF.Max(1, radius) + 1;
        // A lip and outline higher than the plate would leave nothing, so the sprite keeps a
        // height of at least 1.
        var size = new Vector2(corner * 2 + 2, MathF.Max(1, height));
        return new Sprite("Plate face", size, canvas => PlatePainter.DrawFace(canvas, new SKRect(0, 0, size.X, size.Y), radius, m_style))
        {
            // No border above or below: the gradient spans the whole height, which is why the
            // height is part of the key.
            Border = new Border(corner, 0, corner, 0),
        };
    }

    private Sprite MakeRibbonTails()
    {
        // A tail built by Tail spans 1.7 lengths, with the part under the band; two lengths keep
        // all of it out of the stretched middle.
        var corner = m_margin + RibbonPainter.TailLength(m_height) * 2 + m_radius;
        var size = new Vector2(corner * 2 + 2, m_height + m_margin * 2);
        var area = new SKRect(m_margin, m_margin, size.X - m_margin, size.Y - m_margin);
        return new Sprite("Ribbon", size, canvas => RibbonPainter.DrawBack(canvas, area, m_radius, m_style))
        {
            Border = new Border(corner, 0, corner, 0),
        };
    }
}
