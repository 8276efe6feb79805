/*
 * Tells which worlds are open, introduced and played, and opens or locks them. Everything rests on
 * WorldEntries, which is empty without a document. A world is open through its stored flag or
 * through trophies, so clearing the flag doesn't lock one that the trophies have reached.
 * UnlockWorld, OnWorldIntroduced and LockWorlds change the entries without asking for a save.
 */
namespace Mirelo;

// The worlds, known by their place in the configured list or by their id.
public partial class PlayerProgressManager
{
    /// <summary>
    /// Counts over the configured worlds, GetWorldsUnlockedNumber over the saved entries. Without a
    /// document this still gives 1 for the first world, the other 0.
    /// </summary>
    public int NumUnlockedWorlds => Enumerable.Range(0, Worlds.GetWorldsCount()).Count(IsWorldUnlocked);

    /// <summary>The first world always is; others when they were opened or the trophies have reached them.</summary>
    public bool IsWorldUnlocked(int worldIndex)
    {
        if (worldIndex == 0)
            return true;
        // An index outside the list finds no entry and counts as locked.
        return WorldEntries.ElementAtOrDefault(worldIndex) is { } entry
            && (entry.unlocked || WorldProgress.GetWorldInfo(entry.worldId).isUnlocked);
    }

    public int GetWorldsUnlockedNumber() => Enumerable.Range(0, WorldEntries.Length).Count(IsWorldUnlocked);

    public WorldID GetHighestUnlockedWorldId()
    {
        // Searched from the end, so gaps don't matter: with the places 0, 1 and 3 open, the answer
        // is the world at 3. Place 0 always counts as open, so the loop only falls through when
        // there are no entries.
        for (var index = WorldEntries.Length - 1; index >= 0; index--)
            if (IsWorldUnlocked(index))
                return WorldEntries[index].worldId;
        return WorldID.TutorialWorld;
    }

    public WorldProgressEntry? GetWorldProgress(WorldID worldId) => WorldEntries.FirstOrDefault(entry => entry.worldId == worldId);

    /// <summary>
    /// Throws for an index outside the list, unlike the lookup by id, which gives null.
    /// </summary>
    public static WorldProgressEntry GetWorldProgress(int index, PlayerProgressData document) => document.WorldProgressEntries[index];

    /// <summary>
    /// Gives -1 for a world without an entry.
    /// </summary>
    public int GetWorldInd(WorldID worldId) => Array.FindIndex(WorldEntries, entry => entry.worldId == worldId);

    public int GetGamesToUnlock(WorldID worldId) => GetWorldProgress(worldId)?.matchesUntilUnlocking ?? 0;

    public int GetMatchesPlayed(WorldID worldId) => GetWorldProgress(worldId)?.matchesPlayed ?? 0;

    /// <summary>Whether it was opened explicitly, whatever the trophies say.</summary>
    public bool IsWorldDebugUnlocked(WorldID worldId) => GetWorldProgress(worldId)?.unlocked ?? false;

    public void UnlockWorld(int worldIndex) => WorldEntries.ElementAtOrDefault(worldIndex)?.unlocked = true;

    public bool IsWorldIntroduced(int worldIndex) =>
        worldIndex == 0 || (WorldEntries.FirstOrDefault(entry => entry.worldIndex == worldIndex)?.introduced ?? false);

    public void OnWorldIntroduced(int worldIndex)
    {
        foreach (var entry in WorldEntries.Where(entry => entry.worldIndex == worldIndex))
            entry.introduced = true;
    }

    public void ForgetAllWorlds()
    {
        foreach (var entry in WorldEntries)
            entry.introduced = false;
        SaveToPrefs(false);
    }

    public void UnlockEverything()
    {
        foreach (var entry in WorldEntries)
            entry.unlocked = true;
        SaveToPrefs(false);
    }

    public void UnlockNextWorld()
    {
        // Goes by the stored flag alone, without asking whether trophies have opened the world.
        if (WorldEntries.FirstOrDefault(entry => !entry.unlocked) is not { } next)
            return;
        next.unlocked = true;
        SaveToPrefs(false);
    }

    public void LockWorlds()
    {
        // The first world is skipped because it counts as open whatever its flag says.
        foreach (var entry in WorldEntries.Skip(1))
            entry.unlocked = false;
    }

    public void CompleteTutorialWorld()
    {
        // Opens the second world in the list, if there is one. UnlockWorld doesn't mark the
        // document, so the save is asked for here.
        UnlockWorld(1);
        SaveToPrefs(false);
    }

    private WorldProgressEntry[] WorldEntries => m_playerProgressData?.WorldProgressEntries ?? [];
}
