using System.Numerics;

namespace Engine;

/// <summary>A box with two round ends, at the far ends of its longer side.</summary>
public sealed class CapsuleCollider : Collider
{
    private Vector2 m_size = new(1, 2);

    public Vector2 Size { get => m_size; set => SetShape(ref m_size, value); }

    internal override Outline MakeOutline()
    {
        var radius = MathF.Min(m_size.X, m_size.Y) / 2;
        var end = m_size / 2 - new Vector2(radius);
        return new Outline([[-end, end]], radius);
    }
}
