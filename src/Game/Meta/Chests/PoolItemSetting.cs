namespace Mirelo;

/// <summary>One thing that a pool may give.</summary>
public class PoolItemSetting
{
    public string itemId = "";
    public int weight;

    /// <summary>Above 0 for a lucky item: how much of the pool's growing luck it gets.</summary>
    public float isLucky;

    public PoolItemType itemType;

    /// <summary>Only for currencies.</summary>
    public CurrencyType currencyType;

    /// <summary>Only for Gubs of some rarity.</summary>
    public GubRarity gubRarity;

    /// <summary>Only for one certain Gub or its shards.</summary>
    public GubRaceID gubRace;

    /// <summary>Only for artefacts of some rarity.</summary>
    public string artefactRarity = "";

    public int min;
    public int max;
    public bool isPredetermined;
    public GachaInfoItemSetting gachaInfoItemSetting = new();
}

/// <summary>What the list of a chest's contents says about an item.</summary>
public class GachaInfoItemSetting
{
    public bool visibleInGachaInfo;
    public int gachaInfoProbability;
    public int min;
    public int max;

    // Of the chest whose contents were listed last; pools may belong to several.
    public int itemPoolMaxItems;
    public int totalPoolWeight;
}
