namespace Mirelo.Content;

/// <summary>Lets the clips of its object make sounds: they call <see cref="PlaySound"/> or <see cref="PlaySoundInView"/> in an event.</summary>
internal sealed class SoundCue : Component
{
    public void PlaySound(string name) => Play(name);

    /// <summary>Where the object is, and only while one sees it.</summary>
    public void PlaySoundInView(string name)
    {
        if (Camera.Main?.View.Contains(Object.Position) == true)
            Play(name, Object.Position);
    }

    /// <param name="name">Its path below "Sounds".</param>
    /// <param name="place">Where it is heard; everywhere without one.</param>
    public static void Play(string name, Vector2? place = null, float spatialBlend = 1) => SoundManager.Instance.PlaySfx(new SoundManager.SfxData
    {
        clip = Resources.Require<AudioClip>("Sounds/" + name),
        position = place ?? Vector2.Zero,
        spatialBlend = place == null ? 0 : spatialBlend,
    });
}
