/*
 * Checks effects, music and volumes on the real audio sources under the SoundManager's object,
 * which the constructor looks up for each test. Requests go through SoundManager, or through a
 * MusicPlayer added by Ask, and are carried out as frames pass. SetSwitches saves the player's
 * choices and then has both volumes worked out again.
 */
namespace Mirelo.Tests;

public class SoundManagerTests : GameTest
{
    private static readonly SoundManager.SfxData s_coin = new() { clip = Resources.Require<AudioClip>("Sounds/Ui/Coin") };

    private readonly List<AudioSource> m_effects;
    private readonly AudioSource m_music;

    public SoundManagerTests()
    {
        var manager = SoundManager.Instance.Object;
        m_effects = manager.Find("SfxSources")!.GetAllInChildren<AudioSource>();
        m_music = manager.Find("MusicSource")!.Get<AudioSource>()!;
    }

    private static void SetSwitches(bool music, bool sound)
    {
        SettingsDataManager.Instance.UpdateAndSaveData(new() { musicOn = music, soundOn = sound });
        SoundManager.Instance.UpdateMusicVolume();
        SoundManager.Instance.UpdateSoundVolume();
    }

    private static void Ask(SoundSettings.MusicId id)
    {
        // The id is set before any frame runs, and two frames pass before the caller looks at the
        // music.
        new SceneObject("Music").Add<MusicPlayer>().m_musicId = id;
        Frame();
        Frame();
    }

    [Fact]
    public void EffectsTakeTurnsOnFiveSources()
    {
        // Six sounds share five sources, so the sixth, at X = 5, takes the first source again:
        // hence 5, 1, 2, 3, 4.
        for (var i = 0; i < 6; i++)
            SoundManager.Instance.PlaySfx(new() { clip = s_coin.clip, position = new(i, 0) });
        // PlaySfx only notes the request; the sources start with the next frame.
        Assert.DoesNotContain(m_effects, source => source.IsPlaying);
        Frame();
        Assert.Equal([5, 1, 2, 3, 4], m_effects.Select(source => source.Object.Position.X));
        Assert.All(m_effects, source => Assert.True(source.IsPlaying));
    }

    [Fact]
    public void SwitchesAndFocusSilence()
    {
        SetSwitches(music: false, sound: false);
        // A sound asked for while the switch is off is dropped, not kept: switching on before the
        // next frame does not bring it back.
        SoundManager.Instance.PlaySfx(s_coin);
        SetSwitches(music: true, sound: true);
        Frame();
        Assert.DoesNotContain(m_effects, source => source.IsPlaying);

        App.SetFocus(false);
        Assert.Equal((0f, 0f), (m_music.Volume, m_effects[0].Volume));
        App.SetFocus(true);
        Assert.True(m_music.Volume > 0 && m_effects[0].Volume > 0);
    }

    [Fact]
    public void ASceneChoosesItsMusicAndTheSamePlaysOn()
    {
        Ask(SoundSettings.MusicId.Menu);
        Assert.Equal("Sounds/Music/Menu", m_music.Clip?.Path);
        // Stopping by hand makes a restart visible: neither the same id nor None may start the
        // music again.
        m_music.Stop();
        Ask(SoundSettings.MusicId.Menu);
        Ask(SoundSettings.MusicId.None);
        Assert.False(m_music.IsPlaying);
        Ask(SoundSettings.MusicId.Gameplay);
        Assert.Equal(("Sounds/Music/Battle", true), (m_music.Clip?.Path, m_music.IsPlaying));
        // Null stops the music and also forgets it, so the same id then starts it anew, unlike
        // after the bare Stop above.
        SoundManager.Instance.PlayMusic(null);
        Assert.False(m_music.IsPlaying);
        Ask(SoundSettings.MusicId.Gameplay);
        Assert.True(m_music.IsPlaying);
    }

    [Fact]
    public void MusicIsSoftenedForAFanfareOnlyWhileItIsHeard()
    {
        Ask(SoundSettings.MusicId.Gameplay);
        var loud = m_music.Volume;
        SoundManager.Instance.SoftenMusic();
        Assert.InRange(m_music.Volume, 0.01f, loud / 2);
        // Asking for music, even for what is already playing, brings the full volume back at once.
        Ask(SoundSettings.MusicId.Gameplay);
        Assert.Equal(loud, m_music.Volume);

        SoundManager.Instance.SoftenMusic();
        // Still soft after 2 and loud again after 10 in all, so the softening ends by itself
        // somewhere between.
        Run(2);
        Assert.InRange(m_music.Volume, 0.01f, loud / 2);
        Run(8);
        Assert.Equal(loud, m_music.Volume);

        // With sound off no fanfare is heard, so the music must not give way to it.
        SetSwitches(music: true, sound: false);
        SoundManager.Instance.SoftenMusic();
        Assert.Equal(loud, m_music.Volume);
    }
}
