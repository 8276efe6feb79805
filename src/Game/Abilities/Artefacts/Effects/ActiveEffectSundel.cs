/*
 * A cast pauses the water and shows particles for the same duration; UpdateLogic then keeps them
 * at the water's surface. Both objects are remembered from the last cast.
 */
namespace Mirelo;

/// <summary>Holds back the rising water.</summary>
public class ActiveEffectSundel(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex) : ActiveArtefactEffect(data, ownerPlayerIndex)
{
    private readonly float m_duration = data.customParam1;
    private SceneObject? m_activeParticles;
    private WaterSuddenDeathController? m_water;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    /// <summary>The particles stay on the surface.</summary>
    public override void UpdateLogic()
    {
        // Covers the time before the first cast, when both are null, and the time after the
        // particles have gone.
        if (!m_activeParticles.IsAlive() || !m_water.IsAlive())
            return;
        var body = m_water.GetWaterBodyBounds();
        m_activeParticles.Position = new Vector2(body.Min.X, body.Max.Y);
    }

    protected override bool CastInternal(List<Gub> targets, Vector2 castCenter)
    {
        m_water = WaterSuddenDeathController.Instance;
        if (m_water == null)
        {
            Log.Error("Couldn't find `WaterSuddenDeathController`!");
            return false;
        }
        // Only one set of particles is remembered, so an older one would stay behind unmoved if it
        // were not removed here.
        if (m_activeParticles.IsAlive())
            m_activeParticles.Destroy();
        m_water.PauseWaterRising(m_duration);
        m_activeParticles = Tuning.sundelSettings.particleSystemPrefab.ShowAt(Vector2.Zero, m_duration);
        // The particles were made at the zero point; this puts them on the surface without waiting
        // for the next update. It needs both fields set above.
        UpdateLogic();
        return true;
    }
}
