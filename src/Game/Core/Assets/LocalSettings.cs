/*
 * Asks Resources for each settings path when the shared instance is first read, and drops what it
 * gets, so the gain rests on Resources keeping loaded assets. An app reset clears the instance,
 * and the next read loads everything again.
 */
namespace Mirelo;

/// <summary>Loads the settings assets that everybody needs, so that no screen has to wait for them later.</summary>
public class LocalSettings
{
    /// <summary>
    /// UISettings asks for its asset by the same path, so change both together.
    /// </summary>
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

    private static LocalSettings? s_instance;

    static LocalSettings() => App.OnReset(() => s_instance = null);

    public static LocalSettings instance
    {
        get
        {
            if (s_instance == null)
            {
                // Set before Load, so that a read of instance during loading finds it instead of
                // starting another.
                s_instance = new LocalSettings();
                s_instance.Load();
            }
            return s_instance;
        }
    }

    public static ArtefactGameplaySettings artefactGameplaySettings => ArtefactGameplaySettings.Instance;

    public void Initialize() => Load();

    public void Load()
    {
        foreach (var path in s_paths)
            if (Resources.Load<SettingsAsset>(path) == null)
                Log.Warning($"There is no settings asset '{path}'");
    }
}
