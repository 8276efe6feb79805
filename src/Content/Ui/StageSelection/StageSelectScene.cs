/*
 * Sets up the main menu's scene: the map, the music, and a canvas with the counters, the chests,
 * the Gub and the play button. The order matters, since StageSelection needs the map, the play
 * button and the canvas, while the chests in turn need StageSelection. Popups are instantiated on
 * the same canvas, so they belong to the scene and lie among its widgets' siblings.
 */
namespace Mirelo.Content;

/// <summary>The main menu: the map over the whole screen, with the player's things around it.</summary>
internal static class StageSelectScene
{
    [SceneSetup("StageSelectScene")]
    public static void SetUp(Scene scene)
    {
        BattleLayers.SetUp();
        var map = MapStage.Add(scene);
        scene.Add("Music").Add<MusicPlayer>(player => player.m_musicId = SoundSettings.MusicId.Menu);
        var canvas = scene.Add("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        AddTop(canvas);
        AddGubs(canvas);
        var play = canvas.AddButton(ButtonStyles.Gold with { Size = new Vector2(360, 160), Text = TextStyles.Title }, "MRL_STR_PLAY");
        play.Named("Play").At(Anchor.BottomRight, -40, 36).Object.Add<Breathing>();
        // Comes after the map, the canvas and the play button, because it takes references to all
        // three. The popup templates are fetched here too, so their assets must be registered by
        // the time the scene is set up.
        var menu = scene.Add("Stage Selection").Add<StageSelection>(menu =>
        {
            (menu.m_hexMap, menu.m_playButton, menu.m_popupContainer) = (map, play, canvas.Object);
            menu.m_outOfEnergyPopup = Resources.Require<Template<OutOfEnergyPopup>>("Popups/OutOfEnergy");
            menu.m_maxMasteryPopup = Resources.Require<Template<MaxMasteryPopup>>("Popups/MaxMastery");
            menu.m_preMatchPopup = Resources.Require<Template<PopupPreMatch>>("Popups/PreMatch");
            menu.m_dailyMissionsPopup = Resources.Require<Template<DailyMissionsPopup>>("Popups/StageSelection/PopupDailyMissions");
            menu.m_worldUnlockedPopup = Resources.Require<Template<WorldUnlockedPopup>>("Popups/PopupWorldUnlock");
        });
        // Not together with the top and the Gubs above, because these buttons call into the menu,
        // which has to exist first.
        AddChests(canvas, menu);
        scene.Add("Greetings").Add<GreetingsController>().m_popupTemplate = GreetingPopup.Template;
    }

    /// <summary>
    /// Top left the player's name and trophies, top right energy, both currencies and the settings
    /// button. The name is read once, when the scene is set up, whereas the trophies' label is
    /// handed to a counter.
    /// </summary>
    private static void AddTop(Canvas canvas)
    {
        var name = MetagameInfo.Instance.PlayerProgress.GetPlayerNickname();
        var player = canvas.AddPlate(PlateStyles.Glass).Size(420, 68).At(Anchor.TopLeft, 36, -30).Named("Player");
        player.AddLabel("", TextStyles.Number with { Size = 40 }).At(Anchor.Left, 26, 0).With(label => (label.Text, label.IsPlain, label.MaxWidth) = (name, true, 230));
        var trophies = player.AddLabel("", TextStyles.Number with { Size = 40 }).At(Anchor.Right, -22, 0).With(label => label.MaxWidth = 150);
        player.Object.Add<TrophiesCounter>(counter => counter.m_counterText = trophies);

        var row = canvas.AddRow(30).At(Anchor.TopRight, -30, -22);
        row.AddEnergyCounter();
        row.AddCurrencyPlate(CurrencyType.Soft, CurrencyType.Hard);
        row.AddButton(ButtonStyles.Square(Candy.Sky, 84), clicked: () => SettingsPopupTemplate.Template.Instantiate(canvas.Object), icon: "Pictures/Icons/Settings").Named("Settings");
    }

    /// <summary>
    /// A column below the player's plate: the pass, the battle point chest, then a row of smaller
    /// buttons. The installer sits on the menu's own object and is given the menu and the spinner's
    /// items.
    /// </summary>
    private static void AddChests(Canvas canvas, StageSelection menu)
    {
        var column = canvas.AddColumn(34).At(Anchor.TopLeft, 36, -130).Named("Chests").With(made => made.Align = Anchor.TopLeft);
        column.AddPassButton();
        column.AddBattlePointChest().Initialize(menu);
        var row = column.AddRow(30);
        row.AddMissionsButton(menu);
        row.AddFreeChestsButton(canvas.Object);
        row.AddContestButton(menu.OnLeaderboardButtonPressed);
        menu.Object.Add<StageSelectInstaller>(installer =>
        {
            (installer.m_stageSelection, installer.spinnerItemViewCollection) = (menu, Resources.Require<SpinnerItemViewCollection>("Settings/SpinnerItemViewCollection"));
            // The spinner's button exists only in development builds; in others the field stays
            // null, and the row is one button shorter.
            installer.m_spinnerButton = App.IsDevelopmentBuild ? row.AddSpinnerButton() : null;
        });
    }

    /// <summary>Who plays, and what it may carry.</summary>
    private static void AddGubs(Canvas canvas)
    {
        // Aligned at the bottom, so that the button of 190 and those of 130 stand on one line.
        var row = canvas.AddRow(22).At(Anchor.BottomLeft, 36, 36).With(made => made.Align = Anchor.Bottom);
        var gubs = row.AddButton(ButtonStyles.Square(Candy.Leaf, 190), clicked: () => Scenes.Load("GubSelectionScene")).Named("Gubs");
        gubs.Object.Tag = "GoToGubSelectionButton";
        gubs.Object.Add<GubSelectButton>(button =>
        {
            // Left empty here; GubSelectButton gets the frame as the container for the icon.
            button.m_gubIconContainer = gubs.AddRect("Gub").Size(146, 146).Moved(0, 5);
            (button.m_gubSelectionAttentionMark, button.m_gubSelectionNewAttentionMark) = (gubs.AddAttentionMark(), gubs.AddAttentionMark());
        });
        row.AddButton(ButtonStyles.Square(Candy.Pink, 130), clicked: () => ShopManager.Instance.OpenShop("stage_selection_screen", Shop.Tab.Offers), icon: "Pictures/Icons/Shop").Named("Shop");
        // Asked once during setup: if the feature is unlocked while this scene is open, the button
        // appears only when the scene is set up again.
        if (ArtefactTutorialController.IsFeatureUnlocked())
            row.AddButton(ButtonStyles.Square(Candy.Grape, 130), clicked: () => OpenArtefacts(canvas.Object), icon: "Pictures/Icons/Artefact").Named("Artefacts");
    }

    /// <summary>
    /// The template is fetched at the press, not at setup like the menu's own popups. Init gets the
    /// canvas as well, after the popup has been instantiated on it.
    /// </summary>
    private static void OpenArtefacts(SceneObject canvas) =>
        Resources.Require<Template<PopupArtefacts>>("Popups/StageSelection/PopupArtefacts").Instantiate(canvas).Init(canvas);
}
