/*
 * Brings a headless screen into the state that each named shot is to show. Most shots go through
 * Open, which logs in to a server inside the process, skips the tutorial, hands out currencies and
 * opens the shop at a tab. Asynchronous work is started without waiting, so the screen has to run
 * for a while afterwards to let it finish and the animations settle. The consent and advertisement
 * shots need no shop and skip all that.
 */
using Mirelo.Server;
using QModules;
using QModules.ChilliConnect;
using QModules.Outside;
using QModules.UserConsent;

namespace Mirelo.Content;

internal static class StoreShots
{
    [Shot("Shop")]
    public static void Show(HeadlessScreen screen) => Open(screen, Shop.Tab.Gacha);

    [Shot("ShopFreeChestPauses")]
    public static void ShowPause(HeadlessScreen screen)
    {
        // The timer and the active chest are set before the shop opens, so that the card is built
        // with the pause already running.
        TimersManager.Instance.SetupTimer(TimerId.FreeChest, 700);
        MetagameInfo.Instance.PlayerProgress.UpdateActiveChestIdInChestCard(1);
        Show(screen);
    }

    [Shot("ShopGems")]
    public static void ShowGems(HeadlessScreen screen) => Open(screen, Shop.Tab.HardCurrency);

    [Shot("ShopFreeChestForVideo")]
    public static void ShowVideoSign(HeadlessScreen screen)
    {
        // This too must come before the shop opens, as the free card is to appear without the row
        // of free chests.
        Settings.FreeGacha.isPopupActive = false;
        Show(screen);
    }

    [Shot("PopupPurchasesRestored")]
    public static void ShowRestored(HeadlessScreen screen)
    {
        Show(screen);
        // The shop is open already, so the popup has a canvas to appear on.
        ShopManager.Instance.RestorePurchasesAsync().Unattended();
        screen.Run(0.6f);
    }

    [Shot("TestStore")]
    public static void ShowStore(HeadlessScreen screen)
    {
        Open(screen, Shop.Tab.HardCurrency);
        // Takes the third verified product, so the list must be there and hold at least three;
        // OpenStore sees to the login it depends on.
        ShopManager.Instance.Purchase(ShopManager.Instance.VerifiedProductList![2], null, "", "", false);
        screen.Run(0.5f);
    }

    [Shot("TestAdvertisement")]
    public static void ShowAdvertisement(HeadlessScreen screen)
    {
        // The callbacks do nothing, since only the picture counts.
        TestAdPanel.Play(() => { }, _ => { });
        screen.Run(1.5f);
    }

    [Shot("PopupPurchaseSucceeded")]
    public static void ShowSuccess(HeadlessScreen screen)
    {
        Open(screen, Shop.Tab.HardCurrency);
        // Shown directly, without a purchase, with the pack of "gems_3", which holds 1200 gems.
        CommonPopups.GetPurchaseSuccessPopup()!.Instantiate(PopupCanvas.Front).Show(ShopManager.Instance.GetRewardPack("gems_3"));
        screen.Run(0.6f);
    }

    [Shot("PopupAdsResult")]
    public static void ShowAdsResult(HeadlessScreen screen)
    {
        Open(screen, Shop.Tab.HardCurrency);
        Resources.Require<Template<AdsResultPopup>>("Popups/AdsResult").Instantiate(PopupCanvas.Front);
        screen.Run(0.6f);
    }

    [Shot("PopupConsentTerms")]
    public static void ShowTerms(HeadlessScreen screen)
    {
        // The popup comes up over an empty screen, as it does before there is any menu.
        UserConsentModule.legalTerms.ShowPopupAsync().Unattended();
        screen.Run(0.6f);
    }

    [Shot("PopupConsentAds")]
    public static void ShowPersonalizedAds(HeadlessScreen screen)
    {
        UserConsentModule.personalizedAds.ShowPopupAsync().Unattended();
        screen.Run(0.6f);
    }

    /// <summary>So that there is something to buy.</summary>
    internal static void OpenStore(HeadlessScreen screen)
    {
        // The store opens only for somebody whom the backend knows.
        _ = new GameServer(ServerAddress.Inside);
        // Gives the new server a frame before the login turns to it.
        screen.Frame();
        ChilliConnectModule.LoginAsync().Unattended();
        screen.Run(0.2f);
        // Merely asking for the instance creates the manager. It has to happen after the login,
        // and the run that follows gives it time to fetch its products.
        _ = ShopManager.Instance;
        screen.Run(0.2f);
    }

    /// <summary>
    /// The currencies are given before the shop opens, so its plates show them from the start.
    /// </summary>
    private static void Open(HeadlessScreen screen, Shop.Tab tab)
    {
        OpenStore(screen);
        MetagameInfo.Instance.ForceSkipTutorial();
        new Reward { currencies = { [CurrencyType.Soft] = 1240, [CurrencyType.Hard] = 35, [CurrencyType.MagicCurrency] = 80 } }.Apply("", "", "", sendVisualEvent: false);
        ShopManager.Instance.OpenShop("", tab);
        screen.Run(1);
    }
}
