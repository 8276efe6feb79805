namespace Mirelo.Content;

/// <summary>
/// What is good at any time would be used in the very moment in which it is ready, by all who have it. People see it some seconds later.
/// </summary>
internal sealed class NoticeSensor : ValuedSensor<BaseSensorConfig>
{
    private const float SlowestSeconds = 8;

    private int m_uses = -1;
    private double m_noticedAt;

    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var uses = decision.playerManager.ArtefactsUsed;
        if (m_uses != uses)
            (m_uses, m_noticedAt) = (uses, Time.Now + Rng.Range(0, SlowestSeconds));
        var config = GetConfigForAgent(aiAgent);
        return Time.Now < m_noticedAt ? config.MinPoints : config.MaxPoints;
    }
}
