/*
 * Builds the fireballs that flame Gubs throw, the puff at the throw, the sparks at the hit and the
 * flames on a burning body. GubTricks hands Balls and Shot to the thrower; MakeBall gives each
 * ball s_hit and s_burning, so those two travel with the projectile. Burn is the common base of
 * the lasting fires, while Throw alone makes the short bursts.
 */
namespace Mirelo.Content;

/// <summary>What flames throw, and how it burns.</summary>
internal static class Fire
{
    /// <summary>
    /// One template for each player number, from Fireball0 upwards, so the index in the list is the
    /// player's. Static fields are filled from top to bottom, and MakeBall reads s_hit and
    /// s_burning further down: it must not run before they are set.
    /// </summary>
    public static readonly List<Template<FlameGubProjectile>> Balls =
        [.. Enumerable.Range(0, BattleLayers.MostPlayers).Select(player => new Template<FlameGubProjectile>($"Fireball{player}", MakeBall))];

    public static readonly Template Shot = Particles.Moment("Shot", root => root.Throw("Puff", (4, 6), smoke =>
    {
        (smoke.StartSpeed, smoke.Drag, smoke.Shape) = ((1, 2.4f), 3, EmissionShape.Cone(50, 0.4f));
        (smoke.Lifetime, smoke.StartSize, smoke.SizeOverLifetime) = ((0.25f, 0.45f), (0.2f, 0.4f), Particles.Swell);
        (smoke.StartColor, smoke.OtherStartColor) = (Candy.Gold.Light, Candy.Gold.Lip);
    }));

    private static readonly Clip s_ignites = new Clip("Ignites").Event(0, nameof(SoundCue.PlaySoundInView), "Battle/Fire");

    private static readonly Template s_hit = Particles.Moment("Hit", root =>
    {
        root.Flash(0.9f, Candy.Gold.Light);
        root.Throw("Spark", (5, 8), sparks =>
        {
            (sparks.StartSpeed, sparks.Gravity, sparks.Shape) = ((1.5f, 4), new Vector2(0, -9), EmissionShape.Circle(0.1f));
            (sparks.Lifetime, sparks.StartSize, sparks.StartColor) = ((0.25f, 0.5f), (0.12f, 0.24f), Candy.Gold.Full);
        });
    });

    /// <summary>Flames lick upwards from behind the body, however it lies; the face stays to be seen.</summary>
    private static readonly Template s_burning = Particles.Moment("Burning", root =>
    {
        // The clip's event calls a SoundCue method by name at time 0, so this component has to sit
        // on the same object as the clip.
        root.Add<SoundCue>();
        root.PlayAtOnce(s_ignites);
        root.Burn("Puff", 4, smoke =>
        {
            (smoke.Lifetime, smoke.StartSize, smoke.SizeOverLifetime) = ((0.7f, 1), (0.16f, 0.28f), Particles.Swell);
            (smoke.StartColor, smoke.SortingLayer, smoke.Order) = (Palette.Ink.WithAlpha(0.35f), "Gubs", -3);
        });
        // The order of -2 puts the flames before the smoke at -3 and behind the halo of a Gub at
        // -1. The wider circle of 0.38 replaces the 0.26 that Burn sets.
        root.Burn("Fire", 26, flames =>
        {
            (flames.Lifetime, flames.StartSize, flames.SizeOverLifetime) = ((0.4f, 0.65f), (0.45f, 0.65f), Particles.Pop);
            (flames.SortingLayer, flames.Order, flames.Shape) = ("Gubs", -2, EmissionShape.Circle(0.38f));
        });
    });

    private static void MakeBall(SceneObject root)
    {
        var body = root.Add<Body>();
        // The shift makes a mask with a single bit, that of the ghosts' layer.
        var ball = root.Add<CircleCollider>(circle => (circle.Radius, circle.IncludeLayers) = (0.14f, 1 << BattleLayers.GhostGub));
        new SceneObject("Picture", root) { LocalScale = new Vector2(0.45f) }.AddPicture("Pictures/Effects/Fire", "Gubs", 1);
        root.Burn("Spark", 22, sparks =>
        {
            (sparks.Lifetime, sparks.StartSize, sparks.SizeOverLifetime) = ((0.25f, 0.45f), (0.14f, 0.24f), Particles.Dwindle);
            (sparks.StartColor, sparks.OtherStartColor, sparks.PlaysAtOnce) = (Candy.Gold.Light, Candy.Gold.Full, true);
        });
        root.Add<FlameGubProjectile>(projectile =>
        {
            (projectile.rigidbody2d, projectile.collider, projectile.hitEffect) = (body, ball, s_hit);
            projectile.damageSettings = new() { damageDelays = [1, 2, 2], burnEffectRandomFactor = 0.15f, effectPrefab = s_burning };
        });
    }

    /// <summary>Rises from the object for as long as it is there.</summary>
    private static void Burn(this SceneObject root, string picture, float rate, Action<ParticleSystem> setUp) => root.Throw(picture, 0, fire =>
    {
        (fire.Bursts, fire.Duration, fire.Loops, fire.Rate) = ([], 1, true, rate);
        (fire.StartSpeed, fire.Gravity, fire.Shape) = (0, new Vector2(0, 2.6f), EmissionShape.Circle(0.26f));
        // Runs last, so that a caller can replace any default above. With no starting speed the
        // upward gravity alone lifts the particles: without drag, one that lives 0.65 seconds
        // rises 0.5 * 2.6 * 0.65 * 0.65, about 0.55.
        setUp(fire);
    });
}
