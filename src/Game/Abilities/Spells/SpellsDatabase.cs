namespace Mirelo;

/// <summary>How the spells look, in the order in which lists show them.</summary>
public class SpellsDatabase : SettingsAsset
{
    public SpellSettings[] allSpells = [];

    public static SpellSettings[] GetAllSpells() => Resources.Require<SpellsDatabase>("Settings/Spells/SpellsDatabase").allSpells;

    public static SpellSettings? GetSpellSettings(SpellID spellId) => Array.Find(GetAllSpells(), spell => spell.spellId == spellId);
}
