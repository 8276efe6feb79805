/*
 * Holds a colour as four floats and converts it to and from hex text, HSV and Skia's 8-bit colour.
 * Nothing limits the channels on construction, so a product or a Lerp of such values may lie
 * outside 0 to 1 until ToByte clamps them for SKColor or hex text. ToHsv goes through SKColor too,
 * so it works from channels already rounded to bytes.
 */
using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>A colour with straight alpha, each channel from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>Reads "#RGB", "#RGBA", "#RRGGBB" or "#RRGGBBAA", with or without the hash.</summary>
    public static Color FromHex(string hex) =>
        TryFromHex(hex, out var color) ? color : throw new FormatException($"'{hex}' is no colour");

    public static bool TryFromHex(string hex, out Color color)
    {
        // A caller that ignores a false result gets white.
        color = White;
        var digits = hex.TrimStart('#');
        // Each digit is doubled: "F80" becomes "FF8800", and the step below makes it the opaque
        // "FF8800FF".
        if (digits.Length is 3 or 4)
            digits = string.Concat(digits.Select(c => new string(c, 2)));
        if (digits.Length == 6)
            digits += "FF";
        if (digits.Length != 8 || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // Red is in the highest byte and alpha in the lowest, the order in which ToHex writes
        // them.
        color = new Color((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
        return true;
    }

    public static Color Lerp(Color a, Color b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new Color(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Hue, saturation and brightness, each from 0 to 1.</summary>
    public (float Hue, float Saturation, float Value) ToHsv()
    {
        ((SKColor)this).ToHsv(out var hue, out var saturation, out var value);
        return (hue / 360, saturation / 100, value / 100);
    }

    public static Color FromHsv(float hue, float saturation, float value)
    {
        var color = SKColor.FromHsv(hue * 360, Math.Clamp(saturation, 0, 1) * 100, Math.Clamp(value, 0, 1) * 100);
        return new Color(color.Red / 255f, color.Green / 255f, color.Blue / 255f);
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static implicit operator SKColor(Color c) => new(ToByte(c.R), ToByte(c.G), ToByte(c.B), ToByte(c.A));

    public string ToHex() => $"#{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}{ToByte(A):X2}";

    /// <summary>
    /// Clamping comes before the cast, so 1.2 gives 255; 0.5 gives 127.5 and is rounded to 128.
    /// </summary>
    private static byte ToByte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
