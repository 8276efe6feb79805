using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Shows all renderers on and below its object as one picture, which is drawn once and then only copied: for grounds, hills
/// and skies, which fill the screen but never change in themselves. The object may move and the camera may zoom. Whoever
/// changes a renderer below it later calls <see cref="Refresh"/>.
/// </summary>
/// <remarks>
/// Only what the camera sees is kept, and a little around it, which is made ahead, one piece in a frame. While the camera zooms
/// the kept images are stretched; when it rests, sharp ones are made beside them and then take their place. Two cameras that see
/// it at different sizes would draw it afresh in each frame.
/// </remarks>
public sealed class StillPicture : Renderer
{
    private const float Reserve = 300;
    private const int FramesUntilSharp = 6;

    /// <summary>Stretched further than that, or shrunk as far, the old images would be too coarse or too many.</summary>
    private const float MostStretch = 1.7f;

    private static readonly List<Rect> s_strips = [];
    private static long s_lastMadeAhead;

    private readonly List<DrawnThing> m_parts = [];
    private Rect? m_bounds;
    private KeptTiles? m_kept;
    private KeptTiles? m_sharper;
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
        m_sharper?.Dispose();
        m_kept = m_sharper = null;
    }

    public override void Draw(Painter painter)
    {
        if (m_shown is not { } shown)
        {
            DrawParts(painter);
            return;
        }
        foreach (var image in m_kept!.Images)
        {
            if (image.Image == null)
                continue;
            s_strips.Clear();
            image.FindVisible(shown.Area, shown.Stretch == Vector2.One ? shown.Origin : null, m_rank, s_strips);
            painter.Draw(image.Image, image.Area, s_strips, shown.Stretch, shown.Origin);
        }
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
        m_shown = new Shown(new Rect(area.Min / stretch, area.Max / stretch), origin, stretch);
        if (m_kept.Scale != scale)
            return;
        foreach (var image in m_kept.Images)
            if (image.Image != null && image.Area.Overlaps(area))
                HiddenSquares.Add(image, origin, rank);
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

    /// <summary>Sees to it that all that is wanted is kept, measured in pixels from the object's place.</summary>
    private void Keep(Rect wanted, Vector2 scale)
    {
        if (m_kept != null && (m_kept.Gpu != PictureStore.Gpu || IsTooFar(scale / m_kept.Scale) || !PictureStore.MayDelay && m_framesAtRest >= FramesUntilSharp && m_kept.Scale != scale))
            Replace(null);
        m_kept ??= new KeptTiles(scale, DrawParts);
        if (m_kept.Scale != scale && m_framesAtRest >= FramesUntilSharp)
            Sharpen(wanted, scale);
        var stretch = scale / m_kept.Scale;
        m_kept.Make(new Rect(wanted.Min / stretch, wanted.Max / stretch));
        if (!PictureStore.MayDelay || m_kept.Scale != scale)
            return;
        var around = Cut(wanted.Grow(Reserve), scale);
        MakeAhead(m_kept, around);
        m_kept.KeepOnly(around.Grow(Reserve));
    }

    /// <summary>One image in a frame, for all pictures together.</summary>
    /// <returns>Whether the area is whole.</returns>
    private static bool MakeAhead(KeptTiles tiles, Rect area)
    {
        var known = tiles.Images.Count;
        var isWhole = tiles.Make(area, most: s_lastMadeAhead == Time.FrameCount ? 0 : 1);
        if (tiles.Images.Count > known)
            s_lastMadeAhead = Time.FrameCount;
        return isWhole;
    }

    private void Sharpen(Rect wanted, Vector2 scale)
    {
        if (m_sharper?.Scale != scale)
        {
            m_sharper?.Dispose();
            m_sharper = new KeptTiles(scale, DrawParts);
        }
        if (MakeAhead(m_sharper, wanted))
            Replace(m_sharper);
    }

    private void Replace(KeptTiles? by)
    {
        m_kept?.Dispose();
        if (m_sharper != by)
            m_sharper?.Dispose();
        (m_kept, m_sharper) = (by, null);
    }

    private static bool IsTooFar(Vector2 stretch) => stretch.X is > MostStretch or < 1 / MostStretch || stretch.Y is > MostStretch or < 1 / MostStretch;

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

    /// <param name="Area">What is seen of it, in pixels of the kept images from the object's place.</param>
    /// <param name="Origin">The object's place on the screen.</param>
    /// <param name="Stretch">From the kept images to the screen.</param>
    private readonly record struct Shown(Rect Area, Vector2 Origin, Vector2 Stretch);
}
