namespace Mirelo.Content;

/// <summary>Grass, flowers and stones that only look good.</summary>
internal static class Undergrowth
{
    private const float SteepestSlope = 32;

    private static readonly string[] s_plants =
        ["Grass1", "Grass2", "Grass3", "Grass1", "Grass2", "Grass3", "Grass1", "Flower1", "Flower2", "Flower3", "Stone1", "Stone2"];

    public static void Grow(SceneObject root, Landscape land, Surfaces surfaces, Random random)
    {
        var parent = new SceneObject("Undergrowth", root);
        var bounds = surfaces.Bounds;
        for (var x = bounds.Min.X + 1; x < bounds.Max.X - 1; x += 0.7f + random.NextSingle() * 1.6f)
            foreach (var (point, slope) in surfaces.AllAt(x))
                if (MathF.Abs(slope) < SteepestSlope)
                    Plant(parent, land, s_plants[random.Next(s_plants.Length)], point, slope, 0.45f + random.NextSingle() * 0.25f);
    }

    private static void Plant(SceneObject parent, Landscape land, string name, Vector2 foot, float slope, float size)
    {
        var sprite = land.Picture(name);
        var plant = new SceneObject(name, parent) { LocalPosition = foot, LocalScale = new Vector2(size), LocalRotation = slope * 0.6f };
        var picture = new SceneObject("Picture", plant) { LocalPosition = new Vector2(0, sprite.WorldSize.Y / 2 - 0.14f) };
        picture.Add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.SortingLayer) = (sprite, "Scenery"));
    }
}
