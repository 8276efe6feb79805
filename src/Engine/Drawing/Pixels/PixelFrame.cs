using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture that the processor draws. What belongs to it is written down first, quads as pieces and all else on a canvas;
/// <see cref="Finish"/> then lets all cores draw it together, each one some strips of it.
/// </summary>
internal sealed class PixelFrame(PixelImage image) : IDisposable
{
    private const int StripHeight = 32;

    private readonly List<PixelPiece> m_pieces = [];
    private readonly List<Step> m_steps = [];
    private readonly SKPictureRecorder m_recorder = new();
    private SKCanvas? m_canvas;
    private PixelBounds m_canvasBounds;
    private int m_firstPiece;

    public PixelBounds Bounds { get; } = new(0, 0, image.Width, image.Height);

    /// <summary>Begins a picture on black. What an exception left of the one before would show images that are gone.</summary>
    public void Begin()
    {
        Forget();
        Fill(Bounds, new Vector4(0, 0, 0, 1));
    }

    /// <summary>A canvas for what pieces can't show, without a transform. It holds until the next piece.</summary>
    public SKCanvas CanvasWithin(in PixelBounds bounds)
    {
        if (m_canvas == null)
        {
            EndPieces();
            m_canvas = m_recorder.BeginRecording(image.Info.Rect);
        }
        else if (bounds == m_canvasBounds)
        {
            m_canvas.ResetMatrix();
            return m_canvas;
        }
        else
        {
            m_canvas.RestoreToCount(1);
        }
        m_canvas.Save();
        m_canvas.ClipRect(new SKRect(bounds.Left, bounds.Top, bounds.Right, bounds.Bottom));
        m_canvasBounds = bounds;
        return m_canvas;
    }

    public void Fill(in PixelBounds area, Vector4 color)
    {
        if (!area.IsEmpty)
            Add(new PixelPiece { Bounds = area, IsUpright = true, Tint = color });
    }

    public void Add(in PixelPiece piece)
    {
        EndCanvas();
        m_pieces.Add(piece);
    }

    /// <param name="isDone">Called for each strip that is ready, on any thread, with its first row and the one after its last.</param>
    public void Finish(Action<int, int>? isDone = null)
    {
        EndCanvas();
        EndPieces();
        Parallel.For(0, (image.Height + StripHeight - 1) / StripHeight, strip =>
        {
            var top = strip * StripHeight;
            var bottom = Math.Min(top + StripHeight, image.Height);
            Draw(top, bottom);
            isDone?.Invoke(top, bottom);
        });
        Forget();
    }

    public void Dispose() => m_recorder.Dispose();

    /// <summary>Lays another image into this one.</summary>
    public void Copy(PixelImage other, int left, int top)
    {
        var bounds = new PixelBounds(left, top, left + other.Width, top + other.Height).Within(Bounds);
        if (!bounds.IsEmpty)
            Add(new PixelPiece { Image = other, Bounds = bounds, IsUpright = true, IsCopy = true, Tint = Vector4.One, Texture = new Vector2(-left, -top), TextureRight = Vector2.UnitX, TextureDown = Vector2.UnitY });
    }

    private void Forget()
    {
        EndCanvas();
        foreach (var step in m_steps)
            step.Picture?.Dispose();
        m_steps.Clear();
        m_pieces.Clear();
        m_firstPiece = 0;
    }

    private void Draw(int top, int bottom)
    {
        var pieces = CollectionsMarshal.AsSpan(m_pieces);
        foreach (var step in m_steps)
        {
            if (step.Picture is { } picture)
            {
                using var rows = image.SurfaceOf(top, bottom - top);
                rows.Canvas.DrawPicture(picture, 0, -top);
                continue;
            }
            foreach (ref readonly var piece in pieces[step.First..step.End])
                if (piece.Bounds.Top < bottom && piece.Bounds.Bottom > top)
                    PixelSpans.Draw(piece, image, top, bottom);
        }
    }

    private void EndCanvas()
    {
        if (m_canvas == null)
            return;
        m_steps.Add(new Step(m_recorder.EndRecording(), 0, 0));
        m_canvas = null;
    }

    private void EndPieces()
    {
        if (m_firstPiece < m_pieces.Count)
            m_steps.Add(new Step(null, m_firstPiece, m_pieces.Count));
        m_firstPiece = m_pieces.Count;
    }

    /// <summary>Either what a canvas was told, or some pieces.</summary>
    private readonly record struct Step(SKPicture? Picture, int First, int End);
}
