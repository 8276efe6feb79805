namespace Engine;

/// <summary>
/// Random numbers that are the same for a seed on every machine and with every runtime, for what was drawn once and has to
/// look the same for ever: an island's coast, say. Each number is the difference of two earlier ones, 55 and 34 steps back.
/// </summary>
public sealed class SteadyRandom : Random
{
    private const int Memory = 55;

    private readonly int[] m_earlier = new int[Memory];
    private int m_at;

    public SteadyRandom(int seed)
    {
        var (last, next) = (161803398 - Math.Abs(Math.Max(seed, -int.MaxValue)), 1);
        m_earlier[0] = last;
        for (var i = 1; i < Memory; i++)
        {
            m_earlier[21 * i % Memory] = next;
            (last, next) = (next, Subtract(last, next));
        }
        // The first rounds still show the pattern of the seed.
        for (var i = 1; i <= 4 * Memory; i++)
            m_earlier[i % Memory] = Subtract(m_earlier[i % Memory], m_earlier[(i + 31) % Memory]);
    }

    public override int Next()
    {
        m_at = (m_at + 1) % Memory;
        return m_earlier[m_at] = Subtract(m_earlier[m_at], m_earlier[(m_at + 21) % Memory]);
    }

    public override int Next(int maxValue) => Next(0, maxValue);

    /// <summary>From min up to but without max.</summary>
    public override int Next(int minValue, int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minValue, maxValue);
        return (int)(minValue + (long)(NextDouble() * ((long)maxValue - minValue)));
    }

    public override double NextDouble() => Next() * (1.0 / int.MaxValue);

    public override float NextSingle() => MathF.Min((float)NextDouble(), MathF.BitDecrement(1));

    protected override double Sample() => NextDouble();

    /// <summary>Both lie below the largest integer, and so does the result.</summary>
    private static int Subtract(int from, int value)
    {
        var difference = from - value;
        return difference < 0 ? difference + int.MaxValue : difference;
    }
}
