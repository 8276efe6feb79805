namespace Mirelo.Content;

/// <summary>The modes' arenas in the looks of each world of the map, for its cells. They play like the ones they are made of.</summary>
internal static class ArenasOfLands
{
    private static readonly GameModeArenasInfo[] s_modes = [DrowningArenas.All(), FasterArenas.All(), AcidRainArenas.All(), FruitArenas.All()];

    public static IEnumerable<GameModeType> Modes => s_modes.Select(mode => mode.gameModeType);

    [Assets]
    public static IEnumerable<(string Path, Func<object> Make)> All() =>
        from world in Worlds.All
        where world.Id != WorldID.TutorialWorld
        from mode in s_modes
        from name in mode.listArenaPrefabNames
        let folder = GameModeFactory.ArenasFolder(mode.gameModeType)
        select ($"{folder}/{NameOf(world.Id, name)}", (Func<object>)(() => Make(Resources.Require<ArenaTemplate>($"{folder}/{name}"), world.Id)));

    /// <summary>Names within the mode's folder.</summary>
    public static List<string> Of(WorldID world, GameModeType gameMode) =>
        [.. s_modes.First(mode => mode.gameModeType == gameMode).listArenaPrefabNames.Select(name => NameOf(world, name))];

    private static string NameOf(WorldID world, string name) => $"{world}/{name}";

    private static ArenaTemplate Make(ArenaTemplate own, WorldID world) => new(own.ArenaID + world, root =>
    {
        root.Add<Disguise>(disguise => disguise.Land = WorldArenas.LandOf(world));
        own.BuildOn(root);
    })
    {
        gameModeStats = own.gameModeStats,
    };
}
