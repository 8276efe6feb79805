using System.Numerics;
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

    /// <summary>In the units of an element on a canvas.</summary>
    public static SafeAreaOffsets GetScaledSafeAreaOffsets(Canvas root, SceneObject element) =>
        GetSafeAreaOffsets() * (element.WorldScale / root.Object.WorldScale / root.ScaleFactor);

    public static Rect GetScreenRect(UiRect element, SafeAreaOffsets offsets = default)
    {
        var rect = element.Rect;
        return new Rect(
            element.Object.ToWorld(rect.Min + new Vector2(offsets.left, offsets.bottom)),
            element.Object.ToWorld(rect.Max - new Vector2(offsets.right, offsets.top)));
    }

    /// <summary>A name that tells which sides are kept free.</summary>
    public static string GenerateName(string prefix, bool left, bool right, bool bottom, bool top)
    {
        var sides = new[] { (left, "left"), (right, "right"), (bottom, "bottom"), (top, "top") }.Where(side => side.Item1).Select(side => side.Item2).ToList();
        return sides.Count == 0 ? prefix : $"{prefix} ({string.Join(", ", sides)})";
    }
}
