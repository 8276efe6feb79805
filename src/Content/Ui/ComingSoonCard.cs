namespace Mirelo.Content;

/// <summary>The last card of a carousel, as large as the others.</summary>
internal static class ComingSoonCard
{
    public static readonly Template Template = new("Coming soon", root =>
    {
        root.Add<UiRect>().Stretch();
        var plate = root.AddPlate(PlateStyles.Card with { Face = Candy.Night.Face, LipColor = Candy.Night.Lip }).Fill();
        plate.AddRays(Color.White.WithAlpha(0.12f), 500).Moved(0, 60);
        plate.AddImage("Pictures/Icons/Question", 220).Moved(0, 60).Object.Add<Breathing>();
        plate.AddLabel("MRL_STR_COMING_SOON", TextStyles.Heading).At(Anchor.Bottom, 0, 120).With(label => label.MaxWidth = 440);
    });
}
