using System.Numerics;

namespace Engine;

/// <summary>A picture repeated along an outline, like grass on a hill; its upper side points outwards.</summary>
public sealed class ShapeEdge
{
    public required Sprite Sprite { get; init; }

    /// <summary>World units from the picture's lower to its upper side.</summary>
    public float Height { get; init; } = 0.5f;

    /// <summary>The part of the height that lies outside of the outline.</summary>
    public float Outside { get; init; } = 0.5f;

    /// <summary>Only where the outline faces up to within so many degrees; 180 goes all around.</summary>
    public float Slope { get; init; } = 180;

    public Color Tint { get; set; } = Color.White;

    /// <summary>The same everywhere along, so it may be stretched.</summary>
    internal bool IsPlain { get; init; }
}

/// <summary>
/// An area within a spline, filled with a colour, a gradient from top to bottom or a repeated picture, with a line around it
/// and strips of pictures along it: grounds, map islands, paths. An open spline has no filling.
/// </summary>
public sealed class SplineShape : Renderer
{
    private readonly EdgeStrip m_strip = new();
    private Spline? m_spline;
    private List<Vector2> m_outline = [];
    private Rect m_area;
    private ShapeEdge? m_line;

    public Spline? Spline
    {
        get => m_spline;
        set
        {
            m_spline = value;
            m_outline = value?.Flatten() ?? [];
            m_area = Around(m_outline);
            m_strip.Clear();
        }
    }

    public Color FillColor { get; set; } = Color.White;

    /// <summary>When set, the filling runs from <see cref="FillColor"/> at the top to this colour.</summary>
    public Color? BottomColor { get; set; }

    /// <summary>Repeated over the area, in the fill colour.</summary>
    public Sprite? FillSprite { get; set; }

    public Color LineColor { get; set; } = Color.White;

    public float LineWidth
    {
        get => m_line?.Height ?? 0;
        set => m_line = value <= 0 ? null : new ShapeEdge { Sprite = Sprite.Plain, Height = value, IsPlain = true };
    }

    /// <summary>From back to front.</summary>
    public ShapeEdge[] Edges { get; set; } = [];

    public override Rect LocalBounds
    {
        get
        {
            var margin = LineWidth / 2;
            foreach (var edge in Edges)
                margin = Math.Max(margin, edge.Height);
            return m_area.Grow(margin);
        }
    }

    public override void Draw(Painter painter)
    {
        if (m_spline == null || m_outline.Count < 2)
            return;
        if (m_spline.IsClosed && Tint.A > 0 && (FillColor.A > 0 || BottomColor?.A > 0))
            DrawFilling(painter);
        if (m_line != null)
            m_strip.Draw(painter, m_outline, m_spline.IsClosed, m_line, LineColor * Tint);
        foreach (var edge in Edges)
            m_strip.Draw(painter, m_outline, m_spline.IsClosed, edge, edge.Tint * Tint);
    }

    private void DrawFilling(Painter painter)
    {
        var area = m_spline!.Area;
        const float unit = 1 / Sprite.UnitsPerWorldUnit;
        if (FillSprite != null)
            painter.Fill(area, FillSprite, FillColor * Tint, unit);
        else if (BottomColor != null)
            painter.Fill(area, m_area, FillColor * Tint, BottomColor.Value * Tint);
        else
            painter.Fill(area, FillColor * Tint);
    }

    private static Rect Around(List<Vector2> points)
    {
        if (points.Count == 0)
            return default;
        var (min, max) = (points[0], points[0]);
        foreach (var point in points)
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        return new Rect(min, max);
    }
}
