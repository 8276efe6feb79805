/*
 * Finds the shelter closest to the casting Gub, for the sensor that scores shelter distance.
 */
namespace Mirelo;

public static class AcidRainAIUtils
{
    /// <summary>Null, infinitely far away, when the arena has no shelter on that side.</summary>
    public static Rect? GetNearestCoveredArea(Decision decision, bool checkOnlyWithDecisionSide, out float distance)
    {
        distance = float.PositiveInfinity;
        Rect? nearest = null;
        var point = decision.GetCastingPoint();
        var shelters = (GameManager.Instance?.GameModeController as AcidRainGameModeController)?.AcidRainArenaProvider?.ListCoveredAreas ?? [];
        foreach (var area in shelters)
        {
            // A shelter that spans the point counts for both sides: one from 3 to 8 with the point
            // at 5 passes either test.
            var isOnSide = decision.castingSide == CastingSide.Left ? area.Min.X <= point.X : area.Max.X >= point.X;
            if (checkOnlyWithDecisionSide && !isOnSide)
                continue;
            // Clamping gives the nearest point of the rectangle, so the distance is 0 inside it.
            var way = Vector2.Distance(point, Vector2.Clamp(point, area.Min, area.Max));
            if (way < distance)
                (nearest, distance) = (area, way);
        }
        return nearest;
    }
}
