namespace Mirelo.Bench;

/// <summary>Each arena as the player sees it, and as a whole.</summary>
internal static class ArenaShots
{
    public static IEnumerable<(string Name, Action<HeadlessScreen> Show)> All() =>
        Resources.PathsIn("Arenas").Concat(MatchRunner.ModeArenas()).SelectMany(path => new (string, Action<HeadlessScreen>)[]
        {
            (path.Replace('/', '-'), screen => Show(screen, path, isWhole: false)),
            (path.Replace('/', '-') + "-Match", screen => ShowMatch(screen, path)),
            (path.Replace('/', '-') + "-Whole", screen => Show(screen, path, isWhole: true)),
        });

    /// <summary>The modes of the map in the looks of their lands: each arena in some of them.</summary>
    public static IEnumerable<(string Name, Action<HeadlessScreen> Show)> Lands() =>
        MatchRunner.ModeArenas().SelectMany((path, i) => Content.Worlds.All.Skip(1).Where((_, number) => number % 4 == i % 4).Select(world =>
        {
            var place = path.LastIndexOf('/');
            return ($"ModeLand-{world.Id}-{path[(place + 1)..]}", (Action<HeadlessScreen>)(screen => ShowMatch(screen, path.Insert(place, $"/{world.Id}"))));
        }));

    /// <summary>The moment in which the water begins to rise.</summary>
    [Shot("SuddenDeath")]
    public static void SuddenDeath(HeadlessScreen screen)
    {
        MatchRunner.SetUp(seed: 4, arena: "Arenas/Meadow/Valley");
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

    private static void Show(HeadlessScreen screen, string path, bool isWhole)
    {
        SceneSetups.Register("Arena", scene =>
        {
            BattleLayers.SetUp();
            scene.Add("Camera").Add<Camera>(camera => camera.HalfHeight = 6);
        });
        Scenes.Load("Arena");
        screen.Frame();
        var arena = Resources.Require<ArenaTemplate>(path).CreateArena();
        var field = arena.ComputeFieldBounds();
        var camera = Camera.Main!;
        if (isWhole)
            camera.HalfHeight = field.Width / 2 / camera.Aspect;
        camera.Position = isWhole ? field.Center : new Vector2(field.Center.X, field.Min.Y - 1 + camera.HalfHeight);
        screen.Run(2);
    }
}
