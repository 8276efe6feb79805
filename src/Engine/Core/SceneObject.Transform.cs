using System.Numerics;

namespace Engine;

public sealed partial class SceneObject
{
    private Vector2 m_localPosition;
    private float m_localRotation;
    private Vector2 m_localScale = Vector2.One;
    private Matrix3x2 m_localToWorld;
    private bool m_matrixIsOld = true;

    /// <summary>
    /// Raised by the first change after <see cref="LocalToWorld"/> was read. Whoever follows the object reads it each time, and so hears
    /// of the next change too.
    /// </summary>
    internal event Action? PlaceChanged;

    /// <summary>The layout rectangle of a UI element; it then decides the local position.</summary>
    public UiRect? UiRect { get; private set; }

    /// <summary>Physics and drawing layer, see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    public Vector2 LocalPosition
    {
        get => UiRect?.LocalPosition ?? m_localPosition;
        set
        {
            if (UiRect != null)
                UiRect.LocalPosition = value;
            m_localPosition = value;
            InvalidateTransform();
        }
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float LocalRotation
    {
        get => m_localRotation;
        set
        {
            m_localRotation = value;
            InvalidateTransform();
        }
    }

    public Vector2 LocalScale
    {
        get => m_localScale;
        set
        {
            m_localScale = value;
            InvalidateTransform();
        }
    }

    /// <summary>Orders drawing only: higher is further away.</summary>
    public float Z { get; set; }

    public Vector2 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public float Rotation
    {
        get => (Parent?.Rotation ?? 0) + m_localRotation;
        set => LocalRotation = value - (Parent?.Rotation ?? 0);
    }

    public Vector2 WorldScale
    {
        get => (Parent?.WorldScale ?? Vector2.One) * m_localScale;
        set
        {
            var parent = Parent?.WorldScale ?? Vector2.One;
            LocalScale = new Vector2(parent.X == 0 ? 0 : value.X / parent.X, parent.Y == 0 ? 0 : value.Y / parent.Y);
        }
    }

    public Matrix3x2 LocalToWorld
    {
        get
        {
            if (!m_matrixIsOld)
                return m_localToWorld;
            var local = Matrix3x2.CreateScale(m_localScale);
            if (m_localRotation != 0)
                local *= Matrix3x2.CreateRotation(m_localRotation.ToRadians());
            local.Translation = LocalPosition;
            m_localToWorld = Parent == null ? local : local * Parent.LocalToWorld;
            m_matrixIsOld = false;
            return m_localToWorld;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, LocalToWorld);

    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(LocalToWorld, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    internal void InvalidateTransform()
    {
        // A child computes its matrix after its parent's, so below an old matrix all are old already.
        if (m_matrixIsOld)
            return;
        m_matrixIsOld = true;
        PlaceChanged?.Invoke();
        foreach (var child in m_children)
            child.InvalidateTransform();
    }
}
