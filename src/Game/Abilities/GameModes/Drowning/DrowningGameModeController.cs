/*
 * Moves the arena's water along a curve while the sudden death timer runs down. Run finds the
 * water, the timer and the marks, PlaceWater stores the range, and the coroutine MoveWater then
 * asks for a step each second until Clear stops it. A step is the difference from
 * m_previousWaterLevel, the level last asked for, so that field may change only together with the
 * water. Apart from this, ConfigureArtefacts sets the initial cooldown of one kind of artefact.
 */
using System.Collections;

namespace Mirelo;

/// <summary>The water moves through the whole match, as the arena's curve tells.</summary>
public class DrowningGameModeController : GameModeController
{
    private const float DELTA_SECONDS_FIRST_VALUE = 0.01f;
    private const float SECONDS_TO_UPDATE_WATER_LEVEL = 1;

    private float m_waterLevelStart;
    private float m_waterLevelDifference;
    private float m_previousWaterLevel;
    private Routine? m_waterLevelCoroutine;

    private DrowningGameModeStats Stats => (DrowningGameModeStats)GameModeStats;

    public override void ConfigureArtefacts(MatchInfo.PlayerInfo playerInfo)
    {
        foreach (var artefact in playerInfo.installedArtefacts)
            if (artefact.isActive && artefact.effectId == ArtefactEffectIds.SUNDEL)
                artefact.initialCooldownSeconds = Stats.cooldownSecondsSundelArtefact;
    }

    protected override void Run()
    {
        // A configuration without sudden death has neither water nor a countdown to follow.
        if (WaterSuddenDeathController.Instance is not { } water || SuddenDeathTimer.Instance is not { } timer)
            return;
        if (arenaProvider!.CurrentArena?.GetInChildren<IDrowningGameModeArenaWaterLevel>() is not { } marks)
        {
            Log.Error("[DrowningGameModeController] The arena has no marks for the water");
            return;
        }
        PlaceWater(water, marks);
        m_waterLevelCoroutine = monoAsyncProcessor!.StartCoroutine(MoveWater(water, timer));
    }

    protected override void Clear()
    {
        m_waterLevelCoroutine?.Stop();
        m_waterLevelCoroutine = null;
    }

    private void PlaceWater(WaterSuddenDeathController water, IDrowningGameModeArenaWaterLevel marks)
    {
        var (start, end) = (marks.YCoordinateWaterLevelStart, marks.YCoordinateWaterLevelEnd);
        // The camera gives only the horizontal bounds. Without one the bounds aren't set, but the
        // levels below are still stored.
        if (cameraProvider!.CameraControllerGame is { } camera)
            water.SetBounds(camera.horizontalBounds.X, camera.horizontalBounds.Y, start, end);
        m_waterLevelStart = start;
        m_waterLevelDifference = end - start;
        m_previousWaterLevel = start;
    }

    /// <summary>
    /// A fraction of 0 gives the start and 1 the end. With marks at -4 and 2, a fraction of 0.5
    /// gives -1.
    /// </summary>
    private float GetArenaWaterLevel(float fraction) => m_waterLevelStart + m_waterLevelDifference * fraction;

    private IEnumerator MoveWater(WaterSuddenDeathController water, SuddenDeathTimer timer)
    {
        // The water stays where it is until the timer has begun to run down.
        yield return Wait.While(() => timer.secondsLeft >= timer.secondsTotal);
        // The curve needn't begin at 0, so the water is first brought to its opening value, almost
        // at once.
        MoveTo(0, DELTA_SECONDS_FIRST_VALUE);
        while (true)
        {
            yield return Wait.Seconds(SECONDS_TO_UPDATE_WATER_LEVEL);
            // What is left out here, the next step makes up for.
            if (!pauseGameProcessor!.IsPaused && !water.WaterLevelIsPaused)
                MoveTo((timer.secondsTotal - timer.secondsLeft) / timer.secondsTotal, SECONDS_TO_UPDATE_WATER_LEVEL);
        }

        void MoveTo(float passed, float seconds)
        {
            var level = GetArenaWaterLevel(Stats.waterLevelAnimationCurve.Evaluate(passed));
            // The water takes a change and not a height: from a level of 1 to one of 1.5 it is
            // told 0.5. Where the curve falls, the change is negative.
            water.ForceIncreaseWaterLevel(seconds, level - m_previousWaterLevel);
            m_previousWaterLevel = level;
        }
    }
}
