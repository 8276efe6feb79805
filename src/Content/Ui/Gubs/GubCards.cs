/*
 * Defines templates for Gub cards: the selectable Card, the smaller Information card and the
 * Holder for a place in the carousel. Each template builds its plates and labels first and then
 * stores them in the fields of its component, which fills them with a Gub's data later. For Card,
 * AddStage makes the upper half and hands back the parts that GubCardVisual needs, and AddFacts
 * makes the lower half. StageOf gives both cards the colours of the stage from the rarity.
 */
namespace Mirelo.Content;

/// <summary>The large cards of the collection.</summary>
internal static class GubCards
{
    public static readonly Vector2 Size = new(540, 732);

    private const float StageHeight = 330;

    /// <summary>
    /// The bar squashes and stretches within the first 0.4 seconds and then rests until 1.4, so the
    /// loop bounces once and pauses for a second. "Shards bar" is a child of the plate that carries
    /// the ClipPlayer; the name has to match.
    /// </summary>
    private static readonly Clip s_bounce = new Clip("ShardsProgressBarBounce", WrapMode.Loop)
        .Stretch("Shards bar", (0, Vector2.One), (0.12f, new(1.05f, 0.9f)), (0.26f, new(0.98f, 1.08f)), (0.4f, Vector2.One), (1.4f, Vector2.One));

    /// <summary>
    /// Holds the scale at one, which brings the bar back to its natural size if the bounce was left
    /// halfway.
    /// </summary>
    private static readonly Clip s_idle = new Clip("ShardsProgressBarIdle").Stretch("Shards bar", (0, Vector2.One), (0.1f, Vector2.One));

    public static readonly Template Card = new("BaseGubCard", root =>
    {
        root.Add<UiRect>().Size = Size;
        // The negative margin lets the outline stand out by 16 on each side, 572 by 764 around a
        // card of 540 by 732. It is added before the plate, so just its rim shows.
        var outline = root.AddPlate(new PlateStyle { Radius = 50, Face = Candy.Leaf.Face, Outline = Palette.Outline, OutlineWidth = 6 }).Fill(-16).Named("Outline");
        var plate = root.AddPlate(PlateStyles.Card).Fill().Named("Card");
        plate.CatchesPointer = true;
        var card = root.Add<GubSelectionCard>();
        card.m_selectedOutline = outline.Object;
        // Must run before GubCardVisual is added below, which takes the stage, the stars and the
        // rays that come back from here.
        AddStage(card, plate, out var stage, out var stars, out var rays);
        AddFacts(card, plate);
        card.m_visualSettings = root.Add<GubCardVisual>(look =>
        {
            // Each plate is paired with a function from rarity to style, so both can be restyled
            // once the Gub is known.
            look.m_plates = [(plate, PlateStyles.Framed), (stage, StageOf)];
            (look.m_stars, look.m_rotatingRays) = (stars, rays.Object);
            look.m_shardsAnimation = plate.Object.Add<ClipPlayer>().Add(s_bounce, s_idle);
        });
        plate.Object.Add<Button>(button => (button.Squashes, button.Glows) = (false, false)).Clicked += card.OnInfoButtonPressed;
        root.Add<GubCardCarouselProxy>(item => item.m_card = card);
    });

    /// <summary>Only to be read.</summary>
    public static readonly Template<InfoGubCard> Information = new("Information", root =>
    {
        root.Add<UiRect>().Size = new Vector2(420, 560);
        var plate = root.AddPlate(PlateStyles.Card).Fill();
        var stage = plate.AddPlate(StageOf(GubRarity.Common)).FillWidth(Anchor.Top, 260, margin: 26, y: -30);
        var card = root.Add<InfoGubCard>();
        card.m_gubContainer = stage.AddRect("Gub").Size(200, 200);
        stage.AddStars(44, out var stars).At(Anchor.Bottom, 0, -22);
        // The size adapts up to 30, so a long description shrinks to stay within 360 by 140.
        card.m_descriptionText = plate.AddLabel("", TextStyles.Text).Size(360, 140).At(Anchor.Bottom, 0, 96).With(label => (label.AutoSizes, label.MaxFontSize) = (true, 30));
        // The tuple below is evaluated from left to right, so the labels join the row in the order
        // power, attack, defence.
        var figures = plate.AddRow(26).At(Anchor.Bottom, 0, 32);
        (card.m_powerText, card.m_attackText, card.m_defenceText) = (AddFigure(), AddFigure(), AddFigure());
        card.m_visualSettings = root.Add<GubCardVisual>(look => (look.m_plates, look.m_stars) = ([(plate, PlateStyles.Framed), (stage, StageOf)], stars));

        Label AddFigure() => figures.AddLabel("", TextStyles.InkNumber);
    });

    /// <summary>
    /// Has no picture and no size of its own. The CanvasGroup is made first because the container
    /// keeps a reference to it.
    /// </summary>
    public static readonly Template Holder = new("Holder", root =>
    {
        root.Add<UiRect>();
        root.Add<Button>(button => (button.Squashes, button.Glows, button.GreysWhenOff) = (false, false, false));
        var group = root.Add<CanvasGroup>();
        root.Add<CarouselItemContainer>(container => container.m_canvasGroup = group);
    });

    /// <summary>
    /// The gradient runs from the rarity's colour to one that is 55 percent of the way to white: a
    /// channel of 0.2 becomes 0.2 + 0.8 * 0.55 = 0.64. The outline is the same colour drawn towards
    /// the common outline.
    /// </summary>
    private static PlateStyle StageOf(GubRarity rarity) => new()
    {
        Radius = 26,
        Face = new VerticalGradient(Palette.Of(rarity), Color.Lerp(Palette.Of(rarity), Color.White, 0.55f)),
        Outline = Color.Lerp(Palette.Of(rarity), Palette.Outline, 0.55f),
        OutlineWidth = 4,
    };

    /// <summary>Where the Gub stands, under its name.</summary>
    private static void AddStage(GubSelectionCard card, Plate plate, out Plate stage, out List<SceneObject> stars, out UiRect rays)
    {
        card.m_gubText = plate.AddLabel("", TextStyles.InkHeading).At(Anchor.Top, 0, -18).With(label => label.MaxWidth = 360);
        // The Common style is just a start, replaced when the rarity is set. The stage ends at 84
        // + 330 = 414 below the top, which leaves the facts, from 444 on, clear even of the stars
        // that hang over its edge by 22.
        stage = plate.AddPlate(StageOf(GubRarity.Common)).FillWidth(Anchor.Top, StageHeight, margin: 26, y: -84).Named("Stage");
        // Inset by the outline's width of 4, and its mask has the matching radius of 26 - 4 = 22.
        // The mask is needed because the rays, 700 across, are larger than the window of 480 by
        // 322.
        var window = stage.AddRect("Window").Fill(4);
        window.Object.Add<Mask>(mask => mask.Radius = 22);
        rays = window.AddRays(Color.White.WithAlpha(0.55f), 700);
        window.AddGlow(Color.White.WithAlpha(0.5f), 420);
        // A child of the stage and not of the window, so the Gub is drawn over the light and is
        // not cut off by the mask.
        card.m_gubIconContainer = stage.AddRect("Gub").Size(240, 240).Moved(0, -14);
        card.m_cover = card.m_gubIconContainer.Object.Add<CanvasGroup>();
        stage.AddStars(46, out stars).At(Anchor.Bottom, 0, -22);
        card.m_tribeIcon = plate.AddChild<Image>(image => image.KeepAspect = true, "Tribe").Size(78, 78).At(Anchor.TopLeft, 12, -8);
        card.m_upgradeArrow = stage.AddImage("Pictures/Icons/ArrowUp", 92).At(Anchor.TopRight, 8, 12).Named("Upgrade arrow").Object;
        card.m_upgradeArrow.Add<Breathing>();
        card.m_artefactVisualSettings = Resources.Require<ArtefactVisualSettings>("Settings/ArtefactVisualSettings");
    }

    private static void AddFacts(GubSelectionCard card, Plate plate)
    {
        var line = TextStyles.InkNumber with { Size = 36 };
        card.m_levelText = plate.AddLabel("", line).At(Anchor.TopLeft, 36, -444).With(label => label.MaxWidth = 210);
        card.m_levelStrVar = new LocalizationVariable("MRL_STR_VAR_LEVEL");
        card.m_defenceRating = plate.AddLabel("", line).At(Anchor.TopRight, -36, -444);
        card.m_attackRating = plate.AddLabel("", line).At(Anchor.TopRight, -156, -444);
        // This text, the one for the highest level and the shards bar share the same place, so
        // they would overlap if more than one were visible.
        card.m_lockedText = plate.AddLabel("MRL_STR_GUB_CARD_UNLOCK_CONDITION", line).At(Anchor.Top, 0, -500).With(label => label.MaxWidth = 440);
        card.m_maxLevelText = plate.AddLabel("MRL_STR_GUB_CARD_MAX_LEVEL", line).At(Anchor.Top, 0, -500).With(label => label.MaxWidth = 440);
        card.m_shards = plate.AddShardsBar(468, 50).At(Anchor.Top, 0, -498);
        card.m_masteryProgressBar = plate.AddMasteryBar(468, 62).At(Anchor.Top, 0, -556);
        card.m_artefactVisualContainer = plate.AddArtefactSlots(372, marksNew: true).At(Anchor.Bottom, 0, 18);
        // The slots have a button of their own within the plate's, so a press on them leads to the
        // artefacts and not to the info screen.
        card.m_artefactVisualContainer.Object.Add<Button>(button => button.Glows = false).Clicked += card.OnArtefactsContainerPressed;
    }
}
