/*
 * Puts together the sandbox scene and wires its screen to one Sandbox component. SetUp makes that
 * component first, since the later steps fill its fields and pass its methods to buttons as
 * handlers. The canvas gets a touch area over the whole field and, above it, one panel for the
 * regular mode and one for recording, with buttons that ask the Sandbox to change between them.
 * Cards and tabs are handed over as templates from SandboxTemplates. The Shot methods load the
 * scene and drive the Sandbox directly to get it into the state for a picture.
 */
namespace Mirelo.Content;

/// <summary>The sandbox: the battlefield, what can be put into it along the lower edge, the players at the right.</summary>
internal static class SandboxScene
{
    private const float Margin = 16;
    private const float ListHeight = 190;
    private const float PlayersWidth = 176;

    [SceneSetup("SandboxScene")]
    public static void SetUp(Scene scene)
    {
        // It puts up the first arena before the battle looks for one.
        var sandbox = scene.Add("Sandbox").Add<Sandbox>();
        var game = GameplayScene.AddField(scene);
        sandbox.m_cameraController = game.m_cameraController!;
        sandbox.m_arenaContainer = scene.Add("Arena");
        var canvas = sandbox.m_canvas = scene.Add("Sandbox Canvas").Add<Canvas>();
        canvas.Object.Add<InvisibleUI>();
        // Added before the two panels, so it lies under them: their buttons and lists get a press
        // first, and the battlefield gets what they leave.
        canvas.AddChild<BattlefieldTouch>(touch => (touch.m_onTouch, touch.m_onRelease) = (sandbox.OnBGTouch, sandbox.OnBGTouchUp), "Battlefield").Fill();
        AddRegularMode(canvas, sandbox);
        AddRecordingMode(canvas, sandbox);
        sandbox.m_draggedContainer = SandboxTemplates.Dragged;
    }

    private static void AddRegularMode(Canvas canvas, Sandbox sandbox)
    {
        var panel = canvas.AddRect("Regular").Fill();
        sandbox.m_regularContainer = panel.Object;
        panel.AddButton(ButtonStyles.Square(Candy.Sky, 84), clicked: sandbox.OnBootSceneButtonPressed, icon: "Pictures/Icons/Back").At(Anchor.TopLeft, 60, -Margin).Named("Back");
        panel.AddButton(ButtonStyles.Square(Candy.Grape, 84), clicked: sandbox.OnGoToUAMode, icon: "Pictures/Icons/Video").At(Anchor.TopLeft, 160, -Margin).Named("Record");
        AddLists(panel, sandbox);
        AddPlayers(panel, sandbox);
        // The player list takes 176 and a margin on both sides, so the settings end 208 from the
        // right edge.
        sandbox.m_gubSettings = SandboxTemplates.AddSettings(panel).At(Anchor.TopRight, -PlayersWidth - 2 * Margin, -Margin);
    }

    private static void AddLists(UiRect panel, Sandbox sandbox)
    {
        // The list's upper edge is at 16 + 190 = 206, so the tabs begin at 210, just above it.
        var tabs = panel.AddRow().At(Anchor.BottomLeft, Margin, ListHeight + Margin + 4).Named("Tabs");
        sandbox.m_navigationTab = tabs.Object.Add<NavigationTab>(bar =>
        {
            bar.m_horizontalLayout = tabs;
            bar.m_leftTabPrefab = bar.m_middleTabPrefab = bar.m_rightTabPrefab = SandboxTemplates.Tab;
        });
        // FillWidth sets the anchors, and the offsets below then make room for the margins. The
        // right edge at -208 stays 16 clear of the player list, which begins at -192.
        var ground = panel.AddPlate(DebugStyles.Panel).FillWidth(Anchor.Bottom, ListHeight).Named("List");
        (ground.UiRect.OffsetMin, ground.UiRect.OffsetMax) = (new Vector2(Margin, Margin), new Vector2(-PlayersWidth - 2 * Margin, Margin + ListHeight));
        var list = ground.AddScrollView(vertical: false, horizontal: true).Fill(12);
        sandbox.m_scrollContainer = list.AddContentRow(10).Object;
        (sandbox.m_arenaUIContainer, sandbox.m_gubUIContainer, sandbox.m_spellUIContainer) = (SandboxTemplates.Arena, SandboxTemplates.Gub, SandboxTemplates.Spell);
    }

    private static void AddPlayers(UiRect panel, Sandbox sandbox)
    {
        // Anchored to both right corners, so the list grows with the height of the screen while
        // its width stays 176, from -192 to -16.
        var ground = panel.AddPlate(DebugStyles.Panel).Named("Player List");
        (ground.UiRect.AnchorMin, ground.UiRect.AnchorMax) = (Anchor.BottomRight, Anchor.TopRight);
        (ground.UiRect.OffsetMin, ground.UiRect.OffsetMax) = (new Vector2(-PlayersWidth - Margin, Margin), new Vector2(-Margin, -Margin));
        ground.Object.Add<SandboxPlayersArea>().m_sandbox = sandbox;
        sandbox.m_playersScroll = ground.AddScrollView().Fill(12);
        sandbox.m_playersManagersContainer = sandbox.m_playersScroll.AddContentColumn(10).Object;
        sandbox.m_playerManagerPrefab = SandboxTemplates.Player;
    }

    private static void AddRecordingMode(Canvas canvas, Sandbox sandbox)
    {
        var panel = canvas.AddRect("Recording").Fill();
        sandbox.m_specialUAContainer = panel.Object;
        // The panel is filled inside the callback because the buttons and the settings need spells
        // for their handlers.
        sandbox.m_spellsUAContainer = panel.Object.Add<SandboxSpellsUA>(spells =>
        {
            panel.AddButton(ButtonStyles.Square(Candy.Sky, 72), clicked: sandbox.OnGoToRegularMode, icon: "Pictures/Icons/Back").At(Anchor.TopLeft, 60, -Margin).Named("Regular mode");
            panel.AddButton(ButtonStyles.Square(Candy.Night, 72), clicked: spells.OnShowSettings, icon: "Pictures/Icons/Settings").At(Anchor.TopLeft, 146, -Margin).Named("Recording settings");
            spells.m_spellsUAArea = panel.AddRow(14).At(Anchor.Bottom, 0, Margin).Named("Spells").Object;
            spells.m_spellUAPrefab = SandboxTemplates.Spell;
            spells.m_configVisual = AddRecordingSettings(panel, spells);
        });
    }

    private static SceneObject AddRecordingSettings(UiRect panel, SandboxSpellsUA spells)
    {
        var settings = panel.AddPlate(DebugStyles.Panel).At(Anchor.TopLeft, 60, -Margin - 90).Size(430, 282).Named("Settings");
        AddSwitch("Double circle", true, spells.SetSpellRadiusIncrease, 0);
        AddSwitch("Hide circle", true, spells.SetSpellVisibilityOverride, 1);
        AddSwitch("Half speed", true, spells.SetGameSpeedSlow, 2);
        // Starts hidden. The settings button calls OnShowSettings, and spells gets this object as
        // m_configVisual.
        settings.Object.SetActive(false);
        return settings.Object;

        void AddSwitch(string title, bool isOn, Action<bool> changed, int line)
        {
            settings.AddLabel(title, DebugStyles.Text).At(Anchor.TopLeft, 20, -38 - 86 * line);
            settings.AddSwitch(isOn, changed).At(Anchor.TopRight, -16, -18 - 86 * line).Named(title);
        }
    }

    /// <summary>
    /// The first Run lets the scene start, so that Sandbox.instance is there to be used; the second
    /// lets the new mode and its settings take effect before the picture.
    /// </summary>
    [Shot("SandboxRecording")]
    public static void DrawRecording(HeadlessScreen screen)
    {
        Scenes.Load("SandboxScene");
        screen.Run(1);
        Sandbox.instance!.OnGoToUAMode();
        Sandbox.instance.m_spellsUAContainer.OnShowSettings();
        screen.Run(1);
    }

    [Shot("SandboxGubs")]
    public static void DrawGubs(HeadlessScreen screen)
    {
        Scenes.Load("SandboxScene");
        screen.Run(1);
        Sandbox.instance!.ChooseTab(1);
        Sandbox.instance.OnGubSettingsRequest(0);
        screen.Run(1);
    }
}
