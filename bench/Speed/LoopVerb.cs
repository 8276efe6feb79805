/*
 * Plays the whole game by script, round after round, and prints after each round how much memory
 * and how many scene objects are left. Run opens a folder of its own for the app's files, starts a
 * server inside the process and lets Boot lead through the first start to the menu. GoRound then
 * repeats match, chest and shop, and each of these begins and ends in the menu, so their order
 * rests on the one before having come back. Waiting is done through the scripted player, which
 * runs the frames; a wait that fails ends the run with a picture of the screen.
 */
using System.Diagnostics;
using Mirelo.Server;
using QModules;

namespace Mirelo.Bench;

/// <summary>The way of a player who goes round and round: what stays behind in memory would show here.</summary>
internal static class LoopVerb
{
    /// <summary>
    /// Pictures are drawn in frames 0, 20, 40 and so on, so drawing takes part without ruling the
    /// time.
    /// </summary>
    private const int FramesBetweenPictures = 20;

    private static readonly GameModeType[] s_modes = Enum.GetValues<GameModeType>();

    [Verb("loop", "N [--seconds S] [--opengl]: goes N times from the menu through a match and its result, a chest and the shop, the modes in turn, and measures what remains; "
        + "with S, matches are won after so many seconds; in a window with OpenGL, textures count too where it is only a program")]
    public static void Run(string[] arguments)
    {
        // The count has to be the first argument, ahead of the options; with no arguments it is
        // 10.
        var count = int.Parse(arguments.FirstOrDefault() ?? "10");
        var longestMatch = float.Parse(Matches.Option(arguments, "--seconds") ?? "600");
        App.Reset();
        Rng.Seed(5);
        // Files in memory would count as what remains.
        var home = Directory.CreateTempSubdirectory("loop-").FullName;
        // Comes before the server and the first scene, so that a new player without saved progress
        // starts and Boot meets the terms and the question for the name.
        AppFiles.Open(home);
        _ = new GameServer(ServerAddress.Inside);
        using var window = arguments.Contains("--opengl") ? OpenWindow() : null;
        // Made even when there is a window, because the picture of a stuck run is taken from it.
        using var screen = new HeadlessScreen(1280, 720);
        Action draw = window == null ? screen.Rehearse : window.Draw;
        var (player, frames) = (new ScriptedPlayer(1280, 720), 0);
        player.AfterFrame += () =>
        {
            if (frames++ % FramesBetweenPictures == 0)
                draw();
        };
        Boot(player);
        try
        {
            GoRound(player, count, longestMatch);
        }
        catch (Exception error) when (error is TimeoutException or InvalidOperationException)
        {
            // Only a wait that ran out or a step that found nothing to work with leaves a picture;
            // other errors go straight to the cleaning up. The error is thrown on, so the run
            // still counts as failed.
            var picture = Path.Combine(Path.GetTempPath(), "loop-stuck.png");
            screen.Settle(1);
            screen.Save(picture);
            Console.WriteLine($"stuck, as {picture} shows");
            throw;
        }
        finally
        {
            // The app lets go of its state before the folder it worked in is deleted.
            App.Reset();
            Directory.Delete(home, recursive: true);
        }
    }

    private static GameWindow OpenWindow()
    {
        // Has to be set before the window is made; what came of it shows only afterwards, in
        // UsesOpenGl.
        GameWindow.Drawing = WindowDrawing.OpenGl;
        var window = new GameWindow("Loop") { IsPaced = false };
        return window.UsesOpenGl ? window : throw new InvalidOperationException("There is no OpenGL here");
    }

    private static void GoRound(ScriptedPlayer player, int count, float longestMatch)
    {
        for (var i = 0; i < count; i++)
        {
            var clock = Stopwatch.StartNew();
            // After the last mode it starts again with the first, so rounds are best compared with
            // those a whole turn of modes apart.
            var arena = PlayMatch(player, s_modes[i % s_modes.Length], longestMatch);
            OpenChest(player);
            VisitShop(player);
            // Read before the collection, which would otherwise count as playing time.
            var seconds = clock.Elapsed.TotalSeconds;
            // What finalizers release can only be collected afterwards: hence collect, wait, and
            // collect once more through GetTotalMemory(true). Without this, garbage would look
            // like a leak.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Console.WriteLine($"round {i + 1} in {arena}: {seconds:0.0} s, {GC.GetTotalMemory(true) / 1e6:0.0} MB managed, "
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
        // Artefacts out of chests would begin a tutorial.
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        player.Run(1);
    }

    /// <summary>Greetings, news and offers.</summary>
    private static void ClosePopups(ScriptedPlayer player)
    {
        // Closing one popup may bring up the next, so it searches again until none is left. The
        // frames after each click let the popup go before the next search.
        while (Scenes.FindComponent<SimplePopup>() is { } popup)
        {
            (popup.m_closeButton ?? popup.m_okButton)?.Click();
            player.Run(1);
        }
    }

    /// <returns>The arena.</returns>
    private static string PlayMatch(ScriptedPlayer player, GameModeType mode, float longestSeconds)
    {
        // Fills up just what is missing, so that no round fails for want of energy.
        EnergyManager.Instance.AddEnergy(EnergyManager.Instance.EnergyMissing(), "bench");
        // Without a battle for this mode, First throws an InvalidOperationException, which Run
        // reports as stuck.
        var cell = HexMapRegistry.GetAllHexMapCells().First(cell => cell.contentType == HexMapCellContentType.Battle && cell.gameMode == mode);
        // Opens the cell whatever the progress, so each mode can have its turn.
        HexMapProgress.GetCellData(cell.position).isAvailable = true;
        // The condition itself does the work: each call is a whole attempt to start the match,
        // repeated until one leaves the menu.
        player.WaitFor(IsOnTheWay, atMost: 120, "the way into the match");
        player.WaitFor(() => GameManager.Instance is { GameHasStarted: true }, atMost: 60, "the match");
        var arena = GameManager.Instance!.CurrentArena!.ArenaID;
        GameManager.Instance.HumanPlayer!.CreateAI(AIBehaviour.Mixed);
        // In the game's time, not the clock's. A match still going by then is decided by killing
        // the enemies, so the result is reached either way.
        var end = Time.Now + longestSeconds;
        player.WaitFor(() => Time.Now > end || GameManager.Instance.GameHasEnded, atMost: 600, "the last seconds");
        if (!GameManager.Instance.GameHasEnded)
            GameManager.Instance.KillEnemies();
        // The popup may be missing or its button still locked; both mean to wait on.
        player.WaitFor(() => Scenes.FindComponent<EndGamePopup>()?.m_okButton is { Interactable: true }, atMost: 600, "the end");
        player.Run(0.5f);
        player.Tap(Scenes.FindComponent<EndGamePopup>()!.m_okButton!.Object);
        player.WaitFor(() => ScriptedPlayer.Sees("Claim"), what: "the result");
        player.Run(1);
        player.Tap("Claim");
        player.WaitFor(IsBack, atMost: 60, "the menu");
        player.Run(1);
        return arena;

        // Who leaves at once is told of a new rank on the way.
        bool IsBack()
        {
            ClosePopups(player);
            return Scenes.Current.Name == "StageSelectScene";
        }

        // The map itself chooses what opened last, so it may take a second visit.
        bool IsOnTheWay()
        {
            HexMapProgress.SelectCell(cell);
            player.Load("StageSelectScene");
            player.Run(2);
            ClosePopups(player);
            // While the button can't be used, nothing is tapped and the attempt ends in the menu,
            // so the next one begins anew.
            if (ScriptedPlayer.Find("Play").Get<Button>() is { CanBeUsed: true })
                player.Tap("Play");
            player.Run(1);
            Scenes.FindComponent<MaxMasteryPopup>()?.OnContinueButton();
            player.Run(1);
            return Scenes.Current.Name != "StageSelectScene";
        }
    }

    private static void OpenChest(ScriptedPlayer player)
    {
        GachaManager.OpenGachaScene("Standard", null, "bench");
        player.WaitFor(() => Scenes.IsLoaded("GachaScene"), what: "the chest");
        player.WaitFor(PressOn, atMost: 120, "the end of the chest");
        player.Run(1);

        bool PressOn()
        {
            // Presses at most one button a call and reports whether the chest is closed, so it
            // copes with any number of pages.
            player.Run(1);
            if (ScriptedPlayer.Sees("Claim"))
                player.Tap("Claim");
            else if (ScriptedPlayer.Sees("Continue"))
                player.Tap("Continue");
            return !Scenes.IsLoaded("GachaScene");
        }
    }

    private static void VisitShop(ScriptedPlayer player)
    {
        // The second tab is opened from within the shop, so one tap on Back has to lead to the
        // menu.
        foreach (var tab in new[] { Shop.Tab.Gacha, Shop.Tab.HardCurrency })
        {
            ShopManager.Instance.OpenShop("bench", tab);
            player.WaitFor(() => Scenes.Current.Name == "ShopScene", what: "the shop");
            player.Run(1);
        }
        player.Tap("Back");
        player.WaitFor(() => Scenes.Current.Name == "StageSelectScene", what: "the menu");
        player.Run(1);
    }

    private static int CountObjects()
    {
        // Kept objects outlive a change of scene, so a leak could hide there too. A thing counts
        // itself and all below it: a root with two childless children makes 3.
        return Scenes.Current.Roots.Concat(Scenes.Kept.Roots).Sum(Count);

        static int Count(SceneObject thing) => 1 + thing.Children.Sum(Count);
    }
}
