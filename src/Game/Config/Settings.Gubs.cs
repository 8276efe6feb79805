using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

// The rows that a race has one of for each level.
public partial class Settings
{
    /// <summary>By level index, which is one below the level in the configuration; null for an unknown race.</summary>
    public static SortedDictionary<int, GubsLevels>? GubLevelsData(GubRaceID race)
    {
        if (FindRace(race) is not { } gub)
            return null;
        var levels = new SortedDictionary<int, GubsLevels>();
        for (var level = 1; level <= gub.maxLevel; level++)
        {
            if (data.GetGubsLevels($"{race}{level}") is not { } row)
            {
                QDebug.LogError($"Gub level doesn't exist! Breaking the loop.{race}{level}");
                break;
            }
            levels[level - 1] = row;
        }
        return levels;
    }

    public static List<GubsSpells>? GubSpellsData(GubRaceID race)
    {
        if (FindRace(race) is not { } gub)
            return null;
        return [.. Enumerable.Range(1, gub.maxLevel)
            .Select(level => data.GetGubsSpells($"{race}{level}"))
            .TakeWhile(row => row != null)
            .OfType<GubsSpells>()];
    }

    private static Gubs? FindRace(GubRaceID race)
    {
        var gub = GubsData(race);
        if (gub == null)
            QDebug.LogError($"Unknown gub! {race}");
        return gub;
    }
}
