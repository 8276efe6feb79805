/*
 * Builds the battle point chest button: a plate with the chest, a progress bar, a badge and a
 * tooltip, stored in the fields of BattlePointChestButton. Two state machines move it. The
 * condition Claim switches the chest between resting and hopping, and Show opens and closes the
 * tooltip.
 */
namespace Mirelo.Content;

internal static class BattlePointChests
{
    /// <summary>
    /// Sets place and turn back to zero, so a chest that stops in the middle of a hop does not stay
    /// crooked.
    /// </summary>
    private static readonly Clip s_waits = new Clip("Waits").Position("", (0, Vector2.Zero)).Rotation("", (0, 0));

    /// <summary>
    /// Rests for 0.9 seconds, hops 22 high, bounces 8 high and is back at zero by 1.4, so the loop
    /// closes without a jump.
    /// </summary>
    private static readonly Clip s_hops = new Clip("Hops", WrapMode.Loop)
        .Position("", (0, Vector2.Zero), (0.9f, Vector2.Zero), (1.05f, new(0, 22)), (1.2f, Vector2.Zero), (1.3f, new(0, 8)), (1.4f, Vector2.Zero))
        .Rotation("", (0.9f, 0), (1, -7), (1.1f, 7), (1.2f, 0));

    private static readonly Clip s_hidden = new Clip("Hidden").Scale("", Ease.InBack, (0, 1), (0.15f, 0));
    private static readonly Clip s_shown = new Clip("Shown").Scale("", Ease.OutBack, (0, 0), (0.25f, 1));

    /// <summary>The next chest for battle points with the way to it.</summary>
    public static BattlePointChestButton AddBattlePointChest(this EngineObject parent)
    {
        var plate = parent.AddPlate(PlateStyles.Glass).Size(330, 128).Named("Battle point chest");
        return plate.Object.Add<BattlePointChestButton>(chest =>
        {
            chest.m_button = plate.Object.Add<Button>();
            var full = plate.AddGlow(Candy.Gold.Light, 230).At(Anchor.Left, -40, 0);
            chest.m_fullBarFeedback = full.Object;
            // The stand holds the chest's place on the plate. The clips move the icon around zero,
            // so an offset on the icon itself would be overwritten.
            var stand = plate.AddRect("Stand").Size(120, 120).At(Anchor.Left, 8, 6);
            chest.m_chestIcon = stand.AddChild<Image>(image => image.KeepAspect = true, "Chest").Fill();
            chest.m_chestAnimator = chest.m_chestIcon.Object.Add<StateAnimator>()
                .State("Waits", s_waits).State("Hops", s_hops).Way("Waits", "Hops", "Claim").Way("Hops", "Waits", "Claim", false);
            chest.m_stateText = plate.AddLabel("", TextStyles.Caption).At(Anchor.TopRight, -16, -14).With(label => label.MaxWidth = 180);
            chest.m_progress = plate.AddBar(Candy.Gold, 186, 48).At(Anchor.BottomRight, -14, 18);
            chest.m_valueText = chest.m_progress.GetInChildren<Label>()!.Moved(16, 0).With(label => label.MaxWidth = 138);
            chest.m_progress.AddImage("Pictures/Icons/BattlePoints", 52).At(Anchor.Left, -18, 0);
            var badge = plate.AddBadge("!").At(Anchor.TopLeft, -12, 12);
            chest.m_attentionMark = plate.Object.Add<AttentionMark>(mark => mark.m_container = badge.Object);

            var bubble = plate.AddBubble("MRL_STR_TOOLTIP_BP_CHEST", Anchor.Left, 640).At(Anchor.Right, 670, 0);
            // The state Hidden has no clip that could shrink the bubble, so it has to start at
            // scale zero.
            bubble.Object.LocalScale = Vector2.Zero;
            chest.m_tooltipAnimator = bubble.Object.Add<StateAnimator>()
                .State("Hidden").State("Shown", s_shown).State("Hides", s_hidden).Way("Hidden", "Shown", "Show").Way("Shown", "Hides", "Show", false).Way("Hides", "Hidden");
            // Moves nothing. The clip carries a length of 11 and no more.
            chest.m_tooltipAnimation = new Clip("Tooltip").Lasts(11);
        });
    }
}
