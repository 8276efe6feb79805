/*
 * Lists all artefacts without regard to a Gub and opens the details of the one pressed. With no
 * owner and an undefined race, those details offer upgrades but no button to put it on.
 */
namespace Mirelo;

/// <summary>All artefacts, whoever may carry them.</summary>
public class PopupArtefacts : SimplePopup
{
    public ArtefactsList m_artefactsList = null!;
    public Template<PopupArtefactDetails> m_popupArtefactDetails = null!;

    private SceneObject m_popupsCanvas = null!;

    /// <param name="popupsCanvas">Where popups open that belong to this one.</param>
    public void Init(SceneObject popupsCanvas)
    {
        m_popupsCanvas = popupsCanvas;
        m_artefactsList.Init(OnArtefactPressed);
        ArtefactManager.Instance.OnSeenArtefactsScreen();
    }

    public void OnArtefactPressed(string artefactId) =>
        m_popupArtefactDetails.Instantiate(m_popupsCanvas).Init(artefactId, m_popupsCanvas, allowInstall: false, allowUninstall: false, null, GubRaceID.Undefined);

    /// <summary>
    /// Listeners hear of the closing before the base class carries it out.
    /// </summary>
    public override void CloseOrOkClicked()
    {
        EventManager.Instance.Raise(new ArtefactPopupClosed());
        base.CloseOrOkClicked();
    }
}
