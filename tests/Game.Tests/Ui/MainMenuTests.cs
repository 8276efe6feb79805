/*
 * Plays the stage selection menu as a user would and checks which scenes, popups, balances and
 * stored progress come of it. Tests put progress, settings or balances in place before they call
 * Open, since the menu starts from that state; another Open stands for another visit with the same
 * progress. Then a ScriptedPlayer taps buttons by name and moves time on, or a test calls the
 * menu's handlers directly to get two presses into one frame.
 */
using QModules.Outside;

namespace Mirelo.Tests;

public class MainMenuTests : GameTest
{
    private readonly ScriptedPlayer m_player = new();

    /// <summary>
    /// Marks the tutorial, the greeting and the popup about several battles as done with, so that
    /// they don't mix with the popups that tests count. xUnit builds the class anew for each case.
    /// </summary>
    public MainMenuTests()
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.ForceSkipTutorial();
        Progress.SetGreetingShown(true);
        Map.multipleBattlesPopupShown = true;
    }

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static HexMapProgressData Map => Progress.GetHexMapProgressData();

    /// <summary>
    /// Looked up on each use, because Open replaces the scene and a kept reference would belong to
    /// the earlier menu.
    /// </summary>
    private static StageSelection Menu => StageSelection.instance!;

    private static int Energy => EnergyManager.Instance.currentEnergy;

    [Fact]
    public void PressingPlayOftenStartsOneMatch()
    {
        Open();
        // Leaves the price of exactly one match: with 30 in store and a price of 5, 25 are spent
        // and 5 remain. The zero expected below then means one payment.
        EnergyManager.Instance.SpendEnergy(Energy - Settings.energy.matchEnergyCost);
        ListenTo<GoToPlay>();
        for (var i = 0; i < 3; i++)
        {
            Menu.OnPlayClick();
            m_player.Frame();
        }
        m_player.WaitFor(() => Scenes.Current.Name == "MatchMakingScene", what: "the search");
        Assert.Equal(0, Energy);
        Assert.Single(Raised);
    }

    [Fact]
    public void WithoutEnergyNothingIsSpent()
    {
        Open();
        EnergyManager.Instance.SpendEnergy(Energy - Settings.energy.matchEnergyCost + 1);
        m_player.Tap("Play");
        m_player.Run(1);
        Assert.NotNull(Scenes.FindComponent<OutOfEnergyPopup>());
        Assert.Equal(Settings.energy.matchEnergyCost - 1, Energy);
    }

    [Fact]
    public void WhoTurnsToTheShopWhileTheButtonJumpsDoesNotPay()
    {
        Open();
        var before = Energy;
        // No frame passes between the two calls, so the shop is pressed before Play has led
        // anywhere. The later press has to win, and nothing may be paid.
        Menu.OnPlayClick();
        Menu.OnShopButtonPressed();
        m_player.Run(1);
        Assert.Equal("ShopScene", Scenes.Current.Name);
        Assert.Equal(before, Energy);
    }

    [Fact]
    public void AVideoWatchedWhileTheButtonJumpsIsPaid()
    {
        Open();
        var energy = Energy;
        var balance = MetagameInfo.Instance.CurrencyManager.GetStoredAmount(Settings.ads.mainScreenReward.type);
        Menu.OnPlayClick();
        Menu.OnAdsButtonPressed();
        // Goes half a second past the video's length before Escape, so that it was watched to its
        // end. The unchanged energy below shows that the earlier press on Play was dropped.
        m_player.Run(TestAdPanel.Length + 0.5f);
        m_player.PressKey(Key.Escape);
        m_player.WaitFor(() => Scenes.FindComponent<AdsResultPopup>() != null, what: "the reward");
        Assert.Equal(balance + Settings.ads.mainScreenReward.amount, MetagameInfo.Instance.CurrencyManager.GetStoredAmount(Settings.ads.mainScreenReward.type));
        Assert.Equal(energy, Energy);
    }

    [Theory]
    [InlineData("Play")]
    [InlineData("Difficulty of the cell")]
    public void WhoCannotWaitForTheReplayGetsToTheNextBattle(string button)
    {
        var first = HexMapProgress.GetSelectedMapConfig()!;
        // Winning as many battles as the cell asks for completes it. With its prize taken, the
        // menu has a won cell to replay when it loads.
        for (var i = 0; i < first.battlesToComplete; i++)
            HexMapProgress.OnMatchPlayed(victory: true);
        HexMapProgress.TakePrize(first);
        m_player.Load("StageSelectScene");
        // Short enough to catch the replay in progress. The check after it fails the test if there
        // is nothing to interrupt, rather than letting it pass untried.
        m_player.Run(0.25f);
        Assert.True(Menu.m_hexMap!.IsReplaying);
        m_player.Tap(button);
        m_player.WaitFor(() => Scenes.Current.Name == "MatchMakingScene" || Scenes.FindComponent<PopupPreMatch>() != null, atMost: 2, "the battle");
        // The selection must have moved off the won cell although the replay was cut short, and no
        // won cell may be left over for the next visit.
        Assert.NotEqual(first.position, Map.lastSelectedCell);
        Assert.True(HexMapProgress.CanPlaySelectedCell());
        Assert.Empty(Map.cellsJustWon);
        Assert.Empty(Errors);
    }

    [Fact]
    public void NewIslandsComeFirstAndTheArtefactsAfterThem()
    {
        Map.islandsJustUnlocked = [HexMapRegistry.GetAllHexMapIslands()[1].id];
        Progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.CanShortcut;
        Open();
        Assert.NotNull(Scenes.FindComponent<WorldUnlockedPopup>());
        Assert.Null(Scenes.FindComponent<TutorialPopup>());
        m_player.Tap("OK");
        m_player.Run(2);
        Assert.NotNull(Scenes.FindComponent<TutorialPopup>());
        m_player.Tap("OK");
        m_player.WaitFor(() => Scenes.FindComponent<GubInfoScreen>() != null, what: "the Gub, which carries them");
        Assert.Empty(Errors);
    }

    /// <summary>Who left the game while the change of the map was explained finds them as news.</summary>
    [Fact]
    public void WhoReachedWorldsOnTheHexMapHearsOfEachOnTheLinearOne()
    {
        Settings.general.hexMapEnabled = false;
        var hub = MetagameInfo.Instance;
        // Just enough trophies for the first three worlds together. The highest unlocked world is
        // also set to 3 beforehand, so the popups must come from worlds not yet introduced, one in
        // each visit.
        Progress.PlayerProgressData.MaxReachedMasteryPoints = hub.WorldsData.GetWorldsIds().Take(3).Sum(hub.WorldsData.GetTrophiesToComplete);
        hub.SetHighestUnlockedWorldInd(3);
        for (var world = 1; world <= 3; world++)
        {
            Open();
            Assert.NotNull(Scenes.FindComponent<WorldUnlockedPopup>());
            m_player.Tap("OK");
            m_player.Run(3);
            Assert.True(Progress.IsWorldIntroduced(world));
        }
        Assert.Equal(3, hub.GetHighestUnlockedWorldInd());
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoHasLookedAtALockedCellCanPlayOnTheNextVisit()
    {
        Map.lastSelectedCell = HexMapRegistry.GetAllHexMapCells().Find(cell => !HexMapProgress.IsCellAvailable(cell.position))!.position;
        Open();
        Assert.True(Menu.m_playButton.m_button.Interactable);
    }

    [Fact]
    public void WithoutAConnectionTheMenuSaysOnceThatItHasAnOffer()
    {
        Progress.GetGubPassStoredValues()!.seasonMatches = 100;
        // The visits build on each other: offline brings the message, offline again stays quiet,
        // online shows none, and the next one offline brings it again. A visit online thus ends
        // the silence.
        foreach (var (isOnline, messages) in new[] { (false, 1), (false, 0), (true, 0), (false, 1) })
        {
            Desktop.IsOnline = isOnline;
            Open();
            Assert.Equal(messages, Scenes.FindComponents<SimpleTextPopup>().Count);
        }
    }

    [Fact]
    public void WhoPreparesForABattleHearsTheNewsOnTheNextVisit()
    {
        Map.islandsJustUnlocked = [HexMapRegistry.GetAllHexMapIslands()[1].id];
        // Requests the preparation popup while an unlocked island waits too. The first visit must
        // show that popup alone and use up the request; the second must still find the island's
        // news.
        Preferences.SetInt(PreferenceKeys.ShowPrematchInfoPopupOnMenuStart, 1);
        Open();
        Assert.IsType<PopupPreMatch>(Assert.Single(Scenes.FindComponents<SimplePopup>()));
        Open();
        Assert.IsType<WorldUnlockedPopup>(Assert.Single(Scenes.FindComponents<SimplePopup>()));
    }

    [Fact]
    public void AChestThatCanBeHadIsMarkedAndSoIsWhatItBrought()
    {
        MetagameInfo.Instance.CurrencyManager.SetBalance(CurrencyType.BattlePoint, 1000);
        Open();
        Assert.Equal((true, false), (IsMarked("Battle point chest"), IsMarked("Artefacts")));
        ArtefactManager.Instance.UnlockArtefact(ArtefactManager.Instance.GetAllArtefactIDs()[0], "");
        EventManager.Instance.Raise(new GachaSceneClosed());
        Assert.True(IsMarked("Artefacts"));

        static bool IsMarked(string button) => ScriptedPlayer.Find(button).GetAllInChildren<AttentionMark>().Exists(mark => mark.m_container.Active);
    }

    [Fact]
    public void WhatTheFirstChestCostsIsExplainedWhenNothingLiesOverIt()
    {
        GachaSettings.Initialize();
        MetagameInfo.Instance.CurrencyManager.SetBalance(CurrencyType.BattlePoint, 1000);
        // An unopened chest is shown as soon as the menu opens. The explanation therefore has to
        // wait for two things in turn, this chest and then the text popup.
        GachaManager.SaveUnopenedGacha("Free", "test");
        // An offer's turn has come, or without a connection the message that there is none.
        Progress.GetGubPassStoredValues()!.seasonMatches = 100;
        Desktop.IsOnline = false;
        Open();
        var explanation = Scenes.FindComponent<BattlePointChestButton>()!.m_tooltipAnimator;
        m_player.Run(1);
        Assert.False(explanation.GetBool("Show"));
        TakeRewards(m_player);
        m_player.Run(1);
        Assert.False(explanation.GetBool("Show"));
        Scenes.FindComponent<SimpleTextPopup>()!.CloseOrOkClicked();
        m_player.Run(1);
        Assert.True(explanation.GetBool("Show"));

        // Who takes the chest at once hears it before the next one, and then no more.
        m_player.Tap("Battle point chest");
        TakeRewards(m_player);
        foreach (var isNew in new[] { true, false })
        {
            Open();
            m_player.Run(3);
            Assert.Equal(isNew, Scenes.FindComponent<BattlePointChestButton>()!.m_tooltipAnimator.GetBool("Show"));
        }
    }

    [Fact]
    public void TheChestsButtonWorksAgainAlsoWhenSomethingElseWasShownFirst()
    {
        GachaSettings.Initialize();
        MetagameInfo.Instance.CurrencyManager.SetBalance(CurrencyType.BattlePoint, 1000);
        Open();
        // Queued ahead of the chest, so the first tap leads to this reward instead. The chest must
        // still be pending afterwards, and the second tap has to bring it.
        RewardManager.QueueRewardForShowing(new Reward { currencies = { [CurrencyType.Hard] = 3 } }, null, "test");
        m_player.Tap("Battle point chest");
        TakeRewards(m_player);
        Assert.True(GachaManager.HasGachasToShow());
        m_player.Tap("Battle point chest");
        TakeRewards(m_player);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheRowOfFreeChestsIsOfferedOnlyWhileItIsOn(bool isOn)
    {
        Settings.FreeGacha.isPopupActive = isOn;
        Open();
        Assert.Equal(isOn, ScriptedPlayer.Sees("Free chests"));
    }

    [Fact]
    public void WhatTheMenuGivesChangesItsMarksAsIfItWereLoadedAnew()
    {
        GachaSettings.Initialize();
        Settings.ads.shopFreeGachaBoxActive = false;
        var hub = MetagameInfo.Instance;
        hub.LastGubsNumSeenInGubSelectionScreen = Progress.NumUnlockedGubs;
        Open();
        DailyMissionsManager.instance.CompleteAllActiveMissions();
        hub.CurrencyManager.IncreaseBalance(CurrencyType.BattlePoint, EngagementChestsSettings.GetCurrentChestPrice(), "", "", "");
        var reward = new Reward();
        reward.AddArtefact(Settings.artefactSettings.initialArtefact);
        reward.AddShards(hub.PlayerGubSelected, 100);
        reward.AddCurrency(CurrencyType.Soft, 10000);
        RewardManager.Show(reward, null, "");
        TakeRewards(m_player);
        m_player.Tap("Free chests");
        m_player.Run(1);
        m_player.Tap("Open free chest");
        TakeRewards(m_player);
        var marks = ReadMarks();
        Open();
        Assert.Equal(ReadMarks(), marks);

        // The collection expression runs the query at once. A lazy one would read the marks only
        // at the comparison, when the first menu has already been replaced.
        static IEnumerable<string> ReadMarks() => [.. Scenes.FindComponents<AttentionMark>()
            .Select(mark => $"{mark.Object.Parent!.Name} {mark.m_container.ActiveSelf} {mark.m_markText?.Text}")];
    }

    [Fact]
    public void TouchesPassAgainWhenAllHaveLetGo()
    {
        Open();
        bool IsBlocked() => Menu.m_touchBlock.Object.ActiveSelf;
        // Letting go without having held must not count. If it took a counter from 0 to -1, the
        // two holds would bring it to 1 and the next release to 0, and touches would pass although
        // one holder is left.
        Menu.EnableTouchBlock(false);
        Menu.EnableTouchBlock(true);
        Menu.EnableTouchBlock(true);
        Menu.EnableTouchBlock(false);
        Assert.True(IsBlocked());
        Menu.EnableTouchBlock(false);
        Assert.False(IsBlocked());
    }

    /// <summary>
    /// The selected cell is explained itself if it has several battles and isn't completed. Its
    /// neighbours count once it is completed, and of two with several battles the one with the
    /// lower mmrDelta is taken, 0.2 before 0.5. The second row expects null because the selected
    /// cell is still open.
    /// </summary>
    [Theory]
    [InlineData(2, false, 1, 1, "selected")]
    [InlineData(1, false, 2, 3, null)]
    [InlineData(1, true, 2, 3, "easier")]
    [InlineData(1, true, 1, 1, null)]
    public void ACellOfSeveralBattlesIsExplainedWhenItIsNear(int battles, bool isCompleted, int battlesOfEasier, int battlesOfHarder, string? expected)
    {
        var selected = HexMapProgress.GetSelectedMapConfig()!;
        var easier = new HexMapCellConfig { battlesToComplete = battlesOfEasier, mmrDelta = 0.2f };
        // Goes into the list ahead of the easier one, so that simply taking the first neighbour
        // would fail the third row.
        var harder = new HexMapCellConfig { battlesToComplete = battlesOfHarder, mmrDelta = 0.5f };
        (selected.battlesToComplete, selected.adjacentCells) = (battles, [harder, easier]);
        HexMapProgress.GetCellData(selected.position).isCompleted = isCompleted;
        var found = MultiBattleHexTutorial.CheckAdjacentCellAvailableMultipleBattles();
        Assert.Equal(expected, found == selected ? "selected" : found == easier ? "easier" : found?.ToString());
    }

    [Fact]
    public void TheSettingsKnowAllLanguagesAndTheirPlayer()
    {
        Open();
        m_player.Tap("Settings");
        m_player.Run(1);
        var first = Localization.language;
        // As many taps as there are languages make one full round, so the last one has to come
        // back to the first language.
        foreach (var _ in Localization.languages)
        {
            m_player.Tap("Language");
            Assert.Equal(SettingsDataManager.Instance.GetData().languageIndex, Localization.languages.ToList().IndexOf(Localization.language));
        }
        Assert.Same(first, Localization.language);
        Scenes.FindComponent<SettingsPopup>()!.OnPlayerIdPressed();
        Assert.Equal(OnlineController.Instance.GetRandomPlayerString(), Clipboard.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheSwitchOfTheSoundIsHeardWhenItTurnsItOn()
    {
        SettingsDataManager.Instance.GetData().soundOn = false;
        Open();
        m_player.Tap("Settings");
        m_player.Run(1);
        m_player.Tap(Scenes.FindComponent<SettingsPopup>()!.m_soundToggle!.Object);
        // A looping source, such as music, would prove nothing about the press, so one that plays
        // without looping is looked for.
        Assert.Contains(SoundManager.Instance.Object.GetAllInChildren<AudioSource>(), source => source is { IsPlaying: true, Loops: false });
    }

    [Fact]
    public void TheButtonsBelowTheMapShowTheirNamesInOneSize()
    {
        Localization.SetLanguage("Russian");
        Open();
        var sizes = ScriptedPlayer.Find("Dock").GetAllInChildren<Label>().Where(label => label.Object.Name == "Caption").Select(label => label.ChosenFontSize).ToList();
        Assert.InRange(sizes.Max() - sizes.Min(), 0, 0.5f);
    }

    /// <summary>
    /// Makes a fresh visit: the scene is loaded anew while stored progress stays. The time that
    /// follows lets the menu bring up its popups.
    /// </summary>
    private void Open()
    {
        m_player.Load("StageSelectScene");
        m_player.Run(1);
    }
}
