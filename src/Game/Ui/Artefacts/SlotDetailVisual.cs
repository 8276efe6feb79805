/*
 * Shows an artefact as a card that can be pressed, and keeps its installed mark up to date for one
 * Gub. A card is set up either by InitButton for a list or by Init for a slot, and the two share
 * the artefact's id and visual. As a slot it never has m_forSpecificGub set, so the redraw on
 * ArtefactInstalled concerns list cards only.
 */
namespace Mirelo;

/// <summary>A card to press: an artefact in the list of all, or a slot with what sits in it (see SlotDetailVisual.Slot.cs).</summary>
public partial class SlotDetailVisual : Component
{
    public ArtefactVisual m_artefactVisual = null!;
    public Label? m_name;
    public Clip? m_btnAnimationClip;

    private string m_artefactId = "";
    private ArtefactsList m_artefactList = null!;
    private bool m_forSpecificGub;
    private GubRaceID m_gubRaceId;
    private ArtefactVisual.ArtefactDisplayOptions? m_options;

    public void InitButton(string artefactId, bool isUnlocked, ArtefactsList list, bool forSpecificGub, GubRaceID race,
        ArtefactVisual.ArtefactDisplayOptions? options)
    {
        (m_artefactId, m_artefactList, m_forSpecificGub, m_gubRaceId, m_options) = (artefactId, list, forSpecificGub, race, options);
        Redraw();
    }

    /// <summary>
    /// Waits until the press animation has played; without a clip the delay is 0.
    /// </summary>
    public void OnListItemPressed() =>
        this.DoWithDelay(() => m_artefactList.OnArtefactPressed(m_artefactId), m_btnAnimationClip?.Length ?? 0);

    protected override void OnEnabled() => this.Hear<ArtefactInstalled>(OnInstalled);

    private void OnInstalled(ArtefactInstalled message)
    {
        if (m_forSpecificGub && message.gubRaceID == m_gubRaceId)
            Redraw();
    }

    private void Redraw()
    {
        // Options from the list replace these defaults as a whole, including gubLevel. The
        // defaults leave showInstalled off.
        var options = m_options ?? new ArtefactVisual.ArtefactDisplayOptions
        {
            showLevel = true,
            showName = true,
            showShards = true,
            gubLevel = m_forSpecificGub ? MetagameInfo.Instance.PlayerProgress.GetGubLevel(m_gubRaceId) : -1,
        };
        var isInstalled = m_forSpecificGub && ArtefactManager.Instance.ArtefactInstallSlotId(m_gubRaceId, m_artefactId) >= 0;
        // The copy made by "with" keeps the list's options unchanged, as other cards may share
        // them. The mark needs both the wish to show it and a slot id of 0 or more.
        m_artefactVisual.Init(m_artefactId, options with { showInstalled = options.showInstalled && isInstalled }, -1);
        m_name?.Object.SetActive(options.showName);
        m_name?.Say(ArtefactManager.Instance.GetArtefactData(m_artefactId).nameId);
    }
}
