namespace Mirelo;

/// <summary>Filled once and drawn from often: each value comes up in proportion to its weight.</summary>
public class WeightedRandomBag<T>
{
    private const double SmallestWeight = 0.0001;

    private readonly List<Entry> m_entries = [];
    private double m_accumulatedWeight;

    /// <summary>Weights below 0.0001 are dropped.</summary>
    public void Add(T value, double weight)
    {
        if (weight < SmallestWeight)
            return;
        m_accumulatedWeight += weight;
        m_entries.Add(new Entry(m_accumulatedWeight, value));
    }

    /// <summary>The bag stays as it is. An empty one gives the default value.</summary>
    public T? GetRandom()
    {
        var threshold = m_accumulatedWeight * Rng.Value;
        foreach (var entry in m_entries)
            if (entry.accumulatedWeight >= threshold)
                return entry.value;
        return default;
    }

    private readonly record struct Entry(double accumulatedWeight, T value);
}
