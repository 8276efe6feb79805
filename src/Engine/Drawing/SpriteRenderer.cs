using System.Numerics;

namespace Engine;

public enum SpriteMode { Simple, Sliced, Tiled }

/// <summary>Shows a sprite in the world.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? Sprite { get; set; }

    public float Alpha
    {
        get => Tint.A;
        set => Tint = Tint.WithAlpha(value);
    }

    /// <summary>Sliced keeps the sprite's border, tiled repeats the whole; both fill <see cref="Size"/>.</summary>
    public SpriteMode Mode { get; set; }

    /// <summary>World units to fill; null for the sprite's own size.</summary>
    public Vector2? Size { get; set; }

    public override Rect LocalBounds
    {
        get
        {
            if (Sprite == null)
                return default;
            var size = Size ?? Sprite.WorldSize;
            return new Rect(-Sprite.Pivot * size, (Vector2.One - Sprite.Pivot) * size);
        }
    }

    public override void Draw(Painter painter)
    {
        if (Sprite == null || Tint.A <= 0)
            return;
        var area = LocalBounds;
        const float unit = 1 / Sprite.UnitsPerWorldUnit;
        switch (Mode)
        {
            case SpriteMode.Simple: painter.Draw(Sprite, area, Tint); break;
            case SpriteMode.Sliced: painter.DrawSliced(Sprite, area, Tint, unit); break;
            case SpriteMode.Tiled: painter.DrawTiled(Sprite, area, Tint, unit); break;
        }
    }
}
