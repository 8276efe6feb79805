/*
 * Builds a small living landscape out of sprites, a spline for the ground, a lake, falling leaves
 * and seven creatures. SetUp fills the scene it is given through the helpers, and from then on
 * components move things frame by frame. Drifter carries the clouds, Hopper makes one creature
 * jump, and Rain splashes the lake it shares an object with. They keep their own clocks and don't
 * know of each other.
 */
using System.Numerics;
using Engine;

namespace Mirelo.Demo;

/// <summary>A meadow with some of its inhabitants; it stands in until the game brings its own first scene.</summary>
public static class DemoScene
{
    private static readonly string[] s_races = ["Origin", "Frog", "Bee", "Turtle", "Ghost", "Cactus", "Balloon"];
    private static readonly Color[] s_colors = [Color.FromHex("#4CB8FF"), Color.FromHex("#FF5B62"), Color.FromHex("#FFC93C"), Color.FromHex("#A66BFF")];

    public static void SetUp(Scene scene)
    {
        // Comes first, because all that follows picks its layer by these names.
        SortingLayers.Define("Sky", "Far", "Near", "Default", "Front");
        var camera = scene.Add("Camera");
        camera.Tag = "MainCamera";
        // Half of 10.8, the height of the sky picture. At 16:9 the view is 19.2 wide, so the sky's
        // 30 leave room on both sides.
        camera.Add<Camera>(c => c.HalfHeight = 5.4f);
        Picture(scene, "Sky", new Vector2(0, 0), "Sky", new Vector2(30, 10.8f));
        Picture(scene, "Sun", new Vector2(6.4f, 3.3f), "Sky");
        Cloud(scene, "Cloud1", new Vector2(-6, 3.6f), 0.12f);
        Cloud(scene, "Cloud2", new Vector2(1, 4.2f), 0.08f);
        Cloud(scene, "Cloud3", new Vector2(5, 2.4f), 0.16f);
        Picture(scene, "HillsFar", new Vector2(0, -0.6f), "Far");
        Picture(scene, "HillsNear", new Vector2(0, -1.6f), "Near");
        Ground(scene);
        Picture(scene, "TreeTrunk", new Vector2(-6.3f, -0.95f), "Near");
        Picture(scene, "TreeLeaves", new Vector2(-6.3f, 0.7f), "Near");
        Picture(scene, "Bush", new Vector2(-3.9f, -1.6f), "Near");
        Picture(scene, "Flower1", new Vector2(3.1f, -1.6f), "Near");
        Picture(scene, "Flower2", new Vector2(-2.2f, -1.6f), "Near");
        var players = scene.Add("Players");
        // Seven races share four colors, so the fifth, Ghost, gets the first color again. They
        // stand 1.5 apart from -4.5 to 4.5, and the index also sets when each one hops.
        for (var i = 0; i < s_races.Length; i++)
            players.Add<Hopper>().Init(Puppet.Make(players, s_races[i], s_colors[i % 4], new Vector2(-4.5f + i * 1.5f, -1.2f), 1), i);
        Water(scene);
        Leaves(scene);
    }

    /// <summary>
    /// The name serves twice, for the object and for the sprite's file, so it has to match a
    /// picture in the Meadow folder.
    /// </summary>
    private static SpriteRenderer Picture(Scene scene, string name, Vector2 at, string layer, Vector2? size = null)
    {
        var thing = scene.Add(name);
        thing.Position = at;
        return thing.Add<SpriteRenderer>(picture =>
        {
            picture.Sprite = Resources.Load<Sprite>($"Pictures/Scenery/Meadow/{name}");
            picture.SortingLayer = layer;
            picture.Size = size;
        });
    }

    private static void Cloud(Scene scene, string name, Vector2 at, float speed) =>
        Picture(scene, name, at, "Sky").Object.Add<Drifter>(drifter => drifter.Speed = speed);

    private static void Ground(Scene scene) => scene.Add("Ground").Add<SplineShape>(ground =>
    {
        // The shape closes at -7, below the view's lower edge at -5.4, so its underside stays out
        // of sight. On the right it falls away towards the lake.
        ground.Spline = Spline.Smooth([new(-16, -2.2f), new(-9, -1.8f), new(-4, -2.1f), new(1, -1.9f), new(5.2f, -2.2f), new(6.4f, -3.6f), new(7.5f, -7), new(-16, -7)], roundness: 0.8f);
        ground.FillSprite = Resources.Load<Sprite>("Pictures/Scenery/Meadow/Ground");
        ground.Edges = [new ShapeEdge { Sprite = Resources.Require<Sprite>("Pictures/Scenery/Meadow/GroundEdge"), Height = 0.8f, Outside = 0.4f, Slope = 60 }];
    });

    private static void Water(Scene scene)
    {
        var lake = scene.Add("Lake");
        lake.Position = new Vector2(9, -4.6f);
        lake.Add<WaterSurface>(water =>
        {
            water.Size = new Vector2(10, 3.2f);
            water.SortingLayer = "Front";
        });
        // Rain looks for the WaterSurface on its own object and relies on finding it.
        lake.Add<Rain>();
    }

    private static void Leaves(Scene scene)
    {
        var tree = scene.Add("Leaves");
        tree.Position = new Vector2(-6, 1);
        tree.Add<ParticleSystem>(leaves =>
        {
            leaves.Sprite = Resources.Load<Sprite>("Pictures/Scenery/Meadow/Leaf");
            leaves.Loops = true;
            leaves.Rate = 2.5f;
            leaves.Shape = EmissionShape.Box(new Vector2(3, 1));
            leaves.Lifetime = (3, 5);
            leaves.StartSpeed = (0, 0.3f);
            leaves.StartSize = (0.16f, 0.3f);
            leaves.StartRotation = (0, 360);
            leaves.Spin = (-120, 120);
            // The sideways part makes the leaves drift to the right as they fall.
            leaves.Gravity = new Vector2(0.35f, -0.5f);
            leaves.Drag = 0.3f;
            leaves.ColorOverLifetime = Gradient.FadingOut(Color.White, 0.8f);
            leaves.SortingLayer = "Front";
        });
    }

    private sealed class Drifter : Component
    {
        public float Speed { get; set; }

        protected override void OnFrame()
        {
            // Moves by time, not by frames, so the speed doesn't hang on the frame rate. Past 13,
            // outside a 16:9 view that ends at 9.6, a cloud starts again at -13: Cloud3 gets there
            // from 5 at 0.16 a second after 50 seconds.
            var x = Object.Position.X + Speed * Time.Delta;
            Object.Position = new Vector2(x > 13 ? -13 : x, Object.Position.Y);
        }
    }

    /// <summary>Lets a creature hop now and then, and when it is touched.</summary>
    private sealed class Hopper : Component
    {
        private SceneObject m_creature = null!;
        private Vector2 m_home;
        private float m_clock;

        /// <summary>
        /// Has to be called before the first frame, as OnFrame uses the creature unchecked. The
        /// clock starts below zero, 0.45 seconds lower for each index, so the creatures hop one
        /// after another.
        /// </summary>
        public void Init(Puppet puppet, int index)
        {
            m_creature = puppet.Object;
            m_home = m_creature.LocalPosition;
            m_clock = -index * 0.45f;
        }

        protected override void OnFrame()
        {
            m_clock += Time.Delta;
            // Both points are in the world, so the reach of 0.8 doesn't change with the window's
            // size. A touch restarts the clock, and the hop begins with the next frame; one in the
            // air drops back first.
            if (Input.PointerDown && Camera.Main is { } camera && Vector2.Distance(camera.ScreenToWorld(Input.PointerPosition), m_creature.Position) < 0.8f)
                m_clock = 0;
            // Every 4 seconds, half a sine wave of 0.7 seconds: at a clock of 4.35 the hop is at
            // 0.35 and the height at its peak of 1.1. The remainder of a negative clock is
            // negative too, so the creature waits.
            var hop = m_clock % 4;
            var height = hop is > 0 and < 0.7f ? MathF.Sin(hop / 0.7f * MathF.PI) * 1.1f : 0;
            // Reckoned from home each time, so that no error adds up and it lands where it stood.
            m_creature.LocalPosition = m_home + new Vector2(0, height);
        }
    }

    private sealed class Rain : Component
    {
        private float m_next = 0.4f;

        protected override void OnFrame()
        {
            m_next -= Time.Delta;
            if (m_next > 0)
                return;
            // Set anew rather than added to, so a long frame delays the next splash and never
            // causes several at once.
            m_next = 1.6f;
            // The place follows from the time and stays between 7.2 and 9.6: at 2 seconds, 3.4 %
            // 2.4 = 1 gives 8.2.
            Get<WaterSurface>()!.Splash(7.2f + (float)(Time.Now * 1.7 % 2.4), -2.5f, 0.4f);
        }
    }
}
