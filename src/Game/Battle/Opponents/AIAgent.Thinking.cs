/*
 * Runs an agent's decisions as two coroutines that wake every ThinkPeriod until the game ends.
 * Each fills its own list through Fill, has EvaluateDecisions cut it to the best, and passes one
 * choice to Try. Spells are picked by weighted chance, artefacts by the highest score. Both write
 * m_state and hold back while m_isApplyingDecision is set.
 */
using System.Collections;

namespace Mirelo;

// The two trains of thought, one for spells and one for artefacts. Each gathers what could be done, scores it and picks.
public partial class AIAgent
{
    /// <summary>
    /// Only the initial capacity of the lists; they grow beyond it when needed.
    /// </summary>
    private const int UsualDecisions = 10;

    /// <summary>Spells are thought about when another point of mana is there, and all the time while the bar is full.</summary>
    private IEnumerator ThinkAboutSpellCasting()
    {
        var lastGubPoints = 0f;
        var decisions = new List<Decision>(UsualDecisions);
        yield return Wait.Seconds(ThinkPeriod);
        // The pattern also holds while there is no GameManager, so the loop goes on then.
        while (GameManager.Instance is not { GameHasEnded: true })
        {
            // Whole points are compared: after thinking at 4.1 points, 4.9 isn't enough but 5.0
            // is. A full bar can't gain another point, hence the second condition.
            if (CanMakeDecisions() && !m_isApplyingDecision
                && (MathF.Floor(currentGubPoints) > MathF.Floor(lastGubPoints) || hasFullGubPoints))
            {
                // Noted before the choice, so a round that ends without a cast uses up this point
                // too.
                lastGubPoints = currentGubPoints;
                m_state = AIAgentState.FillingPossibleSpellDecisions;
                FillPossibleSpellCastDecisions(decisions);
                m_state = AIAgentState.EvaluatingSpellDecisions;
                EvaluateDecisions(decisions);
                m_state = AIAgentState.ChoosingSpellDecision;
                Try(ChooseRandomWeightedDecision(decisions), AIAgentState.ApplyingSpellDecision);
            }
            yield return Wait.Seconds(ThinkPeriod);
        }
        m_state = AIAgentState.Unknown;
    }

    private IEnumerator ThinkAboutArtefactCasting()
    {
        var decisions = new List<Decision>(UsualDecisions);
        yield return Wait.Seconds(ThinkPeriod);
        while (GameManager.Instance is not { GameHasEnded: true })
        {
            if (CanMakeDecisions() && !m_isApplyingDecision && playerManager!.CanCastAnyArtefact())
            {
                m_state = AIAgentState.FillingPossibleArtefactDecisions;
                FillPossibleArtefactCastDecisions(decisions);
                m_state = AIAgentState.EvaluatingArtefactDecisions;
                EvaluateDecisions(decisions);
                m_state = AIAgentState.ChoosingArtefactDecision;
                Try(ChooseBestScoreDecision(decisions), AIAgentState.ApplyingArtefactDecision);
            }
            yield return Wait.Seconds(ThinkPeriod);
        }
    }

    /// <summary>
    /// The decision is null when the evaluation left nothing to choose from; that and a failed
    /// attempt both end in WaitingToApplyDecision.
    /// </summary>
    private void Try(Decision? decision, AIAgentState applying) =>
        m_state = decision != null && TryToApplyDecision(decision) ? applying : AIAgentState.WaitingToApplyDecision;

    /// <summary>
    /// Starting from the evaluators' keys means that a spell without an evaluator never becomes a
    /// decision, and scoring finds its entry.
    /// </summary>
    private void FillPossibleSpellCastDecisions(List<Decision> decisions) =>
        Fill(decisions, m_decisionEvaluatorsBySpell.Keys.Where(playerManager!.HasSpell),
            (blob, spell, side) => new SpellCastDecision(playerManager!, blob, spell, side));

    private void FillPossibleArtefactCastDecisions(List<Decision> decisions) =>
        Fill(decisions, m_decisionEvaluatorsByArtefact.Keys.Where(playerManager!.HasActiveArtefact),
            (blob, artefact, side) => new ArtefactCastDecision(playerManager!, blob, artefact, side));

    /// <summary>Both ends of each blob for all it owns, whether it can pay or not: saving up is a plan too.</summary>
    private void Fill<T>(List<Decision> decisions, IEnumerable<T> owned, Func<Blob, T, CastingSide, Decision> make)
    {
        // The blobs are computed anew each round, and the reused list is emptied of the last
        // round's decisions. Three spells and two blobs make 12 entries, one for each side.
        var blobs = BlobCalculator.Compute(playerManager!);
        decisions.Clear();
        foreach (var tool in owned)
            foreach (var blob in blobs)
            {
                decisions.Add(make(blob, tool, CastingSide.Left));
                decisions.Add(make(blob, tool, CastingSide.Right));
            }
    }
}
