/*
 * Shows the new level of an artefact that has just been upgraded. Its visual reads the level from
 * ArtefactManager, so Init has to be called after the upgrade is done.
 */
namespace Mirelo;

/// <summary>Celebrates an artefact's new level and says what has become better.</summary>
public class PopupArtefactUpgraded : SimplePopup
{
    public Label m_lvlText = null!;
    public Label m_messageText = null!;
    public ArtefactVisual m_artefactVisual = null!;
    public ArtefactVisual.ArtefactDisplayOptions m_displayOptions = new();
    public string m_levelUpgradeLocalizationId = "";

    public void Init(string artefactId, int newLevel)
    {
        Log.Info("ArtefactUpgraded popup, artefactId: " + artefactId);
        // newLevel counts from zero: 3 is announced as 4.
        m_lvlText.Word(() => string.Format(Localization.GetTranslation(m_levelUpgradeLocalizationId), newLevel + 1));
        m_messageText.Word(() => ArtefactStringsHelper.GetUpgradeString(artefactId));
        m_artefactVisual.Init(artefactId, m_displayOptions, -1);
    }
}
