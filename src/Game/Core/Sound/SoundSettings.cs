namespace Mirelo;

/// <summary>The music of the scenes, and how loud music and effects are against each other.</summary>
public class SoundSettings : SettingsAsset
{
    public enum MusicId { None = 0, Menu = 1, Gameplay = 2 }

    public List<MusicSettings> m_musicSettings = [];
    public float m_musicMasterVolume = 1;
    public float m_soundsMasterVolume = 1;

    private static SoundSettings Instance => Resources.Require<SoundSettings>("Settings/SoundSettings");

    /// <summary>Null for None and for an id without a track.</summary>
    public static MusicSettings? GetTrack(MusicId id) =>
        id == MusicId.None ? null : Instance.m_musicSettings.Find(track => track.soundId == id);

    public static float GetMusicMasterVolume() => Instance.m_musicMasterVolume;

    public static float GetSoundsMasterVolume() => Instance.m_soundsMasterVolume;

    public class MusicSettings
    {
        public MusicId soundId;
        public AudioClip? clip;
        public float volume = 1;
    }
}
