namespace Mirelo.Content;

/// <summary>What some races carry on top of the common body.</summary>
internal static class GubTricks
{
    public static void Swallow(Gub gub)
    {
        var mouth = gub.Get<GluttonGubCollision>()!;
        mouth.m_eatGrowFactor = AnimationCurve.Linear(1, 4, 14);
        mouth.m_eatOffspringFactor = AnimationCurve.Linear(1, 3, 14);
    }

    public static void Fade(Gub gub) => gub.Get<GhostGubPhysics>()!.m_spritesAffectedByVoid = [gub.Get<GubRig>()!];

    public static void LeaveSlime(Gub gub) => gub.Object.Add<GubSlime>(slime => slime.m_gub = gub);

    public static readonly GubSlime.Settings Slime = new()
    {
        particlePrefab = new Template<GubSlimeParticle>("Slime", root =>
        {
            root.Layer = BattleLayers.ArenaElement;
            root.Add<CircleCollider>(circle => (circle.Radius, circle.IsTrigger) = (0.32f, true));
            var drop = new SceneObject("Drop", root) { LocalPosition = new Vector2(0, -0.25f) };
            var sprite = drop.AddPicture("Pictures/Effects/Slime", "Ground", 1);
            sprite.Tint = Color.Clear;
            root.Add<GubSlimeParticle>(particle =>
            {
                particle.m_spriteRenderer = [sprite];
                particle.spritesScatterFactor = 0.015f;
                particle.m_saturationMultiplier = 0.8f;
            });
        }),
    };

    public static void HaveQueen(Gub gub)
    {
        var crown = new SceneObject("Crown", gub.Object) { LocalPosition = new Vector2(0, 0.36f) };
        new SceneObject("Picture", crown) { LocalScale = new Vector2(0.3f) }.AddPicture("Pictures/Icons/Crown", "Gubs", 1);
        crown.SetActive(false);
        var glow = new SceneObject("Glow", gub.Object) { LocalScale = new Vector2(1.5f) };
        glow.AddPicture("Pictures/Effects/Glow", "Gubs", -2).Tint = Candy.Gold.Light.WithAlpha(0.8f);
        glow.SetActive(false);
        gub.Object.Add<BeeQueenGub>(queen =>
        {
            queen.gub = gub;
            (queen.crown, queen.blur) = (crown, glow);
            queen.generateGubTime = [12, 10, 9, 8];
        });
    }

    public static void ThrowFire(Gub gub) => gub.Object.Add<FlameGub>(flame =>
    {
        flame.gub = gub;
        flame.throwAngle = 70;
        flame.shootEffect = s_shot;
        flame.projectilePrefabs = s_fireballs;
        flame.gubLevelThrowSettings =
        [
            new() { throwDelayMin = 4, throwDelayMax = 7, throwPowerMin = 250, throwPowerMax = 400 },
            new() { throwDelayMin = 3.5f, throwDelayMax = 6, throwPowerMin = 280, throwPowerMax = 430 },
            new() { throwDelayMin = 3, throwDelayMax = 5, throwPowerMin = 300, throwPowerMax = 450 },
        ];
    });

    private static readonly List<Template<FlameGubProjectile>> s_fireballs =
        [.. Enumerable.Range(0, BattleLayers.MostPlayers).Select(player => new Template<FlameGubProjectile>($"Fireball{player}", MakeFireball))];

    private static readonly Template s_shot = Particles.Moment("Shot", root => root.Throw("Puff", (4, 6), smoke =>
    {
        (smoke.StartSpeed, smoke.Drag, smoke.Shape) = ((1, 2.4f), 3, EmissionShape.Cone(50, 0.4f));
        (smoke.Lifetime, smoke.StartSize, smoke.SizeOverLifetime) = ((0.25f, 0.45f), (0.2f, 0.4f), Particles.Swell);
        (smoke.StartColor, smoke.OtherStartColor) = (Candy.Gold.Light, Candy.Gold.Lip);
    }));

    private static readonly Template s_hit = Particles.Moment("Hit", root =>
    {
        root.Flash(0.9f, Candy.Gold.Light);
        root.Throw("Spark", (5, 8), sparks =>
        {
            (sparks.StartSpeed, sparks.Gravity, sparks.Shape) = ((1.5f, 4), new Vector2(0, -9), EmissionShape.Circle(0.1f));
            (sparks.Lifetime, sparks.StartSize, sparks.StartColor) = ((0.25f, 0.5f), (0.12f, 0.24f), Candy.Gold.Full);
        });
    });

    private static void MakeFireball(SceneObject root)
    {
        var body = root.Add<Body>();
        var ball = root.Add<CircleCollider>(circle => (circle.Radius, circle.IncludeLayers) = (0.14f, 1 << BattleLayers.GhostGub));
        new SceneObject("Picture", root) { LocalScale = new Vector2(0.45f) }.AddPicture("Pictures/Effects/Fire", "Gubs", 1);
        root.Add<FlameGubProjectile>(projectile =>
        {
            projectile.rigidbody2d = body;
            projectile.collider = ball;
            projectile.hitEffect = s_hit;
            projectile.damageSettings = new()
            {
                damageDelays = [1, 2, 2],
                burnEffectRandomFactor = 0.15f,
                effectPrefab = new Template("Burning", flames => new SceneObject("Flame", flames) { LocalScale = new Vector2(0.35f) }.AddPicture("Pictures/Effects/Fire", "Gubs", 1)),
            };
        });
    }
}
