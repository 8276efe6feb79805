/*
 * Drives the popup of daily missions with a scripted player and compares wallet, stored missions
 * and raised events; the last test looks at the prize wheel instead. The Open helpers save a
 * handmade Progress before they create the popup, so a test starts from exactly the missions it
 * names. Time has two sides here: Clock.Now is the date, while frames run down the countdown.
 * Tests move one without the other to see what happens when they disagree.
 */
using QModules.Outside;
using static Mirelo.DailyMissionsManager;
using static Mirelo.DailyMissionsSettings;

namespace Mirelo.Tests;

public class MissionScreenTests : MissionTest
{
    private readonly ScriptedPlayer m_player = new();

    [Fact]
    public void EachMissionIsPaidOnceAndChangedOnlyWhenThereIsAnother()
    {
        // The change costs 10, so 25 gems leave 15. The medium mission pays the 25 battle points
        // set in MissionTest.
        Wallet.SetBalance(CurrencyType.Hard, 25);
        Open(DailyMissionId.EatGubs, GoalType.Medium);
        m_player.Tap("Collect");
        m_player.Run(1);
        Assert.Equal((25, 1), (Wallet.GetStoredAmount(CurrencyType.BattlePoint), Document.dailyMissionsData.collected));

        m_player.Tap("Change for gems");
        m_player.Run(1);
        Assert.Equal(15, Wallet.GetStoredAmount(CurrencyType.Hard));
        // Single also shows that the new mission took the place of the collected one instead of
        // joining it.
        Assert.Equal(DailyMissionState.InProgress, Stored.missionsProgresses.Values.Single().state);
    }

    /// <summary>
    /// Halves go to the even number: 15 * 1.5 = 22.5 pays 22, and 25 * 1.5 = 37.5 pays 38. The last
    /// value names what happens between the request for the video and its reward.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 15, 22, "")]
    [InlineData(1.5f, 25, 38, "")]
    [InlineData(1.5f, 25, 38, "a reset")]
    [InlineData(1.5f, 25, 38, "a long pause")]
    [InlineData(1.5f, 25, 38, "a clock set back")]
    public void AVideoMultipliesTheReward(float factor, int reward, int paid, string meanwhile)
    {
        AskForAVideo(factor, reward);
        Assert.Equal(0, Wallet.GetStoredAmount(CurrencyType.BattlePoint));

        // Another mission was pressed just before the question came.
        Scenes.FindComponents<DailyMissionPlate>().Single(plate => plate.m_collectButton.Object.Active).m_collectButton.Click();
        m_player.Run(1);
        Assert.Single(Scenes.FindComponents<DailyMissionAdsPopup>());

        // Nor is anything lost by a second thought while the video is on its way.
        var popup = Scenes.FindComponent<DailyMissionAdsPopup>()!;
        // Once the video is asked for, claiming and closing must neither pay the plain reward nor
        // cancel the request, or the sum at the end would differ.
        popup.m_videoButton.Click();
        popup.m_claimButton.Click();
        popup.CloseOrOkClicked();
        m_player.Run(1);

        if (meanwhile == "a clock set back")
        {
            // The countdown ends, but the missions stay until the clock says so too.
            TimersManager.Instance.SetupTimer(TimerId.DailyMissionsReset, 0);
            m_player.Run(1);
        }
        else if (meanwhile != "")
        {
            // Forty days go far beyond the reset time, two hours ahead. The new cycle then starts
            // by the end of the countdown or by ContinueCycle.
            Clock.Now += TimeSpan.FromDays(40);
            if (meanwhile == "a reset")
                TimersManager.Instance.SetupTimer(TimerId.DailyMissionsReset, 0);
            else
                Missions.ContinueCycle();
            m_player.Run(1);
            // Makes sure that the missions were really renewed before the reward arrives, else the
            // case would prove nothing.
            Assert.True(Stored.resetTime > Clock.Now);
        }
        // The second event must find nothing left to pay: 38 stays 38 and doesn't become 76.
        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.MultiplyMission });
        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.MultiplyMission });
        Assert.Equal((paid, 0), (Wallet.GetStoredAmount(CurrencyType.BattlePoint), Missions.CompletedDailyMissionsCount()));
    }

    [Fact]
    public void TheQuestionGoesWithTheCountdownAndLeavesTheMissionToBeCollected()
    {
        AskForAVideo(factor: 1.5f, reward: 25);
        TimersManager.Instance.SetupTimer(TimerId.DailyMissionsReset, 0);
        m_player.Run(1);
        Assert.Null(Scenes.FindComponent<DailyMissionAdsPopup>());
        // Here no video was asked for, so the reset closes the question unpaid, and the mission
        // stays completed for a later tap.
        Assert.Equal((0, 1), (Wallet.GetStoredAmount(CurrencyType.BattlePoint), Missions.CompletedDailyMissionsCount()));
    }

    [Fact]
    public void AVideoChangesOneMissionAlsoAfterAnotherWasSkipped()
    {
        var ads = new ScriptedAds();
        OutsideWorld.Ads = ads;
        Frame();
        Config.Ads.refreshMissionActive = true;
        Hub.InitializeDataProxies();
        _ = Missions;
        var missions = new Progress { resetTime = Clock.Now.AddHours(2) };
        foreach (var id in new[] { DailyMissionId.EatGubs, DailyMissionId.WinMatches })
            missions.missionsProgresses[Key(id)] = new MissionProgress { goalType = GoalType.Small, rewardCurrency = CurrencyType.BattlePoint, state = DailyMissionState.Collected };
        Open(missions);
        ListenTo<DailyMissionRefreshed>();

        var buttons = Scenes.FindComponents<DailyMissionPlate>().Select(plate => plate.m_adsRefreshButton).Where(button => button.IsActiveAndEnabled).ToList();
        // The first video is closed without a reward, the second one is earned. If the first
        // request were remembered, the event would name EatGubs or come twice.
        buttons[0].Click();
        ads.Close();
        Frame();
        buttons[1].Click();
        ads.End(isRewardFirst: true);
        Frame();
        Assert.Equal(Key(DailyMissionId.WinMatches), Assert.IsType<DailyMissionRefreshed>(Assert.Single(Raised)).missionKey);
    }

    [Fact]
    public void ALaptopThatSleptOverNoonWakesWithNewMissionsBesideWhatWasDone()
    {
        Frame();
        AppController.Create();
        Open(DailyMissionId.EatGubs, GoalType.Small);
        // The clock jumps a day while the app is paused, so the reset is due at the moment the
        // pause ends.
        using (App.Pause())
            Clock.Now = Clock.Now.AddDays(1);
        m_player.Run(0.1f);
        // The finished mission that still waits, two new ordinary ones and two new ones of the
        // pass.
        Assert.Equal(5, Missions.GetTotalAvailableMissions());
        Assert.Equal(5, Scenes.FindComponents<DailyMissionPlate>().Count(plate => plate.m_unlockedContainer.Active));
        m_player.Tap("Collect");
        m_player.Run(1);
        Assert.Equal(15, Wallet.GetStoredAmount(CurrencyType.BattlePoint));
    }

    [Fact]
    public void WhoSeesTheCountdownEndSeesNewMissions()
    {
        Open(DailyMissionId.EatGubs, GoalType.Small);
        Missions.ContinueCycle();
        Run(0.04f);
        PassInOneFrame(40); // a scene that takes long to load
        // Two hours are 7200 seconds, and the long frame takes 40 of them, which leaves 7160. The
        // range forgives the short run before it and the rounding.
        Assert.InRange(TimersManager.Instance.SecondsLeft(TimerId.DailyMissionsReset), 7158, 7160);

        var reset = Stored.resetTime;
        PassInOneFrame(7160);
        m_player.Run(1);
        Assert.True(Stored.resetTime > reset);
        Assert.Equal(Missions.GetTotalAvailableMissions(), Scenes.FindComponents<DailyMissionPlate>().Count(plate => plate.m_unlockedContainer.Active));

        // Moves date and countdown by the same amount within one frame. The clock goes first, so
        // that the frame already sees the new time.
        void PassInOneFrame(int seconds)
        {
            Clock.Now += TimeSpan.FromSeconds(seconds);
            Frame(seconds);
        }
    }

    [Fact]
    public void AMissionOfThePassLeadsToThePass()
    {
        ListenTo<NeedGubPassOffer>();
        // The mission is stored among those of the pass, and the test grants no pass, so "Collect"
        // must raise the offer and pay nothing.
        Open(DailyMissionId.EatGubs, GoalType.Small, isGubPass: true);
        m_player.Tap("Collect");
        m_player.Run(1);
        Assert.Single(Raised);
        Assert.Equal(0, Wallet.GetStoredAmount(CurrencyType.BattlePoint));
    }

    [Fact]
    public void TheWheelShowsAPrizeInEachField()
    {
        var popup = Resources.Require<Template<SpinnerPopup>>("Popups/StageSelection/PopupSpinner").Instantiate();
        var config = new SpinnerConfigTestFactory(Resources.Require<SpinnerItemViewCollection>("Settings/SpinnerItemViewCollection")).Create();
        popup.Construct(config);
        Assert.Equal("X500 X25 X15 X200 X10 X35 X5 X20", string.Join(" ", popup.items.Select(item => item.amountLabel.Text)));
        Assert.Empty(Errors);
        // With seven fields for eight prizes Construct must report the mismatch as an error and
        // return.
        popup.items.RemoveAt(0);
        popup.Construct(config);
        Assert.Contains("visual items count not equal with config count", Errors.Single());
    }

    /// <summary>Collects a mission, whose reward a video would multiply.</summary>
    private void AskForAVideo(float factor, int reward)
    {
        // Gets everything ready for the question about a video: the offer is switched on, its
        // percentage of 100 leaves nothing to chance, and small missions get the given factor and
        // reward. The changes come before the data proxies are initialized and the popup opens. On
        // return the mission is pressed but not yet paid.
        OutsideWorld.Ads = new ScriptedAds();
        Frame();
        Hub.ForceSkipTutorial();
        Config.Ads.multiplyMissionRewardActive = true;
        Config.Ads.multiplyMissionRewardPercentage = 100;
        Config.Ads.multiplyMissionRewardMultipliers = [new() { goalType = GoalType.Small, multiplier = factor }];
        Config.DailyMissionsSettingsData.battlePointRewardsSmall = reward;
        Hub.InitializeDataProxies();
        Open(DailyMissionId.EatGubs, GoalType.Small);
        m_player.Tap("Collect");
        m_player.Run(1);
    }

    private void Open(DailyMissionId id, GoalType size, bool isGubPass = false)
    {
        // Fetches the manager first, so that the handmade progress overwrites whatever its
        // creation stores, and not the other way round.
        _ = Missions;
        var missions = new Progress { resetTime = Clock.Now.AddHours(2) };
        missions.GetMissions(isGubPass)[Key(id)] = new MissionProgress { goalType = size, rewardCurrency = CurrencyType.BattlePoint, state = DailyMissionState.Completed };
        Open(missions);
    }

    private void Open(Progress missions)
    {
        SaveMissionData(missions);
        var canvas = new SceneObject("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        Resources.Require<Template<DailyMissionsPopup>>("Popups/StageSelection/PopupDailyMissions").Instantiate(canvas.Object);
        m_player.Run(1);
    }
}
