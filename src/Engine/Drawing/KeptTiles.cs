using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>The images of a large drawing at one scale, made square by square where they are needed.</summary>
internal sealed class KeptTiles(Vector2 scale, Action<Painter> draw) : IDisposable
{
    private const int Side = 512;

    private readonly Dictionary<(int X, int Y), KeptImage> m_images = [];

    /// <summary>Pixels for each of the drawing's units.</summary>
    public Vector2 Scale { get; } = scale;

    public GRContext? Gpu { get; } = PictureStore.Gpu;

    public IReadOnlyCollection<KeptImage> Images => m_images.Values;

    /// <summary>Makes what is missing in an area of the drawing's pixels, but no more than so many images.</summary>
    /// <returns>Whether the area is whole.</returns>
    public bool Make(Rect area, int most = int.MaxValue)
    {
        for (var x = (int)MathF.Floor(area.Min.X / Side); x * Side < area.Max.X; x++)
            for (var y = (int)MathF.Floor(area.Min.Y / Side); y * Side < area.Max.Y; y++)
            {
                if (m_images.ContainsKey((x, y)))
                    continue;
                if (most-- <= 0)
                    return false;
                m_images[(x, y)] = new KeptImage(new Rect(x * Side, y * Side, Side, Side), Scale, draw);
            }
        return true;
    }

    /// <summary>Frees what lies outside of an area.</summary>
    public void KeepOnly(Rect area)
    {
        foreach (var (place, image) in m_images)
            if (!image.Area.Overlaps(area))
            {
                image.Dispose();
                m_images.Remove(place);
            }
    }

    public void Dispose()
    {
        foreach (var image in Images)
            image.Dispose();
        m_images.Clear();
    }
}
