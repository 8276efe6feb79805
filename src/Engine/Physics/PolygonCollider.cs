using System.Numerics;

namespace Engine;

/// <summary>
/// A solid area inside closed outlines, which may be concave; one that lies in another cuts a hole. However it is cut up
/// for the solver, others touch it as one collider.
/// </summary>
public sealed class PolygonCollider : Collider
{
    private Vector2[][] m_paths = [[new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0, 0.5f)]];

    public IReadOnlyList<IReadOnlyList<Vector2>> Paths
    {
        get => m_paths;
        set => SetShape(ref m_paths, [.. value.Where(path => path.Count >= 3).Select(path => path.ToArray())]);
    }

    /// <summary>The outline, where there is one only.</summary>
    public IReadOnlyList<Vector2> Points
    {
        get => m_paths.Length > 0 ? m_paths[0] : [];
        set => Paths = [value];
    }

    // A copy: the outline is moved by the offset, the authored paths are not.
    internal override Outline MakeOutline() => new([.. m_paths.Select(path => (Vector2[])path.Clone())]);
}
