/*
 * Offers one arena template for each pairing of a land with a ground shape and tells which of them
 * a world uses. Choose is the one table behind it all: All turns it into asset paths with
 * factories, Of into names and LandOf into the land alone. Paths and names both come from NameOf,
 * so a name from Of with the folder before it is a path that All has given out.
 */
namespace Mirelo.Content;

/// <summary>The arenas of each world of the map: the shapes of its grounds, all in the looks of its land.</summary>
internal static class WorldArenas
{
    private const string Folder = "Arenas/";

    /// <summary>
    /// Distinct is needed because worlds without a row of their own get Meadow with Valley, which
    /// LevelOne has too, and a path may come only once. It works on the shapes since delegates of
    /// the same static method are equal. The factories build nothing until they are called.
    /// </summary>
    [Assets]
    public static IEnumerable<(string Path, Func<object> Make)> All() =>
        Enum.GetValues<WorldID>().Select(Choose).SelectMany(choice => choice.Shapes.Select(shape => (choice.Land, Shape: shape))).Distinct()
            .Select(arena => (Folder + NameOf(arena.Land, arena.Shape), (Func<object>)(() => Make(arena.Land, arena.Shape))));

    /// <summary>Names below <see cref="Folder"/>.</summary>
    public static List<string> Of(WorldID world)
    {
        var (land, shapes) = Choose(world);
        return [.. shapes.Select(shape => NameOf(land, shape))];
    }

    public static Landscape LandOf(WorldID world) => Choose(world).Land;

    /// <summary>
    /// Make also reads this table backwards, from land to world, to find the weather. So a land
    /// given to a second world shares its arenas and its weather.
    /// </summary>
    private static (Landscape Land, Func<ArenaBuilder, ArenaBuilder>[] Shapes) Choose(WorldID world) => world switch
    {
        WorldID.LevelOne => (Landscape.Meadow, [GentleArenas.Valley, GentleArenas.Burrow]),
        WorldID.LevelTwo => (Landscape.Canyon, [RockyArenas.Terraces, RockyArenas.Tower, RockyArenas.Gorge]),
        WorldID.LevelThree => (Landscape.Frost, [IcyArenas.Slope, IcyArenas.Halfpipe, IcyArenas.Peaks]),
        WorldID.LevelFour => (Landscape.Candy, [GentleArenas.Valley, RockyArenas.Terraces, GentleArenas.Islands]),
        WorldID.LevelFive => (Landscape.Bay, [GentleArenas.Islands, GentleArenas.Burrow, RockyArenas.Tower]),
        WorldID.LevelSix => (Landscape.Marsh, [GentleArenas.Burrow, RockyArenas.Gorge, GentleArenas.Valley]),
        WorldID.LevelSeven => (Landscape.Ember, [RockyArenas.Tower, RockyArenas.Gorge, RockyArenas.Terraces]),
        WorldID.LevelEight => (Landscape.Moon, [GentleArenas.Burrow, GentleArenas.Islands, GentleArenas.Valley]),
        WorldID.LevelNine => (Landscape.Cloud, [GentleArenas.Islands, RockyArenas.Terraces, RockyArenas.Tower]),
        WorldID.LevelTen => (Landscape.Crystal, [RockyArenas.Gorge, GentleArenas.Burrow, RockyArenas.Tower]),
        WorldID.LevelEleven => (Landscape.Temple, [RockyArenas.Terraces, GentleArenas.Valley, RockyArenas.Gorge]),
        WorldID.LevelTwelve => (Landscape.Star, [GentleArenas.Islands, RockyArenas.Gorge, RockyArenas.Terraces]),
        WorldID.LevelThirteen => (Landscape.Gold, [RockyArenas.Tower, GentleArenas.Islands, GentleArenas.Burrow, RockyArenas.Terraces]),
        _ => (Landscape.Meadow, [GentleArenas.Valley]),
    };

    /// <summary>
    /// Shapes must be named methods, for the method's name becomes part of the path. The class is
    /// left out, so two shapes of one land may not share a method name, even from different
    /// classes.
    /// </summary>
    private static string NameOf(Landscape land, Func<ArenaBuilder, ArenaBuilder> shape) => $"{land.Name}/{shape.Method.Name}";

    private static ArenaTemplate Make(Landscape land, Func<ArenaBuilder, ArenaBuilder> shape) => new(land.Name + shape.Method.Name, root =>
    {
        // The returned builder is dropped; what counts is what the shape hangs under the root.
        shape(new ArenaBuilder(root, land));
        // The first look whose world has this land gives the weather. No such look, or one without
        // weather, leaves the arena without.
        if (MapLands.All.Find(look => Choose(look.worldId).Land == land)?.weather is { } weather)
            Weather.Add(root, weather);
    });
}
