/*
 * CastInternal only picks the eater and its prey; UpdateLogic then feeds it, one prey per
 * interval, over many calls. Eaten levels buy sizes up to gubSizeMax, and Finish adds the free
 * sizes, which may go beyond it. A set m_growingGub marks a running merge, and Finish clears it.
 */
namespace Mirelo;

/// <summary>The largest of the selected Gubs eats the others, one by one, and grows.</summary>
public class ActiveEffectMerge(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex) : ActiveArtefactEffect(data, ownerPlayerIndex)
{
    private const float EffectSeconds = 4;

    private readonly ArtefactGameplaySettings.MergeArtefactSettings m_settings = Tuning.mergeSettings;
    private readonly float m_radius = data.customParam1;

    /// <summary>Sizes that the growing Gub gets on top, even beyond the largest.</summary>
    private readonly int m_extraFreeSizes = Math.Max(0, (int)data.customParam2);

    private Gub? m_growingGub;
    private List<Gub> m_gubsToEat = [];
    private float m_timeTillNextEat;
    private int m_eatenLevels;

    public override ControlMode controlMode => ControlMode.TargetToActivate;

    public override void UpdateLogic()
    {
        if (m_growingGub is not { } gub || IsMatchOver)
            return;
        // Between two meals anything may happen to them.
        m_gubsToEat.RemoveAll(prey => !CanTakePart(prey));
        // Also the regular end: after the last meal, or with a lone Gub that had no prey at all,
        // the next update comes here and hands out the free sizes.
        if (m_gubsToEat.Count == 0 || !CanTakePart(gub))
        {
            Finish(gub);
            return;
        }
        m_timeTillNextEat -= Time.Delta;
        // A loop, so that a long frame catches up: with 0.5 s between meals, a frame of 1.2 s at
        // timer 0 eats three times.
        while (m_timeTillNextEat <= 0)
        {
            if (gub.sizeLevel >= m_settings.gubSizeMax)
            {
                Finish(gub);
                return;
            }
            if (m_gubsToEat.Count == 0)
                return;
            EatNext(gub);
            m_timeTillNextEat += m_settings.delayedMergeSeconds;
        }
    }

    protected override FingerCircle CreateFingerPointer() => CreateDefaultFingerPointer(m_radius, ownerPlayerIndex);

    protected override bool CastInternal(List<Gub> targets, Vector2 castCenter)
    {
        // Puts the largest last and, among equals, the one nearest to the centre, so the eater is
        // the last entry and the smallest are eaten first.
        var fromSmallest = targets
            .OrderBy(gub => gub.sizeLevel)
            .ThenByDescending(gub => Vector2.Distance(gub.Object.Position, castCenter))
            .ToList();
        if (fromSmallest.Count == 0)
            return false;
        var largest = fromSmallest[^1];
        if (largest.sizeLevel >= m_settings.gubSizeMax + m_extraFreeSizes || fromSmallest.Count == 1 && m_extraFreeSizes == 0)
            return false;
        m_growingGub = largest;
        m_gubsToEat = fromSmallest[..^1];
        (m_timeTillNextEat, m_eatenLevels) = (0, 0);
        return true;
    }

    private bool CanTakePart(Gub gub) => gub.IsAlive() && IsValidTarget(gub);

    private void EatNext(Gub gub)
    {
        var prey = m_gubsToEat[0];
        m_gubsToEat.RemoveAt(0);
        // A prey of size 0 still counts as one level. What is left over is kept for the next meal:
        // with a multiplier of 3, two prey of size 2 give 4 levels, so one growth and 1 left.
        m_eatenLevels += Math.Max(1, prey.sizeLevel);
        prey.Kill();
        while (m_eatenLevels >= m_settings.gubSizeMultiplier && gub.sizeLevel < m_settings.gubSizeMax)
        {
            m_eatenLevels -= m_settings.gubSizeMultiplier;
            gub.UpgradeSize(playVFX: true);
        }
    }

    private void Finish(Gub gub)
    {
        m_growingGub = null;
        m_gubsToEat = [];
        if (!CanTakePart(gub))
            return;
        // With a maximum of 5 and 2 free sizes, a Gub of size 4 gets 2 and ends at 6, while one of
        // size 6 gets only 1, as 7 is the limit.
        var steps = Math.Min(m_extraFreeSizes, m_settings.gubSizeMax + m_extraFreeSizes - gub.sizeLevel);
        if (steps <= 0)
            return;
        for (var i = 0; i < steps; i++)
            gub.UpgradeSize(playVFX: true);
        m_settings.mergeParticlesPrefab.ShowAt(gub.Object.Position, EffectSeconds);
    }
}
