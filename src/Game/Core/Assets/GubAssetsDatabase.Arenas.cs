namespace Mirelo;

public partial class GubAssetsDatabase
{
    /// <summary>An arena of a world, or of the selected one for <c>Undefined</c>. The tutorial's world gives always its last.</summary>
    /// <param name="arenaNames">Prefers one of these, where it belongs to the world.</param>
    public ArenaTemplate? CreateRandomArena(WorldID worldId, List<string>? arenaNames)
    {
        var metagame = MetagameInfo.Instance;
        if (worldId == WorldID.Undefined)
            worldId = metagame.GetSelectedWorldId();
        if (metagame.WorldsData.GetArenasForWorld(worldId) is not { Count: > 0 } arenas)
            return null;
        if (worldId == WorldID.TutorialWorld)
            return Resources.Load<ArenaTemplate>(arenas[^1]);
        var named = arenaNames?.TakeRandom();
        return Resources.Load<ArenaTemplate>(arenas.Find(arena => arena == named) ?? arenas.TakeRandom()!);
    }
}
