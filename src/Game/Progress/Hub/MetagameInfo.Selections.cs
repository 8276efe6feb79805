/*
 * Reads and writes the player's choices straight in the progress document, so no copy here can go
 * stale. Each setter changes the document and then calls Save. Worlds are stored as indexes and
 * turned into ids on reading. The debug settings can override the race of the player or of an
 * enemy without touching what is stored.
 */
namespace Mirelo;

// What the player has chosen, and how far things have been seen.
public partial class MetagameInfo
{
    /// <summary>
    /// Fetched anew on each use, because PlayerProgress is replaced when another document is
    /// loaded; don't keep the result in a field.
    /// </summary>
    private PlayerSimpleProgressData Simple => PlayerProgress.GetSimpleProgressData();

    public GubRaceID PlayerGubSelected
    {
        get => (GubRaceID)PlayerProgress.GetSelectedGubIndex();
        set
        {
            PlayerProgress.SetSelectedGubIndex(value);
            Save();
        }
    }

    /// <summary>The one that the player has looked at last. The shop leads back to it.</summary>
    public GubRaceID LastSelectedGub
    {
        get => (GubRaceID)Simple.lastSelectedGub;
        set
        {
            Simple.lastSelectedGub = (int)value;
            Save();
        }
    }

    /// <summary>The selected one, unless a developer forces another.</summary>
    public GubRaceID PlayerGubRace => Settings.Helper.FindEnum<GubRaceID>(DebugSettings.ForcePlayerGub()) ?? PlayerGubSelected;

    /// <summary>
    /// Tells only that a text is set. Whether it names a race is decided in TryUseForcedEnemyRace,
    /// which otherwise falls back to the default.
    /// </summary>
    public bool ShouldForceGubRace(int index) => !string.IsNullOrEmpty(GetForcedString(index));

    /// <summary>
    /// Enemies are counted from 0 here but from 1 in the debug settings: index 0 asks for enemy 1.
    /// </summary>
    public string? GetForcedString(int index) => DebugSettings.ForceEnemiesGub(index + 1);

    public GubRaceID TryUseForcedEnemyRace(int index, GubRaceID defaultEnemyRace) => Settings.Helper.FindEnum<GubRaceID>(GetForcedString(index)) ?? defaultEnemyRace;

    public int GetSelectedWorldInd() => Simple.selectedWorld;

    public void SetSelectedWorldId(WorldID worldId) => SetSelectedWorldId(PlayerProgress.GetWorldInd(worldId));

    public void SetSelectedWorldId(int worldIndex)
    {
        Simple.selectedWorld = worldIndex;
        Save();
    }

    public WorldID GetSelectedWorldId() => WorldsData.GetWorldIdByIndex(Simple.selectedWorld);

    public int GetLastSelectedWorldIndex() => Simple.lastSelectedWorld;

    public void SetLastSelectedWorldIndex(int worldIndex)
    {
        Simple.lastSelectedWorld = worldIndex;
        Save();
    }

    public WorldID GetHighestUnlockedWorldId() => PlayerProgress.GetHighestUnlockedWorldId();

    public int GetHighestUnlockedWorldInd()
    {
        // 0 stands for "nothing recorded" as well as for the first world, so the unlock flags
        // decide then. With the first two of three worlds unlocked the result is 1; with none,
        // FindLastIndex gives -1, which is raised to 0.
        if (Simple.lastUnlockedWorldIndex != 0)
            return Simple.lastUnlockedWorldIndex;
        return Math.Max(0, WorldsData.GetWorldsIds().FindLastIndex(world => WorldProgress.GetWorldInfo(world).isUnlocked));
    }

    public void SetHighestUnlockedWorldInd(int worldIndex)
    {
        var highest = GetHighestUnlockedWorldInd();
        // The index may only stay or rise: with 3 as the highest, 2 is logged and ignored, while 3
        // is stored again. Once it isn't 0, the unlock flags are no longer asked.
        if (worldIndex < highest)
        {
            QDebug.LogError($"New highest unlocked world id should be lower than the previous one: {highest} > {worldIndex}");
            return;
        }
        Simple.lastUnlockedWorldIndex = worldIndex;
        Save();
    }

    public bool WelcomePopupShown
    {
        get => Simple.mainMenuPopupShown;
        set
        {
            Simple.mainMenuPopupShown = value;
            Save();
        }
    }

    public int LastGubsNumSeenInGubSelectionScreen
    {
        get => Simple.lastGubsNumSeenGubSelectionScreen;
        set
        {
            Simple.lastGubsNumSeenGubSelectionScreen = value;
            Save();
        }
    }

    /// <summary>
    /// A difference of counts, not of races: 5 unlocked and 3 seen give 2. It falls back to 0 once
    /// the seen count is set to the unlocked one.
    /// </summary>
    public int UnseenGubsNum => PlayerProgress.NumUnlockedGubs - LastGubsNumSeenInGubSelectionScreen;

    /// <summary>
    /// Goes through the whole catalogue at each read, so keep the result when it is needed
    /// repeatedly.
    /// </summary>
    public int gubsToUpgrade => GubsData.GetGubsIDs().Count(PlayerProgress.CanUpgradeGub);

    private void Save() => PlayerProgress.SaveToPrefs(false);
}
