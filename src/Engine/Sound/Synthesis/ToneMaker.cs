namespace Engine;

/// <summary>One voice of a tone, and how much of it goes where.</summary>
internal readonly record struct Voice(ReadOnlyMemory<float> Samples, float Left, float Right, float Room, float Echo);

/// <summary>Turns a tone into its voices, side by side on the stage.</summary>
internal static class ToneMaker
{
    /// <summary>Each voice lasts until the next. The seed decides the noise, so equal texts give equal sounds.</summary>
    public static IEnumerable<Voice> Make(Tone tone, uint seed)
    {
        var blocks = (int)((tone.Length + tone.Release) * Mix.Rate) / VoiceMaker.Block + 1;
        var buffer = new float[blocks * VoiceMaker.Block];
        var voices = Math.Max(1, tone.Voices);
        for (var i = 0; i < voices; i++)
        {
            // -1 to 1 over the voices.
            var spread = voices == 1 ? 0 : 2f * i / (voices - 1) - 1;
            var detune = MathF.Pow(2, spread * tone.Detune / 1200);
            var used = new VoiceMaker(tone, detune, seed + (uint)i * 7919).Fill(buffer);
            var pan = Math.Clamp(tone.Pan + spread * 0.7f, -1, 1);
            var (right, left) = MathF.SinCos((pan + 1) * MathF.PI / 4);
            var volume = tone.Volume / MathF.Sqrt(voices);
            yield return new Voice(buffer.AsMemory(0, used), volume * left, volume * right, volume * tone.Room, volume * tone.Echo);
        }
    }
}
