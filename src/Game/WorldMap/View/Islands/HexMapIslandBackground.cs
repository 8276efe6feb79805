namespace Mirelo;

/// <summary>The land of one island, made for its cells. Pooled views are made anew only for another island.</summary>
public class HexMapIslandBackground : Component
{
    public SplineShape m_shapeControllerTop = null!;

    /// <summary>A rim below the top, a little less even.</summary>
    public SplineShape? m_shapeControllerBottom;

    /// <summary>Gives the land the look of its world.</summary>
    public HexMapIslandScenery? m_scenery;

    private HexMapIslandConfig? m_island;
    private string? m_currentVisualsIslandId;
    private HexMapIslandBackgroundFactory? m_hexMapIslandBackgroundFactory;

    public void SetIsland(HexMapIslandConfig? island, HexMapIslandBackgroundFactory factory)
    {
        m_island = island;
        m_hexMapIslandBackgroundFactory = factory;
        if (island == null)
            m_currentVisualsIslandId = null;
    }

    public void RecreateIslandVisuals()
    {
        if (m_island == null)
        {
            Log.Error("[HexMapIslandBackground] RecreateIslandVisuals: Island is not set!");
            return;
        }
        if (m_island.id == m_currentVisualsIslandId)
            return;
        m_currentVisualsIslandId = m_island.id;
        m_hexMapIslandBackgroundFactory!.CreateIsland(m_island, m_shapeControllerTop, m_shapeControllerBottom);
        m_scenery?.Show(m_island, m_shapeControllerTop.Spline!, m_shapeControllerBottom?.Spline);
    }

    /// <summary>The shapes keep their last outline until they get another.</summary>
    public void Clear()
    {
        m_island = null;
        m_currentVisualsIslandId = null;
        m_hexMapIslandBackgroundFactory = null;
    }

    protected override void OnStart()
    {
        if (m_island != null)
            RecreateIslandVisuals();
    }
}
