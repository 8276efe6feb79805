/*
 * Measures how often computer players use each active artefact, and how long their matches last.
 * Run loads the built-in settings and plays N matches for each artefact. Play sets up one match,
 * loads the scene, steps the game loop by hand until the match ends or its time is up, and adds up
 * the uses that the player managers counted.
 */
namespace Mirelo.Bench;

/// <summary>Do computer players use what they own?</summary>
internal static class ArtefactMatches
{
    private const float LongestMatch = 150;

    [Verb("artefacts", "[N] [MODE]: for each active artefact, plays N matches in which everybody owns it, and counts how often it is used")]
    public static void Run(string[] arguments)
    {
        var matches = int.Parse(arguments.FirstOrDefault("3"));
        var mode = Enum.Parse<GameModeType>(arguments.ElementAtOrDefault(1) ?? "Classic", ignoreCase: true);
        Settings.LoadBuiltIn();
        foreach (var id in ArtefactManager.Instance.GetActiveArtefactIDs())
        {
            var uses = 0;
            var seconds = 0f;
            for (var i = 0; i < matches; i++)
            {
                // Seeds run from 1 to N for each artefact, so a difference between averages
                // doesn't come from different seeds.
                var (used, length) = Play(id, mode, seed: i + 1);
                (uses, seconds) = (uses + used, seconds + length);
            }
            Console.WriteLine($"uses_{id} {(float)uses / matches:0.0} a match");
            Console.WriteLine($"length_{id} {seconds / matches:0} s");
        }
    }

    private static (int Uses, float Seconds) Play(string id, GameModeType mode, int seed)
    {
        MatchRunner.SetUp(seed, mode);
        MetagameInfo.Instance.MatchSettingsOverride = new MatchSettings
        {
            numEnemies = 2,
            neededGubsToWin = Settings.general.gubsVictoryAmount,
            spellsIdsAvailable = [.. Enum.GetValues<SpellID>()],
            customEquippedArtefacts = [.. Enumerable.Range(0, 3).Select(player => new MatchSettings.CustomEquippedArtefacts
            {
                playerIndex = player,
                artefacts = [ArtefactManager.Instance.GetGameplayData(id, 2, 0)!],
            })],
        };
        Scenes.Load("GameplayScene");
        var seconds = 0f;
        // Seconds only grow once the match has started, so loading doesn't count towards the
        // limit. A match cut off at 150 s still adds its uses and its length.
        while (GameManager.Instance is not { GameHasEnded: true } && seconds < LongestMatch)
        {
            GameLoop.Frame(Time.FixedDelta);
            GameLoop.EndFrame();
            if (GameManager.Instance is not { GameHasStarted: true } game)
                continue;
            // Still zero only in the first frame after the start, so the human player gets its AI
            // just once.
            if (seconds == 0)
                game.HumanPlayer!.CreateAI(AIBehaviour.Mixed);
            seconds += Time.FixedDelta;
        }
        return (GameManager.Instance!.GetPlayerManagerList().Sum(player => player.ArtefactsUsed), seconds);
    }
}
