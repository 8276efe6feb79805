/*
 * Lists the artefacts that a player brings into battle. The human's come from the saved
 * assignments of the race. A computer player's are drawn slot by slot in ChooseArtefacts, which
 * first limits how many slots of each kind are filled; ChooseLevel and GetRipeness then derive
 * each level from how far the Gub has grown past the level that unlocks the slot.
 */
namespace Mirelo;

// What the players carry.
public static partial class MatchPreparer
{
    /// <param name="passiveArtefactsToInstall">For computer players; the human carries what it has installed.</param>
    public static List<MatchInfo.GameplayArtefactData> GetPlayerInstalledArtefacts(
        GubRaceID race, int gubLevel, bool human, bool isNightmare, int passiveArtefactsToInstall, MinMaxSelection minMaxSelection) =>
        human ? GetHumanArtefacts(race) : ChooseArtefacts(race, gubLevel, isNightmare, passiveArtefactsToInstall, minMaxSelection);

    public static List<MatchInfo.GameplayArtefactData> GetHumanArtefacts(GubRaceID race)
    {
        var artefacts = ArtefactManager.Instance;
        // A race without a saved entry, or an entry without assignments, gives an empty list.
        var assigned = Metagame.PlayerProgress.GetArtefactProgressData().artefactsGubData.Find(entry => entry.gubRaceID == race)?.assignedArtefacts ?? [];
        // OfType drops the nulls, so an artefact without gameplay data is left out.
        return [.. assigned
            .Select(installed => artefacts.GetGameplayData(installed.artefactId, LevelOf(installed.artefactId), installed.slotId))
            .OfType<MatchInfo.GameplayArtefactData>()];

        // A new configuration may have taken levels away.
        int LevelOf(string id) => Math.Min(artefacts.GetArtefactLevel(id), artefacts.GetMaxLevel(id));
    }

    private static List<MatchInfo.GameplayArtefactData> ChooseArtefacts(
        GubRaceID race, int gubLevel, bool isNightmare, int passiveArtefactsToInstall, MinMaxSelection minMaxSelection)
    {
        var slots = new GubArtefactSlotsData();
        slots.Init(race, gubLevel, isNightmare, isPlayer: false, needUnlockData: true);
        // One active artefact at most, and none while no active slot is unlocked. Passive ones are
        // bounded both by the number matchmaking set for this enemy and by the unlocked slots.
        var activeLimit = Math.Min(1, slots.unlockedActiveSlots);
        var passiveLimit = Math.Min(passiveArtefactsToInstall, slots.unlockedPassiveSlots);
        var selected = new List<string>();
        var equipped = new List<MatchInfo.GameplayArtefactData>();
        foreach (var slot in slots.gubSlots)
        {
            // The inner id is held against the limit of the slot's own kind: with a passiveLimit
            // of 2, passive slots 0 and 1 go on to the draw and slot 2 is skipped.
            if (slot.isLocked || slot.innerId >= (slot.isActive ? activeLimit : passiveLimit))
                continue;
            if (ArtefactManager.Instance.ChooseRandomArtefact(race, slot.isActive, gubLevel, selected, minMaxSelection) is not { } id)
                continue;
            // The next draws receive this list, so the id counts as picked even if no gameplay
            // data is found for it below.
            selected.Add(id);
            if (ArtefactManager.Instance.GetGameplayData(id, ChooseLevel(id, slot, race, gubLevel), slot.innerId) is { } artefact)
                equipped.Add(artefact);
        }
        return equipped;
    }

    /// <summary>Artefacts of computer players ripen while their Gub goes from the slot's level to its highest.</summary>
    private static int ChooseLevel(string artefactId, GubSlotData slot, GubRaceID race, int gubLevel)
    {
        var maxLevel = ArtefactManager.Instance.GetMaxLevel(artefactId);
        // Rounding up lifts a small ripeness to a whole level. A slot unlocked at 5 with a Gub at
        // level 10 of 15 has ripeness 0.5; of 5 artefact levels that is 2.5, hence 3.
        var level = (int)MathF.Ceiling(GetRipeness(slot, Metagame.GubsData.GetMaxLevel(race), gubLevel) * maxLevel);
        // An enemy's active artefact is never weaker than the human's.
        if (slot.isActive)
            level = Math.Max(level, Math.Min(maxLevel, ArtefactManager.Instance.GetPlayersActiveArtefactLevel()));
        Log.Info($"[ArtefactsMatchmaking] artefact {artefactId} lvl {level} (max {maxLevel})");
        return level;
    }

    /// <summary>From 0, when the slot has just opened, to 1.</summary>
    private static float GetRipeness(GubSlotData slot, int maxGubLevel, int gubLevel)
    {
        // Keeps the division below from a divisor of zero when the slot opens only at the Gub's
        // highest level.
        if (slot.unlocksAt >= maxGubLevel)
        {
            Log.Info($"[ArtefactsMatchmaking] slot {slot.innerId} unlocked at max level {slot.unlocksAt} resulting percent 1");
            return 1;
        }
        var share = (gubLevel - slot.unlocksAt) / (float)(maxGubLevel - slot.unlocksAt);
        Log.Info($"[ArtefactsMatchmaking] slot {slot.innerId} unlocked at lvl {slot.unlocksAt}; gub lvl {gubLevel}(max {maxGubLevel}) resulting percent {share}");
        return share;
    }
}
