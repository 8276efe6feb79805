namespace QModules.SafeArea;

/// <summary>How far the things that cover the screen reach in from each side.</summary>
public readonly record struct SafeAreaOffsets(float left, float right, float bottom, float top)
{
    public static SafeAreaOffsets operator /(SafeAreaOffsets offsets, float scale) =>
        new(offsets.left / scale, offsets.right / scale, offsets.bottom / scale, offsets.top / scale);
}
