namespace Mirelo;

/// <summary>
/// Takes values that no game can have written back into their range when a document is read, before anybody counts with them.
/// </summary>
internal static class ProgressLimits
{
    /// <summary>No ladder has ever been nearly as long.</summary>
    private const int HighestLevel = 1000;

    private static readonly long s_latestTime = DateTimeOffset.MaxValue.ToUnixTimeSeconds();

    public static void Apply(PlayerProgressData document)
    {
        foreach (var gub in document.gubProgressEntries ?? [])
        {
            gub.gubLevel = Math.Clamp(gub.gubLevel, -1, HighestLevel);
            gub.currentMaxLevel = Math.Clamp(gub.currentMaxLevel, 0, HighestLevel);
            gub.maxMasteryLevel = Math.Clamp(gub.maxMasteryLevel, 0, HighestLevel);
            gub.shards = Math.Max(0, gub.shards);
            gub.masteryPoints = Math.Max(0, gub.masteryPoints);
        }
        document.engagementChestIndex = Math.Max(0, document.engagementChestIndex);
        document.turorialChestIndex = Math.Max(0, document.turorialChestIndex);
        document.freeChestReadyTiestamp = Math.Clamp(document.freeChestReadyTiestamp, 0, s_latestTime);
        if (document.energyData is { } energy)
        {
            energy.currentEnergy = Math.Max(0, energy.currentEnergy);
            energy.replenishTimestamp = Math.Clamp(energy.replenishTimestamp, -1, s_latestTime);
        }
        document.simpleProgressData?.tutorialStageNumber = Math.Max(0, document.simpleProgressData.tutorialStageNumber);
    }

    /// <summary>Everybody has a Gub to play with, and has chosen one that he owns and that the configuration still knows.</summary>
    public static void EnsureOwnedGub(PlayerProgressManager progress)
    {
        if (progress.GetUnlockedGubs().Count == 0)
            progress.UnlockFirstGubs();
        var owned = progress.GetUnlockedGubs();
        if (owned.Count > 0 && !owned.Contains((GubRaceID)progress.GetSelectedGubIndex()))
            progress.SetSelectedGubIndex(owned[0]);
    }
}
