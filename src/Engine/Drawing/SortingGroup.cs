namespace Engine;

/// <summary>Draws all renderers below its object as one thing, so that two creatures never mix their parts.</summary>
public sealed class SortingGroup : Component
{
    public string SortingLayer { get; set; } = "Default";

    public int Order { get; set; }
}
