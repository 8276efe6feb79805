/*
 * Writes the chosen mode, arena id and arena prefab to the GameModeManager. Construct builds a
 * section for each mode, which loads that mode's arenas and remembers the first as its choice.
 * Sections are built at once, so the dictionaries are full before a dropdown can report a change.
 * ChooseMode then applies the arena remembered for the mode, ChooseArena remembers and applies a
 * new one, and both set id and prefab through UseArena.
 */
namespace Mirelo;

/// <summary>Chooses the mode and the arena of the next battle.</summary>
public class GameModesDebugMenu : ADebugMenu
{
    /// <summary>
    /// A mode without an entry here still gets its list of arenas but no stats, since the lookups
    /// fall back to null and skip the call.
    /// </summary>
    private readonly Dictionary<GameModeType, IGameModeDebugStats> _dictionaryGameModeDebugStats = new()
    {
        [GameModeType.Drowning] = new DrowningDebugStats(),
        [GameModeType.AcidRain] = new AcidRainDebugStats(),
        [GameModeType.Faster] = new FasterDebugStats(),
        [GameModeType.Macedonia] = new MacedoniaDebugStats(),
    };

    /// <summary>
    /// Has an entry for each mode once the page is built. Null means that no arena is chosen, as
    /// for Classic or a mode without arenas.
    /// </summary>
    private readonly Dictionary<GameModeType, string?> _currentGameModeArenaDictionary = [];
    /// <summary>
    /// Shared by all modes, so an arena id has to be unique across them and not just within its
    /// mode.
    /// </summary>
    private readonly Dictionary<string, ArenaTemplate> _arenaPrefabsDictionary = [];

    private static GameModeManager Modes => GameModeManager.Instance;

    public override string Name() => "GameModes";

    public override void Construct(IContainer container)
    {
        container.Label("Current Game Mode:");
        container.Dropdown(Modes.CurrentGameMode).OnValueChanged(ChooseMode);
        container.Label("Game Mode Stats:");
        foreach (var gameMode in Enum.GetValues<GameModeType>())
            container.Section($"{gameMode}", section => ConstructGameModeStats(section, gameMode));
    }

    private void ConstructGameModeStats(IContainer container, GameModeType gameMode)
    {
        if (gameMode == GameModeType.Classic)
        {
            // The entry is needed even though it is null, because ChooseMode reads the dictionary
            // by index and would throw on a missing key.
            _currentGameModeArenaDictionary[gameMode] = null;
            container.Label("Without configuration");
            return;
        }
        container.Label("Arena Id:");
        var arenaIds = LoadArenas(gameMode);
        // Null when the folder has no arenas; the dropdown is then empty and the stats are left
        // out.
        var chosen = _currentGameModeArenaDictionary[gameMode] = arenaIds.FirstOrDefault();
        container.Dropdown(chosen, arenaIds).OnValueChanged(arenaId => ChooseArena(gameMode, arenaId));
        if (chosen == null)
            return;
        // Applies the first arena of the current mode while building, so the manager matches what
        // the dropdown displays before anyone touches it.
        if (gameMode == Modes.CurrentGameMode)
            UseArena(chosen);
        _dictionaryGameModeDebugStats.GetValueOrDefault(gameMode)?.ShowStats(container, GetGameModeStats(gameMode, _arenaPrefabsDictionary[chosen].Name));
    }

    private List<string?> LoadArenas(GameModeType gameMode)
    {
        var arenaIds = new List<string?>();
        foreach (var arena in Resources.LoadAll<ArenaTemplate>(GameModeFactory.ArenasFolder(gameMode)))
        {
            arenaIds.Add(arena.ArenaID);
            // On a duplicate id the arena loaded first stays in the dictionary and the error is
            // logged; loading goes on.
            if (!_arenaPrefabsDictionary.TryAdd(arena.ArenaID, arena))
                Log.Error($"[GameModesDebugMenu] ConstructGameModeStats: arenaId={arena.ArenaID} already exists in game modes");
        }
        return arenaIds;
    }

    private void ChooseMode(GameModeType gameMode)
    {
        Modes.CurrentGameMode = gameMode;
        UseArena(_currentGameModeArenaDictionary[gameMode]);
    }

    /// <summary>It counts for the next battle, whatever mode is chosen.</summary>
    private void ChooseArena(GameModeType gameMode, string? arenaId)
    {
        _currentGameModeArenaDictionary[gameMode] = arenaId;
        if (arenaId == null)
            return;
        UseArena(arenaId);
        _dictionaryGameModeDebugStats.GetValueOrDefault(gameMode)?.UpdateStats(GetGameModeStats(gameMode, _arenaPrefabsDictionary[arenaId].Name));
    }

    private void UseArena(string? arenaId)
    {
        // Id and prefab are set together, so they cannot name different arenas. A null id clears
        // both.
        Modes.ArenaId = arenaId;
        Modes.ArenaPrefab = arenaId == null ? null : _arenaPrefabsDictionary[arenaId];
    }

    private static GameModeStats? GetGameModeStats(GameModeType gameMode, string arenaName) => Modes.GetGameModeStats<GameModeStats>(gameMode, arenaName);
}
