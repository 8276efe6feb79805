/*
 * Plays through saving to the cloud, above all the question of which copy to keep when device and
 * cloud differ. SaveOnTwoDevices leaves Ann's save in the cloud and Bob's waiting behind the
 * popup; a test answers it and ends the save with Finish. The save gives true when the game goes
 * on with the device's progress and false when the cloud's copy has replaced it. StartDevice knows
 * nothing of earlier saves, while StartOnFiles reads the stored files. Both make a new Server, so
 * trouble has to be set after them.
 */
using Mirelo.Content;
using Mirelo.Server;
using QModules;
using QModules.ChilliConnect;

namespace Mirelo.Tests;

public class SavegameTests : OnlineTest
{
    private static SavegameManager Manager => SavegameManager.Instance;

    /// <summary>
    /// The third text gives the same number as the first, because hashing ends at the null
    /// character.
    /// </summary>
    [Theory]
    [InlineData("abc", 1099313834)]
    [InlineData("", 371857150)]
    [InlineData("abc\0def", 1099313834)]
    [InlineData("""{"playerProgressData":{}}""", -1417203212)]
    public void ASavedGameIsKnownByItsHash(string text, int hash) => Assert.Equal(hash, MireloSavegameParser.Hash(text));

    [Fact]
    public void SavesOfOneDeviceFollowEachOtherWithoutQuestions()
    {
        Finish(AnalyticsController.InitializeAnalytics());
        Assert.True(Save());
        Progress.SetPlayerNickname("BEN");
        Assert.True(Save());

        Assert.Null(Scenes.FindComponent<SavegamePopup>());
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The first save reaches the server but its reply does not come back. The next one must
    /// recognise the cloud's copy as the device's own instead of asking.
    /// </summary>
    [Fact]
    public void ASaveWhoseAnswerGotLostIsStillOnesOwn()
    {
        Server.Trouble = Trouble("lost", "SAVEGAME");
        Save();
        Server.Trouble = null;
        Progress.SetPlayerNickname("BEN");

        Assert.True(Save());
        Assert.Null(Scenes.FindComponent<SavegamePopup>());
    }

    [Fact]
    public void AServerThatHasForgottenAllSessionsTakesTheNextSave()
    {
        Save();
        // Making a server at the same address replaces the running one: the player's files stay,
        // the sessions are gone. The Server property still holds the former instance.
        _ = new GameServer(ServerAddress.Inside);
        Progress.SetPlayerNickname("BEN");
        Save();

        Assert.Equal("BEN", CloudName());
    }

    [Fact]
    public void TheDevicesProgressMayWin()
    {
        SaveOnTwoDevices(out var saving);
        Choose("KeepLocal");

        Assert.True(Finish(saving));
        Assert.Equal("BOB", Progress.GetPlayerNickname());
        Assert.True(Save());
        StartDevice("");
        Assert.Equal("BOB", CloudName());
    }

    [Fact]
    public void TheCloudsProgressMayWin()
    {
        SaveOnTwoDevices(out var saving);
        Choose("LoadRemote");

        Assert.False(Finish(saving));
        // The return to the boot scene takes a frame after the save has ended.
        Frame();
        Assert.Equal("BootScene", Scenes.Current.Name);
        Assert.Equal("ANN", Progress.GetPlayerNickname());
        Assert.True(Save());
        Assert.Null(Scenes.FindComponent<SavegamePopup>());
    }

    [Fact]
    public void ATakenCopyOutlivesAKillAtAnyMoment()
    {
        Save();
        // StartDevice does not open the Preferences file, so this start knows nothing of the save
        // above and the next save has to ask.
        StartOnFiles(Folder);
        Progress.SetPlayerNickname("BOB");
        Frame();
        Preferences.Flush();
        var saving = AskWhichCopy();
        Scenes.FindComponent<SavegamePopup>()!.OnChooseRemoteConfirmed();

        AssertCloudKeepsAfterAKill("ANN", saving);
    }

    [Fact]
    public void AKillDuringASaveLeavesTheNewestInTheCloud()
    {
        StartOnFiles(Folder);
        Save();
        Progress.SetPlayerNickname("BOB");

        AssertCloudKeepsAfterAKill("BOB", Manager.SaveGameAsync(blockScreen: true));
    }

    /// <summary>
    /// The first case breaks the JSON, the second keeps it valid but moves the hard currency under
    /// an unknown name, and the third makes it look written by a newer version. The cloud holds ANN
    /// with a balance of 7 from before, and all of that must come back.
    /// </summary>
    [Theory]
    [InlineData("{", "{{")]
    [InlineData("\"Hard\":{", "\"Hard\":null,\"x\":{")]
    [InlineData("2.9.1", "3.0")]
    public void WhatIsLeftOfADamagedOrNewerDocumentReplacesTheWholeOneInTheCloudOnlyWhenAsked(string whole, string changed)
    {
        StartOnFiles(Folder);
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.Hard, 7, "", "", "");
        Progress.SetPlayerNickname("ANN");
        Save();
        Frame();
        foreach (var key in new[] { PreferenceKeys.PlayerProgressData, PreferenceKeys.PreferenceVersion })
            Preferences.SetString(key, Preferences.GetString(key).Replace(whole, changed));
        Preferences.Flush();

        StartOnFiles(Folder);
        var saving = AskWhichCopy(atStart: true);
        // Where there are two to choose from, the player knows why.
        var message = Scenes.FindComponent<SimpleTextPopup>();
        Assert.Equal(SavegameHelper.LocalProfileExists(), message.IsAlive());
        message?.CloseOrOkClicked();
        Choose("LoadRemote");
        Assert.False(Finish(saving));
        Assert.Equal(("ANN", 7, ""), (Progress.GetPlayerNickname(), MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard), PlayerNews.Waiting));
    }

    [Fact]
    public void SupportMayDecideForThePlayer()
    {
        Save();
        // The id that every start gives to the device. The forced copy is then taken without a
        // question, which is why the save gives false.
        Server.ForceCloudCopy("device");
        Progress.SetPlayerNickname("OOPS");

        Assert.False(Save());
        Assert.Equal("ANN", Progress.GetPlayerNickname());
    }

    [Fact]
    public void APopupThatGoesWithoutAChoiceLeavesBothCopies()
    {
        SaveOnTwoDevices(out var saving);
        Scenes.FindComponent<SavegamePopup>()!.CloseOrOkClicked();

        Assert.True(Finish(saving));
        Assert.Equal(("BOB", "ANN"), (Progress.GetPlayerNickname(), CloudName()));
        AssertScreenIsFree();
    }

    /// <summary>
    /// Both values lie far outside what DateTimeOffset can hold, so showing them as a date must not
    /// keep the popup from working.
    /// </summary>
    [Theory]
    [InlineData(long.MaxValue)]
    [InlineData(long.MinValue)]
    public void ACopyOfAnImpossibleTimeCanBeChosenLikeAnyOther(long time)
    {
        SaveOnTwoDevices(out var saving);
        Scenes.FindComponent<SavegamePopup>()!.m_remoteSaveData.Init(new MireloSavegameSummary { last_save_timestamp = time }, isLocal: false);
        Choose("LoadRemote");
        Assert.False(Finish(saving));
    }

    [Fact]
    public void AStartAloneDoesNotMakeAnOldProgressLookNew()
    {
        StartOnFiles(Folder);
        Progress.SetPlayerNickname("ANN");
        Save();
        SaveOnTwoDevices(out var saving);
        Choose("KeepLocal");
        Finish(saving);

        StartOnFiles(Folder);
        // The clock jumps three days ahead after the last save, so this date in the popup could
        // only come from the start itself.
        Time.Device = new HandClock(DateTime.UtcNow.AddDays(3));
        saving = AskWhichCopy(atStart: true);
        var lastSaved = Scenes.FindComponent<SavegamePopup>()!.m_localSaveData.m_lastSaveData.Text;
        // An empty text would pass the next check without proving anything.
        Assert.NotEmpty(lastSaved);
        Assert.DoesNotContain($"{Time.DeviceUtc:yyyy-MM-dd}", lastSaved);
        Choose("LoadRemote");
        Finish(saving);
    }

    [Fact]
    public void AProgressFromADeviceWithAWrongClockDoesNotLookNewer()
    {
        // The server's time has to be known before the device's clock goes wrong, so that the save
        // can be dated by it.
        ProtectedTime.Instance.Synchronise();
        Frame();
        var wrong = DateTime.UtcNow.AddDays(3);
        Time.Device = new HandClock(wrong);
        Save();
        SaveOnTwoDevices(out var saving);
        Assert.DoesNotContain($"{wrong:yyyy-MM-dd}", Scenes.FindComponent<SavegamePopup>()!.m_remoteSaveData.m_lastSaveData.Text);
        Choose("LoadRemote");
        Finish(saving);
    }

    [Fact]
    public void AQuestionThatCantBeAskedEndsTheSave()
    {
        // The delay keeps the save waiting while a popup is requested with a name of null, which
        // can't be shown. The save must end even so, and release the screen.
        Server.Trouble = Trouble("late", "SAVEGAME");
        var saving = Manager.SaveGameAsync(blockScreen: true);
        Manager.ShowPopup(new MireloSavegameSummary(), new MireloSavegameSummary { player_name = null! });

        Assert.True(Finish(saving));
        AssertScreenIsFree();
    }

    [Fact]
    public void TheBackKeyDoesNothingBehindTheScreenThatWaits()
    {
        var presses = 0;
        new SceneObject("Screen").Add<Canvas>().Object.AddBackButton(() => presses++);
        var player = new ScriptedPlayer();
        Server.Trouble = Trouble("late", "SAVEGAME");
        var saving = Manager.SaveGameAsync(blockScreen: true);
        // Proves that the key is pressed while the save still waits; otherwise the count of 0
        // would say nothing about the screen in front.
        Assert.False(saving.IsCompleted);
        player.PressKey(Key.Escape);
        Assert.Equal(0, presses);

        Finish(saving);
        player.Run(0.1f);
        player.PressKey(Key.Escape);
        Assert.Equal(1, presses);
    }

    [Theory]
    [MemberData(nameof(Troubles))]
    public void WhateverGoesWrongEverySaveEndsAndNothingIsLost(string kind)
    {
        foreach (var at in new[] { "SAVEGAME", "STORE_PROFILE" })
        {
            Server.Trouble = Trouble(kind, at);
            Assert.True(Save());
            AssertScreenIsFree();
        }
        Assert.Equal("ANN", Progress.GetPlayerNickname());
    }

    [Theory]
    [MemberData(nameof(Troubles))]
    public void ACloudCopyThatDoesNotArriveStaysInTheCloud(string kind)
    {
        foreach (var at in new[] { "PLAYER_DATA", "Attachment" })
        {
            StartDevice("ANN");
            if (CloudName() == "")
                Save();
            SaveOnTwoDevices(out var saving);
            // Set only once the question is open, so that it meets the fetching of the chosen copy
            // and not the saves before it.
            Server.Trouble = Trouble(kind, at);
            Choose("LoadRemote");
            CloseMessages(saving);

            // A late copy still arrives and replaces the progress, which gives false. With the
            // other troubles the device's progress stays.
            Assert.Equal(kind != "late", Finish(saving));
            // CloudName asks the same server and would run into the trouble itself.
            Server.Trouble = null;
            Assert.Equal("ANN", CloudName());
            AssertScreenIsFree();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACloudCopyThatCantBeReadStaysInTheCloudUntilThePlayerGivesItUp(bool isForced)
    {
        SaveOnTwoDevices(out var saving);
        var player = Directory.GetFiles($"{Folder}/Server/Players", "*.json").Single();
        // The saved game is a JSON text inside the JSON of the player's file, hence the escaped
        // quotes. A list in the place of the number keeps both well-formed but makes the progress
        // unreadable. There is a single file because both devices share one id.
        AppFiles.Write(player, AppFiles.Read(player)!.Replace("winstreak\\u0022:0", "winstreak\\u0022:[]"));
        if (isForced)
        {
            Scenes.FindComponent<SavegamePopup>()!.CloseOrOkClicked();
            Finish(saving);
            Server.ForceCloudCopy("device");
            saving = Manager.SaveGameAsync(blockScreen: true);
        }
        else
            Choose("LoadRemote");
        CloseMessages(saving);

        Assert.True(Finish(saving));
        Assert.Contains("winstreak\\u0022:[]", AppFiles.Read(player));
        Assert.Equal("BOB", Progress.GetPlayerNickname());
        AssertScreenIsFree();

        saving = AskWhichCopy();
        Choose("KeepLocal");
        Assert.True(Finish(saving));
        Assert.Equal("BOB", CloudName());
    }

    private static bool Save() => Finish(Manager.SaveGameAsync(blockScreen: true));

    /// <summary>Ann saves on the first device; on the second, which doesn't know of it, Bob does.</summary>
    private void SaveOnTwoDevices(out Task<bool> saving)
    {
        // A test may have saved already, and that copy is then kept.
        if (CloudName() == "")
            Save();
        StartDevice("BOB");
        saving = AskWhichCopy();
    }

    private static Task<bool> AskWhichCopy(bool atStart = false)
    {
        // Returns with the popup open and the save unfinished, so the caller has to answer and
        // then finish it.
        var saving = Manager.SaveGameAsync(blockScreen: !atStart);
        new ScriptedPlayer().WaitFor(() => Scenes.FindComponent<SavegamePopup>().IsAlive(), what: "the question");
        return saving;
    }

    /// <summary>Starts the game on its files as they were after each of some frames, and saves.</summary>
    private void AssertCloudKeepsAfterAKill(string name, Task saving)
    {
        var ends = Directory.CreateTempSubdirectory().FullName;
        // Each copy holds the device's files and the server's as they were at that moment, the
        // first one before any further frame has run.
        for (var frames = 0; frames < 12; frames++)
        {
            // Long enough for a hurried write, but not for one that waits for others.
            Thread.Sleep(10);
            CopyFolder(Folder, Path.Combine(ends, $"{frames}"));
            Frame();
        }
        Finish(saving);

        foreach (var end in Directory.GetDirectories(ends))
        {
            StartOnFiles(end);
            var next = Manager.SaveGameAsync(blockScreen: false);
            Run(0.5f);
            // Closed without a choice, a question leaves both copies as they are, so the name
            // found is the one that the files led to.
            Scenes.FindComponent<SavegamePopup>()?.CloseOrOkClicked();
            Finish(next);
            Assert.Equal(name, CloudName());
        }
        // The game still runs on the last of these folders, so it is reset before they are
        // deleted.
        App.Reset();
        Directory.Delete(ends, recursive: true);
    }

    private static void Choose(string copy)
    {
        var player = new ScriptedPlayer();
        // The popup, and then its confirmation, need time to appear before they can be tapped.
        player.Run(0.6f);
        player.Tap(copy);
        player.Run(0.6f);
        player.Tap("Confirm");
    }

    private static void CloseMessages(Task until)
    {
        // At most 300 rounds, 30 seconds of the game's time. The short sleep gives work outside
        // the frames real time to go on. It does not fail at the limit; the caller's Finish
        // follows.
        for (var i = 0; i < 300 && !until.IsCompleted; i++)
        {
            Run(0.1f);
            Thread.Sleep(1);
            Scenes.FindComponent<SimpleTextPopup>()?.CloseOrOkClicked();
        }
    }

    private static void AssertScreenIsFree()
    {
        Run(0.5f);
        Assert.Null(Scenes.FindObject("Save screen"));
    }

    /// <summary>
    /// Asks the server for the saved document instead of looking at the device, and gives an empty
    /// name while there is none.
    /// </summary>
    private static string CloudName()
    {
        var text = Finish(ChilliConnectModule.GetPlayerDataAttachmentAsync("auto_savegame"));
        return string.IsNullOrEmpty(text) ? "" : MireloSavegameParser.ParseSavegame(text)!.playerProgressData!.playerNickname;
    }
}
