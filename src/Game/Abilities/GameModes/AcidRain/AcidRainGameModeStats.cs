namespace Mirelo;

public class AcidRainGameModeStats : GameModeStats
{
    public List<AcidRainStage> listAcidRainStages = [];

    /// <summary>So long before a rain the sky darkens and the countdown appears.</summary>
    public float secondsToWarnRainEffect;

    /// <summary>So long the countdown stays after zero; with 0 it would never go.</summary>
    public float secondsToWarnAfterZeroCountdown;
    public float secondsToCheckRaining = 0.5f;

    /// <summary>After a check, until those who shrank can be hit again.</summary>
    public float secondsToResetRainTemporaryEffects = 0.25f;

    /// <summary>Between the rays that sweep a crowded area from above.</summary>
    public float horizontalDistanceToCheckRaycastInOpenedAreas = 0.2f;
}

public class AcidRainStage : GameModeStage
{
    public AcidRainEffect acidRainEffect = new();
}

public class AcidRainEffect
{
    public AcidRainEffectType effectType;
}

public enum AcidRainEffectType { Shrink, Die, TurnToGrey }
