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
        return s_kept[key] = new TextLayout(pieces, key.Style, key.FontSize, key.MaxWidth, key.Align);
    }

    private readonly record struct Key(string Text, TextStyle Style, bool IsPlain, float FontSize, float MaxWidth, float Align);
}
