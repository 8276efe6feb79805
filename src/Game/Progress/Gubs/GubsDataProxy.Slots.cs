/*
 * Answers slot questions by two routes. The maxima were summed over the whole ladder when the
 * catalogue loaded, while the unlocked and hidden counts come from replaying the upgrades up to a
 * level in CalcPlayerConfiguration. The other two methods read the ladder directly, so they ignore
 * whether the artefact feature is unlocked.
 */
namespace Mirelo;

// Which levels open slots for artefacts.
public partial class GubsDataProxy
{
    public GubArtefactStats GetArtefactStats(GubRaceID race, int gubLevel, bool isNightmare, bool isBot)
    {
        var stats = new GubArtefactStats();
        if (Find(race) is { } gub)
        {
            stats.maxActiveSlots = isNightmare ? gub.maxActiveNightmareSlots : gub.maxActiveSlots;
            stats.maxPassiveSlots = isNightmare ? gub.maxPassiveNightmareSlots : gub.maxPassiveSlots;
            stats.tribe = gub.tribeId;
        }
        // A locked Gub, at level -1, still gets its tribe and maxima, but its unlocked and hidden
        // counts stay 0.
        if (gubLevel < 0)
            return stats;
        // With the feature closed, this configuration has had its slots force-locked; isBot
        // chooses which check decides that.
        var configuration = CalcPlayerConfiguration(race, gubLevel, isNightmare, isBot);
        stats.unlockedPassiveSlots = configuration.GetUnlockedPassiveArtefactSlots();
        stats.unlockedActiveSlots = configuration.GetUnlockedActiveArtefactSlots();
        stats.hiddenActiveSlots = configuration.GetHiddenActiveArtefactSlots();
        stats.hiddenPassiveSlots = configuration.GetHiddenPassiveArtefactSlots();
        return stats;
    }

    /// <summary>The next level after the given one that opens a slot, or -1.</summary>
    public int GetLevelOfNextArtefactSlotUnlock(GubRaceID race, int currentLevel) =>
        GetLevelUpgrades(race, false)
            .Find(entry => entry.level > currentLevel && entry.upgradesIds.Any(Upgrade.IsSlotUnlock))?.level ?? -1;

    /// <summary>The level of every slot, in the order in which they open.</summary>
    public List<SlotUnlockData> GetArtefactSlotsUnlockData(GubRaceID race, bool isNightmare)
    {
        var slots = new List<SlotUnlockData>();
        foreach (var entry in GetLevelUpgrades(race, isNightmare))
            foreach (var upgrade in entry.upgradesIds.Where(Upgrade.IsSlotUnlock))
            {
                var isActive = upgrade == UpgradeID.UnlockActiveSlot;
                // innerId counts the slots of the same kind added before this one: active,
                // passive, active gives 0, 0, 1.
                slots.Add(new SlotUnlockData
                {
                    isActive = isActive,
                    innerId = slots.Count(slot => slot.isActive == isActive),
                    unlockLevel = entry.level,
                });
            }
        return slots;
    }
}
