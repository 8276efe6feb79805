using System.Diagnostics;
using Mirelo.Server;
using QModules.Outside;

namespace Mirelo.Bench;

/// <summary>The game as it starts, runs and restarts on a copy of somebody's folder, with every frame and each change of money watched.</summary>
internal sealed class WatchedGame : IDisposable
{
    private const int FramesBetweenPictures = 6;
    private const double SecondsOfRequest = 10;

    private static readonly float[] s_frameTimes = [1 / 60f, 1 / 60f, 1 / 30f, 0.12f, 0.4f];

    private static readonly string[] s_outsideTroubles =
        [OutsideOption.StoreSlow, OutsideOption.NoVideos, OutsideOption.TwoAttributions, OutsideOption.ReviewFails, OutsideOption.StoreEmpty];

    /// <summary>What is rightly logged as an error when the game's server can't be reached or talks nonsense.</summary>
    private static readonly string[] s_errorsOfServer = ["Version Checker", "ChilliConnect", "Chilli Connect", "Server request error", "CHECK_OFFER", "error saving to cloud", "Offer verification failed"];

    /// <summary>The answers to a press on an offer that has just ended, or while the store has no list.</summary>
    private static readonly string[] s_refusals = ["offer not buyable", "No verifiedProductList"];

    /// <summary>Messages, and new Gubs of one chest, may well lie on each other.</summary>
    private static readonly Type[] s_stacked = [typeof(SimplePopup), typeof(SimpleTextPopup), typeof(UnlockGubPopup)];

    private readonly HeadlessScreen m_screen;
    private readonly string[] m_options;
    private readonly bool m_isForDevelopers;
    private readonly List<PlayerHome> m_devices = [];
    private readonly List<(double Milliseconds, string Place)> m_frames = [];
    private PlayerHome m_device;
    private double m_serverWorksSince = double.MinValue;

    /// <summary>What was stored when the game started, until it has read that.</summary>
    private Belongings? m_toBeLoaded;

    /// <param name="home">Null for somebody who has never played.</param>
    /// <param name="seed">Also decides how slow the machine is, what is wrong outside, and whether the developers' menu is there.</param>
    public WatchedGame(PlayerHome? home, int seed, HeadlessScreen screen, Findings findings, Diary diary)
    {
        (m_screen, Findings, Diary) = (screen, findings, diary);
        FrameTime = s_frameTimes[seed % s_frameTimes.Length];
        m_options = seed % 3 == 0 ? [s_outsideTroubles[seed / 3 % s_outsideTroubles.Length]] : [];
        m_isForDevelopers = home != null && seed % 7 == 0;
        Money = m_isForDevelopers ? null : new MoneyWatch(findings, diary);
        m_device = home == null ? new PlayerHome() : PlayerHome.CopyOf(home);
        m_devices.Add(m_device);
        var lastPlayed = home == null ? new DateTime(2030, 1, 1, 10, 0, 0, DateTimeKind.Utc) : File.GetLastWriteTimeUtc(home.PreferenceFile);
        Clock = new HandClock(lastPlayed.AddHours(1));
        Hands.AfterFrame += () => AfterFrame(ScriptedPlayer.FrameTime);
        findings.IsExpected = IsExpected;
        Rng.Seed(seed);
        App.Reset();
        Start();
    }

    public Findings Findings { get; }

    public Diary Diary { get; }

    /// <summary>Null where developers help themselves.</summary>
    public MoneyWatch? Money { get; }

    public HandClock Clock { get; }

    public ScriptedPlayer Hands { get; } = new((int)Screen.Size.X, (int)Screen.Size.Y);

    /// <summary>Of this machine.</summary>
    public float FrameTime { get; }

    public GameServer Server { get; private set; } = null!;

    /// <summary>Played so far.</summary>
    public double Seconds { get; private set; }

    public long Frames { get; private set; }

    /// <summary>Of those that the monkey let pass, undrawn. Whatever else the machine does counts too.</summary>
    public string FrameCosts
    {
        get
        {
            if (m_frames.Count == 0)
                return "frames not timed";
            m_frames.Sort();
            var (slowest, place) = m_frames[^1];
            return $"99 % of frames within {m_frames[m_frames.Count * 99 / 100].Milliseconds:0} ms, the slowest {slowest:0} ms in {place}";
        }
    }

    public HashSet<string> Screens { get; } = [];

    private bool IsServerAway => Server is { Trouble: not null } || !Engine.Desktop.IsOnline;

    private static string Place => string.Join('+', Scenes.Loaded.Select(scene => scene.Name));

    public void Frame(float seconds)
    {
        var start = Stopwatch.GetTimestamp();
        GameLoop.FrameUndrawn(seconds);
        m_frames.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, Place));
        AfterFrame(seconds);
    }

    /// <summary>As the program ends and begins. What was owned has to be stored, and then loaded again.</summary>
    public void Restart()
    {
        var had = Belongings.Now;
        App.RaiseQuitting();
        App.Reset();
        Start();
        Diary.Write("--- restarted");
        if (had != null && m_toBeLoaded != had)
            Findings.Note("lost in a restart", "", $"had    {had}\nstored {m_toBeLoaded}");
    }

    /// <summary>The second device begins as a copy of the first and then goes its own way; both share the player's saved game on the server.</summary>
    public void ChangeDevice()
    {
        Restart();
        App.Reset();
        if (m_devices.Count == 1)
            m_devices.Add(PlayerHome.CopyOf(m_device));
        m_device = m_devices.Find(device => device != m_device)!;
        Start();
        Diary.Write("--- on the other device");
    }

    public void FindStuck(string detail) => Findings.Add("stuck", Place, detail);

    public void Dispose() => m_devices.ForEach(device => device.Dispose());

    /// <summary>Developers may wish for what can't be, and some of their buttons answer with an error whatever happens.</summary>
    private bool IsExpected(string error) =>
        m_isForDevelopers && !error.Contains(nameof(Exception))
        || s_refusals.Any(error.Contains)
        || (IsServerAway || Seconds < m_serverWorksSince + SecondsOfRequest) && s_errorsOfServer.Any(error.Contains);

    private void Start()
    {
        Time.Device = Clock;
        App.IsDevelopmentBuild = m_isForDevelopers;
        Engine.Desktop.Opener = _ => true;
        Engine.Desktop.Notify = (_, _) => true;
        Engine.Desktop.IsOnline = true;
        OutsideWorld.Options = m_options;
        Server = m_device.StartGame(m_devices[0]);
        m_toBeLoaded = Belongings.Stored;
        Money?.Begin(hasOneDevice: m_devices.Count == 1);
    }

    /// <summary>At once: later steps of the start rightly end seasons, make up for purchases and take the cloud's copy.</summary>
    private void CheckWhatWasLoaded()
    {
        if (m_toBeLoaded == null || Belongings.Now is not { } loaded)
            return;
        if (loaded != m_toBeLoaded)
            Findings.Note("lost in loading", "", $"stored {m_toBeLoaded}\nloaded {loaded}");
        m_toBeLoaded = null;
    }

    /// <summary>One press too many has opened the second.</summary>
    private void FindTwinPopups()
    {
        var open = Scenes.FindComponents<SimplePopup>().Where(popup => popup.popupCanvasGroup?.Interactable != false)
            .Select(popup => popup.GetType()).Where(type => !s_stacked.Contains(type));
        foreach (var twins in open.GroupBy(type => type).Where(alike => alike.Count() > 1))
            Findings.Add("open twice", twins.Key.Name);
    }

    private void AfterFrame(float seconds)
    {
        Clock.Pass(seconds);
        Seconds += seconds;
        if (IsServerAway)
            m_serverWorksSince = Seconds;
        if (Frames++ % FramesBetweenPictures == 0)
        {
            m_screen.Rehearse();
            if (!m_isForDevelopers)
                FindTwinPopups();
        }
        CheckWhatWasLoaded();
        if (m_isForDevelopers)
            Fortune.TakeRiches();
        Screens.Add(Place);
        Money?.Check(Seconds);
        if (App.WantsToQuit)
            Restart();
    }
}
