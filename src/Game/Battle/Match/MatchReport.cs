/*
 * Holds the figures of one match as plain mutable fields. Nothing here checks a value or derives
 * one from another, so whoever fills the report has to keep related fields in step. Texts start
 * empty and numbers at zero, which means a field that was not filled looks the same as one
 * measured as zero.
 */
namespace Mirelo;

/// <summary>Everything that was measured in a match, for the analytics.</summary>
public record MatchReport
{
    public string result = "";
    public string resultReason = "";
    public int rank;
    public int points;
    public string spellUsage = "";
    public int uniqueSpellsUsed;
    public int spellsUsed;
    public float trackedAvg;
    public float minFps;
    public string matchTime = "";
    public int gubsSpawned;
    public int gubsDestroyed;
    public int opponentsDefeated;
    public int opponentsEngaged;
    /// <summary>
    /// Amounts by id. As a record compares this field by reference, two reports with equal entries
    /// in separate dictionaries are not equal.
    /// </summary>
    public Dictionary<string, float> consumption = [];
    public GubRaceID gubRaceId;
    public string mapId = "";
    public string respawnId = "";
    public bool isTutorial;
    public int gubLevel;
    public int playerMMR;
    public int availableSpellsAmount;
    public int enemiesAverageMMR;
    public string enemiesJSONInfo = "";
    public int gubsLost;
    public string fpsTrack = "";
    public string gubTrack = "";
    /// <summary>
    /// Stays null until a reward is set, so readers have to check it.
    /// </summary>
    public Reward? matchReward;
    public bool nightmareParticipated;
    public bool suddenDeathStarted;

    // Levels of active artefacts count from 1 and are 0 without one. The descriptions hold all ids as a JSON array.
    public string activeArtefactId = "";
    public int activeArtefactLevel;
    public int activeArtefactUsage;
    public int artefactsEquippedNum;
    public string artefactsEquippedDescription = "";
    public int artefactSlotsAvailable;
    /// <summary>
    /// There is room for two enemies, as many as MatchSettings.MostEnemies allows. Without a second
    /// one its fields keep their defaults.
    /// </summary>
    public string enemyOneActiveArtefactId = "";
    public int enemyOneActiveArtefactLevel;
    public int enemyOneActiveArtefactUsage;
    public int enemyOneTotalArtefactsEquipped;
    public string enemyOneArtefactsEquippedDescr = "";
    public string enemyTwoActiveArtefactId = "";
    public int enemyTwoActiveArtefactLevel;
    public int enemyTwoActiveArtefactUsage;
    public int enemyTwoTotalArtefactsEquipped;
    public string enemyTwoArtefactsEquippedDescr = "";

    public string gameMode = "";
    public bool hexCompleted;
    public int macedoniaFruitConsumed;
    public int fasterModeMaxMultiplier;
}
