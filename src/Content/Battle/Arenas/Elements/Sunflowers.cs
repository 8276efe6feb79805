/*
 * Builds a swaying sunflower and hands it to a ManaSunflower component. The animator sits on Sway,
 * and both clips find Stem, Head and Glow by their paths below it, so the names in Build and in
 * the clips have to agree. The triggers "Glow" and "Idle" lead from one state to the other.
 */
namespace Mirelo.Content;

internal static class Sunflowers
{
    private static readonly Clip s_idle = new Clip("Idle", WrapMode.Loop)
        .Rotation("Stem", (0, -3), (1.7f, 3), (3.4f, -3))
        .Scale("Stem/Head", (0, 1), (1.7f, 1.03f), (3.4f, 1))
        .Active("Stem/Glow", (0, false));

    /// <summary>
    /// Shows the halo that the idle clip hides. The head swells every 0.3 seconds, twice in each
    /// sway of 0.6.
    /// </summary>
    private static readonly Clip s_glow = new Clip("Glow", WrapMode.Loop)
        .Rotation("Stem", (0, -5), (0.3f, 5), (0.6f, -5))
        .Scale("Stem/Head", (0, 1), (0.15f, 1.14f), (0.3f, 1), (0.45f, 1.14f), (0.6f, 1))
        .Active("Stem/Glow", (0, true))
        .Scale("Stem/Glow", (0, 5), (0.3f, 6), (0.6f, 5));

    public static void Build(SceneObject root, Landscape land)
    {
        var (stem, head) = (land.Picture("SunflowerStem"), land.Picture("SunflowerHead"));
        var body = new SceneObject("Body", root);
        var sway = new SceneObject("Sway", body);
        var bow = new SceneObject("Stem", sway);
        Elements.Picture(new SceneObject("Stalk", bow), stem, new Vector2(0, stem.WorldSize.Y / 2 - 0.1f));
        // The head sits 0.05 below the stem's full height, while the stalk is sunk by 0.1: with a
        // stem 2 high, the head is placed at 1.95.
        var top = new Vector2(0, stem.WorldSize.Y - 0.05f);
        Elements.Picture(new SceneObject("Glow", bow), SoftPictures.Glow, top).Tint = Color.FromHex("#9BE4FFB0");
        Elements.Picture(new SceneObject("Head", bow), head, top, order: 1);
        var animator = sway.Add<StateAnimator>(animator => animator
            .State("Idle", s_idle).State("Glow", s_glow)
            .Way("Idle", "Glow", "Glow").Way("Glow", "Idle", "Idle"));
        var listener = Elements.Trigger(root, new Vector2(1.1f, 2.6f));
        root.Add<ManaSunflower>(flower =>
        {
            (flower.m_root, flower.m_objectContainer, flower.m_colliderTriggerListener) = (body, body, listener);
            (flower.m_animator, flower.m_shrinkSpeed) = (animator, 0.12f);
        });
    }
}
