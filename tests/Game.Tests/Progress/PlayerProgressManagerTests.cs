/*
 * Tests the progress manager through the hub: when it saves, what is back after a restart, how
 * worlds and gubs are unlocked and upgraded, and which events are raised on the way. The numbers
 * come from the small configuration of ProgressTest, and a restart runs the game again on the
 * saved text. WritesInNextFrame detects a save by planting a marker in the preferences and looking
 * whether a frame replaces it. Tests that count events touch the hub before they listen.
 */
namespace Mirelo.Tests;

public class PlayerProgressManagerTests : ProgressTest
{
    [Fact]
    public void ChangesOfAFrameAreWrittenOnceAndNothingWithoutAChange()
    {
        _ = Hub;
        // Takes up whatever the start itself wants to save, so that the first check begins with
        // nothing pending.
        Frame();

        Assert.False(WritesInNextFrame());
        Progress.SetGreetingShown(true);
        Progress.SetPlayerNickname("ANN");
        Assert.True(WritesInNextFrame());
        Assert.False(WritesInNextFrame());

        // Neither call may write at once: the marker is planted afterwards and would cover such a
        // write, and the check would fail.
        Progress.SaveToPrefs(false);
        Progress.SaveToPrefs(true);
        Assert.True(WritesInNextFrame());
    }

    [Fact]
    public void ProgressIsThereAfterARestart()
    {
        Wallet.IncreaseBalance(CurrencyType.Soft, 70, "", "", "");
        Progress.UnlockGub(GubRaceID.Frog, "", false);
        Hub.PlayerGubSelected = GubRaceID.Frog;
        Restart();

        // Levels count from 0 here, so a gub that has just been unlocked reports 0 while its
        // configuration row says 1.
        Assert.Equal((70, 0, GubRaceID.Frog), (Wallet.GetStoredAmount(CurrencyType.Soft), Progress.GetGubLevel(GubRaceID.Frog), Hub.PlayerGubSelected));
        Assert.Equal([GubRaceID.Origin, GubRaceID.Frog], Progress.GetUnlockedGubs());
        // Virus is the one rare gub and still locked; Origin and Frog are the two common ones, and
        // both are owned by now.
        Assert.False(Progress.AreAllGubsUnlocked(GubRarity.Rare));
        Assert.True(Progress.AreAllGubsUnlocked(GubRarity.Common));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("{\"playerNickname\":null}")]
    public void ADocumentWithoutANameBelongsToAPlayerWithoutOne(string document)
    {
        Progress.Init(document, AppConfig.CurrentSaveVersion, null);
        Assert.Equal("", Progress.GetPlayerNickname());
    }

    [Fact]
    public void TheSavedWorldsFollowTheConfiguredList()
    {
        Progress.UnlockWorld(1);
        Progress.UnlockWorld(2);
        // Takes LevelTwo out of the list. Its saved entry has to go at the restart, while LevelOne
        // keeps its unlock.
        Worlds.RemoveAt(2);
        RegisterWorlds();
        Restart();
        Assert.Equal([false, true], Document.WorldProgressEntries.Select(world => world.unlocked));

        Worlds.Add(new() { worldID = WorldID.LevelNine });
        RegisterWorlds();
        Restart();
        // The new world takes index 2, which LevelTwo held while it was unlocked. It must start
        // locked, so the old unlock may not be handed on by index.
        var added = Document.WorldProgressEntries[2];
        Assert.Equal((2, WorldID.LevelNine, false), (added.worldIndex, added.worldId, added.unlocked));
    }

    [Fact]
    public void TheHighestUnlockedWorldIsTheLastOneThatIsOpen()
    {
        Progress.UnlockWorld(2);
        Assert.Equal(WorldID.LevelTwo, Progress.GetHighestUnlockedWorldId());
        Assert.False(Progress.IsWorldUnlocked(1));
        // World 1 stays locked between two open ones. The count is 2 because the first world is
        // open without having been unlocked, and world 2 was unlocked above.
        Assert.Equal(2, Progress.NumUnlockedWorlds);

        Progress.LockWorlds();
        // With the unlocks gone, points alone open worlds: 100 is just what the first world needs
        // to be complete, so LevelOne opens. Being open doesn't make it introduced, as the next
        // check shows.
        Document.SetMaxReachedMasteryPoints(100);
        Assert.Equal(WorldID.LevelOne, Progress.GetHighestUnlockedWorldId());
        Assert.Equal((true, false), (Progress.IsWorldIntroduced(0), Progress.IsWorldIntroduced(1)));
    }

    [Fact]
    public void ALevelIsAnnouncedWithAllItBrings()
    {
        _ = Hub;
        ListenTo<GubUnlocked>();
        ListenTo<GubUnlockedVisual>();
        ListenTo<GubUpgraded>();
        ListenTo<SlotUnlocked>();

        // Unlocking raises three events: the unlock, its visual twin because that was asked for,
        // and an upgrade for the first level. Each of the next two calls raises an upgrade and a
        // slot, since configured levels 2 and 3 each bring one. The last call raises nothing.
        Progress.UnlockGub(GubRaceID.Frog, "shop", sendVisualEvent: true);
        Progress.UpgradeGubLevel(GubRaceID.Frog, "", sendVisualEvent: false);
        Progress.UpgradeGubLevel(GubRaceID.Frog, "", sendVisualEvent: false);
        Progress.UpgradeGubLevel(GubRaceID.Frog, "", sendVisualEvent: true); // has its highest level already

        Assert.Equal(
            [typeof(GubUnlocked), typeof(GubUnlockedVisual), typeof(GubUpgraded), typeof(GubUpgraded), typeof(SlotUnlocked), typeof(GubUpgraded), typeof(SlotUnlocked)],
            Raised.Select(message => message.GetType()));
        Assert.Equal("shop", ((GubUnlocked)Raised[0]).reason);
        Assert.Equal(2, ((SlotUnlocked)Raised[^1]).newGubLevel);
        Assert.Equal(2, Progress.GetGubLevel(GubRaceID.Frog));
    }

    [Fact]
    public void AGubCanBeUpgradedWhenShardsAndCoinsPayForIt()
    {
        // The next level costs 10 shards and 100 coins. The shards alone are not enough, and
        // exactly the price is.
        Progress.AddShards(GubRaceID.Origin, 10);
        Assert.False(Progress.CanUpgradeGub(GubRaceID.Origin));
        Wallet.IncreaseBalance(CurrencyType.Soft, 100, "", "", "");
        Assert.True(Progress.CanUpgradeGub(GubRaceID.Origin));
        Assert.Equal(1, Hub.gubsToUpgrade);

        Progress.AddShards(GubRaceID.Frog, 100);
        Assert.False(Progress.CanUpgradeGub(GubRaceID.Frog)); // locked

        // Rows are named by race and level, so this drops Origin's second level. The proxies are
        // built again to take in the change; shards and coins are still there, so only the missing
        // row can turn the answer to false.
        Config.gubsLevels = [.. Config.gubsLevels.Where(row => row.id != "Origin2")];
        Hub.InitializeDataProxies();
        Assert.False(Progress.CanUpgradeGub(GubRaceID.Origin)); // its price is missing
        // Taking more than the 100 shards that are there stops at 0.
        Progress.AddShards(GubRaceID.Frog, -1000);
        Assert.Equal(0, Progress.GetGubShardCount(GubRaceID.Frog));
    }

    /// <summary>
    /// Without tutorials the player is at the end already, so skipping raises nothing. With one
    /// tutorial the stage goes from 0 to 1, and TutorialEnd is raised only when posting is allowed.
    /// </summary>
    [Theory]
    [InlineData(0, true, false)]
    [InlineData(1, true, true)]
    [InlineData(1, false, false)]
    public void TheTutorialStageOnlyRises(int stages, bool posts, bool raises)
    {
        UseTutorials([.. Enumerable.Range(0, stages).Select(_ => new TutorialSettings())]);
        _ = Hub;
        ListenTo<TutorialEnd>();

        PlayerProgressManager.ForceSkipTutorial(Document, dontPostAnalytics: !posts);
        // A lower stage is ignored, so the stage checked below is still the one the skip has
        // reached.
        PlayerProgressManager.SetCurrentTutorialStage(Document, -1, false);

        Assert.Equal(raises, Raised.Count == 1);
        Assert.Equal(stages, Hub.CurrentTutorialStage);
        Assert.True(Hub.IsTutorialFinished);
    }

    [Fact]
    public void DevelopersCanTakeGubsBackToTheStart()
    {
        Progress.UnlockGub(GubRaceID.Frog, "", false);
        MasteryManager.AddGubMasteryPoints(GubRaceID.Origin, 10);
        // Virus is locked, yet it can hold shards, so the reset has to reach gubs the player
        // doesn't own.
        Progress.AddShards(GubRaceID.Virus, 5);

        Progress.ResetAllMastery();
        Progress.ResetAllShards();
        Assert.Equal((0, 0, 0, 0), (Document.MaxReachedMasteryPoints, Progress.GetGubMasteryPoints(GubRaceID.Origin),
            Progress.GetMaxReachedLevel(GubRaceID.Origin), Progress.GetGubShardCount(GubRaceID.Virus)));
        Progress.ResetGubs();
        // Origin stays because it is configured to be unlocked from the start.
        Assert.Equal([GubRaceID.Origin], Progress.GetUnlockedGubs());
        Progress.DowngradeGubs();
        // Downgrading leaves the three configured gubs unlocked, although only Origin was owned
        // just before.
        Assert.Equal(3, Progress.GetGubUnlockedAmount());
    }

    [Fact]
    public void AMissingLeaderboardIsReportedUnlessItIsExpected()
    {
        Progress.UpdateLeaderboardWinsteak(3, evenIfThereIsNoLeaderboard: false);
        Assert.Equal(3, Progress.GetLeaderboardWinstreak());
        // Without a leaderboard both calls return normally; the flag only decides whether an error
        // is logged. The first call must leave the list empty, so the single error belongs to the
        // second.
        Document.leaderboard = null!;
        Progress.UpdateLeaderboardWinsteak(0, evenIfThereIsNoLeaderboard: true);
        Assert.Empty(Errors);
        Progress.UpdateLeaderboardWinsteak(0, evenIfThereIsNoLeaderboard: false);
        Assert.Contains("Updating leaderboardWinstreak didn't work", Assert.Single(Errors));
    }

    /// <summary>
    /// Registers directly instead of through Replace, because the constructor has already noted the
    /// original for this path. The list is copied, so each change to Worlds needs another call
    /// before the restart.
    /// </summary>
    private void RegisterWorlds() => Resources.Register("Settings/Worlds/WorldsDatabase", () => new WorldsDatabase { allWorlds = [.. Worlds] });

    /// <summary>
    /// Overwrites the saved progress with a marker and runs one frame. Saved text that differs from
    /// the marker means the frame has written. The marker stays in the preferences if nothing was
    /// written, so don't restart right after a false result.
    /// </summary>
    private static bool WritesInNextFrame()
    {
        const string untouched = "untouched";
        Preferences.SetString(PreferenceKeys.PlayerProgressData, untouched);
        Frame();
        return SavedText != untouched;
    }
}
