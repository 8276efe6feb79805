/*
 * Exercises how the game settles on a configuration: the copy kept in Preferences, a document from
 * the backend, or the built-in one whose variant is "default". A test usually puts a text in place
 * with Cache, may set up a Backend that answers every network request, runs Settings through
 * Initialize, and then reads Settings.variant to see which document won. Documents come from the
 * real source with one thing changed, so a refusal can be put down to that change. Preferences,
 * the Http handler and the log are shared state, so the copy and the backend have to be in place
 * before Initialize is called.
 */
using System.Net;
using Mirelo.Content;
using QModules.ChilliConnect;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

/// <summary>The ways a configuration comes into the game, with a stand-in for the backend and for the network.</summary>
public class ConfigLoadingTests : GameTest
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so a loader lives for one test only.
    /// Within a test it is shared by all calls of Initialize(bool), which matters where a second
    /// call is expected to ask nothing again.
    /// </summary>
    private readonly ChilliDataLoader m_loader = new();

    /// <summary>
    /// Builds a complete, valid configuration, names it by its variant and only then applies the
    /// change, so a change may also overwrite the variant. Since the source is built anew on each
    /// call, changes to rows don't leak from one document into the next.
    /// </summary>
    private static string Document(string variant, Action<ConfigData>? change = null)
    {
        var config = GameConfigSource.Build();
        config.variant = variant;
        change?.Invoke(config);
        return GameConfigFile.Write(config);
    }

    /// <summary>
    /// Writes the two keys as a pair, as a loader would find them after an earlier download. The
    /// checksum is fixed at "A": a Backend with "A" therefore claims that nothing has changed, and
    /// one with any other checksum offers something new.
    /// </summary>
    private static void Cache(string text)
    {
        Preferences.SetString(GameConfigurationGetter.CHECKSUM_KEY, "A");
        Preferences.SetString(GameConfigurationGetter.CONTENT_KEY, text);
    }

    private bool Initialize(bool loggedIn = false) => Initialize(m_loader, loggedIn);

    /// <summary>
    /// Finish waits for the task and hands back its result, so the tests can stay synchronous. This
    /// form takes a loader of its own for tests that play several starts of the program.
    /// </summary>
    private static bool Initialize(ChilliDataLoader loader, bool loggedIn) => Finish(Settings.Instance.Initialize(loader, loggedIn));

    [Fact]
    public void WithoutALoginTheCopyOnTheDeviceServes()
    {
        Cache(Document("cached"));

        Assert.True(Initialize());
        Assert.Equal("cached", Settings.variant);
        // The variant is also handed to the tracker, which has to name the document really in
        // force.
        Assert.Equal("cached", m_loader.tracker.userData.config);
    }

    [Fact]
    public void WithoutALoginAndACopyTheBuiltInOneServes()
    {
        Assert.True(Initialize());
        Assert.Equal("default", Settings.variant);
    }

    /// <summary>
    /// Pairs a text with a part of the warning it must cause. The first three fail at reading; the
    /// others can be read but break one rule each, and the words before a colon name the row at
    /// fault. Limits are tried from outside: defaultEnemiesAmount may be 1 or 2, so 0 and 3 are
    /// both refused. Some reasons carry the computed value: the 150 coins of "coins_150" times -1
    /// are reported as -150. A new rule in the check needs a row here, with a change that breaks no
    /// earlier rule.
    /// </summary>
    public static TheoryData<string, string> UselessCopies => new()
    {
        { "{\"gubs\":[", "can't be read" },
        { "null", "can't be read" },
        { "{\"gubs\":[null]}", "can't be read" },
        { Document("bad", c => c.hexMapCells = []), "config not validated as hex map data is missing" },
        { Document("bad", c => { c.gubs = []; c.leaderboard = []; }), "config not validated as gubs data's missing" },
        { Document("bad", c => c.general = []), "general lacks its row" },
        { Document("bad", c => c.General.maximumHealthPoints = 0), "maximumHealthPoints has to be above 0" },
        { Document("bad", c => c.gubs[3].maxLevel = -5), "every Gub needs a level" },
        { Document("bad", c => c.General.maxMana = 1_000_000), "maxMana is above 100" },
        { Document("bad", c => c.General.defaultEnemiesAmount = 0), "defaultEnemiesAmount has to be from 1 to 2" },
        { Document("bad", c => c.General.defaultEnemiesAmount = 3), "defaultEnemiesAmount has to be from 1 to 2" },
        { Document("bad", c => c.DailyMissionsSettingsData.cycleDuration = 0), "cycleDuration has to be above 0" },
        { Document("bad", c => c.Energy.matchEnergyCost = 100), "matchEnergyCost is above maxEnergy" },
        { Document("bad", c => c.gubs[0].id = "Dragon"), "'Dragon' is no GubRaceID" },
        { Document("bad", c => c.hexMapIslands = []), "the map has no battle to start with" },
        { Document("bad", c => c.gachaPoolItems.First(item => item.itemType == "SpecificGub").gubRace = "Dragon"), "'Dragon' is no GubRaceID" },
        { Document("bad", c => c.gachas = []), "there are no chests" },
        { Document("bad", c => c.gubPassRewards = []), "the season pass has no rewards" },
        { Document("bad", c => c.DailyMissionsSettingsData.missionsByWorlds = "{\"1\":4,}"), "missionsByWorlds can't be read" },
        { Document("bad", c => c.GetGubsLevels("Origin1")!.upgradeIds = []), "Origin: new players would have nothing to cast" },
        { Document("bad", c => c.General.maxMana = 1), "Origin: new players would have nothing to cast" },
        // What these would take from the players, or make impossible for them, would not come back with a better document.
        { Document("bad", c => c.gubs[0].maxLevel = 1), "Origin: it has more levels than 1" },
        { Document("bad", c => c.gubs[0].masteryLevels = []), "Origin: its mastery levels have to rise" },
        { Document("bad", c => c.GetGubsLevels("Origin5")!.id = "Origin 5"), "Origin: there is no level 5" },
        { Document("bad", c => c.GetGubsLevels("Origin5")!.maxMasteryLevel = 0), "Origin5: there is no mastery level 0" },
        { Document("bad", c => c.gubs[1].updateRatingGrowth *= 10), "Blob: no opponent can match it" },
        { Document("bad", c => c.MatchMaking.startingPlayerSkill *= 10), "Origin: no opponent can match it" },
        { Document("bad", c => c.artefacts = []), "artefactProgression: there is no 'Lightning'" },
        { Document("bad", c => c.artefactProgression = []), "Lightning: it has no levels" },
        { Document("bad", c => c.GetRewards("coins_150")!.currency[0].amount *= -1), "coins_150: -150 is neither a prize nor a price" },
        { Document("bad", c => c.DailyMissionsSettingsData.refreshPrice = -5), "missions: -5 is neither a prize nor a price" },
        { Document("bad", c => c.DailyMissionsSettingsData.battlePointRewardsSmall = -25), "missions: -25 is neither a prize nor a price" },
        { Document("bad", c => c.Ads.multiplyMissionRewardMultipliers[0].multiplier = -2), "ads: -2 is neither a prize nor a price" },
        { Document("bad", c => c.ArtefactSettings.initialMagicCurrency = -50), "artefactSettings: -50 is neither a prize nor a price" },
        { Document("bad", c => c.localLeaderboardsRewards[0].rewardCount = -30), "localLeaderboardsRewards: -30 is neither a prize nor a price" },
        { Document("bad", c => c.gachaItemSettings[0].conversionRate = -0.5f), "Currency_Soft: -0.5 is neither a prize nor a price" },
        { Document("bad", c => c.Leaderboard.coinConversion = -5), "leaderboard: -5 is neither a prize nor a price" },
        { Document("bad", c => c.Leaderboard.winstreakMultipliers[^1].recoveryCost = -20), "leaderboard: -20 is neither a prize nor a price" },
        { Document("bad", c => c.GubPass.lengthSeconds = new() { secondsValue = 28 }), "a season of the pass has to last a day" },
        { Document("bad", c => c.gachas[0].poolName = "coin"), "Free_coins: there is no pool 'coin'" },
        { Document("bad", c => c.gachaItemSettings = []), "Free: nothing comes out of it" },
        { Document("bad", c => Array.ForEach(c.gachas, row => (row.itemsMin, row.itemsMax) = (0, 0))), "Free: nothing comes out of it" },
        { Document("bad", c => c.GetRewards("gub_Blob")!.gubs = ["Undefined"]), "gub_Blob: there is no 'Undefined'" },
        { Document("bad", c => c.GetRewards("shards_Blob_8")!.gubShards[0].gubRace = (GubRaceID)99), "shards_Blob_8: there is no '99'" },
        { Document("bad", c => c.GetRewards("chest_Standard")!.gachas = ["Standart"]), "chest_Standard: there is no chest 'Standart'" },
        { Document("bad", c => c.localLeaderboardsRewards[0].rewardId = "gacha_champion"), "place_1: there is no chest 'champion'" },
        { Document("bad", c => c.localLeaderboardsRewards[^1].rewardId = "coin"), "place_15: there is no prize 'coin'" },
        { Document("bad", c => c.localLeaderboardsRewards[0].rewardId = "artefact_Levitat"), "place_1: there is no 'Levitat'" },
        { Document("bad", c => c.gubPassRewards[1].paidRewardId = "gems"), "rewards: there is no 'gems'" },
        { Document("bad", c => c.gubPassRewards = [.. c.gubPassRewards.Where(row => row.season != "season_2")]), "the season 'season_2' has no rewards" },
        { Document("bad", c => c.GubPass.sequence = []), "gubPass: there are no seasons" },
    };

    [Theory]
    [MemberData(nameof(UselessCopies))]
    public void AUselessCopyGivesWayToTheBuiltInOne(string text, string reason)
    {
        Cache(text);

        // Initialize still reports success, because a refused copy is no failure as long as the
        // built-in document can take over.
        Assert.True(Initialize());
        Assert.Equal("default", Settings.variant);
        // Single demands exactly one warning, so a refusal has to stop at one reason or gather
        // them in one line. Further warnings during loading would break every row of the theory.
        Assert.Contains(reason, Assert.Single(Logged, line => line.Level == LogLevel.Warning).Text);
    }

    /// <summary>Were the check itself to stumble over a gap, the game would never start again.</summary>
    [Fact]
    public void ADocumentWithoutAnyOfItsTablesKeepsNobodyOut()
    {
        // The tables are found by reflection, so a new array field in ConfigData is covered
        // without a change here.
        foreach (var table in typeof(ConfigData).GetFields().Where(field => field.FieldType.IsArray))
        {
            // SetValue accepts only an array of the field's own element type, hence CreateInstance
            // instead of a plain empty object array. An empty table is used, not null.
            Cache(Document("gap", config => table.SetValue(config, Array.CreateInstance(table.FieldType.GetElementType()!, 0))));
            // Only success is asserted, not the variant, as some tables may be empty in a document
            // that is taken, such as notification. The table's name is the message, since one
            // failure ends the loop.
            Assert.True(Initialize(), table.Name);
        }
    }

    [Fact]
    public void ADocumentThatOnlyPlaysOddlyIsTaken()
    {
        // Gathers values that look wrong but are no ground for refusal, to keep the check from
        // growing too strict. With the hexagonal map switched off, for example, empty
        // hexMapIslands are fine, while the same gap is refused in UselessCopies, where the map
        // stays on.
        Cache(Document("odd", c =>
        {
            (c.General.manaGenerationTime, c.General.upgradeSizeStep, c.General.suddenDeathTimer) = (0, 0, new());
            // The smallest and largest zoom may be equal, which leaves a range of a single value.
            c.General.maxCameraZoom = c.General.minCameraZoom;
            // A missing table is not refused as such; it depends on which one it is.
            c.notification = [];
            // The extra row goes to the end, so the row the game uses keeps its place, and an id
            // that nothing asks for does no harm.
            c.general = [.. c.general, new General { id = "unused" }];
            (c.General.hexMapEnabled, c.hexMapIslands) = (false, []);
            // Levels may lie ready for later.
            c.gubsLevels = [.. c.gubsLevels, new GubsLevels { id = "Origin11", maxMasteryLevel = 10 }];
            // One row of a chest tells for all, and a kind may be left out of the chests.
            c.gachas[1].multiplier = 0;
            // Two kinds are removed but others stay, so chests still have something to give. With
            // all of them gone the document is refused with "nothing comes out of it".
            c.gachaItemSettings = [.. c.gachaItemSettings.Where(kind => kind.id is not ("Energy" or "Currency_Soft"))];
        }));
        Initialize();

        // Had any of the oddities been refused, the variant would be "default" here.
        Assert.Equal("odd", Settings.variant);
    }

    [Fact]
    public void AnAnswerThatComesTooLateChangesNothingAnyMore()
    {
        Cache(Document("cached"));
        // Holds back the backend's reply to RunScript until SetResult is called, which makes the
        // late answer happen at a known moment without any waiting for time to pass.
        var answer = new TaskCompletionSource();
        new Backend(Document("new"), "B") { Delay = answer.Task };
        var loading = Settings.Instance.Initialize(m_loader, chilliLoggedIn: true);
        Assert.False(loading.IsCompleted);

        // Settles on the cached document while the request is still open. This has to come before
        // SetResult, or the answer would not be late and "new" could rightly win.
        Settings.UseWhatIsHere(m_loader);
        Assert.Equal("cached", Settings.variant);
        answer.SetResult();
        // The abandoned loading still ends with true; it just may not replace what is in force,
        // neither in Settings nor in the tracker.
        Assert.True(Finish(loading));
        Assert.Equal(("cached", "cached"), (Settings.variant, m_loader.tracker.userData.config));
    }

    /// <summary>
    /// Both keys have to go. Were the checksum "A" left behind, a backend still offering "A" would
    /// be taken to have nothing new, and the download that could replace the broken copy would be
    /// spared.
    /// </summary>
    [Fact]
    public void ACopyThatCannotBeReadIsForgotten()
    {
        Cache("{\"gubs\":[");
        Initialize();

        Assert.False(Preferences.HasKey(GameConfigurationGetter.CHECKSUM_KEY));
        Assert.False(Preferences.HasKey(GameConfigurationGetter.CONTENT_KEY));
    }

    [Fact]
    public void ARefusedDocumentLeavesTheEarlierOneInForce()
    {
        Cache(Document("first"));
        Initialize();
        // Set up only after the first Initialize, so "first" is already in force when the refused
        // document arrives under the new checksum "B". The fallback must then be "first" and not
        // the built-in one.
        new Backend(Document("second", c => c.gachaPoolItems = []), "B");

        Assert.True(Initialize(loggedIn: true));
        Assert.Equal("first", Settings.variant);
    }

    /// <summary>Each day is a start of the program; without a text the server hands out nothing.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheLastGoodDocumentStaysInForceUntilAnotherGoodOneComes(bool isReadable)
    {
        // Makes a faulty document of either sort: one that can be read but is refused for a season
        // of no length, or one cut off in the middle of its variant, which is no valid JSON.
        string Bad(string variant) => isReadable ? Document(variant, c => c.GubPass.lengthSeconds = new()) : $"{{\"variant\":\"{variant}";
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            // Each row is one day: the text served, whether the player is online, and the variant
            // expected. A null text with isOnline stands for a server whose download fails, and an
            // empty one for a download without content. "slip" comes twice in a row, so a refused
            // document is also tried on the start after its first refusal.
            foreach (var (served, isOnline, expected) in new (string?, bool, string)[]
            {
                (Document("first"), true, "first"), (Bad("slip"), true, "first"), (Bad("slip"), true, "first"), (null, false, "first"), (null, true, "first"),
                (Bad("hasty"), true, "first"), ("", true, "first"), (Document("mended"), true, "mended"), (Bad("again"), true, "mended"), (null, false, "mended"),
            })
            {
                // Reset and the reopened file imitate a new start: what lives in memory is gone,
                // and only what was written to Preferences.json carries over to the next row.
                App.Reset();
                Preferences.Open(Path.Combine(folder, "Preferences.json"));
                // The hash code serves as checksum. It is stable within one run of the program, so
                // the same text has the same checksum on both days and different texts practically
                // always differ; a null text gives an empty checksum.
                if (isOnline)
                    _ = new Backend(served ?? "", $"{served?.GetHashCode()}") { Status = served == null ? HttpStatusCode.BadGateway : HttpStatusCode.OK };
                Assert.True(Initialize(new ChilliDataLoader(), isOnline));
                Assert.Equal(expected, Settings.variant);
            }
        }
        finally
        {
            // Leaves the state tied to the temporary folder before deleting it, also when an
            // assertion has failed.
            App.Reset();
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void TheSameChecksumSparesTheDownload()
    {
        Cache(Document("cached"));
        // "A" is the checksum that Cache stores, so only the question is asked and the differing
        // text "new" is never fetched.
        var backend = new Backend(Document("new"), "A");

        Initialize(loggedIn: true);

        Assert.Equal("cached", Settings.variant);
        Assert.Equal(0, backend.Downloads);
    }

    [Fact]
    public void AnotherChecksumBringsANewCopyWhichIsKept()
    {
        Cache(Document("cached"));
        var backend = new Backend(Document("new"), "B");

        Initialize(loggedIn: true);
        // The second call uses the same loader and must cause neither a question nor a download,
        // which is why both counters stay at 1.
        Initialize(loggedIn: true);

        Assert.Equal("new", Settings.variant);
        Assert.Equal((1, 1), (backend.Questions, backend.Downloads));
        Assert.Equal("B", Preferences.GetString(GameConfigurationGetter.CHECKSUM_KEY));
        Assert.Equal(Document("new"), Preferences.GetString(GameConfigurationGetter.CONTENT_KEY));
        Assert.Equal(3, Preferences.GetInt("CHILLI_MODULE_TOTAL_API_CALLS")); // two for the question, one for the download
    }

    /// <summary>
    /// The download fails in two ways: with an error status, or with a sound archive whose only
    /// entry has another name than "content".
    /// </summary>
    [Theory]
    [InlineData(HttpStatusCode.InternalServerError, "content")]
    [InlineData(HttpStatusCode.OK, "something")]
    public void AFailedDownloadGoesOnWithTheCopy(HttpStatusCode status, string fileName)
    {
        Cache(Document("cached"));
        new Backend(Document("new"), "C") { Status = status, FileName = fileName };

        Initialize(loggedIn: true);

        Assert.Equal("cached", Settings.variant);
        // The new checksum "C" must not be stored without its document, or the next start would
        // believe the old copy to be up to date.
        Assert.Equal("A", Preferences.GetString(GameConfigurationGetter.CHECKSUM_KEY));
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void AnErrorOfTheBackendTakesTheBuiltInOneWhereThereIsNoCopy()
    {
        // The initializer runs after the constructor, so this Answer replaces the one built from
        // the checksum "C". It has no address to download from, only an error.
        new Backend(Document("new"), "C") { Answer = """{"gameConfig":{"apiCalls":1,"error":"NO","errorText":"not today"}}""" };

        Initialize(loggedIn: true);

        Assert.Equal("default", Settings.variant);
        Assert.EndsWith("GAME_CONFIG Error: NO | not today", Assert.Single(Errors));
    }

    [Fact]
    public void WrongNamesOfFilesAreTold()
    {
        m_loader.m_fileSettings.m_outputFolder.Path = "Resources";
        // Shows that the settings are valid at first, so the later refusal comes from the equal
        // names alone.
        Assert.True(m_loader.IsValid(out _));

        m_loader.m_fileSettings.m_variantName = m_loader.m_fileSettings.m_configName;
        m_loader.m_fileSettings.IsValid(out var errors);
        Assert.Equal(["Variant Name cannot be the same as Config Name"], errors);
        Assert.False(m_loader.IsValid(out _));
    }

    /// <summary>
    /// Plays both the backend's API and the server that holds the document, telling them apart by
    /// the path of the request. Status and FileName shape only the download; Delay holds back only
    /// the script's reply.
    /// </summary>
    private sealed class Backend : HttpMessageHandler
    {
        private readonly string m_text;

        public Backend(string text, string checksum)
        {
            m_text = text;
            Answer = $$$"""{"gameConfig":{"apiCalls":2,"gameConfigUrl":"https://example.com/config.zip","gameConfigChecksum":"{{{checksum}}}"}}""";
            Http.Use(this);
            // Logs in at once, which sends a request through this very handler, so Http.Use has to
            // come first. The init properties are set only after the constructor, but the login
            // reply needs none of them.
            Assert.True(Finish(ChilliConnectModule.LoginAsync()));
        }

        public string Answer { get; init; }
        public HttpStatusCode Status { get; init; } = HttpStatusCode.OK;
        public string FileName { get; init; } = "content";
        /// <summary>
        /// Already completed by default, so the reply comes at once unless a test sets a task of
        /// its own.
        /// </summary>
        public Task Delay { get; init; } = Task.CompletedTask;
        public int Questions { get; private set; }
        public int Downloads { get; private set; }

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
        {
            switch (request.RequestUri!.AbsolutePath)
            {
                case "/api/LogInUsingMobileDeviceId":
                    return Reply("""{"ChilliConnectId":"me","CatalogVersion":"1"}""");
                case "/api/RunScript":
                    Questions++;
                    // Pins the exact JSON the game sends, including the order of its fields.
                    Assert.Contains("""{"dataToGet":["GAME_CONFIG"],"extraData":{"gameConfig":"MyGameConfig"}}""", await request.Content!.ReadAsStringAsync(stop));
                    await Delay;
                    // Answer loses its opening brace and is spliced into Output: {"gameConfig":{}}
                    // becomes {"Output":{"apiCalls":0,"gameConfig":{}}}. An Answer therefore has
                    // to be a JSON object with at least one field and no space before its brace.
                    return Reply($$"""{"Output":{"apiCalls":0,{{Answer[1..]}}}""");
                default:
                    // Any other path counts as a download, whatever its address. The count rises
                    // before the status is applied, so failed downloads are included.
                    Downloads++;
                    return new HttpResponseMessage(Status) { Content = new ByteArrayContent(Zip.WriteTexts([new(FileName, m_text)])) };
            }
        }

        private static HttpResponseMessage Reply(string json) => new(HttpStatusCode.OK) { Content = new StringContent(json) };
    }
}
