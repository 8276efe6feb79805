using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Something that lives in a scene and can be destroyed. Destroying takes effect at the end of the frame; from then on
/// every reference that is still held reads as gone. Ask with <c>thing.IsAlive()</c>, which also answers for null.
/// </summary>
public abstract class EngineObject
{
    public bool IsDestroyed { get; internal set; }

    /// <summary>Set from the call of Destroy until the end of the frame.</summary>
    public bool IsDoomed { get; internal set; }
}

public static class EngineObjectExtensions
{
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? thing) => thing is { IsDestroyed: false };

    /// <summary>The thing itself, or null when it is gone, for use with <c>?.</c> and <c>??</c>.</summary>
    public static T? OrNull<T>(this T? thing) where T : EngineObject => thing.IsAlive() ? thing : null;
}
