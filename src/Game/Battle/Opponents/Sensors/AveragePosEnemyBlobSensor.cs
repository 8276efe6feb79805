/*
 * Scores the height gap to the nearest enemy blob, looking below for the left side and above for
 * the right.
 */
namespace Mirelo;

/// <summary>How far below or above the next enemies are.</summary>
public class AveragePosEnemyBlobSensor : ValuedSensor<AveragePosEnemyBlobSensorConfig>
{
    public override float Compute(AIAgent aiAgent, Decision decision)
    {
        var config = GetConfigForAgent(aiAgent);
        var left = decision.castingSide == CastingSide.Left;
        // This -1 goes into the points directly, without the curve.
        if (BlobCalculator.GetNearestEnemyBlob(decision.playerManager.index, decision.blob, left) is not { } enemies)
            return -1;
        // The gap is negative when the enemies are higher: 2 against 6 gives 4.
        return Lerp(config, MathF.Abs(decision.blob.Center.Y - enemies.Center.Y), config.MinY, config.MaxY);
    }
}

public class AveragePosEnemyBlobSensorConfig : BaseSensorConfig
{
    public float MinY;
    public float MaxY;
}
