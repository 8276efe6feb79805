/*
 * Turns the list of worlds into the database of the trophy road. Make walks through Worlds.All in
 * order and gives MakeWorld a number counted from 1 and a length, from which color, name id and
 * milestones follow.
 */
namespace Mirelo.Content;

/// <summary>The worlds one after another, each a little longer than the one before.</summary>
internal static class TrophyRoad
{
    /// <summary>The first ends with the trophies of the tutorial, which then shows the second.</summary>
    private static readonly int[] s_lengths = [40, 170, 250, 350, 500, 650, 800, 1000, 1250, 1500, 1800, 2200, 2600, 3000];

    /// <summary>
    /// Picked by number modulo 7. As numbers start at 1, the first world is Gold, and Leaf comes
    /// with the seventh.
    /// </summary>
    private static readonly Candy[] s_colors = [Candy.Leaf, Candy.Gold, Candy.Sky, Candy.Pink, Candy.Mint, Candy.Grape, Candy.Berry];

    [Asset("Settings/Worlds/WorldsDatabase")]
    public static WorldsDatabase Make() => new()
    {
        allWorlds = [.. Worlds.All.Select((world, i) => MakeWorld(world, number: i + 1, s_lengths[i]))],
    };

    /// <summary>
    /// Milestones count from the world's own start, with whole divisions. A length of 170 gives 170
    /// soft coins at 85 trophies and 5 + 3 = 8 hard ones at 170.
    /// </summary>
    private static WorldSettings MakeWorld(Worlds.World world, int number, int length) => new()
    {
        worldID = world.Id,
        analyticsName = world.Id.ToString().ToLowerInvariant(),
        stageIcon = new Template($"Icon of {world.Id}", root =>
        {
            root.Add<UiRect>().Stretch();
            root.AddImage($"Pictures/Worlds/{world.Id}").Fill();
        }),
        chunkColor = s_colors[number % s_colors.Length].Full,
        stageNameStrId = $"MRL_STR_WORLD_NAME_{number:00}",
        trophiesToComplete = length,
        earnings = [.. world.Coins.Select(coins => new EarningsPerRank { softCurrency = coins })],
        enemiesPool = [.. world.Enemies],
        m_arenasResourcesPath = "Arenas/",
        m_arenaNames = WorldArenas.Of(world.Id),
        trophyRoadMilestones =
        [
            new TrophyRoadMilestone { trophiesToUnlock = length / 2, currencyType = CurrencyType.Soft, amount = length },
            new TrophyRoadMilestone { trophiesToUnlock = length, currencyType = CurrencyType.Hard, amount = 5 + length / 50 },
        ],
    };
}
