/*
 * Builds the list of slots for one Gub at a given level. Init takes the slot counts from the Gub's
 * stats, then FillSlotsData adds one entry per slot, first for the active and then for the passive
 * ones. The unlock levels are fetched only if the caller or the sorting needs them.
 * ToggleSortByUnlock changes just the saved preference, so a list that is already built keeps its
 * order until the next Init.
 */
namespace Mirelo;

/// <summary>All slots of a Gub with what sits in them: the active ones first, unless they are sorted by level.</summary>
public class GubArtefactSlotsData
{
    public static readonly string SORT_SLOTS_BY_UNLOCK_CONFIG_KEY = "SORT_SLOTS_BY_UNLOCK";

    public List<GubSlotData> gubSlots = [];
    public int unlockedPassiveSlots;
    public int unlockedActiveSlots;
    public int maxPassiveSlots;
    public int maxActiveSlots;

    public void Init(GubRaceID race, int gubLevel, bool isNightmare, bool isPlayer, bool needUnlockData)
    {
        var gubs = MetagameInfo.Instance.GubsData;
        var stats = gubs.GetArtefactStats(race, gubLevel, isNightmare, isBot: !isPlayer);
        unlockedPassiveSlots = stats.unlockedPassiveSlots;
        unlockedActiveSlots = stats.unlockedActiveSlots;
        maxPassiveSlots = stats.maxPassiveSlots;
        maxActiveSlots = stats.maxActiveSlots;

        var sort = Preferences.GetInt(SORT_SLOTS_BY_UNLOCK_CONFIG_KEY) > 0;
        // Sorting needs this even if the caller doesn't, since it compares unlocksAt; without the
        // data each slot would have 0 there.
        var unlockData = sort || needUnlockData ? gubs.GetArtefactSlotsUnlockData(race, isNightmare) : null;
        // A new list, so that a second Init doesn't append to the first one's slots.
        gubSlots = [];
        FillSlotsData(race, unlockedActiveSlots, maxActiveSlots, true, isPlayer, unlockData);
        FillSlotsData(race, unlockedPassiveSlots, maxPassiveSlots, false, isPlayer, unlockData);
        if (sort)
            gubSlots.Sort((a, b) => a.unlocksAt.CompareTo(b.unlocksAt));
    }

    /// <summary>For the developer menu.</summary>
    public static void ToggleSortByUnlock()
    {
        // Turns 0 into 1 and 1 into 0.
        var sort = 1 - Preferences.GetInt(SORT_SLOTS_BY_UNLOCK_CONFIG_KEY);
        Preferences.SetInt(SORT_SLOTS_BY_UNLOCK_CONFIG_KEY, sort);
        QDebug.LogError($"sorting {sort}");
    }

    private void FillSlotsData(GubRaceID race, int unlocked, int max, bool isActive, bool isPlayer,
        List<GubsDataProxy.SlotUnlockData>? unlockData)
    {
        // innerId counts within one kind, outerInd across both: after 2 active slots the first
        // passive one has innerId 0 and outerInd 2. Sorting later moves the entries but leaves
        // outerInd as it is. With 2 unlocked of 4, slots 0 and 1 are open and 2 and 3 locked. Only
        // a player's slots are asked for their artefact.
        for (var innerId = 0; innerId < max; innerId++)
            gubSlots.Add(new GubSlotData
            {
                outerInd = gubSlots.Count,
                innerId = innerId,
                isActive = isActive,
                isLocked = innerId >= unlocked,
                installedArtefact = isPlayer ? ArtefactManager.Instance.GetInstalledArtefact(race, innerId, isActive) : "",
                installedArtefactLevel = -1,
                unlocksAt = unlockData == null ? 0 : FindUnlockLevel(unlockData, innerId, isActive),
            });
    }

    private static int FindUnlockLevel(List<GubsDataProxy.SlotUnlockData> unlockData, int innerId, bool isActive)
    {
        if (unlockData.Find(data => data.isActive == isActive && data.innerId == innerId) is { } found)
            return found.unlockLevel;
        QDebug.LogError($"can't find unlock data for slot {innerId} active: {isActive}");
        return 0;
    }
}
