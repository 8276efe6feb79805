/*
 * Describes the effects that Gubs ask for, each in a method that hangs rings and bursts of
 * particles under a root. All wraps these methods with Particles.Effect, which adds the
 * VisualEffect that plays them, and EffectPools makes a pool from each entry. What a method leaves
 * white is meant to be coloured by whoever plays it; the others bring their own colours. Fog is
 * the one told to loop, so it carries its own means to end, and its Mist goes on adjusting the
 * wisps in each late frame.
 */
namespace Mirelo.Content;

/// <summary>What one sees when something happens to a Gub. All come from pools.</summary>
internal static class GubEffects
{
    /// <summary>
    /// Only types listed here get a pool. The names matter too: EffectPools.Show picks its sample
    /// colours by "Birth", "Death" and "Leaves".
    /// </summary>
    public static IReadOnlyDictionary<PoolLocator.EffectType, Template<VisualEffect>> All { get; } = new Dictionary<PoolLocator.EffectType, Template<VisualEffect>>
    {
        [PoolLocator.EffectType.Birth] = Particles.Effect("Birth", Birth),
        [PoolLocator.EffectType.Death] = Particles.Effect("Death", Death),
        [PoolLocator.EffectType.Leaves] = Particles.Effect("Leaves", Leaves),
        [PoolLocator.EffectType.Subdivide] = Particles.Effect("Subdivide", Subdivide),
        [PoolLocator.EffectType.Grow] = Particles.Effect("Grow", Grow),
        [PoolLocator.EffectType.Tower] = Particles.Effect("Tower", Tower),
        [PoolLocator.EffectType.Upgrade] = Particles.Effect("Upgrade", Upgrade),
        [PoolLocator.EffectType.Shrink] = Particles.Effect("Shrink", Shrink),
        [PoolLocator.EffectType.Fog] = Particles.Effect("Fog", Fog),
        [PoolLocator.EffectType.SunflowerPetals] = Particles.Effect("SunflowerPetals", SunflowerPetals),
    };

    // In the player's colour.
    private static void Birth(SceneObject root)
    {
        root.Ring(1.5f, 0.35f, Color.White);
        root.Throw("Star", (4, 6), stars =>
        {
            (stars.StartSpeed, stars.Drag, stars.Shape) = ((1.6f, 2.8f), 2.5f, EmissionShape.Circle(0.2f));
            (stars.Lifetime, stars.StartSize, stars.Spin) = ((0.35f, 0.55f), (0.16f, 0.26f), (-200, 200));
            // Pop grows to 1.2 times the size in the first 15% of life and then shrinks to 0.24 of
            // it. A star of size 0.2 that lives 0.5 seconds is largest, 0.24, after 0.075 seconds
            // and ends at about 0.05.
            stars.SizeOverLifetime = Particles.Pop;
        });
    }

    // In the player's colour: a balloon that pops into bubbles and stars. Nothing here may look like a wound.
    private static void Death(SceneObject root)
    {
        // Gravity points up for the bubbles and down for the stars below, so the two part: bubbles
        // drift off while stars drop.
        root.Throw("Bubble", (8, 11), bubbles =>
        {
            (bubbles.StartSpeed, bubbles.Drag, bubbles.Gravity) = ((1.5f, 4), 2.5f, new Vector2(0, 2.5f));
            (bubbles.Shape, bubbles.Lifetime, bubbles.StartSize) = (EmissionShape.Circle(0.25f), (0.5f, 0.95f), (0.2f, 0.48f));
            bubbles.SizeOverLifetime = Particles.Pop;
        });
        root.Throw("Star", (5, 7), stars =>
        {
            (stars.StartSpeed, stars.Gravity, stars.Shape) = ((2.5f, 5), new Vector2(0, -9), EmissionShape.Circle(0.2f));
            (stars.Lifetime, stars.StartSize, stars.Spin) = ((0.4f, 0.7f), (0.16f, 0.3f), (-300, 300));
            // Stays large for long and then goes quickly: three quarters of the size are left at
            // half of life, nothing at its end.
            stars.SizeOverLifetime = Particles.Dwindle;
        });
        // Small enough to leave the eater in sight.
        root.Ring(1.4f, 0.3f, Color.White);
    }

    // In the colour of the arena's trees.
    private static void Leaves(SceneObject root) => root.Throw("Leaf", (5, 8), leaves =>
    {
        (leaves.StartSpeed, leaves.Gravity, leaves.Drag) = ((1.5f, 3.5f), new Vector2(0, -4.5f), 1.4f);
        (leaves.Shape, leaves.Lifetime) = (EmissionShape.Cone(70, 0.6f), (0.7f, 1.2f));
        (leaves.StartSize, leaves.StartRotation, leaves.Spin) = ((0.18f, 0.32f), (0, 360), (-260, 260));
    });

    /// <summary>
    /// Brings its own pink and white. The counts are fixed, so each division looks equally full.
    /// </summary>
    private static void Subdivide(SceneObject root)
    {
        root.Ring(1.6f, 0.3f, Candy.Pink.Light);
        // Fast at first and soon braked by the strong drag. FacesMotion lays each streak along its
        // path, so they point away from the middle.
        root.Throw("Streak", 10, cuts =>
        {
            (cuts.StartSpeed, cuts.Drag, cuts.FacesMotion) = ((3, 5), 4, true);
            (cuts.Lifetime, cuts.StartSize, cuts.Shape) = ((0.25f, 0.4f), (0.35f, 0.6f), EmissionShape.Circle(0.25f));
            (cuts.StartColor, cuts.OtherStartColor) = (Color.White, Candy.Pink.Light);
        });
        // Slower and longer lived than the streaks, so the bubbles are what remains once those are
        // gone.
        root.Throw("Bubble", 6, bubbles =>
        {
            (bubbles.StartSpeed, bubbles.Drag, bubbles.Shape) = ((1, 2.4f), 2, EmissionShape.Circle(0.3f));
            (bubbles.Lifetime, bubbles.StartSize, bubbles.StartColor) = ((0.4f, 0.7f), (0.14f, 0.28f), Candy.Pink.Light);
            bubbles.SizeOverLifetime = Particles.Pop;
        });
    }

    // These two go with the Gub and take its size.
    private static void Grow(SceneObject root)
    {
        root.Ring(1.3f, 0.45f, Candy.Gold.Light);
        // Starts while the first ring is still running and goes further, so that the two read as
        // one wave that swells.
        root.Ring(1.7f, 0.45f, Candy.Leaf.Light, delay: 0.12f);
        // Local, so the sparks stay with the Gub when it walks on. Gravity upwards makes them
        // rise.
        root.Throw("Spark", (7, 9), sparks =>
        {
            (sparks.StartSpeed, sparks.IsLocal, sparks.Shape) = ((0.8f, 1.7f), true, EmissionShape.Circle(0.4f));
            (sparks.Lifetime, sparks.StartSize, sparks.Gravity) = ((0.45f, 0.8f), (0.18f, 0.34f), new Vector2(0, 1.5f));
            (sparks.StartColor, sparks.OtherStartColor) = (Candy.Gold.Light, Color.White);
            sparks.SizeOverLifetime = Particles.Pop;
        });
    }

    private static void Shrink(SceneObject root)
    {
        // Replaces the growth that Ring has set, so this one runs inwards. At the start it is 1.6
        // wide, at half of life OutFast gives 0.875 and leaves 0.55, at the end 0.4 remains.
        root.Ring(1.6f, 0.4f, Candy.Grape.Light).SizeOverLifetime = static age => 1 - Particles.OutFast(age) * 0.75f;
        // Negative speed draws the bubbles towards the middle. One from the rim at 0.75 travels at
        // most 1.2 * 0.55 = 0.66, so it is gone before it could cross to the other side.
        root.Throw("Bubble", (7, 9), bubbles =>
        {
            (bubbles.StartSpeed, bubbles.IsLocal, bubbles.Shape) = ((-1.2f, -0.6f), true, EmissionShape.Circle(0.75f));
            (bubbles.Lifetime, bubbles.StartSize) = ((0.35f, 0.55f), (0.12f, 0.24f));
            (bubbles.StartColor, bubbles.OtherStartColor) = (Candy.Grape.Light, Color.White);
            bubbles.SizeOverLifetime = Particles.Dwindle;
        });
    }

    private static void Tower(SceneObject root)
    {
        // A cone of angle 0 keeps the streaks parallel, spread over its width, so they show one
        // direction instead of a burst.
        root.Throw("Streak", 6, lines =>
        {
            (lines.StartSpeed, lines.Shape, lines.FacesMotion) = ((3, 5), EmissionShape.Cone(0, 0.9f), true);
            (lines.Lifetime, lines.StartSize, lines.Drag) = ((0.3f, 0.5f), (0.5f, 0.9f), 2);
            (lines.StartColor, lines.OtherStartColor) = (Candy.Sky.Light, Color.White);
        });
        // The wide angle sends the dust off to the sides, unlike the streaks.
        root.Throw("Puff", 4, dust =>
        {
            (dust.StartSpeed, dust.Shape, dust.Drag) = ((0.8f, 1.6f), EmissionShape.Cone(90, 0.8f), 2.5f);
            (dust.Lifetime, dust.StartSize, dust.StartRotation) = ((0.3f, 0.5f), (0.25f, 0.45f), (0, 360));
            // Grows from half its size to 1.2 times, while the colour that Throw has set lets it
            // fade.
            dust.SizeOverLifetime = Particles.Swell;
        });
    }

    // Seen on blue Gubs too, which are the player's own.
    private static void Upgrade(SceneObject root)
    {
        root.Ring(2, 0.5f, Candy.Gold.Light);
        // No rotation or spin is set, so the signs keep upright. They outlive the ring of 0.5
        // seconds.
        root.Throw("Plus", (3, 5), signs =>
        {
            (signs.StartSpeed, signs.Shape, signs.Drag) = ((1.6f, 3), EmissionShape.Cone(20, 0.8f), 1.2f);
            (signs.Lifetime, signs.StartSize) = ((0.7f, 1.1f), (0.28f, 0.46f));
            (signs.StartColor, signs.OtherStartColor) = (Candy.Gold.Light, Candy.Gold.Full);
            signs.SizeOverLifetime = Particles.Pop;
        });
    }

    // Lasts until it is stopped; its maker's own fog is thin, that of others hides all.
    private static void Fog(SceneObject root)
    {
        var mist = root.Add<Mist>();
        // The count of 0 is only a beginning: Mist sets bursts and rate. Duration replaces the
        // short 0.1 of Throw, since in a loop the opening burst comes again with each round.
        mist.Wisps = root.Throw("Puff", 0, clouds =>
        {
            (clouds.StartSpeed, clouds.Drag, clouds.Shape) = ((0.02f, 0.1f), 0.4f, EmissionShape.Circle(0.75f));
            (clouds.Lifetime, clouds.StartSize, clouds.Spin) = ((2.2f, 3.4f), (0.5f, 0.85f), (-14, 14));
            (clouds.StartRotation, clouds.Loops, clouds.Duration) = ((0, 360), true, 60);
            // Starts at 0.55 of the size and is full grown at 22.5% of life.
            clouds.SizeOverLifetime = static age => MathF.Min(1, 0.55f + age * 2);
        });
        // Must be on the root before this method returns, because Particles.Effect looks for it
        // right after building. Without it the loop would have no time limit.
        root.Add<HaltParticleSystemAfter>();
    }

    // Asked for in each fixed step of a meal. Most throw nothing, so that one sees who eats.
    private static void SunflowerPetals(SceneObject root)
    {
        // The count stays below one, so a single call throws one petal at most, and a steady
        // shower comes only from many calls.
        root.Throw("Petal", (0, 0.7f), petals =>
        {
            (petals.StartSpeed, petals.Gravity, petals.Drag) = ((1, 2.6f), new Vector2(0, -3), 1.2f);
            (petals.Shape, petals.Lifetime, petals.StartSize) = (EmissionShape.Cone(60, 0.5f), (0.6f, 1), (0.14f, 0.26f));
            (petals.StartRotation, petals.Spin) = ((0, 360), (-250, 250));
            (petals.StartColor, petals.OtherStartColor) = (Candy.Gold.Light, Candy.Gold.Full);
        });
        // Draws its own count, so a glow may come with or without a petal. It rises in a narrow
        // cone and, unlike the petals, has no gravity to bring it down.
        root.Throw("Glow", (0, 0.6f), mana =>
        {
            (mana.StartSpeed, mana.Shape) = ((1.2f, 2), EmissionShape.Cone(15, 0.6f));
            (mana.Lifetime, mana.StartSize, mana.StartColor) = ((0.5f, 0.8f), (0.2f, 0.36f), Candy.Sky.Light);
        });
    }

    /// <summary>
    /// The fog that Smog leaves where it bumps is cast so small and thin that nobody would see it. This makes a mist of it. A crowd leaves
    /// hundreds at once, and drawing them took most of a frame; so theirs has fewer wisps, which are thicker.
    /// </summary>
    private sealed class Mist : Component
    {
        /// <summary>
        /// Both the least world scale at which wisps are drawn and the border between a single fog
        /// and a crowd's.
        /// </summary>
        private const float LeastScale = 0.8f;

        private static readonly Gradient s_thin = Fade(1);
        /// <summary>
        /// An alpha above one makes up for the faint colour in which such fog is cast. The
        /// gradients and bursts are shared by all mists, so setting them in each late frame creates
        /// nothing new.
        /// </summary>
        private static readonly Gradient s_thick = Fade(4.4f);
        private static readonly Burst[] s_many = [new(0, 26)];
        /// <summary>
        /// Less than half of the other burst, and the rates of 5 and 11 keep about the same
        /// proportion.
        /// </summary>
        private static readonly Burst[] s_few = [new(0, 12)];

        /// <summary>
        /// Has to be set right after the component is added, as Fog does, for each late frame uses
        /// it without a check.
        /// </summary>
        public ParticleSystem Wisps = null!;

        /// <summary>
        /// Looks at the scale anew in each late frame, as a pooled effect can be used again at
        /// another size.
        /// </summary>
        protected override void OnLateFrame()
        {
            var scale = Object.WorldScale.X;
            // Enlarges the wisps just enough to reach the least scale: at a world scale of 0.2
            // they get 4, and 0.2 * 4 = 0.8. From 0.8 upwards the factor stays 1, so large fog
            // keeps its size.
            Wisps.Object.LocalScale = new Vector2(MathF.Max(1, LeastScale / scale));
            (Wisps.ColorOverLifetime, Wisps.Bursts, Wisps.Rate) = scale < LeastScale ? (s_thick, s_few, 5) : (s_thin, s_many, 11);
        }

        /// <summary>
        /// Fades in over the first 12% of life, holds until 75% and is gone at the end, so wisps
        /// neither appear nor vanish at a stroke.
        /// </summary>
        private static Gradient Fade(float alpha) => new([(0, Color.White)], [(0, 0), (0.12f, alpha), (0.75f, alpha), (1, 0)]);
    }
}
