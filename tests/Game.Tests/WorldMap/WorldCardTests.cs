/*
 * Checks how the milestones of the linear trophy road are paid and shown on the world cards, with
 * the hex map switched off by the constructor. A test changes the trophies or the migration flags
 * first and then calls ShowWorlds, which builds the carousel from that state. StatesOf reads each
 * marker's animator state: a fresh payment stands at "Claiming" until MastryPointsChanged is
 * raised and a frame has run. The migration tests go through HexMapMigrationController and compare
 * balances and world indices as well.
 */
namespace Mirelo.Tests;

public class WorldCardTests : GameTest
{
    private readonly ScriptedPlayer m_player = new();
    private readonly SceneObject m_canvas;

    public WorldCardTests()
    {
        Settings.LoadBuiltIn();
        // Has to follow the loading of the settings, which would bring back the built-in value.
        Settings.general.hexMapEnabled = false;
        Hub.ForceSkipTutorial();
        m_canvas = new SceneObject("PopupCanvas").Add<Canvas>().Object;
        m_canvas.Add<PopupCanvas>();
    }

    private static MetagameInfo Hub => MetagameInfo.Instance;

    [Fact]
    public void AMilestoneIsShownAsPaidOnceAfterTheMatchThatReachedIt()
    {
        // Thirty trophies reach the first milestone and fall short of the second at 40, hence one
        // marker in motion and one waiting.
        Hub.PlayerProgress.OnMatchCompletedGainedTrophies(30);
        Assert.NotNull(Hub.lastEarntTrophyRoadMilestone);
        var carousel = ShowWorlds();
        Assert.Equal(["Claiming", "Waiting"], StatesOf(carousel.items[0]!));
        Assert.Equal("30/40", TextsOf(carousel.items[0]!).Single(text => text.Contains('/')));

        EventManager.Instance.Raise(new MastryPointsChanged());
        m_player.Frame();
        Assert.Equal(["Claimed", "Waiting"], StatesOf(carousel.items[0]!));
    }

    /// <summary>Two worlds may have a milestone at the same number.</summary>
    [Fact]
    public void AMilestoneIsShownInItsOwnWorldWhereverTheMatchWasPlayed()
    {
        var milestones = Hub.WorldsData.GetTrophyRoadMilestones(WorldID.LevelFour);
        // Finds a world whose second milestone stands at the same number as the first one of
        // LevelFour. Its index serves both as the selected world and as the place in the carousel.
        var twin = Hub.WorldsData.GetWorldsIds().FindIndex(world => Hub.WorldsData.GetTrophyRoadMilestones(world)[1].trophiesToUnlock == milestones[0].trophiesToUnlock);
        // Milestones count from the start of their world, so the left bound is added to land
        // exactly on the first one.
        Hub.PlayerProgress.PlayerProgressData.MaxReachedMasteryPoints = WorldProgress.CalculateLeftBound(WorldID.LevelFour) + milestones[0].trophiesToUnlock;
        Hub.PlayerProgress.ProvideReward(milestones[0], -1);
        Hub.WorldsData.GetWorldsIds().ForEach(world => Hub.PlayerProgress.OnWorldIntroduced(Hub.WorldsData.GetWorldIndex(world)));
        Hub.SetSelectedWorldId(twin);

        var carousel = ShowWorlds();
        Assert.Equal(["Claiming", "Waiting"], StatesOf(carousel.items[Hub.WorldsData.GetWorldIndex(WorldID.LevelFour)]!));
        // The twin is the selected world and shares the number, yet both its milestones must rest
        // at "Claimed". Matching by number alone would set its second marker in motion.
        Assert.Equal(["Claimed", "Claimed"], StatesOf(carousel.items[twin]!));
    }

    [Fact]
    public void AMigrationPaysTheRoadAndWalksAlongIt()
    {
        // These points lie in the second world, past its first milestone, so the walk must end at
        // index 1.
        Hub.PlayerProgress.PlayerProgressData.MaxReachedMasteryPoints = 150;
        Hub.PlayerProgress.GetHexMapProgressData().needToMigrateToLinearMap = true;
        var carousel = ShowWorlds();
        // Begins after the cards are built, so that only what the migration raises is counted.
        ListenTo<ShouldChangeMenuTouchBlock>();
        var migration = new HexMapMigrationController();
        Assert.Equal(HexMapMigrationType.OldMapIntro, migration.CheckMigrationVisual());
        migration.ShowMigrationPopup();
        m_player.Run(1);

        Assert.False(ScriptedPlayer.Sees("Back"));
        while (ScriptedPlayer.Sees("Forward"))
        {
            m_player.Tap("Forward");
            m_player.Run(0.5f);
        }
        m_player.Tap("OK");
        // The second touch block event marks the end of the walk, and the carousel is looked at
        // only then.
        m_player.WaitFor(() => Raised.Count == 2, atMost: 15, "the walk");
        Assert.Equal(1, carousel.GetSelectedIndex());
        Assert.True(Hub.PlayerProgress.IsWorldIntroduced(1));
        Assert.False(HexMapMigrationController.ShouldMigrateToOldMap());
        Assert.False(HexMapMigrationController.IsShowing);
        Assert.Equal(["Claiming", "Waiting"], StatesOf(carousel.items[1]!));
        EventManager.Instance.Raise(new MastryPointsChanged());
        m_player.Frame();
        Assert.Equal(["Claimed", "Waiting"], StatesOf(carousel.items[1]!));
        Assert.Empty(Errors);
    }

    /// <summary>H and L are starts with the hex and the linear map; after a small letter the game ends before its menu.</summary>
    [Theory]
    [InlineData("HL")]
    [InlineData("hLHL")]
    [InlineData("HlHL")]
    public void WhoComesBackFromTheHexMapIsPaidAsIfHeHadStayed(string starts)
    {
        Hub.PlayerProgress.GetHexMapProgressData().lastPlayedHexMap = false;
        // Taken before the 50 trophies, so whatever they pay is part of the difference checked at
        // the end.
        var before = Balances();
        Hub.PlayerProgress.OnMatchCompletedGainedTrophies(50);
        // As the menu does when it announces the world.
        Hub.SetHighestUnlockedWorldInd(1);

        // In "hLHL" the first start ends without its migration, the next three pass theirs, and
        // only the capital H adds trophies. Each turn reloads the settings, as EndGame comes
        // first, and saves at its end for the next one.
        foreach (var start in starts)
        {
            EndGame();
            Settings.LoadBuiltIn();
            Settings.general.hexMapEnabled = char.ToUpper(start) == 'H';
            if (char.IsUpper(start))
                PassMigration();
            // Sets the points to the full length of the first four worlds. Being a fixed total, it
            // adds nothing when a second H comes, as in "HlHL".
            if (start == 'H')
                Hub.PlayerProgress.PlayerProgressData.MaxReachedMasteryPoints = Hub.WorldsData.GetWorldsIds().Take(4).Sum(Hub.WorldsData.GetTrophiesToComplete);
            Hub.PlayerProgress.SaveToPrefs(false);
        }

        var road = Hub.WorldsData.GetWorldsIds().Take(4).SelectMany(Hub.WorldsData.GetTrophyRoadMilestones).ToLookup(milestone => milestone.currencyType, milestone => milestone.amount);
        // Each milestone of the four worlds must be paid exactly once, however often the maps were
        // changed. A missing or repeated payment would show in coins or gems.
        Assert.Equal((before.Coins + road[CurrencyType.Soft].Sum(), before.Gems + road[CurrencyType.Hard].Sum()), Balances());
        // Four finished worlds have indices 0 to 3, so the highest unlocked one is 4.
        Assert.Equal(4, Hub.GetHighestUnlockedWorldInd());

        static (int Coins, int Gems) Balances() => (Hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft), Hub.CurrencyManager.GetStoredAmount(CurrencyType.Hard));
    }

    /// <summary>
    /// Does nothing when no migration is due. Otherwise it shows the popup for a second and clears
    /// it without tapping through, so the payment may not depend on the player reaching OK.
    /// </summary>
    private void PassMigration()
    {
        var migration = new HexMapMigrationController();
        if (migration.CheckMigrationVisual() == HexMapMigrationType.None)
            return;
        migration.ShowMigrationPopup();
        m_player.Run(1);
        migration.Clear();
    }

    private Carousel ShowWorlds()
    {
        var carousel = Content.WorldCards.AddWorlds(m_canvas);
        // The helper chooses the card to begin with from the current progress, so trophies and
        // selected world must be set before this call.
        carousel.Setup(Hub.WorldsData.GetWorldsCount(), null, MainMenuCarouselHelper.GetWorldIndexToShowInCarousel());
        m_player.Run(0.1f);
        return carousel;
    }

    /// <summary>
    /// Evaluated lazily and asked for anew at each check, so it gives the states at that moment.
    /// </summary>
    private static IEnumerable<string> StatesOf(CarouselItem card) =>
        card.Object.GetAllInChildren<StageRewardMilestone>().Select(marker => marker.m_animator!.CurrentState);

    private static IEnumerable<string> TextsOf(CarouselItem card) => card.Object.GetAllInChildren<Label>().Select(label => label.Text);
}
