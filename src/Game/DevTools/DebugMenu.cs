namespace Mirelo;

/// <summary>The developers' menu.</summary>
public static class DebugMenu
{
    public static bool IsEnabled => App.IsDevelopmentBuild;
}
