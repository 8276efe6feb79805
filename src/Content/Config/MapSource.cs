using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Content;

/// <summary>
/// The hex map, drawn as it lies: the first line of an island is its northernmost row. Odd rows stand half a cell
/// to the right. A cell of battles is the number of wins it takes, then what else it is:
/// d f a m the mode (drowning, faster, acid rain, fruits), + coins for it, * a chest for it.
/// A cell that only holds a prize: C coins, G gems, D magic dust, F S R P a chest (free, standard, rare, premium).
/// &lt; is where the bridge of the island before arrives, &gt; where the next one starts, @ where the game begins.
/// </summary>
internal static class MapSource
{
    /// <summary>The distance of two cells in a row and of two rows.</summary>
    public static readonly Vector2 CellSize = new(1.74f, 1.5f);

    private static readonly string[] s_guards = ["Crab", "Squid", "Shark", "Turtle", "Serpent"];
    private static readonly string[] s_decorations = ["Palm", "Rock", "Shell", "Boat", "Whale", "Flower"];

    private record Island(int Trophies, int X, int Y, string Cells);

    // The first bridge comes within the tutorial: three single wins lead to it, and a prize waits behind it.
    private static readonly Island[] s_islands =
    [
        new(0, 0, 0, """
            .   S   .   .
            .   2   2+  .
            .   C   3   1
            .   .   2   2+
            1@  1   1>  .
            """),
        new(30, 6, 0, """
            .   2   C   .
            1   2+  2   .
            1   3*  2   .
            1   2   1   2>
            C<  1   .   .
            """),
        new(180, 13, 0, """
            .   2   S   .
            .   2f  2   2+
            D   3*  2   .
            1<  2   1f  2>
            .   1+  .   .
            """),
        new(400, 20, 0, """
            .   1   2>  .
            .   2   2d  C
            2+  3*  2   .
            1<  2   2d  .
            .   1   F   .
            """),
        new(650, 20, 8, """
            .   2   G   .
            1>  2   2+  .
            .   3a* 2   2
            C   2   2a  .
            .   1<  2   .
            """),
        new(950, 13, 8, """
            .   R   2   .
            2>  2   2+  .
            2   3*  2m  1
            .   2   2m  1<
            .   C   2   .
            """),
        new(1300, 6, 8, """
            .   2   2+  .
            2>  3f* 2   D
            .   2   2f  2
            S   2+  2   1<
            .   2   .   .
            """),
        new(1700, -1, 8, """
            .   3   2>  .
            G   2   3d* .
            2+  2   2   2
            .   2d  2   1<
            .   2   C   .
            """),
        new(2150, -1, 16, """
            .   C   3   .
            2   3*  2+  2>
            .   3a  2   2
            R   2   2a  .
            .   .   1<  .
            """),
        new(2650, 6, 16, """
            .   3   3+  .
            D   4m* 2   3>
            2   3   3m  .
            2<  3   2   .
            .   2   S   .
            """),
        new(3200, 13, 16, """
            .   G   3+  .
            .   3   4d* 3>
            3   3f  3   .
            2<  3   3a  2
            .   C   2   .
            """),
        new(3800, 20, 16, """
            .   3>  D   .
            4*  3   3+  .
            3   4f* 3   R
            2<  3   3a  .
            .   3   2   .
            """),
        new(4500, 20, 24, """
            .   P   .   .
            .   6*  5a* .
            G   5f  5d* 4
            3+  4   4m  3
            .   3<  3   .
            """),
    ];

    public static string IslandId(int number) => $"island_{number:00}";

    public static void Fill(ConfigData config, RewardBook rewards)
    {
        var drawn = s_islands.Select((island, i) => new DrawnIsland(i + 1, island.X, island.Y, island.Cells)).ToList();
        config.hexMapCells = [.. drawn.SelectMany(island => island.Cells(rewards))];
        config.hexMapIslands = [.. drawn.Select(island => island.Row())];
        config.hexMapBridges = [.. drawn.Zip(drawn.Skip(1), Bridge)];
        config.hexMapVisuals = [.. drawn.SelectMany(Decorations)];
    }

    private static HexMapBridges Bridge(DrawnIsland from, DrawnIsland to) => new()
    {
        id = $"bridge_{from.Number:00}_{to.Number:00}",
        fromX = from.Exit.x,
        fromY = from.Exit.y,
        toX = to.Entry.x,
        toY = to.Entry.y,
        trophiesCost = s_islands[to.Number - 1].Trophies,
        guardId = s_guards[from.Number % s_guards.Length],
        guardScaleX = 1,
        guardScaleY = 1,
        trophiesOffsetY = -0.8f,
    };

    /// <summary>Things in the water, in a loose ring around the island.</summary>
    private static IEnumerable<HexMapVisuals> Decorations(DrawnIsland island)
    {
        const int count = 5;
        var random = new Random(island.Number);
        for (var i = 0; i < count; i++)
        {
            var angle = (i + random.NextSingle() * 0.5f) * MathF.Tau / count;
            var size = 0.8f + random.NextSingle() * 0.4f;
            yield return new HexMapVisuals
            {
                id = $"{IslandId(island.Number)}_{i + 1}",
                visualId = s_decorations[random.Next(s_decorations.Length)],
                x = MathF.Round(island.Centre.X + 5.2f * MathF.Cos(angle), 2),
                y = MathF.Round(island.Centre.Y + 5.2f * MathF.Sin(angle), 2),
                scaleX = MathF.Round(size, 2),
                scaleY = MathF.Round(size, 2),
            };
        }
    }
}
