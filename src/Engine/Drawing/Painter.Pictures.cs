using System.Numerics;
using SkiaSharp;

namespace Engine;

public sealed partial class Painter
{
    internal static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    /// <summary>So faint that any number of them over each other stays a little clear: rounding would make stronger ones opaque.</summary>
    private static readonly SKPaint s_grey = new() { Color = SKColors.Gray.WithAlpha(32), IsAntialias = true };

    private readonly SKPaint m_copy = new();

    /// <summary>Stretches a picture over an area.</summary>
    public void Draw(Sprite sprite, Rect area, Color tint)
    {
        if (IsNothing(area, tint))
            return;
        var spot = Place(sprite, area);
        Quad(spot, spot.Content, tint);
    }

    /// <summary>
    /// Stretches a picture over an area but keeps its border's thickness. <paramref name="unit"/> is the length of one of
    /// the picture's units here: 1 in the user interface, 0.01 in the world.
    /// </summary>
    public void DrawSliced(Sprite sprite, Rect area, Color tint, float unit = 1)
    {
        if (IsNothing(area, tint))
            return;
        var border = sprite.Border;
        var shrink = Math.Min(1, Math.Min(area.Width / ((border.Left + border.Right) * unit), area.Height / ((border.Bottom + border.Top) * unit)));
        if (shrink > 0)
            unit *= shrink;
        var raster = Find(sprite, unit);
        var edge = Raster.Margin * unit / raster.Scale;
        var texel = Raster.Margin / raster.Scale;
        ReadOnlySpan<float> x = [area.Min.X - edge, area.Min.X + border.Left * unit, area.Max.X - border.Right * unit, area.Max.X + edge];
        ReadOnlySpan<float> y = [area.Max.Y + edge, area.Max.Y - border.Top * unit, area.Min.Y + border.Bottom * unit, area.Min.Y - edge];
        ReadOnlySpan<float> u = [-texel, border.Left, sprite.Size.X - border.Right, sprite.Size.X + texel];
        ReadOnlySpan<float> v = [-texel, border.Top, sprite.Size.Y - border.Bottom, sprite.Size.Y + texel];
        var color = ToTint(tint);
        var shift = ShiftToPixels(area);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row] > y[row + 1])
                    Emit(raster, shift,
                        [new(x[column], y[row]), new(x[column + 1], y[row]), new(x[column + 1], y[row + 1]), new(x[column], y[row + 1])],
                        [new(u[column], v[row]), new(u[column + 1], v[row]), new(u[column + 1], v[row + 1]), new(u[column], v[row + 1])],
                        [color, color, color, color]);
    }

    /// <summary>Repeats a picture in its natural size, from the lower left corner.</summary>
    public void DrawTiled(Sprite sprite, Rect area, Color tint, float unit = 1)
    {
        if (IsNothing(area, tint))
            return;
        Save();
        Move(area.Min);
        // A row of hills, say: else its upper edge would show a line of its lower one.
        var isOneRow = area.Height <= sprite.Size.Y * unit * 1.001f;
        var paint = Texture(sprite, tint, unit, isOneRow);
        if (PictureStore.Gpu == null)
        {
            Clip(new Rect(Vector2.Zero, area.Size));
            sprite.Tile.DrawTiles(Canvas);
        }
        else
        {
            Canvas.DrawRect(0, 0, area.Width, area.Height, paint);
        }
        Restore();
    }

    /// <summary>Shows strips of a kept image, given in pixels from its drawing's origin after stretching.</summary>
    internal void Draw(KeptImage kept, List<Rect> strips, Vector2 stretch, Vector2 origin)
    {
        if (strips.Count == 0)
            return;
        var color = ToTint(Color.White);
        if (!DrawsPieces)
        {
            m_batch.Flush(m_canvas);
            m_canvas.ResetMatrix();
            m_copy.Color = color;
        }
        var bottom = m_height - origin.Y;
        foreach (var strip in strips)
        {
            var (min, max) = (strip.Min / stretch, strip.Max / stretch);
            var source = new SKRect(min.X - kept.Area.Min.X, kept.Area.Max.Y - max.Y, max.X - kept.Area.Min.X, kept.Area.Max.Y - min.Y);
            var target = new SKRect(origin.X + strip.Min.X, bottom - strip.Max.Y, origin.X + strip.Max.X, bottom - strip.Min.Y);
            if (DrawsPieces)
                PixelQuads.Add(m_frame, m_state.Bounds, kept.Pixels!, default,
                    [new(target.Left, target.Top), new(target.Right, target.Top), new(target.Right, target.Bottom), new(target.Left, target.Bottom)],
                    [new(source.Left, source.Top), new(source.Right, source.Top), new(source.Right, source.Bottom), new(source.Left, source.Bottom)],
                    [color, color, color, color]);
            else
                m_canvas.DrawImage(kept.Image, source, target, stretch == Vector2.One ? SKSamplingOptions.Default : Smooth, m_copy);
        }
    }

    internal void Fill(ShapeMesh shape, Color color)
    {
        if (DrawsPieces)
            PixelQuads.Add(m_frame, m_state.Bounds, shape, ToDevice, (0, ToDrawn(color)), (1, ToDrawn(color)));
        else
            shape.Draw(Canvas, Filling(color), DrawsToKeep);
    }

    /// <summary>With a picture that repeats itself from the origin.</summary>
    internal void Fill(ShapeMesh shape, Sprite sprite, Color tint, float unit)
    {
        var paint = Texture(sprite, tint, unit);
        if (PictureStore.Gpu != null)
        {
            shape.Draw(Canvas, paint, DrawsToKeep);
            return;
        }
        var canvas = Canvas;
        canvas.Save();
        shape.Clip(canvas);
        sprite.Tile.DrawTiles(canvas);
        canvas.Restore();
    }

    /// <summary>With a colour that changes from the top of an area to its bottom.</summary>
    internal void Fill(ShapeMesh shape, Rect area, Color top, Color bottom)
    {
        if (DrawsPieces && m_state.Matrix is { M12: 0, M21: 0 })
        {
            var toDevice = ToDevice;
            var (from, to) = (Vector2.Transform(area.Max, toDevice).Y, Vector2.Transform(area.Min, toDevice).Y);
            PixelQuads.Add(m_frame, m_state.Bounds, shape, toDevice, (from, ToDrawn(top)), (to, ToDrawn(bottom)));
            return;
        }
        var paint = Filling(Color.White);
        paint.Color = SKColors.White;
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, area.Max.Y), new SKPoint(0, area.Min.Y), [ToDrawn(top), ToDrawn(bottom)], SKShaderTileMode.Clamp);
        shape.Draw(Canvas, paint, DrawsToKeep);
        paint.Shader.Dispose();
        paint.Shader = null;
    }

    /// <summary>
    /// Draws by code once for each key and size, and shows the kept image from then on. The callback gets a canvas whose
    /// origin is the area's top left corner, y down, in the same units; what it draws outside the area is lost.
    /// The key carries all that the drawing depends on, its size too (a record struct), so equal plates and texts share one
    /// image. Use a static lambda.
    /// </summary>
    public void Cached<TKey>(in TKey key, Rect area, Color tint, Action<SKCanvas, TKey> draw) where TKey : notnull, IEquatable<TKey>
    {
        if (IsNothing(area, tint))
            return;
        var raster = m_reduction > 1 ? Raster.None : PictureStore.Get(KeptDrawings<TKey>.Of(key), area.Size, PictureScale(1), m_state.IsSharp, key, draw);
        var spot = new Spot(raster, area, area.Size);
        Quad(spot, spot.Content, tint);
    }

    /// <summary>
    /// A free quad of a picture, for strips, trails and particles. Corners go around; picture points from 0 0 (bottom left)
    /// to 1 1. Without a picture it is plain.
    /// </summary>
    public void Quad(Sprite? sprite, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> picturePoints, ReadOnlySpan<Color> colors)
    {
        if (sprite == null && DrawsPieces)
        {
            Plain(corners, colors);
            return;
        }
        var picture = sprite ?? Sprite.Plain;
        var length = Math.Max(Vector2.Distance(corners[0], corners[1]), Vector2.Distance(corners[1], corners[2]));
        // However large, what is plain needs no more than a few pixels.
        var raster = sprite == null ? FindAt(picture, 1) : Find(picture, ToStep(length / Math.Max(picture.Size.X, picture.Size.Y)));
        Span<Vector2> texture = stackalloc Vector2[4];
        for (var i = 0; i < 4; i++)
            texture[i] = new Vector2(picturePoints[i].X, 1 - picturePoints[i].Y) * picture.Size;
        Emit(raster, Vector2.Zero, corners, texture, [ToTint(colors[0]), ToTint(colors[1]), ToTint(colors[2]), ToTint(colors[3])]);
    }

    private void Plain(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Color> colors)
    {
        Span<Vector2> device = stackalloc Vector2[4];
        Span<SKColor> tints = stackalloc SKColor[4];
        var toDevice = ToDevice;
        for (var i = 0; i < 4; i++)
            (device[i], tints[i]) = (Vector2.Transform(corners[i], toDevice), ToDrawn(colors[i]));
        PixelQuads.Add(m_frame!, m_state.Bounds, null, default, device, stackalloc Vector2[4], tints);
    }

    private static bool IsNothing(Rect area, Color tint) => tint.A <= 0 || area.Width <= 0 || area.Height <= 0;

    private Spot Place(Sprite sprite, Rect area)
    {
        var stretch = area.Size / sprite.Size;
        return new Spot(Find(sprite, Math.Max(stretch.X, stretch.Y)), area, sprite.Size);
    }

    /// <summary>The image of a sprite of whose units each has this length here.</summary>
    private Raster Find(Sprite sprite, float unit) => FindAt(sprite, PictureScale(unit));

    private Raster FindAt(Sprite sprite, float scale) => m_reduction > 1
        ? Raster.None
        : PictureStore.Get(sprite.Rasters, sprite.Size, scale, exact: false, sprite, static (canvas, picture) => picture.DrawOriginal(canvas));

    /// <summary>Pixels for each unit of a drawing, as if animations stood at rest.</summary>
    private float PictureScale(float unit)
    {
        var matrix = m_state.Matrix;
        var scale = m_reduction * MathF.Sqrt(Math.Max(matrix.M11 * matrix.M11 + matrix.M12 * matrix.M12, matrix.M21 * matrix.M21 + matrix.M22 * matrix.M22));
        var swelling = scale / m_state.RestScale;
        return unit * m_state.RestScale * (swelling is > 0.5f and <= 1.1f ? 1 : ToStep(swelling / 1.1f));
    }

    /// <summary>The next power of the square root of two, so that steady growth makes few images.</summary>
    internal static float ToStep(float scale) => MathF.Pow(2, MathF.Ceiling(2 * MathF.Log2(Math.Max(scale, 1 / 64f)) - 0.001f) / 2);

    private SKColor ToTint(Color tint) => tint.WithAlpha(tint.A * m_state.Alpha);

    private void Quad(in Spot spot, Rect part, Color tint)
    {
        if (part.Width <= 0 || part.Height <= 0)
            return;
        var color = ToTint(tint);
        Emit(spot, new Vector2(part.Min.X, part.Max.Y), part.Max, new Vector2(part.Max.X, part.Min.Y), part.Min, color);
    }

    private void Emit(in Spot spot, Vector2 a, Vector2 b, Vector2 c, Vector2 d, SKColor color) =>
        Emit(spot.Raster, ShiftToPixels(spot.Area), [a, b, c, d],
            [spot.ToPicture(a), spot.ToPicture(b), spot.ToPicture(c), spot.ToPicture(d)], [color, color, color, color]);

    private void Emit(Raster raster, Vector2 shift, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> picture, ReadOnlySpan<SKColor> colors)
    {
        Span<Vector2> device = stackalloc Vector2[4];
        Span<Vector2> texture = stackalloc Vector2[4];
        var toDevice = ToDevice;
        var origin = new Vector2(raster.Place.X + Raster.Margin, raster.Place.Y + Raster.Margin);
        for (var i = 0; i < 4; i++)
        {
            device[i] = Vector2.Transform(corners[i], toDevice) + shift;
            texture[i] = origin + picture[i] * raster.Scale;
        }
        if (m_reduction > 1)
        {
            Sketch(device);
            return;
        }
        if (DrawsPieces)
            PixelQuads.Add(m_frame, m_state.Bounds, raster.Page.Pixels!, m_state.Effect, device, texture, colors);
        else
            m_batch.Add(m_canvas, raster.Page, m_state.Effect, device, texture, colors);
    }

    private void Sketch(ReadOnlySpan<Vector2> corners)
    {
        var (min, max) = (corners[0], corners[0]);
        foreach (var corner in corners)
            (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        m_canvas.ResetMatrix();
        m_canvas.DrawRect(new SKRect(min.X, min.Y, max.X, max.Y), s_grey);
    }

    /// <summary>How far what stands still has to move so that its top left corner lies on a whole pixel.</summary>
    private Vector2 ShiftToPixels(Rect area)
    {
        var matrix = m_state.Matrix;
        if (!m_state.IsSharp || matrix.M12 != 0 || matrix.M21 != 0 || Math.Abs(matrix.M11 - m_state.RestScale) > 0.001f * m_state.RestScale)
            return Vector2.Zero;
        var corner = Vector2.Transform(new Vector2(area.Min.X, area.Max.Y), ToDevice);
        return new Vector2(MathF.Round(corner.X), MathF.Round(corner.Y)) - corner;
    }

    private SKPaint Texture(Sprite sprite, Color tint, float unit, bool isOneRow = false)
    {
        var paint = sprite.Tile.Paint(ToStep(PictureScale(unit)), unit, isOneRow);
        paint.Color = SKColors.White.WithAlpha(ToTint(tint).Alpha);
        var effect = m_state.Effect;
        // The tint is an impurity of full strength, so both become one filter.
        paint.ColorFilter = effect.IsNone && tint.WithAlpha(1) == Color.White
            ? null
            : ColorEffectFilters.Of(effect with { Impurity = tint.WithAlpha(1) * Color.Lerp(Color.White, effect.Impurity, effect.ImpurityStrength), ImpurityStrength = 1 });
        return paint;
    }

    /// <summary>An image of a drawing laid over an area of the present space.</summary>
    private readonly struct Spot(Raster raster, Rect area, Vector2 pictureSize)
    {
        public readonly Raster Raster = raster;
        public readonly Rect Area = area;
        private readonly Vector2 m_perUnit = pictureSize / area.Size;

        /// <summary>The area with the clear margin around the image, which makes its edges soft.</summary>
        public Rect Outside
        {
            get
            {
                var margin = new Vector2(Engine.Raster.Margin / Raster.Scale) / m_perUnit;
                return new Rect(Area.Min - margin, Area.Max + margin);
            }
        }

        /// <summary>What is to be seen of it.</summary>
        public Rect Content
        {
            get
            {
                if (Raster == Engine.Raster.None)
                    return Outside;
                var seen = Raster.Content;
                return new Rect(new Vector2(Area.Min.X + seen.Min.X / m_perUnit.X, Area.Max.Y - seen.Max.Y / m_perUnit.Y),
                    new Vector2(Area.Min.X + seen.Max.X / m_perUnit.X, Area.Max.Y - seen.Min.Y / m_perUnit.Y));
            }
        }

        public Vector2 ToPicture(Vector2 point) => new Vector2(point.X - Area.Min.X, Area.Max.Y - point.Y) * m_perUnit;
    }
}
