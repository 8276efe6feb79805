/*
 * Plays the popup of free chests with a scripted player, and checks beside it how the prices of
 * engagement chests follow each other. A "Box" here holds exactly 50 soft coins, so the wallet
 * tells how many were claimed. Without videos the path is OpenPopup, OpenChest, ClaimChest. With
 * them PressForAVideo opens the popup and asks, and the test then ends the video through
 * ScriptedAds or raises the reward itself.
 */
using QModules.GameConfiguration.ConfigLoader;
using QModules.Outside;

namespace Mirelo.Tests;

public class FreeChestTests : ChestTest
{
    private readonly ScriptedPlayer m_player = new();

    public FreeChestTests()
    {
        AddPool("p", 1, 1, Item("Currency_Soft", 50));
        Config.ads = [new Ads()];
        // Two chests in a row: 60 seconds of waiting between them, 600 once the row is through.
        Config.freeGacha =
        [
            new FreeGacha { isPopupActive = true, smallChestId = "Box", bigChestId = "Box", chstsCount = 2, chestsCooldownTimer = new(60), popupCooldownTimer = new(600) },
        ];
        GachaSettings.Initialize();
    }

    [Fact]
    public void TheRowGoesOnFromChestToChestAndBeginsAnew()
    {
        OpenPopup();
        OpenChest();
        // The first of two chests moves the index from 0 to 1 and starts the short wait. The
        // second, below, takes it back to 0 and starts the long one.
        Assert.Equal((1, 60), (Document.activeChestId, TimersManager.Instance.SecondsLeft(TimerId.FreeChest)));
        ClaimChest();
        Assert.False(ScriptedPlayer.Sees("Open free chest"));

        // Ends the wait without playing through its 60 seconds; the short run then lets the popup
        // take notice.
        TimersManager.Instance.SetupTimer(TimerId.FreeChest, 0);
        m_player.Run(0.2f);
        OpenChest();
        Assert.Equal((0, 600), (Document.activeChestId, TimersManager.Instance.SecondsLeft(TimerId.FreeChest)));
        ClaimChest();
        m_player.Run(1);
        Assert.Null(Scenes.FindComponent<ChestsCardPopup>());
        Assert.Equal(100, Wallet.GetStoredAmount(CurrencyType.Soft));
    }

    [Fact]
    public void AVideoThatNobodyAskedForOpensNothing()
    {
        Config.ads[0].shopFreeGachaBoxActive = true;
        // Saved while the row was longer.
        Document.activeChestId = 7;
        // The stored 7 lies beyond a row of two, yet the popup must open, with the first chest as
        // the one that has a placement id.
        var popup = OpenPopup();
        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.MultiChestBig });
        Assert.False(GachaManager.HasUnopenedGachas());
        Assert.Contains(Logged, line => line.Text.Contains("wasn't expecting it"));
        Assert.Equal((AdsManager.Placement.MultiChestSmall, "1"), (popup.GetPlacement(0), popup.GetPlacementId(0)));
        Assert.Equal((AdsManager.Placement.MultiChestBig, ""), (popup.GetPlacement(1), popup.GetPlacementId(1)));

        // Two presses and two rewards must still make one chest, which Assert.Single checks below.
        popup.OnWatchClick();
        popup.OnWatchClick();
        m_player.Run(0.5f);
        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.MultiChestSmall });
        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.MultiChestSmall });
        Assert.Single(GachaManager.GetUnopenedGachas()!);
    }

    [Fact]
    public void WhoClosesTheChestsAtOnceSeesNoVideoThatWouldBringNothing()
    {
        var popup = PressForAVideo(out var ads);
        // Closed before a single frame has passed since the press, so the request must be dropped.
        // In the next test half a second passes first, and the video is kept.
        popup.CloseOrOkClicked();
        m_player.Run(0.5f);
        Assert.Equal(0, ads.Shown);
    }

    /// <summary>A network takes some seconds to bring up its video.</summary>
    [Fact]
    public void TheChestsStayOpenForTheVideoThatPaysForOne()
    {
        var popup = PressForAVideo(out var ads);
        m_player.Run(0.5f);
        popup.CloseOrOkClicked();
        m_player.Run(0.5f);
        ads.End(isRewardFirst: false);
        m_player.Run(0.5f);
        Assert.Equal(50, Wallet.GetStoredAmount(CurrencyType.Soft));
    }

    [Fact]
    public void BattlePointsBuyTheChestsInTheirOrder()
    {
        Replace("Settings/EngagementChestsSettings", new EngagementChestsSettings
        {
            tutorialChests = [new("Box", 20)],
            engagementChests = [new("Box", 30), new("Box", 40)],
        });
        var menu = new SceneObject("Menu").Add<StageSelection>(made => made.Enabled = false);
        var prices = new List<int>();
        for (var i = 0; i < 4; i++)
        {
            // The price is read before the call that moves on to the next chest, so the list
            // begins with the tutorial's 20. After 40 the row returns to 30, not to 20: tutorial
            // chests come once.
            prices.Add(EngagementChestsSettings.GetCurrentChestPrice());
            menu.GetCurrentEngagementChestData(updateProgress: true);
        }
        Assert.Equal([20, 30, 40, 30], prices);
    }

    private ChestsCardPopup OpenPopup()
    {
        var canvas = new SceneObject("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        var popup = Resources.Require<Template<ChestsCardPopup>>("Popups/FreeChests").Instantiate(canvas.Object);
        m_player.Run(0.5f);
        return popup;
    }

    private ChestsCardPopup PressForAVideo(out ScriptedAds ads)
    {
        OutsideWorld.Ads = ads = new ScriptedAds();
        Desktop.IsOnline = true;
        Config.ads[0].shopFreeGachaBoxActive = true;
        var popup = OpenPopup();
        popup.OnWatchClick();
        return popup;
    }

    private void OpenChest()
    {
        m_player.Tap("Open free chest");
        m_player.WaitFor(() => ScriptedPlayer.Sees("Chest canvas"));
    }

    private void ClaimChest()
    {
        // The chest takes two taps on "Continue" before "Claim" can be pressed, with a second of
        // play ahead of each tap for the button to appear.
        for (var i = 0; i < 2; i++)
        {
            m_player.Run(1);
            m_player.Tap("Continue");
        }
        m_player.Run(1);
        m_player.Tap("Claim");
        m_player.Run(0.5f);
    }
}
