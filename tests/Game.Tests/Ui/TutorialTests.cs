/*
 * Checks the tutorial's stages, from the helpers of their base class to whole scenes played by a
 * ScriptedPlayer, and the introduction of artefacts that follows them. The current stage is an
 * index into the tutorial's list, kept in Hub.CurrentTutorialStage; tests find it with StageOf and
 * set it before they load a scene, since the scene starts the stage that is current then. Tests of
 * the helpers put a bare Stage on a small canvas instead. One test loads no scene and adds up the
 * list's numbers to see that what stages ask for can be paid.
 */
namespace Mirelo.Tests;

public class TutorialTests : GameTest
{
    private static readonly GubRaceID Learner = GubRaceID.Origin;

    public TutorialTests()
    {
        Settings.LoadBuiltIn();
        UseTutorial(Tutorial);
    }

    /// <summary>
    /// xUnit calls this after each test. The empty database takes the place of the tutorial that
    /// the constructor put in use.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        UseTutorial(new TutorialDatabase());
    }

    private static MetagameInfo Hub => MetagameInfo.Instance;

    /// <summary>
    /// Adds nothing of its own, so the base class's helpers can be tried without the script of a
    /// real stage.
    /// </summary>
    private class Stage : BaseTutorialProcessor;

    private static T Make<T>() where T : BaseTutorialProcessor, new() => new SceneObject("Stage").Add<T>();

    [Fact]
    public void APopupThatIsClosedTooEarlyStaysUntilTheStageCanHearOfIt()
    {
        new SceneObject("Canvas") { Tag = "GameCanvas" }.Add<Canvas>();
        var stage = Make<Stage>();
        stage.Run(stage.LaunchPopupAndWaitForClosing(new("Popup", root => root.Add<TutorialPopup>())));
        Run(0.5f);
        // Comes too early, at about 0.5: the stage doesn't count it and the popup has to be there
        // again. The second try, at about 1.0, finds the same request accepted.
        Scenes.FindComponent<TutorialPopup>()!.CloseOrOkClicked();
        Run(0.1f);
        Assert.False(stage.PopupIsClosed());

        Run(0.4f);
        Scenes.FindComponent<TutorialPopup>()!.CloseOrOkClicked();
        Run(0.1f);
        Assert.True(stage.PopupIsClosed());
        Assert.Null(Scenes.FindComponent<TutorialPopup>());
    }

    [Fact]
    public void AStageIsDoneOnceAndThenHearsNothingMore()
    {
        var stage = Make<Stage>();
        stage.CompleteAfterEvent<GoToPlay>();
        // Raised twice before a frame passes and once after it. If more than one counted, the
        // stage would stand at 2 or 3 instead of 1.
        EventManager.Instance.Raise(new GoToPlay());
        EventManager.Instance.Raise(new GoToPlay());
        Frame();
        EventManager.Instance.Raise(new GoToPlay());
        Assert.Equal(1, Hub.CurrentTutorialStage);
    }

    [Fact]
    public void AFingerWhoseTargetIsGoneLeavesNothingBehind()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Object.Add<CameraControllerGame>(controller => controller.m_camera = camera);
        new SceneObject("Canvas") { Tag = "GameCanvas" }.Add<Canvas>();
        var (stage, target) = (Make<Stage>(), new SceneObject("Gub"));
        // The condition for ending is never met, so the routine can stop only because its target
        // is destroyed, and it has to remove the finger then.
        var routine = stage.Run(stage.LaunchFingerAnimation(stage.Object, target, () => false, useTutorialCanvas: false));
        Run(0.2f);
        Assert.True(ScriptedPlayer.Sees("FingerTutorial"));
        target.Destroy();
        Run(0.1f);
        Assert.False(routine!.IsRunning);
        Assert.False(ScriptedPlayer.Sees("FingerTutorial"));
    }

    [Fact]
    public void OnlyWhatAStageAllowsCanBePressed()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var (play, shop) = (canvas.AddRect("Play").Object.Add<Button>(), canvas.AddRect("Shop").Object.Add<Button>());
        var list = canvas.AddScrollView(vertical: false, horizontal: true);
        (play.Object.Tag, list.Object.Tag) = ("PlayButton", "Carousel");
        new SceneObject("Bar", canvas.Object).Add<ScrollBar>(bar => (bar.IsHorizontal, bar.View) = (true, list));
        var stage = Make<Stage>();

        stage.SetUIEnabled(false);
        Assert.Equal((false, false, false), (play.CanBeUsed, shop.CanBeUsed, list.Horizontal));
        // Frees what carries this tag and tells whether there was such a thing. The shop's button
        // has another tag and stays locked; an unknown tag gives false.
        Assert.True(stage.ToggleUiObject("PlayButton"));
        Assert.True(stage.ToggleUiObject("Carousel"));
        Assert.Equal((true, false, true), (play.CanBeUsed, shop.CanBeUsed, list.Horizontal));
        Assert.False(stage.ToggleUiObject("Nothing"));
    }

    /// <summary>The question whether to leave the game may open at any moment, and a screen may bring its buttons late.</summary>
    [Fact]
    public void AStageHoldsWhatComesLaterButNoPopupOverIt()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var stage = Make<Stage>();
        stage.SetUIEnabled(false);
        // Added after the first lock, so the second call has to catch it. The button inside the
        // popup must stay usable through the same call, or nobody could answer the question.
        var late = canvas.AddRect("Late").Object.Add<Button>();
        var popup = new Template<SimplePopup>("Question", root => root.Add<SimplePopup>()).Instantiate(canvas.Object);
        var answer = popup.Object.AddRect("Answer").Object.Add<Button>();
        stage.SetUIEnabled(false);
        Assert.Equal((false, true), (late.CanBeUsed, answer.CanBeUsed));

        stage.Object.Destroy();
        Frame();
        Assert.True(late.CanBeUsed);
    }

    /// <summary>Goes back right after each other press, before the stage's script can have noticed anything.</summary>
    [Fact]
    public void WhoIsFasterThanTheStageIsLedThereAgain()
    {
        DailyMissionsManager.instance.ContinueCycle();
        DailyMissionsManager.instance.CompleteAllActiveMissions();
        Hub.CurrentTutorialStage = StageOf(nameof(Tutorial7MenuProcessor));
        var player = new ScriptedPlayer();
        player.Load("StageSelectScene");
        // Presses with odd numbers are followed by Escape at once, so the stage is undone in
        // rounds 1, 3, 5 and so on and can get ahead in the even ones. After 19 presses the loop
        // gives up, and the check of the scene fails instead of the test running on forever.
        for (var press = 1; press < 20 && Scenes.Current.Name != "GubPass"; press++)
        {
            player.WaitFor(() => Scenes.FindComponent<ExitAppPopup>() != null || Scenes.FindObject(thing => thing.Name.StartsWith("TutorialHand_")) != null, what: "somewhere to go");
            var hand = Scenes.FindObject(thing => thing.Name.StartsWith("TutorialHand_"));
            player.TapAt(hand?.Position ?? ScriptedPlayer.PointOn(ScriptedPlayer.Find("Stay")));
            if (press % 2 == 1)
                player.PressKey(Key.Escape);
            player.Run(0.5f);
        }
        Assert.Equal("GubPass", Scenes.Current.Name);
        Assert.True(DailyMissionsManager.instance.IsTutorialIndexMissionClaimed(1));
    }

    /// <summary>The stage holds the list as soon as it leads through it; one that was pulled away by then stayed there, out of reach.</summary>
    [Fact]
    public void WhoDragsTheMissionsWhileTheyAppearCanCollectThem()
    {
        DailyMissionsManager.instance.ContinueCycle();
        DailyMissionsManager.instance.CompleteAllActiveMissions();
        var player = OpenMenu(nameof(Tutorial7MenuProcessor));
        player.TapAt(Scenes.FindObject(thing => thing.Name.StartsWith("TutorialHand_"))!.Position);
        player.WaitFor(() => Scenes.FindComponent<DailyMissionsPopup>() != null, what: "the missions");
        // Pulls the list from the middle to the corner while the popup is still appearing. The
        // claim button must be within reach afterwards.
        player.Drag(Screen.Size / 2, Screen.Size, seconds: 1);
        player.Run(1);
        player.Tap("MissionClaimButton");
        player.Run(1);
        Assert.True(DailyMissionsManager.instance.IsTutorialIndexMissionClaimed(0));
    }

    /// <summary>For instance since the battle couldn't begin.</summary>
    [Theory]
    [InlineData(nameof(Tutorial1BattleProcessor), "GameplayScene")]
    [InlineData(nameof(Tutorial7MenuProcessorGubPass), "GubPass")]
    [InlineData(nameof(Tutorial4MenuProcessor2), "GubSelectionScene")]
    public void WhoLandsInTheMenuIsLedToTheStage(string stage, string scene)
    {
        Hub.CurrentTutorialStage = StageOf(stage);
        var player = new ScriptedPlayer();
        player.Load("StageSelectScene");
        SceneObject? hand = null;
        // The condition also stores what it finds, so the hand tapped next is the one that ended
        // the wait.
        player.WaitFor(() => (hand = Scenes.FindObject(thing => thing.Name.StartsWith("TutorialHand_"))) != null, what: "the hand");
        player.TapAt(hand!.Position);
        player.WaitFor(() => Scenes.Current.Name == scene, atMost: 30, scene);
        // Being led to the right scene must not count as having done the stage, so the index stays
        // where it was.
        Assert.Equal(StageOf(stage), Hub.CurrentTutorialStage);
    }

    [Fact]
    public void AStageEndsWithItsBattleEvenIfAnotherBeginsAtOnce()
    {
        Hub.CurrentTutorialStage = StageOf(nameof(Tutorial2BattleProcessor));
        var player = new ScriptedPlayer();
        player.Load("GameplayScene");
        player.WaitFor(BaseTutorialBattleProcessor.GameHasStarted, what: "the battle");
        player.Run(0.1f);
        // Makes sure that the stage's script was there at all; otherwise its absence in the
        // sandbox would show nothing.
        Assert.NotNull(Scenes.FindComponent<BaseTutorialBattleProcessor>());
        Scenes.Load("SandboxScene");
        player.WaitFor(BaseTutorialBattleProcessor.GameHasStarted, what: "the sandbox");
        player.Run(0.1f);
        Assert.Null(Scenes.FindComponent<BaseTutorialBattleProcessor>());
        Assert.Empty(Errors);
    }

    [Fact]
    public void AStageMayLeadOnWithoutAResult()
    {
        var battle = Tutorial.tutorials[0];
        UseTutorial(new TutorialDatabase
        {
            tutorials =
            [
                new()
                {
                    // Copies the first stage with ignoreResultScreen as the point of the test, and
                    // leaves the entry in Tutorial as it is. The second stage is kept in the list
                    // so that there is one to lead on to.
                    tutorialProcessor = battle.tutorialProcessor,
                    processorType = battle.processorType,
                    arenaName = battle.arenaName,
                    matchSettings = battle.matchSettings,
                    ignoreResultScreen = true,
                },
                Tutorial.tutorials[1],
            ],
        });
        var player = new ScriptedPlayer();
        player.Load("GameplayScene");
        player.WaitFor(BaseTutorialBattleProcessor.GameHasStarted, what: "the battle");
        GameManager.Instance!.KillEnemies();
        player.WaitFor(() => Scenes.Current.Name != "GameplayScene", what: "the way on");
        Assert.Equal("BootScene", Scenes.Current.Name);
    }

    [Fact]
    public void TheDisplayWaitsWhileTheEnemyIsVisited()
    {
        Hub.CurrentTutorialStage = StageOf(nameof(Tutorial2BattleProcessor));
        var player = new ScriptedPlayer();
        player.Load("GameplayScene");
        player.WaitFor(BaseTutorialBattleProcessor.GameHasStarted, what: "the battle");
        player.Run(0.1f);
        var display = GUIManager.instance!.m_slidingParts;
        Assert.Equal(0, display.Alpha);
        player.WaitFor(() => display.Alpha == 1, atMost: 20, "the display");
        // Taken at the moment when the display has become fully visible. Parts must still be more
        // than 100 away from their places then, since they fly in from there.
        Assert.All(Scenes.FindComponents<InOutHUDTransition>(), part => Assert.True(part.UiRect.AnchoredPosition.Length() > 100, $"{part} is there before it flies in"));
    }

    /// <summary>The finger holds the view until the spell is cast there.</summary>
    [Fact]
    public void WhoZoomsBehindALessonsPopupSeesTheGubThatTheFingerPointsAt()
    {
        Hub.CurrentTutorialStage = StageOf(nameof(Tutorial2BattleProcessor));
        var player = new ScriptedPlayer(1440);
        player.Load("GameplayScene");
        player.WaitFor(() => Scenes.FindComponent<TutorialPopup>() != null, atMost: 30, "the popup");
        // Zooms in at the corner until the player's own Gub is out of view, which the check below
        // confirms. Closing the popup must then bring the camera back to it.
        Input.FeedPointerMove(Screen.Size);
        Input.FeedWheel(100);
        player.Run(1);
        var own = GameManager.Instance!.HumanPlayer!.FirstGub!.Object;
        Assert.False(Camera.Main!.View.Contains(own.Position));

        Scenes.FindComponent<TutorialPopup>()!.CloseOrOkClicked();
        player.WaitFor(() => ScriptedPlayer.Sees("FingerTutorial"), what: "the finger");
        player.Run(1.2f);
        Assert.True(Camera.Main.View.Contains(own.Position));
    }

    /// <summary>Who comes back later may open any page while the stage waits for one.</summary>
    [Theory]
    [InlineData(GubRaceID.Frog, "Back", "GubSelectionScene")]
    [InlineData(GubRaceID.Turtle, "Select", "StageSelectScene")]
    public void AnotherGubsPageIsNoTrapDuringTheTraining(GubRaceID race, string wayOut, string scene)
    {
        // The Turtle is owned and can be selected, which leads to the menu; the Frog isn't
        // unlocked here, and its page is left with Back. The shards and coins let the Learner's
        // upgrade be paid, so the stage has something to wait for.
        Hub.PlayerProgress.UnlockGub(GubRaceID.Turtle, "", sendVisualEvent: false);
        ShardManager.AddGubShards(Learner, 1000, "");
        Hub.CurrencyManager.SetBalance(CurrencyType.Soft, 1000);
        Hub.CurrentTutorialStage = StageOf(nameof(Tutorial4MenuProcessor2));
        GubInfoScreen.SetOverridedGubId(race);
        var player = new ScriptedPlayer();
        player.Load("GubInfoScene");
        player.Run(1);
        player.Tap(wayOut);
        player.WaitFor(() => Scenes.Current.Name == scene, what: scene);
    }

    /// <summary>What stages wait for has to come true, whether the battles were won or lost.</summary>
    [Fact]
    public void WhatTheStagesPointAtIsThereByThen()
    {
        var (stages, levels) = (Tutorial.tutorials, Hub.GubsData.GetLevelUpgrades(Learner, false));
        // Running totals of what a player has by each stage. Coins and trophies of a stage are
        // added before its case is looked at, so its own winnings count towards what it asks for.
        var (coins, shards, points, trophies, missions, level) = (0, 0, 0, 0, 0, 0);
        var pass = Settings.data.gubPassRewards.Where(row => row.season == Settings.data.gubPassRewards[0].season && !row.repeated).ToList();
        foreach (var stage in stages)
        {
            coins += stage.forcedSoftCurrencyWon;
            trophies += stage.forcedTrophiesWon;
            switch (stage.tutorialProcessor!.Name)
            {
                case nameof(Tutorial3MenuProcessor) or nameof(Tutorial7MenuProcessor) or nameof(Tutorial9MenuProcessor):
                    // The index moves on after the points are added. With one mission done,
                    // missions is 1, so the next stage at the pass needs the points of rows 0 and
                    // 1 together and takes the free reward of row 1.
                    points += Settings.data.tutorialMissionsData[missions++].rewardValue;
                    break;
                case nameof(Tutorial3MenuProcessorGubPass) or nameof(Tutorial7MenuProcessorGubPass) or nameof(Tutorial9MenuProcessorGubPass):
                    Assert.True(points >= pass.Take(missions + 1).Sum(row => row.points), $"reward {missions} of the pass isn't reached");
                    var reward = Settings.data.rewards.First(row => row.id == pass[missions].freeRewardId);
                    shards += reward.gubShards.Where(entry => entry.gubRace == Learner).Sum(entry => entry.amount);
                    break;
                case nameof(Tutorial4MenuProcessor2) or nameof(Tutorial7MenuProcessorInfoScreen):
                    // The level is raised before it is used, so the first upgrade is paid with the
                    // prices at index 1 and the second with those at 2. Both prices are then taken
                    // off the totals.
                    var price = levels[++level];
                    Assert.True(shards >= price.shardsRequired && coins >= price.upgradeCost, $"level {level} can't be paid");
                    (shards, coins) = (shards - price.shardsRequired, coins - price.upgradeCost);
                    break;
            }
        }
        // Proves that the cases above were really met. If a processor were missing from the list,
        // the loop would check less and still pass without this.
        Assert.Equal((3, 2), (missions, level));
        Assert.True(trophies >= Settings.data.hexMapBridges[0].trophiesCost);
    }

    /// <summary>Battles that were broken off bring no trophies.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnTheLinearMapTheTutorialShowsTheWorldThatItsTrophiesOpenAndGoesOn(bool hasTrophies)
    {
        Settings.general.hexMapEnabled = false;
        // Gives either the trophies of all stages together or none. With none, no world may be
        // announced, and the hand has to appear without a tap on OK.
        Hub.PlayerProgress.OnMatchCompletedGainedTrophies(hasTrophies ? Tutorial.tutorials.Sum(stage => stage.forcedTrophiesWon) : 0);
        var player = OpenMenu(nameof(Tutorial9MenuProcessor));
        if (hasTrophies)
            player.Tap("OK");
        player.WaitFor(() => ScriptedPlayer.Sees("TutorialHand_GubPassSelect"), what: "the way on");
        Assert.Equal(hasTrophies, Hub.PlayerProgress.IsWorldIntroduced(1));
    }

    [Fact]
    public void AfterTheLastStageTheWorldsCanBeSwiped()
    {
        Settings.general.hexMapEnabled = false;
        Hub.PlayerProgress.SetGreetingShown(true);
        var player = OpenMenu(nameof(Tutorial11MenuProcessor));
        player.Tap("OK");
        player.Run(1);
        player.Drag(new Vector2(1300, 600), new Vector2(600, 600));
        player.Run(1);
        Assert.True(Scenes.FindComponent<Carousel>()!.GetSelectedIndex() > 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ANewFriendIsAnnouncedOnlyToWhoHasOne(bool hasOne)
    {
        // The tooltip about a friend depends on this second Gub, while the hand at the selection
        // has to show in both cases.
        if (hasOne)
            Hub.PlayerProgress.UnlockGub(GubRaceID.Turtle, "", sendVisualEvent: false);
        OpenMenu(nameof(Tutorial9MenuProcessor2));
        Assert.Equal((true, hasOne), (ScriptedPlayer.Sees("TutorialHand_GubSelect"), ScriptedPlayer.Sees("GoToGubTooltip")));
    }

    [Fact]
    public void KeysTurnNoCardsWhileTheStagePointsAtOne()
    {
        var (player, carousel) = OpenCollection(nameof(Tutorial4MenuProcessor));
        player.PressKey(Key.Right);
        player.Run(1);
        Assert.Equal(0, carousel.GetSelectedIndex());
    }

    [Fact]
    public void ASwipeThatGoesTooFarIsDoneAgain()
    {
        Hub.PlayerProgress.UnlockGub(GubRaceID.Turtle, "", sendVisualEvent: false);
        var (player, carousel) = OpenCollection(nameof(Tutorial10MenuProcessor));
        // The Turtle is at index 1, where the lesson wants the player to stop. Going on to 5 is
        // the swipe too far, from which the stage must lead back.
        carousel.SelectItem(1, animated: false);
        carousel.SelectItem(5, animated: false);
        player.Run(0.5f);
        Assert.True(ScriptedPlayer.Sees("FingerTutorial"));
        var stage = Scenes.FindComponent<Tutorial10MenuProcessor>()!;
        // A finger that moves from left to right pulls earlier cards into view, which is the way
        // back from 5 to 1.
        Assert.True(stage.m_swipeFrom.Position.X < stage.m_swipeTo.Position.X, "the finger points further away");
        carousel.SelectItem(1, animated: false);
        player.Run(0.5f);
        player.Tap("Select");
        player.Run(0.5f);
        Assert.Equal(GubRaceID.Turtle, Hub.PlayerGubSelected);
    }

    /// <summary>
    /// Gives the index of the first stage with that processor, or -1 if the list has none. Passing
    /// nameof keeps the names in step with the classes.
    /// </summary>
    private static int StageOf(string processor) => Array.FindIndex(Tutorial.tutorials, entry => entry.tutorialProcessor!.Name == processor);

    /// <summary>
    /// Starts the menu in a given stage. The index is set before loading, and the wait gives the
    /// stage time to show its hand or popup.
    /// </summary>
    private static ScriptedPlayer OpenMenu(string stage)
    {
        Hub.CurrentTutorialStage = StageOf(stage);
        var player = new ScriptedPlayer();
        player.Load("StageSelectScene");
        player.Run(2);
        return player;
    }

    private static (ScriptedPlayer, Carousel) OpenCollection(string stage)
    {
        Hub.CurrentTutorialStage = StageOf(stage);
        var player = new ScriptedPlayer();
        player.Load("GubSelectionScene");
        player.Run(1);
        return (player, Scenes.FindComponent<Carousel>()!);
    }

    /// <summary>The training brings the first slot, but then the tutorial leads on to the next battle.</summary>
    [Fact]
    public void WhoGotASlotWithinTheTutorialIsLedToTheArtefactsAfterIt()
    {
        ShardManager.AddGubShards(Learner, 1000, "");
        Hub.CurrencyManager.SetBalance(CurrencyType.Soft, 1000);
        // Otherwise the greeting would come first on the visit after the tutorial, and the tap on
        // OK would close that instead.
        Hub.PlayerProgress.SetGreetingShown(true);
        Hub.CurrentTutorialStage = StageOf(nameof(Tutorial4MenuProcessor2));
        var player = new ScriptedPlayer();
        player.Load("GubInfoScene");
        player.Run(1);
        player.Tap("Upgrade");
        player.Run(2);
        // Ends the tutorial right after the upgrade that brought the slot, so the next visit to
        // the menu has to remember it.
        Hub.ForceSkipTutorial();
        player.Load("StageSelectScene");
        player.Run(2);
        player.Tap("OK");
        player.WaitFor(() => Scenes.FindComponent<ArtefactTutorialPopup1>() != null, what: "the first artefact");
        player.Run(1);
        player.Tap("OK");
        player.WaitFor(() => ScriptedPlayer.Sees("Claim"), what: "the present");
        player.Run(1);
        player.Tap("Claim");
        player.WaitFor(() => Scenes.FindComponent<ArtefactTutorialPopup3>() != null, what: "a word about slots");
        var slots = Scenes.FindComponent<GubInfoScreen>()!.m_artefactVisualContainer;
        // Of all the slots, just one may be marked, namely where the new artefact can go.
        Assert.Single(slots.Object.GetAllInChildren<AttentionMark>(), mark => mark.m_container.Active);
    }

    /// <summary>Never beside another popup, and not in the visit in which the tutorial ends.</summary>
    [Fact]
    public void ThePlayerIsGreetedOnceInAVisitAfterTheTutorial()
    {
        // At this step the menu has the artefact popup to show, which competes with the greeting.
        // It is left open in the first visit, so it is still due in the second, where the greeting
        // comes alone, and returns in the third.
        Hub.PlayerProgress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.CanShortcut;
        var player = OpenMenu(nameof(Tutorial11MenuProcessor));
        player.Tap("OK");
        player.Run(1);
        Assert.Equal("Artefacts!", TitleOfTheOnlyPopup());
        VisitAgain();
        Assert.Equal("Glad you're here!", TitleOfTheOnlyPopup());
        player.Tap("OK");
        player.Run(1);
        Assert.Empty(Scenes.FindComponents<SimplePopup>());
        VisitAgain();
        Assert.Equal("Artefacts!", TitleOfTheOnlyPopup());

        void VisitAgain()
        {
            player.Load("StageSelectScene");
            player.Run(1);
        }

        static string TitleOfTheOnlyPopup() => Assert.Single(Scenes.FindComponents<SimplePopup>()).Object.GetInChildren<Label>()!.Text;
    }

    [Fact]
    public void ArtefactsAreIntroducedStepByStep()
    {
        Hub.ForceSkipTutorial();
        Assert.False(ArtefactTutorialController.NeedShowInitialPopup());
        ArtefactTutorialController.OnArtefactSlotUnlocked();
        Assert.Equal((true, true, false), (ArtefactTutorialController.IsFeatureUnlocked(), ArtefactTutorialController.NeedShowInitialPopup(), ArtefactTutorialController.NeedShowInitialMainMenu()));
        ArtefactTutorialController.OnInitialRewardGiven();
        Assert.True(ArtefactTutorialController.NeedShowArtefactPopup());
        ArtefactTutorialController.OnArtefactPopupShown();
        Assert.True(ArtefactTutorialController.NeedShowMainMenuTutorial());
        // Another slot in the middle of the introduction must not set it back to the first popup.
        ArtefactTutorialController.OnArtefactSlotUnlocked();
        Assert.True(ArtefactTutorialController.NeedShowMainMenuTutorial());
        Assert.Equal(3, ArtefactTutorialController.GetInitialRewards().Count);

        var meant = Settings.artefactSettings.initialArtefact;
        // The artefact meant as the present may already have come from a chest. The three rewards
        // must then still hold exactly one artefact, and it has to be one that the player doesn't
        // own.
        ArtefactManager.Instance.UnlockArtefact(meant, "chest");
        var given = Assert.Single(ArtefactTutorialController.GetInitialRewards().SelectMany(reward => reward.GetArtefacts()));
        Assert.False(ArtefactManager.Instance.IsArtefactUnlocked(given));
    }
}
