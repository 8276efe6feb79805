namespace Mirelo.Content;

/// <summary>
/// The senses by name. Each takes the range that matters and the points at its two ends; between them the points run
/// evenly, beyond them they stay.
/// </summary>
internal static class Senses
{
    /// <summary>Gubs that stand together here.</summary>
    public static Sense Crowd(int few, int many, float atFew, float atMany) =>
        new Sense<GubsCountSensor, GubsCountSensorConfig>(atFew, atMany, range => (range.MinGubsCount, range.MaxGubsCount) = (few, many));

    public static Sense EnemyAway(float near, float far, float atNear, float atFar) =>
        new Sense<ClosestEnemyDistanceSensor, ClosestEnemyDistanceSensorConfig>(atNear, atFar,
            range => (range.MinEnemyDistance, range.MaxEnemyDistance) = (near, far));

    /// <summary>How much larger one is than the nearest enemy; a size is a quarter.</summary>
    public static Sense Lead(float smaller, float larger, float atSmaller, float atLarger) =>
        new Sense<ClosestEnemySizeSensor, ClosestEnemySizeSensorConfig>(atSmaller, atLarger,
            range => (range.MinEnemySizeDiff, range.MaxEnemySizeDiff) = (smaller, larger));

    /// <summary>How much larger one is than the largest enemy of all.</summary>
    public static Sense LeadOverAll(float smaller, float larger, float atSmaller, float atLarger) =>
        new Sense<BiggestEnemyDistanceSensor, BiggestEnemyDistanceSensorConfig>(atSmaller, atLarger,
            range => (range.MinEnemySizeDiff, range.MaxEnemySizeDiff) = (smaller, larger));

    /// <summary>How much the largest enemy outgrows everybody here.</summary>
    public static Sense Threat(float small, float large, float atSmall, float atLarge) =>
        new Sense<BiggestGubSensor, BiggestGubSensorConfig>(atSmall, atLarge,
            range => (range.MinEnemySizeLevel, range.MaxEnemySizeLevel) = (small, large));

    /// <summary>Sizes that the largest one here has grown.</summary>
    public static Sense Size(int small, int large, float atSmall, float atLarge) =>
        new Sense<MyBiggestGubSizeSensor, MyBiggestGubSizeSensorConfig>(atSmall, atLarge,
            range => (range.MinSizeLevel, range.MaxSizeLevel) = (small, large));

    /// <summary>How far above or below the next enemies are.</summary>
    public static Sense EnemyHeight(float level, float apart, float atLevel, float atApart) =>
        new Sense<AveragePosEnemyBlobSensor, AveragePosEnemyBlobSensorConfig>(atLevel, atApart,
            range => (range.MinY, range.MaxY) = (level, apart));

    /// <summary>In degrees.</summary>
    public static Sense Slope(float flat, float steep, float atFlat, float atSteep) =>
        new Sense<GroundNormalBlobSensor, GroundNormalBlobSensorConfig>(atFlat, atSteep,
            range => (range.MinAngle, range.MaxAngle) = (flat, steep));

    public static Sense TreeAway(float near, float far, float atNear, float atFar) =>
        new Sense<LeafNearbySensor, LeafNearbySensorConfig>(atNear, atFar,
            range => (range.MinLeafDistance, range.MaxLeafDistance) = (near, far));

    /// <summary>How far the lowest one is above the water.</summary>
    public static Sense WaterBelow(float near, float far, float atNear, float atFar) =>
        new Sense<WaterDistanceBlobSensor, WaterDistanceBlobSensorConfig>(atNear, atFar, range =>
            (range.DistanceMinPoints, range.DistanceMaxPoints, range.anchorSide) = (near, far, WaterDistanceBlobSensorConfig.AnchorSide.Bottom));

    public static Sense SuddenDeath(float before, float during) =>
        new Sense<SuddenDeathIsOnSensor, SuddenDeathIsOnSensorConfig>(before, during);

    /// <summary>From the first second of a match to the one in which the water rises.</summary>
    public static Sense Time(float atStart, float atEnd) =>
        new Sense<TimeLeftBeforeSuddenDeathSensor, TimeLeftBeforeSuddenDeathSensorConfig>(atEnd, atStart);

    /// <summary>From one acid rain to the next.</summary>
    public static Sense Rain(float soon, float late) =>
        new Sense<TimeLeftBeforeNextAcidRainSensor, TimeLeftBeforeNextAcidRainSensorConfig>(soon, late);

    public static Sense ShelterAway(float near, float far, float atNear, float atFar) =>
        new Sense<ClosestAcidRainCoveredAreaDistanceSensor, ClosestAcidRainCoveredAreaDistanceSensorConfig>(atNear, atFar,
            range => (range.MinCoveredAreaDistance, range.MaxCoveredAreaDistance) = (near, far));

    public static Sense FruitAway(float near, float far, float atNear, float atFar) =>
        new Sense<ClosestMacedoniaFruitDistanceSensor, ClosestMacedoniaFruitDistanceSensorConfig>(atNear, atFar,
            range => (range.MinFruitDistance, range.MaxFruitDistance) = (near, far));

    /// <summary>How much more room one takes than the next fruit.</summary>
    public static Sense LeadOverFruit(float smaller, float larger, float atSmaller, float atLarger) =>
        new Sense<ClosestMacedoniaFruitSizeSensor, ClosestMacedoniaFruitSizeSensorConfig>(atSmaller, atLarger,
            range => (range.MinFruitSizeDiff, range.MaxFruitSizeDiff) = (smaller, larger));
}
