/*
 * Boots the game once, then plays match after match in the same process and prints the time, the
 * memory and the number of scene objects after each. Boot has to leave the player on the stage
 * selection scene, because PlayMatch starts there and comes back there, so each measurement is
 * taken at the same point of the cycle. One ScriptedPlayer drives both, and its AfterFrame hook
 * has the screen rehearse now and then.
 */
using System.Diagnostics;

namespace Mirelo.Bench;

/// <summary>The way of a player who plays one match after another: what stays behind in memory would show here.</summary>
internal static class LoopVerb
{
    private const int FramesBetweenPictures = 20;

    private static readonly GameModeType[] s_modes = Enum.GetValues<GameModeType>();

    [Verb("loop", "N: goes N times from the menu through a match and its result, the modes in turn, and measures what remains")]
    public static void Run(string[] arguments)
    {
        var count = int.Parse(arguments.FirstOrDefault() ?? "10");
        App.Reset();
        Rng.Seed(5);
        using var screen = new HeadlessScreen(1280, 720);
        var (player, frames) = (new ScriptedPlayer(1280, 720), 0);
        player.AfterFrame += () =>
        {
            // The counter is raised after the test and runs on across matches, so frames 0, 20, 40
            // and so on are rehearsed.
            if (frames++ % FramesBetweenPictures == 0)
                screen.Rehearse();
        };
        Boot(player);
        for (var i = 0; i < count; i++)
        {
            var clock = Stopwatch.StartNew();
            // The remainder wraps around: with three modes, the fifth match (i = 4) plays
            // s_modes[1].
            var arena = PlayMatch(player, s_modes[i % s_modes.Length]);
            // Read before the collections below, so that they don't count as time of the match.
            var seconds = clock.Elapsed.TotalSeconds;
            // Finalizable objects survive the first collection, so their finalizers are awaited
            // and GetTotalMemory(true) collects again; otherwise garbage would look like something
            // left behind.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Console.WriteLine($"match {i + 1} in {arena}: {seconds:0.0} s, {GC.GetTotalMemory(true) / 1e6:0.0} MB managed, "
                + $"{Process.GetCurrentProcess().WorkingSet64 / 1e6:0} MB in all, {CountObjects()} objects");
        }
    }

    private static void Boot(ScriptedPlayer player)
    {
        Scenes.Load("BootScene");
        player.WaitFor(() => ScriptedPlayer.Sees("Accept"), atMost: 60, "the terms");
        player.Run(1);
        player.Tap("Accept");
        player.WaitFor(() => Scenes.FindComponent<UserNamePopup>() != null, atMost: 60, "the question for the name");
        player.Run(1);
        player.Type("Pebble");
        player.Tap("OK");
        player.WaitFor(() => Scenes.Current.Name == "StageSelectScene", atMost: 60, "the menu");
        player.Run(1);
        player.Tap("OK");
        player.Run(1);
    }

    /// <returns>The arena.</returns>
    private static string PlayMatch(ScriptedPlayer player, GameModeType mode)
    {
        EnergyManager.Instance.AddEnergy(EnergyManager.Instance.EnergyMissing(), "bench");
        // Takes the first battle cell of the mode and throws when there is none. It is made
        // available by hand, so the loop needs no progress on the map.
        var cell = HexMapRegistry.GetAllHexMapCells().First(cell => cell.contentType == HexMapCellContentType.Battle && cell.gameMode == mode);
        HexMapProgress.GetCellData(cell.position).isAvailable = true;
        HexMapProgress.SelectCell(cell);
        player.WaitFor(() => !Scenes.FindComponent<HexMap>()!.IsAnimating, what: "the map");
        player.Tap("Play");
        player.WaitFor(() => GameManager.Instance is { GameHasStarted: true }, atMost: 60, "the match");
        var arena = GameManager.Instance!.CurrentArena!.ArenaID;
        // The human's seat gets a computer player, so the match reaches its end without further
        // taps.
        GameManager.Instance.HumanPlayer!.CreateAI(AIBehaviour.Mixed);
        player.WaitFor(() => Scenes.FindComponent<EndGamePopup>()?.m_okButton is { Interactable: true }, atMost: 600, "the end");
        player.Run(0.5f);
        player.Tap(Scenes.FindComponent<EndGamePopup>()!.m_okButton!.Object);
        player.WaitFor(() => ScriptedPlayer.Sees("Claim"), what: "the result");
        player.Run(1);
        player.Tap("Claim");
        player.WaitFor(() => Scenes.Current.Name == "StageSelectScene", atMost: 60, "the menu");
        player.Run(1);
        return arena;
    }

    private static int CountObjects()
    {
        return Scenes.Current.Roots.Concat(Scenes.Kept.Roots).Sum(Count);

        // Counts the object and its whole subtree: a root with two childless children gives 3.
        static int Count(SceneObject thing) => 1 + thing.Children.Sum(Count);
    }
}
