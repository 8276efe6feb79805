/*
 * Opens a window on a single match, with the chosen race fully trained. Run goes through the setup
 * in order: window, match, training, sound and scene, and only then hands control to the window's
 * loop.
 */
namespace Mirelo.Bench;

internal static class PlayVerb
{
    [Verb("play", "[RACE] [SEED] [MODE]: opens a window with a match for you to play, with all spells and without the menus around it")]
    public static void Run(string[] arguments)
    {
        var race = arguments.Length > 0 ? Enum.Parse<GubRaceID>(arguments[0], ignoreCase: true) : GubRaceID.Origin;
        // Without a seed the system's tick count stands in, so that matches differ from one start
        // to the next.
        var seed = arguments.Length > 1 ? int.Parse(arguments[1]) : Environment.TickCount;
        var mode = arguments.Length > 2 ? Enum.Parse<GameModeType>(arguments[2], ignoreCase: true) : GameModeType.Classic;
        using var window = new GameWindow("Match");
        MatchRunner.SetUp(seed, mode, race);
        Train(race);
        Sound.Open();
        Scenes.Load("GameplayScene");
        window.Run();
    }

    /// <summary>Gives the player this Gub with everything that it can learn.</summary>
    public static void Train(GubRaceID race)
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        // Climbs from whatever level the Gub has, and does nothing if it is already at the top.
        // The loop ends only because the upgrades raise the level.
        while (!progress.IsGubAtMaxLevel(race))
            progress.UpgradeGubLevel(race, "bench", sendVisualEvent: false);
    }
}
