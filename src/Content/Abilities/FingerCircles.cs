namespace Mirelo.Content;

/// <summary>The aiming circles. Scale 1 reaches one unit to each side.</summary>
internal static class FingerCircles
{
    /// <summary>Where the line runs in the picture, in world units.</summary>
    private const float DrawnRadius = 1.2f;

    public static readonly Clip Turning = new Clip("Turning", WrapMode.Loop)
        .Rotation("Ring", Ease.Linear, (0, 0), (9, -360));

    /// <summary>Pops up where the finger leaves the button, then turns slowly.</summary>
    private static readonly Clip s_appearing = new Clip("Appearing")
        .Scale("Ring", Ease.OutBack, (0, 0.4f / DrawnRadius), (0.18f, 1 / DrawnRadius))
        .Rotation("Ring", Ease.OutCubic, (0, 60), (0.18f, 0));

    public static readonly Template<FingerCircle> Human = new("FingerCircle", root =>
    {
        var ring = new SceneObject("Ring", root) { LocalScale = new Vector2(1 / DrawnRadius) };
        var picture = ring.AddPicture("Pictures/Effects/SpellCircle", "Effects");
        root.Add<ClipPlayer>();
        root.Add<Ring>();
        AddCircle(root).m_visualComponents = [picture];
    });

    public static readonly Template<FingerCircle> Computer = new("FingerCircleAI", root => AddCircle(root));

    /// <summary>What takes the Gubs as targets.</summary>
    public static FingerCircle AddCircle(SceneObject root, float radius = 1)
    {
        (root.Tag, root.Layer) = ("Finger", BattleLayers.Finger);
        var collider = root.Add<CircleCollider>(circle => (circle.Radius, circle.IsTrigger) = (radius, true));
        return root.Add<FingerCircle>(finger => finger.m_colliders = [collider]);
    }

    private sealed class Ring : Component
    {
        protected override void OnEnabled()
        {
            var player = Get<ClipPlayer>()!;
            player.Play(s_appearing);
            player.Queue(Turning);
        }
    }
}
