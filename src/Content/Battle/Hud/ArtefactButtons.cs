/*
 * Builds the template of the artefact button and links its parts to ArtefactButton. Two animations
 * run on separate levels: the state animator on the root moves Card and Aura, while the clip
 * player on the Face inside Card plays the burst when the charge is full. Clips find their targets
 * by object name, so the names given here and the paths in the clips must change together.
 */
namespace Mirelo.Content;

/// <summary>The button of the human's active artefact: round, among the square spells. Violet rises like the hand of a clock around its dim picture, as gold does at a spell.</summary>
internal static class ArtefactButtons
{
    private const float Width = SpellCards.Width + 8;
    private const float Height = SpellCards.Height + 8;

    /// <summary>
    /// Puts back what the other states may have left changed: the card's scale and place, and the
    /// aura's opacity.
    /// </summary>
    private static readonly Clip s_resting = new Clip("Resting").Scale("Card", (0, 1)).Position("Card", (0, Vector2.Zero)).Alpha("Aura", (0, 0));

    /// <summary>
    /// Played on the Face, so the empty path means the face itself and Shine is its child. It
    /// squashes and stretches there without disturbing the Card, which the button's states may be
    /// moving at the same time.
    /// </summary>
    private static readonly Clip s_ready = new Clip("Ready")
        .Stretch("", (0, Vector2.One), (0.08f, new(1.12f, 0.86f)), (0.2f, new(0.94f, 1.2f)), (0.32f, new(1.05f, 0.96f)), (0.42f, Vector2.One))
        .Alpha("Shine", (0, 0), (0.1f, 0.9f), (0.45f, 0));

    /// <summary>
    /// The opacity ends at 0, so the ring has vanished by the time it is widest.
    /// </summary>
    private static readonly Clip s_flash = new Clip("Flash").Scale("", Ease.OutCubic, (0, 0.8f), (0.3f, 1.5f)).Alpha("", (0, 0.9f), (0.3f, 0));

    public static readonly Template<ArtefactButton> Template = new("Artefact", root =>
    {
        root.Add<UiRect>().Size = new Vector2(Width, Height);
        root.Add<ScaleTween>();
        root.Add<SoundCue>();
        root.Add<ArtefactButton>(button =>
        {
            var aura = button.AddImage("Pictures/Effects/Glow").Size(Width * 2, Height * 2).Named("Aura");
            aura.Color = Candy.Grape.Light.WithAlpha(0);
            button.m_castVisualEffect = AddFlash(button);
            var card = button.AddRect("Card").Fill().AddRect("Face").Fill();
            card.AddImage("Pictures/Hud/ArtefactEmpty").Fill().Named("Socket");
            // Lies over the empty socket with the same size and is uncovered like a clock hand
            // from the top, so the part not yet charged shows the socket.
            button.m_timeMask = card.AddImage("Pictures/Hud/ArtefactReady").Fill().Named("Charge");
            (button.m_timeMask.Fill, button.m_timeMask.FillFrom) = (ImageFill.Radial, FillFrom.Top);
            button.m_backgroundArtefactIcon = AddIcon(card, "Back", Color.FromHex("#8C7FB0"));
            // Same size and place as the dim icon, so the two match exactly. It starts transparent
            // and is handed to ArtefactCharge together with the clock.
            button.m_frontArtefactIcon = AddIcon(card, "Front", Color.White.WithAlpha(0));
            card.AddImage("Pictures/Effects/Glow").Fill(-30).Named("Shine").Color = Color.White.WithAlpha(0);
            card.Object.Add<ClipPlayer>();
            card.Object.Add<ArtefactCharge>(charge => (charge.Clock, charge.Icon, charge.Ready) = (button.m_timeMask, button.m_frontArtefactIcon, s_ready));
            var uses = card.AddImage("Pictures/Hud/ArtefactReady", 62).At(Anchor.TopRight, 10, 14).Named("Uses");
            button.m_usesText = uses.AddLabel("0", TextStyles.Number with { Size = 38, OutlineWidth = 0.13f }).Moved(0, 2).Named("Count");
            // The whole badge, not just the number, so that hiding it takes the count along.
            button.m_usesLeftContainer = uses.Object;
            button.m_frozenEffect = SpellCards.AddIce(card);
            button.m_tutorialTooltip = AddHint(button);
            button.m_visualSettings = Resources.Require<ArtefactVisualSettings>("Settings/ArtefactVisualSettings");
            // A null start means from any state. A press goes from any state to Held while
            // Selected is set, to Released once it is cleared, and then to Resting, which needs no
            // condition. Denied goes back to Resting in the same way.
            button.m_animator = root.Add<StateAnimator>(animator => animator
                .State("Resting", s_resting).State("Held", SpellCards.Held).State("Released", SpellCards.Released).State("Denied", SpellCards.Denied)
                .Way(null, "Held", "Selected").Way("Held", "Released", "Selected", false).Way(null, "Denied", "Unavailable")
                .Way("Released", "Resting").Way("Denied", "Resting"));
        });
    });

    private static Image AddIcon(EngineObject card, string name, Color color) =>
        card.AddChild<Image>(icon => (icon.Color, icon.KeepAspect) = (color, true), name).Size(108, 108).Moved(0, 6);

    private static ArtefactButtonCastVisualEffect AddFlash(EngineObject button)
    {
        var ring = button.AddImage("Pictures/Effects/Wave").Size(Width * 1.3f, Width * 1.3f).Named("Flash");
        ring.Color = Candy.Grape.Light;
        return ring.Object.Add<ArtefactButtonCastVisualEffect>(flash =>
            (flash.m_animationComponent, flash.m_animationClip) = (ring.Object.Add<ClipPlayer>(), s_flash));
    }

    private static Tooltip AddHint(EngineObject button)
    {
        var bubble = button.AddBubble("", Anchor.Bottom).At(Anchor.Top);
        // Long words grow upwards, away from the button.
        bubble.UiRect.Pivot = Anchor.Bottom;
        // With the pivot at the bottom, the lower edge stays 40 above the button's top however
        // tall the text gets.
        bubble.Moved(0, 40);
        bubble.Object.Add<ScaleTween>();
        bubble.Object.SetActive(false);
        // Relies on the bubble having a child called Text with a Label. The exclamation marks only
        // quiet the compiler; without that child this throws while the button is built.
        return bubble.Object.Add<Tooltip>(hint => hint.m_caption = bubble.Object.Find("Text")!.Get<Label>()!);
    }
}
