/*
 * Keeps a match at 300 creatures and times its steps undrawn, with Fill topping up the crowd
 * before each step, outside the measured time.
 */
namespace Mirelo.Bench;

/// <summary>What the battle's logic costs with 300 creatures, the computer players thinking, without a picture.</summary>
internal static class MatchCrowd
{
    private const int Crowd = 300;
    private const int WarmUp = 150;
    private const int Steps = 400;

    [Verb("crowd", "a match with 300 creatures without a window: milliseconds and garbage a step")]
    public static void Run(string[] arguments)
    {
        var plan = new MatchPlan(Seed: 3);
        MatchRunner.SetUp(plan.Seed, arena: "Arenas/Meadow/Valley");
        // Has to stand before Start, which builds the match for these players.
        MatchInfo.instance.playersInfos = plan.MakeRoster();
        var game = MatchRunner.Start();
        // Keeps the crowd from winning by number.
        game.gubsVictoryAmount = int.MaxValue;
        Meter.Measure("crowd", WarmUp, Steps, () => GameLoop.FrameUndrawn(Time.FixedDelta), prepare: () => Fill(game));
    }

    /// <summary>Whoever was eaten is replaced.</summary>
    private static void Fill(GameManager game)
    {
        var players = game.GetPlayerManagerList();
        // Counted once, then worked off: with 297 alive, three are spawned, for the indices 3, 2
        // and 1 modulo the number of players.
        for (var missing = Crowd - game.GetAllGubsCount; missing > 0; missing--)
            players[missing % players.Count].SpawnNewGub(new Vector2(Rng.Range(-19f, 19f), Rng.Range(6f, 9f)));
    }
}
