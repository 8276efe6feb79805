/*
 * Builds a wall whose looks and solid part are separate. The pictures hang below "Wall", which the
 * clips stretch and shake, while the collider sits beside it on "Stone" and keeps its shape. The
 * StateAnimator goes from rising to standing and, on "Disappear", to sinking; events in the clips
 * call methods of WalloxWallAnimationDelegate, which holds the root and the dust. WalloxWall gets
 * the blocks, the collider, the animator and the holders of moss and head.
 */
namespace Mirelo.Content;

/// <summary>An old stone face on a pile of blocks. It shoots up from the ground and sinks back into it.</summary>
internal static class StoneWall
{
    private const float Width = 0.94f;
    private const string Layer = "Elements";

    private static readonly Clip s_rising = new Clip("Rising")
        .Stretch("Wall", Ease.OutBack, (0, new(1.25f, 0)), (0.35f, Vector2.One))
        .Event(0.02f, nameof(WalloxWallAnimationDelegate.OnShowDustParticles));

    /// <summary>
    /// A single key that sets the full size, so a wall that leaves Rising early through
    /// "AlwaysIdle" doesn't stay half stretched.
    /// </summary>
    private static readonly Clip s_standing = new Clip("Standing").Stretch("Wall", (0, Vector2.One));

    /// <summary>
    /// It shakes for 0.3 seconds, then sinks until 0.7. The collider goes at 0.6, when three
    /// quarters of the sinking time have passed and, with a cubic ease, 1 - 0.75³ = 0.58 of the
    /// height is left. The last event waits until 1.4, because puffs that start at 0.3 live until
    /// 1.2 at the latest.
    /// </summary>
    private static readonly Clip s_sinking = new Clip("Sinking")
        .Active("Dust", (0, false), (0.3f, true))
        .Active("Stone", (0, true), (0.6f, false))
        .Position("Wall", (0, Vector2.Zero), (0.06f, new(-0.05f, 0)), (0.14f, new(0.05f, 0)), (0.22f, new(-0.05f, 0)), (0.3f, Vector2.Zero))
        .Stretch("Wall", Ease.InCubic, (0.3f, Vector2.One), (0.7f, new(1, 0)))
        .Event(1.4f, nameof(WalloxWallAnimationDelegate.OnDisappeared));

    public static readonly Template<WalloxWall> Template = new("Wall", root =>
    {
        var wall = new SceneObject("Wall", root);
        // All of it stands before what grows there, or a crown would part the face from its blocks.
        var blocks = new SceneObject("Blocks", wall).AddPicture("Pictures/Effects/WallBlock", Layer, 2);
        // Tiled repeats the blocks when the picture's size is changed, where a plain sprite would
        // distort them.
        blocks.Mode = SpriteMode.Tiled;
        // Moss and head are empty holders with the picture in a child. WalloxWall gets the
        // holders, so moving one keeps the picture's offset and scale.
        var moss = new SceneObject("Moss", wall);
        new SceneObject("Picture", moss) { LocalPosition = new Vector2(0.2f, -0.35f), LocalScale = new Vector2(0.7f) }.AddPicture("Pictures/Effects/WallMoss", Layer, 3);
        var head = new SceneObject("Head", wall);
        new SceneObject("Picture", head) { LocalPosition = new Vector2(0, -0.35f) }.AddPicture("Pictures/Effects/WallTop", Layer, 4);
        var dust = AddDust(root);

        var animator = root.Add<StateAnimator>(animator => animator
            .State("Rising", s_rising).State("Standing", s_standing).State("Sinking", s_sinking)
            .Way("Rising", "Standing", "AlwaysIdle").Way("Rising", "Standing").Way("Standing", "Sinking", "Disappear"));
        root.Add<WalloxWallAnimationDelegate>(events => (events.m_objectToDestroy, events.m_dustSpawnPoint) = (root, dust));
        // On the terrain layer it counts as ground for rays cast against that layer, such as those
        // of LandingMark.
        var stone = new SceneObject("Stone", root) { Layer = BattleLayers.Terrain }.Add<BoxCollider>(box => (box.Size, box.Friction) = (new Vector2(Width, 1), 0.3f));
        root.Add<WalloxWall>(component =>
        {
            (component.m_spriteRenderer, component.m_collider, component.m_animator) = (blocks, stone, animator);
            (component.m_bambooElement, component.m_grassElement) = (moss, head);
        });
        // Collects the renderers that exist by now, so pictures have to be added to the wall
        // before this. The dust hangs on the root and is left out.
        root.Add<FingerCircle>(pointer => pointer.m_visualComponents = wall.GetAllInChildren<Renderer>());
    });

    private static SceneObject AddDust(SceneObject root)
    {
        var dust = new SceneObject("Dust", root);
        // Off before the puffs are added, since they play at once and would rise as soon as the
        // wall is made.
        dust.SetActive(false);
        dust.Throw("Puff", (10, 13), puffs =>
        {
            (puffs.PlaysAtOnce, puffs.Shape, puffs.StartSpeed, puffs.Drag) = (true, EmissionShape.Cone(80, 1.1f), (1, 3.2f), 3);
            (puffs.Lifetime, puffs.StartSize, puffs.StartRotation) = ((0.4f, 0.9f), (0.3f, 0.7f), (0, 360));
            (puffs.StartColor, puffs.OtherStartColor, puffs.SizeOverLifetime) = (Candy.Cream.Light, Candy.Cream.Full, Particles.Swell);
        });
        return dust;
    }
}
