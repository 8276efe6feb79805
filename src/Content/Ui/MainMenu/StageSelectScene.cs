/*
 * SetUp creates the StageSelection early and passes it to the helpers, which connect the buttons
 * to its methods and store in it the parts it works with. HexMapSettings.IsEnabled chooses between
 * the hex map and a carousel of worlds, so one of m_hexMap and m_carousel is set here and the
 * other is not. The order of the calls also decides what covers what in the canvas: the worlds
 * come first, then the balloons, the menu and finally the touch block.
 */
namespace Mirelo.Content;

/// <summary>
/// The main menu: the map over the whole screen. Along its edges stand the player's balances (top), what is being collected
/// (left), what is on (right), and below the things and people of the player with the way into the battle.
/// </summary>
internal static class StageSelectScene
{
    [SceneSetup("StageSelectScene")]
    public static void SetUp(Scene scene)
    {
        BattleLayers.SetUp();
        scene.Add("Music").Add<MusicPlayer>(player => player.m_musicId = SoundSettings.MusicId.Menu);
        var canvas = scene.Add("PopupCanvas").Add<Canvas>();
        canvas.Object.Tag = "GameCanvas";
        var menu = scene.Add("Stage Selection").Add<StageSelection>();
        // Needed before AddDock, which reads the container again for the free chests.
        menu.m_popupsContainer = canvas.Object.Add<PopupCanvas>();
        if (HexMapSettings.IsEnabled)
            menu.m_hexMap = MapStage.Add(scene);
        else
            AddWorlds(menu, canvas);

        canvas.AddRisingBalloons();
        var screen = canvas.AddSafeArea("Menu");
        screen.Object.Add<InvisibleUI>();
        AddPlayer(screen);
        AddBalances(screen, menu);
        AddCollecting(screen, menu);
        AddEvents(screen, menu);
        AddDock(screen, menu);
        screen.AddPlaying(menu);
        menu.m_mmrDebug = screen.AddLabel("", TextStyles.Caption).At(Anchor.Top, 0, -110);
        // Added to the canvas after the menu, so that it lies over all the buttons once it is
        // switched on.
        menu.m_touchBlock = AddTouchBlock(canvas);

        (menu.m_energyPopup, menu.m_maxMasteryPopup) = (Template<OutOfEnergyPopup>("OutOfEnergy"), Template<MaxMasteryPopup>("MaxMastery"));
        (menu.m_dailyMissionTemplate, menu.m_adsPopup) = (Template<DailyMissionsPopup>("StageSelection/PopupDailyMissions"), Template<AdsResultPopup>("AdsResult"));
        (menu.m_artefactIntroductionPopup, menu.m_artefactTutorialPopup) = (ArtefactHints.Introduction, ArtefactHints.Collection);
        menu.m_greetingsController = scene.Add("Greetings").Add<GreetingsController>(greetings => greetings.m_popupTemplate = GreetingPopup.Template);
    }

    /// <summary>
    /// The name is a path below "Popups/" and may contain a folder, as
    /// "StageSelection/PopupDailyMissions" does.
    /// </summary>
    private static Template<T> Template<T>(string name) where T : SimplePopup => Resources.Require<Template<T>>($"Popups/{name}");

    private static void AddWorlds(StageSelection menu, Canvas canvas)
    {
        // The picture goes in before the worlds, so that they are drawn over it.
        canvas.AddImage("Pictures/Scenes/Menu").Object.Add<CoverParent>();
        // Small enough to stand between the balances and the dock, and still from edge to edge.
        menu.m_carousel = canvas.AddWorlds().Scaled(0.9f).Moved(0, 44);
        // Makes up for the width lost by the scaling. With a carousel 1920 wide, 2220 times 0.9
        // gives 1998, which still passes both edges.
        menu.m_carousel.Object.UiRect!.SizeDelta += new Vector2(300, 0);
        menu.m_comingSoonTemplate = ComingSoonCard.Template;
    }

    private static void AddPlayer(UiRect screen)
    {
        // Read once, while the scene is built; the label below is not handed to any component that
        // could renew it.
        var name = MetagameInfo.Instance.PlayerProgress.GetPlayerNickname();
        var player = screen.AddPlate(PlateStyles.Glass).Size(420, 68).At(Anchor.TopLeft, 36, -30).Named("Player");
        // The name is the player's own text, so it is shown plain, and a long one shrinks, down to
        // size 14 at the least. It ends at 232 of the plate's 420, and the trophies begin no
        // further left than 248, so the two cannot meet.
        player.AddLabel("", TextStyles.Number with { Size = 40 }).At(Anchor.Left, 26, 0).With(label => (label.Text, label.IsPlain, label.MaxWidth, label.MinFontSize) = (name, true, 206, 14));
        var trophies = player.AddLabel("", TextStyles.Number with { Size = 40 }).At(Anchor.Right, -22, 0).With(label => label.MaxWidth = 150);
        player.Object.Add<TrophiesCounter>(counter => counter.m_counterText = trophies);
    }

    private static void AddBalances(UiRect screen, StageSelection menu)
    {
        var row = screen.AddRow(30).At(Anchor.TopRight, -30, -22).Named("Balances");
        row.AddEnergyCounter();
        row.AddCurrencyPlate(CurrencyType.Soft, CurrencyType.Hard);
        row.AddButton(ButtonStyles.Square(Candy.Sky, 84), clicked: menu.OnSettingsPressed, icon: "Pictures/Icons/Settings").Named("Settings");
    }

    private static void AddCollecting(UiRect screen, StageSelection menu)
    {
        var column = screen.AddColumn(34).At(Anchor.TopLeft, 36, -130).Named("Collecting").With(made => made.Align = Anchor.TopLeft);
        column.AddPassButton();
        column.AddBattlePointChest().Initialize(menu);
    }

    private static void AddEvents(UiRect screen, StageSelection menu)
    {
        var column = screen.AddColumn(34).At(Anchor.TopRight, -36, -140).Named("Events").With(made => made.Align = Anchor.TopRight);
        menu.m_adsButton = column.AddVideoButton(menu).Object;
        column.AddContestButton(menu.OnLeaderboardButtonPressed);
        // The installer sits on the menu's own object, not on the column, though the spinner
        // button it receives stands in the column.
        menu.Object.Add<StageSelectInstaller>(installer =>
        {
            (installer.m_stageSelection, installer.spinnerItemViewCollection) = (menu, Resources.Require<SpinnerItemViewCollection>("Settings/SpinnerItemViewCollection"));
            // Other builds get no spinner button, and the installer receives null.
            installer.m_spinnerButton = App.IsDevelopmentBuild ? column.AddSpinnerButton() : null;
        });
    }

    private static void AddDock(UiRect screen, StageSelection menu)
    {
        var row = screen.AddRow(22).At(Anchor.BottomLeft, 36, 36).Named("Dock").With(made => made.Align = Anchor.Bottom);
        // The ground comes before the buttons, so that it is drawn beneath them.
        menu.m_buttonsBackground = AddGround(row);
        row.AddGubsButton(menu);
        row.AddArtefactsButton(menu);
        row.AddMissionsButton(menu);
        row.AddShopButton(menu);
        // The single free chest lies in the shop.
        if (Settings.FreeGacha.isPopupActive)
            row.AddFreeChestsButton(menu.m_popupsContainer.Object);
        // Has to stay behind the last button, because a caption added later would miss the common
        // size.
        row.AlignCaptions();
    }

    /// <summary>A shelf under the buttons, however many there are.</summary>
    private static UiRect AddGround(RowLayout row)
    {
        var ground = row.AddPlate(PlateStyles.Glass).FillWidth(Anchor.Bottom, 120, margin: -18, y: -18).Named("Ground");
        // Keeps the ground out of the row's layout. It takes no place among the buttons and
        // follows the width of the row, with 18 more on either side.
        ground.Object.Add<LayoutItem>(item => item.Ignored = true);
        return ground.UiRect;
    }

    private static UiRect AddTouchBlock(Canvas canvas)
    {
        var block = canvas.AddColor(Color.Clear).Fill().Named("Touch block");
        // The block is clear but catches the pointer, so while it is active it keeps touches from
        // what lies below. It starts inactive, or the menu could not be pressed at all.
        block.CatchesPointer = true;
        block.Object.SetActive(false);
        return block.UiRect;
    }
}
