namespace Mirelo.Content;

/// <summary>A sea of clouds below floating islands: one bank behind the Gubs and one in front of them. The water rises over both.</summary>
internal static class Clouds
{
    private const float Reach = 60;

    public static void Add(SceneObject root, Landscape land, float y)
    {
        AddBank(root, land, "Scenery", y + 0.9f, 3.2f, step: 4.6f, speed: 0.12f, alpha: 0.75f);
        AddBank(root, land, "Water", y, 2.7f, step: 4.1f, speed: -0.2f, alpha: 0.95f);
    }

    private static void AddBank(SceneObject root, Landscape land, string layer, float y, float size, float step, float speed, float alpha)
    {
        var bank = new SceneObject("Clouds", root);
        var count = (int)(2 * Reach / step);
        for (var i = 0; i < count; i++)
        {
            var sprite = land.Picture($"Cloud{i * 2 % 3 + 1}");
            // Their flat lower sides lie below the picture.
            var cloud = new SceneObject("Cloud", bank)
            {
                LocalScale = new Vector2(size),
                LocalPosition = new Vector2(i * step - Reach, y + sprite.WorldSize.Y * size / 2 - 1.5f + 0.4f * MathF.Sin(i * 2.4f)),
            };
            cloud.AddPicture(sprite, layer, -1).Alpha = alpha;
            cloud.Add<Drift>(drift => (drift.Speed, drift.Reach) = (speed, Reach));
        }
    }
}
