namespace Mirelo;

/// <summary>
/// The weather over the arena. Each effect lasts as long as the longest request for it. Acid rain brings a darkness of its
/// own, which takes the place of the ordinary one.
/// </summary>
public class SkyEffectsController : Component
{
    private const string DarkSkyEnabledAttribute = "enabled";
    private const float HeightAboveView = 0.5f;

    public StateAnimator? m_originalDarkSkyAnimator;
    public StateAnimator? m_evenDarkerSkyAnimator;
    public ClipPlayer? m_darkLightningAnimation;
    public ClipPlayer? m_brightLightningAnimation;
    public ParticleSystem? m_originalRainParticles;

    /// <summary>Worlds with so light a sky that they need the stronger overlays.</summary>
    public List<WorldID> m_brightWorlds = [];
    public StateAnimator? m_darkSkyAcidRainAnimator;
    public ParticleSystem? m_acidRainParticles;

    private readonly Weather m_darkSky = new();
    private readonly Weather m_lightning = new();
    private readonly Weather m_rain = new();
    private readonly Weather m_acidRainDarkSky = new();
    private readonly Weather m_acidRain = new();
    private readonly Weather[] m_all;
    private bool m_initialized;

    public SkyEffectsController() => m_all = [m_lightning, m_darkSky, m_rain, m_acidRainDarkSky, m_acidRain];

    /// <summary>Chooses the looks for the match's world and hangs them over the arena.</summary>
    /// <param name="horizontalBounds">Smallest and largest x of the camera.</param>
    /// <param name="verticalBounds">Smallest and largest y of the camera.</param>
    public void Setup(Vector2 horizontalBounds, Vector2 verticalBounds)
    {
        var isBright = m_brightWorlds.Contains(MetagameInfo.Instance.GetWorldOfMatch());
        UseAnimator(m_darkSky, isBright ? m_evenDarkerSkyAnimator : m_originalDarkSkyAnimator);
        UseAnimator(m_acidRainDarkSky, m_darkSkyAcidRainAnimator);
        UseParticles(m_rain, m_originalRainParticles);
        UseParticles(m_acidRain, m_acidRainParticles);
        m_lightning.Object = (isBright ? m_brightLightningAnimation : m_darkLightningAnimation)?.Object;
        m_lightning.Show = on => m_lightning.Object?.SetActive(on);

        var place = new Vector2((horizontalBounds.X + horizontalBounds.Y) / 2, verticalBounds.Y + HeightAboveView);
        foreach (var weather in m_all)
        {
            if (!weather.Object.IsAlive())
                continue;
            weather.Object.SetActive(false);
            weather.Object.Position = place;
        }
        m_initialized = true;
    }

    public void MakeSkyDark(float duration)
    {
        if (!m_acidRainDarkSky.IsOn)
            m_darkSky.Last(duration);
    }

    public void MakeSkyLightning(float duration) => m_lightning.Last(duration);

    public void MakeSkyRaining(float duration) => m_rain.Last(duration);

    public void MakeSkyAcidRainDark(float duration)
    {
        CancelSkyDark();
        m_acidRainDarkSky.Last(duration);
    }

    public void MakeSkyAcidRaining(float duration) => m_acidRain.Last(duration);

    public void CancelSkyDark() => m_darkSky.TimeLeft = 0;

    public void CancelSkyLightning() => m_lightning.TimeLeft = 0;

    public void CancelSkyRaining() => m_rain.TimeLeft = 0;

    public void CancelAcidRainSkyDark() => m_acidRainDarkSky.TimeLeft = 0;

    public void CancelSkyAcidRaining() => m_acidRain.TimeLeft = 0;

    protected override void OnFrame()
    {
        if (!m_initialized)
            return;
        foreach (var weather in m_all)
            weather.Update();
    }

    private static void UseAnimator(Weather weather, StateAnimator? animator)
    {
        weather.Object = animator?.Object;
        weather.Show = on =>
        {
            animator!.Object.SetActive(true);
            animator.SetBool(DarkSkyEnabledAttribute, on);
        };
    }

    private static void UseParticles(Weather weather, ParticleSystem? particles)
    {
        weather.Object = particles?.Object;
        weather.Show = on =>
        {
            particles!.Object.SetActive(true);
            if (on)
                particles.Play();
            else
                particles.Stop();
        };
    }

    /// <summary>One effect: how long it still lasts, and how it is shown. Only a change is shown.</summary>
    private sealed class Weather
    {
        public SceneObject? Object;
        public Action<bool>? Show;
        public float TimeLeft;

        /// <summary>As of the last frame.</summary>
        public bool IsOn { get; private set; }

        public void Last(float seconds) => TimeLeft = MathF.Max(TimeLeft, seconds);

        public void Update()
        {
            if (TimeLeft > 0)
                TimeLeft -= Time.Delta;
            var isOn = TimeLeft > 0;
            if (isOn != IsOn && Object.IsAlive())
                Show?.Invoke(isOn);
            IsOn = isOn;
        }
    }
}
