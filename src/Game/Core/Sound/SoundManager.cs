namespace Mirelo;

/// <summary>
/// The application's one audio player: five sources take turns with short effects in the world, one plays the music.
/// Requests are carried out in its next frame. The player's switches and the window's focus decide whether one hears it.
/// </summary>
public class SoundManager : Component
{
    private const int m_sfxListAmount = 5;

    /// <summary>What is left of the music behind a fanfare.</summary>
    private const float SoftPart = 0.3f;

    /// <summary>From the end of a match until its longest fanfare dies away.</summary>
    private const float FanfareSeconds = 5;

    /// <summary>In which the music comes back after it.</summary>
    private const float ReturnSeconds = 2;

    private static readonly AppWide<SoundManager> m_instance = new();

    private readonly List<AudioSource> m_sfxSources = [];
    private readonly List<SfxData> m_queuedSfxData = [];
    private SceneObject m_audioListener = null!;
    private AudioSource m_musicSource = null!;
    private MusicData? m_queuedMusicData;
    private int m_sfxCurrentIdx;
    private string m_lastPlayedMusicId = "";
    private float m_lastSetMusicVolume = 1;
    private float m_musicPart = 1;
    private Tween? m_musicReturns;
    private bool m_forceMute;

    public static SoundManager Instance => m_instance.Current ?? Make();

    public void Init()
    {
        m_audioListener = new SceneObject("AudioListener", Object);
        m_audioListener.Add<AudioListener>();
        var sources = new SceneObject("SfxSources", Object);
        for (var i = 0; i < m_sfxListAmount; i++)
            m_sfxSources.Add(new SceneObject($"Source_{i}", sources).Add<AudioSource>());
        m_musicSource = new SceneObject("MusicSource", Object).Add<AudioSource>(source => source.Loops = true);
        m_forceMute = !App.HasFocus;
        UpdateMusicVolume();
        UpdateSoundVolume();
        App.FocusChanged += OnFocusChanged;
        Control.Used += PlayControl;
    }

    /// <summary>Dropped while the player has sounds switched off.</summary>
    public void PlaySfx(SfxData data)
    {
        if (SettingsDataManager.Instance.IsSoundOn())
            m_queuedSfxData.Add(data);
    }

    /// <summary>A track that plays already plays on; nothing, or nothing to hear, stops the music at once.</summary>
    public void PlayMusic(MusicData? data)
    {
        m_queuedMusicData = data;
        if (data?.clip == null)
            StopMusic();
    }

    public void StopMusic()
    {
        m_musicSource.Stop();
        m_lastPlayedMusicId = ""; // or the same track could never begin again
    }

    /// <summary>
    /// Lets a fanfare be heard, whose tune and the music's don't go together. After it, and in the next scene, the music is as loud as ever.
    /// </summary>
    public void SoftenMusic()
    {
        if (!SettingsDataManager.Instance.IsSoundOn())
            return;
        SetMusicPart(SoftPart);
        m_musicReturns = Tween.Value(SoftPart, 1, ReturnSeconds, SetMusicPart, target: Object);
        m_musicReturns.Delay = FanfareSeconds;
    }

    public void SetListenerPosition(Vector2 position) => m_audioListener.Position = position;

    public void UpdateMusicVolume()
    {
        var isHeard = !m_forceMute && SettingsDataManager.Instance.IsMusicOn();
        m_musicSource.Volume = isHeard ? SoundSettings.GetMusicMasterVolume() * m_lastSetMusicVolume * m_musicPart : 0;
    }

    public void UpdateSoundVolume()
    {
        var isHeard = !m_forceMute && SettingsDataManager.Instance.IsSoundOn();
        foreach (var source in m_sfxSources)
            source.Volume = isHeard ? SoundSettings.GetSoundsMasterVolume() : 0;
    }

    protected override void OnFrame()
    {
        foreach (var data in m_queuedSfxData)
            PlayNow(data);
        m_queuedSfxData.Clear();
        if (m_queuedMusicData is { clip: not null } music)
            PlayNow(music);
        m_queuedMusicData = null;
    }

    protected override void OnDestroyed()
    {
        App.FocusChanged -= OnFocusChanged;
        Control.Used -= PlayControl;
    }

    private void PlayNow(SfxData data)
    {
        var source = m_sfxSources[m_sfxCurrentIdx];
        m_sfxCurrentIdx = (m_sfxCurrentIdx + 1) % m_sfxListAmount;
        source.Object.Position = data.position;
        source.SpatialBlend = data.spatialBlend;
        source.Pitch = data.pitch;
        source.PlayOnce(data.clip);
    }

    private void PlayNow(MusicData music)
    {
        m_lastSetMusicVolume = music.volume;
        m_musicReturns?.Kill();
        SetMusicPart(1);
        if (music.soundId == m_lastPlayedMusicId)
            return;
        m_lastPlayedMusicId = music.soundId;
        m_musicSource.Clip = music.clip;
        m_musicSource.Play();
    }

    private void SetMusicPart(float part)
    {
        m_musicPart = part;
        UpdateMusicVolume();
    }

    private void PlayControl(Control control)
    {
        if (Resources.Load<AudioClip>($"Sounds/Ui/{control.Sound}") is { } clip)
            PlaySfx(new SfxData { clip = clip });
    }

    private void OnFocusChanged(bool hasFocus)
    {
        m_forceMute = !hasFocus;
        UpdateMusicVolume();
        UpdateSoundVolume();
    }

    private static SoundManager Make()
    {
        var holder = new SceneObject("SoundManager");
        var made = m_instance.Current = holder.Add<SoundManager>();
        holder.KeepAcrossScenes();
        made.Init();
        return made;
    }

    /// <summary>A sound that plays once.</summary>
    public class SfxData
    {
        public AudioClip? clip;
        public float pitch = 1;
        public Vector2 position;

        /// <summary>0 sounds the same everywhere, 1 comes from its place.</summary>
        public float spatialBlend;
    }

    public class MusicData
    {
        public AudioClip? clip;
        public string soundId = "";
        public float volume = 1;
    }
}
