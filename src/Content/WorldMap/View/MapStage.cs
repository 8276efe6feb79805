/*
 * Builds the hex map in a scene entirely in code. Add makes the camera first, because the sea, the
 * sky, the gulls and the home button are all handed it. Then come the map's settings and
 * templates, and after them the containers, which must exist before the four pools are set up on
 * them. The order constants decide what is drawn over what, from the sea at -1 up to the home
 * button at 10.
 */
namespace Mirelo.Content;

/// <summary>The hex map with its camera, sea and sky, to be put into a scene. The screen then fills it.</summary>
internal static class MapStage
{
    // From back to front, in the world's default layer.
    public const int SeaOrder = -1;
    public const int LandOrder = 1;
    public const int WeatherOrder = 2;
    public const int InhabitantsOrder = 3;
    public const int MapOrder = 4;
    public const int FrontOrder = 5;
    public const int SkyOrder = 6;
    public const int MessageOrder = 7;

    /// <summary>Above the gulls, which take some.</summary>
    public const int HomeOrder = 10;

    public static HexMapSettings Settings => Resources.Require<HexMapSettings>("Settings/HexMapSettings");

    /// <summary>
    /// Uses the same constant as the asset's own declaration, so the two paths cannot drift apart.
    /// </summary>
    public static HexMapVisualSettings Visuals => Resources.Require<HexMapVisualSettings>(MapVisuals.Path);

    public static HexMap Add(Scene scene)
    {
        var camera = AddCamera(scene);
        AddWater(scene, camera);
        var root = scene.Add("Map");
        var map = root.Add<HexMap>();
        (map.m_hexMapSettings, map.m_hexMapVisualSettings) = (Settings, Visuals);
        (map.m_cellTemplate, map.m_bridgeTemplate) = (MapCell.Template, MapBridge.Template);
        (map.m_decorTemplate, map.m_islandBackgroundTemplate) = (s_decoration, MapIsland.Template);
        // A quarter of a frame, so that nobody sees the map being built.
        map.m_instantiatorFPS = 240;

        map.m_islandsContainer = new SceneObject("Islands", root);
        // At a scale of 0.01, a hundred canvas units make one world unit. The decorations'
        // container below is scaled by 100 to cancel this: 0.01 × 100 = 1.
        var canvas = new SceneObject("Canvas", root) { LocalScale = new Vector2(0.01f) };
        canvas.Add<Canvas>(made => (made.Mode, made.Order) = (CanvasMode.World, MapOrder));
        // Decorations are placed in world units.
        map.m_decorContainer = canvas.AddRect("Decorations").With(rect => rect.Object.LocalScale = new Vector2(100)).Object;
        map.m_bridgesContainer = canvas.AddRect("Bridges").Object;
        map.m_cellsContainer = canvas.AddRect("Cells").Object;

        // Each pool gets the container and the template that the map itself holds for the same
        // kind of object; change them together.
        map.m_hexMapMonoPoolCell = root.Add<HexMapMonoPoolCell>(pool => pool.Setup(map.m_cellsContainer, MapCell.Template));
        map.m_hexMapMonoPoolBridge = root.Add<HexMapMonoPoolBridge>(pool => pool.Setup(map.m_bridgesContainer, MapBridge.Template));
        map.m_hexMapMonoPoolIsland = root.Add<HexMapMonoPoolIsland>(pool => pool.Setup(map.m_islandsContainer, MapIsland.Template));
        map.m_hexMapMonoPoolDecoration = root.Add<HexMapMonoPoolDecoration>(pool => pool.Setup(map.m_decorContainer, s_decoration));
        map.m_homeButton = MapHomeButton.Add(scene, camera);
        return map;
    }

    /// <summary>
    /// The wrapper is its own container: what it shows goes under the very object that the pool
    /// hands out.
    /// </summary>
    private static readonly Template<HexMapDecorationWrapper> s_decoration = new("Decoration", root =>
    {
        root.Add<UiRect>();
        root.Add<HexMapDecorationWrapper>(wrapper => (wrapper.m_container, wrapper.m_hexMapVisualSettings) = (root, Visuals));
    });

    private static Camera AddCamera(Scene scene)
    {
        var eye = scene.Add("Map Camera");
        eye.Tag = "MainCamera";
        // Half of the visible height, so 9.2 world units fit from top to bottom.
        var camera = eye.Add<Camera>(made => made.HalfHeight = 4.6f);
        eye.Add<CameraControllerHexMap>(controller =>
        {
            (controller.m_camera, controller.m_settings) = (camera, Settings);
            // Goes from 0 to 1 with flat ends: 0.5 at time 0.275, and it stays at 1 after 0.55.
            controller._cameraAnimationCurve = AnimationCurve.EaseInOut(0.55f);
        });
        return camera;
    }

    private static void AddWater(Scene scene, Camera camera)
    {
        // One climate object is shared by sea and sky, so both follow the same state.
        var climate = new MapClimate(Settings, Visuals);
        scene.Add("Sea").Add<HexMapSea>(sea =>
        {
            (sea.m_camera, sea.m_climate, sea.Order) = (camera, climate, SeaOrder);
            sea.m_waves = [.. Enumerable.Range(1, 3).Select(i => Resources.Require<Sprite>($"Pictures/Map/Wave{i}"))];
        });
        // Drawn at the weather's order, 2: over the sea and the land, but behind the inhabitants
        // and the map's canvas.
        scene.Add("Sky").Add<HexMapSky>(sky => (sky.m_camera, sky.m_climate, sky.Order) = (camera, climate, WeatherOrder));
        scene.Add("Seagulls").Add<HexMapSeagullInstantiator>(gulls => (gulls.m_mapCamera, gulls.m_seagullSettings, gulls.m_poolSize) = (camera, MapSeagull.Settings, 3));
    }
}
