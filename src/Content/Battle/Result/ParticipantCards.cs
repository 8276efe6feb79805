/*
 * Builds one participant's card and hands it back as a ShortGubCard whose fields point at the
 * parts just made. The outer rectangle keeps the place in a layout, its child "Card" holds what is
 * seen, and AddLine makes the lines of text on the plate. Parts made later are drawn over earlier
 * ones, so the order of the calls is also the order of depth: rays, outline, plate, Gub.
 */
namespace Mirelo.Content;

/// <summary>The card of somebody who takes part in a match. The Gub stands on it, half out of its frame.</summary>
public static class ParticipantCards
{
    private const float Width = 384;
    private const float Height = 424;

    private static readonly TextStyle s_line = TextStyles.Text with { Size = 33 };

    /// <summary>Build what belongs to the card on its child "Card", which may move and grow while the card keeps its place.</summary>
    public static ShortGubCard AddParticipantCard(this EngineObject parent)
    {
        var place = parent.AddRect("Participant").Size(Width, Height);
        var root = place.AddRect("Card").Fill();
        var rays = root.AddImage("Pictures/Hud/Rays", 620).Moved(0, 170).Named("Winner");
        rays.Color = Color.White.WithAlpha(0.7f);
        var outline = root.AddPlate(new PlateStyle { Radius = 44, Face = Candy.Gold.Face }).Fill(-12).Named("Outline");
        var plate = root.AddPlate(PlateStyles.Card).Fill();
        return place.Object.Add<ShortGubCard>(card =>
        {
            (card.m_plate, card.m_plateOfRarity) = (plate, PlateStyles.Framed);
            (card.m_outline, card.m_winVisuals) = (outline.Object, rays.Object);
            card.m_gubContainer = root.AddRect("Gub").Size(204, 204).At(Anchor.Top, 0, 96);
            card.m_playerName = AddLine(plate, TextStyles.InkNumber with { Size = 46 }, 241);
            card.m_gubName = AddLine(plate, s_line, 204);
            // Level and power share the height 163. The level is centred 62 to the left, and its
            // limit goes down from AddLine's 334 to 214, so it ends at most 45 to the right of the
            // middle (107 - 62) and leaves the power its room.
            card.m_levelText = AddLine(plate, s_line, 163).Moved(-62, 0).With(label => label.MaxWidth = 214);
            card.m_powerRating = AddLine(plate, s_line with { Font = "Nunito-Black" }, 163).Moved(106, 0);
            card.m_powerColor = Palette.InkOf;
            card.m_levelStrVar = new LocalizationVariable("MRL_STR_VAR_LEVEL");
            card.m_masteryProgressBar = plate.AddMasteryBar(324, 58).At(Anchor.Bottom, 0, 98);
            card.m_artefactVisualContainer = plate.AddArtefactSlots(Width - 64).At(Anchor.Bottom, 0, 18);
            card.m_tribeIcon = plate.AddChild<Image>(image => image.KeepAspect = true, "Tribe").Size(72, 72).At(Anchor.TopLeft, -14, -74);
            card.m_artefactVisualSettings = Resources.Require<ArtefactVisualSettings>("Settings/ArtefactVisualSettings");
        });
    }

    private static Label AddLine(Plate plate, TextStyle style, float y) =>
        plate.AddLabel("", style).At(Anchor.Bottom, 0, y).With(label => label.MaxWidth = Width - 50);
}
