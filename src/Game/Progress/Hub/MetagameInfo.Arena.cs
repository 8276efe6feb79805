namespace Mirelo;

// The next match: how it is set up and where it is played.
public partial class MetagameInfo
{
    private Arena? m_arena;

    /// <summary>Sets up the next match in a special way; null for an ordinary one.</summary>
    public MatchSettings? MatchSettingsOverride { get; set; }

    /// <summary>The arena of the next match, made when there is none.</summary>
    public Arena arena => m_arena.OrNull() ?? CreateArena(MatchSettingsOverride);

    public Arena CreateArena(MatchSettings? matchSettings)
    {
        CleanCurrentArena();
        MatchSettingsOverride = matchSettings;
        m_arena = TutorialStagesFinished ? CreateMatchArena() : CreateTutorialArena();
        return m_arena;
    }

    public void CleanCurrentArena()
    {
        if (m_arena.IsAlive())
            m_arena.Object.Destroy();
        m_arena = null;
    }

    private Arena CreateTutorialArena()
    {
        GameModeManager.Instance.CurrentGameMode = GameModeType.Classic;
        MatchSettingsOverride = CurrentTutorialEntry?.matchSettings;
        if (GameModeManager.Instance.LoadTutorialArena(CurrentTutorialStage) is not { } template)
            return CreateMatchArena();
        var created = template.CreateArena(Object);
        created.IsTutorial = true;
        return created;
    }

    private Arena CreateMatchArena()
    {
        var modes = GameModeManager.Instance;
        ArenaTemplate? template = null;
        if (HexMapSettings.IsEnabled && HexMapProgress.GetSelectedMapConfig() is { } cell)
        {
            modes.CurrentGameMode = cell.gameMode;
            template = modes.LoadCurrentRandomArena(cell);
        }
        if (template == null)
        {
            modes.CurrentGameMode = GameModeType.Classic;
            template = modes.LoadCurrentRandomArena(WorldID.Undefined);
        }
        return template?.CreateArena(Object) ?? throw new InvalidOperationException("There is no arena to play in");
    }
}
