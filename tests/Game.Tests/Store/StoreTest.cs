/*
 * Logs a player in to a game server inside the test process and lets derived tests shop there. The
 * constructor runs StartGame, so each test begins with the built-in settings and a store that
 * answers every request with a default StoreAnswer. A test then calls OpenStore, or EnterShop or
 * EnterOffers, which both call it, and can go on to Buy. Outcomes of purchases gather in Results,
 * names of tracked events and revenues in Tracked.
 */
using Mirelo.Server;
using QModules;
using QModules.Analytics;
using QModules.ChilliConnect;
using QModules.GameConfiguration.ConfigLoader;
using QModules.Outside;

namespace Mirelo.Tests;

/// <summary>A player of the built-in game who is logged in, and a test store that answers by itself.</summary>
public abstract class StoreTest : GameTest
{
    protected readonly List<string> Tracked = [];

    /// <summary>The result of each purchase through <see cref="Buy"/>.</summary>
    protected readonly List<bool> Results = [];

    protected StoreTest() => StartGame();

    protected GameServer Server { get; private set; } = null!;

    protected static CurrencyManager Wallet => MetagameInfo.Instance.CurrencyManager;

    protected static int Gems => Wallet.GetStoredAmount(CurrencyType.Hard);

    protected static TestStore Store => (TestStore)OutsideWorld.Store;

    protected void StartGame()
    {
        Desktop.IsOnline = true;
        Server = new GameServer(ServerAddress.Inside);
        Settings.LoadBuiltIn();
        GubPassFullConfig.Initialize();
        GachaSettings.Initialize();
        Store.Answerer = _ => new StoreAnswer();
        AScriptableTracker.onEventTracked += tracked => Tracked.Add(tracked.Name);
        // The invariant culture keeps the decimal point on any machine: an item "gems" at 0.99
        // dollars is noted as "gems 0.990".
        AScriptableTracker.onRevenueTracked += revenue => Tracked.Add(FormattableString.Invariant($"{revenue.ItemId} {revenue.PriceInDollars:0.000}"));
    }

    protected static void OpenStore()
    {
        Frame(); // from now on tasks go on between frames
        _ = ChilliConnectModule.LoginAsync();
        // The login isn't awaited, so it only goes on while frames pass. The limit of 20 keeps a
        // login that never ends from hanging the test.
        for (var i = 0; i < 20 && !ChilliConnectModule.isLoggedIn; i++)
            Frame();
        _ = ShopManager.Instance;
        for (var i = 0; i < 20 && !ShopManager.Instance.IsInitializationAttempted; i++)
            Frame();
        Assert.True(ShopManager.Instance.IsInitializationAttempted);
    }

    protected static ScriptedPlayer EnterShop(Shop.Tab tab = Shop.Tab.Undefined)
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        OpenStore();
        ShopManager.Instance.OpenShop("TEST", tab);
        var player = new ScriptedPlayer();
        player.Run(0.2f);
        return player;
    }

    protected static void EnterOffers()
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        MetagameInfo.Instance.PlayerProgress.PlayerProgressData.totalMatches = 6;
        OpenStore();
        var catalog = OnlineController.Instance.OnLoggedInExternally(ChilliConnectModule.chilliConnectSdk, new ChilliDataLoader());
        for (var i = 0; i < 100 && !catalog.IsCompleted; i++)
            Frame();
        OnlineController.Instance.UpdateConfig();
        OffersManager.Instance.Init();
        // A single MoveNext runs the routine only as far as its first yield.
        OffersManager.Instance.UpdateConfigRoutine().MoveNext();
    }

    protected void Buy(string gameItemId)
    {
        // The id must belong to an item of the shop, as the result of the lookup is used without a
        // check for null.
        ShopManager.Instance.Purchase(ShopManager.Instance.GetShopItemDataFromGameItemID(gameItemId)!, Results.Add, "shop_item", "", false);
        Run(0.2f);
    }
}
