namespace Mirelo;

// Versions before 1.8 counted trophies for each world. They become mastery points, shared out evenly among the Gubs.
public partial class PlayerProgressMigrationCommand
{
    private void MigrateToMasterySystem(PlayerProgressData document)
    {
        if (document?.WorldProgressEntries == null)
            return;
        var total = OldPointsInWorlds(document);
        LogMastery($"migrating from old trophies; total was {total}");

        var shares = new List<GubMasteryInfo>();
        foreach (var race in Gubs.GetGubsIDs())
            if (PlayerProgressManager.GetGubProgressEntry(race, document) is { } entry && GetMaxMasteryPoints(entry) is >= 1 and var most)
            {
                shares.Add(new GubMasteryInfo(entry, most));
                LogMastery($"{race}: possible {most}");
            }
        var left = Spread(total, shares);

        foreach (var share in shares)
        {
            LogMastery($"{share.Entry.gubRaceId}: possible {share.Max} gets {share.Actual}");
            RaiseMasteryPoints(share.Entry, share.Actual);
        }
        document.SetMaxReachedMasteryPoints(total - left);
        document.SetMaxReachedMasteryPointsInLinear(document.MaxReachedMasteryPoints);
        LogMastery($"has {total} spread {total - left} points, {left} left");

        for (var i = 0; i < document.WorldProgressEntries.Length; i++)
        {
            document.WorldProgressEntries[i].unlocked = OldIsUnlocked(i, document);
            if (document.WorldProgressEntries[i].unlocked)
                LogMastery($"old unlocked {i}");
        }
    }

    private static int OldPointsInWorlds(PlayerProgressData document) =>
        document.WorldProgressEntries.Sum(world => world.trophiesWon);

    private static bool OldIsUnlocked(int worldIndex, PlayerProgressData document) => worldIndex == 0
        || document.WorldProgressEntries[worldIndex - 1].trophiesWon
            >= Worlds.GetTrophiesToComplete(Worlds.GetWorldIdByIndex(worldIndex - 1));

    /// <summary>Fills all evenly, in rounds that each end when the fullest is full. Returns what nobody could take.</summary>
    private static int Spread(int total, List<GubMasteryInfo> shares)
    {
        var remaining = total;
        while (remaining > 0)
        {
            var open = shares.FindAll(share => share.Room >= 1);
            if (open.Count == 0)
                break;
            var left = Math.Min(open.Min(share => share.Room) * open.Count, remaining);
            var each = left / open.Count;
            var given = 0;
            for (var i = 0; i < open.Count; i++)
            {
                // The last one also takes what the division left over, if it fits.
                var isLast = i == open.Count - 1;
                var amount = isLast && open[i].Room >= left ? left : each;
                open[i].Actual += amount;
                left -= amount;
                given += amount;
            }
            if (given == 0)
                break;
            remaining -= given;
        }
        return remaining;
    }

    /// <summary>Raised to, not by: those saves had no points yet, and the document may pass here again.</summary>
    private static void RaiseMasteryPoints(GubProgressEntry entry, int points)
    {
        entry.masteryPoints = Math.Max(entry.masteryPoints, points);
        entry.maxMasteryLevel = Math.Max(entry.maxMasteryLevel, Gubs.GetMasteryLevel(entry.gubRaceId, entry.masteryPoints));
    }

    /// <summary>By the level in this document, which may not be the player's current one.</summary>
    private static int GetMaxMasteryPoints(GubProgressEntry entry) => Gubs.GetTopLimitForMasteryLevel(
        entry.gubRaceId, Gubs.GetMaxMasteryLevel(entry.gubRaceId, entry.gubLevel));

    private static void LogMastery(string line) => Log.Info("[mastery] " + line);

    private class GubMasteryInfo(GubProgressEntry entry, int max)
    {
        public readonly GubProgressEntry Entry = entry;
        public readonly int Max = max;
        public int Actual;

        public int Room => Max - Actual;
    }
}
