/*
 * Checks which end of a match CheckWinConditions reports for given gub counts and settings. The
 * counts are written straight into a started match, the controller is called once by hand, and the
 * nested End records its reports as text.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class WinRuleTests : GameModeTest
{
    private const int Enough = 25;

    // Each report is the reason, and + where the human has won.
    [Theory]
    [InlineData(3, 3, true, 2, false, "")]
    [InlineData(Enough, Enough, true, 2, false, "points+ points-")]
    [InlineData(Enough, Enough, false, 2, false, "")]
    [InlineData(0, 3, true, 2, false, "battle-")]
    [InlineData(0, 3, true, 2, true, "forfeit- battle-")]
    [InlineData(3, 0, true, 2, false, "battle+")]
    [InlineData(3, 0, true, 0, false, "")]
    [InlineData(0, 0, true, 0, false, "")]
    [InlineData(Enough, 0, true, 0, false, "points+")]
    public void TheFirstRuleThatAppliesDecides(int human, int enemy, bool byQuantity, int enemies, bool givesUp, string expected)
    {
        Begin(GameModeType.Classic, new ClassicGameModeStats { winByGubsQuantity = byQuantity }, null, Origin, Origin);
        MetagameInfo.Instance.MatchSettingsOverride = new MatchSettings { numEnemies = enemies };
        MatchInfo.instance.forfeitedGame = givesUp;
        (Game.gubsVictoryAmount, Human.gubsCount, Enemy.gubsCount) = (Enough, human, enemy);
        var end = new End();
        // No frame runs between setting the counts and this check, so the match cannot change them
        // or end by itself.
        Game.GameModeController.CheckWinConditions(end, Game, Game, Game);
        Assert.Equal(expected, string.Join(' ', end.Reports));
        Assert.Equal(expected != "", Game.IsPaused);
    }

    private sealed class End : IGameEndProcessor
    {
        public List<string> Reports { get; } = [];

        /// <summary>
        /// True from the first report on, yet a later one is still recorded, as in "points+
        /// points-" when both sides have 25.
        /// </summary>
        public bool GameHasEnded => Reports.Count > 0;

        /// <summary>
        /// Must be set before OnGameEnd, which builds it into the report.
        /// </summary>
        public string? ResultReason { get; set; }

        public void OnGameEnd(bool won, bool byAmount, bool byFruits, int fasterModeMaxMultiplier) =>
            Reports.Add(ResultReason + (won ? '+' : '-'));
    }
}
