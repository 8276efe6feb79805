/*
 * Small conversions between plane and space vectors, and copies with one coordinate replaced.
 */
namespace Mirelo;

public static class VectorExtensions
{
    /// <summary>Counter-clockwise for positive angles.</summary>
    public static Vector2 Rotate(this Vector2 vector, float angleInDeg) => vector.Turned(angleInDeg);

    public static Vector2 XY(this Vector3 vector) => new(vector.X, vector.Y);

    /// <summary>
    /// Vectors are value types, so the caller's own vector stays unchanged and the result must be
    /// used.
    /// </summary>
    public static Vector3 WithX(this Vector3 vector, float newX) => vector with { X = newX };

    public static Vector3 WithZ(this Vector2 vector, float newZ) => new(vector, newZ);

    public static Vector3 WithZ(this Vector3 vector, float newZ) => vector with { Z = newZ };
}
