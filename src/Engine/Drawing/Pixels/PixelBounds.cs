namespace Engine;

/// <summary>Whole pixels of a canvas, y down.</summary>
internal readonly record struct PixelBounds(int Left, int Top, int Right, int Bottom)
{
    public bool IsEmpty => Left >= Right || Top >= Bottom;

    /// <summary>The pixels whose middles lie in an area.</summary>
    public static PixelBounds Of(Rect area) => new(Whole(area.Min.X), Whole(area.Min.Y), Whole(area.Max.X), Whole(area.Max.Y));

    public PixelBounds Within(in PixelBounds other) =>
        new(Math.Max(Left, other.Left), Math.Max(Top, other.Top), Math.Min(Right, other.Right), Math.Min(Bottom, other.Bottom));

    /// <summary>What lies far outside must not run over.</summary>
    private static int Whole(float edge) => (int)MathF.Ceiling(Math.Clamp(edge, -1e6f, 1e6f) - 0.5f);
}
