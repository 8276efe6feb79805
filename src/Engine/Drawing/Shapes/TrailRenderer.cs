using System.Numerics;

namespace Engine;

/// <summary>A band that an object draws behind itself, thinner and paler towards its end.</summary>
public sealed class TrailRenderer : Renderer
{
    /// <summary>World units between two points.</summary>
    private const float Spacing = 0.1f;

    private readonly List<(Vector2 Position, double Time)> m_points = [];

    /// <summary>Seconds until a point of it is gone.</summary>
    public float Lifetime { get; set; } = 0.5f;

    public float Width { get; set; } = 0.3f;

    public float WidthMultiplier { get; set; } = 1;

    /// <summary>From the object (0) to the end (1).</summary>
    public Gradient Colors { get; set; } = new([(0, Color.White)], [(0, 1), (1, 0)]);

    /// <summary>Off: the trail runs out and no new one begins.</summary>
    public bool IsEmitting { get; set; } = true;

    public override bool DrawsInWorld => true;

    public override Rect LocalBounds => Rect.Around(Vector2.Zero, new Vector2(Width));

    public override Rect Bounds
    {
        get
        {
            if (m_points.Count == 0)
                return new Rect(new Vector2(float.MaxValue), new Vector2(float.MaxValue));
            var (min, max) = (m_points[0].Position, m_points[0].Position);
            foreach (var (position, _) in m_points)
                (min, max) = (Vector2.Min(min, position), Vector2.Max(max, position));
            return new Rect(min, max).Grow(Width * WidthMultiplier);
        }
    }

    public void Clear() => m_points.Clear();

    public override void Draw(Painter painter)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        // The texture's clear rims make the band's edges smooth.
        ReadOnlySpan<Vector2> picture = [new(0.5f, 1), new(0.5f, 1), new(0.5f, 0), new(0.5f, 0)];
        var previousSide = Vector2.Zero;
        for (var i = m_points.Count - 1; i > 0; i--)
        {
            var (near, far) = (m_points[i], m_points[i - 1]);
            var (nearAge, farAge) = (AgeOf(near.Time), AgeOf(far.Time));
            var along = near.Position - far.Position;
            if (along.LengthSquared() < 1e-8f)
                continue;
            var side = Vector2.Normalize(new Vector2(-along.Y, along.X)) * Width * WidthMultiplier / 2;
            if (previousSide == Vector2.Zero)
                previousSide = side;
            corners[0] = near.Position + previousSide * (1 - nearAge);
            corners[1] = far.Position + side * (1 - farAge);
            corners[2] = far.Position - side * (1 - farAge);
            corners[3] = near.Position - previousSide * (1 - nearAge);
            var (nearColor, farColor) = (Colors.Evaluate(nearAge) * Tint, Colors.Evaluate(farAge) * Tint);
            painter.Quad(SoftPictures.Band, corners, picture, [nearColor, farColor, farColor, nearColor]);
            previousSide = side;
        }
    }

    protected override void OnLateFrame()
    {
        m_points.RemoveAll(IsOver);
        if (!IsEmitting)
            return;
        var position = Object.Position;
        // The newest point rides on the object; it stays behind once it is far enough from the one before.
        if (m_points.Count > 1 && Vector2.Distance(m_points[^2].Position, position) < Spacing)
            m_points[^1] = (position, Time.Now);
        else
            m_points.Add((position, Time.Now));
    }

    protected override void OnDisabled() => Clear();

    private bool IsOver((Vector2 Position, double Time) point) => AgeOf(point.Time) >= 1;

    private float AgeOf(double time) => Lifetime <= 0 ? 1 : Math.Min(1, (float)(Time.Now - time) / Lifetime);
}
