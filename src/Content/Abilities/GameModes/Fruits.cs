/*
 * Holds the templates for a fruit and for the mark that announces one, and equips an arena with
 * them. AddTo creates the areas where fruits begin, a pool for each template, and at last the
 * spawner that receives them all. A fruit combines physics, picture, particles and sounds on one
 * root, while a mark is a small world canvas moved by a state animator. The kind of fruit comes
 * from a static counter that all arenas share.
 */
namespace Mirelo.Content;

/// <summary>The fruits of the fruit mode, and the mark where the next one falls.</summary>
public static class Fruits
{
    /// <summary>
    /// Each name is also the file name of a picture and a key for ColorOf, so a new fruit needs its
    /// picture, and a case there unless Leaf suits it.
    /// </summary>
    private static readonly string[] s_names = ["Apple", "Pear", "Orange", "Plum", "Melon"];

    /// <summary>
    /// Squashes the "Picture" child and not the root, so the collider keeps its shape while the
    /// fruit looks soft.
    /// </summary>
    private static readonly Clip s_lands = new Clip("Land")
        .Stretch("Picture", (0, Vector2.One), (0.07f, new(1.25f, 0.75f)), (0.18f, new(0.9f, 1.12f)), (0.3f, Vector2.One));

    private static readonly Clip s_appears = new Clip("Appear").Scale("", Ease.OutBack, (0, 0), (0.35f, 1));
    private static readonly Clip s_waits = new Clip("Wait", WrapMode.Loop).Position("", (0, Vector2.Zero), (0.35f, new(0, 0.16f)), (0.7f, Vector2.Zero));
    /// <summary>
    /// Ends at (0.9, 1.15), exactly where the settle clip begins, so the figure keeps its stretched
    /// shape while it travels between the two.
    /// </summary>
    private static readonly Clip s_crouches = new Clip("Crouch").Stretch("", (0, Vector2.One), (0.12f, new(1.2f, 0.75f)), (0.2f, new(0.9f, 1.15f)));
    private static readonly Clip s_settles = new Clip("Settle").Stretch("", (0, new(0.9f, 1.15f)), (0.08f, new(1.18f, 0.8f)), (0.2f, Vector2.One));
    private static readonly Clip s_vanishes = new Clip("Vanish").Scale("", Ease.InBack, (0, 1), (0.25f, 0));

    /// <summary>
    /// Goes on counting from one arena to the next, so a new match doesn't have to begin with an
    /// apple.
    /// </summary>
    private static int s_next;

    private static readonly Template<MacedoniaFruit> s_fruit = new("Fruit", root =>
    {
        root.Layer = BattleLayers.Fruits;
        // Takes the kinds in turn: 0 is Apple, 4 is Melon and 5 is Apple again. This happens while
        // the object is built, and the colour of the juice below depends on the same name.
        var name = s_names[s_next++ % s_names.Length];
        var picture = new SceneObject("Picture", root).AddPicture("Pictures/GameModes/Fruits/" + name, "Gubs", 1);
        var body = root.Add<Body>(body => (body.Mass, body.AngularDrag, body.LinearDrag) = (0.8f, 1.2f, 0.2f));
        var box = root.Add<BoxCollider>(box => (box.Size, box.Offset, box.Friction, box.Restitution) = (new Vector2(0.82f), new Vector2(0, -0.05f), 0.9f, 0.25f));
        var (thud, juice) = (Thud(root), Juice(root, ColorOf(name)));
        root.Add<MacedoniaFruit>(fruit =>
        {
            fruit.m_macedoniaFruitPhysics = root.Add<MacedoniaFruitPhysics>(physics => (physics.m_boxCollider2D, physics.m_rigidBody2D) = (box, body));
            fruit.m_macedoniaFruitVisual = root.Add<MacedoniaFruitVisual>(visual =>
            {
                (visual.m_spriteRenderer, visual.m_landingClip) = (picture, s_lands);
                visual.m_animation = root.Add<ClipPlayer>().Add(s_lands);
                (visual.m_vfxLandingObject, visual.m_vfxLandingParticles) = (thud.Object, thud);
                (visual.m_vfxEatParticlesObject, visual.m_vfxEatParticles) = (juice.Object, juice);
            });
        });
        root.Add<FruitSounds>();
    });

    private static readonly Template<MacedoniaWorldFruitTimer> s_mark = new("Mark", root =>
    {
        // The clips move and scale this child, so the root is free to be moved across the field
        // without the two disturbing each other.
        var figure = new SceneObject("Figure", root);
        // The canvas measures 130 units; at a scale of 0.01 the sign is 1.3 units wide in the
        // world.
        var sign = new SceneObject("Sign", figure) { LocalPosition = new Vector2(0, 0.85f), LocalScale = new Vector2(0.01f) };
        sign.Add<Canvas>(canvas => (canvas.Mode, canvas.SortingLayer, canvas.ReferenceSize) = (CanvasMode.World, "Pointer", new Vector2(130)));
        sign.AddImage("Pictures/GameModes/FruitMark", 150).Moved(0, -10);
        var ring = sign.AddImage("Pictures/GameModes/FruitRing", 118);
        (ring.Fill, ring.FillFrom) = (ImageFill.Radial, FillFrom.Top);
        sign.AddImage("Pictures/Icons/Fruit", 62);
        root.Add<MacedoniaWorldFruitTimer>(timer =>
        {
            timer.m_radiusImage = ring;
            timer.m_speedToMoveToPosition = 8;
            (timer.m_appearingClip, timer.m_disappearingClip) = (s_appears, s_vanishes);
            (timer.m_startJumpingClip, timer.m_endJumpingClip) = (s_crouches, s_settles);
            // The ways from null lead out of whatever state is current, as soon as their trigger
            // comes. Appear and Settle pass on to Wait by themselves. Crouch and Vanish have no
            // such way, so they hold their last pose until the next trigger: a jump is JUMP_START,
            // the journey, then JUMP_END.
            timer.m_animator = figure.Add<StateAnimator>(animator => animator
                .State("Away").State("Appear", s_appears).State("Wait", s_waits).State("Crouch", s_crouches).State("Settle", s_settles).State("Vanish", s_vanishes)
                .Way(null, "Appear", MacedoniaWorldFruitTimerAnimatorTransitions.APPEAR)
                .Way(null, "Crouch", MacedoniaWorldFruitTimerAnimatorTransitions.JUMP_START)
                .Way(null, "Settle", MacedoniaWorldFruitTimerAnimatorTransitions.JUMP_END)
                .Way(null, "Vanish", MacedoniaWorldFruitTimerAnimatorTransitions.DISAPPEAR)
                .Way("Appear", "Wait").Way("Settle", "Wait"));
        });
    });

    /// <param name="areas">Fruits begin to fall at their middle height; there must be ground below all of them.</param>
    public static void AddTo(SceneObject arena, params Rect[] areas)
    {
        // Triggers, so they mark a region without stopping anything. A Rect(-13.1, 12.2, 9.4, 1)
        // becomes a box around (-8.4, 12.7) that reaches from -13.1 to -3.7. ToList matters:
        // without it the query would run at each enumeration and create the areas again.
        var boxes = areas.Select(area => new SceneObject("Fruit Area", arena) { Layer = BattleLayers.Water, LocalPosition = area.Center }
            .Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (area.Size, true))).ToList();
        var fruits = new SceneObject("Fruits", arena).Add<MacedoniaMonoPoolFruit>();
        fruits.Setup(fruits.Object, s_fruit);
        var marks = new SceneObject("Fruit Marks", arena).Add<MacedoniaMonoPoolWorldFruitTimer>();
        marks.Setup(marks.Object, s_mark);
        // Comes last, because it needs the areas and both pools, already set up with their
        // templates.
        new SceneObject("Fruit Spawner", arena).Add<MacedoniaArenaFruitSpawnerProvider>(spawner =>
            (spawner._listSpawnerAreaProvider, spawner.m_monoPoolMacedoniaFruit, spawner.m_monoPoolWorldFruitTimer) = (boxes, fruits, marks));
    }

    private static ParticleSystem Thud(SceneObject root)
    {
        var dust = root.Throw("Puff", (6, 8), dust =>
        {
            (dust.StartSpeed, dust.Drag, dust.Shape) = ((1, 2.6f), 3, EmissionShape.Cone(85, 0.5f));
            (dust.Lifetime, dust.StartSize, dust.StartRotation) = ((0.3f, 0.6f), (0.25f, 0.5f), (0, 360));
            (dust.StartColor, dust.SizeOverLifetime) = (Candy.Cream.Light, Particles.Swell);
        });
        // Inactive from the start, so that a new fruit doesn't raise dust before it has landed;
        // the visual gets both the object and the particles to set it off.
        dust.Object.SetActive(false);
        return dust;
    }

    /// <summary>
    /// Takes the fruit's own colours, from light to full. Drops fly out to all sides and the strong
    /// gravity bends them down within their short life.
    /// </summary>
    private static ParticleSystem Juice(SceneObject root, Candy candy)
    {
        var juice = root.Throw("Dot", (18, 24), drops =>
        {
            (drops.StartSpeed, drops.Gravity, drops.Shape) = ((2.5f, 6.5f), new Vector2(0, -12), EmissionShape.Circle(0.3f));
            (drops.Lifetime, drops.StartSize, drops.SizeOverLifetime) = ((0.45f, 0.85f), (0.12f, 0.34f), Particles.Dwindle);
            (drops.StartColor, drops.OtherStartColor) = (candy.Light, candy.Full);
        });
        juice.Object.SetActive(false);
        return juice;
    }

    /// <summary>
    /// Pear and Melon have no case of their own and get Leaf, as would any name added later.
    /// </summary>
    private static Candy ColorOf(string fruit) => fruit switch
    {
        "Apple" => Candy.Berry,
        "Orange" => Candy.Gold,
        "Plum" => Candy.Grape,
        _ => Candy.Leaf,
    };

    private sealed class FruitSounds : Component
    {
        /// <summary>
        /// Subscribes at the start and not at each enabling, so a fruit that returns from the pool
        /// doesn't play its sounds twice. Both publishers sit on the same object as this component,
        /// so no handler outlives them.
        /// </summary>
        protected override void OnStart()
        {
            Get<MacedoniaFruit>()!.BiggerGubTouched += (_, gub) => SoundCue.Play("GameModes/FruitEaten", gub.Object.Position);
            Get<MacedoniaFruitPhysics>()!.FruitTerrainCollision += collision =>
            {
                // Keeps rolling and small bounces silent; a speed of exactly 3 makes no sound yet.
                if (collision.RelativeSpeed > 3)
                    SoundCue.Play("GameModes/FruitLands", Object.Position);
            };
        }
    }
}
