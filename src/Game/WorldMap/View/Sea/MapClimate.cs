/*
 * Weighs each island's look by its distance from a point. The middles of the islands are worked
 * out once, at construction; SharesAt only measures and normalises.
 */
namespace Mirelo;

/// <summary>How much the worlds around a point make themselves felt there; all shares together are 1.</summary>
public sealed class MapClimate(HexMapSettings settings, HexMapVisualSettings looks)
{
    private readonly List<(Vector2 Place, IslandLook Look)> m_islands =
    [
        .. from island in HexMapRegistry.GetAllHexMapIslands()
           where island.cells.Count > 0
           let look = looks.GetIslandLook(HexMapProgress.GetIslandWorldId(island.id))
           where look != null
           select (island.cells.Aggregate(Vector2.Zero, (sum, cell) => sum + settings.GetCellWorldPosition(cell.position)) / island.cells.Count, look),
    ];

    private readonly List<(IslandLook Look, float Share)> m_shares = [];

    public List<(IslandLook Look, float Share)> SharesAt(Vector2 point)
    {
        // The same list is refilled and returned on each call, so a caller must not keep it.
        m_shares.Clear();
        var sum = 0f;
        foreach (var (place, look) in m_islands)
        {
            // The 0.5 keeps the share finite at the middle itself. Squared distances of 0.5 and
            // 1.5 give 1 and 0.125, hence shares of about 0.89 and 0.11.
            var share = MathF.Pow(0.5f + Vector2.DistanceSquared(place, point), -3);
            m_shares.Add((look, share));
            sum += share;
        }
        for (var i = 0; i < m_shares.Count; i++)
            m_shares[i] = m_shares[i] with { Share = m_shares[i].Share / sum };
        return m_shares;
    }
}
