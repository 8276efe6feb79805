namespace Mirelo;

/// <summary>Shows the player's first artefact in its popup.</summary>
public class ArtefactTutorialPopup1 : Component
{
    public ArtefactVisual m_artefactVisual = null!;

    protected override void OnStart() =>
        m_artefactVisual.Init(
            ArtefactTutorialController.GetFirstArtefact(), new ArtefactVisual.ArtefactDisplayOptions { hideLock = true, hideNotifications = true }, -1);
}

/// <summary>Shows an artefact that is cast and one that always helps.</summary>
public class ArtefactTutorialPopup3 : Component
{
    public ArtefactVisual m_artefactVisualActive = null!;
    public ArtefactVisual m_artefactVisualPassive = null!;

    protected override void OnStart()
    {
        var options = new ArtefactVisual.ArtefactDisplayOptions { hideLock = true, hideNotifications = true };
        m_artefactVisualActive.Init(Settings.artefactSettings.tutorialSlotExample1, options, -1);
        m_artefactVisualPassive.Init(Settings.artefactSettings.tutorialSlotExample2, options, -1);
    }
}
