using ConfigHelper = Mirelo.Settings.Helper;

namespace Mirelo;

// The spells of each race and the build that a Gub of some level takes into a match.
public partial class GubsDataProxy
{
    /// <summary>The spell that a Gub casts by itself when its health is full.</summary>
    public SpellID GetSpellCastedOnMaxHp(GubRaceID race)
    {
        if (Find(race) is { } gub)
            return gub.spellCastedOnMaxHp;
        QDebug.LogError($"Missing field for spellCastedOnMaxHp, gub: {race}");
        return SpellID.Offspring;
    }

    public List<SpellID> GetAllSpellIDs(GubRaceID race)
    {
        if (Find(race) is { } gub)
            return [.. gub.spells.Keys];
        QDebug.LogError($"No spells for Gub {race}");
        return [];
    }

    public int GetManaCost(GubRaceID race, SpellID spellId, bool nightmareOn)
    {
        if (Find(race) is { } gub && gub.spells.TryGetValue(spellId, out var cost))
            return nightmareOn ? cost.Nightmare : cost.Normal;
        QDebug.LogError($"No mana cost for Gub/spellId/nightmare {race}, {spellId}, {nightmareOn}");
        return 0;
    }

    public List<SpellID> CreateSpellIds(GubRaceID race) =>
        [.. (Settings.GubSpellsData(race) ?? []).Select(row => ConfigHelper.EnumFromValue<SpellID>(row.spellId))];

    /// <summary>Replays the upgrades of every level up to the given one.</summary>
    public PlayerConfiguration CalcPlayerConfiguration(GubRaceID race, int level, bool nightmareOn, bool isBot)
    {
        var configuration = new PlayerConfiguration();
        configuration.onSpellUnlocked = spell =>
        {
            configuration.SetSpellManaCost(spell, GetManaCost(race, spell, nightmareOn));
            configuration.SetSpellCastRadius(spell, Settings.SpellsData(spell)?.aoeModifier ?? 0);
        };
        foreach (var entry in GetLevelUpgrades(race, nightmareOn))
            if (entry.level <= level)
                UpgradesDatabase.UpgradeMe(configuration, entry.upgradesIds);
        configuration.SetHiddenSlotsData();

        var slotsUsable = isBot ? ArtefactManager.Instance.FeatureUnlockedForBots() : ArtefactTutorialController.IsFeatureUnlocked();
        if (!slotsUsable)
            configuration.ForceLockAllSlots();
        return configuration;
    }
}
