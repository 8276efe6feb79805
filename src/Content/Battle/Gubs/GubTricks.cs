/*
 * Adds to a finished Gub what its race needs. GubTemplates passes these methods as set-up actions,
 * which run at the end of Build, so they may rely on the collision, physics and rig being there.
 * Some only fill in values of such a component; others add a component and the child objects it
 * controls. Slime stands apart, as settings shared by all who read them.
 */
namespace Mirelo.Content;

/// <summary>What some races carry on top of the common body.</summary>
internal static class GubTricks
{
    /// <summary>
    /// A full turn in 12 seconds is 30 degrees a second. Even speed and an end that looks like the
    /// start let the loop repeat without a jerk.
    /// </summary>
    private static readonly Clip s_turn = new Clip("Turn", WrapMode.Loop).Rotation("", Ease.Linear, (0, 0), (12, 360));

    public static void Swallow(Gub gub)
    {
        // Works only for a Gub built with GluttonGubCollision; with another collision type the
        // lookup gives null and the next line throws. The types in GubTemplates.Make and the trick
        // must change together.
        var mouth = gub.Get<GluttonGubCollision>()!;
        mouth.m_eatGrowFactor = AnimationCurve.Linear(1, 4, 14);
        mouth.m_eatOffspringFactor = AnimationCurve.Linear(1, 3, 14);
        mouth.m_fx = Munching.Add(gub.Object);
    }

    public static void Fade(Gub gub)
    {
        var body = gub.Get<GhostGubPhysics>()!;
        body.m_spritesAffectedByVoid = [gub.Get<GubRig>()!];
        // In the void they slip past everybody down to where the water comes first.
        body.m_timeAfterGoingToTheVoid = 12;
    }

    public static void LeaveSlime(Gub gub) => gub.Object.Add<GubSlime>(slime => slime.m_gub = gub);

    public static readonly GubSlime.Settings Slime = new()
    {
        particlePrefab = new Template<GubSlimeParticle>("Slime", root =>
        {
            root.Layer = BattleLayers.ArenaElement;
            root.Add<CircleCollider>(circle => (circle.Radius, circle.IsTrigger) = (0.32f, true));
            var drop = new SceneObject("Drop", root) { LocalPosition = new Vector2(0, -0.25f) };
            // Below all drops, so that they stand out from a ground of their colour as one.
            var edge = drop.AddPicture("Pictures/Effects/SlimeEdge", "Ground", 1);
            var sprite = drop.AddPicture("Pictures/Effects/Slime", "Ground", 2);
            // Both pictures start fully transparent and stay unseen until they are tinted. The
            // particle gets both of them below.
            edge.Tint = sprite.Tint = Color.Clear;
            root.Add<GubSlimeParticle>(particle =>
            {
                particle.m_spriteRenderer = [edge, sprite];
                particle.spritesScatterFactor = 0.015f;
                particle.m_saturationMultiplier = 0.8f;
            });
        }),
    };

    public static void HaveQueen(Gub gub)
    {
        // So low that it swells upwards, clear of her face.
        var crown = new SceneObject("Crown", gub.Object) { LocalPosition = new Vector2(0, 0.1f) };
        // The picture hangs 0.26 above its parent, so scaling the parent moves it up as it grows.
        // At scale 1 it sits 0.36 above the middle of the Gub.
        new SceneObject("Picture", crown) { LocalPosition = new Vector2(0, 0.26f), LocalScale = new Vector2(0.3f) }.AddPicture("Pictures/Icons/Crown", "Gubs", 1);
        crown.SetActive(false);
        // Wide enough to shine out of a swarm.
        var glow = new SceneObject("Glow", gub.Object);
        new SceneObject("Light", glow).AddPicture("Pictures/Effects/Glow", "Gubs", -2, size: 2.6f).Tint = Candy.Gold.Full;
        var rays = new SceneObject("Rays", glow);
        rays.AddPicture("Pictures/Hud/Rays", "Gubs", -2, size: 3.6f).Tint = Candy.Gold.Full;
        rays.PlayAtOnce(s_turn);
        // Crown and glow both start hidden, since every bee carries them but not every bee is
        // queen. BeeQueenGub holds them as crown and blur.
        glow.SetActive(false);
        gub.Object.Add<BeeQueenGub>(queen =>
        {
            queen.gub = gub;
            (queen.crown, queen.blur) = (crown, glow);
            queen.generateGubTime = [11, 9, 7, 5];
        });
    }

    public static void ThrowFire(Gub gub) => gub.Object.Add<FlameGub>(flame =>
    {
        flame.gub = gub;
        flame.throwAngle = 70;
        flame.shootEffect = Fire.Shot;
        flame.projectilePrefabs = Fire.Balls;
        // From entry to entry the waits get shorter and the throws stronger: from 4 to 7 with a
        // power of 250 to 400, up to 3 to 5 with 300 to 450. Keep each minimum below its maximum.
        flame.gubLevelThrowSettings =
        [
            new() { throwDelayMin = 4, throwDelayMax = 7, throwPowerMin = 250, throwPowerMax = 400 },
            new() { throwDelayMin = 3.5f, throwDelayMax = 6, throwPowerMin = 280, throwPowerMax = 430 },
            new() { throwDelayMin = 3, throwDelayMax = 5, throwPowerMin = 300, throwPowerMax = 450 },
        ];
    });
}
