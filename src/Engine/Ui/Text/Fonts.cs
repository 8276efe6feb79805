/*
 * Loads each font on first request and keeps it by name; a failed load stores nothing, so the next
 * request tries again.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The font files among the resources.</summary>
internal static class Fonts
{
    private static readonly Dictionary<string, Font> s_fonts = [];

    public static Font Get(string name)
    {
        if (!s_fonts.TryGetValue(name, out var font))
            s_fonts[name] = font = new Font(name, Load(name));
        return font;
    }

    private static SKData Load(string name)
    {
        var bytes = Resources.LoadBytes("Fonts/" + name) ?? throw new FileNotFoundException($"There is no font '{name}' among the resources");
        // Font hands the data's address to the shaper, so the bytes need unmanaged memory.
        return SKData.CreateCopy(bytes);
    }
}
