using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Makes new pictures of others, so that what never moves against each other is drawn at once.</summary>
public static class SpriteLayers
{
    /// <summary>One picture of several that lie on each other, from back to front; it covers <paramref name="area"/>.</summary>
    public static Sprite Join(IReadOnlyList<(Sprite Sprite, Rect Area, Color Tint)> layers, out Rect area)
    {
        var whole = layers.Select(layer => layer.Area).Aggregate((a, b) => a.Union(b));
        area = whole;
        return new Sprite("Layers", area.Size * Sprite.UnitsPerWorldUnit, canvas =>
        {
            canvas.Scale(Sprite.UnitsPerWorldUnit);
            foreach (var layer in layers)
                Draw(canvas, layer.Sprite, new Vector2(layer.Area.Min.X - whole.Min.X, whole.Max.Y - layer.Area.Max.Y), layer.Area.Size, layer.Tint);
        });
    }

    /// <summary>A picture's outline, filled with white.</summary>
    public static Sprite Silhouette(Sprite sprite) =>
        new($"{sprite.Path} as silhouette", sprite.Size, canvas => Draw(canvas, sprite, SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn)));

    private static void Draw(SKCanvas canvas, Sprite sprite, Vector2 place, Vector2 size, Color tint)
    {
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        canvas.Scale(size.X / sprite.Size.X, size.Y / sprite.Size.Y);
        Draw(canvas, sprite, SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate));
        canvas.Restore();
    }

    private static void Draw(SKCanvas canvas, Sprite sprite, SKColorFilter filter)
    {
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(new SKRect(0, 0, sprite.Size.X, sprite.Size.Y), paint);
        sprite.DrawOriginal(canvas);
        canvas.Restore();
        filter.Dispose();
    }
}
