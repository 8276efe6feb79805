namespace Mirelo;

public static class FloatExtensions
{
    /// <summary>Equal but for rounding: within a millionth of the larger one. Near 0 only 0 itself counts.</summary>
    public static bool IsApproximately(this float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8);
}
