namespace Engine;

internal enum PieceKind { Word, Space, LineBreak, Sprite }

/// <summary>
/// A part of a text that is never broken. Its width is measured once, for a font size of 1. <c>From</c> counts the letters
/// before it in its passage.
/// </summary>
internal sealed record TextPiece(PieceKind Kind, SpanLook Look, Font Font, ShapedText? Letters, int Sprite, float UnitWidth, int From = 0)
{
    private const float SpriteWidth = 1.2f;

    public bool IsInWord => Kind is PieceKind.Word or PieceKind.Sprite;

    public float WidthAt(float fontSize) => UnitWidth * Look.SizeIn(fontSize);

    /// <summary>Cuts a text into its pieces; a word whose look changes within it becomes several.</summary>
    public static List<TextPiece> Cut(string text, TextStyle style, bool isPlain)
    {
        var pieces = new List<TextPiece>();
        foreach (var span in isPlain ? [new TextSpan(text, -1, SpanLook.Plain)] : RichText.Parse(text))
        {
            var font = Fonts.Get(span.Look.IsBold ? style.BoldFont : style.Font);
            if (span.IsSprite)
                pieces.Add(new TextPiece(PieceKind.Sprite, span.Look, font, null, span.Sprite, SpriteWidth));
            else
                CutWords(pieces, span, font, style.Tracking);
        }
        return pieces;
    }

    private static void CutWords(List<TextPiece> pieces, TextSpan span, Font font, float tracking)
    {
        var text = span.Text;
        for (var from = 0; from < text.Length;)
        {
            var kind = KindOf(text[from]);
            var to = from + 1;
            while (to < text.Length && kind != PieceKind.LineBreak && KindOf(text[to]) == kind)
                to++;
            if (kind == PieceKind.LineBreak)
                pieces.Add(new TextPiece(kind, span.Look, font, null, -1, 0, from));
            else
            {
                var letters = font.Shape(text[from..to], tracking);
                pieces.Add(new TextPiece(kind, span.Look, font, letters, -1, letters.Width, from));
            }
            from = to;
        }
    }

    // A no-break space belongs to its word.
    private static PieceKind KindOf(char letter) => letter switch
    {
        '\n' => PieceKind.LineBreak,
        ' ' or '\t' or '\r' => PieceKind.Space,
        _ => PieceKind.Word,
    };
}
