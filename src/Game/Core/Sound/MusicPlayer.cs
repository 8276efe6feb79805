namespace Mirelo;

/// <summary>Chooses the music of its scene. None, and an id without a track, leave on what plays.</summary>
public class MusicPlayer : Component
{
    public SoundSettings.MusicId m_musicId;

    protected override void OnStart()
    {
        if (SoundSettings.GetTrack(m_musicId) is { } track)
            SoundManager.Instance.PlayMusic(new SoundManager.MusicData
            {
                clip = track.clip,
                soundId = m_musicId.ToString(),
                volume = track.volume,
            });
    }
}
