/*
 * Fills and sizes a popup of up to four cards: power, spell, mastery and slot. Setup calls one
 * method for each kind, which switches its card on or off, fills it and reports whether it is
 * shown. The number of shown cards then sets the popup's width. Closing it raises
 * GubUpgradePopupClosed.
 */
namespace Mirelo;

/// <summary>Celebrates a new level: a card for everything it brings.</summary>
public class UpgradeGubPopup : SimplePopup
{
    public Label m_title = null!;
    public string m_powerSkillTitleStrId = "";
    public string m_onlyPowerTitleStrId = "";
    public string m_onlySkillTitleStrId = "";

    /// <summary>The Gub itself, celebrating.</summary>
    public SceneObject? m_gubContainer;

    public SceneObject m_powerCard = null!;
    public Label m_powerText = null!;

    public SceneObject? m_spellCard;
    public Label m_spellTitle = null!;
    public Label m_spellDescription = null!;
    public Image m_spellIcon = null!;

    public SceneObject? m_masteryCard;
    public Image? m_masteryBadge;
    public MasteryBadges? m_badges;

    public SceneObject m_slotCard = null!;
    public Label m_slotName = null!;
    public Label m_slotDescription = null!;
    public SceneObject m_activeSlotPicture = null!;
    public SceneObject m_passiveSlotPicture = null!;
    public string m_activeSlotNameId = "";
    public string m_activeSlotDescriptionId = "";
    public string m_passiveSlotNameId = "";
    public string m_passiveSlotDescriptionId = "";

    public UiRect m_container = null!;
    public UiRect m_cardsContainer = null!;

    /// <summary>The popup's width for one card, for two and so on. More than three cards shrink to the room of three.</summary>
    public List<float> m_widths = [];

    public void Setup(LevelUpgradeEntry now, LevelUpgradeEntry? before, GubRaceID race)
    {
        var hasPower = ShowPower(now);
        var hasSpell = ShowSpell(now);
        // The mastery and slot methods run whatever the others returned, because each also hides
        // its own card when there is nothing to show.
        var cards = new[] { hasPower, hasSpell, ShowMastery(now, before), ShowSlot(now) }.Count(shown => shown);
        // Equal flags take the shared title, so a level with neither power nor spell, only a slot
        // for example, gets it too.
        m_title.Text = Localization.GetTranslation(
            hasPower == hasSpell ? m_powerSkillTitleStrId : hasPower ? m_onlyPowerTitleStrId : m_onlySkillTitleStrId);
        SetWidth(cards);
        if (m_gubContainer != null)
            GubFactory.CreateUIGub(race, m_gubContainer)?.PlayCelebration();
    }

    public override void CloseOrOkClicked()
    {
        // A click while the popup is already closing must not raise the event again.
        if (!IsClosing)
            EventManager.Instance.Raise(new GubUpgradePopupClosed());
        base.CloseOrOkClicked();
    }

    private bool ShowPower(LevelUpgradeEntry now)
    {
        m_powerText.Text = $"+{now.battleSettings.power}";
        return Show(m_powerCard, now.battleSettings.power > 0);
    }

    private bool ShowSpell(LevelUpgradeEntry now)
    {
        // Whatever is no slot lands here, also upgrades that concern no spell, such as full mana
        // at the start. The card has room for the first one only.
        var upgrades = now.upgradesIds.Where(id => !Upgrade.IsSlotUnlock(id)).ToList();
        if (!Show(m_spellCard, upgrades.Count > 0))
            return false;
        m_spellTitle.Text = UpgradesDatabase.GetTitle(upgrades[0]) ?? "";
        m_spellDescription.Text = UpgradesDatabase.GetDescription(upgrades[0]) ?? "";
        m_spellIcon.Sprite = UpgradesDatabase.GetIcon(upgrades[0]);
        return true;
    }

    private bool ShowMastery(LevelUpgradeEntry now, LevelUpgradeEntry? before)
    {
        // Without an entry before, the comparison with null is false and the card stays hidden.
        // Badge image and collection are tested here because the code below uses them unchecked.
        if (!Show(m_masteryCard, before?.maxMasteryLevel < now.maxMasteryLevel && m_masteryBadge != null && m_badges != null))
            return false;
        if (m_badges!.GetSprite(now.maxMasteryLevel, veryBig: true) is { } badge)
        {
            m_masteryBadge!.Sprite = badge;
            m_masteryBadge.SetNativeSize();
        }
        else
            QDebug.LogError($"can't find badge for mastery {now.maxMasteryLevel}");
        return true;
    }

    private bool ShowSlot(LevelUpgradeEntry now)
    {
        var slots = now.upgradesIds.Where(Upgrade.IsSlotUnlock).ToList();
        if (!Show(m_slotCard, slots.Count > 0))
            return false;
        // The first slot in the level's list decides; the card presents a single one.
        var isActive = slots[0] == UpgradeID.UnlockActiveSlot;
        m_slotName.Say(isActive ? m_activeSlotNameId : m_passiveSlotNameId);
        m_slotDescription.Say(isActive ? m_activeSlotDescriptionId : m_passiveSlotDescriptionId);
        m_activeSlotPicture.SetActive(isActive);
        m_passiveSlotPicture.SetActive(!isActive);
        return true;
    }

    /// <summary>
    /// A card missing from the layout counts as not shown, so it takes no part in the width.
    /// </summary>
    private static bool Show(SceneObject? card, bool shown)
    {
        card?.SetActive(shown);
        return shown && card != null;
    }

    private void SetWidth(int cards)
    {
        // An empty list would also make Clamp throw, since its upper bound 0 would lie below 1.
        if (m_widths.Count == 0)
            return;
        // Needs four widths. With 300, 500, 700 and 900, four cards are scaled by 700 / 900, about
        // 0.78, and the popup is 700 wide.
        if (cards > 3)
            m_cardsContainer.Object.LocalScale = new Vector2(m_widths[2] / m_widths[3]);
        // No cards at all use the first width, and a list that is too short gives its last.
        var width = m_widths[Math.Clamp(Math.Min(cards, 3), 1, m_widths.Count) - 1];
        m_container.Size = m_container.Size with { X = width };
    }
}
