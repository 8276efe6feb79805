/*
 * Plays through the collection of Gubs and the page of a single Gub as a player would, with taps,
 * keys and waits. Each test starts with Origin selected and Turtle at level 2. Helpers set up
 * levels, coins, shards and tutorial steps before a scene is loaded, since a screen reads them
 * when it opens. After a tap that changes the scene, WaitForScene must come before the next tap.
 * Some tests call the page's handlers directly where the exact moment matters.
 */
namespace Mirelo.Tests;

public class GubScreenTests : GameTest
{
    private readonly ScriptedPlayer m_player = new();

    public GubScreenTests()
    {
        Settings.LoadBuiltIn();
        Progress.SetGreetingShown(true);
        SetLevel(GubRaceID.Turtle, 2);
        MetagameInfo.Instance.PlayerGubSelected = GubRaceID.Origin;
    }

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    /// <summary>
    /// Looked up anew on each use, because turning a page or changing the scene replaces the
    /// screen. It is null while no page is open.
    /// </summary>
    private static GubInfoScreen? Page => Scenes.FindComponent<GubInfoScreen>();

    [Fact]
    public void FromTheMenuThroughTheCollectionToAPageAndBack()
    {
        m_player.Load("StageSelectScene");
        m_player.Run(0.5f);
        m_player.Tap("Gubs");
        WaitForScene("GubSelectionScene");
        m_player.Tap("Details");
        WaitForScene("GubInfoScene");
        Assert.Equal(GubRaceID.Origin, Page!.GubRaceID);
        m_player.Tap(nameof(NextGubButton));
        // Until the next page has come there may be no page or still the old one, so both are
        // waited out.
        m_player.WaitFor(() => Page is { } page && page.GubRaceID != GubRaceID.Origin, what: "the next Gub");
        m_player.Run(0.5f);
        var race = Page!.GubRaceID;
        m_player.Tap("MRL_STR_UPGRADES");
        // Escape leaves the page at once, even from the upgrades, and doesn't go back to the first
        // tab.
        m_player.PressKey(Key.Escape);
        WaitForScene("GubSelectionScene");
        m_player.Tap("Select");
        WaitForScene("StageSelectScene");
        // The selection follows the page that was turned to, although the test began with Origin.
        Assert.Equal(race, MetagameInfo.Instance.PlayerGubSelected);
        Assert.Single(Scenes.Loaded);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoPressesTheArrowQuicklyTurnsThePagesAsQuickly()
    {
        OpenPage(GubRaceID.Origin);
        m_player.Run(0.5f);
        // The place is worked out once and tapped blindly from then on, as the button itself may
        // be gone while the pages change.
        var arrow = ScriptedPlayer.PointOn(ScriptedPlayer.Find(nameof(NextGubButton)));
        var gubs = new HashSet<GubRaceID>();
        m_player.AfterFrame += () => gubs.UnionWith(Page is { } page ? [page.GubRaceID] : []);
        for (var press = 0; press < 10; press++)
        {
            m_player.TapAt(arrow);
            m_player.Run(0.15f);
        }
        // A press may fall into a change of pages and be lost, so not all ten have to count, but
        // at least six different Gubs must have been seen.
        Assert.InRange(gubs.Count, 6, 10);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheShopLeadsBackToTheGubThatWasLookedAt()
    {
        // Turtle is looked at but not selected. If the way back went by the selection, Origin
        // would appear instead.
        OpenPage(GubRaceID.Turtle);
        GoToTheShopAndBack("GubInfoScene");
        Assert.Equal(GubRaceID.Turtle, Page!.GubRaceID);
        m_player.Tap("Back");
        WaitForScene("GubSelectionScene");
        GoToTheShopAndBack("GubSelectionScene");
        m_player.Tap("Details");
        WaitForScene("GubInfoScene");
        Assert.Equal(GubRaceID.Turtle, Page!.GubRaceID);
        Assert.Empty(Errors);

        void GoToTheShopAndBack(string scene)
        {
            m_player.Run(0.5f);
            m_player.Tap("Shop");
            WaitForScene("ShopScene");
            m_player.Tap("Back");
            WaitForScene(scene);
        }
    }

    [Fact]
    public void TheGubChosenOnItsPageStandsInThePopupBeforeTheBattle()
    {
        // This makes the menu open the popup as it starts, so it must be set before the menu is
        // loaded.
        Preferences.SetInt(PreferenceKeys.ShowPrematchInfoPopupOnMenuStart, 1);
        OpenPage(GubRaceID.Turtle);
        m_player.Run(0.5f);
        m_player.Tap("Select");
        WaitForScene("StageSelectScene");
        Assert.EndsWith("Turtle", Scenes.FindComponent<PopupPreMatch>()!.m_playerPanel.m_gubContainer.Object.GetInChildren<GubIcon>()!.PicturesPath);
    }

    [Fact]
    public void APressInTheMiddleOfTheLargeCardOpensItsPage()
    {
        m_player.Load("GubSelectionScene");
        m_player.Run(0.5f);
        // The middle of the carousel is where the large card of the selected Gub stands.
        m_player.TapAt(ScriptedPlayer.PointOn(GubSelectionController.instance!.m_carousel.Object));
        WaitForScene("GubInfoScene");
        Assert.Equal(GubRaceID.Origin, Page!.GubRaceID);
    }

    [Fact]
    public void TheFirstArtefactLeadsToAGubThatCanWearIt()
    {
        // The page is opened for Origin, which has no slot for the artefact. After the three
        // popups the tutorial must therefore change to the page of Turtle.
        ArtefactTutorialController.OnArtefactSlotUnlocked();
        OpenPage(GubRaceID.Origin);
        foreach (var button in new[] { "OK", "Claim", "OK" })
        {
            m_player.WaitFor(() => ScriptedPlayer.Sees(button), what: button);
            m_player.Run(1);
            m_player.Tap(button);
        }
        m_player.WaitFor(() => Page is { GubRaceID: GubRaceID.Turtle }, what: "the Gub with a slot");
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheMenuLeadsToTheFirstArtefactWhereItCanBeTriedOn()
    {
        // From this step the menu gives the introduction by itself and leads to Turtle, although
        // Origin is selected.
        Progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.CanShortcut;
        m_player.Load("StageSelectScene");
        m_player.WaitFor(() => ScriptedPlayer.Sees("OK"), what: "the introduction");
        m_player.Run(1);
        m_player.Tap("OK");
        WaitForScene("GubInfoScene");
        Assert.Equal(GubRaceID.Turtle, Page!.GubRaceID);
        Assert.Empty(Errors);
    }

    [Fact]
    public void OwnedGubsComeFirstAndEachPartGoesFromCommonToRare()
    {
        var gubs = MetagameInfo.Instance.GubsData;
        var order = new GubCarouselSortCommand(gubs.GetGubsCount()).Execute().Select(gubs.GetGubRaceIdByIndex).ToList();
        // Takes the owned Gubs up to the first locked one. If an owned Gub came later, this part
        // would be shorter than the number of unlocked Gubs.
        var owned = order.TakeWhile(Progress.IsGubUnlocked).ToList();
        Assert.Equal(Progress.NumUnlockedGubs, owned.Count);
        // OrderBy keeps the order of equals, so the list matches its sorted self exactly when
        // rarity never falls along it.
        Assert.Equal(owned.OrderBy(gubs.GetGubRarity), owned);
        Assert.Equal(order.Skip(owned.Count).OrderBy(gubs.GetGubRarity), order.Skip(owned.Count));
    }

    [Fact]
    public void AnUpgradePressedTwiceGivesOneLevelForOnePrice()
    {
        var price = Progress.GetUpgradePrice(GubRaceID.Turtle);
        // Coins for three levels but shards for one: a second payment would show in the balance.
        Give(price.gold * 3, price.shards);
        var coins = MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Soft);
        OpenPage(GubRaceID.Turtle);
        // The level is bought when this clip has ended, so the second press comes while the first
        // is still waiting.
        Page!.m_clickBtnAnimationClip = new Clip("Press").Lasts(0.2f);
        Page.OnUpgradePressed();
        Page.OnUpgradePressed();
        m_player.Run(1);
        Assert.Equal((3, 0), (Progress.GetGubLevel(GubRaceID.Turtle), ShardManager.GetGubShards(GubRaceID.Turtle)));
        Assert.Equal(coins - price.gold, MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Soft));
        Assert.Single(Scenes.FindComponents<UpgradeGubPopup>());
    }

    [Fact]
    public void TheLevelThatBringsTheFirstSlotOpensTheArtefacts()
    {
        BringTurtleBeforeItsFirstSlot();
        OpenPage(GubRaceID.Turtle);
        Assert.False(Page!.m_artefactVisualContainerButton.Interactable);
        // The upgrade is pressed on another tab, so the button of the artefacts has to be opened
        // while its own panel isn't shown.
        Page.OnTabClicked((int)GubInfoScreen.PanelType.Spells);
        Page.OnUpgradePressed();
        m_player.Run(1);
        Assert.True(Page.m_artefactVisualContainerButton.Interactable);
        Page.OnTabClicked((int)GubInfoScreen.PanelType.Details);
        // One slot without its lock is enough, as the Gub's later slots stay closed.
        Assert.Contains(Page.m_artefactVisualContainer.Object.GetAllInChildren<ArtefactSlotVisual>(), slot => !slot.m_lockVisual.Object.ActiveSelf);
    }

    [Fact]
    public void WhoOpensTheFirstSlotInTheCollectionIsLedToTheFirstArtefact()
    {
        BringTurtleBeforeItsFirstSlot();
        MetagameInfo.Instance.PlayerGubSelected = GubRaceID.Turtle;
        m_player.Load("GubSelectionScene");
        m_player.Run(0.5f);
        m_player.Tap("Upgrade");
        m_player.Run(0.5f);
        // The slot is opened in the collection, but the introduction waits for the menu, which is
        // why the menu is loaded here.
        m_player.Load("StageSelectScene");
        m_player.WaitFor(() => ScriptedPlayer.Sees("OK"), what: "the introduction");
        m_player.Run(1);
        m_player.Tap("OK");
        WaitForScene("GubInfoScene");
    }

    [Fact]
    public void TheArrowOfACardComesWithTheCoinsThatLacked()
    {
        var price = Progress.GetUpgradePrice(GubRaceID.Turtle);
        // With no coins but all the shards, coins are the only thing that the upgrade lacks.
        MetagameInfo.Instance.CurrencyManager.SetBalance(CurrencyType.Soft, 0);
        ShardManager.AddGubShards(GubRaceID.Turtle, price.shards, "");
        m_player.Load("GubSelectionScene");
        m_player.Run(0.5f);
        var arrow = Scenes.FindComponents<GubSelectionCard>().Find(card => card.gubRaceId == GubRaceID.Turtle)!.m_upgradeArrow;
        Assert.False(arrow.ActiveSelf);
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.Soft, price.gold, "", "", "");
        // No frame passes in between, so the card must react to the change of the balance itself.
        Assert.True(arrow.ActiveSelf);
    }

    [Fact]
    public void AGubIsTrainedInTheCollectionToo()
    {
        var price = Progress.GetUpgradePrice(GubRaceID.Turtle);
        Give(price.gold, price.shards);
        MetagameInfo.Instance.PlayerGubSelected = GubRaceID.Turtle;
        m_player.Load("GubSelectionScene");
        m_player.Run(0.5f);
        m_player.Tap("Upgrade");
        m_player.Run(0.5f);
        Assert.Equal((3, 0), (Progress.GetGubLevel(GubRaceID.Turtle), ShardManager.GetGubShards(GubRaceID.Turtle)));
        // Exactly one price was given, so with coins and shards used up no further upgrade may be
        // offered.
        Assert.False(ScriptedPlayer.Sees("Upgrade"));
    }

    /// <summary>
    /// Changes the Gub and its artefact while the screen is open, notes all its texts, then loads
    /// the scene again and compares. A label that isn't refreshed after an upgrade differs from the
    /// one on the new screen.
    /// </summary>
    [Theory]
    [InlineData("GubInfoScene")]
    [InlineData("GubSelectionScene")]
    public void AfterUpgradesAScreenSaysWhatItSaysWhenOpenedAnew(string scene)
    {
        var price = Progress.GetUpgradePrice(GubRaceID.Turtle);
        Give(price.gold, price.shards);
        MasteryManager.AddGubMasteryPoints(GubRaceID.Turtle, 10000); // its level allows fewer
        GiveNewArtefact();
        // The artefact is worn, so that its own upgrade below has something to change on the
        // screen.
        ArtefactManager.Instance.AddArtefactToGub(GubRaceID.Turtle, ArtefactEffectIds.RAW_POWER, 0, isActive: false);
        MetagameInfo.Instance.PlayerGubSelected = GubRaceID.Turtle;
        Open();
        m_player.Tap("Upgrade");
        m_player.Run(1);
        // The popup must be gone before the texts are gathered, or its labels would be among them
        // and missing on the new screen.
        Scenes.FindComponent<UpgradeGubPopup>()!.CloseOrOkClicked();
        ArtefactManager.Instance.UpgradeArtefact(ArtefactEffectIds.RAW_POWER, 0);
        m_player.Run(1);
        var said = Texts();
        Open();
        Assert.Equal(Texts(), said);

        void Open()
        {
            m_player.Load(scene);
            m_player.Run(1);
        }

        static List<string> Texts() => Scenes.FindComponents<Label>().ConvertAll(label => label.Text);
    }

    [Fact]
    public void ASlotSaysThatThereIsANewArtefactForItUntilThePlayerHasLooked()
    {
        GiveNewArtefact();
        OpenPage(GubRaceID.Turtle);
        Assert.True(IsMarked());
        // Opening the list of artefacts counts as having looked; the mark must be gone once the
        // popup is closed.
        Page!.OpenArtefactsPopup();
        m_player.Run(1);
        Scenes.FindComponent<PopupGubArtefacts>()!.CloseOrOkClicked();
        m_player.Run(1);
        Assert.False(IsMarked());

        static bool IsMarked() => Page!.m_artefactVisualContainer.Object.GetAllInChildren<AttentionMark>().Exists(mark => mark.m_container.Active);
    }

    [Fact]
    public void NeitherALockedNorAFinishedGubCanBeTrained()
    {
        // The shards would do for a purchase, so it is the lock alone that must prevent it, and
        // the attempt mustn't unlock the Gub either.
        ShardManager.AddGubShards(GubRaceID.Flame, 1000, "");
        Assert.Null(GubLevelUp.TryBuy(GubRaceID.Flame));
        SetLevel(GubRaceID.Origin, MetagameInfo.Instance.GubsData.GetMaxLevel(GubRaceID.Origin));
        Assert.Null(GubLevelUp.TryBuy(GubRaceID.Origin));
        Assert.False(Progress.IsGubUnlocked(GubRaceID.Flame));
    }

    [Fact]
    public void ACoverLiesOverTheLevelsStillToCome()
    {
        var container = new SceneObject("Canvas").Add<Canvas>().AddRect().Size(400, 0);
        var row = new Template<UpgradeInfoItem>("Row", root =>
        {
            root.Add<UiRect>().Size = new Vector2(400, 80);
            root.Add<UpgradeInfoItem>(item =>
            {
                (item.m_icon, item.m_arrow) = (root.AddChild<Image>(), root.AddRect().Object);
                item.m_title = item.m_description = root.AddChild<Label>();
            });
        });
        var rows = container.Object.Add<GubInfoRows>(made =>
        {
            (made.m_container, made.m_rowTemplate, made.m_rowHeight, made.m_commonSpacing) = (container, row, 80, 10);
            made.m_lockedUpgradesTemplate = new Template("Cover", root => root.Add<UiRect>());
        });
        rows.Fill(Enumerable.Range(0, 5).Select(level => new LevelUpgradeEntry { level = level, upgradesIds = [UpgradeID.UnlockSpellGrow] }), _ => true, gubLevel: 1);
        // The cover is the last child, so it is drawn over the rows.
        var cover = container.Object.Children[^1].UiRect!;
        // Five rows of 80 with a spacing of 10 each make 450. At level 1 the rows of levels 0 and
        // 1 are reached and take 2 * 90 = 180. The cover begins one spacing earlier, at 170, and
        // reaches to the bottom: 450 - 170 = 280.
        Assert.Equal((450f, 280f, -170f), (container.Size.Y, cover.Size.Y, cover.AnchoredPosition.Y));
        // At level 4 the last row is reached too, so the cover goes and only the five rows are
        // left.
        rows.Refresh(4);
        Frame();
        Assert.Equal(5, container.Object.Children.Count);
    }

    /// <summary>
    /// Levels can only be raised: a Gub that is already at this level or above stays as it is.
    /// </summary>
    private static void SetLevel(GubRaceID race, int level)
    {
        while (Progress.GetGubLevel(race) < level)
            Progress.UpgradeGubLevel(race, "", sendVisualEvent: false);
    }

    private static void BringTurtleBeforeItsFirstSlot()
    {
        // The constructor has already brought Turtle to level 2, and levels don't go down, so only
        // a slot that opens later will do.
        var slot = MetagameInfo.Instance.GubsData.GetLevelUpgrades(GubRaceID.Turtle, false).First(entry => entry.level > 2 && entry.upgradesIds.Exists(Upgrade.IsSlotUnlock));
        SetLevel(GubRaceID.Turtle, slot.level - 1);
        Progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.NotStarted;
        // Exactly what the next level costs, so a single upgrade opens the slot.
        Give(slot.upgradeCost, slot.shardsRequired);
    }

    private static void GiveNewArtefact()
    {
        // With the tutorial at this step the artefact can be used without the introduction coming
        // first.
        Progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        ArtefactManager.Instance.UnlockArtefact(ArtefactEffectIds.RAW_POWER, "");
    }

    /// <summary>
    /// Adds to what the player has, and the shards go to Turtle whichever Gub is shown. Tests that
    /// expect 0 shards after an upgrade count on there being none before.
    /// </summary>
    private static void Give(int coins, int shards)
    {
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.Soft, coins, "", "", "");
        ShardManager.AddGubShards(GubRaceID.Turtle, shards, "");
    }

    private void OpenPage(GubRaceID race)
    {
        // The page asks for this Gub when it opens, so it must be set before the scene is loaded.
        // It goes before the selected Gub, which stays as it was.
        GubInfoScreen.SetOverridedGubId(race);
        m_player.Load("GubInfoScene");
    }

    private void WaitForScene(string name)
    {
        m_player.WaitFor(() => Scenes.Current.Name == name, what: name);
        // The name changes as soon as the scene is current; the half second gives its screen time
        // to be ready for taps.
        m_player.Run(0.5f);
    }
}
