using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// What everything is drawn with, y up. Its state (transform, alpha, clip, colour effect) is changed by the methods of this
/// file between <see cref="Save"/> and <see cref="Restore"/>. Painter.Pictures.cs draws pictures, which are kept as images of
/// the size in which they show; its <c>Cached</c> does the same for whatever is drawn by code and seldom changes.
/// Painter.Fills.cs shows parts of them. Painter.Shapes.cs draws shapes afresh each time, for what moves in itself.
/// </summary>
public sealed partial class Painter
{
    private readonly QuadBatch m_batch = new();
    private readonly Stack<State> m_saved = new();
    private State m_state;
    private SKCanvas m_canvas = null!;

    /// <summary>What is drawn by the processor; there a canvas is only used for what the frame itself can't do.</summary>
    private PixelFrame? m_frame;

    /// <summary>Of the picture, in pixels.</summary>
    private float m_height;

    /// <summary>More than 1 in a sketch, which is so many times smaller than the drawing and shows pictures as grey areas.</summary>
    private float m_reduction = 1;

    /// <summary>Whether its pictures are drawn once and shown in many frames, and so may take longer.</summary>
    internal bool DrawsToKeep { get; init; }

    /// <summary>From the painter's present space to the screen's pixels, y up.</summary>
    public Matrix3x2 Matrix => m_state.Matrix;

    /// <summary>From the painter's present space to the picture's pixels, y down.</summary>
    private Matrix3x2 ToDevice => m_state.Matrix * new Matrix3x2(1, 0, 0, -1, 0, m_height);

    [MemberNotNullWhen(true, nameof(m_frame))]
    private bool DrawsPieces => m_frame != null && !m_state.IsOnCanvas;

    /// <summary>The canvas itself with the present transform (y up) and clip, for what the painter can't do.</summary>
    public SKCanvas Canvas
    {
        get
        {
            m_batch.Flush(m_canvas);
            if (DrawsPieces)
                m_canvas = m_frame.CanvasWithin(m_state.Bounds);
            m_canvas.SetMatrix(ToSk(ToDevice));
            return m_canvas;
        }
    }

    /// <returns>What <see cref="RestoreTo"/> needs to come back here, whatever was saved since.</returns>
    public int Save()
    {
        m_saved.Push(m_state);
        m_state.CanvasDepth = null;
        return m_saved.Count - 1;
    }

    public void Restore()
    {
        if (m_state.CanvasDepth is { } depth)
        {
            m_batch.Flush(m_canvas);
            m_canvas.RestoreToCount(depth);
        }
        m_state = m_saved.Pop();
    }

    internal void RestoreTo(int depth)
    {
        while (m_saved.Count > depth)
            Restore();
    }

    public void Transform(in Matrix3x2 matrix) => m_state.Matrix = matrix * m_state.Matrix;

    public void Move(Vector2 by) => Transform(Matrix3x2.CreateTranslation(by));

    /// <summary>Fades all that is drawn next as one picture, so that nothing shines through what lies before it. Call right after Save.</summary>
    public void FadeAsOne()
    {
        if (m_state.Alpha >= 1)
            return;
        BeginClip();
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(m_state.Alpha * 255)) };
        m_canvas.SaveLayer(paint);
        m_state.Alpha = 1;
    }

    public void MultiplyAlpha(float alpha) => m_state.Alpha *= alpha;

    /// <summary>Takes the place of an outer effect.</summary>
    public void SetEffect(in ColorEffect effect) => m_state.Effect = effect;

    /// <summary>Call within Save and Restore.</summary>
    public void Clip(Rect area)
    {
        var toDevice = ToDevice;
        if (DrawsPieces && toDevice is { M12: 0, M21: 0 })
        {
            m_state.Bounds = PixelBounds.Of(area.Transform(toDevice)).Within(m_state.Bounds);
            return;
        }
        BeginClip();
        Canvas.ClipRect(ToSk(area), antialias: true);
        StayAround(area);
    }

    /// <summary>Call within Save and Restore.</summary>
    public void Clip(SKPath path)
    {
        BeginClip();
        Canvas.ClipPath(path, antialias: true);
        var area = path.Bounds;
        StayAround(new Rect(new Vector2(area.Left, area.Top), new Vector2(area.Right, area.Bottom)));
    }

    /// <summary>Keeps an area with round corners free of what is drawn next. Call within Save and Restore.</summary>
    public void ClipOut(Rect area, float radius)
    {
        BeginClip();
        using var shape = new SKRoundRect(ToSk(area), MathF.Min(radius, MathF.Min(area.Width, area.Height) / 2));
        Canvas.ClipRoundRect(shape, SKClipOperation.Difference, antialias: true);
    }

    /// <summary>
    /// Says how many pixels a unit here has when nothing is animated. Pictures are made for that size, so that a button that
    /// swells for a moment isn't drawn anew; with <paramref name="sharp"/> what stands still is put on whole pixels.
    /// Each canvas and each camera calls it once.
    /// </summary>
    public void SetRestScale(float pixelsPerUnit, bool sharp)
    {
        m_state.RestScale = pixelsPerUnit;
        m_state.IsSharp = sharp;
    }

    /// <summary>The pixels that can still be drawn on, from the bottom left.</summary>
    internal Rect VisiblePixels
    {
        get
        {
            var clip = m_state.Bounds;
            return new Rect(new Vector2(clip.Left, m_height - clip.Bottom), new Vector2(clip.Right, m_height - clip.Top));
        }
    }

    /// <summary>Begins a picture on a canvas of so many pixels.</summary>
    internal void Begin(SKCanvas canvas, Vector2 pixels)
    {
        PictureStore.BeginFrame();
        canvas.Clear(SKColors.Black);
        BeginPart(canvas, pixels);
    }

    /// <summary>The same for the processor.</summary>
    internal void Begin(PixelFrame frame, Vector2 pixels)
    {
        PictureStore.BeginFrame();
        frame.Begin();
        BeginPart(frame, pixels);
    }

    /// <summary>Goes on with a picture, or begins one within another's frame.</summary>
    internal void BeginPart(SKCanvas canvas, Vector2 pixels)
    {
        (m_canvas, m_frame) = (canvas, null);
        BeginPart(pixels, PixelBounds.Of(new Rect(Vector2.Zero, pixels)));
    }

    internal void BeginPart(PixelFrame frame, Vector2 pixels)
    {
        m_frame = frame;
        BeginPart(pixels, frame.Bounds);
    }

    private void BeginPart(Vector2 pixels, PixelBounds bounds)
    {
        m_reduction = 1;
        m_height = pixels.Y;
        m_saved.Clear();
        m_state = new State { Matrix = Matrix3x2.Identity, Alpha = 1, RestScale = 1, IsSharp = true, Bounds = bounds };
    }

    /// <summary>Begins a small picture on the processor's canvas that only tells where a drawing is, and where it is opaque.</summary>
    internal void BeginSketch(SKCanvas canvas, Vector2 pixels, float reduction)
    {
        BeginPart(canvas, pixels);
        m_reduction = reduction;
    }

    internal void End()
    {
        if (m_frame != null)
            return;
        m_batch.Flush(m_canvas);
        m_canvas.ResetMatrix();
    }

    internal static SKRect ToSk(Rect area) => new(area.Min.X, area.Min.Y, area.Max.X, area.Max.Y);

    internal static SKMatrix ToSk(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    private void BeginClip()
    {
        if (m_state.CanvasDepth != null)
            return;
        m_state.CanvasDepth = Canvas.Save();
        m_state.IsOnCanvas = true;
    }

    /// <summary>So that still pictures aren't made for what a canvas cuts off.</summary>
    private void StayAround(Rect area) =>
        m_state.Bounds = PixelBounds.Around(area.Transform(ToDevice)).Within(m_state.Bounds);

    private struct State
    {
        public Matrix3x2 Matrix;
        public float Alpha;
        public ColorEffect Effect;
        public float RestScale;
        public bool IsSharp;

        /// <summary>Nothing is drawn outside.</summary>
        public PixelBounds Bounds;

        /// <summary>To which the canvas goes back when this state ends.</summary>
        public int? CanvasDepth;

        /// <summary>Clipped or faded by a canvas, so that a frame can't take pieces meanwhile.</summary>
        public bool IsOnCanvas;
    }
}
