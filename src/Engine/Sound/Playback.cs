namespace Engine;

/// <summary>
/// One sounding of a clip. Its time runs on with or without a sound card. Where it comes from and how high it is are settled at its
/// start, since its source may go on to another sound; the source's volume acts on it as long as it sounds.
/// </summary>
internal sealed class Playback(AudioClip clip, AudioSource source, bool loops)
{
    /// <summary>An effect that is ready only after this time comes too late to make sense.</summary>
    private const double LatestStart = 0.25;

    /// <summary>A slow card asks so late for a sound, which may be over by then.</summary>
    private const double LagOfCard = 0.5;

    /// <summary>Seconds from all to nothing: a jump would click.</summary>
    private const float Fade = 0.5f;

    /// <summary>A scene that loads makes long frames.</summary>
    private const float LongestStep = 0.05f;

    /// <summary>What begins within this time sounds like one. The coins of a reward arrive further apart, and each is heard.</summary>
    private const double Moment = 0.05;

    private readonly double m_start = Time.UnscaledNow;
    private readonly float m_pitch = MathF.Max(source.Pitch, 0.01f);
    private readonly float m_part = source.Nearness * (loops ? 1 : PartInCrowd(Sound.CountJustBegun(clip)));
    private readonly float m_side = source.Side;
    private SoundStream? m_stream;
    private float m_volume;
    private bool m_fadesOut;

    public bool IsPlaying { get; private set; } = true;

    private float WantedVolume => m_fadesOut ? 0 : source.Volume * m_part * Sound.Volume;

    public bool HasJustBegun(AudioClip sound) => sound == clip && Time.UnscaledNow - m_start < Moment;

    public void FadeOut() => m_fadesOut = true;

    public void GoOn(SoundCard card)
    {
        if (m_stream != null)
            card.Take(m_stream);
    }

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
        if (Sound.Card is { } card && m_stream == null && clip.Samples.IsCompletedSuccessfully)
            Start(card);
        var step = MathF.Min(Time.UnscaledDelta, LongestStep) / Fade;
        m_volume += Math.Clamp(WantedVolume - m_volume, -step, step);
        m_stream?.Set(m_volume, m_pitch);
        m_stream?.Feed();
        var lasts = clip.Seconds / m_pitch + (m_stream == null ? 0 : LagOfCard);
        if (m_fadesOut && m_volume <= 0 || !loops && Time.UnscaledNow - m_start > lasts)
            Stop();
    }

    /// <summary>
    /// The peaks of equal sounds add up, and the card would cut them. So each further one is much softer, and a whole crowd stays
    /// below twice the first.
    /// </summary>
    private static float PartInCrowd(int before) => 1f / ((1 + before) * (1 + before));

    private void Start(SoundCard sounds)
    {
        if (!loops && Time.UnscaledNow - m_start > LatestStart)
            return;
        m_volume = WantedVolume;
        m_stream = sounds.Open(clip.Samples.Result, loops, m_side);
    }
}
