/*
 * Builds the fruit mode's labels, plates and clips and hands them to the components that drive
 * them. AddBar makes an indicator for each screen edge under one common root, and AddCounter puts
 * a fruit count on a player's status bar. The root, the indicators and the counter start inactive,
 * so they stay hidden until they are activated.
 */
namespace Mirelo.Content;

/// <summary>The fruit mode's part of the battle's display: who has eaten how many, and how many lie beyond the screen.</summary>
internal static class FruitDisplay
{
    private static readonly Clip s_appear = new Clip("Appear").Scale("", Ease.OutBack, (0, 0), (0.3f, 1));
    private static readonly Clip s_disappear = new Clip("Disappear").Scale("", Ease.InBack, (0, 1), (0.2f, 0));

    public static void AddBar(EngineObject parent)
    {
        var root = parent.AddRect("Fruits").Fill();
        // Beside the root and not on it, so that the bar's own object stays active while the root
        // is switched off.
        var bar = parent.AddRect("Fruit Bar").Object.Add<MacedoniaBar>();
        bar.m_root = root.Object;
        bar._leftSideIndicator = AddIndicator(root, Anchor.Left, 1);
        bar._rightSideIndicator = AddIndicator(root, Anchor.Right, -1);
        root.Object.SetActive(false);
    }

    public static MacedoniaPlayerStatusBar AddCounter(PlayerStatusBar bar)
    {
        var text = bar.AddLabel("", TextStyles.Heading with { Size = 44, OutlineWidth = 0.14f }).At(Anchor.Right, -66, 0).Named("Fruits");
        // PlaysOnEnable is off, so showing the counter doesn't pop it by itself; the tween has to
        // be started.
        var pop = text.Object.Add<ScaleTween>(pop => (pop.From, pop.PlaysOnEnable) = (0.4f, false));
        text.Object.SetActive(false);
        return text.Object.Add<MacedoniaPlayerStatusBar>(counter => (counter.m_macedoniaText, counter.m_tweenAnimation, counter.m_slider) = (text, pop, bar.m_slider));
    }

    /// <param name="inwards">1 from the left edge, -1 from the right one.</param>
    private static MacedoniaUISideIndicator AddIndicator(EngineObject parent, Vector2 side, int inwards)
    {
        // Multiplying by inwards mirrors the layout: 24 from the left edge becomes -24 from the
        // right one, so both plates lie inside the screen.
        var plate = parent.AddRect("Side").Size(196, 92).At(side, 24 * inwards, -96).Scaled(1);
        var ground = plate.AddPlate(PlateStyles.Glass with { Radius = 40 }).Fill();
        ground.CatchesPointer = false;
        ground.Object.Add<FaintOverGubs>();
        var arrow = plate.AddImage(inwards > 0 ? "Pictures/Icons/Back" : "Pictures/Icons/Forward", 72).At(side, 8 * inwards, 0).Named("Arrow");
        // Starts and ends at 8 * inwards, where the arrow is placed above, so it doesn't jump. It
        // moves towards the edge until 0.3, is back at 0.7 and rests until 1.2. The direction
        // makes this clip differ per side, while the other two are shared.
        var nudge = new Clip("Idle").Position("Arrow", (0, new(8 * inwards, 0)), (0.3f, new(-6 * inwards, 0)), (0.7f, new(8 * inwards, 0)), (1.2f, new(8 * inwards, 0)));
        return plate.Object.Add<MacedoniaUISideIndicator>(indicator =>
        {
            indicator.m_counterText = plate.AddLabel("", TextStyles.Number).Moved(34 * inwards, 0);
            indicator.m_animation = plate.Object.Add<ClipPlayer>().Add(s_appear, s_disappear, nudge);
            (indicator.m_appearAnimation, indicator.m_disappearAnimation, indicator.m_idleAnimation) = (s_appear, s_disappear, nudge);
            plate.Object.SetActive(false);
        });
    }
}
