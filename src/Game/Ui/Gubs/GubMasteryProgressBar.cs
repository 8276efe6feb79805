namespace Mirelo;

/// <summary>A Gub's trophies on the way to its next mastery level, beside the badge of the best it has reached.</summary>
public class GubMasteryProgressBar : Component
{
    public Slider m_value = null!;
    public Image m_badgePlace = null!;
    public Label m_text = null!;
    public MasteryBadges? m_masteryBadgeSettings;

    /// <param name="forcedMasteryPoints">-1 takes the player's own, and so does the level.</param>
    public void SetValue(GubRaceID race, int forcedMasteryPoints = -1, int forceGubLevel = -1)
    {
        if (MasteryManager.GetMasteryInfo(race, forcedMasteryPoints) is not { } info)
            return;
        if (forcedMasteryPoints >= 0)
            (info.maxLevel, info.maxReachedLevel) = (MasteryManager.GetMaxMasteryLevel(race, forceGubLevel), info.currentLevel);
        var (fill, target) = Measure(race, info);
        m_value.Value = fill;
        m_text.Text = $"<sprite=2> {info.points}/{target}";
        if (m_masteryBadgeSettings?.GetSprite(Math.Max(info.maxReachedLevel, info.currentLevel), veryBig: false) is { } badge)
            m_badgePlace.Sprite = badge;
    }

    public void ShowBadge(bool shown) => m_badgePlace.Object.SetActive(shown);

    private static (float Fill, int Target) Measure(GubRaceID race, GubsDataProxy.MasteryRangeInfo info)
    {
        if (info.currentLevel > 0 && info.currentLevel == info.maxLevel)
            return (1, MasteryManager.GetMasteryInfoForLevel(race, info.currentLevel - 1)?.rightBound ?? 0);
        // Fallen below a level that it once had.
        if (info.currentLevel < info.maxReachedLevel - 1)
            return (0, MasteryManager.GetMasteryInfoForLevel(race, info.maxReachedLevel - 1)?.rightBound ?? 0);
        var width = info.rightBound - info.leftBound;
        return (width > 0 ? (info.points - info.leftBound) / (float)width : 0, info.rightBound);
    }
}
