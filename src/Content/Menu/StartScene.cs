/*
 * Sets up the menu scene around one FreeMatch that the choices write to and the play button
 * starts. AddGubs and AddChoices build their widgets and then call their local Choose once, so
 * that the first view comes from the same code as a later click. The match therefore has a race, a
 * mode and an arena setting before anybody touches the menu.
 */
using QModules.Localization;

namespace Mirelo.Content;

/// <summary>A plain main menu: choose a Gub and a mode, and play. It goes when the map comes.</summary>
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
        // Starts from the player's selected Gub. This must come before the picture is made and
        // before the first Choose, as both read match.Race.
        match.Race = MetagameInfo.Instance.PlayerGubSelected;

        var chosen = canvas.AddRect("Chosen").Size(460, 520).At(Anchor.Left, 90, -20);
        var picture = chosen.AddImage(Icon(match.Race), 360).Moved(0, 40);
        var name = chosen.AddLabel("", TextStyles.Title).At(Anchor.Bottom, 0, 6).With(label => label.MaxWidth = 460);
        picture.Object.Add<Breathing>();

        var sheet = canvas.AddPlate(PlateStyles.Popup).Size(1140, 560).At(Anchor.Right, -60, 60);
        var grid = sheet.AddGrid(6, s_cell, new Vector2(24, 14));
        // The loop variable is a fresh one for each button, so a click chooses that button's own
        // race.
        foreach (var race in gubs.GetGubsIDs())
            grid.AddButton(ButtonStyles.Square(Candy.Cream, s_cell.X), clicked: () => Choose(race), icon: Icon(race)).Named(race.ToString());
        // Fills in the name, which is still empty here.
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
        var row = canvas.AddRow(30).At(Anchor.Bottom, -110, 50);
        // Entry 0 is "any arena" and is stored as null, so entry 2 means Arenas[1]. The list
        // starts empty and is filled by Choose below.
        var arenas = row.AddDropdown([], 0, 480, index => match.Arena = index == 0 ? null : match.Arenas[index - 1]);
        // Entries count from 0 and opponents from 1: three opponents open the list at entry 2. A
        // match with a number outside 1 to 3 would have no entry.
        row.AddDropdown(["1 opponent", "2 opponents", "3 opponents"], match.Opponents - 1, 360, index => match.Opponents = index + 1);

        var modes = canvas.AddRow(18).At(Anchor.BottomRight, -560, 156);
        var name = canvas.AddLabel("", TextStyles.Heading).At(Anchor.BottomRight, -80, 196).With(label => label.MaxWidth = 440);
        foreach (var mode in Enum.GetValues<GameModeType>())
            modes.AddImage($"Pictures/Modes/{mode}", 132).Named(mode.ToString()).Object.Add<Button>().Clicked += () => Choose(mode);
        Choose(match.Mode);

        void Choose(GameModeType mode)
        {
            (match.Mode, match.Arena) = (mode, null);
            // The mode is set before this line because match.Arenas belongs to the chosen mode.
            // The old arena may be missing from the new list, so it has been reset to null, and
            // the dropdown goes back to entry 0 without calling its handler again.
            arenas.Options = ["Any arena", .. match.Arenas.Select(NameOf)];
            arenas.SetWithoutNotify(0);
            name.Text = GetTitle(mode);
            // The pictures are found by name, which is the mode's text. The chosen one is fully
            // opaque and the others have alpha 0x70, about 44 percent.
            foreach (var picture in modes.Object.Children)
                picture.Get<Image>()!.Color = picture.Name == mode.ToString() ? Color.White : Color.FromHex("#FFFFFF70");
        }
    }

    /// <summary>"Arenas/Frost/Slope" is "Frost: Slope".</summary>
    private static string NameOf(string arena) =>
        arena.StartsWith("Arenas/", StringComparison.Ordinal) ? arena["Arenas/".Length..].Replace("/", ": ") : arena[(arena.LastIndexOf('/') + 1)..];

    /// <summary>
    /// Classic has a fixed title here and does not go through GetTitleKey, as the other modes do.
    /// </summary>
    private static string GetTitle(GameModeType mode) =>
        mode == GameModeType.Classic ? "Classic" : Localization.GetTranslation(GameModePrematchPopup.GetTitleKey(mode));

    private static string Icon(GubRaceID race) => $"Pictures/Gubs/{race}/Icon";
}
