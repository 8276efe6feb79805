namespace Engine;

/// <summary>Up to 32 named layers; the game names them, physics masks and queries use their numbers.</summary>
public static class Layers
{
    private static readonly List<string> s_names = ["Default"];

    public static int Of(string name)
    {
        var index = s_names.IndexOf(name);
        if (index >= 0)
            return index;
        if (s_names.Count == 32)
            throw new InvalidOperationException($"No room for layer '{name}'");
        s_names.Add(name);
        return s_names.Count - 1;
    }

    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            mask |= 1 << Of(name);
        return mask;
    }
}
