namespace Mirelo;

/// <summary>
/// The recipe of an arena. Its build method puts an <see cref="Arena"/> on the root, with grounds, start spots, a child
/// named "Background" and whatever else lies in the meadow.
/// </summary>
public class ArenaTemplate(string arenaID, Action<SceneObject> build) : Template(arenaID, build)
{
    public string ArenaID { get; } = arenaID;

    /// <summary>The numbers of the mode that is played here. Arenas of the classic mode share theirs.</summary>
    public GameModeStats? gameModeStats;

    public Arena CreateArena(SceneObject? parent = null)
    {
        var arena = Instantiate(parent).Get<Arena>() ?? throw new InvalidOperationException($"Arena '{ArenaID}' has no Arena on its root");
        arena.Template = this;
        arena.m_arenaID = ArenaID;
        arena.gameModeStats = gameModeStats;
        return arena;
    }
}
