/*
 * Sets up scenes for pictures of the shop, the offers, the contest and the piggy bank. A shot
 * brings the game's shared managers into the state it needs, puts a popup or the shop on the
 * screen, then runs the screen for a moment so that it can settle. Offer shots go through
 * EnterOffers, which logs in to a server of its own, and contest shots through StartContest, which
 * moves the clock. Both write to singletons, so the state has to be ready before the popup is
 * initialised.
 */
using Mirelo.Server;
using QModules;
using QModules.ChilliConnect;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Content;

/// <summary>Offers and contests as the player meets them.</summary>
internal static class LiveOpsShots
{
    [Shot("OffersInShop")]
    public static void Shop(HeadlessScreen screen)
    {
        EnterOffers(screen, played: 30);
        ShopManager.Instance.OpenShop("", Mirelo.Shop.Tab.Offers);
        screen.Run(1);
    }

    [Shot("Offers")]
    public static void Offers(HeadlessScreen screen)
    {
        EnterOffers(screen, played: 30);
        var canvas = AddCanvas();
        // At a scale of 0.36 the popup of 1212 by 732 takes about 436 by 264, which fits a cell of
        // 470 by 300.
        var grid = canvas.AddGrid(4, new Vector2(470, 300), new Vector2(6, 30));
        foreach (var offer in OnlineController.Instance.m_currentConfig!.GetOffers())
        {
            var popup = Popup<OfferPopup>("OfferSystemPopup", grid.AddRect(offer.id).Object);
            popup.Object.Find("Ground")!.SetActive(false);
            popup.Object.LocalScale = new Vector2(0.36f);
            popup.Init(offer);
        }
        screen.Run(1);
    }

    [Shot("OfferPopup")]
    public static void Offer(HeadlessScreen screen)
    {
        EnterOffers(screen, played: 30);
        // An offer has to be active by now, which is why EnterOffers comes first; the result is
        // not checked for null.
        Popup<OfferPopup>("OfferSystemPopup", AddCanvas().Object).Init(OffersManager.Instance.GetCurrentFirstActiveOffer(forPopup: true)!);
        screen.Run(1);
    }

    [Shot("Contest")]
    public static void Contest(HeadlessScreen screen) => ShowContest(screen, points: 35);

    /// <summary>
    /// The same scene as Contest with 900 points in place of 35, so a difference between the two
    /// pictures comes from the points.
    /// </summary>
    [Shot("ContestLed")]
    public static void Led(HeadlessScreen screen) => ShowContest(screen, points: 900);

    [Shot("ContestWelcome")]
    public static void Welcome(HeadlessScreen screen) => ShowInfo(screen, "LeaderboardInfoWelcomePopup");

    [Shot("ContestRules")]
    public static void Rules(HeadlessScreen screen) => ShowInfo(screen, "LeaderboardInfoPopup");

    [Shot("ContestComingSoon")]
    public static void ComingSoon(HeadlessScreen screen)
    {
        TimersManager.Instance.SetupTimer(TimerId.NextLeaderboard, 3100);
        ShowInfo(screen, "LeaderboardInfoNewEventPopup");
    }

    [Shot("DailyTokens")]
    public static void Tokens(HeadlessScreen screen)
    {
        // The amount is set after the popup is made but before the screen runs, so the first frame
        // can already use it.
        Popup<DailyTokensPopup>("LeaderboardGetTokensPopup", AddCanvas().Object).m_tokensToGive = 20;
        screen.Run(1);
    }

    [Shot("PiggyBank")]
    public static void PiggyBank(HeadlessScreen screen)
    {
        AddCanvas();
        PiggyBankController.instance.SpawnPiggyPopup("");
        screen.Run(1);
    }

    /// <summary>A contest that has run for most of a day.</summary>
    public static void StartContest()
    {
        // Time.Device keeps this very object, so setting Later moves the game's time at once. It
        // is still 20 hours ahead when the method returns, and the contest is drawn at that time.
        var clock = new LaterClock();
        Time.Device = clock;
        ProtectedTime.Disable();
        var hub = MetagameInfo.Instance;
        hub.ForceSkipTutorial();
        hub.PlayerProgress.PlayerProgressData.MaxReachedMasteryPoints = 10000;
        // The hours count from the real present, not from the step before: the clock goes on by
        // 1.1 hours and then by 18.9. The manager is updated at each stop, so it sees the time
        // pass in stages and not in one leap.
        foreach (var hours in (float[])[0, 1.1f, 20])
        {
            clock.Later = TimeSpan.FromHours(hours);
            // MoveNext runs the routine by hand as far as its first yield; the rest is not run
            // here.
            LeaderboardManager.Instance.UpdateConfigRoutine().MoveNext();
        }
    }

    [Shot("PiggyBankOffered")]
    public static void PiggyBankOffered(HeadlessScreen screen)
    {
        // The one tier holds 100, so the progress of 100 added below fills it exactly. The
        // database has to be registered and loaded before the controller is asked for its data.
        Resources.Register("ShotPiggies", () => new PiggyBankDatabase { tiers = [new() { capacity = 100, gainsPerBattle = 5 }] });
        PiggyBankDatabase.Load("ShotPiggies");
        PiggyBankController.instance.currentPiggyData.AddProgress(100);
        var row = AddCanvas().AddRow(200);
        Resources.Require<Template>("Shop/PiggyBankBlock").Instantiate(row.Object);
        var button = row.AddPiggyBankButton();
        button.Run(button.Animate());
        screen.Run(0.8f);
    }

    private static void ShowInfo(HeadlessScreen screen, string name)
    {
        Popup<LeaderboardInfoPopup>(name, AddCanvas().Object);
        screen.Run(1.4f);
    }

    private static void ShowContest(HeadlessScreen screen, int points)
    {
        StartContest();
        var hub = MetagameInfo.Instance;
        hub.PlayerProgress.SetPlayerNickname("PEBBLE");
        hub.CurrencyManager.IncreaseBalance(CurrencyType.LeaderboardPoint, points, "", "", "");
        hub.PlayerProgress.UpdateLeaderboardWinsteak(4, true);
        Popup<LeaderboardPopup>("LeaderboardPopup", AddCanvas().Object).Init();
        screen.Run(1);
    }

    /// <summary>
    /// Half of the matches, rounded down, count as won: 30 played gives 15.
    /// </summary>
    private static void EnterOffers(HeadlessScreen screen, int played)
    {
        _ = new GameServer(ServerAddress.Inside);
        screen.Frame();
        // Nothing awaits the login. Running the screen gives it time to finish before its SDK
        // object is passed on below.
        ChilliConnectModule.LoginAsync().Unattended();
        screen.Run(0.2f);
        OnlineController.Instance.OnLoggedInExternally(ChilliConnectModule.chilliConnectSdk, new ChilliDataLoader()).Unattended();
        var hub = MetagameInfo.Instance;
        hub.ForceSkipTutorial();
        (hub.PlayerProgress.PlayerProgressData.totalMatches, hub.PlayerProgress.PlayerProgressData.totalWonMatches) = (played, played / 2);
        // Read for the effect of the getter alone, as the value is thrown away.
        _ = ShopManager.Instance;
        screen.Run(0.4f);
        // The order matters: first the configuration, then the manager that reads offers, then one
        // step of its routine. After that the shots ask for active offers.
        OnlineController.Instance.UpdateConfig();
        OffersManager.Instance.Init();
        OffersManager.Instance.UpdateConfigRoutine().MoveNext();
    }

    /// <summary>
    /// T has to be the type the template was made for, as the lookup asks for Template&lt;T&gt;.
    /// The name "LeaderboardPopup" leads to "Popups/StageSelection/LeaderboardPopup", the asset in
    /// Standings.
    /// </summary>
    private static T Popup<T>(string name, SceneObject parent) where T : SimplePopup =>
        Resources.Require<Template<T>>("Popups/StageSelection/" + name).Instantiate(parent);

    private static Canvas AddCanvas()
    {
        var canvas = new SceneObject("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        // The picture goes in first, so that a popup added later lies over it.
        canvas.AddImage("Pictures/Scenes/Menu").Object.Add<CoverParent>();
        return canvas;
    }

    private sealed class LaterClock : TimeProvider
    {
        public TimeSpan Later { get; set; }

        /// <summary>
        /// TimeProvider derives the local time from this method, so that moves too. Timestamps and
        /// timers do not use it and keep to real time.
        /// </summary>
        public override DateTimeOffset GetUtcNow() => System.GetUtcNow() + Later;
    }
}
