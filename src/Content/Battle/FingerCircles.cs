/*
 * Builds both finger circle templates through one method, so that they share tag, layer and
 * collider. The collider is a trigger of radius 1: it notices what it overlaps without pushing it.
 */
namespace Mirelo.Content;

/// <summary>The aiming circles. Scale 1 reaches one unit to each side.</summary>
internal static class FingerCircles
{
    public static readonly Template<FingerCircle> Human = Make("FingerCircle", isVisible: true);

    public static readonly Template<FingerCircle> Computer = Make("FingerCircleAI", isVisible: false);

    private static Template<FingerCircle> Make(string name, bool isVisible) => new(name, root =>
    {
        root.Tag = "Finger";
        root.Layer = BattleLayers.Finger;
        var collider = root.Add<CircleCollider>(circle => (circle.Radius, circle.IsTrigger) = (1, true));
        root.Add<FingerCircle>(finger => finger.m_colliders = [collider]);
    });
}
