namespace Mirelo.Content;

/// <summary>What a spell would make of the Gubs that its circle takes in. Where only one race looks, all others get no points.</summary>
internal sealed class OwnGubsInCircleSensor : ValuedSensor<OwnGubsInCircleSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        var player = decision.playerManager;
        if ((config.Race ?? player.GubRaceID) != player.GubRaceID || decision is not SpellCastDecision cast)
            return 0;
        var center = cast.GetCastingPoint();
        var radius = player.playerConfiguration.GetSpellCastRadius(cast.spellId) * player.playerInfo.castRadiusBonus;
        var gain = 0;
        foreach (var gub in player.GetAliveGubs())
            if (Vector2.Distance(gub.Object.Position, center) < radius)
                gain += config.Gain(gub);
        return Lerp(config, gain, 1, config.Many);
    }
}

internal sealed class OwnGubsInCircleSensorConfig : BaseSensorConfig
{
    /// <summary>Null lets all look.</summary>
    public GubRaceID? Race;

    public int Many;

    /// <summary>What one Gub in the circle counts.</summary>
    public Func<Gub, int> Gain = null!;
}
