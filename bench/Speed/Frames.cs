/*
 * Measures the same run of scenes once drawn with OpenGL and once by the processor, each time in a
 * new window and after a reset of the app. Run loads an empty scene, then the menu, then a crowded
 * match, and hands each to Meter, which prints the numbers under the scene's name and the surface.
 * The three match measurements share one running match, so each goes on where the one before it
 * stopped.
 */
namespace Mirelo.Bench;

/// <summary>What a frame costs at 1280 x 720: one with nothing in it, the main menu, and a match with 300 creatures and its whole display.</summary>
internal static class Frames
{
    private const int Crowd = 300;
    private const int WarmUp = 120;
    private const int Measured = 240;

    [Verb("frames", "the menu and a match with 300 creatures in a window: milliseconds and garbage a frame, with OpenGL and without")]
    public static void Run(string[] arguments)
    {
        // Registered once, ahead of the resets; both passes load it by this name.
        SceneSetups.Register("Nothing", scene => scene.Add("Camera").Add<Camera>());
        foreach (var drawing in (WindowDrawing[])[WindowDrawing.OpenGl, WindowDrawing.Processor])
        {
            App.Reset();
            GameWindow.Drawing = drawing;
            using var window = new GameWindow("Frames") { IsPaced = false };
            // A window may end up without the OpenGL it was asked for; that pass is left out, so
            // that no number stands under the wrong surface.
            if (window.UsesOpenGl != (drawing == WindowDrawing.OpenGl))
                continue;
            var surface = drawing.ToString().ToLowerInvariant();
            Scenes.Load("Nothing");
            Meter.Measure($"nothing-{surface}", WarmUp, Measured, window.Frame);
            OpenMenu();
            Meter.Measure($"menu-{surface}", WarmUp, Measured, window.Frame);
            StartCrowdedMatch();
            Meter.Measure($"match-{surface}", WarmUp, Measured, window.Frame);
            Meter.Measure($"match-panned-{surface}", WarmUp, Measured, () =>
            {
                // 0.1 a frame, sixty frames one way and sixty back, so the view strays no further
                // than 6 units.
                Pan();
                window.Frame();
            });
            Meter.Measure("match-undrawn", WarmUp, Measured, () => GameLoop.FrameUndrawn(1 / 60f));
        }
    }

    private static void OpenMenu()
    {
        MatchRunner.SetUp(seed: 13);
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        Scenes.Load("StageSelectScene");
    }

    private static void StartCrowdedMatch()
    {
        MatchRunner.SetUp(seed: 13, arena: "Arenas/Meadow/Valley");
        var game = MatchRunner.Start();
        // Otherwise a player with so many creatures could win by their number and end the match.
        game.GameModeController!.GubsVictoryAmount = int.MaxValue;
        var players = game.GetPlayerManagerList();
        foreach (var player in players)
            player.reproductionActive = false;
        for (var i = 0; i < Crowd; i++)
        {
            // Integer divisions lay out ten columns 0.6 apart, from -2.7 to 2.7, and ten rows from
            // 1 to 6.4 above the player's first Gub, which has to exist. For i = 47 the column is
            // 47 / 3 % 10 = 5, so x is 0.3, and the row is 47 / 30 = 1, so y is 1.6.
            var player = players[i % players.Count];
            player.SpawnNewGub(player.FirstGub!.Object.Position + new Vector2(i / 3 % 10 * 0.6f - 2.7f, 1 + i / 30 * 0.6f));
        }
    }

    /// <summary>Back and forth over the crowd, as a player drags the view.</summary>
    private static void Pan() =>
        Camera.Main!.Position += new Vector2(Time.FrameCount / 60 % 2 == 0 ? 0.1f : -0.1f, 0);
}
