namespace Engine;

/// <summary>
/// Gives a wave sample by sample. Its jumps are rounded a little, because a true jump holds frequencies beyond what samples
/// can carry, and those come back as false tones.
/// </summary>
internal struct WaveSource(Wave wave, float duty, uint seed)
{
    private uint m_random = seed * 2654435761 + 1;
    private double m_phase = wave == Wave.Noise ? 0 : seed % 97 / 97.0;

    /// <summary>Steps on by a share of the wave, looking at it from a bit further on or back.</summary>
    public float Next(float step, float bend)
    {
        m_phase += step;
        m_phase -= Math.Floor(m_phase);
        var at = (float)m_phase + bend;
        at -= MathF.Floor(at);
        return wave switch
        {
            Wave.Sine => MathF.Sin(at * MathF.Tau),
            Wave.Triangle => 1 - 4 * MathF.Abs(at - 0.5f),
            Wave.Saw => 2 * at - 1 - Round(at, step),
            Wave.Square => Square(at, step),
            _ => Noise(),
        };
    }

    private readonly float Square(float at, float step)
    {
        var afterFall = at - duty;
        if (afterFall < 0)
            afterFall += 1;
        // An uneven square would push the speaker to one side.
        return (at < duty ? 1 : -1) + Round(at, step) - Round(afterFall, step) - (2 * duty - 1);
    }

    private float Noise()
    {
        m_random ^= m_random << 13;
        m_random ^= m_random >> 17;
        m_random ^= m_random << 5;
        return m_random / (float)uint.MaxValue * 2 - 1;
    }

    /// <summary>What smooths a jump up by 2 at the phase 0, over the samples next to it.</summary>
    private static float Round(float at, float step)
    {
        if (at < step)
        {
            var t = at / step;
            return t + t - t * t - 1;
        }
        if (at > 1 - step)
        {
            var t = (at - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }
}
