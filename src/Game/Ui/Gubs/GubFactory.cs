namespace Mirelo;

public static class GubFactory
{
    /// <summary>A race's icon that fills a parent, in the human player's colours unless others are given. None without a template.</summary>
    public static GubIcon? CreateUIGub(GubRaceID race, SceneObject parent, GubColorPreset? colors = null)
    {
        var icon = MetagameInfo.Instance.GubsData.GetUiTemplate(race)?.Instantiate(parent).Get<GubIcon>();
        if (icon != null && (colors ?? GubLoadingInfo.GetHumanColorPreset(race)) is { } preset)
            icon.SetupColor(preset);
        return icon;
    }

    /// <summary>What the player's own Gub is worth in battle, with the artefacts it carries. A locked one counts as new.</summary>
    public static GubBattleSettings GetBattleStats(GubRaceID race) =>
        GetBattleStats(race, Math.Max(0, MetagameInfo.Instance.PlayerProgress.GetGubLevel(race)));

    public static GubBattleSettings GetBattleStats(GubRaceID race, int level) =>
        PassiveArtefactEffectManager.ModifyBattleStats(MetagameInfo.Instance.GubsData.GetGubBattleSettings(race, level, false), race);
}
