using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Content;

/// <summary>Reads an island of <see cref="MapSource"/> and makes its rows. Battles grow harder with the way from the entry.</summary>
internal class DrawnIsland
{
    /// <summary>Each loss takes some of the player's rating but none of the cell's: from higher up there would be no way back.</summary>
    private const int HardestStep = 30;

    private readonly Dictionary<GridPosition, string> m_cells = [];
    private readonly Dictionary<GridPosition, int> m_steps;
    private readonly GubRaceID m_gub;

    public DrawnIsland(int number, int left, int bottom, string drawing, GubRaceID gub)
    {
        (Number, m_gub) = (number, gub);
        var rows = drawing.Split('\n', StringSplitOptions.TrimEntries);
        for (var row = 0; row < rows.Length; row++)
        {
            var signs = rows[row].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var column = 0; column < signs.Length; column++)
            {
                if (signs[column] != ".")
                    m_cells[new GridPosition(left + column, bottom + rows.Length - 1 - row)] = signs[column];
            }
        }
        Entry = Find('<', '@');
        Exit = Find('>', '>');
        m_steps = CountSteps();
    }

    public int Number { get; }
    public GridPosition Entry { get; }
    public GridPosition Exit { get; }

    public WorldID World => WorldID.TutorialWorld + Number;

    public HexMapIslands Row() => new()
    {
        id = MapSource.IslandId(Number),
        randomSeed = 100 + Number,
        // Measured: a new player wins more than 8 of 10 battles below the first limit, 6 at the second, less than half above the third.
        easyDelta = -175,
        mediumDelta = 0,
        hardDelta = 175,
        veryHardDelta = 300,
        worldId = World.ToString(),
    };

    public IEnumerable<HexMapCells> Cells(RewardBook rewards) =>
        m_cells.OrderByDescending(cell => cell.Value.Contains('@')).Select(cell => Cell(cell.Key, cell.Value, rewards));

    private HexMapCells Cell(GridPosition position, string sign, RewardBook rewards)
    {
        var isBattle = char.IsDigit(sign[0]);
        var row = new HexMapCells
        {
            id = $"{position.x}_{position.y}",
            x = position.x,
            y = position.y,
            islandId = MapSource.IslandId(Number),
            availableFromStart = sign.Contains('@'),
            contentType = (isBattle ? HexMapCellContentType.Battle : HexMapCellContentType.Reward).ToString(),
            rewardId = Prize(sign, rewards),
        };
        if (!isBattle)
            return row;
        row.worldId = World.ToString();
        row.gameMode = Mode(sign).ToString();
        row.arenasOverride = MapSource.ArenasId(World, Mode(sign));
        row.battlesToComplete = sign[0] - '0';
        row.mmrDelta = Difficulty(position, sign);
        return row;
    }

    /// <summary>
    /// In points above the player's rating when the cell opened, where it stays: a player who loses trains and comes back. On the first
    /// two islands even one who casts late and at the wrong moment wins most battles; from the fourth on they are nearly even, so that nobody
    /// wins or loses for long. A chest is worth a little more.
    /// </summary>
    private int Difficulty(GridPosition position, string sign)
    {
        // Rated when the player has no more than an untrained Origin: from further down no Origin would be weak enough to play there.
        if (sign.Contains('@'))
            return -30;
        var steps = m_steps.GetValueOrDefault(position);
        return (Number < 4 ? 75 * Number - 355 + 15 * steps : Math.Min(HardestStep, 10 * steps)) + (sign.Contains('*') ? 20 : 0);
    }

    private static GameModeType Mode(string sign) => sign.FirstOrDefault(char.IsAsciiLetterLower) switch
    {
        'd' => GameModeType.Drowning,
        'f' => GameModeType.Faster,
        'a' => GameModeType.AcidRain,
        'm' => GameModeType.Macedonia,
        _ => GameModeType.Classic,
    };

    private string Prize(string sign, RewardBook rewards)
    {
        if (sign.Contains('+'))
            return rewards.Coins(50 + 25 * Number);
        if (sign.Contains('*'))
            return rewards.Chest(Number < 6 ? "Standard" : Number < 12 ? "Rare" : "Premium");
        if (sign.Contains('\''))
            return rewards.Chest("Standard");
        if (sign.Contains('^'))
            return rewards.Chest("ArtefactsSmall");
        return sign[0] switch
        {
            'C' => rewards.Coins(100 + 50 * Number),
            'G' => rewards.Gems(20 + 5 * Number),
            'A' => rewards.Chest("ArtefactsSmall"),
            'S' => rewards.Chest("Standard"),
            'R' => rewards.Chest("Rare"),
            'P' => rewards.Chest("Premium"),
            'N' => rewards.Gub(m_gub),
            _ => "",
        };
    }

    private GridPosition Find(char sign, char orElse) =>
        m_cells.FirstOrDefault(cell => cell.Value.Contains(sign) || cell.Value.Contains(orElse)).Key;

    private Dictionary<GridPosition, int> CountSteps()
    {
        var steps = new Dictionary<GridPosition, int> { [Entry] = 0 };
        var open = new Queue<GridPosition>([Entry]);
        while (open.TryDequeue(out var cell))
        {
            foreach (var next in HexMapUtility.GetAdjacentCells(cell).Where(next => m_cells.ContainsKey(next) && steps.TryAdd(next, steps[cell] + 1)))
                open.Enqueue(next);
        }
        return steps;
    }
}
