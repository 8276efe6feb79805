/*
 * Works the real debug menu by the titles of its widgets and checks the effect in the game's
 * managers. Open comes first: it loads a scene, creates m_menu over it and shows it, and Toggle
 * and Press depend on that field. Toggle opens a page or section and lets a moment pass, while
 * Press runs a button's action at once. App.IsDevelopmentBuild is shared by all tests, so the
 * constructor turns it on and Dispose restores it.
 */
namespace Mirelo.Tests;

/// <summary>The whole menu of a development build, over the game's own data.</summary>
public class DebugPagesTests : GameTest
{
    /// <summary>
    /// Read by a field initialiser, which runs before any constructor body, so it holds the value
    /// from before the test.
    /// </summary>
    private readonly bool m_wasDevelopmentBuild = App.IsDevelopmentBuild;
    private readonly ScriptedPlayer m_player = new();
    private DebugMenuController m_menu = null!;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static CurrencyManager Wallet => MetagameInfo.Instance.CurrencyManager;

    public DebugPagesTests()
    {
        App.IsDevelopmentBuild = true;
        Settings.LoadBuiltIn();
        GachaSettings.Initialize();
    }

    /// <summary>
    /// The base is taken down while the flag is still on, and only then is the flag restored.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        App.IsDevelopmentBuild = m_wasDevelopmentBuild;
    }

    [Fact]
    public void OnlyDevelopmentBuildsHaveAMenu()
    {
        App.IsDevelopmentBuild = false;
        var element = new SceneObject("For developers");
        // In a build for players, this component switches its own object off.
        element.Add<DebugElement>();
        Create();
        Assert.False(element.Active);
        // Inactive objects are searched too, so a menu that was created but hidden would also be
        // found.
        Assert.Null(Scenes.FindComponent<DebugMenuController>(includeInactive: true));

        App.IsDevelopmentBuild = true;
        // Two calls must leave a single menu.
        Create();
        Create();
        Assert.Single(Scenes.FindComponents<DebugMenuController>());

        static void Create() => DebugMenu.Create(Resources.Require<Template<DebugMenuController>>("Debug/DebugMenu"));
    }

    /// <summary>
    /// The names are compared with their case: "frog" matches no race, so Turtle stays, just as
    /// with an empty name.
    /// </summary>
    [Theory]
    [InlineData("Frog", GubRaceID.Frog)]
    [InlineData("frog", GubRaceID.Turtle)]
    [InlineData("", GubRaceID.Turtle)]
    public void ForcedRacesGoByTheirExactNames(string name, GubRaceID expected)
    {
        var (settings, hub) = (Resources.Require<DebugSettings>("Settings/DebugSettings"), MetagameInfo.Instance);
        hub.PlayerGubSelected = GubRaceID.Turtle;
        (settings.forcedPlayerRace, settings.forcedEnemy3Race) = (name, name);
        // Enemies count from 0 here, so index 2 goes with forcedEnemy3Race.
        Assert.Equal((expected, expected), (hub.PlayerGubRace, hub.TryUseForcedEnemyRace(2, GubRaceID.Turtle)));
        // A name that is not empty counts as forcing even when it matches no race, as "frog" does.
        // No name was set for index 3.
        Assert.Equal((name != "", false), (hub.ShouldForceGubRace(2), hub.ShouldForceGubRace(3)));
    }

    [Fact]
    public void CellsTellTheirRatingsWhenAskedTo()
    {
        // Set before the scene loads, so that it is in place when the cells are built.
        Preferences.SetInt("EnableMMRVisuals", 1);
        Open("StageSelectScene");
        Assert.Contains("Baked: ", ScriptedPlayer.TextOf("Ratings"));
    }

    [Theory]
    [InlineData("StageSelectScene", "Play")]
    [InlineData("GameplayScene", "Pause")]
    [InlineData("GameplayScene", "Clock")]
    public void ControlsCanBeHiddenForPictures(string scene, string control)
    {
        m_player.Load(scene);
        // Some controls appear only a while after loading, so the test waits until this one can be
        // seen.
        m_player.WaitFor(() => ScriptedPlayer.Sees(control), atMost: 30, control);
        InvisibleUI.ToggleInvisible();
        // The control must stand under an InvisibleUI with a CanvasGroup. If either is missing the
        // chain gives null, which is not 0, and the test fails.
        Assert.Equal(0, ScriptedPlayer.Find(control).GetInParents<InvisibleUI>()?.Get<CanvasGroup>()?.Alpha);
    }

    [Fact]
    public void EveryPageOpensWithEverySectionWithoutAnError()
    {
        Open("StageSelectScene");
        // Taken while all pages are closed, so these are the page titles alone. They must be in
        // ordinal order, and below they tell pages from sections.
        var names = Toggles().Select(toggle => toggle.m_title.Text).ToList();
        Assert.Equal(names.Order(StringComparer.Ordinal), names);
        foreach (var page in Toggles())
        {
            page.m_toggle.IsOn = true;
            m_player.Run(0.1f);
            // Read again for each page, since its sections are displayed only once it is open. The
            // list is complete before the first section opens, so changes in the widgets do not
            // disturb the loop.
            foreach (var section in Toggles().Except([page]).Where(toggle => !names.Contains(toggle.m_title.Text)).ToList())
            {
                section.m_toggle.IsOn = true;
                m_player.Run(0.1f);
            }
        }
        // Checked once at the end, for errors from any of the pages.
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheMenuIsOpenedAndClosedByItsButtonAndABackgroundClick()
    {
        Open("StageSelectScene");
        // Open leaves the menu shown, so the first tap closes it and the second opens it again.
        m_player.Tap("Debug Button");
        Assert.False(m_menu.IsDebugMenuShown());
        m_player.Tap("Debug Button");
        Assert.True(m_menu.IsDebugMenuShown());
        m_player.TapAt(new Vector2(1900, 20));
        Assert.False(m_menu.IsDebugMenuShown());
    }

    [Fact]
    public void ABattleIsBentAndWon()
    {
        // The match is prepared before the battle scene that uses it is loaded.
        MatchPreparer.Prepare();
        Open("GameplayScene", "Gameplay");
        var players = GameManager.Instance!.GetPlayerManagerList();
        // The page has one section for each player, in the game's order and numbered from 1.
        Assert.Equal(players.Select(player => $"#{player.index + 1} - {player.playerInfo.nickname}"), Toggles().Select(toggle => toggle.m_title.Text).Where(title => title.StartsWith('#')));
        m_player.WaitFor(() => GameManager.Instance.GameHasStarted, atMost: 20);
        // The first slider on this page sets the speed of time, which is checked after the
        // victory.
        m_menu.Object.GetInChildren<Slider>()!.Value = 5;
        Press("Win by KILL");
        Assert.False(m_menu.IsDebugMenuShown());
        // The pattern also holds when the instance is null, so the wait ends too if the battle's
        // manager is already gone.
        m_player.WaitFor(() => GameManager.Instance is not { GameHasEnded: false }, atMost: 5);
        Assert.Equal(5, Time.Scale);
        // Leaving the battle must bring time back to its normal speed.
        m_player.Load("StageSelectScene");
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void ClearedProgressStaysCleared()
    {
        // 777 serves as a mark: it must differ from the starting balance, which is asserted below.
        Wallet.SetBalance(CurrencyType.Hard, 777);
        m_player.Frame();
        Open("StageSelectScene", "General");
        Press("Clear Player Progress");
        var beginning = Wallet.GetStoredAmount(CurrencyType.Hard);
        Assert.NotEqual(777, beginning);
        Wallet.SetBalance(CurrencyType.Soft, 5);
        m_player.Run(0.1f);
        // Reading the progress back shows what was really saved. Had the old data been written
        // after the clearing, 777 would return here; the 5 shows that later changes are still
        // saved.
        MetagameInfo.Instance.LoadPlayerProgress();
        Assert.Equal((beginning, 5), (Wallet.GetStoredAmount(CurrencyType.Hard), Wallet.GetStoredAmount(CurrencyType.Soft)));
    }

    /// <summary>All of it outlives the change of the document, and would be saved into the new one.</summary>
    [Theory]
    [InlineData("Clear Player Progress")]
    [InlineData("Clear Preferences")]
    public void TheNextPlayerGetsNeitherOffersNorEnergyOfTheLast(string button)
    {
        OffersManager.Instance.Init();
        OnlineController.Instance.m_currentConfig = new OnlineConfig { m_offers = [new OnlineOffer { id = "old", priority = 1, content = [new OnlineReward { id = "coins", amount = 5 }] }] };
        // A single MoveNext runs the coroutine up to its first yield, which is enough for the
        // offer to be taken up.
        OffersManager.Instance.UpdateConfigRoutine().MoveNext();
        Assert.Single(Progress.GetCurrentOffersStatus());
        // Leaves the energy short of full, so that the check at the end means something.
        EnergyManager.Instance.SpendEnergy(3);
        Open("StageSelectScene", "General");
        Press(button);
        Assert.Empty(Progress.GetCurrentOffersStatus());
        Assert.True(EnergyManager.Instance.IsFull());
    }

    /// <summary>Also when the settings are open, which save when they go.</summary>
    [Fact]
    public void ClearedPreferencesStayCleared()
    {
        Open("StageSelectScene", "General");
        // Both choices differ from what the asserts expect after the clearing: music on and
        // English.
        SettingsDataManager.Instance.UpdateAndSaveData(new() { musicOn = false });
        Localization.SetLanguage("French");
        var settings = StageSelection.instance!.LoadPopup<SettingsPopup>(StageSelection.instance.m_settingsPopupName)!;
        Press("Clear Preferences");
        // Destroyed only after the clearing, so the popup has its chance to write the old choices
        // back. The frame lets the destruction take place.
        settings.Object.Destroy();
        m_player.Frame();
        Assert.Contains("\"musicOn\":true", Preferences.GetString("SettingsData"));
        Assert.Equal("English", Localization.language.name);
    }

    [Fact]
    public void TheSeasonForTrialsHasItsOwnTrack()
    {
        GubPassFullConfig.Initialize();
        Open("StageSelectScene", "Player Progress");
        Toggle("Gub Pass");
        Press("GubPass debug season");
        var season = GubPassSeasonManager.CurrentConfigId();
        Assert.Equal(season, GubPassSeasonManager.GetCurrentPassConfig()!.GetConfigId());
        // The trial season is not part of the regular sequence, yet its pass configuration was
        // found by its id above.
        Assert.DoesNotContain(season, Settings.Offers.gubPass!.sequence);
    }

    [Fact]
    public void ArtefactsAreMaximisedAndReset()
    {
        Open("StageSelectScene", "Artefacts");
        Press("Set All Artefacts Max Level");
        var ids = ArtefactManager.Instance.GetAllArtefactIDs();
        Assert.All(ids, id => Assert.True(ArtefactManager.Instance.IsArtefactUnlocked(id) && ArtefactManager.Instance.IsArtefactAtMaxLevel(id)));
        Press("Reset All Artefacts");
        // The method itself is the predicate: no artefact may still be at its highest level.
        Assert.DoesNotContain(ids, ArtefactManager.Instance.IsArtefactAtMaxLevel);
    }

    [Fact]
    public void CurrenciesAndVictoriesAreAdded()
    {
        Progress.PlayerProgressData.totalWonMatches = 4;
        Progress.PlayerProgressData.totalMatches = 9;
        Open("StageSelectScene", "Player Progress");
        Press("Add 10 victories");
        // Victories go from 4 to 14, and the total becomes 14 as well, not 19.
        Assert.Equal((14, 14), (Progress.PlayerProgressData.totalWonMatches, Progress.PlayerProgressData.totalMatches));
        Press("Just Make Me Rich");
        Assert.True(Wallet.GetStoredAmount(CurrencyType.Hard) >= 9999999);
        Press("Just Make Me Poor");
        Assert.Equal(0, Wallet.GetStoredAmount(CurrencyType.Hard));
    }

    [Fact]
    public void AfterAResetThePlayerHasAGubThatIsHis()
    {
        // Frog is chosen before the reset, so the selection must not be left on a gub that the
        // reset has locked.
        MetagameInfo.Instance.PlayerGubSelected = GubRaceID.Frog;
        Open("StageSelectScene", "Player Progress");
        Press("Reset gubs");
        Assert.True(Progress.IsGubUnlocked(MetagameInfo.Instance.PlayerGubSelected));
    }

    [Fact]
    public void TheMapIsOpenedAndResetToItsFirstCells()
    {
        Open("StageSelectScene", "Hex Map");
        // The number of open cells before anything is unlocked, which the reset must restore.
        var first = Progress.GetHexMapProgressData().cells.Count(cell => cell.isAvailable);
        Press("Unlock full map");
        Assert.All(HexMapRegistry.GetAllHexMapCells(), cell => Assert.True(HexMapProgress.IsCellAvailable(cell.position)));
        // Chosen while the whole map is open, so the reset must also leave a selection that can be
        // played.
        HexMapProgress.SelectCell(HexMapRegistry.GetAllHexMapCells().Last(cell => cell.contentType == HexMapCellContentType.Battle));
        Press("Reset map progress");
        Assert.Equal(first, Progress.GetHexMapProgressData().cells.Count(cell => cell.isAvailable));
        Assert.True(HexMapProgress.CanPlaySelectedCell());
    }

    [Fact]
    public void AStagedBattleHasItsEnemies()
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        Open("StageSelectScene", "UA Build Options");
        // The second slider on the page sets the number of enemies: with 1 there is no section for
        // a second. The index follows the order of the widgets, so a slider added before it would
        // break this.
        m_menu.Object.GetAllInChildren<Slider>()[1].Value = 1;
        m_player.Run(0.1f);
        Assert.DoesNotContain(Toggles(), toggle => toggle.m_title.Text == "Enemy #2");
        Toggle("Enemy #1");
        // With one enemy's section open, the first dropdown is its race. Casting the race to an
        // index relies on the options standing in the order of the enumeration, from 0.
        m_menu.Object.GetAllInChildren<Dropdown>()[0].Index = (int)GubRaceID.Balloon;
        m_menu.Object.GetAllInChildren<DefaultCheckBox>().Single(box => box.m_title.Text == "Skip matchmaking screen").m_toggle.IsOn = true;
        Press("Start Game");
        m_player.WaitFor(() => GameManager.Instance is { GetPlayerManagerCount: > 0 });
        // The player comes first in the list, then the staged enemy.
        Assert.Equal([MetagameInfo.Instance.PlayerGubSelected, GubRaceID.Balloon], GameManager.Instance!.GetPlayerManagerList().Select(player => player.GubRaceID));
    }

    [Fact]
    public void ABattleAloneLeavesTheNextOneAsItIs()
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        Open("StageSelectScene", "UA Build Options");
        // No enemies at all: the battle must start with the player alone and must not end at once
        // for want of opponents.
        m_menu.Object.GetAllInChildren<Slider>()[1].Value = 0;
        m_player.Run(0.1f);
        Press("Start Game");
        m_player.WaitFor(() => GameManager.Instance is { GameHasStarted: true }, atMost: 30);
        m_player.Run(1);
        Assert.Equal((1, false), (GameManager.Instance!.GetPlayerManagerCount, GameManager.Instance.GameHasEnded));

        m_player.Load("StageSelectScene");
        m_player.Run(1);
        // An ordinary start afterwards must have opponents again, so the staged number may not
        // carry over.
        StageSelection.instance!.StartGameDelayed(0);
        m_player.WaitFor(() => GameManager.Instance is { GetPlayerManagerCount: > 1 }, atMost: 30);
    }

    /// <summary>
    /// The end stays 15 after the start: 3600 gives 3615. A start of 86400 leaves no room above, so
    /// it is drawn back to 86385. An end of 10 would put the start below 0, so the two become 0 and
    /// 15.
    /// </summary>
    [Theory]
    [InlineData(3600, 15, 3600, 3615)]
    [InlineData(86400, 15, 86385, 86400)]
    [InlineData(0, 10, 0, 15)]
    public void AnImitatedContestLastsFifteenSeconds(int start, int end, int finalStart, int finalEnd)
    {
        Open("StageSelectScene", "Leaderboards");
        Toggle("Imitate LB events");
        var sliders = m_menu.Object.GetAllInChildren<Slider>();
        // An end of 15 in the data means that the end slider is left alone and the start is moved
        // instead.
        if (end != 15)
            sliders[1].Value = end;
        else
            sliders[0].Value = start;
        m_player.Run(0.1f);
        Assert.Equal((finalStart, finalEnd), (sliders[0].Value, sliders[1].Value));
    }

    [Fact]
    public void TheLocalizationsDebugModesTakeTurns()
    {
        Open("StageSelectScene", "General");
        Toggle("Localisations");
        // Ending with the mode it began with proves that the cycle closes. Each check is followed
        // by a press, so the last one switches a mode on again, and StopDebugMode below turns it
        // off.
        foreach (var mode in new[] { "-----", "IDENTIFIERS", "LONGEST", "SOURCES", "-----" })
        {
            Assert.Contains(Scenes.FindComponents<DefaultLabelWithValue>(), label => label.valueText.Text == mode);
            Press("Toggle Localization Debug");
            m_player.Run(0.1f);
        }
        Localization.StopDebugMode();
    }

    /// <summary>Loads a scene and opens the menu over it, at a page if one is named.</summary>
    private void Open(string scene, string? page = null)
    {
        m_player.Load(scene);
        m_menu = Resources.Require<Template<DebugMenuController>>("Debug/DebugMenu").Instantiate();
        // Lets the menu survive a later scene load, so m_menu stays usable when a test moves on to
        // another scene.
        m_menu.Object.KeepAcrossScenes();
        m_menu.SetDebugMenuShown(true);
        // Gives the widgets time to be built before any are looked up by title.
        m_player.Run(0.1f);
        if (page != null)
            Toggle(page);
    }

    /// <summary>
    /// Sets the toggle on and does not flip it, so a section that is already open stays open. The
    /// title must be unique among the toggles found.
    /// </summary>
    private void Toggle(string title)
    {
        Toggles().Single(toggle => toggle.m_title.Text == title).m_toggle.IsOn = true;
        m_player.Run(0.1f);
    }

    /// <summary>
    /// Inactive buttons are included, so one in a closed section can be pressed without opening it.
    /// If a title repeats, the first is taken. No frame passes, so callers wait themselves where
    /// the effect needs time.
    /// </summary>
    private void Press(string title) => m_menu.Object.GetAllInChildren<DefaultButton>(includeInactive: true).First(button => button.m_titleText.Text == title).OnButtonClicked();

    /// <summary>Those of sections, which are no check boxes.</summary>
    private List<DefaultCheckBox> Toggles() => m_menu.Object.GetAllInChildren<DefaultCheckBox>().FindAll(toggle => toggle.Name == "Toggle");
}
