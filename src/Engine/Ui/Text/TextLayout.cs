using System.Numerics;

namespace Engine;

/// <summary>A piece in its place: from the block's top left corner, y down, to the piece's start on its baseline.</summary>
internal readonly record struct PlacedPiece(TextPiece Piece, Vector2 Start, float Size, float Width, int Line);

/// <summary>A text broken into lines for one font size and width.</summary>
internal sealed class TextLayout
{
    private readonly List<PlacedPiece> m_placed = [];
    private readonly List<float> m_lineWidths = [];

    public TextLayout(List<TextPiece> pieces, TextStyle style, float fontSize, float maxWidth, float align)
    {
        FontSize = fontSize;
        Style = style;
        Break(pieces, maxWidth);
        Overhang = m_placed.Select(placed => placed.Size - fontSize).Append(0).Max();
        Size = new Vector2(m_lineWidths.Count == 0 ? 0 : m_lineWidths.Max(), LineCount * LineHeight);
        for (var i = 0; i < m_placed.Count; i++)
        {
            var placed = m_placed[i];
            var x = placed.Start.X + (Size.X - m_lineWidths[placed.Line]) * align;
            m_placed[i] = placed with { Start = new Vector2(x, BaselineOf(placed.Line, placed.Piece.Font)) };
        }
    }

    public TextStyle Style { get; }

    public float FontSize { get; }

    /// <summary>How much larger than the others a tag makes some letters, which then rise out of their line.</summary>
    public float Overhang { get; }

    public Vector2 Size { get; }

    public int LineCount => m_lineWidths.Count;

    public float LastLineWidth => m_lineWidths.Count == 0 ? 0 : m_lineWidths[^1];

    public float LineHeight => Style.LineHeight * FontSize;

    public IReadOnlyList<PlacedPiece> Pieces => m_placed;

    /// <summary>The largest font size at which the text fits into a box; the smallest allowed one when none does.</summary>
    public static float Fit(List<TextPiece> pieces, TextStyle style, Vector2 box, bool wraps, float min, float max)
    {
        const float Precision = 0.25f;
        if (Fits(max))
            return max;
        while (max - min > Precision)
        {
            var middle = (min + max) / 2;
            if (Fits(middle))
                min = middle;
            else
                max = middle;
        }
        return min;

        bool Fits(float size)
        {
            var layout = new TextLayout(pieces, style, size, wraps ? box.X : float.PositiveInfinity, 0);
            return layout.Size.X <= box.X + 0.01f && layout.Size.Y <= MathF.Max(box.Y, 0) + 0.01f;
        }
    }

    /// <summary>
    /// Where a caret stands before a letter of a plain text, from the block's top left corner, y down, in the middle of its line.
    /// </summary>
    public Vector2 CaretAt(int index)
    {
        var (x, line) = (0f, 0);
        foreach (var placed in m_placed)
        {
            var inside = index - placed.Piece.From;
            if (inside < 0)
                break;
            (x, line) = (placed.Start.X, placed.Line);
            if (placed.Piece.Kind == PieceKind.LineBreak && inside > 0)
                (x, line) = (0, line + 1);
            else if (placed.Piece.Letters is { } letters)
                x += inside >= letters.Text.Length ? placed.Width : placed.Piece.Font.Shape(letters.Text[..inside], Style.Tracking).Width * FontSize;
        }
        return new Vector2(x, (line + 0.5f) * LineHeight);
    }

    // Capitals stand in the middle of their line, whatever the font says of its ascent.
    private float BaselineOf(int line, Font font) => (line + 0.5f) * LineHeight + font.CapHeight * FontSize / 2;

    private void Break(List<TextPiece> pieces, float maxWidth)
    {
        float x = 0, widthWithoutSpaces = 0;
        for (var i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            // Neighbouring words of different looks, and signs at their side, stay together.
            var beginsWord = piece.IsInWord && (i == 0 || !pieces[i - 1].IsInWord);
            if (beginsWord && x > 0 && x + WidthOfWord(pieces, i) > maxWidth + 0.01f)
                EndLine();
            var width = piece.WidthAt(FontSize);
            m_placed.Add(new PlacedPiece(piece, new Vector2(x, 0), piece.Look.SizeIn(FontSize), width, LineCount));
            x += width;
            if (piece.IsInWord)
                widthWithoutSpaces = x;
            else if (piece.Kind == PieceKind.LineBreak)
                EndLine();
        }
        if (pieces.Count > 0)
            EndLine();

        void EndLine()
        {
            m_lineWidths.Add(widthWithoutSpaces);
            x = widthWithoutSpaces = 0;
        }
    }

    private float WidthOfWord(List<TextPiece> pieces, int from)
    {
        var width = 0f;
        for (var i = from; i < pieces.Count && pieces[i].IsInWord; i++)
            width += pieces[i].WidthAt(FontSize);
        return width;
    }
}
