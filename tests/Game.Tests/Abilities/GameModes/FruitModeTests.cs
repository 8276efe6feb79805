/*
 * Tests the fruit mode from planning to victory: when fruits fall and how big they are, who may
 * eat them, when the match is won, where the warning mark rests and how the spawner spreads its
 * drops. Two tests call the planner and the spawner provider directly; the others start a match
 * through BeginWithFruits and let it run. There the clock matters: the mark shows first, the fruit
 * follows at s_firstFruit, and Push then moves a gub against it.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class FruitModeTests : GameModeTest
{
    /// <summary>
    /// Comes to 6 seconds, so the 4.5 seconds that TheMarkRestsOnWhateverIsBelow runs still belong
    /// to the warning.
    /// </summary>
    private static readonly float s_firstFruit = 0.05f * 120;

    private static MacedoniaGameModeController Mode => (MacedoniaGameModeController)Game.GameModeController;

    [Fact]
    public void FruitsArePlannedByTheCurves()
    {
        var stats = Stats(size: 1);
        stats.fruitSizeAnimationCurve = AnimationCurve.Linear(1, 2);
        var plan = MacedoniaSpawnFruitStage.ExtractStagesToSpawnFruits(stats, 100);
        // At 0.2 fruits a second, 100 seconds give about 20. The first starts at about 4 seconds,
        // less than the 5 of warning, so its warning begins at 0 and lasts only 4, while the last
        // one gets all 5.
        Assert.InRange(plan.Count, 19, 20);
        Assert.Equal((4, 0, 4), (MathF.Round(plan[0].secondsToStart), plan[0].secondsToWarn, MathF.Round(plan[0].warningSeconds)));
        Assert.Equal(5, plan[^1].warningSeconds, 0.01f);
        Assert.All(plan, fruit => Assert.Equal(1 + fruit.secondsToStart / 100, fruit.size, 0.01f));

        stats.spawnFruitReferenceValue = 1000;
        Assert.Empty(MacedoniaSpawnFruitStage.ExtractStagesToSpawnFruits(stats, 100));
    }

    [Fact]
    public void ALargeEnoughGubEatsAFruitAndTheNumberWins()
    {
        BeginWithFruits(size: 1);
        Run(s_firstFruit);
        var fruit = Assert.Single(Mode.ListSpawnedMacedoniaFruits);
        Run(2);
        var small = Spawn(Human, fruit.Object.Position.X + 0.8f);
        // Touching is not enough: at its first size the gub leaves the fruit Ready, and after four
        // upgrades the same push eats it.
        Push(small, -1);
        Assert.Equal((0, MacedoniaFruitState.Ready), (Human.Fruits, fruit.MacedoniaFruitState));

        // It leans on the fruit while it grows.
        for (var size = 0; size < 4; size++)
            small.UpgradeSize(playVFX: false);
        Push(small, -1);
        Assert.Equal((1, MacedoniaFruitState.BeingEatenByGub), (Human.Fruits, fruit.MacedoniaFruitState));
        Assert.Contains("1 / 2", GUIManager.instance!.GetPlayerStatusBar(0)!.MacedoniaPlayerStatusBar.m_macedoniaText.Text);

        var hint = Game.playerStatusBarPanel!.m_tooltipStatusBar.Object;
        Assert.True(hint.Active);
        // Writing fruitAmountToWin straight into the count spares a second fruit; the next frame
        // must notice it and end the match.
        Human.Fruits = 2;
        Frame();
        Assert.False(hint.Active);
        Assert.Equal((true, ResultReasonTypes.FRUITS), (Assert.Single(Raised.OfType<MatchPlayed>()).victory, Game.ResultReason));
        // The bars still tell what has decided the match.
        Assert.True(GUIManager.instance.GetPlayerStatusBar(0)!.MacedoniaPlayerStatusBar.Object.Active);
        Run(0.1f);
        Assert.Empty(Scenes.FindComponents<MacedoniaFruit>(includeInactive: true));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ADestroyedFruitCountsForNobody()
    {
        BeginWithFruits(size: 1);
        Run(s_firstFruit + 1);
        var fruit = Mode.ListSpawnedMacedoniaFruits[0];
        fruit.DestroyFruit();
        fruit.DestroyFruit();
        Run(1.2f);
        Assert.DoesNotContain(fruit, Mode.ListSpawnedMacedoniaFruits);
        Assert.Equal(0, Human.Fruits + Enemy.Fruits);
    }

    [Fact]
    public void TheMarkRestsOnWhateverIsBelow()
    {
        BeginWithFruits(size: 1);
        Run(3);
        var mark = Scenes.FindComponent<MacedoniaWorldFruitTimer>()!;
        Assert.Equal(0, mark.Object.Position.Y, 0.02f);
        var gub = Spawn(Human, mark.Object.Position.X, sizes: 3);
        Run(1.5f);
        Assert.Equal(gub.GetBounds().Max.Y, mark.Object.Position.Y, 0.1f);
    }

    [Fact]
    public void FruitsFallWhereOthersHaveLeftRoom()
    {
        BattleLayers.SetUp();
        // The query is lazy: the colliders come into being as the provider enumerates it, and a
        // second enumeration would create them again.
        var areas = new[] { new Rect(0, 5, 10, 1), new Rect(20, 5, 4, 1) }.Select(area =>
            new SceneObject("Area") { Position = area.Center }.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (area.Size, true)));
        var chooser = new MacedoniaFruitSpawnerProvider(areas, secondsToUnlock: 1, distanceLocked: 4);
        var first = chooser.GetFreeSpawnPosition().X;
        Assert.InRange(first, 0, 10);
        var gaps = chooser.GetListFreeSpawnerBounds();
        Assert.True(gaps.Zip(gaps.Skip(1)).All(pair => pair.First.Width >= pair.Second.Width));
        // With distanceLocked 4 a drop closes 2 units to either side; 1.9 leaves room for
        // rounding.
        Assert.DoesNotContain(gaps, gap => gap.Min.X < first + 1.9f && gap.Max.X > first - 1.9f);

        // Thirty more drops want more room than the 14 units hold. After 1.1 seconds the locks of
        // 1 second have run out and both areas are whole again.
        for (var i = 0; i < 30; i++)
            chooser.GetFreeSpawnPosition();
        Run(1.1f);
        Assert.Equal([10, 4], chooser.GetListFreeSpawnerBounds().Select(area => MathF.Round(area.Width, 2)));
    }

    private static void Push(Gub gub, float direction)
    {
        // Sets the speed anew before every frame, since contact with a fruit could otherwise stop
        // the gub.
        for (var i = 0; i < 40; i++)
        {
            gub.SetVelocity(new Vector2(direction, 0));
            Frame();
        }
    }

    private void BeginWithFruits(float size) =>
        Begin(GameModeType.Macedonia, Stats(size), root => Content.Fruits.AddTo(root, new Rect(-12, 6, 8, 1)), Origin, Origin);

    private static MacedoniaGameModeStats Stats(float size) => new()
    {
        fruitQuantityAnimationCurve = AnimationCurve.Constant(0.2f),
        fruitSizeAnimationCurve = AnimationCurve.Constant(size),
        fruitAmountToWin = 2,
        secondsToWarnSpawnFruit = 5,
    };
}
