namespace Mirelo;

public partial class GubsDataProxy
{
    /// <summary>All that the configuration and the assets say about one race.</summary>
    private class GubSettingsData
    {
        public GubRarity rarity;
        public float aiSkill;
        public float aiUpgradeRatingBase;
        public float aiUpgradeRatingGrowth;
        public float upgradeRatingBase;
        public float upgradeRatingGrowth;
        public Template? battleTemplate;
        public Template? uiTemplate;
        public bool startsUnlocked;
        public List<LevelUpgradeEntry> levelUpgradeEntries = [];
        public List<LevelUpgradeEntry> nightmareLevelUpgradeEntries = [];
        public List<int> masteryLevels = [];
        public Dictionary<SpellID, (int Normal, int Nightmare)> spells = [];
        public GubVisualInfo? visualInfo;
        public string titleStrId = "";
        public string descriptionStrId = "";
        public string descriptionShortStrId = "";
        public string analyticsName = "";
        public SpellID spellCastedOnMaxHp;
        public int maxLevel;
        public string tribeId = "";
        public int maxActiveSlots;
        public int maxPassiveSlots;
        public int maxActiveNightmareSlots;
        public int maxPassiveNightmareSlots;
        public List<string> bannedArtefactsMatchmaking = [];
        public int aiArtefactRating;
    }

    /// <summary>A mastery level with the points at which it begins and ends.</summary>
    public class MasteryRangeInfo
    {
        public int points;
        public int currentLevel;
        public int leftBound;
        public int rightBound;
        /// <summary>The highest mastery level that the Gub's own level allows.</summary>
        public int maxLevel;
        /// <summary>The highest mastery level it ever had.</summary>
        public int maxReachedLevel;
    }

    public class UpgradePrice
    {
        public int gold;
        public int shards;
    }

    /// <summary>Slots for artefacts. Hidden ones are opened by the level but can't be used before the feature is unlocked.</summary>
    public class GubArtefactStats
    {
        public string tribe = "";
        public int unlockedPassiveSlots;
        public int unlockedActiveSlots;
        public int maxPassiveSlots;
        public int maxActiveSlots;
        public int hiddenActiveSlots;
        public int hiddenPassiveSlots;
    }

    public class SlotUnlockData
    {
        public bool isActive;
        public int innerId;
        public int unlockLevel;
    }
}
