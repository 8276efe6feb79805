using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Small white pictures with soft edges, for trails, water and plain particles.</summary>
public static class SoftPictures
{
    /// <summary>A band with clear rims above and below, to be stretched along.</summary>
    public static readonly Sprite Band = new("Soft band", new Vector2(16, 32), static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawRect(-2, 1.5f, 20, 29, paint);
    });

    /// <summary>A ball of light.</summary>
    public static readonly Sprite Glow = new("Soft glow", new Vector2(64), static canvas =>
    {
        using var paint = new SKPaint();
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(32, 32), 32,
            [SKColors.White, SKColors.White.WithAlpha(110), SKColors.White.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, 64, 64, paint);
    });
}
