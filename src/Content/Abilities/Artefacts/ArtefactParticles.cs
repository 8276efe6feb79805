/*
 * Describes the particle effects of the artefacts as templates, each with a builder that adds
 * emitters to a root object. ArtefactBattleSettings hands Lightning, Floating, Tide and Merged to
 * the battle, while ArtefactCues shows Merging and Silence itself. SecondsToStrike ties the
 * lightning's picture, sound and blow together, so they have to be changed through it and not one
 * by one.
 */
namespace Mirelo.Content;

/// <summary>What flies and shines while an artefact works. All play at once; the artefact removes them.</summary>
internal static class ArtefactParticles
{
    /// <summary>From the mark on the ground to the blow.</summary>
    public const float SecondsToStrike = 0.5f;

    /// <summary>What glows, glows in bad weather too.</summary>
    public const string AboveDarkness = "Pointer";

    /// <summary>More than any arena.</summary>
    private const float TideWidth = 64;

    /// <summary>From the water's left end, which lies far beyond the field.</summary>
    private const float TideStart = 22;

    /// <summary>First the place, then the bolt.</summary>
    public static Template Lightning { get; } = Particles.Moment("Lightning", root =>
    {
        // The mark lives exactly until the strike and is gone when the bolt comes. It draws
        // together meanwhile, from 2.4 * 1.6 = 3.84 down to 2.4 * 0.8 = 1.92.
        root.Throw("Aim", 1, aim =>
        {
            (aim.StartSpeed, aim.Lifetime, aim.StartSize, aim.StartColor, aim.Spin) = (0, SecondsToStrike, 2.4f, Candy.Gold.Light, 120);
            (aim.SizeOverLifetime, aim.ColorOverLifetime) = (static age => 1.6f - 0.8f * age, null);
        });
        // Half the bolt's size of 10, so that a bolt centred here ends at the mark and not below
        // it.
        var strike = new SceneObject("Strike", root) { LocalPosition = new Vector2(0, 5) };
        strike.Throw("Bolt", 1, bolt =>
        {
            (bolt.StartDelay, bolt.StartSpeed, bolt.Lifetime, bolt.StartSize) = (SecondsToStrike, 0, 0.32f, 10);
            // The dip to a quarter makes the bolt flicker: in a life of 0.32 seconds it is weakest
            // after 0.13 and bright again after 0.16.
            bolt.ColorOverLifetime = new Gradient([(0, Color.White)], [(0, 1), (0.3f, 1), (0.4f, 0.25f), (0.5f, 1), (1, 0)]);
        });
        root.Flash(5, Candy.Gold.Light).StartDelay = SecondsToStrike;
        root.Ring(3.2f, 0.4f, Color.White, delay: SecondsToStrike);
        root.Throw("Streak", 12, sparks =>
        {
            (sparks.StartDelay, sparks.StartSpeed, sparks.Drag, sparks.FacesMotion) = (SecondsToStrike, (5, 10), 4, true);
            (sparks.Shape, sparks.Lifetime, sparks.StartSize) = (EmissionShape.Cone(95, 0.4f), (0.25f, 0.5f), (0.4f, 0.9f));
            (sparks.StartColor, sparks.OtherStartColor) = (Color.White, Candy.Gold.Light);
        });
        // Has to follow the last emitter, since it reaches only those that exist by now.
        foreach (var light in root.GetAllInChildren<ParticleSystem>())
            light.SortingLayer = AboveDarkness;
        root.Add<SoundWhenMade>(sound => (sound.Clip, sound.Delay) = ("Battle/Thunder", SecondsToStrike));
        // The mark at the screen's edge lasts 1.2 seconds, longer than aim and bolt together,
        // which take 0.82.
        root.Add<SeenFromAfar>(sight => (sight.ArtefactId, sight.Seconds) = (ArtefactEffectIds.LIGHTNING, SecondsToStrike + 0.7f));
    });

    /// <summary>Around each Gub that floats.</summary>
    public static Template Floating { get; } = Particles.Moment("Floating", root =>
    {
        // A steady stream instead of a burst: 7 a second, living 0.7 to 1.3 seconds, keep about 5
        // to 9 streaks in the air.
        root.Throw("Streak", 0, wind =>
        {
            (wind.Loops, wind.Rate, wind.Duration, wind.Shape) = (true, 7, 1, EmissionShape.Box(new Vector2(1.3f, 0.4f)));
            (wind.StartSpeed, wind.Lifetime, wind.StartSize) = ((2.2f, 4), (0.7f, 1.3f), (0.3f, 0.7f));
            (wind.FacesMotion, wind.StartColor, wind.OtherStartColor) = (true, Candy.Sky.Light.WithAlpha(0.8f), Color.White);
        });
        root.Throw("Spark", 0, stars =>
        {
            (stars.Loops, stars.Rate, stars.Duration, stars.Shape) = (true, 5, 1, EmissionShape.Box(new Vector2(1.5f, 0.6f)));
            (stars.StartSpeed, stars.Lifetime, stars.StartSize, stars.Spin) = ((1, 2.4f), (1, 1.8f), (0.16f, 0.34f), (-90, 90));
            (stars.StartColor, stars.OtherStartColor, stars.SizeOverLifetime) = (Candy.Gold.Light, Color.White, Particles.Pop);
        });
    });

    /// <summary>Sunlight lies on the water and holds it down. Its object stands at the water's left end.</summary>
    public static Template Tide { get; } = Particles.Moment("Tide", root =>
    {
        // The emitters spread to both sides of their object, so it stands at 22 + 64 / 2 = 54, and
        // the light covers 22 to 86 from the water's left end.
        var middle = new SceneObject("Surface", root) { LocalPosition = new Vector2(TideStart + TideWidth / 2, 0) };
        // The rate belongs to the width: 420 a second living 1.2 seconds on average are about 500
        // lights on 64 units. A wider tide with the same rate would look thinner.
        middle.Throw("Glow", 0, light =>
        {
            (light.Loops, light.Rate, light.Duration, light.IsLocal) = (true, 420, 1, true);
            (light.Shape, light.StartSpeed) = (EmissionShape.Box(new Vector2(TideWidth, 0.1f)), 0);
            (light.Lifetime, light.StartSize, light.StartColor) = ((0.8f, 1.6f), (0.9f, 1.5f), Candy.Gold.Full.WithAlpha(0.55f));
            // Starts and ends invisible, so that no single light is seen to pop up or vanish in
            // the endless stream.
            light.ColorOverLifetime = new Gradient([(0, Color.White)], [(0, 0), (0.3f, 1), (1, 0)]);
        });
        middle.Throw("Spark", 0, sparks =>
        {
            (sparks.Loops, sparks.Rate, sparks.Duration, sparks.IsLocal) = (true, 240, 1, true);
            (sparks.Shape, sparks.StartSpeed) = (EmissionShape.Box(new Vector2(TideWidth, 0.3f)), (0.3f, 1.1f));
            (sparks.Lifetime, sparks.StartSize, sparks.SizeOverLifetime) = ((0.5f, 1.1f), (0.25f, 0.6f), Particles.Pop);
            (sparks.StartColor, sparks.OtherStartColor) = (Candy.Gold.Light, Color.White);
        });
        // The ground hides what lies behind it.
        foreach (var light in root.GetAllInChildren<ParticleSystem>())
            (light.SortingLayer, light.Order) = ("Water", 1);
    });

    /// <summary>All are drawn to the pot's middle.</summary>
    public static Template Merging { get; } = Particles.Moment("Merging", root =>
    {
        // Three rings follow each other at 0, 0.15 and 0.3 seconds. Each shrinks from 4 to 4 *
        // 0.15 = 0.6 and grows clearer on its way in, which makes the pull towards the middle. The
        // last one ends after 0.8 seconds, when the bubbles stop coming too.
        root.Throw("Wave", 3, rings =>
        {
            (rings.Bursts, rings.StartSpeed, rings.Lifetime) = ([new Burst(0, 1), new Burst(0.15f, 1), new Burst(0.3f, 1)], 0, 0.5f);
            (rings.Duration, rings.StartSize, rings.StartColor, rings.OtherStartColor) = (0.5f, 4, Candy.Grape.Light, Candy.Leaf.Light);
            (rings.SizeOverLifetime, rings.ColorOverLifetime) = (static age => 1 - age * 0.85f, new Gradient([(0, Color.White)], [(0, 0), (0.5f, 1), (1, 0.6f)]));
        });
        // 40 a second for 0.8 seconds make about 32 bubbles, and the last are gone after 1.8
        // seconds, well within the time ArtefactCues gives the effect.
        root.Throw("Bubble", 0, bubbles =>
        {
            (bubbles.Rate, bubbles.Duration, bubbles.Shape, bubbles.StartSpeed) = (40, 0.8f, EmissionShape.Circle(1.2f), (0.4f, 1.4f));
            (bubbles.Gravity, bubbles.Lifetime, bubbles.StartSize) = (new Vector2(0, 2.5f), (0.5f, 1), (0.14f, 0.36f));
            (bubbles.StartColor, bubbles.OtherStartColor, bubbles.SizeOverLifetime) = (Candy.Leaf.Light, Candy.Grape.Light, Particles.Pop);
        });
    });

    /// <summary>A lotus opens over the head of each Gub that can't be helped now.</summary>
    public static Template<VisualEffect> Silence { get; } = Particles.Effect("Silence", root =>
    {
        root.Throw("Wave", 1, wave =>
        {
            (wave.StartSpeed, wave.Lifetime, wave.StartSize, wave.StartColor) = (0, 0.7f, 2.2f, Candy.Pink.Light);
            (wave.SizeOverLifetime, wave.ColorOverLifetime) = (Particles.OutFast, Gradient.FadingOut(Color.White, 0.2f));
        });
        // Sits above the root, which ArtefactCues lets follow the Gub; being local, the lotus goes
        // along with it instead of staying where it opened.
        new SceneObject("Lotus", root) { LocalPosition = new Vector2(0, 0.75f) }.Throw("Petal", 1, lotus =>
        {
            lotus.Sprite = Resources.Require<Sprite>("Pictures/Artefacts/Tranquility");
            (lotus.StartSpeed, lotus.Lifetime, lotus.StartSize, lotus.Shape, lotus.IsLocal) = ((0.15f, 0.25f), (1.8f, 2.3f), 0.75f, EmissionShape.Cone(0), true);
            // Opens in the first fifth of its life, about 0.4 of 2 seconds, then keeps its size.
            // Without the limit the ease would be asked for values far beyond 1.
            lotus.SizeOverLifetime = static age => Ease.OutBack(MathF.Min(1, age * 5));
            lotus.ColorOverLifetime = Gradient.FadingOut(Color.White, 0.8f);
        });
    });

    /// <summary>The largest one has grown beyond its size.</summary>
    public static Template Merged { get; } = Particles.Moment("Merged", root =>
    {
        root.Flash(4, Candy.Leaf.Light);
        root.Ring(4.2f, 0.5f, Candy.Leaf.Light);
        // The smaller ring starts a little later, so the two are seen one after the other.
        root.Ring(3, 0.5f, Candy.Grape.Light, delay: 0.1f);
        root.Throw("Star", (12, 15), stars =>
        {
            (stars.StartSpeed, stars.Drag, stars.Shape) = ((2, 5.5f), 2.5f, EmissionShape.Circle(0.5f));
            (stars.Lifetime, stars.StartSize, stars.Spin) = ((0.5f, 1), (0.2f, 0.45f), (-200, 200));
            (stars.StartColor, stars.OtherStartColor, stars.SizeOverLifetime) = (Candy.Leaf.Light, Candy.Gold.Light, Particles.Pop);
        });
    });
}
