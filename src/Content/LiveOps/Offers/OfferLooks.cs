/*
 * Builds the two views of an offer, the popup and the card in the shop, around the same kind of
 * OfferCommonVisual. Popup and s_card make their own frames, then let AddThings, AddBuyButton,
 * AddValue and AddTimer create the shared parts and fill the visual's fields. The grid of rewards
 * and the single reward are both built, and the flags of a layout in Settings tell them apart.
 * Texts start blank and wait for an offer, while a press on the buy button goes to the popup or
 * the shop item, not to the visual.
 */
namespace Mirelo.Content;

/// <summary>The popup and the shop's card of an offer: its picture, what it gives, one button with the price.</summary>
internal static class OfferLooks
{
    /// <summary>
    /// Settings turns these names into ids by lowering them: "Sunny" becomes "sunny", which is how
    /// an offer in OfferCatalog asks for it. A new background has to be added here before an offer
    /// can use it.
    /// </summary>
    private static readonly string[] s_backgrounds = ["Sunny", "Party", "Magic", "Ocean"];
    private static readonly TextStyle s_words = TextStyles.Number with { Size = 38, LineHeight = 1.15f };

    [Asset("Settings/OfferVisualSettings")]
    public static OfferVisualSettings Settings() => new()
    {
        m_layoutSettings =
        [
            new() { layoutId = "default", showRewardsGroup = true, showDescription = true, showSmallDescription = true, hideSmallDescriptionOnRewardCount = 4, defaultBackgroundId = "sunny" },
            new() { layoutId = "single", showSingleReward = true, showDescription = true, showSmallDescription = true, defaultBackgroundId = "magic" },
        ],
        m_backgroundSettings = [.. s_backgrounds.Select(name => new OfferVisualSettings.OfferBackgroundSettings { backgroundId = name.ToLowerInvariant(), bgName = name, smallBgName = name })],
    };

    [Asset("Popups/StageSelection/OfferSystemPopup")]
    public static Template<OfferPopup> Popup() => PopupTemplates.Make<OfferPopup>(" ", 1212, 732, (popup, sheet) =>
    {
        var back = sheet.AddChild<Image>(name: "Background").Fill(16, 22, 16, 16);
        // The sheet already holds the ribbon with the title, so the background has to be sent
        // behind it.
        back.Object.SiblingIndex = 0;
        popup.m_offerVisual = sheet.Object.Add<OfferCommonVisual>(visual =>
        {
            visual.m_back = back;
            // The title label is found by its path, so this breaks if the ribbon or its label gets
            // another name.
            visual.m_header = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
            visual.m_descriptionText = sheet.AddLabel("", s_words).At(Anchor.Top, 0, -88).With(label => label.MaxWidth = 860);
            // Five cells of 300 and four gaps of 24 make 1596. At the small scale of 0.7 that is
            // about 1117 and fits the sheet's 1212; at the normal 0.9 there is room for four, with
            // 1272 coming to about 1145.
            AddThings(visual, sheet, columns: 5, singleScale: 0.9f);
            (visual.m_rewardNormalScale, visual.m_rewardSmallScale) = (0.9f, 0.7f);
            (visual.m_rewardNormalY, visual.m_rewardSmallY) = (-4, 0);
            visual.m_buttonText = AddBuyButton(sheet, new Vector2(400, 128), popup.OnBuyPressed).At(Anchor.Bottom, 0, 40).GetInChildren<Label>()!;
            AddValue(visual, sheet, 210, Anchor.TopLeft, x: -64, y: 30);
            AddTimer(visual, sheet).At(Anchor.BottomRight, -44, 62);
            if (App.IsDevelopmentBuild)
                AddTrials(visual, sheet);
        });
    }, Candy.Berry);

    [Asset("Shop/OffersBlock")]
    public static Template Block() => new("Offers", root =>
    {
        root.GetOrAdd<UiRect>();
        // The row takes its size from the cards, as their number is known only at run time.
        root.Add<RowLayout>(row => (row.Spacing, row.FitWidth, row.FitHeight) = (30, true, true));
        root.Add<OffersBlock>().m_offerItemTemplate = s_card;
    });

    private static readonly Template<OfferShopItem> s_card = new("Offer", root =>
    {
        root.GetOrAdd<UiRect>().Size = new Vector2(592, 800);
        var item = root.Add<OfferShopItem>();
        // The 32 left free above the plate make room for the ribbon, which stands out by 30.
        var plate = root.AddPlate(PlateStyles.Popup with { Radius = 42 }).Fill(0, 0, 0, 32).Named("Plate");
        var back = plate.AddChild<Image>(name: "Background").Fill(16, 22, 16, 16);
        var ribbon = plate.AddTitleRibbon(" ", Candy.Berry, 540, 92).At(Anchor.Top, 0, 30);
        item.m_offerVisual = root.Add<OfferCommonVisual>(visual =>
        {
            (visual.m_isSmall, visual.m_back, visual.m_header) = (true, back, ribbon.Object.Find("Title")!.Get<Label>()!);
            visual.m_descriptionText = plate.AddLabel("", s_words).Size(440, 84).At(Anchor.Top, 0, -80).With(label => (label.AutoSizes, label.MaxFontSize) = (true, 30));
            // Three cells and two gaps make 948, about 531 at a scale of 0.56, inside the card's
            // 592.
            AddThings(visual, plate, columns: 3, singleScale: 0.95f);
            (visual.m_rewardNormalScale, visual.m_rewardSmallScale) = (0.56f, 0.54f);
            (visual.m_rewardNormalY, visual.m_rewardSmallY) = (40, 66);
            // Shifted right by 36 to clear the value badge: the button starts at 162, and the
            // badge, 150 wide from -14, ends at 136 before its tilt.
            visual.m_buttonText = AddBuyButton(plate, new Vector2(340, 108), item.OnOfferBuyButton).At(Anchor.Bottom, 36, 40).GetInChildren<Label>()!;
            AddValue(visual, plate, 150, Anchor.BottomLeft, x: -14, y: 20);
            AddTimer(visual, plate).At(Anchor.Bottom, 36, 158);
        });
    });

    private static void AddThings(OfferCommonVisual visual, Plate plate, int columns, float singleScale)
    {
        // Both assets are required while the view is being built, so they have to be registered by
        // then. The settings are the ones made above.
        visual.m_offerVisualSettings = Resources.Require<OfferVisualSettings>("Settings/OfferVisualSettings");
        visual.m_rewardTemplate = Resources.Require<Template<RewardCommonVisual>>("Rewards/OfferCard");
        visual.m_rewardContainer = plate.AddGrid(columns, new Vector2(300, 380), new Vector2(24, 24)).With(grid => grid.CentersLastRow = true).Named("Things").UiRect;
        visual.m_singleRewardContainer = plate.AddRect("Thing").Size(300, 380);
        visual.m_singleRewardContainer.AddRays(Color.White.WithAlpha(0.6f), 620);
        visual.m_singleReward = visual.m_singleRewardContainer.AddRewardCard().WithChestInfo(GachaInfoButton.InfoButtonContext.Offer);
        // The grid's scale is left to the visual, which gets a normal and a small value, but the
        // single reward has one size and is scaled here.
        visual.m_singleRewardContainer.Scaled(singleScale).Moved(0, 24);
    }

    /// <summary>
    /// The callers fetch the label out of the button and hand it to the visual as m_buttonText, so
    /// the blank text is there to be replaced.
    /// </summary>
    private static Button AddBuyButton(Plate plate, Vector2 size, Action clicked)
    {
        var button = plate.AddButton(ButtonStyles.Green with { Size = size, Text = TextStyles.Heading with { Size = 54 } }, " ", clicked).Named("Buy");
        button.Object.Add<Breathing>();
        return button;
    }

    private static void AddTrials(OfferCommonVisual visual, Plate sheet)
    {
        var row = sheet.AddRow(10).At(Anchor.Bottom, 0, -100).Named("Trials");
        foreach (var (text, action) in ((string, Action)[])
        [
            ("Layout", visual.ShowNextLayout), ("Ground", visual.ShowNextBackground), ("Change", visual.ReplaceFirstReward), ("Add", visual.AddReward),
            ("Remove", visual.RemoveLastReward), ("+ shards", visual.AddShardsForGubGiven), ("- shards", visual.RemoveShardsForGubGiven),
        ])
            row.AddButton(ButtonStyles.Trial, text, action);
    }

    /// <summary>How many times its price it is worth.</summary>
    private static void AddValue(OfferCommonVisual visual, Plate plate, float size, Vector2 corner, float x, float y)
    {
        var badge = plate.AddImage("Pictures/Badges/BestValue", size).At(corner, x, y).Turned(-10).Named("Value");
        badge.CatchesPointer = false;
        visual.m_offerValueItem = badge.UiRect;
        // The text keeps to 62 hundredths of the badge. The three font sizes below are cut to
        // whole numbers: a badge of 210 gets 67, 50 and 27.
        visual.m_offerValueInfo = badge.AddLabel("", TextStyles.Caption with { LineHeight = 0.86f }).Width(size * 0.62f);
        (visual.m_valueNumberSize, visual.m_valuexSize, visual.m_valueWordSize) = ((int)(size * 0.32f), (int)(size * 0.24f), (int)(size * 0.13f));
    }

    /// <summary>
    /// Returned without a place, as the popup puts it in a corner and the card sets it 10 above the
    /// buy button.
    /// </summary>
    private static Plate AddTimer(OfferCommonVisual visual, Plate plate)
    {
        var timer = plate.AddPlate(PlateStyles.Glass).Size(230, 60).Named("Time");
        var time = timer.AddLabel("", TextStyles.Number).With(label => label.MaxWidth = 210);
        visual.m_timerElement = timer.Object.Add<LocalTimerElement>(element => (element.m_timerText, element.m_addTimerIcon) = (time, true));
        return timer;
    }
}
