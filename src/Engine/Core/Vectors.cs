using System.Numerics;

namespace Engine;

/// <summary>Directions and angles, beyond what the vectors themselves can do.</summary>
public static class Vectors
{
    public static float ToRadians(this float degrees) => degrees * MathF.PI / 180;

    public static float ToDegrees(this float radians) => radians * 180 / MathF.PI;

    /// <summary>The direction with length 1; a vector without length stays zero.</summary>
    public static Vector2 Normalized(this Vector2 vector)
    {
        var length = vector.Length();
        return length > 0 ? vector / length : Vector2.Zero;
    }

    /// <summary>The vector turned counter-clockwise.</summary>
    public static Vector2 Turned(this Vector2 vector, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees.ToRadians());
        return new Vector2(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }
}
