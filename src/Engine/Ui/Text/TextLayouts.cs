namespace Engine;

/// <summary>
/// Keeps the layouts in use by what they are made from, so that equal labels share one, and with it one picture.
/// </summary>
internal static class TextLayouts
{
    private const int MostKept = 2000;

    private static readonly Dictionary<Key, TextLayout> s_kept = [];

    public static TextLayout Get(List<TextPiece> pieces, string text, TextStyle style, bool isPlain, float fontSize, float maxWidth, float align)
    {
        // Where nothing has to wrap, the width doesn't matter.
        var straight = Get(pieces, new Key(text, style, isPlain, fontSize, float.PositiveInfinity, align));
        return straight.Size.X <= maxWidth + 0.01f ? straight : Get(pieces, new Key(text, style, isPlain, fontSize, maxWidth, align));
    }

    private static TextLayout Get(List<TextPiece> pieces, in Key key)
    {
        if (s_kept.TryGetValue(key, out var kept))
            return kept;
        if (s_kept.Count >= MostKept)
            s_kept.Clear();
        var isCentred = key.Align is > 0 and < 1 && float.IsFinite(key.MaxWidth);
        return s_kept[key] = isCentred ? MakeEven(pieces, key) : Make(pieces, key, key.MaxWidth);
    }

    private static TextLayout Make(List<TextPiece> pieces, in Key key, float width) => new(pieces, key.Style, key.FontSize, width, key.Align);

    /// <summary>When the last line of a centred text would be short, all get about equally long, so that no word stands alone below the others.</summary>
    private static TextLayout MakeEven(List<TextPiece> pieces, in Key key)
    {
        const float ShortLine = 2 / 3f;
        var best = Make(pieces, key, key.MaxWidth);
        if (best.LastLineWidth > best.Size.X * ShortLine)
            return best;
        for (float tooNarrow = 0, width = best.Size.X; width - tooNarrow > key.FontSize / 4;)
        {
            var middle = (tooNarrow + width) / 2;
            if (Make(pieces, key, middle) is var even && even.LineCount == best.LineCount && even.Size.X <= middle + 0.01f)
                (best, width) = (even, middle);
            else
                tooNarrow = middle;
        }
        return best;
    }

    private readonly record struct Key(string Text, TextStyle Style, bool IsPlain, float FontSize, float MaxWidth, float Align);
}
