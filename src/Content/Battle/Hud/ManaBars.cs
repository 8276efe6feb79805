/*
 * Builds the mana bar: a row that holds a container for the pearls, with plate, aura, passing
 * light and drop placed around it. Add creates these parts and hands them to ManaBar together with
 * s_node, the template of a single pearl. Whatever is added straight to the row but is not part of
 * its layout has to go through Apart, or the row would line it up beside the pearls. The aura and
 * the drop's pulse follow the animator's "Glow" value.
 */
namespace Mirelo.Content;

/// <summary>Pearls that fill up one after another.</summary>
internal static class ManaBars
{
    private const float NodeSize = 54;

    private static readonly Color s_part = Color.FromHex("#9A93C8");

    /// <summary>
    /// The pearl starts at 1.45 times its size and settles at 1, while the glow behind it fades out
    /// a little more slowly.
    /// </summary>
    private static readonly Clip s_full = new Clip("Full")
        .Scale("Pearl", Ease.OutCubic, (0, 1.45f), (0.3f, 1))
        .Alpha("Glow", (0, 1), (0.45f, 0));

    private static readonly Clip s_glow = new Clip("Glow", WrapMode.PingPong)
        .Active("Glow", (0, true))
        .Alpha("Glow", (0, 0.2f), (0.4f, 1));

    private static readonly Clip s_plain = new Clip("Plain").Alpha("Aura", (0, 0));
    private static readonly Clip s_fed = new Clip("Fed", WrapMode.PingPong).Alpha("Aura", (0, 0.35f), (0.5f, 1)).Scale("Drop", (0, 1), (0.5f, 1.12f));

    private static readonly Template<ManaBarNode> s_node = new("Mana", root =>
    {
        root.Add<UiRect>().Size = new Vector2(NodeSize);
        var glow = root.AddImage("Pictures/Effects/Glow").Size(NodeSize * 2.4f, NodeSize * 2.4f).Named("Glow");
        // Invisible until a clip raises its alpha; at 2.4 times the node's size it reaches out
        // beyond the pearl.
        glow.Color = Candy.Sky.Light.WithAlpha(0);
        root.AddImage("Pictures/Hud/ManaSlot").Fill();
        // Fills from the bottom and starts empty, so only the slot behind it shows at first.
        var pearl = root.AddImage("Pictures/Hud/ManaFill").Fill().Named("Pearl");
        (pearl.Fill, pearl.FillFrom, pearl.FillAmount) = (ImageFill.Linear, FillFrom.Bottom, 0);
        root.Add<ManaBarNode>(node =>
        {
            (node.m_fillBar, node.m_partColor, node.m_glow) = (pearl, s_part, glow.Object);
            (node.m_fullClip, node.m_nodeGlowAnimationClip) = (s_full, s_glow);
            node.m_nodeAnimation = root.Add<ClipPlayer>().Add(s_full, s_glow);
        });
    });

    /// <summary>As long as its row of pearls.</summary>
    public static ManaBar Add(EngineObject parent) => parent.AddRow().Named("Mana Bar").Object.Add<ManaBar>(bar =>
    {
        bar.Object.Add<ScaleTween>();
        // The wide left side leaves room for the drop, which lies outside the layout. With pearls
        // of 54 and 11 above and below, the bar is 76 high, so the plate's radius of 38 makes its
        // ends half circles.
        bar.Get<RowLayout>()!.Padding = new Border(96, 11, 18, 11);
        AddAura(bar);
        bar.AddPlate(PlateStyles.Glass with { Radius = 38 }).Fill().Named("Ground").With(ground => ground.CatchesPointer = false).Apart();
        bar.m_manaBarNodesContainer = bar.AddRow(2).Named("Nodes").UiRect;
        bar.m_manaBarNodePrefab = s_node;
        AddBlink(bar);
        var drop = bar.AddImage("Pictures/Icons/Mana", 112).At(Anchor.Left, -14, 10).Scaled(1).Named("Drop").Apart();
        bar.m_manaText = drop.AddLabel("0", TextStyles.Heading with { OutlineWidth = 0.13f }).Moved(0, -10).Named("Points");
        // "Glow" switched on leads from Plain to Fed, switched off it leads back. Fed swings to
        // and fro until then.
        bar.m_animator = bar.Object.Add<StateAnimator>(animator => animator
            .State("Plain", s_plain).State("Fed", s_fed).Way("Plain", "Fed", "Glow").Way("Fed", "Plain", "Glow", false));
        bar.m_fasterGameModeManaBarController = ManaRushDisplay.Add(bar);
        bar.m_shakeDelay = 4;
        bar.Object.Add<ShakeHUDTransition>(shake => shake.m_offset = 8);
    });

    private static void AddAura(ManaBar bar)
    {
        // Starts transparent and lets the pointer through; the Fed clip is what makes it visible.
        var aura = bar.AddPlate(new PlateStyle { Radius = 44, Face = Candy.Sky.Light, Shadow = Candy.Sky.Light, ShadowBlur = 26 }).Fill(-5).Named("Aura").Apart();
        (aura.CatchesPointer, aura.Color) = (false, Color.White.WithAlpha(0));
    }

    private static void AddBlink(ManaBar bar)
    {
        // The mask cuts off the light outside the bar. The light can therefore travel from 90
        // before the left edge to 400 past the right one and seem to enter and leave.
        var window = bar.AddRect("Blink").Fill(96, 6, 20, 6).Apart();
        window.Object.Add<Mask>(mask => mask.Radius = 30);
        // Empty rectangles that only mark where the light's way begins and ends.
        var (start, end) = (window.AddRect("Start").Size(0, 0).At(Anchor.Left, -90, 0), window.AddRect("End").Size(0, 0).At(Anchor.Right, 400, 0));
        var light = window.AddImage("Pictures/Effects/Glow").Size(150, 150).Named("Light");
        light.Color = Color.White.WithAlpha(0.8f);
        light.Object.Add<ManabarBlink>(blink => (blink.startPosition, blink.endPosition, blink.moveTime) = (start.Object, end.Object, 2));
        // Switched off last, when the light already has its two ends; ManaBar gets the whole
        // window to switch on.
        window.Object.SetActive(false);
        bar.manaBlink = window.Object;
    }

    /// <summary>Keeps its own place beside the row.</summary>
    private static T Apart<T>(this T element) where T : Component
    {
        element.Object.Add<LayoutItem>().Ignored = true;
        return element;
    }
}
