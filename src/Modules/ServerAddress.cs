using Engine;

namespace QModules;

/// <summary>Where the game's services answer. The ones that come with the game do so inside the program; another address leads to others.</summary>
public static class ServerAddress
{
    public const string Inside = "http://gubs.inside";

    static ServerAddress() => App.OnReset(() => Base = Inside);

    /// <summary>Without a stroke at its end.</summary>
    public static string Base { get; set; } = Inside;
}
