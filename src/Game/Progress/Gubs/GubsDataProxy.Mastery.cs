namespace Mirelo;

// Mastery levels: a race has ascending thresholds in points, and its mastery level is the number of those reached.
public partial class GubsDataProxy
{
    /// <summary>
    /// The highest mastery level that a Gub of this level may have; 0 for a locked one. The last level counts for those above it
    /// too, which there are after a new configuration has taken levels away.
    /// </summary>
    public int GetMaxMasteryLevel(GubRaceID race, int gubLevel) =>
        GetLevelUpgrades(race, false).FindLast(entry => entry.level <= gubLevel)?.maxMasteryLevel ?? 0;

    public MasteryRangeInfo? GetMasteryInfo(GubRaceID race, int points) =>
        Find(race) is { } gub ? MakeRange(race, gub, GetMasteryLevel(race, points), points) : null;

    public int GetMasteryLevel(GubRaceID race, int points) =>
        Find(race)?.masteryLevels.Count(threshold => points >= threshold) ?? 0;

    public MasteryRangeInfo? GetMasteryInfoForLevel(GubRaceID race, int masteryLevel) =>
        Find(race) is { } gub ? MakeRange(race, gub, Math.Min(masteryLevel, gub.masteryLevels.Count), 0) : null;

    /// <summary>The points that complete a mastery level.</summary>
    public int GetTopLimitForMasteryLevel(GubRaceID race, int masteryLevel) =>
        Find(race) is { } gub ? Threshold(gub, masteryLevel) : 0;

    public int GetMasteryTopLimitForGub(GubRaceID race) =>
        Find(race) is { } gub ? Threshold(gub, gub.masteryLevels.Count) : 0;

    private MasteryRangeInfo MakeRange(GubRaceID race, GubSettingsData gub, int masteryLevel, int points)
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        return new MasteryRangeInfo
        {
            points = points,
            currentLevel = masteryLevel,
            leftBound = Threshold(gub, masteryLevel),
            rightBound = Threshold(gub, masteryLevel + 1),
            maxLevel = GetMaxMasteryLevel(race, progress.GetGubLevel(race)),
            maxReachedLevel = progress.GetMaxReachedLevel(race),
        };
    }

    /// <summary>The threshold of a level, of the last one for higher levels, 0 below the first.</summary>
    private static int Threshold(GubSettingsData gub, int masteryLevel)
    {
        var index = Math.Min(masteryLevel, gub.masteryLevels.Count) - 1;
        return index < 0 ? 0 : gub.masteryLevels[index];
    }
}
