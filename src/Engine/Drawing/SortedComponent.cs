namespace Engine;

/// <summary>Has a place in the drawing order of the world: a sorting layer, and an order within it. Higher lies in front.</summary>
public abstract class SortedComponent : Component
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
}
