/*
 * Builds the Gub picker and keeps match.Race in step with it. A click on a head goes to the
 * carousel's Choose, and the carousel's Chosen event runs Show, which stores the race, writes the
 * texts and marks the head.
 */
namespace Mirelo.Content;

/// <summary>The Gubs as a carousel, with what there is to know about the one in front, and all their heads for a quick choice.</summary>
internal static class GubChoice
{
    private const float HeadSize = 80;

    public static void Add(Canvas canvas, FreeMatch match, float bottom)
    {
        var gubs = MetagameInfo.Instance.GubsData;
        var carousel = canvas.AddChild<GubCarousel>(name: "Gubs").FillWidth(Anchor.Bottom, 400, y: bottom + 268);
        // The glow is made after the carousel but takes its place among the siblings, so that it
        // lies behind the Gubs and not over them.
        canvas.AddGlow(Color.White.WithAlpha(0.75f), 640).At(Anchor.Bottom, 0, bottom + 150).Object.SiblingIndex = carousel.Object.SiblingIndex;

        var name = canvas.AddLabel("", TextStyles.Title).At(Anchor.Bottom, 0, bottom + 168).With(label => label.MaxWidth = 700);
        var plate = canvas.AddPlate(PlateStyles.Glass with { Face = Color.FromHex("#2A1540D0") }).At(Anchor.Bottom, 0, bottom + 12).Named("About");
        plate.Object.Add<ColumnLayout>(column => (column.Spacing, column.Padding, column.FitWidth, column.FitHeight) = (6, new Border(24, 8, 24, 8), true, true));
        var description = plate.AddLabel("", TextStyles.Caption with { Size = 36 }).Size(1360, 50).With(label => label.AutoSizes = true);
        var heads = plate.AddRow(8).Named("Heads");
        // The object's name is the race's text, and Show compares against it to find the chosen
        // head. Change both together.
        foreach (var race in gubs.GetGubsIDs())
            heads.AddImage($"Pictures/Gubs/{race}/Icon", HeadSize).Size(HeadSize, HeadSize).Named(race.ToString())
                .With(picture => picture.KeepAspect = true).Object.Add<Button>().Clicked += () => carousel.Choose(race);

        carousel.Init(gubs.GetGubsIDs(), match.Race);
        carousel.Chosen += Show;
        // The labels start empty, so this direct call fills them for the race the match already
        // has.
        Show(match.Race);

        void Show(GubRaceID race)
        {
            match.Race = race;
            name.Text = gubs.GetTitle(race);
            description.Text = gubs.GetDescription(race);
            foreach (var head in heads.Object.Children)
                StartScene.Mark(head, head.Name == race.ToString());
        }
    }
}
