/*
 * Puts pooled particle effects, the dust of a falling rock and the hiding of distant decorations
 * into a simulated scene and checks what shows after set spans of game time. The pool tests build
 * their pool through Make, ask for effects with PlayAt, advance time and mostly read the outcome
 * through Playing. A request only shows once a frame has passed, so time has to move between
 * asking and looking. The last two tests set up their own objects and need no pool.
 */
namespace Mirelo.Tests;

public class ArenaEffectTests : GameTest
{
    /// <summary>
    /// Emission ends after 0.1 s and a particle lives 0.3 s, so a spark is over after about 0.4 s.
    /// The middle key of the gradient is the only one that is neither white nor black, which the
    /// colour test relies on.
    /// </summary>
    private static readonly Template<VisualEffect> s_spark = new("Spark", root =>
    {
        root.Add<ParticleSystem>(sparks =>
        {
            (sparks.PlaysAtOnce, sparks.Duration, sparks.Lifetime, sparks.Bursts) = (false, 0.1f, 0.3f, [new Burst(0, 3)]);
            sparks.ColorOverLifetime = new Gradient([(0, Color.White), (0.5f, Color.FromHex("#123456")), (1, Color.Black)]);
        });
        root.Add<HaltParticleSystemAfter>();
        root.Add<VisualEffect>();
    });

    /// <summary>
    /// An instance counts as playing while its object is active, so one that is switched off drops
    /// out even if it is still a child of the pool.
    /// </summary>
    private static List<ParticleSystem> Playing(ParticleEmitterPool pool) =>
        [.. pool.Object.GetAllInChildren<ParticleSystem>().Where(particles => particles.Object.Active)];

    [Fact]
    public void AnEffectPlaysWhereItWasAskedForAndComesBack()
    {
        var pool = Make(s_spark);
        pool.PlayAt(new ParticleEmitterPool.PlayParams { position = new Vector2(1, 2) });
        pool.PlayAt(new ParticleEmitterPool.PlayParams { position = new Vector2(3, 4) });
        Assert.Empty(Playing(pool));
        Frame();
        Assert.Equal([new Vector2(1, 2), new Vector2(3, 4)], Playing(pool).Select(effect => effect.Object.Position));
        // The spark needs about 0.4 s, which leaves the pool 0.2 s to take both instances back.
        Run(0.6f);
        Assert.Empty(Playing(pool));
    }

    [Fact]
    public void AnEffectWithALimitStopsThereAndIsFreeTenSecondsLater()
    {
        // Fog loops, so it would never end by itself; only the limiter handed over as
        // m_timeLimiter can stop it.
        var endless = new Template<VisualEffect>("Fog", root =>
        {
            root.Add<ParticleSystem>(fog => (fog.PlaysAtOnce, fog.Loops, fog.Rate, fog.Lifetime) = (false, true, 20, 0.3f));
            var limit = root.Add<HaltParticleSystemAfter>();
            root.Add<VisualEffect>(effect => effect.m_timeLimiter = limit);
        });
        var pool = Make(endless);
        // The checks fall at 1.9, 2.1, 11.8 and 12.2 s. Emission stops between the first two, at
        // the limit of 2, and the object goes inactive between the last two, ten seconds after
        // that limit.
        pool.PlayAt(new ParticleEmitterPool.PlayParams { maxTime = 2 });
        Run(1.9f);
        Assert.True(Assert.Single(Playing(pool)).IsEmitting);
        Run(0.2f);
        Assert.False(Assert.Single(Playing(pool)).IsEmitting);
        Run(9.7f);
        Assert.Single(Playing(pool));
        Run(0.4f);
        Assert.Empty(Playing(pool));
    }

    [Fact]
    public void APoolWithoutATemplatePlaysNothing()
    {
        var pool = Make(null);
        pool.PlayAt(pool.Object);
        Run(0.1f);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AColourReplacesAllButWhiteAndBlack()
    {
        var red = Color.FromHex("#FF0000");
        var pool = Make(s_spark);
        pool.PlayAt(pool.Object, red);
        Frame();
        var effect = Assert.Single(Playing(pool));
        Assert.Equal(red, effect.StartColor);
        // The white key at 0 and the black one at 1 stay, while #123456 at 0.5 turns red.
        Assert.Equal([Color.White, red, Color.Black], effect.ColorOverLifetime!.Colors.Select(key => key.Color));
    }

    [Fact]
    public void NewDefaultColoursReachEveryInstance()
    {
        var green = Color.FromHex("#00FF00");
        var pool = Make(s_spark);
        // Make has already initialised the pool here, so the new colour has to work after
        // InitParticlePool too.
        pool.SetDefaultColor(green);
        pool.PlayAt(pool.Object);
        Frame();
        Assert.Equal(green, Assert.Single(Playing(pool)).StartColor);
    }

    [Fact]
    public void AFallShowsOnceAndOnlyOnTheGround()
    {
        BattleLayers.SetUp();
        var shown = 0;
        var settings = ArtefactGameplaySettings.Instance;
        var dust = settings.dustParticlesPrefab;
        // The template's builder only counts, so shown tells how often dust was created.
        settings.dustParticlesPrefab = new Template("Dust", _ => shown++);
        Physics.Gravity = Physics.NormalGravity;
        var box = new SceneObject("Gub") { Layer = BattleLayers.GubPlayer(0), Position = new Vector2(0, 1.1f) };
        box.Add<BoxCollider>();
        box.Add<Body>(body => body.Kind = BodyKind.Static);
        var ground = new SceneObject("Ground") { Layer = BattleLayers.Terrain, Position = new Vector2(0, -1) };
        ground.Add<BoxCollider>(collider => collider.Size = new Vector2(20, 1));
        // At x 0.4 the rock meets the gub's box before the ground. Landing there must raise no
        // dust; only after the box is destroyed can it fall on and raise the one cloud.
        var rock = new SceneObject("Rock") { Layer = BattleLayers.Meteor, Position = new Vector2(0.4f, 4) };
        rock.Add<CircleCollider>();
        rock.Add<Body>();
        var fall = rock.Add<DramaticFallEffect>();
        fall.WithDustParticles(1);
        Run(0.8f);
        Assert.Equal(0, shown);
        box.Destroy();
        Run(2);
        // Restored ahead of the two asserts below, so that a failure in them does not leave the
        // counting template in the shared settings.
        settings.dustParticlesPrefab = dust;
        Assert.Equal(1, shown);
        Assert.False(fall.IsAlive());
    }

    // Half the picture's width is 10; a fifth of the picture beyond its edge still counts as seen.
    [Theory]
    [InlineData(13.9f, true)]
    [InlineData(14.1f, false)]
    [InlineData(-40, false)]
    public void DecorationsFarOutsideThePictureSleepUntilTheCameraComes(float x, bool isSeen)
    {
        // The picture is twice as wide as high, so a half height of 5 gives a width of 20. A fifth
        // of that is 4, which puts the limit at 10 + 4 = 14, between the 13.9 and 14.1 of the
        // cases.
        Screen.Resize(200, 100);
        var camera = new SceneObject("Camera").Add<Camera>(camera => camera.HalfHeight = 5);
        var decoration = new SceneObject("Decoration") { Position = new Vector2(x, 0) };
        var flower = new SceneObject("Flower", decoration);
        var place = decoration.Add<TransformRenderingPositionProvider>(place => place.m_positionTransform = decoration);
        decoration.Add<DisableOutOfCameraView>(hider => (hider.m_renderingPositionProvider, hider.m_parentRoot) = (place, decoration));
        // Falling asleep gets 0.4 s but waking only 0.1 s, so a decoration has to be back promptly
        // once the camera arrives.
        Run(0.4f);
        Assert.Equal(isSeen, flower.Active);
        camera.Position = new Vector2(x, 0);
        Run(0.1f);
        Assert.True(flower.Active);
    }

    /// <summary>
    /// The template is assigned before InitParticlePool runs; null is allowed and gives a pool that
    /// has nothing to play.
    /// </summary>
    private static ParticleEmitterPool Make(Template<VisualEffect>? effect)
    {
        var pool = new SceneObject("Pool").Add<ParticleEmitterPool>(pool => pool.m_effectPrefab = effect);
        pool.InitParticlePool();
        return pool;
    }
}
