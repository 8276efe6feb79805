/*
 * Builds the popup shown before a battle, as a template whose sheet is filled in code. Template
 * hands Fill to PopupTemplates.Make; Fill lays out the player, enemies, rewards, prize and play
 * parts one after another and keeps the component that each helper returns in a field of the
 * popup. The helpers set widgets, localization keys and display settings but no match data. Places
 * are fixed offsets on a sheet of 1580 by 850, so moving or resizing one card means checking its
 * neighbours.
 */
namespace Mirelo.Content;

/// <summary>The player's Gub on the left; on the right its enemies, then what there is to win, and the way into the battle.</summary>
internal static class PreMatchPopup
{
    private const float Width = 1580;
    private const float Height = 850;

    /// <summary>
    /// The shaking ends at 0.5 s, and the last keys repeat the resting values at 2.6 s just to
    /// lengthen the loop, so the prize rests 2.1 s between two shakes. Without those keys it would
    /// shake with no pause.
    /// </summary>
    private static readonly Clip s_prizeShakes = new Clip("Shakes", WrapMode.Loop)
        .Rotation("", (0, 0), (0.1f, -6), (0.2f, 6), (0.3f, -4), (0.4f, 4), (0.5f, 0), (2.6f, 0))
        .Scale("", (0, 1), (0.25f, 1.08f), (0.5f, 1), (2.6f, 1));

    private static readonly Clip s_shadowsBob = new Clip("Bobs", WrapMode.Loop)
        .Stretch("", (0, Vector2.One), (0.5f, new(1.05f, 0.94f)), (1, Vector2.One));

    /// <summary>
    /// Entries stand in rising minEnemies. With the template's width of 180, two enemies and a gap
    /// of 20 take 380 of the card's 440, while three would take 580, which is where the smaller
    /// entry begins.
    /// </summary>
    private static readonly EnemiesDisplaySettings s_enemySizes = new()
    {
        m_settingsList = [new(EnemiesDisplaySettings.DisplayMode.LargeIcons, minEnemies: 1, enemyContainerScale: 1, spacing: 20), new(EnemiesDisplaySettings.DisplayMode.SmallIcons, minEnemies: 3, enemyContainerScale: 0.7f, spacing: 6)],
    };

    /// <summary>
    /// The entry from 11 enemies on asks for a scroll panel, so it relies on the scroll view that
    /// AddPossibleEnemies builds; the known enemies get a plain row.
    /// </summary>
    private static readonly EnemiesDisplaySettings s_possibleEnemySizes = new()
    {
        m_settingsList =
        [
            new(EnemiesDisplaySettings.DisplayMode.LargeIcons, minEnemies: 1, enemyContainerScale: 0.95f, spacing: 33),
            new(EnemiesDisplaySettings.DisplayMode.SmallIcons, minEnemies: 4, enemyContainerScale: 0.54f, spacing: 24),
            new(EnemiesDisplaySettings.DisplayMode.SmallIconsWithScrollPanel, minEnemies: 11, enemyContainerScale: 0.66f, spacing: 22),
        ],
    };

    [Asset("Popups/PreMatch")]
    public static Template<PopupPreMatch> Template() => PopupTemplates.Make<PopupPreMatch>("", Width, Height, Fill, Candy.Sky);

    /// <summary>
    /// Needs the finished sheet, since it looks up the ribbon's title by path; a renamed Ribbon or
    /// Title shows at run time, not when compiling. The prize is added after the rewards so that it
    /// lies over their coins.
    /// </summary>
    private static void Fill(PopupPreMatch popup, Plate sheet)
    {
        popup.m_headerText = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        popup.m_headerStringKey = "MRL_STR_POPUP_PREMATCH_INFO_HEADER";
        popup.m_energyPopup = Resources.Require<Template<OutOfEnergyPopup>>("Popups/OutOfEnergy");
        popup.m_maxMasteryPopup = Resources.Require<Template<MaxMasteryPopup>>("Popups/MaxMastery");
        popup.m_playerPanel = AddPlayer(popup, sheet);
        popup.m_enemiesPanel = AddEnemies(popup, sheet);
        popup.m_rewardsPanel = AddRewards(sheet);
        popup.m_hexRewardPanel = AddPrize(sheet);
        popup.m_playBtn = AddPlay(popup, sheet);
        popup.m_debug = sheet.AddLabel("", TextStyles.SmallPrint).At(Anchor.BottomLeft, 44, 20);
    }

    /// <summary>
    /// Parts follow one another down the card of 690: the Gub takes 133 to 323, the power plate 354
    /// to 414, and the difficulty plate starts at 690 - 32 - 232 = 426. A taller part pushes into
    /// the next.
    /// </summary>
    private static PopupPreMatchPlayerPanel AddPlayer(PopupPreMatch popup, Plate sheet)
    {
        var card = sheet.AddPlate(PlateStyles.Card).Size(560, 690).At(Anchor.Left, 56, -18).Named("Player");
        return card.Object.Add<PopupPreMatchPlayerPanel>(panel =>
        {
            card.AddGlow(Candy.Sky.Light, 520).At(Anchor.Top, 0, 10);
            panel.m_gubTitle = card.AddLabel("", TextStyles.InkHeading).At(Anchor.Top, 0, -20).With(label => label.MaxWidth = 480);
            panel.m_gubTitleLocalizationId = "MRL_STR_POPUP_PREMATCH_PLAYER_TITLE";
            panel.m_gubContainer = card.AddRect("Gub").Size(190, 190).At(Anchor.Top, 0, -133);
            panel.m_powerText = card.AddPlate(PlateStyles.Glass).Size(200, 60).At(Anchor.Top, 0, -354).Named("Power").AddLabel("", TextStyles.Number with { Size = 42 });
            card.AddButton(ButtonStyles.Square(Candy.Sky, 96), clicked: popup.OnGubSelectPressed, icon: "Pictures/Icons/Refresh")
                .Named("Change Gub").At(Anchor.TopRight, -24, -300);
            AddDifficulty(panel, card);
        });
    }

    /// <summary>
    /// Fills the difficulty fields of the panel that AddPlayer is making. The description takes 18
    /// to 102 from the bottom of a plate 232 high, and the bar starts 80 from the top, which leaves
    /// the bar a strip of 50.
    /// </summary>
    private static void AddDifficulty(PopupPreMatchPlayerPanel panel, Plate card)
    {
        panel.m_difficultyPlate = card.AddPlate(PlateStyles.Card).Size(500, 232).At(Anchor.Bottom, 0, 32).Named("Difficulty");
        panel.m_difficultyTitle = panel.m_difficultyPlate.AddLabel("", TextStyles.Heading).At(Anchor.Top, 0, -14).With(label => label.MaxWidth = 440);
        panel.m_difficultyBar = panel.m_difficultyPlate.AddDifficultyBar().At(Anchor.Top, 0, -80);
        panel.m_diffcultyDescr = panel.m_difficultyPlate.AddLabel("", TextStyles.Caption with { Size = 30, OutlineWidth = 0.14f })
            .Size(450, 84).At(Anchor.Bottom, 0, 18).With(label => (label.AutoSizes, label.MaxFontSize) = (true, 34));
        // The {0} is a slot left open here, so a new Difficulty value needs texts under both
        // patterns. The visuals below are made from the enum and follow by themselves.
        panel.m_difficultyTitleStringKey = "MRL_STR_DIFFICULTY_{0}";
        panel.m_difficultyDescrStringKey = "MRL_STR_POPUP_PREMATCH_INFO_DESCR_{0}";
        // Flat, so that nobody takes it for a button.
        panel.m_difficultyVisualList = [.. Enum.GetValues<Difficulty>().Select(difficulty =>
            new PopupPreMatchPlayerPanel.DifficultyVisual(difficulty, new PlateStyle { Radius = 30, Face = DifficultyBars.ColorOf(difficulty).Face }))];
    }

    /// <summary>
    /// Takes the popup as well, because the mode's picture and name sit on this card but are kept
    /// in the popup's own fields.
    /// </summary>
    private static PopupPreMatchEnemiesPanel AddEnemies(PopupPreMatch popup, Plate sheet)
    {
        var card = sheet.AddPlate(PlateStyles.Card with { Face = "#FFE3DC #FFB9B4", LipColor = Candy.Berry.Lip }).Size(440, 500).At(Anchor.TopRight, -488, -96).Named("Enemies");
        var mode = card.AddPlate(PlateStyles.Glass).Size(380, 64).At(Anchor.Bottom, 0, 28).Named("Mode");
        popup.m_modeImage = mode.AddChild<Image>(image => image.KeepAspect = true, "Picture").Size(92, 92).At(Anchor.Left, -18, 0);
        popup.m_modePicturePath = "Pictures/Modes/{0}";
        // The picture ends at 92 - 18 = 74, and the name, at most 280 wide around 190 + 34 = 224,
        // starts at 84, so the two don't touch.
        popup.m_modeName = mode.AddLabel("", TextStyles.Number with { Size = 34 }).Moved(34, 0).With(label => label.MaxWidth = 280);
        return card.Object.Add<PopupPreMatchEnemiesPanel>(panel =>
        {
            panel.m_headerText = card.AddLabel("", TextStyles.InkHeading with { Size = 42 }).At(Anchor.Top, 0, -22).With(label => label.MaxWidth = 390);
            panel.m_headerKnownEnemiesStringKey = "MRL_STR_POPUP_PREMATCH_INFO_KNOWN_ENEMIES_HEADER";
            panel.m_enemyTemplate = s_enemy;
            panel.m_displaySettings = s_enemySizes;
            // The row, the strangers and the possible enemies share the middle of the card, so
            // showing two of them at once would draw one over the other.
            panel.m_knownEnemiesContainer = card.AddRow(20).Moved(0, 10).Named("Known");
            AddStrangers(panel, card);
            AddPossibleEnemies(panel, card);
        });
    }

    /// <summary>
    /// The group is switched off before its component is added, so it starts out hidden. The rows
    /// are made inside the scroll view and then set as its content, since the content is what
    /// scrolling moves.
    /// </summary>
    private static void AddPossibleEnemies(PopupPreMatchEnemiesPanel panel, Plate card)
    {
        panel.m_headerPossibleEnemiesStringKey = "MRL_STR_POPUP_PREMATCH_INFO_POSSIBLE_ENEMIES_HEADER";
        var group = card.AddRect("Possible").Size(416, 320).Moved(0, 16);
        group.Object.SetActive(false);
        panel.m_possibleEnemies = group.Object.Add<PossibleEnemies>(list =>
        {
            list.m_enemyDisplaySettings = s_possibleEnemySizes;
            list.m_scrollRect = group.AddScrollView().Size(400, 228).At(Anchor.Top);
            list.m_rows = list.m_scrollRect.AddColumn().Named("Content").At(Anchor.Top);
            list.m_scrollRect.Content = list.m_rows.UiRect;
            list.m_power = group.AddPlate(PlateStyles.Glass).Size(330, 70).At(Anchor.Bottom, 0, 10).Named("Power")
                .AddLabel("", TextStyles.Number with { Size = 44 }).With(label => label.MaxWidth = 300);
            group.AddScrollBar(list.m_scrollRect);
        });
    }

    /// <summary>Nobody knows who they are; only how strong.</summary>
    private static void AddStrangers(PopupPreMatchEnemiesPanel panel, Plate card)
    {
        var group = card.AddRect("Strangers").Size(400, 320).Moved(0, 16);
        panel.m_onlyPowerContainer = group.Object;
        // Both are 176 wide, so centres at -88 and 88 put them edge to edge in 352 of the group's
        // 400.
        AddStranger(group, -88);
        AddStranger(group, 88);
        panel.m_onlyPower = group.AddPlate(PlateStyles.Glass).Size(330, 70).At(Anchor.Bottom, 0, 10).Named("Power")
            .AddLabel("", TextStyles.Number with { Size = 44 }).With(label => label.MaxWidth = 300);
    }

    private static void AddStranger(UiRect group, float x)
    {
        var place = group.AddRect("Stranger").Size(176, 176).At(Anchor.Top, x, -34);
        place.AddImage("Pictures/Rewards/RandomGubCommon", 176).Object.PlayAtOnce(s_shadowsBob);
    }

    /// <summary>
    /// The rect comes first, as the parts are laid out in it. A name may be 176 wide in a place of
    /// 180, so neighbouring names stay apart.
    /// </summary>
    private static readonly Template<PopupPreMatchEnemy> s_enemy = new("Enemy", root =>
    {
        var place = root.Add<UiRect>();
        place.Size = new Vector2(180, 290);
        root.Add<PopupPreMatchEnemy>(enemy =>
        {
            enemy.m_gubContainer = place.AddRect("Gub").Size(150, 150).At(Anchor.Top, 0, -10);
            enemy.m_nickText = place.AddLabel("", TextStyles.InkNumber with { Size = 28 }).At(Anchor.Bottom, 0, 74).With(label => label.MaxWidth = 176);
            enemy.m_powerText = place.AddLabel("", TextStyles.InkNumber).At(Anchor.Bottom, 0, 24);
        });
    });

    /// <summary>
    /// No field keeps the glow and the coins, so the panel has no handle to switch them; the prize
    /// plate covers the coins instead, 354 wide with 28 left on either side of the card's 410.
    /// </summary>
    private static PopupPreMatchRewardsPanel AddRewards(Plate sheet)
    {
        var card = sheet.AddPlate(PlateStyles.Card).Size(410, 500).At(Anchor.TopRight, -56, -96).Named("Rewards");
        return card.Object.Add<PopupPreMatchRewardsPanel>(panel =>
        {
            panel.m_headerText = card.AddLabel("", TextStyles.InkHeading with { Size = 42 }).At(Anchor.Top, 0, -22).With(label => label.MaxWidth = 360);
            panel.m_headerStringKey = "MRL_STR_POPUP_PREMATCH_INFO_REWARDS_HEADER";
            panel.m_rewardsText = card.AddLabel("", TextStyles.InkNumber with { Size = 46, LineHeight = 1.35f }).At(Anchor.Top, 0, -88);
            panel.m_hexRewardHoriontalOffset = 0;
            // Where a cell has no prize.
            card.AddGlow(Candy.Gold.Light, 330).At(Anchor.Bottom, 0, -14);
            card.AddImage("Pictures/Rewards/Coins3", 190).At(Anchor.Bottom, 0, 54);
        });
    }

    private static PopupPreMatchHexRewardPanel AddPrize(Plate sheet)
    {
        var plate = sheet.AddPlate(PlateStyles.Inset).Size(354, 254).At(Anchor.TopRight, -84, -316).Named("Prize");
        return plate.Object.Add<PopupPreMatchHexRewardPanel>(panel =>
        {
            panel.m_headerText = plate.AddLabel("", TextStyles.InkNumber with { Size = 32 }).At(Anchor.TopLeft, 20, -8).With(label => label.MaxWidth = 320);
            panel.m_headerStringKey = "MRL_STR_POPUP_PREMATCH_INFO_HEXREWARD_HEADER";
            // The clip player sits on the stage, so the shaking moves the reward card in it, while
            // header, amount and info button hang on the plate and stay still.
            var stage = plate.AddRect("Stage").Size(200, 200).Moved(0, -16);
            panel.m_animation = stage.Object.Add<ClipPlayer>().Add(s_prizeShakes);
            panel.m_animationDelay = 0.8f;
            panel.m_rewardVisual = stage.AddRewardCard(showType: false).Scaled(0.6f);
            panel.m_rewardVisual.GetInChildren<Plate>()!.Enabled = false;
            var currency = plate.AddPlate(PlateStyles.Glass).Size(220, 56).At(Anchor.Bottom, 0, 12).Named("Amount");
            (panel.m_currencyPlate, panel.m_currencyText) = (currency.Object, currency.AddLabel("", TextStyles.Number));
            panel.m_infoButton = plate.AddChestInfo(GachaInfoButton.InfoButtonContext.HexPrize).At(Anchor.BottomRight, -12, 14);
        });
    }

    private static MenuPlayButton AddPlay(PopupPreMatch popup, Plate sheet)
    {
        var button = sheet.AddButton(ButtonStyles.Gold with { Size = new Vector2(560, 150), Text = TextStyles.Title }, "MRL_STR_PLAY", popup.OnPlayPressed)
            .At(Anchor.BottomRight, -200, 48).Named("Play");
        // The word stands in the middle of what the cost leaves free.
        button.Object.Find("Content")!.UiRect!.AnchoredPosition -= new Vector2(64, 0);
        // Done before the cost is added, while the word's label is the one to be found. Centred on
        // 280 - 64 = 216 and 370 wide, the word ends at 401, short of the cost plate, which begins
        // at 560 - 26 - 120 = 414.
        button.GetInChildren<Label>()!.MaxWidth = 370;
        return button.Object.Add<MenuPlayButton>(play =>
        {
            (play.m_button, play.m_followsSelection) = (button, false);
            play.m_animation = button.Object.Add<ClipPlayer>().Add(UiClips.ButtonPress);
            var cost = button.AddPlate(PlateStyles.Glass).Size(120, 60).At(Anchor.Right, -26, 5).Named("Cost");
            cost.AddImage("Pictures/Icons/Energy", 64).At(Anchor.Left, -12, 0);
            play.m_energyCost = cost.AddLabel("", TextStyles.Number with { Size = 42 }).Moved(22, 0);
            play.m_playButtonLeaderboardPart = button.AddImage("Pictures/Icons/Tokens", 76).At(Anchor.TopLeft, -16, 20).Named("Contest").Object;
        });
    }
}
