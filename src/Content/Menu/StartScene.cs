namespace Mirelo.Content;

/// <summary>A plain main menu: choose a Gub and play. It goes when the map comes.</summary>
internal static class StartScene
{
    private static readonly Vector2 s_cell = new(150, 150);

    [SceneSetup("StageSelectScene")]
    public static void SetUp(Scene scene)
    {
        var canvas = scene.Add("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        canvas.AddImage("Pictures/Scenes/Menu").Object.Add<CoverParent>();
        canvas.AddImage("Pictures/Scenes/Logo", 210).At(Anchor.TopLeft, 40, -16);
        scene.Add("Music").Add<MusicPlayer>(player => player.m_musicId = SoundSettings.MusicId.Menu);

        var match = new FreeMatch();
        AddGubs(canvas, match);
        AddChoices(canvas, match);
        var play = canvas.AddButton(ButtonStyles.Gold with { Size = new Vector2(420, 150), Text = TextStyles.Title }, Localization.GetTranslation("MRL_STR_PLAY"), match.Start);
        play.Named("Play").At(Anchor.BottomRight, -50, 40).Object.Add<Breathing>();
    }

    /// <summary>All races in a grid, the chosen one large beside it.</summary>
    private static void AddGubs(Canvas canvas, FreeMatch match)
    {
        var gubs = MetagameInfo.Instance.GubsData;
        match.Race = MetagameInfo.Instance.PlayerGubSelected;

        var chosen = canvas.AddRect("Chosen").Size(460, 520).At(Anchor.Left, 90, -20);
        var picture = chosen.AddImage(Icon(match.Race), 360).Moved(0, 40);
        var name = chosen.AddLabel("", TextStyles.Title).At(Anchor.Bottom, 0, 6).With(label => label.MaxWidth = 460);
        picture.Object.Add<Breathing>();

        var sheet = canvas.AddPlate(PlateStyles.Popup).Size(1140, 560).At(Anchor.Right, -60, 60);
        var grid = sheet.AddGrid(6, s_cell, new Vector2(24, 14));
        foreach (var race in gubs.GetGubsIDs())
            grid.AddButton(ButtonStyles.Square(Candy.Cream, s_cell.X), clicked: () => Choose(race), icon: Icon(race)).Named(race.ToString());
        Choose(match.Race);

        void Choose(GubRaceID race)
        {
            match.Race = race;
            picture.Sprite = Resources.Load<Sprite>(Icon(race));
            name.Text = gubs.GetTitle(race);
            Tween.Pop(chosen.Object);
        }
    }

    private static void AddChoices(Canvas canvas, FreeMatch match)
    {
        var arenas = FreeMatch.AllArenas;
        var row = canvas.AddRow(30).At(Anchor.Bottom, -110, 70);
        row.AddDropdown(["Any arena", .. arenas.Select(path => path[(path.IndexOf('/') + 1)..].Replace("/", ": "))], 0, 480,
            index => match.Arena = index == 0 ? null : arenas[index - 1]);
        row.AddDropdown(["1 opponent", "2 opponents", "3 opponents"], match.Opponents - 1, 360, index => match.Opponents = index + 1);
    }

    private static string Icon(GubRaceID race) => $"Pictures/Gubs/{race}/Icon";
}
