/*
 * Turns each ArtefactCasted message into sound and pictures. Tell plays the cue, shows a banner if
 * the caster isn't human, and hands the artefact to ShowOn, which puts it on the caster's bar and
 * notes in m_shown when it ends. OnFrame runs those entries down and clears them. Silence, merging
 * and aimed artefacts get extra effects that end by themselves.
 */
using static Mirelo.ArtefactEffectIds;

namespace Mirelo.Content;

/// <summary>
/// Tells everybody when an artefact was cast: one hears it, its picture stands on its caster's bar for as long as it works,
/// and what an enemy has cast is announced before it strikes.
/// </summary>
internal sealed class ArtefactCues : Component
{
    private const float EffectSeconds = 4;
    private const float FarSeconds = 2.5f;

    private readonly List<Shown> m_shown = [];

    private static ArtefactGameplaySettings Tuning => ArtefactGameplaySettings.Instance;

    /// <summary>
    /// End is a moment of Time.Now, while Seconds keeps the whole length, which the radial timer
    /// needs to work out the share left.
    /// </summary>
    private sealed record Shown(PlayerStatusBar Bar, string ArtefactId, float Seconds, double End);

    protected override void OnEnabled() => this.Hear<ArtefactCasted>(Tell);

    protected override void OnFrame()
    {
        // Runs backwards, because RemoveAt moves later entries down and a forward loop would skip
        // one.
        for (var i = m_shown.Count - 1; i >= 0; i--)
        {
            var (bar, artefactId, seconds, end) = m_shown[i];
            // With 1 of 4 seconds left the timer gets 0.25.
            bar.GetArtefactEffect(artefactId)?.SetRadialTimer((float)(end - Time.Now) / seconds);
            if (end > Time.Now)
                continue;
            bar.ClearEffects(artefactId, setToZero: true);
            m_shown.RemoveAt(i);
        }
    }

    private void Tell(ArtefactCasted message)
    {
        var artefact = message.effect.artefactData;
        // Without a game or a known caster nothing is told, not even the sound.
        if (GameManager.Instance is not { } game || game.GetPlayerManager(message.effect.ownerPlayerIndex) is not { } caster)
            return;
        SoundCue.Play("Artefacts/" + artefact.effectId);
        if (!caster.playerInfo.human)
            ArtefactBanner.Show(artefact.artefactId, caster.GetGubColorPreset.bodyColor);
        if (game.playerStatusBarPanel?.FindStatusBar(caster.index) is { } bar)
            ShowOn(bar, artefact);
        if (artefact.effectId == TRANQUILITY)
            ShowSilence(game, caster);
        if (artefact.effectId == MERGE)
            ArtefactParticles.Merging.ShowAt(message.position, EffectSeconds);
        if (message.effect.controlMode == ActiveArtefactEffect.ControlMode.TargetToActivate)
            FarMark.Show(artefact.artefactId, () => message.position, FarSeconds);
    }

    private void ShowOn(PlayerStatusBar bar, MatchInfo.GameplayArtefactData artefact)
    {
        var seconds = SecondsOf(artefact);
        // Zero means that the bar shows nothing, and it also keeps OnFrame from dividing by zero.
        if (seconds <= 0)
            return;
        // A second cast replaces the first entry. Cast at 10 and again at 12 for 4 seconds, the
        // old entry would otherwise clear the picture at 14 instead of 16.
        m_shown.RemoveAll(shown => shown.Bar == bar && shown.ArtefactId == artefact.artefactId);
        bar.AddArtefactEffect(artefact.artefactId);
        m_shown.Add(new Shown(bar, artefact.artefactId, seconds, Time.Now + seconds));
    }

    /// <summary>Silence shows on those who suffer it, and the battle does that by itself.</summary>
    private static float SecondsOf(MatchInfo.GameplayArtefactData artefact) => artefact.effectId switch
    {
        TRANQUILITY => 0,
        SUNDEL or FLOOD => artefact.customParam1,
        BLORVA => artefact.customParam2,
        LEVITATE => Tuning.levitateSettings.duration,
        REPEL => Tuning.repelSettings.durationSeconds,
        LIGHTNING => 1 + artefact.customParam1 * Tuning.lightningSettings.durationPerKill,
        METEOR_SHOWER => 1 + artefact.customParam1 * Tuning.meteorShowerSettings.meteorIntervalSeconds,
        _ => 2,
    };

    private static void ShowSilence(GameManager game, PlayerManager caster)
    {
        foreach (var gub in game.GetPlayerManagerList().Where(player => player != caster).SelectMany(player => player.GetAliveGubs()))
        {
            var lotus = ArtefactParticles.Silence.ShowAt(gub.Object.Position, EffectSeconds).Get<VisualEffect>()!;
            lotus.SetTransformToFollow(gub.Object);
            // Taken once, at the cast, so that the lotus fits large and small Gubs.
            lotus.Object.LocalScale = gub.Object.LocalScale;
            lotus.Play();
        }
    }
}
