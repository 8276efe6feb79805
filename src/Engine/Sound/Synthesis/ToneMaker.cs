namespace Engine;

/// <summary>One voice of a tone, and how much of it goes where.</summary>
internal readonly record struct Voice(float[] Samples, float Left, float Right, float Room, float Echo);

/// <summary>Turns a tone into samples, in short blocks within which pitch, filter and loudness change little.</summary>
internal static class ToneMaker
{
    private const int Block = 16;

    /// <summary>The level at which a decaying tone counts as silent.</summary>
    private const float Silence = 0.0005f;

    /// <summary>Its seed decides the noise, so equal texts give equal sounds.</summary>
    public static Voice[] Make(Tone tone, uint seed)
    {
        var buffer = new float[(int)((tone.Length + tone.Release) * Mix.Rate) / Block * Block + Block];
        var voices = new Voice[Math.Max(1, tone.Voices)];
        for (var i = 0; i < voices.Length; i++)
        {
            // -1 to 1 over the voices.
            var spread = voices.Length == 1 ? 0 : 2f * i / (voices.Length - 1) - 1;
            var detune = MathF.Pow(2, spread * tone.Detune / 1200);
            var used = Fill(buffer, tone, detune, seed + (uint)i * 7919);
            var pan = Math.Clamp(tone.Pan + spread * 0.7f, -1, 1);
            var (right, left) = MathF.SinCos((pan + 1) * MathF.PI / 4);
            var volume = tone.Volume / MathF.Sqrt(voices.Length);
            voices[i] = new Voice(buffer[..used], volume * left, volume * right, volume * tone.Room, volume * tone.Echo);
        }
        return voices;
    }

    /// <summary>Gives the number of samples until silence.</summary>
    private static int Fill(float[] buffer, Tone tone, float detune, uint seed)
    {
        var wave = new WaveSource(tone.Wave, tone.Duty, seed);
        var loudness = new Loudness(tone);
        var (low, high) = (new Filter(tone.Peak), new Filter(tone.Peak));
        var bender = 0.0;
        var glide = tone.Glide > 0 ? tone.Glide : tone.Length;
        for (var start = 0; start < buffer.Length; start += Block)
        {
            var time = (float)start / Mix.Rate;
            var share = time / tone.Length;
            var pitch = tone.Pitch.At(time / glide) * detune;
            if (tone.Vibrato > 0)
                pitch *= MathF.Pow(2, tone.Vibrato / 12 * Swing(time, tone.Rate));
            var step = pitch / Mix.Rate;
            var depth = tone.Fm > 0 ? tone.Depth.At(share) / MathF.Tau : 0;
            if (tone.Low.IsSet)
                low.Tune(tone.Low.At(share));
            if (tone.High.IsSet)
                high.Tune(tone.High.At(share));
            var (level, change) = loudness.Next(time, Block);
            for (var i = start; i < start + Block; i++, level += change)
            {
                var bend = 0f;
                if (depth > 0)
                {
                    bender += step * tone.Fm;
                    bend = depth * MathF.Sin((float)(bender - Math.Floor(bender)) * MathF.Tau);
                }
                var sample = wave.Next(step, bend);
                if (tone.Low.IsSet)
                    sample = low.KeepLow(sample);
                if (tone.High.IsSet)
                    sample = high.KeepHigh(sample);
                if (tone.Drive > 0)
                    sample = MathF.Tanh(sample * (1 + tone.Drive * 4)) / MathF.Tanh(1 + tone.Drive * 4);
                buffer[i] = sample * level;
            }
            if (time > tone.Attack && level < Silence)
                return start + Block;
        }
        return buffer.Length;
    }

    /// <summary>Sets in softly, as a player's finger does.</summary>
    private static float Swing(float time, float rate) => MathF.Sin(time * rate * MathF.Tau) * Math.Clamp((time - 0.1f) * 4, 0, 1);
}
