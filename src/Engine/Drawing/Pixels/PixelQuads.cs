/*
 * Works out the linear functions by which PixelSpans later finds a pixel's place in the image and
 * its colour. A quad becomes one parallelogram where a single function fits all four corners, and
 * otherwise two triangles that share the side from the first corner to the third. Either way the
 * private Add solves for the change per pixel, folds the effect into a tint and a glow, and hands
 * the piece to the frame. Shapes go to the frame with a PixelOutline instead. No state is kept
 * here, and later calls lie over earlier ones.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Turns quads of an image into pieces for a frame that the processor draws.</summary>
internal static class PixelQuads
{
    /// <summary>Corners go around; two equal ones make a triangle. Colours are those of the corners. Without an image it is plain.</summary>
    public static void Add(PixelFrame frame, in PixelBounds clip, PixelImage? image, in ColorEffect effect,
        ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> texture, ReadOnlySpan<SKColor> colors)
    {
        var bounds = Around(corners).Within(clip);
        if (bounds.IsEmpty)
            return;
        var isPlain = colors[0] == colors[1] && colors[0] == colors[2] && colors[0] == colors[3];
        // Tint and glow are both multiplied with alpha, so such a quad would add nothing.
        if (isPlain && colors[0].Alpha == 0)
            return;
        // Three corners settle a linear function; the fourth only agrees if corners and texture
        // are both parallelograms. Differing colours take the triangles, since four of them
        // needn't fit one function.
        if (isPlain && IsParallel(corners) && IsParallel(texture))
        {
            Add(frame, bounds, image, effect, corners, texture, colors, 1, 3, isWhole: true);
            return;
        }
        Add(frame, bounds, image, effect, corners, texture, colors, 1, 2, isWhole: false);
        Add(frame, bounds, image, effect, corners, texture, colors, 2, 3, isWhole: false);
    }

    /// <summary>A shape with colours for two heights, between which they change.</summary>
    public static void Add(PixelFrame frame, in PixelBounds clip, ShapeMesh shape, in Matrix3x2 toDevice, (float Y, SKColor Color) top, (float Y, SKColor Color) bottom)
    {
        var tint = ToVector(top.Color);
        // The change for one pixel downwards, so the two heights must differ. The tint below is
        // carried back to the screen's origin: from 1 at height 100 to 0 at 300 the change is
        // -0.005 and the tint 1.5, which gives 1 again at 100.
        var down = (ToVector(bottom.Color) - tint) / (bottom.Y - top.Y);
        var outline = new PixelOutline(shape.Outlines, toDevice);
        var bounds = outline.Bounds.Within(clip);
        if (!bounds.IsEmpty)
            frame.Add(new PixelPiece { Outline = outline, Bounds = bounds, Tint = tint - down * top.Y, TintDown = down });
    }

    /// <summary>The part between the first corner and two others, or the whole parallelogram that they span.</summary>
    private static void Add(PixelFrame frame, in PixelBounds bounds, PixelImage? image, in ColorEffect effect,
        ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> texture, ReadOnlySpan<SKColor> colors, int b, int c, bool isWhole)
    {
        var origin = corners[0];
        var (toB, toC) = (corners[b] - origin, corners[c] - origin);
        // Twice the triangle's area, with a sign for the direction of the corners. The sign
        // cancels in the divisions below, so either direction works. Near zero there is nothing to
        // divide by; this also drops the empty half of a quad with two equal corners.
        var area = toB.X * toC.Y - toB.Y * toC.X;
        if (MathF.Abs(area) < 1e-4f)
            return;
        // A triangle gets its last corner twice, so that its fourth side has no length. Only a
        // whole piece can be upright, also when turned by a quarter; its rows are then taken from
        // the bounds without looking at the sides.
        var piece = new PixelPiece
        {
            Image = image,
            Bounds = bounds,
            A = origin,
            B = corners[b],
            C = isWhole ? corners[2] : corners[c],
            D = corners[c],
            IsUpright = isWhole && (toB.Y == 0 && toC.X == 0 || toB.X == 0 && toC.Y == 0),
        };

        var (textureB, textureC) = (texture[b] - texture[0], texture[c] - texture[0]);
        // Solves for the step that leads to both corners. With sides (10, 0) and (0, 20) and a
        // texture 5 wide along the first, the area is 200 and the step to the right 5 * 20 / 200 =
        // 0.5.
        piece.TextureRight = (textureB * toC.Y - textureC * toB.Y) / area;
        piece.TextureDown = (textureC * toB.X - textureB * toC.X) / area;
        piece.Texture = texture[0] - piece.TextureRight * origin.X - piece.TextureDown * origin.Y;

        var tint = Shade(colors[0], effect);
        piece.Tint = tint;
        if (colors[b] != colors[0] || colors[c] != colors[0])
        {
            // The same solution as for the texture, with colours in place of places.
            var (tintB, tintC) = (Shade(colors[b], effect) - tint, Shade(colors[c], effect) - tint);
            piece.TintRight = (tintB * toC.Y - tintC * toB.Y) / area;
            piece.TintDown = (tintC * toB.X - tintB * toC.X) / area;
            piece.Tint = tint - piece.TintRight * origin.X - piece.TintDown * origin.Y;
        }
        if (effect.ColoringStrength > 0)
            piece.Glow = Glow(effect) * (colors[0].Alpha / 255f);
        // The copy knows neither glow nor gradient. The latter needs no test, as only pieces of
        // one colour are upright.
        piece.IsCopy = image != null && piece.IsUpright && piece.Glow == Vector4.Zero && IsCopy(piece, image);
        frame.Add(piece);
    }

    private static PixelBounds Around(ReadOnlySpan<Vector2> corners)
    {
        var (min, max) = (Vector2.Min(corners[0], corners[1]), Vector2.Max(corners[0], corners[1]));
        (min, max) = (Vector2.Min(Vector2.Min(min, corners[2]), corners[3]), Vector2.Max(Vector2.Max(max, corners[2]), corners[3]));
        return PixelBounds.Of(new Rect(min, max));
    }

    /// <summary>
    /// The diagonals of a parallelogram have the same middle. Sums are twice the middles, which may
    /// thus be 0.05 apart.
    /// </summary>
    private static bool IsParallel(ReadOnlySpan<Vector2> points) =>
        Vector2.DistanceSquared(points[0] + points[2], points[1] + points[3]) < 0.01f;

    private static bool IsCopy(in PixelPiece piece, PixelImage image)
    {
        if (Vector2.DistanceSquared(piece.TextureRight, Vector2.UnitX) + Vector2.DistanceSquared(piece.TextureDown, Vector2.UnitY) > 1e-7f)
            return false;
        // What is hardly stretched is a pixel off at the end of a large image.
        var (start, end) = (piece.TextureAt(piece.Bounds.Left, piece.Bounds.Top), piece.TextureAt(piece.Bounds.Right, piece.Bounds.Bottom));
        // Copying rounds the places and reads without a check, so the rounded ones have to stay
        // between 0 and the image's size.
        return IsWhole(start.X) && IsWhole(start.Y) && IsWhole(end.X) && IsWhole(end.Y)
            && start.X > -0.5f && end.X < image.Width + 0.5f && start.Y > -0.5f && end.Y < image.Height + 0.5f;
    }

    private static bool IsWhole(float place) => MathF.Abs(place - MathF.Round(place)) < 0.02f;

    /// <summary>Multiplied with its alpha.</summary>
    public static Vector4 ToVector(SKColor color) => new Vector4(color.Red, color.Green, color.Blue, 255) / 255 * (color.Alpha / 255f);

    /// <summary>What a picture's colours are multiplied with, see <see cref="ColorEffect"/>.</summary>
    private static Vector4 Shade(SKColor color, in ColorEffect effect)
    {
        var tint = ToVector(color);
        // Colouring takes away from the picture's own colours what the glow then adds: at a
        // strength of 0.25 three quarters remain. Alpha is kept.
        return effect.IsNone ? tint : tint * Impurity(effect) * new Vector4(new Vector3(1 - Math.Clamp(effect.ColoringStrength, 0, 1)), 1);
    }

    private static Vector4 Glow(in ColorEffect effect)
    {
        // Alpha is 0 here, so that a glow changes colours but never how much of the ground shows
        // through.
        var added = effect.Coloring;
        return new Vector4(added.R, added.G, added.B, 0) * Impurity(effect) * Math.Clamp(effect.ColoringStrength, 0, 1);
    }

    private static Vector4 Impurity(in ColorEffect effect)
    {
        // A factor for each colour, from white, which changes nothing, towards the impurity.
        var shade = Color.Lerp(Color.White, effect.Impurity, effect.ImpurityStrength);
        return new Vector4(shade.R, shade.G, shade.B, 1);
    }
}
