namespace Mirelo.Content;

/// <summary>
/// A beginner misjudges things: some points more or less by chance. The higher a player's rating, the fewer; the best make no
/// such mistakes.
/// </summary>
internal sealed class Slips : BaseValuedSensor
{
    private const float MostPoints = 3;
    private const float BeginnersRating = 1100;
    private const float MastersRating = 1500;

    /// <summary>
    /// Nobody takes what is no good for something good; for spells that bring harm or nothing at the wrong place, and for artefacts,
    /// which are thought about all the time: a slip would come at once and waste them.
    /// </summary>
    public bool AvoidsHarm { get; set; }

    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var rating = decision.playerManager.playerInfo.mmrInfo.eloInfo.elo;
        var clumsiness = Math.Clamp((MastersRating - rating) / (MastersRating - BeginnersRating), 0, 1);
        return Rng.Range(-MostPoints, MostPoints) * clumsiness;
    }

    public override float ComputePoints(AIAgent aiAgent, Decision decision) =>
        AvoidsHarm && SumWithout(aiAgent, decision) <= 0 ? 0 : Compute(aiAgent, decision);

    private float SumWithout(AIAgent aiAgent, Decision decision)
    {
        var evaluator = Get<DecisionEvaluator>()!;
        return evaluator.GetBaseValue(aiAgent.behaviour)
            + evaluator.m_valuedSensors.Where(sensor => sensor != this).Sum(sensor => sensor.ComputePoints(aiAgent, decision));
    }
}
