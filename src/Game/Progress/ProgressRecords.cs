/*
 * Holds the records that make up the saved document of the player's progress: one entry per race
 * or world, and one record each for wallet, skill, missions, energy and the like. They carry data
 * and almost no logic; the code that reads and writes them keeps the numbers consistent. The
 * public field names are also the names in the saved JSON.
 */
namespace Mirelo;

/// <summary>The saved state of one race. Level -1 means locked.</summary>
public class GubProgressEntry
{
    public GubRaceID gubRaceId;
    public int gubLevel;
    public int masteryPoints;
    public int maxMasteryLevel;
    public int shards;
    public int totalMatches;
    public int totalWonMatches;
    public int currentMaxLevel;
    public int currentShardsForNextLevel;

    /// <summary>
    /// Level 0 already counts as unlocked. A new entry starts at 0, so a locked race must be given
    /// -1 explicitly.
    /// </summary>
    public bool IsUnlocked() => gubLevel >= 0;
}

public class WorldProgressEntry(int worldIndex, WorldID worldId)
{
    public int worldIndex = worldIndex;
    public int trophiesWon;
    public WorldID worldId = worldId;
    public int matchesPlayed;
    public int matchesUntilUnlocking;
    public bool unlocked;
    public bool introduced;
}

/// <summary>The wallet as saved, by the names of the currencies.</summary>
public class CurrencyData
{
    public Dictionary<string, CurrencyDataEntry> currencyEntries = [];
}

public class CurrencyDataEntry
{
    public int spent;
    public int earnt;
    public int current;
}

public class AnalyticsData
{
    public int offersReceived;
    public int offersPurchased;
    public float maxPurchase;
    public int matchesPlayed;
    public int matchesWon;
    public int gubsUnlocked;
    public int energySpentOverall;
    public int energyGainedOverall;
    public int previousWinStreak;
    public int currentWinStreak;
    public int bestWinStreak;
}

public class MMRData
{
    public float playerSkill;
    public string? matchesHistory;
}

public class DailyMissionsData
{
    /// <summary>
    /// Progress kept as text inside the document; null until something has been stored.
    /// </summary>
    public string? progressSerialized;
    public bool introduced;
    public int completed;
    public int collected;
}

public class PiggyBankData
{
    public string? serialized;
}

public class PlayerSimpleProgressData
{
    public int selectedGub;
    public int lastSelectedGub;
    public int selectedWorld;
    public int lastSelectedWorld;
    public int lastUnlockedWorldIndex;
    public bool mainMenuPopupShown;
    public int tutorialStageNumber;
    public int lastGubsNumSeenGubSelectionScreen;
    public bool macedoniaTutorialCompleted;
}

/// <summary>The energy for matches; the time stamp is -1 while nothing is due.</summary>
public class EnergyData
{
    public int currentEnergy;
    /// <summary>
    /// A new record holds 0 here, not the -1 for nothing due, so its creator has to set it.
    /// </summary>
    public long replenishTimestamp;
    public bool inited;
}
