/*
 * Chooses between two animations in each update, after the base has done its own, by the body's
 * vertical speed in either direction.
 */
namespace Mirelo;

/// <summary>Beats its wings only while it rises or sinks.</summary>
public class HoverGubVisual : GubVisual
{
    public const string FlyAnimationName = "unit_hover_fly";
    public const string StopFlyAnimationName = "unit_hover_fly_stop";

    /// <summary>
    /// At exactly this speed it still counts as hovering.
    /// </summary>
    private const float FlyingSpeed = 0.25f;

    private Body m_body = null!;

    public override void VisualUpdate()
    {
        base.VisualUpdate();
        PlayAnimation(MathF.Abs(m_body.Velocity.Y) > FlyingSpeed ? FlyAnimationName : StopFlyAnimationName);
    }

    protected override void OnCreated() => m_body = Object.Get<Body>()!;
}
