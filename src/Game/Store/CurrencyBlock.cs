namespace Mirelo;

/// <summary>A block of the shop: first what the store sells of its kind, then what gems buy, in columns of two cards.</summary>
public class CurrencyBlock : Component
{
    private const int CardsInColumn = 2;

    public LayoutGroup m_container = null!;
    public Template m_verticalPairContainer = null!;

    /// <summary>The packs whose names hold it belong here; of those for gems, the packs whose names begin with it.</summary>
    public string m_prefix = "";

    private SceneObject? m_currentVerticalContainer;

    /// <summary>The configuration may no longer have it. Who bought it could never open it.</summary>
    private static bool HoldsUnknownChest(RewardPack pack) =>
        Array.Exists(pack.itemsInPack, item => item.rewardType == RewardType.Gacha && GachaManager.GetGachaSettings(item.gachaId) == null);

    /// <summary>So that the first half stands in the upper row and the second half in the lower one.</summary>
    internal static IEnumerable<T> OrderForTwoRows<T>(IReadOnlyList<T> products)
    {
        var half = (products.Count + 1) / 2;
        for (var i = 0; i < half; i++)
        {
            yield return products[i];
            if (half + i < products.Count)
                yield return products[half + i];
        }
    }

    protected override void OnStart()
    {
        LoadInappData();
        LoadIngameData();
    }

    private void LoadInappData()
    {
        var shop = ShopManager.Instance;
        if (!shop.isInitialized)
            return;
        if (shop.VerifiedProductList is not { } products)
        {
            Log.Error("The shop is initialized, but the product list is empty!");
            return;
        }
        var mine = products.Where(product => shop.GetRewardPack(product.gameItemId) is { } pack
            && pack.name.Contains(m_prefix, StringComparison.Ordinal)
            && !new[] { pack.name, product.gameItemId, product.storeItemId }.Any(ShopManager.IsInAppExcluded)).ToList();
        foreach (var product in OrderForTwoRows(mine))
            AddCard(shop.GetRewardPack(product.gameItemId)!)?.Setup(product);
    }

    private void LoadIngameData()
    {
        foreach (var product in GubAssetsDatabase.Instance.ingameProducts?.GetInventory() ?? [])
        {
            if (product.disableOnTutorial && !MetagameInfo.Instance.TutorialStagesFinished
                || product.disableBeforeArtefacts && !ArtefactTutorialController.IsFeatureUnlocked())
                continue;
            var pack = ShopManager.Instance.GetRewardPack(product.gameItemId);
            if (pack == null || !pack.name.StartsWith(m_prefix, StringComparison.Ordinal) || HoldsUnknownChest(pack) || AddCard(pack) is not { } card)
                continue;
            card.Setup(product);
            card.FlavorSetUp(pack);
        }
    }

    private ShopItem? AddCard(RewardPack pack)
    {
        if (pack.template == null)
            return null;
        if (m_currentVerticalContainer == null || m_currentVerticalContainer.Children.Count >= CardsInColumn)
            m_currentVerticalContainer = m_verticalPairContainer.Instantiate(m_container.Object);
        return pack.template.Instantiate(m_currentVerticalContainer).Get<ShopItem>();
    }
}
