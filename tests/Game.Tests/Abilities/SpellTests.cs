/*
 * Tests what spells do to the gubs they take and to those around them, in the physics of a running
 * battle. A battle test calls Begin, places gubs with Spawn, casts and lets time pass with Run
 * before it looks at positions, counts or speeds. The Cast helper runs a spell directly, while one
 * explosion test goes through the player's own CastSpell. Several tests cast a second spell while
 * the first still holds or moves a gub, because the later one must take over.
 */
namespace Mirelo.Tests;

public class SpellTests : BattleTest
{
    [Fact]
    public void EachSpellHasItsOwnRecordAndAnIconForEveryRace()
    {
        foreach (var spell in Enum.GetValues<SpellID>())
        {
            Assert.Equal($"{spell}Spell", SpellFactory.CreateSpell(spell).GetType().Name);
            Assert.Equal($"{spell}SpellData", SpellFactory.CreateSpellData(spell).GetType().Name);
            Assert.All(Enum.GetValues<GubRaceID>(), race => Assert.NotNull(SpellSettings.GetIcon(spell, race)));
        }
        Assert.Throws<NotImplementedException>(() => SpellFactory.CreateSpell((SpellID)(-1)));
    }

    [Fact]
    public void OffspringTakesNoMoreThanEighteen()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var targets = Enumerable.Range(0, 25).Select(i => Spawn(Human, -12 + i)).ToList();
        var before = Human.gubsCount;

        // The spell shortens the very list it is given, from 25 to 18, and each gub left in it
        // adds one to the count. A caller that needs its own list unchanged has to pass a copy.
        Cast(SpellID.Offspring, targets);
        Run(0.5f);

        Assert.Equal(18, targets.Count);
        Assert.Equal(before + 18, Human.gubsCount);
    }

    [Fact]
    public void ExplosionThrowsEverybodyOutwards()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var (left, right, far) = (Spawn(Human, -1), Spawn(Enemy, 1), Spawn(Enemy, 9));

        // Only the left gub is a target, yet the enemy at 1 is thrown too, while the one at 9 is
        // out of reach.
        Cast(SpellID.Explosion, [left], new Vector2(0, 0.2f));
        Run(0.1f);

        Assert.True(left.GetPhysics.Body.Velocity.X < -2, $"left goes {left.GetPhysics.Body.Velocity}");
        Assert.True(right.GetPhysics.Body.Velocity.X > 2, $"right goes {right.GetPhysics.Body.Velocity}");
        Assert.Equal(0, far.GetPhysics.Body.Velocity.X, 0.2f);
    }

    [Fact]
    public void ExplosionThrowsAlsoItsOwnWhoHoldFast()
    {
        PrepareField = _ => MatchInfo.instance.playersInfos![0].mmrInfo.gubLevel = 9;
        Begin(GubRaceID.Spike, GubRaceID.Origin);
        var (left, right) = (Spawn(Human, 8), Spawn(Human, 10));
        // Gives the Spikes time to hold fast, which the blast must overcome.
        Run(3);
        // CastSpell is the player's way, so mana, the spell being cast and the gubs under its
        // circle are prepared first.
        Human.manaPoints = Human.playerConfiguration.GetMaxManaPoints();
        Human.beingCastedSpell = SpellID.Explosion;
        Human.SelectUnder(Human.GetPlayerSpellCircle(SpellID.Explosion, new Vector2(9, 0.2f), 1)!);

        Assert.True(Human.CastSpell(SpellID.Explosion, new Vector2(9, 0.2f), 1.3f));
        Run(0.3f);

        Assert.True(left.XCoord < 7 && right.XCoord > 11, $"they are at {left.XCoord} and {right.XCoord}");
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void AnExplosionIsEquallyStrongAtAnyFrameRateAndSparesItsMiddle(int framesPerSecond)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var (middle, enemy) = (Spawn(Human, 0), Spawn(Enemy, 1.2f));
        Run(0.2f);

        Cast(SpellID.Explosion, [middle], middle.Object.Position);
        var fastest = 0f;
        // A fifth of a second at any rate: 6, 12 or 28 frames. The peak speed is kept, as the gub
        // may slow down again before the last frame.
        for (var i = 0; i < framesPerSecond / 5; i++)
        {
            Frame(1f / framesPerSecond);
            fastest = MathF.Max(fastest, enemy.GetPhysics.Body.Velocity.Length());
        }

        Assert.InRange(fastest, 11.5f, 13);
        // A gub at the very centre has no direction to be thrown in and must stay near it.
        Assert.InRange(middle.Object.Position.Length(), 0, 0.5f);
    }

    [Fact]
    public void AttractHoldsItsGubAndPullsOnlyEnemiesForFourSeconds()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var (magnet, friend, enemy) = (Spawn(Human, 0), Spawn(Human, -1.3f), Spawn(Enemy, 1.3f));

        Cast(SpellID.Attract, [magnet]);
        Run(1);

        Assert.Equal(0, magnet.XCoord, 0.01f);
        Assert.Equal(-1.3f, friend.XCoord, 0.1f);
        Assert.True(enemy.XCoord < 1.1f, $"the enemy stayed at {enemy.XCoord}");
        // Makes 4.2 seconds in all, just past the four that the pull lasts, after which its
        // effector must be gone.
        Run(3.2f);
        Assert.Null(magnet.Object.GetInChildren<PointEffector>());
    }

    [Fact]
    public void JumpFansOutFromTheRightmostAndTheHighestGoesFirst()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gubs = new[] { Spawn(Human, 0), Spawn(Human, 2), Spawn(Human, 4) };

        Cast(SpellID.Jump, [.. gubs]);
        Run(0.3f);

        Assert.True(gubs[0].XCoord < 0 && gubs[2].XCoord > 4, $"they went to {string.Join(", ", gubs.Select(gub => gub.XCoord))}");
        Assert.All(gubs, gub => Assert.True(gub.Object.Position.Y > 1));
    }

    [Theory]
    [InlineData(SpellID.Attract, SpellID.Jump)]
    [InlineData(SpellID.Attract, SpellID.Mirror)]
    [InlineData(SpellID.Attract, SpellID.Tower)]
    [InlineData(SpellID.Mirror, SpellID.Jump)]
    [InlineData(SpellID.Tower, SpellID.Jump)]
    public void ASpellMovesAlsoThoseThatAnotherOneHolds(SpellID first, SpellID next)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gubs = new[] { Spawn(Human, 7), Spawn(Human, 9) };
        Cast(first, [.. gubs], new Vector2(8, 0));
        // A tenth of a second leaves the first spell at work when the second is cast.
        Run(0.1f);
        var before = gubs.Select(gub => gub.Object.Position).ToList();

        Cast(next, [.. gubs], new Vector2(10, 0));
        Run(0.9f);

        // The farthest mover decides. A jump must carry it over 2.5 units; for the others 0.9 is
        // enough to show that the first spell has let go.
        Assert.True(gubs.Zip(before).Max(pair => Vector2.Distance(pair.First.Object.Position, pair.Second)) > (next == SpellID.Jump ? 2.5f : 0.9f));
    }

    [Fact]
    public void SlideStopsAtNoFriction()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gub = Spawn(Human, 0);
        gub.GetPhysics.SetFriction(0.5f);

        Cast(SpellID.Slide, [gub]);
        Assert.Equal(0.1f, gub.GetPhysics.GetState().friction, 1e-4f);
        // The first cast took friction from 0.5 to 0.1; another step as large would go below 0, so
        // it must stop there.
        Cast(SpellID.Slide, [gub]);
        Assert.Equal(0, gub.GetPhysics.GetState().friction);
    }

    [Fact]
    public void SubdivideTakesOnlyGrownGubsAndMakesManyOfThem()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var (small, grown) = (Spawn(Human, -4), Spawn(Human, 2, sizes: 3));
        var spell = SpellFactory.CreateSpell(SpellID.Subdivide);
        var before = Human.gubsCount;

        Assert.False(spell.Validate(small));
        Assert.True(spell.Validate(grown));
        Cast(SpellID.Subdivide, [grown]);
        // Refused at once, before a frame has run, so a gub cannot be divided twice.
        Assert.False(spell.Validate(grown));
        Run(0.5f);

        // Three sizes become three more gubs, and the grown one falls back to size 0.
        Assert.Equal(before + 3, Human.gubsCount);
        Assert.Equal(0, grown.sizeLevel);
    }

    [Fact]
    public void TowerStandsSmallestLowest()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        // Sizes 2, 0 and 1 from left to right have to become 0, 1 and 2 from below, so neither
        // place nor list order can pass for sorting.
        var gubs = new[] { Spawn(Human, -2, sizes: 2), Spawn(Human, 0), Spawn(Human, 2, sizes: 1) };

        Cast(SpellID.Tower, [.. gubs]);
        Run(0.52f);

        Assert.All(gubs, gub => Assert.Equal(0, gub.XCoord, 0.15f));
        var fromBelow = gubs.OrderBy(gub => gub.Object.Position.Y).Select(gub => gub.sizeLevel);
        Assert.Equal([0, 1, 2], fromBelow);
    }

    [Fact]
    public void ATowerIsNotPulledDownByTheOneThatItsGubsStoodInBefore()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gubs = Enumerable.Range(0, 6).Select(i => Spawn(Human, 1 + 0.7f * i)).ToList();
        Cast(SpellID.Tower, [.. gubs]);
        Run(1.5f);

        // The second tower takes the top three of the first and three newcomers. All six must end
        // in one column, which fails if the first spell still steers its gubs.
        var second = gubs.OrderBy(gub => gub.Object.Position.Y).TakeLast(3).Concat([Spawn(Human, 6.5f), Spawn(Human, 7.2f), Spawn(Human, 7.9f)]).ToList();
        Cast(SpellID.Tower, [.. second]);
        Run(4);

        Assert.InRange(second.Max(gub => gub.XCoord) - second.Min(gub => gub.XCoord), 0, 0.3f);
    }

    [Fact]
    public void TowerKeepsUnderALowRoof()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var roof = new SceneObject("Roof") { Layer = BattleLayers.Terrain };
        // The underside lies at 1.6, so no gub of the tower may be lifted into the roof or above
        // it.
        roof.Add<PolygonCollider>(collider => collider.Points = [new(-9, 1.6f), new(9, 1.6f), new(9, 3), new(-9, 3)]);
        var gubs = Enumerable.Range(0, 6).Select(i => Spawn(Human, -3 + i)).ToList();
        Frame();

        Cast(SpellID.Tower, [.. gubs]);
        Run(0.5f);

        Assert.All(gubs, gub => Assert.True(gub.Object.Position.Y < 1.7f, $"one is at {gub.Object.Position}"));
    }

    [Fact]
    public void TowerOnAHillsideStandsOnTheGround()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var hill = new SceneObject("Hill") { Layer = BattleLayers.Terrain };
        // The slope rises 1.5 per unit from (-3, 0) to (3, 9), so at x 0, 1 and 2 the ground is at
        // 4.5, 6 and 7.5, and the gubs start half a unit above it. The cast is centred on (0, 0),
        // which lies beneath that slope.
        hill.Add<PolygonCollider>(collider => collider.Points = [new(-3, 0), new(3, 0), new(3, 9)]);
        Gub[] gubs = [Spawn(Human, 0, y: 5), Spawn(Human, 1, y: 6.5f), Spawn(Human, 2, y: 8)];
        Frame();

        Cast(SpellID.Tower, [.. gubs]);
        Run(0.5f);

        Assert.All(gubs, gub => Assert.Null(Physics.OverlapPoint(gub.Object.Position, 1 << BattleLayers.Terrain)));
    }

    [Fact]
    public void WhoGrowsWhileItAttractsStaysOnTheGround()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gub = Spawn(Human, 5);
        Run(0.5f);

        Cast(SpellID.Attract, [gub]);
        // Growing while held must neither push the lower edge into the ground at 0 nor lift it
        // off.
        for (var size = 0; size < 5; size++)
            gub.UpgradeSize(playVFX: false);
        Run(0.5f);

        Assert.InRange(gub.GetBounds().Min.Y, -0.05f, 0.1f);
    }

    [Fact]
    public void MirrorSwapsTheSidesAroundItsCentre()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gub = Spawn(Human, 3);

        // The centre is at 1, so 3 goes to 2 * 1 - 3 = -1.
        Cast(SpellID.Mirror, [gub], new Vector2(1, 0));
        Run(0.55f);

        Assert.Equal(-1, gub.XCoord, 0.1f);
    }

    [Theory]
    [InlineData(2, 5)]
    [InlineData(9, -5)] // too high
    public void MirrorPutsNobodyIntoAHill(float height, float x)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var hill = new SceneObject("Hill") { Layer = BattleLayers.Terrain };
        hill.Add<PolygonCollider>(collider => collider.Points = [new(2, 0), new(8, 0), new(8, height), new(2, height)]);
        var gub = Spawn(Human, -5);
        Frame();

        // From -5 the mirrored place is 5, within the hill from 2 to 8. With height 2 the gub has
        // to arrive there; with 9 it has to be at -5 in the end.
        Cast(SpellID.Mirror, [gub], Vector2.Zero);
        Run(2);

        Assert.True(gub.IsAlive());
        Assert.Equal(x, gub.XCoord, 0.1f);
    }

    [Fact]
    public void MirrorTakesNobodyThroughTheSideWallOutOfTheWorld()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gub = Spawn(Human, -24);

        // Mirrored about -26, -24 would become -28, beyond the wall, so the gub must end where it
        // began.
        Cast(SpellID.Mirror, [gub], new Vector2(-26, 0));
        Run(2);

        Assert.True(gub.IsAlive());
        Assert.Equal(-24, gub.XCoord, 0.1f);
    }

    [Theory]
    [InlineData(GubRaceID.Origin, SpellID.Offspring)]
    [InlineData(GubRaceID.Origin, SpellID.Attract)]
    [InlineData(GubRaceID.Spike, SpellID.Offspring)] // each spell frees it from where it holds fast
    public void NobodyDiesInTheHillThatMirrorTakesItThrough(GubRaceID race, SpellID next)
    {
        Begin(race, GubRaceID.Origin);
        BuildHillInTheWay();
        var gub = Spawn(Human, 3);
        Frame();

        // From 3 to 11 the way leads through the hill between 5 and 9, and the next spell comes
        // after 0.2 seconds, while the gub is still under way.
        Cast(SpellID.Mirror, [gub], new Vector2(7, 0));
        Run(0.2f);
        Cast(next, [gub]);
        // Cast reaches only the spell, so the gub is told by hand that it was cast on.
        gub.OnSpellCasted();
        Run(5);

        Assert.False(Game.GameHasEnded);
        Assert.Equal(0, Human.GubsDeadCount);
        Assert.All(Human.GetAliveGubs(), one => Assert.Null(Physics.OverlapPoint(one.Object.Position, 1 << BattleLayers.Terrain)));
    }

    [Fact]
    public void WhoChangesSidesInTheHillThatMirrorTakesItThroughComesOutOfIt()
    {
        Begin(GubRaceID.Origin, GubRaceID.Virus);
        BuildHillInTheWay();
        var gub = Spawn(Human, 3);
        Frame();

        Cast(SpellID.Mirror, [gub], new Vector2(7, 0));
        Run(0.2f);
        gub.ConvertTo(0, Enemy.FirstGub!);
        Run(3);

        // The gub that the enemy began with and the converted one; had the latter died in the
        // hill, the count would be 1.
        Assert.Equal(2, Enemy.gubsCount);
    }

    [Fact]
    public void AGhostFliesPastAllOthersAlsoWhenTheSpellBringsItBack()
    {
        Begin(GubRaceID.Ghost, GubRaceID.Origin);
        var (ghost, enemy) = (Spawn(Human, -3), Spawn(Enemy, 0, sizes: 3));
        ((GhostGubPhysics)ghost.GetPhysics).GoToVoid();

        Cast(SpellID.Mirror, [ghost], Vector2.Zero);
        ghost.OnSpellCasted();
        Run(0.7f);

        Assert.True(ghost.IsAlive());
        // It crosses from -3 to 3 through the place of the big enemy, which must not be shoved
        // aside.
        Assert.Equal(3, ghost.XCoord, 0.1f);
        Assert.Equal(0, enemy.XCoord, 0.1f);
    }

    [Fact]
    public void RepelHoldsWhatIsInsideAndPushesAwayWhatIsAround()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var (inside, around, far) = (Spawn(Enemy, 0.6f), Spawn(Enemy, 2.5f), Spawn(Enemy, 7));
        var bubble = new Template<RepelSpellCircle>("Repel", root =>
        {
            var renderer = root.Add<SpriteRenderer>(renderer => renderer.Sprite = Resources.Require<Sprite>("Pictures/Effects/Bubble"));
            root.Add<RepelSpellCircle>(circle =>
            {
                (circle.m_referenceSpriteRenderer, circle.m_animator) = (renderer, root.Add<StateAnimator>(animator => animator.State("Idle")));
                (circle.m_innerCircleForceMultiplier, circle.m_velocityDecayPerSecond) = (1, 1);
            });
        }).Instantiate(null, new Vector2(0, 0.3f));
        bubble.SetSettings(2, 4, 30, 1);

        // The bubble is 4 wide around 0, so 0.6 is inside, 2.5 just beyond its edge at 2, and 7
        // far off.
        Run(0.5f);

        Assert.True(inside.XCoord < 0.6f, $"inside went to {inside.XCoord}");
        Assert.True(around.XCoord > 3, $"around went to {around.XCoord}");
        Assert.Equal(7, far.XCoord, 0.1f);
        Assert.Equal(4, bubble.m_referenceSpriteRenderer.Bounds.Width, 0.01f);
    }

    [Fact]
    public void FogHidesForItsTimeAndLifts()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);

        Cast(SpellID.Fog, []);
        // After 9.5 seconds the fog must still be thick, and after 14 in all no particle may be
        // left.
        Run(9.5f);
        var clouds = Game.GetFXContainer.Children.Single(effect => effect is { Name: "Fog", Active: true }).GetInChildren<ParticleSystem>()!;
        Assert.True(clouds.ParticleCount > 20);
        Run(4.5f);
        Assert.Equal(0, clouds.ParticleCount);
    }

    private static void BuildHillInTheWay() => new SceneObject("Hill") { Layer = BattleLayers.Terrain }
        .Add<PolygonCollider>(collider => collider.Points = [new(5, 0), new(9, 0), new(9, 9), new(5, 9)]);

    /// <summary>
    /// Runs the spell directly, past the player's mana and selection. The center defaults to (0,
    /// 0), and the list is handed on as it is, so a spell can change it.
    /// </summary>
    private static void Cast(SpellID spell, List<Gub> targets, Vector2 center = default) =>
        SpellFactory.CreateSpell(spell).Cast(targets, center, scale: 1, isHuman: true);
}
