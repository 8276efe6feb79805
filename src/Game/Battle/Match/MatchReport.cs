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
    public Reward? matchReward;
    public bool nightmareParticipated;
    public bool suddenDeathStarted;
    public ArtefactUse artefacts = new();
    public int artefactSlotsAvailable;
    public ArtefactUse enemyOneArtefacts = new();
    public ArtefactUse enemyTwoArtefacts = new();
    public string gameMode = "";
    public bool hexCompleted;
    public int macedoniaFruitConsumed;
    public int fasterModeMaxMultiplier;

    /// <summary>The artefacts of one player.</summary>
    public record ArtefactUse
    {
        public string activeArtefactId = "";

        /// <summary>Counted from 1; 0 without an active artefact.</summary>
        public int activeArtefactLevel;
        public int activeArtefactUsage;
        public int artefactsEquippedNum;

        /// <summary>The ids as a JSON array.</summary>
        public string artefactsEquippedDescription = "";
    }
}
