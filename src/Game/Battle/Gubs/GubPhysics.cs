using System.Collections;

namespace Mirelo;

/// <summary>
/// Moves the body of a Gub. Others ask for pushes with <see cref="QueueAddForce"/>, which act in the next fixed step: an
/// acceleration asked for once changes the speed by just that much.
/// </summary>
public class GubPhysics : Component, ICollisionListener
{
    /// <summary>Steps in a second: a push lasts one step and shall give the speed of a whole second.</summary>
    private const float PushFactor = 50;
    private const float JumpEffectSeconds = 10;

    /// <summary>Some races glide, or fly on when they bump into something. The push of a jump carries them no longer than others.</summary>
    private const float LongestAirborne = 2.2f;

    /// <summary>Part of the speed that a rising Gub loses in a second where nobody sees it.</summary>
    private const float SkyBrake = 3;

    public Body m_body2d = null!;
    public Collider m_collider2d = null!;

    private readonly List<QueuedForceData> m_queuedForces = new(2);
    private MatchInfo.PlayerInfo? m_playerInfo;
    private Gub.ArrangeProcedure? m_arrangeProcedure;
    private bool m_isPaused;
    private Vector2 m_savedVelocity;
    private float m_savedAngularVelocity;
    private bool m_isFloating;
    private float m_airborneAcceleration;
    private float m_angularAcceleration;
    private float m_airborneSeconds;

    private readonly record struct QueuedForceData(Vector2 acceleration, bool relative);

    public readonly record struct State(float friction, Vector2 velocity, float angularVelocity);

    public Body Body => m_body2d;

    public Collider Collider => m_collider2d;

    public Vector2 BoxSize => m_collider2d is BoxCollider box ? box.Size : m_collider2d.Bounds.Size / Object.LocalScale;

    /// <summary>Above what the camera reaches.</summary>
    protected bool IsOutOfSight => Object.Position.Y > GameManager.Instance?.CameraControllerGame?.verticalBounds.Y;

    protected int PlayerIndex => m_playerInfo?.index ?? 0;

    /// <summary>The layer it belongs on when nothing special happens to it.</summary>
    public virtual int HomeLayer => BattleLayers.GubPlayer(PlayerIndex);

    /// <summary>The rotation at which it stands upright, the nearest way.</summary>
    public float UprightRotation => MathF.Round(Object.Rotation / 360) * 360;

    /// <summary>In the air after a jump, until it touches something.</summary>
    public bool isJumping { get; protected set; }

    /// <summary>A spell moves it to a given place.</summary>
    public bool IsOnItsWay => m_arrangeProcedure != null;

    public void Init(MatchInfo.PlayerInfo playerInfo) => m_playerInfo = playerInfo;

    public virtual void PhysicsFixedUpdate()
    {
        ArrangeFixedStep();
        var mass = m_body2d.Mass;
        if (isJumping)
        {
            m_body2d.AddForce(new Vector2(mass * m_airborneAcceleration * Time.FixedDelta, 0));
            m_body2d.AddTorque(Time.FixedDelta * m_angularAcceleration);
            m_airborneSeconds += Time.FixedDelta;
            isJumping = m_airborneSeconds < LongestAirborne;
        }
        foreach (var (acceleration, relative) in m_queuedForces)
            m_body2d.AddForce(relative
                ? (acceleration * mass * PushFactor).Rotate(Object.Rotation)
                : new Vector2(0, acceleration.Y * mass * PushFactor));
        if (m_playerInfo is { gravityModifier: not 0 } info)
            m_body2d.AddForce(Physics.Gravity * info.gravityModifier);
        // Up there things fall as ever and soon stop rising. Whoever leaps while everything floats, or is thrown by a parent that has had Impulse
        // often, would be gone for long, or for good at the end of the sky.
        if (IsOutOfSight)
            m_body2d.AddForce((GravityController.defaultGravity - Physics.Gravity - new Vector2(0, SkyBrake * MathF.Max(0, m_body2d.Velocity.Y))) * mass);
        if (m_isFloating)
            m_body2d.AddForce(new Vector2(0, WaterSuddenDeathController.floatingForce * Time.FixedDelta));
        m_queuedForces.Clear();
    }

    /// <param name="relative">In the body's own frame. Other pushes only go up or down.</param>
    public void QueueAddForce(Vector2 acceleration, bool relative) => m_queuedForces.Add(new QueuedForceData(acceleration, relative));

    /// <param name="angle">Degrees from straight up, counter-clockwise.</param>
    public void Jump(float delay, float acceleration, float angle, float airborneAcceleration, float angularAcceleration)
    {
        if (Object.Active)
            Run(JumpRoutine(delay, acceleration, angle, airborneAcceleration, angularAcceleration));
    }

    public void SetFriction(float friction) => m_collider2d.Friction = friction;

    public void SetVelocity(Vector2 velocity) => m_body2d.Velocity = velocity;

    public void Freeze()
    {
        m_body2d.AngularVelocity = 0;
        m_body2d.AngularDrag = 0;
        m_body2d.Velocity = Vector2.Zero;
    }

    /// <summary>Held still; in a pause nobody is let go.</summary>
    public void SetKinematic(bool kinematic)
    {
        m_body2d.Kind = kinematic || m_isPaused ? BodyKind.Kinematic : BodyKind.Dynamic;
        if (kinematic)
            Freeze();
    }

    /// <summary>Free again, unless it is on its way to a place.</summary>
    public void LetGo() => SetKinematic(IsOnItsWay);

    public void Pause()
    {
        if (m_isPaused)
            return;
        m_isPaused = true;
        m_savedVelocity = m_body2d.Velocity;
        m_savedAngularVelocity = m_body2d.AngularVelocity;
        SetKinematic(true);
    }

    public void Resume()
    {
        if (!m_isPaused)
            return;
        m_isPaused = false;
        LetGo();
        m_body2d.Velocity = m_savedVelocity;
        m_body2d.AngularVelocity = m_savedAngularVelocity;
    }

    public State GetState() => new(m_collider2d.Friction, m_body2d.Velocity, m_body2d.AngularVelocity);

    public void TakeAfter(State state, bool mimic)
    {
        SetFriction(state.friction);
        if (!mimic)
            return;
        m_body2d.Velocity = state.velocity;
        m_body2d.AngularVelocity = state.angularVelocity;
    }

    /// <summary>Ends the one before it, and what that one holds.</summary>
    public void SetArrangeProcedure(Gub.ArrangeProcedure procedure)
    {
        EndArrangement();
        m_arrangeProcedure = procedure;
        SetKinematic(true);
    }

    public void StartFloating()
    {
        if (m_isFloating)
            Log.Warning("Already floating!");
        m_isFloating = true;
    }

    public void StopFloating() => m_isFloating = false;

    public Rect GetBounds() => m_collider2d.Bounds;

    public virtual void OnSizeChanged(float ratio)
    {
    }

    public virtual void OnSpellCasted()
    {
    }

    /// <summary>From now on it has no fixed steps, so whatever holds it has to end.</summary>
    public virtual void OnUnteamed() => EndArrangement();

    public virtual void OnCollisionBegin(Collision collision) => isJumping = false;

    private IEnumerator JumpRoutine(float delay, float acceleration, float angle, float airborneAcceleration, float angularAcceleration)
    {
        yield return Wait.Seconds(delay);
        // Whom a spell takes elsewhere leaps from there.
        while (IsOnItsWay)
            yield return null;
        var force = Vector2.UnitY.Rotate(angle) * m_body2d.Mass * acceleration;
        m_body2d.AddForce(force);
        Resources.Load<Template>("Effects/ParticleEffectJump")?.ShowAt(Object.Position, JumpEffectSeconds);
        var side = force.X > 0 ? 1 : -1;
        m_airborneAcceleration = side * airborneAcceleration;
        m_angularAcceleration = side * angularAcceleration;
        m_airborneSeconds = 0;
        isJumping = true;
    }

    private void ArrangeFixedStep()
    {
        if (m_arrangeProcedure is not { } procedure)
            return;
        if (procedure.timer <= 0)
        {
            EndArrangement();
            return;
        }
        procedure.timer -= Time.FixedDelta;
        var done = procedure.duration > 0 ? Math.Clamp(1 - procedure.timer / procedure.duration, 0, 1) : 1;
        m_body2d.MovePosition(Vector2.Lerp(procedure.originalPos, procedure.arrangedPos, done));
        m_body2d.MoveRotation(float.Lerp(procedure.originalRotation, procedure.arrangedRotation, done));
    }

    public void EndArrangement()
    {
        if (m_arrangeProcedure == null)
            return;
        m_arrangeProcedure = null;
        SetKinematic(false);
        Object.Layer = HomeLayer;
    }
}
