/*
 * Describes short particle bursts as templates; nothing appears until a caller shows one. Each
 * description starts at Particles.Moment, which hands over a root object, and the calls on it hang
 * flashes, rings and thrown particles there, with a pair of numbers standing for a range. The
 * methods marked with an asset path build a new template at each call, while Dust and Impact are
 * made once and then shared. Clearing away is left to the caller, except for Mirror, which carries
 * Passing.
 */
namespace Mirelo.Content;

/// <summary>What one sees where a spell is cast, or where something heavy comes down. Each plays once, as soon as it is there.</summary>
internal static class SpellEffects
{
    [Asset("Effects/ParticleEffectJump")]
    public static Template Jump() => Particles.Moment("Jump", root =>
    {
        // The cone of 85 spreads the dust almost flat along the ground, and the drag soon stops
        // it, so that it stays around the feet. The streaks below use a cone of 8 and shoot nearly
        // straight up.
        root.Throw("Puff", (4, 6), dust =>
        {
            (dust.StartSpeed, dust.Drag, dust.Shape) = ((0.8f, 2.2f), 3, EmissionShape.Cone(85, 0.4f));
            (dust.Lifetime, dust.StartSize, dust.StartRotation) = ((0.3f, 0.55f), (0.2f, 0.4f), (0, 360));
            (dust.StartColor, dust.SizeOverLifetime) = (Candy.Cream.Light, Particles.Swell);
        });
        // FacesMotion turns each streak along its own path; without it the lines would not point
        // the way they fly.
        root.Throw("Streak", 3, lines =>
        {
            (lines.StartSpeed, lines.Shape, lines.FacesMotion) = ((3, 5), EmissionShape.Cone(8, 0.5f), true);
            (lines.Lifetime, lines.StartSize, lines.Drag) = ((0.2f, 0.35f), (0.35f, 0.6f), 3);
        });
    });

    [Asset("Effects/ParticleEffectExplosion")]
    public static Template Explosion() => Particles.Moment("Explosion", root =>
    {
        root.Flash(4.4f, Candy.Gold.Light);
        root.Ring(5, 0.4f, Color.White);
        // Smaller than the white ring and 0.06 later, so that gold follows white instead of
        // covering it.
        root.Ring(3.6f, 0.45f, Candy.Gold.Full, delay: 0.06f);
        root.Throw("Puff", (12, 15), smoke =>
        {
            (smoke.StartSpeed, smoke.Drag, smoke.Shape) = ((2, 5), 3.5f, EmissionShape.Circle(0.4f));
            (smoke.Lifetime, smoke.StartSize, smoke.StartRotation) = ((0.45f, 0.85f), (0.6f, 1.2f), (0, 360));
            (smoke.StartColor, smoke.OtherStartColor, smoke.SizeOverLifetime) = (Candy.Gold.Light, Candy.Berry.Light, Particles.Swell);
        });
        root.Throw("Streak", 14, rays =>
        {
            (rays.StartSpeed, rays.Drag, rays.FacesMotion, rays.Shape) = ((7, 12), 4, true, EmissionShape.Circle(0.3f));
            (rays.Lifetime, rays.StartSize) = ((0.25f, 0.45f), (0.5f, 1));
            (rays.StartColor, rays.OtherStartColor) = (Color.White, Candy.Gold.Light);
        });
    });

    [Asset("Effects/ParticleEffectAttract")]
    public static Template Attract() => Particles.Moment("Attract", root =>
    {
        // The count of 0 is only a start: Bursts and Rate replace it below. One ring comes at once
        // and then 3 a second for 3.4 seconds; as each lives 0.7 seconds, about two are seen
        // together, and the last may linger until about 4.1 seconds.
        root.Throw("Wave", 0, rings =>
        {
            (rings.Bursts, rings.Rate, rings.Duration, rings.StartSpeed) = ([new Burst(0, 1)], 3, 3.4f, 0);
            (rings.Lifetime, rings.StartSize) = (0.7f, 3.4f);
            (rings.StartColor, rings.OtherStartColor) = (Candy.Grape.Light, Candy.Pink.Light);
            // Age runs from 0 to 1, so a ring starts at its full 3.4, has 1.7 at half its life and
            // ends at nothing. This shrinking is what makes the effect pull inwards.
            rings.SizeOverLifetime = static age => 1 - age;
            // The first list holds colours, the second opacity. A ring fades in until half its
            // life, which hides that it appears at full size, and then stays at 0.9, since by the
            // end it is too small to need fading out.
            rings.ColorOverLifetime = new Gradient([(0, Color.White)], [(0, 0), (0.5f, 0.9f), (1, 0.9f)]);
        });
        // A negative speed sends the sparks from the circle towards its middle. The fastest that
        // live longest cover 2.8 * 0.7 = 1.96, just past the centre 1.8 away; slow, short-lived
        // ones go out on the way.
        root.Throw("Spark", 0, sparks =>
        {
            (sparks.Bursts, sparks.Rate, sparks.Duration) = ([new Burst(0, 10)], 24, 3.4f);
            (sparks.StartSpeed, sparks.Shape) = ((-2.8f, -1.6f), EmissionShape.Circle(1.8f));
            (sparks.Lifetime, sparks.StartSize) = ((0.4f, 0.7f), (0.14f, 0.3f));
            (sparks.StartColor, sparks.OtherStartColor) = (Color.White, Candy.Grape.Light);
        });
    });

    [Asset("Effects/ParticleEffectMirror")]
    public static Template Mirror() => Particles.Moment("Mirror", root =>
    {
        // A single streak that stands still at a size of 4.5 serves as the mirror itself.
        root.Throw("Streak", 1, mirror =>
        {
            (mirror.StartSpeed, mirror.Lifetime, mirror.StartSize) = (0, 0.4f, 4.5f);
            // Clear enough to see who stands behind it.
            (mirror.StartColor, mirror.SizeOverLifetime) = (Color.White.WithAlpha(0.5f), Particles.OutFast);
        });
        root.Throw("Star", 16, stars =>
        {
            (stars.Shape, stars.StartSpeed, stars.Drag) = (EmissionShape.Circle(0.5f), (1.5f, 4.5f), 2.5f);
            (stars.Lifetime, stars.StartSize, stars.Spin) = ((0.5f, 0.9f), (0.16f, 0.34f), (-200, 200));
            (stars.StartColor, stars.OtherStartColor, stars.SizeOverLifetime) = (Candy.Mint.Light, Color.White, Particles.Pop);
        });
        root.Ring(3.4f, 0.5f, Candy.Mint.Light);
        // The longest-lived particles here, the stars, last 0.9 seconds, so the 3 seconds of
        // Passing cut nothing off. Anything added here must end within that time too.
        root.Add<Passing>();
    });

    /// <summary>A falling body hits the ground.</summary>
    public static Template Dust { get; } = Particles.Moment("Dust", root => root.Throw("Puff", (14, 18), dust =>
    {
        (dust.StartSpeed, dust.Drag, dust.Shape) = ((4, 11), 3.5f, EmissionShape.Cone(85, 2.4f));
        (dust.Lifetime, dust.StartSize, dust.StartRotation) = ((0.5f, 1), (1, 2.2f), (0, 360));
        (dust.StartColor, dust.OtherStartColor, dust.SizeOverLifetime) = (Candy.Cream.Light, Candy.Cream.Full, Particles.Swell);
    }));

    /// <summary>A meteor hits the ground. Four times as large as it looks, because it is shown at a quarter of its size.</summary>
    public static Template Impact { get; } = Particles.Moment("Impact", root =>
    {
        // At a quarter of the size this flash measures 3.5 and the ring 4. Compare such quarters,
        // not the bare numbers, with the other effects.
        root.Flash(14, Candy.Gold.Light);
        root.Ring(16, 0.45f, Candy.Gold.Light);
        root.Throw("Fire", (14, 18), flames =>
        {
            (flames.StartSpeed, flames.Drag, flames.Shape, flames.FacesMotion) = ((8, 20), 3, EmissionShape.Cone(80, 3), true);
            (flames.Lifetime, flames.StartSize, flames.SizeOverLifetime) = ((0.4f, 0.8f), (1.4f, 3), Particles.Dwindle);
        });
        root.Throw("Puff", (14, 18), smoke =>
        {
            (smoke.StartSpeed, smoke.Drag, smoke.Shape) = ((4, 12), 3, EmissionShape.Cone(90, 3));
            (smoke.Lifetime, smoke.StartSize, smoke.StartRotation) = ((0.6f, 1.2f), (2, 4), (0, 360));
            (smoke.StartColor, smoke.OtherStartColor, smoke.SizeOverLifetime) = (Candy.Milk.Lip, Candy.Gold.Light, Particles.Swell);
        });
    });

    /// <summary>Goes by itself. The others are removed by whoever shows them.</summary>
    private sealed class Passing : Component
    {
        private const float Seconds = 3;

        protected override void OnStart() => Object.DestroyAfter(Seconds);
    }
}
