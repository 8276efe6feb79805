namespace Mirelo.Content;

/// <summary>The places for artefacts that a Gub has: small ones on cards, large ones to press in the Gub's own popup.</summary>
public static class ArtefactSlots
{
    private const float CardSize = 180;
    private const float SlotSize = 150;

    /// <summary>What one sees of a slot: its pictures have some air around them.</summary>
    private const float PlateSize = 132;

    /// <summary>Of what sits in a large one.</summary>
    private const float InButton = 0.84f;

    private static readonly Clip s_invites = new Clip("Invites", WrapMode.Loop)
        .Rotation("Artefact slot", (0, 0), (0.1f, 5), (0.2f, -5), (0.3f, 4), (0.4f, 0), (1.1f, 0));

    private static readonly Clip s_rests = new("Rests");

    private static readonly Clip s_installed = new Clip("Installed")
        .Scale("Artefact slot", Ease.OutBack, (0, 1.5f), (0.35f, InButton))
        .Event(0, nameof(SoundCue.PlaySound), "Ui/Reward");

    private static readonly Template s_artefact = new("Artefact", root =>
    {
        root.Add<UiRect>().Size = new Vector2(SlotSize);
        root.AddArtefact().Scaled(PlateSize / CardSize);
    });

    private static readonly Template<ArtefactSlotVisual> s_empty = new("Slot", root =>
    {
        root.Add<UiRect>().Size = new Vector2(SlotSize);
        root.AddEmptySlot();
    });

    private static readonly Template<SlotDetailVisual> s_button = new("Slot", root =>
    {
        root.Add<UiRect>().Size = new Vector2(280, 240);
        var plate = root.AddPlate(PlateStyles.Card).Fill();
        var place = plate.AddRect("Artefact slot").Size(CardSize, CardSize).At(Anchor.Top, 0, -3).Scaled(InButton);
        var text = plate.AddLabel("", TextStyles.Text with { Size = 26, LineHeight = 1 }).Size(250, 60).At(Anchor.Bottom, 0, 14).With(label => (label.AutoSizes, label.MaxFontSize) = (true, 26));
        var slot = new SceneObject("Empty", place.Object);
        slot.Add<UiRect>().Size = new Vector2(SlotSize);
        var button = root.Add<SlotDetailVisual>(made =>
        {
            made.m_artefactVisual = place.AddArtefact();
            made.m_slotVisual = slot.AddEmptySlot();
            made.m_slotText = text;
            made.m_unavailableCover = plate.AddPlate(new PlateStyle { Radius = 32, Face = Palette.Dimmed.WithAlpha(0.4f) }).Fill().Named("Cover").Object;
            (made.m_animationShake, made.m_animationIdle, made.m_animationJustInstalled) = (s_invites, s_rests, s_installed);
            made.m_animation = plate.Object.Add<ClipPlayer>().Add(s_invites, s_rests, s_installed);
        });
        plate.Object.Add<SoundCue>();
        root.Add<Button>().Clicked += button.OnPressed;
    });

    /// <summary>A row of up to four.</summary>
    /// <param name="marksNew">Free slots say that there is a new artefact for them.</param>
    public static ArtefactVisualContainer AddArtefactSlots(this EngineObject parent, float width, bool areButtons = false, bool marksNew = false)
    {
        var row = parent.AddRect("Artefact slots").Size(width, areButtons ? 240 : width / 4);
        return row.Object.Add<ArtefactVisualContainer>(slots =>
        {
            (slots.m_artefactsContainer, slots.m_useButtonsInsteadOfSlots) = (row, areButtons);
            (slots.m_artefactTemplate, slots.m_slotTemplate, slots.m_buttonTemplate) = (s_artefact, s_empty, s_button);
            slots.m_margin = width / 8;
            slots.m_scale = new Vector2(areButtons ? 1 : width / 4 * 0.86f / SlotSize);
            slots.m_artefacVisualOptions = new() { hideLock = true, hideNotifications = !marksNew, showLevel = areButtons };
        });
    }

    private static ArtefactSlotVisual AddEmptySlot(this SceneObject root)
    {
        var active = root.AddImage("Pictures/Upgrades/UnlockActiveSlot", SlotSize);
        var passive = root.AddImage("Pictures/Upgrades/UnlockPassiveSlot", SlotSize);
        var ground = PlateStyles.Card with { Face = Candy.Milk.Face, LipColor = Candy.Milk.Lip };
        var lockedActive = root.AddPlate(ground with { Radius = 66 }).Size(PlateSize, PlateSize);
        var lockedPassive = root.AddPlate(ground).Size(PlateSize, PlateSize);
        return root.Add<ArtefactSlotVisual>(slot =>
        {
            (slot.m_availableActiveSlot, slot.m_availablePassiveSlot) = (active.Object, passive.Object);
            (slot.m_activePlateVisual, slot.m_passivePlateVisual) = (lockedActive, lockedPassive);
            slot.m_lockVisual = root.AddImage("Pictures/Icons/Lock", 84);
            slot.m_newArtefactsNotification = root.AddAttentionMark();
            slot.m_visualSettings = [.. Enum.GetValues<GubRarity>().Select(rarity => new ArtefactSlotVisual.RarityVisualSettings
            {
                rarity = rarity,
                lockColor = Color.White,
                backgroundColor = Color.Lerp(Palette.Of(rarity), Color.White, 0.5f),
            })];
        });
    }
}
