namespace Mirelo;

// The next match: how it is set up and where it is played.
public partial class MetagameInfo
{
    private Arena? m_arena;
    private BaseTutorialProcessor? m_tutorialProcessorGo;

    /// <summary>Sets up the next match in a special way; null for an ordinary one.</summary>
    public MatchSettings? MatchSettingsOverride { get; set; }

    /// <summary>
    /// The arena of the next match, made when there is none. It lives below the hub, and so through the change to the battle;
    /// until the match takes it, it sleeps, unseen and unmoved.
    /// </summary>
    public Arena arena
    {
        get
        {
            if (!m_arena.IsAlive())
                CreateArena(null);
            return m_arena!;
        }
        set
        {
            m_arena = value;
            value.Object.SetParent(Object);
            value.Object.SetActive(false);
        }
    }

    /// <summary>A stage of the tutorial while that lasts; else an arena for the selected cell of the map, or any classic one.</summary>
    public void CreateArena(MatchSettings? customMatchSettings)
    {
        EndTutorialProcessor();
        CleanCurrentArena();
        MatchSettingsOverride = customMatchSettings;
        if (!IsTutorialFinished && CreateTutorialArena(CurrentTutorialStage))
            return;
        arena = (LoadArenaOfSelectedCell() ?? LoadClassicArena()).CreateArena(Object);
    }

    /// <summary>The hex map knows it by the selected cell; the tutorial's battles lie in no cell.</summary>
    public WorldID GetWorldOfMatch() =>
        HexMapSettings.IsEnabled && m_arena is not { IsTutorial: true } && HexMapProgress.GetSelectedMapConfig() is { } cell ? cell.worldId : GetSelectedWorldId();

    /// <summary>False when the stage has no arena of its own.</summary>
    public bool CreateTutorialArena(int stage)
    {
        GameModeManager.Instance.CurrentGameMode = GameModeType.Classic;
        if (GameModeManager.Instance.LoadTutorialArena(stage) is not { } template)
            return false;
        var entry = Tutorials[stage];
        arena = template.CreateArena(Object);
        arena.IsTutorial = true;
        MatchSettingsOverride = entry.matchSettings;
        m_tutorialProcessorGo = entry.tutorialProcessor?.Instantiate(Object);
        m_tutorialProcessorGo?.Init();
        MatchPreparer.Prepare();
        return true;
    }

    public void CleanCurrentArena()
    {
        m_arena.OrNull()?.Discard();
        m_arena = null;
    }

    private static ArenaTemplate? LoadArenaOfSelectedCell()
    {
        if (!HexMapSettings.IsEnabled || HexMapProgress.GetSelectedMapConfig() is not { } cell)
            return null;
        GameModeManager.Instance.CurrentGameMode = cell.gameMode;
        return GameModeManager.Instance.LoadCurrentRandomArena(cell);
    }

    private static ArenaTemplate LoadClassicArena()
    {
        GameModeManager.Instance.CurrentGameMode = GameModeType.Classic;
        return GameModeManager.Instance.LoadCurrentRandomArena(WorldID.Undefined)
            ?? throw new InvalidOperationException("There is no arena to play in");
    }

    private void EndTutorialProcessor()
    {
        m_tutorialProcessorGo.OrNull()?.Deinitialize();
        m_tutorialProcessorGo.OrNull()?.Object.Destroy();
        m_tutorialProcessorGo = null;
    }
}
