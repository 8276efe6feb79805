using System.Buffers;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Samples on their way to the sound card. They are handed over in pieces, so that a loop can go on for ever.</summary>
internal sealed unsafe class SoundStream : IDisposable
{
    /// <summary>How far ahead it is filled: longer than any frame that a scene load may take, also on a slow or busy machine.</summary>
    private const int Ahead = 12 * Mix.Rate;

    private readonly SDL_AudioStream* m_stream;
    private readonly short[] m_samples;
    private readonly bool m_loops;
    private readonly float m_left;
    private readonly float m_right;
    private int m_at;

    /// <summary>The side goes from -1, left, to 1, right.</summary>
    public SoundStream(SDL_AudioDeviceID device, short[] samples, bool loops, float side)
    {
        (m_samples, m_loops) = (samples, loops);
        (m_left, m_right) = (MathF.Min(1, 1 - side), MathF.Min(1, 1 + side));
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = 2, freq = Mix.Rate };
        m_stream = SDL_CreateAudioStream(&format, null);
        Bind(device);
    }

    public void Bind(SDL_AudioDeviceID device) => SDL_BindAudioStream(device, m_stream);

    public void Set(float volume, float pitch)
    {
        SDL_SetAudioStreamGain(m_stream, volume);
        SDL_SetAudioStreamFrequencyRatio(m_stream, Math.Clamp(pitch, 0.01f, 100));
    }

    public void Feed()
    {
        const int bytesInPair = 4;
        for (var missing = Ahead - SDL_GetAudioStreamQueued(m_stream) / bytesInPair; missing > 0;)
        {
            var count = Math.Min(missing, m_samples.Length / 2 - m_at);
            if (count == 0)
                return;
            Put(m_samples.AsSpan(m_at * 2, count * 2));
            m_at += count;
            missing -= count;
            if (m_at < m_samples.Length / 2)
                continue;
            if (m_loops)
                m_at = 0;
            else
                SDL_FlushAudioStream(m_stream);
        }
    }

    public void Dispose() => SDL_DestroyAudioStream(m_stream);

    private void Put(ReadOnlySpan<short> samples)
    {
        var placed = ArrayPool<short>.Shared.Rent(samples.Length);
        for (var i = 0; i < samples.Length; i += 2)
        {
            placed[i] = (short)(samples[i] * m_left);
            placed[i + 1] = (short)(samples[i + 1] * m_right);
        }
        fixed (short* start = placed)
            SDL_PutAudioStreamData(m_stream, (nint)start, samples.Length * sizeof(short));
        ArrayPool<short>.Shared.Return(placed);
    }
}
