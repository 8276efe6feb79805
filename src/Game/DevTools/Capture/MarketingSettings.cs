namespace Mirelo;

/// <summary>What the capture scene shows: one large, living Gub on a plain ground, to be recorded.</summary>
public class MarketingSettings : SettingsAsset
{
    public Color backgroundColor = new(0, 1, 0, 1);
    public float zoom = 8;
    public GubRaceID gub;

    private MarketingSceneController? m_controller;
    private GubIcon? m_currentGubIcon;

    /// <summary>Null when the scene is left.</summary>
    public void SetController(MarketingSceneController? controller) => m_controller = controller;

    public void SetGub(GubIcon? icon) => m_currentGubIcon = icon;

    public bool HasGub() => m_currentGubIcon.IsAlive();

    /// <summary>In the place of the one before.</summary>
    public void AddGub() => SetGub(m_controller?.AddGub());

    public void PlayCelebration() => m_currentGubIcon?.PlayCelebration();

    public void PlayUnlock() => m_currentGubIcon?.PlayUnlock();

    public void PlayIdle() => m_currentGubIcon?.OnIdleAnimationEnded();
}
