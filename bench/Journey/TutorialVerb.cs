namespace Mirelo.Bench;

/// <summary>Plays the tutorial from the first start of the game to its end, and fails where a new player would be stuck.</summary>
internal static class TutorialVerb
{
    [Verb("tutorial", "[--lose] [--restart] [--shots DIR [--size WIDTHxHEIGHT]]: plays the whole tutorial by tapping only what is seen and can be used; winning or losing every battle, "
        + "with a restart after every stage; prints how long each stage took, and draws what the player saw", PlaysTutorial = true)]
    public static void Run(string[] arguments)
    {
        var size = (Matches.Option(arguments, "--size") ?? "1280x720").Split('x').Select(int.Parse).ToArray();
        using var screen = new HeadlessScreen(size[0], size[1]);
        using var home = new PlayerHome();
        var player = new NewPlayer(home, arguments.Contains("--lose"), arguments.Contains("--restart"), screen, Matches.Option(arguments, "--shots"));
        Environment.ExitCode = player.Play() ? 0 : 1;
    }
}
