namespace Engine;

/// <summary>
/// Draws all renderers below its object as one thing, so that two creatures never mix their parts. The renderers' own layers
/// and orders then only count among themselves.
/// </summary>
public sealed class SortingGroup : Component
{
    private string m_sortingLayer = "Default";

    public string SortingLayer
    {
        get => m_sortingLayer;
        set
        {
            m_sortingLayer = value;
            LayerRank = SortingLayers.RankOf(value);
        }
    }

    public int Order { get; set; }

    internal int LayerRank { get; private set; } = SortingLayers.RankOf("Default");

    internal long Age { get; } = WorldPicture.NextAge();
}
