using Engine;

namespace QModules.LinkOpener;

public class LinkOpenerSettings : SettingsAsset
{
    public const string PATH = "LinkOpener/Settings";

    public InAppBrowserOptions m_defaultInAppBrowserOptions = InAppBrowserOptions.defaultOptions;

    /// <summary>What lies over the game while the player reads a page.</summary>
    public Template<WebPanel>? m_panel;
}
