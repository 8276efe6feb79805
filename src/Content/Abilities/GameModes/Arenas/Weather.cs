/*
 * Builds the particle systems that drift across an arena, and keeps the mana sparks in step with
 * the match. The public methods hand Drift a picture, a rate and a callback; Drift fills in the
 * common values and then runs the callback, which overrides what differs. AddMana goes one step
 * further and attaches a ManaFlow, which sets the rate of the sparks anew in each frame.
 */
namespace Mirelo.Content;

/// <summary>What drifts through the air of an arena.</summary>
internal static class Weather
{
    /// <summary>That of an island on the map, thinner and behind the Gubs.</summary>
    public static void Add(SceneObject arena, MapWeather weather) => Drift(arena, "Petal", weather.Amount / 5f, flakes =>
    {
        // Used twice on purpose: gravity is speed times drag, so where drag grows with velocity
        // the two balance at weather.Speed. Changing the drag alters how soon a flake gets there,
        // not how fast it drifts in the end.
        const float drag = 1.5f;
        (flakes.Sprite, flakes.StartColor, flakes.SortingLayer, flakes.Order) = (weather.Sprite, weather.Tint, "Background", 6);
        (flakes.StartSize, flakes.StartSpeed) = ((weather.Size * 1.4f, weather.Size * 2.2f), (-weather.Sway, weather.Sway));
        (flakes.Gravity, flakes.Drag, flakes.Spin) = (weather.Speed * drag, drag, (-weather.Spin * 60, weather.Spin * 60));
        (flakes.FacesMotion, flakes.StartRotation) = (weather.FacesMotion, weather.Spin == 0 ? 0 : (0, 360));
    });

    public static void AddPetals(SceneObject arena) => Drift(arena, "Petal", 7, petals =>
    {
        (petals.StartSize, petals.Spin, petals.Gravity) = ((0.14f, 0.26f), (-120, 120), new Vector2(-0.25f, -0.12f));
        (petals.StartSpeed, petals.StartColor, petals.OtherStartColor) = ((-0.9f, -0.4f), Candy.Pink.Light, Color.White);
    });

    /// <summary>
    /// Many but short-lived: 60 a second for about 1.3 seconds is some 78 drops at a time, against
    /// 7 × 6.5, or about 45, petals.
    /// </summary>
    public static void AddSpray(SceneObject arena) => Drift(arena, "Streak", 60, drops =>
    {
        (drops.StartSize, drops.FacesMotion, drops.Gravity) = ((0.2f, 0.45f), true, new Vector2(-3, -5));
        (drops.StartSpeed, drops.Lifetime, drops.StartColor) = ((-12, -9), (1, 1.6f), Color.FromHex("#E6FAFF90"));
    });

    /// <summary>
    /// A rate of 2 is enough, since a cloud lives for about 10 seconds, which makes some 20 at a
    /// time. Rotation 0 replaces Drift's random turn.
    /// </summary>
    public static void AddAcidMist(SceneObject arena) => Drift(arena, "Cloud", 2, mist =>
    {
        (mist.StartSize, mist.StartRotation, mist.SortingLayer) = ((1.6f, 3), 0, "Background");
        (mist.StartSpeed, mist.Gravity, mist.Order) = ((-0.2f, 0.2f), new Vector2(0.1f, 0.03f), 6);
        (mist.StartColor, mist.Lifetime) = (Color.FromHex("#EAF29A70"), (8, 12));
    });

    /// <summary>Mana that rises from the ground; far more of it during a rush.</summary>
    public static void AddMana(SceneObject arena)
    {
        var sparks = Drift(arena, "Spark", 5, sparks =>
        {
            (sparks.StartSize, sparks.Gravity, sparks.StartSpeed) = ((0.14f, 0.32f), new Vector2(0, 0.6f), (0.3f, 1));
            (sparks.StartColor, sparks.OtherStartColor, sparks.Lifetime) = (Candy.Sky.Light, Candy.Pink.Light, (2, 3.5f));
        });
        // The calm rate is read back from the finished system, so the number given to Drift above
        // stays the one place to change it.
        arena.Add<ManaFlow>(flow => (flow.Sparks, flow.CalmRate) = (sparks, sparks.Rate));
    }

    private static ParticleSystem Drift(SceneObject arena, string picture, float rate, Action<ParticleSystem> setUp) =>
        new SceneObject(picture, arena) { LocalPosition = new Vector2(0, 5) }.Add<ParticleSystem>(particles =>
        {
            (particles.Sprite, particles.SortingLayer) = (Resources.Require<Sprite>("Pictures/Effects/" + picture), "Water");
            (particles.Loops, particles.Rate, particles.Shape) = (true, rate, EmissionShape.Box(new Vector2(46, 16)));
            (particles.Lifetime, particles.StartRotation) = ((5, 8), (0, 360));
            // Alpha over the lifetime: a flake that lives 5 seconds fades in for 0.75 and fades
            // out during its last second, so none pops in or out within the picture.
            particles.ColorOverLifetime = new Gradient([(0, Color.White)], [(0, 0), (0.15f, 1), (0.8f, 1), (1, 0)]);
            // Has to stay last, or the defaults above would overwrite what the callback sets.
            setUp(particles);
        });

    private sealed class ManaFlow : Component
    {
        /// <summary>
        /// Added for each whole step of the mana rate above 1. At rate 2 the factor is 1 + 1 * 14 =
        /// 15, so 5 sparks become 75.
        /// </summary>
        private const float MoreInRush = 14;

        public ParticleSystem Sparks { get; set; } = null!;

        public float CalmRate { get; set; }

        protected override void OnFrame()
        {
            // Another mode, a finished match or no GameManager at all counts as rate 1, which
            // gives the calm flow.
            var rate = GameManager.Instance is { GameHasEnded: false, GameModeController: FasterGameModeController mode } ? mode.CurrentRate : 1;
            // Max keeps a rate below 1 from turning the factor negative: 0.5 would otherwise give
            // 1 - 7 = -6.
            Sparks.Rate = CalmRate * (1 + MathF.Max(0, rate - 1) * MoreInRush);
        }
    }
}
