/*
 * Checks the coastline that HexMapIslandBackgroundFactory draws around the cells of an island.
 * Make builds an island from a seed and some positions and returns the finished spline; Clear is
 * called before an island is made again with the same factory.
 */
namespace Mirelo.Tests;

public class IslandOutlineTests : GameTest
{
    private readonly HexMapIslandBackgroundFactory m_factory = new(new HexMapSettings { cellSize = new Vector2(1.74f, 1.5f) });

    [Fact]
    public void OneCellHasSixCornersAroundIt()
    {
        var corners = Make(seed: 7, new GridPosition(2, 1)).Points.Select(point => point.Position).ToList();

        Assert.Equal(6, corners.Count);
        // Odd rows are shifted by half a cell, so the middle of (2, 1) lies at x = 2.5 * 1.74. The
        // corners lie 0.85 * 1.5 = 1.275 away from it.
        Assert.All(corners, corner => Assert.Equal(0.85f * 1.5f, Vector2.Distance(corner, new Vector2(2.5f * 1.74f, 1.5f)), 0.02f));
    }

    [Fact]
    public void TheSeedDecidesHowTheCoastLooks()
    {
        GridPosition[] cells = [new(0, 0), new(1, 0), new(0, 1), new(3, 0)];
        var first = Make(seed: 7, cells);
        m_factory.Clear();
        var again = Make(seed: 7, cells);
        m_factory.Clear();
        var other = Make(seed: 8, cells);

        Assert.Equal(first.Points, again.Points);
        // The lone cell at x = 3 has its middle at 5.22, far beyond the limit of 3.5 below, while
        // the coast around (1, 0) ends near 1.74 + 1.275 = 3.0.
        Assert.NotEqual(first.Points, other.Points);
        // The cell that lies apart isn't drawn.
        Assert.True(first.Points.Max(point => point.Position.X) < 3.5f);
    }

    private Spline Make(int seed, params GridPosition[] cells)
    {
        var island = new HexMapIslandConfig { id = "island", randomSeed = seed, cells = [.. cells.Select(position => new HexMapCellConfig { position = position })] };
        var top = new SceneObject("Top").Add<SplineShape>();
        m_factory.CreateIsland(island, top, null);
        return top.Spline!;
    }
}
