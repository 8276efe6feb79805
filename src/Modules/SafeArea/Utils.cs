using Engine;

namespace QModules.SafeArea;

public static class Utils
{
    /// <summary>In pixels of the screen; divide by a canvas's scale factor for its units.</summary>
    public static SafeAreaOffsets GetSafeAreaOffsets()
    {
        var (screen, safe) = (Screen.Size, Screen.SafeArea);
        return new(safe.Min.X, MathF.Max(screen.X - safe.Max.X, 0), safe.Min.Y, MathF.Max(screen.Y - safe.Max.Y, 0));
    }
}
