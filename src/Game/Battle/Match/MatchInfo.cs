namespace Mirelo;

/// <summary>
/// The current match, or the last one played. While it runs, the position in the roster is the
/// player's index and the human stands first; afterwards the roster is the final ranking.
/// </summary>
public partial class MatchInfo
{
    private static readonly AppWide<MatchInfo> s_instance = new(() => new MatchInfo());

    public static MatchInfo instance => s_instance.Value;

    /// <summary>The human has given up.</summary>
    public bool forfeitedGame;

    /// <summary>The last match that ended was a stage of the tutorial.</summary>
    public bool isTutorial;

    /// <summary>Null until the first match is prepared.</summary>
    public List<PlayerInfo>? playersInfos;

    public class PlayerInfo
    {
        public int index;
        public string nickname = "";
        public bool human;
        public MMRManager.MMRInfo mmrInfo = null!;
        public GubColorPreset gubColorPreset = null!;
        public int masteryOverride;
        public List<GameplayArtefactData> installedArtefacts = [];
        public GubBattleSettings battleSettings = null!;

        // What the race, the level and the artefacts change in the battle.
        public float treesReproductionRate = 1;
        public float castRadiusBonus = 1;
        public float manaRegenBonus = 1;
        public float gravityModifier;
        public float jumpImpulseModifier = 1;
        public bool hasCarnivorousBonus;
        public CarnivorousGubSettings? carnivorousSettings;
        public float healthRegen = 1;
        public bool floatingGubs;
        public float floatingTime;
        public WaterSuddenDeathController? suddenDeathWater;
        public int lessGubsToWin;
        public int startManaBonus;
        public int maxManaBonus;
    }

    /// <summary>One artefact that a player takes into a match, with the figures of its level.</summary>
    public class GameplayArtefactData
    {
        public int slotId;
        public string artefactId = "";
        public int level;
        public bool isActive;
        public string effectId = "";
        public float customParam1;
        public float customParam2;
        public int numberOfUses;
        public float initialCooldownSeconds;
        public float repeatedCooldownSeconds;
        public int powerIncrease;
    }
}
