namespace Mirelo;

/// <summary>What developers change in the rules of every match, also in the builds that players get. Races go by their names.</summary>
public class DebugSettings : SettingsAsset
{
    /// <summary>Large families grow slower, small ones faster.</summary>
    public bool rubberbandingActive;

    /// <summary>Every race counts as offered, so that it can come as a nightmare.</summary>
    public bool forceNightmareGubs;

    public string forcedPlayerRace = "";
    public string forcedEnemy1Race = "";
    public string forcedEnemy2Race = "";
    public string forcedEnemy3Race = "";

    private static readonly AppWide<DebugSettings> m_instance = new(() => Resources.Require<DebugSettings>("Settings/DebugSettings"));

    private static DebugSettings Instance => m_instance.Value;

    /// <summary>Takes other settings than the usual ones into use.</summary>
    public static void Load(string path) => m_instance.Value = Resources.Require<DebugSettings>(path);

    public static bool RubberBanding() => Instance.rubberbandingActive;

    public static bool ForceNightmare() => Instance.forceNightmareGubs;

    public static string ForcePlayerGub() => Instance.forcedPlayerRace;

    /// <param name="enemyId">From 1 to 3; null for any other.</param>
    public static string? ForceEnemiesGub(int enemyId) => enemyId switch
    {
        1 => Instance.forcedEnemy1Race,
        2 => Instance.forcedEnemy2Race,
        3 => Instance.forcedEnemy3Race,
        _ => null,
    };
}
