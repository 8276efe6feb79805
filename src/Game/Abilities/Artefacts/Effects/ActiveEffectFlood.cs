/*
 * Darkens the sky, lets it rain and then raises the water, all in one routine. CastInternal only
 * checks that there is a water controller and starts Flood, so the cast counts before any water
 * moves.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Clouds, then rain, then the water rises.</summary>
public class ActiveEffectFlood(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex) : ActiveArtefactEffect(data, ownerPlayerIndex)
{
    private const float SecondsToRain = 0.25f;
    private const float SecondsToRise = 0.75f;
    private const float SecondsToClear = 0.25f;

    private readonly float m_duration = data.customParam1;
    private readonly float m_increaseSpeed = Tuning.floodSettings.increaseSpeed;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Gub> targets, Vector2 castCenter)
    {
        if (WaterSuddenDeathController.Instance is not { } water)
        {
            // False keeps cooldown and uses untouched.
            Log.Error("Couldn't find `WaterSuddenDeathController`!");
            return false;
        }
        StartCoroutine(Flood(water));
        return true;
    }

    private IEnumerator Flood(WaterSuddenDeathController water)
    {
        var sky = GameManager.Instance?.skyEffects;
        // With a duration of 4, darkness is asked for 5.25 seconds, and rain for 4.75 from 0.25
        // on: it ends 0.25 before the darkness.
        sky?.MakeSkyDark(SecondsToRain + SecondsToRise + m_duration + SecondsToClear);
        yield return Wait.Seconds(SecondsToRain);
        sky?.MakeSkyRaining(SecondsToRise + m_duration);
        // There the mode alone says how high the water stands.
        if (GameModeManager.Instance.CurrentGameMode == GameModeType.Drowning)
            yield break;
        yield return Wait.Seconds(SecondsToRise);
        // The controller was found a second ago and may be gone since.
        if (water.IsAlive())
            water.ForceIncreaseWaterLevel(m_duration, m_duration * m_increaseSpeed);
    }
}
