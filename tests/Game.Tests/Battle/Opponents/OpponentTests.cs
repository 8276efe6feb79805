/*
 * Tests how computer opponents group their Gubs into blobs and how they score, pick and cast
 * spells and artefacts. A test starts a match with Begin, arranges Gubs by hand and calls
 * BlobCalculator.Compute, which has to come after the moves because a decision is built around a
 * computed blob. Some tests then ask the agent for the score of a single decision, while others
 * let the match run and look at the events it raised. The agent comes either from Enemy.CreateAI
 * or, where exact points matter, from a bare SceneObject with one hand-made sensor.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class OpponentTests : BattleTest
{
    public static TheoryData<GameModeType> Modes => new(Enum.GetValues<GameModeType>());

    /// <summary>
    /// A decision with nothing to cast, for tests that need just a blob or a score. Apply throws,
    /// so a test in which such a decision is carried out fails instead of passing unnoticed.
    /// </summary>
    private sealed class Wish(PlayerManager player, Blob blob) : Decision(player, blob, CastingSide.Left)
    {
        public override System.Collections.IEnumerator Apply() => throw new NotSupportedException();
    }

    [Fact]
    public void GubsWithSmallGapsAreOneBlob()
    {
        Begin(Origin, Origin);
        foreach (var (x, sizes) in new[] { (5f, 0), (-3f, 1), (-1f, 1), (2f, 0) })
            Spawn(Enemy, x, sizes);
        // With the first Gub at 1, the row is -3, -1, 1, 2 and 5. The gaps of 2, 2 and 1 hold
        // together and the gap of 3 splits, which gives one group of four and one of a single Gub.
        Enemy.FirstGub!.Object.Position = new Vector2(1, 0.3f);
        var blobs = BlobCalculator.Compute(Enemy).OrderBy(blob => blob.Gubs[0].XCoord).ToList();

        Assert.Equal([[-3, -1, 1, 2], [5]], blobs.Select(blob => blob.Gubs.Select(gub => gub.XCoord)));
        // Left means the greater x here: the leftmost Gub stands at 2 and the rightmost at -3.
        Assert.Equal((-3, 2, -3), (blobs[0].BiggestGub.XCoord, blobs[0].LeftmostGub.XCoord, blobs[0].RightmostGub.XCoord));
        Assert.Single(BlobCalculator.AllBlobs[0]);
        // The answer is an end of the group, not the closest member: -1 is just 0.5 away from
        // -0.5, yet the Gub at -3 is returned with a distance of 2.5. With the flag set, the
        // search from -9 ends at 2, the far end.
        Assert.Same(blobs[0].RightmostGub, blobs[0].NearestGubToOrdinate(-0.5f, false, CastingSide.Left, out var distance));
        Assert.Equal(2.5f, distance);
        Assert.Same(blobs[0].LeftmostGub, blobs[0].NearestGubToOrdinate(-9, true, CastingSide.Left, out _));
    }

    [Fact]
    public void OnlyEnemiesThatAreStillThereCount()
    {
        Begin(Origin, Origin, Origin);
        // Blobs are computed per player, so both opponents need a call before the human's enemies
        // add up to two.
        BlobCalculator.Compute(Enemy);
        BlobCalculator.Compute(Game.GetPlayerManager(2)!);
        Assert.Equal(2, BlobCalculator.GetAllEnemyBlobs(0).Count);
        Enemy.FirstGub!.Object.Destroy();
        GameLoop.EndFrame();
        // The test doesn't compute again after the Gub is gone, so GetAllEnemyBlobs itself has to
        // leave out a blob whose Gub was destroyed.
        Assert.Single(BlobCalculator.GetAllEnemyBlobs(0));
    }

    /// <summary>An agent without content never acts, so this also tells when some is missing.</summary>
    [Theory]
    [MemberData(nameof(Modes))]
    public void TheAgentOfEachModeCasts(GameModeType mode)
    {
        Begin(Origin, Origin);
        GameModeManager.Instance.CurrentGameMode = mode;
        Enemy.CreateAI(AIBehaviour.Passive);
        // Plenty of mana rules out that the agent stays idle for want of it during the six
        // seconds.
        Enemy.manaPoints = 10;
        Run(6);
        Assert.Contains(Raised.OfType<SpellCasted>(), cast => cast.playerIndex == 1);
        var knownSpells = Enemy.AIAgent!.m_spellCastDecisionEvaluators.Select(entry => entry.spell);
        // The sorted list has to equal the enum exactly, so a spell without an evaluator fails
        // here, and so does one that is entered twice.
        Assert.Equal(Enum.GetValues<SpellID>(), knownSpells.Order());
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(1000, true)]
    [InlineData(1600, false)]
    public void BeginnersMisjudgeTheirMoves(float rating, bool misjudges)
    {
        Begin(Origin, Origin);
        Enemy.CreateAI(AIBehaviour.Aggressive);
        Run(0.1f);
        Enemy.playerInfo.mmrInfo.eloInfo.bakedMMR = rating;
        var move = new SpellCastDecision(Enemy, BlobCalculator.Compute(Enemy)[0], SpellID.Offspring, CastingSide.Left);
        // The same move is scored ten times. At a rating of 1000 the scores differ from call to
        // call, while at 1600 all ten are equal, which is why tests with 1600 can rely on a single
        // call.
        var scores = Enumerable.Range(0, 10).Select(_ => Enemy.AIAgent!.CalculateDecisionScore(move));
        Assert.Equal(misjudges, scores.Distinct().Count() > 1);
    }

    /// <summary>A slip that makes them look good would waste the one at once, and cover a home with the other from the first second on.</summary>
    [Theory]
    [InlineData(AIBehaviour.Aggressive, 15, false)]
    [InlineData(AIBehaviour.Passive, 15, false)]
    [InlineData(AIBehaviour.Mixed, 15, false)]
    [InlineData(AIBehaviour.Mixed, 1, true)]
    public void EvenBeginnersKeepTheirBubbleAndFogUntilAnEnemyIsNear(AIBehaviour behaviour, float distance, bool mayUse)
    {
        Begin(Origin, Origin);
        Enemy.CreateAI(behaviour);
        Run(0.1f);
        Enemy.playerInfo.mmrInfo.eloInfo.bakedMMR = 1000;
        Enemy.FirstGub!.Object.Position = Human.FirstGub!.Object.Position + new Vector2(distance, 0);
        // Both sides are computed after the move, so that the blobs reflect the new distance
        // between them.
        BlobCalculator.Compute(Human);
        var blob = BlobCalculator.Compute(Enemy)[0];
        // Scores at this rating vary, so one call proves little. Where use is forbidden, all 50
        // tries have to stay at or below 0; where it is allowed, one positive score is enough and
        // Any stops there.
        Assert.All(new Decision[]
        {
            new ArtefactCastDecision(Enemy, blob, ArtefactEffectIds.REPEL, CastingSide.Left),
            new SpellCastDecision(Enemy, blob, SpellID.Fog, CastingSide.Left),
        }, use => Assert.Equal(mayUse, Enumerable.Range(0, 50).Any(_ => Enemy.AIAgent!.CalculateDecisionScore(use) > 0)));
    }

    /// <summary>Enemies and water are far away, so magnets draw nobody, towers save nobody and a family that changes sides only loses its footing.</summary>
    [Theory]
    [InlineData(SpellID.Attract, 0.8f, false)]
    [InlineData(SpellID.Mirror, 0.8f, false)]
    [InlineData(SpellID.Tower, 0.8f, false)]
    [InlineData(SpellID.Slide, 0.8f, true)]
    [InlineData(SpellID.Slide, 0, false)]
    public void EvenBeginnersCastNothingThatChangesNothing(SpellID spell, float friction, bool mayCast)
    {
        Begin(Origin, Turtle);
        Enemy.playerInfo.mmrInfo.gubLevel = 9;
        Enemy.CalcConfiguration();
        Enemy.CreateAI(AIBehaviour.Passive);
        Run(0.1f);
        Enemy.playerInfo.mmrInfo.eloInfo.bakedMMR = 1000;
        // Together with the first Gub these form a close row with steps of 0.5, so the spell is
        // judged for a family and not for a loner.
        foreach (var x in new[] { 0.5f, 1, 1.5f })
            Spawn(Enemy, Enemy.FirstGub!.XCoord + x, sizes: 1);
        // Slide is the case that depends on this: at 0.8 it has friction to take away and may
        // score, at 0 the Gubs slide already and it must not.
        Enemy.GetAliveGubs().ForEach(gub => gub.GetPhysics.SetFriction(friction));
        BlobCalculator.Compute(Human);
        var cast = new SpellCastDecision(Enemy, BlobCalculator.Compute(Enemy)[0], spell, CastingSide.Left);
        Assert.Equal(mayCast, Enumerable.Range(0, 50).Any(_ => Enemy.AIAgent!.CalculateDecisionScore(cast) > 0));
    }

    /// <summary>Else all who have one would use it in the same frame of each match.</summary>
    [Fact]
    public void NobodySeesAtOnceThatAStormIsReady()
    {
        Begin(Origin, Origin);
        Enemy.CreateAI(AIBehaviour.Aggressive);
        Enemy.playerInfo.mmrInfo.eloInfo.bakedMMR = 1600;
        Run(0.1f);
        var storm = new ArtefactCastDecision(Enemy, BlobCalculator.Compute(Enemy)[0], ArtefactEffectIds.LIGHTNING, CastingSide.Left);
        // Any score of 0 or less means that the agent doesn't want the cast, so negative ones are
        // lifted to 0 before the comparison.
        Assert.Equal(0, MathF.Max(0, Enemy.AIAgent!.CalculateDecisionScore(storm)));
        // The same decision is scored again about 8.2 seconds into the match and has to be worth
        // something by then. Only time has been added by the test, no new blob or rating.
        Run(8.1f);
        Assert.True(Enemy.AIAgent.CalculateDecisionScore(storm) > 0);
    }

    /// <summary>One group with a lone giant at one end and a heap of smaller ones at the other.</summary>
    [Theory]
    [InlineData(Balloon, SpellID.Grow, true)]
    [InlineData(Balloon, SpellID.Subdivide, true)]
    [InlineData(GubRaceID.Blob, SpellID.Subdivide, false)]
    public void BalloonsSwellAndBurstWhereTheCircleIsFull(GubRaceID race, SpellID spell, bool prefersHeap)
    {
        Begin(Origin, race);
        Enemy.CreateAI(AIBehaviour.Aggressive);
        Run(0.1f);
        Enemy.playerInfo.mmrInfo.eloInfo.bakedMMR = 1600;
        // This Gub is the bridge between giant and heap. It leaves gaps of 1.8 to the one at 6.2
        // and 1.4 to the one at 9.4, and without it a gap of 3.2 could break the single blob the
        // test needs.
        Enemy.FirstGub!.Object.Position = new Vector2(8, 0.31f);
        Spawn(Enemy, 6.2f, sizes: 3);
        foreach (var x in new[] { 9.4f, 9.6f, 9.8f, 10, 10.2f })
            Spawn(Enemy, x, sizes: 2);
        var blob = Assert.Single(BlobCalculator.Compute(Enemy));
        float ScoreAt(CastingSide side) => Enemy.AIAgent!.CalculateDecisionScore(new SpellCastDecision(Enemy, blob, spell, side));

        // The side called left is the one with the greater x.
        Assert.Equal(prefersHeap, ScoreAt(CastingSide.Left) > 2 * MathF.Abs(ScoreAt(CastingSide.Right)));
    }

    [Fact]
    public void NobodyThinksWhileTheMatchIsPaused()
    {
        Begin(Origin, Origin);
        Enemy.CreateAI(AIBehaviour.Aggressive);
        // With mana at hand, the pause is what has to keep the agent from casting.
        Enemy.manaPoints = 10;
        Game.PauseGame(true);
        Run(3);
        Assert.Empty(Raised.OfType<SpellCasted>());
    }

    /// <summary>Seven groups of different size, of which only the lone Gub is worth nothing.</summary>
    [Fact]
    public void OnlyTheFiveBestDecisionsAreLeft()
    {
        Begin(Origin, Origin);
        // The points work out as (count - 1) / (2 - 1), read from a straight curve that runs on to
        // 10, so a blob of 7 gets 6 points and a lone Gub 0. The count isn't cut off at
        // MaxGubsCount.
        var counter = new GubsCountSensorConfig { MinGubsCount = 1, MaxGubsCount = 2, MaxPoints = 1, Curve = AnimationCurve.Linear(0, 10, 10) };
        var evaluator = new SceneObject("Evaluator").Add<DecisionEvaluator>();
        evaluator.m_valuedSensors = [evaluator.Object.Add<GubsCountSensor>(sensor => sensor.m_mixedConfig = counter)];
        var agent = new SceneObject("Agent").Add<AIAgent>(agent => agent.behaviour = AIBehaviour.Mixed);
        agent.m_spellCastDecisionEvaluators.Add(new() { spell = SpellID.Jump, decisionEvaluator = evaluator });
        Frame();

        List<Decision> decisions = [.. new[] { 3, 1, 7, 2, 5, 4, 6 }.Select(size => new SpellCastDecision(Enemy, MakeBlob(size), SpellID.Jump, CastingSide.Left))];
        // The list is changed in place: sorted from best to worst and cut to five. Size 1 drops
        // out with 0 points, and size 2 drops out as the sixth although it is worth 1.
        agent.EvaluateDecisions(decisions);
        Assert.Equal([(7, 6), (6, 5), (5, 4), (4, 3), (3, 2)], decisions.Select(decision => (decision.blob.NumGubs, MathF.Round(decision.score, 3))));

        static Blob MakeBlob(int size)
        {
            var blob = new Blob();
            // The same Gub is repeated, since the sensor used here looks at the number of entries.
            blob.Gubs.AddRange(Enumerable.Repeat(Enemy.FirstGub!, size));
            return blob;
        }
    }

    // The distance is cut to what the two ends span, and may count downwards.
    [Theory]
    [InlineData(10, 0)]
    [InlineData(1, 5)]
    [InlineData(-4, 10)]
    public void WaterMattersTheMoreTheNearerItIs(float height, float points)
    {
        Begin(Origin, Origin);
        var water = WaterSuddenDeathController.Instance!.GetWaterBodyBounds().Max.Y;
        var gub = Enemy.FirstGub!;
        gub.Object.Position = new Vector2(5, water + height);
        // Points rise from 0 at a distance of 3 to 10 at -1. Height 1 is halfway, (3 - 1) / 4 =
        // 0.5, hence 5 points; height 10 is cut to 3 and gives 0, height -4 is cut to -1 and gives
        // 10.
        var config = new WaterDistanceBlobSensorConfig { DistanceMinPoints = 3, DistanceMaxPoints = -1, MaxPoints = 10 };
        var sensor = new SceneObject("Sensor").Add<WaterDistanceBlobSensor>(sensor => sensor.m_passiveConfig = config);
        var agent = new SceneObject("Agent").Add<AIAgent>(agent => agent.behaviour = AIBehaviour.Passive);
        Assert.Equal(points, sensor.ComputePoints(agent, new Wish(Enemy, BlobCalculator.Compute(Enemy)[0])), 0.01f);
    }

    [Fact]
    public void GoodDecisionsAreChosenMoreOften()
    {
        Begin(Origin, Origin);
        var blob = BlobCalculator.Compute(Enemy)[0];
        List<Decision> wishes = [new Wish(Enemy, blob), new Wish(Enemy, blob)];
        wishes[0].AddScore(1);
        wishes[1].AddScore(3);
        var first = Enumerable.Range(0, 4000).Count(_ => AIAgent.ChooseRandomWeightedDecision(wishes) == wishes[0]);
        // With weights 1 and 3 the first wish should win a quarter of 4000 draws, about 1000. The
        // standard deviation of independent draws is near 27, so a margin of 100 rarely fails by
        // chance.
        Assert.InRange(first, 900, 1100);
        Assert.Same(wishes[1], AIAgent.ChooseBestScoreDecision(wishes));
        Assert.Null(AIAgent.ChooseRandomWeightedDecision([]));
    }
}
