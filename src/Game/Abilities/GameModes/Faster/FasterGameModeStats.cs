namespace Mirelo;

public class FasterGameModeStats : GameModeStats
{
    /// <summary>How fast mana comes back outside the stages.</summary>
    public float commonManaRegenerationRate = 1;

    public List<FasterStage> listFasterStages = [];

    /// <summary>So long before a stage its countdown appears.</summary>
    public float secondsToWarnFasterStage;

    /// <summary>So long the countdown stays after zero; with 0 it would never go.</summary>
    public float secondsToWarnAfterZeroCountdown;
}

/// <summary>A part of the match in which mana comes back faster.</summary>
public class FasterStage : GameModeStage
{
    public float manaRegenerationRate;
}
