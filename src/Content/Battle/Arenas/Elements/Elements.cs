namespace Mirelo.Content;

/// <summary>What all elements of an arena are made of. Their origin is their foot.</summary>
internal static class Elements
{
    public static SpriteRenderer Picture(SceneObject thing, Sprite sprite, Vector2 middle, int order = 0)
    {
        thing.LocalPosition = middle;
        return thing.AddPicture(sprite, "Elements", order);
    }

    /// <summary>
    /// Notices Gubs in a box that stands on the element's foot. It keeps its size while the element is eaten; otherwise the
    /// last bit would lie between the Gubs, and nobody would reach it.
    /// </summary>
    public static ColliderTriggerListener Trigger(SceneObject root, Vector2 size)
    {
        root.Layer = BattleLayers.ArenaElement;
        Box(root, size);
        return root.Add<ColliderTriggerListener>();
    }

    public static BoxCollider Box(SceneObject thing, Vector2 size) =>
        thing.Add<BoxCollider>(box => (box.Size, box.Offset, box.IsTrigger) = (size, new Vector2(0, size.Y / 2), true));
}
