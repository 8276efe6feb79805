using Mirelo.Server;
using QModules;
using QModules.ChilliConnect;
using QModules.Outside;

namespace Mirelo.Content;

internal static class StoreShots
{
    [Shot("Shop")]
    public static void Show(HeadlessScreen screen) => Open(screen, Shop.Tab.Gacha);

    [Shot("ShopGems")]
    public static void ShowGems(HeadlessScreen screen) => Open(screen, Shop.Tab.HardCurrency);

    [Shot("TestStore")]
    public static void ShowStore(HeadlessScreen screen)
    {
        Open(screen, Shop.Tab.HardCurrency);
        ShopManager.Instance.Purchase(ShopManager.Instance.VerifiedProductList![2], null, "", "", false);
        screen.Run(0.5f);
    }

    [Shot("TestAdvertisement")]
    public static void ShowAdvertisement(HeadlessScreen screen)
    {
        TestAdPanel.Play(() => { }, _ => { });
        screen.Run(1.5f);
    }

    private static void Open(HeadlessScreen screen, Shop.Tab tab)
    {
        // The store opens only for somebody whom the backend knows.
        _ = new GameServer(ServerAddress.Inside);
        screen.Frame();
        _ = ChilliConnectModule.LoginAsync();
        screen.Run(0.2f);
        MetagameInfo.Instance.ForceSkipTutorial();
        new Reward { currencies = { [CurrencyType.Soft] = 1240, [CurrencyType.Hard] = 35, [CurrencyType.MagicCurrency] = 80 } }.Apply("", "", "", sendVisualEvent: false);
        _ = ShopManager.Instance;
        screen.Run(0.2f);
        ShopManager.Instance.OpenShop("", tab);
        screen.Run(1);
    }
}
