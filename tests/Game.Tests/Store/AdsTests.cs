/*
 * Tests rewarded videos from the request to the reward, mostly through AdsManager and a scripted
 * network that ends a video only when the test says so. UseAds puts that network in place before a
 * test touches the manager; then the test asks for a video, lets the network tell of a reward, a
 * close or a failure, and looks at the events in Raised, at the gems or at the overlay. One test
 * uses the built-in test panel instead and taps through the menu.
 */
using QModules.Ads;
using QModules.Outside;

namespace Mirelo.Tests;

public class AdsTests : StoreTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheFreeChestOpensOnceForItsVideo(bool isRewardFirst)
    {
        var ads = UseAds();
        Settings.FreeGacha.isPopupActive = false;
        EnterShop(Shop.Tab.Gacha);
        ListenTo<ChestOpened>();
        var free = Scenes.FindComponent<FreeShopItem>()!;
        Assert.True(free.m_notificationMark.m_container.ActiveSelf);

        free.Get<ShopItem>()!.OnBuyButtonClick();
        Run(0.5f);
        Assert.Equal(1, ads.Shown);
        Desktop.IsOnline = isRewardFirst; // it may break off under the video
        // The argument picks whether the reward or the end of the video is told first. Both orders
        // have to open the chest.
        ads.End(isRewardFirst);
        Run(0.1f);
        Assert.Equal((1, false, false), (MetagameInfo.Instance.PlayerProgress.GetFreeChestTimestamp() > 0 ? 1 : 0, free.m_notificationMark.m_container.ActiveSelf, free.m_buyButton.ActiveSelf));
        // A little time has run since the chest opened, so the timer may show up to one second
        // less than its full length.
        Assert.InRange(TimersManager.Instance.SecondsLeft(TimerId.FreeChest), GachaSettings.GetFreeBoxTimer() - 1, GachaSettings.GetFreeBoxTimer());
    }

    [Fact]
    public void TheMenuPaysForARowOfVideosWithoutAPause()
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        OpenStore();
        _ = AdsManager.instance;
        var player = new ScriptedPlayer();
        player.Load("StageSelectScene");
        player.Run(1);
        Scenes.FindComponent<StageSelection>()!.OnAdsButtonPressed();
        var (length, amount) = (Settings.ads.mainScreenSequenceLength, Settings.ads.mainScreenReward.amount);
        for (var watched = 1; watched <= length; watched++)
        {
            // The video has to play to its end, with a small margin, before its Close button is
            // tapped.
            player.Run(TestAdPanel.Length + 0.2f);
            player.Tap("Close");
            // The gems add up over the row: with 5 for each video they would be 5, 10 and 15 after
            // the first three.
            player.WaitFor(() => Gems == watched * amount, what: "the reward");
            player.Run(0.5f);
            // With a row of three, More is offered after the first and the second video but not
            // after the third. Both the visible text and the active flag have to agree on that.
            var isMoreOffered = watched < length;
            Assert.Equal((isMoreOffered, isMoreOffered), (ScriptedPlayer.Sees("More"), Scenes.FindComponent<AdsResultPopup>()!.m_moreText.Object.Active));
            if (isMoreOffered)
                player.Tap("More");
        }
    }

    /// <summary>A network takes some seconds to bring up its video.</summary>
    [Fact]
    public void WhatAVideoBroughtStaysOpenWhileAnotherIsOnItsWay()
    {
        var ads = UseAds();
        Frame();
        var popup = Resources.Require<Template<AdsResultPopup>>("Popups/AdsResult").Instantiate(new SceneObject("Popups").Add<Canvas>().Object);
        Run(1);
        popup.OnMoreAdsButtonPressed();
        // This press on close comes while the next video is still on its way, and the popup has to
        // outlast it to show what that video brings. The same call after the end of the video does
        // close it.
        popup.CloseOrOkClicked();
        Run(1);
        ads.End(isRewardFirst: false);
        Run(1);
        Assert.Equal(Settings.ads.mainScreenReward.amount, Gems);
        popup.CloseOrOkClicked();
        Run(1);
        Assert.False(popup.IsAlive());
    }

    /// <summary>A network takes some seconds to bring up its video. Who went elsewhere meanwhile would watch it for nothing.</summary>
    [Theory]
    [InlineData("closed")]
    [InlineData("failed")]
    [InlineData("never told")]
    public void TheGameIsCoveredFromThePressToTheEndOfTheVideo(string end)
    {
        var ads = UseAds();
        WaitingOverlay.Instance.Init(new Template("Overlay", _ => { }));
        Frame();
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.ResultScreen);
        // Twenty seconds without a word from the network aren't enough to uncover the game.
        Run(20);
        Assert.True(WaitingOverlay.Instance.IsShown());
        if (end == "closed")
            ads.Close();
        else if (end == "failed")
            ads.Fail();
        // A close or a failure lifts the cover almost at once. If nothing is told, the cover has
        // to be gone 20 + 11 = 31 seconds after the request, so a silent network can't lock the
        // player out.
        Run(end == "never told" ? 11 : 0.1f);
        Assert.False(WaitingOverlay.Instance.IsShown());
    }

    [Fact]
    public void ASkippedVideoBringsNothing()
    {
        var ads = UseAds();
        ListenTo<RewardedVideoRewarded>();
        ListenTo<RewardedVideoFinished>();
        Frame();
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.Energy);
        // The network closes without having told of a reward. As both kinds of event are listened
        // to, the single one in Raised proves that no reward went out.
        ads.Close();
        Frame();
        Assert.IsType<RewardedVideoFinished>(Assert.Single(Raised));
    }

    /// <summary>Else the player would have to close two messages.</summary>
    [Fact]
    public void AVideoThatFailsAndThenClosesHasEndedOnce()
    {
        var ads = UseAds();
        ListenTo<RewardedVideoFailed>();
        ListenTo<RewardedVideoFinished>();
        Frame();
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.Energy);
        // The failure settles the request, so the close that follows must not raise a second
        // event.
        ads.Fail();
        ads.Close();
        Frame();
        Assert.IsType<RewardedVideoFailed>(Assert.Single(Raised));
    }

    [Fact]
    public void NoVideoBeginsWhileTheScreenGoesThatWouldPayForIt()
    {
        var ads = UseAds();
        ListenTo<RewardedVideoFailed>();
        EnterShop(Shop.Tab.Gacha);
        Scenes.Load("StageSelectScene");
        // No frame has run since the load was asked for, so the shop is still there but about to
        // go. The request is answered with a failure instead of a video, so whoever asked isn't
        // left waiting.
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.ShopItem);
        Frame();
        Assert.Equal(0, ads.Shown);
        Assert.Single(Raised);
    }

    [Fact]
    public void ARewardBelongsToTheVideoThatPlayed()
    {
        var ads = UseAds();
        ListenTo<RewardedVideoRewarded>();
        Frame();
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.Energy);
        // The first video is still playing, so this request must not put its own placement on the
        // reward: the event has to say Energy.
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.FreeChest);
        ads.End(isRewardFirst: true);
        ads.End(isRewardFirst: false); // some networks tell it twice
        Frame();
        Assert.Equal(AdsManager.Placement.Energy, Assert.IsType<RewardedVideoRewarded>(Assert.Single(Raised)).placement);
    }

    [Fact]
    public void AListenerThatFailsCostsNobodyTheReward()
    {
        var ads = UseAds();
        ListenTo<RewardedVideoRewarded>();
        Frame();
        // Read only for its effect: the manager is there before the broken listener joins, so the
        // exception strikes among listeners that are already in place.
        _ = AdsManager.instance;
        AdsModule.RewardedVideo.OnAdEndSuccess += () => throw new InvalidOperationException("broken");
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.MultiChestSmall, "abc");
        ads.End(isRewardFirst: false);
        Frame();
        Assert.Single(Raised);
        // The exception isn't swallowed either: it is reported once, while the reward still
        // reaches its listener.
        Assert.Contains("broken", Assert.Single(Errors));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AVideoWhoseEndIsNeverToldKeepsNobodyWaitingNorTheRewardFromAnybody(bool isSeen)
    {
        var ads = UseAds();
        ListenTo<RewardedVideoFailed>();
        ListenTo<RewardedVideoRewarded>();
        Frame();
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.Energy);
        // With the reward told but no end, the wait has to finish as a reward; with neither, as a
        // failure.
        if (isSeen)
            ads.Reward();
        // The 200 seconds under the pause don't count towards giving up. The 91 after it do, and
        // they are enough.
        using (App.Pause()) // it covers the game
            Run(200);
        Assert.Empty(Raised);
        Run(91);
        Assert.IsType(isSeen ? typeof(RewardedVideoRewarded) : typeof(RewardedVideoFailed), Assert.Single(Raised));
        // Giving up also frees the manager, or this second request wouldn't reach the network.
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.Energy);
        Assert.Equal(2, ads.Shown);
    }

    [Fact]
    public void TheFifthVideoIsAMilestone()
    {
        var ads = UseAds();
        Frame();
        var tracker = Resources.Require<AdsModuleSettings>("Ads/Settings").adsModuleTracker;
        tracker.Initialize();
        // The second call must add nothing. Were the tracker to listen twice, each report below
        // would name its events twice.
        tracker.Initialize();
        var reports = new List<string>();
        for (var i = 0; i < 6; i++)
        {
            // Emptied before each video, so that a report holds the events of that video alone.
            Tracked.Clear();
            AdsManager.instance.ShowRewardedAds(AdsManager.Placement.Energy);
            ads.Close();
            Frame();
            reports.Add(string.Join(' ', Tracked));
        }
        // Index 4 is the fifth video, with its two milestone events. Index 5 is the sixth, which
        // is back to the usual three.
        Assert.Equal("ADS_AD_STARTED ADS_AD_OVER ADS_AD_WATCHED ADS_5_WATCHED ADS_FIVE_WATCHED", reports[4]);
        Assert.Equal("ADS_AD_STARTED ADS_AD_OVER ADS_AD_WATCHED", reports[5]);
    }

    private static ScriptedAds UseAds()
    {
        var ads = new ScriptedAds();
        OutsideWorld.Ads = ads;
        return ads;
    }
}
