namespace Mirelo;

/// <summary>
/// The hub of everything around the battle: the player's progress, the wallet and the catalogues. It is made on first use,
/// lives through all scenes and writes the changed document once a frame. There is one at a time, also after another
/// document has taken the place of the player's.
/// </summary>
public partial class MetagameInfo : Component
{
    private static MetagameInfo? m_instance;

    public WorldsDataProxy WorldsData { get; private set; } = null!;
    public GubsDataProxy GubsData { get; private set; } = null!;
    public DailyMissionsDataProxy MissionsData { get; private set; } = null!;
    public PlayerProgressManager PlayerProgress { get; private set; } = null!;

    /// <summary>Not there yet while the progress is being loaded.</summary>
    public CurrencyManager CurrencyManager { get; private set; } = null!;

    public static bool HasInstance => m_instance != null;

    public static MetagameInfo Instance
    {
        get
        {
            if (m_instance == null)
                Create(hub => hub.LoadPlayerProgress());
            return m_instance!;
        }
    }

    /// <summary>Puts a downloaded document in the place of the player's. The old hub goes without writing anything more.</summary>
    public static void ReloadPlayerProgress(PlayerProgressData progressData, string version)
    {
        m_instance?.Retire();
        Create(hub => hub.LoadPlayerProgressFromRemote(progressData, version));
        EnergyManager.Instance.RecalcAfterOffline(progressData);
    }

    public void InitializeDataProxies()
    {
        WorldsData = new WorldsDataProxy();
        WorldsData.Init();
        GubsData = new GubsDataProxy();
        GubsData.Init();
        MissionsData = new DailyMissionsDataProxy();
        MissionsData.Init();
    }

    /// <summary>From the preference store. A document that can't be read is put aside and a new one begun.</summary>
    public void LoadPlayerProgress()
    {
        try
        {
            PlayerProgress = new PlayerProgressManager();
            PlayerProgress.InitFromLocalData();
        }
        catch (Exception error)
        {
            if (!SetAsideProgress.PutAside(error))
                throw;
            PlayerProgress = new PlayerProgressManager();
            PlayerProgress.InitFromLocalData();
        }
    }

    public void LoadPlayerProgressFromRemote(PlayerProgressData parsedData, string version)
    {
        PlayerProgress = new PlayerProgressManager();
        PlayerProgress.Init("", version, parsedData);
    }

    public void LoadCurrencyManager() => CurrencyManager = new CurrencyManager();

    protected override void OnCreated()
    {
        App.Quitting += Flush;
        Scenes.SceneLoaded += SetAsideProgress.TellPlayer;
    }

    /// <summary>Late in the frame, so that what this frame changed is written with it.</summary>
    protected override void OnLateFrame() => Flush();

    protected override void OnDestroyed()
    {
        App.Quitting -= Flush;
        Scenes.SceneLoaded -= SetAsideProgress.TellPlayer;
        if (m_instance != this)
            return;
        Flush();
        m_instance = null;
    }

    private static void Create(Action<MetagameInfo> loadProgress)
    {
        var holder = new SceneObject("Metagame Info");
        holder.KeepAcrossScenes();
        // Set before anything is loaded: loading reaches the catalogues and the document through the hub.
        var hub = m_instance = holder.Add<MetagameInfo>();
        try
        {
            hub.InitializeDataProxies();
            loadProgress(hub);
            hub.LoadCurrencyManager();
        }
        catch
        {
            hub.Retire();
            throw;
        }
    }

    private void Flush() => PlayerProgress?.UpdateProgress();

    private void Retire()
    {
        m_instance = null;
        App.Quitting -= Flush;
        Object.SetActive(false);
        Object.Destroy();
    }
}
