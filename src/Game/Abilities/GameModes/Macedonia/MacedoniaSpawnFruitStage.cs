/*
 * Turns the curves of the stats into a plan of fruits, whose mutable fields
 * MacedoniaGameModeController then counts down and switches from warning to spawned.
 */
namespace Mirelo;

/// <summary>One planned fruit. Its seconds run down while the match runs.</summary>
public class MacedoniaSpawnFruitStage(float size, float secondsToStart, float secondsToWarn)
{
    private const int Samples = 100;

    public readonly float size = size;
    public float secondsToStart = secondsToStart;
    public float secondsToWarn = secondsToWarn;
    public float warningSeconds = secondsToStart - secondsToWarn;
    public Vector2 spawnFruitPosition;
    public bool warning;
    public bool spawned;

    /// <summary>The fruits of a whole match, in the order in which they fall.</summary>
    public static List<MacedoniaSpawnFruitStage> ExtractStagesToSpawnFruits(MacedoniaGameModeStats stats, float matchSeconds)
    {
        var stages = new List<MacedoniaSpawnFruitStage>();
        var (sum, time) = (0f, 0f);
        for (var i = 0; i < Samples; i++, time += 1f / Samples)
        {
            sum += stats.fruitQuantityAnimationCurve.Evaluate(time);
            if (sum < stats.spawnFruitReferenceValue)
                continue;
            var start = time * matchSeconds;
            stages.Add(new(stats.fruitSizeAnimationCurve.Evaluate(time), start, MathF.Max(0, start - stats.secondsToWarnSpawnFruit)));
            // The rest is carried over: with a constant quantity of 0.3 and a reference of 1, the
            // sum reaches 1.2 at the fourth sample, so a fruit falls at 0.03 of the match and 0.2
            // stays. A sample yields one fruit at most.
            sum -= stats.spawnFruitReferenceValue;
        }
        return stages;
    }
}
