/*
 * Builds the carousel of the linear map from templates. AddWorlds makes a scroll view and gives
 * the carousel a holder and a card for its items; the card in turn carries the templates for the
 * dots and the reward markers along its trophy bar. The clips find their targets by child names
 * such as "World", "Gift" and "Check", so those names must match between clips and templates. The
 * caller still has to call Setup on the carousel that is returned.
 */
namespace Mirelo.Content;

/// <summary>The linear map: its worlds side by side, each with its stretch of the trophy road.</summary>
public static class WorldCards
{
    /// <summary>
    /// Centred on a card 780 wide, this leaves 80 free on either side.
    /// </summary>
    private const float BarWidth = 620;

    private static readonly Vector2 s_size = new(780, 720);

    /// <summary>
    /// The picture grows from 0.3 to full size while it turns upright from -40 degrees. The sound
    /// is called by name, which needs the SoundCue on the card.
    /// </summary>
    private static readonly Clip s_introduces = new Clip("Introduces")
        .Scale("World", Ease.OutBack, (0, 0.3f), (0.6f, 1))
        .Rotation("World", Ease.OutBack, (0, -40), (0.6f, 0))
        .Event(0, nameof(SoundCue.PlaySound), "Ui/LevelUp");

    /// <summary>
    /// A round of 1.6 seconds that ends at the scale it began with, so the loop has no jump. The
    /// single keys at 0 set the fade and the check outright, whatever another clip has left there.
    /// </summary>
    private static readonly Clip s_waits = new Clip("Waits", WrapMode.Loop)
        .Scale("Gift", (0, 1), (0.8f, 1.08f), (1.6f, 1))
        .Alpha("Gift", (0, 1))
        .Scale("Check", (0, 0));

    /// <summary>
    /// The check stays at 0 until the gift has settled at 0.6, then pops up while the gift fades.
    /// The last values are those of the clip for a paid reward, so passing on to it shows no jump.
    /// </summary>
    private static readonly Clip s_isPaid = new Clip("Is paid")
        .Scale("Gift", Ease.OutBack, (0, 1), (0.25f, 1.7f), (0.6f, 1))
        .Alpha("Gift", (0, 1), (0.6f, 1), (0.9f, 0.55f))
        .Scale("Check", Ease.OutBack, (0, 0), (0.6f, 0), (0.9f, 1));

    /// <summary>
    /// All keys are at 0, so the clip has no length and sets the final look at once.
    /// </summary>
    private static readonly Clip s_wasPaid = new Clip("Was paid")
        .Scale("Gift", (0, 1))
        .Alpha("Gift", (0, 0.55f))
        .Scale("Check", (0, 1));

    private static readonly Template s_holder = new("Holder", root =>
    {
        root.Add<UiRect>();
        root.Add<Button>(button => (button.Squashes, button.GreysWhenOff) = (false, false));
        var group = root.Add<CanvasGroup>();
        root.Add<CarouselItemContainer>(container => container.m_canvasGroup = group);
    });

    private static readonly Template<StageSelectionChunk> s_segment = new("Segment", root =>
    {
        root.Add<UiRect>().Size = new Vector2(26, 26);
        var body = root.AddImage("Pictures/Map/Dot").Fill();
        root.Add<StageSelectionChunk>(chunk => chunk.m_body = body);
    });

    private static readonly Template<StageRewardMilestone> s_marker = new("Marker", root =>
    {
        root.Add<UiRect>().Size = new Vector2(90, 90);
        root.UiRect!.AnchoredPosition = new Vector2(0, 70);
        // The name is the path in the three reward clips, and the check below is found the same
        // way.
        var gift = root.AddRect("Gift").Fill();
        gift.Object.Add<CanvasGroup>();
        var picture = gift.AddChild<Image>(image => image.KeepAspect = true, "Picture").Fill();
        root.AddImage("Pictures/Icons/Check", 54).At(Anchor.BottomRight, 8, -4).Named("Check");
        // The last one hangs over the card's edge, which must not shine through its words.
        var tooltip = root.AddPlate(PlateStyles.Glass with { Face = Color.FromHex("#2A1540") }).Size(280, 50).Moved(0, 76).Named("Tooltip");
        root.Add<ClipPlayer>();
        root.Add<StageRewardMilestone>(marker =>
        {
            (marker.m_currencySprite, marker.m_tooltip) = (picture, tooltip.Object);
            marker.m_tooltipText = tooltip.AddLabel("", TextStyles.Caption).With(label => label.MaxWidth = 260);
            // A waiting reward can go through the claiming animation or straight to claimed, as
            // for one that was paid earlier. A claimed one can play the claiming again, but no way
            // leads back to waiting.
            marker.m_animator = root.Add<StateAnimator>()
                .State("Waiting", s_waits).State("Claiming", s_isPaid).State("Claimed", s_wasPaid)
                .Way("Waiting", "Claiming", "claiming").Way("Waiting", "Claimed", "claimed").Way("Claiming", "Claimed", "claimed")
                .Way("Claimed", "Claiming", "claiming");
        });
    });

    private static readonly Template s_card = new("World", root =>
    {
        root.Add<UiRect>().Stretch();
        var plate = root.AddPlate(PlateStyles.Popup).Fill().Named("Plate");
        // The plate fills the whole card, so it would otherwise take the pointer from whatever
        // lies beneath it.
        plate.CatchesPointer = false;
        var title = plate.AddTitleRibbon("", Candy.Sky, 600, 110).At(Anchor.Top, 0, 50);
        plate.AddRays(Candy.Gold.Light.WithAlpha(0.5f), 560).Moved(0, 84);
        // Turned and scaled by the introducing clip under this name, and given to the card as its
        // back plate.
        var back = root.AddRect("World").Size(350, 350).Moved(0, 96);
        var bar = plate.AddBar(Candy.Gold, BarWidth, 48).At(Anchor.Bottom, 0, 92);
        var trophies = plate.AddLabel("", TextStyles.InkNumber with { Size = 42 }).At(Anchor.Bottom, 0, 28);
        // Receives the PlaySound event of the introducing clip; events reach only components on
        // the player's own object.
        root.Add<SoundCue>();
        root.Add<StageSelectionCard>(card =>
        {
            (card.m_progressBar, card.m_progressText) = (bar, trophies);
            (card.m_stageTitleText, card.m_backPlate) = (title.GetInChildren<Label>()!, back.Object);
            // Without size and at the left end of the bar, so that positions inside count from
            // where the bar begins.
            card.m_rewardsContainer = bar.AddRect("Milestones").Size(0, 0).At(Anchor.Left).Object;
            card.m_animation = root.Add<ClipPlayer>().Add(s_introduces);
            card.m_disabledEffect = root.Add<DisabledEffect>(effect => (effect.m_coloringColor, effect.m_coloringStrength) = (Color.FromHex("#8F86A6"), 0.75f));
            (card.m_progressMilestoneTemplate, card.m_stageRewardTemplate) = (s_segment, s_marker);
        });
    });

    /// <summary>Still to be set up with the number of worlds.</summary>
    public static Carousel AddWorlds(this EngineObject parent)
    {
        // The view is 240 higher than a card, 120 above and 120 below, which leaves room for the
        // ribbon that stands out over the top edge.
        var view = parent.AddScrollView(vertical: false, horizontal: true).FillWidth(Anchor.Center, s_size.Y + 240);
        view.Limit = ScrollLimit.None;
        // The pivot set below is on the left, so a change of width moves only the right edge.
        var content = view.AddRect("Content").Size(100, s_size.Y);
        (content.Pivot, view.Content) = (Anchor.Left, content);
        // Cards that are not selected are shown at 0.7, so 780 by 720 becomes 546 by 504.
        var carousel = view.Object.Add<Carousel>(made =>
        {
            (made.m_content, made.m_viewport, made.m_originItemSize, made.m_padding) = (content, view.UiRect, s_size, 10);
            (made.m_baseItemScale, made.m_selectedItemScale) = (0.7f, 1);
            (made.m_itemHolder, made.m_itemTemplate) = (s_holder, s_card);
        });
        view.Object.Add<LinearMapMigrationController>(migration => migration.m_carousel = carousel);
        return carousel;
    }
}
