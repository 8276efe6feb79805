/*
 * Builds the bubble of the repelling spell from four named children: a light, a skin, running
 * rings and drops. The three clips find these children by name, so a renamed child has to be
 * renamed in the clips too. The StateAnimator leads from appearing to trembling, and "finished"
 * leads to the burst, which stops the rings and lets the drops loose. RepelSpellCircle gets the
 * light, the animator and the two force numbers.
 */
namespace Mirelo.Content;

/// <summary>A trembling bubble; rings run from it for as long as it pushes.</summary>
internal static class RepelBubble
{
    private const float Push = 1.2f;
    private const float Calm = 2;

    private static readonly Clip s_appearing = new Clip("Appearing")
        .Scale("Skin", Ease.OutElastic, (0, 0.1f), (0.7f, 1))
        .Alpha("Light", (0, 0), (0.3f, 0.7f));

    /// <summary>
    /// Width and height change against each other, so the area stays nearly the same: 1.05 * 0.95 =
    /// 0.9975. The first and last keys are equal, which keeps the loop free of jumps.
    /// </summary>
    private static readonly Clip s_trembling = new Clip("Trembling", WrapMode.Loop)
        .Stretch("Skin", (0, Vector2.One), (0.25f, new(1.05f, 0.95f)), (0.5f, Vector2.One), (0.75f, new(0.95f, 1.05f)), (1, Vector2.One));

    /// <summary>
    /// The skin stays opaque until 0.08, the moment the drops are switched on, and has faded by
    /// 0.14, so the drops seem to come out of it.
    /// </summary>
    private static readonly Clip s_bursting = new Clip("Bursting")
        .Scale("Skin", Ease.OutCubic, (0, 1), (0.14f, 1.25f))
        .Alpha("Skin", (0, 1), (0.08f, 1), (0.14f, 0))
        .Alpha("Light", (0, 0.7f), (0.14f, 0))
        .Active("Pulses", (0, true), (0.01f, false))
        .Active("Drops", (0, false), (0.08f, true));

    public static readonly Template<RepelSpellCircle> Template = new("Repel", root =>
    {
        // Its width is measured, so it doesn't change.
        var light = new SceneObject("Light", root).AddPicture("Pictures/Effects/Glow", "Effects", size: 2);
        light.Tint = Candy.Mint.Light;
        new SceneObject("Skin", root).AddPicture("Pictures/Effects/Shield", "Effects", size: 2);
        AddPulses(new SceneObject("Pulses", root));
        AddDrops(new SceneObject("Drops", root));
        // Trembling loops and has no way out of its own, so the bubble's end depends on
        // "finished". That way names no starting state, so it isn't tied to Trembling.
        var animator = root.Add<StateAnimator>(animator => animator
            .State("Appearing", s_appearing).State("Trembling", s_trembling).State("Bursting", s_bursting)
            .Way(null, "Bursting", "finished").Way("Appearing", "Trembling"));
        root.Add<RepelSpellCircle>(bubble =>
        {
            (bubble.m_referenceSpriteRenderer, bubble.m_animator) = (light, animator);
            (bubble.m_innerCircleForceMultiplier, bubble.m_velocityDecayPerSecond) = (Push, Calm);
        });
    });

    /// <summary>
    /// The rings have no speed and grow instead; being local, they move along with the bubble. If
    /// OutFast runs from 0 to 1, a ring grows from 0.33 * 6 = 1.98, about the width of the skin, to
    /// 6.
    /// </summary>
    private static void AddPulses(SceneObject root) => root.Throw("Wave", 0, rings =>
    {
        (rings.PlaysAtOnce, rings.Loops, rings.Rate, rings.Duration) = (true, true, 1.6f, 1);
        (rings.Lifetime, rings.StartSpeed, rings.StartSize, rings.IsLocal) = (0.9f, 0, 6, true);
        (rings.StartColor, rings.SizeOverLifetime) = (Candy.Mint.Light, static age => 0.33f + 0.67f * Particles.OutFast(age));
        rings.ColorOverLifetime = Gradient.FadingOut(Color.White.WithAlpha(0.8f), 0.2f);
    });

    private static void AddDrops(SceneObject root)
    {
        // Switched off before the drops are added, because they play at once and would otherwise
        // burst when the bubble is made. The bursting clip switches them on.
        root.SetActive(false);
        root.Throw("Drop", 16, drops =>
        {
            (drops.PlaysAtOnce, drops.Shape, drops.StartSpeed) = (true, EmissionShape.Circle(1), (1.5f, 4));
            (drops.Gravity, drops.FacesMotion, drops.Lifetime) = (new Vector2(0, -9), true, (0.4f, 0.8f));
            (drops.StartSize, drops.StartColor, drops.SizeOverLifetime) = ((0.1f, 0.22f), Candy.Mint.Light, Particles.Dwindle);
        });
    }
}
