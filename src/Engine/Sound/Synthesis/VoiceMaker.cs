namespace Engine;

/// <summary>Makes the samples of one voice, in short blocks within which pitch, filter and loudness change little.</summary>
internal sealed class VoiceMaker(Tone tone, float detune, uint seed)
{
    public const int Block = 16;

    /// <summary>The level at which a decaying tone counts as silent.</summary>
    private const float Silence = 0.0005f;

    private WaveSource m_wave = new(tone.Wave, tone.Duty, seed);
    private Loudness m_loudness = new(tone);
    private Filter m_low = new(tone.Peak);
    private Filter m_high = new(tone.Peak);
    private double m_bender;

    /// <summary>Gives the number of samples until silence. The buffer holds whole blocks.</summary>
    public int Fill(float[] buffer)
    {
        for (var start = 0; start < buffer.Length; start += Block)
        {
            var time = (float)start / Mix.Rate;
            var share = time / tone.Length;
            if (tone.Low.IsSet)
                m_low.Tune(tone.Low.At(share));
            if (tone.High.IsSet)
                m_high.Tune(tone.High.At(share));
            var step = PitchAt(time) / Mix.Rate;
            var depth = tone.Fm > 0 ? tone.Depth.At(share) / MathF.Tau : 0;
            var (level, change) = m_loudness.Next(time);
            foreach (ref var sample in buffer.AsSpan(start, Block))
            {
                sample = Next(step, depth) * level;
                level += change;
            }
            if (time > tone.Attack && level < Silence)
                return start + Block;
        }
        return buffer.Length;
    }

    private float PitchAt(float time)
    {
        var pitch = tone.Pitch.At(time / (tone.Glide > 0 ? tone.Glide : tone.Length)) * detune;
        if (tone.Vibrato <= 0)
            return pitch;
        // Sets in softly, as a player's finger does.
        var swing = MathF.Sin(time * tone.Rate * MathF.Tau) * Math.Clamp((time - 0.1f) * 4, 0, 1);
        return pitch * MathF.Pow(2, tone.Vibrato / 12 * swing);
    }

    private float Next(float step, float depth)
    {
        var sample = m_wave.Next(step, depth > 0 ? Bend(step, depth) : 0);
        if (tone.Low.IsSet)
            sample = m_low.KeepLow(sample);
        if (tone.High.IsSet)
            sample = m_high.KeepHigh(sample);
        return tone.Drive > 0 ? MathF.Tanh(sample * (1 + tone.Drive * 4)) / MathF.Tanh(1 + tone.Drive * 4) : sample;
    }

    private float Bend(float step, float depth)
    {
        m_bender += step * tone.Fm;
        return depth * MathF.Sin((float)(m_bender - Math.Floor(m_bender)) * MathF.Tau);
    }
}
