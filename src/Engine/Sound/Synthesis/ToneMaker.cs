namespace Engine;

/// <summary>One voice of a tone, and how much of it goes where.</summary>
internal readonly record struct Voice(float[] Samples, float Left, float Right, float Room, float Echo);

/// <summary>Turns a tone into its voices, side by side on the stage.</summary>
internal static class ToneMaker
{
    /// <summary>Its seed decides the noise, so equal texts give equal sounds.</summary>
    public static Voice[] Make(Tone tone, uint seed)
    {
        var blocks = (int)((tone.Length + tone.Release) * Mix.Rate) / VoiceMaker.Block + 1;
        var buffer = new float[blocks * VoiceMaker.Block];
        var voices = new Voice[Math.Max(1, tone.Voices)];
        for (var i = 0; i < voices.Length; i++)
        {
            // -1 to 1 over the voices.
            var spread = voices.Length == 1 ? 0 : 2f * i / (voices.Length - 1) - 1;
            var detune = MathF.Pow(2, spread * tone.Detune / 1200);
            var used = new VoiceMaker(tone, detune, seed + (uint)i * 7919).Fill(buffer);
            var pan = Math.Clamp(tone.Pan + spread * 0.7f, -1, 1);
            var (right, left) = MathF.SinCos((pan + 1) * MathF.PI / 4);
            var volume = tone.Volume / MathF.Sqrt(voices.Length);
            voices[i] = new Voice(buffer[..used], volume * left, volume * right, volume * tone.Room, volume * tone.Echo);
        }
        return voices;
    }
}
