/*
 * Registers the tutorial verb, which gives NewPlayer a headless screen and a home of its own and
 * turns the outcome of the play into the exit code of the process. With --linear the home gets a
 * configuration file in which the hex map is switched off, and the stored progress has to show
 * afterwards that the second world was introduced.
 */
using Mirelo.Content;

namespace Mirelo.Bench;

/// <summary>Plays the tutorial from the first start of the game to its end, and fails where a new player would be stuck.</summary>
internal static class TutorialVerb
{
    [Verb("tutorial", "[--lose] [--restart] [--linear] [--shots DIR [--size WIDTHxHEIGHT]]: plays the whole tutorial by tapping only what is seen and can be used; winning or losing every battle, "
        + "with a restart after every stage, on the linear map; prints how long each stage took, and draws what the player saw", PlaysTutorial = true)]
    public static void Run(string[] arguments)
    {
        var (width, height) = Shots.ReadSize(Matches.Option(arguments, "--size") ?? "1280x720");
        using var screen = new HeadlessScreen(width, height);
        var isLinear = arguments.Contains("--linear");
        using var home = new PlayerHome { Configuration = isLinear ? WithLinearMap() : null };
        var player = new NewPlayer(home, screen, arguments.Contains("--lose"), arguments.Contains("--restart"), Matches.Option(arguments, "--shots"));
        // Zero means success. The progress is looked up only with --linear and only after Play
        // returned true, so a failed run prints nothing about the second world.
        Environment.ExitCode = player.Play() && (!isLinear || HasSeenSecondWorld()) ? 0 : 1;
    }

    private static string WithLinearMap()
    {
        var config = GameConfigSource.Build();
        config.General.hexMapEnabled = false;
        return GameConfigFile.Write(config);
    }

    private static bool HasSeenSecondWorld()
    {
        var hasSeen = MetagameInfo.Instance.PlayerProgress.IsWorldIntroduced(1);
        Console.WriteLine(hasSeen ? "the second world was shown" : "the second world was NOT SHOWN");
        return hasSeen;
    }
}
