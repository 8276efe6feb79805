/*
 * Builds the Gub picker into the canvas it is given and writes the pick into the match. A tap on a
 * head goes to the carousel, not to Show. Show runs once at the start and then whenever the
 * carousel raises Chosen, so the match, the texts and the ticks change together.
 */
namespace Mirelo.Content;

/// <summary>The Gubs as a carousel, with what there is to know about the one in front, and all their heads for a quick choice.</summary>
internal static class GubChoice
{
    private const float HeadSize = 78;

    public static void Add(Canvas canvas, FreeMatch match, float bottom)
    {
        var gubs = MetagameInfo.Instance.GubsData;
        var name = canvas.AddLabel("", TextStyles.Title with { Size = 80 }).At(Anchor.Top, 0, -98).With(label => label.MaxWidth = 740);
        var description = canvas.AddLabel("", TextStyles.Number).At(Anchor.Top, 0, -202).With(label => label.MaxWidth = 1500);
        var carousel = canvas.AddChild<GubCarousel>(view => view.m_shadow = Resources.Load<Sprite>("Pictures/Effects/Glow"), "Gubs").FillWidth(Anchor.Bottom, 440, y: bottom + 100);
        var heads = canvas.AddRow(4).At(Anchor.Bottom, -48, bottom + 16).Named("Heads");
        foreach (var race in gubs.GetGubsIDs())
            heads.AddImage($"Pictures/Gubs/{race}/Icon", HeadSize).Size(HeadSize, HeadSize).Named(race.ToString())
                .With(picture => picture.KeepAspect = true).Object.Add<Button>().Clicked += () => carousel.Choose(race);

        carousel.Init(gubs.GetGubsIDs(), match.Race);
        carousel.Chosen += Show;
        carousel.Chosen += _ => SoundCue.Play($"Battle/Born{Rng.ForLooks.Next(1, 4)}");
        // Called directly to fill the texts and ticks for the Gub the match already has, without
        // the sound that goes with Chosen.
        Show(match.Race);

        void Show(GubRaceID race)
        {
            match.Race = race;
            name.Word(() => gubs.GetTitle(race));
            description.Word(() => gubs.GetDescription(race));
            // The heads were named race.ToString() above, so the name tells which one gets the
            // tick. With others at 1, the rest stay fully opaque.
            foreach (var head in heads.Object.Children)
                StartScene.Mark(head, head.Name == race.ToString(), others: 1);
        }
    }
}
