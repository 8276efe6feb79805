/*
 * Makes a RasterSet when a key is first asked for and returns the same one until DropGone finds it
 * empty.
 */
namespace Engine;

/// <summary>Drawings kept under a key, one table for each type of key.</summary>
internal static class KeptDrawings<TKey> where TKey : notnull
{
    private static readonly Dictionary<TKey, RasterSet> s_sets = [];

    static KeptDrawings() => PictureStore.OnPagesGone(DropGone);

    public static RasterSet Of(in TKey key)
    {
        if (!s_sets.TryGetValue(key, out var set))
            s_sets[key] = set = new RasterSet();
        return set;
    }

    private static void DropGone()
    {
        foreach (var (key, set) in s_sets)
        {
            set.DropGone();
            // Dictionary allows Remove during its own foreach, so no second list is needed.
            if (set.IsEmpty)
                s_sets.Remove(key);
        }
    }
}
