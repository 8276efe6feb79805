using System.Numerics;
using Solid = nkast.Aether.Physics2D.Dynamics.Body;
using SolidType = nkast.Aether.Physics2D.Dynamics.BodyType;

namespace Engine;

/// <summary>Dynamic: moved by forces. Kinematic: moved by its velocity and by hand only, pushes others. Static: stands still.</summary>
public enum BodyKind { Dynamic, Kinematic, Static }

/// <summary>
/// Lets physics move its object, together with all colliders on and below it. Placing the object by hand is fine too and
/// keeps the velocity. Angles are in degrees. Forces act during the next fixed step and add up until then.
/// </summary>
public sealed class Body : Component
{
    /// <summary>The solver moves nothing further than 2 in a step; a longer way is a jump.</summary>
    private const float LongestStep = 1.9f;

    private BodyKind m_kind = BodyKind.Dynamic;
    private float m_mass = 1;
    private bool m_freezeRotation;

    /// <summary>As the last step began. While the body is switched off, what it will begin with.</summary>
    private Vector2 m_velocity;
    private float m_angularVelocity;

    private bool m_massIsOld = true;
    private Vector2? m_targetPosition;
    private float? m_targetRotation;
    private (Vector2 Position, float Rotation) m_lastStep;
    private (Vector2 Position, float Rotation)? m_exactLocal;

    internal Solid? Solid { get; private set; }

    internal bool IsMoved { get; set; }

    /// <summary>What contacts report as the speed of the approach.</summary>
    internal Vector2 VelocityBeforeStep => m_velocity;

    /// <summary>Switching keeps the velocity, and neither ends nor begins a contact.</summary>
    public BodyKind Kind
    {
        get => m_kind;
        set
        {
            if (m_kind == value)
                return;
            var (velocity, angularVelocity) = (Velocity, AngularVelocity);
            m_kind = value;
            if (Solid == null)
                return;
            Solid.BodyType = ToSolver(value);
            ForgetMass();
            (Velocity, AngularVelocity) = (velocity, angularVelocity);
        }
    }

    /// <summary>The same at any size; the inertia against turning follows from the shapes.</summary>
    public float Mass
    {
        get => m_mass;
        set
        {
            m_mass = value;
            ForgetMass();
        }
    }

    public Vector2 Velocity
    {
        get => Solid?.LinearVelocity.FromSolver() ?? m_velocity;
        set
        {
            if (Solid != null)
                Solid.LinearVelocity = value.ToSolver();
            else
                m_velocity = value;
        }
    }

    public float AngularVelocity
    {
        get => Solid?.AngularVelocity.ToDegrees() ?? m_angularVelocity;
        set
        {
            if (Solid != null)
                Solid.AngularVelocity = value.ToRadians();
            else
                m_angularVelocity = value;
        }
    }

    public float LinearDrag { get; set; }

    public float AngularDrag { get; set; } = 0.05f;

    public float GravityScale { get; set; } = 1;

    public bool FreezeRotation
    {
        get => m_freezeRotation;
        set
        {
            m_freezeRotation = value;
            if (Solid != null)
                Solid.FixedRotation = value;
            ForgetMass();
        }
    }

    public Vector2 Position { get => Object.Position; set => Object.Position = value; }

    public float Rotation { get => Object.Rotation; set => Object.Rotation = value; }

    /// <summary>A push in world directions on the centre of mass.</summary>
    public void AddForce(Vector2 force) => Solid?.ApplyForce(force.ToSolver());

    public void AddTorque(float torque) => Solid?.ApplyTorque(torque);

    /// <summary>Changes the velocity at once, and the spin when it strikes beside the centre of mass.</summary>
    public void AddImpulse(Vector2 impulse, Vector2? at = null)
    {
        RefreshMass();
        if (at == null)
            Solid?.ApplyLinearImpulse(impulse.ToSolver());
        else
            Solid?.ApplyLinearImpulse(impulse.ToSolver(), at.Value.ToSolver());
    }

    /// <summary>Moves there during the next step, pushing what is in the way, and keeps its velocity for afterwards.</summary>
    public void MovePosition(Vector2 position) => m_targetPosition = position;

    public void MoveRotation(float rotation) => m_targetRotation = rotation;

    protected override void OnEnabled()
    {
        Solid = PhysicsWorld.Solver.CreateBody(Object.Position.ToSolver(), Object.Rotation.ToRadians(), ToSolver(m_kind));
        // Hundreds of awake bodies cost little, and so nothing has to be woken when the world around it changes.
        Solid.SleepingAllowed = false;
        Solid.FixedRotation = m_freezeRotation;
        Solid.LinearVelocity = m_velocity.ToSolver();
        Solid.AngularVelocity = m_angularVelocity.ToRadians();
        m_massIsOld = true;
        PhysicsWorld.Bodies.Add(this);
        m_lastStep = (Position, Rotation);
        Object.PlaceChanged += NotePlaceChanged;
        ReattachColliders();
    }

    protected override void OnDisabled()
    {
        Object.PlaceChanged -= NotePlaceChanged;
        PhysicsWorld.Bodies.Remove(this);
        (m_velocity, m_angularVelocity) = (Velocity, AngularVelocity);
        (m_targetPosition, m_targetRotation) = (null, null);
        PhysicsWorld.Solver.Remove(Solid!);
        Solid = null;
        if (Object.Active)
            ReattachColliders();
    }

    /// <summary>The shapes changed, so the inertia has to be found anew before the next step.</summary>
    internal void ForgetMass() => m_massIsOld = true;

    internal void FollowObject()
    {
        IsMoved = false;
        Solid?.SetTransform(Object.Position.ToSolver(), Object.Rotation.ToRadians());
        m_lastStep = (Position, Rotation);
    }

    internal void BeforeStep()
    {
        RefreshMass();
        m_lastStep = (Position, Rotation);
        (m_velocity, m_angularVelocity) = (Velocity, AngularVelocity);
        Solid!.IgnoreGravity = GravityScale != 1 || m_targetPosition != null;
        Solid.LinearDamping = m_targetPosition != null ? 0 : LinearDrag;
        Solid.AngularDamping = m_targetRotation != null ? 0 : AngularDrag;
        if (GravityScale != 1 && m_targetPosition == null)
            AddForce(Physics.Gravity * (GravityScale * m_mass));
        if (m_targetPosition is { } position)
            HeadFor(position);
        if (m_targetRotation is { } rotation)
            Solid.AngularVelocity = MathF.IEEERemainder(rotation - Rotation, 360).ToRadians() / Time.FixedDelta;
    }

    internal void AfterStep()
    {
        if (m_targetPosition != null)
            Velocity = m_velocity;
        if (m_targetRotation != null)
            AngularVelocity = m_angularVelocity;
        (m_targetPosition, m_targetRotation) = (null, null);
        if (m_kind == BodyKind.Static)
            return;
        Object.Position = Solid!.Position.FromSolver();
        Object.Rotation = Solid.Rotation.ToDegrees();
    }

    internal void ShowBetweenSteps(float share)
    {
        // What was moved by hand since the step stands where it was put.
        var now = (Position, Rotation);
        if (IsMoved || m_kind == BodyKind.Static || m_lastStep == now)
            return;
        m_exactLocal = (Object.LocalPosition, Object.LocalRotation);
        Object.Position = Vector2.Lerp(m_lastStep.Position, now.Position, share);
        Object.Rotation = float.Lerp(m_lastStep.Rotation, now.Rotation, share);
    }

    internal void ShowExactly()
    {
        if (m_exactLocal is not { } exact)
            return;
        (Object.LocalPosition, Object.LocalRotation) = exact;
        m_exactLocal = null;
    }

    private void HeadFor(Vector2 position)
    {
        var way = position - Position;
        if (way.Length() > LongestStep)
        {
            Position = position;
            FollowObject();
            way = Vector2.Zero;
        }
        Solid!.LinearVelocity = (way / Time.FixedDelta).ToSolver();
    }

    private void RefreshMass()
    {
        if (!m_massIsOld || Solid == null || m_kind != BodyKind.Dynamic)
            return;
        m_massIsOld = false;
        // The shapes have density 1; what they weigh together tells how their inertia has to be scaled.
        var (velocity, angularVelocity) = (Solid.LinearVelocity, Solid.AngularVelocity);
        Solid.ResetMassData();
        var inertia = Solid.Inertia * m_mass / Solid.Mass;
        Solid.Mass = m_mass;
        Solid.Inertia = inertia;
        (Solid.LinearVelocity, Solid.AngularVelocity) = (velocity, angularVelocity);
    }

    private void ReattachColliders()
    {
        foreach (var collider in Object.GetAllInChildren<Collider>())
            if (collider.IsAttached)
                collider.Reattach();
    }

    private void NotePlaceChanged()
    {
        if (IsMoved || PhysicsWorld.IsWriting)
            return;
        IsMoved = true;
        PhysicsWorld.MovedBodies.Add(this);
    }

    private static SolidType ToSolver(BodyKind kind) => kind switch
    {
        BodyKind.Dynamic => SolidType.Dynamic,
        BodyKind.Kinematic => SolidType.Kinematic,
        _ => SolidType.Static,
    };
}
