/*
 * Builds the panel of players' status bars, with one template for a bar, one for the effect icons
 * beside it, and a hint bubble. Add gives PlayerStatusBarPanel the bar template and the hint; the
 * bar template in turn hands s_effect to each bar. Within a bar, what hangs under "Back" turns
 * faint when the human's Gubs are behind it, while what is added to the bar itself stays clear.
 * Choose the parent of a new element accordingly.
 */
namespace Mirelo.Content;

/// <summary>A player's face, how many Gubs it has, and how far that is from the crown.</summary>
internal static class StatusBars
{
    private const float Width = 440;
    private const float Height = 80;
    private const float SeenThrough = 0.72f;

    private static readonly Clip s_appear = new Clip("Appear").Scale("", Ease.OutBack, (0, 0), (0.25f, 1));
    /// <summary>
    /// OnHidden is called at 0.2 s, just when the scale has reached 0, so the icon is not reported
    /// as hidden while still in sight.
    /// </summary>
    private static readonly Clip s_vanish = new Clip("Vanish").Scale("", Ease.InBack, (0, 1), (0.2f, 0)).Event(0.2f, nameof(PlayerStatusBarEffect.OnHidden));

    /// <summary>
    /// Discs stacked from back to front: an outline 4 wider on each side, the back plate, the
    /// radial clock, and a front plate inset by 7. Of the clock only a ring 7 wide stays visible
    /// around the icon.
    /// </summary>
    private static readonly Template<PlayerStatusBarEffect> s_effect = new("Effect", root =>
    {
        root.Add<UiRect>().Size = new Vector2(64);
        var disc = new PlateStyle { Radius = 32, Face = Color.White };
        root.AddPlate(disc with { Face = Palette.Outline }).Fill(-4);
        var back = root.AddPlate(disc).Fill();
        var clock = root.AddImage("Pictures/Effects/Dot").Fill().With(image => (image.Fill, image.FillFrom) = (ImageFill.Radial, FillFrom.Top));
        var front = root.AddPlate(disc).Fill(7);
        var icon = root.AddImage("Pictures/Icons/Artefact").Fill(8);
        root.Add<PlayerStatusBarEffect>(effect =>
        {
            (effect.m_iconImage, effect.m_radialProgressIcons) = (icon, [clock]);
            (effect.m_backPlateImage, effect.m_frontPlateGradient) = (back, front);
            effect.m_artefactVisualSettings = Resources.Require<ArtefactVisualSettings>("Settings/ArtefactVisualSettings");
            // Vanish is reached only through "finished"; until then the effect stays in Appear, at
            // full size.
            effect.m_animator = root.Add<StateAnimator>(animator =>
                animator.State("Appear", s_appear).State("Vanish", s_vanish).Way("Appear", "Vanish", "finished"));
        });
    });

    private static readonly Template<PlayerStatusBar> s_bar = new("Status Bar", root =>
    {
        root.Add<UiRect>().Place(Anchor.TopLeft, Vector2.Zero, new Vector2(Width, Height));
        root.Add<InOutHUDTransition>();
        root.Add<ScaleTween>();
        root.Add<PlayerStatusBar>(bar =>
        {
            // All but the numbers: they tell who is about to win, however many Gubs are behind them.
            var back = bar.AddRect("Back").Fill();
            back.Object.Add<FaintOverGubs>();
            // The human's Gubs have such a rim too.
            var rim = back.AddPlate(new PlateStyle { Radius = 44, Face = Color.White }).Fill(37, 9, 23, 9).Named("Rim");
            (rim.CatchesPointer, bar.m_ownMark) = (false, rim.Object);
            AddSlider(bar, back);
            // Under "Back", so the goal fades along with the plate, unlike the count below.
            bar.m_goalText = back.AddLabel("", TextStyles.Number with { Size = 34 }).At(Anchor.Right, -66, 0).Named("Goal");
            bar.m_goalText.Color = Color.White.WithAlpha(0.6f);
            back.AddImage("Pictures/Icons/Crown", 62).At(Anchor.Right, 0, 8);
            bar.m_faceContainer = back.AddRect("Face").Size(76, 76).At(Anchor.Left, 8, 0);
            // Added to the bar and not to "Back", which keeps the count readable while the rest is
            // faint.
            bar.m_textMesh = bar.AddLabel("0", TextStyles.Heading with { Size = 44, OutlineWidth = 0.14f }).Size(90, 60).At(Anchor.Left, 84, 0).Named("Count");
            bar.m_statusEffectsContainer = bar.AddRow(6).Named("Effects").At(Anchor.Right, 14, 0).UiRect;
            // With the pivot at its left end the row grows away from the bar to the right, however
            // many effects it holds. It is set after At, so that the placing cannot replace it.
            bar.m_statusEffectsContainer.Pivot = Anchor.Left;
            bar.m_statusEffectPrefab = s_effect;
            bar.m_macedoniaPlayerStatusBar = FruitDisplay.AddCounter(bar);
            (bar.m_thresholdforBlink, bar.m_thresholdForMaxBlinkSpeed) = (0.75f, 0.95f);
            (bar.m_minAnimSpeed, bar.m_maxAnimSpeed) = (4, 11);
        });
    });

    public static PlayerStatusBarPanel Add(EngineObject parent) => parent.AddRect("Status Bars").Size(Width, 3 * Height).Object.Add<PlayerStatusBarPanel>(panel =>
    {
        (panel.m_statusBarPrefab, panel.m_statusBarSpace) = (s_bar, 8);
        panel.m_tooltipStatusBar = AddHint(panel);
    });

    /// <summary>
    /// Puts the groove into "Back" and gives the bar its slider and the images to be coloured.
    /// </summary>
    private static void AddSlider(PlayerStatusBar bar, UiRect back)
    {
        var groove = back.AddPlate(PlateStyles.Groove with { Shadow = Palette.Shadow, ShadowDrop = 5, ShadowBlur = 8 }).Fill(44, 16, 30, 16).Named("Bar");
        groove.CatchesPointer = false;
        // Ledges and Gubs behind it can still be seen.
        groove.Object.Add<CanvasGroup>(group => group.Alpha = SeenThrough);
        // Track keeps the left 44 free, where the face overlaps the groove. Slider changes "Fill"
        // inside it, so a full bar ends at the track's edge.
        var fill = groove.AddRect("Track").Fill(44, 6, 6, 6).AddRect("Fill").Fill();
        var flat = new PlateStyle { Radius = 40, Face = Color.White };
        // Shadow and colour are both children of "Fill" and so get longer and shorter together.
        // The colour is inset by 6 along one edge, where the shadow shows as a darker rim.
        var shadow = fill.AddPlate(flat).Fill().Named("Shadow");
        var face = fill.AddPlate(flat with { Face = "#FFFFFF #E8E0EC", Shine = 0.8f }).Fill(0, 6, 0, 0).Named("Colour");
        shadow.CatchesPointer = face.CatchesPointer = false;
        // Only displays a value: it takes no input, and being off must not turn it grey.
        bar.m_slider = groove.Object.Add<Slider>(slider => (slider.Fill, slider.Interactable, slider.GreysWhenOff) = (fill, false, false));
        (bar.m_mainSliderImg, bar.m_shadowSliderImg) = (face, [shadow]);
    }

    private static Tooltip AddHint(PlayerStatusBarPanel panel)
    {
        var bubble = panel.AddBubble("", Anchor.Top).At(Anchor.TopLeft, 40, 0);
        var hint = bubble.Object.Add<Tooltip>(tooltip =>
        {
            tooltip.m_caption = bubble.Object.Find("Text")!.Get<Label>()!;
            tooltip.m_targetDirection = TooltipTargetDirection.Top;
        });
        // Switching the bubble on does not start the tween by itself; it has to be played.
        bubble.Object.Add<ScaleTween>(pop => pop.PlaysOnEnable = false);
        // Hidden only after the tooltip and the tween are set up, and shown again through the
        // returned Tooltip.
        bubble.Object.SetActive(false);
        return hint;
    }
}
