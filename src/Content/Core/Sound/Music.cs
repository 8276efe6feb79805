/*
 * Builds the sound settings with one clip for the menu and one for battles, both required at once;
 * only the battle clip sets a volume of its own.
 */
namespace Mirelo.Content;

/// <summary>Which music belongs where. It stays behind the effects.</summary>
internal static class Music
{
    [Asset("Settings/SoundSettings")]
    public static SoundSettings Make() => new()
    {
        m_musicMasterVolume = 0.8f,
        m_musicSettings =
        [
            new() { soundId = SoundSettings.MusicId.Menu, clip = Resources.Require<AudioClip>("Sounds/Music/Menu") },
            new() { soundId = SoundSettings.MusicId.Gameplay, clip = Resources.Require<AudioClip>("Sounds/Music/Battle"), volume = 0.85f },
        ],
    };
}
