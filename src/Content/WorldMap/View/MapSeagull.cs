/*
 * Builds a seagull from a shadow, two wings and a body, and lets it fly with a single looping
 * clip. The clip reaches the wings by the names "Left" and "Right", which Part gives them.
 */
namespace Mirelo.Content;

internal static class MapSeagull
{
    /// <summary>
    /// One beat of the wings takes 0.5 s, then they stay spread until 1.7 s. The right wing keeps a
    /// negative x throughout, which mirrors the picture it shares with the left.
    /// </summary>
    private static readonly Clip s_flight = new Clip("Flight", WrapMode.Loop)
        .Stretch("Left", (0, Vector2.One), (0.25f, new(0.55f, 1)), (0.5f, Vector2.One), (1.7f, Vector2.One))
        .Stretch("Right", (0, new(-1, 1)), (0.25f, new(-0.55f, 1)), (0.5f, new(-1, 1)), (1.7f, new(-1, 1)));

    public static readonly HexMapDecorSettings Settings = new()
    {
        decorId = "Seagull",
        defaultDecor = new Template<HexMapDecoration>("Seagull", root =>
        {
            root.Add<HexMapDecorationSeagull>();
            var decoration = root.Add<HexMapDecoration>();
            decoration.m_animation = root.Add<ClipPlayer>().Add(s_flight);
            decoration.m_staticAnimations = true;
            decoration.m_startAnimationList = [new(s_flight, 1)];
            // Its shadow on the sea tells how high it flies.
            Part("Shadow", "GullShadow", new(0.5f, -0.7f), 0).Alpha = 0.14f;
            Part("Left", "GullWing", Vector2.Zero, 1);
            Part("Right", "GullWing", Vector2.Zero, 1);
            Part("Body", "GullBody", Vector2.Zero, 2);

            // The orders count up from SkyOrder: the shadow lowest, then the wings, and the body
            // over their roots.
            SpriteRenderer Part(string name, string picture, Vector2 place, int order) =>
                new SceneObject(name, root) { LocalPosition = place }.AddPicture($"Pictures/Map/{picture}", "Default", MapStage.SkyOrder + order);
        }),
    };
}
