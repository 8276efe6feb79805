namespace Mirelo;

/// <summary>Feeds the Gubs that gnaw at it.</summary>
public class Tree : ShrinkableElement
{
    public float m_reproductivePower = 80;
    public Collider? m_collider;

    /// <summary>Width times height.</summary>
    public float Area => m_collider is { } collider ? collider.Bounds.Width * collider.Bounds.Height : 0;

    public override string GetAnalyticsId() => "leafs";
}
