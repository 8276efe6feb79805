/*
 * Plays the same seeds once for each active artefact, carried by everybody, and prints the average
 * uses and length.
 */
namespace Mirelo.Bench;

/// <summary>Do computer players use what they own?</summary>
internal static class ArtefactMatches
{
    [Verb("artefacts", "[N] [MODE]: for each active artefact, plays N matches in which everybody owns it, and counts how often it is used")]
    public static void Run(string[] arguments)
    {
        var matches = int.Parse(arguments.FirstOrDefault("3"));
        var mode = Enum.Parse<GameModeType>(arguments.ElementAtOrDefault(1) ?? "Classic", ignoreCase: true);
        // Needed here because the artefacts are listed before the first Play, whose SetUp loads
        // the settings again.
        Settings.LoadBuiltIn();
        foreach (var id in ArtefactManager.Instance.GetActiveArtefactIDs())
        {
            var results = Enumerable.Range(1, matches).Select(seed => MatchRunner.Play(new MatchPlan(seed, mode, Artefact: id))).ToList();
            // Uses are added up over the players before averaging: 2, 0 and 1 count as 3.
            Console.WriteLine($"uses_{id} {results.Average(result => result.Ranking.Sum(player => player.ArtefactsUsed)):0.0} a match");
            Console.WriteLine($"length_{id} {results.Average(result => result.Seconds):0} s");
        }
    }
}
