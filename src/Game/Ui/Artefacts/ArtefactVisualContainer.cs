/*
 * Lays out the slots of one Gub along a row or a column and fills each with a button, an empty
 * slot or an artefact. Both Init methods store the Gub and end in Build, which throws away the old
 * slots and makes new ones; messages about the same Gub run Build again. In button mode the
 * buttons are also kept in a list, through which prompts and animations reach them, and their
 * presses travel back through OnSlotPressed to the owning popup.
 */
namespace Mirelo;

/// <summary>
/// The slots of a Gub in a row, with the artefacts in them. In the Gub's own popup they are buttons. It follows what is put in
/// and taken out while it is shown.
/// </summary>
public class ArtefactVisualContainer : Component
{
    /// <summary>A slot takes a quarter of the row.</summary>
    private const float StepShare = 0.25f;

    public UiRect m_artefactsContainer = null!;

    /// <summary>Holds an <see cref="ArtefactVisual"/>.</summary>
    public Template m_artefactTemplate = null!;
    public Template<ArtefactSlotVisual> m_slotTemplate = null!;
    /// <summary>
    /// Must be set when m_useButtonsInsteadOfSlots is on, since MakeSlot uses it unchecked.
    /// </summary>
    public Template<SlotDetailVisual>? m_buttonTemplate;
    public bool m_useButtonsInsteadOfSlots;
    public bool m_isHorizontal = true;
    public float m_margin;
    public Vector2 m_scale = Vector2.One;
    public ArtefactVisual.ArtefactDisplayOptions m_artefacVisualOptions = new() { hideLock = true, hideNotifications = true };

    /// <summary>
    /// Filled only in button mode; otherwise ShowInstallPrompt and OnJustInstalled find nobody to
    /// tell.
    /// </summary>
    private readonly List<SlotDetailVisual> m_slotButtons = [];
    private GubRaceID m_gubRaceId = GubRaceID.Undefined;
    private int m_gubLevel;
    private PopupGubArtefacts? m_popupGubArtefacts;
    /// <summary>
    /// Kept so that a rebuild after a message tints as Init asked.
    /// </summary>
    private bool m_tintPlates;
    private bool m_isPlayer;

    public GubRaceID GubRaceID => m_gubRaceId;

    /// <param name="owner">Hears of pressed slots.</param>
    public void Init(GubRaceID race, int level, PopupGubArtefacts? owner, bool tintPlates)
    {
        (m_gubRaceId, m_gubLevel, m_popupGubArtefacts, m_tintPlates, m_isPlayer) = (race, level, owner, tintPlates, true);
        Build(null, tintPlates);
    }

    /// <summary>With the artefacts of somebody in a match.</summary>
    public void InitGameplayData(GubRaceID race, int level, List<MatchInfo.GameplayArtefactData> artefacts, bool isPlayer)
    {
        (m_gubRaceId, m_gubLevel, m_isPlayer) = (race, level, isPlayer);
        Build(artefacts, tintPlates: true);
    }

    public void ShowInstallPrompt(bool forActive) => m_slotButtons.ForEach(slot => slot.ShowInstallPrompt(forActive));

    public void OnJustInstalled(string artefactId) => m_slotButtons.ForEach(slot => slot.OnJustInstalled(artefactId));

    public void OnSlotPressed(int slotId, string artefactId, bool isUnlocked, bool isActive) =>
        m_popupGubArtefacts?.OnSlotPressed(slotId, artefactId, isUnlocked, isActive);

    protected override void OnEnabled()
    {
        this.Hear<ArtefactInstalled>(OnInstalled);
        this.Hear<SlotUnlocked>(OnSlotUnlocked);
    }

    private void OnInstalled(ArtefactInstalled message)
    {
        if (message.gubRaceID == m_gubRaceId)
            Build(null, m_tintPlates);
    }

    private void OnSlotUnlocked(SlotUnlocked message)
    {
        if (message.gubRaceID != m_gubRaceId)
            return;
        // Has to be stored before Build, which works out the slots from m_gubLevel.
        m_gubLevel = message.newGubLevel;
        Build(null, m_tintPlates);
    }

    private void Build(List<MatchInfo.GameplayArtefactData>? matchArtefacts, bool tintPlates)
    {
        // The list is emptied together with the container, or later prompts would go to destroyed
        // buttons. State that a button gained since it was made, such as an install prompt, is
        // lost here.
        m_artefactsContainer.Object.DestroyChildren();
        m_slotButtons.Clear();
        var data = new GubArtefactSlotsData();
        data.Init(m_gubRaceId, m_gubLevel, isNightmare: false, m_isPlayer, needUnlockData: true);
        var length = m_isHorizontal ? m_artefactsContainer.Size.X : m_artefactsContainer.Size.Y;
        // For a length of 400 and two slots the step is 100 and start is 400 * (0.5 - 0.25) = 100,
        // the near edge of a centred block. Place puts the middle of a slot at the given point, so
        // m_margin has to add half a step, here 50, to centre the pair at 150 and 250.
        var (step, start) = (length * StepShare, length * (0.5f - StepShare * data.gubSlots.Count / 2));
        for (var i = 0; i < data.gubSlots.Count; i++)
        {
            var slot = data.gubSlots[i];
            // Id and kind must both match. A slot without a match keeps what data.Init gave it.
            if (matchArtefacts?.Find(artefact => artefact.slotId == slot.innerId && artefact.isActive == slot.isActive) is { } taken)
                (slot.installedArtefact, slot.installedArtefactLevel) = (taken.artefactId, taken.level);
            Place(MakeSlot(slot, tintPlates), start + m_margin + step * i);
        }
    }

    private SceneObject MakeSlot(GubSlotData slot, bool tintPlates)
    {
        var artefact = slot.installedArtefact ?? "";
        // Comes first because a button shows empty and taken slots alike; the two cases below are
        // for plain display.
        if (m_useButtonsInsteadOfSlots)
        {
            var button = m_buttonTemplate!.Instantiate(m_artefactsContainer.Object);
            button.Init(slot, this, m_artefacVisualOptions);
            m_slotButtons.Add(button);
            return button.Object;
        }
        if (artefact == "")
        {
            var empty = m_slotTemplate.Instantiate(m_artefactsContainer.Object);
            empty.Init(slot.isActive, !slot.isLocked, m_gubRaceId, tintPlates, m_artefacVisualOptions.hideNotifications);
            return empty.Object;
        }
        var made = m_artefactTemplate.Instantiate(m_artefactsContainer.Object);
        // The level of the slot overrides the artefact's own, so that an artefact from a match is
        // drawn with the level it has there. The template must hold an ArtefactVisual, though it
        // may be inactive.
        made.GetInChildren<ArtefactVisual>(includeInactive: true)!.Init(artefact, m_artefacVisualOptions, slot.installedArtefactLevel);
        return made;
    }

    private void Place(SceneObject slot, float along)
    {
        var rect = slot.UiRect!;
        (rect.AnchorMin, rect.AnchorMax) = m_isHorizontal ? (Anchor.Left, Anchor.Left) : (Anchor.Top, Anchor.Top);
        rect.Pivot = Anchor.Center;
        // In a column the offset is negated, so that later slots lie further down from the top
        // anchor.
        rect.AnchoredPosition = m_isHorizontal ? new Vector2(along, 0) : new Vector2(0, -along);
        slot.LocalScale = m_scale;
    }
}
