namespace Mirelo;

public static class TransformExtensions
{
    /// <summary>Puts the objects of all components of a class, inactive ones too, into the comparer's order.</summary>
    public static void ReorderChildren<T>(this SceneObject target, Comparison<T> comparer) where T : Component
    {
        var components = target.GetAllInChildren<T>(includeInactive: true);
        components.Sort(comparer);
        for (var i = 0; i < components.Count; i++)
            components[i].Object.SiblingIndex = i;
    }
}
