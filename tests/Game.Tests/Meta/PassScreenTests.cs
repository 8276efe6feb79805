/*
 * Drives the pass scene and the menu's pass button as a player would, and checks what is shown and
 * paid. A test first changes Config or loads the built-in settings where it needs to, then calls
 * Begin, sets Points and lets m_player load the scene and run it for a while. Changes to Config
 * come before Begin because that is where the pass configuration is initialized. Where a value is
 * read directly after a change, with no Run or Frame between, the screen has to follow at once.
 */
using Mirelo.Content;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

public class PassScreenTests : PassTest
{
    private readonly ScriptedPlayer m_player = new();

    [Fact]
    public void ARewardIsGivenOnceThoughTheGameEndsBeforeItIsShown()
    {
        Begin();
        // 175 points lie 75 past the checkpoint at 100, and the next checkpoint is 150 further on,
        // hence 75/150.
        Points = 175;
        m_player.Load("GubPass");
        m_player.Run(0.5f);
        Assert.Equal("<sprite=9> 75/150", ScriptedPlayer.Find("Status").GetInChildren<Label>()!.Text);
        var before = Wallet.GetStoredAmount(CurrencyType.Soft);
        Scenes.FindComponent<GubPassScroll>()!.GetCheckpointVisualObject(1, isFree: true)!.Get<Button>()!.Click();
        // Steps single frames to stop as soon as the reward counts as collected. A Run of fixed
        // length could go on into the chest scene and miss the moment under test.
        while (!GubPassManager.IsRewardCollected(1, isFree: true))
            Frame();
        // The frame has ended, the chest scene has not begun.
        Restart();
        Time.Device = Clock;
        Begin();
        Assert.True(GubPassManager.IsRewardCollected(1, isFree: true));
        // The checkpoint stays taken after the restart, so a click can't bring the coins any more.
        // They have to come from what was stored: 100 more than before the click, and nothing left
        // to show.
        RewardManager.ShowAllUnopenedGachas(null);
        m_player.Run(1);
        Assert.Equal(before + 100, Wallet.GetStoredAmount(CurrencyType.Soft));
        Assert.False(RewardManager.HasRewardsToShow());
    }

    /// <summary>
    /// With no points the player's place is the start of the track, so from the middle the left
    /// arrow leads back. With 100000 points that place is far to the right, and the right arrow
    /// does.
    /// </summary>
    [Theory]
    [InlineData(0, 1920, 1080, "Left")]
    [InlineData(100000, 1440, 1080, "Right")]
    [InlineData(100000, 1280, 720, "Right")]
    public void AnArrowShowsOnlyWhileThePlayerHasScrolledAway(int points, int width, int height, string arrow)
    {
        Settings.LoadBuiltIn();
        Begin();
        Points = points;
        // Marks the free rewards 0 to tier - 1 as taken, because the pass opens at rewards that
        // wait and these would pull the track away from the player's place. Points must be set
        // before, as the tier follows from them.
        Pass.collectedFreeRewards = [.. Enumerable.Range(0, GubPassManager.GetCurrentTier())];
        Screen.Resize(width, height);
        m_player.Load("GubPass");
        // Looks before the first Run as well, so that no arrow may flash up while the scene opens.
        Assert.Empty(Arrows());
        m_player.Run(0.5f);
        Assert.Empty(Arrows());
        Scenes.FindComponent<GubPassScroll>()!.ScrollToProgress(0.5f);
        m_player.Run(0.1f);
        Assert.Equal([arrow], Arrows());
        m_player.Tap(arrow);
        m_player.Run(0.5f);
        Assert.Empty(Arrows());

        static IEnumerable<string> Arrows() => ((string[])["Left", "Right"]).Where(ScriptedPlayer.Sees);
    }

    /// <summary>Else it would flicker while somebody drags the window's edge.</summary>
    [Theory]
    [InlineData(1440, 1080)]
    [InlineData(1080, 1920)]
    public void TheFirstPictureInAnotherWindowIsThatOfAScreenOpenedInIt(int width, int height)
    {
        Begin();
        m_player.Load("GubPass");
        m_player.Run(0.5f);
        Screen.Resize(width, height);
        // One single frame passes after the resize, so the whole layout has to be done within it.
        // The second load gives the places to compare with.
        m_player.Frame();
        var resized = Places();
        m_player.Load("GubPass");
        m_player.Run(0.5f);
        Assert.Equal(Places(), resized);

        // The list at the end reads the places immediately. A lazy query would run only at the
        // comparison, when the scene it measures has been replaced. Rounding to whole units hides
        // small differences of floating point.
        static IEnumerable<string> Places() =>
            ((UiRect[])[Scenes.FindComponent<CoverParent>()!.Object.UiRect!, ScriptedPlayer.Find("Track").UiRect!]).Select(rect => rect.Rect.Transform(rect.Object.LocalToWorld))
                .Select(place => $"{place.Min:0}-{place.Max:0}").ToList();
    }

    /// <summary>Also when many wait, of which the last were taken.</summary>
    [Theory]
    [InlineData(170, 5)]
    [InlineData(100000, 20)]
    public void ThePassOpensAtTheFirstRewardsThatWait(int points, int left)
    {
        Settings.LoadBuiltIn();
        Begin();
        Points = points;
        // The second argument of Range is a count: with left = 5 the rewards 6 to 35 are taken,
        // with left = 20 those from 21 to 50. Rewards 1 to left still wait.
        Pass.collectedFreeRewards = [.. Enumerable.Range(left + 1, 30)];
        m_player.Load("GubPass");
        m_player.Run(0.5f);
        var track = Scenes.FindComponent<GubPassScroll>()!;
        // Twenty waiting rewards needn't fit on the screen, so the first five must be the ones
        // within reach, not the latest.
        Assert.All(Enumerable.Range(1, 5), index => Assert.True(ScriptedPlayer.CanReach(track.GetCheckpointVisualObject(index, isFree: true)!)));
    }

    /// <summary>
    /// With the premium pass a checkpoint counts twice. Going from 90 to 120 points passes 100 and
    /// earns coins and gems, so 2. Going from 780 to 810 passes 800, the first repeated step, whose
    /// gem joins the four rewards of the track, so 5.
    /// </summary>
    [Theory]
    [InlineData(90, "2")]
    [InlineData(780, "5")]
    public void TheButtonCountsWhatTheMenuHasJustEarned(int points, string expected)
    {
        Begin();
        GubPassManager.SetPremiumPass(true);
        Points = points;
        var button = new SceneObject("Canvas").Add<Canvas>().AddPassButton();
        m_player.Run(0.1f);
        Points = points + 30;
        Assert.Equal(expected, button.m_attentionMark.m_markText!.Text);
    }

    [Fact]
    public void TheButtonNoLongerPromisesAGubThatAChestHasBrought()
    {
        Config.rewards = [.. Config.rewards, new Rewards { id = "virus", gubs = ["Virus"] }];
        // Index 1 is season A's checkpoint at 100 points, as the rows of A come first in the list.
        Config.gubPassRewards[1].freeRewardId = "virus";
        Begin();
        var button = new SceneObject("Canvas").Add<Canvas>().AddPassButton();
        m_player.Run(0.1f);
        Assert.True(button.m_rewardVisual.m_gubReward!.Active);
        // The Gub arrives from outside the pass. A Gub that is already owned is paid in coins, so
        // the button has to swap its picture without being made anew.
        RewardManager.Show(new Reward { gubs = { GubRaceID.Virus } }, null, "");
        TakeRewards(m_player);
        Assert.True(button.m_rewardVisual.m_currenciesReward!.Active);
    }

    [Fact]
    public void WhoCannotBuyThePassIsToldWhy()
    {
        Begin();
        m_player.Load("GubPass");
        m_player.Run(0.5f);
        m_player.Tap("Buy the pass");
        m_player.Run(0.5f);
        Assert.NotNull(Scenes.FindComponent<SimpleTextPopup>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePassIsSoldWithAGubThatItReallyBrings(bool isOwned)
    {
        Settings.LoadBuiltIn();
        Begin();
        // Single throws unless the paid rewards of the whole pass hold exactly one Gub, so
        // built-in settings with none or two fail here already.
        var gub = GubPassSeasonManager.GetCurrentPassConfig()!.GetCheckpoints().SelectMany(step => step.paidReward.gubs).Single();
        if (isOwned)
            Progress.UnlockGub(gub, "", sendVisualEvent: false);
        Resources.Require<Template<GubPassOffer>>("Popups/StageSelection/PopupShopGubPass").Instantiate(new SceneObject("Canvas").Add<Canvas>().Object);
        Frame();
        Assert.Equal(isOwned ? [] : [$"Pictures/Gubs/{gub}"], Scenes.FindComponents<GubIcon>().Select(icon => icon.PicturesPath));
    }

    [Fact]
    public void WhoCollectsAGubGetsItsShardsOnTheSameVisit()
    {
        Config.rewards = [.. Config.rewards, new Rewards { id = "virus", gubs = ["Virus"] }];
        Config.gubPassRewards[1].freeRewardId = "virus";
        Begin();
        Points = 260;
        m_player.Load("GubPass");
        m_player.Run(0.5f);
        // The order matters: checkpoint 1 brings the Gub and checkpoint 2 its 25 shards. Shards of
        // a Gub that isn't owned become coins, so the scene must judge the second reward anew
        // after the first, without being loaded again.
        Collect(1);
        Collect(2);
        Assert.Equal(25, ShardManager.GetGubShards(GubRaceID.Virus));

        void Collect(int checkpoint)
        {
            Scenes.FindComponent<GubPassScroll>()!.GetCheckpointVisualObject(checkpoint, isFree: true)!.Get<Button>()!.Click();
            TakeRewards(m_player);
        }
    }

    [Fact]
    public void AGubOnTheTrackStaysThereWhenThePlayerGetsAnotherOrThePass()
    {
        Begin();
        Points = 100;
        m_player.Load("GubPass");
        m_player.Run(0.5f);
        // Takes the icon that sits inside a reward of the track. The same object must survive both
        // changes, so rebuilding the track's rewards fails the test.
        var gub = Assert.Single(Scenes.FindComponents<GubIcon>(), icon => icon.Object.GetInParents<GubPassReward>() != null);
        Progress.UnlockGub(GubRaceID.Frog, "", sendVisualEvent: false);
        GubPassManager.SetPremiumPass(true);
        m_player.Run(0.1f);
        Assert.True(gub.IsAlive());
    }

    [Fact]
    public void WhoHasThePassClaimsItsRewardsLikeTheFreeOnes()
    {
        Begin();
        Points = 100;
        m_player.Load("GubPass");
        m_player.Run(0.5f);
        Assert.NotEqual(SaysButton(isFree: true), SaysButton(isFree: false));
        GubPassManager.SetPremiumPass(true);
        Assert.Equal(SaysButton(isFree: true), SaysButton(isFree: false));

        static string SaysButton(bool isFree) => Scenes.FindComponent<GubPassScroll>()!.GetCheckpointVisualObject(1, isFree)!.GetInChildren<Label>()!.Text;
    }

    [Fact]
    public void AllChestsOfARewardAreThePlayers()
    {
        Config.gubPassRewards[1].freeRewardId = "chests";
        Begin();
        Points = 100;
        m_player.Load("GubPass");
        m_player.Run(0.3f);
        // Hands the reward to the scene without a click. Both boxes must be stored as unopened,
        // and afterwards the scene must refuse to collect more.
        Scenes.FindComponent<GubPassScene>()!.CollectReward(Settings.FindReward("chests"), isFree: true);
        Assert.Equal(2, GachaManager.GetUnopenedGachas()!.Count);
        Assert.False(Scenes.FindComponent<GubPassScene>()!.CanCollectRewards());
    }

    [Fact]
    public void RewardsOfEndedSeasonsComeWithTheNextVisit()
    {
        Begin();
        Points = 260;
        GubPassManager.SetPremiumPass(true);
        GubPassSeasonManager.Instance.OnSeasonEnded();
        // The second season ends without the premium pass, so it adds just the free coins at 100
        // points. What the first one left must stay in the list beside them.
        Points = 100;
        GubPassSeasonManager.Instance.OnSeasonEnded();
        var (coins, gems) = (Wallet.GetStoredAmount(CurrencyType.Soft), Wallet.GetStoredAmount(CurrencyType.Hard));
        m_player.Load("GubPass");
        // The first season brings 100 coins, 250 for 25 shards, 100 for the owned Gub and 10 gems;
        // the second brings 100 coins.
        m_player.Run(2);
        // Shards of a Gub that isn't there and a Gub that is have become coins.
        Assert.Equal((coins + 100 + 250 + 100 + 100, gems + 10), (Wallet.GetStoredAmount(CurrencyType.Soft), Wallet.GetStoredAmount(CurrencyType.Hard)));
        // An emptied list is stored as null, not as a list without entries.
        Assert.Null(Pass.uncollectedRewards);
    }

    /// <summary>Everything at once brings as much as one after another.</summary>
    [Fact]
    public void AGubThatIsLeftTwiceAndASurpriseWithoutAGubAreShownAsCoins()
    {
        Settings.LoadBuiltIn();
        Hub.ForceSkipTutorial();
        Begin();
        // Leaves one Epic Gub locked, so the first surprise brings it and the second finds none.
        foreach (var race in Gubs.GetGubsIDs(GubRarity.Epic, lockedOnly: true).Skip(1))
            Progress.UnlockGub(race, "", sendVisualEvent: false);
        var coins = Wallet.GetStoredAmount(CurrencyType.Soft);
        Pass.uncollectedRewards = [.. new[] { "gub_Frog", "gub_any_Epic", "gub_Frog", "gub_any_Epic" }.Select(id => Settings.FindReward(id))];
        m_player.Load("GubPass");
        m_player.WaitFor(() => ScriptedPlayer.Sees("Claim"));
        Assert.True(Progress.IsGubUnlocked(GubRaceID.Frog) && Progress.AreAllGubsUnlocked(GubRarity.Epic));
        Assert.Equal(coins + 1000 + 3000, Wallet.GetStoredAmount(CurrencyType.Soft));
        var cards = Scenes.FindComponents<GachaListRewardItem>();
        // The repeated Gub and the empty surprise share one card of 1000 + 3000 coins; the other
        // two cards are the Gubs.
        Assert.Equal((3, 1), (cards.Count, cards.Count(card => card.m_title.Text.Contains("4000"))));
    }
}
