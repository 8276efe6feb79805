namespace Mirelo.Content;

/// <summary>
/// The senses by name. Each takes the range that matters and the points at its two ends; between them the points run
/// evenly, beyond them they stay.
/// </summary>
internal static class Senses
{
    private const float SmallestLead = 0.01f;
    private const float OneSize = 0.25f;

    /// <summary>Gubs that stand together here.</summary>
    public static Sense Crowd(int few, int many, float atFew, float atMany) =>
        new Sense<GubsCountSensor, GubsCountSensorConfig>(atFew, atMany, range => (range.MinGubsCount, range.MaxGubsCount) = (few, many));

    public static Sense EnemyAway(float near, float far, float atNear, float atFar) =>
        new Sense<ClosestEnemyDistanceSensor, ClosestEnemyDistanceSensorConfig>(atNear, atFar,
            range => (range.MinEnemyDistance, range.MaxEnemyDistance) = (near, far));

    /// <summary>Enemies of one's own size at hand: whoever grows now eats them all.</summary>
    public static Sense Rivals(int many, float atNone, float atMany) => Around(1.8f, many, atNone, atMany, minLead: 0, maxLead: SmallestLead);

    /// <summary>Smaller enemies close by, who only have to be touched.</summary>
    public static Sense Prey(int many, float atNone, float atMany) => Around(3, many, atNone, atMany, minLead: SmallestLead);

    /// <summary>Poisonous ones that are a single size smaller: to touch them is to eat them, and to die of it.</summary>
    public static Sense Poison(int many, float atNone, float atMany) =>
        Around(2.5f, many, atNone, atMany, minLead: SmallestLead, maxLead: OneSize + SmallestLead, GubRaceID.Poisonous);

    /// <summary>Larger enemies close by.</summary>
    public static Sense Hunters(int many, float atNone, float atMany) => Around(2.2f, many, atNone, atMany, maxLead: 0);

    /// <summary>How much larger one is than the nearest enemy; a size is a quarter.</summary>
    public static Sense Lead(float smaller, float larger, float atSmaller, float atLarger) =>
        new Sense<ClosestEnemySizeSensor, ClosestEnemySizeSensorConfig>(atSmaller, atLarger,
            range => (range.MinEnemySizeDiff, range.MaxEnemySizeDiff) = (smaller, larger));

    /// <summary>Sizes that the largest one here has grown.</summary>
    public static Sense Size(int small, int large, float atSmall, float atLarge) =>
        new Sense<MyBiggestGubSizeSensor, MyBiggestGubSizeSensorConfig>(atSmall, atLarge,
            range => (range.MinSizeLevel, range.MaxSizeLevel) = (small, large));

    /// <summary>Own Gubs in the spell's circle, for players of this race.</summary>
    public static Sense GubsHit(GubRaceID race, int many, float atOne, float atMany) => InCircle(race, many, atOne, atMany, _ => 1);

    /// <summary>Sizes that the own Gubs in the spell's circle have grown together, for players of this race.</summary>
    public static Sense SizesHit(GubRaceID race, int many, float atOne, float atMany) => InCircle(race, many, atOne, atMany, gub => gub.sizeLevel);

    /// <summary>Nobody casts a lasting spell on a family that has had enough of it.</summary>
    public static Sense Lacking(Func<Gub, bool> canGain) => InCircle(race: null, many: 2, atOne: -20, atMany: 0, gub => canGain(gub) ? 1 : 0);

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

    /// <summary>Enemies that one's wave would drown, less those of one's own.</summary>
    public static Sense Swamped(int many, float atNone, float atMany) => new Sense<WaveSensor, WaveSensorConfig>(atNone, atMany, range => range.Many = many);

    public static Sense SuddenDeath(float before, float during) =>
        new Sense<SuddenDeathIsOnSensor, SuddenDeathIsOnSensorConfig>(before, during);

    /// <summary>From the first second of a match to the one in which the water rises.</summary>
    public static Sense Time(float atStart, float atEnd) =>
        new Sense<TimeLeftBeforeSuddenDeathSensor, TimeLeftBeforeSuddenDeathSensorConfig>(atEnd, atStart);

    /// <summary>In the first half minute, when no family can stand a loss yet.</summary>
    public static Sense Early(float points) =>
        new Sense<TimeLeftBeforeSuddenDeathSensor, TimeLeftBeforeSuddenDeathSensorConfig>(0, points, range => range.Curve = new(new(0.66f, 0), new(0.72f, 1)));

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

    /// <summary>For artefacts that are good at any time: not before it has been seen that they are ready.</summary>
    public static Sense Noticed() => new Sense<NoticeSensor, BaseSensorConfig>(-100, 0);

    private static Sense InCircle(GubRaceID? race, int many, float atOne, float atMany, Func<Gub, int> gain) =>
        new Sense<OwnGubsInCircleSensor, OwnGubsInCircleSensorConfig>(atOne, atMany, range => (range.Race, range.Many, range.Gain) = (race, many, gain));

    private static Sense Around(float radius, int many, float atNone, float atMany,
        float minLead = float.NegativeInfinity, float maxLead = float.PositiveInfinity, GubRaceID? race = null) =>
        new Sense<EnemiesAroundSensor, EnemiesAroundSensorConfig>(atNone, atMany,
            range => (range.Radius, range.Many, range.MinLead, range.MaxLead, range.Race) = (radius, many, minLead, maxLead, race));
}
