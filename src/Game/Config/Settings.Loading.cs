using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

public partial class Settings
{
    /// <summary>Takes the configuration into use that is built into the game.</summary>
    public static void LoadBuiltIn() => OnConfigDataLoaded(ConfigJson.Read<ConfigData>(Resources.LoadText("Configs/GameConfig") ?? ""));

    /// <summary>Takes a document into use when the game can run on it; otherwise the earlier one stays.</summary>
    internal static bool OnConfigDataLoaded(ConfigData configData)
    {
        if (!ValidateConfig(configData))
            return false;
        s_configData = configData;
        return true;
    }

    internal static bool ValidateConfig(ConfigData data)
    {
        var missing = data switch
        {
            { gubs.Length: 0 } => "config not validated as gubs data's missing",
            { eventCountries.Length: 0 } => "config not validated as eventCountries data's missing",
            { leaderboard.Length: 0 } => "config not validated as leaderboard data's missing",
            { gachaPoolItems.Length: 0 } => "config not validated as gacha data's missing",
            { hexMapCells.Length: 0 } => "config not validated as hex map data is missing",
            _ => null,
        };
        if (missing != null)
            Log.Warning("[configs] " + missing);
        else
            Log.Info("[configs] config validated");
        return missing == null;
    }
}
