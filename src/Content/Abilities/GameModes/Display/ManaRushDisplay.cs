/*
 * Builds the multiplier badge on a mana bar and wires it to the FasterGameModeManaBarController
 * that it returns. The badge carries the clip player and the number label; the controller gets
 * both, together with the clips to play and the timings of the bar's own effects. The badge starts
 * inactive.
 */
namespace Mirelo.Content;

/// <summary>At the end of the mana bar: how many times faster mana comes back.</summary>
internal static class ManaRushDisplay
{
    private static readonly Clip s_appear = new Clip("Appear").Scale("", Ease.OutBack, (0, 0), (0.35f, 1)).Rotation("", Ease.OutBack, (0, -25), (0.35f, 0));
    private static readonly Clip s_disappear = new Clip("Disappear").Scale("", Ease.InBack, (0, 1), (0.25f, 0));
    /// <summary>
    /// Comes back to its normal shape, so it can be played again at each change without adding up.
    /// </summary>
    private static readonly Clip s_change = new Clip("Change").Stretch("", (0, Vector2.One), (0.15f, new(0, 1.2f)), (0.3f, Vector2.One));
    /// <summary>
    /// Scale and rotation both end at 0.7 with the values they began with, so the loop has no
    /// visible seam.
    /// </summary>
    private static readonly Clip s_blink = new Clip("Blink", WrapMode.Loop).Scale("", (0, 1), (0.35f, 1.12f), (0.7f, 1)).Rotation("", (0, 0), (0.17f, 3), (0.52f, -3), (0.7f, 0));

    public static FasterGameModeManaBarController Add(ManaBar bar)
    {
        var badge = bar.AddRect("Multiplier").Size(150, 150).At(Anchor.Right, 290, 44).Scaled(1);
        // Takes the badge out of the bar's automatic layout, which would otherwise arrange it in
        // line and undo the position set above.
        badge.Object.Add<LayoutItem>().Ignored = true;
        badge.AddGlow(Candy.Gold.Light.WithAlpha(0.9f), 270);
        badge.AddImage("Pictures/Modes/Faster", 138);
        var text = badge.AddRow(2).Moved(20, -36);
        text.AddLabel("x", TextStyles.Heading with { Size = 56, Face = Candy.Gold.Face, OutlineWidth = 0.14f });
        // Apart from the "x", so that a new multiplier replaces this text alone.
        var number = text.AddLabel("", TextStyles.Title with { Size = 80, Face = Candy.Gold.Face, OutlineWidth = 0.14f }).Named("Number");
        var player = badge.Object.Add<ClipPlayer>().Add(s_appear, s_disappear, s_change, s_blink);
        badge.Object.SetActive(false);
        // The controller sits on the bar, not on the badge, so switching the badge off doesn't
        // switch off what has to bring it back.
        return bar.Object.Add<FasterGameModeManaBarController>(display =>
        {
            (display.m_multiplierText, display.m_multiplierAnimation) = (number, player);
            (display.m_multiplierAppearAnimationClip, display.m_multiplierDisappearAnimationClip) = (s_appear, s_disappear);
            (display.m_multiplierChangeAnimationClip, display.m_multiplierBlinkAnimationClip) = (s_change, s_blink);
            (display.m_secondsNextNodeGlows, display.m_secondsNodeGlowing) = (0.04f, 0.12f);
            (display.m_scaleFactorAppearingManaBar, display.m_secondsScaleAppearingManaBar) = (1.12f, 0.3f);
        });
    }
}
