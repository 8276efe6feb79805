/*
 * Casts a ray down from the fixed spawn position to place the mark, and drives its entrance, hops
 * and exit as coroutines. Begin stops the previous routine and sets the new state, so one routine
 * at a time moves the mark. OnFrame looks for a new resting place only in the Idle state, which
 * keeps a hop from breaking into another animation. The caller uses Setup, Appear and Disappear in
 * that order and takes the mark back on Disappeared; Clear readies it for another use.
 */
using System.Collections;

namespace Mirelo;

public enum MacedoniaWorldFruitTimerState { Unknown, Idle, Appearing, Disappearing, UpdatingPosition }

/// <summary>
/// Marks the place where a fruit is about to fall, with a ring that fills up meanwhile. It rests on whatever lies there, and
/// hops when that changes.
/// </summary>
public class MacedoniaWorldFruitTimer : MacedoniaWorldItem
{
    private static readonly int s_layerTerrainOrGub = GetRestingLayers();

    public Image m_radiusImage = null!;
    public float m_secondsToUpdatePosition = 0.5f;
    public float m_speedToMoveToPosition = 1;

    /// <summary>Hops no longer than this need no run-up.</summary>
    public float m_difPositionToAvoidJumpAnimation = 0.05f;
    public StateAnimator m_animator = null!;
    public Clip m_appearingClip = null!;
    public Clip m_disappearingClip = null!;
    public Clip m_startJumpingClip = null!;
    public Clip m_endJumpingClip = null!;

    private Vector2 m_spawnPosition;
    private MacedoniaWorldFruitTimerState m_worldFruitTimerState;
    private Vector2 m_targetPosition;
    private Collider? m_restingOn;
    private float m_secondsLastRaycast;
    private Routine? m_routine;

    public event Action<MacedoniaWorldFruitTimer>? Disappeared;

    public void Setup(Vector2 spawnPosition, IPauseGameProcessor pauseGameProcessor)
    {
        (m_spawnPosition, m_pauseGameProcessor, m_secondsLastRaycast) = (spawnPosition, pauseGameProcessor, 0);
        // A miss leaves the mark where it was but is not final: Appear still ends in Idle, from
        // where OnFrame looks again.
        if (!FindRestingPlace())
        {
            Log.Error("[MacedoniaWorldFruitTimer] Check level design: all spawner areas defined in the arena should have all positions available for raycasting with terrain!!!");
            return;
        }
        Object.Position = m_targetPosition;
        m_worldFruitTimerState = MacedoniaWorldFruitTimerState.Idle;
    }

    public void Appear() => Begin(MacedoniaWorldFruitTimerState.Appearing, AppearRoutine());

    public void Disappear() => Begin(MacedoniaWorldFruitTimerState.Disappearing, DisappearRoutine());

    /// <param name="percent">From 0 to 1, when the fruit falls.</param>
    public void SetTimePercent(float percent) => m_radiusImage.FillAmount = percent;

    public override void Clear()
    {
        base.Clear();
        m_routine?.Stop();
        SetTimePercent(1);
        m_secondsLastRaycast = 0;
        // Setup places only the outer object, so an offset left on the animator's own object would
        // carry over to the next use.
        m_animator.Object.LocalPosition = Vector2.Zero;
        m_targetPosition = Vector2.Zero;
        m_restingOn = null;
        m_worldFruitTimerState = MacedoniaWorldFruitTimerState.Unknown;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (m_worldFruitTimerState != MacedoniaWorldFruitTimerState.Idle || m_pauseGameProcessor is not { IsPaused: false })
            return;
        if (m_secondsLastRaycast > m_secondsToUpdatePosition)
            FollowRestingPlace();
        else
            m_secondsLastRaycast += Time.Delta;
    }

    private void FollowRestingPlace()
    {
        // On a miss the clock is not reset, so the search repeats on the next unpaused frame
        // instead of after m_secondsToUpdatePosition.
        if (!FindRestingPlace())
            return;
        m_secondsLastRaycast = 0;
        var distance = Vector2.Distance(Object.Position, m_targetPosition);
        if (distance > 0)
            Begin(MacedoniaWorldFruitTimerState.UpdatingPosition, HopRoutine(distance));
    }

    private bool FindRestingPlace()
    {
        if (Physics.CastRay(m_spawnPosition, -Vector2.UnitY, layers: s_layerTerrainOrGub) is not { } hit)
            return false;
        (m_targetPosition, m_restingOn) = (hit.Point, hit.Collider);
        return true;
    }

    private void Begin(MacedoniaWorldFruitTimerState state, IEnumerator routine)
    {
        m_worldFruitTimerState = state;
        // A Disappear during a hop cuts the hop off here; otherwise its last line would set the
        // state back to Idle during the exit.
        m_routine?.Stop();
        m_routine = Run(routine);
    }

    private IEnumerator AppearRoutine()
    {
        m_animator.SetTrigger(MacedoniaWorldFruitTimerAnimatorTransitions.APPEAR);
        yield return Wait.Seconds(m_appearingClip.Length);
        m_worldFruitTimerState = MacedoniaWorldFruitTimerState.Idle;
    }

    private IEnumerator HopRoutine(float distance)
    {
        var jumps = distance > m_difPositionToAvoidJumpAnimation;
        if (jumps)
        {
            m_animator.SetTrigger(MacedoniaWorldFruitTimerAnimatorTransitions.JUMP_START);
            yield return Wait.Seconds(m_startJumpingClip.Length);
        }
        // At speed 1, a distance of 2 takes 2 seconds, with a jump clip before and after. A
        // distance of 0.04 lies under the default limit of 0.05 and just slides for 0.04 seconds.
        var (start, duration, passed) = (Object.Position, distance / m_speedToMoveToPosition, 0f);
        // If the thing it rests on goes, the move stops short, and a later search measures its hop
        // from there.
        while (passed < duration && m_restingOn.IsAlive())
        {
            yield return Wait.EndOfFrame;
            passed += Time.Delta;
            Object.Position = Vector2.Lerp(start, m_targetPosition, MathF.Min(1, passed / duration));
        }
        if (jumps)
        {
            m_animator.SetTrigger(MacedoniaWorldFruitTimerAnimatorTransitions.JUMP_END);
            yield return Wait.Seconds(m_endJumpingClip.Length);
        }
        m_worldFruitTimerState = MacedoniaWorldFruitTimerState.Idle;
    }

    private IEnumerator DisappearRoutine()
    {
        m_animator.SetTrigger(MacedoniaWorldFruitTimerAnimatorTransitions.DISAPPEAR);
        yield return Wait.Seconds(m_disappearingClip.Length);
        // The controller's handler clears the mark and returns it to the pool, which stops this
        // very routine, so nothing that still has to run may follow.
        Disappeared?.Invoke(this);
    }

    private static int GetRestingLayers()
    {
        // FruitsLayer is joined as it is, being a mask already, while Terrain and the players'
        // layers are numbers that must be shifted into bits.
        var mask = 1 << BattleLayers.Terrain | MacedoniaFruit.FruitsLayer;
        for (var player = 0; player < BattleLayers.MostPlayers; player++)
            mask |= 1 << BattleLayers.GubPlayer(player);
        return mask;
    }
}

public static class MacedoniaWorldFruitTimerAnimatorTransitions
{
    public const string APPEAR = "Appear";
    public const string JUMP_START = "JumpStart";
    public const string JUMP_END = "JumpEnd";
    public const string DISAPPEAR = "Disappear";
}
