
/*
 * Builds the main menu when its scene is set up and ties it together with one FreeMatch. Each
 * picker takes its first value from that object and writes the player's choice back, so the play
 * button only has to call Start on it. The arena view lies outside the canvas and is handed to the
 * arena picker. Mark shows which choice is taken, here and in GubChoice.
 */
namespace Mirelo.Content;

/// <summary>A plain main menu: choose a Gub, a mode, an arena and the opponents, and play. It goes when the map comes.</summary>
internal static class StartScene
{
    private const float PanelHeight = 236;
    private const float ChoiceSize = 100;

    [SceneSetup("StageSelectScene")]
    public static void SetUp(Scene scene)
    {
        BattleLayers.SetUp();
        var arena = AddArena(scene);
        scene.Add("Music").Add<MusicPlayer>(player => player.m_musicId = SoundSettings.MusicId.Menu);

        var canvas = scene.Add("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        AddBackground(canvas);
        // Made before the pickers, because they show the values it begins with.
        var match = new FreeMatch();
        GubChoice.Add(canvas, match, PanelHeight);
        ArtefactChoice.Add(canvas, match, PanelHeight);
        AddTop(canvas);
        AddPanel(canvas, match, arena);
        scene.Add("Greetings").Add<GreetingsController>().m_popupTemplate = GreetingPopup.Template;
    }

    private static ArenaView AddArena(Scene scene)
    {
        var camera = scene.Add("Arena Camera").Add<Camera>();
        return scene.Add("Arena").Add<ArenaView>(view => view.m_camera = camera);
    }

    private static void AddBackground(Canvas canvas)
    {
        canvas.AddImage("Pictures/Scenes/Menu").Object.Add<CoverParent>();
        canvas.AddPlate(PlateStyles.Popup with { Radius = 0, Lip = 0, Shine = 0 }).FillWidth(Anchor.Bottom, PanelHeight, margin: -12, y: -12).Named("Panel");
    }

    private static void AddTop(Canvas canvas)
    {
        var name = MetagameInfo.Instance.PlayerProgress.GetPlayerNickname();
        var player = canvas.AddPlate(PlateStyles.Glass).Size(420, 68).At(Anchor.TopLeft, 36, -30).Named("Player");
        player.AddLabel(name, TextStyles.Number with { Size = 40 }).At(Anchor.Left, 26, 0).With(label => label.MaxWidth = 230);
        player.AddLabel($"<sprite=2> {MasteryManager.GetTotalMasteryPoints()}", TextStyles.Number with { Size = 40 }).At(Anchor.Right, -22, 0).With(label => label.MaxWidth = 150);

        var row = canvas.AddRow(30).At(Anchor.TopRight, -30, -22);
        row.AddEnergyCounter();
        row.AddCurrencyPlate(opensShop: false, CurrencyType.Soft, CurrencyType.Hard);
        row.AddButton(ButtonStyles.Square(Candy.Sky, 84), clicked: () => SettingsPopupTemplate.Template.Instantiate(canvas.Object), icon: "Pictures/Icons/Settings").Named("Settings");
    }

    private static void AddPanel(Canvas canvas, FreeMatch match, ArenaView arena)
    {
        // Height, margin and y are the same as those of the "Panel" plate in AddBackground, so the
        // choices lie right on it. Change both together.
        var panel = canvas.AddRect("Choices").FillWidth(Anchor.Bottom, PanelHeight, margin: -12, y: -12);
        var choices = panel.AddRow(40).At(Anchor.Left, 48, 4);
        // Made before the mode column, which needs its Refresh as a callback, but added after it,
        // so the arenas stand between modes and opponents.
        var place = new ArenaChoice(match, arena);
        AddModes(choices, match, place.Refresh);
        place.Add(choices);
        AddOpponents(choices, match);
        var play = panel.AddButton(ButtonStyles.Gold with { Size = new Vector2(340, 160), Text = TextStyles.Title }, "MRL_STR_PLAY", Play);
        play.Named("Play").At(Anchor.Right, -48, 4).Object.Add<Breathing>();

        // A false from Start is answered as lack of energy: the popup opens on this canvas and the
        // menu stays as it is.
        void Play()
        {
            if (!match.Start())
                Resources.Require<Template<OutOfEnergyPopup>>("Popups/OutOfEnergy").Instantiate(canvas.Object);
        }
    }

    private static void AddModes(RowLayout choices, FreeMatch match, Action changed)
    {
        var column = choices.AddColumn(8);
        var name = column.AddLabel("", TextStyles.InkNumber);
        var row = column.AddRow(12);
        // The picture's name is how Show finds the one to tick. A foreach variable is new in each
        // round, so each button keeps its own mode.
        foreach (var mode in FreeMatch.Modes)
            row.AddImage($"Pictures/Modes/{mode}", ChoiceSize).Named(mode.ToString()).Object.Add<Button>().Clicked += () => Choose(mode);
        // Ticks the mode the match begins with. The callback isn't called here, as the arena
        // column is added only after this method returns.
        Show();

        // The mode is set first, so that Show and the callback find the new one.
        void Choose(GameModeType mode)
        {
            match.Mode = mode;
            Show();
            changed();
        }

        void Show()
        {
            name.Say(match.Mode == GameModeType.Classic ? "MRL_STR_GAME_MODE_CLASSIC" : GameModePrematchPopup.GetTitleKey(match.Mode));
            foreach (var picture in row.Object.Children)
                Mark(picture, picture.Name == match.Mode.ToString());
        }
    }

    private static void AddOpponents(RowLayout choices, FreeMatch match)
    {
        var column = choices.AddColumn(8);
        column.AddLabel("MRL_STR_OPPONENTS", TextStyles.InkNumber);
        var row = column.AddRow(12);
        // Button i - 1 in the row stands for i opponents. Choose counts on that, so another child
        // in front of them would shift the ticks.
        for (var i = 1; i <= FreeMatch.MostOpponents; i++)
        {
            // A for loop has a single i for all rounds. Without this copy every button would
            // choose MostOpponents + 1.
            var count = i;
            row.AddButton(ButtonStyles.Square(Candy.Sky, ChoiceSize), $"{i}", () => Choose(count)).Named($"{i} opponents");
        }
        Choose(match.Opponents);

        void Choose(int count)
        {
            match.Opponents = count;
            // For a count of 3 the child at index 2 is ticked, since 2 + 1 == 3.
            for (var i = 0; i < row.Object.Children.Count; i++)
                Mark(row.Object.Children[i], i + 1 == count);
        }
    }

    /// <summary>The chosen one carries a tick. The others step back a little, but don't look locked.</summary>
    /// <param name="others">How opaque those are.</param>
    internal static void Mark(SceneObject thing, bool isChosen, float others = 0.75f)
    {
        // Made at the first call, also for things not chosen, and found by its name later. Both
        // names must stay equal, or each call would add another tick.
        var tick = thing.Find("Tick") ?? thing.AddImage("Pictures/Icons/Check", 44).At(Anchor.TopRight, 8, 8).Named("Tick").Object;
        tick.SetActive(isChosen);
        thing.GetOrAdd<CanvasGroup>().Alpha = isChosen ? 1 : others;
        // Pops at every call for the chosen one, so also when the menu first shows and when the
        // same choice is tapped again.
        if (isChosen)
            Tween.Pop(thing, strength: 0.12f);
    }
}
