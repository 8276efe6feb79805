/*
 * Works out the six positions around a cell by arithmetic alone; whether a cell exists there is
 * for the caller to check.
 */
namespace Mirelo;

public static class HexMapUtility
{
    /// <summary>Writes the six neighbours into an array of six, which the caller keeps for many calls.</summary>
    public static void GetAdjacentCellsNoAlloc(GridPosition position, GridPosition[] neighbours)
    {
        var (x, y) = position;
        // The second column touched in the rows above and below: for (2, 2) it is 1, for (2, 3) it
        // is 3. Comparing with 0 also suits negative rows, where an odd y gives -1.
        var slanted = y % 2 == 0 ? x - 1 : x + 1;
        neighbours[0] = new GridPosition(x - 1, y);
        neighbours[1] = new GridPosition(x + 1, y);
        neighbours[2] = new GridPosition(x, y - 1);
        neighbours[3] = new GridPosition(x, y + 1);
        neighbours[4] = new GridPosition(slanted, y - 1);
        neighbours[5] = new GridPosition(slanted, y + 1);
    }

    public static GridPosition[] GetAdjacentCells(GridPosition position)
    {
        var neighbours = new GridPosition[6];
        GetAdjacentCellsNoAlloc(position, neighbours);
        return neighbours;
    }
}
