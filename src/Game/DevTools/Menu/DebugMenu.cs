namespace Mirelo;

/// <summary>The gate of the developers' menu: outside of development builds neither the menu nor any page of it is ever made.</summary>
public static class DebugMenu
{
    public static bool IsEnabled => App.IsDevelopmentBuild;

    /// <summary>Makes the menu, once for all scenes.</summary>
    public static void Create(Template<DebugMenuController> template)
    {
        if (!IsEnabled || Scenes.FindComponent<DebugMenuController>() != null)
            return;
        var menu = template.Instantiate();
        menu.DebugButton().Add<InvisibleUI>();
        menu.SetDebugButtonVerticalAnchor(0.5f);
        menu.Object.KeepAcrossScenes();
    }
}
