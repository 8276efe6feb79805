namespace Mirelo;

/// <summary>
/// The countdown is looked at in a hundred steps. Each adds the quantity of its moment to a sum, and whenever that is enough
/// for a fruit, one falls there.
/// </summary>
public class MacedoniaGameModeStats : GameModeStats
{
    public AnimationCurve fruitQuantityAnimationCurve = new();

    /// <summary>How large the fruits of each moment are; 1 is as large as their picture.</summary>
    public AnimationCurve fruitSizeAnimationCurve = AnimationCurve.Constant(1);
    public int fruitAmountToWin;

    /// <summary>What one fruit takes from the sum.</summary>
    public float spawnFruitReferenceValue = 1;
    public float secondsToWarnSpawnFruit;
    public float secondsToUnlockSpawnPosition = 10;
    public float distanceLockedAroundSpawnPosition = 4;
    public float secondsToShowTooltipTutorial = 20;
}
