namespace Engine;

/// <summary>
/// What all tones of a sound add up to: left, right, and what goes to the echo and the room. In a loop, what would ring on
/// beyond the end goes to the beginning, so that the seam can't be heard.
/// </summary>
internal sealed class Mix(int length, bool loops)
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 48_000;

    public int Length => length;

    public bool Loops => loops;

    public float[] Left { get; } = new float[length];
    public float[] Right { get; } = new float[length];
    public float[] Room { get; } = new float[length];
    public float[] Echo { get; } = new float[length];

    public void Add(Voice voice, float seconds, float strength)
    {
        var at = (int)(seconds * Rate);
        for (var from = 0; from < voice.Samples.Length;)
        {
            if (loops)
                at %= length;
            var count = Math.Min(voice.Samples.Length - from, length - at);
            if (count <= 0)
                return;
            var part = voice.Samples.AsSpan(from, count);
            AddTo(Left, at, part, voice.Left * strength);
            AddTo(Right, at, part, voice.Right * strength);
            AddTo(Room, at, part, voice.Room * strength);
            AddTo(Echo, at, part, voice.Echo * strength);
            from += count;
            at += count;
        }
    }

    private static void AddTo(float[] target, int at, ReadOnlySpan<float> samples, float share)
    {
        if (share == 0)
            return;
        var part = target.AsSpan(at, samples.Length);
        for (var i = 0; i < samples.Length; i++)
            part[i] += samples[i] * share;
    }
}
