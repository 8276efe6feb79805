/*
 * Builds trees and bushes, which differ only in size, shrink speed and pictures. Tree and Bush
 * work these out and pass a drawing callback to the shared Build, which adds the tag, the shaking,
 * the trigger and the Tree component. Each callback has to make a "Crown" below the body, because
 * the shake clip moves the object of that name.
 */
namespace Mirelo.Content;

/// <summary>What Gubs gnaw at. The computer's players find these by their tag.</summary>
internal static class Trees
{
    private const string LeafTag = "Leaf";

    private static readonly Clip s_shake = new Clip("tree_shake")
        .Rotation("Crown", (0, 0), (0.08f, 2.5f), (0.2f, -2), (0.32f, 1.2f), (0.45f, 0))
        .Stretch("Crown", (0, Vector2.One), (0.1f, new Vector2(1.03f, 0.97f)), (0.25f, new Vector2(0.98f, 1.02f)), (0.45f, Vector2.One));

    public static void Tree(SceneObject root, Landscape land)
    {
        var (trunk, leaves) = (land.Picture("TreeTrunk"), land.Picture("TreeLeaves"));
        // The crown's lower quarter hides the trunk's end.
        var crownHeight = trunk.WorldSize.Y - leaves.WorldSize.Y / 4 - 0.2f;
        // With a trunk and leaves both 2 high, the trunk ends at 1.8, the crown begins at 1.3 and
        // ends at 3.3, and the trigger is 2.9 high: the topmost fifth of the leaves lies outside
        // it.
        Build(root, new Vector2(1.6f, crownHeight + leaves.WorldSize.Y * 0.8f), shrinkSpeed: 0.2f, body =>
        {
            Elements.Picture(new SceneObject("Trunk", body), trunk, new Vector2(0, trunk.WorldSize.Y / 2 - 0.2f));
            var crown = new SceneObject("Crown", body) { LocalPosition = new Vector2(0, crownHeight) };
            Elements.Picture(new SceneObject("Leaves", crown), leaves, new Vector2(0, leaves.WorldSize.Y / 2), order: 1);
        });
    }

    public static void Bush(SceneObject root, Landscape land)
    {
        var leaves = land.Picture("Bush");
        // The crown's holder stays at the ground and only the picture is raised, so the bush
        // shakes about its foot.
        Build(root, new Vector2(1.7f, 1.1f), shrinkSpeed: 0.35f, body =>
            Elements.Picture(new SceneObject("Leaves", new SceneObject("Crown", body)), leaves, new Vector2(0, leaves.WorldSize.Y / 2 - 0.2f)));
    }

    private static void Build(SceneObject root, Vector2 size, float shrinkSpeed, Action<SceneObject> draw)
    {
        root.Tag = LeafTag;
        var body = new SceneObject("Body", root);
        draw(body);
        var shake = body.Add<ClipPlayer>(player => player.Add(s_shake));
        var listener = Elements.Trigger(root, size);
        // How much is left of it; nobody touches this one.
        body.Layer = BattleLayers.Water;
        // As large as the trigger, but on the body and not on the root, so it goes along with
        // whatever happens to the body.
        var rest = Elements.Box(body, size);
        root.Add<Tree>(tree =>
        {
            (tree.m_root, tree.m_objectContainer, tree.m_colliderTriggerListener) = (root, body, listener);
            (tree.m_collider, tree.m_animation, tree.m_shrinkSpeed) = (rest, shake, shrinkSpeed);
        });
    }
}
