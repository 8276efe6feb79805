namespace Engine;

/// <summary>
/// Brings all sounds to the same loudness as the ear has it: the power behind the two standard filters that stress what the
/// ear stresses (ITU-R BS.1770), in the loudest moment of an effect, or over the whole of music. Peaks are rounded off
/// instead of being cut.
/// </summary>
internal static class Level
{
    private const float EffectTarget = -14;
    private const float MusicTarget = -22;
    private const int Moment = Mix.Rate / 5;

    /// <summary>Up to here a sample stays as it is.</summary>
    private const float Knee = 0.7f;
    private const float Highest = 0.97f;

    public static void Even(Mix mix, int length, float decibels, bool isMusic)
    {
        var loudness = Measure(mix, length, isMusic);
        if (loudness <= -100)
            return;
        var factor = MathF.Pow(10, ((isMusic ? MusicTarget : EffectTarget) + decibels - loudness) / 20);
        for (var i = 0; i < length; i++)
        {
            mix.Left[i] = Round(mix.Left[i] * factor);
            mix.Right[i] = Round(mix.Right[i] * factor);
        }
    }

    public static float Measure(Mix mix, int length, bool wholeLength)
    {
        var power = new double[length / Moment + 1];
        foreach (var side in (Track[])[mix.Left, mix.Right])
        {
            var shelf = new Weighting(1.53512486, -2.69169619, 1.19839281, -1.69065929, 0.73248077);
            var lowCut = new Weighting(1, -2, 1, -1.99004745, 0.99007225);
            for (var i = 0; i < length; i++)
            {
                var heard = lowCut.Next(shelf.Next(side[i]));
                power[i / Moment] += heard * heard / Moment;
            }
        }
        var loudest = power.Max();
        // Pauses don't make music softer.
        var counted = wholeLength ? power.Where(moment => moment > loudest / 100).Average() : loudest;
        return (float)(10 * Math.Log10(counted + 1e-12) - 0.691);
    }

    private static float Round(float value)
    {
        var size = MathF.Abs(value);
        if (size <= Knee)
            return value;
        return MathF.CopySign(Knee + (Highest - Knee) * MathF.Tanh((size - Knee) / (Highest - Knee)), value);
    }

    private struct Weighting(double b0, double b1, double b2, double a1, double a2)
    {
        private double m_state1;
        private double m_state2;

        public double Next(double sample)
        {
            var heard = b0 * sample + m_state1;
            m_state1 = b1 * sample - a1 * heard + m_state2;
            m_state2 = b2 * sample - a2 * heard;
            return heard;
        }
    }
}
