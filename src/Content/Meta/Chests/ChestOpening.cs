/*
 * Builds the scene in which a chest is opened, wholly in code. SetUp makes one canvas, puts a
 * GachaOpeningScene on it and, in the callback that receives this component, lets each helper add
 * its part and store the finished objects in the m_ fields. The helpers play nothing through the
 * scene themselves: they hand over clips, texts and buttons, and the buttons call back into the
 * opening. ChestBurst is the piece that a clip calls to throw the sparks.
 */
namespace Mirelo.Content;

/// <summary>Where chests burst open: the chest first, then each thing large, at the end all of them in a row.</summary>
internal static class ChestOpening
{
    /// <summary>
    /// Shared by the closed chest and the sparks, so that the sparks come from where the chest
    /// stood. Both are placed from the middle of the canvas.
    /// </summary>
    private static readonly Vector2 s_chestPlace = new(0, -70);

    [SceneSetup("GachaScene")]
    public static void SetUp(Scene scene)
    {
        var canvas = scene.Add("Chest canvas").Add<Canvas>(canvas => canvas.Order = CanvasOrder.ChestScene);
        AddGround(canvas);
        canvas.Object.Add<GachaOpeningScene>(opening =>
        {
            // The path is the one named in the Asset attribute of ChestLooks.Make; the two must
            // stay the same.
            opening.m_visualSettings = Resources.Require<GachaItemVisualSettings>("Settings/GachaSettings");
            AddChest(opening, canvas);
            AddOpenChest(opening, canvas);
            ChestItems.Add(opening, canvas);
            ChestRow.Add(opening, canvas);
            // The order counts here. The area fills the whole canvas and has to lie over the
            // chest, the items and the row, but the contest result and the claim button come after
            // it, or it would take the taps meant for their buttons.
            opening.m_continueButton = AddContinue(canvas, opening);
            ContestResult.Add(opening, canvas);
            opening.m_continueHint = canvas.AddLabel("MRL_STR_CONTINUE", TextStyles.Heading).At(Anchor.BottomRight, -60, 44).Named("Continue hint").Object;
            opening.m_continueHint.Add<Breathing>();
            opening.m_coinsNote = canvas.AddLabel("", TextStyles.Heading).Moved(0, -270).With(label => label.MaxWidth = 1500).Named("Coins note");
            opening.m_coinsNote.Object.Add<ScaleTween>();
            AddClaim(opening, canvas);
        });
    }

    private static void AddGround(Canvas canvas)
    {
        var ground = canvas.AddColor(Color.FromHex("#1B0F33")).Fill().Named("Ground");
        ground.Object.PlayAtOnce(ChestClips.GroundAppears);
        canvas.AddGlow(Candy.Grape.Full.WithAlpha(0.45f), 1900).Moved(0, 40);
    }

    /// <summary>Over all things: a tap anywhere leads on.</summary>
    private static Button AddContinue(Canvas canvas, GachaOpeningScene opening)
    {
        // Alpha 0 leaves nothing to be seen, yet the area is still there to be tapped.
        var area = canvas.AddColor(Color.White.WithAlpha(0)).Fill().Named("Continue");
        var button = area.Object.Add<Button>(button => (button.Squashes, button.Glows, button.Sound) = (false, false, ""));
        button.Clicked += opening.OnContinue;
        // Off the screen: only for the back key.
        var back = canvas.AddRect("Back").Size(1, 1).At(Anchor.TopLeft, -50, 50).Object;
        // The back key ends in OnCloseTapped, whereas a tap on the area goes to OnContinue.
        back.Add<Button>().Clicked += opening.OnCloseTapped;
        back.Add<BackButton>(key => key.m_removeOnPress = false);
        return button;
    }

    private static void AddChest(GachaOpeningScene opening, Canvas canvas)
    {
        var group = canvas.AddRect("Chest").Size(600, 600).Moved(s_chestPlace.X, s_chestPlace.Y);
        group.AddRays(Candy.Gold.Light.WithAlpha(0.5f), 1150).Named("Light");
        group.AddImage("Pictures/Effects/Glow").Size(620, 130).Moved(0, -225).Named("Shadow").Color = Color.Black.WithAlpha(0.6f);
        opening.m_chestImage = group.AddChild<Image>(image => image.KeepAspect = true, "Picture").Size(480, 480);
        // With the pivot on the bottom edge, the picture is stretched and turned from the chest's
        // foot and not from its middle.
        opening.m_chestImage.UiRect.SetPivot(Anchor.Bottom);
        group.AddLabel("MRL_STR_BP_CHEST_CLICK", TextStyles.Heading).Moved(0, -345).Named("Hint");
        group.Object.Add<SoundCue>();
        group.Object.Add<ChestAnimationDelegate>(reports => reports.m_scene = opening);
        opening.m_chestVisual = group.Object;
        opening.m_chestAnimation = group.Object.Add<ClipPlayer>().Add(ChestClips.ChestAppearance);
    }

    private static void AddOpenChest(GachaOpeningScene opening, Canvas canvas)
    {
        var group = canvas.AddRect("Open chest").Fill();
        var chest = group.AddRect("Chest").Size(270, 270).Moved(0, ChestClips.OpenChestHeight);
        opening.m_openChestImage = chest.AddChild<Image>(image => image.KeepAspect = true, "Picture").Fill();
        opening.m_itemCounter = AddCounter(chest);
        // Sparks start from the centre of their rectangle, so moving it by s_chestPlace sets where
        // they come from; the size of 3000 does not.
        var sparks = group.AddChild<Sparks>().Size(3000, 3000).Moved(s_chestPlace.X, s_chestPlace.Y);
        var flash = group.AddColor(Color.White).Fill().Named("Flash");
        // The flash is as large as the canvas and there only to be seen. If it caught the pointer,
        // it could take taps meant for what lies beneath.
        flash.CatchesPointer = false;
        group.Object.Add<SoundCue>();
        // Stands on the same object as the ClipPlayer, whose clip calls ThrowSparks. The sparks
        // are set here because ThrowSparks does not check for null.
        group.Object.Add<ChestBurst>(burst => burst.Sparks = sparks);
        opening.m_openChest = group.Object.Add<ClipPlayer>().Add(ChestClips.Burst, ChestClips.OpenChestLeaves);
    }

    private static GachaOpeningItemCounter AddCounter(UiRect chest)
    {
        // The radius of 48 is half the side of 96, which makes the badge round; change the two
        // together.
        var plate = chest.AddPlate(PlateStyles.Badge with { Face = Candy.Sky.Face, LipColor = Candy.Sky.Lip, Radius = 48 }).Size(96, 96).At(Anchor.Right, 50, -50).Named("Counter");
        return plate.Object.Add<GachaOpeningItemCounter>(counter =>
        {
            counter.m_itemCounterText = plate.AddLabel("", TextStyles.Heading with { Size = 54 });
            counter.m_animation = plate.Object.Add<ClipPlayer>().Add(ChestClips.CounterChange);
        });
    }

    private static void AddClaim(GachaOpeningScene opening, Canvas canvas)
    {
        opening.m_claimButton = canvas.AddButton(ButtonStyles.Green with { Size = new Vector2(400, 128) }, "MRL_STR_CLAIM", opening.OnClaimPressed)
            .At(Anchor.Bottom, 0, 64).Named("Claim");
        opening.m_claimButton.Object.Add<ScaleTween>();
        opening.m_claimButton.Object.Add<ClipPlayer>().Add(UiClips.ButtonPress);
        // The same clip that the button's ClipPlayer was given above; keep the two alike, so that
        // the scene asks for a clip the player has.
        opening.m_claimClip = UiClips.ButtonPress;
    }
}

/// <summary>What flies out of a chest when its lid bursts open; called by the clip.</summary>
internal sealed class ChestBurst : Component
{
    public Sparks Sparks { get; set; } = null!;

    /// <summary>
    /// Throw deals the kinds out in turn. With 46 pieces and five kinds, the coins get 10 and the
    /// others 9 each; confetti is listed twice, once in each colour, and so comes to 18.
    /// </summary>
    public void ThrowSparks() => Sparks.Throw(
        46, ("Pictures/Icons/Coins", Color.White), ("Pictures/Effects/Star", Candy.Gold.Light), ("Pictures/Effects/Confetti", Candy.Pink.Full), ("Pictures/Effects/Spark", Color.White),
        ("Pictures/Effects/Confetti", Candy.Sky.Full));
}
