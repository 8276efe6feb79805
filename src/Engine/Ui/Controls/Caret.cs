using System.Numerics;

namespace Engine;

/// <summary>The blinking line and the selected part of a text field, drawn on its label.</summary>
internal sealed class Caret : Graphic
{
    public const float Width = 4;

    public bool IsShown { get; set; }
    public float At { get; set; }
    public float SelectedFrom { get; set; }
    public float SelectedTo { get; set; }

    public override void Draw(Painter painter)
    {
        var rect = UiRect.Rect;
        var color = Object.Get<Label>()?.FaceColor ?? Color.Black;
        var height = (Object.Get<Label>()?.FontSize ?? rect.Height) * 1.1f;
        var bottom = new Vector2(rect.Min.X, rect.Center.Y - height / 2);
        if (SelectedTo > SelectedFrom)
            painter.Fill(new Rect(bottom.X + SelectedFrom, bottom.Y, SelectedTo - SelectedFrom, height), 6, color.WithAlpha(0.22f));
        if (IsShown)
            painter.Fill(new Rect(bottom.X + At, bottom.Y, Width, height), Width / 2, color);
    }
}
