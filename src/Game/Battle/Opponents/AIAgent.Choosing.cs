namespace Mirelo;

// How an agent weighs what it could do.
public partial class AIAgent
{
    private const int MostDecisions = 5;
    private const float NoScore = 1e-5f;

    /// <summary>Scores all and leaves only the few best; whoever scores nothing goes.</summary>
    public void EvaluateDecisions(List<Decision> decisions)
    {
        // The tutorial teaches how to grow; until then nobody else may be large.
        var isTutorial = Scenes.FindComponent<BaseTutorialProcessor>() != null;
        foreach (var decision in decisions)
            if (!isTutorial || decision is not SpellCastDecision { spellId: SpellID.Grow })
                decision.AddScore(MathF.Max(0, CalculateDecisionScore(decision)));
        decisions.RemoveAll(static decision => decision.score <= NoScore);
        if (decisions.Count <= MostDecisions)
            return;
        var best = decisions.OrderByDescending(static decision => decision.score).Take(MostDecisions).ToList();
        decisions.Clear();
        decisions.AddRange(best);
    }

    public float CalculateDecisionScore(Decision decision)
    {
        switch (decision)
        {
            case SpellCastDecision spell: return m_decisionEvaluatorsBySpell[spell.spellId].Evaluate(this, decision);
            case ArtefactCastDecision artefact: return m_decisionEvaluatorsByArtefact[artefact.artefactId].Evaluate(this, decision);
            default:
                Log.Error("Unknown decision type.");
                return 0;
        }
    }

    /// <summary>Good decisions come often, poor ones now and then, as with people.</summary>
    public static Decision? ChooseRandomWeightedDecision(List<Decision> decisions)
    {
        var total = 0f;
        foreach (var decision in decisions)
            total += decision.score;
        var drawn = Rng.Range(0f, total);
        var sum = 0f;
        foreach (var decision in decisions)
        {
            sum += decision.score;
            if (sum >= drawn)
                return decision;
        }
        return null;
    }

    /// <summary>The first one of equals.</summary>
    public static Decision? ChooseBestScoreDecision(List<Decision> decisions) => decisions.MaxBy(static decision => decision.score);
}
