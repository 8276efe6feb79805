using System.Numerics;

namespace Engine;

/// <summary>
/// What sounds at the moment. <see cref="AudioSource"/> starts it, <see cref="AudioListener"/> says from where the world is
/// heard. Without <see cref="Open"/>, or on a machine without a sound card, all runs on in silence.
/// </summary>
public static class Sound
{
    private static readonly List<Playback> s_playing = [];
    private static SoundCard? s_card;

    static Sound() => App.OnReset(Close);

    /// <summary>From 0 to 1, for all there is.</summary>
    public static float Volume { get; set; } = 1;

    /// <summary>Where the world is heard; set by the last <see cref="AudioListener"/> that was switched on.</summary>
    public static Vector2 ListenerPosition { get; internal set; }

    /// <summary>Finds the sound card and begins to make all sounds, so that each is ready when it is first heard.</summary>
    public static void Open()
    {
        if (s_card != null || (s_card = SoundCard.Find()) == null)
            return;
        App.Paused += s_card.Pause;
        App.Resumed += s_card.Resume;
        Task.Run(MakeSounds).Unattended();
    }

    /// <summary>
    /// One after another, since the game starts meanwhile and wants the other processors: clicks first, which can't wait, and music last.
    /// </summary>
    private static async Task MakeSounds()
    {
        foreach (var clip in Resources.PathsIn("Sounds").Select(Resources.Require<AudioClip>).OrderBy(clip => clip.Seconds).ToList())
            await clip.Samples.ConfigureAwait(false);
    }

    internal static Playback Play(AudioClip clip, AudioSource source, bool loops)
    {
        var playback = new Playback(clip, source, loops, s_card);
        s_playing.Add(playback);
        return playback;
    }

    internal static int CountJustBegun(AudioClip clip) => s_playing.Count(playback => playback.HasJustBegun(clip));

    internal static void Update()
    {
        foreach (var playback in s_playing)
            playback.Update();
        s_playing.RemoveAll(static playback => !playback.IsPlaying);
    }

    private static void Close()
    {
        foreach (var playback in s_playing)
            playback.Stop();
        s_playing.Clear();
        s_card?.Dispose();
        s_card = null;
        Volume = 1;
        ListenerPosition = Vector2.Zero;
    }
}
