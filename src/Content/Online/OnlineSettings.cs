/*
 * Makes the settings objects of the online modules in code, each under the asset path that the
 * module itself declares. The update popups and the web panel are taken from static templates in
 * UpdatePopups and WebPanelTemplate.
 */
using QModules.ChilliConnect;
using QModules.LinkOpener;
using QModules.VersionChecker;

namespace Mirelo.Content;

/// <summary>What the online modules have to know of this game.</summary>
internal static class OnlineSettings
{
    /// <summary>
    /// Reads the environment when the method runs, so each environment the game can start in needs
    /// an entry in ChilliConnectKeys.
    /// </summary>
    [Asset(ChilliConnectSettings.PATH)]
    public static ChilliConnectSettings Backend() => new() { gameToken = AppConfig.ChilliConnectKeys[AppConfig.CurrentEnvironment] };

    [Asset(LocalizationSettings.SETTINGS_RESOURCE_PATH)]
    public static LocalizationSettings Texts() => new() { remoteLocalizationKey = "gubs" };

    [Asset(VersionCheckerSettings.PATH)]
    public static VersionCheckerSettings Versions() => new()
    {
        m_productionConfigServerAppId = 1,
        m_developmentConfigServerAppId = 2,
        m_storeAddress = "https://gubs.example",
        m_canvas = UpdatePopups.Screen,
        m_suggestUpdatePopup = UpdatePopups.Suggestion,
        m_forceUpdatePopup = UpdatePopups.Demand,
    };

    [Asset(LinkOpenerSettings.PATH)]
    public static LinkOpenerSettings Links() => new() { m_panel = WebPanelTemplate.Template };
}
