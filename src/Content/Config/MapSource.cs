using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Content;

/// <summary>
/// The hex map, drawn as it lies: the first line of an island is its northernmost row. Odd rows stand half a cell
/// to the right. A cell of battles is the number of wins it takes, then what else it is:
/// d f a m the mode (drowning, faster, acid rain, fruits), + coins for it, * a chest for it, ' a small one, ^ a small one of artefacts.
/// A cell that only holds a prize: C coins, G gems, S R P a chest (standard, rare, premium), A one of artefacts, N the island's own Gub.
/// &lt; is where the bridge of the island before arrives, &gt; where the next one starts, @ where the game begins.
/// </summary>
internal static class MapSource
{
    private const string Guard = "Guard";
    private static readonly string[] s_decorations = ["Rock", "Boat", "Fish", "Buoy", "Whale", "Rock", "Turtle", "Bottle", "Fish"];

    /// <summary>What the bridge to it asks for, where its south-western corner lies (y has to be even), its cells, and the Gub that can be won there.</summary>
    private record Island(int Trophies, int X, int Y, string Cells, GubRaceID Gub = GubRaceID.Undefined);

    // The first bridge comes within the tutorial: whoever has won one of its battles can open it, and a prize waits behind it.
    private static readonly Island[] s_islands =
    [
        new(0, 0, 0, """
            .   S   .   .
            .   2   2+  .
            .   C   3   1
            .   .   1   2+
            1   1   1@> .
            """),
        new(30, 6, 0, """
            .   2   S   .
            1   2'  2   .
            1   3*  2   .
            1   2   1'  2>
            C<  1'  .   .
            """),
        new(180, 13, 2, """
            .   2   N   .
            .   2f  2   2+
            A   3*  2   .
            1<  2   1f  2>
            .   1'  .   .
            """, GubRaceID.Frozen),
        new(400, 20, 0, """
            .   1   2>  .
            .   2   2d  N
            2+  3*  2   .
            1<  2'  2d  .
            .   1   A   .
            """, GubRaceID.Frog),
        new(650, 22, 8, """
            .   2   G   .
            1>  2   2+  .
            .   3a* 2   2'
            N   2   2a^ .
            .   1<  2   .
            """, GubRaceID.Carnivorous),
        new(920, 15, 10, """
            .   R   2   .
            2>  2   2+  .
            2   3*  2m' 1
            .   2   2m  1<
            .   N   2   .
            """, GubRaceID.Poisonous),
        new(1220, 8, 10, """
            .   2   2+  .
            2>  3f* 2   A
            .   2   2f  2
            N   2'  2   1<
            .   2   .   .
            """, GubRaceID.Smog),
        new(1550, 1, 10, """
            .   3   2>  .
            G   2   3d* .
            2+  2   2'  2^
            .   2d  2   1<
            .   2   N   .
            """, GubRaceID.Virus),
        new(1900, -1, 18, """
            .   N   3   .
            2   3*  2+  2>
            .   3a  2'  2
            R   2   2a  .
            .   .   1<  .
            """, GubRaceID.Glutton),
        new(2300, 6, 18, """
            .   2   3+  .
            A   3m* 2   3>
            2   2   3m^ .
            2<  2   2   .
            .   2   N   .
            """, GubRaceID.Spike),
        new(2750, 13, 20, """
            .   G   3+  .
            .   2   3d* 3>
            2   3f' 3   .
            2<  2   3a  2
            .   N   2   .
            """, GubRaceID.Ghost),
        new(3250, 20, 18, """
            .   3>  A   .
            3*  2   3+  .
            3<  3f* 2   N
            2^  2   3a  .
            .   3   2   .
            """, GubRaceID.Bee),
        new(3800, 20, 26, """
            .   N   .   .
            .   4*  4a* .
            G   3f' 4d* 3'
            3+  2^  3m  3
            .   3<  3   .
            """, GubRaceID.Flame),
    ];

    public static string IslandId(int number) => $"island_{number:00}";

    public static void Fill(ConfigData config, RewardBook rewards)
    {
        var drawn = s_islands.Select((island, i) => new DrawnIsland(i + 1, island.X, island.Y, island.Cells, island.Gub)).ToList();
        config.hexMapCells = [.. drawn.SelectMany(island => island.Cells(rewards))];
        config.hexMapIslands = [.. drawn.Select(island => island.Row())];
        config.hexMapBridges = [.. drawn.Zip(drawn.Skip(1), Bridge)];
        config.hexMapVisuals = [.. Decorations(config)];
        config.hexMapWorlds = [.. drawn.SelectMany(island => ArenasOfLands.Modes.Select(mode => new HexMapWorlds
        {
            id = ArenasId(island.World, mode),
            arenasPool = ArenasOfLands.Of(island.World, mode),
        }))];
    }

    /// <summary>The arenas of a mode in the looks of a world. The classic mode has arenas of its own in each.</summary>
    public static string ArenasId(WorldID world, GameModeType mode) => mode == GameModeType.Classic ? "" : $"{mode}_{world}";

    private static HexMapBridges Bridge(DrawnIsland from, DrawnIsland to) => new()
    {
        id = $"bridge_{from.Number:00}_{to.Number:00}",
        fromX = from.Exit.x,
        fromY = from.Exit.y,
        toX = to.Entry.x,
        toY = to.Entry.y,
        trophiesCost = s_islands[to.Number - 1].Trophies,
        guardId = Guard,
        guardScaleX = 1,
        guardScaleY = 1,
        trophiesOffsetY = -0.8f,
    };

    /// <summary>Things in the open water, scattered so that none comes near a cell, a bridge or another.</summary>
    private static List<HexMapVisuals> Decorations(ConfigData config)
    {
        var taken = config.hexMapCells.Select(cell => PlaceOf(cell.x, cell.y)).ToList();
        taken.AddRange(config.hexMapBridges.SelectMany(bridge => Enumerable.Range(1, 9).Select(i =>
            Vector2.Lerp(PlaceOf(bridge.fromX, bridge.fromY), PlaceOf(bridge.toX, bridge.toY), i / 10f))));
        var (from, to) = (taken.Aggregate(Vector2.Min) - new Vector2(3), taken.Aggregate(Vector2.Max) + new Vector2(3));

        var random = new SteadyRandom(1);
        var decorations = new List<HexMapVisuals>();
        for (var i = 0; i < 3000 && decorations.Count < 80; i++)
        {
            var place = from + (to - from) * new Vector2(random.NextSingle(), random.NextSingle());
            if (taken.Any(other => Vector2.Distance(place, other) < 3.1f))
                continue;
            taken.Add(place);
            var size = MathF.Round(0.8f + random.NextSingle() * 0.4f, 2);
            decorations.Add(new HexMapVisuals
            {
                id = $"decoration_{decorations.Count + 1:00}",
                visualId = s_decorations[decorations.Count % s_decorations.Length],
                x = MathF.Round(place.X, 2),
                y = MathF.Round(place.Y, 2),
                scaleX = size,
                scaleY = size,
            });
        }
        return decorations;
    }

    private static Vector2 PlaceOf(int x, int y) => MapLayout.Make().GetCellWorldPosition(new GridPosition(x, y));
}
