namespace Mirelo;

/// <summary>How the spells look, in the order in which lists show them.</summary>
public class SpellsDatabase : SettingsAsset
{
    private static SpellsDatabase? m_instance;

    public SpellSettings[] allSpells = [];

    public static void Load(string path) => m_instance = Resources.Require<SpellsDatabase>(path);

    public static SpellSettings[] GetAllSpells()
    {
        if (m_instance == null)
            Load("Settings/Spells/SpellsDatabase");
        return m_instance!.allSpells;
    }

    public static SpellSettings? GetSpellSettings(SpellID spellId) => Array.Find(GetAllSpells(), spell => spell.spellId == spellId);
}
