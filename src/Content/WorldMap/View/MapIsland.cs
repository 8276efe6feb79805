/*
 * Builds an island as a stack of spline shapes, from the shallows up to the ground, with places
 * for plants and inhabitants. HexMapIslandScenery receives the shapes, their ring distances and
 * the empty parents to fill; HexMapIslandBackground gets ground and shore as its top and bottom
 * shapes. The surf hangs directly on the root, as it alone is animated here.
 */
namespace Mirelo.Content;

/// <summary>The template of an island: surf and shallow water, a cliff, a shore and the land, each a little further in.</summary>
internal static class MapIsland
{
    private const float CliffHeight = 0.2f;

    /// <summary>
    /// Invisible from 3.2 s to the end at 3.4 s, a short pause between two waves.
    /// </summary>
    private static readonly Clip s_surf = new Clip("Surf", WrapMode.Loop).Alpha("", (0, 0), (0.8f, 0.75f), (1.9f, 0.75f), (3.2f, 0)).Lasts(3.4f);

    public static readonly Template<HexMapIslandBackground> Template = new("Island", root =>
    {
        var island = root.Add<HexMapIslandBackground>();
        var scenery = island.m_scenery = root.Add<HexMapIslandScenery>();
        scenery.m_hexMapSettings = MapStage.Settings;
        scenery.m_hexMapVisualSettings = MapStage.Visuals;

        var land = root.AddChild("Land");
        // The shapes below count their orders from 0 to 6 within this picture, while the surf
        // outside it needs an order relative to LandOrder.
        scenery.m_land = land.Add<StillPicture>(picture => picture.Order = MapStage.LandOrder);
        var shallows = Shape(land, "Shallows", 0, Color.White.WithAlpha(0.22f));
        var foam = Shape(land, "Foam", 1, Color.White.WithAlpha(0.55f));
        var rim = Shape(land, "Rim", 2, Palette.Outline);
        scenery.m_cliff = Shape(land, "Cliff", 3);
        var edge = Shape(land, "Edge", 4, Palette.Outline);
        scenery.m_shore = Shape(land, "Shore", 5);
        scenery.m_ground = Shape(land, "Ground", 6);
        // Only its line is drawn, as the fill is clear, and it lies one order below the land.
        var surf = Shape(root, "Surf", MapStage.LandOrder - 1, Color.Clear);
        (surf.LineWidth, surf.LineColor) = (0.09f, Color.White);
        surf.Object.PlayAtOnce(s_surf);
        // Moves the parents, since the shapes themselves return to their parent's origin. Edge,
        // shore and ground stay up, and the 0.2 between them lets the cliff show.
        foreach (var low in (SplineShape[])[shallows, foam, rim, scenery.m_cliff, surf])
            low.Object.Parent!.LocalPosition = new Vector2(0, -CliffHeight);
        // The outlines come from the differences: the rim reaches 0.05 beyond the cliff, the edge
        // 0.03 beyond the shore. The ground has no entry.
        scenery.m_rings = [(surf, 0.95f), (shallows, 0.72f), (foam, 0.42f), (rim, 0.28f), (scenery.m_cliff, 0.23f), (edge, 0.26f), (scenery.m_shore, 0.23f)];
        island.m_shapeControllerTop = scenery.m_ground;
        island.m_shapeControllerBottom = scenery.m_shore;
        scenery.m_backPlants = land.AddChild("Plants");
        // One above the ground's 6, so the plants stand on the land.
        scenery.m_plantsOrder = 7;

        scenery.m_frontPlants = root.AddChild("Front plants");
        scenery.m_frontPlants.Add<StillPicture>(picture => picture.Order = MapStage.FrontOrder);
        var canvas = root.AddChild("Inhabitants");
        // As with the decorations, 100 units on this canvas make one on the map.
        canvas.LocalScale = new Vector2(0.01f);
        canvas.Add<Canvas>(made => (made.Mode, made.Order) = (CanvasMode.World, MapStage.InhabitantsOrder));
        scenery.m_inhabitants = canvas;
    });

    /// <summary>Below an object of its own, because a shape itself is put to its parent's origin.</summary>
    private static SplineShape Shape(SceneObject parent, string name, int order, Color? color = null) =>
        parent.AddChild(name).AddChild("Shape").Add<SplineShape>(shape => (shape.Order, shape.FillColor) = (order, color ?? Color.White));

    private static SceneObject AddChild(this SceneObject parent, string name) => new(name, parent);
}
