/*
 * Finds the parts of a mode, mostly by resource paths built from the enum's name, such as
 * GameModes/Faster/Arenas, so an enum member and its folder must be renamed together. The classic
 * mode differs: its arenas come from GubAssetsDatabase and get ClassicStats when loaded, while
 * other arenas are used with the stats they bring. CreateController takes the rules' numbers from
 * the arena it is given, so the arena is loaded first. The popup lives in a scene of its own,
 * which stays until CleanPrematchPopup.
 */
namespace Mirelo;

/// <summary>Knows for each mode its rules, its folder of arenas, its computer opponents and its popup before the match.</summary>
public class GameModeFactory
{
    private const string ClassicStatsPath = "GameModes/Classic/Stats/ClassicGameModeStats";

    private const string CLASSIC_ANALYTIC_ID = "Normal";
    private const string DROWNING_ANALYTIC_ID = "Drowning_gubs";
    private const string FASTER_ANALYTIC_ID = "Fast_mana";
    private const string ACID_RAIN_ANALYTIC_ID = "Acid_Rain";
    private const string MACEDONIA_ANALYTIC_ID = "Macedonia";

    /// <summary>
    /// Also decides what counts as a mode: LoadRandomArena returns null for a value missing here,
    /// and GetAnalyticId throws. A new mode needs an entry here and a case in CreateController.
    /// </summary>
    private static readonly Dictionary<GameModeType, string> GameModeAnalyticId = new()
    {
        [GameModeType.Classic] = CLASSIC_ANALYTIC_ID,
        [GameModeType.Drowning] = DROWNING_ANALYTIC_ID,
        [GameModeType.Faster] = FASTER_ANALYTIC_ID,
        [GameModeType.AcidRain] = ACID_RAIN_ANALYTIC_ID,
        [GameModeType.Macedonia] = MACEDONIA_ANALYTIC_ID,
    };

    private static GameModeStats? ClassicStats => Resources.Load<ClassicGameModeStats>(ClassicStatsPath);

    public static string GetAnalyticId(GameModeType gameMode) => GameModeAnalyticId[gameMode];

    /// <summary>An arena of the mode; null for a value that is no mode.</summary>
    /// <param name="arenaNames">Which ones to choose from; without names all of the mode, or of the world in the classic mode.</param>
    public ArenaTemplate? LoadRandomArena(GameModeType gameMode, WorldID worldId, List<string>? arenaNames)
    {
        if (gameMode == GameModeType.Classic)
            return WithStats(GubAssetsDatabase.Instance.CreateRandomArena(worldId, arenaNames), ClassicStats);
        if (!GameModeAnalyticId.ContainsKey(gameMode))
            return null;

        var folder = ArenasFolder(gameMode);
        // Null and an empty list mean the same: choose from the mode's ArenasInfo.
        if (arenaNames is not { Count: > 0 })
            return LoadOwnArena(folder);
        var name = arenaNames.TakeRandom();
        if (Resources.Load<ArenaTemplate>($"{folder}/{name}") is { } arena)
            return arena;
        // A wrong name is logged but does not stop the match; one of the mode's listed arenas
        // takes its place.
        Log.Error($"[GameModeFactory] LoadRandomArena: wrong override on gameMode={gameMode}, randomArenaPrefabName={name} not found in {folder}/ArenasInfo");
        return LoadOwnArena(folder);
    }

    public ArenaTemplate? LoadTutorialArena(int stage)
    {
        var tutorials = GubAssetsDatabase.Instance.tutorialDatabase.tutorials;
        // A stage outside the array gives null instead of an exception: with 3 tutorials, 0 to 2
        // are valid, and -1 or 3 yield no arena.
        var arena = stage >= 0 && stage < tutorials.Length ? tutorials[stage].GetArenaAsset<ArenaTemplate>() : null;
        return WithStats(arena, ClassicStats);
    }

    public IGameModeController CreateController(GameModeType gameMode, ArenaTemplate? arena)
    {
        // Unlike LoadRandomArena, which answers null, an unknown mode throws here.
        IGameModeController controller = gameMode switch
        {
            GameModeType.Classic => new ClassicGameModeController(),
            GameModeType.Drowning => new DrowningGameModeController(),
            GameModeType.Faster => new FasterGameModeController(),
            GameModeType.AcidRain => new AcidRainGameModeController(),
            GameModeType.Macedonia => new MacedoniaGameModeController(),
            _ => throw new ArgumentException($"[GameModeFactory] CreateController: gameModeType={gameMode} not supported yet"),
        };
        // Ensures that a controller always has stats: those of the arena, else the classic ones,
        // else fresh defaults with sudden death and victory by quantity both on.
        controller.Setup(arena?.gameModeStats ?? ClassicStats ?? new ClassicGameModeStats());
        return controller;
    }

    /// <summary>A new computer opponent of the mode; null when the mode has no template for it.</summary>
    public AIAgent? GetAIAgent(GameModeType gameMode) =>
        Resources.Load<Template<AIAgent>>($"GameModes/{gameMode}/AI/{gameMode}AIAgent")?.Instantiate();

    /// <summary>Answers at once and without a popup in the classic mode; else when the popup's scene is there.</summary>
    public void GetPrematchPopup(GameModeType gameMode, Action<GameModePrematchPopup?>? callback)
    {
        if (gameMode == GameModeType.Classic)
        {
            callback?.Invoke(null);
            return;
        }
        // The answer comes after this method has returned. The search includes inactive objects,
        // so a popup that is still switched off is found. If the scene holds none, the callback
        // gets null, which ShowPrematch treats like a mode without a popup.
        Scenes.Load(GameModePrematchPopup.SCENE_NAME, additive: true).Completed += _ =>
        {
            var popup = Scenes.FindComponent<GameModePrematchPopup>(includeInactive: true);
            popup?.SetGameMode(gameMode);
            callback?.Invoke(popup);
        };
    }

    public void CleanPrematchPopup()
    {
        // In the classic mode the scene was never loaded by GetPrematchPopup, hence the check
        // before unloading.
        if (Scenes.IsLoaded(GameModePrematchPopup.SCENE_NAME))
            Scenes.Unload(GameModePrematchPopup.SCENE_NAME);
    }

    public T? GetStats<T>(GameModeType gameMode, string arenaName) where T : GameModeStats
    {
        // The arena name plays no part in the classic mode. Null comes back when the arena or its
        // stats are missing, but stats of another type than T make the cast below throw.
        var stats = gameMode == GameModeType.Classic
            ? ClassicStats
            : Resources.Load<ArenaTemplate>($"{ArenasFolder(gameMode)}/{arenaName}")?.gameModeStats;
        return (T?)stats;
    }

    public static string ArenasFolder(GameModeType gameMode) => $"GameModes/{gameMode}/Arenas";

    private static ArenaTemplate? LoadOwnArena(string folder)
    {
        // Each mode other than the classic one needs an ArenasInfo in its folder. A listed name
        // without a template gives null.
        var name = Resources.Require<GameModeArenasInfo>($"{folder}/ArenasInfo").listArenaPrefabNames.TakeRandom();
        return Resources.Load<ArenaTemplate>($"{folder}/{name}");
    }

    private static ArenaTemplate? WithStats(ArenaTemplate? arena, GameModeStats? stats)
    {
        // Writes into the arena object itself and replaces the stats it had; a null arena passes
        // through, so callers need no check.
        if (arena != null)
            arena.gameModeStats = stats;
        return arena;
    }
}
