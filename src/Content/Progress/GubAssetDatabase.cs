/*
 * Brings the tutorial, currencies, rewards and products together under one asset path. Only the
 * tutorial is an asset of its own; the others are made by direct calls.
 */
namespace Mirelo.Content;

internal static class GubAssetDatabase
{
    [Asset("GubAssetDatabase")]
    public static GubAssetsDatabase Make() => new()
    {
        tutorialDatabase = Resources.Require<TutorialDatabase>("Settings/Tutorial"),
        CurrencyDB = Currencies.MakeDatabase(),
        rewardInventory = StoreAssets.MakeRewardInventory(),
        ingameProducts = StoreAssets.MakeIngameProducts(),
    };
}
