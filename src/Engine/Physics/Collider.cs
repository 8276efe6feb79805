using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using Solid = nkast.Aether.Physics2D.Dynamics.Body;

namespace Engine;

/// <summary>
/// A shape that others touch. It belongs to the nearest <see cref="Body"/> on its object or above; without one it stands
/// still, yet its object may be moved by hand at any time. The object's scale scales the shape. All may change while it is
/// touched: what still touches afterwards neither ends nor begins anew.
/// </summary>
public abstract class Collider : Component
{
    private static int s_made;

    private readonly List<Fixture> m_fixtures = [];
    private Outline? m_local;
    private Outline? m_world;
    private Matrix3x2 m_placedBy;
    private Matrix3x2 m_fixedBy;
    private List<Vector2[]>? m_pieces;
    private Solid? m_solid;
    private Vector2 m_offset;
    private bool m_isTrigger;
    private float m_friction = 0.4f;
    private float m_restitution;
    private int m_includeLayers;
    private int m_layer;

    /// <summary>Orders colliders by age, so that equal runs report equal contacts in the same order.</summary>
    internal int Number { get; } = ++s_made;

    /// <summary>Names two colliders, in whatever order they are given.</summary>
    internal static (int, int) PairOf(Collider a, Collider b) =>
        a.Number < b.Number ? (a.Number, b.Number) : (b.Number, a.Number);

    internal bool IsMoved { get; set; }

    /// <summary>The body that carries it, or null.</summary>
    public Body? Body { get; private set; }

    /// <summary>The shape's middle, seen from the object.</summary>
    public Vector2 Offset { get => m_offset; set => SetShape(ref m_offset, value); }

    /// <summary>A trigger notices others but doesn't hold them up.</summary>
    public bool IsTrigger
    {
        get => m_isTrigger;
        set
        {
            if (m_isTrigger == value)
                return;
            m_isTrigger = value;
            if (m_solid == null)
                return;
            Detach();
            ContactTable.EndAllOf(this);
            Attach();
        }
    }

    /// <summary>From 0, ice. Two colliders mix theirs by the geometric mean, so ice wins.</summary>
    public float Friction
    {
        get => m_friction;
        set
        {
            m_friction = value;
            SetMaterial();
        }
    }

    /// <summary>From 0, no bounce, to 1. The bouncier of two colliders decides.</summary>
    public float Restitution
    {
        get => m_restitution;
        set
        {
            m_restitution = value;
            SetMaterial();
        }
    }

    /// <summary>Layers (a mask) that this collider touches although the layer matrix says no.</summary>
    public int IncludeLayers
    {
        get => m_includeLayers;
        set
        {
            m_includeLayers = value;
            Refilter();
        }
    }

    /// <summary>The box exactly around the shape as it stands now.</summary>
    public Rect Bounds => World.Bounds;

    public bool Contains(Vector2 point) => World.Contains(point);

    internal Outline World
    {
        get
        {
            var matrix = Object.LocalToWorld;
            if (m_world != null && matrix == m_placedBy)
                return m_world;
            m_world ??= Local.MakeRoom();
            m_world.Place(Local, matrix);
            m_placedBy = matrix;
            return m_world;
        }
    }

    /// <summary>Whether it may touch things that the solver moves.</summary>
    internal bool IsDynamic => Body is { Kind: BodyKind.Dynamic };

    internal bool IsAttached => m_solid != null;

    /// <summary>The shape around the object's origin, without the offset.</summary>
    internal abstract Outline MakeOutline();

    protected override void OnEnabled()
    {
        m_layer = Object.Layer;
        Object.PlaceChanged += NotePlaceChanged;
        Attach();
        PhysicsWorld.Colliders.Add(this);
    }

    protected override void OnDisabled()
    {
        Object.PlaceChanged -= NotePlaceChanged;
        PhysicsWorld.Colliders.Remove(this);
        Detach();
        ContactTable.EndAllOf(this);
        Physics.ForgetPairsOf(this);
    }

    protected void SetShape<T>(ref T field, T value)
    {
        field = value;
        m_local = m_world = null;
        m_pieces = null;
        if (m_solid != null)
            MakeFixtures();
    }

    /// <summary>Finds its body again, keeping what it touches.</summary>
    internal void Reattach()
    {
        Detach();
        Attach();
    }

    /// <summary>Follows its object after that was moved, scaled or hung elsewhere.</summary>
    internal void FollowObject()
    {
        IsMoved = false;
        if (m_solid == null)
            return;
        if (FindBody() != Body)
            Reattach();
        if (Body == null)
            m_solid.SetTransform(Object.Position.ToSolver(), Object.Rotation.ToRadians());
        if (!IsAlmost(PlaceOnSolid(), m_fixedBy))
            MakeFixtures();
    }

    internal void FollowLayer()
    {
        if (m_layer == Object.Layer)
            return;
        m_layer = Object.Layer;
        Refilter();
    }

    /// <summary>Lets the solver ask again which others it may touch.</summary>
    internal void Refilter()
    {
        // The solver asks anew when a category changes; we use them for nothing else.
        foreach (var fixture in m_fixtures)
            fixture.CollisionCategories = fixture.CollisionCategories == Category.Cat1 ? Category.Cat2 : Category.Cat1;
    }

    private Outline Local
    {
        get
        {
            if (m_local != null)
                return m_local;
            m_local = MakeOutline();
            m_local.Place(m_local, Matrix3x2.CreateTranslation(m_offset));
            return m_local;
        }
    }

    private void NotePlaceChanged()
    {
        if (IsMoved || PhysicsWorld.IsWriting)
            return;
        IsMoved = true;
        PhysicsWorld.MovedColliders.Add(this);
    }

    private Body? FindBody() => Object.GetInParents<Body>() is { Solid: not null } body ? body : null;

    private void Attach()
    {
        Body = FindBody();
        m_solid = Body?.Solid
            ?? PhysicsWorld.Solver.CreateBody(Object.Position.ToSolver(), Object.Rotation.ToRadians());
        MakeFixtures();
    }

    private void Detach()
    {
        if (m_solid == null)
            return;
        RemoveFixtures();
        if (Body == null)
            PhysicsWorld.Solver.Remove(m_solid);
        m_solid = null;
        Body = null;
    }

    private void RemoveFixtures()
    {
        // A body that was switched off took its fixtures with it.
        if (m_solid!.World != null)
            foreach (var fixture in m_fixtures)
                m_solid.Remove(fixture);
        m_fixtures.Clear();
        Body?.ForgetMass();
    }

    private void MakeFixtures()
    {
        RemoveFixtures();
        m_fixedBy = PlaceOnSolid();
        m_pieces ??= Local.Radius > 0 ? [] : ConvexPieces.Of(Local.Loops);
        foreach (var shape in SolverShapes.Make(Local, m_pieces, m_fixedBy, density: m_isTrigger ? 0 : 1))
        {
            var fixture = new Fixture(shape)
            {
                Tag = this,
                Friction = m_friction,
                Restitution = m_restitution,
                IsSensor = m_isTrigger,
            };
            m_fixtures.Add(fixture);
            m_solid!.Add(fixture);
        }
    }

    private void SetMaterial()
    {
        foreach (var fixture in m_fixtures)
        {
            fixture.Friction = m_friction;
            fixture.Restitution = m_restitution;
        }
        for (var edge = m_solid?.ContactList; edge != null; edge = edge.Next)
        {
            edge.Contact.ResetFriction();
            edge.Contact.ResetRestitution();
        }
    }

    /// <summary>The solver knows places and rotations only, so the scale and the way from the body go into the shapes.</summary>
    private Matrix3x2 PlaceOnSolid()
    {
        var carrier = Body?.Object ?? Object;
        var place = Matrix3x2.CreateRotation(carrier.Rotation.ToRadians());
        place.Translation = carrier.Position;
        Matrix3x2.Invert(place, out var toSolid);
        return Object.LocalToWorld * toSolid;
    }

    private static bool IsAlmost(Matrix3x2 a, Matrix3x2 b)
    {
        const float tolerance = 1e-4f;
        var difference = a - b;
        return MathF.Abs(difference.M11) < tolerance && MathF.Abs(difference.M12) < tolerance
            && MathF.Abs(difference.M21) < tolerance && MathF.Abs(difference.M22) < tolerance
            && difference.Translation.LengthSquared() < tolerance * tolerance;
    }
}
