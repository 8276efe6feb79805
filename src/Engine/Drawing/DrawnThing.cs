/*
 * Pairs a renderer with the ranks by which it is sorted among others. Refresh has to run before a
 * sort, since CompareTo reads only the ranks stored there. Group ranks are compared first, own
 * ranks only when those are equal.
 */
namespace Engine;

/// <summary>A renderer with its place in the drawing order, found anew each frame; a group's place comes before its own.</summary>
internal struct DrawnThing(Renderer renderer, long age) : IComparable<DrawnThing>
{
    public readonly Renderer Renderer = renderer;

    private readonly long m_age = age;
    private Rank m_own;
    private Rank m_group;
    private Scene? m_scene;
    private int m_hierarchyVersion;
    private SortingGroup? m_sortingGroup;

    public void Refresh()
    {
        var thing = Renderer.Object;
        // The search through the parents is repeated only when the scene or its hierarchy version
        // differs from last time.
        if (m_scene != thing.Scene || m_hierarchyVersion != thing.Scene.HierarchyVersion)
        {
            m_scene = thing.Scene;
            m_hierarchyVersion = thing.Scene.HierarchyVersion;
            m_sortingGroup = thing.GetInParents<SortingGroup>();
        }
        m_own = new Rank(Renderer.LayerRank, Renderer.Order, thing.Z, m_age);
        // Without a group its own rank stands in, so it is sorted against groups as wholes.
        m_group = m_sortingGroup == null
            ? m_own
            : new Rank(m_sortingGroup.LayerRank, m_sortingGroup.Order, m_sortingGroup.Object.Z, m_sortingGroup.Age);
    }

    public readonly int CompareTo(DrawnThing other)
    {
        var order = m_group.CompareTo(other.m_group);
        return order != 0 ? order : m_own.CompareTo(other.m_own);
    }

    private readonly record struct Rank(int Layer, int Order, float Z, long Age) : IComparable<Rank>
    {
        public int CompareTo(Rank other)
        {
            if (Layer != other.Layer)
                return Layer.CompareTo(other.Layer);
            if (Order != other.Order)
                return Order.CompareTo(other.Order);
            // The operands are swapped for Z: 5 comes before 2, and at equal Z the lower age comes
            // first.
            return Z != other.Z ? other.Z.CompareTo(Z) : Age.CompareTo(other.Age);
        }
    }
}
