namespace Mirelo;

/// <summary>The developers' menu.</summary>
public static class DebugMenu
{
    /// <summary>Only in builds for developers.</summary>
    public static bool IsEnabled => false;
}
