using QModules.Outside;

namespace Mirelo;

// Which packs to offer to somebody who lacks an amount of a currency.
public partial class ShopManager
{
    public class CurrencyPack
    {
        public required ShopItemData shopItemData;
        public required RewardItem rewardItem;
        public required RewardPack rewardPack;
    }

    /// <summary>The two packs are none when the shop sells nothing of the currency.</summary>
    public class PriceAnchoringItem
    {
        public CurrencyPack? enoughToCover;
        public CurrencyPack? bestValue;
        public float anchorPrice;
        public int anchorReward;
    }

    /// <summary>The smallest pack that covers the amount and the next one; else the two largest.</summary>
    public PriceAnchoringItem ComputePriceAnchoringForLack(CurrencyType currency, int lackingAmount)
    {
        var packs = GetSortedCurrencyPacks(currency);
        var index = packs.FindIndex(pack => pack.rewardItem.currencyAmount >= lackingAmount);
        if (index < 0 || index == packs.Count - 1)
        {
            Log.Warning("Couldn't find a pack that will be enough to cover cost. Will pick most pricey stuff...");
            index = Math.Max(0, packs.Count - 2);
        }
        var enough = packs.ElementAtOrDefault(index);
        var best = packs.ElementAtOrDefault(index + 1) ?? packs.LastOrDefault();
        return new PriceAnchoringItem
        {
            enoughToCover = enough,
            bestValue = best,
            anchorPrice = GetPrice(best),
            anchorReward = best == null ? 0 : (int)MathF.Round(best.rewardItem.currencyAmount * 0.8f / 100) * 100,
        };
    }

    /// <summary>Developers' machines know no prices of a store.</summary>
    private static float GetPrice(CurrencyPack? pack) =>
        (float)((OutsideWorld.Platform == PlatformKind.Editor ? pack?.shopItemData.pricePointDecimal : pack?.shopItemData.price) ?? 0);

    /// <summary>The products that give one amount of the currency and nothing else, the smallest first.</summary>
    public List<CurrencyPack> GetSortedCurrencyPacks(CurrencyType currency) =>
    [
        .. from product in VerifiedProductList ?? []
           let pack = GetRewardPack(product.gameItemId)
           where pack is { isSpecialOffer: false, itemsInPack.Length: 1 }
           let item = pack.itemsInPack[0]
           where item.rewardType == RewardType.Currency && item.currencyType == currency
           orderby item.currencyAmount
           select new CurrencyPack { shopItemData = product, rewardItem = item, rewardPack = pack },
    ];
}
