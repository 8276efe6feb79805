/*
 * Plays out what happens when gubs meet the things in an arena: food that shrinks while it is
 * eaten, and trampolines that throw. A test begins a match, takes an element from a loaded arena
 * or puts one down with Place, spawns gubs on or near it and lets time run. It then reads gub
 * counts, sizes, heights and speeds, or the events collected in Raised. Elements from Place get
 * their fixed steps from the nested Driver.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class ArenaElementTests : BattleTest
{
    /// <summary>
    /// xUnit creates the class anew for each test, so the listeners are in place before a match
    /// begins and any event can be raised.
    /// </summary>
    public ArenaElementTests()
    {
        ListenTo<ShrinkableElementConsumption>();
        ListenTo<TreeOrBushEaten>();
        ListenTo<InteractiveElementDestruction>();
    }

    private IEnumerable<ShrinkableElementConsumption> Bites => Raised.OfType<ShrinkableElementConsumption>();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ATreeIsGoneSoonerTheMoreEatIt(int eaters)
    {
        Begin(Origin, Origin);
        // At a shrink speed of 0.5 one eater needs about 2 s and two need about 1 s. The tree is
        // checked at 1.4 and 2.2 s for one eater, and at 0.7 and 1.5 s for two, so each pair of
        // checks encloses the expected end.
        var tree = Place<Tree>(5, tree => (tree.m_shrinkSpeed, tree.m_reproductivePower) = (0.5f, 10));
        // The eaters stand at 4.6 and 5.4, both inside the tree's trigger, which reaches from 4 to
        // 6.
        for (var i = 0; i < eaters; i++)
            Spawn(Human, 4.6f + i * 0.8f);

        Run(1.4f / eaters);
        Assert.True(tree.IsAlive());
        Run(0.8f);

        Assert.False(tree.IsAlive());
        Assert.Single(Raised.OfType<TreeOrBushEaten>());
        // Each bite reports the share it took, so all of them add up to one whole tree, however
        // many gubs ate.
        Assert.Equal(1, Bites.Sum(bite => bite.value), 0.06f);
        Assert.All(Bites, bite => Assert.Equal("leafs", bite.shrinkableElement!.GetAnalyticsId()));
    }

    [Fact]
    public void ATreeFeedsUntilThereAreYoungOnes()
    {
        Begin(Origin, Origin);
        Place<Tree>(5);
        Spawn(Human, 5);
        var before = Human.gubsCount;
        // The wait grows with the maximum health in the settings. The extra tenth must be enough
        // for one birth but not for a second, as the count has to rise by exactly one.
        Run(1.1f * Settings.general.maximumHealthPoints / 80);
        Assert.Equal(before + 1, Human.gubsCount);
    }

    /// <summary>A lesson's popup may be read for long.</summary>
    [Fact]
    public void NobodyEatsWhileTheBattleStandsStill()
    {
        // Field has to be set before Begin, which builds the arena from it. A loaded arena is used
        // because Driver passes on each fixed step without asking whether the game is paused.
        Field = Resources.Require<ArenaTemplate>("Arenas/Meadow/Valley");
        Begin(Origin, Origin);
        var tree = Scenes.FindComponent<Tree>()!.Object.Position;
        Spawn(Human, tree.X, y: tree.Y + 0.4f);
        Run(0.2f);
        Game.PauseGame(true);
        var before = Bites.Count();
        Run(1);
        Assert.Equal(before, Bites.Count());
        Game.PauseGame(false);
        Run(0.1f);
        // The check that before is above zero proves that the gub was eating ahead of the pause;
        // without it, two equal counts of zero would pass.
        Assert.True(Bites.Count() > before && before > 0);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void AGluttonSwallowsATreeThatIsNotTooLarge(int sizes, bool isSwallowed)
    {
        Begin(Glutton, Origin);
        var glutton = Spawn(Human, 5, sizes);
        // Place makes the collider's own object the root of a tree before it calls this set-up, so
        // the lookup finds the box.
        var tree = Place<Tree>(5, tree => tree.m_collider = tree.m_root!.Get<BoxCollider>());
        // This comes to 6, a value at which a glutton of birth size fails and one a step larger
        // succeeds.
        glutton.Get<GluttonGubCollision>()!.m_grassDividerToEat = 0.6f * 4 / 0.4f;
        var before = Human.gubsCount;
        Run(0.3f);
        Assert.Equal((isSwallowed, 0), (Human.gubsCount > before && glutton.sizeLevel > sizes, glutton.currentHP));
        Run(1);
        Assert.Equal(!isSwallowed, tree.IsAlive());
    }

    [Fact]
    public void GreyGubsEatNothing()
    {
        Begin(Origin, Origin);
        Place<Tree>(5);
        // Unteam is all that sets this gub apart from the eater in the feeding test, which stands
        // on the same spot.
        Spawn(Human, 5).Unteam();
        Run(0.5f);
        Assert.Empty(Bites);
    }

    [Fact]
    public void AFruitBugMakesItsEaterGrow()
    {
        Begin(Origin, Origin);
        Place<FruitBug>(5, bug => bug.m_shrinkSpeed = 0.5f);
        var gub = Spawn(Human, 5);
        Run(1);
        Assert.Equal(2, gub.sizeLevel);
    }

    [Fact]
    public void ASunflowerGlowsWhileItIsEatenAndEndsOnce()
    {
        Begin(Origin, Origin);
        var animator = new SceneObject("Looks").Add<StateAnimator>(looks => looks.State("Idle").State("Glow").Way("Idle", "Glow", "Glow").Way("Glow", "Idle", "Idle"));
        var flower = Place<ManaSunflower>(5, flower => (flower.m_animator, flower.m_shrinkSpeed) = (animator, 0.5f));
        var gub = Spawn(Human, 5);
        Run(0.3f);
        Assert.Equal("Glow", animator.CurrentState);

        // At x 12 the gub is well outside the trigger, which ends at 6, so the glow has to stop
        // although the flower is not used up.
        gub.Object.Position = new Vector2(12, 0.31f);
        Run(0.1f);
        Assert.Equal("Idle", animator.CurrentState);

        gub.Object.Position = new Vector2(5, 0.31f);
        // With the 0.3 s from before, this is more than the 2 s that food of this shrink speed
        // lasts. The flower is therefore finished already, and the extra call to Destruction must
        // not raise a second event.
        Run(2.5f);
        flower.Destruction();
        Assert.False(flower.m_root!.Active);
        Assert.Single(Raised.OfType<InteractiveElementDestruction>());
    }

    [Fact]
    public void AMushroomLeadsUpToTheSunflowerOnItsRock()
    {
        Field = Resources.Require<ArenaTemplate>("Arenas/Canyon/Tower");
        Begin(Origin, Origin);
        var arena = Game.CurrentArena!.Object;
        var (mushroom, flower) = (arena.GetInChildren<Trampoline>()!.Object.Position, arena.GetInChildren<ManaSunflower>()!);
        // The sign gives a sideways speed of 1 towards the flower, whichever side of the mushroom
        // it is on.
        Spawn(Human, mushroom.X, y: mushroom.Y + 2).SetVelocity(new Vector2(MathF.Sign(flower.Object.Position.X - mushroom.X), 0));
        Run(2.5f);
        Assert.Contains(Bites, bite => bite.shrinkableElement == flower);
    }

    [Fact]
    public void ATrampolineThrowsEverybodyWhenAnotherOneLands()
    {
        Begin(Origin, Origin);
        Place<Trampoline>(5);
        var first = Spawn(Human, 4.6f, y: 2.6f);
        first.SetVelocity(new Vector2(0.5f, -7));
        var highest = 0f;
        // The height is read in every frame, as the peak lies somewhere within the flight and not
        // at its end.
        for (var i = 0; i < 60; i++)
        {
            Frame();
            highest = MathF.Max(highest, first.Object.Position.Y);
        }
        Assert.InRange(highest, 5.5f, 7.5f);
        Assert.Equal(0.5f, first.GetPhysics.Body.Velocity.X, 0.1f);

        // One that already lies there goes up with the next that comes.
        var second = Spawn(Human, 12);
        first.Object.Position = new Vector2(4.6f, 0.5f);
        Frame();
        // Takes away any speed the last frame gave, so the throw checked below has to come from
        // what happens afterwards.
        first.SetVelocity(Vector2.Zero);
        second.Object.Position = new Vector2(5.4f, 0.5f);
        Run(0.06f);
        Assert.All(new[] { first, second }, gub => Assert.InRange(gub.GetPhysics.Body.Velocity.Y, 8, 10.1f));
    }

    [Fact]
    public void GubsThatLandOnATrampolineTogetherFlyNoHigherThanOne()
    {
        Begin(Origin, Origin);
        Place<Trampoline>(5);
        // All three are above the trigger and drop from the same height. The limits below are
        // those for a single gub, so their throws must not add up.
        var gubs = new[] { 4.2f, 5, 5.8f }.Select(x => Spawn(Human, x, y: 3)).ToArray();
        var highest = 0f;
        for (var i = 0; i < 100; i++)
        {
            Frame();
            highest = MathF.Max(highest, gubs.Max(gub => gub.Object.Position.Y));
        }
        Assert.InRange(highest, 5.5f, 7.5f);
    }

    /// <summary>An element two units wide and high on the ground, which the arena drives like its own.</summary>
    private static T Place<T>(float x, Action<T>? setUp = null) where T : InteractiveElement, new()
    {
        var root = new SceneObject("Element") { LocalPosition = new Vector2(x, 0), Layer = BattleLayers.ArenaElement };
        var body = new SceneObject("Body", root);
        // The box is centred one unit up, so it covers heights 0 to 2 and one unit to either side
        // of x.
        root.Add<BoxCollider>(box => (box.Size, box.Offset, box.IsTrigger) = (new Vector2(2), new Vector2(0, 1), true));
        var element = root.Add<T>(element =>
        {
            (element.m_root, element.m_colliderTriggerListener) = (body, root.Add<ColliderTriggerListener>());
            if (element is ShrinkableElement food)
                food.m_objectContainer = body;
            if (element is Tree)
                element.m_root = root;
            // Runs after the defaults, so a test can both read and replace them.
            setUp?.Invoke(element);
        });
        root.Add<Driver>().Element = element;
        return element;
    }

    /// <summary>
    /// Nothing else in Place calls InteractiveElementFixedUpdate, so without this component a
    /// placed element would never be stepped.
    /// </summary>
    private sealed class Driver : Component
    {
        public InteractiveElement? Element { get; set; }

        protected override void OnFixedStep() => Element?.InteractiveElementFixedUpdate();
    }
}
