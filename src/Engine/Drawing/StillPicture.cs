using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Shows all renderers on and below its object as one picture, which is drawn once and then only copied: for grounds, hills
/// and skies, which fill the screen but never change in themselves. The object may move and the camera may zoom. Whoever
/// changes a renderer below it later calls <see cref="Refresh"/>.
/// </summary>
/// <remarks>
/// Only what the camera sees is kept, and a little around it; when the camera moves on, what is new is added. While it zooms
/// the kept image is stretched; when it rests, a sharp one takes its place. Two cameras that see it at different sizes would
/// draw it afresh in each frame.
/// </remarks>
public sealed class StillPicture : Renderer
{
    private const float Reserve = 128;
    private const int FramesUntilSharp = 6;

    private static readonly List<Rect> s_strips = [];
    private static long s_lastSharpened = -1;

    private readonly List<DrawnThing> m_parts = [];
    private Rect? m_bounds;
    private KeptImage? m_kept;
    private Shown? m_shown;
    private int m_rank;
    private Vector2 m_lastScale;
    private int m_framesAtRest;

    /// <summary>Its parts carry their own colours, so of <see cref="Renderer.Tint"/> only a clear one has an effect: it hides them all.</summary>
    public override Rect LocalBounds => m_bounds ??= FindBounds();

    /// <summary>Draws everything afresh the next time it is seen.</summary>
    public void Refresh()
    {
        m_bounds = null;
        m_kept?.Dispose();
        m_kept = null;
    }

    public override void Draw(Painter painter)
    {
        if (m_shown is not { } shown)
        {
            DrawParts(painter);
            return;
        }
        s_strips.Clear();
        if (IsSharp(shown.Stretch))
            m_kept!.FindVisible(shown.Area, shown.Origin, m_rank, s_strips);
        else
            s_strips.Add(shown.Area);
        painter.Draw(m_kept!, s_strips, shown.Stretch, shown.Origin);
    }

    /// <summary>Before anything is drawn: sees to its image and tells what lies behind it.</summary>
    /// <param name="toScreen">From the world to the screen's pixels.</param>
    /// <param name="rank">Higher ones lie in front.</param>
    internal void Prepare(Matrix3x2 toScreen, Rect screen, int rank)
    {
        m_rank = rank;
        m_shown = null;
        var matrix = Object.LocalToWorld * toScreen;
        var scale = new Vector2(matrix.M11, matrix.M22);
        m_framesAtRest = scale == m_lastScale ? m_framesAtRest + 1 : 0;
        m_lastScale = scale;
        if (matrix.M12 != 0 || matrix.M21 != 0 || scale.X <= 0 || scale.Y <= 0)
            return;
        // On whole pixels it is copied, which costs half and keeps it sharp.
        var origin = new Vector2(MathF.Round(matrix.M31), MathF.Round(matrix.M32));
        var area = Cut(new Rect(screen.Min - origin, screen.Max - origin), scale);
        if (area.Width <= 0 || area.Height <= 0)
            return;
        Keep(area, scale);
        var stretch = scale / m_kept!.Scale;
        m_shown = new Shown(area, origin, stretch);
        if (IsSharp(stretch))
            HiddenSquares.Add(m_kept, origin, rank);
    }

    internal void Add(Renderer part)
    {
        m_parts.Add(new DrawnThing(part, WorldPicture.NextAge()));
        Refresh();
    }

    internal void Remove(Renderer part)
    {
        m_parts.RemoveAll(thing => thing.Renderer == part);
        Refresh();
    }

    protected override void OnDestroyed() => Refresh();

    /// <summary>Sees to it that the kept image has all that is wanted, measured in pixels from the object's place.</summary>
    private void Keep(Rect wanted, Vector2 scale)
    {
        var stretch = m_kept == null ? Vector2.One : scale / m_kept.Scale;
        var isUsable = m_kept != null && m_kept.Gpu == PictureStore.Gpu && (IsSharp(stretch) || m_framesAtRest < FramesUntilSharp || IsAnotherSharpened());
        if (isUsable && m_kept!.Area.Contains(wanted.Min / stretch) && m_kept.Area.Contains(wanted.Max / stretch))
            return;
        var known = isUsable && IsSharp(stretch) ? m_kept : null;
        var kept = new KeptImage(Cut(wanted.Grow(Reserve), scale), scale, known, DrawParts);
        m_kept?.Dispose();
        m_kept = kept;
        if (known == null)
            s_lastSharpened = Time.FrameCount;
    }

    private static bool IsSharp(Vector2 stretch) => stretch == Vector2.One;

    /// <summary>One in a frame is enough, so that a view of many comes to rest without a pause.</summary>
    private static bool IsAnotherSharpened() => PictureStore.MayDelay && s_lastSharpened == Time.FrameCount;

    /// <summary>The part of an area of pixels in which there is anything.</summary>
    private Rect Cut(Rect pixels, Vector2 scale)
    {
        var own = LocalBounds;
        var (min, max) = (Vector2.Max(pixels.Min, own.Min * scale), Vector2.Min(pixels.Max, own.Max * scale));
        return new Rect(new Vector2(MathF.Floor(min.X), MathF.Floor(min.Y)), new Vector2(MathF.Ceiling(max.X), MathF.Ceiling(max.Y)));
    }

    private Rect FindBounds()
    {
        if (m_parts.Count == 0 || !Matrix3x2.Invert(Object.LocalToWorld, out var toOwn))
            return default;
        var area = m_parts[0].Renderer.Bounds;
        foreach (var part in m_parts)
            area = area.Union(part.Renderer.Bounds);
        return area.Transform(toOwn);
    }

    /// <summary>The painter stands in the object's own space.</summary>
    private void DrawParts(Painter painter)
    {
        if (!Matrix3x2.Invert(Object.LocalToWorld, out var toOwn))
            return;
        painter.Save();
        painter.Transform(toOwn);
        foreach (ref var part in CollectionsMarshal.AsSpan(m_parts))
            part.Refresh();
        m_parts.Sort();
        foreach (var part in m_parts)
            WorldPicture.Draw(painter, part);
        painter.Restore();
    }

    /// <param name="Area">What is seen of it, in pixels from the object's place.</param>
    /// <param name="Origin">The object's place on the screen.</param>
    /// <param name="Stretch">Of the kept image.</param>
    private readonly record struct Shown(Rect Area, Vector2 Origin, Vector2 Stretch);
}
