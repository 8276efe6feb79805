namespace Mirelo.Content;

/// <summary>How many more of the enemies' Gubs than of one's own stand where the water of one's wave would cover them.</summary>
internal sealed class WaveSensor : ValuedSensor<WaveSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        return Lerp(config, Gain(decision.playerManager), 0, config.Many);
    }

    private static int Gain(PlayerManager caster)
    {
        var players = GameManager.Instance!.GetPlayerManagerList();
        // The water stays, so a second wave would stand on the first and take the homes too. A person who has one may cast it at any time.
        if (WaterSuddenDeathController.Instance is not { } water || WaveOf(caster) is not { } wave
            || players.Exists(player => WaveOf(player) is { } other && (HasBeenCast(other) || player != caster && player.playerInfo.human)))
            return 0;
        var crest = water.GetWaterBodyBounds().Max.Y + wave.artefactData.customParam1 * ArtefactGameplaySettings.Instance.floodSettings.increaseSpeed;
        return players.Sum(player => (player == caster ? -1 : 1) * player.GetAliveGubs().Count(gub => gub.GetPhysics.GetBounds().Max.Y < crest));
    }

    private static ActiveArtefactEffect? WaveOf(PlayerManager player) => player.GetActiveArtefact(ArtefactEffectIds.FLOOD);

    private static bool HasBeenCast(ActiveArtefactEffect wave) => wave.usesLeft < wave.artefactData.numberOfUses;
}

internal sealed class WaveSensorConfig : BaseSensorConfig
{
    public int Many;
}
