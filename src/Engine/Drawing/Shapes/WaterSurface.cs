/*
 * Simulates and draws a sheet of water as two arrays, one height and one speed for each point
 * along the surface. Splash only adds to speeds; OnFixedStep turns speeds into heights and passes
 * them on to neighbouring points, which makes waves travel. Draw changes no state: it asks PointAt
 * for each point, which adds a swell computed from the clock to the stored height. Setting Size
 * decides how many points there are.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// A body of water, its surface at the top of <see cref="Size"/> around the object. The surface is a row of springs: it
/// always moves a little, and <see cref="Splash"/> throws waves that run to both sides.
/// </summary>
public sealed class WaterSurface : Renderer
{
    private const float Stiffness = 60;
    private const float Damping = 1.6f;
    private const float Spread = 900;
    private const int MostColumns = 512;

    private static readonly Color s_foam = Color.FromHex("#FFFFFFE6");

    private Vector2 m_size;
    /// <summary>
    /// Offsets from the resting surface in world units, one for each column edge; m_speeds runs
    /// parallel and must keep the same length.
    /// </summary>
    private float[] m_heights = [];
    private float[] m_speeds = [];
    private float m_clock;

    public WaterSurface() => Size = new Vector2(10, 4);

    public Vector2 Size
    {
        get => m_size;
        set
        {
            if (value == m_size)
                return;
            m_size = value;
            // One point more than columns: a width of 10 gives 50 columns and 51 points. Beyond
            // 512 columns they grow wider instead, which also bounds the stack memory that Draw
            // takes.
            var columns = Math.Clamp((int)(value.X / 0.2f), 2, MostColumns) + 1;
            if (columns == m_heights.Length)
                return;
            // Resizing keeps the values at the indices that remain, so waves in motion survive a
            // change of width.
            Array.Resize(ref m_heights, columns);
            Array.Resize(ref m_speeds, columns);
        }
    }

    public Color TopColor { get; set; } = Color.FromHex("#5FD0F5C8");

    public Color BottomColor { get; set; } = Color.FromHex("#1F62C4E6");

    public float FoamWidth { get; set; } = 0.12f;

    /// <summary>Height of the waves that are always there.</summary>
    public float Swell { get; set; } = 0.06f;

    public override Rect LocalBounds => Rect.Around(Vector2.Zero, m_size).Grow(1);

    /// <summary>Something entered or left the water; speed upwards is positive, width is the thing's own.</summary>
    public void Splash(float worldX, float speed, float width = 0.5f)
    {
        // A place in columns, with fractions: the middle of 51 points is 25. Far outside the water
        // the range below comes out empty and nothing happens.
        var middle = (Object.ToLocal(new Vector2(worldX, Object.Position.Y)).X / m_size.X + 0.5f) * (m_heights.Length - 1);
        var reach = Math.Max(1, width / ColumnWidth);
        var first = Math.Max(0, (int)(middle - reach));
        var last = Math.Min(m_heights.Length - 1, (int)(middle + reach));
        for (var i = first; i <= last; i++)
        {
            // Full speed in the middle, falling to zero at the reach. With reach 2.5 the next
            // column gets cos 36°, about 0.81; Min stops the cosine from turning negative beyond.
            var part = MathF.Cos(Math.Min(1, Math.Abs(i - middle) / reach) * MathF.PI / 2);
            m_speeds[i] += speed * part;
        }
    }

    public override void Draw(Painter painter)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        ReadOnlySpan<Vector2> plain = [new(0.5f), new(0.5f), new(0.5f), new(0.5f)];
        ReadOnlySpan<Vector2> band = [new(0.5f, 1), new(0.5f, 1), new(0.5f, 0), new(0.5f, 0)];
        var (top, bottom, foam) = (TopColor * Tint, BottomColor * Tint, s_foam * Tint);
        var floor = -m_size.Y / 2;
        var (up, down) = (new Vector2(0, FoamWidth * 0.4f), new Vector2(0, -FoamWidth * 0.6f));
        Span<Vector2> surface = stackalloc Vector2[m_heights.Length];
        for (var i = 0; i < surface.Length; i++)
            surface[i] = PointAt(i);
        for (var i = 0; i + 1 < surface.Length; i++)
        {
            (corners[0], corners[1]) = (surface[i], surface[i + 1]);
            (corners[2], corners[3]) = (corners[1] with { Y = floor }, corners[0] with { Y = floor });
            painter.Quad(null, corners, plain, [top, top, bottom, bottom]);
        }
        // A second pass, so that no column's filling covers its neighbour's foam.
        for (var i = 0; i + 1 < surface.Length; i++)
        {
            var (a, b) = (surface[i], surface[i + 1]);
            (corners[0], corners[1], corners[2], corners[3]) = (a + up, b + up, b + down, a + down);
            painter.Quad(SoftPictures.Band, corners, band, [foam, foam, foam, foam]);
        }
    }

    protected override void OnFixedStep()
    {
        m_clock += Time.FixedDelta;
        for (var i = 0; i < m_heights.Length; i++)
        {
            // An end point stands in for its own missing neighbour, so waves are thrown back
            // there.
            var left = m_heights[Math.Max(i - 1, 0)];
            var right = m_heights[Math.Min(i + 1, m_heights.Length - 1)];
            // A lone point at 0.1, at rest, gets -6 - 90 = -96, and each neighbour +45.
            var pull = -Stiffness * m_heights[i] - Damping * m_speeds[i] + Spread * ((left + right) / 2 - m_heights[i]);
            m_speeds[i] += pull * Time.FixedDelta;
        }
        // Heights move only after all speeds are known; in one loop, a point would see its left
        // neighbour already moved.
        for (var i = 0; i < m_heights.Length; i++)
            m_heights[i] = Math.Clamp(m_heights[i] + m_speeds[i] * Time.FixedDelta, -1, 1);
    }

    private float ColumnWidth => m_size.X / (m_heights.Length - 1);

    /// <summary>The surface at the left edge of a column.</summary>
    private Vector2 PointAt(int column)
    {
        var x = column * ColumnWidth;
        // Two waves running in opposite directions; their weights add up to 1, so Swell is the
        // greatest height.
        var swell = MathF.Sin(x * 1.7f + m_clock * 2.1f) * 0.6f + MathF.Sin(x * 3.1f - m_clock * 1.4f) * 0.4f;
        return new Vector2(x - m_size.X / 2, m_size.Y / 2 + m_heights[column] + swell * Swell);
    }
}
