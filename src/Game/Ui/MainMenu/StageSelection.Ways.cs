using System.Collections;

namespace Mirelo;

// From the menu into the other screens. Only one way is taken on each visit.
public partial class StageSelection
{
    public void OnGoToGubSelectClick() => WhenTheMapIsReady(GoToGubSelect);

    public void GoToGubSelect()
    {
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
        if (OffersManager.Instance.HasActiveOffers())
            return Shop.Tab.Offers;
        return GubPassManager.HaveGubPassPurchased() ? Shop.Tab.Gacha : Shop.Tab.GubPass;
    }

    /// <summary>Not while a video or another program lies over the menu: it still has to hear of them.</summary>
    private bool TryLeave()
    {
        if (m_newSceneLoading || App.IsPaused)
            return false;
        return m_newSceneLoading = true;
    }

    /// <summary>A press while the map plays back what changed hurries that and counts afterwards, unless it has brought up a popup.</summary>
    private void WhenTheMapIsReady(Action action)
    {
        if (m_newSceneLoading)
            return;
        // The tutorial decides itself when the player goes on.
        var isReady = MetagameInfo.Instance.TutorialStagesFinished ? IsMapReady : ShouldUiBeResponsive();
        if (isReady)
            action();
        else if (MetagameInfo.Instance.TutorialStagesFinished)
            Run(AfterReplay(action));
    }

    private IEnumerator AfterReplay(Action action)
    {
        m_hexMap?.HurryReplay();
        yield return Wait.Until(() => IsMapReady);
        if (!m_newSceneLoading && !IsSomethingOpen)
            action();
    }
}
