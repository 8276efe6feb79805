/*
 * Looks up badges and names with the mastery level as a list index, so the lists must keep the
 * order of levels, starting at 0.
 */
namespace Mirelo;

/// <summary>The pictures and names of the mastery levels, by level.</summary>
public class MasteryBadges : SettingsAsset
{
    public List<Sprite>? m_badges = [];
    public List<Sprite>? m_veryBigbadges = [];
    public List<string> m_nameIds = [];

    public Sprite? GetSprite(int masteryLevel, bool veryBig)
    {
        var badges = veryBig ? m_veryBigbadges : m_badges;
        // A missing list gives null silently; only a level outside an existing list is logged.
        if (badges == null)
            return null;
        if (masteryLevel >= 0 && masteryLevel < badges.Count)
            return badges[masteryLevel];
        QDebug.LogError($"requesting mastery badge for level {masteryLevel}");
        return null;
    }

    public string? GetMasteryName(int masteryLevel)
    {
        // With 4 names, levels 0 to 3 are valid; 4 or -1 logs an error and gives null.
        if (masteryLevel >= 0 && masteryLevel < m_nameIds.Count)
            return m_nameIds[masteryLevel] == "" ? "" : Localization.GetTranslation(m_nameIds[masteryLevel]);
        QDebug.LogError($"requesting mastery name for level {masteryLevel}");
        return null;
    }
}
