/*
 * Draws the selection and then the caret at the places that the label on the same object reports
 * for its letters.
 */
using System.Numerics;

namespace Engine;

/// <summary>The blinking line and the selected part of a text field, drawn on its label.</summary>
internal sealed class Caret : Graphic
{
    public const float Width = 4;

    public bool IsShown { get; set; }

    public int Index { get; set; }

    /// <summary>The selected letters.</summary>
    public Range Selected { get; set; }

    public override void Draw(Painter painter)
    {
        if (Object.Get<Label>() is not { } label)
            return;
        var color = label.Face.Middle;
        // Half the height of the bar: font size 40 gives 22 up and down, 44 in all.
        var up = new Vector2(0, label.FontSize * 0.55f);
        for (var i = Selected.Start.Value; i < Selected.End.Value; i++)
        {
            // Letter i lies between caret places i and i + 1; where these differ in height, as
            // across a line break, it gets no box.
            var (from, to) = (label.CaretAt(i), label.CaretAt(i + 1));
            if (from.Y == to.Y)
                painter.Fill(new Rect(from - up, to + up), color.WithAlpha(0.22f));
        }
        if (!IsShown)
            return;
        var at = label.CaretAt(Index);
        painter.Fill(new Rect(at - up, at + up + new Vector2(Width, 0)), Width / 2, color);
    }
}
