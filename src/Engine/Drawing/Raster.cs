using SkiaSharp;

namespace Engine;

/// <summary>A drawing turned into pixels at one scale, lying on a page with a margin of one clear pixel.</summary>
internal sealed record Raster(PicturePage Page, SKPointI Place, float Scale)
{
    public const int Margin = 1;

    /// <summary>For a drawing that needs no pixels.</summary>
    public static readonly Raster None = new(null!, default, 1);
}

/// <summary>The rasters of one drawing, one for each size at which it was needed.</summary>
internal sealed class RasterSet
{
    private readonly List<Raster> m_rasters = [];

    public bool IsEmpty => m_rasters.Count == 0;

    public void Add(Raster raster) => m_rasters.Add(raster);

    public void DropGone() => m_rasters.RemoveAll(raster => raster.Page.IsGone);

    /// <summary>The one that comes nearest to a scale.</summary>
    public Raster? Nearest(float scale)
    {
        Raster? best = null;
        foreach (var raster in m_rasters)
            if (!raster.Page.IsGone && (best == null || Misfit(raster.Scale, scale) < Misfit(best.Scale, scale)))
                best = raster;
        return best;
    }

    /// <summary>Good enough to stay: hardly enlarged, and not shrunk so far that fine lines would flicker.</summary>
    public static bool Fits(Raster raster, float scale, bool exact) =>
        exact ? Math.Abs(raster.Scale / scale - 1) < 0.002f : raster.Scale >= scale * 0.97f && raster.Scale <= scale * 1.6f;

    private static float Misfit(float has, float wanted) => has >= wanted * 0.97f ? has / wanted : 4 * wanted / has;
}
