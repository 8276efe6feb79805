/*
 * Sets up the shop's scene: camera, music, a canvas with the Shop component, the sideways shelves
 * with their tabs, and the top bar. The TabController joins shelves and tabs: it receives the
 * sections, each with tabs and the template of the block behind each tab. Blocks for chests and
 * currencies hold no cards of their own, but a CurrencyBlock with a prefix. That prefix is matched
 * with the beginning of the pack names in Product and GemProduct, so names and prefixes must be
 * changed together.
 */
namespace Mirelo.Content;

/// <summary>The shop: a row of blocks to push sideways, under tabs that lead to them.</summary>
internal static class ShopScene
{
    private const float BarHeight = 112;
    private const float TabHeight = 84;
    private const float BlockTitle = 62;
    private const float Gap = 22;
    /// <summary>
    /// Room for a title of 62 and two cards of 384 with a gap of 22 between them, which makes 852,
    /// and another 22 to spare. It has to follow a change of ShopCards.Size.
    /// </summary>
    private const float ShelfHeight = 874;

    /// <summary>
    /// Holds cards one above the other; each CurrencyBlock gets it as the container for a vertical
    /// pair.
    /// </summary>
    private static readonly Template s_column = new("Column", root =>
    {
        root.GetOrAdd<UiRect>();
        root.Add<ColumnLayout>(column => (column.Spacing, column.FitWidth, column.FitHeight) = (Gap, true, true));
    });

    [SceneSetup("ShopScene")]
    public static void SetUp(Scene scene)
    {
        scene.Add("Main Camera").Add<Camera>().Object.Tag = "MainCamera";
        scene.Add("Music").Add<MusicPlayer>(player => player.m_musicId = SoundSettings.MusicId.Menu);
        var canvas = scene.Add("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        canvas.AddImage("Pictures/Scenes/Menu").Object.Add<CoverParent>();
        canvas.AddColor(Color.FromHex("#3B1F5A66")).Fill();

        // Shop sits on the canvas object itself and must exist before the top bar, whose buttons
        // call its methods.
        var shop = canvas.Object.Add<Shop>(screen =>
        {
            screen.m_popupCanvas = canvas.Object;
            screen.m_artefactTutorialPopup = ArtefactTutorialTemplates.Tribes;
            screen.m_gubUnlockedPopupPrefab = Resources.Load<Template<UnlockGubPopup>>("Popups/StageSelection/PopupGubUnlock");
        });
        AddShelves(canvas);
        // Only the bar keeps to the safe area; the shelves and the background use the whole
        // canvas.
        AddTopBar(canvas.AddSafeArea(), shop);
    }

    private static void AddTopBar(UiRect screen, Shop shop)
    {
        var back = screen.AddButton(ButtonStyles.Square(Candy.Berry, 88), clicked: shop.OnBackButtonPressed, icon: "Pictures/Icons/Back").At(Anchor.TopLeft, 30, -18).Named("Back");
        back.Sound = "Back";
        // Lets the back key do the same as a press on this button.
        back.Object.Add<BackButton>();
        screen.AddLabel("MRL_STR_SHOP", TextStyles.Title).At(Anchor.TopLeft, 148, -16);
        var row = screen.AddRow(24).At(Anchor.TopRight, -30, -24);
        // The plates must not lead to the shop, as the player is already there.
        row.AddCurrencyPlate(opensShop: false, CurrencyType.Soft, CurrencyType.Hard, CurrencyType.MagicCurrency);
        row.AddButton(ButtonStyles.Blue with { Size = new Vector2(330, 76) }, "MRL_STR_SETTINGS_RESTORE_PURCHASES", shop.OnRestorePurchasesButtonPressed).Named("Restore");
    }

    private static void AddShelves(Canvas canvas)
    {
        var view = canvas.AddScrollView(vertical: false, horizontal: true).FillWidth(Anchor.Center, ShelfHeight).Named("Shelves");
        // The shelves have to stay below the bar and the tabs: 112 + 84 + 10 keeps the upper 206
        // free.
        view.Object.Add<GrowWithHeight>(growing => growing.m_top = BarHeight + TabHeight + 10);
        var shelves = view.AddRow(46).At(Anchor.Left).Named("Content");
        shelves.Padding = new Border(50, 0, 50, 0);
        // The row is what the view scrolls, and the same row is the container that the
        // TabController fills below.
        view.Content = shelves.UiRect;
        // The tabs hang directly under the bar, from 112 to 196 below the upper edge.
        var tabs = canvas.AddRect("Tabs").Size(0, TabHeight).At(Anchor.Top, 0, -BarHeight);
        view.Object.Add<TabController>(controller =>
        {
            controller.m_scrollRect = view;
            controller.m_container = shelves;
            controller.m_sectionBlocks = Sections();
            controller.m_navigationTab = tabs.Object.Add<NavigationTab>(bar =>
            {
                bar.m_horizontalLayout = tabs.Object.Add<RowLayout>();
                // One template serves for the left, middle and right tabs, so the ends of the bar
                // look like the rest.
                bar.m_leftTabPrefab = bar.m_middleTabPrefab = bar.m_rightTabPrefab = ShopTabs.Tab;
            });
        });
    }

    /// <summary>
    /// The order here is the order of sections and tabs. "Soft" takes in both "Soft coins_1" for
    /// money and "Soft for gems 1000", while "Chest " with its capital letter does not begin "Magic
    /// chest Rare". "Special 1.99" and "Season pass" fit no prefix.
    /// </summary>
    private static ShopSection[] Sections() =>
    [
        Section(Shop.Section.Offers, "MRL_STR_STORE_SECTION_OFFERS",
            (Shop.Tab.Offers, Resources.Load<Template>("Shop/OffersBlock")),
            (Shop.Tab.GubPass, Resources.Load<Template>("Shop/GubPassBlock")),
            (Shop.Tab.PiggyBank, Resources.Load<Template>("Shop/PiggyBankBlock"))),
        Section(Shop.Section.Gacha, "MRL_STR_STORE_SECTION_GACHA", (Shop.Tab.Gacha, Block("MRL_STR_STORE_TAB_GACHA", "Chest "))),
        Section(Shop.Section.ArtefactGacha, "MRL_STR_STORE_SECTION_ARTEFACTS_GACHA", (Shop.Tab.ArtefactGacha, Block("MRL_STR_STORE_SECTION_ARTEFACTS_GACHA", "Magic chest "))),
        Section(Shop.Section.Resources, "MRL_STR_STORE_SECTION_RESOURCES",
            (Shop.Tab.HardCurrency, Block("MRL_STR_STORE_TAB_GEMS", nameof(CurrencyType.Hard))),
            (Shop.Tab.SoftCurrency, Block("MRL_STR_STORE_TAB_COINS", nameof(CurrencyType.Soft))),
            (Shop.Tab.MagicCurrency, Block("MRL_STR_MAGIC_CURRENCY", nameof(CurrencyType.MagicCurrency)))),
    ];

    /// <summary>
    /// A tab whose block could not be loaded is left out, so a missing "Shop/PiggyBankBlock" leaves
    /// two tabs under the offers. The section itself stays, even with no tabs.
    /// </summary>
    private static ShopSection Section(Shop.Section id, string title, params (Shop.Tab Id, Template? Block)[] tabs) => new()
    {
        sectionId = id,
        sectionTitleStrId = title,
        subsections = [.. tabs.Where(tab => tab.Block != null).Select(tab => new ShopTab { tabId = tab.Id, blockPrefab = tab.Block! })],
    };

    /// <summary>
    /// The title is both the template's name and the string id of the heading.
    /// </summary>
    private static Template Block(string title, string prefix) => new(title, root =>
    {
        root.GetOrAdd<UiRect>();
        root.Add<ColumnLayout>(column => (column.FitWidth, column.FitHeight, column.Align) = (true, true, Anchor.TopLeft));
        root.AddRect("Title").Size(300, BlockTitle).AddLabel(title, TextStyles.Heading).At(Anchor.Left, 6, 0).With(label => label.MaxWidth = 320);
        var row = root.AddRow(Gap).Named("Cards");
        row.Align = Anchor.TopLeft;
        // The block gets the row to fill, the column for pairs and the prefix that chooses its
        // packs.
        root.Add<CurrencyBlock>(block => (block.m_container, block.m_verticalPairContainer, block.m_prefix) = (row, s_column, prefix));
    });
}
