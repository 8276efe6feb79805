namespace Mirelo.Content;

/// <summary>The largest Gubs of the title are alive: they look around, blink and jump for joy. Their places belong to its picture.</summary>
internal static class TitleCast
{
    private static readonly Vector2 s_picture = new(1920, 1080);

    public static void AddTitleCast(this EngineObject parent)
    {
        var stage = parent.AddRect("Cast");
        stage.Object.Add<CoverParent>();
        AddGub(stage, GubRaceID.Frog, new(330, 810), 247, 7, "#7ADB4C");
        AddGub(stage, GubRaceID.Carnivorous, new(1590, 820), 290, -7, "#FF6A5C");
        AddGub(stage, GubRaceID.Origin, new(960, 650), 316, 5, "#4CB8FF");
    }

    /// <param name="place">Its middle, from the picture's upper left corner.</param>
    private static void AddGub(UiRect stage, GubRaceID race, Vector2 place, float size, float turn, string color)
    {
        var gub = stage.AddChild<GubIcon>(icon => (icon.PicturesPath, icon.Celebrates) = (GubTemplates.PicturesPath(race), true), race.ToString());
        gub.SetupColor(GubLooks.MakeColors(color));
        var rect = gub.UiRect.Stretch();
        rect.AnchorMin = new Vector2(place.X - size / 2, s_picture.Y - place.Y - size / 2) / s_picture;
        rect.AnchorMax = new Vector2(place.X + size / 2, s_picture.Y - place.Y + size / 2) / s_picture;
        gub.Object.LocalRotation = turn;
    }
}
