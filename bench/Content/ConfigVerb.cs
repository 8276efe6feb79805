/*
 * Builds the configuration from its source, checks it and prints tables to judge the economy by.
 * If FindFaults reports anything, Run prints the faults, sets exit code 1 and neither writes the
 * file nor prints a table. Otherwise it writes the file if asked, and goes on to the table sizes,
 * the cost of Gub levels and the islands of the map.
 */
using Mirelo.Content;
using QModules.GameConfiguration.ConfigLoader;
using QModules.Localization;

namespace Mirelo.Bench;

/// <summary>Checks what src/Content/Config says, and shows the tables' sizes and the curves of the economy.</summary>
internal static class ConfigVerb
{
    // What a won match brings on the way: coins of the world, trophies, and what chests and missions add to them.
    private const int CoinsOfChestsAndMissions = 40;
    private const int ShardsOfAMatch = 3;
    private const int TrophiesOfAWin = 25;

    [Verb("config", "checks the built-in configuration and prints its curves; --write makes the file the game reads")]
    public static void Run(string[] args)
    {
        var config = GameConfigSource.Build();
        // A text counts as missing if its translation is the identifier itself.
        var faults = GameConfigValidator.FindFaults(config, id => Localization.GetTranslation(id) != id);
        foreach (var fault in faults)
            Console.WriteLine("! " + fault);
        if (faults.Count > 0)
        {
            Environment.ExitCode = 1;
            return;
        }

        if (args.Contains("--write"))
        {
            File.WriteAllText(GameConfigFile.Path, GameConfigFile.Write(config));
            Console.WriteLine($"{GameConfigFile.Path} is written");
        }
        PrintTables(config);
        PrintLevels(config);
        PrintMap(config);
    }

    private static void PrintTables(ConfigData config)
    {
        foreach (var tables in GameConfigFile.Tables().Chunk(4))
            Console.WriteLine(string.Concat(tables.Select(table => $"{table.Name,-33}{((Array)table.GetValue(config)!).Length,4}   ")));
    }

    private static void PrintLevels(ConfigData config)
    {
        foreach (var rarity in Enum.GetNames<GubRarity>())
        {
            // The first Gub of a rarity stands for all of them, so differences within a rarity
            // don't show.
            var gub = config.gubs.First(row => row.rarity == rarity);
            Console.WriteLine($"\n{rarity} ({gub.id})\nlevel    coins   shards  wins to be allowed  matches to afford  together");
            var together = 0;
            for (var level = 1; level <= gub.maxLevel; level++)
            {
                var row = config.GetGubsLevels(gub.id + level)!;
                // Level 1 takes the world at index 1, and levels beyond the last world stay with
                // the last one.
                var coinsOfAMatch = Worlds.All[Math.Min(level, Worlds.All.Count - 1)].Coins[0] + CoinsOfChestsAndMissions;
                // The same matches bring coins and shards, so the slower of the two decides. With
                // 900 coins at 90 a match and 60 shards at 3 a match this is max(10, 20) = 20.
                // Both divisions round down.
                var matches = Math.Max(row.upgradeCost / coinsOfAMatch, row.shardsRequired / ShardsOfAMatch);
                together += matches;
                // Level 2 reads the first mastery entry and level 1 needs none, so the list must
                // hold maxLevel - 1 entries. An entry of 50 trophies makes 50 / 25 = 2 wins.
                Console.WriteLine($"{level,5}{row.upgradeCost,9}{row.shardsRequired,9}{(level == 1 ? 0 : gub.masteryLevels[level - 2]) / TrophiesOfAWin,20}{matches,19}{together,10}");
            }
        }
    }

    private static void PrintMap(ConfigData config)
    {
        Console.WriteLine("\nisland      cells   wins  prizes  wins so far  trophies by then  bridge asks");
        var wins = 0;
        foreach (var island in config.hexMapIslands)
        {
            var cells = config.hexMapCells.Where(cell => cell.islandId == island.id).ToList();
            var own = cells.Sum(cell => cell.battlesToComplete);
            wins += own;
            // A bridge is tied to its island by the last two characters of the island's id, so the
            // ids must keep that form. Without a match the column stays blank.
            var bridge = config.hexMapBridges.FirstOrDefault(row => row.id.StartsWith($"bridge_{island.id[^2..]}"));
            Console.WriteLine($"{island.id}{cells.Count,8}{own,7}{cells.Count(cell => cell.rewardId != ""),8}{wins,13}{wins * TrophiesOfAWin,18}{bridge?.trophiesCost,13}");
        }
        Console.WriteLine($"\n{config.hexMapCells.Length} cells on {config.hexMapIslands.Length} islands");
    }
}
