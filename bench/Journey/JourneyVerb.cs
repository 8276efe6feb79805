/*
 * Plays a newcomer's tutorial and then a seasoned player's matches on one screen and one home, so
 * the second begins with the progress the first made. Both report into the same findings, and
 * their number decides the exit code.
 */
namespace Mirelo.Bench;

/// <summary>A player's first weeks in one go, through the real screens; fails on anything that a player would complain about.</summary>
internal static class JourneyVerb
{
    [Verb("journey", "N [--size WIDTHxHEIGHT] [--notch] [--language NAME] [--seed N] [--shots DIR]: plays the tutorial and N matches, between them looks into all menus, opens, "
        + "upgrades, claims and buys; prints where it was stuck, what was logged as an error and what looked wrong, and draws that", PlaysTutorial = true)]
    public static void Run(string[] arguments)
    {
        var (width, height) = Shots.ReadSize(Matches.Option(arguments, "--size") ?? "1280x720");
        // Without a seed given it is 1, so two runs with the same arguments draw the same random
        // numbers.
        Rng.Seed(int.Parse(Matches.Option(arguments, "--seed") ?? "1"));
        Screen.FakeNotch = arguments.Contains("--notch");
        Engine.Desktop.Opener = _ => true;
        using var screen = new HeadlessScreen(width, height);
        using var findings = new Findings(screen, Matches.Option(arguments, "--shots"));
        using var home = new PlayerHome();
        try
        {
            // Being stuck here is only noted: the matches are tried all the same.
            if (!new NewPlayer(home, screen).Play())
                findings.Add("stuck", "in the tutorial");
            // The count has to be the first argument, before the options; with no arguments it is
            // 10.
            new Traveller(home, screen, findings, Matches.Option(arguments, "--language")).Play(int.Parse(arguments.FirstOrDefault("10")));
        }
        finally
        {
            // Printed even when the game throws, so what was found until then isn't lost.
            findings.Print();
        }
        Environment.ExitCode = findings.Count == 0 ? 0 : 1;
    }
}
