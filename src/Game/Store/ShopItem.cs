namespace Mirelo;

/// <summary>A card of the shop.</summary>
public partial class ShopItem : Component;
