using System.Numerics;

namespace Engine;

public sealed class BoxCollider : Collider
{
    private Vector2 m_size = Vector2.One;

    public Vector2 Size { get => m_size; set => SetShape(ref m_size, value); }

    internal override Outline MakeOutline()
    {
        var (x, y) = (m_size.X / 2, m_size.Y / 2);
        return new Outline([[new(-x, -y), new(x, -y), new(x, y), new(-x, y)]]);
    }
}
