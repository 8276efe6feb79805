namespace Engine;

/// <summary>Sets the size or place of rectangles from others: layout groups, labels that fit their text.</summary>
internal interface ILayout
{
    /// <summary>Does its work if something has changed; tells whether it had to.</summary>
    bool Arrange();
}

/// <summary>
/// Runs all layouts. It happens by itself before every drawing; call <see cref="Rebuild"/> to read final sizes earlier.
/// </summary>
public static class Layout
{
    // Sizes go up the tree and down again, so what depends on both settles in the second or third round.
    private const int Rounds = 3;

    /// <summary>Arranges an object and all below it now.</summary>
    public static void Rebuild(SceneObject root)
    {
        for (var round = 0; round < Rounds; round++)
            if (!Arrange(root))
                return;
    }

    internal static bool Arrange(SceneObject thing)
    {
        if (!thing.ActiveSelf || thing.IsDoomed)
            return false;
        var changed = false;
        var children = thing.Children;
        for (var i = 0; i < children.Count; i++)
            changed |= Arrange(children[i]);
        var components = thing.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ILayout layout && components[i].IsActiveAndEnabled)
                changed |= layout.Arrange();
        return changed;
    }
}
