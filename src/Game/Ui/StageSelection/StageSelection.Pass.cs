/*
 * Opens the daily missions, the prize wheel and the season pass, the last either as a popup or as
 * a scene of its own. The forced offer at the start of the menu and the request from the missions
 * both end in ShowGubPassPopup, which checks the store and reports the source to the analytics.
 */
using QModules.ShopCore;

namespace Mirelo;

// The missions, the season pass and the prize wheel.
public partial class StageSelection
{
    private const string PopupFolder = "Popups/StageSelection/";

    public Template<DailyMissionsPopup> m_dailyMissionsPopup = null!;
    public string m_gubPassPopupName = "PopupShopGubPass";
    public string m_popupSpinnerName = "PopupSpinner";

    /// <summary>
    /// Lets only the first request load the pass scene; later ones return before raising the event
    /// again.
    /// </summary>
    private bool m_isPassOpening;

    /// <summary>What is on the wheel.</summary>
    public SpinnerConfig? SpinnerConfig { get; set; }

    public void OnDailyMissionsClicked() => m_dailyMissionsPopup.Instantiate(m_popupContainer);

    public void OnSpinnerPressed()
    {
        // Without a name or a config the press does nothing. If no template is found, the null
        // check skips both Instantiate and Construct.
        if (m_popupSpinnerName != "" && SpinnerConfig != null)
            Resources.Load<Template<SpinnerPopup>>(PopupFolder + m_popupSpinnerName)?.Instantiate(m_popupContainer).Construct(SpinnerConfig);
    }

    /// <summary>Only while the store is open.</summary>
    public void ShowGubPassPopup(string from)
    {
        // The pattern fails for a null list as well as for an empty one, so both count as a closed
        // store.
        if (ShopModule.verifiedItems is not { Count: > 0 } || m_gubPassPopupName == "")
            return;
        Resources.Load<Template<GubPassOffer>>(PopupFolder + m_gubPassPopupName)?.Instantiate(m_popupContainer).Init(from);
        AnalyticsController.Instance.GubPassPopupShown(from);
    }

    private void MaybeForceGubPassOffer()
    {
        if (!MetagameInfo.Instance.TutorialStagesFinished || !GubPassOfferManager.NeedToShowOffer(true) || !Desktop.IsOnline)
            return;
        GubPassOfferManager.OnGubPassForced();
        ShowGubPassPopup("forced_menu");
    }

    private void ShowGubPassOffer(NeedGubPassOffer message)
    {
        // This offer was asked for, so being offline is explained; MaybeForceGubPassOffer just
        // stays silent.
        if (Desktop.IsOnline)
            ShowGubPassPopup("missions");
        else
            SimpleTextPopup.Create("MRL_STR_ERROR", "MRL_STR_CHECK_INTERNET", m_popupContainer);
    }

    private void ShowGubPass(ShouldShowGubPass message)
    {
        if (m_isPassOpening)
            return;
        m_isPassOpening = true;
        EventManager.Instance.Raise(new GubPassSceneShown());
        Scenes.Load("GubPass");
    }
}
