namespace Mirelo.Content;

/// <summary>
/// Short ways to write effects. An effect is a root with one particle system for each kind of thing that flies:
/// <code>
/// Particles.Effect("Birth", root =>
/// {
///     root.Throw("Puff", 6, fx => fx.Lifetime = 0.5f);
///     root.Throw("Star", 5, fx => fx.Gravity = new(0, -6));
/// })
/// </code>
/// Pictures are white; who plays an effect may colour it, and then all of it.
/// </summary>
internal static class Particles
{
    /// <summary>For a pool: plays when it is told to. One that loops needs a <see cref="HaltParticleSystemAfter"/> on its root to end.</summary>
    public static Template<VisualEffect> Effect(string name, Action<SceneObject> build) => new(name, root =>
    {
        build(root);
        root.Add<VisualEffect>(effect => effect.m_timeLimiter = root.Get<HaltParticleSystemAfter>());
    });

    /// <summary>Plays at once; whoever made it removes it.</summary>
    public static Template Moment(string name, Action<SceneObject> build) => new(name, root =>
    {
        build(root);
        foreach (var particles in root.GetAllInChildren<ParticleSystem>())
            particles.PlaysAtOnce = true;
    });

    /// <summary>So many pictures in one burst; they fade away unless told otherwise.</summary>
    public static ParticleSystem Throw(this SceneObject root, string picture, FloatRange count, Action<ParticleSystem> setUp) =>
        new SceneObject(picture, root).Add<ParticleSystem>(particles =>
        {
            particles.Sprite = Resources.Require<Sprite>($"Pictures/Effects/{picture}");
            (particles.SortingLayer, particles.PlaysAtOnce) = ("Effects", false);
            (particles.Duration, particles.Bursts) = (0.1f, [new Burst(0, count)]);
            particles.ColorOverLifetime = Gradient.FadingOut(Color.White, 0.6f);
            setUp(particles);
        });

    /// <summary>One ring that runs outwards.</summary>
    public static ParticleSystem Ring(this SceneObject root, float size, float seconds, Color color, float delay = 0) => root.Throw("Wave", 1, ring =>
    {
        (ring.StartSize, ring.Lifetime, ring.StartSpeed, ring.StartDelay) = (size, seconds, 0, delay);
        (ring.StartColor, ring.IsLocal) = (color, true);
        ring.SizeOverLifetime = OutFast;
        ring.ColorOverLifetime = Gradient.FadingOut(Color.White, 0.2f);
    });

    /// <summary>A short light.</summary>
    public static ParticleSystem Flash(this SceneObject root, float size, Color color) => root.Throw("Glow", 1, light =>
    {
        (light.StartSpeed, light.Lifetime, light.StartSize, light.StartColor) = (0, 0.25f, size, color);
        light.ColorOverLifetime = Gradient.FadingOut(Color.White, 0.1f);
    });

    public static float OutFast(float age) => 1 - (1 - age) * (1 - age) * (1 - age);

    /// <summary>Pops up a little too large and dwindles.</summary>
    public static float Pop(float age) => age < 0.15f ? age / 0.15f * 1.2f : 1.2f * (1 - (age - 0.15f) / 0.85f * 0.8f);

    public static float Dwindle(float age) => 1 - age * age;

    public static float Swell(float age) => 0.5f + 0.7f * OutFast(age);
}
