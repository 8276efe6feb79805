/*
 * Scores the slope under the casting Gub, found with a ray straight down that meets terrain only.
 */
namespace Mirelo;

/// <summary>How steep the ground below is, in degrees.</summary>
public class GroundNormalBlobSensor : ValuedSensor<GroundNormalBlobSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        var ground = Physics.CastRay(decision.GetCastingPoint(), -Vector2.UnitY, layers: 1 << BattleLayers.Terrain);
        // A normal with Y 0.5 gives 60 degrees. The clamp keeps rounding from making Acos return
        // NaN; no hit counts as flat.
        var angle = ground is { } hit ? MathF.Acos(Math.Clamp(hit.Normal.Y, -1, 1)).ToDegrees() : 0;
        return Lerp(config, angle, config.MinAngle, config.MaxAngle);
    }
}

public class GroundNormalBlobSensorConfig : BaseSensorConfig
{
    public float MinAngle;
    public float MaxAngle;
}
