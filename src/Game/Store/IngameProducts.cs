using QModules.Outside;

namespace Mirelo;

/// <summary>What the shop sells for gems or gives for nothing, in the order of its shelves.</summary>
public class IngameProducts : SettingsAsset
{
    public List<IngameProductDescription> m_inventory = [];

    public IngameProductDescription? GetProductDescription(string productId) => m_inventory.Find(product => product.gameItemId == productId);

    public List<IngameProductDescription> GetInventory() => m_inventory;
}

public class IngameProductDescription
{
    public string gameItemId = "";

    /// <summary>Told as the reason when gems are spent.</summary>
    public string analyticsID = "";

    /// <summary>Not on the shelves before the tutorial is over, or before the player knows artefacts.</summary>
    public bool disableOnTutorial;
    public bool disableBeforeArtefacts;

    public ProductType productType;

    /// <summary>In gems; 0 is free.</summary>
    public int price;

    public string pricePoint = "";
}
