using SkiaSharp;

namespace Engine;

/// <summary>A sprite as a texture that repeats itself; it needs an image of its own for that.</summary>
internal sealed class TileTexture(Sprite sprite)
{
    /// <summary>Smaller copies only count in a sketch, which would else overlook gaps between what it looks at.</summary>
    private static readonly SKSamplingOptions s_sampling = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private readonly SKPaint m_paint = new() { IsAntialias = true };

    // Soft edges would leave seams between the tiles.
    private readonly SKPaint m_tilePaint = new() { IsAntialias = false };
    private SKImage? m_image;
    private float m_scale;
    private float m_unit;
    private bool m_isOneRow;

    /// <summary>For a space with y up in which one of the sprite's units has the length <paramref name="unit"/>.</summary>
    public SKPaint Paint(float scale, float unit, bool isOneRow)
    {
        if (scale == m_scale && unit == m_unit && isOneRow == m_isOneRow)
            return m_paint;
        if (scale != m_scale)
            MakeImage(scale);
        (m_unit, m_isOneRow) = (unit, isOneRow);
        var size = sprite.Size * unit;
        // The first tile stands on the origin; with a single row there is nothing below it.
        var toUnits = SKMatrix.CreateScaleTranslation(size.X / m_image!.Width, -size.Y / m_image.Height, 0, size.Y);
        m_paint.Shader?.Dispose();
        m_paint.Shader = m_image.ToShader(SKShaderTileMode.Repeat, isOneRow ? SKShaderTileMode.Clamp : SKShaderTileMode.Repeat, s_sampling, toUnits);
        return m_paint;
    }

    /// <summary>
    /// Covers the clip with single images, in the space and with the colours of the last paint. The processor does that
    /// several times faster than it repeats a texture.
    /// </summary>
    public void DrawTiles(SKCanvas canvas)
    {
        if (!canvas.GetLocalClipBounds(out var visible))
            return;
        var size = sprite.Size * m_unit;
        m_tilePaint.Color = m_paint.Color;
        m_tilePaint.ColorFilter = m_paint.ColorFilter;
        canvas.Save();
        canvas.Scale(size.X / m_image!.Width, -size.Y / m_image.Height);
        var (first, last) = m_isOneRow ? (0, 0) : ((int)MathF.Floor(visible.Top / size.Y), (int)MathF.Ceiling(visible.Bottom / size.Y) - 1);
        for (var row = first; row <= last; row++)
            for (var column = (int)MathF.Floor(visible.Left / size.X); column * size.X < visible.Right; column++)
                canvas.DrawImage(m_image, column * m_image.Width, -(row + 1) * m_image.Height, Painter.Smooth, m_tilePaint);
        canvas.Restore();
    }

    private void MakeImage(float scale)
    {
        var width = Math.Clamp((int)MathF.Round(sprite.Size.X * scale), 1, 2048);
        var height = Math.Clamp((int)MathF.Round(sprite.Size.Y * scale), 1, 2048);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(width / sprite.Size.X, height / sprite.Size.Y);
        sprite.DrawOriginal(surface.Canvas);
        m_image?.Dispose();
        m_image = surface.Snapshot();
        m_scale = scale;
    }
}
