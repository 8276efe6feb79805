/*
 * Tests the mode whose stages speed up the return of mana for a while. Stats turns short stage
 * data into the settings of the mode, and Rate measures the result from outside, by the mana the
 * enemy gains in one frame. Since Rate itself advances the match and empties the enemy's mana, its
 * place among the runs matters. The remaining tests read the labels of the countdown and the mana
 * bar, and the multiplier reported at the end.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class FasterTests : GameModeTest
{
    [Fact]
    public void ManaComesBackAsTheStagesSay()
    {
        // The later stage is listed first, so the order of the list must not decide which one
        // comes first.
        Begin(GameModeType.Faster, Stats(new(30.5f, 2, 5), new(20, 3, 10)), null, Origin, Origin);
        Run(19.9f - Settled);
        // The waits add up, with one frame for each measurement: about 19.9, 20.1, 30.2, 30.8,
        // 35.3 and 35.8 seconds.
        Assert.Equal([1, 3, 3, 2, 2, 1], new[] { 0, 0.2f, 10, 0.6f, 4.5f, 0.5f }.Select(seconds =>
        {
            Run(seconds);
            return Rate();
        }));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AStageIsAnnouncedAndShownAtTheManaBar()
    {
        Begin(GameModeType.Faster, Stats(new FasterStageData(8, 2.5f, 4)), null, Origin, Origin);
        var gui = GUIManager.instance!;
        var countdown = gui.m_gameModesStageCountdownController.Object;
        Run(3.1f - Settled);
        // 4.9 seconds remain before the stage at 8, shown rounded up as 5.
        Assert.Equal("5", Text(countdown, "Counter"));
        Run(5);
        Assert.Equal("0", Text(countdown, "Counter"));
        // At 9.6 seconds the extra second after zero is over: the countdown has gone and the mana
        // bar shows the rate.
        Run(1.5f);
        Assert.Equal("2.5", Text(gui.m_manaBar.Object, "Number"));
        Assert.Null(countdown.GetInChildren<FasterGameModeStageCountdownExecutor>());
        // At 12.6 seconds the stage, which lasts from 8 to 12, has ended and its label is removed.
        Run(3);
        Assert.Null(gui.m_manaBar.Object.Find("Multiplier")!.GetInChildren<Label>());
    }

    [Fact]
    public void TheEndReportsTheRateInForceAndTakesItAway()
    {
        Begin(GameModeType.Faster, Stats(new FasterStageData(1, 3.5f, 10)), null, Origin, Origin);
        Run(2);
        Game.ForceWinByAmount();
        var end = new End();
        // A separate receiver catches what the controller reports. The rate of 3.5 arrives as the
        // whole number 3.
        Game.GameModeController.CheckWinConditions(end, Game, Game, Game);
        Assert.Equal(3, end.Multiplier);
        Frame();
        Assert.True(Game.GameHasEnded);
        Game.PauseGame(false);
        Assert.Equal(1, Rate());
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(5, 5)]
    public void ASunflowerNeverSlowsARush(float rush, float expected)
    {
        Begin(GameModeType.Faster, Stats(new FasterStageData(1, rush, 10)), null, Origin, Origin);
        Run(2);

        // With a rush of 2 the bonus lifts the rate to 3, but a rush of 5 stays at 5: the two are
        // not multiplied.
        Enemy.EnableManaRegenBonus(new ManaSunflower().m_manaPower);

        Assert.Equal(expected, Rate());
    }

    /// <summary>How much mana the enemy gets, against what it would get in a plain match.</summary>
    private static float Rate()
    {
        // Starting from zero leaves just the gain of the next frame. A plain match gives 0.02 /
        // manaGenerationTime in that frame, so the formula below turns it into 1.
        Enemy.manaPoints = 0;
        Frame();
        return MathF.Round(Enemy.manaPoints * Settings.general.manaGenerationTime / 0.02f, 2);
    }

    private static string Text(SceneObject root, string name) =>
        root.GetAllInChildren<Label>(includeInactive: true).Single(label => label.Name == name).Text;

    private static FasterGameModeStats Stats(params FasterStageData[] stages) => new()
    {
        listFasterStages = [.. stages.Select(stage => new FasterStage { secondsToStart = stage.Start, manaRegenerationRate = stage.Rate, secondsDuration = stage.Duration })],
        secondsToWarnFasterStage = 5,
        secondsToWarnAfterZeroCountdown = 1,
    };

    private sealed class End : IGameEndProcessor
    {
        public int Multiplier { get; private set; }

        public bool GameHasEnded { get; private set; }

        public string? ResultReason { get; set; }

        public void OnGameEnd(bool won, bool byAmount, bool byFruits, int fasterModeMaxMultiplier) =>
            (GameHasEnded, Multiplier) = (true, fasterModeMaxMultiplier);
    }

    private readonly record struct FasterStageData(float Start, float Rate, float Duration);
}
