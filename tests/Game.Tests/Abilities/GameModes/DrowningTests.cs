/*
 * Tests the mode in which the water rises with the countdown of the match. BeginBelowGround sets
 * up two marks and a curve, and the water level is the point between the marks that the curve
 * gives for the elapsed share of the countdown. Further tests cover pauses, the cooldown the mode
 * gives to one artefact, and the tides of real arenas.
 */
using static Mirelo.GubRaceID;

namespace Mirelo.Tests;

public class DrowningTests : GameModeTest
{
    private static float HalfTime => Settings.general.suddenDeathTimer / 2f;

    private static float WaterLevel => WaterSuddenDeathController.Instance!.GetWaterBodyBounds().Max.Y;

    [Fact]
    public void TheWaterFollowsTheCountdown()
    {
        BeginBelowGround(AnimationCurve.Linear());
        Run(HalfTime - Settled);
        // Halfway from -12 to -6 is -9. The water may lag a little behind, but must not be ahead.
        Assert.InRange(WaterLevel, -9.2f, -9);
        // Two seconds beyond the end of the countdown, the water rests on the upper mark.
        Run(HalfTime + 2);
        Assert.Equal(-6, WaterLevel, 0.01f);
    }

    [Fact]
    public void ACurveThatDoesNotBeginAtZeroIsReachedAtOnce()
    {
        BeginBelowGround(AnimationCurve.Constant(0.5f));
        // -12 + 0.5 * 6 = -9, reached without any further run.
        Assert.Equal(-9, WaterLevel, 0.01f);
    }

    [Fact]
    public void AfterPausesNothingIsMissing()
    {
        BeginBelowGround(AnimationCurve.Linear());
        Run(10);
        var water = WaterSuddenDeathController.Instance!;
        water.PauseWaterRising(5.5f);
        var level = WaterLevel;
        // Stops 0.2 seconds before the pause of 5.5 ends, so the water must not have moved yet.
        Run(5.3f);
        Assert.Equal(level, WaterLevel, 0.001f);
        Game.PauseGame(true);
        Run(3);
        Game.PauseGame(false);
        // 10 + 5.3 + 3 = 18.3 seconds have been run, so this ends at half time, pauses included.
        // The level is that of a match without pauses: the water has caught up.
        Run(HalfTime - 18.3f - Settled);
        Assert.InRange(WaterLevel, -9.2f, -9);
    }

    [Fact]
    public void OnlyTheArtefactThatHoldsTheWaterGetsItsOwnFirstPause()
    {
        var controller = new DrowningGameModeController();
        controller.Setup(new DrowningGameModeStats { cooldownSecondsSundelArtefact = 20 });
        var player = new MatchInfo.PlayerInfo
        {
            installedArtefacts =
            [
                new() { effectId = "Sundel", isActive = true, initialCooldownSeconds = 3 },
                new() { effectId = "Sundel", isActive = false, initialCooldownSeconds = 3 },
                new() { effectId = "Flood", isActive = true, initialCooldownSeconds = 3 },
            ],
        };
        controller.ConfigureArtefacts(player);
        // 20 replaces the 3 of the active Sundel. The inactive one and the other effect keep
        // theirs.
        Assert.Equal([20, 3, 3], player.installedArtefacts.Select(artefact => artefact.initialCooldownSeconds));
    }

    [Theory]
    [InlineData("Lagoon")]
    [InlineData("Reef")]
    public void TheFirstTideComesUpToItsLineAndIntoTheHollows(string arena)
    {
        GameModeManager.Instance.CurrentGameMode = GameModeType.Drowning;
        Field = Resources.Require<ArenaTemplate>("GameModes/Drowning/Arenas/" + arena);
        Begin(Origin, Origin);
        var line = Game.CurrentArena!.Object.Find("High Tide")!;
        // Waits until the line becomes visible, for 30 seconds at most, so a line that stays
        // hidden cannot hang the test.
        for (var i = 0; i < 60 && line.Get<SpriteRenderer>()!.Alpha <= 0; i++)
            Run(0.5f);
        var highest = WaterLevel;
        // Follows the water for 25 seconds and keeps the highest level, since the tide may already
        // have fallen again by the end.
        for (var i = 0; i < 50; i++)
        {
            Run(0.5f);
            highest = MathF.Max(highest, WaterLevel);
        }
        Assert.Equal(highest, line.Position.Y, 0.15f);
        // The tide has to stand more than 0.35 above the lowest ground, or the hollows would stay
        // as good as dry.
        Assert.True(highest > LowestGround() + 0.35f, $"The tide ends at {highest}, the ground at {LowestGround()}");
    }

    /// <summary>The marks are 6 apart, so that nobody drowns.</summary>
    private void BeginBelowGround(AnimationCurve curve) =>
        Begin(GameModeType.Drowning, new DrowningGameModeStats { suddenDeath = false, waterLevelAnimationCurve = curve }, root =>
        {
            var marks = new[] { -12, -6 }.Select(height => new SceneObject("Mark", root) { LocalPosition = new Vector2(0, height) }).ToArray();
            root.Add<DrowningGameModeArenaWaterLevel>(levels => (levels._waterLevel0, levels._waterLevel1) = (marks[0], marks[1]));
        }, Origin, Origin);
}
