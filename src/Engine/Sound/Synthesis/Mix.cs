using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What all tones of a sound add up to: left, right, and what goes to the echo and the room. In a loop, what would ring on
/// beyond the end goes to the beginning, so that the seam can't be heard.
/// </summary>
internal sealed class Mix(int length, bool loops) : IDisposable
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 48_000;

    public int Length => length;

    public bool Loops => loops;

    public Track Left { get; } = new(length);
    public Track Right { get; } = new(length);
    public Track Room { get; } = new(length);
    public Track Echo { get; } = new(length);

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
            var part = voice.Samples.Span.Slice(from, count);
            AddTo(Left, at, part, voice.Left * strength);
            AddTo(Right, at, part, voice.Right * strength);
            AddTo(Room, at, part, voice.Room * strength);
            AddTo(Echo, at, part, voice.Echo * strength);
            from += count;
            at += count;
        }
    }

    public void Dispose()
    {
        foreach (var track in (Track[])[Left, Right, Room, Echo])
            track.Dispose();
    }

    private static void AddTo(Track target, int at, ReadOnlySpan<float> samples, float share)
    {
        if (share == 0)
            return;
        var part = target.Samples.Slice(at, samples.Length);
        for (var i = 0; i < samples.Length; i++)
            part[i] += samples[i] * share;
    }
}

/// <summary>
/// One side of a mix. Music needs 90 MB of them for a few seconds, which the garbage collector would keep long after; here the system
/// has them back at once.
/// </summary>
internal sealed unsafe class Track(int length) : IDisposable
{
    private float* m_samples = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));

    public Span<float> Samples => new(m_samples, m_samples == null ? 0 : length);

    public ref float this[int place] => ref Samples[place];

    public void Dispose()
    {
        NativeMemory.Free(m_samples);
        m_samples = null;
    }
}
