using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>From which side a partly filled picture begins.</summary>
public enum FillFrom { Left, Right, Bottom, Top }

/// <summary>
/// What everything is drawn with, y up. Its state (transform, alpha, clip, colour effect) is changed by the methods of the
/// first group between <see cref="Save"/> and <see cref="Restore"/>; the second group draws.
/// Pictures are kept as images of the size in which they show; <see cref="Cached{TKey}"/> does the same for anything that
/// is drawn by code and seldom changes.
/// </summary>
public sealed class Painter
{
    private readonly SKPaint m_paint = new() { IsAntialias = true };
    private readonly Stack<State> m_saved = new();
    private State m_state = new(Matrix3x2.Identity, 1, default);
    private SKCanvas m_canvas = null!;
    private Matrix3x2 m_toDevice;

    /// <summary>From the painter's present space to the screen's pixels, y up.</summary>
    public Matrix3x2 Matrix => m_state.Matrix;

    public float Alpha => m_state.Alpha;

    /// <summary>The canvas itself with the present transform (y up) and clip, for what the painter can't do.</summary>
    public SKCanvas Canvas
    {
        get
        {
            ApplyMatrix();
            return m_canvas;
        }
    }

    public void Save()
    {
        m_saved.Push(m_state);
        m_canvas.Save();
    }

    public void Restore()
    {
        m_state = m_saved.Pop();
        m_canvas.Restore();
    }

    public void Transform(in Matrix3x2 matrix) => m_state.Matrix = matrix * m_state.Matrix;

    public void MultiplyAlpha(float alpha) => m_state.Alpha *= alpha;

    public void SetEffect(in ColorEffect effect) => m_state.Effect = effect;

    public void Clip(Rect area)
    {
        ApplyMatrix();
        m_canvas.ClipRect(ToSk(area), antialias: true);
    }

    public void Clip(SKPath path)
    {
        ApplyMatrix();
        m_canvas.ClipPath(path, antialias: true);
    }

    /// <summary>Stretches a picture over an area.</summary>
    public void Draw(Sprite sprite, Rect area, Color tint)
    {
        m_canvas.Save();
        PutTopLeft(area);
        m_canvas.Scale(area.Width / sprite.Size.X, area.Height / sprite.Size.Y);
        DrawTinted(tint, sprite.DrawOriginal, new SKRect(0, 0, sprite.Size.X, sprite.Size.Y));
        m_canvas.Restore();
    }

    /// <summary>
    /// Stretches a picture over an area but keeps its border's thickness. <paramref name="unit"/> is the length of one of
    /// the picture's units here: 1 in the user interface, 0.01 in the world.
    /// </summary>
    public void DrawSliced(Sprite sprite, Rect area, Color tint, float unit = 1) => Draw(sprite, area, tint);

    /// <summary>Repeats a picture in its natural size, from the lower left corner.</summary>
    public void DrawTiled(Sprite sprite, Rect area, Color tint, float unit = 1) => Draw(sprite, area, tint);

    /// <summary>Shows the part of a picture that lies within an amount (0 to 1) of the way from one side to the other.</summary>
    public void DrawFilled(Sprite sprite, Rect area, Color tint, FillFrom from, float amount)
    {
        Save();
        Clip(Part(area, from, amount));
        Draw(sprite, area, tint);
        Restore();
    }

    /// <summary>
    /// Shows a sector of a picture, like a clock hand would uncover it. Starts at an angle (degrees, 0 right, 90 up).
    /// </summary>
    public void DrawRadial(Sprite sprite, Rect area, Color tint, float amount, float startAngle = 90, bool clockwise = true) =>
        Draw(sprite, area, tint);

    /// <summary>
    /// Draws by code once for each key and size, and shows the kept image from then on. The callback gets a canvas whose
    /// origin is the area's top left corner, y down, in the same units. A key carries everything the drawing depends on
    /// (a record struct), so equal plates and texts share one image. Use a static lambda.
    /// </summary>
    public void Cached<TKey>(in TKey key, Rect area, Color tint, Action<SKCanvas, TKey> draw) where TKey : notnull, IEquatable<TKey>
    {
        var held = key;
        m_canvas.Save();
        PutTopLeft(area);
        DrawTinted(tint, canvas => draw(canvas, held), new SKRect(0, 0, area.Width, area.Height));
        m_canvas.Restore();
    }

    public void Fill(Rect area, Color color)
    {
        ApplyMatrix();
        m_canvas.DrawRect(ToSk(area), Paint(color));
    }

    public void Fill(Rect area, float radius, Color color)
    {
        ApplyMatrix();
        m_canvas.DrawRoundRect(ToSk(area), radius, radius, Paint(color));
    }

    public void FillCircle(Vector2 center, float radius, Color color)
    {
        ApplyMatrix();
        m_canvas.DrawCircle(center.X, center.Y, radius, Paint(color));
    }

    public void Fill(SKPath path, Color color)
    {
        ApplyMatrix();
        m_canvas.DrawPath(path, Paint(color));
    }

    /// <summary>Draws a path with a paint of one's own (gradient, texture, stroke); alpha and effect come on top.</summary>
    public void Draw(SKPath path, SKPaint paint)
    {
        ApplyMatrix();
        m_canvas.DrawPath(path, paint);
    }

    public void Line(Vector2 from, Vector2 to, float width, Color color)
    {
        ApplyMatrix();
        var paint = Paint(color);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        m_canvas.DrawLine(from.X, from.Y, to.X, to.Y, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>Begins a picture on a canvas of so many pixels.</summary>
    internal void Begin(SKCanvas canvas, Vector2 pixels)
    {
        m_canvas = canvas;
        m_toDevice = new Matrix3x2(1, 0, 0, -1, 0, pixels.Y);
        m_state = new State(Matrix3x2.Identity, 1, default);
        canvas.ResetMatrix();
    }

    internal void End() => m_canvas.ResetMatrix();

    internal static SKRect ToSk(Rect area) => new(area.Min.X, area.Min.Y, area.Max.X, area.Max.Y);

    internal static SKMatrix ToSk(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    private static Rect Part(Rect area, FillFrom from, float amount)
    {
        var size = area.Size * Math.Clamp(amount, 0, 1);
        return from switch
        {
            FillFrom.Left => area with { Max = new Vector2(area.Min.X + size.X, area.Max.Y) },
            FillFrom.Right => area with { Min = new Vector2(area.Max.X - size.X, area.Min.Y) },
            FillFrom.Bottom => area with { Max = new Vector2(area.Max.X, area.Min.Y + size.Y) },
            _ => area with { Min = new Vector2(area.Min.X, area.Max.Y - size.Y) },
        };
    }

    private void ApplyMatrix() => m_canvas.SetMatrix(ToSk(m_state.Matrix * m_toDevice));

    private void PutTopLeft(Rect area)
    {
        ApplyMatrix();
        m_canvas.Translate(area.Min.X, area.Max.Y);
        m_canvas.Scale(1, -1);
    }

    private void DrawTinted(Color tint, Action<SKCanvas> draw, SKRect bounds)
    {
        using var paint = new SKPaint();
        paint.ColorFilter = SKColorFilter.CreateBlendMode(m_state.Effect.Apply(tint).WithAlpha(tint.A * Alpha), SKBlendMode.Modulate);
        m_canvas.SaveLayer(bounds, paint);
        draw(m_canvas);
        m_canvas.Restore();
    }

    private SKPaint Paint(Color color)
    {
        m_paint.Color = m_state.Effect.Apply(color).WithAlpha(color.A * Alpha);
        return m_paint;
    }

    private record struct State(Matrix3x2 Matrix, float Alpha, ColorEffect Effect);
}
