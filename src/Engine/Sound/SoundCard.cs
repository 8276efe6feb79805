using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The machine's way to make sound. SDL mixes the streams on a thread of its own.</summary>
internal sealed unsafe class SoundCard : IDisposable
{
    private readonly SDL_AudioDeviceID m_device;

    private SoundCard(SDL_AudioDeviceID device) => m_device = device;

    /// <summary>From now on the machine tells of devices that are plugged in. False when it has no way to make sound at all.</summary>
    public static bool Prepare()
    {
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return true;
        Log.Warning($"There is no sound: {SDL_GetError()}");
        return false;
    }

    /// <summary>Null, with a word in the log, while there is none.</summary>
    public static SoundCard? Find()
    {
        var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device != 0)
            return new SoundCard(device);
        Log.Warning($"There is no sound card yet: {SDL_GetError()}");
        return null;
    }

    public SoundStream Open(short[] samples, bool loops, float side) => new(m_device, samples, loops, side);

    /// <summary>Lets a stream go on that another card began.</summary>
    public void Take(SoundStream stream) => stream.Bind(m_device);

    public void Dispose() => SDL_CloseAudioDevice(m_device);
}
