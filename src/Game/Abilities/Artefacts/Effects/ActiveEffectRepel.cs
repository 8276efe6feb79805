/*
 * Each cast makes one bubble at the chosen point and hands it all its figures, so the effect
 * itself keeps nothing about it afterwards.
 */
namespace Mirelo;

/// <summary>Places a bubble that keeps others away.</summary>
public class ActiveEffectRepel(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex) : ActiveArtefactEffect(data, ownerPlayerIndex)
{
    private readonly float m_radius = data.customParam1;
    private readonly float m_force = data.customParam2;

    public override ControlMode controlMode => ControlMode.TargetToActivate;

    protected override FingerCircle CreateFingerPointer() => CreateDefaultFingerPointer(m_radius);

    protected override bool CastInternal(List<Gub> targets, Vector2 castCenter)
    {
        if (GameManager.Instance is not { } game)
            return false;
        var settings = Tuning.repelSettings;
        var bubble = settings.spellCirclePrefab.Instantiate(game.GetObjectsContainer, castCenter);
        // The pointer shows the inner radius only; the outer one lies further out. A radius of 2
        // with 0.5 extra gives 2 and 2.5.
        bubble.SetSettings(m_radius, m_radius + settings.extraOuterRadius, m_force, settings.durationSeconds);
        bubble.SetRepelling(true);
        return true;
    }
}
