using System.Collections;

namespace Mirelo;

/// <summary>
/// The heart of the battle scene. At its start it makes a player for each entry of the roster (<see cref="MatchInfo"/>) and
/// hands the match to the rules of its mode; each frame and each fixed step it drives the players; at the end it settles
/// what the match means for everything outside (GameManager.End.cs).
/// A match loads, shows the popup of its mode, is prepared (the camera flies over the arena), runs and ends.
/// </summary>
public partial class GameManager : Component,
    IGameEndProcessor, IPauseGameProcessor, IPlayerManagersProvider, ICameraProvider, IMonoAsyncProcessor, IArenaProvider, ISkyEffectsProvider
{
    private static readonly AppWide<GameManager> s_instance = new();

    /// <summary>Seconds between two samples of how many Gubs there are.</summary>
    private const float s_gubTrackingInterval = 3;

    public SceneObject m_gubContainer = null!;
    public SceneObject m_playersContainer = null!;
    public SceneObject m_fxContainer = null!;
    public SceneObject m_pointerContainer = null!;
    public SceneObject m_objectsContainer = null!;
    public SceneObject? m_gameplayOverlayCanvas;
    public CameraControllerGame? m_cameraController;
    public Template? m_mirrorSpellEffect;
    public AudioClip[] m_gubSounds = [];
    public Template<FingerCircle>? m_fingerCircle;
    public Template<FingerCircle>? m_fingerCircleAI;
    public PoolLocator? m_poolLocator;

    /// <summary>In the tutorial a computer player stops so many Gubs before it would win.</summary>
    public int m_tutorialEnemyGubBeforeLimitAmount = 5;
    public SceneBoundaryController? m_sceneBoundaryController;
    public SkyEffectsController? m_skyEffectsController;
    public PlayerStatusBarPanel? m_playerStatusBarPanel;

    private readonly List<PlayerManager> m_playerManagers = new(3);
    private readonly List<int> m_totalGubsTracking = [];
    private readonly Dictionary<string, float> m_consumption = [];
    private IGameModeController? m_gameModeController;
    private GravityController m_gravityController = null!;
    private Arena? m_arena;
    private float m_gubTrackTimer;

    public static GameManager? Instance { get => s_instance.Current; private set => s_instance.Current = value; }

    public PlayerManager? HumanPlayer { get; private set; }

    public bool GameHasStarted { get; private set; }

    /// <summary>The Gubs stand on their spots already, but nothing may happen to them yet, however long a popup stays open.</summary>
    public static bool IsWaitingForStart => Instance is { GameHasStarted: false };

    public bool IsTutorial => m_arena is { IsTutorial: true };

    public bool IsPaused { get; private set; }

    /// <summary>The players aren't there yet, or the camera flies over the field.</summary>
    public bool GameIsPreparing { get; private set; } = true;

    public bool GameHasEnded { get; private set; }

    public Action? GamePaused { get; set; }

    public Action? GameResumed { get; set; }

    public GubSlimeManager? GubSlimeManager { get; private set; }

    /// <summary>The rules of the current mode.</summary>
    public IGameModeController GameModeController => m_gameModeController ??= GameModeManager.Instance.CreateCurrentGameModeController();

    public int gubsVictoryAmount
    {
        get => GameModeController.GubsVictoryAmount;
        set => GameModeController.GubsVictoryAmount = value;
    }

    public SceneObject GetGubContainer => m_gubContainer;
    public SceneObject GetPlayersContainer => m_playersContainer;
    public SceneObject GetFXContainer => m_fxContainer;
    public SceneObject GetPointerContainer => m_pointerContainer;
    public SceneObject GetObjectsContainer => m_objectsContainer;
    public SceneObject? GetOverlayCanvas => m_gameplayOverlayCanvas;
    public AudioClip[] GubSounds => m_gubSounds;
    public GravityController gravity => m_gravityController;
    public SkyEffectsController? skyEffects => m_skyEffectsController.OrNull();
    public PlayerStatusBarPanel? playerStatusBarPanel => m_playerStatusBarPanel.OrNull();
    public Arena? CurrentArena => m_arena.OrNull();
    public CameraControllerGame? CameraControllerGame => m_cameraController.OrNull();
    public Rect GetCurrentBounds => CurrentArena?.ComputeFieldBounds() ?? default;
    public int GetTutorialEnemyGubMaxAmount => gubsVictoryAmount - m_tutorialEnemyGubBeforeLimitAmount;
    public int GetAllGubsCount => m_playerManagers.Sum(player => player.gubsCount);
    public int GetPlayerManagerCount => m_playerManagers.Count;

    /// <summary>A new opponent's mind of the current mode.</summary>
    public AIAgent? GetAIAgent => GameModeManager.Instance.CreateGameModeAIAgent();

    public List<PlayerManager> GetPlayerManagerList() => m_playerManagers;

    /// <summary>By the player's index.</summary>
    public PlayerManager? GetPlayerManager(int playerIndex)
    {
        foreach (var player in m_playerManagers)
            if (player.index == playerIndex)
                return player;
        return null;
    }

    public List<PlayerManager> GetEnemyList() => [.. m_playerManagers.Where(player => !player.playerInfo.human)];

    public Template<FingerCircle>? GetFingerCircle(bool isPlayer) => isPlayer ? m_fingerCircle : m_fingerCircleAI;

    public Routine? StartCoroutine(IEnumerator routine) => Run(routine);

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    /// <summary>Holds the Gubs in their places, where they don't eat either. Time goes on: timers, water and poison don't wait.</summary>
    public void PauseGame(bool pause)
    {
        var changes = IsPaused != pause;
        IsPaused = pause;
        foreach (var player in m_playerManagers)
            player.PauseGubs(pause);
        if (changes)
            (pause ? GamePaused : GameResumed)?.Invoke();
    }

    public void ForfeitGame() => MatchInfo.instance.forfeitedGame = true;

    public void ToggleManaRateBonusFeedback(bool toggle)
    {
        if (!Sandbox.instance.IsAlive())
            GUIManager.instance?.ToggleManaRateBonusFeedback(toggle);
    }

    public void PlayMirrorSpellEffect(Vector2 position) => m_mirrorSpellEffect?.Instantiate(m_fxContainer, position);

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        BattleLayers.SetUp();
        m_gravityController = new GravityController();
    }

    protected override void OnFixedStep()
    {
        for (var i = 0; i < m_playerManagers.Count; i++)
            m_playerManagers[i].PlayerFixedUpdate();
        if (GameHasStarted && !IsPaused)
            CurrentArena?.ArenaFixedUpdate();
    }

    protected override void OnFrame()
    {
        if (!GameHasStarted)
            return;
        if (!Sandbox.instance.IsAlive())
            GameModeController.CheckWinConditions(this, this, this, this);
        m_gravityController.Update();
        TrackGubs();
        for (var i = 0; i < m_playerManagers.Count; i++)
            m_playerManagers[i].PlayerUpdate();
        SoundManager.Instance.SetListenerPosition(Object.Position);
    }

    protected override void OnDestroyed()
    {
        // A second manager that had to go again must not take the first one's match with it.
        if (Instance != this)
            return;
        MetagameInfo.Instance.CleanCurrentArena();
        GameModeManager.Instance.Clear();
        // Developers can change it, but only in battles.
        Time.Scale = 1;
        m_gameModeController = null;
    }

    private void TrackGubs()
    {
        m_gubTrackTimer -= Time.Delta;
        if (m_gubTrackTimer > 0)
            return;
        m_gubTrackTimer += s_gubTrackingInterval;
        m_totalGubsTracking.Add(GetAllGubsCount);
    }

    private void OnConsumption(ShrinkableElementConsumption message)
    {
        if (message.shrinkableElement?.GetAnalyticsId() is { } id)
            m_consumption[id] = m_consumption.GetValueOrDefault(id) + message.value;
    }
}
