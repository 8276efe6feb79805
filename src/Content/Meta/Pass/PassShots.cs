/*
 * Shows the season pass in several states on a headless screen. Open sets points, premium and one
 * collected reward before it loads the scene, so that the screen comes up with them. End and Offer
 * then act on the loaded scene and let it run on.
 */
namespace Mirelo.Content;

internal static class PassShots
{
    [Shot("Pass")]
    public static void Middle(HeadlessScreen screen) => Open(screen, 175, hasPremium: false);

    [Shot("PassPremium")]
    public static void Premium(HeadlessScreen screen) => Open(screen, 330, hasPremium: true);

    [Shot("PassEnd")]
    public static void End(HeadlessScreen screen)
    {
        Open(screen, 100000, hasPremium: false);
        // The pass opens at the first reward that waits.
        Scenes.FindComponent<GubPassScroll>()!.OnScrollToCentre();
        screen.Run(0.1f);
    }

    [Shot("PassOffer")]
    public static void Offer(HeadlessScreen screen)
    {
        StoreShots.OpenStore(screen);
        // The store comes first, as Open loads the pass scene, which has to be there for the press
        // below.
        Open(screen, 60, hasPremium: false);
        Scenes.FindComponent<GubPassScene>()!.OnBuyPressed();
        screen.Run(0.8f);
    }

    private static void Open(HeadlessScreen screen, int points, bool hasPremium)
    {
        MetagameInfo.Instance.ForceSkipTutorial();
        GubPassSeasonManager.Instance.InitializeSeasonTimer();
        MetagameInfo.Instance.CurrencyManager.SetBalance(CurrencyType.BattlePoint, points);
        GubPassManager.SetPremiumPass(hasPremium);
        // Marks the first free reward as taken, so the shots show a collected card as well.
        GubPassManager.OnRewardCollected(1, isFree: true);
        Scenes.Load("GubPass");
        screen.Run(1);
    }
}
