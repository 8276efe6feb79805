/*
 * Goes through a fixed list of asset paths and asks Resources for each. Make, which the AppWide
 * holder is given, returns an object that has already done this once; Initialize runs the same
 * pass again.
 */
namespace Mirelo;

/// <summary>Loads the settings assets that everybody needs, so that no screen has to wait for them later.</summary>
public class LocalSettings
{
    private static readonly string[] s_paths =
    [
        "Settings/UISettings",
        "Settings/DebugSettings",
        "Settings/TransitionSettings",
        "Settings/Spells/SpellsDatabase",
        "Settings/Upgrades/UpgradesDatabase",
        "Settings/Gubs/GubsDatabase",
        "Settings/RewardsMasterySettigs",
        "Settings/EngagementChestsSettings",
        "Settings/CommonPopups",
        "Settings/SoundSettings",
        "Settings/ArtefactGameplaySettings",
    ];

    private static readonly AppWide<LocalSettings> s_instance = new(Make);

    public static LocalSettings instance => s_instance.Value;

    public static ArtefactGameplaySettings artefactGameplaySettings => ArtefactGameplaySettings.Instance;

    public void Initialize() => Load();

    public void Load()
    {
        // The asset is only tested for null here, not kept. A path without one logs a warning and
        // the loop goes on, so one wrong path doesn't stop the others from loading.
        foreach (var path in s_paths)
            if (Resources.Load<SettingsAsset>(path) == null)
                Log.Warning($"There is no settings asset '{path}'");
    }

    private static LocalSettings Make()
    {
        var made = new LocalSettings();
        made.Load();
        return made;
    }
}
