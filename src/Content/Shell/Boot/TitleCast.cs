namespace Mirelo.Content;

/// <summary>The largest Gubs of the title are alive: they look around, blink and jump for joy. Their places belong to its picture.</summary>
internal static class TitleCast
{
    private static readonly Vector2 s_picture = new(1920, 1080);

    private static readonly Member[] s_members =
    [
        new(GubRaceID.Frog, new(330, 810), 247, 7, "#7ADB4C"),
        new(GubRaceID.Carnivorous, new(1590, 820), 290, -7, "#FF6A5C"),
        new(GubRaceID.Origin, new(960, 650), 316, 5, "#4CB8FF"),
    ];

    /// <summary>As they were shown last. Where the pictures follow each other, nobody on them shall start anew.</summary>
    private static readonly AppWide<Dictionary<GubRaceID, GubFigure>> s_last = new(() => []);

    /// <param name="Place">Its middle, from the picture's upper left corner.</param>
    private sealed record Member(GubRaceID Race, Vector2 Place, float Size, float Turn, string Color)
    {
        public string Pictures => GubTemplates.PicturesPath(Race);
    }

    public static void ReadAhead()
    {
        foreach (var part in s_members.SelectMany(member => GubBodyPart.Load(member.Pictures)))
            part.Sprite.ReadAhead();
    }

    public static void AddTitleCast(this EngineObject parent)
    {
        var stage = parent.AddRect("Cast");
        stage.Object.Add<CoverParent>();
        foreach (var member in s_members)
            AddGub(stage, member);
    }

    private static void AddGub(UiRect stage, Member member)
    {
        var gub = stage.AddChild<GubIcon>(icon => (icon.PicturesPath, icon.Celebrates) = (member.Pictures, true), member.Race.ToString());
        if (s_last.Value.TryGetValue(member.Race, out var former) && former.WasJustSeen)
            gub.Figure = former;
        else
            // A new Gub grows, but the shadows of these are painted, and the picture may stand still while a scene is built.
            gub.Figure.Pose.Advance(1, Vector2.Zero);
        s_last.Value[member.Race] = gub.Figure;
        gub.SetupColor(GubLooks.MakeColors(member.Color));
        var rect = gub.UiRect.Stretch();
        rect.AnchorMin = new Vector2(member.Place.X - member.Size / 2, s_picture.Y - member.Place.Y - member.Size / 2) / s_picture;
        rect.AnchorMax = new Vector2(member.Place.X + member.Size / 2, s_picture.Y - member.Place.Y + member.Size / 2) / s_picture;
        gub.Object.LocalRotation = member.Turn;
    }
}
