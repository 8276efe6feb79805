/*
 * Describes the cards, tabs and other pieces of which the sandbox needs copies, and builds its
 * settings panel. A template holds the code that builds one piece on a given root; SandboxScene
 * passes the templates on without building anything from them itself. Cards begin with AddCard,
 * which sizes the root and gives it a plate, and then add their component, whose fields get the
 * pictures and lines. AddSettings works differently: it builds at once under the given parent and
 * returns the component, which the scene then places.
 */
namespace Mirelo.Content;

/// <summary>What lies in the sandbox's lists.</summary>
internal static class SandboxTemplates
{
    private const float CardSize = 150;

    private static readonly Vector2 s_tabSize = new(170, 56);

    public static readonly Template<ButtonTab> Tab = new("Tab", root =>
    {
        root.GetOrAdd<UiRect>().Size = s_tabSize;
        root.Add<ButtonTab>(tab =>
        {
            // White, because the tab is coloured by m_selectedColorBack and m_idleColorBack, and a
            // tint over another colour would come out darker. The 8 at the right is the gap to the
            // next tab and leaves 162 of the 170.
            var back = root.AddPlate(DebugStyles.Closed with { Face = Color.White }).Fill(0, 0, 8, 0);
            // Plain tabs: no edges of their own.
            (tab.m_back, tab.m_topEdge, tab.m_bottomEdge) = (back, back, back);
            (tab.m_selectedColorBack, tab.m_idleColorBack) = (Color.FromHex("#C9791A"), Color.FromHex("#4A3C7C"));
            tab.m_text = back.AddLabel("", DebugStyles.Text);
            tab.m_button = back.Object.Add<Button>();
        });
    });

    public static readonly Template<SandboxArenaUIContainer> Arena = new("Arena", root =>
    {
        // AddCard has to come first, because AddLine reads the root's width for its limit. Here
        // that is 230 - 16 = 214, on the square cards 150 - 16 = 134.
        AddCard(root, 230);
        root.Add<SandboxArenaUIContainer>(arena =>
        {
            arena.m_worldLabel = AddLine(root, DebugStyles.Key, 24);
            arena.m_arenaLabel = AddLine(root, DebugStyles.Text, -18);
            root.Add<Button>().Clicked += arena.OnPressed;
        });
    });

    public static readonly Template<SandboxGubUIContainer> Gub = new("Gub", root =>
    {
        AddCard(root, CardSize);
        root.Add<SandboxGubUIContainer>(gub =>
        {
            // The picture runs from 22 to 102 below the card's top, which leaves the lowest 48 for
            // the name.
            gub.m_gubContainer = root.AddRect("Picture").Size(80, 80).At(Anchor.Top, 0, -22).Object;
            gub.m_gubLabel = AddLine(root, DebugStyles.Text, -56);
        });
    });

    public static readonly Template<SandboxSpellUIContainer> Spell = new("Spell", root =>
    {
        AddCard(root, CardSize);
        root.Add<SandboxSpellUIContainer>(spell =>
        {
            spell.m_spellIcon = root.AddChild<Image>(icon => icon.KeepAspect = true, "Icon").Size(100, 100).At(Anchor.Top, 0, -10);
            spell.m_spellLabel = AddLine(root, DebugStyles.Text, -56);
        });
    });

    public static readonly Template<SandboxPlayerManager> Player = new("Player", root =>
    {
        var card = AddCard(root, CardSize);
        root.Add<SandboxPlayerManager>(player =>
        {
            // A white face without an outline shows Color unchanged, so one tint of the plate is
            // enough to go between m_normalColor and m_highlightedColor.
            card.Style = card.Style with { Face = Color.White, OutlineWidth = 0 };
            (player.m_image, player.m_normalColor, player.m_highlightedColor) = (card, Color.FromHex("#3A2E62"), Color.FromHex("#C9791A"));
            card.Color = player.m_normalColor;
            player.m_gubContainer = root.AddRect("Picture").Size(90, 90).Moved(0, -4).Object;
            player.m_plus = root.AddImage("Pictures/Icons/Plus", 70).Named("Plus").Object;
            player.m_human = root.AddImage("Pictures/Icons/Hand", 44).At(Anchor.TopLeft, 4, -4).Named("Human").Object;
            player.m_human.SetActive(false);
        });
    });

    public static readonly Template<SandboxDraggedObject> Dragged = new("Dragged", root =>
    {
        root.AddRoot().Size(120, 120);
        root.Add<SandboxDraggedObject>();
    });

    public static SandboxGubSettings AddSettings(UiRect parent)
    {
        var panel = parent.AddPlate(DebugStyles.Panel).Size(480, 430).Named("Player Settings");
        return panel.Object.Add<SandboxGubSettings>(settings =>
        {
            settings.m_levelLabel = panel.AddLabel("", DebugStyles.Text).At(Anchor.TopLeft, 20, -16);
            settings.m_levelSlider = panel.AddSlider(Candy.Sky, 440, settings.OnLevelSliderChanged).At(Anchor.Top, 0, -54);
            settings.m_levelSlider.WholeNumbers = true;
            panel.AddLabel("Human", DebugStyles.Text).At(Anchor.TopLeft, 20, -156);
            settings.m_humanToggle = panel.AddSwitch(false, settings.OnHumanToggle).At(Anchor.TopRight, -20, -136).Named("Is Human");
            settings.m_behavioursDropDown = panel.AddDropdown([], 0, 440, settings.OnBehaviourSelected).At(Anchor.Top, 0, -224);
            settings.m_behavioursDropDown.Style = DebugStyles.Dropdown;
            // Two buttons of 212 with 20 at the outer sides take 464 of the panel's 480, so 16
            // stay free between them.
            panel.AddButton(ButtonStyles.Blue, "Kill all", settings.OnKillAllButtonPressed).Size(212, 84).At(Anchor.BottomLeft, 20, 20);
            panel.AddButton(ButtonStyles.Red, "Delete", settings.OnDeleteButtonPressed).Size(212, 84).At(Anchor.BottomRight, -20, 20);
        });
    }

    /// <summary>
    /// AddRoot sets the size of a menu row, which Size then replaces with that of the card. The
    /// plate is returned because the player card restyles it.
    /// </summary>
    private static Plate AddCard(SceneObject root, float width)
    {
        root.AddRoot().Size(width, CardSize);
        var card = root.Add<Plate>();
        card.Style = DebugStyles.Block with { Outline = Color.FromHex("#6A59A8"), OutlineWidth = 3 };
        return card;
    }

    private static Label AddLine(SceneObject root, TextStyle style, float y) => root.AddLabel("", style with { Size = 24 }).Moved(0, y).With(label => label.MaxWidth = root.UiRect!.Size.X - 16);
}
