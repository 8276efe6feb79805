/*
 * Gives a decoration's position, either read anew from another object on each call or worked out
 * once from a spline's points and then kept.
 */
namespace Mirelo;

/// <summary>Says where a decoration is, for <see cref="DisableOutOfCameraView"/>.</summary>
public abstract class RenderingPositionProvider : Component
{
    public abstract Vector2 GetPosition();
}

public class TransformRenderingPositionProvider : RenderingPositionProvider
{
    public SceneObject m_positionTransform = null!;

    public override Vector2 GetPosition() => m_positionTransform.Position;
}

/// <summary>The middle of all points of a shape, which doesn't move.</summary>
public class SplineShapeRenderingPositionProvider : RenderingPositionProvider
{
    public SplineShape m_shapeController = null!;

    private Vector2? m_centerPoint;

    public override Vector2 GetPosition() => m_centerPoint ??= FindCenter();

    /// <summary>
    /// Averages the points in world space: x values of 0, 4 and 5 give 3, not the 2.5 halfway
    /// between the ends.
    /// </summary>
    private Vector2 FindCenter()
    {
        // Without points there is nothing to divide by, so the object's own position serves and is
        // kept as well.
        if (m_shapeController.Spline is not { Points.Count: > 0 } spline)
            return m_shapeController.Object.Position;
        var sum = Vector2.Zero;
        foreach (var point in spline.Points)
            sum += m_shapeController.Object.ToWorld(point.Position);
        return sum / spline.Points.Count;
    }
}
