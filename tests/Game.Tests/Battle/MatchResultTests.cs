/*
 * Checks what follows from a finished match: the order of the players, the change of skill, the
 * history and the rewards. Prepare loads the settings and fills MatchInfo.instance with players
 * rated 1000, the human at index 0. RegisterMatchResult then puts that shared list in order, so
 * its order afterwards is the ranking. The skill formula and the rewards are asked for directly,
 * without a registered match.
 */
using static Mirelo.GameModeType;

namespace Mirelo.Tests;

public class MatchResultTests : GameTest
{
    private const long Alive = long.MaxValue;

    // Player 0 is the human; each result is Gubs, time of death, fruits.
    [Theory]
    [InlineData("20,0,0 12,0,0 0,5,0", Classic, false, null, "0 1 2")]
    [InlineData("0,9,0 0,5,0 3,0,0", Classic, false, null, "2 0 1")]
    [InlineData("20,0,0 22,0,0 3,0,0", Classic, false, true, "0 1 2")]
    [InlineData("22,0,0 20,0,0 3,0,0", Classic, false, false, "1 0 2")]
    [InlineData("9,0,0 5,0,0 3,0,0", Classic, true, null, "2 1 0")]
    [InlineData("1,0,2 0,5,5 3,0,2", Macedonia, false, null, "2 0 1")]
    [InlineData("30,0,1 20,0,9 50,0,2", Macedonia, false, false, "2 1 0")]
    public void PlayersAreRanked(string results, GameModeType mode, bool forfeited, bool? humanWon, string ranking)
    {
        Prepare(results.Split(' ').Length);
        MatchInfo.instance.RegisterMatchResult([.. results.Split(' ').Select(Read)], forfeited, mode, humanWon);
        // The living rank above the dead, and later deaths above earlier ones, as in 2 0 1 for
        // deaths at 9 and 5. A given humanWon overrules the Gubs: 20 beats 22 when it is true. In
        // Macedonia fruits count before Gubs, but 50 Gubs with 2 fruits still beat 9 fruits.
        Assert.Equal(ranking, string.Join(' ', MatchInfo.instance.playersInfos!.Select(info => info.index)));

        static PlayerResult Read(string text, int index)
        {
            var numbers = text.Split(',').Select(int.Parse).ToArray();
            // The time in the text counts only for a player without Gubs; the others get the
            // greatest possible one, so that they never seem to have died earlier.
            return new PlayerResult(index, numbers[0], numbers[0] > 0 ? Alive : numbers[1], numbers[2], HasEnoughGubs: numbers[0] >= 50);
        }
    }

    /// <summary>
    /// A win between equals moves nothing, while 200 points between the sides bring the change to
    /// the cap of 30, with its sign taken from the result.
    /// </summary>
    [Theory]
    [InlineData(1000, 1000, true, 0)]
    [InlineData(1200, 1000, true, 30)]
    [InlineData(1200, 1000, false, -30)]
    public void SkillMovesByTheSurprise(float player, float enemies, bool won, float change)
    {
        UseConfig(config => config.matchMaking = [Ratings(cap: 30)]);
        Assert.Equal(change, MatchInfo.CalculateSkillDelta(won, player, enemies, 400), 0.01f);
    }

    [Fact]
    public void HistoryKeepsTheLastMatchesAndSkillSurvivesAMatchAgainstNobody()
    {
        Prepare(players: 1);
        var rating = MetagameInfo.Instance.PlayerProgress.GetMMRData();
        rating.matchesHistory = "VVDVD";
        // The history is cut to this many matches: the new V makes VVDVDV, and the oldest letter
        // goes.
        Settings.matchMaking.winstreakMatches = 5;
        MatchInfo.instance.RegisterMatchResult([new PlayerResult(0, 5, Alive, 0)], false, Classic);
        Assert.Equal(("VDVDV", 1000f), (rating.matchesHistory, rating.playerSkill));
    }

    [Fact]
    public void AWinBringsWhatWasPromisedAndGivingUpNothing()
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.ForceSkipTutorial();
        var promised = GameManager.GetMatchRewardSpread(0, false, prematch: true);
        // Both ends of the promised spread have to turn up among the 200 draws, which needs a
        // narrow spread: of ten equally likely values, one end is missed with a chance of 0.9^200,
        // less than one in a billion.
        var rewards = Enumerable.Range(0, 200).Select(_ => GameManager.GetMatchReward(0, false, prematch: false)).ToList();
        Assert.True(promised.trophiesMin < promised.trophiesMax);
        Assert.Equal((promised.trophiesMin, promised.trophiesMax), (rewards.Min(reward => reward.trophies), rewards.Max(reward => reward.trophies)));
        Assert.True(rewards[0].GetCurrency(CurrencyType.Soft) > GameManager.GetMatchReward(1, false, prematch: false).GetCurrency(CurrencyType.Soft));

        var givenUp = GameManager.GetMatchReward(0, forfeitedGame: true, prematch: false);
        Assert.Equal((0, 0), (givenUp.trophies, givenUp.GetCurrency(CurrencyType.Soft)));
    }

    private static QModules.GameConfiguration.ConfigLoader.MatchMaking Ratings(float cap) => new()
    {
        defaultWinninfProbabilityDivisor = 1,
        defaultWinninfProbabilityDividend = 1,
        mmrSpeedMultiplier = 1,
        mmrDeltaCap = cap,
    };

    private static void Prepare(int players)
    {
        Settings.LoadBuiltIn();
        MatchInfo.instance.playersInfos = [.. Enumerable.Range(0, players).Select(index => new MatchInfo.PlayerInfo
        {
            index = index,
            human = index == 0,
            mmrInfo = new MMRManager.MMRInfo { eloInfo = new MMRManager.EloInfo { skill = 1000 }, preNightmareMmr = 1000 },
        })];
    }
}
