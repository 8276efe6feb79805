/*
 * Answers what a Gub carries and may carry, and puts artefacts in and takes them out. Each Gub has
 * one record with a list of its installed artefacts; an empty slot is simply one that no entry
 * names. The number of unlocked slots isn't stored but asked from the Gub's stats for a given
 * level. AddArtefactToGub and RemoveArtefactFromGub change the list first and then call
 * SaveAndTell, which saves and raises the event.
 */
namespace Mirelo;

// Which artefact sits in which slot of which Gub. A slot is known by its kind and its number among those of its kind;
// the unlocked ones are always the first.
public partial class ArtefactManager
{
    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    /// <summary>
    /// Makes and keeps an empty record for a Gub that has none, so the result is never null. It is
    /// the record itself, not a copy: changes to its list are changes to the player's progress.
    /// </summary>
    public ArtefactsGubData GetArtefactGubData(GubRaceID race)
    {
        if (FindGubData(race) is { } found)
            return found;
        var made = new ArtefactsGubData { gubRaceID = race };
        Record.artefactsGubData.Add(made);
        return made;
    }

    /// <summary>
    /// Null when the slot is empty.
    /// </summary>
    public string? GetInstalledArtefact(GubRaceID race, int slotId, bool isActive) =>
        FindInstalled(race, slotId, isActive)?.artefactId;

    /// <summary>The slot of an artefact on that Gub, or -1.</summary>
    public int ArtefactInstallSlotId(GubRaceID race, string artefactId) =>
        GetArtefactGubData(race).assignedArtefacts.Find(installed => installed.artefactId == artefactId)?.slotId ?? -1;

    /// <summary>
    /// The lowest free slot: with three unlocked and 0 and 2 taken, it is 1. Gives -1 when all are
    /// taken or none is unlocked. The level is the caller's, so it needn't be the Gub's present
    /// one.
    /// </summary>
    public int GetFirstEmptySlot(GubRaceID race, int gubLevel, bool isActive)
    {
        var unlocked = CountUnlockedSlots(race, gubLevel, isActive);
        for (var slotId = 0; slotId < unlocked; slotId++)
            if (FindInstalled(race, slotId, isActive) == null)
                return slotId;
        return -1;
    }

    /// <summary>Whether the Gub has an unlocked slot of that kind, free or taken.</summary>
    public bool HaveAvailableSlots(GubRaceID race, bool isActive) =>
        CountUnlockedSlots(race, Progress.GetGubLevel(race), isActive) > 0;

    public bool ArtefactMatchesGubType(string artefactId, GubRaceID race)
    {
        var tribe = GetArtefactData(artefactId).tribe;
        return !IsSpecificTribeId(tribe) || tribe == GetTribe(race);
    }

    public bool ArtefactMatchesGubLevel(string artefactId, GubRaceID race) =>
        Progress.GetGubLevel(race) >= GetArtefactData(artefactId).minGubLevel;

    /// <summary>A free slot isn't asked for: the player may choose one to replace.</summary>
    public bool CanInstallArtefactToGub(string artefactId, GubRaceID race) =>
        IsArtefactUnlocked(artefactId)
        && ArtefactMatchesGubType(artefactId, race)
        && ArtefactInstallSlotId(race, artefactId) == -1
        && ArtefactMatchesGubLevel(artefactId, race)
        && HaveAvailableSlots(race, IsArtefactActive(artefactId));

    /// <summary>Puts the artefact into a slot. Whatever sat there is taken out first, even if the new one doesn't fit.</summary>
    public void AddArtefactToGub(GubRaceID race, string artefactId, int slotId, bool isActive)
    {
        // Has to come before the check: an artefact put again into its own slot would otherwise
        // count as installed already and be refused. Mute, because an empty slot is normal here.
        RemoveArtefactFromGub(race, slotId, isActive, mute: true);
        if (!CanInstallArtefactToGub(artefactId, race))
        {
            QDebug.LogError($"Can't install artefact '{artefactId}' into slot '{slotId}' of '{race}' gub.");
            return;
        }
        GetArtefactGubData(race).assignedArtefacts.Add(
            new InstalledArtefactData { slotId = slotId, artefactId = artefactId, isActive = isActive });
        // When something was replaced, this is the second save and the second event; the removal
        // has already sent its own.
        SaveAndTell(race, artefactId, slotId, isActive, uninstalled: false);
        AnalyticsController.Instance.OnArtefactSelected(artefactId);
    }

    /// <summary>
    /// Mute only silences the error about an empty slot; a real removal is still saved and
    /// announced.
    /// </summary>
    public void RemoveArtefactFromGub(GubRaceID race, int slotId, bool isActive, bool mute)
    {
        if (FindInstalled(race, slotId, isActive) is { } installed)
        {
            GetArtefactGubData(race).assignedArtefacts.Remove(installed);
            SaveAndTell(race, installed.artefactId, slotId, isActive, uninstalled: true);
        }
        else if (!mute)
            QDebug.LogError($"can't remove artefact from slot {slotId} of {race} as it's empty");
    }

    /// <summary>
    /// Finds the artefact by id alone and takes the slot number for the event from its entry;
    /// isActive only goes into the event.
    /// </summary>
    public void RemoveArtefactFromGub(GubRaceID race, string artefactId, bool isActive)
    {
        var assigned = GetArtefactGubData(race).assignedArtefacts;
        if (assigned.Find(found => found.artefactId == artefactId) is { } installed)
        {
            assigned.Remove(installed);
            SaveAndTell(race, artefactId, installed.slotId, isActive, uninstalled: true);
        }
        else
            QDebug.LogError($"can't remove {artefactId} from {race} as it's not installed");
    }

    /// <summary>The level of the active artefact that the selected Gub carries, or -1.</summary>
    public int GetPlayersActiveArtefactLevel() =>
        SelectedGubsArtefacts.Find(installed => installed.isActive) is { } active ? GetArtefactLevel(active.artefactId) : -1;

    /// <summary>
    /// The added -1 is the answer for a Gub without artefacts, as Max throws on an empty sequence
    /// of numbers. Levels 2 and 5 give 5.
    /// </summary>
    public int GetPlayersHighestEquippedArtefactLevel() =>
        SelectedGubsArtefacts.Select(installed => GetArtefactLevel(installed.artefactId)).Append(-1).Max();

    /// <summary>
    /// Uses FindGubData so that merely asking doesn't make a record; a Gub without one gives an
    /// empty list.
    /// </summary>
    private static List<InstalledArtefactData> SelectedGubsArtefacts =>
        FindGubData(MetagameInfo.Instance.PlayerGubSelected)?.assignedArtefacts ?? [];

    private static ArtefactsGubData? FindGubData(GubRaceID race) =>
        Record.artefactsGubData.Find(data => data.gubRaceID == race);

    /// <summary>
    /// Both parts are compared because each kind counts from 0: an active and a passive artefact
    /// can both sit in slot 0.
    /// </summary>
    private InstalledArtefactData? FindInstalled(GubRaceID race, int slotId, bool isActive) =>
        GetArtefactGubData(race).assignedArtefacts.Find(installed => installed.slotId == slotId && installed.isActive == isActive);

    /// <summary>
    /// Only the tribe is used, so the Gub's level isn't looked up.
    /// </summary>
    private static string GetTribe(GubRaceID race) => Gubs.GetArtefactStats(race, -1, false, false).tribe;

    /// <summary>
    /// The two kinds are counted separately, so free passive slots don't help an active artefact.
    /// </summary>
    private static int CountUnlockedSlots(GubRaceID race, int gubLevel, bool isActive)
    {
        var stats = Gubs.GetArtefactStats(race, gubLevel, false, false);
        return isActive ? stats.unlockedActiveSlots : stats.unlockedPassiveSlots;
    }

    /// <summary>
    /// Call it after the list has changed, so that the save includes the change and listeners who
    /// ask the manager find the new state.
    /// </summary>
    private static void SaveAndTell(GubRaceID race, string artefactId, int slotId, bool isActive, bool uninstalled)
    {
        Progress.SaveToPrefs(false);
        EventManager.Instance.Raise(new ArtefactInstalled
        {
            gubRaceID = race,
            artefactId = artefactId,
            slotId = slotId,
            uninstalled = uninstalled,
            isActive = isActive,
        });
    }
}
