namespace Engine;

/// <summary>
/// The player's language as labels know it. A label that was given an identifier, or a way to word its text, asks again
/// after every <see cref="Changed"/>, on screens that are open or hidden alike.
/// </summary>
public static class Translation
{
    /// <summary>Gives the text of an identifier, and everything else as it is.</summary>
    public static Func<string, string> Find { get; set; } = text => text;

    internal static int Edition { get; private set; }

    /// <summary>Call it when another language is spoken or a value within texts has changed.</summary>
    public static void Changed() => Edition++;
}
