namespace Mirelo;

/// <summary>The looks and numbers of artefacts in battle, a block for each that needs any.</summary>
public partial class ArtefactGameplaySettings : SettingsAsset
{
    public static ArtefactGameplaySettings Instance => Resources.Require<ArtefactGameplaySettings>("Settings/ArtefactGameplaySettings");

    /// <summary>A circle. Its first sprite shows how wide it is.</summary>
    public required Template<FingerCircle> defaultFingerPointer;

    // Where a heavy body hits the ground.
    public required Template dustParticlesPrefab;
    public required Template explosionParticlesPrefab;

    public required LevitateArtefactSettings levitateSettings;
    public required LightningArtefactSettings lightningSettings;
    public required SundelArtefactSettings sundelSettings;
    public required FloodArtefactSettings floodSettings;
    public required MeteorShowerArtefactSettings meteorShowerSettings;
    public required GubRainArtefactSettings gubRainSettings;
    public required MergeArtefactSettings mergeSettings;
    public required RepelArtefactSettings repelSettings;
    public required WalloxArtefactSettings walloxSettings;
}
