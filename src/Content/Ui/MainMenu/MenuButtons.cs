/*
 * Builds the buttons of the main menu and the plate with the difficulty of the battle. Each method
 * adds to the parent it is given, and the finished buttons call the StageSelection passed in.
 * AddMenuButton makes the common look; the artefact, shop and video buttons start from it and then
 * attach a component that receives their parts. The names "Icon" and "Caption" tie the methods
 * together, because AddShopButton and AlignCaptions find parts by them. AlignCaptions handles just
 * the captions already in the row, so it comes after the buttons.
 */
namespace Mirelo.Content;

/// <summary>The buttons along the lower edge of the main menu, and the way into the battle.</summary>
internal static class MenuButtons
{
    private const float Size = 150;

    /// <summary>
    /// Shakes for 0.32 seconds and then holds still: the last key, again at angle 0, stretches the
    /// loop to two seconds.
    /// </summary>
    private static readonly Clip s_calls = new Clip("Calls", WrapMode.Loop).Rotation("", (0, 0), (0.08f, -8), (0.16f, 8), (0.24f, -5), (0.32f, 0), (2, 0));

    /// <summary>
    /// A single key at angle 0, which puts the icon upright from whatever angle s_calls left it at.
    /// </summary>
    private static readonly Clip s_rests = new Clip("Rests").Rotation("", (0, 0));

    /// <summary>How each of them looks: a picture, and a word or what else says more below it.</summary>
    public static Button AddMenuButton(this EngineObject parent, Candy candy, string icon, string text = "", Action? clicked = null)
    {
        var button = parent.AddButton(ButtonStyles.Square(candy, Size), clicked: clicked);
        button.AddImage(icon, 86).At(Anchor.Top, 0, -12).Named("Icon");
        // Added for an empty text too, so that each of these buttons has a caption to be found by
        // name.
        button.AddMenuCaption(text);
        button.Object.Add<HapticsButton>();
        return button;
    }

    /// <summary>
    /// A caption may be 128 wide, 150 less 22, which leaves 11 free on either side of the button.
    /// </summary>
    public static Label AddMenuCaption(this Button button, string text) =>
        button.AddLabel(text, TextStyles.Caption).At(Anchor.Bottom, 0, 17).With(label => label.MaxWidth = Size - 22).Named("Caption");

    /// <summary>Gives all captions of a row one size, at which the longest of them fits in the player's language.</summary>
    public static void AlignCaptions(this RowLayout row)
    {
        var group = row.Object.Add<TextSizeGroup>();
        var limit = row.Object.Add<TextSizeLimiter>(sizes => (sizes.preferredMinFontSize, sizes.preferredMaxFontSize) = (18, TextStyles.Caption.Size));
        // Inactive captions are included, so that one shown later has the common size as well.
        // Labels with other names, such as the amount on the video button, keep their own size.
        foreach (var caption in row.Object.GetAllInChildren<Label>(includeInactive: true).Where(label => label.Object.Name == "Caption"))
        {
            // The box is one line high and the text may not wrap, so a long word has to shrink
            // instead of breaking into a second line.
            caption.Size(caption.MaxWidth, TextStyles.Caption.Size * TextStyles.Caption.LineHeight).Wraps = false;
            caption.Object.Add<TextResizer>(resizer => (resizer.m_text, resizer.m_group, resizer.m_limits) = (caption, group, [limit]));
        }
    }

    /// <summary>Who plays.</summary>
    public static void AddGubsButton(this EngineObject parent, StageSelection menu)
    {
        // Made without AddMenuButton, as it is larger and has a gub in place of icon and caption.
        // AlignCaptions therefore finds nothing in it.
        var gubs = parent.AddButton(ButtonStyles.Square(Candy.Leaf, 190), clicked: menu.OnGoToGubSelectClick).Named("Gubs");
        gubs.Object.Tag = "GoToGubSelectionButton";
        gubs.Object.Add<GubSelectButton>(button =>
        {
            button.m_gubIconContainer = gubs.AddRect("Gub").Size(146, 146).Moved(0, 5);
            (button.m_gubSelectionAttentionMark, button.m_gubSelectionNewAttentionMark) = (gubs.AddAttentionMark(), gubs.AddAttentionMark());
        });
    }

    public static void AddArtefactsButton(this EngineObject parent, StageSelection menu)
    {
        var button = parent.AddMenuButton(Candy.Grape, "Pictures/Icons/Artefact", "MRL_STR_ARTEFACT_POPUP_GALLERY", menu.OpenArtefactsPopup).Named("Artefacts");
        // Decided once, while the button is built. The component below receives the button, the
        // mark and the effect, but not this lock.
        if (!ArtefactTutorialController.IsFeatureUnlocked())
            button.AddImage("Pictures/Icons/Lock", 56).At(Anchor.TopRight, 12, 12);
        button.Object.Add<MainMenuArtefactsButton>(made =>
        {
            (made.m_button, made.m_artefactsAttentionMark) = (button, button.AddAttentionMark());
            made.m_disabledEffect = button.Object.Add<DisabledEffect>(effect => (effect.m_coloringColor, effect.m_coloringStrength) = (Color.FromHex("#8F86A6"), 0.6f));
        });
    }

    public static void AddShopButton(this EngineObject parent, StageSelection menu)
    {
        var button = parent.AddMenuButton(Candy.Pink, "Pictures/Icons/Shop", "MRL_STR_SHOP", menu.OnShopButtonPressed).Named("Shop");
        button.Object.Tag = "GoToShop";
        button.Object.Add<ShopButton>(shop =>
        {
            // This lookup and the one for the icon below depend on the names given in
            // AddMenuButton; renaming a part there breaks them here.
            shop.m_text = button.Object.Find("Caption")!.Get<Label>()!;
            shop.m_notificationIcon = button.AddAttentionMark();
            // The player sits on the icon and not on the button, so the picture shakes while the
            // caption stays still.
            shop.m_animation = button.Object.Find("Icon")!.Add<ClipPlayer>().Add(s_calls, s_rests);
        });
    }

    /// <summary>A video, and what it pays.</summary>
    public static Button AddVideoButton(this EngineObject parent, StageSelection menu)
    {
        var button = parent.AddMenuButton(Candy.Grape, "Pictures/Icons/Video", clicked: menu.OnAdsButtonPressed).Named("Video");
        // The prize takes the place of the caption, which is left empty for this button.
        var prize = button.AddRow(4).At(Anchor.Bottom, 0, 14);
        button.Object.Add<StageSelectionAdsButton>(made =>
        {
            made.m_gemsIcon = prize.AddImage("Pictures/Icons/Gems", 38).Object;
            made.m_coinsIcon = prize.AddImage("Pictures/Icons/Coins", 38).Object;
        });
        // Comes after both icons, so the amount stands last in the row. It is read once, when the
        // button is built.
        prize.AddLabel($"+{Settings.ads.mainScreenReward.amount}", TextStyles.Number with { Size = 32 });
        return button;
    }

    /// <summary>The play button, and above it how hard the selected battle is.</summary>
    public static void AddPlaying(this UiRect screen, StageSelection menu)
    {
        var button = screen.AddButton(ButtonStyles.Gold with { Size = new Vector2(440, 170), Text = TextStyles.Title }, "MRL_STR_PLAY", menu.OnPlayClick).At(Anchor.BottomRight, -40, 36).Named("Play");
        button.Object.Tag = "PlayButton";
        menu.m_playButton = button.Object.Add<MenuPlayButton>(play =>
        {
            play.m_button = button;
            play.m_animation = button.Object.Add<ClipPlayer>().Add(UiClips.ButtonPress);
            var cost = button.AddPlate(PlateStyles.Glass).Size(116, 56).At(Anchor.TopRight, 14, 22).Named("Cost");
            cost.AddImage("Pictures/Icons/Energy", 60).At(Anchor.Left, -10, 0);
            play.m_energyCost = cost.AddLabel("", TextStyles.Number).Moved(20, 0);
            var contest = button.AddImage("Pictures/Icons/Tokens", 76).At(Anchor.TopLeft, -16, 20).Named("Contest");
            play.m_playButtonLeaderboardPart = contest.Object;
        });
        menu.m_difficultyBar = screen.AddFollowingDifficulty(menu);
    }

    private static DifficultyBar AddFollowingDifficulty(this UiRect screen, StageSelection menu)
    {
        // As wide as the play button and right above it: that one reaches from 36 to 206, so a
        // start at 236 leaves a gap of 30.
        var plate = screen.AddPlate(PlateStyles.Glass).Size(440, 116).At(Anchor.BottomRight, -40, 236).Named("Difficulty of the cell");
        // A plate takes no presses by itself, so it gets a Button component of its own.
        plate.Object.Add<Button>().Clicked += menu.OnDifficultyBarPressed;
        // The bar receives the whole plate as its visual container, so that it can act on the
        // ground and the text along with itself.
        var bar = plate.AddDifficultyBar(36).At(Anchor.Bottom, 0, 18);
        (bar.m_listenToEvents, bar.m_visualContainer) = (true, plate.Object);
        (bar.m_addText, bar.m_difficultyText) = (true, plate.AddLabel("", TextStyles.Number).At(Anchor.Top, 0, -10).With(label => label.MaxWidth = 400));
        return bar;
    }
}
