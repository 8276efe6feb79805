namespace Mirelo;

/// <summary>Ready instances of one effect. What is asked for in a frame plays in the next one.</summary>
public class ParticleEmitterPool : BaseObjectPool<VisualEffect>
{
    public Template<VisualEffect>? m_effectPrefab;

    private readonly List<PlayParams> m_vfxToPlay = [];

    public void InitParticlePool()
    {
    }

    public void SetDefaultColor(Color color)
    {
    }

    public void PlayAt(PlayParams playParams) => m_vfxToPlay.Add(playParams);

    public void PlayAt(SceneObject transform) => PlayAt(new PlayParams { transform = transform });

    public void PlayAt(SceneObject transform, Color color) =>
        PlayAt(new PlayParams { transform = transform, applyColorGradient = true, color = color });

    protected override void OnFrame() => m_vfxToPlay.Clear();

    /// <summary>Where and how to play an effect once.</summary>
    public class PlayParams
    {
        /// <summary>Plays at this object, else at the position.</summary>
        public SceneObject? transform;
        public Vector2 position;
        public bool applyRotation;
        public float rotation;
        public bool applyScale;
        public float scale;

        /// <summary>Colours the whole life of the particles; <see cref="applyColor"/> only their start.</summary>
        public bool applyColorGradient;
        public bool applyColor;
        public Color color;
        public bool followObject;

        /// <summary>Seconds until it stops; 0 lets it play to its end.</summary>
        public float maxTime;
    }
}
