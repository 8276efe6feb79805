/*
 * A box collider: assigning its size drops the cached outlines and remakes any attached fixtures.
 */
using System.Numerics;

namespace Engine;

public sealed class BoxCollider : Collider
{
    private Vector2 m_size = Vector2.One;

    public Vector2 Size { get => m_size; set => SetShape(ref m_size, value); }

    internal override Outline MakeOutline() => Outline.Box(m_size);
}
