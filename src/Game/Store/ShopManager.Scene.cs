/*
 * Leads into the shop scene and back, remembering in between the name of the scene that the player
 * left. The wanted tab and the place it was opened from travel through the preferences, so they
 * are written before the scene loads.
 */
namespace Mirelo;

// Into the shop and back to where the player came from.
public partial class ShopManager
{
    private const string ShopScene = "ShopScene";

    private string m_previousSceneName = "";

    public void OpenShop(string openedFrom, Shop.Tab tabId)
    {
        // Opened again from within the shop, the older name stays; otherwise closing would lead
        // back into the shop.
        if (Scenes.Current.Name != ShopScene)
            m_previousSceneName = Scenes.Current.Name;
        Preferences.SetInt(TabController.tabToShowPrefsKey, (int)tabId);
        Preferences.SetString(TabController.openFrom, openedFrom);
        Scenes.Load(ShopScene);
    }

    public void OnShopClosed()
    {
        if (m_previousSceneName == "")
            m_previousSceneName = "StageSelectScene";
        // The Gubs' screens are told whom to show before they start.
        switch (m_previousSceneName)
        {
            case "GubSelectionScene":
                ReturnTo(() => Scenes.FindComponent<GubSelectionController>()?.SelectLastSelectedGub());
                break;
            case "GubInfoScene":
                ReturnTo(() => Scenes.FindComponent<GubInfoScreen>()?.SetupRaceId(MetagameInfo.Instance.LastSelectedGub));
                break;
            default:
                Scenes.Load(m_previousSceneName);
                break;
        }
    }

    /// <summary>
    /// The shop scene must still be loaded at this point, as it is handed over as the one to leave.
    /// </summary>
    private void ReturnTo(Action setUp) => ScreenChange.GoTo(m_previousSceneName, Scenes.Find(ShopScene)!, setUp);
}
