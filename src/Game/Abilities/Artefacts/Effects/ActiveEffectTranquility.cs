/*
 * Hands the duration to every player but the owner and keeps no timer of its own.
 */
namespace Mirelo;

/// <summary>Nobody else can cast for a while.</summary>
public class ActiveEffectTranquility(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex) : ActiveArtefactEffect(data, ownerPlayerIndex)
{
    private readonly float m_duration = data.customParam1;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Gub> targets, Vector2 castCenter)
    {
        // Without a game the list is empty: nobody is silenced, yet the cast still returns true.
        foreach (var player in GameManager.Instance?.GetPlayerManagerList() ?? [])
            if (!IsOwner(player.index))
                player.DisableSpellCasting(m_duration);
        return true;
    }
}
