using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Shows all renderers on and below its object as one picture, which is drawn once and then only copied: for grounds, hills
/// and skies, which fill the screen but never change in themselves. The object may move and the camera may zoom. Whoever
/// changes a renderer below it later calls <see cref="Refresh"/>.
/// </summary>
/// <remarks>
/// The picture lies in square tiles of the size in which it shows, made when they come into view. While the camera zooms
/// they are stretched; when it rests, sharp ones take their place.
/// </remarks>
public sealed class StillPicture : Renderer
{
    private const int FramesUntilSharp = 6;

    private readonly List<DrawnThing> m_parts = [];
    private readonly Dictionary<(int X, int Y), StillTile> m_tiles = [];
    private readonly List<(int X, int Y)> m_unseen = [];
    private GRContext? m_gpu;
    private Vector2 m_tileScale;
    private Vector2 m_lastScale;
    private int m_framesAtRest;

    /// <summary>Its parts carry their own colours, so <see cref="Renderer.Tint"/> has no effect here.</summary>
    public override Rect LocalBounds
    {
        get
        {
            if (m_parts.Count == 0)
                return default;
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var part in m_parts)
            {
                var area = part.Renderer.LocalBounds.Transform(ToOwnSpace(part.Renderer));
                (min, max) = (Vector2.Min(min, area.Min), Vector2.Max(max, area.Max));
            }
            return new Rect(min, max);
        }
    }

    /// <summary>Draws everything afresh the next time it is seen.</summary>
    public void Refresh()
    {
        foreach (var tile in m_tiles.Values)
            tile.Dispose();
        m_tiles.Clear();
    }

    public override void Draw(Painter painter)
    {
        var matrix = painter.Matrix;
        var scale = new Vector2(matrix.M11, matrix.M22);
        if (matrix.M12 != 0 || matrix.M21 != 0 || scale.X <= 0 || scale.Y <= 0)
        {
            DrawParts(painter);
            return;
        }
        ChooseScale(scale);
        DrawTiles(painter, scale / m_tileScale, matrix.Translation);
        ForgetUnseen();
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

    private void ChooseScale(Vector2 scale)
    {
        m_framesAtRest = scale == m_lastScale ? m_framesAtRest + 1 : 0;
        m_lastScale = scale;
        if (m_gpu == PictureStore.Gpu && m_tiles.Count > 0 && (scale == m_tileScale || m_framesAtRest < FramesUntilSharp))
            return;
        Refresh();
        (m_gpu, m_tileScale) = (PictureStore.Gpu, scale);
    }

    /// <param name="stretch">How much larger than its tiles the picture shows.</param>
    /// <param name="origin">Where the object stands on the screen.</param>
    private void DrawTiles(Painter painter, Vector2 stretch, Vector2 origin)
    {
        var side = StillTile.Side * stretch;
        // On whole pixels a tile is copied, which costs half and keeps it sharp.
        if (stretch == Vector2.One)
            origin = new Vector2(MathF.Round(origin.X), MathF.Round(origin.Y));
        var own = LocalBounds;
        var scale = m_tileScale * stretch;
        var seen = painter.VisiblePixels;
        var (first, last) = (Vector2.Max(seen.Min - origin, own.Min * scale) / side, Vector2.Min(seen.Max - origin, own.Max * scale) / side);
        for (var y = (int)MathF.Floor(first.Y); y < last.Y; y++)
            for (var x = (int)MathF.Floor(first.X); x < last.X; x++)
                painter.Draw(TileAt(x, y), new Rect(origin + new Vector2(x, y) * side, origin + new Vector2(x + 1, y + 1) * side));
    }

    private StillTile TileAt(int x, int y)
    {
        if (!m_tiles.TryGetValue((x, y), out var tile))
            m_tiles[(x, y)] = tile = MakeTile(new Vector2(x, y) * StillTile.Side);
        tile.IsSeen = true;
        return tile;
    }

    public static int Made; public static int Drawn;
    private StillTile MakeTile(Vector2 corner)
    {
        Made++;
        var area = new Rect(corner / m_tileScale, (corner + new Vector2(StillTile.Side)) / m_tileScale);
        var cover = Cover.None;
        foreach (var part in m_parts)
            if (Matrix3x2.Invert(ToOwnSpace(part.Renderer), out var toPart))
                cover = (Cover)Math.Max((int)cover, (int)part.Renderer.CoverOf(area.Transform(toPart)));
        return cover == Cover.None ? new StillTile(null) : StillTile.Make(m_gpu, cover == Cover.Whole, painter =>
        {
            painter.Move(-corner);
            painter.Transform(Matrix3x2.CreateScale(m_tileScale));
            painter.SetRestScale(Painter.ToStep(m_tileScale.Y), sharp: false);
            DrawParts(painter);
        });
    }

    private void DrawParts(Painter painter)
    {
        foreach (ref var part in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_parts))
            part.Refresh();
        m_parts.Sort();
        foreach (var part in m_parts)
        {
            painter.Save();
            painter.Transform(ToOwnSpace(part.Renderer));
            part.Renderer.Draw(painter);
            painter.Restore();
        }
    }

    private Matrix3x2 ToOwnSpace(Renderer part) =>
        part.Object == Object || !Matrix3x2.Invert(Object.LocalToWorld, out var toOwn) ? Matrix3x2.Identity : part.Object.LocalToWorld * toOwn;

    /// <summary>A few screens full are kept, for a camera that goes back.</summary>
    private void ForgetUnseen()
    {
        m_unseen.Clear();
        foreach (var (place, tile) in m_tiles)
            if (!tile.IsSeen)
                m_unseen.Add(place);
        var isCrowded = m_unseen.Count > 4 * (m_tiles.Count - m_unseen.Count) + 16;
        foreach (var place in m_unseen)
            if (isCrowded && m_tiles.Remove(place, out var tile))
                tile.Dispose();
        foreach (var tile in m_tiles.Values)
            tile.IsSeen = false;
    }
}

/// <summary>How much of an area a renderer fills with opaque colour.</summary>
internal enum Cover { None, Part, Whole }

/// <summary>A square of a still picture, with a margin so that stretched ones meet without a seam.</summary>
internal sealed class StillTile(SKImage? image) : IDisposable
{
    public const int Side = 256;
    public const int Margin = 1;

    private static readonly Painter s_painter = new();

    /// <summary>Null when there is nothing in it.</summary>
    public SKImage? Image { get; } = image;

    public bool IsSeen { get; set; }

    public static StillTile Make(GRContext? gpu, bool isOpaque, Action<Painter> draw)
    {
        const int side = Side + 2 * Margin;
        var info = new SKImageInfo(side, side, gpu == null ? SKColorType.Bgra8888 : SKColorType.Rgba8888, isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        using var surface = (gpu == null ? SKSurface.Create(info) : SKSurface.Create(gpu, false, info))
            ?? throw new InvalidOperationException("No memory for a still picture");
        // A stand-in of another size would stay in it.
        var mayDelay = PictureStore.MayDelay;
        PictureStore.MayDelay = false;
        s_painter.BeginPart(surface.Canvas, new Vector2(side));
        s_painter.Move(new Vector2(Margin));
        draw(s_painter);
        s_painter.End();
        PictureStore.MayDelay = mayDelay;
        return new StillTile(surface.Snapshot());
    }

    public void Dispose() => Image?.Dispose();
}
