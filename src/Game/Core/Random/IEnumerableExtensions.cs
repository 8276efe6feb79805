namespace Mirelo;

/// <summary>Shuffles and picks with the game's shared random numbers, and extremes that answer for an empty sequence too.</summary>
public static class IEnumerableExtensions
{
    /// <summary>The elements in random order, drawn as they are asked for. The source stays as it is.</summary>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        return ShuffleLazily(source.ToList());
    }

    /// <summary>The same, but permutes the given list itself on the way.</summary>
    public static IEnumerable<T> ShuffleModifying<T>(this IList<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        return ShuffleLazily(source);
    }

    /// <summary>The earliest of those with the largest key; the default value when there is none.</summary>
    public static T? MaxBy<T, R>(this IEnumerable<T> source, Func<T, R> evaluate) =>
        Extreme(source, evaluate, 1);

    /// <summary>The earliest of those with the smallest key; the default value when there is none.</summary>
    public static T? MinBy<T, R>(this IEnumerable<T> source, Func<T, R> evaluate) =>
        Extreme(source, evaluate, -1);

    public static T? TakeRandom<T>(this IReadOnlyList<T> source) =>
        source.Count == 0 ? default : source[Rng.Range(0, source.Count)];

    public static string Print<T>(this IEnumerable<T>? collection) =>
        collection == null ? "null" : $"[{string.Join(", ", collection)}]";

    private static IEnumerable<T> ShuffleLazily<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = Rng.Range(0, i + 1);
            var drawn = list[j];
            yield return drawn;
            list[j] = list[i];
            list[i] = drawn;
        }
        if (list.Count > 0)
            yield return list[0];
    }

    private static T? Extreme<T, R>(IEnumerable<T> source, Func<T, R> evaluate, int sign)
    {
        var best = default(T);
        var bestKey = default(R);
        var found = false;
        foreach (var element in source)
        {
            var key = evaluate(element);
            if (found && Comparer<R>.Default.Compare(key, bestKey) * sign <= 0)
                continue;
            (best, bestKey, found) = (element, key, true);
        }
        return best;
    }
}
