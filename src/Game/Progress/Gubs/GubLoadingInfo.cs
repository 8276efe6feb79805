namespace Mirelo;

/// <summary>What one race looks like, in the battle and in the menus.</summary>
public class GubLoadingInfo : SettingsAsset
{
    public GubVisualInfo? m_visualInfo;
    public List<GubColorPreset> m_colors = [];
    public Template? m_battleTemplateGub;
    public Template? m_uiTemplateIcon;
    public GubRaceID m_gubRaceId;

    public GubVisualInfo? GetVisual() => m_visualInfo;
    public List<GubColorPreset> GetColorPresets() => m_colors;
    public Template? GetBattleTemplate() => m_battleTemplateGub;
    public Template? GetUIPrefab() => m_uiTemplateIcon;
    public GubRaceID GetGubRaceID() => m_gubRaceId;

    public static List<GubColorPreset> GetColorPresets(GubRaceID race) =>
        GubsDatabase.GetGubLoadingInfo(race)?.GetColorPresets() ?? [];

    /// <summary>The colours that the human player's Gubs wear.</summary>
    public static GubColorPreset? GetHumanColorPreset(GubRaceID race) => GetColorPresets(race).FirstOrDefault();

    /// <summary>For pictures of enemies before it is known what each wears.</summary>
    public static GubColorPreset? GetEnemyColorPreset(GubRaceID race) => GetColorPresets(race).ElementAtOrDefault(1);
}
