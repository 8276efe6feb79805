using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// What rests on a canvas, kept as one image of the screen's size: to copy it costs a fraction of drawing its many layers. It
/// finds out by itself what rests: quads that stay the same for some frames and lie on nothing that moves. For OpenGL only.
/// </summary>
internal sealed class RestingPicture
{
    private const int FramesToRest = 10;

    /// <summary>The share of the screen that has to rest before an image is worth its memory.</summary>
    private const float LeastShare = 0.02f;

    private static readonly QuadBatch s_batch = new();

    private readonly List<Rect> m_moving = [];
    private readonly CoveredStrips m_strips = new();
    private List<Part> m_parts = [];
    private List<Part> m_lastParts = [];
    private Rect? m_changed;
    private GRContext? m_gpu;
    private SKSurface? m_surface;
    private SKImage? m_image;
    private SKSizeI m_size;

    /// <summary>Notes a quad of the present frame, from back to front.</summary>
    public void Add(PicturePage page, in ColorEffect effect, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> texture, ReadOnlySpan<SKColor> colors) =>
        m_parts.Add(new Part(new Quad(page, effect, new(corners[0], texture[0], colors[0]), new(corners[1], texture[1], colors[1]),
            new(corners[2], texture[2], colors[2]), new(corners[3], texture[3], colors[3]))));

    /// <summary>Draws all that was noted; what moves goes through the given batch.</summary>
    public void Show(SKCanvas canvas, QuadBatch moving)
    {
        var size = new SKSizeI((int)Screen.Size.X, (int)Screen.Size.Y);
        if (size != m_size || m_gpu != canvas.Context)
            Drop();
        (m_size, m_gpu) = (size, (GRContext)canvas.Context!);
        m_changed = null;
        Recognise();
        ChooseResting();
        if (m_changed is { } changed)
            Redraw(changed);
        canvas.ResetMatrix();
        if (m_image != null)
            foreach (var strip in m_strips.All)
                canvas.DrawImage(m_image, strip, strip, SKSamplingOptions.Default);
        foreach (ref readonly var part in CollectionsMarshal.AsSpan(m_parts))
            if (!part.IsResting)
                part.Quad.Draw(canvas, moving);
        (m_parts, m_lastParts) = (m_lastParts, m_parts);
        m_parts.Clear();
    }

    /// <summary>Frees the image. The next frames begin from nothing.</summary>
    public void Drop()
    {
        m_lastParts.Clear();
        DropImage();
    }

    private void DropImage()
    {
        m_image?.Dispose();
        m_surface?.Dispose();
        (m_image, m_surface) = (null, null);
    }

    /// <summary>Finds the parts of the last frame again, also when some came or went between them.</summary>
    private void Recognise()
    {
        var parts = CollectionsMarshal.AsSpan(m_parts);
        var last = CollectionsMarshal.AsSpan(m_lastParts);
        var more = parts.Length - last.Length;
        var same = 0;
        while (same < parts.Length && same < last.Length && parts[same].Quad == last[same].Quad)
            same++;
        for (var i = 0; i < parts.Length; i++)
        {
            var before = i < same ? i : i - more;
            if (i >= same && before < same || before >= last.Length || parts[i].Quad != last[before].Quad)
                continue;
            (parts[i].Age, parts[i].IsResting) = (last[before].Age + 1, last[before].IsResting);
            last[before].IsResting = false;
        }
        foreach (ref readonly var gone in last)
            if (gone.IsResting)
                Change(gone.Quad.Bounds);
    }

    private void ChooseResting()
    {
        m_moving.Clear();
        var share = 0f;
        foreach (ref var part in CollectionsMarshal.AsSpan(m_parts))
        {
            var bounds = part.Quad.Bounds;
            var isResting = part.Age >= FramesToRest && !LiesOnMoving(bounds);
            if (isResting)
                share += bounds.Width * bounds.Height / (m_size.Width * m_size.Height);
            else
                m_moving.Add(bounds);
            if (isResting != part.IsResting)
                Change(bounds);
            part.IsResting = isResting;
        }
        if (share < LeastShare)
            DrawAllAfresh();
    }

    private void DrawAllAfresh()
    {
        foreach (ref var part in CollectionsMarshal.AsSpan(m_parts))
            part.IsResting = false;
        m_changed = null;
        DropImage();
    }

    private bool LiesOnMoving(Rect bounds)
    {
        // The pieces of a plate touch each other; that isn't enough.
        bounds = bounds.Grow(-0.5f);
        foreach (var moving in m_moving)
            if (moving.Overlaps(bounds))
                return true;
        return false;
    }

    private void Change(Rect area) => m_changed = m_changed?.Union(area) ?? area;

    private void Redraw(Rect changed)
    {
        // An image of the surface that is still held would make the surface copy itself before it changes.
        m_image?.Dispose();
        m_image = null;
        if (m_surface == null)
            changed = new Rect(Vector2.Zero, new Vector2(m_size.Width, m_size.Height));
        m_surface ??= SKSurface.Create(m_gpu!, true, new SKImageInfo(m_size.Width, m_size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (m_surface == null)
        {
            // Without memory for it the game only gets slower.
            DrawAllAfresh();
            return;
        }
        var canvas = m_surface.Canvas;
        canvas.Save();
        canvas.ClipRect(new SKRect(MathF.Floor(changed.Min.X), MathF.Floor(changed.Min.Y), MathF.Ceiling(changed.Max.X), MathF.Ceiling(changed.Max.Y)));
        canvas.Clear(SKColors.Transparent);
        m_strips.Clear();
        foreach (ref readonly var part in CollectionsMarshal.AsSpan(m_parts))
        {
            if (!part.IsResting)
                continue;
            m_strips.Cover(part.Quad.Bounds, m_size);
            if (part.Quad.Bounds.Overlaps(changed))
                part.Quad.Draw(canvas, s_batch);
        }
        s_batch.Flush(canvas);
        canvas.Restore();
        m_image = m_surface.Snapshot();
    }

    private struct Part(Quad quad)
    {
        public readonly Quad Quad = quad;

        /// <summary>The frames for which it has been the same.</summary>
        public int Age;

        /// <summary>Whether it is part of the image.</summary>
        public bool IsResting;
    }

    private readonly record struct Corner(Vector2 Place, Vector2 Texture, SKColor Color);

    private readonly record struct Quad(PicturePage Page, ColorEffect Effect, Corner A, Corner B, Corner C, Corner D)
    {
        public Rect Bounds => new(
            Vector2.Min(Vector2.Min(A.Place, B.Place), Vector2.Min(C.Place, D.Place)), Vector2.Max(Vector2.Max(A.Place, B.Place), Vector2.Max(C.Place, D.Place)));

        public void Draw(SKCanvas canvas, QuadBatch batch) =>
            batch.Add(canvas, Page, Effect, [A.Place, B.Place, C.Place, D.Place], [A.Texture, B.Texture, C.Texture, D.Texture], [A.Color, B.Color, C.Color, D.Color]);
    }
}
