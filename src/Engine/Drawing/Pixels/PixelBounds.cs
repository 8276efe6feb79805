using System.Numerics;

namespace Engine;

/// <summary>Whole pixels of a canvas, y down.</summary>
internal readonly record struct PixelBounds(int Left, int Top, int Right, int Bottom)
{
    public bool IsEmpty => Left >= Right || Top >= Bottom;

    /// <summary>The pixels whose middles lie in an area.</summary>
    public static PixelBounds Of(Rect area) => new(Whole(area.Min.X), Whole(area.Min.Y), Whole(area.Max.X), Whole(area.Max.Y));

    /// <summary>All pixels that an area touches.</summary>
    public static PixelBounds Around(Rect area) => Of(new Rect(area.Min - new Vector2(0.499f), area.Max + new Vector2(0.499f)));

    /// <summary>What both have in common. With nothing, no side lies beyond its opposite one: a canvas would take that for an area.</summary>
    public PixelBounds Within(in PixelBounds other)
    {
        var (left, top) = (Math.Max(Left, other.Left), Math.Max(Top, other.Top));
        return new PixelBounds(left, top, Math.Max(left, Math.Min(Right, other.Right)), Math.Max(top, Math.Min(Bottom, other.Bottom)));
    }

    /// <summary>What lies far outside must not run over.</summary>
    private static int Whole(float edge) => (int)MathF.Ceiling(Math.Clamp(edge, -1e6f, 1e6f) - 0.5f);
}
