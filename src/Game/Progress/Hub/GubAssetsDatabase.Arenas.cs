namespace Mirelo;

public partial class GubAssetsDatabase
{
    private static WorldsDataProxy Worlds => MetagameInfo.Instance.WorldsData;

    /// <summary>An arena of a world, or of the selected one for <c>Undefined</c>. The tutorial's world gives always its last.</summary>
    /// <param name="arenaNames">Prefers one of these, where it belongs to the world.</param>
    public ArenaTemplate? CreateRandomArena(WorldID worldId, List<string>? arenaNames)
    {
        if (worldId == WorldID.Undefined)
            worldId = MetagameInfo.Instance.GetSelectedWorldId();
        if (Worlds.GetArenasForWorld(worldId) is not { Count: > 0 } arenas)
            return null;
        if (worldId == WorldID.TutorialWorld)
            return CreateArena(worldId, arenas.Count - 1);
        var named = arenas.LastIndexOf(arenaNames?.TakeRandom() ?? "");
        return CreateArena(worldId, named >= 0 ? named : Rng.Range(0, arenas.Count));
    }

    /// <summary>An index that the world doesn't have gives its first arena.</summary>
    public ArenaTemplate? CreateArena(WorldID worldId, int arenaIndex)
    {
        if (Worlds.GetArenasForWorld(worldId) is not { Count: > 0 } arenas)
            return null;
        return Resources.Load<ArenaTemplate>(arenas[arenaIndex >= 0 && arenaIndex < arenas.Count ? arenaIndex : 0]);
    }

    public ArenaTemplate? CreateArena(int worldIndex, int arenaIndex) => CreateArena(Worlds.GetWorldIdByIndex(worldIndex), arenaIndex);
}
