namespace Mirelo;

/// <summary>The looks and numbers of artefacts in battle.</summary>
public class ArtefactGameplaySettings : SettingsAsset
{
    /// <summary>Where a heavy body hits the ground.</summary>
    public Template? m_dustParticlesPrefab;
    public Template? m_explosionParticlesPrefab;

    public static ArtefactGameplaySettings? Instance => Resources.Load<ArtefactGameplaySettings>("Settings/ArtefactGameplaySettings");
}
