/*
 * Plays whole matches and checks how they end, what is reported about them, and how spells and
 * mana behave. Begin starts a match with the human's race first and the enemies' after it, Run
 * lets time pass and Frame moves one step on. Between these calls the tests set counts or mana by
 * hand, then read Game, the shared MetagameInfo.Instance and the lists Raised, Logged and Errors.
 * What a match needs from its start, such as artefacts or the player's level, is set before Begin.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class MatchTests : BattleTest
{
    [Fact]
    public void KillingAllEnemiesWinsOnceAndIsSettled()
    {
        Begin(Origin, Origin, Origin);
        var progress = MetagameInfo.Instance.PlayerProgress;
        Assert.True(progress.HasUnfinishedMatch());
        MetagameInfo.Instance.winStreak = 2;

        Game.KillEnemies();
        Run(0.1f);

        var played = Assert.Single(Raised.OfType<MatchPlayed>());
        Assert.True(played is { victory: true, humanPlayerRank: 0, isTutorial: false });
        Assert.Equal([0, 0], played.enemiesGubsAmount);
        Assert.Equal(ResultReasonTypes.BATTLE, Game.ResultReason);
        Assert.True(Game.IsPaused);
        Assert.Equal(3, MetagameInfo.Instance.winStreak);
        Assert.NotNull(MetagameInfo.Instance.GetCachedReward());
        Assert.False(progress.HasUnfinishedMatch());
        Assert.Empty(Errors);

        // A second end, now a loss, must not count: no further MatchPlayed is raised, and the
        // refusal is logged without being an error.
        Game.OnGameEnd(false, false, false, 0);
        Assert.Single(Raised.OfType<MatchPlayed>());
        Assert.Contains(Logged, line => line.Text.Contains("omitting this result. Won? False"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void FewerGubsWinWithTheRightArtefactAndComeFirst()
    {
        Begin(Origin, Origin, Origin);
        Human.playerInfo.lessGubsToWin = 5;
        Enemy.gubsCount = Game.gubsVictoryAmount - 2;
        // Five below the goal is just enough with the artefact. The enemy has three Gubs more but
        // still lacks two, so rank 0 can't come from the count.
        Human.gubsCount = Game.gubsVictoryAmount - 5;
        Frame();
        Assert.Equal((ResultReasonTypes.POINTS, 0), (Game.ResultReason, MatchInfo.instance.GetHumanPlayerRank()));
        // Missions ask for as many as others need.
        Assert.Equal(Game.gubsVictoryAmount, Assert.Single(Raised.OfType<MatchPlayed>()).gubsAmount);
    }

    [Fact]
    public void GivingUpCountsAsLostWithoutCoins()
    {
        Begin(Origin, Origin, Origin);
        Game.ForfeitGame();
        Frame();
        var played = Assert.Single(Raised.OfType<MatchPlayed>());
        Assert.Equal((false, 2, ResultReasonTypes.FORFEIT), (played.victory, played.humanPlayerRank, Game.ResultReason));
        var reward = MetagameInfo.Instance.GetCachedReward()!;
        Assert.True(reward.GetCurrency(CurrencyType.Soft) == 0 && reward.trophies <= 0);
    }

    [Fact]
    public void TheReportDescribesEnemiesAndArtefacts()
    {
        HumanArtefacts.AddRange([Artefact("shell", false, 1), Artefact("meteor", true, 0), Artefact("wall", true, 2)]);
        Begin(Origin, Virus, Turtle);
        // Two active artefacts are given, and the report names the later one, which also has the
        // higher level. The list at the end keeps all three in the order given.
        Assert.Equal(("wall", 3, 0, 3, """["shell","meteor","wall"]"""), GameManager.GetPlayerArtefactAnalyticsData(Human));
        Assert.Equal(("", 0, 0, 0, "[]"), GameManager.GetPlayerArtefactAnalyticsData(Enemy));

        // Only the first enemy gets an AI; the second has none and is therefore reported as human.
        Enemy.CreateAI(AIBehaviour.Passive);
        Assert.Equal("""[{"gub_id":"gub_virus","gub_level":"0","mmr":"1000","AI_type":"AI_passive","score":"1"},"""
            + """{"gub_id":"gub_turtle","gub_level":"0","mmr":"1000","AI_type":"human","score":"1"}]""", Game.GetEnemiesJSONInfo());

        static MatchInfo.GameplayArtefactData Artefact(string id, bool isActive, int level) => new() { artefactId = id, isActive = isActive, level = level };
    }

    [Fact]
    public void ASecondManagerGoesWithoutHarm()
    {
        Begin(Origin, Origin);
        var game = Game;
        new SceneObject("Another").Add<GameManager>();
        Run(0.1f);
        Assert.Same(game, GameManager.Instance);
        Assert.NotNull(game.CurrentArena);
    }

    [Fact]
    public void SpellsCostManaAndActOnTheGubsInTheCircle()
    {
        Begin(Origin, Origin);
        Run(0.1f);
        foreach (var x in new[] { 5f, 5.7f, 6.4f })
            Spawn(Human, x);
        Run(0.3f);
        var cost = Human.playerConfiguration.GetSpellManaCost(SpellID.Offspring);
        // Counted after the three are spawned, so the rise by 3 at the end is one child for each
        // Gub in the circle.
        var before = Human.gubsCount;
        Human.beingCastedSpell = SpellID.Offspring;
        var circle = Human.GetPlayerSpellCircle(SpellID.Offspring, new Vector2(5.7f, 0.3f), 1)!;
        Run(0.1f);
        Assert.Equal(3, Human.ActiveSpellGubs.Count);

        // A hair too little mana refuses the cast but keeps the chosen Gubs, so that the next try,
        // with exactly the cost, can use them.
        Human.manaPoints = cost - 0.01f;
        Assert.False(Human.CastSpell(SpellID.Offspring, circle.Object.Position, 1));
        Assert.Equal(3, Human.ActiveSpellGubs.Count);
        Human.manaPoints = cost;
        Assert.True(Human.CastSpell(SpellID.Offspring, circle.Object.Position, 1));
        Run(0.25f);

        Assert.Equal(before + 3, Human.gubsCount);
        Assert.Equal(SpellID.Offspring, Assert.Single(Raised.OfType<SpellCasted>()).spellID);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoIsNoTargetAnyMoreStopsLookingLikeOne()
    {
        Begin(Origin, Origin);
        var gub = Spawn(Human, 5);
        Human.beingCastedSpell = SpellID.Offspring;
        gub.Get<GubInteractive>()!.SelectGubViaSpell();
        var rim = gub.GetVisual.m_halo!;
        Assert.NotEqual(Color.White, rim.Tint);
        gub.Unteam();
        // The only target has left its team, so the cast fails; its rim must be white again all
        // the same.
        Assert.False(Human.CastSpell(SpellID.Offspring, Vector2.Zero, 1));
        Assert.Equal(Color.White, rim.Tint);
    }

    [Fact]
    public void BlockedCastersHaveToWait()
    {
        Begin(Origin, Origin);
        Human.manaPoints = 10;
        Human.DisableSpellCasting(1);
        // A target is put in by hand, so that a lack of targets can't be the reason for the
        // refusal. The block lasts 1 second, and Run goes just beyond it.
        Human.ActiveSpellGubs.Add(Human.FirstGub!);
        Assert.False(Human.CastSpell(SpellID.Grow, Vector2.Zero, 1));
        Run(1.1f);
        Assert.True(Human.CastSpell(SpellID.Grow, Vector2.Zero, 1));
    }

    [Fact]
    public void NoFamilyGrowsInTheLastPictures()
    {
        Begin(GubRaceID.Blob, Bee);
        var giants = Enumerable.Range(0, 5).Select(i => Spawn(Human, i * 2 + 6, sizes: 4, y: 1)).ToList();
        new SubdivideSpell().Cast(giants, Vector2.Zero, 1, isHuman: true);
        Run(0.2f);
        Game.ForceLoseByAmount();
        Frame();
        Assert.True(Game.GameHasEnded);
        // The counts are taken once the game has ended. Neither the subdivision cast before nor a
        // child asked for afterwards may change them.
        var (own, enemies) = (Human.gubsCount, Enemy.gubsCount);
        Run(2);
        Enemy.FirstGub!.CreateOffspring(triggeredBySpell: false);

        Assert.Equal((own, enemies), (Human.gubsCount, Enemy.gubsCount));
    }

    /// <summary>The last level's full bar of 8 takes nothing from a bonus that begins beyond it.</summary>
    [Theory]
    [InlineData(0, 2, 7)]
    [InlineData(0, 6, 11)]
    [InlineData(9, 2, 8)]
    [InlineData(9, 6, 11)]
    public void NoLevelStartsWithLessMana(int level, int bonus, int expected)
    {
        // Start mana without a bonus is 5, and the last level lifts the result to at least 8. So a
        // bonus of 2 gives 7, or 8 at level 9, while a bonus of 6 gives 11 at both.
        PrepareField = _ =>
        {
            var player = MatchInfo.instance.playersInfos![0];
            (player.mmrInfo.gubLevel, player.startManaBonus) = (level, bonus);
        };
        Begin(Origin, Origin);
        Assert.Equal(level == 9, Human.playerConfiguration.IsFullManaStart());
        Assert.Equal(expected, Human.manaPoints, 0.2f);
    }

    [Fact]
    public void ASunflowerFillsTheHumansManaBeyondTheBar()
    {
        Begin(Origin, Origin);
        var max = Human.playerConfiguration.GetMaxManaPoints();
        Human.manaPoints = Enemy.manaPoints = max;
        for (var i = 0; i < 50; i++)
        {
            // Switching the bonus on before each frame must not add it up: the whole gain is 2 /
            // manaGenerationTime. The enemy gets the same bonus and stays at its maximum.
            Human.EnableManaRegenBonus(2);
            Enemy.EnableManaRegenBonus(2);
            Frame();
        }
        Assert.Equal(max + 2 / Settings.general.manaGenerationTime, Human.manaPoints, 0.1f);
        Assert.Equal(max, Enemy.manaPoints, 0.01f);
        var peak = Human.manaPoints;
        // Without renewal the surplus neither grows nor sinks back to the bar.
        Run(1);
        Assert.Equal(peak, Human.manaPoints, 0.06f);
    }
}
