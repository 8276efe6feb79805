/*
 * Assembles the screen that presents one Gub, with a preview, three tabbed panels and the buttons
 * to upgrade or select it. SetUp adds the GubInfoScreen component first and passes it to
 * AddPreview, AddPanels and AddButtons, which store what they build in its fields and connect
 * clicks to its methods. Labels that depend on the Gub stay empty here, as the screen and its
 * GubInfoPreview hold them to be filled. The tabs and their pages are tied together by index
 * alone, so their order counts.
 */
namespace Mirelo.Content;

/// <summary>On the left the Gub itself, on the right what there is to know about it, below what can be done with it.</summary>
internal static class GubInfoScene
{
    /// <summary>
    /// Also the base for the widths in GubInfoRowTemplates, so the rows follow when the panel
    /// changes.
    /// </summary>
    public const float PanelWidth = 860;

    private const float PanelHeight = 640;

    /// <summary>
    /// The order must match m_panelContentList in AddPanels, as the index of a tab is what
    /// OnTabClicked receives.
    /// </summary>
    private static readonly string[] s_tabs = ["MRL_STR_DETAILS", "MRL_STR_SPELLS", "MRL_STR_UPGRADES"];

    /// <summary>
    /// The empty path means the object that carries the ClipPlayer, which here is the shards bar
    /// itself. It bounces for 0.4 seconds and rests for one before the loop repeats.
    /// </summary>
    private static readonly Clip s_bounce = new Clip("ShardsProgressBarBounce", WrapMode.Loop)
        .Stretch("", (0, Vector2.One), (0.12f, new(1.04f, 0.9f)), (0.26f, new(0.98f, 1.06f)), (0.4f, Vector2.One), (1.4f, Vector2.One));

    /// <summary>
    /// Puts the bar back to its natural scale after the bounce, wherever that was stopped.
    /// </summary>
    private static readonly Clip s_idle = new Clip("ShardsProgressBarIdle").Stretch("", (0, Vector2.One), (0.1f, Vector2.One));

    [SceneSetup("GubInfoScene")]
    public static void SetUp(Scene scene)
    {
        var (canvas, area) = scene.AddScreen("Pictures/Scenes/Collection");
        // Comes before the helpers below, which all need the component to write to and to take
        // click handlers from.
        var screen = canvas.Object.Add<GubInfoScreen>();
        screen.m_popupsCanvas = canvas.UiRect;
        screen.m_popupGubArtefacts = Resources.Require<Template<PopupGubArtefacts>>("Popups/PopupGubArtefacts");
        screen.m_gubUpgradedPopupTemplate = Resources.Require<Template<UpgradeGubPopup>>("Popups/UpgradeGub");
        (screen.m_artefactTutrialPopup1, screen.m_artefactTutrialPopup2) = (ArtefactTutorialTemplates.Present, ArtefactTutorialTemplates.Slots);
        screen.m_artefactVisualSettings = Resources.Require<ArtefactVisualSettings>("Settings/ArtefactVisualSettings");

        AddPreview(screen, area);
        AddPanels(screen, area);
        AddButtons(screen, area);
        area.AddBackButton(screen.OnBackButtonPressed);
        area.AddCurrencyPlate(CurrencyType.Soft, CurrencyType.Hard).At(Anchor.TopRight, -30, -26);
    }

    private static void AddPreview(GubInfoScreen screen, UiRect area)
    {
        // With a width of 800 around -490 it ends at -90, while the panels, 860 wide around 450,
        // begin at 20, so the two leave a gap of 110.
        var side = area.AddRect("Preview").Size(800, 960).At(Anchor.Center, -490, -20);
        var rays = side.AddRays(Color.White.WithAlpha(0.4f), 900).Moved(0, 60);
        side.AddGlow(Color.White.WithAlpha(0.55f), 640).Moved(0, 60);
        // The golden light starts out hidden. It goes to the preview as an object for the time
        // after a level-up, while the rays go to it as a sign that one is ready.
        var pride = side.AddGlow(Candy.Gold.Light.WithAlpha(0.7f), 760).Moved(0, 60);
        pride.Object.SetActive(false);
        // A glow in a dark colour, pressed flat, serves as the shadow. The Gub's box ends at 26 -
        // 178 = -152, so the shadow lies at its feet.
        side.AddGlow(Color.FromHex("#0F4B66A0"), 80).Size(440, 90).Moved(0, -160);
        screen.m_gubInfoPreview = side.Object.Add<GubInfoPreview>(preview =>
        {
            preview.m_gubTitleText = side.AddLabel("", TextStyles.Title with { Size = 88 }).At(Anchor.Top, 0, -12).With(label => label.MaxWidth = 560);
            preview.m_gubImgContainer = side.AddRect("Gub").Size(356, 356).Moved(0, 26);
            side.AddStars(58, out preview.m_starList).At(Anchor.Top, 0, -122);
            preview.m_gubProgressBar = side.AddMasteryBar(520, 76).At(Anchor.Bottom, 0, 192);
            (preview.m_levelUpReadyObjects, preview.m_afterLvlUpObjects) = ([rays.Object], [pride.Object]);
            var figures = side.AddPlate(PlateStyles.Glass).Size(520, 76).At(Anchor.Bottom, 0, 98);
            preview.m_statsText = figures.AddLabel("", TextStyles.Number with { Size = 44 }).With(label => label.MaxWidth = 490);
            // The help text is chosen while the scene is being set up; a later change of the
            // setting does not alter it.
            preview.m_gubProgressBar.AddHelp(HexMapSettings.IsEnabled ? "MRL_STR_TOOLTIP_HELP_TROPHIES" : "MRL_STR_TOOLTIP_HELP_TROPHY_ROAD");
            string[] helps = ["MRL_STR_TOOLTIP_HELP_GUB_POWER", "MRL_STR_TOOLTIP_HELP_GUB_ATTACK", "MRL_STR_TOOLTIP_HELP_GUB_DEFENCE"];
            // All three figures stand in the single label above, so three invisible areas are laid
            // over it to give each its own help. They sit at -170, 0 and 170 and span 510 of the
            // plate's 520.
            for (var i = 0; i < helps.Length; i++)
                figures.AddRect("Figure").Size(170, 76).Moved(170 * (i - 1), 0).AddHelp(helps[i]);
            var touch = preview.m_gubImgContainer.Object.Add<ClickArea>();
            touch.Clicked += preview.Greet;
        });
        var sparks = side.AddChild<Sparks>().Size(2000, 2000).Moved(0, 26);
        // The screen gets a callback and need not know the Sparks component, which the lambda
        // keeps hold of.
        screen.m_onUpgraded = () => sparks.Throw(36, ("Pictures/Effects/Star", Candy.Gold.Light), ("Pictures/Effects/Spark", Color.White));
        AddNeighbour<PreviousGubButton>(screen, side, Anchor.Left, "Back");
        AddNeighbour<NextGubButton>(screen, side, Anchor.Right, "Forward");
    }

    /// <summary>
    /// The type parameter decides which neighbour the button leads to and also names the object.
    /// The parts are made in the order in which they refer to each other: the button, its
    /// ClipPlayer, the AnimatedButton that holds both, and last T, which holds the AnimatedButton
    /// and the screen.
    /// </summary>
    private static void AddNeighbour<T>(GubInfoScreen screen, UiRect side, Vector2 anchor, string icon) where T : GubInfoNeighbourButton, new()
    {
        var button = side.AddButton(ButtonStyles.Square(Candy.Sky, 96), icon: "Pictures/Icons/" + icon).At(anchor, 0, 40).Named(typeof(T).Name);
        var player = button.Object.Add<ClipPlayer>().Add(UiClips.ButtonPress);
        var animated = button.Object.Add<AnimatedButton>(made => (made.m_button, made.m_animation) = (button, player));
        button.Object.Add<T>(made => (made.button, made.infoScreen) = (animated, screen));
    }

    private static void AddPanels(GubInfoScreen screen, UiRect area)
    {
        var side = area.AddRect("Panels").Size(PanelWidth, PanelHeight).At(Anchor.Center, 450, 20);
        // The tabs rise 82 above the panel and are 124 high, so their lowest 42 overlap the sheet.
        // As the sheet is added later, it covers that part and the tabs seem to grow out of it.
        var tabs = side.AddRow(10).At(Anchor.TopLeft, 40, 82).With(row => row.Align = Anchor.Bottom);
        for (var i = 0; i < s_tabs.Length; i++)
            screen.m_tabRootList.Add(AddTab(tabs, s_tabs[i], screen, i));
        var sheet = side.AddPlate(PlateStyles.Popup).Fill();
        var details = AddPage(sheet, "Details");
        var (spells, upgrades) = (AddPage(sheet, "Spells"), AddPage(sheet, "Upgrades"));
        // Details, spells, upgrades: the same order as s_tabs. The pages all fill the same area of
        // the sheet, so one at a time should be active.
        screen.m_panelContentList = [details.Object, spells.Object, upgrades.Object];
        (screen.m_spells, screen.m_upgrades) = (spells.AddUpgradeRows(), upgrades.AddUpgradeRows());
        AddDetails(screen, details);
    }

    private static UiRect AddPage(Plate sheet, string name) => sheet.AddRect(name).Fill(30, 36, 30, 30);

    /// <summary>
    /// Makes both looks of a tab on the same spot and returns them as closed and open, in that
    /// order. The index has to come in as a parameter: a lambda that caught the loop's own variable
    /// would see its final value, 3, for each tab.
    /// </summary>
    private static (SceneObject, SceneObject) AddTab(RowLayout tabs, string text, GubInfoScreen screen, int index)
    {
        var place = tabs.AddRect(text).Size(240, 124);
        var closed = place.AddTab(text, isOpen: false, () => screen.OnTabClicked(index)).At(Anchor.Bottom);
        // Gets no handler, as its page is already showing.
        var open = place.AddTab(text, isOpen: true).At(Anchor.Bottom);
        return (closed.Object, open.Object);
    }

    private static void AddDetails(GubInfoScreen screen, UiRect page)
    {
        var tribe = page.AddPlate(new PlateStyle()).Size(560, 62).At(Anchor.Top, 0, 4).Named("Tribe");
        screen.m_tribeText = tribe.AddLabel("", TextStyles.Number).With(label => label.MaxWidth = 520);
        screen.m_gubDescrText = page.AddLabel("", TextStyles.Text).Size(760, 130).At(Anchor.Top, 0, -62).With(label => (label.AutoSizes, label.MaxFontSize) = (true, 36));

        var level = page.AddPlate(PlateStyles.Inset).Size(780, 104).At(Anchor.Top, 0, -204).Named("Level");
        // Caption, level and shards bar hang under this one object, so they can be shown or hidden
        // together. The texts for the highest level and for a locked Gub are its siblings on the
        // same plate and take its place.
        screen.m_gubLvlLabel = level.AddRect("Rising").Fill().Object;
        var texts = screen.m_gubLvlLabel.AddRow(12).At(Anchor.Left, 26, 0);
        texts.AddLabel("MRL_STR_GUB_LEVEL", TextStyles.InkNumber);
        screen.m_gubLvlText = texts.AddLabel("", TextStyles.InkNumber with { Size = 40 });
        screen.m_gubShardsProgress = screen.m_gubLvlLabel.AddShardsBar(440, 60).At(Anchor.Right, -24, 0);
        screen.m_gubShardsProgress.AddHelp("MRL_STR_TOOLTIP_HELP_GUB_SHARDS");
        // Both plates get their colours through these functions once a rarity is set; until then
        // the tribe's plate has the plain default style.
        screen.m_visualSettings = page.Object.Add<GubCardVisual>(look => look.m_plates = [(tribe, TribeOf), (level, LevelOf)]);
        screen.m_levelColor = Palette.InkOf;
        // The player sits on the bar itself, which is what the empty path in the two clips relies
        // on.
        screen.m_shardsProgressAnimation = screen.m_gubShardsProgress.Object.Add<ClipPlayer>().Add(s_bounce, s_idle);
        screen.m_gubMaxLvlText = level.AddLabel("MRL_STR_GUB_INFO_SCREEN_MAX_LEVEL", TextStyles.InkHeading).Object;
        screen.m_lockedGubText = level.AddLabel("MRL_STR_GUB_CARD_UNLOCK_CONDITION", TextStyles.InkNumber with { Size = 40 }).With(label => label.MaxWidth = 720).Object;

        page.AddLabel("MRL_STR_ARTEFACT_POPUP_GALLERY", TextStyles.InkNumber).At(Anchor.Bottom, 0, 190);
        var slots = page.AddPlate(PlateStyles.Card).Size(780, 176).At(Anchor.Bottom, 0, 4).Named("Artefacts");
        screen.m_artefactVisualContainer = slots.AddArtefactSlots(600, marksNew: true).Moved(0, 3);
        // The whole plate is the button, and it is told not to turn grey when off, so that the
        // slots keep their colours.
        screen.m_artefactVisualContainerButton = slots.Object.Add<Button>(button => button.GreysWhenOff = false);
        screen.m_artefactVisualContainerButton.Clicked += screen.OpenArtefactsPopup;
    }

    /// <summary>
    /// The radius is half the plate's height of 62, which makes its ends fully round. Change both
    /// together.
    /// </summary>
    private static PlateStyle TribeOf(GubRarity rarity) => new() { Radius = 31, Face = Palette.Candy(rarity).Face };

    /// <summary>
    /// Keeps the Inset style except for its colours: the face is 70 percent of the way from the
    /// rarity's colour to white, which keeps it pale behind the dark text.
    /// </summary>
    private static PlateStyle LevelOf(GubRarity rarity) => PlateStyles.Inset with
    {
        Face = Color.Lerp(Palette.Of(rarity), Color.White, 0.7f),
        Outline = Color.Lerp(Palette.Of(rarity), Palette.Outline, 0.25f),
    };

    private static void AddButtons(GubInfoScreen screen, UiRect area)
    {
        // Centred on 450 like the panels, so the buttons stand below them. They take 440 + 36 +
        // 340 = 816 of the 860 available.
        var row = area.AddRect("Buttons").Size(PanelWidth, 130).At(Anchor.Bottom, 450, 34).AddRow(36);
        // The caption is a blank and not left out, so that the button has a Label; the cost text
        // is that very label, fetched from the button's children below.
        screen.m_upgradeButton = row.AddButton(ButtonStyles.Gold with { Size = new Vector2(440, 124) }, " ", screen.OnUpgradePressed).Named("Upgrade");
        screen.m_upgradeButton.Object.Tag = "GubUpgradeButton";
        screen.m_upgradeCostText = screen.m_upgradeButton.GetInChildren<Label>()!;
        // The positive offsets push the lock out over the button's upper right corner, clear of
        // the cost.
        screen.m_upgradeLocked = screen.m_upgradeButton.AddImage("Pictures/Icons/Lock", 70).At(Anchor.TopRight, 34, 34).Object;
        screen.m_selectButton = row.AddButton(ButtonStyles.Green with { Size = new Vector2(340, 124) }, "MRL_STR_SELECT", screen.OnSelectButtonPressed).Named("Select");
        screen.m_selectButton.Object.Tag = "GubSelectButton";
    }
}
