/*
 * Holds one player's match figures in memory and hands them out through plain getters and setters;
 * nothing here is saved or checked against a range. Spells go in through AddSpellData, and the
 * spell getters and setters look theirs up through Find. A missing spell therefore gives a neutral
 * figure when read and swallows a write, so a spell has to be added before its figures are
 * changed. Artefact slots are kept as two pairs of counts, the unlocked ones and a remembered copy
 * that outlives ForceLockAllSlots.
 */
namespace Mirelo;

/// <summary>What one player can do in a match: the spells with their figures, the mana, the slots for artefacts.</summary>
public class PlayerConfiguration
{
    /// <summary>
    /// AddSpellData doesn't invoke this, so code that adds a spell and wants listeners told must do
    /// it itself. Being a plain field, it loses earlier listeners when assigned with = instead of
    /// +=.
    /// </summary>
    public Action<SpellID>? onSpellUnlocked;

    // In the order in which they were unlocked, which is also that of the buttons.
    private readonly List<KeyValuePair<SpellID, SpellData>> m_spells = [];
    private bool m_fullManaStart;
    /// <summary>
    /// Read once, when the configuration is made; a later change of the setting doesn't reach it.
    /// </summary>
    private int m_maxManaPoints = Settings.general.maxMana;
    private int m_additionalSizesStart;
    private int m_unlockedActiveSlots;
    private int m_unlockedPassiveSlots;
    private int m_hiddenActiveSlots;
    private int m_hiddenPassiveSlots;

    /// <summary>
    /// Keeps the first data when a spell comes twice: the second is logged and dropped. The object
    /// itself is stored, not a copy, so the setters below also change it for whoever else holds it.
    /// </summary>
    public void AddSpellData(SpellID spellId, SpellData data)
    {
        if (HasSpell(spellId))
            Log.Error($"trying to add spell {spellId} that is already present");
        else
            m_spells.Add(new(spellId, data));
    }

    /// <summary>
    /// A new list on each call; changing it leaves the spells as they are.
    /// </summary>
    public List<SpellID> GetSpellIds() => [.. m_spells.Select(spell => spell.Key)];

    public bool HasSpell(SpellID spellId) => Find(spellId) != null;

    public int GetSpellManaCost(SpellID spellId) => Find(spellId)?.manaCost ?? 0;

    public void SetSpellManaCost(SpellID spellId, int manaCost) => Find(spellId)?.manaCost = manaCost;

    public float GetSpellCastRadius(SpellID spellId) => Find(spellId)?.castRadius ?? 0;

    public void SetSpellCastRadius(SpellID spellId, float castRadius) => Find(spellId)?.castRadius = castRadius;

    /// <summary>
    /// 1 leaves a product unchanged, so callers can multiply without asking whether the spell is
    /// there. The cast also gives 1 when the stored data is of another type.
    /// </summary>
    public float GetGrowSpellMultipler() => (Find(SpellID.Grow) as GrowSpellData)?.multiplier ?? 1;

    public void SetGrowSpellMultipler(float multiplier) => (Find(SpellID.Grow) as GrowSpellData)?.multiplier = multiplier;

    public float GetShrinkSpellMultipler() => (Find(SpellID.Shrink) as ShrinkSpellData)?.multiplier ?? 1;

    public void SetShrinkSpellMultipler(float multiplier) => (Find(SpellID.Shrink) as ShrinkSpellData)?.multiplier = multiplier;

    public float GetJumpSpellMultipler() => (Find(SpellID.Jump) as JumpSpellData)?.multiplier ?? 1;

    public void SetJumpSpellMultipler(float multiplier) => (Find(SpellID.Jump) as JumpSpellData)?.multiplier = multiplier;

    public int GetSubdivideSpellMultipler() => (Find(SpellID.Subdivide) as SubdivideSpellData)?.multiplier ?? 1;

    public void SetSubdivideSpellMultipler(int multiplier) => (Find(SpellID.Subdivide) as SubdivideSpellData)?.multiplier = multiplier;

    public void FullManaStart() => m_fullManaStart = true;

    public bool IsFullManaStart() => m_fullManaStart;

    public int GetMaxManaPoints() => m_maxManaPoints;

    public void SetMaxManaPoints(int points) => m_maxManaPoints = points;

    /// <summary>How many sizes larger each Gub starts.</summary>
    public int GetAdditionalSizesStart() => m_additionalSizesStart;

    public void SetAdditionalSizesStart(int sizes) => m_additionalSizesStart = sizes;

    /// <summary>
    /// Adds to the counts instead of replacing them: (1, 0) followed by (1, 2) leaves 2 active and
    /// 2 passive slots.
    /// </summary>
    public void AddUnlockedArtefactSlots(int active, int passive)
    {
        m_unlockedActiveSlots += active;
        m_unlockedPassiveSlots += passive;
    }

    public int GetUnlockedActiveArtefactSlots() => m_unlockedActiveSlots;

    public int GetUnlockedPassiveArtefactSlots() => m_unlockedPassiveSlots;

    /// <summary>Remembers the slots that the level has opened, before a lock of the whole feature hides them.</summary>
    public void SetHiddenSlotsData()
    {
        // Must run before ForceLockAllSlots, or zeros are remembered. With 2 active and 1 passive
        // slots, the lock then leaves 0 and 0 unlocked but still 2 and 1 hidden.
        m_hiddenActiveSlots = m_unlockedActiveSlots;
        m_hiddenPassiveSlots = m_unlockedPassiveSlots;
    }

    public int GetHiddenActiveArtefactSlots() => m_hiddenActiveSlots;

    public int GetHiddenPassiveArtefactSlots() => m_hiddenPassiveSlots;

    public bool HasUnlockedHiddenArtefactSlots() => m_hiddenActiveSlots > 0 || m_hiddenPassiveSlots > 0;

    public void ForceLockAllSlots() => m_unlockedActiveSlots = m_unlockedPassiveSlots = 0;

    /// <summary>
    /// When nothing matches, List.Find returns a default pair whose Value is null; HasSpell and the
    /// fallbacks above rest on that.
    /// </summary>
    private SpellData? Find(SpellID spellId) => m_spells.Find(spell => spell.Key == spellId).Value;
}
