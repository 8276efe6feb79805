using System.Numerics;

namespace Engine;

/// <summary>
/// What sounds at the moment. <see cref="AudioSource"/> starts it, <see cref="AudioListener"/> says from where the world is
/// heard. Without <see cref="Open"/>, or on a machine without a sound card, all runs on in silence.
/// </summary>
public static class Sound
{
    /// <summary>Seconds after which the system sends all programs to a device that was plugged in.</summary>
    private const double UntilDeviceIsReady = 1;

    private static readonly List<Playback> s_playing = [];
    private static double s_nextSearch = double.PositiveInfinity;

    static Sound() => App.OnReset(Close);

    /// <summary>From 0 to 1, for all there is.</summary>
    public static float Volume { get; set; } = 1;

    /// <summary>Where the world is heard; set by the last <see cref="AudioListener"/> that was switched on.</summary>
    public static Vector2 ListenerPosition { get; internal set; }

    /// <summary>Null while there is none.</summary>
    internal static SoundCard? Card { get; private set; }

    /// <summary>Finds the sound card, now or when the player plugs headphones in.</summary>
    public static void Open()
    {
        if (Card != null || !SoundCard.Prepare())
            return;
        App.Paused += LetGo;
        App.Resumed += Search;
        App.FocusChanged += SearchAgain;
        Search();
    }

    /// <summary>A device was plugged in. Once there is a card, the system itself leads the sound from one device to another.</summary>
    internal static void OnDeviceAdded()
    {
        if (Card == null)
            s_nextSearch = Time.UnscaledNow + UntilDeviceIsReady;
    }

    /// <summary>Another program, from which the player comes back, may have had the card for itself.</summary>
    private static void SearchAgain(bool hasFocus)
    {
        if (hasFocus && Card == null && !App.IsPaused)
            Search();
    }

    /// <summary>With the card it begins to make all sounds, so that each is ready when it is first heard.</summary>
    private static void Search()
    {
        s_nextSearch = double.PositiveInfinity;
        if ((Card = SoundCard.Find()) == null)
            return;
        foreach (var playback in s_playing)
            playback.GoOn(Card);
        Task.Run(MakeSounds).Unattended();
    }

    /// <summary>A card that is only told to pause plays silence. That keeps it awake, and on some systems the whole machine.</summary>
    private static void LetGo()
    {
        Card?.Dispose();
        Card = null;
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
        var playback = new Playback(clip, source, loops);
        s_playing.Add(playback);
        return playback;
    }

    internal static int CountJustBegun(AudioClip clip) => s_playing.Count(playback => playback.HasJustBegun(clip));

    internal static void Update()
    {
        if (Time.UnscaledNow >= s_nextSearch && !App.IsPaused)
            Search();
        foreach (var playback in s_playing)
            playback.Update();
        s_playing.RemoveAll(static playback => !playback.IsPlaying);
    }

    private static void Close()
    {
        foreach (var playback in s_playing)
            playback.Stop();
        s_playing.Clear();
        LetGo();
        s_nextSearch = double.PositiveInfinity;
        Volume = 1;
        ListenerPosition = Vector2.Zero;
    }
}
