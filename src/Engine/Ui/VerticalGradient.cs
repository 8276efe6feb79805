using SkiaSharp;

namespace Engine;

/// <summary>Three colours from top to bottom, or two with their mean between them.</summary>
public readonly record struct VerticalGradient(Color Top, Color Middle, Color Bottom)
{
    public VerticalGradient(Color top, Color bottom) : this(top, Color.Lerp(top, bottom, 0.5f), bottom) { }

    public static implicit operator VerticalGradient(Color color) => new(color, color, color);

    /// <summary>From one or several hex colours: "#FFE873 #FFAE1B".</summary>
    public static implicit operator VerticalGradient(string colors)
    {
        var parts = colors.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return parts.Length switch
        {
            1 => Color.FromHex(parts[0]),
            2 => new VerticalGradient(Color.FromHex(parts[0]), Color.FromHex(parts[1])),
            3 => new VerticalGradient(Color.FromHex(parts[0]), Color.FromHex(parts[1]), Color.FromHex(parts[2])),
            _ => throw new FormatException($"'{colors}' are not one to three colours"),
        };
    }

    public bool IsOneColor => Top == Middle && Middle == Bottom;

    /// <summary>To paint with, between two heights (y down).</summary>
    internal SKShader ToShader(float top, float bottom) => SKShader.CreateLinearGradient(
        new SKPoint(0, top), new SKPoint(0, bottom), new SKColor[] { Top, Middle, Bottom }, [0, 0.5f, 1], SKShaderTileMode.Clamp);
}
