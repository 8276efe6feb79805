/*
 * Builds the water as a body with a surface, a trigger and splashes, under a root that carries the
 * controller. The body comes first because the controller is handed its surface and collider.
 * Three bubble emitters hang from the body and are passed on as anchors, which tell the controller
 * their side and depth.
 */
namespace Mirelo.Content;

/// <summary>The water below the arena. The mode tells it how wide it is and when it rises.</summary>
internal static class BattleWater
{
    public static void Add(Scene scene)
    {
        var root = scene.Add("Water");
        var body = new SceneObject("Body", root) { Layer = BattleLayers.ArenaElement };
        var surface = body.Add<WaterSurface>(water => (water.SortingLayer, water.Swell, water.FoamWidth) = ("Water", 0.08f, 0.16f));
        // A trigger notices what falls in without holding it up.
        var collider = body.Add<BoxCollider>(box => box.IsTrigger = true);
        body.Add<Splashes>();
        root.Add<WaterSuddenDeathController>(water =>
        {
            (water.m_water, water.m_collider) = (surface, collider);
            water.m_AnchoredElements = [Bubbles(body, -0.6f), Bubbles(body, 0), Bubbles(body, 0.6f)];
        });
    }

    /// <summary>They rise from below and burst at the surface.</summary>
    private static WaterSuddenDeathController.Anchor Bubbles(SceneObject body, float side)
    {
        var place = new SceneObject("Bubbles", body);
        // Local particles move along with their emitter when the controller shifts it.
        place.Add<ParticleSystem>(bubbles =>
        {
            (bubbles.Sprite, bubbles.SortingLayer, bubbles.Order) = (Resources.Require<Sprite>("Pictures/Effects/Bubble"), "Water", 1);
            (bubbles.Loops, bubbles.Rate, bubbles.Shape) = (true, 5, EmissionShape.Box(new Vector2(16, 1)));
            (bubbles.StartSpeed, bubbles.Lifetime, bubbles.StartSize) = ((0.6f, 1.1f), (1.4f, 2.4f), (0.08f, 0.24f));
            (bubbles.ColorOverLifetime, bubbles.IsLocal) = (Gradient.FadingOut(Color.White.WithAlpha(0.7f), 0.8f), true);
        });
        // The depth fits the climb: the fastest and longest lived bubble rises 1.1 * 2.4 = 2.64, a
        // little less than the 2.9 it starts below. Change speed, lifetime and offset together.
        return new WaterSuddenDeathController.Anchor { transform = place, horizontalAlignment = side, verticalAlignment = 1, offset = new Vector2(0, -2.9f) };
    }
}
