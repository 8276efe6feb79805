namespace Engine;

/// <summary>A picture among the resources.</summary>
public sealed class Sprite(string path, string file)
{
    public string Path { get; } = path;

    internal string File { get; } = file;

    internal static bool CanRead(string file) => file.EndsWith(".svg", StringComparison.Ordinal) || file.EndsWith(".png", StringComparison.Ordinal);
}
