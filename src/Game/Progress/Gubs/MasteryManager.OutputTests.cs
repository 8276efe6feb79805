/*
 * Logs the mastery limits and ranges of one race, first for the player's current state, then level
 * by level and point by point, deliberately running past both ends to show how the bounds are
 * clamped.
 */
namespace Mirelo;

public static partial class MasteryManager
{
    /// <summary>Writes the figures of one race to the log, for whoever tunes them.</summary>
    public static void OutputTests()
    {
        const GubRaceID race = GubRaceID.Origin;
        var cap = GetMaxMasteryPoints(race);
        Write($"gub level {Progress.GetGubLevel(race)}, max mastery {GetMaxMasteryLevel(race)} with points {cap}");
        Write($"try add 98 can add {GetAdjustedPoints(race, 98)}, try substract -98 can {GetAdjustedPoints(race, -98)}");
        if (GetMasteryInfo(race) is not { } now)
            return;
        Write($"current points {now.points} level {now.currentLevel} range {now.leftBound}:{now.rightBound}");

        // The request is capped at the number of thresholds, so an enormous level returns exactly
        // that count.
        var masteries = Gubs.GetMasteryInfoForLevel(race, int.MaxValue - 1)!.currentLevel;
        Write($"count masteries {masteries}");
        // Three levels beyond the last show the range staying at the final threshold.
        for (var level = 0; level <= masteries + 3; level++)
        {
            var info = GetMasteryInfoForLevel(race, level)!;
            Write($"mastery {level}, range {info.leftBound}:{info.rightBound}");
        }
        Write("levels info");
        // Negative points show level 0, and the steps of 2 run slightly past the cap.
        for (var points = -6; points <= cap + 5; points += 2)
        {
            var info = Gubs.GetMasteryInfo(race, points)!;
            Write($"points {points} level {info.currentLevel} range {info.leftBound} to {info.rightBound}");
        }
    }

    private static void Write(string line) => Log.Info("[mastery] " + line);
}
