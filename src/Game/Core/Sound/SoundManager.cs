namespace Mirelo;

public class SoundManager
{
    private static SoundManager? s_instance;

    public static SoundManager Instance => s_instance ??= new SoundManager();

    public void SetListenerPosition(Vector2 position)
    {
    }

    public void PlaySfx(SfxData sfx)
    {
    }

    /// <summary>A sound that plays once.</summary>
    public class SfxData
    {
        public string clip = "";
        public float pitch = 1;
        public Vector2 position;

        /// <summary>0 sounds the same everywhere, 1 comes from its place.</summary>
        public float spatialBlend;
    }
}
