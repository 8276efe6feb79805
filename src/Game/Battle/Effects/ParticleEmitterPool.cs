namespace Mirelo;

/// <summary>Ready instances of one effect. What is asked for in a frame plays in the next one; who has finished comes back by itself.</summary>
public class ParticleEmitterPool : BaseObjectPool<VisualEffect>
{
    private const int StartAmount = 10;
    private const int Increment = 5;
    private const int LargestIncrement = 10;

    private const float PauseOfSound = 0.07f;

    public Template<VisualEffect>? m_effectPrefab;

    /// <summary>Heard with the effect; many at once sound like one.</summary>
    public AudioClip? m_sound;

    private readonly Dictionary<Color, Gradient> m_cachedGradients = [];
    private readonly List<VisualEffect> m_toRemoveElements = [];
    private readonly List<PlayParams> m_vfxToPlay = [];
    private Color? m_defaultColor;
    private bool m_inited;
    private float m_soundPause;

    public void InitParticlePool()
    {
        m_inited = true;
        DestroyInstances();
        Init(StartAmount, Increment, LargestIncrement);
    }

    /// <summary>The colour of all instances that nobody colours otherwise.</summary>
    public void SetDefaultColor(Color color)
    {
        m_defaultColor = color;
        if (m_inited)
            InitParticlePool();
    }

    public void PlayAt(PlayParams playParams) => m_vfxToPlay.Add(playParams);

    public void PlayAt(SceneObject transform) => PlayAt(new PlayParams { transform = transform });

    public void PlayAt(SceneObject transform, Color color) =>
        PlayAt(new PlayParams { transform = transform, applyColorGradient = true, color = color });

    /// <summary>Colours the start of the particles and, within their own fading, their whole life. White and black stay.</summary>
    public void SetColorGradient(VisualEffect effect, Color color)
    {
        if (!m_cachedGradients.TryGetValue(color, out var gradient))
        {
            if (effect.GetBaseParticleSystem() is not { } particles)
                return;
            gradient = Recolour(particles.ColorOverLifetime, color);
            m_cachedGradients[color] = gradient;
        }
        effect.SetColor(color, gradient);
    }

    public void SetStartColor(VisualEffect effect, Color color) => effect.SetColor(color, null);

    protected override VisualEffect? Create()
    {
        if (m_effectPrefab == null)
            return null;
        var effect = m_effectPrefab.Instantiate(GameManager.Instance?.GetFXContainer ?? Object);
        if (m_defaultColor is { } color)
            SetColorGradient(effect, color);
        effect.Object.SetActive(false);
        return effect;
    }

    /// <summary>Free ones sleep, so that a hundred of them cost nothing.</summary>
    public override void ReturnElement(VisualEffect obj)
    {
        base.ReturnElement(obj);
        obj.Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        m_soundPause -= Time.Delta;
        foreach (var request in m_vfxToPlay)
            Play(request);
        m_vfxToPlay.Clear();
        CollectFinished();
    }

    private void Play(PlayParams request)
    {
        if (GetFreeElement() is not { } effect)
            return;
        effect.Object.SetActive(true);
        effect.Object.Position = request.transform?.Position ?? request.position;
        if (request.applyColorGradient)
            SetColorGradient(effect, request.color);
        if (request.applyColor)
            SetStartColor(effect, request.color);
        if (request.applyRotation)
            effect.SetStartRotation(request.rotation);
        if (request.applyScale)
            effect.Object.LocalScale = new Vector2(request.scale);
        effect.SetTransformToFollow(request.followObject ? request.transform : null);
        if (request.maxTime > 0)
            effect.SetupLifetime(request.maxTime);
        effect.Play();
        PlaySound(effect.Object.Position);
    }

    private void PlaySound(Vector2 position)
    {
        if (m_sound == null || m_soundPause > 0)
            return;
        m_soundPause = PauseOfSound;
        SoundManager.Instance.PlaySfx(new SoundManager.SfxData { clip = m_sound, position = position, spatialBlend = 1, pitch = Rng.Range(0.9f, 1.2f) });
    }

    private void CollectFinished()
    {
        m_toRemoveElements.Clear();
        foreach (var effect in UsedElements)
            if (!effect.IsPlaying())
                m_toRemoveElements.Add(effect);
        foreach (var effect in m_toRemoveElements)
        {
            effect.SetTransformToFollow(null);
            ReturnElement(effect);
        }
    }

    private void DestroyInstances()
    {
        foreach (var effect in UsedElements.Concat(FreeElements))
            if (effect.IsAlive())
                effect.Object.Destroy();
        UsedElements.Clear();
    }

    private static Gradient Recolour(Gradient? gradient, Color color) => gradient == null
        ? new Gradient([(0, Color.White)])
        : new Gradient([.. gradient.Colors.Select(key => IsWhiteOrBlack(key.Color) ? key : (key.At, color))], gradient.Alphas?.ToArray());

    private static bool IsWhiteOrBlack(Color color) => color.WithAlpha(1) is var solid && (solid == Color.White || solid == Color.Black);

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
