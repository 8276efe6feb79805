/*
 * While a rain stage is set, HitTheExposed looks at regular intervals for Gubs that are not yet
 * affected, lets AcidRainExposure pick the wet ones and passes them to Hit. Two sets keep a Gub
 * from being hit again: one for good, one until a timer runs ForgetShrunk. ForgetHits empties both
 * and stops the timers.
 */
using System.Collections;

namespace Mirelo;

// What a rain does to those it hits.
public partial class AcidRainGameModeController
{
    /// <summary>Killed or greyed; they are never hit again.</summary>
    private readonly HashSet<Gub> m_listGubsAffectedByRainPersistently = [];

    /// <summary>Shrunk a moment ago.</summary>
    private readonly HashSet<Gub> m_listGubsAffectedByRainTemporarily = [];
    private readonly List<Tween> m_listCurrentTweens = [];

    private IEnumerator HitTheExposed()
    {
        var exposure = new AcidRainExposure(m_acidRainArenaProvider!.ListOpenedAreas, Stats.horizontalDistanceToCheckRaycastInOpenedAreas);
        while (m_currentRainStage is { } stage)
        {
            var candidates = playerManagersProvider!.GetPlayerManagerList().SelectMany(player => player.GetAliveGubs()).Where(gub => !IsAffected(gub)).ToList();
            if (candidates.Count > 0)
            {
                // Checked again, since Find may name a Gub more than once and the first hit has
                // already put it into a set.
                foreach (var gub in exposure.Find(candidates))
                    if (!IsAffected(gub))
                        Hit(gub, stage.acidRainEffect.effectType);
                // Each timer empties the whole temporary set, so a shrunk Gub can be hit again
                // after this time at the latest, or sooner if an earlier timer fires.
                m_listCurrentTweens.Add(Tween.After(Stats.secondsToResetRainTemporaryEffects, ForgetShrunk));
            }
            yield return Wait.Seconds(Stats.secondsToCheckRaining);
        }
    }

    private bool IsAffected(Gub gub) => m_listGubsAffectedByRainPersistently.Contains(gub) || m_listGubsAffectedByRainTemporarily.Contains(gub);

    private void Hit(Gub gub, AcidRainEffectType effect)
    {
        switch (effect)
        {
            case AcidRainEffectType.Shrink:
                Shrink(gub);
                // Leaves here because Shrink picks the set itself; the other effects last and go
                // on to the line below the switch.
                return;
            case AcidRainEffectType.Die:
                gub.Kill();
                break;
            case AcidRainEffectType.TurnToGrey:
                gub.Unteam();
                break;
        }
        m_listGubsAffectedByRainPersistently.Add(gub);
    }

    private void Shrink(Gub gub)
    {
        gub.DowngradeSize(playVFX: false);
        PlayShrinkEffect(gub.Object.Position);
        // Looks at the size after shrinking: a Gub left with 1 or more lives on and may shrink
        // again later, one left with 0 dies.
        if (gub.sizeLevel >= 1)
        {
            m_listGubsAffectedByRainTemporarily.Add(gub);
            return;
        }
        gub.Kill();
        m_listGubsAffectedByRainPersistently.Add(gub);
    }

    private void PlayShrinkEffect(Vector2 position)
    {
        var pool = m_acidRainArenaProvider!.AcidRainMonoPoolShrinkVFX;
        // With no free element the picture is left out, but the hit still counts.
        if (pool.GetFreeElement(pool.PoolContainer) is not { } effect)
            return;
        effect.ShrinkVFXCompleted += OnShrinkEffectCompleted;
        effect.Object.Position = position;
        effect.Play();
    }

    private void OnShrinkEffectCompleted(AcidRainShrinkVFX effect)
    {
        // The element will be used again; without this, its next run would call the handler twice.
        effect.ShrinkVFXCompleted -= OnShrinkEffectCompleted;
        m_acidRainArenaProvider?.AcidRainMonoPoolShrinkVFX.ReturnElement(effect);
    }

    private void ForgetShrunk()
    {
        m_listGubsAffectedByRainTemporarily.Clear();
        // The timers are started one after another with the same delay, so the one that has just
        // fired is the first in the list.
        if (m_listCurrentTweens.Count > 0)
            m_listCurrentTweens.RemoveAt(0);
    }

    private void ForgetHits()
    {
        m_listGubsAffectedByRainPersistently.Clear();
        m_listGubsAffectedByRainTemporarily.Clear();
        // A timer still running would otherwise empty the temporary set in the middle of a later
        // rain.
        m_listCurrentTweens.ForEach(reset => reset.Kill());
        m_listCurrentTweens.Clear();
    }
}
