namespace Mirelo;

public static partial class HexMapHelper
{
    /// <summary>The cell's own arenas, or those of its world in the classic mode; null leaves the choice to its mode.</summary>
    public static List<string>? GetArenas(HexMapCellConfig cell)
    {
        if (Settings.data.GetHexMapWorlds(cell.arenasOverrideId) is { arenasPool.Count: > 0 } own)
            return own.arenasPool;
        return cell.gameMode == GameModeType.Classic ? MetagameInfo.Instance.WorldsData.GetArenasForWorld(cell.worldId) : null;
    }

    /// <summary>The cell's own enemies, or those of its world and whoever can come as a nightmare.</summary>
    public static List<GubRaceID> GetPotentialEnemies(HexMapCellConfig cell)
    {
        if (Settings.data.GetHexMapEnemies(cell.enemiesOverrideId) is { enemiesPool.Count: > 0 } own)
            return Settings.Helper.EnumsFromArray<GubRaceID>(own.enemiesPool);
        var world = MetagameInfo.Instance.WorldsData.GetEnemiesPool(cell.worldId);
        return NightmareMode.CanUseNightmareMode ? [.. world.Union(NightmareMode.GetAllNightmareGubs())] : [.. world];
    }
}
