/*
 * Casts artefacts with an empty target list and a zero point, then lets the match run and looks at
 * what changed: who may cast, the water surface, the gubs' positions and who is still alive. Many
 * tests check twice, once shortly before an effect should begin or end and once after it, so the
 * run times depend on the delays and durations of the artefacts. Drop puts a single meteor into
 * the world without a shower, for tests that need to know where it lands.
 */
namespace Mirelo.Tests;

/// <summary>Artefacts that need no aim: silence, water, gravity, lightning and meteors.</summary>
public class TapArtefactTests : ArtefactBattleTest
{
    [Fact]
    public void TranquilitySilencesAllOthersForItsTime()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin, GubRaceID.Origin);

        // The caster is player 1, so that index alone keeps its spells while the other two lose
        // theirs.
        Make(ArtefactEffectIds.TRANQUILITY, param1: 2, owner: 1).Cast([], Vector2.Zero);

        Assert.Equal([false, true, false], Game.GetPlayerManagerList().Select(player => player.spellsCastingEnabled));
        // Just past the 2 seconds given as param1.
        Run(2.1f);
        Assert.All(Game.GetPlayerManagerList(), player => Assert.True(player.spellsCastingEnabled));
    }

    [Theory]
    [InlineData(GameModeType.Classic, 1.5f)]
    [InlineData(GameModeType.Drowning, 0)]
    public void FloodRaisesTheWaterUnlessTheModeDoes(GameModeType mode, float rise)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        GameModeManager.Instance.CurrentGameMode = mode;
        var before = Water.GetWaterBodyBounds().Max.Y;

        Make(ArtefactEffectIds.FLOOD, param1: 3).Cast([], Vector2.Zero);
        // The wave has a delay: after 0.9 seconds the surface has not moved. Checking this first
        // keeps a rise at the cast itself from passing.
        Run(0.9f);
        Assert.Equal(before, Water.GetWaterBodyBounds().Max.Y, 0.01f);
        Run(4);

        // In the classic mode a param1 of 3 lifts the surface by 1.5, half its value. In the
        // drowning mode the same cast leaves it alone.
        Assert.Equal(before + rise, Water.GetWaterBodyBounds().Max.Y, 0.05f);
    }

    [Fact]
    public void SundelHoldsTheWaterAndShinesOnItsSurface()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        // The water has to be rising already, otherwise a level that stays put would prove nothing
        // about the artefact.
        Water.ForceIncreaseWaterLevel(10, 10);
        Run(1);
        var level = Water.GetWaterBodyBounds().Max.Y;
        var sundel = Make(ArtefactEffectIds.SUNDEL, param1: 2);

        sundel.Cast([], Vector2.Zero);
        // Casting twice must not leave two lights, which the Assert.Single below checks.
        sundel.Cast([], Vector2.Zero);
        // Still within the 2 seconds of param1. The next second goes past them, and then the water
        // climbs again and the light is gone.
        Run(sundel, 1.9f);

        Assert.Equal(level, Water.GetWaterBodyBounds().Max.Y, 0.001f);
        var shine = Assert.Single(Game.GetFXContainer.Children, effect => effect.Name == "Tide");
        Assert.Equal(level, shine.Position.Y, 0.001f);
        Run(sundel, 1);
        Assert.True(Water.GetWaterBodyBounds().Max.Y > level + 0.5f);
        Assert.DoesNotContain(Game.GetFXContainer.Children, effect => effect.Name == "Tide");
    }

    [Fact]
    public void LevitateLiftsEverybodyOnceAndLetsThemFall()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var levitate = Make(ArtefactEffectIds.LEVITATE, param1: 12);

        Assert.True(levitate.Cast([], Vector2.Zero));
        // Refused while the first cast still has everybody in the air. Once they have come down,
        // the last line casts again.
        Assert.False(levitate.Cast([], Vector2.Zero));
        Run(levitate, 3);

        Assert.All(Game.GetPlayerManagerList(), player => Assert.InRange(player.FirstGub!.Object.Position.Y, 1.5f, 7));
        Run(levitate, 4);
        Assert.All(Game.GetPlayerManagerList(), player => Assert.InRange(player.FirstGub!.Object.Position.Y, 0, 0.5f));
        Assert.True(levitate.Cast([], Vector2.Zero));
    }

    [Fact]
    public void WhoLeapsWhileEverythingFloatsComesBackSoon()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var gub = Spawn(Human, 5);
        Make(ArtefactEffectIds.LEVITATE, param1: 13).Cast([], Vector2.Zero);

        gub.SetVelocity(new Vector2(0, 28)); // as fast as two leaps in a row
        Run(1);
        var edge = Game.CameraControllerGame!.verticalBounds.Y;
        // Makes sure the gub has really left the view at the top. Without this the test could pass
        // with a leap that never got that far.
        Assert.True(gub.Object.Position.Y > edge + 1, $"It is at {gub.Object.Position}, in sight below {edge}");
        // 3.5 seconds after the leap it has to be alive and back at a height between 0 and 9.
        Run(2.5f);

        Assert.True(gub.IsAlive());
        Assert.InRange(gub.Object.Position.Y, 0, 9);
    }

    [Fact]
    public void LightningStrikesOnlyEnemiesUntilNoneIsLeft()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin, GubRaceID.Origin);
        // Removes the third player's gub, so the strikes can go to the second player alone and the
        // count below is exact.
        Game.GetPlayerManager(2)!.FirstGub!.Kill();
        // Stands 0.7 from an enemy, close enough to show that a strike nearby does not take the
        // caster's own gub.
        var own = Spawn(Human, Enemy.FirstGub!.XCoord + 0.7f);
        for (var i = 1; i <= 3; i++)
            Spawn(Enemy, Enemy.FirstGub!.XCoord + (Enemy.FirstGub!.XCoord > 0 ? -2 : 2) * i);

        Make(ArtefactEffectIds.LIGHTNING, param1: 3.9f).Cast([], Vector2.Zero);
        Run(0.9f);
        Assert.Equal(4, Enemy.gubsCount);
        Run(5);

        // 3.9 counts as three strikes, the fraction being dropped: 4 - 3 = 1.
        Assert.Equal(1, Enemy.gubsCount);
        Assert.True(own.IsAlive() && !own.isBeingDestroyed);
    }

    [Fact]
    public void AMeteorKillsWhomItMeetsPushesOthersAndIsThenAStone()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        // One gub stands right under the drop at 5, the other 2 to the side, where it is pushed
        // but not hit.
        var (hit, near) = (Spawn(Human, 5), Spawn(Enemy, 7));

        var meteor = Drop(new Vector2(5, 8));
        Run(1.2f);

        Assert.False(hit.IsAlive() && !hit.isBeingDestroyed);
        Assert.True(near.XCoord > 7.3f, $"it stayed at {near.XCoord}");
        // Falls onto the meteor after it has landed, and has to survive the contact that killed
        // the first one.
        var late = Spawn(Human, meteor.Object.Position.X, y: 3);
        Run(1.5f);
        Assert.True(late.IsAlive() && !late.isBeingDestroyed);
    }

    [Fact]
    public void AMeteorSinksWithoutABlast()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        // Shifts the water by the difference between 3 and its present surface, so that the
        // surface lies at 3, between the meteor's start at 6 and the ground.
        Water.Object.Position += new Vector2(0, 3 - Water.GetWaterBodyBounds().Max.Y);
        Water.ChekWaterLevelAllFrames(false);
        var near = Spawn(Enemy, 7);

        Drop(new Vector2(5, 6));
        Run(2);

        // The same distance as in the test on dry land, where the blast pushed the gub past 7.3.
        // Here it may move by 0.1 at most.
        Assert.Equal(7, near.XCoord, 0.1f);
    }

    [Fact]
    public void AShowerThrowsItsMeteorsOneByOne()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        // So many that no hit ends the match.
        foreach (var x in new[] { -15, -5, 5, 15 })
        {
            Spawn(Human, x);
            Spawn(Enemy, x + 2);
        }

        Make(ArtefactEffectIds.METEOR_SHOWER, param1: 3.5f).Cast([], Vector2.Zero);
        Run(0.6f);
        Assert.Single(Game.GetObjectsContainer.GetAllInChildren<Meteor>());

        // Some may roll over the edge of the world and be gone before the last one comes.
        var thrown = new HashSet<Meteor>();
        // 150 frames of 0.02 seconds are 3 seconds. Collecting into a set after every frame counts
        // a meteor once, even if it disappears later.
        for (var i = 0; i < 150; i++)
        {
            Frame();
            thrown.UnionWith(Game.GetObjectsContainer.GetAllInChildren<Meteor>());
        }
        Assert.Equal(3, thrown.Count);
    }

    [Fact]
    public void NothingFallsOnTheWinner()
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        // Both get a count of 30, so they would still be at work long after the match is ended
        // below.
        Make(ArtefactEffectIds.METEOR_SHOWER, param1: 30).Cast([], Vector2.Zero);
        Make(ArtefactEffectIds.LIGHTNING, param1: 30, owner: 1).Cast([], Vector2.Zero);
        Run(0.6f);
        Game.OnGameEnd(won: true, byAmount: false, byFruits: false, 0);
        var (meteors, gubs) = (Game.GetObjectsContainer.GetAllInChildren<Meteor>().Count(), Human.gubsCount);
        Run(5);
        // Meteors already in the air may vanish, so the number can go down but must not grow.
        Assert.True(Game.GetObjectsContainer.GetAllInChildren<Meteor>().Count() <= meteors);
        Assert.Equal(gubs, Human.gubsCount);
    }

    private static Meteor Drop(Vector2 place)
    {
        var settings = ArtefactGameplaySettings.Instance.meteorShowerSettings;
        var meteor = settings.meteorPrefabs[1].Instantiate(Game.GetObjectsContainer, place);
        meteor.Init(settings, Water);
        meteor.m_body.Velocity = new Vector2(0, -10);
        return meteor;
    }
}
