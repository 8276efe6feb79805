/*
 * Builds three templates in code: the sleeping guard, a single stone, and the bridge with its
 * trophies sign. The bridge is given the stone's template with an interval and an offset radius,
 * so placing the stones is left to HexMapBridge. Template has to set m_visualsContainer before it
 * calls AddSign, which builds the sign in there and adds its button to m_allButtons, next to the
 * button of the area. States are shown by clips with absolute keys, so their values must match the
 * sizes and places set while building.
 */
namespace Mirelo.Content;

/// <summary>Stepping stones over the water, and who guards them.</summary>
internal static class MapBridge
{
    private const string GuardId = "Guard";

    public static readonly Template<HexMapBridgeMonster> Guard = new(GuardId, root =>
    {
        root.Add<UiRect>().Size = Vector2.One;
        var monster = root.Add<HexMapBridgeMonster>();
        monster.monsterId = GuardId;
        monster.m_animation = root.Add<ClipPlayer>();
        root.Add<SoundCue>();
        // Outside, a unit is one of the world.
        var figure = root.AddRect("Figure").Size(120, 120).With(rect => rect.Object.LocalScale = new Vector2(0.01f));
        monster.m_mapTouch = figure.Object.Add<MapTouch>();
        monster.button = figure.Object.Add<Button>(button => (button.GreysWhenOff, button.Sound) = (false, "Back"));
        figure.AddImage("Pictures/Effects/Glow", 60).Size(150, 44).Named("Shadow").Moved(0, -52).With(shadow => shadow.Color = Color.FromHex("#2A0F3060"));
        figure.AddRect("Body").Size(120, 118).SetPivot(Anchor.Bottom).AddImage("Pictures/Map/Guard", 118);
        figure.AddLabel("z", TextStyles.Number).Named("Snore");

        // A scale key replaces the figure's own scale, so it has to repeat the 0.01; with 1 the
        // guard would be a hundred times as big. The clip also puts back what the other two
        // change: figure, body and snore.
        monster.m_clipIdle = new Clip("Idle", WrapMode.Loop)
            .Active("Figure", (0, true))
            .Scale("Figure", (0, 0.01f))
            .Position("Figure/Body", (0, new(0, -59)))
            .Rotation("Figure/Body", (0, 0))
            .Stretch("Figure/Body", (0, Vector2.One), (1.1f, new Vector2(1.05f, 0.94f)), (2.2f, Vector2.One))
            .Position("Figure/Snore", Ease.Linear, (0, new(44, 40)), (2.2f, new(84, 104)))
            .Scale("Figure/Snore", Ease.Linear, (0, 0.3f), (2.2f, 1.2f))
            .Alpha("Figure/Snore", (0, 0), (0.4f, 1), (1.5f, 1), (2.2f, 0));
        // The snore goes because the guard is awake. Stretch and rotation end at their resting
        // values, so an idle clip that follows starts without a jump.
        monster.m_clipCantBeUnlocked = new Clip("Refuse")
            .Alpha("Figure/Snore", (0, 0))
            .Stretch("Figure/Body", (0, Vector2.One), (0.12f, new Vector2(0.9f, 1.16f)), (0.3f, new Vector2(1.1f, 0.92f)), (0.45f, Vector2.One))
            .Rotation("Figure/Body", (0.1f, 0), (0.18f, -12), (0.28f, 12), (0.38f, -12), (0.48f, 10), (0.6f, 0))
            .Event(0.08f, nameof(SoundCue.PlaySound), "Ui/Error");
        // Crouches until 0.15 s, leaps from -59 to 70 by 0.45 s, and spins while shrinking to a
        // hundredth of its size at 0.75 s, with the splash just before. The figure stays switched
        // on and is merely too small to notice.
        monster.m_clipLockedToUnlocked = new Clip("Leave")
            .Alpha("Figure/Snore", (0, 0))
            .Stretch("Figure/Body", (0, Vector2.One), (0.15f, new Vector2(1.2f, 0.75f)), (0.3f, new Vector2(0.85f, 1.25f)), (0.7f, new Vector2(0.9f, 1.1f)))
            .Position("Figure/Body", Ease.OutQuad, (0, new(0, -59)), (0.15f, new(0, -59)), (0.45f, new(0, 70)))
            .Rotation("Figure/Body", (0.15f, 0), (0.75f, -400))
            .Scale("Figure", Ease.InBack, (0.35f, 0.01f), (0.75f, 0.0001f))
            .Event(0.15f, nameof(SoundCue.PlaySound), "Battle/Jump")
            .Event(0.7f, nameof(SoundCue.PlaySound), "Battle/Splash");
    });

    private static readonly Template<HexMapBridgeDot> s_dot = new("Dot", root =>
    {
        root.Add<UiRect>().Size = new Vector2(46, 42);
        var dot = root.Add<HexMapBridgeDot>();
        dot.m_animation = root.Add<ClipPlayer>();
        root.Add<SoundCue>();
        root.AddImage("Pictures/Map/Dot", 40).Named("Stone");
        // Under water until the bridge is open.
        dot.m_clipIdleLocked = new Clip("Sunk").Alpha("Stone", (0, 0.4f)).Scale("Stone", (0, 0.72f));
        dot.m_clipIdleUnlocked = new Clip("Up").Alpha("Stone", (0, 1)).Scale("Stone", (0, 1));
        // Starts at 0.5, below the 0.72 of a sunk stone, and overshoots, so the stone pops up; it
        // ends on the values of Up.
        dot.m_clipLockedToUnlocked = new Clip("Rise").Alpha("Stone", (0, 0.4f), (0.1f, 1)).Scale("Stone", Ease.OutBack, (0, 0.5f), (0.25f, 1))
            .Event(0, nameof(SoundCue.PlaySound), "Battle/Pop");
    });

    public static readonly Template<HexMapBridge> Template = new("Bridge", root =>
    {
        root.Add<UiRect>();
        var bridge = root.Add<HexMapBridge>();
        bridge.m_hexMapSettings = MapStage.Settings;
        bridge.m_hexMapVisualSettings = MapStage.Visuals;
        bridge.m_bridgeDotTemplate = s_dot;
        bridge.m_bridgeDotInterval = 0.52f;
        bridge.m_bridgeDotOffsetRadius = 1.05f;
        bridge.m_minButtonSize = new Vector2(1.2f, 1.2f);
        bridge.m_dotsContainer = root.AddRect("Dots").Object;

        var area = root.AddRect("Area");
        bridge.m_button = area;
        bridge.m_mapTouch = area.Object.Add<MapTouch>();
        var button = area.Object.Add<Button>(made => made.GreysWhenOff = false);
        button.Clicked += bridge.OnBridgePressed;
        bridge.m_allButtons.Add(button);

        // The 100 undoes the board's 0.01: 100 * 0.01 = 1, so the parts on the sign's board keep
        // their own measures on the bridge.
        bridge.m_visualsContainer = root.AddRect("Visuals").With(rect => rect.Object.LocalScale = new Vector2(100)).Object;
        bridge.m_trophies = AddSign(bridge);
    });

    private static HexMapBridgeTrophies AddSign(HexMapBridge bridge)
    {
        var root = bridge.m_visualsContainer.AddRect("Sign").Size(1, 1).Object;
        var sign = root.Add<HexMapBridgeTrophies>();
        sign.m_animation = root.Add<ClipPlayer>();
        var board = root.AddRect("Board").With(rect => rect.Object.LocalScale = new Vector2(0.01f));
        board.AddImage("Pictures/Effects/Glow", 160).Size(230, 120).Named("Ready").With(shine => shine.Color = Color.FromHex("#FFD75E"));
        board.AddImage("Pictures/Map/Here").Named("Arrow");
        var plate = board.AddPlate(PlateStyles.Card with { Radius = 20, ShadowDrop = 4 }).Size(132, 54).Named("Plate");
        sign.m_mapTouch = plate.Object.Add<MapTouch>();
        var button = plate.Object.Add<Button>(made => (made.GreysWhenOff, made.Sound) = (false, "Back"));
        button.Clicked += bridge.OnSignPressed;
        bridge.m_allButtons.Add(button);
        sign.m_trophiesCountText = plate.AddLabel("", TextStyles.InkNumber with { Size = 32 }).Moved(0, 3).With(label => label.MaxWidth = 112);
        var message = board.AddPlate(PlateStyles.Bubble).Size(300, 104).Named("Message").Moved(0, 226);
        // The message hangs over other things, so it lets taps through to them. Its own canvas
        // gives it MessageOrder, and the group is there for the alpha that the refusing clip
        // fades.
        message.CatchesPointer = false;
        message.Object.Add<CanvasGroup>();
        message.Object.Add<Canvas>(canvas => canvas.Order = MapStage.MessageOrder);
        message.AddTail(Anchor.Bottom);
        sign.m_messageText = message.AddLabel("", TextStyles.InkNumber with { Size = 30 }).Fill(16, 8, 16, 8).With(label => (label.AutoSizes, label.MaxFontSize) = (true, 30));

        // Also undoes the other clips: shine, arrow and message go off, and a plate that was
        // tilted or had shrunk to 0 is back in shape.
        sign.m_clipLocked = new Clip("Locked").Active("Board/Ready", (0, false)).Active("Board/Arrow", (0, false)).Active("Board/Message", (0, false)).Scale("Board/Plate", (0, 1)).Rotation("Board/Plate", (0, 0));
        sign.m_clipReadyToBeUnlocked = new Clip("Ready", WrapMode.Loop).Active("Board/Ready", (0, true)).Active("Board/Arrow", (0, true)).Active("Board/Message", (0, false))
            .Position("Board/Arrow", (0, new(0, 172)), (0.35f, new(0, 190)), (0.7f, new(0, 172)))
            .Scale("Board/Plate", (0, 1), (0.35f, 1.14f), (0.7f, 1));
        // The plate has stopped shaking at 0.32 s, while the message stays readable until 3 s,
        // fades, and is switched off at 3.3 s.
        sign.m_clipCantBeUnlocked = new Clip("Refuse").Active("Board/Message", (0, true), (3.3f, false))
            .Scale("Board/Message", Ease.OutBack, (0, 0.4f), (0.25f, 1))
            .Alpha("Board/Message", (0, 0), (0.1f, 1), (3, 1), (3.3f, 0))
            .Rotation("Board/Plate", (0, 0), (0.08f, -7), (0.16f, 7), (0.24f, -5), (0.32f, 0));
        // Shine, arrow and message go at once, so that just the plate is seen shrinking.
        sign.m_clipLockedToUnlocked = new Clip("Unlock").Active("Board/Ready", (0, false)).Active("Board/Arrow", (0, false)).Active("Board/Message", (0, false))
            .Scale("Board/Plate", Ease.InBack, (0, 1), (0.35f, 0));
        return sign;
    }
}
