/*
 * Builds a falling stone scaled by the size given to Make, and a separate impact effect with its
 * sound. Make first puts the body, picture, fire, trail, two colliders and landing mark on one
 * root, then hands them to the Meteor component, which therefore has to be added after them. The
 * fire and the mark hang on the stone, but LandingMark moves its own object to the computed
 * landing point in every late frame.
 */
namespace Mirelo.Content;

/// <summary>Burning stones. A mark on the ground runs ahead of each, so that one sees where it will come down.</summary>
internal static class MeteorTemplates
{
    /// <summary>
    /// Measured before the root is scaled. Picture and capsule both span 2 * 0.55 = 1.1, so the
    /// stone is solid where it is seen.
    /// </summary>
    private const float Radius = 0.55f;

    /// <summary>It kills a little beyond its skin, or the stone would push its victims out of reach.</summary>
    private const float FireRadius = 0.68f;

    private const float LongestFall = 6;

    /// <summary>
    /// "Aim" has to match the name of the child in AddLandingMark. The scale ends where it began,
    /// but the turn jumps from 36 degrees back to 0, so the loop looks smooth only with a picture
    /// that repeats every tenth of a turn.
    /// </summary>
    private static readonly Clip s_pulsing = new Clip("Pulsing", WrapMode.Loop)
        .Scale("Aim", (0, 1.1f), (0.2f, 0.85f), (0.4f, 1.1f)).Rotation("Aim", Ease.Linear, (0, 0), (0.4f, 36));

    /// <summary>Four times as large as it looks, because it is shown at a quarter of its size.</summary>
    public static Template Impact { get; } = new("Impact", root =>
    {
        SpellEffects.Impact.Instantiate(root);
        root.Add<SoundWhenMade>(sound => sound.Clip = "Battle/Explosion");
    });

    public static Template<Meteor> Make(float size) => new("Meteor", root =>
    {
        root.Layer = BattleLayers.Meteor;
        root.LocalScale = new Vector2(size);
        var body = root.Add<Body>(body => body.Mass = 4 * size);
        var stone = root.AddPicture("Pictures/Effects/Meteor", ArtefactParticles.AboveDarkness, 2, size: 2 * Radius);
        var fire = AddFire(root);
        // The width is multiplied by size here, while picture and colliders get no size of their
        // own and rely on the root's scale.
        var trail = root.Add<TrailRenderer>(trail =>
        {
            (trail.SortingLayer, trail.Width, trail.Lifetime) = (ArtefactParticles.AboveDarkness, 1.3f * size, 0.45f);
            trail.Colors = new Gradient([(0, Candy.Gold.Light), (0.3f, Candy.Gold.Full), (1, Candy.Berry.Full)], [(0, 0.9f), (1, 0)]);
        });
        var solid = root.Add<CapsuleCollider>(capsule => (capsule.Size, capsule.Friction, capsule.Restitution) = (new Vector2(2 * Radius), 0.9f, 0.15f));
        // A trigger, so it reports touches without pushing. It reaches 0.68 - 0.55 = 0.13 beyond
        // the solid capsule, before scaling.
        var deadly = root.Add<CircleCollider>(circle => (circle.Radius, circle.IsTrigger) = (FireRadius, true));
        var mark = AddLandingMark(root);
        root.Add<Meteor>(meteor =>
        {
            (meteor.m_body, meteor.m_sprite, meteor.m_trailRenderer) = (body, stone, trail);
            (meteor.m_capsuleCollider, meteor.m_triggerCollider) = (solid, deadly);
            (meteor.m_visualsToHideWhenFallen, meteor.m_fallenColor) = ([fire, mark], Color.FromHex("#B9A8B8"));
            meteor.m_fallLayer = 1 << BattleLayers.Terrain;
            // AllGubs goes in unshifted because it is a mask already; the other two are layer
            // numbers and have to be shifted first.
            meteor.m_explosionLayer = BattleLayers.AllGubs | 1 << BattleLayers.Fruits | 1 << BattleLayers.Meteor;
        });
        root.Add<SoundWhenMade>(sound => sound.Clip = "Artefacts/MeteorFalls");
    });

    private static SceneObject AddFire(SceneObject root)
    {
        var fire = new SceneObject("Burning", root);
        fire.AddPicture("Pictures/Effects/Glow", ArtefactParticles.AboveDarkness, size: 3.4f).Tint = Candy.Gold.Full.WithAlpha(0.8f);
        // Nothing bursts at the start; the rate feeds the fire. At 75 a second and lives of 0.1 to
        // 0.26 seconds, about 13 flames burn at once.
        fire.Throw("Fire", 0, flames =>
        {
            (flames.PlaysAtOnce, flames.Loops, flames.Rate, flames.Duration) = (true, true, 75, 1);
            (flames.Shape, flames.StartSpeed, flames.Lifetime) = (EmissionShape.Circle(0.35f), (0, 0.5f), (0.1f, 0.26f));
            (flames.StartSize, flames.StartRotation, flames.Spin, flames.Order) = ((0.7f, 1.25f), (-25, 25), (-90, 90), 1);
            (flames.SortingLayer, flames.SizeOverLifetime) = (ArtefactParticles.AboveDarkness, Particles.Dwindle);
        });
        return fire;
    }

    private static SceneObject AddLandingMark(SceneObject root)
    {
        var mark = new SceneObject("Landing Mark", root);
        // The picture has an object of its own because LandingMark switches it off while no ground
        // is found. Were the mark itself switched off, its late frames would stop and it could not
        // show itself again.
        var aim = new SceneObject("Aim", mark);
        aim.AddPicture("Pictures/Effects/Aim", ArtefactParticles.AboveDarkness, 3, size: 1.2f).Tint = Candy.Berry.Full;
        mark.PlayAtOnce(s_pulsing);
        mark.Add<LandingMark>(landing => landing.m_aim = aim);
        aim.Add<SeenFromAfar>(sight => (sight.ArtefactId, sight.Seconds) = (ArtefactEffectIds.METEOR_SHOWER, LongestFall));
        return mark;
    }
}
