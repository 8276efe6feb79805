/*
 * Finds the records by linear search, cells by position, islands by id and bridges by their two
 * ends. The Get methods add a missing record to the saved lists and return that same object, so
 * what a caller changes in it becomes part of the progress, though nothing here saves it. The
 * TryFind methods and private finders suit questions that should leave no record behind.
 */
namespace Mirelo;

// The saved records of single cells, bridges and islands. Get makes a missing one, TryFind never does.
public static partial class HexMapProgress
{
    /// <summary>
    /// May add to Record.cells, so it must not be called while that list is being enumerated.
    /// </summary>
    public static HexMapCellProgressData GetCellData(GridPosition position)
    {
        if (FindCellData(position) is { } data)
            return data;
        // A position that is no longer on the map gets a record as well, but a closed one.
        data = new HexMapCellProgressData
        {
            position = position,
            isAvailable = HexMapRegistry.FindHexMapCell(position) is { availableFromStart: true },
        };
        Record.cells.Add(data);
        return data;
    }

    public static bool TryFindCellProgressData(GridPosition position, [NotNullWhen(true)] out HexMapCellProgressData? data) =>
        (data = FindCellData(position)) != null;

    /// <summary>In either direction.</summary>
    public static HexMapBridgeProgressData GetBridgeData(GridPosition from, GridPosition to)
    {
        if (FindBridgeData(from, to) is { } data)
            return data;
        // Keeps the direction of the first request; a later one with the ends swapped finds this
        // same record.
        data = new HexMapBridgeProgressData { from = from, to = to };
        Record.bridges.Add(data);
        return data;
    }

    public static bool TryFindBridgeProgressData(GridPosition from, GridPosition to, [NotNullWhen(true)] out HexMapBridgeProgressData? data) =>
        (data = FindBridgeData(from, to)) != null;

    public static bool TryFindBridgeProgressData(HexMapBridgeConfig bridge, [NotNullWhen(true)] out HexMapBridgeProgressData? data) =>
        TryFindBridgeProgressData(bridge.positionFrom, bridge.positionTo, out data);

    public static HexMapIslandProgressData GetIslandData(string islandId)
    {
        if (TryFindIslandProgressData(islandId, out var data))
            return data;
        data = new HexMapIslandProgressData { id = islandId };
        // The list can't be null here, because TryFindIslandProgressData has just created it if
        // needed.
        Record.islands!.Add(data);
        return data;
    }

    /// <summary>
    /// Creates the list when it is null, but adds no island to it.
    /// </summary>
    public static bool TryFindIslandProgressData(string islandId, [NotNullWhen(true)] out HexMapIslandProgressData? data) =>
        (data = (Record.islands ??= []).Find(island => island.id == islandId)) != null;

    private static HexMapCellProgressData? FindCellData(GridPosition position) => Record.cells.Find(cell => cell.position == position);

    /// <summary>
    /// A bridge stored as A to B matches both (A, B) and (B, A), so two cells share one record.
    /// </summary>
    private static HexMapBridgeProgressData? FindBridgeData(GridPosition from, GridPosition to) =>
        Record.bridges.Find(bridge => (bridge.from, bridge.to) == (from, to) || (bridge.to, bridge.from) == (from, to));
}
