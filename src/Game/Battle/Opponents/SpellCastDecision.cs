/*
 * Carries out one spell cast as a routine that AIAgent runs: it gets the circle at the casting
 * Gub, waits as if aiming, and casts from where the circle then is.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Aims the player's circle at a Gub and casts.</summary>
public class SpellCastDecision(PlayerManager playerManager, Blob blob, SpellID spellId, CastingSide castingSide)
    : Decision(playerManager, blob, castingSide)
{
    public SpellID spellId { get; } = spellId;

    public override string ToString() => $"Casting spell '{spellId}' in {castingSide} with score {score}";

    public override IEnumerator Apply()
    {
        playerManager.beingCastedSpell = spellId;
        // Without a circle the routine ends here, and AIAgent can take another decision.
        if (playerManager.GetPlayerSpellCircle(spellId, GetCastingPoint(), 1) is not { } circle)
            yield break;
        LogAiMessage($"Starting to cast spell '{spellId}'...");
        yield return Aim();
        LogAiMessage($"Casting spell '{spellId}' on {playerManager.ActiveSpellGubs.Count} gubs...");
        // Position and scale are read after the wait, so a change to the circle during it counts.
        if (playerManager.CastSpell(spellId, circle.Object.Position, circle.Object.LocalScale.X))
        {
            LogAiMessage($"Successfully casted spell '{spellId}'.");
            circle.Hide();
        }
        else
        {
            LogAiMessage($"Failed to cast spell '{spellId}'.");
        }
    }
}
