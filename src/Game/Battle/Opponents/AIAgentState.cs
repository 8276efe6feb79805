namespace Mirelo;

/// <summary>What an agent is doing; only for developers to look at.</summary>
public enum AIAgentState
{
    Unknown,
    WaitingToApplyDecision,
    FillingPossibleSpellDecisions,
    EvaluatingSpellDecisions,
    ChoosingSpellDecision,
    ApplyingSpellDecision,
    FillingPossibleArtefactDecisions,
    EvaluatingArtefactDecisions,
    ChoosingArtefactDecision,
    ApplyingArtefactDecision,
}
