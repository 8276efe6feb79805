/*
 * Checks the installed artefacts of each Gub against the present configuration and the player's
 * progress. UnequipInvalidArtefacts supplies the rules one after another, and UnequipArtefactIf
 * removes what breaks them and logs the reason.
 */
namespace Mirelo;

public partial class ArtefactManager
{
    /// <summary>
    /// Takes out of every Gub what a changed configuration or a damaged save no longer allows. An artefact that a Gub
    /// carries twice goes altogether.
    /// </summary>
    public void UnequipInvalidArtefacts()
    {
        // Nothing called in this loop may add a Gub's record, as GetArtefactGubData can, or the
        // enumeration would throw.
        foreach (var gub in Record.artefactsGubData)
        {
            var race = gub.gubRaceID;
            var slots = Gubs.GetArtefactStats(race, Progress.GetGubLevel(race), false, false);

            UnequipArtefactIf(gub, installed => !IsArtefactUnlocked(installed.artefactId), "artefact not unlocked");
            UnequipArtefactIf(gub, installed => !ArtefactMatchesGubType(installed.artefactId, race), "does not match tribe");
            UnequipArtefactIf(gub, installed => gub.assignedArtefacts.Count(other => other.artefactId == installed.artefactId) > 1,
                "duplicate artefacts equipped");
            // With two unlocked slots of a kind, 0 and 1 are valid and 2 is not. The kind is taken
            // from the configuration, not from the saved flag.
            UnequipArtefactIf(gub, installed => installed.slotId < 0 || installed.slotId >= UnlockedOfItsKind(installed), "invalid slot");

            int UnlockedOfItsKind(InstalledArtefactData installed) =>
                IsArtefactActive(installed.artefactId) ? slots.unlockedActiveSlots : slots.unlockedPassiveSlots;
        }
    }

    public static void UnequipArtefactIf(ArtefactsGubData gub, Func<InstalledArtefactData, bool> condition, string reason)
    {
        // The copy is needed because the loop removes from the list it was taken from.
        foreach (var invalid in gub.assignedArtefacts.Where(condition).ToList())
        {
            gub.assignedArtefacts.RemoveAll(installed => installed.artefactId == invalid.artefactId);
            Log.Warning($"Artefact '{invalid.artefactId}' was unequipped on '{gub.gubRaceID}' gub: {reason}.");
        }
    }
}
