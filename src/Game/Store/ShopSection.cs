namespace Mirelo;

/// <summary>A part of the shop with a button of its own in the tab bar.</summary>
public class ShopSection : SettingsAsset
{
    public Shop.Section sectionId;
    public string sectionTitleStrId = "";
    public ShopTab[] subsections = [];
}

/// <summary>One block of cards.</summary>
public class ShopTab : SettingsAsset
{
    public Shop.Tab tabId;
    public string tabTitleStrId = "";
    public Template blockPrefab = null!;
}
