namespace Engine;

public enum ImageFill { None, Linear, Radial }

/// <summary>
/// Shows a sprite over its rectangle, tinted by its colour; nothing without a sprite. A sprite with a border is stretched
/// only between its borders.
/// </summary>
public sealed class Image : Graphic
{
    public Sprite? Sprite { get; set; }

    /// <summary>Keeps the sprite's proportions within the rectangle.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>Repeats the sprite in its natural size.</summary>
    public bool Tiled { get; set; }

    /// <summary>Shows only <see cref="FillAmount"/> of it, from one side or like a clock that starts there.</summary>
    public ImageFill Fill { get; set; }

    public FillFrom FillFrom { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    public bool Clockwise { get; set; } = true;

    /// <summary>Gives the rectangle the sprite's own size.</summary>
    public void SetNativeSize()
    {
        if (Sprite != null)
            UiRect.Size = Sprite.Size;
    }

    public override void Draw(Painter painter)
    {
        if (Sprite == null)
            return;
        var area = Area(Sprite);
        if (Fill == ImageFill.Linear)
            painter.DrawFilled(Sprite, area, Color, FillFrom, FillAmount);
        else if (Fill == ImageFill.Radial)
            painter.DrawRadial(Sprite, area, Color, FillAmount, StartAngle, Clockwise);
        else if (Tiled)
            painter.DrawTiled(Sprite, area, Color);
        else if (!Sprite.Border.IsNone)
            painter.DrawSliced(Sprite, area, Color);
        else
            painter.Draw(Sprite, area, Color);
    }

    private float StartAngle => FillFrom switch
    {
        FillFrom.Right => 0,
        FillFrom.Top => 90,
        FillFrom.Left => 180,
        _ => 270,
    };

    private Rect Area(Sprite sprite)
    {
        var rect = UiRect.Rect;
        if (!KeepAspect)
            return rect;
        var scale = MathF.Min(rect.Width / sprite.Size.X, rect.Height / sprite.Size.Y);
        return Rect.Around(rect.Center, sprite.Size * scale);
    }
}
