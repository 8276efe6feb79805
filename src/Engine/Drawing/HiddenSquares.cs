using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Knows which squares of the screen lie behind something opaque, so that what is farther away needn't be drawn there.
/// Told anew before each drawing begins, but worked out only when something has moved; a higher rank lies in front.
/// </summary>
internal static class HiddenSquares
{
    private const int Side = 16;

    private static List<Cover> s_covers = [];
    private static List<Cover> s_lastCovers = [];
    private static Vector2 s_pixels;
    private static int[] s_ranks = [];
    private static int s_columns;
    private static int s_rows;

    public static void Begin()
    {
        (s_covers, s_lastCovers) = (s_lastCovers, s_covers);
        s_covers.Clear();
    }

    /// <param name="origin">Where the image's drawing stands on the screen.</param>
    public static void Add(KeptImage image, Vector2 origin, int rank) => s_covers.Add(new Cover(image, origin, rank));

    public static void End(Vector2 pixels)
    {
        if (pixels == s_pixels && CollectionsMarshal.AsSpan(s_covers).SequenceEqual(CollectionsMarshal.AsSpan(s_lastCovers)))
            return;
        s_pixels = pixels;
        // A last one that isn't whole is left out, and so never hidden.
        (s_columns, s_rows) = ((int)pixels.X / Side, (int)pixels.Y / Side);
        if (s_ranks.Length != s_columns * s_rows)
            s_ranks = new int[s_columns * s_rows];
        Array.Clear(s_ranks);
        foreach (var cover in s_covers)
            Mark(cover);
    }

    /// <summary>Whether nothing of an area can be seen.</summary>
    public static bool Hides(Rect area, int rank)
    {
        var (left, right) = (Math.Max((int)area.Min.X / Side, 0), (int)MathF.Ceiling(area.Max.X / Side));
        var (bottom, top) = (Math.Max((int)area.Min.Y / Side, 0), (int)MathF.Ceiling(area.Max.Y / Side));
        if (right > s_columns || top > s_rows)
            return false;
        for (var row = bottom; row < top; row++)
            for (var column = left; column < right; column++)
                if (s_ranks[row * s_columns + column] <= rank)
                    return false;
        return true;
    }

    private static void Mark(Cover cover)
    {
        for (var row = 0; row < s_rows; row++)
            for (var column = 0; column < s_columns; column++)
            {
                var corner = new Vector2(column, row) * Side - cover.Origin;
                if (cover.Rank > s_ranks[row * s_columns + column] && cover.Image.IsOpaque(new Rect(corner, corner + new Vector2(Side))))
                    s_ranks[row * s_columns + column] = cover.Rank;
            }
    }

    private readonly record struct Cover(KeptImage Image, Vector2 Origin, int Rank);
}
