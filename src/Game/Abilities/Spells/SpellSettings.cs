/*
 * Ties a spell to one picture per race, and finds both pictures and ids through SpellsDatabase.
 */
namespace Mirelo;

/// <summary>The pictures of one spell, which differ from race to race.</summary>
public class SpellSettings : SettingsAsset
{
    public SpellID spellId;
    public List<SpellImage> spellImages = [];

    /// <summary>
    /// Null when the spell has no settings, the race has no entry, or the entry has no picture; the
    /// first matching entry counts.
    /// </summary>
    public static Sprite? GetIcon(SpellID spellId, GubRaceID race) =>
        SpellsDatabase.GetSpellSettings(spellId)?.spellImages.Find(image => image.gubRaceId == race)?.spellImage;

    public static List<SpellID> GetSpellIDs() => [.. SpellsDatabase.GetAllSpells().Select(spell => spell.spellId)];

    public class SpellImage
    {
        public GubRaceID gubRaceId;
        public Sprite? spellImage;
    }
}
