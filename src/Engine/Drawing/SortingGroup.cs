namespace Engine;

/// <summary>
/// Draws all renderers below its object as one thing, so that two creatures never mix their parts. The renderers' own layers
/// and orders then only count among themselves.
/// </summary>
public sealed class SortingGroup : SortedComponent
{
    internal long Age { get; } = WorldPicture.NextAge();
}
