namespace Mirelo;

/// <summary>Measures one side of a decision and gives points for it.</summary>
public abstract class BaseValuedSensor : Component
{
    public abstract float Compute(AIAgent aiAgent, Decision decision);

    public abstract float ComputePoints(AIAgent aiAgent, Decision decision);

    /// <summary>Points for where a value lies between two others. The curve decides about the way, and what holds beyond.</summary>
    public static float ValueLerp(float refValueMin, float refValueMax, float realValue, float minPoints, float maxPoints, AnimationCurve curve) =>
        minPoints + (maxPoints - minPoints) * curve.Evaluate((realValue - refValueMin) / (refValueMax - refValueMin));

    /// <summary>By x. Null, infinitely far away, when there are no enemies.</summary>
    protected static Gub? GetNearestEnemyGub(int myTeamId, Decision decision, bool checkOnlyWithDecisionSide, out float distance)
    {
        distance = float.PositiveInfinity;
        Gub? nearest = null;
        var x = decision.GetCastingX();
        foreach (var blob in BlobCalculator.GetAllEnemyBlobs(myTeamId))
        {
            var gub = blob.NearestGubToOrdinate(x, checkOnlyWithDecisionSide, decision.castingSide, out var way);
            if (way < distance)
                (nearest, distance) = (gub, way);
        }
        return nearest;
    }

    /// <summary>The blob that has it.</summary>
    protected static Blob? GetBiggestEnemyGub(int myTeamId) =>
        BlobCalculator.GetAllEnemyBlobs(myTeamId).MaxBy(static blob => blob.BiggestGub.sizeFactor);
}
