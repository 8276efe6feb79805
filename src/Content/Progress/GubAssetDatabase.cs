namespace Mirelo.Content;

internal static class GubAssetDatabase
{
    [Asset("GubAssetDatabase")]
    public static GubAssetsDatabase Make() => new()
    {
        tutorialDatabase = TutorialStages.Make(),
        CurrencyDB = Currencies.MakeDatabase(),
        rewardInventory = StoreAssets.MakeRewardInventory(),
        ingameProducts = StoreAssets.MakeIngameProducts(),
    };
}
