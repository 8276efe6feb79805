/*
 * Chooses the races that computer players may come from, given the range of ratings the human
 * should meet. GetPotentialEnemies takes the forced list, or the pool of the map cell or world,
 * and has CanAdjustGubToMMR measure each distinct race against that range. Without a forced list
 * only races that overlap the range stay; if there are none, TakeNearest reads the zero or
 * negative overlaps as distances and keeps the closest.
 */
namespace Mirelo;

// Which races can be tuned to the human's rating.
public static partial class MMRManager
{
    private const float SameGap = 1e-3f;

    /// <summary>The races to choose from: those that fit, or else those that come nearest.</summary>
    /// <param name="forced">A match with settings of its own takes all of these, whether they fit or not.</param>
    public static Dictionary<GubRaceID, PreAdjustedGubInfo> GetPotentialEnemies(
        EloInfo humanPlayerEloInfo, WorldID worldId, int currentWorldProgress, List<GubRaceID>? forced, HexMapCellConfig? cell)
    {
        // An empty list, forced or not, becomes a single race here. TakeNearest relies on that,
        // because Max throws on an empty sequence.
        var pool = OrFirst(forced ?? GetPool(worldId, currentWorldProgress, cell), worldId);
        // Distinct has to come first, since ToDictionary throws on a repeated key.
        var all = pool.Distinct().ToDictionary(race => race, race => CanAdjustGubToMMR(race, humanPlayerEloInfo));
        if (forced != null && all.Count < pool.Count)
            Log.Warning("Can't have two identical gub races here, will use the previous one.");
        var fitting = forced != null ? all : all.Where(race => race.Value.adjustable).ToDictionary();
        Log.Info($"[matchmaking] original pool {string.Join(", ", all.Select(race => Mark(race.Key, race.Value)))}");
        // A forced list never gets here empty, so the fallback serves only pools in which no race
        // fits.
        if (fitting.Count == 0)
            fitting = TakeNearest(all);
        Log.Info($"[matchmaking] choosing from {string.Join(", ", fitting.Keys)}");
        return fitting;

        string Mark(GubRaceID race, PreAdjustedGubInfo info) =>
            forced != null ? $"{race}(forced)" : info.adjustable ? Describe(race, info) : $"({race} not fitting)[{info.lowBound}-{info.highBound}]";
    }

    /// <summary>How far a race's reach, from its weakest to its strongest, overlaps with the range of the human's opponents.</summary>
    public static PreAdjustedGubInfo CanAdjustGubToMMR(GubRaceID race, EloInfo humanPlayerEloInfo)
    {
        // Reproduction can move a race this far either way, so it widens both ends. A base of
        // 1000, a growth of 20 over 10 levels and an offset of 50 reach from 950 to 1250.
        var reach = Settings.matchMaking.maxReproductionRateOffset;
        var low = GetAIBaseMMR(race) - reach;
        var high = GetAIBaseMMR(race) + Gubs.GetAiUpgradeRatingGrowth(race) * Gubs.GetMaxLevel(race) + reach;
        var (from, to) = (humanPlayerEloInfo.opponentLowRange, humanPlayerEloInfo.opponentHighRange);
        if (low <= from && to <= high)
            return new PreAdjustedGubInfo(true, to - from, from, to);
        // Without an overlap the gap is zero or negative and both bounds take the race's nearer
        // end. Opponents from 800 to 900 against a reach that starts at 950 give -50 and the
        // bounds 950 and 950. Ranges that merely touch don't fit either.
        if (to <= low)
            return new PreAdjustedGubInfo(false, to - low, low, low);
        if (high <= from)
            return new PreAdjustedGubInfo(false, high - from, high, high);
        // Only part of the range is within reach: 950 to 1250 against 1200 to 1400 leaves 1200 to
        // 1250, an overlap of 50.
        var (overlapLow, overlapHigh) = (MathF.Max(low, from), MathF.Min(high, to));
        return new PreAdjustedGubInfo(true, overlapHigh - overlapLow, overlapLow, overlapHigh);
    }

    public static float GetAIBaseMMR(GubRaceID race) => Gubs.GetAISkill(race) + Gubs.GetAiUpgradeRatingBase(race);

    /// <summary>Towards the end of a world the next one's creatures turn up.</summary>
    public static bool ShouldGetNextWorld(WorldID worldId, int currentWorldProgress)
    {
        var world = WorldProgress.GetWorldInfo(worldId);
        var length = world.rightBound - world.leftBound;
        // The progress is compared with the length alone, so it has to count from the start of the
        // world. With bounds 10 and 30, a progress of 15 gives 0.75. The cast prevents integer
        // division, and a world without length counts as not begun.
        var progress = length <= 0 ? 0 : currentWorldProgress / (float)length;
        return progress > Settings.matchMaking.nextWorldEnemyPoolThreshold;
    }

    /// <summary>Null after the last world.</summary>
    public static List<GubRaceID>? GetGubsFromNextWorld(WorldID worldId)
    {
        var worlds = MetagameInfo.Instance.WorldsData;
        return worlds.GetNextWorldId(worldId) is var next and not WorldID.Undefined ? worlds.GetEnemiesPool(next) : null;
    }

    private static List<GubRaceID> GetPool(WorldID worldId, int currentWorldProgress, HexMapCellConfig? cell)
    {
        // A cell's own enemies come before everything else; an empty list falls through to the
        // world.
        if (cell != null && HexMapHelper.GetPotentialEnemies(cell) is { Count: > 0 } own)
            return own;
        var pool = MetagameInfo.Instance.WorldsData.GetEnemiesPool(worldId);
        if (HexMapSettings.IsEnabled || !ShouldGetNextWorld(worldId, currentWorldProgress))
            return pool;
        Log.Info("[matchmaking] (checking next world too)");
        // Union builds a new list without duplicates, so the world's own pool is not changed.
        return [.. pool.Union(GetGubsFromNextWorld(worldId) ?? [])];
    }

    /// <summary>A match needs somebody to play against.</summary>
    private static List<GubRaceID> OrFirst(List<GubRaceID>? pool, WorldID worldId) =>
        pool is { Count: > 0 } ? pool : [MetagameInfo.Instance.WorldsData.GetEnemiesPool(worldId).FirstOrDefault(GubRaceID.Origin)];

    private static Dictionary<GubRaceID, PreAdjustedGubInfo> TakeNearest(Dictionary<GubRaceID, PreAdjustedGubInfo> all)
    {
        Log.Info($"[matchmaking] Enemies will be grabbed from a sorted falloff list: {string.Join(", ", all.Select(race => Describe(race.Key, race.Value)))}");
        // The gaps are zero or negative here, so the largest is the nearest: of -50, -20 and -20
        // both races with -20 stay. The tolerance keeps rounding errors from separating equal
        // gaps.
        var smallestGap = all.Values.Max(info => info.intersection);
        return all.Where(race => smallestGap - race.Value.intersection < SameGap).Reverse().ToDictionary();
    }

    private static string Describe(GubRaceID race, PreAdjustedGubInfo info) => $"{race}[{info.lowBound}-{info.highBound}]";
}
