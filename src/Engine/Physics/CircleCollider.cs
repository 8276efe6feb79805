using System.Numerics;

namespace Engine;

/// <summary>Under an uneven scale it stays a circle and takes the larger one.</summary>
public sealed class CircleCollider : Collider
{
    private float m_radius = 0.5f;

    public float Radius { get => m_radius; set => SetShape(ref m_radius, value); }

    internal override Outline MakeOutline() => new([[Vector2.Zero]], m_radius);
}
