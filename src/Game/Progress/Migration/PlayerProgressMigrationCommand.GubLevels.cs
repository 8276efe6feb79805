/*
 * Converts levels and shards earned on longer ladders to the ladders of today's catalogue. It runs
 * after TakeOverGubLimits has already replaced the limits in the entries, so the old ones arrive
 * separately in oldLimits. A single entry with signs of a longer ladder has all entries scaled,
 * first the level and then the shards. Scaled or not, the entries are then clamped to the
 * catalogue and the sum of mastery points is set anew.
 */
namespace Mirelo;

// For a while part of the players had longer ladders of levels. Their Gubs keep their place in proportion.
public partial class PlayerProgressMigrationCommand
{
    /// <summary>No race has more levels than this; a higher stored limit comes from the other ladders.</summary>
    private const int HighestDefaultLevel = 10;

    private static void MigrateFromAlternativeProgressToDefault(PlayerProgressData document, Dictionary<GubRaceID, GubLimits> oldLimits)
    {
        // Null entries can still be here, because TakeOverGubLimits keeps them in the array.
        var entries = document.gubProgressEntries.Where(entry => entry != null).ToList();
        if (entries.Exists(entry => IsAlternativeProgress(entry, Limits(entry))))
        {
            Log.Info("Migrating progress from alternative to default...");
            foreach (var entry in entries)
            {
                // The level goes first, because the price that the shards are scaled to is looked
                // up for the new level.
                MigrateAlternativeLevel(entry, Limits(entry).MaxLevel);
                MigrateAlternativeShards(entry, Limits(entry).ShardsForNextLevel);
            }
        }
        else
            Log.Info("No need to migrate alternative progress.");

        foreach (var entry in entries.Where(entry => entry.gubRaceId != GubRaceID.Undefined))
            ClampValuesToMinMax(entry);
        // Summed after the clamping, so that points above the limit don't count.
        document.SetMaxReachedMasteryPoints(entries.Where(entry => Gubs.GetGubsIDs().Contains(entry.gubRaceId)).Sum(entry => entry.masteryPoints));

        // Races that had no entry before are missing from oldLimits and get 0 for both limits,
        // which the two methods below take as nothing to scale.
        GubLimits Limits(GubProgressEntry entry) => oldLimits.GetValueOrDefault(entry.gubRaceId);
    }

    /// <summary>
    /// Either Origin is unlocked under a stored limit above 10, or the level is higher than today's
    /// catalogue allows for any race.
    /// </summary>
    private static bool IsAlternativeProgress(GubProgressEntry entry, GubLimits old) =>
        (entry.gubRaceId == GubRaceID.Origin && entry.IsUnlocked() && old.MaxLevel > HighestDefaultLevel)
        || entry.gubLevel > Gubs.GetMaxLevel(entry.gubRaceId);

    private static void MigrateAlternativeLevel(GubProgressEntry entry, int oldMax)
    {
        var race = entry.gubRaceId;
        // Without an old limit there is nothing to divide by, and a level below 0 means a locked
        // Gub.
        if (oldMax == 0 || entry.gubLevel < 0)
        {
            Log.Info($"Skipping '{race}' level migration: probably not unlocked yet.");
            return;
        }
        var newMax = Gubs.GetMaxLevel(race);
        var level = Math.Clamp(Scale(entry.gubLevel, oldMax, newMax), 0, newMax);
        Log.Info($"Migrating '{race}' level: from '{entry.gubLevel}/{oldMax}' to '{level}/{newMax}'.");
        entry.gubLevel = level;
    }

    /// <summary>
    /// 30 of 40 shards become 15 when the new price is 20, unless the most that can be carried is
    /// less.
    /// </summary>
    private static void MigrateAlternativeShards(GubProgressEntry entry, int oldNext)
    {
        var race = entry.gubRaceId;
        if (entry.gubLevel < 0)
        {
            Log.Info($"Skipping '{race}' shards migration: gub is locked.");
            return;
        }
        var newNext = Gubs.GetNextLevelUpgradePrice(race, entry.gubLevel).shards;
        // Set before the early return below, so that the stored price fits the new level even when
        // the shards are cleared.
        entry.currentShardsForNextLevel = newNext;
        if (oldNext == 0 || entry.shards < 0)
        {
            entry.shards = 0;
            Log.Info($"Skipping '{race}' shards migration: something is wrong with shards (or gub is max level).");
            return;
        }
        var shards = Math.Clamp(Scale(entry.shards, oldNext, newNext), 0, ShardManager.GetMaxShardGubCarReceive(race, entry.gubLevel));
        Log.Info($"Migrating '{race}' shards: from '{entry.shards}/{oldNext}' to '{shards}/{newNext}'.");
        entry.shards = shards;
    }

    /// <summary>
    /// Divides as float, since whole numbers would give 0 for any part of the whole. Halves go to
    /// the even number: level 15 of 20 becomes 7.5 of 10 and so 8, but 5 of 20 becomes 2.5 and so
    /// 2.
    /// </summary>
    private static int Scale(int value, int oldWhole, int newWhole) => (int)MathF.Round((float)value / oldWhole * newWhole);

    /// <summary>Limits an entry to what the catalogue allows.</summary>
    private static void ClampValuesToMinMax(GubProgressEntry entry)
    {
        var race = entry.gubRaceId;
        entry.currentMaxLevel = Gubs.GetMaxLevel(race);
        // The level has to be limited first, since the limits for shards and mastery points are
        // worked out from it.
        Limit("level", ref entry.gubLevel, -1, entry.currentMaxLevel);
        Limit("shards", ref entry.shards, 0, ShardManager.PriceOfLevels(race, entry.gubLevel, entry.currentMaxLevel));
        Limit("mastery points", ref entry.masteryPoints, 0, GetMaxMasteryPoints(entry));
        var masteryLevel = Gubs.GetMasteryLevel(race, entry.masteryPoints);
        // With both limits equal this simply sets the level that belongs to the points, and logs a
        // change.
        Limit("mastery level", ref entry.maxMasteryLevel, masteryLevel, masteryLevel);

        // Math.Clamp throws when max is below min, so the limits passed in must be in order.
        void Limit(string what, ref int value, int min, int max)
        {
            var limited = Math.Clamp(value, min, max);
            if (limited != value)
                Log.Info($"Clamping '{race}' {what}: {value} -> {limited}.");
            value = limited;
        }
    }
}
