using System.Numerics;

namespace Engine;

/// <summary>A triangle or parallelogram of an image on the screen, with all that its pixels have in common worked out.</summary>
internal struct PixelPiece
{
    /// <summary>None for a plain area.</summary>
    public PixelImage? Image;

    public PixelBounds Bounds;

    /// <summary>Tells where a plain area is, in place of the corners.</summary>
    public PixelOutline? Outline;

    /// <summary>Around it; the last two are the same for a triangle.</summary>
    public Vector2 A, B, C, D;

    /// <summary>Its sides run along the screen's, so that each row has the same pixels.</summary>
    public bool IsUpright;

    /// <summary>Each of its pixels shows one of the image.</summary>
    public bool IsCopy;

    /// <summary>The place in the image for the screen's origin, and its change for a pixel to the right and downwards.</summary>
    public Vector2 Texture, TextureRight, TextureDown;

    /// <summary>What colours are multiplied with; red, green, blue, alpha. Likewise for the origin, to the right and downwards.</summary>
    public Vector4 Tint, TintRight, TintDown;

    /// <summary>What is added for a pixel without transparency; other pixels get less.</summary>
    public Vector4 Glow;

    public readonly bool IsGradient => TintRight != Vector4.Zero || TintDown != Vector4.Zero;

    /// <summary>The place in the image for a point of the screen.</summary>
    public readonly Vector2 TextureAt(float x, float y) => Texture + TextureRight * x + TextureDown * y;

    public readonly Vector4 TintAt(int x, int y) => Tint + TintRight * (x + 0.5f) + TintDown * (y + 0.5f);

    /// <summary>The pixels of a row whose middles lie within.</summary>
    public readonly (int Start, int End) Span(int row)
    {
        if (IsUpright)
            return (Bounds.Left, Bounds.Right);
        var y = row + 0.5f;
        var (left, right) = (float.MaxValue, float.MinValue);
        Cross(A, B, y, ref left, ref right);
        Cross(B, C, y, ref left, ref right);
        Cross(C, D, y, ref left, ref right);
        Cross(D, A, y, ref left, ref right);
        return left > right
            ? default
            : (Math.Max((int)MathF.Ceiling(left - 0.5f), Bounds.Left), Math.Min((int)MathF.Ceiling(right - 0.5f), Bounds.Right));
    }

    /// <summary>Neighbours work out the side between them alike, so that they neither overlap nor leave a gap.</summary>
    private static void Cross(Vector2 from, Vector2 to, float y, ref float left, ref float right)
    {
        if (from.Y > to.Y)
            (from, to) = (to, from);
        if (y < from.Y || y >= to.Y)
            return;
        var x = from.X + (to.X - from.X) * ((y - from.Y) / (to.Y - from.Y));
        left = Math.Min(left, x);
        right = Math.Max(right, x);
    }
}
