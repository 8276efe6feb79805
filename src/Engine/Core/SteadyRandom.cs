namespace Engine;

/// <summary>
/// Random numbers that are the same for a seed on every machine and with every runtime, for what was drawn once and has to
/// look the same for ever: an island's coast, say.
/// </summary>
public sealed class SteadyRandom(int seed) : Random
{
    private ulong m_state = (uint)seed;

    public override int Next() => Next(0, int.MaxValue);

    public override int Next(int maxValue) => Next(0, maxValue);

    /// <summary>From min up to but without max.</summary>
    public override int Next(int minValue, int maxValue) => (int)NextInt64(minValue, maxValue);

    public override long NextInt64() => NextInt64(0, long.MaxValue);

    public override long NextInt64(long maxValue) => NextInt64(0, maxValue);

    public override long NextInt64(long minValue, long maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minValue, maxValue);
        var count = (ulong)(maxValue - minValue);
        return minValue + (long)Math.BigMul(NextBits(), count, out _);
    }

    public override double NextDouble() => (NextBits() >> 11) * (1.0 / (1L << 53));

    public override float NextSingle() => (NextBits() >> 40) * (1f / (1 << 24));

    public override void NextBytes(byte[] buffer) => NextBytes(buffer.AsSpan());

    public override void NextBytes(Span<byte> buffer)
    {
        foreach (ref var value in buffer)
            value = (byte)(NextBits() >> 56);
    }

    protected override double Sample() => NextDouble();

    /// <summary>Each step adds a fixed odd number; the shifts and products spread it over all bits.</summary>
    private ulong NextBits()
    {
        var bits = m_state += 0x9E3779B97F4A7C15;
        bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
        return bits ^ bits >> 31;
    }
}
