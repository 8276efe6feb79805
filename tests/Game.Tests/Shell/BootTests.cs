/*
 * Starts the whole game from BootScene against a server inside the test process, and checks that
 * the player reaches the menu whatever fails on the way. Boot is the common path: it loads the
 * scene, runs frames, accepts the terms and enters a name until the menu is current. Tests prepare
 * Preferences, m_server.Trouble or the store before it and look at managers, preferences and the
 * log after it. Later tests drive the loading controller alone with small routines, to pin how a
 * step that fails or hangs is treated.
 */
using System.Collections;
using Mirelo.Content;
using Mirelo.Server;
using QModules;
using QModules.Outside;

namespace Mirelo.Tests;

public class BootTests : GameTest
{
    private const string MainMenu = "StageSelectScene";

    /// <summary>
    /// Kept so that a test can change how the server behaves, even between two boots or while one
    /// is under way.
    /// </summary>
    private readonly GameServer m_server;

    public BootTests() => m_server = new GameServer(ServerAddress.Inside);

    [Fact]
    public void ANewDeviceWithoutNetworkReachesTheMenu()
    {
        // A key without a saved PlayerPrefsVersion counts as left from an early release, and the
        // start clears it. Tests that prepare preferences and want them kept have to set the
        // version too.
        Preferences.SetString("left over", "from a test version");
        Boot();

        Assert.Contains((LogLevel.Info, "Clearing data from first soft launch."), Logged);
        Assert.False(Preferences.HasKey("left over"));
        Assert.Empty(Errors);
        Assert.Equal("ANN", MetagameInfo.Instance.PlayerProgress.GetPlayerNickname());
        Assert.True(LoadingController.Instance.FirstLoadingDone);
        Assert.Equal(1, Preferences.GetInt("localization_first_launch_completed"));
        Assert.Equal(1, Preferences.GetInt("notification_registration_passed"));
        foreach (var key in new[] { "SettingsData", "PlayerPrefsVersion", "PlayerProgressData" })
            Assert.True(Preferences.HasKey(key), key);
        string[] steps = ["Local settings", "Login", "Configuration", "Clock", "Map", "Player progress", "Shop", "Analytics", "Artefacts", "Cloud save", "Application", "Offers"];
        // Log lines that are not steps become "" and are filtered out. The rest must equal the
        // list exactly, so a step that is left out, logged twice or moved fails the test.
        Assert.Equal(steps, Logged.Select(line => StepOf(line.Text)).Where(steps.Contains));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyADevelopmentBuildStartsWithTheDevelopersMenu(bool isDevelopment)
    {
        // The flag is static and outlives the test, so the old value is put back even if an
        // assertion fails.
        var before = App.IsDevelopmentBuild;
        App.IsDevelopmentBuild = isDevelopment;
        try
        {
            Boot();
            // The second start would add another menu if the first one were not recognised, and
            // the count of 1 would fail.
            Boot();
            Assert.Equal(isDevelopment ? 1 : 0, Scenes.FindComponents<DebugMenuController>(includeInactive: true).Count);
            Assert.Empty(Errors);
        }
        finally
        {
            App.IsDevelopmentBuild = before;
        }
    }

    [Fact]
    public void ANewPlayerCostsTheServerEightCalls()
    {
        Boot();

        Assert.True(OnlineController.Instance.IsLoggedIn());
        Assert.True(ProtectedTime.Instance.IsProtected);
        Assert.Equal("US", Preferences.GetString("PLAYER_COUNTRY"));
        Assert.Equal(8, Preferences.GetInt("CHILLI_MODULE_TOTAL_API_CALLS")); // configuration 3, catalog 3, saved game 2
    }

    /// <summary>Each call to the server, away, refused, answered with nonsense or late.</summary>
    public static IEnumerable<object[]> Troubles =>
        from call in new[] { "", "LogIn", "GAME_CONFIG", "CATALOG", "SAVEGAME", "STORE_PROFILE", "/packages/config", "/packages/catalog", "/time", "/feeder/geo", "/configuration-feeder" }
        from kind in new[] { "offline", "error", "login page", "odd", "late" }
        select new object[] { call, kind };

    /// <summary>
    /// Eleven calls and five kinds of trouble make 55 starts.
    /// </summary>
    [Theory]
    [MemberData(nameof(Troubles))]
    public void NoServiceKeepsThePlayerOut(string call, string kind)
    {
        // The "odd" body is valid JSON with wrong contents: a number and an empty object in place
        // of the configuration and catalog, and a saved game that breaks off after one brace.
        // "late" is the remaining case, with 50 ms.
        m_server.Trouble = kind switch
        {
            "offline" => new ServerTrouble { At = call, IsOffline = true },
            "error" => new ServerTrouble { At = call, Status = System.Net.HttpStatusCode.InternalServerError },
            "login page" => new ServerTrouble { At = call, Body = "<html>Sign in to the hotel's network</html>" },
            "odd" => new ServerTrouble { At = call, Body = """{"Output":{"apiCalls":1,"gameConfig":7,"catalog":{},"savegame":{"apiCalls":1,"data":"{"}},"last":"x"}""" },
            _ => new ServerTrouble { At = call, Delay = TimeSpan.FromMilliseconds(50) },
        };
        Boot();
        // Reaching the menu with a name is all that is asked. Errors may be logged here, so they
        // are not checked.
        Assert.Equal("ANN", MetagameInfo.Instance.PlayerProgress.GetPlayerNickname());
    }

    /// <summary>Its silence is waited for once, not by each that has asked.</summary>
    [Fact]
    public void AServerThatNeverAnswersDelaysTheMenuByFewSeconds()
    {
        m_server.Trouble = new ServerTrouble { Delay = TimeSpan.FromMinutes(5) };
        Boot();
        // The upper limit of 8 seconds leaves no room for one timeout after another, and the lower
        // one shows that the server is given a chance at all.
        Assert.InRange(Time.UnscaledNow, 3, 8);
        Assert.False(OnlineController.Instance.IsLoggedIn());
    }

    /// <summary>Somebody who paid in an earlier run gets it when the store has opened at last.</summary>
    [Fact]
    public void AStoreThatIsSlowDelaysTheMenuByFewSecondsAndSellsAfterIt()
    {
        // Without the version the pending purchase would be cleared as left over data before the
        // shop could read it.
        Preferences.SetString(PreferenceKeys.PreferenceVersion, AppConfig.CurrentSaveVersion);
        Preferences.SetString("shop_core_pending_purchases", """{"list":[{"m_gameItemId":"gems_2","m_storeItemId":"gubs.gems2"}]}""");
        // The store has to know of the payment as well: the pending entry says what the player is
        // owed, and this record that it was charged.
        StoreRecords.Load().Charge("gubs.gems2", ProductType.Consumable);
        OutsideWorld.Options = [OutsideOption.StoreSlow];
        Boot();
        Assert.InRange(Time.UnscaledNow, 3, 6);
        // The menu is there before the store. The five seconds below let it open, and the purchase
        // pays out its 500 Hard then.
        Assert.False(ShopManager.Instance.isInitialized);

        Run(5);
        Assert.True(ShopManager.Instance.isInitialized);
        Assert.Equal(500, MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard));
        Assert.True(OffersManager.Instance.IsProductListAvailable());
    }

    [Theory]
    [InlineData("")]
    [InlineData("LogIn")]
    public void AServerThatIsTooSlowForTheStartIsUsedAfterIt(string at)
    {
        m_server.Trouble = new ServerTrouble { At = at, Delay = TimeSpan.FromSeconds(4) };
        // The answers stay slow until the log shows the login step, then the trouble is lifted so
        // that what is asked later comes quickly. The handler is taken off again after the start,
        // as Log outlives the test.
        Log.Written += HurryAfterTheLogin;
        Boot();
        Log.Written -= HurryAfterTheLogin;

        // The server's delay passes in real time and not in frames, so the wait is measured by the
        // clock, up to 60 seconds. Frames go on meanwhile, because the game takes up the answers
        // only while it runs.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Frame();
            return OnlineController.Instance.GetConfigState() == OnlineController.ConfigState.RETRIEVED && ShopManager.Instance.isInitialized
                && Preferences.HasKey("ChilliModule_GameConfiguration_Content");
        }, TimeSpan.FromSeconds(60)));

        void HurryAfterTheLogin(LogLevel level, string text)
        {
            if (text.StartsWith("[loading] Login", StringComparison.Ordinal))
                m_server.Trouble = null;
        }
    }

    [Fact]
    public void DamagedStoresAndConfigurationsDonTKeepThePlayerOut()
    {
        // With a version present the stores are read and not cleared, which is what brings the
        // damaged texts below to their readers. Each of them is broken JSON.
        Preferences.SetString("PlayerPrefsVersion", "2.9.1");
        Preferences.SetString("PlayerProgressData", """{"winstreak":"no""");
        Preferences.SetString("SettingsData", "]");
        Preferences.SetString("ChilliModule_GameConfiguration_Content", """{"gubs":[{]}""");
        Preferences.SetString("ChilliModule_GameConfiguration_Checksum", "abc");
        Boot();

        // More than one gub means that a usable configuration was found in place of the broken
        // one. The stored text and checksum must be replaced as well, or the next start would meet
        // the same damage.
        Assert.True(Settings.data.gubs.Length > 1);
        Assert.NotEqual("""{"gubs":[{]}""", Preferences.GetString("ChilliModule_GameConfiguration_Content"));
        Assert.NotEqual("abc", Preferences.GetString("ChilliModule_GameConfiguration_Checksum"));
        Assert.True(SettingsDataManager.Instance.IsMusicOn());
    }

    [Fact]
    public void ADocumentWithoutItsVersionIsKeptAndThePlayerTold()
    {
        // Progress without a version is not wiped like the stray key of a new device. It moves to
        // a key of its own, and a popup tells the player about the new start.
        Preferences.SetString("PlayerProgressData", """{"playerNickname":"ANN"}""");
        Boot();
        Assert.Contains("ANN", Preferences.GetString("PlayerProgressData_PutAside1"));
        Run(0.1f);
        Assert.Contains(Scenes.FindComponents<SimpleTextPopup>(), popup => popup.m_title.Text == "A new start");
    }

    [Fact]
    public void TheGameStartsAgainFromInsideItself()
    {
        Boot();
        var progress = MetagameInfo.Instance.PlayerProgress;
        progress.SetPlayerNickname("bob");
        Boot();

        // The second start must go on with the same progress object. A new one would leave whoever
        // holds the old reference writing to data that is no longer used.
        Assert.Same(progress, MetagameInfo.Instance.PlayerProgress);
        Assert.Equal("BOB", progress.GetPlayerNickname());
        Assert.Single(Scenes.FindComponents<AppController>());
        Assert.Single(Scenes.FindComponents<BackButtonListener>());
        Assert.Empty(Errors);
    }

    [Fact]
    public void AConfigurationThatCameTooLateCountsInFullAfterARestart()
    {
        // Both prices are set to 777 on the server only. The first start can't fetch them and uses
        // others; the second one must replace what the first has already loaded, for gubs and
        // artefacts alike.
        var config = GameConfigSource.Build();
        config.GetGubsLevels("Origin2")!.upgradeCost = 777;
        Array.Find(config.artefactProgression, row => row.id == ArtefactEffectIds.METABOLISM + "2")!.upgradePriceMagicCurrency = 777;
        m_server.Configuration = GameConfigFile.Write(config);
        m_server.Trouble = new ServerTrouble { At = "GAME_CONFIG", IsOffline = true };
        Boot();
        Assert.NotEqual((777, 777), Prices());

        m_server.Trouble = null;
        Boot();
        Assert.Equal((777, 777), Prices());

        // The row "Origin2" is the price asked for from level 0, while the row ending in "2" of
        // the artefact is asked for with level 1.
        static (int Gub, int Artefact) Prices() => (
            MetagameInfo.Instance.GubsData.GetNextLevelUpgradePrice(GubRaceID.Origin, 0).gold,
            ArtefactManager.Instance.GetUpgradeCost(ArtefactEffectIds.METABOLISM, 1).magicCurrency);
    }

    /// <summary>As after the cloud's copy was taken.</summary>
    [Fact]
    public void AnotherDocumentBringsItsOwnCountdowns()
    {
        const int pause = 600;
        Boot();
        // The document is turned into text before the timestamp is set and again after it, which
        // gives two independent states from one live object.
        var ready = MireloJson.SerializeObject(MetagameInfo.Instance.PlayerProgress.GetFullData());
        MetagameInfo.Instance.PlayerProgress.SetFreeChestTimestamp(new DateTimeOffset(Time.DeviceUtc).ToUnixTimeSeconds() + pause);
        var waiting = MireloJson.SerializeObject(MetagameInfo.Instance.PlayerProgress.GetFullData());
        // The waiting document comes first, so that the second round has a running countdown to
        // get rid of. If the old timer survived, the ready document would show nearly 600 seconds
        // instead of 0.
        foreach (var (document, seconds) in new[] { (waiting, pause), (ready, 0) })
        {
            Assert.True(MetagameInfo.ReloadPlayerProgress(MireloJson.DeserializeObject<PlayerProgressData>(document), AppConfig.CurrentSaveVersion));
            Boot();
            // Ten seconds are allowed for the time the start itself takes.
            Assert.InRange(TimersManager.Instance.SecondsLeft(TimerId.FreeChest), seconds - 10, seconds);
            Assert.Equal(seconds == 0, GachaManager.IsFreeBoxReady());
        }
    }

    [Fact]
    public void FromTheMenuAMatchBeginsAndLeadsBack()
    {
        Boot();
        var player = new ScriptedPlayer();
        player.Run(0.5f);
        player.Tap("OK"); // the greeting
        player.Run(0.5f);
        player.Tap("Play");
        player.WaitFor(() => GameManager.Instance is { GameHasStarted: true }, atMost: 30, "the match");
        Assert.Equal(GubRaceID.Origin, GameManager.Instance!.HumanPlayer!.GubRaceID);
        GameManager.Instance.KillEnemies();
        // The button exists before it can be used, so the wait is for Interactable and not just
        // for the popup.
        player.WaitFor(() => Scenes.FindComponent<EndGamePopup>()?.m_okButton is { Interactable: true }, what: "the end of the match");
        player.Run(0.1f);
        player.Tap(Scenes.FindComponent<EndGamePopup>()!.m_okButton!.Object);
        player.WaitFor(() => ScriptedPlayer.Sees("Claim"), what: "the result");
        player.Run(1);
        player.Tap("Claim");
        player.WaitFor(() => Scenes.Current.Name == MainMenu, atMost: 30, "the way back");
        player.Run(0.5f);
        Assert.Null(Scenes.FindComponent<SimplePopup>());
        // The lists of cells just won and just unlocked are checked as empty below, so the map
        // must first have finished showing them.
        player.WaitFor(() => !Scenes.FindComponent<HexMap>()!.IsAnimating, what: "the map to show what has opened");
        var map = MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData();
        Assert.Equal(1, map.cells.Count(cell => cell.battlesWon == 1));
        Assert.Empty(map.cellsJustWon);
        Assert.Empty(map.cellsJustUnlocked);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ABrokenInstallationSaysSoAndEnds()
    {
        const string path = "Settings/Worlds/WorldsDatabase";
        // The working database is fetched before the path is made to throw, since it has to be
        // registered again at the end. Resources is shared with the tests that follow.
        var worlds = Resources.Require<WorldsDatabase>(path);
        Resources.Register(path, () => throw new IOException("unreadable"));
        try
        {
            // Boot can't be used here, as it insists on reaching the menu, and this start has to
            // end with a message and a wish to quit.
            Scenes.Load("BootScene");
            var player = new ScriptedPlayer();
            player.WaitFor(() => ScriptedPlayer.Sees("Accept"), atMost: 30, "the terms");
            player.Run(0.5f);
            player.Tap("Accept");
            player.WaitFor(() => ScriptedPlayer.Sees("OK"), atMost: 30, "the message");
            player.Run(0.5f);
            player.Tap("OK");
            player.WaitFor(() => App.WantsToQuit, what: "the end");
        }
        finally
        {
            Resources.Register(path, () => worlds);
        }
    }

    [Fact]
    public void AStepMayFailOrHangButTheRestGoesOn()
    {
        var done = new List<string>();
        // Each step has a limit of one second, so three seconds are enough for the hanging one to
        // be given up and "after" to be reached.
        LoadingController.Instance.SetLoadRoutine(Load());
        LoadingController.Instance.Load();
        Run(3);

        Assert.Equal(["before", "after"], done);
        Assert.Contains(Logged, line => line.Level == LogLevel.Warning && line.Text.Contains("Hangs was given up"));
        // The step that throws is logged as the only error, while the one that hangs gives just a
        // warning. Neither ends the routine around them.
        Assert.Contains("no server", Errors.Single());

        IEnumerator Load()
        {
            var loading = LoadingController.Instance;
            done.Add("before");
            yield return loading.RunStep("Fails", Fail(), 1);
            yield return loading.RunStep("Hangs", Hang(), 1);
            done.Add("after");
        }

        static IEnumerator Fail()
        {
            // Yielding a failed task makes the exception surface in the runner and not in this
            // method, as a server call would.
            yield return Task.FromException(new IOException("no server"));
        }

        static IEnumerator Hang()
        {
            yield return Wait.Until(() => false);
        }
    }

    [Fact]
    public void MarksCountAlsoThoseThatAreNotShown()
    {
        LoadingController.Instance.SetLoadRoutine(Load());
        LoadingController.Instance.Load();
        Run(0.2f);
        Assert.NotNull(Scenes.FindObject("second_Loading_1"));
        Assert.Null(Scenes.FindObject("first_Loading_0"));

        static IEnumerator Load()
        {
            // "first" is added while the display is still off. It gets no object but uses up
            // number 0, so "second" is named with 1.
            LoadingController.Instance.AddVisualDebug("first");
            Scenes.FindComponent<LoadingScreenTransition>()!.m_useVisualDebug = true;
            Scenes.FindComponent<LoadingScreenTransition>()!.m_visualDebugContainer.SetActive(true);
            LoadingController.Instance.AddVisualDebug("second");
            yield return null;
        }
    }

    private static void Boot()
    {
        Scenes.Load("BootScene");
        // One frame passes before the loop looks at the scene. When the game is started again from
        // the menu, the old scene could otherwise still be current and end the loop at once.
        Frame();
        // 2000 frames are the limit, so a start that gets stuck fails at the assertion below and
        // doesn't run forever.
        for (var i = 0; i < 2000 && Scenes.Current.Name != MainMenu; i++)
        {
            Frame();
            // The popups are looked for in each frame, because they appear at some point of the
            // start or, for a known player, not at all.
            Scenes.FindComponent<UserConsentPopup>()?.OnAcceptPress();
            if (Scenes.FindComponent<UserNamePopup>() is { } popup)
                AnswerWithName(popup);
        }
        Assert.Equal(MainMenu, Scenes.Current.Name);
    }

    private static void AnswerWithName(UserNamePopup popup)
    {
        Run(0.5f);
        // The first click comes before anything is typed and must leave the popup open, or the
        // name entered next would have nowhere to go. "ann" is later found as "ANN".
        popup.m_okButton!.Click();
        popup.m_inputField.Text = "ann";
        popup.m_okButton.Click();
        Run(0.5f);
    }

    /// <summary>
    /// The prefix is 10 characters long, so "[loading] Clock: done" gives "Clock". Without a colon
    /// the whole rest is the step.
    /// </summary>
    private static string StepOf(string line) => line.StartsWith("[loading] ") ? line[10..].Split(':')[0] : "";
}
