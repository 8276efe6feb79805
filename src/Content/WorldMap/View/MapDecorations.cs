/*
 * Describes each decoration of the sea by an id, a size, a method that builds its pictures, and
 * its clips. Make turns these into settings with a plain template and, where wanted, one with a
 * balloon. The Add methods give their children names such as "Body", "Foam" and "Spout", and the
 * clips reach them by these paths, so both sides have to agree. HexMapDecoration receives the
 * clips with weights that say what may follow what.
 */
using static Mirelo.HexMapDecoration;

namespace Mirelo.Content;

/// <summary>What lies and swims in the open sea. Everything answers when it is pressed.</summary>
internal static class MapDecorations
{
    /// <summary>
    /// Built once, when the class is first used, and shared by all callers. Each build method here
    /// makes a "Body", which the clips and the balloon rely on.
    /// </summary>
    public static List<HexMapDecorSettings> All { get; } =
    [
        Make("Rock", new(102, 82), AddRock, idle: new Clip("Wash", WrapMode.Once).Scale("Foam", (0, 0.92f), (1.6f, 1.12f), (3.2f, 0.92f)).Alpha("Foam", (0, 0.7f), (1.6f, 0.25f), (3.2f, 0.7f)),
            pressed: new Clip("Wobble").Rotation("Body", (0, 0), (0.1f, -7), (0.22f, 7), (0.34f, -4), (0.46f, 0)).Event(0, nameof(SoundCue.PlaySound), "Battle/Bounce")),
        Make("Boat", new(120, 114), AddBoat, idle: Rocking("Sail", 1),
            pressed: new Clip("Hurry").Position("Body", (0, Vector2.Zero), (0.35f, new(46, 8)), (0.9f, new(40, 0)), (1.8f, Vector2.Zero))
                .Rotation("Body", (0, 0), (0.25f, 14), (0.7f, -8), (1.2f, 4), (1.8f, 0)).Event(0, nameof(SoundCue.PlaySound), "Battle/Splash")),
        Make("Whale", new(166, 94), AddWhale, idle: Rocking("Swim", 0.6f), others: [Spout()], pressed: Dive()),
        Make("Turtle", new(120, 94), AddTurtle, idle: new Clip("Paddle")
                .Rotation("Body", Ease.Linear, (0, 0), (12, 360))
                .Stretch("Body/Shift/Fins", (0, Vector2.One), (0.8f, new(0.8f, 1.1f)), (2, Vector2.One), (2.8f, new(0.8f, 1.1f)), (4, Vector2.One), (4.8f, new(0.8f, 1.1f)), (6, Vector2.One),
                    (6.8f, new(0.8f, 1.1f)), (8, Vector2.One), (8.8f, new(0.8f, 1.1f)), (10, Vector2.One), (10.8f, new(0.8f, 1.1f)), (12, Vector2.One)),
            pressed: new Clip("Hide").Scale("Body/Shift/Fins", (0, 1), (0.15f, 0.5f), (1.2f, 0.5f), (1.6f, 1)).Scale("Body/Shift/Shell", (0, 1), (0.15f, 0.92f), (1.2f, 0.92f), (1.6f, 1))
                .Event(0, nameof(SoundCue.PlaySound), "GameModes/Bubble"), getsBalloon: false),
        Make("Buoy", new(64, 108), root => AddFloating(root, "Buoy"), idle: Rocking("Sway", 1.6f),
            pressed: new Clip("Ring").Rotation("Body", (0, 0), (0.15f, 24), (0.45f, -20), (0.75f, 14), (1.05f, -8), (1.4f, 0)).Event(0, nameof(SoundCue.PlaySound), "GameModes/Twinkle1")),
        Make("Bottle", new(84, 50), root => AddFloating(root, "Bottle"), idle: Rocking("Bob", 1.8f),
            pressed: new Clip("Roll over").Rotation("Body", Ease.OutBack, (0, 0), (0.9f, 360)).Event(0, nameof(SoundCue.PlaySound), "Battle/Splash")),
        Make("Fish", new(110, 80), AddFish, idle: new Clip("Under water").Active("Body", (0, false)).Active("Foam", (0, false)).Lasts(3.5f), others: [Leap("Leap")], pressed: Leap("Leap at once")),
    ];

    /// <summary>
    /// The strength scales both rise and tilt: 1 gives 7 up and 4 degrees to each side, the buoy's
    /// 1.6 gives 11.2 and 6.4. The clip ends as it began, so it can follow itself without a jump.
    /// </summary>
    private static Clip Rocking(string name, float strength) => new Clip(name)
        .Position("Body", (0, Vector2.Zero), (1.5f, new(0, 7 * strength)), (3, Vector2.Zero))
        .Rotation("Body", (0, -4 * strength), (1.5f, 4 * strength), (3, -4 * strength));

    /// <summary>
    /// The jet grows from no height and shrinks back to none, while the whale is pressed down by 5.
    /// The last key switches the jet off again, so it doesn't stay on during the next clip.
    /// </summary>
    private static Clip Spout() => new Clip("Spout")
        .Active("Spout", (0, true), (1.5f, false))
        .Stretch("Spout", Ease.OutBack, (0, new(0.5f, 0)), (0.4f, Vector2.One), (1.1f, new(1.1f, 0.9f)), (1.5f, new(1.3f, 0)))
        .Position("Body", (0, Vector2.Zero), (0.3f, new(0, -5)), (1.5f, Vector2.Zero));

    /// <summary>
    /// Switches the spout off at the start, because a press may cut off the Spout clip before its
    /// own last key. The body is invisible from 0.75 to 1.5 s, and in that time it glides from
    /// about x 20 to -10, so it comes up in another place. The sharp turn from -30 to 24 degrees
    /// falls into the first moments of its return, when it is still faint.
    /// </summary>
    private static Clip Dive() => new Clip("Dive")
        .Active("Spout", (0, false))
        .Rotation("Body", (0, 0), (0.25f, 16), (0.7f, -30), (1.5f, -30), (1.55f, 24), (2, 0))
        .Position("Body", (0, Vector2.Zero), (0.25f, new(0, 20)), (0.7f, new(20, -30)), (1.5f, new(-10, -30)), (2, Vector2.Zero))
        .Alpha("Body", (0.4f, 1), (0.75f, 0), (1.5f, 0), (1.7f, 1))
        .Event(0.5f, nameof(SoundCue.PlaySound), "Battle/Splash");

    /// <summary>In an arc out of the water and in again.</summary>
    private static Clip Leap(string name) => new Clip(name)
        .Active("Body", (0, true), (1, false)).Active("Foam", (0, true), (1.5f, false))
        .Position("Body", Ease.Linear, (0, new(-44, -10)), (0.2f, new(-30, 30)), (0.4f, new(-8, 52)), (0.6f, new(14, 50)), (0.8f, new(34, 28)), (1, new(46, -12)))
        .Rotation("Body", Ease.Linear, (0, 70), (0.5f, 0), (1, -75))
        .Scale("Foam", Ease.OutQuad, (0, 0.3f), (0.9f, 0.9f), (0.95f, 0.3f), (1.5f, 1.1f))
        .Alpha("Foam", (0, 0.8f), (0.8f, 0), (0.95f, 0.9f), (1.5f, 0));

    /// <param name="getsBalloon">On the game's anniversary; one that turns around would drag it through the water.</param>
    private static HexMapDecorSettings Make(string id, Vector2 size, Action<UiRect> build, Clip idle, Clip? pressed = null, Clip[]? others = null, bool getsBalloon = true)
    {
        // Without a balloon anniversaryDecor is null, as for the turtle, whose body turns full
        // circles.
        return new() { decorId = id, defaultDecor = Decoration(build), anniversaryDecor = getsBalloon ? Decoration(BuildWithBalloon) : null };

        void BuildWithBalloon(UiRect root)
        {
            build(root);
            // Has to come after build, which makes the "Body"; without one this fails. Tied to the
            // body, the balloon follows its movements. Its height follows from the size: for the
            // boat 114 * 0.9 = 102.6.
            root.Object.Find("Body")!.TieBalloon(size.Y * 0.9f);
        }

        Template<HexMapDecoration> Decoration(Action<UiRect> fill) => new(id, root =>
        {
            var rect = root.Add<UiRect>();
            rect.Size = size;
            // Sizes are given in hundredths of a world unit: a rock 102 wide covers 1.02 on the
            // map.
            root.LocalScale = new Vector2(0.01f);
            // The clips' events call PlaySound by name, so the cue sits on the same object as the
            // clip player.
            root.Add<SoundCue>();
            fill(rect);
            var decoration = root.Add<HexMapDecoration>();
            decoration.m_animation = root.Add<ClipPlayer>().Add([idle, .. others ?? []]);
            decoration.m_mapTouch = root.Add<MapTouch>();
            decoration.m_pressedAnimation = pressed;
            // Different delays keep decorations that appear together from moving in step.
            decoration.m_startAnimationDelayRange = new Vector2(0.1f, 2);
            decoration.m_startAnimationList = [new(idle, 1)];
            // What may follow any clip: idle weighs 3 and each other clip 1, so the whale's Spout
            // has one part in four. The pressed clip is left out, so it isn't among the followers.
            List<WeightedAnimation> next = [new(idle, 3), .. (others ?? []).Select(clip => new WeightedAnimation(clip, 1))];
            // The pressed clip does get a transition of its own, which leads back to idle or one
            // of the others. OfType drops it where it is null.
            decoration.m_transitionsList = [.. ((Clip?[])[idle, pressed, .. others ?? []]).OfType<Clip>().Select(clip => new WeightedAnimationTransition(clip, next))];
        });
    }

    private static void AddRock(UiRect root)
    {
        AddFoam(root, 128);
        // The pivot at the bottom lets the rock wobble on its foot instead of around its middle.
        var body = root.AddRect("Body").Size(102, 82).SetPivot(Anchor.Bottom);
        body.AddImage("Pictures/Map/Rock");
    }

    private static void AddBoat(UiRect root)
    {
        AddFoam(root, 130).Moved(0, -12);
        root.AddRect("Body").AddImage("Pictures/Map/Boat");
    }

    private static void AddWhale(UiRect root)
    {
        AddFoam(root, 180).Moved(0, -6);
        // With its pivot at the bottom the jet grows upwards when the clip stretches it. It starts
        // hidden, and only the Spout clip shows it.
        root.AddImage("Pictures/Map/Spout").Named("Spout").Moved(-34, 30).With(spout => spout.UiRect.SetPivot(Anchor.Bottom)).Object.SetActive(false);
        // Dive fades "Body", which has no picture itself; the CanvasGroup carries the opacity on
        // to the whale below it.
        root.AddRect("Body").With(rect => rect.Object.Add<CanvasGroup>()).AddImage("Pictures/Map/Whale");
    }

    /// <summary>
    /// Paddle turns "Body" once in 12 s, and "Shift" holds the pictures 46 away from its centre, so
    /// the turtle swims a circle of that radius. Fins and shell are separate, as only the fins are
    /// stretched while it paddles.
    /// </summary>
    private static void AddTurtle(UiRect root)
    {
        // It swims around a point beside it.
        var body = root.AddRect("Body").AddRect("Shift").Moved(46, 0);
        body.AddImage("Pictures/Map/TurtleFins").Named("Fins");
        body.AddImage("Pictures/Map/TurtleShell").Named("Shell").Moved(0, 8);
    }

    /// <summary>
    /// The idle clip hides both body and foam for 3.5 s, so the fish is seen only during a leap.
    /// The foam spreads twice then: once at the start and again from 0.95 s, when the fish falls
    /// back.
    /// </summary>
    private static void AddFish(UiRect root)
    {
        AddFoam(root, 100);
        root.AddRect("Body").AddImage("Pictures/Map/Fish");
    }

    private static void AddFloating(UiRect root, string picture)
    {
        AddFoam(root, 92).Moved(0, 8);
        root.AddRect("Body").AddImage($"Pictures/Map/{picture}");
    }

    /// <summary>
    /// The height is 0.36 of the width, so 130 gives 46.8. The foam hangs at the bottom edge, but
    /// its pivot is the centre, so that it spreads evenly to all sides.
    /// </summary>
    private static Image AddFoam(UiRect root, float width) =>
        root.AddImage("Pictures/Map/Foam").Size(width, width * 0.36f).At(Anchor.Bottom, 0, -10).Named("Foam").With(foam => (foam.Color, foam.UiRect.Pivot) = (Color.White.WithAlpha(0.7f), Anchor.Center));
}
