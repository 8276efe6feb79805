namespace Mirelo;

/// <summary>
/// One thing that a level can grant: how it looks in the menus and what it changes in a player's configuration.
/// The texts may hold placeholders for a figure and for a spell's name, which the kinds fill in.
/// </summary>
public abstract class Upgrade : SettingsAsset
{
    public UpgradeID m_upgradeId;
    public Sprite? m_icon;
    public string m_titleStrId = "";
    public string m_descriptionStrId = "";
    public LocalizationVariable? m_spellTitleStrVar;
    public LocalizationVariable? m_valueStrVar;

    public UpgradeID GetUpgradeId() => m_upgradeId;

    public Sprite? GetSprite() => m_icon;

    public string GetTitle() => PrepareStringsVar(Localization.GetTranslation(m_titleStrId));

    public string GetDescription() => PrepareStringsVar(Localization.GetTranslation(m_descriptionStrId));

    public virtual void UpgradeMe(PlayerConfiguration configuration) { }

    protected virtual string PrepareStringsVar(string text) => text;

    /// <summary>Of a spell; slots are no spells.</summary>
    public static bool IsUnlockUpgrade(UpgradeID id) => id.ToString().StartsWith("UnlockSpell", StringComparison.Ordinal);

    public static bool IsSlotUnlock(UpgradeID id) => id is UpgradeID.UnlockActiveSlot or UpgradeID.UnlockPassiveSlot;

    protected string FillValue(string text, float value) => Fill(text, m_valueStrVar, Decimals.Write(value));

    protected string FillSpellTitle(string text, SpellID spell) =>
        Fill(text, m_spellTitleStrVar, Localization.GetTranslation(Settings.SpellsData(spell)?.titleStrId ?? ""));

    private static string Fill(string text, LocalizationVariable? placeholder, string value) =>
        placeholder == null ? text : text.Replace(placeholder.name, value);
}
