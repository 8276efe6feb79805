/*
 * Builds the scene in which the player looks through the gubs and picks one. SetUp puts the
 * controller on the canvas object and then hands it the parts as they are made: the carousel, the
 * labels, the buttons and the popup templates. The buttons call the controller's own methods, so
 * it has to exist before them. AddCarousel adds no cards itself; it gives the carousel a template
 * and the sizes to work with.
 */
namespace Mirelo.Content;

internal static class GubSelectionScene
{
    private const float TopBar = 130;
    /// <summary>
    /// The buttons are 118 high and stand 22 above the lower edge, so they reach up to 140 and
    /// leave 18 of these 158 free.
    /// </summary>
    private const float BottomBar = 158;

    [SceneSetup("GubSelectionScene")]
    public static void SetUp(Scene scene)
    {
        var (canvas, screen) = scene.AddScreen("Pictures/Scenes/Collection");
        var controller = canvas.Object.Add<GubSelectionController>();
        controller.m_carousel = AddCarousel(canvas);
        // The carousel came into the canvas after the screen and would otherwise be drawn over the
        // labels and buttons.
        screen.Object.MoveToFront();

        screen.AddBackButton(controller.GoToStageSelectionButton);
        controller.m_gubAmountTitle = screen.AddLabel("", TextStyles.Title).At(Anchor.Top, 0, -18).With(label => label.MaxWidth = 800);
        controller.m_unlockedGubsStrVar = new LocalizationVariable("MRL_STR_VAR_UNLOCKED_GUBS");
        controller.m_totalGubsStrVar = new LocalizationVariable("MRL_STR_VAR_TOTAL_GUBS");
        screen.AddCurrencyPlate(CurrencyType.Soft, CurrencyType.Hard).At(Anchor.TopRight, -30, -26);

        var buttons = screen.AddRow(40).At(Anchor.Bottom, 0, 22);
        controller.m_detailsButton = AddButton(ButtonStyles.Blue, "MRL_STR_DETAILS", "Details", "GubInfoButton", controller.OnDetailsButtonPressed);
        controller.m_upgradeButton = AddButton(ButtonStyles.Gold, " ", "Upgrade", "", controller.OnUpgradeButtonPressed, 430);
        // Takes the label that the button made for its text, here a single space, so the button
        // has to come first.
        controller.m_upgradeCostText = controller.m_upgradeButton.GetInChildren<Label>()!;
        controller.m_selectButton = AddButton(ButtonStyles.Green, "MRL_STR_SELECT", "Select", "GubSelectButton", controller.OnSelectButtonPressed);

        controller.m_popupsCanvas = canvas.UiRect;
        controller.m_comingSoonTemplate = ComingSoonCard.Template;
        controller.m_popupGubArtefacts = Resources.Require<Template<PopupGubArtefacts>>("Popups/PopupGubArtefacts");
        controller.m_spellUnlockPopup = Resources.Require<Template<UpgradeGubPopup>>("Popups/UpgradeGub");

        // Each button is 118 high, and 360 wide unless a width is given, as with the 430 of the
        // upgrade button.
        SceneObject AddButton(ButtonStyle style, string text, string name, string tag, Action pressed, float width = 360)
        {
            var button = buttons.AddButton(style with { Size = new Vector2(width, 118) }, text, pressed).Named(name);
            button.Object.Tag = tag;
            return button.Object;
        }
    }

    private static GubSelectCarousel AddCarousel(Canvas canvas)
    {
        var view = canvas.AddRect("Carousel").FillWidth(Anchor.Center, GubCards.Size.Y + 60);
        view.Object.Add<GrowWithHeight>(growing => (growing.m_top, growing.m_bottom) = (TopBar, BottomBar));
        view.Object.Tag = "Carousel";
        var content = view.AddRect("Content").Size(100, GubCards.Size.Y);
        // With the pivot on the left edge, that edge stays in place when the width changes, and
        // the content grows to the right.
        content.Pivot = Anchor.Left;
        var scroll = view.Object.Add<ScrollView>(made => (made.Content, made.Horizontal, made.Vertical, made.Limit) = (content, true, false, ScrollLimit.None));
        // Nothing shows of it and nobody can press it; it says that the view may be scrolled from side to side.
        view.AddRect("Scroll bar").Object.Add<ScrollBar>(bar => (bar.IsHorizontal, bar.View, bar.Enabled) = (true, scroll, false));
        // The viewport is the rect of the whole canvas, not that of the view. Cards stand at 0.8
        // of their size and the selected one at full size.
        return view.Object.Add<GubSelectCarousel>(carousel =>
        {
            (carousel.m_content, carousel.m_viewport) = (content, canvas.UiRect);
            (carousel.m_itemHolder, carousel.m_itemTemplate, carousel.m_originItemSize) = (GubCards.Holder, GubCards.Card, GubCards.Size);
            (carousel.m_padding, carousel.m_baseItemScale, carousel.m_selectedItemScale) = (8, 0.8f, 1);
        });
    }
}
