/*
 * Finds the ready fruit closest by x to the casting Gub, for the sensors that score fruit distance
 * and size.
 */
namespace Mirelo;

public static class MacedoniaAIUtils
{
    /// <summary>By x. Null, infinitely far away, when none lies ready on that side.</summary>
    public static MacedoniaFruit? GetNearestFruit(Decision decision, bool checkOnlyWithDecisionSide, out float distance)
    {
        distance = float.PositiveInfinity;
        MacedoniaFruit? nearest = null;
        var x = decision.GetCastingX();
        // A controller that provides no fruits gives an empty list, and so null with an infinite
        // distance.
        var fruits = (GameManager.Instance?.GameModeController as IMacedoniaFruitsProvider)?.ListSpawnedMacedoniaFruits ?? [];
        foreach (var fruit in fruits)
        {
            if (fruit.MacedoniaFruitState != MacedoniaFruitState.Ready)
                continue;
            var way = fruit.Object.Position.X - x;
            // The sign of way tells the side; a fruit at exactly the same x counts for both.
            var isOnSide = decision.castingSide == CastingSide.Right ? way >= 0 : way <= 0;
            if (checkOnlyWithDecisionSide && !isOnSide)
                continue;
            if (MathF.Abs(way) < distance)
                (nearest, distance) = (fruit, MathF.Abs(way));
        }
        return nearest;
    }
}
