namespace Mirelo.Content;

/// <summary>How many enemies of a certain size are close enough to be touched soon.</summary>
internal sealed class EnemiesAroundSensor : ValuedSensor<EnemiesAroundSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        var own = decision.GetGubFromCastingSide();
        var count = 0;
        foreach (var player in GameManager.Instance!.GetPlayerManagerList())
            if (player != decision.playerManager && (config.Race ?? player.GubRaceID) == player.GubRaceID)
                foreach (var enemy in player.GetAliveGubs())
                    if (config.Includes(own.sizeFactor - enemy.sizeFactor)
                        && Vector2.DistanceSquared(enemy.Object.Position, own.Object.Position) < config.Radius * config.Radius)
                        count++;
        return Lerp(config, count, 0, config.Many);
    }
}

internal sealed class EnemiesAroundSensorConfig : BaseSensorConfig
{
    public float Radius;
    public int Many;

    /// <summary>Null looks at all.</summary>
    public GubRaceID? Race;

    /// <summary>By how much the caster is larger, at least and less than.</summary>
    public float MinLead = float.NegativeInfinity;
    public float MaxLead = float.PositiveInfinity;

    public bool Includes(float lead) => lead >= MinLead && lead < MaxLead;
}
