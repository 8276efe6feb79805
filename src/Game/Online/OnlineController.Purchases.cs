/*
 * Raises the stored highest price when a purchase costs more, and saves only then.
 */
using System.Globalization;

namespace Mirelo;

public partial class OnlineController
{
    /// <summary>Remembers the highest price that the player ever paid.</summary>
    public void OnPurchaseComplete(ShopItemData product, bool isRestore)
    {
        Log.Info("Purchase complete");
        var data = MetagameInfo.Instance.PlayerProgress.GetOnlineData();
        // The invariant culture reads 4.99 the same where the device's language writes a comma.
        var price = float.Parse(product.pricePoint, CultureInfo.InvariantCulture);
        if (price <= data.highestPurchasePrice)
            return;
        data.highestPurchasePrice = price;
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
    }
}
