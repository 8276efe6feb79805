namespace Engine;

/// <summary>Makes a score audible: plays all its notes into one mix, adds echo and room and brings it to an even loudness.</summary>
internal static class SoundMaker
{
    /// <summary>What is softer than this after the last tone may be cut off.</summary>
    private const float Silence = 0.0008f;

    /// <summary>Left and right by turns, <see cref="Mix.Rate"/> pairs a second.</summary>
    public static short[] Make(Score score)
    {
        var loops = score.LoopLength > 0;
        using var mix = new Mix(Math.Max(1, (int)MathF.Round(score.Seconds * Mix.Rate)), loops);
        PlayNotes(score, mix);
        AddEffects(score, mix);
        var length = loops ? mix.Length : LengthUntilSilence(mix);
        Level.Even(mix, length, score.Loudness, loops);
        return ToSamples(mix, length, loops);
    }

    private static void PlayNotes(Score score, Mix mix)
    {
        // Music repeats its tones a lot: each is made once, and forgotten before the next.
        var made = 0u;
        foreach (var notes in score.Notes.GroupBy(note => note.Tone))
            foreach (var voice in ToneMaker.Make(notes.Key, ++made))
                foreach (var note in notes)
                    mix.Add(voice, note.At, note.Strength);
    }

    private static void AddEffects(Score score, Mix mix)
    {
        var room = new RoomEffect(score.Room);
        var echo = new EchoEffect(score.EchoTime, score.EchoFeedback);
        // A loop begins in the room that its end has left behind.
        if (mix.Loops)
            for (var i = Math.Max(0, mix.Length - 6 * Mix.Rate); i < mix.Length; i++)
                Step(i, 0);
        for (var i = 0; i < mix.Length; i++)
            Step(i, 1);

        void Step(int i, float heard)
        {
            var (echoLeft, echoRight) = echo.Next(mix.Echo[i]);
            var (roomLeft, roomRight) = room.Next(mix.Room[i] + (echoLeft + echoRight) * 0.2f);
            mix.Left[i] += (echoLeft + roomLeft) * heard;
            mix.Right[i] += (echoRight + roomRight) * heard;
        }
    }

    private static int LengthUntilSilence(Mix mix)
    {
        var length = mix.Length;
        while (length > 1 && MathF.Abs(mix.Left[length - 1]) < Silence && MathF.Abs(mix.Right[length - 1]) < Silence)
            length--;
        return length;
    }

    private static short[] ToSamples(Mix mix, int length, bool loops)
    {
        var samples = new short[length * 2];
        // The last moments fade, so that no cut can be heard.
        var fade = loops ? 0 : Math.Min(length, Mix.Rate / 100);
        for (var i = 0; i < length; i++)
        {
            var share = Math.Min(1, (length - i) / (fade + 1f));
            samples[i * 2] = ToSample(mix.Left[i] * share);
            samples[i * 2 + 1] = ToSample(mix.Right[i] * share);
        }
        return samples;
    }

    private static short ToSample(float value) => (short)MathF.Round(Math.Clamp(value, -1, 1) * short.MaxValue);
}
