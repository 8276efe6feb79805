using System.Collections;
using System.Diagnostics;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

// Brings up every service in its order, within the scene "Loading".
public partial class BootGame
{
    private const string m_localeFirstLaunchKey = "localization_first_launch_completed";

    /// <summary>Of a server, in seconds, after which the start goes on without it.</summary>
    private const float Silence = 3;

    /// <summary>Work of one frame after which the loading screen gets its next picture.</summary>
    private static readonly TimeSpan s_workOfAFrame = TimeSpan.FromMilliseconds(50);

    public ChilliDataLoader m_dataLoader = new();
    public Template? m_waitingOverlayObj;
    public Template? m_usernamePopupCanvasPref;
    public Template<DebugMenuController>? m_debugMenu;

    private Task<EVersionStatus> m_versionStatus = Task.FromResult(EVersionStatus.ERROR);
    private double m_askedServers;
    private bool m_isWaitingForClock;
    private bool m_isLoggedIn;
    private bool m_isRestarting;

    private BootStep[] Steps =>
    [
        new("Legal terms", AcceptLegalTerms, BootStep.PlayersTime),
        new("Tracking permission", UserConsentModule.advertisingIdentifier.RequestTrackingAuthorizationAsync, BootStep.PlayersTime),

        new("Back key", BackButtonListener.Init),
        Mark("BeforeLocalSettings"),
        new("Local settings", () => _ = LocalSettings.instance),
        Mark("AfterLocalSettings"),
        new("Questions", AskServers),
        new("Login", LogIn),
        new("Configuration", () => Settings.Instance.Initialize(m_dataLoader, m_isLoggedIn)),
        new("Configuration at hand", () => Settings.UseWhatIsHere(m_dataLoader)),
        new("Clock", () => BootStep.Until(() => !m_isWaitingForClock || !m_isLoggedIn && IsServerSilent)),
        new("Online configuration", FetchOnlineConfiguration),

        Mark("AfterTempSettings"),
        new("Localization", Localization.Initialize),
        new("Season pass", GubPassFullConfig.Initialize),
        new("Chests", GachaSettings.Initialize),
        new("Map", InitializeMap),
        new("Language", UpdateLocalizationSettingsIfNeeded),
        new("Notifications", NotificationsManager.Setup),
        Mark("MetagameInfo"),
        new("Player progress", LoadPlayerProgress),
        Mark("AfterMetagameInfo"),
        new("Version", () => m_versionStatus),
        new("Update", () => VersionChecker.DoDefaultFlowAsync(m_versionStatus.IsCompletedSuccessfully ? m_versionStatus.Result : EVersionStatus.ERROR), BootStep.PlayersTime),
        new("Shop", OpenShop, Silence),

        Mark("AfterRemoteSettings"),
        new("Daily missions", () => DailyMissionsManager.instance.ContinueCycle()),
        Mark("Instances1"),
        new("Ads", () => _ = AdsManager.instance),
        new("Analytics", AnalyticsController.InitializeAnalytics),
        Mark("Instances2"),
        new("Haptics", () => _ = HapticsManager.Instance),
        new("Season", () => GubPassSeasonManager.Instance.InitializeSeasonTimer()),
        Mark("Instances3"),
        new("Device settings", () => _ = SettingsDataManager.Instance),
        new("Sound", () => _ = SoundManager.Instance),
        new("Leaderboards", () => LeaderboardManager.Instance.Init()),
        new("Country", () => GeolocationHelper.Instance.Init()),
        new("Artefacts", InitializeArtefacts),
        new("Cloud save", SaveToCloud, BootStep.PlayersTime),

        Mark("Instances4"),
        new("Application", AppController.Create),
        new("Reminders", () => NotificationsManager.Instance.RescheduleLocalNotifications()),
        Mark("AfterAppController"),
        new("Debug menu", CreateDebugMenu),
        Mark("AfterDebug"),
        new("Nickname", FindNickname, BootStep.PlayersTime),

        Mark("BeforeChilliConfigUpdate"),
        new("Waiting overlay", InitializeWaitingOverlay),
        new("Offers", () => OffersManager.Instance.Init()),
        new("Unfinished match", () => MetagameInfo.Instance.CheckUnfinishedMatch()),
        new("First loading", () => LoadingController.Instance.FirstLoadingDone = true),
        new("Notification permission", RegisterForNotifications),
    ];

    /// <summary>
    /// The whole way from a bare process to the first scene. A step that fails or takes too long is logged and left
    /// behind, so a service that is down never keeps the player out.
    /// </summary>
    public IEnumerator Load()
    {
        var steps = Steps;
        var frame = Stopwatch.StartNew();
        for (var i = 0; i < steps.Length; i++)
        {
            yield return LoadingController.Instance.RunStep(steps[i].Name, steps[i].Run(), steps[i].LongestSeconds);
            if (m_isRestarting)
                yield break;
            LoadingController.Instance.ShowProgress((i + 1f) / steps.Length);
            if (frame.Elapsed < s_workOfAFrame)
                continue;
            yield return null;
            frame.Restart();
        }
        if (Settings.IsInitialized && MetagameInfo.HasInstance)
            yield return LoadingController.Instance.LoadFlowNextScene();
        else
            GiveUp();
    }

    /// <summary>Only a broken installation leads here; the log tells what is missing.</summary>
    private static void GiveUp()
    {
        Log.Error("The game can't start without its configuration and the player's progress");
        var popup = SimpleTextPopup.Create("Oh no!", "Some of the game's files are missing or damaged. Please install it again.", Scenes.FindComponent<Canvas>()?.Object);
        if (popup != null)
            popup.OnClosed += App.Quit;
        else
            App.Quit();
    }

    private static BootStep Mark(string pointName) => new(pointName, () => LoadingController.Instance.AddVisualDebug(pointName));

    private static Task AcceptLegalTerms()
    {
        UserConsentModule.Initialize();
        return UserConsentModule.legalTerms.ShowPopupAsync();
    }

    /// <summary>Neither answer depends on the login, so that all three are under way together.</summary>
    private void AskServers()
    {
        m_askedServers = Time.UnscaledNow;
        m_isWaitingForClock = true;
        ProtectedTime.Instance.Synchronise();
        ProtectedTimeUiHelper.PerformWithProtectedTimeAsync((_, _) => m_isWaitingForClock = false, showOverlay: false);
        VersionChecker.Initialize();
        m_versionStatus = VersionChecker.GetVersionStatusAsync();
    }

    private bool IsServerSilent => m_isWaitingForClock && Time.UnscaledNow > m_askedServers + Silence;

    /// <summary>Whoever isn't logged in by its end begins without the server. One that is only slow is used once it has answered.</summary>
    private IEnumerator LogIn()
    {
        var login = ChilliConnectModule.LoginAsync();
        try
        {
            yield return BootStep.Until(() => login.IsCompleted || IsServerSilent);
        }
        finally
        {
            // Also when this step was given up, since the server answers others.
            m_isLoggedIn = ChilliConnectModule.isLoggedIn;
            if (!m_isLoggedIn)
                UseSlowServer(login).Unattended();
        }
    }

    private async Task UseSlowServer(Task<bool> login)
    {
        if (!await login)
            return;
        ShopManager.OnLateLogin();
        await TakeUpServer();
        // Stays on the device for the next start, or who always logs in late would never get a new one.
        await m_dataLoader.FetchAsync();
    }

    private Task FetchOnlineConfiguration() => m_isLoggedIn ? TakeUpServer() : Task.CompletedTask;

    private Task TakeUpServer() => OnlineController.Instance.OnLoggedInExternally(ChilliConnectModule.chilliConnectSdk, m_dataLoader);

    /// <summary>After a start from inside the game the player may stand elsewhere on it.</summary>
    private static void InitializeMap()
    {
        HexMapRegistry.Initialize();
        CameraControllerHexMap.ForgetCameraPosition();
    }

    /// <summary>Takes the device's language into the settings, once in the game's life on this device.</summary>
    private static void UpdateLocalizationSettingsIfNeeded()
    {
        if (Preferences.GetInt(m_localeFirstLaunchKey) > 0)
            return;
        SettingsDataManager.Instance.GetData().languageIndex = Localization.languages.ToList().IndexOf(Localization.language);
        SettingsDataManager.Instance.SaveToPrefs();
        Preferences.SetInt(m_localeFirstLaunchKey, 1);
    }

    private static IEnumerator LoadPlayerProgress()
    {
        // A hub from before a restart may know another configuration.
        if (MetagameInfo.HasInstance)
            MetagameInfo.Instance.InitializeDataProxies();
        _ = MetagameInfo.Instance;
        yield return Wait.EndOfFrame;
    }

    /// <summary>The store answers between frames. It stays open for a start from inside the game, but the chest waits as the document in use says.</summary>
    private static IEnumerator OpenShop()
    {
        ShopManager.Instance.InitializeFreeChest(scheduleNotifications: true);
        yield return Wait.Until(() => ShopManager.Instance.m_initializationAttempted);
    }

    /// <summary>What it takes out of the slots is written at the end of the frame, before the cloud gets the document.</summary>
    private static IEnumerator InitializeArtefacts()
    {
        ArtefactManager.Instance.Init();
        yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// The player may have to choose between two copies. When the cloud's was taken over, the game is on its way to
    /// "BootScene" and this boot ends.
    /// </summary>
    private async Task SaveToCloud() => m_isRestarting = !await SavegameManager.Instance.SaveGameAsync(blockScreen: false);

    private void CreateDebugMenu()
    {
        if (m_debugMenu != null)
            DebugMenu.Create(m_debugMenu);
    }

    private IEnumerator FindNickname()
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        var nickname = progress.GetPlayerNickname();
        if (nickname.Length > 0)
            progress.SetPlayerNickname(nickname.ToUpperInvariant());
        else if (m_usernamePopupCanvasPref != null)
            yield return AskForNickname(m_usernamePopupCanvasPref);
    }

    private static IEnumerator AskForNickname(Template popupCanvas)
    {
        var popup = popupCanvas.Instantiate().GetInChildren<UserNamePopup>();
        if (popup == null)
        {
            Log.Error("no username popup found in children!");
            yield break;
        }
        var isWaiting = true;
        popup.AddCloseOrOkClickedAction(() => isWaiting = false);
        while (isWaiting && popup.IsAlive())
            yield return null;
    }

    private void InitializeWaitingOverlay()
    {
        if (m_waitingOverlayObj != null)
            WaitingOverlay.Instance.Init(m_waitingOverlayObj);
    }

    private static IEnumerator RegisterForNotifications()
    {
        NotificationsManager.Instance.RegisterForNotifications();
        while (NotificationsManager.Instance.isRequestingAuthorization)
            yield return null;
    }
}
