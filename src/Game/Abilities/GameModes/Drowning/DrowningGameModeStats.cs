namespace Mirelo;

public class DrowningGameModeStats : GameModeStats
{
    /// <summary>How high the water stands, from 0 at the lower mark to 1 at the upper one, over the match's countdown from 0 to 1.</summary>
    public AnimationCurve waterLevelAnimationCurve = AnimationCurve.Linear();

    /// <summary>The artefact that holds the water back may be used for the first time after so long.</summary>
    public float cooldownSecondsSundelArtefact;
}
