/*
 * Copies an artefact's configuration and the player's level from ArtefactManager when it is
 * constructed. Later changes there don't reach an existing object, so a fresh view needs a new
 * one.
 */
namespace Mirelo;

/// <summary>One artefact as screens and rewards see it at this moment.</summary>
public class ArtefactData
{
    public string id = "";
    public string tribe = "";
    public bool isActive;
    public int level;
    public int maxLevel;
    public string rarity = "";

    /// <summary>Compared with levels that count from 0.</summary>
    public int minGubLevel;

    public string effectId = "";
    public string nameId = "";
    public string descriptionId = "";
    public string statsStringId = "";
    public string statsUpgrade1Id = "";
    public string statsUpgrade2Id = "";

    public ArtefactData(string artefactId)
    {
        var manager = ArtefactManager.Instance;
        // An unknown artefact raises no exception: the object keeps its defaults, with an empty
        // id, inactive and at level 0.
        if (manager.GetArtefactConfigData(artefactId) is not { } row)
        {
            QDebug.LogError($"couldn't find config for {artefactId}");
            return;
        }
        id = row.id;
        tribe = row.tribe;
        isActive = row.active;
        rarity = row.rarity;
        // The row's number is one higher than the level it is compared with: 1 becomes 0, and 5
        // becomes 4.
        minGubLevel = row.minGubLevel - 1;
        effectId = row.efffectId;
        nameId = row.nameStringId;
        descriptionId = row.descriptionStringId;
        statsStringId = row.statsStringId;
        statsUpgrade1Id = row.statsUpgrade1StringId;
        statsUpgrade2Id = row.statsUpgrade2StringId;
        // Has to be set before level, which is capped by it: a stored 7 with a maximum of 5 gives
        // 5.
        maxLevel = manager.GetMaxLevel(artefactId);
        level = Math.Min(maxLevel, manager.GetArtefactLevel(artefactId)); // a new configuration may have taken levels away
    }
}
