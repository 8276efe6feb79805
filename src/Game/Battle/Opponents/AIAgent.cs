namespace Mirelo;

/// <summary>
/// Plays for a computer player. It comes from the mode's agent template, thinks several times a second, and casts through
/// the same operations of <see cref="PlayerManager"/> as the human.
/// </summary>
public class AIAgent : Component
{
    public List<SpellCastDecisionEvaluator> m_spellCastDecisionEvaluators = [];
    public List<ArtefactCastDecisionEvaluator> m_artefactCastDecisionEvaluators = [];

    public int playerIndex { get; set; }

    public AIBehaviour behaviour { get; set; }

    public PlayerManager? playerManager => GameManager.Instance?.GetPlayerManager(playerIndex);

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
}
