/*
 * Keeps the chosen mode and arena from one call to the next and leaves the making to
 * GameModeFactory. CurrentGameMode has to be set first, since the random arena, the opponents, the
 * popup and the controller are chosen by it. The loading methods remember their arena, and
 * CreateCurrentGameModeController then takes the stats from it.
 */
namespace Mirelo;

/// <summary>Remembers the mode and the arena of the next or current match, and makes what the mode brings into it.</summary>
public class GameModeManager : Singleton<GameModeManager>
{
    private readonly GameModeFactory m_gameModeFactory = new();

    public GameModeType CurrentGameMode { get; set; }

    public string? ArenaId { get; set; }

    /// <summary>The arena to play in; its stats make the mode's rules.</summary>
    public ArenaTemplate? ArenaPrefab { get; set; }

    public string CurrentGameModeAnalyticId => GameModeFactory.GetAnalyticId(CurrentGameMode);

    public ArenaTemplate? LoadCurrentRandomArena(WorldID worldId) => LoadRandomArena(worldId, null);

    public ArenaTemplate? LoadCurrentRandomArena(HexMapCellConfig cell) => LoadRandomArena(cell.worldId, HexMapHelper.GetArenas(cell));

    /// <summary>
    /// Gives the arena the classic stats but leaves CurrentGameMode alone, by which the controller
    /// is still chosen.
    /// </summary>
    public ArenaTemplate? LoadTutorialArena(int stage) => Remember(m_gameModeFactory.LoadTutorialArena(stage));

    public IGameModeController CreateCurrentGameModeController() => m_gameModeFactory.CreateController(CurrentGameMode, ArenaPrefab);

    public AIAgent? CreateGameModeAIAgent() => m_gameModeFactory.GetAIAgent(CurrentGameMode);

    public void GetPrematchPopup(Action<GameModePrematchPopup?>? callback) => m_gameModeFactory.GetPrematchPopup(CurrentGameMode, callback);

    public void CleanPrematchPopup() => m_gameModeFactory.CleanPrematchPopup();

    /// <summary>
    /// Only looks the stats up; the remembered mode and arena stay untouched.
    /// </summary>
    public T? GetGameModeStats<T>(GameModeType gameMode, string arenaName) where T : GameModeStats =>
        m_gameModeFactory.GetStats<T>(gameMode, arenaName);

    public void Clear()
    {
        CurrentGameMode = GameModeType.Classic;
        ArenaId = null;
        ArenaPrefab = null;
    }

    private ArenaTemplate? LoadRandomArena(WorldID worldId, List<string>? arenaNames) =>
        Remember(m_gameModeFactory.LoadRandomArena(CurrentGameMode, worldId, arenaNames));

    private ArenaTemplate? Remember(ArenaTemplate? arena)
    {
        // After a failed load the earlier arena and its id stay remembered, still as a matching
        // pair; the caller learns of the failure from the null.
        if (arena == null)
            return null;
        ArenaPrefab = arena;
        ArenaId = arena.ArenaID;
        return arena;
    }
}
