using System.Collections;

namespace Mirelo;

/// <summary>
/// Plays for a computer player. It comes from the mode's agent template, thinks several times a second, and casts through
/// the same operations of <see cref="PlayerManager"/> as the human. What it finds good is up to the evaluators in the
/// template: a spell or artefact without one is never cast.
/// </summary>
public partial class AIAgent : Component
{
    private const float ThinkPeriod = 0.1f;

    public List<SpellCastDecisionEvaluator> m_spellCastDecisionEvaluators = [];
    public List<ArtefactCastDecisionEvaluator> m_artefactCastDecisionEvaluators = [];

    private readonly Dictionary<SpellID, DecisionEvaluator> m_decisionEvaluatorsBySpell = [];
    private readonly Dictionary<string, DecisionEvaluator> m_decisionEvaluatorsByArtefact = [];
    private AIAgentState m_state;
    private bool m_isApplyingDecision;

    public int playerIndex { get; set; }

    public AIBehaviour behaviour { get; set; }

    public PlayerManager? playerManager { get; private set; }

    public float currentGubPoints => playerManager?.manaPoints ?? 0;

    public bool hasFullGubPoints => playerManager is { hasFullManaPoints: true };

    public class SpellCastDecisionEvaluator
    {
        public SpellID spell;
        public DecisionEvaluator decisionEvaluator = null!;
    }

    public class ArtefactCastDecisionEvaluator
    {
        public string artefactId = "";
        public DecisionEvaluator decisionEvaluator = null!;
    }

    public bool CanMakeDecisions() =>
        !Sandbox.instance.IsAlive()
        && playerManager.IsAlive()
        && GameManager.Instance is { GameHasStarted: true, GameHasEnded: false, IsPaused: false };

    /// <summary>False while another decision is carried out.</summary>
    public bool TryToApplyDecision(Decision decision)
    {
        if (m_isApplyingDecision)
            return false;
        m_isApplyingDecision = true;
        Run(ApplyDecision(decision));
        return true;
    }

    protected override void OnStart()
    {
        playerManager = GameManager.Instance?.GetPlayerManager(playerIndex);
        foreach (var entry in m_spellCastDecisionEvaluators)
        {
            if (m_decisionEvaluatorsBySpell.ContainsKey(entry.spell))
                Log.Error($"There are several AI decision evaluators for spell '{entry.spell}'!");
            m_decisionEvaluatorsBySpell[entry.spell] = entry.decisionEvaluator;
        }
        foreach (var entry in m_artefactCastDecisionEvaluators)
        {
            if (m_decisionEvaluatorsByArtefact.ContainsKey(entry.artefactId))
                Log.Error($"There are several AI decision evaluators for artefact '{entry.artefactId}'!");
            m_decisionEvaluatorsByArtefact[entry.artefactId] = entry.decisionEvaluator;
        }
        m_state = AIAgentState.WaitingToApplyDecision;
        Run(ThinkAboutArtefactCasting());
        Run(ThinkAboutSpellCasting());
    }

    private IEnumerator ApplyDecision(Decision decision)
    {
        yield return decision.Apply();
        m_isApplyingDecision = false;
        m_state = AIAgentState.WaitingToApplyDecision;
    }
}
