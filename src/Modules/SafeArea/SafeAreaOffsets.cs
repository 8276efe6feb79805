/*
 * Holds four side insets as one immutable value and calculates side by side, which lets Utils turn
 * screen pixels into an element's units. Left and right go with a scale's X, bottom and top with
 * its Y.
 */
using System.Numerics;

namespace QModules.SafeArea;

/// <summary>How far the things that cover the screen reach in from each side.</summary>
public readonly record struct SafeAreaOffsets(float left, float right, float bottom, float top)
{
    /// <summary>
    /// NaN survives addition, so one test of the sum covers all four sides; a 0 / 0 from a zero
    /// scale is caught here, while a single infinite side passes.
    /// </summary>
    public bool IsValid => !float.IsNaN(left + right + bottom + top);

    /// <summary>
    /// A scale of 2 becomes the vector (2, 2).
    /// </summary>
    public static SafeAreaOffsets operator /(SafeAreaOffsets offsets, float scale) => offsets / new Vector2(scale);

    public static SafeAreaOffsets operator /(SafeAreaOffsets offsets, Vector2 scale) =>
        new(offsets.left / scale.X, offsets.right / scale.X, offsets.bottom / scale.Y, offsets.top / scale.Y);

    public static SafeAreaOffsets operator *(SafeAreaOffsets offsets, Vector2 scale) =>
        new(offsets.left * scale.X, offsets.right * scale.X, offsets.bottom * scale.Y, offsets.top * scale.Y);

    public static SafeAreaOffsets operator +(SafeAreaOffsets a, SafeAreaOffsets b) =>
        new(a.left + b.left, a.right + b.right, a.bottom + b.bottom, a.top + b.top);

    public static SafeAreaOffsets operator -(SafeAreaOffsets a, SafeAreaOffsets b) =>
        new(a.left - b.left, a.right - b.right, a.bottom - b.bottom, a.top - b.top);

    public override string ToString() => FormattableString.Invariant($"(left: {left} right: {right} bottom: {bottom} top: {top}");
}
