using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class OpponentTests : BattleTest
{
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
        Enemy.FirstGub!.Object.Position = new Vector2(1, 0.3f);
        var blobs = BlobCalculator.Compute(Enemy).OrderBy(blob => blob.Gubs[0].XCoord).ToList();

        Assert.Equal([[-3, -1, 1, 2], [5]], blobs.Select(blob => blob.Gubs.Select(gub => gub.XCoord)));
        Assert.Equal((-3, 2, -3), (blobs[0].BiggestGub.XCoord, blobs[0].LeftmostGub.XCoord, blobs[0].RightmostGub.XCoord));
        Assert.Single(BlobCalculator.AllBlobs[0]);
        Assert.Same(blobs[0].RightmostGub, blobs[0].NearestGubToOrdinate(-0.5f, false, CastingSide.Left, out var distance));
        Assert.Equal(2.5f, distance);
        Assert.Same(blobs[0].LeftmostGub, blobs[0].NearestGubToOrdinate(-9, true, CastingSide.Left, out _));
    }

    [Fact]
    public void OnlyEnemiesThatAreStillThereCount()
    {
        Begin(Origin, Origin, Origin);
        BlobCalculator.Compute(Enemy);
        BlobCalculator.Compute(Game.GetPlayerManager(2)!);
        Assert.Equal(2, BlobCalculator.GetAllEnemyBlobs(0).Count);
        Enemy.FirstGub!.Object.Destroy();
        GameLoop.EndFrame();
        Assert.Single(BlobCalculator.GetAllEnemyBlobs(0));
    }

    /// <summary>An agent without content never acts, so this also tells when some is missing.</summary>
    [Theory]
    [InlineData(GameModeType.Classic)]
    [InlineData(GameModeType.Drowning)]
    [InlineData(GameModeType.Faster)]
    [InlineData(GameModeType.AcidRain)]
    [InlineData(GameModeType.Macedonia)]
    public void TheAgentOfEachModeCasts(GameModeType mode)
    {
        Begin(Origin, Origin);
        GameModeManager.Instance.CurrentGameMode = mode;
        Enemy.CreateAI(AIBehaviour.Passive);
        Enemy.manaPoints = 10;
        Run(6);
        Assert.Contains(Raised.OfType<SpellCasted>(), cast => cast.playerIndex == 1);
        var knownSpells = Enemy.AIAgent!.m_spellCastDecisionEvaluators.Select(entry => entry.spell);
        Assert.Equal(Enum.GetValues<SpellID>(), knownSpells.Order());
        Assert.Empty(Errors);
    }

    [Fact]
    public void NobodyThinksWhileTheMatchIsPaused()
    {
        Begin(Origin, Origin);
        Enemy.CreateAI(AIBehaviour.Aggressive);
        Enemy.manaPoints = 10;
        Game.PauseGame(true);
        Run(3);
        Assert.Empty(Raised.OfType<SpellCasted>());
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
        Assert.InRange(first, 900, 1100);
        Assert.Same(wishes[1], AIAgent.ChooseBestScoreDecision(wishes));
        Assert.Null(AIAgent.ChooseRandomWeightedDecision([]));
    }
}
