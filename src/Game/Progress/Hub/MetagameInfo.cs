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

    /// <summary>
    /// Puts a downloaded document in the place of the player's; the old hub goes without writing anything more. When the game
    /// can't run on that document, all stays as it was and the answer is false.
    /// </summary>
    public static bool ReloadPlayerProgress(PlayerProgressData progressData, string version)
    {
        var before = m_instance;
        try
        {
            Create(hub => hub.LoadPlayerProgressFromRemote(progressData, version));
        }
        catch (Exception error)
        {
            QDebug.LogError($"The downloaded progress can't be used: {error}");
            m_instance = before;
            return false;
        }
        before?.Retire();
        // These were set from the old document; the start that follows sets them from this one.
        TimersManager.Instance.StopAllTimers();
        OffersManager.Instance.Init();
        LeaderboardManager.Instance.Init();
        EnergyManager.Instance.RecalcAfterOffline(progressData);
        return true;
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

    /// <summary>From the preference store. A document that can't be used is put aside and a new one begun.</summary>
    public void LoadPlayerProgress()
    {
        try
        {
            TakeIntoUse(progress => progress.InitFromLocalData());
        }
        catch (Exception error)
        {
            if (!SetAsideProgress.PutAside(error))
                throw;
            TakeIntoUse(progress => progress.InitFromLocalData());
        }
    }

    public void LoadPlayerProgressFromRemote(PlayerProgressData parsedData, string version) =>
        TakeIntoUse(progress => progress.Init("", version, parsedData));

    public void LoadCurrencyManager() => CurrencyManager = new CurrencyManager();

    protected override void OnCreated()
    {
        App.Quitting += Flush;
        Scenes.SceneLoaded += PlayerNews.Show;
    }

    /// <summary>Late in the frame, so that what this frame changed is written with it.</summary>
    protected override void OnLateFrame()
    {
        Flush();
        TellOfFailedSaving();
    }

    protected override void OnDestroyed()
    {
        App.Quitting -= Flush;
        Scenes.SceneLoaded -= PlayerNews.Show;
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
        }
        catch
        {
            hub.Retire();
            throw;
        }
    }

    /// <summary>Only when everything stands on the new document, its text takes the place of the old one.</summary>
    private void TakeIntoUse(Action<PlayerProgressManager> load)
    {
        string[] keys = [PreferenceKeys.PreferenceVersion, PreferenceKeys.PlayerProgressData];
        Preferences.Together(() =>
        {
            var before = keys.Where(Preferences.HasKey).Select(key => (key, Preferences.GetString(key))).ToList();
            try
            {
                // Set before it is loaded: the migration looks for it here.
                PlayerProgress = new PlayerProgressManager();
                load(PlayerProgress);
                LoadCurrencyManager();
            }
            catch
            {
                foreach (var key in keys)
                    Preferences.DeleteKey(key);
                foreach (var (key, text) in before)
                    Preferences.SetString(key, text);
                throw;
            }
        });
    }

    private void Flush() => PlayerProgress?.UpdateProgress();

    private void Retire()
    {
        if (m_instance == this)
            m_instance = null;
        App.Quitting -= Flush;
        Object.SetActive(false);
        Object.Destroy();
    }
}
