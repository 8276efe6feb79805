/*
 * Carries out one artefact use as a routine that AIAgent runs. It looks up the active effect and
 * casts at once when a tap is enough; otherwise it places the pointer, waits as if aiming, and
 * then casts.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Uses an active artefact, aiming first where it has to be aimed.</summary>
public class ArtefactCastDecision(PlayerManager playerManager, Blob blob, string artefactId, CastingSide castingSide)
    : Decision(playerManager, blob, castingSide)
{
    private const float TapTime = 0.01f;

    public string artefactId { get; } = artefactId;

    public override string ToString() => $"Casting artefact '{artefactId}' in {castingSide} with score {score}";

    public override IEnumerator Apply()
    {
        // An artefact that is no longer active by now ends the routine without a cast.
        if (playerManager.GetActiveArtefact(artefactId) is not { } effect)
            yield break;
        // Read once before the waits, so the cast does not follow a Gub that moves meanwhile.
        var point = GetCastingPoint();
        LogAiMessage($"Starting to use artefact '{artefactId}'...");
        if (effect.controlMode == ActiveArtefactEffect.ControlMode.TapToActivate)
        {
            yield return Wait.Seconds(TapTime);
            Use(point);
            yield break;
        }
        var pointer = effect.GetFingerPointer();
        pointer?.SetVisualsVisible(false);
        pointer?.Show();
        // Only the pointer gets the validated place, or the raw point when validation yields null;
        // Use passes on the raw point.
        if (pointer != null)
            pointer.Object.Position = effect.ValidateTargetPosition(point) ?? point;
        yield return Aim();
        LogAiMessage($"Using artefact '{artefactId}' on {playerManager.ActiveSpellGubs.Count} gubs...");
        if (Use(point))
            pointer?.Hide();
    }

    // The effect itself finds the valid place once more.
    private bool Use(Vector2 point)
    {
        var isUsed = playerManager.CastArtefactSpell(artefactId, point);
        LogAiMessage(isUsed ? $"Successfully used artefact '{artefactId}'." : $"Failed to use artefact '{artefactId}'.");
        return isUsed;
    }
}
