namespace Mirelo.Content;

/// <summary>What all elements of an arena are made of. Their origin is their foot.</summary>
internal static class Elements
{
    public static SpriteRenderer Picture(SceneObject thing, Sprite sprite, Vector2 middle, int order = 0)
    {
        thing.LocalPosition = middle;
        return thing.Add<SpriteRenderer>(picture => (picture.Sprite, picture.SortingLayer, picture.Order) = (sprite, "Elements", order));
    }

    /// <summary>Notices Gubs in a box that stands on the object's origin.</summary>
    public static (Collider Trigger, ColliderTriggerListener Listener) Trigger(SceneObject body, Vector2 size)
    {
        body.Layer = BattleLayers.ArenaElement;
        var box = body.Add<BoxCollider>(box => (box.Size, box.Offset, box.IsTrigger) = (size, new Vector2(0, size.Y / 2), true));
        return (box, body.Add<ColliderTriggerListener>());
    }
}
