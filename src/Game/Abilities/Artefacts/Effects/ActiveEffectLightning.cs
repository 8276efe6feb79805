/*
 * Runs a storm that picks a living enemy Gub at intervals and strikes the place where it stands.
 * Storm sets the rhythm, PickVictim chooses, and Strike runs as a routine of its own, so its delay
 * doesn't hold up the next strike. The end of the match stops both new strikes and blows still
 * pending.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Strikes enemies, one after another. Each enemy player is equally likely to be struck, however many Gubs it has.</summary>
public class ActiveEffectLightning(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex) : ActiveArtefactEffect(data, ownerPlayerIndex)
{
    private const float FirstDarkness = 2;
    private const float SecondsToFirstStrike = 1;
    private const float StrikeEffectSeconds = 5;
    private const int PicksPerEnemy = 3;

    private readonly ArtefactGameplaySettings.LightningArtefactSettings m_settings = Tuning.lightningSettings;
    /// <summary>
    /// Counts strikes, not players. The fraction is cut off and there is at least one: 2.9 gives 2,
    /// 0.4 gives 1.
    /// </summary>
    private readonly int m_enemiesCount = Math.Max(1, (int)data.customParam1);
    private List<PlayerManager>? m_enemyManagers;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    /// <summary>
    /// Gathered at the first pick and kept for later casts.
    /// </summary>
    private List<PlayerManager> Enemies =>
        m_enemyManagers ??= [.. GameManager.Instance?.GetPlayerManagerList().Where(player => !IsOwner(player.index)) ?? []];

    protected override bool CastInternal(List<Gub> targets, Vector2 castCenter)
    {
        StartCoroutine(Storm());
        return true;
    }

    private IEnumerator Storm()
    {
        GameManager.Instance?.skyEffects?.MakeSkyDark(FirstDarkness);
        yield return Wait.Seconds(SecondsToFirstStrike);
        // The victim is picked last, just before its strike; when none is found the storm ends
        // early.
        for (var strikes = m_enemiesCount; strikes > 0 && !IsMatchOver && PickVictim() is { } victim; strikes--)
        {
            StartCoroutine(Strike(victim.Object.Position));
            yield return Wait.Seconds(m_settings.durationPerKill);
        }
    }

    /// <summary>
    /// Each enemy enters up to three candidates, whether it has 5 Gubs or 50. A pick that is no
    /// valid target isn't repeated, which lowers that player's share.
    /// </summary>
    private Gub? PickVictim()
    {
        var candidates = new List<Gub>();
        foreach (var enemy in Enemies)
            for (var i = 0; i < PicksPerEnemy; i++)
                if (enemy.GetAliveGubs().TakeRandom() is { } gub && gub.IsAlive() && IsValidTarget(gub))
                    candidates.Add(gub);
        return candidates.TakeRandom();
    }

    /// <summary>
    /// The place is fixed before the delay, so the victim may escape and others may be hit.
    /// </summary>
    private IEnumerator Strike(Vector2 place)
    {
        if (GameManager.Instance is not { } game)
            yield break;
        m_settings.lightningParticlesPrefab.ShowAt(place, StrikeEffectSeconds);
        // Twice the interval, so that the darkness asked for reaches past the next strike.
        game.skyEffects?.MakeSkyDark(2 * m_settings.durationPerKill);
        game.skyEffects?.MakeSkyLightning(2 * m_settings.durationPerKill);
        yield return Wait.Seconds(m_settings.strikeDelay);
        if (IsMatchOver)
            yield break;
        game.CameraControllerGame?.Shake(m_settings.screenShakeDuration, m_settings.screenShakeForce, m_settings.screenShakeCurve);
        foreach (var collider in Physics.OverlapCircleAll(place, m_settings.explosionRadius, m_settings.explosionLayer))
        {
            // The owner's Gubs are spared, while fruit is destroyed whoever cast the spell.
            if (collider.Object.Get<Gub>() is { } gub && !IsOwner(gub.playerIndex))
                gub.Kill();
            collider.Object.Get<MacedoniaFruit>()?.DestroyFruit();
        }
    }
}
