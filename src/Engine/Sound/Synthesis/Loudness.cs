namespace Engine;

/// <summary>A tone's level over time: up in a line, then sinking to what is sustained, after its length dying away.</summary>
internal struct Loudness(Tone tone)
{
    private float m_level;

    /// <summary>The level now, and its change with every sample of a block.</summary>
    public (float Level, float Change) Next(float time)
    {
        const float seconds = (float)VoiceMaker.Block / Mix.Rate;
        var level = m_level;
        if (time >= tone.Length)
            m_level *= Sink(seconds, tone.Release);
        else if (time < tone.Attack)
            m_level = MathF.Min(1, (time + seconds) / tone.Attack);
        else if (tone.Decay > 0)
            m_level = tone.Sustain + (m_level - tone.Sustain) * Sink(seconds, tone.Decay);
        else
            m_level = 1;
        return (level, (m_level - level) / VoiceMaker.Block);
    }

    /// <summary>What is left after some seconds of a fall that takes a whole time to become inaudible.</summary>
    private static float Sink(float seconds, float whole) => whole > 0 ? MathF.Exp(-6.9f * seconds / whole) : 0;
}
