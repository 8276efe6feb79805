/*
 * Casting only starts the coroutine Shower and reports success at once; the meteors then come one
 * by one while the match goes on. Each is made above the arena, told its settings and the water,
 * and thrown by Throw. From there on Meteor looks after itself.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Stars fall on everybody, the caster's own Gubs too.</summary>
public class ActiveEffectMeteorShower(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex) : ActiveArtefactEffect(data, ownerPlayerIndex)
{
    private const float SecondsToFirstMeteor = 0.5f;
    private const float WidestAngle = 45;

    private readonly ArtefactGameplaySettings.MeteorShowerArtefactSettings m_settings = Tuning.meteorShowerSettings;
    /// <summary>
    /// Cuts off the fraction but leaves at least one: 3.7 gives 3, and 0.4 gives 1.
    /// </summary>
    private readonly int m_meteorsCount = Math.Max(1, (int)data.customParam1);

    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Gub> targets, Vector2 castCenter)
    {
        StartCoroutine(Shower());
        return true;
    }

    private IEnumerator Shower()
    {
        if (GameManager.Instance is not { } game)
            yield break;
        var (bounds, interval) = (game.GetCurrentBounds, m_settings.meteorIntervalSeconds);
        var water = WaterSuddenDeathController.Instance;
        game.skyEffects?.MakeSkyDark(3 * interval);
        yield return Wait.Seconds(SecondsToFirstMeteor);
        // The match is checked before each meteor, so none is made once it is over, even if some
        // are left.
        for (var i = 0; i < m_meteorsCount && !IsMatchOver; i++)
        {
            var place = new Vector2(Rng.Range(bounds.Min.X, bounds.Max.X), bounds.Max.Y + m_settings.extraHeight);
            var meteor = m_settings.meteorPrefabs.TakeRandom()!.Instantiate(game.GetObjectsContainer, place);
            // Must come before the meteor starts, because its OnStart already reads the settings.
            meteor.Init(m_settings, water);
            Throw(meteor);
            game.CameraControllerGame?.Shake(3 * interval, m_settings.backgroundShakeAmplitude);
            // Asks for half a second more than the gap to the next meteor, so the darkness
            // overlaps with the next request.
            game.skyEffects?.MakeSkyDark(interval + SecondsToFirstMeteor);
            yield return Wait.Seconds(interval);
        }
    }

    private void Throw(Meteor meteor)
    {
        if (meteor.Get<Body>() is not { } body)
        {
            Log.Error("Couldn't find body component on meteor object!");
            return;
        }
        // Straight down, turned by up to 45 degrees to either side. At the full angle a speed of
        // 10 becomes about 7.1 sideways and 7.1 down.
        body.Velocity = (-Vector2.UnitY).Rotate(Rng.Range(-WidestAngle, WidestAngle)) * Rng.Range(m_settings.fallingSpeedMin, m_settings.fallingSpeedMax);
        body.AngularVelocity = Rng.Range(m_settings.meteorTorqueMin, m_settings.meteorTorqueMax) * (Rng.Range(0, 2) == 0 ? 1 : -1);
    }
}
