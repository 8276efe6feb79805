namespace Mirelo.Content;

/// <summary>The template of an island: surf and shallow water, a cliff, a shore and the land, each a little further in.</summary>
internal static class MapIsland
{
    private static readonly Clip s_surf = new Clip("Surf", WrapMode.Loop).Alpha("", (0, 0), (0.8f, 0.75f), (1.9f, 0.75f), (3.2f, 0)).Lasts(3.4f);

    public static readonly Template<HexMapIslandBackground> Template = new("Island", root =>
    {
        var island = root.Add<HexMapIslandBackground>();
        var scenery = island.m_scenery = root.Add<HexMapIslandScenery>();
        scenery.m_hexMapSettings = MapStage.Settings;
        scenery.m_hexMapVisualSettings = MapStage.Visuals;

        var land = root.AddChild("Land");
        land.Add<StillPicture>(picture => picture.Order = MapStage.LandOrder);
        var shallows = Outline(land, "Shallows", 0, width: 1.5f, Color.White.WithAlpha(0.22f));
        var foam = Outline(land, "Foam", 1, width: 0.95f, Color.White.WithAlpha(0.5f));
        var shadow = Outline(land, "Shadow", 2, width: 0.62f, Palette.Outline);
        scenery.m_cliff = Shape(land, "Cliff", 3, width: 0.5f);
        scenery.m_shore = Shape(land, "Shore", 4, width: 0.46f);
        scenery.m_ground = Shape(land, "Ground", 5, width: 0);
        foreach (var low in (SplineShape[])[shallows, foam, shadow, scenery.m_cliff])
            low.Object.Parent!.LocalPosition = new Vector2(0, -0.22f);
        scenery.m_copies = [shallows, foam, shadow, scenery.m_cliff, scenery.m_ground];
        island.m_shapeControllerTop = scenery.m_ground;
        island.m_shapeControllerBottom = scenery.m_shore;
        scenery.m_backPlants = land.AddChild("Plants");

        var surf = Outline(root, "Surf", MapStage.LandOrder - 1, width: 1.4f, Color.White);
        surf.Object.Parent!.LocalPosition = new Vector2(0, -0.22f);
        surf.Object.PlayAtOnce(s_surf);
        scenery.m_copies = [.. scenery.m_copies, surf];

        scenery.m_frontPlants = root.AddChild("Front plants");
        scenery.m_frontPlants.Add<StillPicture>(picture => picture.Order = MapStage.FrontOrder);
        var canvas = root.AddChild("Inhabitants");
        canvas.LocalScale = new Vector2(0.01f);
        canvas.Add<Canvas>(made => (made.Mode, made.Order) = (CanvasMode.World, MapStage.InhabitantsOrder));
        scenery.m_inhabitants = canvas;
    });

    private static SplineShape Outline(SceneObject parent, string name, int order, float width, Color color)
    {
        var shape = Shape(parent, name, order, width);
        (shape.FillColor, shape.LineColor) = (color, color);
        return shape;
    }

    /// <summary>Below an object of its own, because a shape itself is put to its parent's origin.</summary>
    private static SplineShape Shape(SceneObject parent, string name, int order, float width) =>
        parent.AddChild(name).AddChild("Shape").Add<SplineShape>(shape => (shape.Order, shape.LineWidth) = (order, width));

    private static SceneObject AddChild(this SceneObject parent, string name) => new(name, parent);
}
