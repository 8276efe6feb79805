namespace Mirelo.Content;

/// <summary>The battle: everything but the arena, which comes from the match.</summary>
internal static class GameplayScene
{
    /// <summary>So high that whoever is thrown up comes down again, even while everything floats.</summary>
    public const float TopEdgeY = 100;

    private const float PanSpeed = 12;

    /// <summary>The side edges stand beyond the camera's limits, and the world reaches half their thickness further: up to the cliffs.</summary>
    private const float SideEdgeThickness = 7;

    /// <summary>Half of what the first view holds at least: the hollows below, and the neighbours' homes at both sides.</summary>
    private static readonly Vector2 s_halfView = new(11.7f, 8);

    [SceneSetup("GameplayScene")]
    public static void SetUp(Scene scene)
    {
        var game = AddField(scene);
        SuddenDeathClock.Add(scene.Add("Clock Canvas").Add<Canvas>(canvas => canvas.Object.Add<InvisibleUI>()));
        scene.Add("Music").Add<MusicPlayer>(music => music.m_musicId = SoundSettings.MusicId.Gameplay);
        scene.Add("Artefact Cues").Add<ArtefactCues>();
        scene.Add("Moments").Add<BattleMoments>();
        scene.Add("Last Gubs").Add<LastGubs>();
        game.m_playerStatusBarPanel = BattleHud.Add(scene).playerStatusBarPanel;
    }

    /// <summary>All that a battle needs without its display.</summary>
    public static GameManager AddField(Scene scene)
    {
        BattleLayers.SetUp();
        var camera = AddCamera(scene);
        var edges = AddBoundary(scene);
        BattleWater.Add(scene);
        scene.Add("Spell Sounds").Add<SpellSounds>();
        // It listens where it is, so it goes with the camera.
        return new SceneObject("Game Manager", camera.Object).Add<GameManager>(game =>
        {
            game.m_gubSounds = [.. Enumerable.Range(1, 3).Select(i => Resources.Require<AudioClip>($"Sounds/Battle/Born{i}"))];
            game.m_gubContainer = scene.Add("Gubs");
            game.m_playersContainer = scene.Add("Players");
            game.m_fxContainer = scene.Add("Effects");
            game.m_pointerContainer = scene.Add("Pointers");
            game.m_objectsContainer = scene.Add("Objects");
            game.m_cameraController = camera;
            game.m_sceneBoundaryController = edges;
            game.m_poolLocator = EffectPools.Add(scene);
            game.m_skyEffectsController = BattleWeather.Add(scene);
            game.m_fingerCircle = FingerCircles.Human;
            game.m_fingerCircleAI = FingerCircles.Computer;
            game.m_gameplayOverlayCanvas = BattleHud.AddFloatingTexts(scene);
        });
    }

    private static CameraControllerGame AddCamera(Scene scene)
    {
        var eye = scene.Add("Main Camera");
        eye.Tag = "MainCamera";
        // It stands so low that each arena's lower limit lifts it to where it belongs.
        var camera = eye.Add<Camera>(camera => camera.HalfHeight = MathF.Min(MathF.Max(s_halfView.Y, s_halfView.X / camera.Aspect), Settings.general.maxCameraZoom));
        return eye.Add<CameraControllerGame>(controller =>
        {
            controller.m_camera = camera;
            controller.m_camSpeedWithoutAnimCurve = PanSpeed;
        });
    }

    private static SceneBoundaryController AddBoundary(Scene scene)
    {
        var root = scene.Add("Boundary");
        return root.Add<SceneBoundaryController>(boundary =>
        {
            boundary.m_leftEdge = Edge("Left", new Vector2(SideEdgeThickness, 34));
            boundary.m_rightEdge = Edge("Right", new Vector2(SideEdgeThickness, 34));
            boundary.m_bottomEdge = Edge("Bottom", new Vector2(40, 1));
            boundary.m_topEdge = Edge("Top", new Vector2(40, 2));
            boundary.m_topEdge.Object.LocalPosition = new Vector2(0, TopEdgeY);
        });

        SceneBoundaryEdge Edge(string name, Vector2 size)
        {
            var edge = new SceneObject(name, root) { Layer = BattleLayers.Boundary };
            var box = edge.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (Vector2.One, true));
            edge.LocalScale = size;
            return edge.Add<SceneBoundaryEdge>(component => component.m_boxCollider = box);
        }
    }
}
