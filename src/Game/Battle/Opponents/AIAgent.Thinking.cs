using System.Collections;

namespace Mirelo;

// The two trains of thought, one for spells and one for artefacts. Each gathers what could be done, scores it and picks.
public partial class AIAgent
{
    private const int UsualDecisions = 10;

    /// <summary>Spells are thought about when another point of mana is there, and all the time while the bar is full.</summary>
    private IEnumerator ThinkAboutSpellCasting()
    {
        var lastGubPoints = 0f;
        var decisions = new List<Decision>(UsualDecisions);
        yield return Wait.Seconds(ThinkPeriod);
        while (GameManager.Instance is not { GameHasEnded: true })
        {
            if (CanMakeDecisions() && !m_isApplyingDecision
                && (MathF.Floor(currentGubPoints) > MathF.Floor(lastGubPoints) || hasFullGubPoints))
            {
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

    private void Try(Decision? decision, AIAgentState applying) =>
        m_state = decision != null && TryToApplyDecision(decision) ? applying : AIAgentState.WaitingToApplyDecision;

    /// <summary>Both ends of each blob for each spell it owns, whether it can pay or not: saving up is a plan too.</summary>
    private void FillPossibleSpellCastDecisions(List<Decision> decisions)
    {
        var player = playerManager!;
        var blobs = BlobCalculator.Compute(player);
        decisions.Clear();
        foreach (var spell in m_decisionEvaluatorsBySpell.Keys)
        {
            if (!player.HasSpell(spell))
                continue;
            foreach (var blob in blobs)
            {
                decisions.Add(new SpellCastDecision(player, blob, spell, CastingSide.Left));
                decisions.Add(new SpellCastDecision(player, blob, spell, CastingSide.Right));
            }
        }
    }

    private void FillPossibleArtefactCastDecisions(List<Decision> decisions)
    {
        var player = playerManager!;
        var blobs = BlobCalculator.Compute(player);
        decisions.Clear();
        foreach (var artefact in m_decisionEvaluatorsByArtefact.Keys)
        {
            if (!player.HasActiveArtefact(artefact))
                continue;
            foreach (var blob in blobs)
            {
                decisions.Add(new ArtefactCastDecision(player, blob, artefact, CastingSide.Left));
                decisions.Add(new ArtefactCastDecision(player, blob, artefact, CastingSide.Right));
            }
        }
    }
}
