/*
 * Builds the popup with the free chests and the menu button that opens it. Template registers the
 * popup under a path, Fill lays out its sheet, and Card makes the templates for the chests in its
 * row. In the menu, FreeChestsMark asks GachaManager on each frame whether a chest is ready and
 * switches between the caption with its badge and the time left. Button and popup count down with
 * the same FreeChest timer.
 */
namespace Mirelo.Content;

/// <summary>The row of free chests, and the chest in the menu that leads there.</summary>
internal static class FreeChests
{
    /// <summary>
    /// Open and the shots ask for the popup by this path, so it has to be changed in all of these
    /// places.
    /// </summary>
    [Asset("Popups/FreeChests")]
    public static Template<ChestsCardPopup> Template() => PopupTemplates.Make<ChestsCardPopup>("MRL_STR_FREE_CHESTS", 1420, 800, Fill, Candy.Leaf);

    public static void Open(SceneObject popups) => Resources.Require<Template<ChestsCardPopup>>("Popups/FreeChests").Instantiate(popups);

    /// <summary>Stands in the menu and tells when a chest is ready.</summary>
    public static void AddFreeChestsButton(this EngineObject parent, SceneObject popups)
    {
        var button = parent.AddMenuButton(Candy.Leaf, "Pictures/Chests/Free", "MRL_STR_FREE", () => Open(popups)).Named("Free chests");
        // Found by its name: if the menu button's text were called something else, this would be
        // null, and FreeChestsMark would fail on it.
        var free = button.Object.Find("Caption")!;
        var time = button.AddMenuCaption("").Named("Pause");
        time.Object.Add<TimerElement>(timer => (timer.m_timerText, timer.m_timerId) = (time, TimerId.FreeChest));
        var badge = button.AddBadge("!");
        // The time and the pair of caption and badge take turns; they are never meant to be seen
        // together.
        button.Object.Add<FreeChestsMark>(mark => (mark.Pause, mark.Ready) = (time.Object, [free, badge.Object]));
    }

    private static void Fill(ChestsCardPopup popup, Plate sheet)
    {
        // Fill relies on the close button being there already, with a BackButton on it.
        popup.m_backButton = popup.m_closeButton!.Get<BackButton>()!;
        popup.m_description = sheet.AddLabel("", TextStyles.InkNumber with { Size = 40 }).At(Anchor.Top, 0, -92).With(label => label.MaxWidth = 1200);
        // Holds no cards yet: the popup makes them from the three templates set on the next line.
        popup.m_chestsContainer = sheet.AddRow(24).Moved(0, 24).Named("Chests").Object;
        (popup.m_firstChest, popup.m_regularChest, popup.m_bigChest) = (Card(isBig: false), Card(isBig: false), Card(isBig: true));

        // When the free chest is paid for with a video, the button is purple with a video icon;
        // otherwise it is green without one.
        var (style, icon) = Settings.ads.shopFreeGachaBoxActive ? (ButtonStyles.Purple, "Pictures/Icons/Video") : (ButtonStyles.Green, null);
        popup.m_watchButton = sheet.AddButton(style with { Size = new Vector2(420, 124) }, "MRL_STR_BP_CHEST_CLAIM", icon: icon).At(Anchor.Bottom, 0, 44).Named("Open free chest");
        popup.m_watchButton.Object.Add<ClipPlayer>().Add(UiClips.ButtonPress);
        // Lies at the bottom middle like the button above, so the popup must show either the
        // button or the wait.
        var waiting = sheet.AddRow(16).At(Anchor.Bottom, 0, 76).Named("Waiting");
        popup.m_timerTitle = waiting.AddLabel("MRL_STR_FREE_BOX_TIMER", TextStyles.Text with { Size = 38 }).Object;
        var time = waiting.AddLabel("", TextStyles.InkNumber with { Size = 44 });
        popup.m_timer = time.Object.Add<TimerElement>(timer => (timer.m_timerText, timer.m_timerId, timer.m_addTimerIcon) = (time, TimerId.FreeChest, true));
    }

    /// <summary>
    /// The stand takes 0.72 of the card's width on both sides: 252 for the big chest, about 202 for
    /// the others.
    /// </summary>
    private static Template<ChestCardItem> Card(bool isBig) => new(isBig ? "Big chest" : "Chest", root =>
    {
        var size = isBig ? new Vector2(350, 400) : new Vector2(280, 340);
        root.Add<UiRect>().Size = size;
        var plain = root.AddPlate(isBig ? PlateStyles.Framed(GubRarity.Epic) : PlateStyles.Card).Fill();
        // Covers the plain plate completely. The card gets the two in separate lists, so that it
        // can show one and hide the other.
        var current = root.AddPlate(PlateStyles.Framed(GubRarity.Legendary)).Fill().Named("Next");
        current.AddGlow(Candy.Gold.Light, size.Y * 0.95f);
        var stand = root.AddRect("Stand").Size(size.X * 0.72f, size.X * 0.72f).Moved(0, 6);
        root.Add<ChestCardItem>(card =>
        {
            card.m_visualSettings = Resources.Require<GachaItemVisualSettings>("Settings/GachaSettings");
            card.m_icon = stand.AddChild<Image>(image => image.KeepAspect = true, "Icon").Fill();
            // The same place as the icon, but at 40 percent, so that an opened chest looks faded
            // under its check mark.
            card.m_watchedIcon = stand.AddChild<Image>(image => (image.KeepAspect, image.Color) = (true, Color.White.WithAlpha(0.4f)), "Opened").Fill();
            card.m_watchedMark = root.AddImage("Pictures/Icons/Check", 110).Moved(0, -20).Object;
            card.m_infoButton = root.AddChestInfo(GachaInfoButton.InfoButtonContext.Shop, 68).At(Anchor.BottomRight, 10, -8);
            card.m_currentObject = [current.Object];
            card.m_notCurrentObject = [plain.Object];
            card.m_readyToWatchObjects = [card.m_icon.Object];
        });
    });
}

/// <summary>Shows the time until the next free chest, and a mark when there is one.</summary>
internal sealed class FreeChestsMark : Component
{
    public SceneObject Pause { get; set; } = null!;

    public SceneObject[] Ready { get; set; } = [];

    /// <summary>
    /// Asks anew on each frame, so the button changes by itself when the timer runs out, with no
    /// event to listen for. Pause has to be set by then; an empty Ready is simply passed over.
    /// </summary>
    protected override void OnFrame()
    {
        var isReady = GachaManager.IsFreeBoxReady();
        Pause.SetActive(!isReady);
        foreach (var thing in Ready)
            thing.SetActive(isReady);
    }
}
