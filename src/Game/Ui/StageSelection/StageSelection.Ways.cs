/*
 * Leads from the menu to the Gub selection, the pass and the shop. These three first ask TryLeave,
 * which lets only the first caller through, so two quick presses can't open two screens.
 */
namespace Mirelo;

// From the menu into the other screens. Only one way is taken on each visit.
public partial class StageSelection
{
    public void OnGoToGubSelectClick()
    {
        if (ShouldUiBeResponsive())
            GoToGubSelect();
    }

    public void GoToGubSelect()
    {
        // A second attempt is logged as an error here, while the pass and the shop ignore it
        // quietly.
        if (!TryLeave())
        {
            QDebug.LogError("GubSelection is already starting!!");
            return;
        }
        Scenes.Load("GubSelectionScene");
        EventManager.Instance.Raise(new GoToGubSelection());
    }

    public void ShowGubPass()
    {
        if (!TryLeave())
            return;
        EventManager.Instance.Raise(new GubPassSceneShown());
        Scenes.Load("GubPass");
    }

    public void OnShopButtonPressed()
    {
        if (TryLeave())
            ShopManager.Instance.OpenShop("MAIN_MENU_SHOP", ChooseShopTab());
    }

    public void OpenGubInfo() => Scenes.Load("GubInfoScene");

    private static Shop.Tab ChooseShopTab()
    {
        // Active offers win over the rest. Without them, players who lack the pass see the pass,
        // and those who have it see the gachas.
        if (OffersManager.Instance.HasActiveOffers())
            return Shop.Tab.Offers;
        return GubPassManager.HaveGubPassPurchased() ? Shop.Tab.Gacha : Shop.Tab.GubPass;
    }

    private bool TryLeave()
    {
        if (m_newSceneLoading)
            return false;
        // An assignment yields its value, so this sets the flag and returns true in one step.
        return m_newSceneLoading = true;
    }
}
