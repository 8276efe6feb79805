using System.Numerics;

namespace Engine;

/// <summary>
/// Plays sounds from where its object stands. <see cref="PlayOnce"/> lets sounds overlap; with <see cref="Play"/> its own clip
/// starts, and fades out what it played before. Changes of volume act on what is sounding, all others on what comes next.
/// </summary>
public sealed class AudioSource : Component
{
    /// <summary>Up to here a sound is as loud as it can be, as far as half the screen.</summary>
    private const float NearBy = 14;

    /// <summary>Here only a third of it is left.</summary>
    private const float FarAway = 36;

    private readonly List<Playback> m_once = [];
    private Playback? m_playing;

    public AudioClip? Clip { get; set; }

    public bool Loops { get; set; }

    public bool PlaysOnEnable { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>1 normal, 2 an octave higher and twice as fast.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>0: heard alike everywhere; 1: by its place in the world.</summary>
    public float SpatialBlend { get; set; }

    public bool IsPlaying => m_playing is { IsPlaying: true } || m_once.Exists(playback => playback.IsPlaying);

    /// <summary>The share of its volume that is left at the listener.</summary>
    internal float Nearness
    {
        get
        {
            var distance = Vector2.Distance(Object.Position, Sound.ListenerPosition);
            var share = Math.Clamp((distance - NearBy) / (FarAway - NearBy), 0, 1);
            return 1 - SpatialBlend * share * 0.67f;
        }
    }

    /// <summary>From -1, left, to 1, right, but never on one side alone.</summary>
    internal float Side =>
        SpatialBlend * Math.Clamp((Object.Position.X - Sound.ListenerPosition.X) / (NearBy * 2), -1, 1) * 0.7f;

    public void Play()
    {
        m_playing?.FadeOut();
        m_playing = Clip != null && Object.Active ? Sound.Play(Clip, this, Loops) : null;
    }

    /// <summary>Plays a clip over whatever it plays already.</summary>
    public void PlayOnce(AudioClip? clip)
    {
        m_once.RemoveAll(static playback => !playback.IsPlaying);
        if (clip != null && Object.Active)
            m_once.Add(Sound.Play(clip, this, loops: false));
    }

    public void Stop()
    {
        m_playing?.Stop();
        foreach (var playback in m_once)
            playback.Stop();
        m_once.Clear();
    }

    protected override void OnEnabled()
    {
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnDisabled() => Stop();
}
