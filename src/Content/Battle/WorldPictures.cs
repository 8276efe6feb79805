/*
 * Adds sprite renderers to scene objects: the overload taking a path loads the sprite, lets the
 * other one create the renderer, and then sets a square size, so 2 gives 2 by 2.
 */
namespace Mirelo.Content;

internal static class WorldPictures
{
    /// <param name="size">Of a square in world units; null keeps the picture's own.</param>
    public static SpriteRenderer AddPicture(this SceneObject thing, string path, string layer, int order = 0, float? size = null)
    {
        var picture = thing.AddPicture(Resources.Require<Sprite>(path), layer, order);
        picture.Size = size == null ? null : new Vector2(size.Value);
        return picture;
    }

    public static SpriteRenderer AddPicture(this SceneObject thing, Sprite sprite, string layer, int order = 0) =>
        thing.Add<SpriteRenderer>(picture => (picture.Sprite, picture.SortingLayer, picture.Order) = (sprite, layer, order));
}
