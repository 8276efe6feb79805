namespace Engine;

/// <summary>
/// One sounding of a clip. Its time runs on with or without a sound card. The source's volume and pitch act on it as long as
/// it sounds; from which side it comes is settled at its start.
/// </summary>
internal sealed class Playback(AudioClip clip, AudioSource source, bool loops, SoundCard? card)
{
    /// <summary>An effect that is ready only after this time comes too late to make sense.</summary>
    private const double LatestStart = 0.25;

    private readonly double m_start = Time.UnscaledNow;
    private SoundStream? m_stream;

    public bool IsPlaying { get; private set; } = true;

    public void Stop()
    {
        IsPlaying = false;
        m_stream?.Dispose();
        m_stream = null;
    }

    public void Update()
    {
        if (!IsPlaying)
            return;
        if (card != null && m_stream == null && clip.Samples.IsCompleted)
            Start(card);
        m_stream?.Set(source.HeardVolume * Sound.Volume, source.Pitch);
        m_stream?.Feed();
        if (!loops && Time.UnscaledNow - m_start > clip.Seconds / MathF.Max(source.Pitch, 0.01f))
            Stop();
    }

    private void Start(SoundCard sounds)
    {
        if (!loops && Time.UnscaledNow - m_start > LatestStart)
            return;
        m_stream = sounds.Open(clip.Samples.Result, loops, source.HeardSide);
    }
}
