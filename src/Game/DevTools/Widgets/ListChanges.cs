namespace Mirelo;

internal static class ListChanges
{
    /// <summary>Whether a list holds other elements, or another order of them, than the copy made of it; never without a copy.</summary>
    public static bool HasChangedSince<T>(this IList<T> list, List<T>? copy)
    {
        if (copy == null)
            return false;
        if (copy.Count != list.Count)
            return true;
        for (var i = 0; i < copy.Count; i++)
            if (!Equals(copy[i], list[i]))
                return true;
        return false;
    }
}
