namespace Mirelo;

/// <summary>
/// Effects that each last a while, combined into one total. Every application is an entry with its own countdown, so a
/// spell cast twice holds until the longer one is over. The owner calls <see cref="Update"/> once a frame.
/// </summary>
public class DistributedTimedEffectsList<T, F>(F initialValue)
{
    private const float ShortestDuration = 1e-7f;

    private readonly F m_initialValue = initialValue;
    private readonly List<Entry> m_entries = [];
    private AggregateFunction? m_aggregateFunction;
    private bool m_cached;
    private F m_cachedAggregatedValue = default!;
    private float m_maxDurationTotalSinceLastAdd;

    public delegate F AggregateFunction(F previousValue, T value, Duration durationInfo);

    public delegate F AggregateFunctionSimple(F previousValue, T value);

    public bool empty => m_entries.Count == 0;

    public void Add(T value, float duration)
    {
        if (duration <= ShortestDuration)
            return;
        m_maxDurationTotalSinceLastAdd = duration;
        foreach (var entry in m_entries)
            m_maxDurationTotalSinceLastAdd = MathF.Max(m_maxDurationTotalSinceLastAdd, entry.durationTotal);
        m_entries.Add(new Entry { durationLeft = duration, durationTotal = duration, value = value });
        m_cached = false;
    }

    public void Update()
    {
        if (empty)
            return;
        var passed = Time.Delta;
        foreach (var entry in m_entries)
            entry.durationLeft -= passed;
        m_entries.RemoveAll(static entry => entry.durationLeft <= 0);
        m_cached = false;
    }

    public void SetAggregationFunction(AggregateFunction function)
    {
        m_aggregateFunction = function;
        m_cached = false;
    }

    public void SetAggregationFunction(AggregateFunctionSimple function) =>
        SetAggregationFunction((previous, value, _) => function(previous, value));

    /// <summary>The initial value with all live entries folded into it, in the order in which they came.</summary>
    public F GetTotal()
    {
        if (m_cached)
            return m_cachedAggregatedValue;
        if (m_aggregateFunction == null)
        {
            Log.Error("Aggregate function is null!");
            return default!;
        }
        m_cached = true;
        m_cachedAggregatedValue = m_initialValue;
        foreach (var entry in m_entries)
        {
            var duration = new Duration();
            duration.SetDuration(entry.durationLeft, entry.durationTotal);
            m_cachedAggregatedValue = m_aggregateFunction(m_cachedAggregatedValue, entry.value, duration);
        }
        return m_cachedAggregatedValue;
    }

    public float MaxDurationLeft()
    {
        var longest = 0f;
        foreach (var entry in m_entries)
            longest = MathF.Max(longest, entry.durationLeft);
        return longest;
    }

    public float MaxDurationTotalSinceLastAdd() => m_maxDurationTotalSinceLastAdd;

    /// <summary>What is left of the longest effect that was live at the last Add, for radial timers.</summary>
    public float MaxDurationLeftPercentage() =>
        m_maxDurationTotalSinceLastAdd < 1e-5f ? 1 : MathF.Min(1, MaxDurationLeft() / m_maxDurationTotalSinceLastAdd);

    private class Entry
    {
        public float durationLeft;
        public float durationTotal;
        public required T value;
    }

    /// <summary>How far an entry is, for functions whose share changes over its life.</summary>
    public struct Duration
    {
        private float m_durationLeft;
        private float m_durationTotal;

        public readonly float percentageLeft => m_durationLeft / m_durationTotal;
        public readonly float percentageCompleted => 1 - m_durationLeft / m_durationTotal;
        public readonly float secondsLeft => m_durationLeft;

        public void SetDuration(float durationLeft, float durationTotal)
        {
            m_durationLeft = durationLeft;
            m_durationTotal = durationTotal;
        }
    }
}
