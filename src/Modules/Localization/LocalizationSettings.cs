using Engine;

namespace QModules.Localization;

public class LocalizationSettings : SettingsAsset
{
    public const string SETTINGS_RESOURCE_PATH = "Localization/Settings";

    /// <summary>The set of files that the backend keeps for this program.</summary>
    public string remoteLocalizationKey = "";
}
