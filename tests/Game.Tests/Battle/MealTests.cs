/*
 * Checks who eats whom when Gubs meet, and what a meal does to the eater and its prey. The tests
 * spawn Gubs at chosen places and let Run bring them together, or call ConsumeOtherGub to leave
 * out the physics. Places and waiting times are tuned to the Gubs' sizes and to delays in the
 * game, so changing either can make a contact or a moment be missed.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class MealTests : BattleTest
{
    [Fact]
    public void EqualGubsWaitUntilOneOutgrowsTheOther()
    {
        Begin(Origin, Origin);
        var (mine, theirs) = (Spawn(Human, 5), Spawn(Enemy, 5.61f));
        Run(0.5f);
        Assert.False(mine.isBeingDestroyed || theirs.isBeingDestroyed);
        // Proves that the two did touch, so that they live because of their equal size and not
        // because they missed each other.
        Assert.Contains(1, Human.PlayersEngaged);

        mine.UpgradeSize(playVFX: false);
        Run(0.1f);

        Assert.False(theirs.IsAlive());
        Assert.Equal((1, 1), (Human.KillCount, Enemy.gubsCount));
    }

    /// <summary>In a crowd the two are pressed together, so that they don't touch anew.</summary>
    [Theory]
    [InlineData(Origin, false, false)]
    [InlineData(Origin, true, false)]
    [InlineData(Turtle, false, true)]
    public void WhoGetsSmallerThanAnEnemyThatItTouchesIsEaten(GubRaceID race, bool fallsApart, bool survives)
    {
        Begin(Origin, race);
        var (mine, theirs) = (Spawn(Human, 5, sizes: 1), Spawn(Enemy, 5, sizes: 1, y: 1.1f));
        Run(0.5f);
        // Held still and placed within reach before it shrinks, so the meal has to come from a
        // contact that already exists.
        theirs.GetPhysics.SetKinematic(true);
        theirs.Object.Position = mine.Object.Position + new Vector2(0, 0.55f);
        Run(0.1f);
        if (fallsApart)
            theirs.Subdivide(delay: 0);
        else
            theirs.DowngradeSize(playVFX: false);
        Run(0.2f);
        Assert.Equal(survives, theirs.IsAlive());
    }

    [Fact]
    public void AZombieShieldsNobodyFromTheNextOne()
    {
        Begin(Origin, Origin);
        var theirs = Spawn(Enemy, 5, sizes: 2);
        var left = PressOn(-1);
        PressOn(1);
        left.SetAsZombie();
        // Both neighbours already touch the prey at its own size. Once it shrinks it can be eaten,
        // and the zombie on the left must not keep the Gub on the right from doing so.
        theirs.DowngradeSize(playVFX: false);
        Run(0.3f);
        Assert.False(theirs.IsAlive());

        Gub PressOn(int side)
        {
            var gub = Spawn(Human, 5 + 3 * side, sizes: 2);
            gub.GetPhysics.SetKinematic(true);
            Run(0.3f);
            gub.Object.Position = theirs.Object.Position + new Vector2(0.62f * side, 0.1f);
            Run(0.1f);
            return gub;
        }
    }

    [Theory]
    [InlineData(7, 1, false, 6)]
    [InlineData(2, 1, false, 2)]
    [InlineData(5, 1, true, 13)]
    public void SoManyMealsMakeTheEaterOneSizeSmaller(int attack, int defence, bool isTutorial, int meals)
    {
        Begin(isTutorial, Origin, Origin);
        var eater = Spawn(Human, 8, sizes: 2);
        eater.GetBattleData.attack = attack;
        for (var meal = 1; meal <= meals; meal++)
        {
            // The size must hold until the last meal. Attack minus defence gives the number, 7 - 1
            // = 6, but 2 - 1 = 1 is raised to 2, and in the tutorial 13 applies instead of 4.
            Assert.Equal(2, eater.sizeLevel);
            var prey = Spawn(Enemy, -10);
            prey.GetBattleData.defence = defence;
            eater.ConsumeOtherGub(prey);
            Frame();
        }
        Assert.Equal(1, eater.sizeLevel);
    }

    /// <summary>What levels and artefacts add is felt: few meetings lie below the least number of meals, where it would change nothing.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(9)]
    public void OnePointOfAttackOrDefenceCountsInMostMeetings(int level)
    {
        Settings.LoadBuiltIn();
        var gubs = MetagameInfo.Instance.GubsData;
        var stats = gubs.GetGubsIDs().Select(race => gubs.GetGubBattleSettings(race, level, isNightmare: false)).ToList();
        var meals = stats.SelectMany(eater => stats.Select(prey => eater.attack - prey.defence)).ToList();
        var least = Settings.general.minGubsConsumeBeforeShrink;
        // One more point of attack tells only if the number of meals then lies above the least.
        // With a least of 2 and a difference of 2, attack makes it 3, but a point of defence makes
        // it 1, which is raised to 2 again; hence the stricter condition on the next line.
        Assert.InRange(meals.Count(count => count + 1 > least), 0.8f * meals.Count, meals.Count);
        Assert.InRange(meals.Count(count => count > least), 0.7f * meals.Count, meals.Count);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(59, true)]
    [InlineData(61, false)]
    public void TurtlesAreSafeFromAbove(float degreesFromTop, bool isProtected)
    {
        Begin(Origin, Turtle);
        var turtle = Spawn(Enemy, 5);
        // The angle is taken from the turtle's own top, so it holds even if the turtle has tilted.
        // Protection ends between 59 and 61 degrees.
        var touch = turtle.Object.Position + Vector2.UnitY.Rotate(turtle.Object.Rotation - degreesFromTop) * 0.3f;
        var collision = new Collision(turtle.GetPhysics.Collider, turtle.GetPhysics.Collider, [touch], Vector2.UnitY, 1);
        Assert.Equal(isProtected, GubCollision.IsTutleProtected(turtle, collision));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void ATurtleIsPrickedAtEitherFlank(int side)
    {
        Begin(Cactus, Turtle);
        var (cactus, turtle) = (Spawn(Human, 5 + side), Spawn(Enemy, 5));
        Run(0.3f);
        cactus.SetVelocity(new Vector2(-4 * side, 0));
        Run(0.4f);
        Assert.False(turtle.IsAlive());
    }

    [Fact]
    public void WhoeverEatsPoisonDiesOfIt()
    {
        Begin(Origin, Poisonous);
        var eater = Spawn(Human, 5);
        eater.ConsumeOtherGub(Spawn(Enemy, -10));
        Assert.True(eater.isInfected);

        // Stops 0.2 before the infection runs out, and the next wait goes 0.2 beyond. The kill
        // counts for the owner of the eaten Gub.
        Run(Settings.general.infectionDuration - 0.2f);
        Assert.True(eater.IsAlive());
        Run(0.4f);

        Assert.False(eater.IsAlive());
        Assert.Equal(1, Enemy.KillCount);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)] // the converter, before its prey has turned
    public void VirusTurnsItsPreyOver(int deaths)
    {
        Begin(Virus, Origin);
        var (converter, prey) = (Spawn(Human, 10), Spawn(Enemy, 5, sizes: 1, y: 8));
        var (mine, theirs) = (Human.gubsCount, Enemy.gubsCount);
        converter.ConsumeOtherGub(prey);
        prey.SetVelocity(new Vector2(3, 0));
        Run(0.2f);
        Assert.True(prey.IsAlive() && !prey.isBeingDestroyed);
        // The converter dies between the meal and the change of sides, which must take place even
        // so; the human then has one Gub gained and one lost.
        if (deaths > 0)
            converter.Kill();
        Run(0.4f);

        Assert.Equal((mine + 1 - deaths, theirs - 1), (Human.gubsCount, Enemy.gubsCount));
        var turned = Human.GetAliveGubs()[^1];
        Assert.Equal(1, turned.sizeLevel);
        Assert.Equal(3, turned.GetPhysics.Body.Velocity.X, 1);
    }

    [Fact]
    public void ACactusEatsWhomAnotherOnePricked()
    {
        Begin(Cactus, Origin);
        var enemy = Spawn(Enemy, 5, sizes: 1);
        var first = Spawn(Human, 5, sizes: 2, y: 1.2f);
        Run(0.3f);
        // The first cactus dies before it can eat, so the second has to finish a meal that it did
        // not begin.
        first.Kill();
        Spawn(Human, 5, sizes: 2, y: 1);
        Run(0.4f);
        Assert.True(enemy.IsCollisionWithCactusInProgress);
        Run(1);
        Assert.False(enemy.IsAlive());
    }

    [Fact]
    public void CactusPricksOnceAndEatsWhatItMadeSmaller()
    {
        Begin(Cactus, Origin);
        var cactus = Spawn(Human, 5, sizes: 1);
        var enemy = Spawn(Enemy, 5, sizes: 1, y: 1.1f);
        Run(0.3f);
        // Pricked from size 1 to 0, the enemy is spared for a while; only after the second wait
        // has it been eaten.
        Assert.Equal(0, enemy.sizeLevel);
        Assert.True(enemy.IsCollisionWithCactusInProgress && !enemy.isBeingDestroyed);
        Run(1.1f);
        Assert.False(enemy.IsAlive());
        Assert.False(cactus.isBeingDestroyed);
    }
}
