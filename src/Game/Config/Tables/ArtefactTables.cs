/*
 * Holds the artefact rows of the configuration as plain data, without logic of its own. Settings
 * hands out four of the tables as arrays and ArtefactSettings as a single object, all belonging to
 * the loaded document and only to be read. GameConfigValidator walks the array tables by
 * reflection, reporting repeated ids and missing texts.
 */
using QModules.GameConfiguration.SpecialTypes;

namespace QModules.GameConfiguration.ConfigLoader;

public class Artefacts : ABaseConfigClass
{
    public bool availableFromStart;
    public int chanceUnlocksAtLevel;
    public bool active;
    /// <summary>
    /// Offers.ArtefactsWeights compares this text exactly, so another letter case leaves the
    /// artefact out of that rarity's weights.
    /// </summary>
    public string rarity = "";
    public string tribe = "";
    public string efffectId = "";
    public int minGubLevel;
    /// <summary>
    /// CheckTexts looks up values starting with MRL_STR_, but reads public instance fields only; as
    /// a property, this would go unchecked.
    /// </summary>
    public string nameStringId = "";
    public string descriptionStringId = "";
    public string statsStringId = "";
    public string statsUpgrade1StringId = "";
    public string statsUpgrade2StringId = "";
    public string statsUpgradeChargesStringId = "";
}

public class ArtefactProgression : ABaseConfigClass
{
    /// <summary>
    /// CheckRows wants the row's id unique, not this one.
    /// </summary>
    public string artefactId = "";
    public int level;
    public int upgradePriceShards;
    public int upgradePriceMagicCurrency;
    public float customParam1;
    public float customParam2;
    /// <summary>
    /// A new row starts with its own Duration, not null.
    /// </summary>
    public Duration initialCooldown = new();
    public Duration repeatedCooldown = new();
    public int numberOfUses;
    public int powerIncrease;
}

public class GachaArtefactSettings : ABaseConfigClass
{
    public int weight;
}

public class GachaArtefactRaritySettings : ABaseConfigClass
{
    public int shardsWeight;
    public float shardsCount;
}

public class ArtefactSettings : ABaseConfigClass
{
    public int featureUnlockWorld;
    public string featureUnlockIsland = "";
    public int featureUnlockTrophies;
    public string initialArtefact = "";
    public int initialArtefactShards;
    public int initialMagicCurrency;
    public string tutorialSlotExample1 = "";
    public string tutorialSlotExample2 = "";
    public int levelsToBotsUsingArtefacts;
    public int matchmakingArtefactCommonWeightPassive;
    public int matchmakingArtefactRareWeightPassive;
    public int matchmakingArtefactEpicWeightPassive;
    public int matchmakingArtefactLegendaryWeightPassive;
    public int matchmakingArtefactAbsoluteWeightPassive;
    public int matchmakingArtefactCommonWeightActive;
    public int matchmakingArtefactRareWeightActive;
    public int matchmakingArtefactEpicWeightActive;
    public int matchmakingArtefactLegendaryWeightActive;
    public int matchmakingArtefactAbsoluteWeightActive;
}
