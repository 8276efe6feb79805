using QModules;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

// How a document comes into use. Whatever the outside delivers, the game ends up with one it can run on.
public partial class Settings
{
    /// <summary>
    /// Without a login the copy on this device is good enough; else the loader is asked. A document that can't be read,
    /// lacks a table or would hang the game gives way to the last good one; the built-in one is for who never had any.
    /// </summary>
    public async Task<bool> Initialize(ChilliDataLoader dataLoader, bool chilliLoggedIn)
    {
        if (!chilliLoggedIn && TryLoadingCached(dataLoader))
            return true;

        var before = s_configData.Current;
        var document = await dataLoader.GetAsync<ConfigData>();
        // A boot that grew tired of waiting has chosen another one meanwhile, and the game runs on it.
        if (s_configData.Current == before && !OfferFromOutside(document))
            UseWhatIsHere(dataLoader);
        if (IsInitialized)
            dataLoader.SetCurrentConfig(variant);
        return IsInitialized;
    }

    /// <summary>For a boot that can't wait any longer: the copy on this device, or the built-in one. An earlier one stays.</summary>
    public static void UseWhatIsHere(ChilliDataLoader dataLoader)
    {
        if (!IsInitialized && !TryLoadingCached(dataLoader))
            OnConfigDataLoaded(dataLoader.GetDefault<ConfigData>());
    }

    /// <summary>Takes the configuration into use that is built into the game, with its map, for whoever starts without the boot.</summary>
    public static void LoadBuiltIn()
    {
        OnConfigDataLoaded(new ChilliDataLoader().GetDefault<ConfigData>());
        HexMapRegistry.Initialize();
    }

    internal static bool TryLoadingCached(ChilliDataLoader dataLoader)
    {
        while (Preferences.GetString(GameConfigurationGetter.CONTENT_KEY) is { Length: > 0 } text)
        {
            if (PlainJson.TryRead<ConfigData>(text, out var document))
            {
                dataLoader.SetCurrentConfig(document.variant);
                if (OfferFromOutside(document))
                    return true;
            }
            else
                Log.Warning("[configs] the stored configuration can't be read and is thrown away");
            GameConfigurationGetter.ForgetCachedConfig();
        }
        return false;
    }

    /// <summary>Takes a document into use when the game can run on it; otherwise the earlier one stays.</summary>
    internal static bool OnConfigDataLoaded(ConfigData configData)
    {
        if (!ValidateConfig(configData))
            return false;
        s_configData.Value = configData;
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

    private static bool OfferFromOutside(ConfigData document)
    {
        if (!ValidateConfig(document))
            return false;
        var dangers = GameConfigValidator.FindDangers(document);
        if (dangers.Count > 0)
        {
            Log.Warning($"[configs] the game could not run on the configuration '{document.variant}': {string.Join("; ", dangers.Take(5))}");
            return false;
        }
        s_configData.Value = document;
        GameConfigurationGetter.OnConfigProven();
        return true;
    }
}
