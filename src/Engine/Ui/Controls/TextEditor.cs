/*
 * Keeps a caret and an anchor as char indexes into a string and works out all three anew for each
 * key or inserted text. TextField passes typed text to Insert and other keys to Press, and raises
 * its event when they return true. Insertions and deletions end in Replace, which collapses the
 * selection, while SetText keeps both ends where they still fit. BetweenSigns clamps an index into
 * the text and off the middle of a surrogate pair.
 */
namespace Engine;

/// <summary>A text with a caret and a selection, and what the keys do to it.</summary>
internal sealed class TextEditor
{
    /// <summary>
    /// The end of the selection that stays put while Caret moves; it may lie on either side of it.
    /// </summary>
    private int m_anchor;

    public string Text { get; private set; } = "";

    /// <summary>
    /// Counted in chars, so an emoji made of a surrogate pair takes two.
    /// </summary>
    public int MaxLength { get; set; }

    /// <summary>Without them a pasted one becomes a space.</summary>
    public bool HasLines { get; set; }

    public int Caret { get; private set; }

    public int SelectionStart => Math.Min(m_anchor, Caret);

    public int SelectionEnd => Math.Max(m_anchor, Caret);

    private bool HasSelection => m_anchor != Caret;

    /// <summary>Tells whether the text became another one.</summary>
    public bool SetText(string text)
    {
        text = Shorten(text);
        var isOther = text != Text;
        Text = text;
        Caret = BetweenSigns(text, Caret);
        m_anchor = BetweenSigns(text, m_anchor);
        return isOther;
    }

    public void MoveTo(int index, bool select)
    {
        Caret = BetweenSigns(Text, index);
        if (!select)
            m_anchor = Caret;
    }

    /// <summary>Puts a text in place of the selection.</summary>
    public bool Insert(string text)
    {
        // Carriage returns go with the other control characters, so a pasted "\r\n" leaves one
        // "\n".
        text = string.Concat(text.Where(letter => letter == '\n' || !char.IsControl(letter)));
        if (!HasLines)
            text = text.Replace('\n', ' ');
        var rest = Text.Remove(SelectionStart, SelectionEnd - SelectionStart);
        // Only the new part is cut, to the room left without the selection: at MaxLength 5, with
        // "bc" selected in "abcd", three chars fit.
        if (MaxLength > 0)
            text = text[..BetweenSigns(text, MaxLength - rest.Length)];
        return Replace(rest.Insert(SelectionStart, text), SelectionStart + text.Length);
    }

    /// <summary>
    /// True only if the text changed; moving, selecting and copying give false.
    /// </summary>
    public bool Press(Key key, bool shift, bool control)
    {
        switch (key)
        {
            case Key.Left:
                // Without shift a selection collapses to its near edge, even with control held.
                MoveTo(HasSelection && !shift ? SelectionStart : control ? WordBefore() : SignBefore(), shift);
                return false;
            case Key.Right:
                MoveTo(HasSelection && !shift ? SelectionEnd : control ? WordAfter() : SignAfter(), shift);
                return false;
            case Key.Home:
                MoveTo(0, shift);
                return false;
            case Key.End:
                MoveTo(Text.Length, shift);
                return false;
            case Key.Backspace:
                return Delete(control ? WordBefore() : SignBefore());
            case Key.Delete:
                return Delete(control ? WordAfter() : SignAfter());
            case Key.A when control:
                (m_anchor, Caret) = (0, Text.Length);
                return false;
            case Key.C when control:
                return Copy();
            case Key.X when control:
                Copy();
                return HasSelection && Insert("");
            case Key.V when control:
                return Insert(Clipboard.Text);
            default:
                return false;
        }
    }

    private bool Copy()
    {
        if (HasSelection)
            Clipboard.Text = Text[SelectionStart..SelectionEnd];
        return false;
    }

    /// <summary>Deletes the selection, or what lies between the caret and a place.</summary>
    private bool Delete(int to)
    {
        // Moving the caret away from the anchor selects what is to be deleted. Backspace at 0 asks
        // for -1, clamped to 0, so nothing is selected and the result is false.
        if (!HasSelection)
            Caret = Math.Clamp(to, 0, Text.Length);
        return HasSelection && Replace(Text.Remove(SelectionStart, SelectionEnd - SelectionStart), SelectionStart);
    }

    private bool Replace(string text, int caret)
    {
        var isOther = text != Text;
        Text = text;
        Caret = m_anchor = caret;
        return isOther;
    }

    // Signs such as emoji are two chars long; half of one is no text.
    private int SignBefore() => Caret > 1 && char.IsSurrogatePair(Text[Caret - 2], Text[Caret - 1]) ? Caret - 2 : Caret - 1;

    private int SignAfter() => Caret + 1 < Text.Length && char.IsSurrogatePair(Text[Caret], Text[Caret + 1]) ? Caret + 2 : Caret + 1;

    /// <summary>
    /// Passes spaces, then the word: from 4 in "ab  cd" to 0. Only ' ' parts words, not a line
    /// break.
    /// </summary>
    private int WordBefore()
    {
        var at = Caret;
        while (at > 0 && Text[at - 1] == ' ')
            at--;
        while (at > 0 && Text[at - 1] != ' ')
            at--;
        return at;
    }

    /// <summary>
    /// Passes the word, then spaces, to stop where the next word starts: from 0 in "ab  cd" to 4.
    /// </summary>
    private int WordAfter()
    {
        var at = Caret;
        while (at < Text.Length && Text[at] != ' ')
            at++;
        while (at < Text.Length && Text[at] == ' ')
            at++;
        return at;
    }

    private string Shorten(string text) => MaxLength > 0 ? text[..BetweenSigns(text, MaxLength)] : text;

    /// <summary>The place itself, kept within the text, or the one before if it would cut a sign in two.</summary>
    private static int BetweenSigns(string text, int index)
    {
        index = Math.Clamp(index, 0, text.Length);
        return index > 0 && index < text.Length && char.IsSurrogatePair(text[index - 1], text[index]) ? index - 1 : index;
    }
}
