/*
 * Keeps the name of the configuration in use as saved user data and adds it, with the module's
 * version, to a dictionary of properties. JsonDataParser calls SetCurrentConfig once a document is
 * read, and Populate writes whichever name was set last.
 */
using QModules.Analytics;

namespace QModules.GameConfiguration;

/// <summary>Remembers which variant of the configuration is in use, and reports it with every event.</summary>
public class GameConfigurationTracker : AScriptableTracker<GameConfigurationUserData>
{
    public override string playerPrefsKey => "GameConfigurationModule_Analytics_UserData";

    public override void Initialize()
    {
    }

    public void SetCurrentConfig(string config)
    {
        userData.config = config;
        userData.Save();
    }
}

public class GameConfigurationUserData : AUserData
{
    private const string ModuleVersion = "1.6.8";

    /// <summary>
    /// Stands until a configuration has been set.
    /// </summary>
    public string config = "UNDEFINED";

    public override void InitializeUserData()
    {
    }

    public override bool IsValid() => config != "";

    public override void Populate(Dictionary<string, object?> properties)
    {
        properties["config"] = config;
        properties["game_configuration_module_version"] = ModuleVersion;
    }
}
