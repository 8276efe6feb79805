/*
 * Turns a race into a template for its creature. Make picks the types for behaviour, collision,
 * physics and looks, and Build puts them on one object and links them to each other. What a race
 * needs beyond its types comes as a set-up action, often from GubTricks, and runs when all links
 * are in place. To give a race new tricks, change its line in Make and leave the common body
 * alone.
 */
namespace Mirelo.Content;

/// <summary>
/// The creature of each race as it goes into battle. All have the same square body of weight 1; a race differs by its
/// pictures and by the components that know its tricks.
/// </summary>
internal static class GubTemplates
{
    private const float BodySize = 0.6f;

    /// <summary>
    /// The race's name is also the folder's name: Frog leads to Pictures/Gubs/Frog. Renaming a race
    /// therefore means renaming its pictures.
    /// </summary>
    public static string PicturesPath(GubRaceID race) => $"Pictures/Gubs/{race}";

    /// <summary>
    /// A race without a line of its own gets the plain creature from the last case, so a new one
    /// works at once but has no tricks, and nothing reports a forgotten line.
    /// </summary>
    public static Template Make(GubRaceID race) => race switch
    {
        GubRaceID.Virus => Make<VirusGub, GubCollision, GubPhysics>(race),
        GubRaceID.Carnivorous => Make<CarnivorousGub, GubCollision, GubPhysics>(race,
            gub => gub.m_settings = new CarnivorousGubSettings { baseValue = 20, gubSizeFactor = 8 }),
        GubRaceID.Balloon => Make<BalloonGub, GubCollision, GubPhysics>(race,
            gub => gub.m_settings = new BalloonGubSettings { sizeHpMultiplier = 1.6f }),
        // Smooth enough to slide downhill after a single spell.
        GubRaceID.Frozen => Make<Gub, GubCollision, GubPhysics>(race, gub => gub.m_physics.Collider.Friction = 0.42f),
        GubRaceID.Turtle => Make<Gub, TurtleGubCollision, GubPhysics>(race),
        GubRaceID.Hover => Make<Gub, GubCollision, HoverGubPhysics, HoverGubVisual>(race),
        GubRaceID.Smog => Make<Gub, GubCollision, SmogGubPhysics>(race),
        GubRaceID.Spike => Make<Gub, SpikeGubCollision, GubPhysics>(race),
        GubRaceID.Glutton => Make<Gub, GluttonGubCollision, GubPhysics>(race, GubTricks.Swallow),
        GubRaceID.Ghost => Make<Gub, GubCollision, GhostGubPhysics>(race, GubTricks.Fade),
        GubRaceID.Frog => Make<Gub, GubCollision, GubPhysics>(race, GubTricks.LeaveSlime),
        GubRaceID.Bee => Make<Gub, GubCollision, GubPhysics>(race, GubTricks.HaveQueen),
        GubRaceID.Flame => Make<Gub, GubCollision, GubPhysics>(race, GubTricks.ThrowFire),
        _ => Make<Gub, GubCollision, GubPhysics>(race),
    };

    /// <summary>
    /// Type parameters cannot have defaults, so this overload fills in GubVisual for the races that
    /// do not bring their own looks.
    /// </summary>
    private static Template Make<TGub, TCollision, TPhysics>(GubRaceID race, Action<TGub>? setUp = null)
        where TGub : Gub, new()
        where TCollision : GubCollision, new()
        where TPhysics : GubPhysics, new()
        => Make<TGub, TCollision, TPhysics, GubVisual>(race, setUp);

    private static Template Make<TGub, TCollision, TPhysics, TVisual>(GubRaceID race, Action<TGub>? setUp = null)
        where TGub : Gub, new()
        where TCollision : GubCollision, new()
        where TPhysics : GubPhysics, new()
        where TVisual : GubVisual, new()
        => new(race.ToString(), root => Build<TGub, TCollision, TPhysics, TVisual>(root, race, setUp));

    /// <summary>
    /// The order matters: each component is handed those it refers to, so body, box and rig come
    /// first, then halo and Gub, then the parts that need them. The Gub gets its own links last,
    /// because physics, visual and collision exist only then.
    /// </summary>
    public static void Build<TGub, TCollision, TPhysics, TVisual>(SceneObject root, GubRaceID race, Action<TGub>? setUp = null)
        where TGub : Gub, new()
        where TCollision : GubCollision, new()
        where TPhysics : GubPhysics, new()
        where TVisual : GubVisual, new()
    {
        root.Tag = GubCollision.BOX_TAG;
        var body = root.Add<Body>(body => body.Mass = 1);
        var box = root.Add<BoxCollider>(box =>
        {
            box.Size = new Vector2(BodySize);
            box.Friction = 0.8f;
            box.Restitution = 0.1f;
        });
        var rig = root.Add<GubRig>(rig =>
        {
            rig.PicturesPath = PicturesPath(race);
            rig.Body = body;
            rig.SortingLayer = "Gubs";
        });
        // Starts switched off; the visual receives it as m_halo. The order of -1 keeps it behind
        // the pictures at 1.
        var halo = root.Add<GubHalo>(halo => (halo.m_rig, halo.SortingLayer, halo.Order, halo.Enabled) = (rig, "Gubs", -1, false));
        var gub = root.Add<TGub>();
        var visual = root.Add<TVisual>(visual =>
        {
            (visual.m_animation, visual.m_halo, visual.m_cactusMark) = (rig, halo, AddCactusMark(root));
            visual.m_mealSound = Resources.Require<AudioClip>("Sounds/Battle/Eat");
        });
        var physics = root.Add<TPhysics>(physics => (physics.m_body2d, physics.m_collider2d) = (body, box));
        var collision = root.Add<TCollision>(collision => (collision.m_gub, collision.m_visual, collision.m_physics) = (gub, visual, physics));
        root.Add<GubInteractive>(touch => (touch.m_gub, touch.m_visual) = (gub, visual));
        (gub.m_physics, gub.m_visual, gub.m_collision) = (physics, visual, collision);
        // Must stay at the end. Frozen reaches through gub.m_physics to replace the friction of
        // 0.8 by 0.42, and Swallow and Fade look up components on the object; run earlier, they
        // would find null.
        setUp?.Invoke(gub);
    }

    /// <summary>
    /// The body is 0.6 wide, so 0.3 to the left of its middle is just its edge, and the mark lies
    /// half over it.
    /// </summary>
    private static CactusMark AddCactusMark(SceneObject root)
    {
        // At its side, where no race has an eye.
        var holder = new SceneObject("Cactus Mark", root) { LocalPosition = new Vector2(-0.3f, -0.1f), LocalScale = new Vector2(0.35f) };
        var sprite = holder.AddPicture("Pictures/Effects/CactusMark", "Gubs", 1);
        return holder.Add<CactusMark>(mark => mark.m_sprites = [sprite]);
    }
}
