using System.Numerics;
using SkiaSharp;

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
}

/// <summary>
/// An area within a spline, filled with a colour, a gradient from top to bottom or a repeated picture, with a line around it
/// and strips of pictures along it: grounds, map islands, paths. An open spline has no filling.
/// </summary>
public sealed class SplineShape : Renderer
{
    private readonly EdgeStrip m_strip = new();
    private readonly SKPaint m_gradient = new() { IsAntialias = true };
    private Spline? m_spline;
    private SKPath? m_path;
    private Rect m_area;

    public Spline? Spline
    {
        get => m_spline;
        set
        {
            m_spline = value;
            m_path?.Dispose();
            m_path = null;
            m_strip.Clear();
            m_area = value == null ? default : Around(value.Flatten());
        }
    }

    public Color FillColor { get; set; } = Color.White;

    /// <summary>When set, the filling runs from <see cref="FillColor"/> at the top to this colour.</summary>
    public Color? BottomColor { get; set; }

    /// <summary>The heights between which the gradient runs; the whole shape's unless set.</summary>
    public (float Top, float Bottom)? GradientRange { get; set; }

    /// <summary>Repeated over the area, in the fill colour.</summary>
    public Sprite? FillSprite { get; set; }

    public Color LineColor { get; set; }

    public float LineWidth { get; set; }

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
        if (m_spline == null || m_spline.Points.Count < 2)
            return;
        m_path ??= m_spline.ToPath();
        if (m_spline.IsClosed)
            DrawFilling(painter);
        if (LineWidth > 0)
            painter.Line(m_path, LineWidth, LineColor * Tint);
        foreach (var edge in Edges)
            m_strip.Draw(painter, m_spline, edge, Tint);
    }

    private Rect GradientArea => GradientRange is { } range
        ? new Rect(m_area.Min with { Y = range.Bottom }, m_area.Max with { Y = range.Top })
        : m_area;

    private void DrawFilling(Painter painter)
    {
        if (FillSprite != null)
            painter.FillTiled(m_path!, FillSprite, FillColor * Tint, 1 / Sprite.UnitsPerWorldUnit);
        else if (BottomColor is { } bottom)
            painter.FillGradient(m_path!, m_gradient, GradientArea, FillColor * Tint, bottom * Tint);
        else
            painter.Fill(m_path!, FillColor * Tint);
    }

    private static Rect Around(List<Vector2> points)
    {
        var (min, max) = (points[0], points[0]);
        foreach (var point in points)
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        return new Rect(min, max);
    }
}
