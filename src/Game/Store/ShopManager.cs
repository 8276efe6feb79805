namespace Mirelo;

/// <summary>The shop, without goods so far.</summary>
public partial class ShopManager
{
    private static ShopManager? s_instance;

    public bool m_initializationAttempted = true;

    public static ShopManager Instance => s_instance ??= new ShopManager();

    public void OpenShop(string origin, Shop.Tab tab)
    {
    }

    public void UpdateFreeChestTimer()
    {
    }

    public void ScheduleLocalNotifications()
    {
    }
}
