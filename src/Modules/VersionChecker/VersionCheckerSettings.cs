using Engine;

namespace QModules.VersionChecker;

public enum EEnvironment
{
    PRODUCTION,
    DEVELOPMENT,
}

public class VersionCheckerSettings : SettingsAsset
{
    public const string PATH = "VersionChecker/Version Checker Settings";

    public EEnvironment environment;
    public int m_productionConfigServerAppId;
    public int m_developmentConfigServerAppId;

    /// <summary>Seconds that the start of the game waits for the answer at most.</summary>
    public int m_timeout = 3;

    /// <summary>Where new versions are offered.</summary>
    public string m_storeAddress = "";

    /// <summary>Covers the screen and holds the popup.</summary>
    public Template? m_canvas;
    public Template<NotifyUpdatePopup>? m_suggestUpdatePopup;
    public Template<NotifyUpdatePopup>? m_forceUpdatePopup;

    private int AppId => environment == EEnvironment.PRODUCTION ? m_productionConfigServerAppId : m_developmentConfigServerAppId;

    public string GetConfigServerUrl() =>
        $"{ServerAddress.Base}/configuration-feeder/config?protocolVersion=2.0&coordinate.appId={AppId}&coordinate.platform=android";

    public bool IsValid(out List<string> errors)
    {
        errors = AppId == 0 ? ["Please, enter your Config Server App Id"] : [];
        return errors.Count == 0;
    }
}
