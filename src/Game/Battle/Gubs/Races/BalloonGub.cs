/*
 * Adds a step to the size factor with each upgrade, so growth shrinks in proportion, while maximum
 * health is multiplied.
 */
namespace Mirelo;

/// <summary>Grows fast while it is small, and ever slower the larger it is.</summary>
public class BalloonGub : Gub
{
    private const float StartMaximumHP = 40;
    private const float EffectScale = 0.75f;

    public BalloonGubSettings m_settings = null!;

    public override void UpgradeSize(bool playVFX)
    {
        if (playVFX)
            m_visual.PlayEffect(PoolLocator.EffectType.Grow, EffectScale * sizeFactor, follow: true);
        sizeFactor += playerManager.playerConfiguration.GetGrowSpellMultipler() * Settings.general.upgradeSizeStep;
        // With a multiplier of 2, the starting 40 becomes 80, then 160.
        maximumHP *= m_settings.sizeHpMultiplier;
    }

    protected override void OnStart()
    {
        maximumHP = StartMaximumHP;
        base.OnStart();
    }
}
