/*
 * Shows one of four looks for an empty slot, by whether it is active or passive and unlocked or
 * locked; a locked one also gets the lock. Init decides everything at once, and afterwards only
 * the closing of the artefact popup changes the slot, by taking the attention mark away.
 */
namespace Mirelo;

/// <summary>A slot of a Gub without an artefact: free, or still locked.</summary>
public class ArtefactSlotVisual : Component
{
    public class RarityVisualSettings
    {
        public GubRarity rarity;
        public Color lockColor;
        public Color backgroundColor;
    }

    public Graphic m_passivePlateVisual = null!;
    public Graphic m_activePlateVisual = null!;
    public Graphic m_lockVisual = null!;
    public AttentionMark m_newArtefactsNotification = null!;
    public SceneObject m_availableActiveSlot = null!;
    public SceneObject m_availablePassiveSlot = null!;

    public List<RarityVisualSettings> m_visualSettings = [];

    /// <summary>
    /// Sets each part on or off outright, so it can be called again when the slot's state changes.
    /// </summary>
    public void Init(bool isActive, bool isUnlocked, GubRaceID race, bool tintPlates, bool forceHideNotifications)
    {
        m_availableActiveSlot.SetActive(isUnlocked && isActive);
        m_availablePassiveSlot.SetActive(isUnlocked && !isActive);
        m_activePlateVisual.Object.SetActive(!isUnlocked && isActive);
        m_passivePlateVisual.Object.SetActive(!isUnlocked && !isActive);
        m_lockVisual.Object.SetActive(!isUnlocked);
        // The plates and the lock are hidden on an unlocked slot, so there is nothing to tint.
        if (tintPlates && !isUnlocked)
            Tint(race);
        m_newArtefactsNotification.SetActive(isUnlocked && !forceHideNotifications && ArtefactManager.Instance.HaveUnseenArtefactsForGub(race, isActive));
    }

    protected override void OnEnabled() => this.Hear<ArtefactPopupClosed>(OnPopupClosed);

    /// <summary>By then the player has seen them all.</summary>
    private void OnPopupClosed(ArtefactPopupClosed message) => m_newArtefactsNotification.Deactivate();

    private void Tint(GubRaceID race)
    {
        var rarity = MetagameInfo.Instance.GubsData.GetGubRarity(race);
        // A rarity without an entry in the settings keeps the colours that the graphics already
        // have.
        if (m_visualSettings.Find(settings => settings.rarity == rarity) is not { } colors)
            return;
        // Both plates are coloured although one at most is visible, so the tint needn't know the
        // slot's kind.
        m_activePlateVisual.Color = m_passivePlateVisual.Color = colors.backgroundColor;
        m_lockVisual.Color = colors.lockColor;
    }
}
