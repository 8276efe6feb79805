namespace Engine;

/// <summary>Fills its rectangle with one colour; catches the pointer unless told otherwise.</summary>
public sealed class SolidColor : Graphic
{
    public SolidColor() => CatchesPointer = true;

    public override void Draw(Painter painter) => painter.Fill(UiRect.Rect, Color);
}
