/*
 * Plays the chest scene the way a player does, with taps, the Escape key and waiting, and checks
 * that each reward is paid exactly once. Rewards are booked when the scene begins, while the
 * animation merely shows them, so the tests look at Wallet and Progress before the last tap and
 * again after Restart. Chests not yet opened are remembered and found again by
 * RewardManager.ShowAllUnopenedGachas. What the player can't use is shown and paid as coins, and
 * results of contests hand their rewards to the same path.
 */
namespace Mirelo.Tests;

public class ChestSceneTests : ChestTest
{
    private readonly ScriptedPlayer m_player = new();
    /// <summary>
    /// Counts the calls of the closing callback rather than noting that it came, so that a second
    /// call is noticed.
    /// </summary>
    private int m_finished;

    [Fact]
    public void AChestIsTappedThroughToItsEndAndToldOnce()
    {
        // All three items have pull 1, so the first opening brings them together in a known
        // number.
        AddPool("p", 3, 3, Item("Gub", pull: 1), Item("Currency_Soft", 50, pull: 1), Item("Currency_Hard", 5, pull: 1));
        GachaSettings.Initialize();
        ListenTo<GachaSceneClosed>();
        ListenTo<GubUnlockedVisual>();
        GachaManager.OpenGachaScene("Box", () => m_finished++, "test");
        // The chest counts as unopened until its scene has begun, which is what lets it survive a
        // restart before that.
        Assert.True(GachaManager.HasUnopenedGachas());
        m_player.WaitFor(() => ScriptedPlayer.Sees("Chest canvas"));
        m_player.Frame();
        Assert.False(GachaManager.HasUnopenedGachas());
        // Drops what was raised so far, so that the check at the end sees just the messages that
        // come from here on.
        Raised.Clear();
        // Nothing has been tapped yet, but coins and Gub already belong to the player.
        Assert.Equal(50, Wallet.GetStoredAmount(CurrencyType.Soft));
        Assert.True(Progress.IsGubUnlocked(GubRaceID.Frog));

        m_player.Run(0.7f);
        m_player.Tap("Continue");
        Assert.Equal("2", ScriptedPlayer.TextOf("Counter"));
        m_player.Run(0.5f);
        m_player.Tap("Continue");
        m_player.Run(0.4f);
        Assert.Equal("1", ScriptedPlayer.TextOf("Counter"));
        for (var i = 0; i < 2; i++)
        {
            m_player.Run(2);
            m_player.Tap("Continue");
        }
        // The button to claim must not be there right after the last item's tap; it needs another
        // moment.
        Assert.False(ScriptedPlayer.Sees("Claim"));
        m_player.Run(1);
        m_player.Tap("Claim");
        m_player.Run(1);
        Assert.Equal(1, m_finished);
        // The order matters: the scene is closed first, and then the new Gub is announced.
        Assert.Equal([typeof(GachaSceneClosed), typeof(GubUnlockedVisual)], Raised.Select(message => message.GetType()));
        Assert.False(ScriptedPlayer.Sees("Chest canvas"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void EachCoinIsGivenOnceWhateverItStandsFor()
    {
        AddPool("p", 2, 2, Item("Energy", 5, pull: 1), Item("Currency_Soft", 30, pull: 1));
        GachaSettings.Initialize();
        m_player.Frame();
        EnergyManager.Instance.SpendEnergy(3);
        GachaManager.OpenGachaScene("Box", null, "test");
        m_player.Run(1);

        // Of 5 energy 3 fit, and the other 2 become 20 coins. With the 30 from the pool that makes
        // 50, so a second payment of either part would show.
        Assert.Equal((50, 0), (Wallet.GetStoredAmount(CurrencyType.Soft), EnergyManager.Instance.EnergyMissing()));
    }

    [Fact]
    public void WithoutATouchTheChestOpensByItselfAndWaits()
    {
        AddPool("p", 1, 1, Item("Currency_Soft", 50));
        GachaSettings.Initialize();
        GachaManager.OpenGachaScene("Box", null, "test");
        // Half a minute without a touch is enough to open the chest and show its coins, but not to
        // reach the button for claiming.
        m_player.Run(30);
        Assert.False(ScriptedPlayer.Sees("Claim"));
        Assert.Contains("50", ScriptedPlayer.TextOf("Ribbon"));
        // Escape takes the place of a tap here: the first press moves the scene on, the second
        // closes it.
        m_player.PressKey(Key.Escape);
        m_player.Run(2);
        m_player.PressKey(Key.Escape);
        m_player.Run(0.5f);
        Assert.False(ScriptedPlayer.Sees("Chest canvas"));
    }

    [Fact]
    public void AGameThatEndsBeforeOrWithinAChestLosesNothing()
    {
        AddPool("p", 1, 1, Item("Currency_Soft", 50));
        GachaSettings.Initialize();
        GachaManager.OpenGachaScene("Box", null, "test");
        // The scene is taken away before a frame has run, so nothing has been paid when the game
        // restarts.
        Scenes.Unload("GachaScene");
        Restart();
        GachaSettings.Initialize();
        Assert.Equal(0, Wallet.GetStoredAmount(CurrencyType.Soft));

        // The main menu finds it. Asking twice doesn't bring it twice.
        RewardManager.ShowAllUnopenedGachas(null);
        RewardManager.ShowAllUnopenedGachas(null);
        m_player.Run(0.3f);
        // This time the restart comes while the chest is on the screen. The payment is saved
        // already, and 50 rather than 100 shows that the double request opened it once.
        Restart();
        Assert.Equal(50, Wallet.GetStoredAmount(CurrencyType.Soft));
        Assert.False(GachaManager.HasUnopenedGachas());
    }

    [Fact]
    public void WhoeverHearsOfAChestAndFailsTakesNothingFromThePlayer()
    {
        AddPool("p", 4, 4, Item("Currency_Soft", 50, pull: 1), Item("Currency_Hard", 5, pull: 1), Item("Gub", pull: 1), Item("Energy", 1, pull: 1));
        GachaSettings.Initialize();
        m_player.Frame();
        EnergyManager.Instance.SpendEnergy(3);
        // One failing listener for each message that a reward or the closing of the scene can
        // raise. None of them may stop the payment, the saving or the callback.
        EventManager.Instance.AddListener<ChestOpened>(Fail);
        EventManager.Instance.AddListener<OnCurrencyChanged>(Fail);
        EventManager.Instance.AddListener<GubUnlocked>(Fail);
        EventManager.Instance.AddListener<EnergyChanged>(Fail);
        EventManager.Instance.AddListener<GachaSceneClosed>(Fail);
        GachaManager.OpenGachaScene("Box", () => m_finished++, "test");
        m_player.Run(0.3f);
        AssertGiven();
        TakeRewards(m_player);
        Assert.Equal(1, m_finished);
        Restart();
        // The same amounts after a restart show that they were saved and not just held in memory.
        AssertGiven();

        // Taking the base type GameEvent lets this one method listen to all five messages.
        static void Fail(GameEvent message) => throw new InvalidOperationException("on purpose");

        static void AssertGiven()
        {
            // Three energy were spent and one came back. The 3 that remain show that it was added
            // once.
            Assert.Equal((50, 5, 3), (Wallet.GetStoredAmount(CurrencyType.Soft), Wallet.GetStoredAmount(CurrencyType.Hard), Document.energyData.currentEnergy));
            Assert.True(Progress.IsGubUnlocked(GubRaceID.Frog));
            Assert.False(GachaManager.HasUnopenedGachas());
        }
    }

    [Theory]
    [InlineData("Box")]
    [InlineData("A chest of another version")]
    public void AChestThatCannotBeOpenedNowWaitsAndBlocksNothing(string chest)
    {
        AddPool("p", 1, 1, Item("Currency_Soft", 50));
        Config.leaderboard[0].coinConversion = 0.5f;
        GachaSettings.Initialize();
        // Makes the known chest Box fail while opening. The second case needs no such entry, as
        // its name isn't in the settings.
        GachaSettings.GetGachaSettings("Box")!.poolSettingsList.Add(null!);
        new SceneObject("PopupCanvas").Add<Canvas>();
        Progress.GetLeaderboard()!.pendingRewards.Add(new() { leaderboardId = "c", remainingTokens = 4, reward = new() { gachas = { chest } } });
        LeaderboardManager.Instance.ShowResultScene();
        m_player.Run(1);
        m_player.Tap("Claim result");
        m_player.Run(1);
        // The 4 tokens at 0.5 are still paid as 2 coins, although the chest of the same reward
        // can't be opened.
        Assert.Equal((false, 2), (Scenes.IsLoaded("GachaScene"), Wallet.GetStoredAmount(CurrencyType.Soft)));
        Assert.NotNull(Scenes.FindComponent<SimpleTextPopup>());
        // The main menu doesn't try again and goes on to what else it has to tell.
        Assert.False(GachaManager.HasUnopenedGachas());

        // Now the configuration knows the chest under its name, and Initialize builds the settings
        // anew without the broken entry. The waiting chest is found again and its 50 coins join
        // the 2.
        Config.gachas[0].gachaName = chest;
        Restart();
        GachaSettings.Initialize();
        Assert.True(GachaManager.HasUnopenedGachas());
        RewardManager.ShowAllUnopenedGachas(null);
        m_player.Run(0.3f);
        Assert.Equal((52, null), (Wallet.GetStoredAmount(CurrencyType.Soft), GachaManager.GetUnopenedGachas()));
    }

    [Fact]
    public void ASceneWithNothingToShowGoesAway()
    {
        Scenes.Load("GachaScene", additive: true);
        m_player.Run(0.2f);
        Assert.False(Scenes.IsLoaded("GachaScene"));
    }

    [Fact]
    public void BundlesAndChestsFollowOneAnother()
    {
        AddPool("p", 0, 0, Item("Currency_Soft"));
        GachaSettings.Initialize();
        RewardManager.ShowAllRewards([new() { currencies = { [CurrencyType.Hard] = 3 } }, new() { gachas = { "Box", "Box" } }], () => m_finished++, "test");
        // Three showings: the bundle with the 3 hard currency, then the two chests one by one. The
        // callback must not come before the last of them is claimed, so the counter is checked at
        // the start of each round.
        for (var showing = 0; showing < 3; showing++)
        {
            Assert.Equal(0, m_finished);
            m_player.WaitFor(() => ScriptedPlayer.Sees("Claim"));
            m_player.Run(0.5f);
            m_player.Tap("Claim");
            m_player.Run(0.5f);
        }
        Assert.Equal(1, m_finished);
        Assert.Equal(3, Wallet.GetStoredAmount(CurrencyType.Hard));
        Assert.False(Scenes.IsLoaded("GachaScene"));
    }

    [Theory]
    [InlineData(5, 1, 0)]
    [InlineData(3, 0, 10)]
    [InlineData(2, 0, 20)]
    [InlineData(0, 0, 40)]
    public void EnergyThatDoesNotFitBecomesCoins(int missing, int stillMissing, int coins)
    {
        GachaSettings.Initialize();
        m_player.Frame();
        EnergyManager.Instance.SpendEnergy(missing);
        // The two rewards share the free room: with 3 missing, the first fills it and the second
        // becomes 1 x 10 coins. With nothing missing, all 4 become 40.
        RewardManager.Show([new() { energy = 3 }, new() { energy = 1 }], null, "test");
        m_player.Run(4);
        Assert.Equal((stillMissing, coins), (EnergyManager.Instance.EnergyMissing(), Wallet.GetStoredAmount(CurrencyType.Soft)));
        Assert.Equal(coins > 0, ScriptedPlayer.Sees("Coins note"));
    }

    /// <summary>Its remaining levels cost 30 shards.</summary>
    [Theory]
    [InlineData(0, "30", 0)]
    [InlineData(20, "10 200", 200)]
    [InlineData(30, "300", 300)]
    [InlineData(40, "400", 400)]
    public void ShardsThatNoLevelNeedsAreShownAsTheCoinsThatTheyBecome(int held, string shown, int coins)
    {
        // With 20 held, 10 of the 30 new shards are needed and 20 x 10 = 200 coins are paid. With
        // 40 held, the 10 that were too many beforehand are converted as well: 40 x 10 = 400, and
        // 30 shards remain.
        Progress.AddShards(GubRaceID.Origin, held);
        RewardManager.Show([new() { shards = { [GubRaceID.Origin] = 30 } }], null, "test");
        m_player.Run(4);
        var rewards = Scenes.FindComponent<GachaOpeningScene>()!.Rewards;
        Assert.Equal(shown, string.Join(' ', rewards.SelectMany(reward => reward.shards.Values.Concat(reward.currencies.Values))));
        Assert.Equal((30, coins), (ShardManager.GetGubShards(GubRaceID.Origin), Wallet.GetStoredAmount(CurrencyType.Soft)));
        Assert.Equal(coins > 0, ScriptedPlayer.Sees("Coins note"));
    }

    /// <summary>Unlocked, it needs 30 more.</summary>
    [Fact]
    public void AGubIsShownWithTheShardsThatItCanUse()
    {
        Config.gubsLevels.First(row => row.id == "Virus1").shardsRequired = 7;
        // Shards can come before their Gub. Altogether there are 50, of which 30 can be used, and
        // the other 20 bring 200 coins.
        RewardManager.Show([new() { shards = { [GubRaceID.Virus] = 25 } }, new() { gubs = { GubRaceID.Virus } }, new() { shards = { [GubRaceID.Virus] = 25 } }], null, "test");
        m_player.Run(4);
        var rewards = Scenes.FindComponent<GachaOpeningScene>()!.Rewards;
        var shown = (rewards.Sum(reward => reward.shards.Values.Sum()), rewards.Sum(reward => reward.GetCurrency(CurrencyType.Soft)));
        Assert.Equal((30, 200), shown);
        Assert.Equal(shown, (ShardManager.GetGubShards(GubRaceID.Virus), Wallet.GetStoredAmount(CurrencyType.Soft)));
    }

    /// <summary>What was bought may be paid out only at the next start.</summary>
    [Fact]
    public void WhatAChestHasBroughtMeanwhileIsWorthCoins()
    {
        RewardManager.KeepForLater([new() { gubs = { GubRaceID.Virus } }, new() { artefactIds = ["A"] }, new() { gubs = { GubRaceID.Frog } }], "offer");
        // The player gets the same Gub and artefact in another way while the bundle is still
        // waiting, so whether they are duplicates has to be decided when it is paid, not when it
        // was kept.
        new Reward { gubs = { GubRaceID.Virus }, artefactIds = ["A"] }.Apply("", "", "", sendVisualEvent: false);
        GachaSettings.Initialize();
        RewardManager.ShowAllUnopenedGachas(null);
        m_player.Run(4);
        Assert.Equal(["10 Soft", "10 Soft", "Frog gub"], Scenes.FindComponent<GachaOpeningScene>()!.Rewards.Select(reward => reward.GetString()));
        // Each duplicate is worth 10 coins, and the second Virus doesn't raise the level of the
        // first.
        Assert.Equal((20, 0), (Wallet.GetStoredAmount(CurrencyType.Soft), Progress.GetGubLevel(GubRaceID.Virus)));
        Assert.True(ScriptedPlayer.Sees("Coins note"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AContestPaysOnceWhateverOpensBesideItsResult()
    {
        Config.leaderboard[0].coinConversion = 0.5f;
        Progress.GetLeaderboard()!.pendingRewards.Add(new() { leaderboardId = "c", remainingTokens = 4 });
        LeaderboardManager.Instance.ShowResultScene();
        // The result is asked for twice and another reward opens beside it, but the 4 tokens must
        // bring 2 coins once.
        LeaderboardManager.Instance.ShowResultScene();
        m_player.Run(1);
        RewardManager.Show([new() { currencies = { [CurrencyType.Hard] = 3 } }], null, "test");
        m_player.Run(1);
        m_player.Tap("Claim");
        m_player.Run(1);
        m_player.Tap("Claim result");
        m_player.Run(1);
        Assert.Equal((false, 2, 3), (Scenes.IsLoaded("GachaScene"), Wallet.GetStoredAmount(CurrencyType.Soft), Wallet.GetStoredAmount(CurrencyType.Hard)));
    }

    [Fact]
    public void AContestPaysEverythingOfItsReward()
    {
        AddPool("p", 1, 1, Item("Currency_Soft", 50));
        Config.leaderboard[0].coinConversion = 0.5f;
        GachaSettings.Initialize();
        Progress.GetLeaderboard()!.pendingRewards.Add(new()
        {
            leaderboardId = "c", remainingTokens = 5, reward = new() { gachas = { "Box", "Box" }, randomGubsOfRarity = { GubRarity.Common } },
        });
        LeaderboardManager.Instance.ShowResultScene();
        m_player.Run(1);
        m_player.Tap("Claim result");
        // Checked right after the tap, with no further run: 2 coins for the tokens and 50 from the
        // first chest. The second chest is still waiting.
        Assert.Equal(52, Wallet.GetStoredAmount(CurrencyType.Soft));
        Assert.True(Progress.IsGubUnlocked(GubRaceID.Frog));
        Assert.Single(GachaManager.GetUnopenedGachas()!);
        // The pending result goes away with its payment, so it can't be claimed again after a
        // restart, while the chest that wasn't opened must still be there.
        Assert.Empty(Progress.GetLeaderboard()!.pendingRewards);
        Restart();
        GachaSettings.Initialize();
        Assert.Single(GachaManager.GetUnopenedGachas()!);
    }
}
