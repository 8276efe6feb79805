/*
 * Builds little scenes with their own camera and ground, and shows them in a frame on a popup's
 * sheet. Stage makes what the scenes share and then lets a callback add the script, with its Gub
 * templates and spawn places. The public methods only pick a scene and a size; AddWindow makes the
 * frame and gives the scene's template and the image to a DemonstrationWindow.
 */
namespace Mirelo.Content;

/// <summary>The stages on which Gubs show what a tutorial popup tells. Their ground lies at height 0.</summary>
internal static class Demonstrations
{
    // The colours that meet in a match.
    private static readonly Template<Gub> s_blue = MakeGub("Blue", 0);
    private static readonly Template<Gub> s_red = MakeGub("Red", 1);
    private static readonly Template<Gub> s_yellow = MakeGub("Yellow", 2);

    /// <summary>
    /// OutBack overshoots the full size a little before it settles there at 0.35.
    /// </summary>
    private static readonly Clip s_goalAppears = new Clip("Appear").Scale("", Ease.OutBack, (0, 0), (0.35f, 1));

    /// <summary>
    /// The script's pink part is played by the yellow Gub, as in the victory scene.
    /// </summary>
    private static readonly Template s_eating = Stage(1.9f, root => root.Add<TutorialAnimationEatingScript>(script =>
    {
        (script.m_blueBoxTemplate, script.m_pinkBoxTemplate) = (s_blue, s_yellow);
        (script.m_blueSpawn, script.m_pinkSpawn) = (Place(root, -1), Place(root, 0.75f));
    }));

    private static readonly Template s_inheritance = Stage(2.2f, root => root.Add<TutorialAnimationInheritanceScript>(script =>
        (script.m_blueBoxTemplate, script.m_blueSpawn) = (s_blue, Place(root, 0))));

    /// <summary>
    /// The family has its places on the left, at x -2.6. The fight is on the right, where blue
    /// begins higher up at 2.4, midway between yellow at 0.6 and red at 4.2.
    /// </summary>
    private static readonly Template s_victory = Stage(2.3f, root => root.Add<TutoriaVictoryConditionsScript>(script =>
    {
        (script.m_blueBoxTemplate, script.m_redBoxTemplate, script.m_pinkBoxTemplate) = (s_blue, s_red, s_yellow);
        (script.m_reproductorBlueSpawn, script.m_winWithNumbersSpawn) = (Place(root, -2.6f), Place(root, -2.6f, 0.9f));
        (script.m_battleBlueSpawn, script.m_battlePinkSpawn, script.m_battleRedSpawn) = (Place(root, 2.4f, 1.3f), Place(root, 0.6f), Place(root, 4.2f));
        script.m_X300Text = AddGoal(root, new Vector2(-4.9f, 2.3f));
        // Reads the places from the script, so these calls must follow the assignments above. In
        // the fight blue has size 4, the other two size 1.
        Await(root, s_blue, script.m_reproductorBlueSpawn, 1, 6.5f);
        Await(root, s_blue, script.m_battleBlueSpawn, 4, 3.5f);
        Await(root, s_yellow, script.m_battlePinkSpawn, 1, 3.5f);
        Await(root, s_red, script.m_battleRedSpawn, 1, 3.5f);
    }));

    public static UiRect AddEating(this Plate sheet, float width, float height) => sheet.AddWindow(s_eating, width, height);

    public static UiRect AddInheritance(this Plate sheet, float width, float height) => sheet.AddWindow(s_inheritance, width, height);

    public static UiRect AddVictoryConditions(this Plate sheet, float width, float height) => sheet.AddWindow(s_victory, width, height);

    /// <summary>
    /// The stage is only handed on here, not instantiated. The frame's rect is returned, so the
    /// caller places the whole window and not just the image in it.
    /// </summary>
    private static UiRect AddWindow(this Plate sheet, Template stage, float width, float height)
    {
        var frame = sheet.AddPlate(PlateStyles.Inset).Size(width, height).Named("Demonstration");
        var image = frame.AddChild<CameraImage>(made => made.Radius = 22).Fill(7);
        image.Object.Add<DemonstrationWindow>(window => (window.m_stageTemplate, window.m_image) = (stage, image));
        return frame.UiRect;
    }

    /// <summary>
    /// The colour is an index into GubLooks.PlayerColors and must lie within it. Index 0 also marks
    /// the Gub as the player's own, so only the blue one is.
    /// </summary>
    private static Template<Gub> MakeGub(string name, int color) => new(name, root =>
    {
        GubTemplates.Build<Gub, GubCollision, GubPhysics, GubVisual>(root, GubRaceID.Origin);
        root.Add<DemonstrationOwner>(owner => (owner.m_colors, owner.m_isOwn) = (GubLooks.PlayerColors[color], color == 0));
    });

    /// <param name="halfHeight">Of the view, which begins a little below the ground.</param>
    private static Template Stage(float halfHeight, Action<SceneObject> addScript) => new("Demonstration", root =>
    {
        // The centre lies half a unit lower than halfHeight, which keeps the lower edge at -0.5
        // for any height. With 1.9 the centre is at 1.4 and the view reaches from -0.5 to 3.3.
        var eye = new SceneObject("Eye", root) { LocalPosition = new Vector2(0, halfHeight - 0.5f) };
        eye.Add<Camera>(camera => (camera.HalfHeight, camera.Background) = (halfHeight, Color.FromHex("#BDEBFF")));
        var ground = new SceneObject("Ground", root) { Layer = BattleLayers.Terrain };
        // One outline serves collider and picture, so the Gubs stand on the ground that is seen.
        // Its top edge is the height 0 from which the places are measured.
        Vector2[] outline = [new(-15, -3), new(15, -3), new(15, 0), new(-15, 0)];
        ground.Add<PolygonCollider>(collider => collider.Points = [.. outline]);
        ground.Add<SplineShape>(shape =>
        {
            (shape.Spline, shape.FillSprite, shape.SortingLayer) = (Spline.Smooth(outline, roundness: 0), Landscape.Meadow.Picture("Ground"), "Ground");
            shape.Edges = [new ShapeEdge { Sprite = Landscape.Meadow.Picture("GroundEdge"), Height = 0.55f, Outside = 0.07f, Slope = 62 }];
        });
        // Runs last, when camera and ground are already there.
        addScript(root);
    });

    private static void Await(SceneObject root, Template<Gub> gub, SceneObject place, float size, float seconds) =>
        new SceneObject("Understudy", root).Add<Understudy>(waiting => (waiting.m_gub, waiting.m_place, waiting.m_size, waiting.m_seconds) = (gub, place, size, seconds));

    /// <summary>How many the family has to become. The script shows it with the first children.</summary>
    private static SceneObject AddGoal(SceneObject root, Vector2 place)
    {
        // The scale brings canvas units down to the size of the scene: text of size 72 becomes
        // 0.72 high.
        var sign = new SceneObject("Family goal", root) { LocalPosition = place, LocalScale = new Vector2(0.01f) };
        sign.Add<Canvas>(canvas => (canvas.Mode, canvas.SortingLayer) = (CanvasMode.World, "Pointer"));
        var label = sign.AddLabel("", TextStyles.Title with { Face = Candy.Gold.Face });
        // Taken from the game's settings, so the sign names the same number as the rule.
        label.Word(() => $"x{Settings.general.gubsVictoryAmount}");
        label.Object.PlayAtOnce(s_goalAppears);
        // Switched off after label and clip are set up. The victory script holds the sign as
        // m_X300Text to show it later.
        sign.SetActive(false);
        return sign;
    }

    /// <summary>
    /// Places lie 0.4 above the ground unless told otherwise.
    /// </summary>
    private static SceneObject Place(SceneObject root, float x, float y = 0.4f) => new("Place", root) { LocalPosition = new Vector2(x, y) };
}
