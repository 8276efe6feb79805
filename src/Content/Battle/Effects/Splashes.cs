/*
 * Shows a splash with its sound when a Gub enters this object's trigger while falling fast enough.
 * The trigger callback checks and shows, and the frame callback runs down the pause that one
 * splash imposes on the next.
 */
namespace Mirelo.Content;

/// <summary>Whoever falls into the water throws it up.</summary>
internal sealed class Splashes : Component, ICollisionListener
{
    private const float Pause = 0.12f;
    private const float SlowestFall = 1;
    private const float Seconds = 2;

    private static readonly Template s_splash = Particles.Moment("Splash", root =>
    {
        root.Throw("Drop", (7, 10), drops =>
        {
            (drops.StartSpeed, drops.Gravity, drops.Shape) = ((2.5f, 5), new Vector2(0, -11), EmissionShape.Cone(40, 0.5f));
            (drops.Lifetime, drops.StartSize, drops.StartColor) = ((0.45f, 0.8f), (0.12f, 0.26f), Candy.Sky.Light);
            drops.SizeOverLifetime = Particles.Dwindle;
        });
        root.Ring(1.6f, 0.4f, Color.White);
    });

    /// <summary>
    /// One pause for the whole water, not for each Gub: two that fall in within 0.12 seconds make
    /// one splash.
    /// </summary>
    private float m_pause;

    public void OnTriggerEnter(Collider own, Collider other)
    {
        // Upwards is positive, so a fall at -3 passes and a drift at -0.5 does not.
        if (m_pause > 0 || other.Object.Get<Gub>() is not { } gub || gub.GetPhysics.Body.Velocity.Y > -SlowestFall)
            return;
        m_pause = Pause;
        var place = new Vector2(gub.XCoord, own.Bounds.Max.Y);
        s_splash.ShowAt(place, Seconds);
        SoundCue.Play("Battle/Splash", place);
    }

    protected override void OnFrame() => m_pause -= Time.Delta;
}
