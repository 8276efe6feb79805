using SkiaSharp;

namespace Engine;

/// <summary>A drawing turned into pixels at one scale, lying on a page with a margin of one clear pixel.</summary>
/// <param name="Content">Where anything is to be seen, in the drawing's units with y down. What is clear around it needn't be drawn.</param>
internal sealed record Raster(PicturePage Page, SKPointI Place, float Scale, Rect Content)
{
    public const int Margin = 1;

    /// <summary>For a drawing that needs no pixels.</summary>
    public static readonly Raster None = new(null!, default, 1, default);

    /// <summary>The part of an image that isn't clear, and a pixel around it for the soft edges.</summary>
    public static SKRectI FindContent(SKPixmap pixels)
    {
        var all = pixels.GetPixelSpan<uint>();
        var (width, height) = (pixels.Width, pixels.Height);
        var top = 0;
        while (top < height && IsClear(all.Slice(top * width, width)))
            top++;
        if (top == height)
            return SKRectI.Empty;
        var bottom = height;
        while (IsClear(all.Slice((bottom - 1) * width, width)))
            bottom--;
        var (left, right) = (width, 0);
        for (var y = top; y < bottom; y++)
        {
            var row = all.Slice(y * width, width);
            // Only what lies outside of the part known so far can change it.
            var first = row[..left].IndexOfAnyExcept(0u);
            if (first >= 0)
                left = first;
            right = Math.Max(right, right + row[right..].LastIndexOfAnyExcept(0u) + 1);
        }
        return new SKRectI(Math.Max(left - 1, 0), Math.Max(top - 1, 0), Math.Min(right + 1, width), Math.Min(bottom + 1, height));
    }

    private static bool IsClear(ReadOnlySpan<uint> row) => !row.ContainsAnyExcept(0u);
}

/// <summary>The rasters of one drawing, one for each size at which it was needed.</summary>
internal sealed class RasterSet
{
    private readonly List<Raster> m_rasters = [];

    public bool IsEmpty => m_rasters.Count == 0;

    /// <summary>Takes the place of those whose page has gone.</summary>
    public void Add(Raster raster)
    {
        DropGone();
        m_rasters.Add(raster);
    }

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
