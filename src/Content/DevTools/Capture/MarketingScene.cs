/*
 * Builds a scene that shows a single Gub for recording, with a panel to choose its race, zoom and
 * animation. The controls never touch the creature itself: they change or call the
 * MarketingSettings, which the scene's controller is given as well. Draw does without the panel
 * and calls the same settings directly.
 */
namespace Mirelo.Content;

/// <summary>One Gub to be recorded. A click beside the controls hides them, the next one brings them back.</summary>
internal static class MarketingScene
{
    private const float Width = 300;

    [Asset("Settings/MarketingSettings")]
    public static MarketingSettings Make() => new();

    [SceneSetup("MarketingScene")]
    public static void SetUp(Scene scene)
    {
        var settings = Resources.Require<MarketingSettings>("Settings/MarketingSettings");
        var camera = scene.Add("Camera").Add<Camera>();
        var canvas = scene.Add("Canvas").Add<Canvas>(made => (made.Mode, made.Camera) = (CanvasMode.Camera, camera));
        canvas.Object.Add<MarketingSceneController>(controller =>
            (controller.canvasCamera, controller.container, controller.settings) = (camera, canvas.AddRect("Gub").Size(76, 76).Moved(0, -40), settings));
        AddControls(canvas, settings);
    }

    private static void AddControls(Canvas canvas, MarketingSettings settings)
    {
        var ground = canvas.AddChild<ClickArea>(null, "Ground").Fill();
        var panel = canvas.AddPlate(DebugStyles.Panel).At(Anchor.TopLeft, 60, -20).Named("Controls");
        var column = panel.Object.Add<ColumnLayout>(made => (made.Spacing, made.Padding, made.FitWidth, made.FitHeight) = (10, new Border(14, 14, 14, 14), true, true));
        // Only the panel is switched off. The ground is no part of it and so stays active to catch
        // the click that brings it back.
        ground.Clicked += () => column.Object.SetActive(!column.Object.ActiveSelf);

        var races = MetagameInfo.Instance.GubsData.GetGubsIDs();
        // IndexOf gives -1 for a race that isn't in the list, and Max turns that into the first
        // entry. The entries keep the order of races, since the chosen index is looked up there.
        var dropdown = panel.AddDropdown([.. races.Select(race => $"{race}")], Math.Max(0, races.IndexOf(settings.gub)), Width, index =>
        {
            settings.gub = races[index];
            settings.AddGub();
        });
        dropdown.Style = DebugStyles.Dropdown;
        var zoom = panel.AddSlider(Candy.Sky, Width, value => settings.zoom = value);
        (zoom.Min, zoom.Max) = (1, 12);
        // Shows the stored zoom without running the callback above, which would only write it
        // back.
        zoom.SetWithoutNotify(settings.zoom);
        AddAction("Show", settings.AddGub);
        AddAction("Idle", settings.PlayIdle);
        AddAction("Celebrate", settings.PlayCelebration);
        AddAction("Unlock", settings.PlayUnlock);

        void AddAction(string title, Action action) => panel.AddButton(ButtonStyles.Blue with { Size = new Vector2(Width, 76) }, title, action);
    }

    [Shot("MarketingGub")]
    public static void Draw(HeadlessScreen screen)
    {
        Scenes.Load("MarketingScene");
        // The scene gets a moment before a Gub is asked for. The Gub then has a second to itself,
        // and the screen is left 0.4 seconds into the celebration.
        screen.Run(0.1f);
        var settings = Resources.Require<MarketingSettings>("Settings/MarketingSettings");
        settings.AddGub();
        screen.Run(1);
        settings.PlayCelebration();
        screen.Run(0.4f);
    }
}
