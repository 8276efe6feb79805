/*
 * Checks the life of the hub that holds the player's document: surviving scene loads, being
 * replaced by a download, and starting from a text that is damaged or comes from a newer version.
 * The hub loads the saved text when it is first used and writes changes with the frame. Most tests
 * therefore change something, run a frame, destroy the hub, alter the saved text and then touch
 * Progress, which loads it anew.
 */
using System.Text.RegularExpressions;

namespace Mirelo.Tests;

public class MetagameInfoTests : ProgressTest
{
    /// <summary>
    /// Registers this assembly as content, so that loading ProgressTestScene can find SetUpScene by
    /// its attribute. This has to happen before the first load, hence the static constructor.
    /// </summary>
    static MetagameInfoTests() => App.UseContent(typeof(MetagameInfoTests).Assembly);

    [SceneSetup("ProgressTestScene")]
    internal static void SetUpScene(Scene scene) => scene.Add("PopupCanvas").Add<Canvas>().Object.Add<PopupCanvas>();

    [Fact]
    public void TheHubLivesThroughSceneLoadsAndIsFoundAgain()
    {
        var hub = Hub;
        Scenes.Load("ProgressTestScene");
        Frame();
        Assert.True(Scenes.IsLoaded("ProgressTestScene"));
        Assert.Same(hub, Hub);

        hub.Object.Destroy();
        // The hub is already marked for destruction, but a change made before the frame ends must
        // still be saved.
        Progress.SetPlayerNickname("ANN");
        Frame();
        // HasInstance does not create a hub, so it can be asked safely here; the next line does
        // create one, which reads the name back from the save.
        Assert.False(MetagameInfo.HasInstance);
        Assert.Equal("ANN", Progress.GetPlayerNickname());
    }

    [Fact]
    public void AnotherDocumentTakesThePlaceOfThePlayers()
    {
        var old = Hub;
        Wallet.IncreaseBalance(CurrencyType.Soft, 5, "", "", "");
        Frame();
        var downloaded = MireloJson.DeserializeObject<PlayerProgressData>(SavedText);
        downloaded.currencyData.currencyEntries["Soft"].current = 900;
        downloaded.energyData.currentEnergy = 2;

        // This change is still waiting when the documents are swapped. Were the old hub to write
        // it, the downloaded document would be overwritten.
        Wallet.IncreaseBalance(CurrencyType.Soft, 1, "", "", ""); // must not be written any more
        MetagameInfo.ReloadPlayerProgress(downloaded, "2.9.1");
        var now = Hub;
        Scenes.Load("ProgressTestScene");
        Frame();
        Frame();

        Assert.NotSame(old, now);
        Assert.Same(now, Hub);
        Assert.False(old.IsAlive());
        Assert.Single(Scenes.FindComponents<MetagameInfo>());
        Assert.Equal(900, Wallet.GetStoredAmount(CurrencyType.Soft));
        // Up to here the 900 could live in memory alone; the restart shows that they were saved.
        Restart();
        Assert.Equal(900, Wallet.GetStoredAmount(CurrencyType.Soft));
    }

    [Theory]
    [InlineData("{\"gubProgressEntries\":[{\"gubRaceId\":0,")]
    [InlineData("null")]
    public void ADocumentThatCannotBeReadIsKeptAndTheGameStarts(string damaged)
    {
        for (var i = 0; i < 2; i++)
        {
            Preferences.SetString("PlayerPrefsVersion", "2.9.1");
            // Set before Progress is touched, because the first use loads the text. The added
            // space makes the second text differ, so the two numbered copies can be told apart.
            Preferences.SetString("PlayerProgressData", damaged + new string(' ', i));
            Assert.Equal(0, Progress.GetGubLevel(GubRaceID.Origin));
            AssertToldOnce("A new start");
            Hub.Object.Destroy();
            Frame();
        }
        Assert.Equal(damaged, Preferences.GetString("PlayerProgressData_PutAside1"));
        Assert.Equal(damaged + " ", Preferences.GetString("PlayerProgressData_PutAside2"));
        Assert.Equal("2.9.1", Preferences.GetString("PlayerProgressData_PutAside2_Version"));
    }

    /// <summary>
    /// Each row spoils one place: a wrong type, a missing currency, a null in a list, a null list,
    /// an unreadable id. In the second row the old content moves under "x", which keeps the braces
    /// balanced.
    /// </summary>
    [Theory]
    [InlineData("\"winstreak\":0", "\"winstreak\":\"many\"")]
    [InlineData("\"Hard\":{", "\"Hard\":null,\"x\":{")]
    [InlineData("\"artefactsData\":[]", "\"artefactsData\":[null]")]
    [InlineData("\"artefactsData\":[]", "\"artefactsData\":null")]
    [InlineData("\"gubRaceId\":1,", "\"gubRaceId\":{},")]
    public void WhatIsDamagedOfADocumentIsLeftOutAndTheRestStays(string whole, string damaged)
    {
        Progress.SetPlayerNickname("ANN");
        Wallet.IncreaseBalance(CurrencyType.Soft, 70, "", "", "");
        Wallet.IncreaseBalance(CurrencyType.Hard, 7, "", "", "");
        Frame();
        var text = SavedText.Replace(whole, damaged);
        // Without this check a replacement that matched nothing would leave a whole document, and
        // the test would prove nothing.
        Assert.NotEqual(SavedText, text);
        Hub.Object.Destroy();
        Frame();
        Preferences.SetString("PlayerProgressData", text);

        // The hard currency is not compared, since one of the rows destroys it.
        Assert.Equal(("ANN", 70, 0), (Progress.GetPlayerNickname(), Wallet.GetStoredAmount(CurrencyType.Soft), Progress.GetGubLevel(GubRaceID.Origin)));
        Assert.Equal(text, Preferences.GetString("PlayerProgressData_PutAside1"));
        AssertToldOnce("A few pages are missing");
    }

    /// <summary>Older ones may lack it until the first island is reached.</summary>
    [Fact]
    public void ADocumentWithoutAListOfIslandsIsNotDamaged()
    {
        Progress.SetPlayerNickname("ANN");
        Frame();
        var text = Regex.Replace(SavedText, "\"islands\":\\[.*?\\]", "\"islands\":null");
        Assert.NotEqual(SavedText, text);
        Hub.Object.Destroy();
        Frame();
        Preferences.SetString("PlayerProgressData", text);

        // A missing list reads as the first island alone, and no copy is put aside, since that is
        // kept for damage and newer versions.
        Assert.Equal(("ANN", 1), (Progress.GetPlayerNickname(), HexMapProgress.GetUnlockedIslands()));
        Assert.False(Preferences.HasKey("PlayerProgressData_PutAside1"));
    }

    [Fact]
    public void ADownloadedDocumentThatTheGameCanTRunOnChangesNothing()
    {
        Progress.SetPlayerNickname("ANN");
        Frame();
        var (hub, text) = (Hub, SavedText);
        // A document without currency entries cannot be run on, so the reload has to say false
        // before it touches the present hub.
        var broken = new PlayerProgressData { currencyData = new() { currencyEntries = null! } };
        Assert.False(MetagameInfo.ReloadPlayerProgress(broken, "2.9.1"));
        Frame();
        Assert.Same(hub, Hub);
        Assert.Equal(text, SavedText);
        // The refused reload must also leave the old hub writing; after a successful one it has to
        // stop.
        Progress.SetPlayerNickname("BOB");
        Frame();
        Assert.Contains("BOB", SavedText);
    }

    [Fact]
    public void WhoGoesBackFromANewerVersionKeepsWhatThisOneKnowsAndACopyOfAll()
    {
        Progress.SetPlayerNickname("ANN");
        Wallet.IncreaseBalance(CurrencyType.Hard, 7, "", "", "");
        var gems = Wallet.GetStoredAmount(CurrencyType.Hard);
        Frame();
        // The renamed field stands for data that this version does not know. The next save would
        // drop it, which is why the whole text is put aside first.
        var text = SavedText.Replace("\"piggyBankData\"", "\"newBank\"");
        Preferences.SetString("PlayerProgressData", text);
        Preferences.SetString("PlayerPrefsVersion", "3.0");
        Hub.Object.Destroy();
        Frame();

        Assert.Equal(("ANN", gems), (Progress.GetPlayerNickname(), Wallet.GetStoredAmount(CurrencyType.Hard)));
        Assert.Equal(text, Preferences.GetString("PlayerProgressData_PutAside1"));
        AssertToldOnce("A newer version");
    }

    [Fact]
    public void AWinStreakCanBeRestored()
    {
        Hub.winStreak = 5;
        Hub.winStreak = 2;
        // Setting a lower streak keeps the one before it, and that is what RestoreWinstreak brings
        // back.
        Assert.Equal((2, 5, 5), (Hub.winStreak, Hub.GetPreviousWinstreak(), Hub.bestWinStreak));
        Hub.RestoreWinstreak();
        Assert.Equal(5, Hub.winStreak);

        // Without the unfinished flag the check changes nothing. With it, further down, the match
        // counts as lost: both streaks go to 0 and the flag is cleared, so it costs them once.
        Hub.CheckUnfinishedMatch();
        Assert.Equal(5, Hub.winStreak);

        Progress.UpdateLeaderboardWinsteak(3, false);
        Progress.SetMatchUnfinishedFlag(true);
        Hub.CheckUnfinishedMatch();
        Assert.Equal((0, 0, false), (Hub.winStreak, Progress.GetLeaderboardWinstreak(), Progress.HasUnfinishedMatch()));
    }

    [Fact]
    public void TheHighestWorldNeverGoesDown()
    {
        // 300 points are enough for world 2. Setting a lower world afterwards is refused with an
        // error that names both numbers.
        Document.SetMaxReachedMasteryPoints(300);
        Assert.Equal(2, Hub.GetHighestUnlockedWorldInd());
        Hub.SetHighestUnlockedWorldInd(1);
        Assert.Equal(2, Hub.GetHighestUnlockedWorldInd());
        Assert.Contains("2 > 1", Assert.Single(Errors));
    }

    /// <summary>
    /// The message waits until a scene is loaded. The second load has to find nothing waiting, or
    /// the player would be told again at every change of scene.
    /// </summary>
    private static void AssertToldOnce(string title)
    {
        Scenes.Load("ProgressTestScene");
        Frame();
        Assert.Equal(title, Scenes.FindComponent<SimpleTextPopup>()!.m_title.Text);
        Scenes.Load("ProgressTestScene");
        Frame();
        Assert.Null(Scenes.FindComponent<SimpleTextPopup>());
    }
}
