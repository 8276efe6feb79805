/*
 * Supplies named pictures of the arenas, as pairs of a name and an action that Shots runs on a
 * fresh screen. All gives three views of an arena: a match from the first starting spot, an
 * ordinary match, and the bare arena without a match; Lands puts the mode arenas into other
 * worlds. The match views share one order: MatchRunner.SetUp, then changes to settings, then
 * Start, then an AI for the human's side so that it plays without input.
 */
namespace Mirelo.Bench;

/// <summary>Each arena as the player sees it, and as a whole.</summary>
internal static class ArenaShots
{
    public static IEnumerable<(string Name, Action<HeadlessScreen> Show)> All() =>
        Resources.PathsIn("Arenas").Concat(MatchRunner.ModeArenas()).SelectMany(path => new (string, Action<HeadlessScreen>)[]
        {
            (path.Replace('/', '-'), screen => ShowFirstHome(screen, path)),
            (path.Replace('/', '-') + "-Match", screen => ShowMatch(screen, path)),
            (path.Replace('/', '-') + "-Whole", screen => ShowWhole(screen, path)),
        });

    /// <summary>The modes of the map in the looks of their lands: each arena in some of them.</summary>
    public static IEnumerable<(string Name, Action<HeadlessScreen> Show)> Lands() =>
        MatchRunner.ModeArenas().SelectMany((path, i) => Content.Worlds.All.Skip(1).Where((_, number) => number % 4 == i % 4).Select(world =>
        {
            // The world goes in as a folder before the arena's own name: "A/B" in world X loads
            // "A/X/B" and is called "ModeLand-X-B". The path must hold a slash, or Insert gets -1
            // and throws.
            var place = path.LastIndexOf('/');
            return ($"ModeLand-{world.Id}-{path[(place + 1)..]}", (Action<HeadlessScreen>)(screen => ShowMatch(screen, path.Insert(place, $"/{world.Id}"))));
        }));

    /// <summary>The moment in which the water begins to rise.</summary>
    [Shot("SuddenDeath")]
    public static void SuddenDeath(HeadlessScreen screen)
    {
        MatchRunner.SetUp(seed: 4, arena: "Arenas/Meadow/Valley");
        // The picture comes at 21, just after the timer of 20 has run out; change both together.
        Settings.general.suddenDeathTimer = (QModules.GameConfiguration.SpecialTypes.Duration)20;
        MatchRunner.Start().HumanPlayer!.CreateAI(AIBehaviour.Mixed);
        screen.Run(21);
    }

    private static void ShowMatch(HeadlessScreen screen, string path)
    {
        MatchRunner.SetUp(seed: 4, arena: path);
        MatchRunner.Start().HumanPlayer!.CreateAI(AIBehaviour.Mixed);
        screen.Run(30);
    }

    private static void ShowFirstHome(HeadlessScreen screen, string path)
    {
        MatchRunner.SetUp(seed: 4, arena: path);
        MatchPreparer.Prepare();
        // Pins the human to starting spot 0 and offers all spells. It has to stand before Start,
        // which begins the match.
        MetagameInfo.Instance.MatchSettingsOverride = new MatchSettings
        {
            forcedPlayerStartingSpotIndex = 0,
            neededGubsToWin = Settings.general.gubsVictoryAmount,
            spellsIdsAvailable = [.. Enum.GetValues<SpellID>()],
        };
        MatchRunner.Start().HumanPlayer!.CreateAI(AIBehaviour.Mixed);
        screen.Run(20);
    }

    private static void ShowWhole(HeadlessScreen screen, string path)
    {
        // A scene of its own with layers and a camera, so no players or display cover the arena.
        // Shots.All has finished with the scene names by the time this registers another.
        SceneSetups.Register("Arena", scene =>
        {
            BattleLayers.SetUp();
            scene.Add("Camera").Add<Camera>();
        });
        Scenes.Load("Arena");
        screen.Frame();
        var arena = Resources.Require<ArenaTemplate>(path).CreateArena();
        var field = arena.ComputeFieldBounds();
        var camera = Camera.Main!;
        // Fits the field's width exactly: 32 wide at an aspect of 16:9 gives a half height of 9. A
        // field taller than 18 would then be cut at the top and bottom.
        camera.HalfHeight = field.Width / 2 / camera.Aspect;
        camera.Position = field.Center;
        screen.Run(2);
    }
}
